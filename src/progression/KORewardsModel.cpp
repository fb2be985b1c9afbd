/*
 * Decides what the next knock-out pays, opens the panel for it and hands it out. SetupNextKOReward
 * draws a weighted random gift, chooses a weapon instead when KOCount is one short of its rung in
 * the weapon table or beyond, and tells the listeners. BossKilled and BossBattleEnded queue the
 * panel. RewardWeapon and RewardRandomReward pay and then set up the next reward, so the current
 * one must be used before that. KOCount alone is saved, as the choice between weapon and gift
 * follows from it.
 */
#include "progression/KORewardsModel.h"

#include "core/GameController.h"
#include "core/InfoDocs.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "progression/AdsModel.h"
#include "progression/FairyNotificationScript.h"
#include "progression/VipPassModel.h"
#include "progression/panels/KORewardsPanel.h"
#include "stages/framework/BossBattleController.h"
#include "stages/framework/StageController.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponModel.h"

REGISTER_COMPONENT(KORewardsModel);
REGISTER_SAVABLE(KORewardsModel);

namespace {
constexpr float PANEL_DELAY = 0.5f;

// False, with a word in the log: the row is of no use.
template <class T>
bool Read(const InfoDocRow& row, const char* column, T& cell) {
  if (row.TryGetCell(column, cell, true)) return true;
  Log::Error("{} parsing failed at {}", column, TextOf(Member(row.GetRowData(), column)));
  return false;
}

// Beginners find no weapon parts.
bool CanReceiveNow(const KORandomRewardsInfo& gift) {
  return gift.RandomRewardType != KORandomRewardType::WeaponPart ||
         PlayerModel::instance()->level >= ServerVarsModel::levelBeforePartsDrops;
}

int AmountOf(const KORandomRewardsInfo& gift, bool isBoosted) {
  const float factor = isBoosted ? ServerVarsModel::KORandomRewardsAdBoostedMult : 1;
  // The boosted amount is cut to a whole number: 5 with a factor of 1.5 pays 7.
  return CutToInt(static_cast<float>(gift.Amount) * factor);
}

void Drop(KORandomRewardType gift, int amount) {
  const Ref<StageController> stage = StageController::instance();
  const Vec2 place(0);
  switch (gift) {
    case KORandomRewardType::Diamonds:
      stage->DropDiamonds(amount, place, false);
      break;
    case KORandomRewardType::Coins:
      stage->DropCoins(amount, place);
      break;
    case KORandomRewardType::WeaponPart:
      for (int i = 0; i < amount; ++i) stage->DropGotchaBall(place);
      break;
    case KORandomRewardType::Hearts:
      stage->DropHearts(amount, place, false);
      break;
    case KORandomRewardType::None:
      Log::Error("No logic for rewarding a random reward of type {}", ToName(gift));
      break;
  }
}
}  // namespace

RewardLook LookOf(KORandomRewardType gift) {
  switch (gift) {
    case KORandomRewardType::Diamonds:
      return DIAMONDS;
    case KORandomRewardType::Coins:
      return COINS;
    case KORandomRewardType::WeaponPart:
      return WEAPON_PARTS;
    case KORandomRewardType::Hearts:
      return HEARTS;
    // None has no look of its own and gets an empty RewardLook.
    case KORandomRewardType::None:
      break;
  }
  return {};
}

void KORewardsModel::OnCreate() {
  Singleton::OnCreate();
  LoadTables();
  const Ref<GameController> game = GameController::instance();
  game->BossKilledDelegate.Subscribe(this, [this](BossID) { BossKilled(); });
  game->AskWhatIsOwedDelegate.Subscribe(this, &KORewardsModel::TellWhatIsOwed);
  WeaponModel::instance()->gotNewWeaponDelegate.Subscribe(this, &KORewardsModel::GotNewWeapon);
  const Ref<BossBattleController> battles = BossBattleController::instance();
  battles->BossBattleStartedDelegate.Subscribe(this, [this](float) {
    IsBossBattle = true;
    hasBossFallen = false;
  });
  battles->BossBattleEndedDelegate.Subscribe(this, &KORewardsModel::BossBattleEnded);
}

void KORewardsModel::LoadTables() {
  if (const auto table = InfoDocs::GetInfoDoc("KOWeaponRewards")) {
    for (const InfoDocRow& row : *table) {
      KOWeaponRewardsInfo info;
      if (Read(row, "KOCount", info.KOCount) && Read(row, "WeaponID", info.WeaponId))
        allKOWeaponRewardsInfos.push_back(info);
    }
  }
  // GetNextWeaponRewardInfo takes the first weapon that is missing, so the rungs must rise by
  // KOCount whatever the order of the table. Rows with an unreadable cell have been left out by
  // now.
  std::ranges::stable_sort(allKOWeaponRewardsInfos, {}, &KOWeaponRewardsInfo::KOCount);
  if (const auto table = InfoDocs::GetInfoDoc("KORandomRewards")) {
    for (const InfoDocRow& row : *table) {
      KORandomRewardsInfo info;
      if (Read(row, "RewardType", info.RandomRewardType) && Read(row, "Amount", info.Amount) &&
          Read(row, "Weight", info.Weight))
        allKORandomRewardsInfos.push_back(info);
    }
  }
}

// The next reward.

void KORewardsModel::SetupNextKOReward() {
  // Must come first, as it can move KOCount, which the test below reads. With KOCount 4 a rung at
  // 5 is due, since 4 + 1 >= 5.
  const auto weapon = GetNextWeaponRewardInfo();
  SetCurrentRandomReward();
  const bool isWeapon = weapon && KOCount + 1 >= weapon->KOCount;
  CurrentKORewardType = isWeapon ? KORewardType::Weapon : KORewardType::Random;
  CurrentKORewardWeaponId = isWeapon ? weapon->WeaponId : WeaponID::None;
  KORewardChangedDelegate();
}

// The first one on the ladder that the player lacks. When he has bought the one that was due now, the count
// moves on so that the next knock-out pays all the same.
std::optional<KOWeaponRewardsInfo> KORewardsModel::GetNextWeaponRewardInfo() {
  const Ref<WeaponModel> weapons = WeaponModel::instance();
  bool wasDue = false;
  for (const KOWeaponRewardsInfo& info : allKOWeaponRewardsInfos) {
    if (weapons->HasWeapon(info.WeaponId)) {
      wasDue |= info.KOCount == KOCount + 1;
      continue;
    }
    // With rungs at 5 and 10 and KOCount 4, buying the weapon at 5 sets KOCount to 9, so the
    // weapon at 10 is due next. If no weapon is missing, KOCount stays and the result is nullopt.
    if (wasDue) KOCount = info.KOCount - 1;
    return info;
  }
  return std::nullopt;
}

void KORewardsModel::SetCurrentRandomReward() {
  std::vector<KORandomRewardsInfo> gifts = allKORandomRewardsInfos;
  // Done before the weights are added up, so a gift that is barred now takes no share of the draw.
  // If nothing is left, the gift drawn earlier stays.
  std::erase_if(gifts, [](const auto& gift) { return !CanReceiveNow(gift); });
  if (gifts.empty()) {
    Log::Error("No random reward determined and allKORandomRewardsInfos is empty, cannot reward anything!");
    return;
  }
  float all = 0;
  for (const auto& gift : gifts) all += gift.Weight;
  // With weights 1, 3 and 6 the draw lies between 0 and 10. A draw of 3.5 leaves 2.5 after the
  // first gift and -0.5 after the second, which wins. Should rounding leave a rest above 0, the
  // last gift stands.
  float drawn = Random::Range(0.0f, all);
  CurrentKORandomReward = gifts.front();
  for (const auto& gift : gifts) {
    CurrentKORandomReward = gift;
    drawn -= gift.Weight;
    if (drawn <= 0) return;
  }
}

void KORewardsModel::GotNewWeapon(WeaponID weapon) {
  // RewardWeapon sets IsUnlockingWeapon while it pays, and sets up the next reward itself once
  // KOCount is corrected; doing it here already would use the old count.
  if (!IsUnlockingWeapon && weapon == CurrentKORewardWeaponId) SetupNextKOReward();
}

// Knock-outs.

void KORewardsModel::BossKilled() {
  ++KOCount;
  hasBossFallen = true;
  // In a battle the panel waits for BossBattleEnded, where hasBossFallen makes it open whatever
  // the game state is.
  if (!IsBossBattle) OpenKORewardsPanel();
}

void KORewardsModel::BossBattleEnded() {
  IsBossBattle = false;
  // Who gives up and leaves for the map gets nothing.
  if (hasBossFallen || GameController::instance()->currentGameState == GameState::InGame)
    OpenKORewardsPanel();
}

void KORewardsModel::OpenKORewardsPanel() {
  CallLater(CALL(OpenKORewardsPanelWindow), PANEL_DELAY);
}

bool KORewardsModel::KoRewardsPanelIsOpen() const {
  return openKORewardsPanel && !openKORewardsPanel->IsClosing();
}

void KORewardsModel::OpenKORewardsPanelWindow() {
  // A panel that is closing counts as shut, so a new one may follow it.
  if (KoRewardsPanelIsOpen()) return;
  openKORewardsPanel = PanelModel::Open<KORewardsPanel>("KORewardsPanel");
  openKORewardsPanel->Init(CurrentKORewardType);
  PanelModel::instance()->ShowInTurn(openKORewardsPanel->object);
}

// Paying.

void KORewardsModel::RewardWeapon() {
  if (CurrentKORewardType != KORewardType::Weapon || CurrentKORewardWeaponId == WeaponID::None) {
    Log::Error(
        "Cannot reward a weapon because the current reward type isn't a weapon or CurrentKORewardWeaponId is "
        "not set! "
        "CurrentKORewardType: {}, CurrentKORewardWeaponId {}",
        ToName(CurrentKORewardType), ToName(CurrentKORewardWeaponId));
    return;
  }
  AdsModel::instance()->CanShowInterstitial = false;
  const WeaponID weapon = CurrentKORewardWeaponId;
  IsUnlockingWeapon = true;
  const bool isNew = WeaponModel::instance()->RewardWeapon(weapon);
  IsUnlockingWeapon = false;
  if (isNew) KOWeaponRewardedDelegate(weapon);
  // A lost battle pays without a knock-out, and the next weapon is to be earned all the same.
  const auto rung = std::ranges::find(allKOWeaponRewardsInfos, weapon, &KOWeaponRewardsInfo::WeaponId);
  // After a battle lost with KOCount 4 and the rung at 5, the count becomes 5; a count of 7 would
  // stay 7.
  KOCount = std::max(KOCount, rung->KOCount);
  SetupNextKOReward();
}

void KORewardsModel::RewardRandomReward(bool useAdBoosted) {
  AdsModel::instance()->CanShowInterstitial = !useAdBoosted;
  if (CurrentKORandomReward) RewardFromKORandomRewardType(*CurrentKORandomReward, useAdBoosted);
}

void KORewardsModel::RewardFromKORandomRewardType(const KORandomRewardsInfo& gift, bool useAdBoostedMult) {
  const int amount = AmountOf(gift, useAdBoostedMult);
  Drop(gift.RandomRewardType, amount);
  FairyNotificationScript::Show(gift.RandomRewardType, static_cast<float>(amount));
  // Has to be last: when RewardRandomReward calls, gift refers to the value inside
  // CurrentKORandomReward, which is drawn anew here.
  SetupNextKOReward();
}

void KORewardsModel::TellWhatIsOwed(OwedRewards& owed) {
  // A reward is due while the panel is open or still queued. The text must match the name of the
  // method that OpenKORewardsPanel queues.
  const bool isDue = KoRewardsPanelIsOpen() || HasCall("OpenKORewardsPanelWindow");
  if (!isDue || !CurrentKORandomReward) return;
  // With an active VIP pass the boosted amount is counted.
  const int amount = AmountOf(*CurrentKORandomReward, VipPassModel::instance()->VipPassActive());
  switch (CurrentKORandomReward->RandomRewardType) {
    case KORandomRewardType::Diamonds:
      owed.diamonds += amount;
      break;
    case KORandomRewardType::Coins:
      owed.gold += amount;
      break;
    case KORandomRewardType::WeaponPart:
      owed.weaponParts += amount;
      break;
    case KORandomRewardType::Hearts:
      owed.hearts += amount;
      break;
    case KORandomRewardType::None:
      break;
  }
}

// What is kept.

SaveDict KORewardsModel::GetSaveDict() {
  SaveDict saveDict;
  saveDict.Set("KOCount", KOCount);
  return saveDict;
}

void KORewardsModel::LoadSaveDict(const SaveDict& saveDict) {
  // A save without the entry leaves the count as it is.
  KOCount = saveDict.GetValueOrDefault("KOCount", KOCount);
}
