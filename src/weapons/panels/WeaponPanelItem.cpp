/*
 * Shows one weapon of the menu and acts on a tap by selecting, buying, assembling or upgrading it,
 * or by opening it in the skin panel. Initialize redraws everything from the models and runs again
 * when the level changes, an assembly ends or the weapon is won as a reward. What is shown and
 * what a tap does both follow from weaponLevel, assemblyEndTime and isUpgrading, so these must be
 * current before either.
 */
#include "weapons/panels/WeaponPanelItem.h"

#include "core/GameController.h"
#include "core/LocalizationModel.h"
#include "core/VNTool.h"
#include "platform/objects/Placing.h"
#include "progression/KORewardsModel.h"
#include "progression/panels/CoinFundingPanel.h"
#include "ui/HUD.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/framework/WeaponWorkshop.h"
#include "weapons/panels/AssemblyPanel.h"

REGISTER_COMPONENT(WeaponPanelItem);

namespace {
const Color OWNED, NOT_OWNED{0.45f, 0.45f, 0.45f};
constexpr float COIN_DISTANCE = 0.3f;  // from the price
}  // namespace

void WeaponPanelItem::OnCreate() {
  selectButton->Clicked.Subscribe(this, &WeaponPanelItem::selectedButtonClicked);
  const Ref<GameController> game = GameController::instance();
  game->UpgradeButtonClickedDelegate.Subscribe(this, &WeaponPanelItem::MenuUpgradeButtonClicked);
  game->LanguageChangedDelegate.Subscribe(this, &WeaponPanelItem::UpdateLanguage);
  game->WeaponLevelChangedDelegate.Subscribe(this, [this](WeaponID changed, WeaponLevel) {
    // Every item hears of every weapon, so it redraws only for its own.
    if (changed == weapon) Initialize(weapon);
  });
  KORewardsModel::instance()->KOWeaponRewardedDelegate.Subscribe(this,
                                                                 &WeaponPanelItem::KOWeaponRewardedHandler);
}

void WeaponPanelItem::Initialize(WeaponID weaponID) {
  const Ref<WeaponModel> model = WeaponModel::instance();
  weapon = weaponID;
  weaponLevel = model->GetWeaponLevel(weapon);
  // A copy, which the name, the prices and the parts are read from later. It has to be filled
  // before UpdateLanguage asks it for the name.
  if (const WeaponInfo* info = model->GetWeaponInfo(weapon)) weaponInfo = *info;
  UpdateLanguage(LocalizationModel::instance()->currentLanguage);
  VNTool::ChangeSprite(weaponIcon, "weaponIcon" + ToName(weapon));

  // Price and marks are cleared first, because the steps below mostly just switch things on; a
  // reused item would otherwise keep old ones.
  HidePrice();
  for (const Ref<SceneObject>& mark :
       {assemblyIcon, lockedIcon, upgradeIcon, upgradedStar, Ref<SceneObject>(assemblyTimerText->object)}) {
    mark->SetActive(false);
  }
  newIcon->SetActive(WeaponWorkshop::instance()->WeaponIsNew(weapon));
  if (IsMissing()) {
    weaponIcon->color = NOT_OWNED;
    lockedIcon->SetActive(true);
    return;
  }
  ShowLevel();
  SetAssemblyTimer();
  // Comes last, since it puts a price where ShowLevel may have put the assembly icon. It keeps the
  // upgrade mode through a redraw.
  if (isUpgrading) SetUpgrading();
}

bool WeaponPanelItem::IsMissing() const {
  return !WeaponController::HasWeaponManagerPrefab(weapon);
}

void WeaponPanelItem::ShowLevel() {
  weaponIcon->color = weaponLevel == WeaponLevel::Locked ? NOT_OWNED : OWNED;
  upgradedStar->SetActive(weaponLevel == WeaponLevel::Upgraded);
  if (weaponLevel != WeaponLevel::Locked) return;
  // An end time equal to DateTime() means that no assembly is running.
  if (weaponInfo.RequireAssembly() && assemblyEndTime == DateTime()) {
    assemblyIcon->SetActive(true);
    ShowParts();
  } else {
    ShowPrice(weaponInfo.unlockCost);
  }
}

void WeaponPanelItem::ShowParts() {
  for (size_t i = 0; i < partIcons.size(); ++i) {
    // There must be a part entry for each icon, or at() throws. A count of 0 marks an unused slot,
    // and its icon is hidden.
    const WeaponPart& part = weaponInfo.weaponParts.at(i);
    partIcons[i]->object->SetActive(part.weaponPartCount > 0);
    if (part.weaponPartCount > 0) partIcons[i]->SetSprite("weaponPart" + ToName(part.weaponPartID));
  }
}

void WeaponPanelItem::ShowPrice(int price) {
  priceText->SetText(std::to_string(price));
  priceText->object->Parent()->SetActive(true);
  // Measured after the text is set, because the left edge moves with the number of digits. With
  // the text at 1 and its bounds starting at -0.4, the edge is 0.6 and the coin goes to 0.3.
  const float textLeft = priceText->object->LocalPosition().x + priceText->EstimateBounds().min.x;
  SetLocalX(coinIcon, textLeft - COIN_DISTANCE);
}

void WeaponPanelItem::HidePrice() {
  priceText->object->Parent()->SetActive(false);
}

void WeaponPanelItem::SetAssemblyTimer() {
  // Initialize can run many times; without this each run would add another repeating call.
  CancelCalls("UpdateAssemblyTimer");
  assemblyEndTime = WeaponWorkshop::instance()->GetWeaponAssemblyEndTime(weapon);
  if (assemblyEndTime == DateTime()) return;
  assemblyTimerText->object->SetActive(true);
  assemblyIcon->SetActive(false);
  CallRepeatedly(CALL(UpdateAssemblyTimer), 0, 0.5f);
}

void WeaponPanelItem::UpdateAssemblyTimer() {
  // Read again each time, so a changed end time shows at the next update.
  assemblyEndTime = WeaponWorkshop::instance()->GetWeaponAssemblyEndTime(weapon);
  const TimeSpan remaining = assemblyEndTime - DateTime::UtcNow();
  if (remaining.Ticks() >= 0) {
    assemblyTimerText->SetText(AssemblyPanel::TimeLeftText(remaining));
  } else if (remaining.TotalSeconds() <= -1) {
    CancelCalls("UpdateAssemblyTimer");
    Initialize(weapon);
  }
}

void WeaponPanelItem::SetUpgrading() {
  if (weaponLevel == WeaponLevel::Upgraded) return;
  upgradeIcon->SetActive(true);
  assemblyIcon->SetActive(false);  // the price takes its place
  // A locked weapon has to be unlocked before it can be upgraded, so it shows that cost. A tap on
  // it goes to UnlockTapped in this mode too.
  ShowPrice(weaponLevel == WeaponLevel::Locked ? weaponInfo.unlockCost : weaponInfo.upgradeCost);
}

void WeaponPanelItem::MenuUpgradeButtonClicked(bool nowUpgrading) {
  // Stored before the early return, so that a later Initialize knows the mode even if the weapon
  // is missing now.
  isUpgrading = nowUpgrading;
  if (IsMissing()) return;
  if (isUpgrading) return SetUpgrading();
  upgradeIcon->SetActive(false);
  const bool isToAssemble = weaponLevel == WeaponLevel::Locked && weaponInfo.RequireAssembly();
  // When the mode ends, only a locked weapon that needs no assembly keeps its price; for the
  // others it was put there by SetUpgrading.
  if (weaponLevel != WeaponLevel::Locked || isToAssemble) HidePrice();
  assemblyIcon->SetActive(isToAssemble && assemblyEndTime == DateTime());
}

void WeaponPanelItem::selectedButtonClicked(Ref<Button> button) {
  const Ref<HUD> hud = HUD::instance();
  // The order of the checks matters: missing comes before locked, locked before upgrading, and
  // only an owned weapon outside the upgrade mode gets selected.
  if (!hud->IsMainMenuOpen()) return;  // a second tap, on what passes under the finger as the menu leaves
  if (IsMissing()) {
    Log::Debug("{} has no template yet", ToName(weapon));
  } else if (weaponLevel == WeaponLevel::Locked) {
    UnlockTapped();
  } else if (isUpgrading) {
    UpgradeTapped();
  } else if (hud->WeaponCustomizationPanelShowing()) {
    hud->ShowWeaponCustomizationPanel(weapon);
    // The menu stays open here, so that he can go on picking weapons to paint.
    SelectWeapon(false);
  } else {
    SelectWeapon(true);
  }
}

void WeaponPanelItem::UnlockTapped() {
  // Handed to the assembly panels, so that this item can be drawn again after what is done there.
  const auto redraw = OwnedBy(this, [this] { Initialize(weapon); });
  if (!weaponInfo.RequireAssembly()) {
    if (WeaponModel::instance()->BuyWeapon(weapon)) return SelectWeapon(true);
    // Reached only when BuyWeapon has returned false.
    PanelModel::Open<CoinFundingPanel>("CoinFundingPanel")->InitializeWeaponPanel(weaponInfo);
  } else if (assemblyEndTime == DateTime()) {
    HUD::instance()->ShowAssemblyPanel(weapon, redraw);
  } else {
    HUD::instance()->ShowAssemblySpeedUpPanel(weapon, assemblyEndTime, redraw);
  }
}

void WeaponPanelItem::UpgradeTapped() {
  if (weaponLevel == WeaponLevel::Upgraded) return;
  HUD::instance()->UpgradeButtonClicked();  // one at a time: that ends it for all weapons
  // The mode has ended by now whether or not the upgrade succeeds, so another try starts with the
  // upgrade button again.
  if (WeaponModel::instance()->UpgradeWeapon(weapon)) return;
  PanelModel::Open<CoinFundingPanel>("CoinFundingPanel")->InitializeWeaponUpgradePanel(weaponInfo);
}

void WeaponPanelItem::SelectWeapon(bool closeMenu) {
  // Outside a running game nothing happens at all: the weapon keeps its "new" icon and the menu
  // stays open.
  if (GameController::instance()->currentGameState != GameState::InGame) return;
  WeaponController::instance()->SelectWeapon(weapon);
  WeaponWorkshop::instance()->WeaponSelected(weapon);
  newIcon->SetActive(false);
  if (closeMenu) HUD::instance()->CloseMainMenu(false);
}

void WeaponPanelItem::KOWeaponRewardedHandler(WeaponID weaponId) {
  if (weaponId != weapon) return;
  // Redrawn before it is selected, so that the item already shows the level that came with the
  // reward.
  Initialize(weapon);
  SelectWeapon(true);
}

void WeaponPanelItem::UpdateLanguage(Language language) {
  LocalizationModel::instance()->SetFont(weaponNameText);
  weaponNameText->SetText(weaponInfo.GetWeaponName());
}
