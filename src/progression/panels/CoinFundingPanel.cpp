/*
 * Turns a gold price into a diamond price and, once that is paid, runs the action that was stored
 * for the thing on offer. The opener calls one of the Initialize methods, which sets the price,
 * the text, the icon and handOver. BuyButtonHandler relies on what they leave behind, so one of
 * them has to run before the button can be pressed.
 */
#include "progression/panels/CoinFundingPanel.h"

#include "boss/BossCustomizationModel.h"
#include "core/AudioController.h"
#include "core/PlayerModel.h"
#include "core/VNConst.h"
#include "progression/AnalyticsModel.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"
#include "ui/panels/BossesPanel.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/panels/WeaponCustomizationPanel.h"

REGISTER_COMPONENT(CoinFundingPanel);
DEFINE_TEMPLATE_FIELDS(CoinFundingPanel, AlertPanelScript, buyButton, coinTitle, coinDec, diamondsText,
                       wantToBuyIcon)

void CoinFundingPanel::OnFirstFrame() {
  ShowLocalized(coinTitle, "NEED_MORE_COINS");
  OnClick(buyButton, this, &CoinFundingPanel::BuyButtonHandler);
  AlertPanelScript::OnFirstFrame();
}

// What is offered.

void CoinFundingPanel::InitializeWeaponPanel(const WeaponInfo& weapon) {
  OfferWeapon(weapon, weapon.unlockCost);
  // Only the ID is captured, because the action runs long after this call and the WeaponInfo
  // reference need not live that long.
  handOver = [id = weapon.weaponID] { WeaponModel::instance()->BoughtThoughPanel(id); };
}

void CoinFundingPanel::InitializeWeaponUpgradePanel(const WeaponInfo& weapon) {
  OfferWeapon(weapon, weapon.upgradeCost);
  handOver = [id = weapon.weaponID] { WeaponModel::instance()->UpgradeThoughPanel(id); };
}

void CoinFundingPanel::OfferWeapon(const WeaponInfo& weapon, int gold) {
  purchaseType = PurchaseType::CoinWeapon;
  itemName = ToName(weapon.weaponID);
  SetPrice(gold);
  AskFor(Localized(itemName + "_WEAPON"));
  wantToBuyIcon->SetSprite(SpriteCollection::Load("WeaponIcons"), "weaponIcon" + itemName);
}

void CoinFundingPanel::InitializeCustomizationPanel(BossCustomizationCategory iCategory, int iCustomization) {
  const auto info = BossCustomizationModel::instance()->GetCustomizationInfo(iCategory, iCustomization);
  // A wrong unlock type is only logged. The panel goes on and converts unlockPrice as if it were
  // gold.
  if (info->unlockType != CustomizationUnlockType::Coin) Log::Error("ERROR: The unlock type is not coins");
  purchaseType = PurchaseType::Customization;
  // The category's name and the number, joined by a dot: number 3 of a category gives its name
  // followed by ".3".
  itemName = fmt::format("{}.{}", ToName(iCategory), iCustomization);
  SetPrice(info->unlockPrice);
  const std::string look = BossCustomizationModel::GetCustomizationName(iCategory, iCustomization);
  AskFor(Localized(look + "_" + UpperCase(ToName(iCategory))));
  wantToBuyIcon->SetSprite(SpriteCollection::Load("Boss" + ToName(iCategory) + "IconCollection"),
                           BossCustomizationModel::GetIconName(iCategory, iCustomization));
  handOver = [iCategory, iCustomization] {
    BossesPanel::instance()->BoughtThoughPanel(iCategory, iCustomization);
  };
}

// Hearts set no purchaseType or itemName, so the purchase check gets the defaults of those fields.
// InitializeEditPanel does the same.
void CoinFundingPanel::InitializeHeartPanel(int iCoinForHeart) {
  SetPrice(iCoinForHeart);
  ShowLocalized(coinDec, "HEART_FUNDING_DEC");
  wantToBuyIcon->SetSprite("heartIconBig");
  handOver = [] { PlayerModel::instance()->BoughtHeartsThoughPanel(); };
}

void CoinFundingPanel::InitializeEditPanel(int iCoinNeeded) {
  SetPrice(iCoinNeeded);
  ShowLocalized(coinDec, "EDIT_FUNDING_DEC");
  wantToBuyIcon->SetSprite("weaponCustomization");
  // The customization panel is looked up when the diamonds are paid, not when the offer is made,
  // so it must still be in the world at that moment.
  handOver = [] { World::FindFirst<WeaponCustomizationPanel>()->BoughtCustomizationThoughPanel(); };
}

void CoinFundingPanel::SetPrice(int gold) {
  // The cast drops the fraction and max keeps the price from falling to zero. If the rate were
  // 0.1, 57 gold would give 5.7 and cost 5 diamonds, while 4 gold would give 0.4, cut to 0 and
  // raised to 1.
  diamondCost = std::max(1, static_cast<int>(static_cast<float>(gold) * VNConst::COIN_TO_DIAMOND));
  ShowText(diamondsText, std::to_string(diamondCost));
}

// The text has a place for the name, "<>", which is shown in another colour.
void CoinFundingPanel::AskFor(const std::string& name) {
  // The text is cut at its first "<" and its first ">", and whatever stands between them is
  // dropped. Each translation needs both signs: without them both halves would be the whole text,
  // shown before and after the name.
  const std::string text = Localized("COIN_FUNDING_DEC");
  const std::string before = text.substr(0, text.find('<')), after = text.substr(text.find('>') + 1);
  ShowText(coinDec, VNConst::COLOR_BROWN_HEX + before + VNConst::COLOR_YELLOW_HEX + name + " " +
                        VNConst::COLOR_BROWN_HEX + after);
}

void CoinFundingPanel::BuyButtonHandler() {
  if (playClickSound) AudioController::instance()->PlaySound(SoundEnum::soundPurchase, 1);
  const Ref<PlayerModel> player = PlayerModel::instance();
  if (player->HaveEnoughDiamond(diamondCost, true, purchaseType, itemName)) {
    // Payment comes before handOver, and both happen only if the check succeeded.
    player->AddDiamond(-diamondCost);
    AnalyticsModel::LogPurchaseItem("Coins", ResourceType::Diamond, diamondCost, 1);
    handOver();
  }
  // The panel closes whether or not there were enough diamonds.
  CloseButtonClicked();
}
