/*
 * Shows a weapon's skin layers in the chosen skin, or a localized line saying that the weapon
 * cannot be edited.
 */
#include "weapons/framework/WeaponCustomizationPreview.h"

#include "core/LocalizationModel.h"

REGISTER_COMPONENT(WeaponCustomizationWeaponPrefab);
REGISTER_COMPONENT(WeaponCustomizationPrefabNone);

void WeaponCustomizationWeaponPrefab::SetCustomization(WeaponCustomizationID customization) {
  for (const auto& sprite : customizationSprites) {
    if (!sprite) continue;
    // Without a skin the whole layer object is switched off, and its sprite is not told, so it
    // keeps the skin it had.
    sprite->object->SetActive(customization != WeaponCustomizationID::None);
    if (customization != WeaponCustomizationID::None) sprite->SetCustomization(customization);
  }
}

void WeaponCustomizationPrefabNone::Initialize(WeaponID weaponID) {
  const auto localized = [](const std::string& key) {
    return LocalizationModel::instance()->GetLocalizedString(key);
  };
  text->SetText(localized(ToName(weaponID)) + " " + localized("WEAPON_NOT_EDITABLE"));
}
