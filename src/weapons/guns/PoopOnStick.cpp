// Poop on a stick. It leaves its mark, and now and then it is too much for the boss.
#include "boss/BodyPart.h"
#include "boss/BossScript.h"
#include "weapons/guns/PaintSplash.h"
#include "weapons/guns/SmackWeaponManager.h"

class PoopOnStickWeaponManager : public SmackWeaponManager {
 public:
  Ref<ParticleSystem> smackPS1;
  TEMPLATE_FIELDS(SmackWeaponManager, smackPS1)

 protected:
  void AfterStrike() override { smackPS1->Emit(5); }
};
REGISTER_COMPONENT(PoopOnStickWeaponManager);

class PoopOnStickWeaponScript : public FPSWeaponScript {
 public:
  Ref<SceneObject> splashPrefab;
  std::vector<Color> colors;
  PerLevel<float> throwUpChance{0.1f, 0.15f};
  TEMPLATE_FIELDS(FPSWeaponScript, splashPrefab, colors, throwUpChance)

  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    // A hit that the base turns down leaves no mark and can't make him sick.
    if (!FPSWeaponScript::AttackBoss(bodyPart, position)) return false;
    const Ref<SceneObject> splash =
        MakeSplash(splashPrefab, position - Vec3(0, 0, 0.5f), Random::Pick(colors));
    // At the default 0.1 about one hit in ten makes him vomit, and the splash then stays where it
    // was made. Otherwise it is attached to the part that was hit and goes along with it. A null
    // splash changes nothing about the chance.
    if (Random::Chance(throwUpChance[weaponLevel])) {
      bodyPart->bossScript->Vomit(3);
    } else if (splash) {
      bodyPart->AttachGameObject(splash, true);
    }
    return true;
  }
};
REGISTER_COMPONENT(PoopOnStickWeaponScript);
