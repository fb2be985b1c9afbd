// One weapon in the list of the main menu, as it stands now. A tap buys, assembles, upgrades or selects it.
#pragma once
#include "core/CoreEnums.h"
#include "platform/Platform.h"
#include "platform/time/DateTime.h"
#include "weapons/framework/WeaponInfo.h"

class WeaponPanelItem : public Component {
 public:
  Ref<Button> selectButton;
  // The price's parent is all that shows the price.
  Ref<TextMesh> weaponNameText, priceText, assemblyTimerText;
  Ref<Sprite> weaponIcon;
  Ref<SceneObject> coinIcon, upgradeIcon, upgradedStar, assemblyIcon, newIcon, lockedIcon;
  std::vector<Ref<Sprite>> partIcons;  // what it is put together from
  TEMPLATE_FIELDS(Component, selectButton, weaponNameText, priceText, assemblyTimerText, weaponIcon, coinIcon,
                  upgradeIcon, upgradedStar, assemblyIcon, newIcon, lockedIcon, partIcons)

  WeaponID weapon = WeaponID::None;
  WeaponLevel weaponLevel = WeaponLevel::Locked;
  WeaponInfo weaponInfo;
  bool isUpgrading = false;  // a tap on an owned weapon upgrades it
  DateTime assemblyEndTime;  // "never" while it is not being assembled

  void Initialize(WeaponID weaponID);
  void SelectWeapon(bool closeMenu);

  void OnCreate() override;

 private:
  bool IsMissing() const;  // in the game, though not in the table
  void ShowLevel();
  void ShowParts();
  void ShowPrice(int price);
  void HidePrice();
  void SetAssemblyTimer();
  void UpdateAssemblyTimer();
  void SetUpgrading();

  void selectedButtonClicked(Ref<Button> button);
  void UnlockTapped();
  void UpgradeTapped();
  void MenuUpgradeButtonClicked(bool nowUpgrading);
  void KOWeaponRewardedHandler(WeaponID weaponId);
  void UpdateLanguage(Language language);
};
