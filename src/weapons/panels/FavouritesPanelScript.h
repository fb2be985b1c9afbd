// The quick bar: a strip at the edge of the screen with the player's favourite weapons, then the recently
// used ones, the newest first. It shows the list that FavouritesModel keeps, and keeps it in order.
#pragma once
#include "platform/Platform.h"
#include "weapons/framework/WeaponEnums.h"

class FavouriteListItemScript;

class FavouritesPanelScript : public Component {
 public:
  static inline const Vec3 MOVE_IN_POS{-1.39f, -1.86f, 2}, MOVE_OUT_POS{0, -1.86f, 2};

  Ref<ScrollList> scrollList;
  Ref<SceneObject> listItemPrefab;
  TEMPLATE_FIELDS(Component, scrollList, listItemPrefab)

  bool isMovedIn = false;
  std::unordered_map<WeaponID, Ref<FavouriteListItemScript>> weaponListCache;  // the icons in the bar

  void ToggleFavouritesPanel();
  void PopulateFavouritesList();

  void OnCreate() override { object->SetLocalPosition(MOVE_OUT_POS); }
  void OnFirstFrame() override;

 private:
  void WeaponChanged(WeaponID weapon) { UpdateWeaponPosition(weapon); }
  void UpdateWeaponPosition(WeaponID weapon);
  void CatchUp();
  Ref<FavouriteListItemScript> MakeIcon(WeaponID weapon);
  void Insert(int index, Ref<FavouriteListItemScript> icon);
  void Remove(int index);
};
