// What the narrator has already taught the player.
#pragma once
#include "core/SaveDict.h"
#include "core/Singleton.h"

class NarratorModel : public Singleton<NarratorModel>, public ISavable {
 public:
  bool introSequenceCompleted = false;
  bool hasOpenedFavMenu = false;  // the quick bar of weapons
  bool hasUsedResetButton = false;

  void MarkIntroSequenceCompleted() { introSequenceCompleted = true; }
  void MarkFavMenuOpen() { hasOpenedFavMenu = true; }
  void MarkResetButtonUsed() { hasUsedResetButton = true; }

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
};
