#include "progression/FairyModel.h"

#include "core/InfoDocs.h"

REGISTER_COMPONENT(FairyModel);

void FairyModel::OnCreate() {
  Singleton::OnCreate();
  const auto table = InfoDocs::GetInfoDoc("FairyInfo");
  if (!table) return;
  for (const InfoDocRow& row : *table) {
    FairyBonusInfo info;
    if (!row.TryGetCell("FairyBonusID", info.fairyBonusID, true)) {
      Log::Error("FairyBonusID parsing failed at {}", TextOf(Member(row.GetRowData(), "FairyBonusID")));
      continue;
    }
    const char* failed = !row.TryGetCell("Duration", info.duration, true)     ? "Duration"
                         : !row.TryGetCell("Magnitude", info.magnitude, true) ? "Magnitude"
                         : !row.TryGetCell("Chance", info.chance, true)       ? "Chance"
                         : !row.TryGetCell("Movie", info.movie, true)         ? "Movie"
                                                                              : nullptr;
    if (failed) {
      Log::Error("{} parsing failed at {}", failed, ToName(info.fairyBonusID));
    } else {
      allFairyInfo.push_back(std::make_shared<FairyBonusInfo>(info));
    }
  }
}
