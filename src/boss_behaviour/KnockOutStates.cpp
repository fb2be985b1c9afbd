// Lying knocked out, and the jolt of a boss whom the player brings back.
#include "boss/BodyPartKinds.h"
#include "boss/BossScript.h"
#include "boss_behaviour/BossActionMachine.h"
#include "core/AudioController.h"
#include "core/FollowTransformScript.h"
#include "core/GameModel.h"
#include "stages/framework/StageController.h"

namespace {

// Waits by polling: UpdateState watches IsDead and asks for Idle once the boss no longer counts as
// dead. He may be entered before he counts as dead, and only then do coins fall. He must be dead
// by the first UpdateState, or the state ends at once.
class DeadBossActionState : public BossActionState {
 public:
  using BossActionState::BossActionState;
  void EnterState(BossActionStateID previousState, const Json& parameters) override {
    BossActionState::EnterState(previousState, parameters);
    ShowFace(BossExpression::Dead);
    ownerBossScript->MakeLimbsLoose(true);
    PlayVoice(BossSound::DieAww1);
    if (ownerBossScript->IsDead()) return;  // he was knocked out before, and has paid
    StageController::instance()->DropCoins(Random::Range(8, 15), ownerBossScript->head->object->Position());
  }
  // The base update is not called, so from here only his return to life ends the state.
  void UpdateState(float) override {
    if (!ownerBossScript->IsDead()) ownerBossMachine->StateCompletedHandler(ID(), BossActionStateID::Idle);
  }
  void LeaveState(BossActionStateID) override { ownerBossScript->MakeLimbsLoose(false); }
};

class ReviveBossActionState : public BossActionState {
 public:
  // UpdateState is not overridden, so the base one runs with this short time.
  explicit ReviveBossActionState(BossActionMachine& machine) : BossActionState(machine) { actionTime = 0.1f; }
  void EnterState(BossActionStateID previousState, const Json& parameters) override {
    BossActionState::EnterState(previousState, parameters);
    ShowFace(BossExpression::Happy);
    const Ref<SceneObject> head = ownerBossScript->head->object;
    // Takes x from the head but a fixed floor height for the device, one unit behind the head,
    // since smaller z is nearer the viewer.
    const Vec3 ground(head->Position().x, GameModel::IsIPad() ? -3.6f : -1.27f, head->Position().z + 1);
    if (auto sparkles = World::Copy(Templates::Load("Boss/SpawnPS"), ground)) {
      sparkles->Get<FollowTransformScript>()->SetFollowTransform(head);
    }
    AudioController::instance()->PlayUISound(SoundEnum::Revive1, 1);
  }
  void LeaveState(BossActionStateID) override {
    // Given on leaving, after the sparkles have been started.
    ownerBossScript->head->AddForce({0, 1500, 0}, ForceMode::Acceleration);  // a hop
  }
};

REGISTER_ACTION_STATE(Dead, DeadBossActionState);
REGISTER_ACTION_STATE(Revive, ReviveBossActionState);

}  // namespace
