// The runes of the standing stones and of the ground: a band of light that runs through them. Somebody lets
// it run.
#pragma once
#include "platform/Platform.h"

class RuneStones {
 public:
  static constexpr int COUNT = 4;

  Ref<MeshRenderer> ground;
  std::vector<Ref<MeshRenderer>> stones;  // four, from the left
  RECORD_FIELDS(ground, stones)

  void Darken() const;
  Routine SweepGround() const;
  Routine Charge(int stone) const;  // up to its middle, where the light stays
  Routine Shine(int stone) const;   // all the way up
  Routine Surge() const;            // all charged stones at once
};

// Lets them shine at random.
class RuinsGlowScript : public Component {
 public:
  RuneStones runes;
  TEMPLATE_FIELDS(Component, runes)

  void StartShines() { RestartRoutine("RandomRuinShine", RandomRuinShine()); }
  void StopShines() { StopRoutine("RandomRuinShine"); }

  void OnFirstFrame() override {
    runes.Darken();
    if (!isStopped) StartShines();
  }

  bool isStopped = false;  // somebody else has them

 private:
  Routine RandomRuinShine();
};
