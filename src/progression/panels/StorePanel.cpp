/*
 * Fills the store's scroll list with copies of the entry templates and runs the two buttons below
 * it. The layout is set first, then the entries are added, with the starter pack and the social
 * media bonus only when they apply. The heart price is read from PlayerModel at the start and
 * after each event that may change it.
 */
#include "progression/panels/StorePanel.h"

#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "platform/objects/Placing.h"
#include "progression/IAPModel.h"
#include "progression/StarterPackButton.h"
#include "progression/panels/CoinFundingPanel.h"
#include "social/SocialMediaModel.h"
#include "ui/MainMenu.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"
#include "weapons/panels/InventoryPanel.h"

REGISTER_COMPONENT(StorePanel);

void StorePanel::OnCreate() {
  OnClick(buyHeartButton, this, &StorePanel::BuyHearts);
  OnClick(inventoryButton, this, &StorePanel::OpenInventory);
}

void StorePanel::OnFirstFrame() {
  SetLayout();
  AddEntry(birdGameButtonGO);
  AddEntry(crownBossButtonGO);
  // Both conditions are checked once, on the first frame; an offer that begins later adds no entry
  // to this list.
  if (IAPModel::instance()->StarterPackOnOffer()) AddStarterPack();
  if (SocialMediaModel::instance()->HasUnpaidBonus()) AddEntry(socialMediaGO);
  AddEntry(IAPpackagesGO);
  ShowHeartPrice();
  const Ref<GameController> game = GameController::instance();
  game->HeartUpdatedDelegate.Subscribe(this, [this](int, int) { ShowHeartPrice(); });
  game->InfoDocUpdatedDelegate.Subscribe(this, [this](std::string) { ShowHeartPrice(); });
}

void StorePanel::SetLayout() {
  const bool isTablet = GameModel::IsIPad();
  storeScollList->object->SetLocalPosition(isTablet ? MainMenu::weaponScrollListPositionIpad
                                                    : MainMenu::weaponScrollListPosition);
  storeScollList->SetViewSize(isTablet ? MainMenu::weaponScrollListViewableAreaIpad
                                       : MainMenu::weaponScrollListViewableArea);
  if (!isTablet) return;
  // Only the tablet layout moves the mask; other devices keep the height set in the template.
  SetLocalY(bottomMaskTransform, -8.31f);
}

Ref<ScrollItem> StorePanel::AddEntry(const Ref<SceneObject>& entry) {
  // An entry without a template is left out of the list.
  if (!entry) return nullptr;
  const Ref<ScrollItem> item = World::Copy(entry)->Get<ScrollItem>();
  storeScollList->Add(item);
  return item;
}

void StorePanel::AddStarterPack() {
  starterPackButtonListItem = AddEntry(starterPackGO);
  // The button itself notices when the offer runs out and calls back here to have its entry taken
  // away.
  starterPackButtonListItem->object->Get<StarterPackButton>()->expiredAction = [this] {
    RemoveStarterPackButton();
  };
}

void StorePanel::RemoveStarterPackButton() {
  // Without an offer on the first frame there is no item, and the call does nothing.
  if (starterPackButtonListItem) storeScollList->Remove(starterPackButtonListItem, true);
}

void StorePanel::BuyHearts() {
  PlayClick();
  const Ref<PlayerModel> player = PlayerModel::instance();
  // A failed purchase opens the funding panel with the full price of the hearts.
  if (!player->BuyHearts())
    PanelModel::Open<CoinFundingPanel>("CoinFundingPanel")
        ->InitializeHeartPanel(player->GetCoinCostForHearts());
}

void StorePanel::ShowHeartPrice() {
  heartsPriceText->SetText(std::to_string(PlayerModel::instance()->GetCoinCostForHearts()));
}

void StorePanel::OpenInventory() {
  PlayClick();
  PanelModel::Open<InventoryPanel>("InventoryPanel");
}
