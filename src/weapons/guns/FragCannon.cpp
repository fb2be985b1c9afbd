// The frag cannon and its shells.
#include "boss/BodyPart.h"
#include "core/VNConst.h"
#include "weapons/guns/ShotgunWeaponManager.h"
#include "weapons/guns/UnstableBullet.h"

// Tells by lights and a number how many shots are left.
class FragCannonWeaponManager : public ShotgunWeaponManager {
 public:
  Ref<SceneObject> pip1, pip2, pip3;
  Ref<TextMesh> inidicatorText;
  TEMPLATE_FIELDS(ShotgunWeaponManager, pip1, pip2, pip3, inidicatorText)

  void SelectWeapon() override {
    ShotgunWeaponManager::SelectWeapon();
    UpdateDisplay();
  }
  void UpdateDisplay() {
    pip1->SetActive(ammoLeft > 0);
    pip2->SetActive(ammoLeft > 4);
    pip3->SetActive(ammoLeft > 8);
    inidicatorText->SetText(std::to_string(ammoLeft));
  }
  Ref<SceneObject> PopBulletShell() override {
    UpdateDisplay();
    return ShotgunWeaponManager::PopBulletShell();
  }
  Routine executeReloadAnimation() override {
    co_await ShotgunWeaponManager::executeReloadAnimation();
    co_await Until([this] { return ammoReloadTimer <= 0; });
    UpdateDisplay();
  }
};
REGISTER_COMPONENT(FragCannonWeaponManager);

// It also hurts the boss when it only bounces off him.
class FragCannonWeaponScript : public UnstableBullet {
 public:
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!TakeTurnAt(bodyPart)) return false;
    ShowBounce(explosionPSOnBossPrefab, position);
    PlaySounds(collideBossSounds);  // as one hit, where all three of a shot strike him together
    SendBossDamage(bodyPart, 1, 1, actionStateID);
    return true;
  }

 protected:
  void Bounce(const Contact& contact, const Vec3& place) override {
    if (contact.OtherObject()->tag != VNConst::TAG_BODY_PART) {
      UnstableBullet::Bounce(contact, place);
    } else if (contact.Speed() >= collisionBossVelocity) {
      AttackBoss(contact.OtherObject()->Get<BodyPart>(), place);
    }
  }
};
REGISTER_COMPONENT(FragCannonWeaponScript);
