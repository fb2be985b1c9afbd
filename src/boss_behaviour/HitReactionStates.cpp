// How a boss takes what is done to him: cries, retches, twitches, sees stars, or chews.
#include "boss/BodyPartKinds.h"
#include "boss/BossScript.h"
#include "boss_behaviour/BossActionMachine.h"
#include "core/VNConst.h"

namespace {

class OuchBossActionState : public BossActionState {
 public:
  using BossActionState::BossActionState;
  void EnterState(BossActionStateID previousState, const Json& parameters) override {
    BossActionState::EnterState(previousState, parameters);
    // In three cases of ten he shows no face and makes no sound, and the state gets a time of just
    // 0.01.
    if (!Random::Chance(0.7)) {
      actionTime = 0.01f;  // he does not even notice
      return;
    }
    ShowFace(BossExpression::Ouch);
    actionTime = Random::Range(0.35f, 0.6f);
    // One draw serves all comparisons, so the shares stay 30, 30, 30 and 10 percent; 0.75 picks
    // Ouch2. A new draw at each step would shift them.
    const double cry = Random::Fraction();
    PlayVoice(cry < 0.3   ? BossSound::Ouch0
              : cry < 0.6 ? BossSound::Ouch1
              : cry < 0.9 ? BossSound::Ouch2
                          : BossSound::Ouch3);
  }
};

// Each one leaves him a little greener.
class FluReactionBossActionState : public BossActionState {
 public:
  using BossActionState::BossActionState;
  void EnterState(BossActionStateID previousState, const Json& parameters) override {
    BossActionState::EnterState(previousState, parameters);
    BossScript& boss = *ownerBossScript;
    // Comes before the chance below, so he changes colour even when he does not retch. Red and
    // blue each lose 0.014 and green keeps its value: ten visits take away 0.14. Missing pieces
    // are passed over.
    for (const Ref<BodyPart>& part : boss.AllBodyParts()) {
      if (part) part->SubtractFromSkinColor({0.014f, 0, 0.014f, 0});
    }
    if (!Random::Chance(chancePuke)) {
      actionTime = 0.01f;
      return;
    }
    // One value times both the state and the vomiting; change them together.
    actionTime = pukeTime;
    boss.Vomit(pukeTime);
  }

 private:
  float chancePuke = 0.05f;
  float pukeTime = 1.6f;
};

// Burn marks flash on all his pieces while they twitch.
class ElectrocuteActionState : public BossActionState {
 public:
  explicit ElectrocuteActionState(BossActionMachine& machine) : BossActionState(machine) {
    actionTime = 0.5f;
  }

  // Puts the marks on, raises the flag and then starts two routines that read it. Blink runs only
  // while the flag is up, so raising it after the start could end the blinking at once.
  void EnterState(BossActionStateID previousState, const Json& parameters) override {
    BossActionState::EnterState(previousState, parameters);
    const double cry = Random::Fraction();
    if (cry < 0.8) PlayVoice(cry < 0.4 ? BossSound::Ouch0 : BossSound::Ouch1);
    BossScript& boss = *ownerBossScript;
    spawnedWounds.clear();
    AddBurnMark(boss.head, "Wound_Electrified_Head_0", Vec3(1.05f));
    AddBurnMark(boss.rightHand, "Wound_Electrified_RightHand_0", Vec3(1.2f));
    AddBurnMark(boss.rightFoot, "Wound_Electrified_RightFoot_0", Vec3(1.2f));
    AddBurnMark(boss.leftFoot, "Wound_Electrified_RightFoot_0", Vec3(1.2f));
    AddBurnMark(boss.leftHand, "Wound_Electrified_RightHand_0", Vec3(1.2f));
    AddBurnMark(boss.body, "Wound_Electrified_Body_0", {1.1f, 1.2f, 1});
    stillElectrifying = true;
    ShowFace(BossExpression::Dizzy);
    // The machine owns this state, so its routines never outlive it.
    ownerBossMachine->StartRoutine("Twitch", Twitch());
    // A Blink from the last shock may still be in its pause of 0.15 seconds. It would find the
    // flag up again and go on beside the new one.
    ownerBossMachine->StopRoutine("Blink");
    ownerBossMachine->StartRoutine("Blink", Blink());
  }

  // Lowering the flag is what ends both routines. The marks are destroyed and forgotten first, so
  // a Blink that wakes later has none to touch. The early return leaves the masses alone if no
  // shock is running.
  void LeaveState(BossActionStateID) override {
    for (const auto& wound : spawnedWounds) World::Destroy(wound);
    spawnedWounds.clear();
    if (!stillElectrifying) return;
    stillElectrifying = false;
    SetFootMass(ownerBossScript->leftFoot->partOriginalMass);
  }

 private:
  // Hangs a copy of the piece's own wound under its pictures, turned with the piece. The piece
  // must exist; without a copy nothing is added, and the other pieces still get theirs.
  void AddBurnMark(const Ref<BodyPart>& part, const char* spriteName, const Vec3& scale) {
    const Ref<SceneObject> wound = World::Copy(part->woundPrefab, part->spritesContainer);
    if (!wound) return;
    wound->SetLocalScale(scale);
    wound->SetRotation(part->object->Rotation());
    wound->SetLocalPosition({0, 0, VNConst::WOUND_Z});
    wound->GetBelow<Sprite>()->SetSprite(spriteName);
    wound->SetLayerOfAll(Layers::Number("MaskedByBoss"));
    spawnedWounds.push_back(wound);
  }
  void SetFootMass(float mass) {
    ownerBossScript->leftFoot->SetMass(mass);
    ownerBossScript->rightFoot->SetMass(mass);
  }

  // Goes on for three twitches, also when something ends the state before.
  Routine Twitch() {
    constexpr int minimumTwitches = 3;
    constexpr float twitchDuration = 0.07f;
    const Vec3 up(3, 9, 0), down(-3, -11, 0);
    SetFootMass(100);
    // One turn lasts 0.14 seconds. If the state runs its full 0.5, the flag is still up after the
    // third turn at 0.42, so a fourth follows; left after 0.1, it still makes three.
    for (int twitch = 0; twitch < minimumTwitches || stillElectrifying; ++twitch) {
      Jerk(up, down);
      co_await Seconds(twitchDuration);
      Jerk(down, up);
      co_await Seconds(twitchDuration);
    }
  }
  // Hands go against the trunk, since Twitch swaps the two vectors at each half. Over a whole turn
  // the sideways parts cancel and 9 - 11 leaves both with 2 downwards along the piece's own axis.
  void Jerk(const Vec3& trunk, const Vec3& hands) {
    BossScript& boss = *ownerBossScript;
    boss.head->myRigidBody->AddLocalForce(trunk, ForceMode::VelocityChange);
    boss.body->myRigidBody->AddLocalForce(trunk, ForceMode::VelocityChange);
    boss.leftHand->myRigidBody->AddLocalForce(hands, ForceMode::VelocityChange);
    boss.rightHand->myRigidBody->AddLocalForce(hands, ForceMode::VelocityChange);
  }

  Routine Blink() {
    for (bool show = true; stillElectrifying; show = !show) {
      for (const auto& wound : spawnedWounds) wound->SetActive(show);
      co_await Seconds(0.15f);
    }
  }

  std::vector<Ref<SceneObject>> spawnedWounds;
  bool stillElectrifying = false;
};

class DizzyBossActionState : public BossActionState {
 public:
  using BossActionState::BossActionState;
  void EnterState(BossActionStateID previousState, const Json& parameters) override {
    BossActionState::EnterState(previousState, parameters);
    const Ref<SceneObject> head = ownerBossScript->head->object;
    // The head is the parent, so the stars follow it, while their first rotation is the boss's and
    // not that of a tilted head.
    World::Copy(Templates::Load("Prefabs/ParticleSystems/DizzyPSPrefab"), head->Position() + Vec3(0, 1, -1),
                ownerBossScript->object->Rotation(), head);
    ShowFace(BossExpression::Dizzy);
    PlayVoice(BossSound::Dizzy);
    actionTime = Random::Range(2.0f, 3.0f);
  }
};

class DigustedBossActionState : public BossActionState {
 public:
  using BossActionState::BossActionState;
  // Unlike the flu this is only a face and a voice; Vomit is not called.
  void EnterState(BossActionStateID previousState, const Json& parameters) override {
    BossActionState::EnterState(previousState, parameters);
    ShowFace(BossExpression::Puke);
    PlayVoice(BossSound::Puke);
    actionTime = Random::Range(2.0f, 3.0f);
  }
};

class HitInTheNutsActionState : public BossActionState {
 public:
  explicit HitInTheNutsActionState(BossActionMachine& machine) : BossActionState(machine) {
    actionTime = 0.8f;
  }
  void EnterState(BossActionStateID previousState, const Json& parameters) override {
    BossActionState::EnterState(previousState, parameters);
    ShowFace(BossExpression::Surprised);
    Log::Error("NUT SHOT NOT IMPLEMENTED LOL");
  }
};

class ChewBossActionState : public BossActionState {
 public:
  using BossActionState::BossActionState;
  void EnterState(BossActionStateID previousState, const Json& parameters) override {
    BossActionState::EnterState(previousState, parameters);
    ShowFace(BossExpression::Chew);
    // As short as a noticed hit in the Ouch state.
    actionTime = Random::Range(0.35f, 0.6f);
    PlayVoice(BossSound::Eating);
  }
};

REGISTER_ACTION_STATE(Ouch, OuchBossActionState);
REGISTER_ACTION_STATE(FluReaction, FluReactionBossActionState);
REGISTER_ACTION_STATE(Electrocute, ElectrocuteActionState);
REGISTER_ACTION_STATE(Dizzy, DizzyBossActionState);
REGISTER_ACTION_STATE(Disgusted, DigustedBossActionState);
REGISTER_ACTION_STATE(HitInTheNuts, HitInTheNutsActionState);
REGISTER_ACTION_STATE(Chew, ChewBossActionState);

}  // namespace
