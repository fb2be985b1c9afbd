// The maps of the game, three stages each, as far as the rest of the game asks for them.
#pragma once
#include "core/Singleton.h"

class MapModel : public Singleton<MapModel> {
 public:
  int UnlockedMapsCount();  // that the player has the trophies for
  int TotalMapsCount();
};
