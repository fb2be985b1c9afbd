#include "stages/framework/MapModel.h"

#include "core/InfoDocs.h"
#include "core/PlayerModel.h"

REGISTER_COMPONENT(MapModel);

int MapModel::UnlockedMapsCount() {
  int unlocked = 0;
  const auto table = InfoDocs::GetInfoDoc("MapInfo");
  for (const InfoDocRow& row : *table) {
    int badgesRequired;
    if (row.TryGetCell("BadgesRequired", badgesRequired, true) &&
        PlayerModel::instance()->bossTrophies >= badgesRequired) {
      ++unlocked;
    }
  }
  return unlocked;
}

int MapModel::TotalMapsCount() { return InfoDocs::GetInfoDoc("MapInfo")->GetRowCount(); }
