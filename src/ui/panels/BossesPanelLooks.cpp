// The looks in the boss tab: trying them on, buying them, and the marks of what is worn.
#include "boss/BossCustomizationController.h"
#include "boss/BossCustomizationModel.h"
#include "boss/BossModel.h"
#include "boss/BossSheets.h"
#include "core/AudioController.h"
#include "core/PlayerModel.h"
#include "core/VNTool.h"
#include "progression/AnalyticsModel.h"
#include "progression/panels/CoinFundingPanel.h"
#include "ui/framework/Labels.h"
#include "ui/framework/NotificationModel.h"
#include "ui/framework/PanelModel.h"
#include "ui/panels/BossesItem.h"
#include "ui/panels/BossesPanel.h"
#include "ui/panels/CustomizationPanel.h"

// Serves taps on an item, and also PutWornLookBack and GiveLook when they put a look on. An
// unlocked look is worn and stored at once. A locked one that costs trophies brings a message with
// the number needed. Any other locked look is tried on at the first click and goes to WantToBuy at
// the next. The category's list has to be built already, because the item is used straight away.
void BossesPanel::ClickOn(Category iCategory, int iCustomization, bool iFirstClick) {
  const auto look = BossCustomizationModel::instance()->GetCustomizationInfo(iCategory, iCustomization);
  const Ref<BossesItem> item = ItemOf(iCategory, iCustomization);
  item->ShowNewIcon(false);
  if (look->isUnlocked) {
    UpdateCurrentSelector(iCategory, iCustomization);
    // Clears the buy mark and the large button that an earlier try-on may have left.
    UpdateCurrentWantToBuy(nullptr);
    BossModel::instance()->SetCustomInfosCustomization(currentCustomBossIndex, iCategory, iCustomization);
    customizationPanel->UpdateBossLWF(iCategory, iCustomization);
    BossSheets::SaveCustomLWFSheet(currentCustomBossIndex + 1, true, BossSizeLWF::Tiny);
    BossModel::instance()->lastBossInfo = currentCustomBoss;
  } else if (look->unlockType == CustomizationUnlockType::Trophy) {
    TellTrophiesNeeded(look->unlockPrice);
    UpdateCurrentWantToBuy(nullptr);
  } else if (iFirstClick) {
    PlayClick();
    UpdateCurrentWantToBuy(item);
    // Changes the preview and the mark but not the stored boss info, so PutWornLookBack can still
    // read there what he really wears.
    customizationPanel->UpdateBossLWF(iCategory, iCustomization);
    UpdateCurrentSelector(iCategory, iCustomization);
  } else {
    WantToBuy(iCategory, iCustomization);
  }
}

// What was only tried on goes again.
void BossesPanel::PutWornLookBack() {
  if (!currentCustomBoss || ShownCategory() == Category::NewBoss) return;
  const int worn = currentCustomBoss->GetCustomization(ShownCategory());
  // The mark follows what is tried on, while the boss info keeps what is worn. If the two differ,
  // the worn look is clicked on as if by a tap.
  if (currentSelector[ShownCategory()] != ItemOf(ShownCategory(), worn)) ClickOn(ShownCategory(), worn, true);
}

// The number of trophies takes the place of what the text has in angle brackets.
void BossesPanel::TellTrophiesNeeded(int price) {
  const std::string text = Localized("NOTIFICATION_TROPHIES");
  // With a text of "Get <n> more" and a price of 5, "Get " comes first, then the coloured 5 and
  // the word for trophies, then " more". Without a '<' the whole text comes first, and without a
  // '>' nothing follows the trophies.
  const size_t end = text.find('>');
  NotificationModel::instance()->CreateNotification(
      fmt::format("{}^Cf6dd4eff{} {} ^Cffffffff{}", text.substr(0, text.find('<')), price,
                  Localized("BOSS_TROPHIES"), end == std::string::npos ? "" : text.substr(end + 1)));
}

// Buying.

void BossesPanel::UpdateCurrentWantToBuy(Ref<BossesItem> next) {
  // The old mark goes off before the new one comes on, so one item at most is marked, and an item
  // passed a second time still ends up marked. Null clears the mark and hides the large button.
  if (currentWantToBuy) currentWantToBuy->ShowBuyIcon(false);
  currentWantToBuy = next;
  bigBuyButton->object->SetActive(next != nullptr);
  if (!next) return;
  next->ShowBuyIcon(true);
  BigBuyButton(
      *BossCustomizationModel::instance()->GetCustomizationInfo(next->category, next->customization));
}

void BossesPanel::BigBuyButton(const BossCustomizationInfo& iInfo) {
  bigBuyCost->SetText(std::to_string(iInfo.unlockPrice));
  if (iInfo.unlockType == CustomizationUnlockType::Diamond) VNTool::ChangeSprite(bigBuyIcon, "diamondIcon");
  if (iInfo.unlockType == CustomizationUnlockType::Coin) VNTool::ChangeSprite(bigBuyIcon, "goldIcon");
  // Kept for BigBuyButtonClicked, which is not told which look the button stands for.
  bigCategory = iInfo.categoryID;
  bigCustomization = iInfo.customizationID;
}

void BossesPanel::BigBuyButtonClicked(Ref<Button>) {
  WantToBuy(bigCategory, bigCustomization);
}

void BossesPanel::WantToBuy(Category iCategory, int iCustomization) {
  const auto look = BossCustomizationModel::instance()->GetCustomizationInfo(iCategory, iCustomization);
  // The order matters: a look he already has stops here before TakePayment can charge for it
  // again.
  if (look->isUnlocked || !TakePayment(*look)) return;
  AudioController::instance()->PlayUISound(SoundEnum::soundPurchase, 1);
  GiveLook(iCategory, iCustomization);
}

// False: he has to get the money first, or it is not for money.
bool BossesPanel::TakePayment(const BossCustomizationInfo& look) {
  const Ref<PlayerModel> player = PlayerModel::instance();
  const std::string name = fmt::format("{}.{}", ToName(look.categoryID), look.customizationID);
  switch (look.unlockType) {
    case CustomizationUnlockType::Diamond:
      if (!player->HaveEnoughDiamond(look.unlockPrice, true, PurchaseType::Customization, name)) return false;
      player->AddDiamond(-look.unlockPrice);
      AnalyticsModel::LogPurchaseItem(ToName(PurchaseType::Customization) + "." + name, ResourceType::Diamond,
                                      look.unlockPrice, 1);
      return true;
    case CustomizationUnlockType::Coin:
      if (!player->HaveEnoughGold(look.unlockPrice)) {
        // The panel is told which look he is after. The answer is still false, so WantToBuy gives
        // nothing now.
        PanelModel::Open<CoinFundingPanel>("CoinFundingPanel")
            ->InitializeCustomizationPanel(look.categoryID, look.customizationID);
        return false;
      }
      player->AddGold(-look.unlockPrice);
      return true;
    default:
      return false;
  }
}

// Takes no gold itself, so it must be called once the look has been paid for, and then gives it in
// the same way as WantToBuy.
void BossesPanel::BoughtThoughPanel(Category iCategory, int iCustomization) {
  AnalyticsModel::LogPurchaseItem(fmt::format("Bought Though Panel iCategory.{}", iCustomization),
                                  ResourceType::Coin, 0, 1);
  GiveLook(iCategory, iCustomization);
}

void BossesPanel::GiveLook(Category iCategory, int iCustomization) {
  ItemOf(iCategory, iCustomization)->Unlocked();
  // Has to come before ClickOn, which reads isUnlocked: a look still locked would be tried on and
  // offered for sale instead of worn.
  BossCustomizationController::instance()->UnlockCustomization(iCategory, iCustomization);
  ClickOn(iCategory, iCustomization, true);
}

void BossesPanel::UnlockedCustomization(Category iCategory, int iCustomization) {
  const auto look = BossCustomizationModel::instance()->GetCustomizationInfo(iCategory, iCustomization);
  const Ref<BossesItem> item = ItemOf(iCategory, iCustomization);
  // There is no item while the category's list has not been built, and then no mark is set. Looks
  // that cost coins or diamonds get none here either.
  if (item && look->unlockType == CustomizationUnlockType::Trophy) item->ShowNewIcon(true);
}

// The marks of what is worn or tried on.

Ref<BossesItem> BossesPanel::ItemOf(Category iCategory, int iCustomization) const {
  // Searches with find so that asking adds nothing to the map: SwitchToScrollList takes a
  // category's presence in allItems as the sign that its list is built.
  const auto items = allItems.find(iCategory);
  if (items == allItems.end()) return nullptr;
  const auto item = items->second.find(iCustomization);
  return item == items->second.end() ? nullptr : item->second;
}

void BossesPanel::UpdateCurrentSelector(Category iCategory, int iCustomization) {
  // A reference into the map, so the assignment below is kept. A category seen for the first time
  // starts as null and has no old mark to take off.
  Ref<BossesItem>& selected = currentSelector[iCategory];
  if (selected) selected->ShowSelector(false);
  // Becomes null when the look has no item, and then the category is left without a mark.
  selected = ItemOf(iCategory, iCustomization);
  if (selected) selected->ShowSelector(true);
}

void BossesPanel::UpdateCurrentSelector(Category iCategory) {
  if (!currentCustomBoss || iCategory == Category::NewBoss) return;
  UpdateCurrentSelector(iCategory, currentCustomBoss->GetCustomization(iCategory));
}

void BossesPanel::UpdateAllSelectors(const BossInfo& iInfo) {
  for (const Ref<BossesTab>& tab : tabs) {
    // The first tab lists bosses rather than looks, and its mark is kept in currentCustomSelector.
    if (tab->category == Category::NewBoss) continue;
    UpdateCurrentSelector(tab->category, iInfo.GetCustomization(tab->category));
  }
}
