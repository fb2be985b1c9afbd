// The maps' table: what each map asks for before it opens. Nothing about it is stored; it follows from the
// trophies.
#pragma once
#include <map>

#include "core/Singleton.h"
#include "stages/framework/StageEnums.h"

struct MapInfo {
  MapID mapID = MapID::None;
  int badgesRequired = 0;  // boss trophies

  bool isLocked() const;
};

class MapModel : public Singleton<MapModel> {
 public:
  MapID lastMap = MapID::Map1;        // where the player was last; the map controller saves it
  bool isMapSelectorShowing = false;  // outlives the bar, so that the next one opens in the same place

  std::shared_ptr<MapInfo> GetMapInfo(MapID mapID) const;  // none for a map that the table lacks
  const std::map<MapID, std::shared_ptr<MapInfo>>& GetAllMapInfo() const { return allMapInfo; }
  int TotalMapsCount() const { return static_cast<int>(allMapInfo.size()); }
  int UnlockedMapsCount() const;

  void OnCreate() override;

 private:
  void LoadMapInfo();
  std::map<MapID, std::shared_ptr<MapInfo>> allMapInfo;
};
