// What the narrator has already taught the player.
#pragma once
#include "core/SaveDict.h"
#include "core/Singleton.h"

class NarratorModel : public Singleton<NarratorModel>, public ISavable {
 public:
  bool introSequenceCompleted = false;

  void MarkIntroSequenceCompleted() { introSequenceCompleted = true; }

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
};
