// The maps of the game, three stages each, as far as the rest of the game asks for them.
#pragma once
#include "core/Singleton.h"

class MapModel : public Singleton<MapModel> {
 public:
  int UnlockedMapsCount() const;  // the player's trophies open them
  int TotalMapsCount() const { return static_cast<int>(badgesRequired.size()); }

  void OnCreate() override;

 private:
  std::vector<int> badgesRequired;  // by map
};
