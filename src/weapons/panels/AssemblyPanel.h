// The panel beside the weapon list in which a weapon is put together from its parts, or waited for.
#pragma once
#include "core/CoreEnums.h"
#include "platform/Platform.h"
#include "platform/time/DateTime.h"
#include "weapons/framework/WeaponInfo.h"

// One kind of part that the weapon takes.
class AssemblyPanelParts : public Component {
 public:
  Ref<Sprite> partIcon;
  Ref<TextMesh> requiredCountText, ownedCountText;
  Ref<SceneObject> okBadge, noBadge;
  TEMPLATE_FIELDS(Component, partIcon, requiredCountText, ownedCountText, okBadge, noBadge)

  WeaponPartID weaponPartID = WeaponPartID::None;
  // The stock as read by the last Initialize; later purchases do not show here.
  int RequiredCount = 0, OwnedCount = 0;

  void Initialize(const WeaponPart& weaponPart);
  bool EnoughPart() const { return OwnedCount >= RequiredCount; }
  // Needing 5 and owning 3 gives 2; needing 3 and owning 5 gives 0, so a surplus does not lower
  // the price.
  int MissingCount() const { return std::max(RequiredCount - OwnedCount, 0); }
  void UpdateLanguage(Language iLanguage);

  void OnCreate() override;
};

// Shows one weapon at a time. One of the two Initialize methods has to run before the buttons are
// of use, since their handlers work on the weapon stored there.
class AssemblyPanel : public Component {
 public:
  Ref<TextMesh> weaponNameText, requirementText, assembleText, getItNowText;
  Ref<Sprite> weaponIcon;
  Ref<Button> closeButton, inventoryButton;
  // After either Initialize call, just one of beforeAssemblyGO and duringAssemblyGO is active.
  Ref<SceneObject> beforeAssemblyGO, coinOKBadge, coinNoBadge;
  Ref<TextMesh> coinRequiredCountText, getItNowDiamondText;
  std::vector<Ref<AssemblyPanelParts>> assemblyParts;  // one for each kind
  Ref<Button> assembleButton, getItNowButton;
  Ref<SceneObject> duringAssemblyGO;
  Ref<TextMesh> assemblyTimeLeftText, speedUpCostText;
  Ref<Button> speedupButton;
  TEMPLATE_FIELDS(Component, weaponNameText, requirementText, assembleText, getItNowText, weaponIcon,
                  closeButton, inventoryButton, beforeAssemblyGO, coinOKBadge, coinNoBadge,
                  coinRequiredCountText, getItNowDiamondText, assemblyParts, assembleButton, getItNowButton,
                  duringAssemblyGO, assemblyTimeLeftText, speedUpCostText, speedupButton)

  // The action refreshes the timer in the weapon list.
  void Initialize(WeaponID weapon, std::function<void()> iUpdateAssemblyTimerAction);
  // The end time is compared with DateTime::UtcNow, so it has to be in UTC.
  void InitializeSpeedUp(WeaponID weapon, DateTime iAssemblyEndTime,
                         std::function<void()> iUpdateAssemblyTimerAction);
  // Works from the values last shown, and gives 0 when nothing is missing.
  int GetDiamondCostForMissingItems() const;

  void AssembleButtonClicked(Ref<Button>);
  void GetItNowButtonClicked(Ref<Button>);
  void SpeedUpButtonClicked(Ref<Button>);
  void CloseButtonClicked(Ref<Button>);
  void InventoryButtonClicked(Ref<Button>);
  void UpdateLanguage(Language iLanguage);

  // Expects a span that is not negative; the countdown checks that first.
  static std::string TimeLeftText(TimeSpan left);

  void OnCreate() override;

 private:
  // Has to precede ShowRequirements, which reads the costs and parts of the stored weapon.
  void SetWeapon(WeaponID weapon);
  void ShowRequirements();
  void UpdateAssemblyTimer();

  WeaponInfo weaponInfo;
  // Set together by ShowRequirements and without meaning before it.
  int coinRequired = 0, currentCoin = 0;
  // May be empty, so it is tested before each call.
  std::function<void()> updateAssemblyTimerAction;
  // Set by InitializeSpeedUp; the view of the requirements does not use it.
  DateTime assemblyEndTime;
};
