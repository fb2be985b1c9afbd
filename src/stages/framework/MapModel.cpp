#include "stages/framework/MapModel.h"

#include "core/InfoDocs.h"
#include "core/PlayerModel.h"

REGISTER_COMPONENT(MapModel);

void MapModel::OnCreate() {
  Singleton::OnCreate();
  auto table = InfoDocs::GetInfoDoc("MapInfo");
  if (!table) return;
  for (const InfoDocRow& row : *table) {
    int badges = 0;
    if (row.TryGetCell("BadgesRequired", badges, true)) badgesRequired.push_back(badges);
  }
}

int MapModel::UnlockedMapsCount() const {
  const int trophies = PlayerModel::instance()->bossTrophies;
  return static_cast<int>(std::count_if(badgesRequired.begin(), badgesRequired.end(),
                                        [trophies](int badges) { return badges <= trophies; }));
}
