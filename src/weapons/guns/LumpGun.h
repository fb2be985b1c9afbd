// Guns that fire lumps which stay on the boss and move with him. A drum or mixer on the gun turns all the
// time.
#pragma once
#include "weapons/framework/GunWeaponManager.h"
#include "weapons/framework/WeaponScript.h"

class LumpGunWeaponManager : public GunWeaponManager {
 public:
  Ref<Sprite> wheelSprite;
  std::vector<std::string> wheelSpriteNames;
  float wheelSpriteFrameLength = 0.2f;
  TEMPLATE_FIELDS(GunWeaponManager, wheelSprite, wheelSpriteNames, wheelSpriteFrameLength)

  void OnFirstFrame() override { StartRoutine("AnimateWheel", AnimateWheel()); }

 private:
  Routine AnimateWheel();
};

class LumpWeaponScript : public WeaponScript {
 public:
  Ref<SceneObject> CreateRemains(Ref<BodyPart> bodyPart, const Vec3& position,
                                 Ref<SceneObject> remainPrefab) override;

 protected:
  virtual void HasStuck() {}
};
