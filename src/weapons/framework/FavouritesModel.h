// The order of weapons in the quick bar. The bar edits the list in place.
#pragma once
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "weapons/framework/WeaponEnums.h"

class FavouritesModel : public Singleton<FavouritesModel>, public ISavable {
 public:
  std::vector<WeaponID> fullWeaponList;
  Event<> listLoaded;  // a save came later than the bar's first frame

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
};
