#include "core/AudioController.h"
#include "weapons/framework/MeleeWeaponScript.h"

// Has a blade only in the player's hand.
class EnergySwordWeaponScript : public MeleeWeaponScript {
 public:
  Ref<SceneObject> mainBeam;      // grows out of the handle
  Ref<Sprite> mainImage;          // of the beam
  std::vector<Color> beamColors;  // the first half is for the sword as it is bought
  std::shared_ptr<SoundClip> pickUpSound;
  float handleLength = 0.9f;  // with some room for a finger
  TEMPLATE_FIELDS(MeleeWeaponScript, mainBeam, mainImage, beamColors, pickUpSound, handleLength)

  void InitWeapon(int level) override {
    MeleeWeaponScript::InitWeapon(level);
    box = object->Get<BoxCollider>();
    wholeCenter = box->center;
    wholeSize = box->size;
    mainBeam->SetLocalScale({0, 1, 1});
    OnlyHandleIsSolid();
  }
  void OnDragBegan() override {
    MeleeWeaponScript::OnDragBegan();
    AudioController::instance()->PlaySound(pickUpSound, object, 1);
    const int half = static_cast<int>(beamColors.size()) / 2;
    mainImage->color = LookForLevel(beamColors, std::max(1, half));
    Tween::ScaleTo(mainBeam, Vec3(1), {0.5f});
    box->center = wholeCenter;
    box->size = wholeSize;
  }
  void OnDragEnded() override {
    MeleeWeaponScript::OnDragEnded();
    Tween::ScaleTo(mainBeam, {0, 1, 1}, {0.5f});
    OnlyHandleIsSolid();
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!isBeingDragged || !MeleeWeaponScript::AttackBoss(bodyPart, position)) return false;
    MaybeCutHead(bodyPart);
    return true;
  }

 private:
  void OnlyHandleIsSolid() {
    box->size.y = handleLength;
    box->center.y = wholeCenter.y - (wholeSize.y - handleLength) / 2;
  }

  Ref<BoxCollider> box;
  Vec3 wholeCenter{0}, wholeSize{0};  // with the blade
};
REGISTER_COMPONENT(EnergySwordWeaponScript);
