// The stages' table: which bosses stand on a stage, and how many of its battles the player has won.
#pragma once
#include "boss/BossEnums.h"
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "stages/framework/StageEnums.h"

struct StageInfo {
  StageID stageID = StageID::None;
  std::array<BossID, 3> bosses{};
  int unlockedFeatures = 0;  // battles won

  bool IsLocked() const;  // until one of its bosses can be fought
  void SetUnlockedFeatures(int count) { unlockedFeatures = count; }
};

class StageModel : public Singleton<StageModel>, public ISavable {
 public:
  StageInfo* GetStageInfo(StageID stageID);  // none for a stage that the table lacks
  // The row that counts a stage's wins: a mirror stage adds to those of the stage that it mirrors.
  StageInfo* GetCountingStageInfo(StageID stageID);

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  void OnCreate() override;

 private:
  void InitializeStageInfo();

  bool initialized = false;
  std::map<StageID, StageInfo> allStageInfo;
  std::map<std::string, int> countsWithoutRow;  // kept for the next save
};
