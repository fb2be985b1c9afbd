// Turns a whole stage into water: hardly any gravity, thick drag, and a slow wave to and fro.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "boss/BossScript.h"
#include "core/GameController.h"
#include "core/VNConst.h"
#include "core/VNTool.h"
#include "stages/framework/StageController.h"

namespace {

// Gravity and the water flag reach beyond this component, so OnDisable has to take back what
// OnFirstFrame sets.
class AquariumWaterPhysicsScript : public Component {
 public:
  float waveUpdateFrequency = 5, waveForce = 2, waveForceVariance = 1, waveTorque = 10;
  float waterDrag = 3;
  Ref<SceneObject> bossHitSmallPs, bossHitLargePs;
  TEMPLATE_FIELDS(Component, waveUpdateFrequency, waveForce, waveForceVariance, waveTorque, waterDrag,
                  bossHitSmallPs, bossHitLargePs)

  void OnCreate() override {
    // Subscribed before the first frame, so later bosses are caught here and OnFirstFrame sees to
    // those already present.
    GameController::instance()->BossSpawnedDelegate.Subscribe(this,
                                                              &AquariumWaterPhysicsScript::HandleBossSpawned);
    GameController::instance()->BossAttackedDelegate.Subscribe(
        this, &AquariumWaterPhysicsScript::HandleBossAttacked);
  }
  void OnFirstFrame() override {
    VNTool::SetGravity(1.2f);
    BossScript::IsInWater(true);
    // The player's own bosses come before their stage.
    for (const auto& boss : BossController::instance()->GetAllBosses()) HandleBossSpawned(boss);
    CallRepeatedly(CALL(ApplyRandomDirectionalForce), waveUpdateFrequency, waveUpdateFrequency);
  }
  void OnDisable() override {
    VNTool::ResetGavity();
    BossScript::IsInWater(false);
  }
  void OnTriggerEnter(Collider& other) override {
    const auto body = other.Body();
    // Body parts have fixed values from HandleBossSpawned, which the factor here would upset.
    if (!body || other.object->tag == VNConst::TAG_BODY_PART) return;
    // A body with several colliders, or one that comes back, must not be slowed twice: with a
    // waterDrag of 3, a drag of 1 would become 3 and then 9.
    if (std::find(rigidBodies.begin(), rigidBodies.end(), body) != rigidBodies.end()) return;
    rigidBodies.push_back(body);
    body->drag *= waterDrag;
    body->angularDrag *= waterDrag;
  }

 private:
  void ApplyRandomDirectionalForce() {
    // Bodies that have been destroyed since the last wave are dropped before any force is applied.
    std::erase(rigidBodies, nullptr);
    const auto some = [](float most) { return Random::Range(-most, most); };
    for (const auto& body : rigidBodies) {
      // By default the sideways push lies between 1 and 3, and between -3 and -1 in the next wave.
      // As an acceleration it moves light and heavy bodies alike.
      body->AddForce({waveDirection * waveForce + some(waveForceVariance), some(waveForceVariance), 0},
                     ForceMode::Acceleration);
      body->AddTorque({0, 0, some(waveTorque)}, ForceMode::Acceleration);
    }
    // With a wave every 5 seconds, to and fro take 10 together.
    waveDirection = -waveDirection;
  }
  void HandleBossSpawned(Ref<BossScript> boss) {
    // Values are set and not multiplied, so a boss who is handled twice ends up the same.
    const auto set = [](const Ref<BodyPart>& part, float drag, float angularDrag) {
      part->myRigidBody->drag = drag;
      part->myRigidBody->angularDrag = angularDrag;
    };
    set(boss->body, 4, 3);
    set(boss->head, 4, 2.5f);
    for (const auto type :
         {BodyPartType::LeftHand, BodyPartType::RightHand, BodyPartType::LeftFoot, BodyPartType::RightFoot}) {
      set(boss->GetBodyPart(type), 2, 1);
    }
  }
  // More bubbles for the first hit after a pause.
  void HandleBossAttacked(Ref<BossScript> boss) {
    const bool isFirst = Clock::Time() - lastTime > 1;
    // Each hit starts the pause anew, so hits half a second apart get the small effect after the
    // first.
    lastTime = Clock::Time();
    // If no large effect is set, the small one stands in for it.
    const auto& effect = isFirst && bossHitLargePs ? bossHitLargePs : bossHitSmallPs;
    if (!effect) return;
    const auto bubbles =
        StageController::instance()->CreateManagedPS(effect, boss->head->object->Position(), Roll(0));
    // Tied to the head so that the bubbles follow it.
    if (bubbles) bubbles->SetParent(boss->head->object);
  }

  std::vector<Ref<Rigidbody>> rigidBodies;  // what the waves move
  float waveDirection = 1;
  double lastTime = 0;  // of the last hit
};
REGISTER_COMPONENT(AquariumWaterPhysicsScript);

}  // namespace
