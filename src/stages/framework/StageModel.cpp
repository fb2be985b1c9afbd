/*
 * Reads the stage table once into a map and keeps each stage's count of won battles in its row.
 * OnCreate or the first lookup, whichever comes earlier, triggers the reading, so callers need not
 * wait for OnCreate. Loading a save writes the counts into the rows, and GetSaveDict collects them
 * again under the stages' names.
 */
#include "stages/framework/StageModel.h"

#include "boss/BossInfo.h"
#include "boss/BossModel.h"
#include "core/InfoDocs.h"
#include "stages/framework/StageNumbers.h"

REGISTER_COMPONENT(StageModel);
REGISTER_SAVABLE(StageModel);

bool StageInfo::IsLocked() const {
  // One boss that can be fought is enough; a boss without info does not open the stage.
  return std::none_of(bosses.begin(), bosses.end(), [](BossID boss) {
    const auto info = BossModel::instance()->GetBossInfo(boss);
    return info && (info->bossState == BossState::Unlocked || info->bossState == BossState::Defeated);
  });
}

void StageModel::OnCreate() {
  Singleton::OnCreate();
  InitializeStageInfo();
}

void StageModel::InitializeStageInfo() {
  if (initialized) return;
  // Set before the reading, so a missing table is not tried again and leaves no rows.
  initialized = true;
  auto table = InfoDocs::GetInfoDoc("StageInfo");
  if (!table) return;
  for (const InfoDocRow& row : *table) {
    StageInfo info;
    const bool isWhole = row.Read("StageID", info.stageID) && row.Read("Boss1", info.bosses[0]) &&
                         row.Read("Boss2", info.bosses[1]) && row.Read("Boss3", info.bosses[2]);
    // emplace keeps the first row of a stage; a second one is only logged.
    if (isWhole && !allStageInfo.emplace(info.stageID, info).second)
      Log::Error("StageInfo has a second row for {}", ToName(info.stageID));
  }
}

StageInfo* StageModel::GetStageInfo(StageID stageID) {
  InitializeStageInfo();
  auto found = allStageInfo.find(stageID);
  return found == allStageInfo.end() ? nullptr : &found->second;
}

StageInfo* StageModel::GetCountingStageInfo(StageID stageID) {
  return GetStageInfo(OriginalStage(stageID));
}

SaveDict StageModel::GetSaveDict() {
  SaveDict saveDict;
  for (const auto& [stage, info] : allStageInfo) {
    if (info.unlockedFeatures >= 1) saveDict.Set(ToName(stage), info.unlockedFeatures);
  }
  for (const auto& [stage, count] : countsWithoutRow) saveDict.Set(stage, count);
  return saveDict;
}

void StageModel::LoadSaveDict(const SaveDict& saveDict) {
  for (int number = 1; number <= STAGES; ++number) {
    const auto stage = static_cast<StageID>(number);
    // A stage missing from the save gets 0, so loading also resets a row that was counted earlier.
    const int count = saveDict.GetValueOrDefault(ToName(stage), 0);
    if (StageInfo* info = GetStageInfo(stage)) {
      info->unlockedFeatures = count;
    } else if (count > 0) {
      countsWithoutRow[ToName(stage)] = count;
    }
  }
}
