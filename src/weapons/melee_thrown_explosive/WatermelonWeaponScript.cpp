/*
 * Collects damage from contacts and holds back the explosion until there is enough of it. The
 * contact handler raises timesDamaged, and DoExplosion reads it to choose between a cracked
 * picture and bursting into two thrown halves. A second component handles a chunk that hits the
 * boss and can leave a hat on the head.
 */
#include "boss/BodyPart.h"
#include "boss/BossEnums.h"
#include "progression/ObjectiveController.h"
#include "weapons/framework/WeaponScript.h"

// Cracks with every blow, the harder the more, and at last falls into halves.
class WatermelonWeaponScript : public WeaponScript {
 public:
  Ref<Sprite> picture;
  Ref<SceneObject> watermelonLeft, watermelonRight;  // templates of the halves
  TEMPLATE_FIELDS(WeaponScript, picture, watermelonLeft, watermelonRight)

  void OnContactStart(const Contact& contact) override {
    // Counted before the base handler runs, so that an explosion set off there sees the new
    // damage.
    CalculateDamageCondition(contact.Speed(), SpeedToHit(*contact.OtherObject()));
    WeaponScript::OnContactStart(contact);
  }
  void CalculateDamageCondition(float objVel, float velReq) {
    // Grows with the square of the speed: with 10 required, 9 adds nothing, 15 adds 2 (from 2.25)
    // and 20 adds 4, enough to burst at once.
    if (objVel >= velReq) timesDamaged += RoundToInt(objVel * objVel / (velReq * velReq));
  }
  using WeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion(Blast blast) override {
    if (timesDamaged < 3) {
      if (timesDamaged > 0) picture->SetSprite("WatermelonCracked" + std::to_string(timesDamaged));
      return nullptr;
    }
    // The halves are placed from this object's position, so they are thrown before the base
    // explosion can change or remove it.
    for (const auto& half : {watermelonLeft, watermelonRight}) ThrowOut(half);
    return WeaponScript::DoExplosion(blast);
  }

 private:
  void ThrowOut(const Ref<SceneObject>& half) {
    const float side = half == watermelonLeft ? -1 : 1;
    const Ref<SceneObject> thrown = World::Copy(half, object->Position() + Vec3(side * 0.4f, 0.2f, 0));
    LetLoose(thrown, weaponLevel);
    thrown->Get<Rigidbody>()->velocity = {side * Random::Range(4.0f, 8.0f), Random::Range(12.0f, 18.0f), 0};
  }

  int timesDamaged = 0;
};
REGISTER_COMPONENT(WatermelonWeaponScript);

// Makes a fine hat.
class WatermelonChunkWeaponScript : public WeaponScript {
 public:
  Ref<SceneObject> watermelonHatPrefab;
  TEMPLATE_FIELDS(WeaponScript, watermelonHatPrefab)

  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!WeaponScript::AttackBoss(bodyPart, position)) return false;
    if (bodyPart->bodyPartType != BodyPartType::Head) return true;
    if (const auto hat = CreateRemains(bodyPart, position, watermelonHatPrefab)) {
      hat->SetLocalPosition({0, 1, -1});
      hat->SetLocalScale(Vec3(1));
      hat->SetLocalRotation(Roll(0));
    }
    // Counts for a hit on the head even if no hat was made.
    ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objWatermelon, 1);
    return true;
  }
};
REGISTER_COMPONENT(WatermelonChunkWeaponScript);
