/*
 * Lets the player choose a kind of blood and buy it if it is locked. The items in the list only
 * report clicks to the panel, which keeps the chosen ID, moves the highlight and shows either a
 * price or the word for applying. Nothing is paid or changed in the game until the apply button is
 * pressed; that pays if needed, sets the blood option and closes the panel and the main menu.
 */
#include "boss/panels/BloodCustomizationPanel.h"

#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "progression/AnalyticsModel.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"
#include "weapons/framework/WeaponEnums.h"

REGISTER_COMPONENT(BloodCustomizationPanel);
REGISTER_COMPONENT(BloodCustomizationPanelListItem);

void BloodCustomizationPanelListItem::Initialize(BloodID iBloodID, Ref<BloodCustomizationPanel> iOwnerPanel) {
  bloodID = iBloodID;
  ownerPanel = iOwnerPanel;
  clickAreaButton->Clicked.Subscribe(this, &BloodCustomizationPanelListItem::ButtonClicked);
  SetSelected(false);
  ShowLocalized(nameText, ToName(bloodID) + "_BLOOD");
  // The model must have an entry for this blood, since at() throws when there is none.
  lockedSprite->SetActive(
      !BloodCustomizationModel::instance()->bloodCustomizationInfo.at(bloodID).isUnlocked);
}

void BloodCustomizationPanelListItem::ButtonClicked(Ref<Button>) {
  ownerPanel->BloodSelected(bloodID);
}

void BloodCustomizationPanel::OnCreate() {
  applyButton->Clicked.Subscribe(this, &BloodCustomizationPanel::ApplyButtonClicked);
  bloodDict = {{BloodID::None, noBloodButton},     {BloodID::Red, redBloodButton},
               {BloodID::Black, blackBloodButton}, {BloodID::Zombie, zombieBloodButton},
               {BloodID::Gear, gearBloodButoon},   {BloodID::Rainbow, rainbowBloodButton}};
  // The items are initialized before one is selected, because Initialize clears the selection. The
  // saved blood must be one of these six: for another ID, bloodDict[] would add an empty entry and
  // not an item.
  for (const auto& [id, item] : bloodDict) item->Initialize(id, this);
  currID = GameModel::instance()->optionBloodID;
  bloodDict[currID]->SetSelected(true);
  SetVisibility(Info(currID));
  UpdateLanguage();
  PanelScript::OnCreate();
}

void BloodCustomizationPanel::OnFirstFrame() {
  PanelScript::OnFirstFrame();
  PlayClick();
}

// Refers to the model's own record, not a copy, so that unlocking it in ApplyButtonClicked lasts
// beyond this panel.
BloodCustomizationInfo& BloodCustomizationPanel::Info(BloodID id) {
  return BloodCustomizationModel::instance()->bloodCustomizationInfo.at(id);
}

void BloodCustomizationPanel::SetVisibility(const BloodCustomizationInfo& bloodBundle) {
  // At most one of the two prices shows. An unlocked kind, or one sold for neither gold nor
  // diamonds, shows the apply text.
  const bool costsGold = !bloodBundle.isUnlocked && bloodBundle.unlockType == CustomizationUnlockType::Coin;
  const bool costsDiamonds =
      !bloodBundle.isUnlocked && bloodBundle.unlockType == CustomizationUnlockType::Diamond;
  goldCostText->SetText(std::to_string(bloodBundle.unlockPrice));
  diamondCostText->SetText(std::to_string(bloodBundle.unlockPrice));
  goldCostText->object->SetActive(costsGold);
  diamondCostText->object->SetActive(costsDiamonds);
  buyText->object->SetActive(costsGold || costsDiamonds);
  applyText->object->SetActive(!costsGold && !costsDiamonds);
}

void BloodCustomizationPanel::UpdateLanguage() {
  ShowLocalized(applyText, "APPLY");
  ShowLocalized(buyText, "BUY");
  ShowLocalized(titleText, "BLOOD_TITLE");
  ShowLocalized(panelText, "BLOOD_DESCRIPTION");
}

void BloodCustomizationPanel::BloodSelected(BloodID id) {
  PlayClick();
  // The old item loses its highlight before currID is overwritten. Clicking the chosen item again
  // is harmless: it is switched off and on.
  bloodDict[currID]->SetSelected(false);
  currID = id;
  SetVisibility(Info(id));
  bloodDict[id]->SetSelected(true);
}

// Returns true only after the price has been taken. With a price of 50 and too little to pay it,
// nothing is taken or logged and the kind stays locked. A kind sold for neither currency cannot be
// bought here.
bool BloodCustomizationPanel::Pay(const BloodCustomizationInfo& kind) {
  const Ref<PlayerModel> player = PlayerModel::instance();
  const bool withDiamonds = kind.unlockType == CustomizationUnlockType::Diamond;
  if (withDiamonds) {
    if (!player->HaveEnoughDiamond(kind.unlockPrice, true, PurchaseType::WeaponCustomizaion,
                                   ToName(kind.bloodID))) {
      return false;
    }
    player->AddDiamond(-kind.unlockPrice);
  } else {
    if (kind.unlockType != CustomizationUnlockType::Coin || !player->HaveEnoughGold(kind.unlockPrice))
      return false;
    player->AddGold(-kind.unlockPrice);
  }
  AnalyticsModel::LogPurchaseItem(ToName(PurchaseType::Blood) + "." + ToName(kind.bloodID),
                                  withDiamonds ? ResourceType::Diamond : ResourceType::Coin, kind.unlockPrice,
                                  1);
  return true;
}

void BloodCustomizationPanel::ApplyButtonClicked(Ref<Button>) {
  BloodCustomizationInfo& chosen = Info(currID);
  if (!chosen.isUnlocked && Pay(chosen)) chosen.SetToUnlocked();
  // Asked again after the payment, so that blood just bought is put to use with the same click. If
  // the payment failed, the old blood stays, but the panel and the menu close all the same.
  if (chosen.isUnlocked) GameModel::instance()->SetOptionBloodID(currID);
  CloseButtonClicked();
  HUD::instance()->CloseMainMenu(false);
}
