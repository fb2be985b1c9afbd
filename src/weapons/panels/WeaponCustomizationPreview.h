// What the skin panel shows of a weapon.
#pragma once
#include "weapons/framework/WeaponCustomizationSprite.h"

// The weapon itself; its skin goes to all of its painted layers.
class WeaponCustomizationWeaponPrefab : public Component {
 public:
  Ref<Sprite> picture;
  std::vector<Ref<WeaponCustomizationSprite>> customizationSprites;
  Vec2 room{5, 2};  // for the picture
  TEMPLATE_FIELDS(Component, picture, customizationSprites, room)

  virtual void Initialize(WeaponID weaponID);
  virtual void SetCustomization(WeaponCustomizationID customization);
};

// In place of a weapon that cannot be painted.
class WeaponCustomizationPrefabNone : public WeaponCustomizationWeaponPrefab {
 public:
  Ref<TextMesh> text;
  TEMPLATE_FIELDS(WeaponCustomizationWeaponPrefab, text)

  void Initialize(WeaponID weaponID) override;
};
