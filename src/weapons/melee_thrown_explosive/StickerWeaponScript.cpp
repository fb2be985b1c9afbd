#include "boss/BodyPart.h"
#include "core/VNConst.h"
#include "platform/objects/Placing.h"
#include "weapons/framework/WeaponScript.h"

// Stays on the boss, or on the wall behind him if it misses.
class StickerWeaponScript : public WeaponScript {
 public:
  float maxRandomRotationAngle = 45;
  Ref<Sprite> sprite, spriteGrad;
  std::vector<std::string> stickerNames;
  int upgradedStickerStartIndex = 4;  // those from here on are for the upgraded weapon
  float flightTime = 0.1f;            // in which it has to reach him
  TEMPLATE_FIELDS(WeaponScript, maxRandomRotationAngle, sprite, spriteGrad, stickerNames,
                  upgradedStickerStartIndex, flightTime)

  void InitWeapon(int level) override {
    WeaponScript::InitWeapon(level);
    const std::string& name = LookForLevel(stickerNames, upgradedStickerStartIndex);
    sprite->SetSprite(name);
    spriteGrad->SetSprite(name + "_gradient");
    object->SetRotation(Roll(Random::Range(-maxRandomRotationAngle, maxRandomRotationAngle)));
    CallLater(CALL(StickToBackground), flightTime);
  }
  void StickToBackground() {
    LieAt(VNConst::WEAPON_Z);
    Stay();
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!WeaponScript::AttackBoss(bodyPart, position)) return false;
    CancelCalls("StickToBackground");
    Stay();
    object->SetParent(bodyPart->object);
    return true;
  }

 private:
  void Stay() {
    const Ref<Rigidbody> body = object->Get<Rigidbody>();
    body->isKinematic = true;
    body->detectCollisions = false;
    collider->SetEnabled(false);
  }
};
REGISTER_COMPONENT(StickerWeaponScript);
