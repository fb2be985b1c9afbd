/*
 * Sends the player's balances and progress to the server and settles the answer. The answer
 * carries running totals of what was granted; what exceeds the totals credited here is claimed and
 * announced, then the VIP times and receipts get their turn. A 401 leads to a new login with
 * another sync behind it.
 */
#include "progression/PlayerSync.h"

#include "boss/BossModel.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "progression/IAPModel.h"
#include "progression/VipPassModel.h"
#include "server/AccountModel.h"
#include "server/ServerAPI.h"
#include "server/panels/LoginPanelScript.h"
#include "stages/framework/MapModel.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponModel.h"

namespace {
void SyncPlayerDataCallBack(ServerResponse& response) {
  if (GameModel::isTestMode) Log::Debug("SyncPlayerDataCallBack:{}", response.ToString());
  // This stands before the check for success, so the purchases are given failed answers too.
  IAPModel::instance()->SyncServerPurchases(response);
  Ref<PlayerModel> player = PlayerModel::instance();
  // An answer that is still on its way would pay the same again: the next sync sees to what is missing.
  const bool isAwaited = VipPassModel::instance()->awaitedPayments > 0;
  // The server counts all that it ever granted; what this device has not credited yet is news.
  struct Grant {
    const char* key;
    int credited;
    void (PlayerModel::*claim)(int);
    const char* text;
    bool mustWait = false;
  };
  const Grant grants[] = {
      {"gold_rewards", player->goldRewards, &PlayerModel::ClaimGoldReward, "REWARD_MESSAGE_GOLD"},
      {"diamond_rewards", player->diamondRewards, &PlayerModel::ClaimDiamondReward,
       "REWARD_MESSAGE_DIAMONDS"},
      {"gold_received_server", player->goldReceivedServer, &PlayerModel::ClaimGoldReceivedServer,
       "GOLD_RESYNC", isAwaited},
      {"diamonds_received_server", player->diamondReceivedServer, &PlayerModel::ClaimDiamondReceivedServer,
       "DIAMOND_RESYNC", isAwaited}};
  if (response.IsSuccess) {
    for (const Grant& grant : grants) {
      // With 500 granted in all and 450 credited, 50 are news. A difference of zero or less is
      // skipped, so a total that lags behind this device takes nothing away.
      const int news = response.GetInt(grant.key) - grant.credited;
      if (news <= 0 || grant.mustWait) continue;
      ((*player).*grant.claim)(news);
      std::string text = Localized(grant.text);
      // A translation may mark the place of the amount with [XXX] or with a format placeholder,
      // and both kinds must work.
      text = text.find("[XXX]") != std::string::npos
                 ? VNTool::ReplaceStringInString(text, "[XXX]", std::to_string(news))
                 : VNTool::Format(text, news);
      PanelModel::instance()->CreateAlertPanel(text, AlertPanelSize::Normal);
    }
    VipPassModel::instance()->Sync(response.data);
    IAPModel::instance()->CheckReceipts();
  }
  if (response.ErrorCode == "401") {
    // The repeated sync gets no action, because the caller's own runs as soon as this function
    // returns, whether or not the new login succeeds.
    LoginPanelScript::Relogin({AccountModel::instance(), [] { SyncPlayerData(nullptr); }});
  }
}
}  // namespace

void SyncPlayerData(std::function<void()> onCompleteAction) {
  Ref<AccountModel> account = AccountModel::instance();
  if (!account || account->playerID().empty()) {
    // Nothing is sent, and whoever waits for the end must not wait for ever.
    if (onCompleteAction) onCompleteAction();
    return;
  }
  const Ref<PlayerModel> player = PlayerModel::instance();
  ServerAPI::SyncData(player->gold, player->diamonds, WeaponModel::instance()->numUnlockedWeapon,
                      player->bossTrophies, BossModel::instance()->bossKills,
                      MapModel::instance()->UnlockedMapsCount(), player->bonusEarnRate, player->level,
                      {account, [onCompleteAction](ServerResponse& response) {
                         SyncPlayerDataCallBack(response);
                         if (onCompleteAction) onCompleteAction();
                       }});
}
