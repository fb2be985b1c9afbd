/*
 * Deals out objectives in a fixed order to three slots and keeps them across sessions. LoadTable
 * builds that order: the whole table once, then the loopable ones again for each further loop. A
 * slot's successor is found by position, one behind the furthest objective on offer, so no list of
 * finished ones is kept. LoadSaveDict only notes ids, loops and progress in savedSlots; FillSlots
 * makes objectives of them once the table is there, so the save must be loaded before the first
 * frame.
 */
#include "progression/ObjectiveModel.h"

#include "core/GameModel.h"
#include "core/InfoDocs.h"
#include "ui/HUD.h"
#include "weapons/framework/WeaponEnums.h"

REGISTER_COMPONENT(ObjectiveModel);
REGISTER_SAVABLE(ObjectiveModel);

namespace {
// Puts Done behind every real position, so that what follows it is Done again.
constexpr int BEHIND_ALL = 999999;
constexpr const char* LOOPABLE_COLUMN = "Loopable ( 0 = Not,  1 = no change , anything else = multiplier )";
// These letters are part of the save keys, as in objectiveA, objectiveALoop and progressA; with
// others, old saves would not be found.
constexpr std::array SLOT_NAMES{'A', 'B', 'C'};

// Gives the size of the list for an id that is not in it.
int IndexIn(const std::vector<ObjectiveID>& order, ObjectiveID id) {
  return static_cast<int>(std::ranges::find(order, id) - order.begin());
}
}  // namespace

void ObjectiveInfo::SetProgress(int iNewProgress) {
  // Progress stops at the goal: 12 of 10 is kept as 10. A lower number than before is taken as it
  // is.
  currentProgress = std::min(iNewProgress, totalProgress);
  if (isCollectable()) HUD::instance()->ObjectiveCompleteIcon(true);
}

void ObjectiveInfo::UpdateLoopInfo(int iLoop) {
  if (iLoop < 1 || loopMultiplier < 1) return;
  // Growth is linear: with multiplier 1.5, loop 2 gives 1 + 0.5 * 2 = 2, so 100 coins become 200.
  // The values are changed in place, so this must run only once on a fresh copy from the table.
  const float growth = 1 + (loopMultiplier - 1) * static_cast<float>(iLoop);
  for (int* value : {&rewardCoin, &rewardDiamond, &rewardHeart, &rewardXP, &skipDiamond, &totalProgress}) {
    *value = CutToInt(static_cast<float>(*value) * growth);
  }
  loop = iLoop;
}

// The table.

void ObjectiveModel::OnFirstFrame() {
  LoadTable();
  FillSlots();
}

void ObjectiveModel::LoadTable() {
  const auto table = InfoDocs::GetInfoDoc("ObjectiveInfo");
  if (!table) return;
  for (const InfoDocRow& row : *table) {
    const auto info = ReadRow(row);
    // A repeated id keeps its first row and is not listed again, so the first part of
    // objectiveMenuOrder is as long as allObjectiveInfo. The index sums below rely on that.
    if (!info || !allObjectiveInfo.emplace(info->objectiveID, *info).second) continue;
    objectiveMenuOrder.push_back(info->objectiveID);
    if (info->loopMultiplier >= 1) loopableOrder.push_back(info->objectiveID);
  }
  // With 5 objectives, 2 of them loopable, and loops at 3, the order has 5 + 2 * 2 = 9 entries.
  for (int loop = 1; loop < loops; ++loop) {
    objectiveMenuOrder.insert(objectiveMenuOrder.end(), loopableOrder.begin(), loopableOrder.end());
  }
}

std::optional<ObjectiveInfo> ObjectiveModel::ReadRow(const InfoDocRow& row) {
  ObjectiveInfo info;
  // A row that lacks one of these four is dropped; the cells read further down may be missing and
  // then keep their defaults.
  const bool isWhole =
      row.Read("ObjectiveID", info.objectiveID) && row.Read("ObjectiveCategory", info.objectiveCategory) &&
      row.Read("TotalProgress", info.totalProgress) && row.Read("CostSkip", info.skipDiamond);
  if (!isWhole) return std::nullopt;
  row.NoneBelowZero({&info.skipDiamond});
  row.TryGetCell("RewardCoin", info.rewardCoin, false);
  row.TryGetCell("RewardDiamond", info.rewardDiamond, false);
  row.TryGetCell("RewardHeart", info.rewardHeart, false);
  row.TryGetCell("RewardXP", info.rewardXP, false);
  row.TryGetCell("WeaponIDUsed", info.weapon, false);
  row.TryGetCell(LOOPABLE_COLUMN, info.loopMultiplier, false);
  return info;
}

// The order of all objectives.

int ObjectiveModel::GetMenuOrderIndex(ObjectiveID iObjID, int iLoop) const {
  if (iObjID == ObjectiveID::Done) return BEHIND_ALL;
  if (iLoop < 1) return IndexIn(objectiveMenuOrder, iObjID);
  // Of 5 objectives with 2 loopable, the second loopable one in loop 2 stands at 5 + 2 * 1 + 1 =
  // 8.
  const int first =
      static_cast<int>(allObjectiveInfo.size() + loopableOrder.size() * static_cast<size_t>(iLoop - 1));
  return first + IndexIn(loopableOrder, iObjID);
}

int ObjectiveModel::GetNextMenuOrderIndex() const {
  int last = -1;
  for (const Objective& objective : GetCurrentObjective()) {
    if (objective) last = std::max(last, GetMenuOrderIndex(objective->objectiveID, objective->loop));
  }
  return last + 1;
}

ObjectiveModel::Objective ObjectiveModel::ObjectiveAt(int menuOrderIndex) const {
  if (menuOrderIndex >= static_cast<int>(objectiveMenuOrder.size())) return std::make_shared<ObjectiveInfo>();
  const int beyondTable = menuOrderIndex - static_cast<int>(allObjectiveInfo.size());
  // The reverse of GetMenuOrderIndex: index 8 is 3 beyond a table of 5, and 1 + 3 / 2 gives loop
  // 2. An index that gets here from beyond the table proves that loopableOrder is not empty, so
  // the division holds.
  const int loop = beyondTable < 0 ? 0 : 1 + beyondTable / static_cast<int>(loopableOrder.size());
  return MakeObjective(objectiveMenuOrder[static_cast<size_t>(menuOrderIndex)], loop);
}

// None for one that the table no longer has.
ObjectiveModel::Objective ObjectiveModel::MakeObjective(ObjectiveID id, int loop) const {
  if (id == ObjectiveID::Done) return std::make_shared<ObjectiveInfo>();
  const auto found = allObjectiveInfo.find(id);
  if (found == allObjectiveInfo.end()) return nullptr;
  // A copy, so that loop scaling and progress leave the table untouched.
  auto objective = std::make_shared<ObjectiveInfo>(found->second);
  objective->UpdateLoopInfo(loop);
  return objective;
}

ObjectiveModel::Objective ObjectiveModel::GetNextObjectiveInfo() const {
  return ObjectiveAt(GetNextMenuOrderIndex());
}

void ObjectiveModel::Replace(const Objective& old) {
  for (size_t i = 0; i < SLOT_NAMES.size(); ++i) {
    Objective& objective = *Slots()[i];
    if (objective != old) continue;
    // The old objective must still be in its slot here. With positions 3, 4 and 5 on offer,
    // replacing 5 gives 6; were the slot emptied first, 5 would come again.
    objective = GetNextObjectiveInfo();
    newestObjective = static_cast<int>(i) + 1;
    return;
  }
}

int ObjectiveModel::GetTotalComplete() const {
  const int all = static_cast<int>(objectiveMenuOrder.size());
  const int next = GetNextMenuOrderIndex();
  // The three on offer are not complete: with the furthest at 7, next is 8 and 5 are done. A slot
  // with Done pushes next past the end, and the slots with Done are counted instead: 9 in all and
  // one Done make 9 + 1 - 3 = 7.
  if (next <= all) return next - 3;
  const auto current = GetCurrentObjective();
  const auto isDone = [](const Objective& objective) {
    return objective && objective->objectiveID == ObjectiveID::Done;
  };
  return all + static_cast<int>(std::ranges::count_if(current, isDone)) - 3;
}

float ObjectiveModel::GetGlobleProgress() const {
  return totalObjectives > 0 ? static_cast<float>(GetTotalComplete()) / static_cast<float>(totalObjectives)
                             : 0;
}

// The three objectives.

void ObjectiveModel::FillSlots() {
  const int all = static_cast<int>(objectiveMenuOrder.size());
  int unseen = totalObjectives;  // the table may have grown since the player had done them all
  for (size_t i = 0; i < savedSlots.size(); ++i) {
    const Slot& saved = savedSlots[i];
    Objective& objective = *Slots()[i];
    // Slots that had run out take the entries added since: if 40 were known and there are 42 now,
    // two such slots get positions 40 and 41.
    objective = saved.id == ObjectiveID::Done && unseen < all ? ObjectiveAt(unseen++)
                                                              : MakeObjective(saved.id, saved.loop);
    if (objective) objective->SetProgress(saved.progress);
  }
  // A second pass, because the next objective is reckoned from those on offer: all saved ones must
  // be back first, or an empty slot could get one that another slot holds. A new player gets
  // positions 0, 1 and 2.
  for (size_t i = 0; i < savedSlots.size(); ++i) {
    Objective& objective = *Slots()[i];
    if (!objective) objective = GetNextObjectiveInfo();
    // From now on the live objective is what gets saved, and Done is noted for when the slot runs
    // out. If the table could not be read, the slot shows Done but the saved entry stays, so
    // GetSaveDict writes it back unchanged.
    if (objective->objectiveID != ObjectiveID::Done) savedSlots[i] = {ObjectiveID::Done};
  }
  // Never shrinks, so a missing or shorter table does not make old entries look new later.
  totalObjectives = std::max(totalObjectives, all);
  newestObjective = 0;
}

void ObjectiveModel::ResetObjectives() {
  if (!GameModel::isTestMode) return;
  Log::Error("RESET OBJECTIVES");
  savedSlots = {};
  for (Objective* objective : Slots()) objective->reset();
  FillSlots();
}

SaveDict ObjectiveModel::GetSaveDict() {
  SaveDict saveDict;
  for (size_t i = 0; i < savedSlots.size(); ++i) {
    const Objective& objective = *Slots()[i];
    const Slot slot = objective && objective->objectiveID != ObjectiveID::Done
                          ? Slot{objective->objectiveID, objective->loop, objective->currentProgress}
                          : savedSlots[i];
    saveDict.Set(fmt::format("objective{}", SLOT_NAMES[i]), slot.id);
    saveDict.Set(fmt::format("objective{}Loop", SLOT_NAMES[i]), slot.loop);
    saveDict.Set(fmt::format("progress{}", SLOT_NAMES[i]), slot.progress);
  }
  saveDict.Set("totalObjectives", totalObjectives);
  return saveDict;
}

void ObjectiveModel::LoadSaveDict(const SaveDict& saveDict) {
  for (size_t i = 0; i < savedSlots.size(); ++i) {
    // The loop is held within those that LoadTable lays out, so a saved number outside them cannot
    // inflate goals and rewards.
    savedSlots[i] = {saveDict.GetValueOrDefault(fmt::format("objective{}", SLOT_NAMES[i]), ObjectiveID::None),
                     std::clamp(saveDict.GetValueOrDefault(fmt::format("objective{}Loop", SLOT_NAMES[i]), 0),
                                0, loops - 1),
                     saveDict.GetValueOrDefault(fmt::format("progress{}", SLOT_NAMES[i]), 0)};
  }
  totalObjectives = saveDict.GetValueOrDefault("totalObjectives", 0);
}
