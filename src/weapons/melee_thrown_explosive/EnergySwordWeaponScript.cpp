#include "core/AudioController.h"
#include "core/VNTool.h"
#include "weapons/framework/MeleeWeaponScript.h"

// Has a blade only in the player's hand.
class EnergySwordWeaponScript : public MeleeWeaponScript {
 public:
  Ref<Sprite> mainBeam;
  std::vector<Color> beamColors;  // the first half is for the sword as it is bought
  std::shared_ptr<SoundClip> pickUpSound;
  TEMPLATE_FIELDS(MeleeWeaponScript, mainBeam, beamColors, pickUpSound)

  void InitWeapon(int level) override {
    MeleeWeaponScript::InitWeapon(level);
    mainBeam->object->SetLocalScale({0, 1, 1});
  }
  void OnDragBegan() override {
    MeleeWeaponScript::OnDragBegan();
    AudioController::instance()->PlaySound(pickUpSound, object, 1);
    const int count = static_cast<int>(beamColors.size());
    mainBeam->color = beamColors.at(Random::Range(0, weaponLevel == 1 ? count : std::max(1, count / 2)));
    Tween::ScaleTo(mainBeam->object, Vec3(1), {0.5f});
  }
  void OnDragEnded() override {
    MeleeWeaponScript::OnDragEnded();
    Tween::ScaleTo(mainBeam->object, {0, 1, 1}, {0.5f});
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!isBeingDragged || !MeleeWeaponScript::AttackBoss(bodyPart, position)) return false;
    MaybeCutHead(bodyPart);
    return true;
  }
};
REGISTER_COMPONENT(EnergySwordWeaponScript);
