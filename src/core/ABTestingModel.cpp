/*
 * Finds the player's group for a test and keeps it in the save data. A saved group wins; otherwise
 * the group comes from a hash of the advertising ID, or from chance when there is no such ID.
 */
#include "core/ABTestingModel.h"

#include "core/CryptoController.h"
#include "platform/Platform.h"
#include "server/AccountModel.h"

REGISTER_COMPONENT(ABTestingModel);
REGISTER_SAVABLE(ABTestingModel);

// The keys must cover every group that SkinABTestingData can yield, 0 to 5 for its 6 groups.
const std::map<int, std::string> SkinABTestingData::GroupToSkinDict{
    {0, "DozOffice"}, {1, "DozToy1"}, {2, "DozRobo2"}, {3, "DozZombie1"}, {4, "DozPlush4"}, {5, "DozPlush1"}};

int ABTestingModel::GetTestGroupIndex(ABTest abTest) {
  if (auto saved = savedTestGroupIndexes.find(abTest); saved != savedTestGroupIndexes.end())
    return saved->second;
  const auto data = allABTestingData.find(abTest);
  if (data == allABTestingData.end()) {
    Log::Error("{} missing from allABTestingData", ToName(abTest));
    return -1;
  }
  const std::string id = AccountModel::GetAdvertisingID();
  // A random group cannot be worked out again, so it lasts only through the saved map.
  const int group = id == AccountModel::NO_AD_ID
                        ? Random::Range(0, static_cast<int>(data->second.NumTestGroups))
                        : ComputeABTestGroup(data->second, id);
  savedTestGroupIndexes[abTest] = group;
  return group;
}

int ABTestingModel::ComputeABTestGroup(const ABTestingData& abTestingData,
                                       const std::string& playerIdentifier) {
  const std::string digest = CryptoController::HashMD5(abTestingData.Salt + playerIdentifier);
  // The last 8 hex digits make a 32-bit number. A digest ending in 0000000a gives 10, and 10 % 6
  // is group 4. A new salt or number of groups changes the result.
  return static_cast<int>(std::stoul(digest.substr(digest.size() - 8), nullptr, 16) %
                          abTestingData.NumTestGroups);
}

SaveDict ABTestingModel::GetSaveDict() {
  SaveDict saveDict;
  saveDict.Set("savedTestGroupIndexes", savedTestGroupIndexes);
  return saveDict;
}

void ABTestingModel::LoadSaveDict(const SaveDict& saveDict) {
  // The present map is the default, so a save without this key changes nothing.
  savedTestGroupIndexes = saveDict.GetValueOrDefault("savedTestGroupIndexes", savedTestGroupIndexes);
}
