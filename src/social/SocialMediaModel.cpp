/*
 * Stores which bonuses are paid, and looks for one that is not.
 */
#include "social/SocialMediaModel.h"

REGISTER_COMPONENT(SocialMediaModel);
REGISTER_SAVABLE(SocialMediaModel);

bool SocialMediaModel::HasUnpaidBonus() const {
  return std::find(socialMediaBonuses.begin(), socialMediaBonuses.end(), 0) != socialMediaBonuses.end();
}

SaveDict SocialMediaModel::GetSaveDict() {
  SaveDict saveDict;
  saveDict.Set("socialMediaBonuses", socialMediaBonuses);
  return saveDict;
}

void SocialMediaModel::LoadSaveDict(const SaveDict& saveDict) {
  socialMediaBonuses = saveDict.GetValueOrDefault("socialMediaBonuses", socialMediaBonuses);
  // A shorter saved list such as {1, 0} becomes {1, 0, 0}; otherwise at() would throw for the last
  // type.
  socialMediaBonuses.resize(NamesIn<SocialMediaType>().size());
}
