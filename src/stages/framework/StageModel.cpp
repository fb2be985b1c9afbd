#include "stages/framework/StageModel.h"

#include "boss/BossModel.h"
#include "core/InfoDocs.h"
#include "core/VNConst.h"

REGISTER_COMPONENT(StageModel);
REGISTER_SAVABLE(StageModel);

namespace {
constexpr int STAGES = 30;  // without the mirror stages
}

bool StageInfo::IsLocked() const {
  return std::none_of(bosses.begin(), bosses.end(), [](BossID bossID) {
    const auto boss = BossModel::instance()->GetBossInfo(bossID);
    return boss && (boss->bossState == BossState::Unlocked || boss->bossState == BossState::Defeated);
  });
}

void StageModel::OnCreate() {
  Singleton::OnCreate();
  InitializeStageInfo();
}

void StageModel::InitializeStageInfo() {
  if (initialized) return;
  initialized = true;
  for (const InfoDocRow& row : *InfoDocs::GetInfoDoc(VNConst::STAGE_INFO)) {
    StageInfo info;
    const std::string stage = TextOf(Member(row.GetRowData(), "StageID"));
    if (!row.TryGetCell("StageID", info.stageID, false)) {
      Log::Error("StageID parsing failed at {}", stage);
      continue;
    }
    int good = 0;
    for (BossID& boss : info.bosses) {
      if (!row.TryGetCell("Boss" + std::to_string(good + 1), boss, false)) break;
      ++good;
    }
    if (good < 3) {
      Log::Error("Boss{} parsing failed at {}", good + 1, stage);
      continue;
    }
    allStageInfo.emplace(info.stageID, info);
  }
}

StageInfo* StageModel::GetStageInfo(StageID stageID) {
  const auto found = allStageInfo.find(stageID);
  return found == allStageInfo.end() ? nullptr : &found->second;
}

StageInfo* StageModel::GetCountingStageInfo(StageID stageID) {
  const int number = ToInt(stageID);
  return GetStageInfo(number > STAGES ? static_cast<StageID>(number - STAGES) : stageID);
}

SaveDict StageModel::GetSaveDict() {
  SaveDict saveDict;
  for (const auto& [stageID, info] : allStageInfo) {
    if (info.unlockedFeatures >= 1) saveDict.Set(ToName(stageID), info.unlockedFeatures);
  }
  return saveDict;
}

void StageModel::LoadSaveDict(const SaveDict& saveDict) {
  InitializeStageInfo();
  for (auto& [stageID, info] : allStageInfo) {
    if (ToInt(stageID) <= STAGES) info.unlockedFeatures = saveDict.GetValueOrDefault(ToName(stageID), 0);
  }
}
