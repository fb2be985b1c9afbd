// The weapon in hand, the fingers that use it, the player's favourites, and the caps on what weapons leave
// lying about.
#pragma once
#include "core/CoreEnums.h"
#include "core/FixedSizeUniqueQueue.h"
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "platform/physics/Physics.h"
#include "weapons/framework/ObjectRegistry.h"
#include "weapons/framework/WeaponHand.h"

class TouchableObject;
enum class WeaponID;
enum class WeaponLevel;
enum class WeaponCustomizationID;

class WeaponController : public Singleton<WeaponController>, public ISavable, public WeaponHand {
 public:
  static constexpr int MAX_FAVOURITE_WEAPONS = 12;  // together with the recently used ones

  WeaponID lastSelectedWeapon{};
  FixedSizeUniqueQueue<WeaponID> recentlyUsedWeapons{
      MAX_FAVOURITE_WEAPONS};                                              // newest first, without favourites
  FixedSizeUniqueQueue<WeaponID> favouriteWeapons{MAX_FAVOURITE_WEAPONS};  // newest first
  PhysicsSurface itemDropMaterial{0.6f, 0.3f};                             // the skin of what weapons drop
  TEMPLATE_FIELDS(Singleton<WeaponController>, itemDropMaterial)

  int laidWeapons = 0;  // so far; each lies before the last

  void SelectWeapon(WeaponID weaponID);
  static Ref<SceneObject> GetWeaponManagerPrefab(WeaponID weaponID);
  static bool HasWeaponManagerPrefab(WeaponID weaponID);  // without it a weapon is only a row in a table
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position);

  // Everything that weapons make is registered, so that the oldest goes when there is too much.
  void RegisterWeapon(Ref<SceneObject> weaponGO);
  void RegisterMiscGO(Ref<SceneObject> object);
  void RegisterTemporaryWeaponGO(Ref<SceneObject> object);
  void RegisterPermanentWeaponGO(Ref<SceneObject> object);
  void UnregisterWeapon(Ref<SceneObject> weaponGO);
  void ResetWeapons();
  void EndAllWeapons();  // in his hand, too
  static void DestroyAllWeaponsInArray(const std::vector<Ref<SceneObject>>& objects);

  void AddFavouriteWeapon(WeaponID weapon);
  void RemoveFavouriteWeapon(WeaponID weapon);
  bool IsFavouriteWeapon(WeaponID weapon) const { return favouriteWeapons.Contains(weapon); }
  const FixedSizeUniqueQueue<WeaponID>& GetFavouriteWeapons() const { return favouriteWeapons; }
  const FixedSizeUniqueQueue<WeaponID>& GetRecentlyUsedWeapons() const { return recentlyUsedWeapons; }

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;

  void OnCreate() override;
  void OnFirstFrame() override { SelectWeapon(lastSelectedWeapon); }

 private:
  void WeaponLevelChangedHandler(WeaponID weaponID, WeaponLevel weaponLevel);
  void WeaponCustomizationChangedHandler(WeaponID weaponID, WeaponCustomizationID customizationID);
  void ShrinkRecentWeapons();

  ObjectRegistry allMiscGOs{100};
  ObjectRegistry allTemporaryWeapons{50};
  ObjectRegistry allPermanentWeapons{20};
};

// Takes its object out of the registries when it is recycled or destroyed.
class UnregisterWeaponHelper : public Component {
 public:
  void OnDestroy() override;
};
