/*
 * Reads the fairy's gifts once, when the model is created; without the table the list stays empty
 * and nothing can be drawn.
 */
#include "progression/FairyModel.h"

#include "core/InfoDocs.h"

REGISTER_COMPONENT(FairyModel);

void FairyModel::OnCreate() {
  Singleton::OnCreate();
  const auto table = InfoDocs::GetInfoDoc("FairyInfo");
  if (!table) return;
  for (const InfoDocRow& row : *table) {
    FairyBonusInfo info;
    // A row with an unreadable cell is left out whole.
    if (row.Read("FairyBonusID", info.fairyBonusID) && row.Read("Duration", info.duration) &&
        row.Read("Magnitude", info.magnitude) && row.Read("Chance", info.chance) &&
        row.Read("Movie", info.movie)) {
      allFairyInfo.push_back(std::make_shared<FairyBonusInfo>(info));
    }
  }
}
