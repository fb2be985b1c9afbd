/*
 * Sends the last round of a clip either through the ordinary Fire of the base class or, by chance,
 * through a charging routine. That routine blocks further fire with coolDownTimer, and at its end
 * aims at the finger position that TouchAction keeps up to date. Both ways use up ammunition and
 * may lead to a reload.
 */
#include "core/VNConst.h"
#include "weapons/framework/GunWeaponManager.h"
#include "weapons/framework/WeaponScript.h"

// From the age of large pixels. The last shot of a clip may become a great one, if the finger stays down
// while it charges.
class BitGunWeaponManager : public GunWeaponManager {
 public:
  Ref<SceneObject> chargeShotPrefab;
  Ref<SceneObject> muzzleFlash;  // a part of the gun
  Ref<SoundSource> chargingSound;
  Ref<ParticleSystem> charging1, charging2;
  TEMPLATE_FIELDS(GunWeaponManager, chargeShotPrefab, muzzleFlash, chargingSound, charging1, charging2)

  void OnCreate() override {
    GunWeaponManager::OnCreate();
    muzzleFlash->SetActive(false);
  }
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override {
    GunWeaponManager::TouchAction(touchedObject, touchIndex, touchType, position);
    lastTouchedPosition = position;
    // Cleared after the base has handled the release, so a charge that ends later finds no target.
    if (touchType == TouchType::Ended) lastTouchedPosition.reset();
  }
  Ref<WeaponScript> CreateWeapon(const Vec3& spawnPos, const Quat& rotation) override {
    StartRoutine("FlashMuzzle", FlashMuzzle());
    return GunWeaponManager::CreateWeapon(spawnPos, rotation);
  }

 protected:
  void Fire(const Vec3& finger, bool isAutoFire) override {
    // The roll is made just for the last round: a chance of 25% at level 0 and 50% above. If it
    // fails, that round goes off as an ordinary shot.
    if (coolDownTimer <= 0 && ammoLeft == 1 && Random::Chance(weaponLevel == 0 ? 0.25 : 0.5)) {
      StartRoutine("DoChargeShot", DoChargeShot());
    } else {
      GunWeaponManager::Fire(finger, isAutoFire);
    }
  }

 private:
  Routine FlashMuzzle() {
    muzzleFlash->SetActive(true);
    co_await Seconds(0.05f);
    muzzleFlash->SetActive(false);
  }
  Routine DoChargeShot() {
    constexpr int CHARGES = 5;
    constexpr float TIME_PER_CHARGE = 0.15f;
    // ammoLeft stays 1 while it charges, so the cool-down must outlast the 5 * 0.15 = 0.75
    // seconds, or Fire could start a second charge.
    coolDownTimer = coolDownAutoFire[weaponLevel] + CHARGES * TIME_PER_CHARGE;
    for (const auto& glow : {charging1, charging2}) glow->Play();
    for (int i = 0; i < CHARGES; ++i) {
      // The pitch climbs from 1 to 1.4 over the five charges.
      chargingSound->pitch = 1 + 0.1f * static_cast<float>(i);
      chargingSound->Play();
      for (const auto& glow : {charging1, charging2}) glow->Emit(5);
      co_await Seconds(TIME_PER_CHARGE);
    }
    for (const auto& glow : {charging1, charging2}) glow->Stop();
    // Aims where the finger is now, not where it was when the charge began. With the finger lifted
    // nothing flies, but the round is spent all the same.
    if (lastTouchedPosition) FireChargeShot(*lastTouchedPosition);
    --ammoLeft;
    ReloadIfEmpty();
  }
  void FireChargeShot(const Vec3& finger) {
    // Made from its own prefab and not through CreateWeapon, so the muzzle does not flash for it.
    const Ref<WeaponScript> shot = WeaponScript::LetLoose(
        World::Copy(chargeShotPrefab, AtDepth(muzzleTransform->Position(), VNConst::WEAPON_Z),
                    object->Rotation()),
        weaponLevel, currentCustomization);
    if (!shot) return;
    SendOff(shot, Normalized(AimFrom(finger)));
    DoRecoil();
  }

  std::optional<Vec3> lastTouchedPosition;  // none: no finger is down
};
REGISTER_COMPONENT(BitGunWeaponManager);
