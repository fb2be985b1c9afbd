// Splits the players into groups that see different variants of a feature. A player's group is drawn once and
// kept.
#pragma once
#include "core/SaveDict.h"
#include "core/Singleton.h"

ENUM(ABTest, Skin)

struct ABTestingData {
  std::string Salt;
  uint32_t NumTestGroups = 0;
};

// The look of the plain boss.
struct SkinABTestingData : ABTestingData {
  SkinABTestingData() : ABTestingData{"plinkmarg", 6} {}
  static const std::map<int, std::string> GroupToSkinDict;
};

class ABTestingModel : public Singleton<ABTestingModel>, public ISavable {
 public:
  int GetTestGroupIndex(ABTest abTest);  // from 0; -1 for a test that is not set up
  // One device is always in the same group of a test.
  static int ComputeABTestGroup(const ABTestingData& abTestingData, const std::string& playerIdentifier);

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;

 private:
  std::map<ABTest, ABTestingData> allABTestingData{{ABTest::Skin, SkinABTestingData()}};
  std::map<ABTest, int> savedTestGroupIndexes;
};
