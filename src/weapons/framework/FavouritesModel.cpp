/*
 * Saves and restores the quick bar's order; listeners are told only after the loaded list is in
 * place.
 */
#include "weapons/framework/FavouritesModel.h"

REGISTER_COMPONENT(FavouritesModel);
REGISTER_SAVABLE(FavouritesModel);

SaveDict FavouritesModel::GetSaveDict() {
  SaveDict saveDict;
  saveDict.Set("favouriteWeaponList", fullWeaponList);
  return saveDict;
}

void FavouritesModel::LoadSaveDict(const SaveDict& saveDict) {
  fullWeaponList = saveDict.GetValueOrEmpty<std::vector<WeaponID>>("favouriteWeaponList");
  listLoaded();
}
