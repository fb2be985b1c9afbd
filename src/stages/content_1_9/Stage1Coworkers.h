// The boss's colleagues behind their partition. They fool about, throw things at him, and cheer when he is
// down.
#pragma once
#include "core/LWFSprite.h"
#include "platform/Platform.h"

class Stage1CoworkerFeature : public Component {
 public:
  std::vector<Ref<LWFSprite>> coworkers;
  std::vector<Ref<SceneObject>> thrownObjectsPrefabs;
  bool allowThrowingObjects = true;  // off while the player has his first lesson
  float leastWait = 10, mostWait = 25;
  TEMPLATE_FIELDS(Component, coworkers, thrownObjectsPrefabs, allowThrowingObjects, leastWait, mostWait)

  void ToggleAllowThrowing(bool allowThrowing) { allowThrowingObjects = allowThrowing; }

  void OnFirstFrame() override;

 private:
  void IdleAnew(const Ref<LWFSprite>& coworker);
  Routine WaitAndDoSomething(Ref<LWFSprite> coworker);
  bool DoSomething(const Ref<LWFSprite>& coworker);
  Routine ThrowAThing(Ref<LWFSprite> coworker);
  Routine Celebrate();

  bool celebrating = false;
};
