// Hears what the player has achieved and counts it towards the objectives on offer.
#pragma once
#include "progression/ObjectiveModel.h"

class ObjectiveController : public Singleton<ObjectiveController> {
 public:
  // Whether one of the present objectives asked for it. Beginners have none.
  bool TryAndAddProgress(ObjectiveID iObjectiveID, int iProgress);
  bool TryAndSetProgress(ObjectiveID iObjectiveID, int iProgress);
};
