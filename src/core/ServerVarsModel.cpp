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

// The next name of a list that the compiler wrote from the code: "a, b, c".
std::string NextName(const char*& names) {
  while (*names == ' ' || *names == ',') ++names;
  const char* end = names;
  while (*end && *end != ',') ++end;
  return Trimmed(std::string_view(std::exchange(names, end), end));
}

// "1.4.3" in parts. A part that is missing counts lower than any that is there, which is how lists compare.
std::vector<int> ParseVersion(const std::string& text) {
  std::vector<int> parts;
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
  GameController::instance()->InfoDocUpdatedDelegate.Subscribe(this, &ServerVarsModel::InfoDocUpdatedHandler);
}

void ServerVarsModel::InfoDocUpdatedHandler(std::string docName) {
  if (docName != TABLE) return;
  if (GameModel::isTestMode) Log::Debug("ServerVarsInfo Updated. Refreshing server vars...");
  LoadServerVarsFromInfoDoc();
}

template <class T>
void ServerVarsModel::TryGetValue(T& variable, const std::string& key, T defaultValue) {
  variable = defaultValue;
  const auto found = allServerVars.find(key);
  if (found == allServerVars.end()) return;
  try {
    variable = FromJson<T>(Json(found->second));
  } catch (const std::exception& fault) {
    Log::Warning("ChangeType failed: {}: convert {} to {}", fault.what(), found->second, TypeText(typeid(T)));
  }
}

template <class... Values>
void ServerVarsModel::ReadEach(const char* names, Values&... values) {
  (TryGetValue(values, NextName(names), values), ...);
}

// Something is divided by these, or repeated after them.
template <class... Values>
void ServerVarsModel::ReadEachAboveZero(const char* names, Values&... values) {
  const auto read = [&](auto& value) {
    const auto previous = value;
    const std::string name = NextName(names);
    TryGetValue(value, name, previous);
    if (value > 0) return;
    Log::Warning("The server variable {} must be above 0 and keeps its value", name);
    value = previous;
  };
  (read(values), ...);
}
#define READ(...) ReadEach(#__VA_ARGS__, __VA_ARGS__)
#define READ_ABOVE_ZERO(...) ReadEachAboveZero(#__VA_ARGS__, __VA_ARGS__)

void ServerVarsModel::LoadServerVarsFromInfoDoc() {
  const auto table = InfoDocs::GetInfoDoc(TABLE);
  if (!table) return;
  allServerVars.clear();
  for (const InfoDocRow& row : *table) {
    std::string key, value;
    if (!row.TryGetCell("ServerVarsKey", key, true)) continue;
    row.TryGetCell(GameModel::isAmazonAppStore ? "Amazon" : "Google", value, true);
    allServerVars[key] = value;
  }

  READ(minVersion, publicVersion, privacyURL, inReview, hideGuns, canDoBlood, multiplayerEnabled,
       checkFriendListsFrequently, ABTestingFlag, nullRefNeedsToCrashGame, minCharForFeedback);
  READ(needToByPassServerTimeSync, minutesToSyncServerTime, secondsToRejectTimeSync);
  READ(weaponPartDropChanceBase, weaponPartDropChanceMin, weaponPartDropChanceLevelSlope,
       speedUpCostMultiplier, dozBadgeDiamondCost, dozBadgeChance, mapPartChance);
  READ(startingCoin, startingTrophyCount, startingDiamond, startingHeart, heartPriceBase, heartPriceIncrement,
       facebookDiamond, finisherRewardCoins, KORandomRewardsAdBoostedMult);
  READ(veryCheapPlayerLevel, needToVerifyIAP);
  READ(crownBossDiamond, crownBossBonusDiamond, morningBattleHour, eveningBattleHour, hoursCrownBossAvailable,
       reviveTimeMin, reviveTimeMax, reviveTimeIncreaseRate, bossBattleNerf, bossDuplicateChance,
       canDoWeaponButton);
  READ(minFairySeconds, maxFairySeconds, randomRange, prizeCoin1, prizeCoin2, prizeHeart1, prizeHeart2,
       prizeDiamond1, prizeDiamond2, birdGameDozBadgeDiamondCost, birdGameHeartCost, hoursPerTicket,
       videoCycleMins, birdGameEarlyGameMultiplier, birdGameEarlyGameCount, birdGameDropChanceInfoURL);
  READ(bossDeathAdsChance, bossDeathAdsChanceForVeryCheap, bossDeathAdsChanceIncrement, kiipChance,
       minAdShownGapMinutes, minAdShownGapMinutes2, maxNumRewardedAdRetries, maxNumInterstitialAdRetries,
       videoMaxPerCycle, diamondsPerVideo, diamondsPerFairyVideo, gvxPromoToShow, startMsgTitle, startMsgDesc,
       startMsgCanClose);
  READ_ABOVE_ZERO(minuteToAutoSave, coinDiamondRatio, bossBattleHP, battleTime, crownBossHealth,
                  birdGameCoinDiamondRatio);
  TryGetValue(swrvePercentage, "percentForSwrve", swrvePercentage);

  // Packs that the table leaves out go back to these, not to what an earlier table said.
  const auto readList = [this](auto& list, const std::string& name, const std::string& end,
                               std::initializer_list<int> defaults) {
    size_t place = 0;
    for (int value : defaults) {
      TryGetValue(list[place], name + std::to_string(place + 1) + end, value);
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
    const bool isTooOld = ParseVersion(clientVersionString) < ParseVersion(serverVersionString);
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
  forceUpdatePanel = nullptr;
}
