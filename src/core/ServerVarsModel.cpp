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

std::vector<ServerVarsModel::Variable> ServerVarsModel::Variables() {
  constexpr bool ABOVE_ZERO = true;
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
      {"speedUpCostMultiplier", &speedUpCostMultiplier},
      {"dozBadgeDiamondCost", &dozBadgeDiamondCost},
      {"dozBadgeChance", &dozBadgeChance},
      {"mapPartChance", &mapPartChance},
      {"startingCoin", &startingCoin},
      {"startingTrophyCount", &startingTrophyCount},
      {"startingDiamond", &startingDiamond},
      {"startingHeart", &startingHeart},
      {"heartPriceBase", &heartPriceBase},
      {"heartPriceIncrement", &heartPriceIncrement},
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
      {"bossBattleNerf", &bossBattleNerf},
      {"bossDuplicateChance", &bossDuplicateChance},
      {"canDoWeaponButton", &canDoWeaponButton},
      {"minFairySeconds", &minFairySeconds},
      {"maxFairySeconds", &maxFairySeconds},
      {"randomRange", &randomRange},
      {"prizeCoin1", &prizeCoin1},
      {"prizeCoin2", &prizeCoin2},
      {"prizeHeart1", &prizeHeart1},
      {"prizeHeart2", &prizeHeart2},
      {"prizeDiamond1", &prizeDiamond1},
      {"prizeDiamond2", &prizeDiamond2},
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
      {"diamondsPerVideo", &diamondsPerVideo},
      {"diamondsPerFairyVideo", &diamondsPerFairyVideo},
      {"gvxPromoToShow", &gvxPromoToShow},
      {"startMsgTitle", &startMsgTitle},
      {"startMsgDesc", &startMsgDesc},
      {"startMsgCanClose", &startMsgCanClose},
      {"minuteToAutoSave", &minuteToAutoSave, ABOVE_ZERO},
      {"coinDiamondRatio", &coinDiamondRatio, ABOVE_ZERO},
      {"bossBattleHP", &bossBattleHP, ABOVE_ZERO},
      {"battleTime", &battleTime, ABOVE_ZERO},
      {"crownBossHealth", &crownBossHealth, ABOVE_ZERO},
      {"birdGameCoinDiamondRatio", &birdGameCoinDiamondRatio, ABOVE_ZERO},
      {"percentForSwrve", &swrvePercentage},
  };
}

void ServerVarsModel::Read(const Variable& variable) {
  const auto read = [&](auto* field) {
    const auto previous = *field;
    TryGetValue(*field, variable.key, previous);
    if constexpr (std::is_arithmetic_v<std::remove_pointer_t<decltype(field)>>) {
      if (!variable.isAboveZero || *field > 0) return;
      Log::Warning("The server variable {} must be above 0 and keeps its value", variable.key);
      *field = previous;
    }
  };
  std::visit(read, variable.field);
}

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

  for (const Variable& variable : Variables()) Read(variable);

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
