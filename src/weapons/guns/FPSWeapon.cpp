/*
 * Moves a launcher held before the overlay camera and flies its shots into the stage. A touch is
 * carried into the overlay to place and turn the launcher, then may pull the trigger; without a
 * touch OnAfterFrame eases it back to its origin. A shot starts at the muzzle as seen on the
 * stage. LaunchWeapon notes its two ends and times, OnFrame moves it by Fly, and on arrival
 * DoAttack strikes the boss parts in reach or else the wall.
 */
#include "weapons/guns/FPSWeapon.h"

#include "boss/BodyPart.h"
#include "core/TouchController.h"
#include "core/VNConst.h"
#include "weapons/guns/FPSCamera.h"

REGISTER_COMPONENT(FPSWeaponManager);
REGISTER_COMPONENT(FPSWeaponScript);

DEFINE_TEMPLATE_FIELDS(FPSWeaponManager, WeaponManager, muzzle, originPosition, setOriginToScreenEdge,
                       translationMode, xRatio, yRatio, speedTranslation, speedRotation, restoreX, restoreY,
                       restoreRot, updateOriginX, recoilDistance, doSideViewRotation, gunPointingTransform,
                       maxRotation, minRotation)

namespace {
// Of a turn about the view axis; from -180 to 180.
float Tilt(float angle) {
  // 350 becomes -10, while 90 stays 90.
  return angle > 180 ? angle - 360 : angle;
}
}  // namespace

void FPSWeaponManager::OnCreate() {
  WeaponManager::OnCreate();
  ownView = object;
  if (!setOriginToScreenEdge) return;
  // Half the height below the middle is the lower edge of the view; TakeInHand adds the camera's
  // position.
  if (const Ref<Camera> view = FPSCamera::instance()->camera) originPosition.y = -view->halfHeight;
}

void FPSWeaponManager::TakeInHand() {
  SetEnabled(true);
  object->SetPosition(FPSCamera::instance()->cameraPos() + originPosition);
}

void FPSWeaponManager::DeselectWeapon() {
  WeaponManager::DeselectWeapon();
  SetEnabled(false);
  object->SetPosition(VNConst::POS_OFF_SCREEN);
}

void FPSWeaponManager::TouchAction(Ref<TouchableObject>, int, TouchType touchType, const Vec3& position) {
  if (!IsEnabled()) return;
  touchedThisFrame = true;
  // Automatic fire has to wait this long after the finger comes down, so that a tap gives one
  // shot, on release.
  if (touchType == TouchType::Began) autoFireTimer = coolDownInitialAutoFire;
  if (updateOriginX) originPosition.x = position.x;
  // Moved and turned before the trigger is pulled, so that the shot leaves from the new place of
  // the muzzle.
  UpdateLauncherPosition(position);
  UpdateLauncherRotation(position);
  if (touchType == TouchType::Ended && canSingleFire) PullTrigger(position, false);
  if (touchType == TouchType::Moved && canAutoFire && autoFireTimer <= 0) PullTrigger(position, true);
}

void FPSWeaponManager::UpdateLauncherPosition(const Vec3& targetPosition) {
  const float finger = FPSCamera::instance()->FromStage(targetPosition).x;
  // From an origin of 0, a finger at 4 and an xRatio of 0.25 lead to x = 1, or to -1 when
  // inverted.
  float x = originPosition.x + (finger - originPosition.x) * xRatio;
  if (translationMode == TranslationMode::Inverted) x = -x;
  // The more it leans to either side, the higher it stands: at 45 degrees a yRatio of 2 adds 1.
  const float y = originPosition.y + yRatio * std::abs(Tilt(object->Angles().z)) / 90;
  object->SetPosition(
      Lerp(object->Position(), Vec3(x, y, originPosition.z), Clock::FrameTime() * speedTranslation));
}

void FPSWeaponManager::UpdateLauncherRotation(const Vec3& targetPosition) {
  const Vec3 target = FPSCamera::instance()->FromStage(targetPosition);
  if (doSideViewRotation) return TurnSideView(target);
  const Vec3 direction = Flat(target) - object->Position();
  object->SetRotation(Lerp(object->Rotation(), PlaneTurn(direction), Clock::FrameTime() * speedRotation));
}

// The part that points is not turned like the launcher itself: that difference is kept.
void FPSWeaponManager::TurnSideView(const Vec3& target) {
  constexpr float BEYOND_THE_MUZZLE = 10;
  const Vec3 aim = target + gunPointingTransform->Rotation() * Vec3(0, BEYOND_THE_MUZZLE, 0);
  const Quat look = PlaneTurn(Flat(aim) - gunPointingTransform->Position());
  // With the launcher at 30 degrees and its pointing part at 75 this is -45, so a look of 80 turns
  // the launcher towards 35.
  const Quat difference = Roll(object->Angles().z - gunPointingTransform->Angles().z);
  const Quat turned = Lerp(object->Rotation(), look * difference, Clock::FrameTime() * speedRotation);
  // The limits are signed, so the angle must be as well: 350 would be cut to maxRotation, though
  // it is just -10.
  object->SetRotation(Roll(std::clamp(Tilt(EulerAngles(turned).z), minRotation, maxRotation)));
}

void FPSWeaponManager::UpdateLauncherPositionToOrigin() {
  // Starts from the present place, so an axis that is not restored stays where it is.
  Vec3 rest = object->Position();
  if (restoreX) rest.x = originPosition.x;
  if (restoreY) rest.y = originPosition.y;
  object->SetPosition(Lerp(object->Position(), rest, Clock::FrameTime() * speedTranslation));
}

void FPSWeaponManager::UpdateLauncherRotationToOrigin() {
  if (restoreRot) object->SetRotation(Lerp(object->Rotation(), Roll(0), Clock::FrameTime() * speedRotation));
}

void FPSWeaponManager::OnAfterFrame() {
  if (!touchedThisFrame) {
    UpdateLauncherPositionToOrigin();
    UpdateLauncherRotationToOrigin();
  }
  // Cleared after use, so every frame with a touch has to set it again; a TouchAction that
  // replaces the base one must do so too.
  touchedThisFrame = false;
}

Vec3 FPSWeaponManager::MuzzleOnStage() const {
  return FPSCamera::instance()->ToStage(muzzle->Position());
}

void FPSWeaponManager::FireWeapon(const Vec3& targetPosition, bool isAutoFire) {
  if (coolDownTimer > 0) return;
  const Vec3 start = MuzzleOnStage();
  const Ref<WeaponScript> shot = CreateWeapon(start, object->Rotation());
  // No cool-down has begun, so the next pull can try again at once.
  if (!shot) return;
  if (const auto flying = shot.As<FPSWeaponScript>()) flying->LaunchWeapon(start, targetPosition);
  StartCoolDown(isAutoFire);
  FireWeaponAnimation();
}

void FPSWeaponManager::FireWeaponAnimation() {
  // Pushed away from the muzzle and not brought back here; the easing in the update methods does
  // that.
  object->Move(Normalized(object->Position() - muzzle->Position()) * recoilDistance);
}

void FPSWeaponScript::LaunchWeapon(const Vec3& from, const Vec3& to) {
  launchPosition = from;
  targetPosition = to;
  // A value above 0 also marks the shot as flying; OnFrame does nothing more while it is 0.
  startTime = Clock::Time();
  endTime = startTime + travelTime;
  object->SetLocalScale(Vec3(1));
}

void FPSWeaponScript::OnFrame() {
  WeaponScript::OnFrame();
  if (startTime <= 0) return;
  // Capped so that a late frame does not overshoot: 0.6 s into a flight of 0.5 s counts as 1, not
  // 1.2.
  Fly(std::min((Clock::Time() - startTime) / travelTime, 1.0f));
  if (Clock::Time() < endTime) return;
  // Cleared before the attack, so that it happens once per launch and the position is left alone
  // from then on.
  startTime = 0;
  DoAttack();
}

void FPSWeaponScript::Fly(float fraction) {
  Place(Lerp(Vec2(launchPosition), Vec2(targetPosition), fraction), Lerp(1.0f, endScale, fraction));
}

void FPSWeaponScript::Place(const Vec2& place, float scale) {
  object->SetPosition(Vec3(place, weaponInFrontOfBoss ? VNConst::WEAPON_FRONT_Z : VNConst::WEAPON_Z));
  object->SetLocalScale(Vec3(scale));
}

void FPSWeaponScript::PlaceOnArc(float fraction, float height) {
  const float angle = fraction * PI;
  const Vec2 straight = Lerp(Vec2(launchPosition), Vec2(targetPosition), fraction);
  // Halfway the sine is 1 and the full height is added; at the end it is back to about 0, so the
  // shot still meets its target. The scale follows half the angle: 71 percent of the change is
  // done halfway, and endScale is reached on arrival.
  Place(straight + Vec2(0, std::sin(angle) * height), Lerp(1.0f, endScale, std::sin(angle / 2)));
}

void FPSWeaponScript::DoAttack() {
  if (!StrikeBosses()) CollideWall(nullptr, object->Position());
}

// Tries every collider within attackRadius, so one shot can strike several parts. True when at
// least one AttackBoss accepted the hit; what StrikeOther does has no say in it.
bool FPSWeaponScript::StrikeBosses() {
  const Vec3 place = object->Position();
  bool hasHit = false;
  for (const auto& near : Physics::OverlapSphere(Flat(place), attackRadius)) {
    if (!near) continue;
    if (near->object->tag != VNConst::TAG_BODY_PART) {
      StrikeOther(near);
    } else if (AttackBoss(near->object->Get<BodyPart>(), place)) {
      hasHit = true;
    }
  }
  return hasHit;
}
