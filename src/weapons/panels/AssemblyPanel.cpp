/*
 * Fills a panel that either lists what a weapon still needs or counts down its running assembly.
 * Both entry points load the weapon through SetWeapon and switch the two halves of the panel.
 * ShowRequirements takes a snapshot of coins and parts, from which the diamond price is worked
 * out; it does not follow later changes, so code that spends has to refresh it first. The buttons
 * act through WeaponWorkshop and PlayerModel.
 */
#include "weapons/panels/AssemblyPanel.h"

#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/LocalizationModel.h"
#include "core/PlayerModel.h"
#include "core/VNTool.h"
#include "progression/AnalyticsModel.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/framework/WeaponWorkshop.h"
#include "weapons/panels/InventoryPanel.h"

REGISTER_COMPONENT(AssemblyPanelParts);
REGISTER_COMPONENT(AssemblyPanel);

namespace {
void Play(SoundEnum sound) {
  AudioController::instance()->PlayUISound(sound, 1);
}

void ShowBadge(bool isEnough, const Ref<SceneObject>& okBadge, const Ref<SceneObject>& noBadge) {
  okBadge->SetActive(isEnough);
  noBadge->SetActive(!isEnough);
}
}  // namespace

void AssemblyPanelParts::OnCreate() {
  GameController::instance()->LanguageChangedDelegate.Subscribe(this, &AssemblyPanelParts::UpdateLanguage);
}

void AssemblyPanelParts::Initialize(const WeaponPart& weaponPart) {
  weaponPartID = weaponPart.weaponPartID;
  RequiredCount = weaponPart.weaponPartCount;
  OwnedCount = WeaponWorkshop::instance()->GetWeaponPartCount(weaponPartID);
  VNTool::ChangeSprite(partIcon, "weaponPart" + ToName(weaponPartID));
  requiredCountText->SetText(std::to_string(RequiredCount));
  ShowBadge(EnoughPart(), okBadge, noBadge);
  UpdateLanguage(LocalizationModel::instance()->currentLanguage);
}

void AssemblyPanelParts::UpdateLanguage(Language) {
  ShowText(ownedCountText, VNTool::Format(Localized("OWNED"), OwnedCount));
}

void AssemblyPanel::OnCreate() {
  // Subscribed here and not in the Initialize methods, which can run again for another weapon and
  // would pile up handlers.
  assembleButton->Clicked.Subscribe(this, &AssemblyPanel::AssembleButtonClicked);
  getItNowButton->Clicked.Subscribe(this, &AssemblyPanel::GetItNowButtonClicked);
  speedupButton->Clicked.Subscribe(this, &AssemblyPanel::SpeedUpButtonClicked);
  closeButton->Clicked.Subscribe(this, &AssemblyPanel::CloseButtonClicked);
  inventoryButton->Clicked.Subscribe(this, &AssemblyPanel::InventoryButtonClicked);
  GameController::instance()->LanguageChangedDelegate.Subscribe(this, &AssemblyPanel::UpdateLanguage);
}

void AssemblyPanel::Initialize(WeaponID weapon, std::function<void()> iUpdateAssemblyTimerAction) {
  updateAssemblyTimerAction = std::move(iUpdateAssemblyTimerAction);
  // A countdown left from an earlier speed-up view would otherwise go on and, some time after its
  // end, close this view.
  CancelCalls("UpdateAssemblyTimer");
  SetWeapon(weapon);
  beforeAssemblyGO->SetActive(true);
  duringAssemblyGO->SetActive(false);
  ShowRequirements();
}

void AssemblyPanel::InitializeSpeedUp(WeaponID weapon, DateTime iAssemblyEndTime,
                                      std::function<void()> iUpdateAssemblyTimerAction) {
  updateAssemblyTimerAction = std::move(iUpdateAssemblyTimerAction);
  assemblyEndTime = iAssemblyEndTime;
  SetWeapon(weapon);
  beforeAssemblyGO->SetActive(false);
  duringAssemblyGO->SetActive(true);
  speedUpCostText->SetText(std::to_string(WeaponWorkshop::instance()->GetAssemblySpeedUpDiamondCost(weapon)));
  // Drops the timer of an earlier opening, so that two do not run side by side. The new one reads
  // assemblyEndTime, which is why that is set above.
  CancelCalls("UpdateAssemblyTimer");
  CallRepeatedly(CALL(UpdateAssemblyTimer), 0, 0.5f);
}

void AssemblyPanel::SetWeapon(WeaponID weapon) {
  // Taken as a copy; the weapon must be one the model knows. Comes before UpdateLanguage, which
  // reads the name from it.
  weaponInfo = *WeaponModel::instance()->GetWeaponInfo(weapon);
  VNTool::ChangeSprite(weaponIcon, "weaponIcon" + ToName(weapon));
  UpdateLanguage(LocalizationModel::instance()->currentLanguage);
}

void AssemblyPanel::ShowRequirements() {
  coinRequired = weaponInfo.unlockCost;
  currentCoin = PlayerModel::instance()->gold;
  coinRequiredCountText->SetText(std::to_string(coinRequired));
  ShowBadge(currentCoin >= coinRequired, coinOKBadge, coinNoBadge);
  // Row i takes part i; at() throws if the weapon has fewer parts than the panel has rows.
  for (size_t i = 0; i < assemblyParts.size(); ++i)
    assemblyParts[i]->Initialize(weaponInfo.weaponParts.at(i));

  // The workshop's answer, not the badges, decides which one of the two buttons is shown.
  const bool isReady = WeaponWorkshop::instance()->CanAssemble(weaponInfo.weaponID);
  assembleButton->object->SetActive(isReady);
  getItNowButton->object->SetActive(!isReady);
  getItNowDiamondText->SetText(std::to_string(GetDiamondCostForMissingItems()));
}

// Adds the price of the missing coins to that of the missing parts. With 1000 coins needed and 700
// there, 300 are converted; a part costing 4 diamonds with 2 missing adds 8.
int AssemblyPanel::GetDiamondCostForMissingItems() const {
  int total = 0;
  if (currentCoin < coinRequired)
    total = PlayerModel::instance()->GetDiamondCostForCoin(coinRequired - currentCoin);
  for (const auto& part : assemblyParts) {
    total += WeaponWorkshop::instance()->GetWeaponPartBuyPrice(part->weaponPartID) * part->MissingCount();
  }
  return total;
}

void AssemblyPanel::AssembleButtonClicked(Ref<Button>) {
  // The player may have spent what was there when the panel was filled.
  if (!WeaponWorkshop::instance()->CanAssemble(weaponInfo.weaponID)) return ShowRequirements();
  const DateTime end = WeaponWorkshop::instance()->AssembleWeapon(weaponInfo.weaponID, false);
  // With a default DateTime there is no end time to show, so the list is left as it is.
  if (end != DateTime() && updateAssemblyTimerAction) updateAssemblyTimerAction();
  Play(SoundEnum::soundButtonClick);
  HUD::instance()->HideAssemblyPanel();
}

void AssemblyPanel::GetItNowButtonClicked(Ref<Button>) {
  // Compares the price on the panel with a fresh one: if 20 was shown and 28 is now due, the panel
  // changes to 28 and nothing is bought until another click.
  const int shownPrice = GetDiamondCostForMissingItems();
  ShowRequirements();
  const int price = GetDiamondCostForMissingItems();
  if (price != shownPrice) return;  // he sees the new one first

  const Ref<PlayerModel> player = PlayerModel::instance();
  // Stands before the first change, so a player who cannot pay neither loses nor gains anything.
  if (!player->HaveEnoughDiamond(price, true, PurchaseType::WeaponPart, "WeaponAssembly")) return;
  Play(SoundEnum::soundPurchase);
  player->AddDiamond(-price);
  AnalyticsModel::LogPurchaseItem(ToName(weaponInfo.weaponID), ResourceType::Diamond, price, 1);

  const Ref<WeaponWorkshop> workshop = WeaponWorkshop::instance();
  for (const auto& part : assemblyParts) {
    // Tops up the stock to the required count, 3 of 5 owned giving +2. This and the coins below
    // must come before AssembleWeapon, which needs them in full.
    workshop->UpdateWeaponPartCountByOffset(part->weaponPartID, part->MissingCount());
  }
  if (currentCoin < coinRequired) player->AddGold(coinRequired - currentCoin);
  workshop->AssembleWeapon(weaponInfo.weaponID, true);
  if (updateAssemblyTimerAction) updateAssemblyTimerAction();

  const Ref<HUD> hud = HUD::instance();
  hud->HideAssemblyPanel();
  if (GameController::instance()->currentGameState == GameState::InGame) hud->CloseMainMenu(false);
  workshop->WeaponSelected(weaponInfo.weaponID);
  WeaponController::instance()->SelectWeapon(weaponInfo.weaponID);
}

void AssemblyPanel::SpeedUpButtonClicked(Ref<Button>) {
  WeaponWorkshop::instance()->SpeedUpAssembly(weaponInfo.weaponID);
  if (updateAssemblyTimerAction) updateAssemblyTimerAction();
  CloseButtonClicked(nullptr);
}

// Also the way out for other handlers and for the countdown, which pass nullptr; the argument is
// not used.
void AssemblyPanel::CloseButtonClicked(Ref<Button>) {
  Play(SoundEnum::soundButtonClick);
  CancelCalls("UpdateAssemblyTimer");
  HUD::instance()->HideAssemblyPanel();
}

void AssemblyPanel::InventoryButtonClicked(Ref<Button>) {
  Play(SoundEnum::soundButtonClick);
  PanelModel::Open<InventoryPanel>("InventoryPanel");
  CloseButtonClicked(nullptr);
}

void AssemblyPanel::UpdateAssemblyTimer() {
  // For the first second past the end neither branch applies and the last text stays. The panel
  // closes at the first check a full second or more after the end, so with two checks a second
  // within about 1.5 s.
  const TimeSpan left = assemblyEndTime - DateTime::UtcNow();
  if (left.Ticks() >= 0) {
    assemblyTimeLeftText->SetText(TimeLeftText(left));
  } else if (left.TotalSeconds() <= -1) {
    CloseButtonClicked(nullptr);
  }
}

std::string AssemblyPanel::TimeLeftText(TimeSpan left) {
  // Days go into the hours: 1 day, 2 hours, 3 minutes and 4 seconds give 26:03:04.
  return fmt::format("{}:{:02}:{:02}", static_cast<int>(left.TotalHours()), left.Minutes(), left.Seconds());
}

void AssemblyPanel::UpdateLanguage(Language) {
  ShowText(weaponNameText, weaponInfo.GetWeaponName());
  ShowText(requirementText, Localized("REQUIREMENTS"));
  ShowText(assembleText, Localized("ASSEMBLE"));
  ShowText(getItNowText, Localized("GET_IT_NOW"));
}
