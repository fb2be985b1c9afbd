/*
 * Lets the player try skins on a weapon, then apply one or buy it for coins or diamonds. SetWeapon
 * is the way in: it builds the lists on the first call, loads a preview of the weapon and selects
 * the skin that it wears. A click on a list item arrives in ButtonPressed and changes just the
 * preview and currentCustomization. The paint button then closes the panel, applies the skin or
 * takes payment first, depending on whether the skin is worn or unlocked.
 */
#include "weapons/panels/WeaponCustomizationPanel.h"

#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/LocalizationModel.h"
#include "core/PlayerModel.h"
#include "core/VNTool.h"
#include "progression/AnalyticsModel.h"
#include "progression/panels/CoinFundingPanel.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponCustomizationModel.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/panels/WeaponCustomizationPanelListItem.h"
#include "weapons/panels/WeaponCustomizationPreview.h"

REGISTER_COMPONENT(WeaponCustomizationPanel);

namespace {
const Color FADED(0.5f, 0.5f, 0.5f);
}  // namespace

// Runs once, since SetWeapon calls it only while listIndex is empty and the "none" item fills that
// at once. A second run would double the items and the subscriptions.
void WeaponCustomizationPanel::Build() {
  GameController::instance()->LanguageChangedDelegate.Subscribe(this,
                                                                &WeaponCustomizationPanel::LanguageChanged);
  closeButton->Clicked.Subscribe(this, [this](Ref<Button>) {
    PlayClick();
    ClosePanel();
  });
  OnClick(paintButton, this, &WeaponCustomizationPanel::PaintButtonPressed);

  // This entry must exist: SetWeapon falls back on None, and currentCustomization starts with it.
  AddItem(customizationNoneListItemPrefab, scrollLists.front(), WeaponCustomizationID::None);
  const auto& skins = WeaponCustomizationModel::instance()->customizationMenuOrder;
  // The same index picks the button, the list and the category. Each button needs an entry in the
  // menu order, even an empty one, or at() throws.
  for (size_t i = 0; i < categoryButtons.size(); ++i) {
    categoryButtons[i]->Clicked.Subscribe(this, [this, i](Ref<Button>) { SwitchCategory(i); });
    const auto& order = skins.at(static_cast<WeaponCustomizationCategory>(i));
    for (const WeaponCustomizationID skin : order) AddItem(customizationListItemPrefab, scrollLists[i], skin);
    categoryButtons[i]->object->SetActive(i == 0 || !order.empty());  // the first one has "none" as well
    if (order.empty()) continue;
    // Its first skin stands for a category.
    categoryButtons[i]->object->GetBelow<WeaponCustomizationSprite>()->SetCustomization(order.front());
  }
  ShowCategory(0);
  LanguageChanged(LocalizationModel::instance()->currentLanguage);
}

Ref<WeaponCustomizationPanelListItem> WeaponCustomizationPanel::AddItem(Ref<SceneObject> prefab,
                                                                        Ref<ScrollList> list,
                                                                        WeaponCustomizationID customization) {
  const auto item = World::Copy(prefab)->Get<WeaponCustomizationPanelListItem>();
  item->Initialize(customization, this);
  list->Add(item->object->Get<ScrollItem>());
  // SwitchToCustomization finds its items here, so a skin can be selected only once it has been
  // added.
  listIndex[customization] = item;
  return item;
}

void WeaponCustomizationPanel::SwitchCategory(size_t category) {
  PlayClick();
  ShowCategory(category);
}

void WeaponCustomizationPanel::ShowCategory(size_t category) {
  for (size_t i = 0; i < scrollLists.size(); ++i) {
    scrollLists[i]->object->SetActive(i == category);
    categorySelectors[i]->SetActive(i == category);
  }
}

void WeaponCustomizationPanel::SetWeapon(WeaponID weaponID) {
  if (listIndex.empty()) Build();
  // Comes before the selection, which draws on currentPrefab and reads currentWeapon; both are set
  // in here.
  LoadWeaponPrefab(weaponID);
  const WeaponCustomizationID worn = WeaponModel::instance()->GetCustomization(weaponID);
  const bool isListed = listIndex.contains(worn);  // or the server has taken it away since
  // A skin without an item would make at() throw, so it is replaced by None, as is any skin on a
  // weapon that cannot be painted.
  SwitchToCustomization(currentWeapon != WeaponID::None && isListed ? worn : WeaponCustomizationID::None);
  // Taken after the fallback, so NoCustomizationChanges holds right after opening even when the
  // worn skin was not listed.
  startingCustomizationID = currentCustomization;
}

void WeaponCustomizationPanel::LoadWeaponPrefab(WeaponID weaponID) {
  if (currentPrefab) World::Destroy(currentPrefab->object);
  const bool canBePainted = WeaponModel::instance()->IsCustomizable(weaponID);
  const std::string name = canBePainted ? "WeaponCustomizationPrefab" : "NoneCustomizationPrefab";
  const Ref<SceneObject> preview = World::Copy(Templates::Load("Prefabs/HUD/" + name));
  preview->SetParent(customizationPrefabTransform, false);
  // Both prefabs are reached through the base class; its virtual Initialize draws either the
  // weapon or the text that says it cannot be edited.
  currentPrefab = preview->Get<WeaponCustomizationWeaponPrefab>();
  currentPrefab->Initialize(weaponID);
  currentWeapon = canBePainted ? weaponID : WeaponID::None;
}

void WeaponCustomizationPanel::ButtonPressed(WeaponCustomizationID customization) {
  PlayClick();
  const WeaponCustomizationInfo* info =
      WeaponCustomizationModel::instance()->GetCustomizationInfo(customization);
  // A skin with levelToUnlock 10 is refused at level 9 and accepted at level 10. "None" may have
  // no info and then has no level to reach.
  const bool isTooEarly = info && PlayerModel::instance()->level < info->levelToUnlock;
  if (currentWeapon != WeaponID::None && !isTooEarly) SwitchToCustomization(customization);
}

void WeaponCustomizationPanel::SwitchToCustomization(WeaponCustomizationID weaponCustomizationID) {
  // Off before on, so that selecting the same skin again leaves it highlighted.
  listIndex.at(currentCustomization)->SetSelected(false);
  currentCustomization = weaponCustomizationID;
  listIndex.at(currentCustomization)->SetSelected(true);
  currentPrefab->SetCustomization(currentCustomization);
  UpdateButtonContents();
}

void WeaponCustomizationPanel::UpdateButtonContents() {
  const WeaponCustomizationInfo* info =
      WeaponCustomizationModel::instance()->GetCustomizationInfo(currentCustomization);
  // A worn skin counts as not for sale even if it is not unlocked; the faded button then only
  // closes the panel.
  const bool isWorn = WeaponModel::instance()->GetCustomization(currentWeapon) == currentCustomization;
  const bool isForSale = !isWorn && info && !info->isUnlocked;
  paintButtonSprite->color = isWorn ? FADED : Color();
  paintButtonTextApply->object->SetActive(!isForSale);
  coinCostContainer->SetActive(isForSale);
  if (!isForSale) return;
  // Every unlock type other than Coin is shown as a diamond price. TakePayment splits them the
  // same way, and the two must stay in step.
  const bool isForCoins = info->unlockType == CustomizationUnlockType::Coin;
  const Ref<TextMesh> cost = isForCoins ? paintButtonCoinCostText : paintButtonDiamondCostText;
  cost->SetText(std::to_string(info->unlockPrice));
  paintButtonCoinCostText->object->SetActive(isForCoins);
  paintButtonDiamondCostText->object->SetActive(!isForCoins);
  VNTool::ChangeSprite(paintButtonCostIcon, isForCoins ? "goldIcon" : "diamondIcon");
}

void WeaponCustomizationPanel::PaintButtonPressed() {
  const Ref<WeaponModel> weapons = WeaponModel::instance();
  WeaponCustomizationInfo* info =
      WeaponCustomizationModel::instance()->GetCustomizationInfo(currentCustomization);
  // Nothing would change, so the panel closes without setting the skin again.
  if (weapons->GetCustomization(currentWeapon) == currentCustomization) {
    PlayClick();
    return ClosePanel();
  }
  // A skin without info has no price and is applied like an unlocked one.
  if (!info || info->isUnlocked) {
    PlayClick();
    Apply();
  } else {
    AudioController::instance()->PlayUISound(SoundEnum::soundPurchase, 1);
    // Without payment the panel stays open with the skin still chosen and still locked, so he can
    // press again once he has the money.
    if (!TakePayment(*info)) return;
    BoughtCustomizationThoughPanel();
  }
  UpdateButtonContents();
}

// False: he has to get the money first.
bool WeaponCustomizationPanel::TakePayment(const WeaponCustomizationInfo& info) {
  const Ref<PlayerModel> player = PlayerModel::instance();
  const int price = info.unlockPrice;
  if (info.unlockType == CustomizationUnlockType::Coin) {
    if (!player->HaveEnoughGold(price)) {
      // The funding panel gets the shortfall, not the price: for a price of 500 and 320 gold it is
      // 180.
      PanelModel::Open<CoinFundingPanel>("CoinFundingPanel")->InitializeEditPanel(price - player->gold);
      return false;
    }
    player->AddGold(-price);
    return true;
  }
  const std::string skin = ToName(info.customizationID);
  // Returns before diamonds are taken or anything is logged, so analytics sees only purchases that
  // were paid.
  if (!player->HaveEnoughDiamond(price, true, PurchaseType::WeaponCustomizaion, skin)) return false;
  player->AddDiamond(-price);
  AnalyticsModel::LogPurchaseItem(ToName(PurchaseType::WeaponCustomizaion) + "." + skin,
                                  ResourceType::Diamond, price, 1);
  return true;
}

void WeaponCustomizationPanel::BoughtCustomizationThoughPanel() {
  WeaponCustomizationInfo* info =
      WeaponCustomizationModel::instance()->GetCustomizationInfo(currentCustomization);
  // Unlocked before the delegate is called, so that its listeners already find the skin unlocked.
  // The purchase is then applied without another press.
  info->SetToUnlocked();
  listIndex.at(currentCustomization)->SetUnlockedStar();
  GameController::instance()->UnlockedWeaponCustomizationDelegate(info->categoryID, currentCustomization);
  Apply();
}

void WeaponCustomizationPanel::Apply() {
  WeaponModel::instance()->SetCustomization(currentWeapon, currentCustomization);
  // Set before closing, so that NoCustomizationChanges is already true when the HUD hides the
  // panel.
  startingCustomizationID = currentCustomization;
  ClosePanel();
}

void WeaponCustomizationPanel::ClosePanel() {
  HUD::instance()->HideWeaponCustomizationPanel();
}

// Build also calls this itself, so the texts are there before the language first changes.
void WeaponCustomizationPanel::LanguageChanged(Language language) {
  ShowLocalized(paintButtonTextApply, "APPLY");
  ShowLocalized(paintButtonTextPurchase, "PURCHASE");
}
