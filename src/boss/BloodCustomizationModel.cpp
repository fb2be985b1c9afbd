/*
 * Keeps a table of blood kinds with their price and whether they are unlocked, and carries it
 * through the save. Loading takes the saved table first and then fills its gaps from the built-in
 * list, so progress outlives newly added kinds.
 */
#include "boss/BloodCustomizationModel.h"

#include "weapons/framework/WeaponEnums.h"

REGISTER_COMPONENT(BloodCustomizationModel);
REGISTER_SAVABLE(BloodCustomizationModel);

void to_json(Json& json, const BloodCustomizationInfo& info) {
  json = {{"bloodID", ToJson(info.bloodID)},
          {"unlockPrice", info.unlockPrice},
          {"isUnlocked", info.isUnlocked},
          {"unlockType", ToJson(info.unlockType)}};
}

void from_json(const Json& json, BloodCustomizationInfo& info) {
  // Every key must be there: at() throws on a missing one.
  info.bloodID = FromJson<BloodID>(json.at("bloodID"));
  info.unlockPrice = FromJson<int>(json.at("unlockPrice"));
  info.isUnlocked = FromJson<bool>(json.at("isUnlocked"));
  info.unlockType = FromJson<CustomizationUnlockType>(json.at("unlockType"));
}

void BloodCustomizationModel::InitBloodCustomizations() {
  using Unlock = CustomizationUnlockType;
  const BloodCustomizationInfo kinds[] = {
      {BloodID::None, 0, Unlock::None, true},  {BloodID::Red, 0, Unlock::Coin, true},
      {BloodID::Black, 0, Unlock::None, true}, {BloodID::Zombie, 200, Unlock::Diamond, false},
      {BloodID::Gear, 0, Unlock::None, true},  {BloodID::Rainbow, 200, Unlock::Diamond, false},
  };
  // emplace leaves an existing entry alone, so a Zombie saved as unlocked is not locked again. A
  // saved price also wins over the one in this list.
  for (const auto& kind : kinds) bloodCustomizationInfo.emplace(kind.bloodID, kind);
}

SaveDict BloodCustomizationModel::GetSaveDict() {
  SaveDict saveDict;
  saveDict.Set("bloodCustomizations", bloodCustomizationInfo);
  return saveDict;
}

void BloodCustomizationModel::LoadSaveDict(const SaveDict& iSaveDict) {
  bloodCustomizationInfo =
      iSaveDict.GetValueOrEmpty<std::map<BloodID, BloodCustomizationInfo>>("bloodCustomizations");
  // Must follow the assignment, which replaces the whole map; with no saved table this gives all
  // the defaults.
  InitBloodCustomizations();
}
