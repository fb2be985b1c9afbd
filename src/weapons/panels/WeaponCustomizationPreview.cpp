/*
 * Draws the weapon in the skin panel, scaled to fit, and puts the chosen skin on its layers.
 * Initialize must come first, as it gives each layer the gradient sprite of that weapon.
 */
#include "weapons/panels/WeaponCustomizationPreview.h"

#include "core/VNTool.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(WeaponCustomizationWeaponPrefab);
REGISTER_COMPONENT(WeaponCustomizationPrefabNone);

void WeaponCustomizationWeaponPrefab::Initialize(WeaponID weaponID) {
  picture->SetSprite(ToName(weaponID));
  for (const auto& sprite : customizationSprites) {
    sprite->object->Get<Sprite>()->SetSprite(ToName(weaponID) + "_gradient");
  }
  const Vec2 size = picture->NaturalSize();
  constexpr float LARGEST = 2.5f;  // beyond that, small ones look blurred
  // The tightest limit wins: in a room of 5 by 2, a 4 by 1 picture is scaled by 1.25, and a 1 by
  // 0.5 one by 2.5 instead of 4.
  picture->object->SetLocalScale(Vec3(std::min({room.x / size.x, room.y / size.y, LARGEST})));
}

void WeaponCustomizationWeaponPrefab::SetCustomization(WeaponCustomizationID customization) {
  for (const auto& sprite : customizationSprites) {
    if (!sprite) continue;
    // None hides the layers, which leaves the bare picture.
    sprite->object->SetActive(customization != WeaponCustomizationID::None);
    if (customization != WeaponCustomizationID::None) sprite->SetCustomization(customization);
  }
}

// Does not call the base version, so no picture is loaded or scaled here.
void WeaponCustomizationPrefabNone::Initialize(WeaponID weaponID) {
  ShowText(text, VNTool::Format(Localized("WEAPON_NOT_EDITABLE"), Localized(ToName(weaponID) + "_WEAPON")));
}
