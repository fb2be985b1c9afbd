// The fairy's gifts, from the table "FairyInfo".
#pragma once
#include "core/Singleton.h"
#include "progression/FairyBonusInfo.h"

class FairyModel : public Singleton<FairyModel> {
 public:
  std::vector<std::shared_ptr<FairyBonusInfo>> allFairyInfo;  // in the table's order

  void OnCreate() override;
};
