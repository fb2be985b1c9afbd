// Water that shoots up from the floor below the finger.
#include "boss/BodyPart.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

// Turns the start of a touch into one fountain; moving or lifting the finger does nothing.
class FountainAttackManagerScript : public WeaponManager {
 public:
  void TouchAction(Ref<TouchableObject>, int, TouchType touchType, const Vec3& position) override {
    if (touchType != TouchType::Began || coolDownTimer > 0) return;
    const Ref<StageScript> stage = StageController::instance()->currentStage;
    if (!stage) return;
    const Vec3 floor = stage->bottomWallGO->Position();
    // The finger gives only the sideways place, and its height is ignored. With the floor at (0,
    // -6, 0) and a touch at x = 3, the fountain starts at (3, -4, 0).
    CreateWeapon({position.x + floor.x, floor.y + 2, floor.z}, Roll(0));
  }
};
REGISTER_COMPONENT(FountainAttackManagerScript);

// Bursts at whatever it touches first.
class FountainAttackWeaponScript : public WeaponScript {
 public:
  void OnContactStart(const Contact& contact) override {
    // A disabled collider marks a fountain that has burst, so further contacts, such as a second
    // body part touched in the same step, are dropped.
    if (isDestroyed || !collider->IsEnabled()) return;
    collider->SetEnabled(false);
    DoExplosion();
    WeaponScript::OnContactStart(contact);
  }
  // Parts fly to the left, to the right, or stay.
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!bodyPart) return false;
    // The upper bound is left out, so this gives -1, 0 or 1, and a part that draws 0 gets no push.
    const auto side = static_cast<float>(Random::Range(-1, 2));
    bodyPart->AddForce({side * explosionTorque, 0, 0}, ForceMode::Impulse);
    return WeaponScript::AttackBoss(bodyPart, position);
  }
  Ref<SceneObject> CreateRemains(Ref<BodyPart> bodyPart, const Vec3& position,
                                 Ref<SceneObject> remainPrefab) override {
    const auto remains = WeaponScript::CreateRemains(bodyPart, position, remainPrefab);
    // Replaces the place that the base class chose: the remains sit at their parent's origin,
    // moved only in depth, wherever the hit was.
    if (remains) remains->SetLocalPosition({0, 0, -1});
    return remains;
  }
};
REGISTER_COMPONENT(FountainAttackWeaponScript);
