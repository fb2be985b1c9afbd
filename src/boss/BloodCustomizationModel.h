// Which kinds of blood the player may choose, and what the others cost. The chosen one is an option of the
// game model.
#pragma once
#include "boss/BossCustomizationModel.h"
#include "boss/BossEnums.h"
#include "core/SaveDict.h"
#include "core/Singleton.h"

struct BloodCustomizationInfo {
  BloodID bloodID{};
  int unlockPrice = 0;
  CustomizationUnlockType unlockType{};
  bool isUnlocked = false;

  void SetToUnlocked() { isUnlocked = true; }
};

class BloodCustomizationModel : public Singleton<BloodCustomizationModel>, public ISavable {
 public:
  std::map<BloodID, BloodCustomizationInfo> bloodCustomizationInfo;

  void InitBloodCustomizations();  // adds the kinds that are not there

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& iSaveDict) override;
};
