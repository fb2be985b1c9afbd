/*
 * Fills one cell in a list of looks and passes its taps on. Initialize has to come first: it
 * stores the category and number that the pictures, the name and the tap handler read. The cell
 * does not decide about wearing or buying; it tells BossesPanel which look was tapped and whether
 * its buy mark was off, and the panel calls back to change the marks.
 */
#include "ui/panels/BossesItem.h"

#include "core/GameController.h"
#include "core/LocalizationModel.h"
#include "core/PlayerModel.h"
#include "core/VNTool.h"
#include "ui/framework/Labels.h"
#include "ui/panels/BossesPanel.h"
#include "weapons/framework/WeaponEnums.h"

REGISTER_COMPONENT(BossesItem);
REGISTER_COMPONENT(BossesContainer);
REGISTER_COMPONENT(BossesTab);

void BossesItem::Initialize(int iItemNum, const BossCustomizationInfo& iInfo) {
  // Both are stored before LoadImage and UpdateLocalization run, since those read them.
  category = iInfo.categoryID;
  customization = iInfo.customizationID;
  itemNum->SetText(std::to_string(iItemNum));
  selectButton->Clicked.Subscribe(this, &BossesItem::SelectedButtonClicked);
  GameController::instance()->LanguageChangedDelegate.Subscribe(this, &BossesItem::UpdateLocalization);
  LoadImage();
  UpdateLocalization(LocalizationModel::instance()->currentLanguage);
  iInfo.isUnlocked ? ShowBuyButton(false) : LockedBy(iInfo.unlockType, iInfo.unlockPrice);
}

void BossesItem::LoadImage() {
  const auto collection = SpriteCollection::Load("Boss" + ToName(category) + "IconCollection");
  headIcon->SetSprite(collection, "Icon_" + ToName(category) + "_HEAD");
  mainIcon->SetSprite(collection, BossCustomizationModel::GetIconName(category, customization));
}

void BossesItem::UpdateLocalization(Language iLanguage) {
  ShowLocalized(buyButtonTitle, "BUY");
  const std::string name = BossCustomizationModel::GetCustomizationName(category, customization);
  // "None" shares one key among the categories. Another name gets the category in capitals behind
  // it, so the same name can have a different text in each category.
  ShowLocalized(itemName,
                name == "None" ? "None_WeaponCustomization" : name + "_" + UpperCase(ToName(category)));
}

void BossesItem::LockedBy(CustomizationUnlockType iType, int iPrice) {
  using Font = LocalizationModel::VNFont;
  struct Price {
    Font font = Font::RobotoWhite;
    std::string icon, text;
  } price;
  // A type that matches none of the three tests keeps the defaults: the white font, no text and an
  // empty icon name.
  if (iType == CustomizationUnlockType::Coin)
    price = {Font::CooperGoldCoin, "goldIcon", std::to_string(iPrice)};
  if (iType == CustomizationUnlockType::Diamond)
    price = {Font::BlueDiamond, "diamondIcon", std::to_string(iPrice)};
  if (iType == CustomizationUnlockType::Trophy) {
    // Progress instead of a plain price: 2 trophies towards a price of 5 give "2 / 5", counted at
    // the moment of this call.
    price = {Font::RobotoWhite, "BossTrophyIcon",
             fmt::format("{} / {}", PlayerModel::instance()->bossTrophies, iPrice)};
  }
  buyButtonCost->font = LocalizationModel::instance()->GetFontData(price.font);
  buyButtonCost->SetText(price.text);
  VNTool::ChangeSprite(buyButtonCostIcon, price.icon);
}

void BossesItem::ShowBuyButton(bool iShow) {
  buyButton->SetActive(iShow);
}

void BossesItem::SelectedButtonClicked(Ref<Button>) {
  // A buy mark that is off means a first tap, which for a look on sale is a try-on; with the mark
  // on, the tap goes on to buy.
  BossesPanel::instance()->ClickOn(category, customization, !buyIcon->IsActive());
}
