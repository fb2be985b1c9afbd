/*
 * Fills the tunable fields from the server's table, on the first frame and again whenever that
 * table is reported as updated. LoadServerVarsFromInfoDoc copies the current store's column into
 * allServerVars, and TryGetValue converts each text and writes it through the pointers that
 * Variables lists. The numbered price and reward lists follow, with defaults of their own. The
 * version check comes last, since it needs the minVersion just read, and it may put up the panel
 * that asks for an update.
 */
#include "core/ServerVarsModel.h"

#include "core/ExceptionHandlerScript.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/InfoDocs.h"
#include "core/LocalizationModel.h"
#include "platform/Platform.h"
#include "platform/device/Device.h"
#include "ui/framework/PanelModel.h"

// Before the game controller, whose first boss is dressed by them.
REGISTER_COMPONENT_FIRST(ServerVarsModel, -3);

namespace {
constexpr const char* TABLE = "ServerVarsInfo";

// "1.4.3" in parts. A part that is missing counts lower than any that is there, which is how lists compare.
std::vector<int> ParseVersion(const std::string& text) {
  std::vector<int> parts;
  // The added dot makes an empty last part show up: "1.4." becomes "1.4.." and yields "1", "4" and
  // "", while getline would drop the last one without it.
  std::stringstream rest(text + ".");
  for (std::string part; std::getline(rest, part, '.');) {
    const auto number = WholeNumber(part);
    if (!number || *number < 0) throw std::invalid_argument("\"" + text + "\" is no version");
    parts.push_back(*number);
  }
  if (parts.size() < 2 || parts.size() > 4) throw std::invalid_argument("\"" + text + "\" is no version");
  return parts;
}
}  // namespace

void ServerVarsModel::OnCreate() {
  Singleton::OnCreate();
  // The GameController must be there by now, as its instance is used unchecked. This brings only
  // later updates; the first read is left to OnFirstFrame.
  GameController::instance()->InfoDocUpdatedDelegate.Subscribe(this, &ServerVarsModel::InfoDocUpdatedHandler);
}

void ServerVarsModel::InfoDocUpdatedHandler(std::string docName) {
  if (docName != TABLE) return;
  if (GameModel::isTestMode) Log::Debug("ServerVarsInfo Updated. Refreshing server vars...");
  LoadServerVarsFromInfoDoc();
}

bool ServerVarsModel::IsAllowed(double value, Lowest lowest) {
  // A value of 0 passes for Zero but not for AboveZero. NaN fails both, since each comparison with
  // it is false.
  return lowest == Lowest::Any || value > 0 || (lowest == Lowest::Zero && value == 0);
}

// The default goes in first, so a key that is missing, a text that can't be converted or a number
// that is too low all end with it. For the fields in Variables the caller passes the present value
// as the default, so they keep what they had.
template <class T>
void ServerVarsModel::TryGetValue(T& variable, const std::string& key, T defaultValue, Lowest lowest) {
  variable = defaultValue;
  const auto found = allServerVars.find(key);
  if (found == allServerVars.end()) return;
  try {
    const T value = FromJson<T>(Json(found->second));
    // Decided when compiling, because a std::string can't be passed to IsAllowed as a double.
    if constexpr (std::is_arithmetic_v<T>) {
      if (!IsAllowed(value, lowest)) {
        Log::Warning("The server variable {} is too low and not used: {}", key, found->second);
        return;
      }
    }
    variable = value;
  } catch (const std::exception& fault) {
    Log::Warning("ChangeType failed: {}: convert {} to {}", fault.what(), found->second, TypeText(typeid(T)));
  }
}

// A field is read from the table only if it is listed here, and its key may differ from its name,
// as with percentForSwrve. Entries without a limit take Any. Some pointers lead into this object,
// so the list must not outlive it; it is built anew for each load.
std::vector<ServerVarsModel::Variable> ServerVarsModel::Variables() {
  using enum Lowest;
  return {
      {"minVersion", &minVersion},
      {"publicVersion", &publicVersion},
      {"privacyURL", &privacyURL},
      {"inReview", &inReview},
      {"hideGuns", &hideGuns},
      {"canDoBlood", &canDoBlood},
      {"multiplayerEnabled", &multiplayerEnabled},
      {"checkFriendListsFrequently", &checkFriendListsFrequently},
      {"ABTestingFlag", &ABTestingFlag},
      {"nullRefNeedsToCrashGame", &nullRefNeedsToCrashGame},
      {"minCharForFeedback", &minCharForFeedback},
      {"needToByPassServerTimeSync", &needToByPassServerTimeSync},
      {"minutesToSyncServerTime", &minutesToSyncServerTime},
      {"secondsToRejectTimeSync", &secondsToRejectTimeSync},
      {"weaponPartDropChanceBase", &weaponPartDropChanceBase},
      {"weaponPartDropChanceMin", &weaponPartDropChanceMin},
      {"weaponPartDropChanceLevelSlope", &weaponPartDropChanceLevelSlope},
      {"speedUpCostMultiplier", &speedUpCostMultiplier, Zero},
      {"dozBadgeDiamondCost", &dozBadgeDiamondCost, Zero},
      {"dozBadgeChance", &dozBadgeChance},
      {"mapPartChance", &mapPartChance},
      {"startingCoin", &startingCoin, Zero},
      {"startingTrophyCount", &startingTrophyCount, Zero},
      {"startingDiamond", &startingDiamond, Zero},
      {"startingHeart", &startingHeart, Zero},
      {"heartPriceBase", &heartPriceBase, Zero},
      {"heartPriceIncrement", &heartPriceIncrement, Zero},
      {"facebookDiamond", &facebookDiamond},
      {"finisherRewardCoins", &finisherRewardCoins},
      {"KORandomRewardsAdBoostedMult", &KORandomRewardsAdBoostedMult},
      {"veryCheapPlayerLevel", &veryCheapPlayerLevel},
      {"needToVerifyIAP", &needToVerifyIAP},
      {"crownBossDiamond", &crownBossDiamond},
      {"crownBossBonusDiamond", &crownBossBonusDiamond},
      {"morningBattleHour", &morningBattleHour},
      {"eveningBattleHour", &eveningBattleHour},
      {"hoursCrownBossAvailable", &hoursCrownBossAvailable},
      {"reviveTimeMin", &reviveTimeMin},
      {"reviveTimeMax", &reviveTimeMax},
      {"reviveTimeIncreaseRate", &reviveTimeIncreaseRate},
      {"bossBattleNerf", &bossBattleNerf, Zero},
      {"bossDuplicateChance", &bossDuplicateChance},
      {"canDoWeaponButton", &canDoWeaponButton},
      {"minFairySeconds", &minFairySeconds},
      {"maxFairySeconds", &maxFairySeconds},
      {"randomRange", &randomRange},
      {"prizeCoin1", &prizeCoin1, Zero},
      {"prizeCoin2", &prizeCoin2, Zero},
      {"prizeHeart1", &prizeHeart1, Zero},
      {"prizeHeart2", &prizeHeart2, Zero},
      {"prizeDiamond1", &prizeDiamond1, Zero},
      {"prizeDiamond2", &prizeDiamond2, Zero},
      {"birdGameDozBadgeDiamondCost", &birdGameDozBadgeDiamondCost},
      {"birdGameHeartCost", &birdGameHeartCost},
      {"hoursPerTicket", &hoursPerTicket},
      {"videoCycleMins", &videoCycleMins},
      {"birdGameEarlyGameMultiplier", &birdGameEarlyGameMultiplier},
      {"birdGameEarlyGameCount", &birdGameEarlyGameCount},
      {"birdGameDropChanceInfoURL", &birdGameDropChanceInfoURL},
      {"bossDeathAdsChance", &bossDeathAdsChance},
      {"bossDeathAdsChanceForVeryCheap", &bossDeathAdsChanceForVeryCheap},
      {"bossDeathAdsChanceIncrement", &bossDeathAdsChanceIncrement},
      {"kiipChance", &kiipChance},
      {"minAdShownGapMinutes", &minAdShownGapMinutes},
      {"minAdShownGapMinutes2", &minAdShownGapMinutes2},
      {"maxNumRewardedAdRetries", &maxNumRewardedAdRetries},
      {"maxNumInterstitialAdRetries", &maxNumInterstitialAdRetries},
      {"videoMaxPerCycle", &videoMaxPerCycle},
      {"diamondsPerVideo", &diamondsPerVideo, Zero},
      {"diamondsPerFairyVideo", &diamondsPerFairyVideo},
      {"gvxPromoToShow", &gvxPromoToShow},
      {"startMsgTitle", &startMsgTitle},
      {"startMsgDesc", &startMsgDesc},
      {"startMsgCanClose", &startMsgCanClose},
      {"minuteToAutoSave", &minuteToAutoSave, AboveZero},
      {"coinDiamondRatio", &coinDiamondRatio, AboveZero},
      {"bossBattleHP", &bossBattleHP, AboveZero},
      {"battleTime", &battleTime, AboveZero},
      {"crownBossHealth", &crownBossHealth, AboveZero},
      {"birdGameCoinDiamondRatio", &birdGameCoinDiamondRatio, AboveZero},
      {"percentForSwrve", &swrvePercentage},
  };
}

void ServerVarsModel::LoadServerVarsFromInfoDoc() {
  const auto table = InfoDocs::GetInfoDoc(TABLE);
  // Without a table the fields stay as they are, and the version check is left out too.
  if (!table) return;
  // Keys that have gone from the table must not live on from an earlier read.
  allServerVars.clear();
  for (const InfoDocRow& row : *table) {
    std::string key, value;
    if (!row.TryGetCell("ServerVarsKey", key, true)) continue;
    row.TryGetCell(GameModel::isAmazonAppStore ? "Amazon" : "Google", value, true);
    // When a key comes twice, the later row wins. The key is entered even if the store's cell was
    // not found.
    allServerVars[key] = value;
  }

  for (const Variable& variable : Variables()) {
    const auto read = [&](auto* field) { TryGetValue(*field, variable.key, *field, variable.lowest); };
    std::visit(read, variable.field);
  }

  // Packs that the table leaves out go back to these, not to what an earlier table said.
  const auto readList = [this](auto& list, const std::string& name, const std::string& end,
                               std::initializer_list<int> defaults) {
    size_t place = 0;
    for (int value : defaults) {
      // Places count from 0 but keys from 1: list[2] of birdGameContinueCost is read from
      // "birdGameContinue3Cost" and is 15 by default. Nothing checks place against the size, so a
      // list needs room for all its defaults. A price below 0 is refused and the default stands.
      TryGetValue(list[place], name + std::to_string(place + 1) + end, value, Lowest::Zero);
      ++place;
    }
  };
  readList(iapRewards, "diamonds", "", {220, 580, 1210, 3200, 6600, 15500});
  readList(specialIAPRewards, "special", "", {1500, 2000});
  readList(specialIAPCoinRewards, "specialCoin", "", {7500, 20000});
  readList(specialIAPHeartRewards, "specialHeart", "", {15, 30});
  readList(birdGameContinueCost, "birdGameContinue", "Cost", {1, 10, 15, 25, 50, 100, 200, 400});

  CheckVersions(GameModel::appVersion, minVersion);
}

// The parts are compared as numbers from the left, so "1.10" is newer than "1.9", which a
// comparison of the texts would deny.
bool ServerVarsModel::IsNewer(const std::string& version, const std::string& than) {
  try {
    return ParseVersion(version) > ParseVersion(than);
  } catch (const std::invalid_argument&) {
    return false;
  }
}

void ServerVarsModel::CheckVersions(const std::string& clientVersionString,
                                    const std::string& serverVersionString) {
  try {
    // Both texts are parsed before the panel is touched, so one that is no version is reported and
    // leaves an open panel standing. 1.4.3 is too old for 1.5, since 4 < 5 decides; equal versions
    // pass.
    const bool isTooOld = ParseVersion(clientVersionString) < ParseVersion(serverVersionString);
    // Each reading of the table comes through here, so the old panel goes first: otherwise they
    // would pile up, or one would stay after the minimum was lowered.
    CloseForceUpdatePanel();
    if (!isTooOld) return;
    const Ref<LocalizationModel> texts = LocalizationModel::instance();
    forceUpdatePanel = PanelModel::instance()->CreateForceUpdatePanel(
        {this, [] { Device::OpenAddress(GameModel::StorePage()); }}, texts->GetLocalizedString("UPDATE"),
        VNTool::Format(texts->GetLocalizedString("UPDATE_GAME"), minVersion));
  } catch (const std::exception& fault) {
    ExceptionHandlerScript::Report("(ServerVarsModel.CheckVersions) " + std::string(fault.what()));
  }
}

void ServerVarsModel::CloseForceUpdatePanel() {
  if (forceUpdatePanel) World::Destroy(forceUpdatePanel->object);
  // Cleared so that the next call does not destroy the same object again.
  forceUpdatePanel = nullptr;
}
