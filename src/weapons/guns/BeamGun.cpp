// The beam gun charges while the finger is down and then holds one long beam instead of firing bullets.
#include "boss/BodyPart.h"
#include "boss/BossEnums.h"
#include "core/VNConst.h"
#include "weapons/framework/GunWeaponManager.h"
#include "weapons/framework/WeaponScript.h"

// The beam. It opens for a moment at each shot of the gun and hits once in that time.
class BeamGunWeaponScript : public WeaponScript {
 public:
  void SetManager(Ref<WeaponManager> newManager) { beamGunManager = newManager; }
  void FireBeamGun() { RestartRoutine("TurnOnOffCollider", TurnOnOffCollider()); }

  void InitWeapon(int level) override {
    WeaponScript::InitWeapon(level);
    Open(false);
  }
  void OnTriggerEnter(Collider& other) override {
    if (!canAttack || other.object->tag != VNConst::TAG_BODY_PART) return;
    const Ref<BodyPart> part = other.object->Get<BodyPart>();
    Vec3 place = other.object->Position();
    if (part->bodyPartType == BodyPartType::Head && beamGunManager) {
      // On the side of the head that it reaches.
      place += Normalized(beamGunManager->object->Position() - place);
    }
    AttackBoss(part, place);
    Open(false);
  }

 private:
  void Open(bool isOpen) {
    canAttack = isOpen;
    collider->SetEnabled(isOpen);
  }
  Routine TurnOnOffCollider() {
    Open(true);
    co_await Seconds(0.1f);
    Open(false);
  }

  bool canAttack = false;
  Ref<WeaponManager> beamGunManager;
};
REGISTER_COMPONENT(BeamGunWeaponScript);

class BeamGunWeaponManager : public GunWeaponManager {
 public:
  Ref<Sprite> chargeLines, chargeBall;  // fade in while it charges or reloads
  Ref<SceneObject> beamGunPS;           // the look of the beam
  Ref<SceneObject> gunTip1, gunTip2;    // flicker in turn while it is on
  float tipmoveTime = 0.05f;
  TEMPLATE_FIELDS(GunWeaponManager, chargeLines, chargeBall, beamGunPS, gunTip1, gunTip2, tipmoveTime)

  void OnFrame() override {
    GunWeaponManager::OnFrame();
    if (autoFireTimer > 0) {
      ShowCharge(1 - autoFireTimer / coolDownInitialAutoFire);
      autoFireTimer -= Clock::FrameTime();  // it charges twice as fast as others wait
    } else if (ammoReloadTimer > 0) {
      ShowCharge(1 - ammoReloadTimer / reloadTime[weaponLevel]);
    }
    if (beamGunPS->IsSwitchedOn()) MoveTips();
  }
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override {
    GunWeaponManager::TouchAction(touchedObject, touchIndex, touchType, position);
    if (touchType == TouchType::Began) PlayReloadSound();
    if (touchType != TouchType::Ended) return;
    beamGunPS->SetActive(false);
    if (reloadSound) reloadSound->Stop();
    if (beamWeapon) beamWeapon->DestroyWeapon();
    beamWeapon = nullptr;
  }
  Ref<WeaponScript> FireGun(const Vec3&, bool) override {
    if (!beamWeapon && !MakeBeam()) return nullptr;
    if (ammoLeft > 0) {
      beamGunPS->SetActive(true);
      beamWeapon->FireBeamGun();
      --ammoLeft;
    }
    ReloadIfEmpty();
    return beamWeapon;
  }
  void ReloadWeapon() override {
    GunWeaponManager::ReloadWeapon();
    beamGunPS->SetActive(false);
  }
  void PlayReloadSound() override { reloadSound = PlayAtFinger(clipReloadSound); }

 private:
  void ShowCharge(float alpha) { chargeLines->color = chargeBall->color = Color(1, 1, 1, alpha); }
  void MoveTips() {
    tipmoveTimer += Clock::FrameTime();
    if (tipmoveTimer <= tipmoveTime) return;
    tipmoveTimer -= tipmoveTime;
    const bool isFirst = gunTip1->IsSwitchedOn();
    gunTip1->SetActive(!isFirst);
    gunTip2->SetActive(isFirst);
  }
  bool MakeBeam() {
    beamWeapon =
        CreateWeapon(AtDepth(muzzleTransform->Position(), VNConst::WEAPON_FRONT_Z), object->Rotation())
            .As<BeamGunWeaponScript>();
    if (!beamWeapon) return false;
    beamWeapon->object->SetParent(muzzleTransform);
    beamWeapon->object->SetLocalScale(Vec3(1));
    beamWeapon->SetManager(this);
    return true;
  }

  float tipmoveTimer = 0;
  Ref<BeamGunWeaponScript> beamWeapon;  // there while it fires
  Ref<SoundSource> reloadSound;
};
REGISTER_COMPONENT(BeamGunWeaponManager);
