// What the player is asked to do for a reward: three objectives at a time.
#pragma once
#include <array>
#include <memory>

#include "core/Singleton.h"
#include "progression/ProgressionEnums.h"

struct ObjectiveInfo {
  ObjectiveID objectiveID = ObjectiveID::None;
  ObjectiveCategory objectiveCategory = ObjectiveCategory::BossKill;
  int currentProgress = 0;
  int totalProgress = 1;

  bool isCollectable() const { return currentProgress >= totalProgress; }
  void SetProgress(int iNewProgress);
  void AddProgress(int iAmount) { SetProgress(currentProgress + iAmount); }
};

class ObjectiveModel : public Singleton<ObjectiveModel> {
 public:
  using Objective = std::shared_ptr<ObjectiveInfo>;

  Objective objectiveA, objectiveB, objectiveC;  // none until they have been drawn

  std::array<Objective, 3> GetCurrentObjective() const { return {objectiveA, objectiveB, objectiveC}; }
};
