// The stages: which three bosses stand on each, and how many of their battles the player has won there.
#pragma once
#include "boss/BossEnums.h"
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "stages/framework/StageEnums.h"

class StageInfo {
 public:
  StageID stageID = StageID::None;
  std::array<BossID, 3> bosses{};
  int unlockedFeatures = 0;  // battles won; each of the first two brings a feature, the third the finisher

  bool IsLocked() const;  // until one of its bosses can be fought
  void IncreaseUnlockedFeatures() { ++unlockedFeatures; }
  void SetUnlockedFeatures(int count) { unlockedFeatures = count; }
};

class StageModel : public Singleton<StageModel>, public ISavable {
 public:
  StageInfo* GetStageInfo(StageID stageID);  // none when the table lacks it
  // Mirror stages have bosses of their own but count their wins with the stage that they mirror.
  StageInfo* GetCountingStageInfo(StageID stageID);

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  void OnCreate() override;

 private:
  void InitializeStageInfo();

  std::map<StageID, StageInfo> allStageInfo;
  bool initialized = false;
};
