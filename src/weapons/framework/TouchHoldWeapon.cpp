/*
 * Keeps one weapon object between touches and parks it off screen instead of destroying it. The
 * manager makes it on the first frame, makes it anew when a touch begins and it is gone, and
 * passes the start, move and end of a touch to ShowWeapon, MoveWeapon and HideWeapon. The script
 * itself turns towards the boss in OnFrame.
 */
#include "weapons/framework/TouchHoldWeapon.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/VNConst.h"

REGISTER_COMPONENT(TouchHoldWeaponScript);
REGISTER_COMPONENT(TouchHoldWeaponManager);

void TouchHoldWeaponManager::MakeWeapon(const Vec3& position) {
  if (!weapon || weapon->isDestroyed) {
    weapon = CreateWeapon(position, Roll(0)).As<TouchHoldWeaponScript>();
  }
  if (weapon) weapon->weaponLevel = weaponLevel;  // it may have been upgraded in the hand
}

void TouchHoldWeaponManager::OnFirstFrame() {
  MakeWeapon(VNConst::POS_OFF_SCREEN);
}

void TouchHoldWeaponManager::TouchAction(Ref<TouchableObject>, int, TouchType touchType,
                                         const Vec3& position) {
  if (touchType == TouchType::Began) MakeWeapon(position);
  // A move or lift that comes after the weapon is gone does nothing; only a new touch makes
  // another.
  if (!weapon || weapon->isDestroyed) return;
  switch (touchType) {
    case TouchType::Began:
      weapon->ShowWeapon(position);
      break;
    case TouchType::Moved:
      weapon->MoveWeapon(position);
      break;
    case TouchType::Ended:
      weapon->HideWeapon();
      break;
  }
}

void TouchHoldWeaponManager::TryAndDestroyManager() {
  if (weapon) World::Destroy(weapon->object);
  World::Destroy(object);
}

void TouchHoldWeaponScript::InitWeapon(int level) {
  WeaponScript::InitWeapon(level);
  boss = BossController::instance()->GetClosestBoss(object->Position());
}

void TouchHoldWeaponScript::OnFrame() {
  WeaponScript::OnFrame();
  if (!lookRotation) return;
  // The boss found earlier may be gone, so another is looked for before turning.
  if (!boss) boss = BossController::instance()->GetClosestBoss(object->Position());
  if (boss) object->SetRotation(PlaneTurn(boss->head->object->Position() - object->Position()));
}

void TouchHoldWeaponScript::ShowWeapon(const Vec3& pos) {
  boss = BossController::instance()->GetClosestBoss(pos);
  MoveWeapon(pos);
}

void TouchHoldWeaponScript::MoveWeapon(const Vec3& pos) {
  const Vec3 finger = AtDepth(pos, weaponInFrontOfBoss ? VNConst::WEAPON_FRONT_Z : VNConst::WEAPON_Z);
  // The step depends on the time since the last move: at speed 10, 0.05 s covers half of the
  // remaining way, and from 0.1 s on the share is 1 or more.
  object->SetPosition(Lerp(object->Position(), finger, (Clock::Time() - lastMoveTime) * maxDragSpeed));
  lastMoveTime = Clock::Time();
}

void TouchHoldWeaponScript::HideWeapon() {
  object->SetPosition(VNConst::POS_OFF_SCREEN);
}
