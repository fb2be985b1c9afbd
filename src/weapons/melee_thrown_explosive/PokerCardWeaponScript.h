// Cards that whirl and stick. Others may count how many the boss wears.
#pragma once
#include "weapons/framework/ProjectileWeaponScript.h"

class PokerCardWeaponScript : public ProjectileWeaponScript {
 public:
  float rotationTime = 0.5f;  // of one turn
  Ref<Sprite> alternateImageSprite2;
  std::vector<std::string> alternateImageNames2;
  TEMPLATE_FIELDS(ProjectileWeaponScript, rotationTime, alternateImageSprite2, alternateImageNames2)

  static int numCardsAttachedToBoss;

  void InitWeapon(int weaponLevel) override;
  void OnFrame() override;
  void OnContactStart(const Contact& contact) override;
  void AttachToObject(Ref<SceneObject> parentGO) override;
  void DestroyWeapon() override;
  void SetAlternateImage() override;

 private:
  static constexpr float BACK_SIDE = 180;
  void Turn(float headOverHeels);  // only the picture, or it would fly past the boss

  bool isAttachedToBoss = false;
  bool isRotating = false;
  bool rotationZ = false;  // in the picture plane, not head over heels
  float rotationTimer = 0;
};
