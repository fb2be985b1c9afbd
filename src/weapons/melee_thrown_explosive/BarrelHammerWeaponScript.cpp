/*
 * While the hammer is dragged, currentChargingTime runs down, and its value tells the two phases
 * apart. Above 0, the hammer is turned upright and its picture shakes; at 0 or below, it chases an
 * angle that keeps moving ahead, so it whirls. The end of charging starts the flames and a
 * repeated swing sound, and lets lasting contact deal blows at intervals. Letting go stops sound,
 * shaking and flames, and the next drag charges from the start.
 */
#include "boss/BodyPart.h"
#include "core/AudioController.h"
#include "core/CameraController.h"
#include "weapons/framework/MeleeWeaponScript.h"

// Held long enough, it trembles more and more and then whirls around in flames.
class BarrelHammerWeaponScript : public MeleeWeaponScript {
 public:
  PerLevel<float> chargingTime{4, 2};
  Ref<SceneObject> flamePS, weaponImage;
  float totalShakeIntensity = 0.01f;
  Ref<SceneObject> onHitBossPs, onHitBossPs2;  // of a blow, and of the later ones of a charge
  int numHitsBeforeNextPS = 3;
  float camShakeMag = 0.5f, camShakeDuration = 0.5f;
  TEMPLATE_FIELDS(MeleeWeaponScript, chargingTime, flamePS, weaponImage, totalShakeIntensity, onHitBossPs,
                  onHitBossPs2, numHitsBeforeNextPS, camShakeMag, camShakeDuration)

  void OnDragBegan() override {
    MeleeWeaponScript::OnDragBegan();
    currentChargingTime = chargingTime[weaponLevel];
    shakeIntensity = 0;
  }
  void OnDragMove() override {
    if (currentChargingTime > 0) {
      Charge();
    } else {
      // The goal is taken from the present angle each time, so it stays 75 degrees ahead: at 30 it
      // is -45, and at -45 it is -120.
      const float ahead = draggedRigidbody->object->Angles().z - 75;
      TurnTo(Roll(ahead));
    }
  }
  void OnDragEnded() override {
    MeleeWeaponScript::OnDragEnded();
    // Charge started this sound as a repeating call, which would go on after the hammer is let go.
    CancelCalls("PlaySwingSound");
    StopShake();
    flamePS->SetActive(false);
  }
  // Whirling, it strikes by itself, however still the hand is.
  void OnContactStay(const Contact& contact) override {
    const bool isWhirling = isBeingDragged && currentChargingTime <= 0;
    if (!isWhirling || Clock::Time() < nextBlowTime || contact.points.empty()) return;
    const Ref<BodyPart> bodyPart = contact.OtherObject()->Get<BodyPart>();
    if (bodyPart && AttackBoss(bodyPart, contact.points.front().position)) {
      // Set after a blow that counted, so a refused one can be tried again at the next contact.
      nextBlowTime = Clock::Time() + SWING_TIME;
    }
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!MeleeWeaponScript::AttackBoss(bodyPart, position)) return false;
    // With numHitsBeforeNextPS at 3, hits 1 to 3 show the first effect and the fourth, 4 > 3, the
    // second.
    World::Copy(++numHits > numHitsBeforeNextPS ? onHitBossPs2 : onHitBossPs, position);
    return true;
  }
  void StopShake() {
    weaponImage->SetLocalPosition(Vec3(0));
    numHits = 0;
  }
  void PlaySwingSound() { AudioController::instance()->PlaySound(SoundEnum::Swing1, 1); }

 private:
  static constexpr float SWING_TIME = 0.5f;

  void Charge() {
    TurnTo(Roll(0));
    // The step shrinks with the time left: at 4 of 4 seconds it is the full totalShakeIntensity,
    // at 2 of 4 half of it. The shaking still grows, but ever more slowly.
    shakeIntensity += currentChargingTime / chargingTime[weaponLevel] * totalShakeIntensity;
    weaponImage->SetLocalPosition(Vec3(Vec2(Random::InSphere()) * shakeIntensity, 0));
    currentChargingTime -= Clock::FrameTime();
    // What follows runs once per drag, since OnDragMove no longer calls Charge when the time is
    // used up.
    if (currentChargingTime > 0) return;
    CameraController::instance()->ShakeCamera(camShakeDuration, camShakeMag);
    CallRepeatedly(CALL(PlaySwingSound), 0, SWING_TIME);
    flamePS->SetActive(true);
    // This also sets numHits to 0, so blows during charging do not count toward the second effect.
    StopShake();
  }
  void TurnTo(const Quat& rotation) {
    SceneObject& dragged = *draggedRigidbody->object;
    dragged.SetRotation(Lerp(dragged.Rotation(), rotation, Clock::FrameTime() * correctionSpeed));
  }

  float currentChargingTime = 0;  // still to go
  float shakeIntensity = 0;
  float nextBlowTime = 0;
  int numHits = 0;  // since it was charged
};
REGISTER_COMPONENT(BarrelHammerWeaponScript);
