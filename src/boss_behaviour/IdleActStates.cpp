// What a boss does when nobody hits him: three dances, waving, flying and flapping. Each act is a rhythm of
// pushes on his pieces; counters go on where the act stopped last time.
#include "boss/BodyPartKinds.h"
#include "boss/BossScript.h"
#include "boss_behaviour/BossActionState.h"

namespace {

class IdleActState : public BossActionState {
 protected:
  using BossActionState::BossActionState;

  // Counts down and, when the time is up, starts a whole new period; what ran over is dropped.
  // With a period of 0.2 and frames of 0.03 a beat comes every 7th frame, at 0.21. Timers start at
  // 0, so the first call is due at once, and a long frame gives one beat, not several.
  static bool IsDue(float& timer, float period, float deltaTime) {
    timer -= deltaTime;
    if (timer > 0) return false;
    timer = period;
    return true;
  }
  // The same effect whatever the piece's mass.
  static void PushInWorld(const Ref<BodyPart>& part, const Vec3& push) {
    part->AddForce(push, ForceMode::Acceleration);
  }
  // Along the axes of the piece itself, so a tilted hand is pushed along its tilt, unlike in
  // PushInWorld.
  static void Push(const Ref<BodyPart>& part, const Vec3& push) {
    part->myRigidBody->AddLocalForce(push, ForceMode::Acceleration);
  }
};

class Dance1ActionState : public IdleActState {
 public:
  explicit Dance1ActionState(BossActionMachine& machine) : IdleActState(machine) {
    // 0.1 + 0.55 * 5 makes 2.85 seconds, room for six beats on the first visit, at about 0, 0.55
    // and so on to 2.75. The spare 0.1 lets the last one in.
    actionTime = 0.1f + danceAgainTime * 5;
  }
  void EnterState(BossActionStateID previousState, const Json& parameters) override {
    BossActionState::EnterState(previousState, parameters);
    if (Random::Chance(0.35)) ShowFace(BossExpression::Ehehe);
  }
  void UpdateState(float deltaTime) override {
    BossActionState::UpdateState(deltaTime);
    if (!IsDue(danceAgainTimer, danceAgainTime, deltaTime)) return;
    // Turned before the pushes, so the first beat of all uses -225 and the feet -75.
    xForce = -xForce;
    PushInWorld(ownerBossScript->leftFoot, {xForce / 3, upForce, 0});
    PushInWorld(ownerBossScript->rightFoot, {xForce / 3, upForce, 0});
    PushInWorld(ownerBossScript->body, {xForce, upForce, 0});
  }

 private:
  float xForce = 225, upForce = 210;
  float danceAgainTime = 0.55f, danceAgainTimer = 0;
};

// Beats with weightless hands, up and down in turn.
class FlappingActState : public IdleActState {
 protected:
  // flaps only sets the length: 6 beats of 0.18 give 1.18 seconds. Acts that reckon their own time
  // pass 0 and set actionTime afterwards.
  FlappingActState(BossActionMachine& machine, float flapAgainTime, int flaps)
      : IdleActState(machine), flapAgainTime(flapAgainTime) {
    actionTime = 0.1f + flapAgainTime * static_cast<float>(flaps);
  }
  void FloatHands(bool doFloat) {
    for (const auto& hand : flappingHands) hand->myRigidBody->useGravity = !doFloat;
  }
  void FlapHands(float deltaTime) {
    if (!IsDue(flapAgainTimer, flapAgainTime, deltaTime)) return;
    const bool isUp = modder2++ % 2 == 0;
    for (const auto& hand : flappingHands) Push(hand, isUp ? flapForceUp : flapForceDown);
    if (!isUp) return;
    PushInWorld(ownerBossScript->head, liftForce);
    PushInWorld(ownerBossScript->body, liftForce);
  }

  void EnterState(BossActionStateID previousState, const Json& parameters) override {
    BossActionState::EnterState(previousState, parameters);
    // The look comes first because WaveAndLaugh picks its hand there; FloatHands must lighten just
    // the hands that will beat, and LeaveState gives the same list its gravity back.
    ChooseLook();
    FloatHands(true);
  }
  void UpdateState(float deltaTime) override {
    BossActionState::UpdateState(deltaTime);
    FlapHands(deltaTime);
  }
  void LeaveState(BossActionStateID) override { FloatHands(false); }
  virtual void ChooseLook() = 0;  // face and voice

  std::vector<Ref<BodyPart>> flappingHands{ownerBossScript->leftHand, ownerBossScript->rightHand};
  Vec3 flapForceUp{0, 300, 0}, flapForceDown{0, -300, 0};
  Vec3 liftForce{0};  // what each beat upwards does to the rest of him
  float flapAgainTime, flapAgainTimer = 0;
  int modder2 = 0;
};

// Two steps with the left foot, two with the right.
class Dance2ActionState : public FlappingActState {
 public:
  // danceAgainTime is not yet set while the base is being built, so the length is reckoned in the
  // body: 0.1 + 0.4 * 8 = 3.3 seconds.
  explicit Dance2ActionState(BossActionMachine& machine) : FlappingActState(machine, 0.2f, 0) {
    actionTime = 0.1f + danceAgainTime * 8;
  }
  void UpdateState(float deltaTime) override {
    // Calls the root state and not FlappingActState, whose update would flap as well and so run
    // the hands' timer twice a frame.
    BossActionState::UpdateState(deltaTime);
    if (IsDue(danceAgainTimer, danceAgainTime, deltaTime)) {
      modder < 2 ? Push(ownerBossScript->leftFoot, forceLeft) : Push(ownerBossScript->rightFoot, forceRight);
      modder = (modder + 1) % 4;
    }
    FlapHands(deltaTime);
  }

 private:
  void ChooseLook() override {
    if (Random::Chance(0.35)) ShowFace(BossExpression::DumbDumb);
  }

  Vec3 forceLeft{-900, 300, 0}, forceRight{900, 300, 0};
  float danceAgainTime = 0.4f, danceAgainTimer = 0;
  int modder = 0;
};

// A long one: left, left, right, arm up, right, right, other arm up.
class Dance3ActionState : public IdleActState {
 public:
  explicit Dance3ActionState(BossActionMachine& machine) : IdleActState(machine) {
    // 10.9 seconds hold about 19 beats, that is two rounds of seven and five more, so the next
    // visit tends to begin at step 5.
    actionTime = 0.1f + danceAgainTime * 18;
  }
  void EnterState(BossActionStateID previousState, const Json& parameters) override {
    BossActionState::EnterState(previousState, parameters);
    ShowFace(BossExpression::Taunt);
    // LeaveState has to set this back, or the body would keep the mass in later acts.
    ownerBossScript->body->SetMass(50);
    if (Random::Chance(0.4)) PlayVoice(BossSound::Sputter);
  }
  void UpdateState(float deltaTime) override {
    BossActionState::UpdateState(deltaTime);
    if (!IsDue(danceAgainTimer, danceAgainTime, deltaTime)) return;
    switch (modder) {
      case 0:
      case 1:
        Push(ownerBossScript->leftFoot, forceLeft);
        break;
      case 3:
        RaiseHand(ownerBossScript->rightHand);
        break;
      case 6:
        RaiseHand(ownerBossScript->leftHand);
        break;
      default:
        Push(ownerBossScript->rightFoot, forceRight);
    }
    modder = (modder + 1) % 7;
  }
  void LeaveState(BossActionStateID) override {
    ownerBossScript->body->SetMass(ownerBossScript->body->partOriginalMass);
  }

 private:
  void RaiseHand(const Ref<BodyPart>& hand) {
    PushInWorld(ownerBossScript->body, forceUp);
    Push(hand, {0, 400, 0});
  }

  Vec3 forceLeft{-400, 1500, 0}, forceRight{400, 1500, 0}, forceUp{0, 70, 0};
  float danceAgainTime = 0.6f, danceAgainTimer = 0;
  int modder = 0;
};

class WaveAndLaughActionState : public FlappingActState {
 public:
  explicit WaveAndLaughActionState(BossActionMachine& machine) : FlappingActState(machine, 0.18f, 6) {}

 private:
  void ChooseLook() override {
    if (Random::Chance(0.35)) {
      ShowFace(BossExpression::Taunt);
      PlayVoice(BossSound::Sputter);
    } else {
      ShowFace(BossExpression::Laugh);
      PlayVoice(Random::Chance(0.5) ? BossSound::LongLaugh : BossSound::ShortLaugh0);
    }
    Ref<BodyPart> selectedHand = ownerBossScript->rightHand;
    if (Random::Chance(0.5)) selectedHand = ownerBossScript->leftHand;
    // Replaces the list for this visit, so the other hand keeps its gravity and gets no pushes.
    flappingHands = {selectedHand};
  }
};

class FlyActionState : public FlappingActState {
 public:
  explicit FlyActionState(BossActionMachine& machine) : FlappingActState(machine, 0.1f, 20) {
    // Base members, so they are set in the body. A pair of beats leaves each hand 1300 - 600 = 700
    // upwards, and the trunk gets its 820 on the upward one only.
    flapForceUp = {0, 1300, 0};
    flapForceDown = {0, -600, 0};
    liftForce = {0, 820, 0};
  }

 private:
  void ChooseLook() override {
    ShowFace(Random::Chance(0.35) ? BossExpression::Laugh : BossExpression::Puke);
    PlayVoice(Random::Chance(0.5) ? BossSound::ShortLaugh1 : BossSound::ShortLaugh0);
  }
};

// Each boss has his own endurance.
class FlapActionState : public FlappingActState {
 public:
  explicit FlapActionState(BossActionMachine& machine) : FlappingActState(machine, 0.18f, 0) {
    // Drawn once, when the state is built, and kept for all visits: from 0.1 + 0.18 * 8 = 1.54 to
    // 2.26 seconds.
    actionTime = 0.1f + flapAgainTime * Random::Range(8.0f, 12.0f);
  }

 private:
  void ChooseLook() override {
    // Three times in four he is happy and silent; otherwise each voice has a chance of one in
    // eight.
    if (Random::Chance(0.75)) {
      ShowFace(BossExpression::Happy);
    } else {
      ShowFace(BossExpression::DumbDumb);
      PlayVoice(Random::Chance(0.5) ? BossSound::Whacked : BossSound::LongLaugh);
    }
  }
};

REGISTER_ACTION_STATE(Dance1, Dance1ActionState);
REGISTER_ACTION_STATE(Dance2, Dance2ActionState);
REGISTER_ACTION_STATE(Dance3, Dance3ActionState);
REGISTER_ACTION_STATE(WaveAndLaugh, WaveAndLaughActionState);
REGISTER_ACTION_STATE(Fly, FlyActionState);
REGISTER_ACTION_STATE(Flap, FlapActionState);

}  // namespace
