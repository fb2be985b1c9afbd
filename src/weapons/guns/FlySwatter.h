// The fly swatter. While it is in hand flies keep coming, and whoever gets many of them in a row is sent a
// special team.
#pragma once
#include "weapons/guns/SmackWeaponManager.h"

class FPSSwatterWeaponManager : public SmackWeaponManager {
 public:
  Ref<SceneObject> flyPrefab;
  int swatsRequired = 10;  // one more, and the team comes
  TEMPLATE_FIELDS(SmackWeaponManager, flyPrefab, swatsRequired)

  void AddHit();  // a fly less

  void TakeInHand() override;
  void DeselectWeapon() override;

 protected:
  void BeforeStrike() override;

 private:
  static constexpr size_t MOST_FLIES = 30;

  Routine RandomlySpawnFlies();

  std::vector<Ref<SceneObject>> currentFlies;
  int lastHitSwats = 0;  // flies since the last swat
  int currentSwats = 0;  // in a row
  bool swatTeamReady = false;
};

class FPSSwatterWeaponScript : public FPSWeaponScript {
 public:
  void DoAttack() override;
};

class FPSSwatterFlyScript : public Component {
 public:
  Ref<Sprite> wingsSprite, bodySprite;
  float flySpeed = 21;
  TEMPLATE_FIELDS(Component, wingsSprite, bodySprite, flySpeed)

  void SetManager(Ref<FPSSwatterWeaponManager> weaponManager, bool swatTeamReady);
  void Squish();

  void OnFirstFrame() override;
  void OnFrame() override;
  void OnDestroy() override;

 private:
  void Buzz();
  void Steer();
  void ChangeDirections();
  void FallSoon();
  Routine FlapWings();

  bool isFlying = true;  // or it sits
  bool isTurning = false, turningRight = false;
  bool squished = false;
  Vec2 lowerLeft{0}, upperRight{0};  // of where it roams
  Ref<SoundSource> buzzing;
  Ref<FPSSwatterWeaponManager> flyManager;
};
