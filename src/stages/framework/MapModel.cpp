/*
 * Reads the table of maps on creation and answers from it which maps exist and how many are open.
 */
#include "stages/framework/MapModel.h"

#include <algorithm>

#include "core/InfoDocs.h"
#include "core/PlayerModel.h"

REGISTER_COMPONENT(MapModel);

// Worked out afresh on each call: a map that asks for 3 trophies is locked at 2 and open at 3.
bool MapInfo::isLocked() const {
  return PlayerModel::instance()->bossTrophies < badgesRequired;
}

void MapModel::OnCreate() {
  Singleton::OnCreate();
  LoadMapInfo();
}

void MapModel::LoadMapInfo() {
  allMapInfo.clear();
  const auto table = InfoDocs::GetInfoDoc("MapInfo");
  if (!table) return;
  for (const InfoDocRow& row : *table) {
    MapInfo info;
    // A row where either read fails is left out; of two rows with one MapID the first stays.
    if (row.Read("MapID", info.mapID) && row.Read("BadgesRequired", info.badgesRequired))
      allMapInfo.emplace(info.mapID, std::make_shared<MapInfo>(info));
  }
}

std::shared_ptr<MapInfo> MapModel::GetMapInfo(MapID mapID) const {
  const auto found = allMapInfo.find(mapID);
  return found == allMapInfo.end() ? nullptr : found->second;
}

int MapModel::UnlockedMapsCount() const {
  return static_cast<int>(
      std::ranges::count_if(allMapInfo, [](const auto& map) { return !map.second->isLocked(); }));
}
