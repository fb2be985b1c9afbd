/*
 * Keeps the two times that make up the VIP pass, the last collection and the expiry, and derives
 * from them whether a delivery is due. They come from the save, a sync or the answer to a
 * collection; the latter two go through UpdateVipDates, which tells the listeners. The model also
 * reads the pass's values from a table, offers the pass by itself and pays out what was collected.
 */
#include "progression/VipPassModel.h"

#include "core/GameController.h"
#include "core/InfoDocs.h"
#include "core/LocalizationModel.h"
#include "core/PlayerModel.h"
#include "progression/IAPModel.h"
#include "progression/PlayerSync.h"
#include "progression/panels/VipPassPanel.h"
#include "server/ServerAPI.h"
#include "social/FriendsController.h"
#include "social/panels/FriendsPanelScript.h"
#include "stages/framework/StageController.h"
#include "ui/HUD.h"
#include "ui/framework/NoInternetPanel.h"
#include "ui/framework/NotificationModel.h"
#include "ui/framework/PanelModel.h"
#include "ui/framework/ScreenBlocker.h"

REGISTER_COMPONENT(VipPassModel);
REGISTER_SAVABLE(VipPassModel);

namespace {
constexpr const char* LAST_COLLECT_TIME = "last_delivery_collect_time";
constexpr const char* EXPIRY_TIME = "vip_expiry_time";
}  // namespace

void VipPassModel::OnCreate() {
  Singleton::OnCreate();
  LoadVipPassInfo();
  GameController::instance()->GameStateUpdatedDelegate.Subscribe(this, [this](GameState) { OfferVipPass(); });
  IAPModel::instance()->iAPLoadedDelegate.Subscribe(this, &VipPassModel::OfferVipPass);
}

void VipPassModel::LoadVipPassInfo() {
  const auto table = InfoDocs::GetInfoDoc("VipPassInfo");
  if (!table) return;
  // A row with an unreadable cell is logged and left out while the others still count. When a name
  // comes twice, the later row wins.
  for (const InfoDocRow& row : *table) {
    std::string name;
    float value = 0;
    if (!row.TryGetCell("VipVar", name, true)) {
      Log::Error("VipVar parsing failed at {}", name);
    } else if (!row.TryGetCell("Value", value, true)) {
      Log::Error("Value parsing failed at {}", name);
    } else {
      allVipPassInfo[name] = value;
    }
  }
}

float VipPassModel::GetVipVar(const std::string& vipVar) const {
  const auto found = allVipPassInfo.find(vipVar);
  if (found != allVipPassInfo.end()) return found->second;
  Log::Error("No VipVar {}", vipVar);
  return 0;
}

// Called at each change of the game state and when the store has loaded, because either may be the
// last condition to be met.
void VipPassModel::OfferVipPass() {
  if (GameController::instance()->lastGameState == GameState::NewGame || !IAPModel::IsInitialized() ||
      hasShownVipPopUp || VipPassActive()) {
    return;
  }
  // Set before the waiting begins, so that a change of state in the meantime does not start a
  // second offer.
  hasShownVipPopUp = true;
  StartRoutine("OfferVipPassSoon", OfferVipPassSoon());
}

// It comes by itself, so never over what the player has just opened.
Routine VipPassModel::OfferVipPassSoon() {
  co_await Until([] {
    const Ref<FriendsPanelScript> friends = FriendsController::instance()->friendsPanel;
    return !HUD::instance()->IsMainMenuOpen() && !PanelModel::instance()->IsAnyPanelOpen() &&
           !(friends && friends->isVisible);
  });
  PanelModel::instance()->ShowInTurn(PanelModel::Open<VipPassPanel>("VipPassPanel")->object);
}

// The daily delivery.

// One each day, by the date in UTC; the last one is due on the day on which the pass ends.
bool VipPassModel::CanCollectDailyDelivery() const {
  // Collected on the 3rd at 23:50 with the expiry on the 5th, the next delivery is due ten minutes
  // later, at midnight. After a collection on the 5th the second condition fails and no more
  // follow. Whether the pass still runs is not asked: if the last collection was on the 3rd, this
  // is still true on the 7th, and the server decides.
  return DateTime::UtcNow().Date() > LastDeliveryCollectTime.Date() &&
         LastDeliveryCollectTime.Date() < VipExpiryTime.Date();
}

// The action must be set, as it is called unchecked after either outcome.
void VipPassModel::CollectDailyDelivery(std::function<void()> onCompleteAction) {
  // While this is above zero, the answer to a sync leaves out the server's gold and diamonds,
  // which would otherwise be paid there and here. Being a count, it also holds for requests that
  // overlap.
  ++awaitedPayments;
  ServerAPI::CollectVipDailyDelivery({this, [this, onCompleteAction](ServerResponse& response) {
                                        // Lowered before the outcome is handled, so that the sync
                                        // which a refusal starts may credit what is missing.
                                        --awaitedPayments;
                                        if (response.IsSuccess) {
                                          ParseVipServerResponse(response);
                                        } else {
                                          DeliveryRefused(response.ErrorCode);
                                        }
                                        onCompleteAction();
                                      }});
}

void VipPassModel::DeliveryRefused(const std::string& errorCode) {
  static const std::map<std::string, const char*> REASONS{
      {"403", "NO_VIP_PASS"}, {"406", "VIP_DELIVERY_EXPIRED"}, {"409", "VIP_DELIVERY_ALREADY_COLLECTED"}};
  const auto reason = REASONS.find(errorCode);
  // Any other code, a lost connection included, is shown as a lack of internet, and the stored
  // times are left as they are.
  if (reason == REASONS.end()) {
    PanelModel::Open<NoInternetPanel>("NoInternetPanel");
    return;
  }
  PanelModel::instance()->CreateAlertPanel("", reason->second, AlertPanelSize::Normal);
  // This device had the times wrong: the server tells them anew.
  const int blocker = ScreenBlocker::instance()->Add();
  // SyncPlayerData runs its action even when there is no account and nothing is sent, so the
  // blocker does not stay.
  SyncPlayerData([blocker] { ScreenBlocker::instance()->Remove(blocker); });
}

void VipPassModel::ParseVipServerResponse(ServerResponse& response) {
  const int diamonds = response.GetInt("server_diamonds_rewarded"),
            gold = response.GetInt("server_gold_rewarded");
  const Ref<PlayerModel> player = PlayerModel::instance();
  const Ref<StageController> stage = StageController::instance();
  const bool isOnStage = GameController::instance()->currentGameState == GameState::InGame;
  // Each amount takes one of two ways: during a game it is added to the received total and dropped
  // on the stage, elsewhere it is claimed directly. Later syncs compare that total with the
  // server's, so a drop that did not raise it would be granted again.
  if (diamonds > 0 && isOnStage) {
    player->AddDiamondReceivedServer(diamonds);
    stage->DropDiamonds(diamonds, Vec2(0), false);
  } else if (diamonds > 0) {
    player->ClaimDiamondReceivedServer(diamonds);
  }
  if (gold > 0 && isOnStage) {
    player->AddGoldReceivedServer(gold);
    stage->DropCoins(gold, Vec2(0));
  } else if (gold > 0) {
    player->ClaimGoldReceivedServer(gold);
  }
  const DateTime lastCollected = response.GetDateTime(LAST_COLLECT_TIME),
                 expiry = response.GetDateTime(EXPIRY_TIME);
  // The times are taken over only as a pair; if either is the default one, both stored times stay.
  if (lastCollected != DateTime() && expiry != DateTime()) UpdateVipDates(lastCollected, expiry);
  if (diamonds > 0 || gold > 0) {
    const std::string text = LocalizationModel::instance()->GetLocalizedString("DIAMOND_AND_GOLD_REWARD");
    NotificationModel::instance()->CreateNotification(VNTool::Format(text, diamonds, gold));
  }
}

// The times.

void VipPassModel::Sync(const Json& data) {
  // A time that the data lacks keeps its present value, so an answer without news does not trouble
  // the listeners.
  const DateTime lastCollected = VNTool::GetValueOrDefault(LAST_COLLECT_TIME, data, LastDeliveryCollectTime);
  const DateTime expiry = VNTool::GetValueOrDefault(EXPIRY_TIME, data, VipExpiryTime);
  if (lastCollected != LastDeliveryCollectTime || expiry != VipExpiryTime)
    UpdateVipDates(lastCollected, expiry);
}

void VipPassModel::UpdateVipDates(DateTime lastDeliveryCollectTime, DateTime vipExpiryTime) {
  LastDeliveryCollectTime = lastDeliveryCollectTime;
  VipExpiryTime = vipExpiryTime;
  // Comes after both assignments, because listeners such as the VIP button work out their state
  // from the two times together.
  VipUpdatedDelegate();
}

SaveDict VipPassModel::GetSaveDict() {
  SaveDict saveDict;
  saveDict.Set("LastDeliveryCollectTime", LastDeliveryCollectTime);
  saveDict.Set("VipExpiryTime", VipExpiryTime);
  return saveDict;
}

void VipPassModel::LoadSaveDict(const SaveDict& saveDict) {
  // The listeners are not told of loaded times, unlike in UpdateVipDates. A key missing from the
  // save leaves its time unchanged.
  LastDeliveryCollectTime = saveDict.GetValueOrDefault("LastDeliveryCollectTime", LastDeliveryCollectTime);
  VipExpiryTime = saveDict.GetValueOrDefault("VipExpiryTime", VipExpiryTime);
}
