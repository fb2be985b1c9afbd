#include "boss/BodyPart.h"
#include "boss/BossController.h"
#include "core/DraggableObject.h"
#include "progression/ObjectiveController.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "weapons/framework/HomingWeapon.h"

// A toy plane that curves about the stage and rather often about the boss. It can be caught.
class RCHomingPlaneWeaponScript : public HomingWeaponScript {
 public:
  Ref<ParticleSystem> ps;  // its smoke
  TEMPLATE_FIELDS(HomingWeaponScript, ps)

  void InitWeapon(int level) override {
    HomingWeaponScript::InitWeapon(level);
    CallRepeatedly(CALL(SetNewDirections), 0.2f, 0.2f);
  }
  // A new one only when it flies along the last one, or comes near the edges. The floor, on which he stands,
  // is one of them.
  void SetNewDirections() {
    if (!currentBoss) currentBoss = BossController::instance()->GetClosestBoss(object->Position());
    if (!currentBoss) return DestroyWeapon();
    Vec3& velocity = thisRigidbody->velocity;
    if (velocity == Vec3(0)) velocity = AnyDirection(180) * maximumSpeed;
    const Vec3 toBoss = currentBoss->GetBodyPart(bodyPartToHomeTo)->object->Position() - object->Position();
    if (!CheckBounds()) {
      targetDirection = homingEnabled ? toBoss : -object->Position();
    } else if (targetDirection == Vec3(0) || AngleBetween(velocity, targetDirection) < 10) {
      targetDirection =
          homingEnabled ? Roll(Random::Range(-45.0f, 45.0f)) * Normalized(toBoss) : AnyDirection(180);
    }
    targetDirection.z = 0;
  }
  void OnPhysicsStep() override {
    thisRigidbody->velocity =
        TurnTowards(thisRigidbody->velocity, targetDirection, maxSeekRotationSpeed * Clock::PHYSICS_STEP);
  }
  void OnFrame() override {
    HomingWeaponScript::OnFrame();
    object->SetLocalScale({object->Up().x < 0 ? -1 : 1, 1, 1});  // never upside down
  }
  using HomingWeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion(Blast blast) override {
    if (!isExploding && isBeingDragged) {
      ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objRCHomingPlane, 1);
    }
    LetGo(ps->object);
    return HomingWeaponScript::DoExplosion(blast);
  }

 private:
  static Vec3 AnyDirection(float spread) { return Roll(Random::Range(-spread, spread)) * Vec3(0, 1, 0); }
  // Away from the walls, and farther from floor and ceiling.
  bool CheckBounds() const {
    const Ref<StageScript> stage = StageController::instance()->currentStage;
    const Vec3 place = object->Position();
    return stage && place.x > stage->leftWallGO->LocalPosition().x &&
           place.x < stage->rightWallGO->LocalPosition().x &&
           place.y < stage->topWallGO->LocalPosition().y - 5 &&
           place.y > stage->bottomWallGO->LocalPosition().y + 5;
  }
};
REGISTER_COMPONENT(RCHomingPlaneWeaponScript);
