// The boss hides behind a shield that takes the hits for him. It lasts a while, or until it breaks.
#include "boss/BodyPartKinds.h"
#include "boss/BossScript.h"
#include "boss_behaviour/PosedActionState.h"

namespace {

// Entry creates the shield, each update moves it along with the body, and leaving destroys it,
// whichever way the state ends.
class BossDefendActionState : public PosedActionState {
 public:
  explicit BossDefendActionState(BossActionMachine& machine) : PosedActionState(machine, DURATION) {}

  void EnterState(BossActionStateID previousState, const Json& parameters) override {
    // Has to be set again on each entry, because the state object is reused and a broken shield
    // leaves actionTime at 0.
    actionTime = DURATION;
    PosedActionState::EnterState(previousState, parameters);
    shieldGo = World::Copy(Templates::Load("ShieldSphere/SheildSphereParent"), ShieldPlace(),
                           ownerBossScript->object);
    const Ref<BodyPartShield> shield = shieldGo->Get<BodyPartShield>();
    shield->attachedBoss = ownerBossScript;
    shield->DelayedStart();
  }
  void UpdateState(float deltaTime) override {
    if (shieldGo) {
      shieldGo->SetPosition(ShieldPlace());
    } else {
      // With no time left, the update below ends the state early instead of after the full 7
      // seconds.
      actionTime = 0;
    }
    // Comes last because ending the state runs LeaveState, which clears shieldGo.
    PosedActionState::UpdateState(deltaTime);
  }
  void LeaveState(BossActionStateID nextState) override {
    PosedActionState::LeaveState(nextState);
    World::Destroy(shieldGo);
    shieldGo = nullptr;
  }

 private:
  static constexpr float DURATION = 7;
  Vec3 ShieldPlace() const { return ownerBossScript->body->object->Position() + shieldOffset; }

  Vec3 shieldOffset{0, 0.7f, -0.6f};  // from the body
  Ref<SceneObject> shieldGo;
};

REGISTER_ACTION_STATE(BossDefend, BossDefendActionState);

}  // namespace
