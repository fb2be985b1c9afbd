// All weapon skins: their prices, their order in the skin panel, and which of them the player owns.
#pragma once
#include "core/InfoDocs.h"
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "weapons/framework/WeaponEnums.h"

struct WeaponCustomizationInfo {
  WeaponCustomizationCategory categoryID = WeaponCustomizationCategory::Category0;
  WeaponCustomizationID customizationID = WeaponCustomizationID::None;
  CustomizationUnlockType unlockType = CustomizationUnlockType::None;
  int unlockPrice = 0;
  int levelToUnlock = 0;
  bool isSeventeenPlus = false;
  bool isUnlocked = false;

  void SetToUnlocked() { isUnlocked = true; }
};

class WeaponCustomizationModel : public Singleton<WeaponCustomizationModel>, public ISavable {
 public:
  std::map<WeaponCustomizationID, WeaponCustomizationInfo> allCustomizationInfo;
  std::map<WeaponCustomizationCategory, std::vector<WeaponCustomizationID>>
      customizationMenuOrder;  // by level

  WeaponCustomizationInfo* GetCustomizationInfo(WeaponCustomizationID iCustomization);
  std::vector<WeaponCustomizationInfo> GetAllCustomizationInfoFrom(WeaponCustomizationCategory iCategory);
  int GetTotalUnlocked() const;

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  void OnFirstFrame() override { LoadTable(); }

 private:
  void LoadTable();

  bool initialized = false;
  std::set<std::string> unknownSkins;  // owned, but without a row at present: kept for the next save
};
