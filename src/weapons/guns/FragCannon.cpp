// The frag cannon and its shells.
#include "boss/BodyPart.h"
#include "core/AudioController.h"
#include "core/VNConst.h"
#include "weapons/framework/GunWeaponScript.h"
#include "weapons/guns/ShotgunWeaponManager.h"

// Tells by lights and a number how many shots are left.
class FragCannonWeaponManager : public ShotgunWeaponManager {
 public:
  Ref<SceneObject> pip1, pip2, pip3;
  Ref<TextMesh> inidicatorText;
  TEMPLATE_FIELDS(ShotgunWeaponManager, pip1, pip2, pip3, inidicatorText)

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

// Bounces about and explodes at its fourth contact at the latest.
class FragCannonWeaponScript : public GunWeaponScript {
 public:
  float explode = CHANCE_PER_CONTACT;  // the chance at the next contact
  TEMPLATE_FIELDS(GunWeaponScript, explode)

  void OnContactStart(const Contact& contact) override {
    if (isDestroyed) return;
    if (Random::Range(0.0f, 1.0f) < explode) {
      DoExplosion();
      return;
    }
    explode += CHANCE_PER_CONTACT;
    if (contact.points.empty()) return;
    const Vec3 place = contact.points.front().position;
    if (contact.OtherObject()->tag != VNConst::TAG_BODY_PART) {
      Bounce(explosionPSOnWallPrefab, collideWallSounds, place);
    } else if (contact.Speed() >= collisionBossVelocity) {
      AttackBoss(contact.OtherObject()->Get<BodyPart>(), place);
    }
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!bodyPart || !bodyPart->bossScript || !TakeTurnAt(*bodyPart)) return false;
    Bounce(explosionPSOnBossPrefab, collideBossSounds, position);
    SendBossDamage(bodyPart, 1, 1, actionStateID);
    return true;
  }
  void OnRecycle() override {
    explode = CHANCE_PER_CONTACT;
    GunWeaponScript::OnRecycle();
  }

 private:
  static constexpr float CHANCE_PER_CONTACT = 0.25f;

  static void Bounce(const Prefabs& effects, const Sounds& sounds, const Vec3& place) {
    if (!effects.empty() && effects.front()) World::Copy(effects.front(), place, Roll(0));
    AudioController::instance()->PlaySound(sounds, place, 1);
  }
};
REGISTER_COMPONENT(FragCannonWeaponScript);
