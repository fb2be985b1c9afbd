// What the player is asked to do for a reward: three objectives at a time, in the order of the table
// "ObjectiveInfo". After the last one those that may come again return, each time harder and better paid.
#pragma once
#include <array>
#include <memory>

#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "progression/ProgressionEnums.h"

enum class WeaponID;

// By default the one that stands for "nothing is left to do".
struct ObjectiveInfo {
  ObjectiveID objectiveID = ObjectiveID::Done;
  ObjectiveCategory objectiveCategory = ObjectiveCategory::BossKill;
  int rewardCoin = 0, rewardDiamond = 0, rewardHeart = 0, rewardXP = 0;
  int skipDiamond = 1;
  int currentProgress = 0, totalProgress = 1;
  WeaponID weapon{};         // that it is about
  float loopMultiplier = 0;  // 0: comes once; 1: comes again as it is; above: grows each time
  int loop = 0;              // how often it has come before

  bool isCollectable() const { return currentProgress >= totalProgress; }
  void SetProgress(int iNewProgress);
  void AddProgress(int iAmount) { SetProgress(currentProgress + iAmount); }
  void UpdateLoopInfo(int iLoop);
};

class ObjectiveModel : public Singleton<ObjectiveModel>, public ISavable {
 public:
  using Objective = std::shared_ptr<ObjectiveInfo>;

  int loops = 5;  // passes through the table, the first one included
  TEMPLATE_FIELDS(Singleton<ObjectiveModel>, loops)

  Objective objectiveA, objectiveB, objectiveC;  // none until they have been drawn
  int newestObjective = 0;                       // the one drawn last: 1 to 3, 0 for none
  int totalObjectives = 0;

  std::array<Objective, 3> GetCurrentObjective() const { return {objectiveA, objectiveB, objectiveC}; }
  Objective GetNextObjectiveInfo() const;
  void Replace(const Objective& old);  // by the next one
  int GetTotalComplete() const;        // skipped ones too
  float GetGlobleProgress() const;     // of all, from 0 to 1
  void ResetObjectives();              // in test builds

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  void OnFirstFrame() override;

 private:
  struct Slot {
    ObjectiveID id = ObjectiveID::None;
    int loop = 0, progress = 0;
  };
  std::array<Objective*, 3> Slots() { return {&objectiveA, &objectiveB, &objectiveC}; }

  void LoadTable();
  static std::optional<ObjectiveInfo> ReadRow(const class InfoDocRow& row);
  void FillSlots();
  Objective ObjectiveAt(int menuOrderIndex) const;
  Objective MakeObjective(ObjectiveID id, int loop) const;
  int GetMenuOrderIndex(ObjectiveID iObjID, int iLoop) const;
  int GetNextMenuOrderIndex() const;

  std::map<ObjectiveID, ObjectiveInfo> allObjectiveInfo;
  std::vector<ObjectiveID> objectiveMenuOrder;  // of all passes
  std::vector<ObjectiveID> loopableOrder;       // of every pass after the first
  // Until the objectives have been made from them. What the table lacks stays here, for the next table.
  std::array<Slot, 3> savedSlots;
};
