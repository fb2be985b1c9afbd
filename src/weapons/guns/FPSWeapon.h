// First-person weapons: a launcher at the lower edge of the screen turns after the finger, and what it sends
// off strikes the very point that was touched.
#pragma once
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

ENUM(TranslationMode, Normal = 0, Inverted = 1)

class FPSWeaponManager : public WeaponManager {
 public:
  Ref<SceneObject> muzzle;
  Vec3 originPosition{0};                                     // where the launcher rests
  bool setOriginToScreenEdge = true;                          // on the lower edge of the view
  TranslationMode translationMode = TranslationMode::Normal;  // inverted, it moves away from the finger
  float xRatio = 0.5f;                            // share of the way to the finger that it follows sideways
  float yRatio = 0;                               // by which it rises for a tilt of 90 degrees
  float speedTranslation = 5, speedRotation = 5;  // shares of the way a second
  bool restoreX = true, restoreY = true, restoreRot = true;  // what goes back to rest without a finger
  bool updateOriginX = false;                                // rests where it was touched last
  float recoilDistance = 0.2f;

  // A long gun seen from its side turns about its grip, and only so far.
  bool doSideViewRotation = false;
  Ref<SceneObject> gunPointingTransform;
  float maxRotation = 35, minRotation = -20;  // degrees
  HAS_TEMPLATE_FIELDS

  virtual void UpdateLauncherRotation(const Vec3& targetPosition);
  virtual void UpdateLauncherRotationToOrigin();
  virtual void UpdateLauncherPosition(const Vec3& targetPosition);
  virtual void UpdateLauncherPositionToOrigin();
  virtual void FireWeapon(const Vec3& targetPosition, bool isAutoFire);
  virtual void FireWeaponAnimation();  // the recoil

  void TakeInHand() override;
  void DeselectWeapon() override;
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;
  void OnCreate() override;
  void OnAfterFrame() override;

 protected:
  virtual void PullTrigger(const Vec3& targetPosition, bool isAutoFire) {
    FireWeapon(targetPosition, isAutoFire);
  }
  Vec3 MuzzleOnStage() const;

  bool touchedThisFrame = false;

 private:
  void TurnSideView(const Vec3& target);
};

// What flies from the muzzle into the picture, smaller and smaller, and strikes at the touched point.
class FPSWeaponScript : public WeaponScript {
 public:
  float attackRadius = 0.1f;
  float travelTime = 0.1f;
  float endScale = 0.5f;
  TEMPLATE_FIELDS(WeaponScript, attackRadius, travelTime, endScale)

  virtual void DoAttack();
  virtual void LaunchWeapon(const Vec3& launchPosition, const Vec3& targetPosition);

  void OnFrame() override;

 protected:
  // The look of the flight at a fraction of its time.
  virtual void Fly(float fraction);
  void Place(const Vec2& place, float scale);
  void PlaceOnArc(float fraction, float height);
  // Whether a boss within the radius was hit.
  bool StrikeBosses();
  virtual void StrikeOther(const Ref<Collider>& other) {}

  Vec3 launchPosition{0}, targetPosition{0};
  float startTime = 0, endTime = 0;  // 0: it does not fly
};
