/*
 * Saves and restores the narrator's flags under string keys that GetSaveDict and LoadSaveDict must
 * spell alike; a key absent from the dictionary loads as false, so its lesson counts as not yet
 * learned.
 */
#include "boss_behaviour/NarratorModel.h"

REGISTER_COMPONENT(NarratorModel);
REGISTER_SAVABLE(NarratorModel);

SaveDict NarratorModel::GetSaveDict() {
  SaveDict saveDict;
  saveDict.Set("introSequenceCompleted", introSequenceCompleted);
  saveDict.Set("hasOpenedFavMenu", hasOpenedFavMenu);
  saveDict.Set("hasUsedResetButton", hasUsedResetButton);
  return saveDict;
}

void NarratorModel::LoadSaveDict(const SaveDict& saveDict) {
  introSequenceCompleted = saveDict.GetValueOrDefault("introSequenceCompleted", false);
  hasOpenedFavMenu = saveDict.GetValueOrDefault("hasOpenedFavMenu", false);
  hasUsedResetButton = saveDict.GetValueOrDefault("hasUsedResetButton", false);
}
