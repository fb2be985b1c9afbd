// Bullets that do a little more than others.
#include "boss/BodyPart.h"
#include "boss/BossScript.h"
#include "core/AudioController.h"
#include "core/MainCameraScript.h"
#include "stages/framework/StageController.h"
#include "weapons/framework/GunWeaponScript.h"

// A pellet in one of many colours. The upgraded gun has more of them.
class BBGunWeaponScript : public WeaponScript {
 public:
  std::vector<Color> bbColors;
  Ref<Sprite> bbSprite;
  TEMPLATE_FIELDS(WeaponScript, bbColors, bbSprite)

  void InitWeapon(int level) override {
    const auto count = static_cast<int>(bbColors.size());
    if (count > 0)
      bbSprite->color = bbColors[static_cast<size_t>(Random::Range(0, level == 0 ? count / 2 : count))];
    WeaponScript::InitWeapon(level);
  }
};
REGISTER_COMPONENT(BBGunWeaponScript);

// A laser bolt that makes a number pop out of the boss, as in old games.
class BLLaserGunWeaponScript : public GunWeaponScript {
 public:
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!GunWeaponScript::AttackBoss(bodyPart, position)) return false;
    bodyPart->bossScript->ShowHitText();
    MainCameraScript::instance()->shakeCamera(0.05f, 0.01f);
    return true;
  }
};
REGISTER_COMPONENT(BLLaserGunWeaponScript);

// For trying out the effects of a hit.
class TestGunPSWeaponScript : public GunWeaponScript {
 public:
  bool showPSOnBoss = true, showPSOnScreen = true, showPSOnWall = true, showDrippingPS = true;
  Ref<SceneObject> psOnBoss, psOnScreen, psOnWall, psDripping;
  TEMPLATE_FIELDS(GunWeaponScript, showPSOnBoss, showPSOnScreen, showPSOnWall, showDrippingPS, psOnBoss,
                  psOnScreen, psOnWall, psDripping)

  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!Hurt(bodyPart, BossActionStateID::Ouch)) return false;
    ExplodeAt(showPSOnBoss ? psOnBoss : nullptr, position, ForceMode::Force);
    MaybeShow(showPSOnScreen, psOnScreen, position, -20);
    MaybeShow(showPSOnWall, psOnWall, position, 1);
    if (Ref<SceneObject> drips = MaybeShow(showDrippingPS, psDripping, position, -3))
      bodyPart->AttachGameObject(drips);
    AudioController::instance()->PlaySound(collideBossSounds, object->Position(), 1);
    return true;
  }

 private:
  static Ref<SceneObject> MaybeShow(bool isWanted, const Ref<SceneObject>& effect, const Vec3& place,
                                    float depth) {
    if (!isWanted || !Random::Chance(0.3)) return nullptr;
    return StageController::instance()->CreateManagedPS(effect, AtDepth(place, depth), Roll(0));
  }
};
REGISTER_COMPONENT(TestGunPSWeaponScript);
