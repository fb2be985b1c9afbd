/*
 * Turns a tap into a timed swing whose blow is an ordinary shot of the base class, fired from the
 * muzzle. The isSmacking flag spans the whole swing: it refuses further taps and holds back the
 * base's after-frame work.
 */
#include "weapons/guns/SmackWeaponManager.h"

#include "core/TouchController.h"

void SmackWeaponManager::SwellTo(float scale, float time) {
  Tween::ScaleTo(weaponSprite->object, Vec3(scale), {time});
}

void SmackWeaponManager::TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                                     const Vec3& position) {
  FPSWeaponManager::TouchAction(touchedObject, touchIndex, touchType, position);
  if (touchType == TouchType::Began) SwellTo(1.2f, 0.1f);
}

// A held finger strikes without a swing.
void SmackWeaponManager::FireWeapon(const Vec3& targetPosition, bool isAutoFire) {
  if (isAutoFire) {
    FPSWeaponManager::FireWeapon(targetPosition, false);
  } else if (!isSmacking && coolDownTimer <= 0) {
    isSmacking = true;
    StartRoutine("AttackAtPosition", AttackAtPosition(targetPosition));
  }
}

Routine SmackWeaponManager::AttackAtPosition(Vec3 position) {
  constexpr float WIND_UP = 0.1f, SWING = 0.05f, REST = 0.2f;
  constexpr float STICK_LENGTH = 2.5f;
  const float depth = originPosition.z;
  Tween::MoveTo(object, AtDepth(startSmackPos, depth), {WIND_UP});
  Tween::TurnTo(object, {0, 0, windUpAngle}, {WIND_UP});
  co_await Seconds(WIND_UP);
  // The object stops 2.5 below the touched point: a touch at height 1 sends it to -1.5.
  Tween::MoveTo(object, {position.x, position.y - STICK_LENGTH, depth}, {SWING});
  Tween::TurnTo(object, Vec3(0), {SWING});
  SwellTo(0.9f, SWING);
  co_await Seconds(SWING);
  BeforeStrike();
  // Passing true takes the direct branch of FireWeapon; with false, isSmacking would turn the blow
  // away.
  FireWeapon(muzzle->Position(), true);
  AfterStrike();
  SwellTo(1, 0.1f);
  co_await Seconds(REST);
  isSmacking = false;
}

// Put away in the middle of a swing, it would come back in one.
void SmackWeaponManager::DeselectWeapon() {
  StopRoutine("AttackAtPosition");
  Tween::Stop(object);
  Tween::CancelMoves(object);
  // The stopped routine no longer gets to clear this itself, and taps would be refused from then
  // on.
  isSmacking = false;
  FPSWeaponManager::DeselectWeapon();
}

void SmackWeaponManager::OnAfterFrame() {
  if (!isSmacking) FPSWeaponManager::OnAfterFrame();
}
