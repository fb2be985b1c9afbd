/*
 * Turns events of the game into progress on the present objectives, and swaps out those that are
 * collected or skipped. OnFirstFrame subscribes to the boss and the game; the handlers end in
 * ForEachObjective, which picks the objectives that ask for the event and changes them in place.
 * Some categories add up events, others are set to a total read from another model, and
 * CheckForCompleteObjectives sets those totals anew. Collecting and skipping both check the offer,
 * move the currency and then replace the objective. The objectives themselves are kept by
 * ObjectiveModel.
 */
#include "progression/ObjectiveController.h"

#include "boss/BossController.h"
#include "boss/BossCustomizationModel.h"
#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "core/VNConst.h"
#include "progression/AnalyticsModel.h"
#include "stages/framework/MapModel.h"
#include "weapons/framework/WeaponCustomizationModel.h"
#include "weapons/framework/WeaponModel.h"

REGISTER_COMPONENT(ObjectiveController);

namespace {
constexpr float FIRST_CHECK = 3;
}  // namespace

// Progress.

template <class Asks, class Step>
bool ObjectiveController::ForEachObjective(Asks asks, Step step) {
  const Ref<PlayerModel> player = PlayerModel::instance();
  const Ref<ObjectiveModel> model = ObjectiveModel::instance();
  if (!player || !model || player->level < VNConst::LEVEL_UNLOCK_OBJECTIVES) return false;
  bool found = false;
  // The list holds shared pointers, so step changes the very objects that ObjectiveModel saves.
  for (const auto& objective : model->GetCurrentObjective()) {
    // A slot can be empty, or hold Done when no objective was left for it; neither takes progress.
    if (!objective || objective->objectiveID == ObjectiveID::Done || !asks(*objective)) continue;
    step(*objective);
    found = true;
  }
  // True tells that an objective asked, even if it was full already.
  return found;
}

bool ObjectiveController::TryAndAddProgress(ObjectiveID iObjectiveID, int iProgress) {
  return ForEachObjective([=](const ObjectiveInfo& info) { return info.objectiveID == iObjectiveID; },
                          [=](ObjectiveInfo& info) { info.AddProgress(iProgress); });
}

bool ObjectiveController::TryAndSetProgress(ObjectiveID iObjectiveID, int iProgress) {
  return ForEachObjective([=](const ObjectiveInfo& info) { return info.objectiveID == iObjectiveID; },
                          [=](ObjectiveInfo& info) { info.SetProgress(iProgress); });
}

bool ObjectiveController::TryAndAddGroupProgress(ObjectiveCategory iCategory, int iProgress) {
  return ForEachObjective([=](const ObjectiveInfo& info) { return info.objectiveCategory == iCategory; },
                          [=](ObjectiveInfo& info) { info.AddProgress(iProgress); });
}

bool ObjectiveController::TryAndSetGroupProgress(ObjectiveCategory iCategory, int iProgress) {
  return ForEachObjective([=](const ObjectiveInfo& info) { return info.objectiveCategory == iCategory; },
                          [=](ObjectiveInfo& info) { info.SetProgress(iProgress); });
}

void ObjectiveController::AddToBirdSpins(bool iFirstSpin) {
  // A game that goes on counts in both categories, a first spin in BirdSpin only.
  if (!iFirstSpin) TryAndAddGroupProgress(ObjectiveCategory::BirdSecondSpin, 1);
  TryAndAddGroupProgress(ObjectiveCategory::BirdSpin, 1);
}

// What counts.

void ObjectiveController::OnFirstFrame() {
  const Ref<GameController> game = GameController::instance();
  const Ref<BossController> bosses = BossController::instance();
  bosses->bossDeathDelegate.Subscribe(this, &ObjectiveController::AddToKillObjectives);
  game->HeartUpdatedDelegate.Subscribe(this, [this](int, int change) {
    if (change < 0) TryAndAddGroupProgress(ObjectiveCategory::BossWakeUp, 1);  // what hearts are for
  });
  game->GoldUpdatedDelegate.Subscribe(this, [this](int, int change) {
    // The amount counts, not the event: a gain of 250 adds 250, and spending takes nothing back.
    if (change > 0) TryAndAddGroupProgress(ObjectiveCategory::Money, change);
  });
  // From here on the handlers ignore what the delegate hands over, or use it only to choose the
  // moment, and read the total afresh.
  game->WeaponLevelChangedDelegate.Subscribe(this, [this](auto...) { AddToWeaponUpgrade(); });
  game->XPUpdatedDelegate.Subscribe(this, [this](auto...) { AddToLevelObjectives(); });
  game->UnlockedCustomizationDelegate.Subscribe(this,
                                                [this](auto...) { AddToBossCustomizationObjectives(); });
  game->UnlockedWeaponCustomizationDelegate.Subscribe(
      this, [this](auto...) { AddToWeaponCustomizationObjectives(); });
  game->GameStateUpdatedDelegate.Subscribe(this, [this](GameState state) {
    if (state == GameState::Map) AddToMapObjectives();
  });
  // ObjectiveModel fills its slots in its own OnFirstFrame, and an empty slot takes no progress,
  // so the totals are first set a little later.
  CallLater(CALL(CheckForCompleteObjectives), FIRST_CHECK);
}

void ObjectiveController::AddToKillObjectives(std::string, bool, WeaponID iWeaponID, Ref<BodyPart>, bool) {
  const Ref<WeaponModel> weapons = WeaponModel::instance();
  const WeaponInfo* killer = weapons->GetWeaponInfo(iWeaponID);
  // An objective for a weapon category names one weapon as its example, and a killer of the same
  // weaponCategory counts. A killer without WeaponInfo can still match by its WeaponID, but not by
  // category.
  const auto asksForWeapon = [&](const ObjectiveInfo& info) {
    if (info.objectiveCategory == ObjectiveCategory::WeaponKill) return info.weapon == iWeaponID;
    if (info.objectiveCategory != ObjectiveCategory::WeaponCategoryKill || !killer) return false;
    const WeaponInfo* example = weapons->GetWeaponInfo(info.weapon);
    return example && example->weaponCategory == killer->weaponCategory;
  };
  const bool anyKill = TryAndAddGroupProgress(ObjectiveCategory::BossKill, 1);
  const bool thisWeapon = ForEachObjective(asksForWeapon, [](ObjectiveInfo& info) { info.AddProgress(1); });
  // Both counts are done before this test. If the calls stood inside it, || would skip the second
  // whenever the first had found something. The panel is refreshed once, however many objectives
  // moved.
  if (anyKill || thisWeapon) GameController::instance()->UpdateObjectivePanel();
}

void ObjectiveController::AddToWeaponUpgrade() {
  // Set, not added: telling the same total twice changes nothing, so this may run on any occasion.
  // The next four work the same way.
  TryAndSetGroupProgress(ObjectiveCategory::WeaponUpgrade, WeaponModel::instance()->GetUpgradedCount());
}

void ObjectiveController::AddToLevelObjectives() {
  TryAndSetGroupProgress(ObjectiveCategory::Level, PlayerModel::instance()->level);
}

void ObjectiveController::AddToBossCustomizationObjectives() {
  TryAndSetGroupProgress(ObjectiveCategory::BossCustomization,
                         BossCustomizationModel::instance()->GetTotalUnlockedCustomization());
}

void ObjectiveController::AddToWeaponCustomizationObjectives() {
  TryAndSetGroupProgress(ObjectiveCategory::WeaponCustomization,
                         WeaponCustomizationModel::instance()->GetTotalUnlocked());
}

void ObjectiveController::AddToMapObjectives() {
  TryAndSetGroupProgress(ObjectiveCategory::Map, MapModel::instance()->UnlockedMapsCount());
}

// Only categories with a total to read are here. Those that add up events, such as BossKill or
// Money, are left out, since running this again would count them twice.
void ObjectiveController::CheckForCompleteObjectives() {
  AddToWeaponUpgrade();
  AddToLevelObjectives();
  AddToBossCustomizationObjectives();
  AddToWeaponCustomizationObjectives();
  AddToMapObjectives();
}

// Objectives that are done, or not wanted.

namespace {
bool IsOnOffer(const ObjectiveModel::Objective& info, const char* wish) {
  const auto current = ObjectiveModel::instance()->GetCurrentObjective();
  // Pointers are compared, not contents, so a copy of a present objective is refused. So is the
  // old pointer once Replace has filled the slot anew, which keeps a second call from paying
  // again.
  const bool isThere = std::ranges::find(current, info) != current.end();
  if (!isThere) Log::Error("You are trying to {} an inactive Objective ", wish);
  return isThere;
}
}  // namespace

bool ObjectiveController::CollectObjective(ObjectiveModel::Objective iInfo) {
  if (!IsOnOffer(iInfo, "collect")) return false;
  const Ref<PlayerModel> player = PlayerModel::instance();
  if (iInfo->rewardCoin > 0) player->AddGold(iInfo->rewardCoin);
  if (iInfo->rewardDiamond > 0) player->AddDiamond(iInfo->rewardDiamond);
  if (iInfo->rewardHeart > 0) player->AddHeart(iInfo->rewardHeart);
  if (iInfo->rewardXP > 0) player->AddXP(iInfo->rewardXP);
  ReplaceCurrentObjective(iInfo);
  return true;
}

bool ObjectiveController::PayToSkipObjective(ObjectiveModel::Objective iInfo) {
  if (!IsOnOffer(iInfo, "skip")) return false;
  const Ref<PlayerModel> player = PlayerModel::instance();
  // The price of this loop: UpdateLoopInfo has scaled it along with the rewards.
  const int price = iInfo->skipDiamond;
  const std::string name = ToName(iInfo->objectiveID);
  if (!player->HaveEnoughDiamond(price, true, PurchaseType::SkipObjective, name)) return false;
  // A refusal above returns before anything is charged or replaced here.
  player->AddDiamond(-price);
  AnalyticsModel::LogPurchaseItem(ToName(PurchaseType::SkipObjective) + "." + name, ResourceType::Diamond,
                                  price, 1);
  ReplaceCurrentObjective(iInfo);
  return true;
}

void ObjectiveController::ReplaceCurrentObjective(const ObjectiveModel::Objective& toBeReplaced) {
  ObjectiveModel::instance()->Replace(toBeReplaced);
  // The new objective starts without progress. If it asks for a total that is already reached, say
  // level 10 from a player at level 12, this fills it at once instead of at the next event.
  CheckForCompleteObjectives();
}
