// Flies across the screen with a parcel and drops it over the place that was touched. It can be shot down.
#pragma once
#include "weapons/framework/WeaponScript.h"

class DroneWeaponScript : public WeaponScript {
 public:
  std::vector<Ref<SceneObject>> allPackages;  // weapons, one of which is in the parcel
  TEMPLATE_FIELDS(WeaponScript, allPackages)

  void AttachPackage(Ref<SceneObject> newPackage);
  void DropPackage();
  void ShootDown();

  void InitWeapon(int weaponLevel) override;
  void OnFrame() override;
  void OnTriggerEnter(Collider& other) override;

 private:
  void FlyOn();

  Ref<SceneObject> package;
  int direction = 1;  // 1 to the right, -1 to the left
  Vec3 startPos{0}, endPos{0};
  float startTime = 0, endTime = 0, duration = 1;
  float sinAmp = 0, sinPeriod = 0;  // its sway
  float dropX = 0;
  bool packageDropped = false;
  bool shotDown = false;
};
