#include "weapons/framework/WeaponController.h"

#include "core/GameController.h"
#include "core/TouchableObject.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/framework/WeaponScript.h"

REGISTER_COMPONENT(WeaponController);
REGISTER_COMPONENT(UnregisterWeaponHelper);
REGISTER_SAVABLE(WeaponController);

namespace {
std::string ManagerPath(WeaponID weaponID) {
  return "Prefabs/Weapons/" + ToName(weaponID) + "WeaponManagerPrefab";
}

void EndObject(Ref<SceneObject> object) {
  if (Ref<WeaponScript> weapon = object->Get<WeaponScript>()) {
    weapon->DestroyWeapon();
  } else {
    World::Destroy(object);
  }
}
}  // namespace

void WeaponController::OnCreate() {
  Singleton::OnCreate();
  GameController::instance()->GameStateUpdatedDelegate.Subscribe(this,
                                                                 &WeaponController::GameStateUpdatedHandler);
  GameController::instance()->WeaponLevelChangedDelegate.Subscribe(
      this, &WeaponController::WeaponLevelChangedHandler);
  WeaponModel::instance()->weaponCustomizationChangedDelegate.Subscribe(
      this, &WeaponController::WeaponCustomizationChangedHandler);
}

Ref<WeaponManager> WeaponController::ActiveManager(WeaponID weaponID) const {
  auto found = activeWeaponManagers.find(weaponID);
  return found == activeWeaponManagers.end() ? nullptr : found->second;
}

void WeaponController::SelectWeapon(WeaponID weaponID) {
  if (GameController::instance()->currentGameState != GameState::InGame) return;
  if (currentWeaponManager && currentWeaponManager->weaponID == weaponID) {
    currentWeaponManager->ReselectWeapon();
    return;
  }
  DeselectCurrentWeapon();
  if (weaponID == WeaponID::None) return;
  if (Ref<WeaponManager> manager = ActiveManager(weaponID)) {
    currentWeaponManager = manager;
    manager->ReselectWeapon();
  } else {
    MakeManager(weaponID);
    if (!currentWeaponManager) return;
  }
  lastSelectedWeapon = weaponID;
  if (!IsFavouriteWeapon(weaponID)) recentlyUsedWeapons.Enqueue(weaponID);
  GameController::instance()->WeaponChangedDelegate(weaponID);
}

void WeaponController::MakeManager(WeaponID weaponID) {
  const Ref<SceneObject> prefab = GetWeaponManagerPrefab(weaponID);
  if (!prefab) {
    Log::Error("<{}> weapon manager prefab not found", ToName(weaponID));
    return;
  }
  currentWeaponManager = World::Copy(prefab)->Get<WeaponManager>();
  if (!currentWeaponManager) {
    Log::Debug("<{}> weapon manager script not found", ToName(weaponID));
    return;
  }
  activeWeaponManagers[weaponID] = currentWeaponManager;
  currentWeaponManager->SetWeaponLevel(ToInt(WeaponModel::instance()->GetWeaponLevel(weaponID)));
  currentWeaponManager->ApplyCustomization(WeaponModel::instance()->GetCustomization(weaponID));
  currentWeaponManager->SelectWeapon();
}

void WeaponController::DeselectCurrentWeapon() {
  if (currentWeaponManager) currentWeaponManager->DeselectWeapon();
  currentWeaponManager = nullptr;
}

Ref<SceneObject> WeaponController::GetWeaponManagerPrefab(WeaponID weaponID) {
  return Templates::Load(ManagerPath(weaponID));
}

bool WeaponController::HasWeaponManagerPrefab(WeaponID weaponID) {
  return Templates::Exists(ManagerPath(weaponID));
}

void WeaponController::TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                                   const Vec3& position) {
  if (touchType == TouchType::Began) activeTouches[touchIndex] = currentWeaponManager;
  const Ref<WeaponManager> manager = activeTouches[touchIndex];
  if (!manager) return;
  if (manager->forceTouchAction || !touchedObject || touchedObject->forceWeaponAction) {
    manager->TouchAction(touchedObject, touchIndex, touchType, {position.x, position.y, 0});
  }
}

void WeaponController::RegisterWeapon(Ref<SceneObject> weaponGO) {
  if (!weaponGO) return;
  const Ref<WeaponScript> weapon = weaponGO->Get<WeaponScript>();
  if (!weapon) {
    RegisterMiscGO(weaponGO);
  } else if (weapon->autoDestroyTime > 0) {
    RegisterTemporaryWeaponGO(weaponGO);
  } else {
    RegisterPermanentWeaponGO(weaponGO);
  }
}

void WeaponController::RegisterMiscGO(Ref<SceneObject> object) {
  if (allMiscGOs.Add(object, EndObject) && !object->Get<UnregisterWeaponHelper>()) {
    object->Add<UnregisterWeaponHelper>();
  }
}

void WeaponController::RegisterTemporaryWeaponGO(Ref<SceneObject> object) {
  allTemporaryWeapons.Add(object, EndObject);
}

void WeaponController::RegisterPermanentWeaponGO(Ref<SceneObject> object) {
  allPermanentWeapons.Add(object, EndObject);
}

void WeaponController::UnregisterWeapon(Ref<SceneObject> weaponGO) {
  // Its lifetime may have changed since it was registered, so it can be in any of them.
  allMiscGOs.Remove(weaponGO) || allTemporaryWeapons.Remove(weaponGO) || allPermanentWeapons.Remove(weaponGO);
}

void WeaponController::ResetWeapons() {
  for (ObjectRegistry* registry : {&allPermanentWeapons, &allTemporaryWeapons, &allMiscGOs}) {
    DestroyAllWeaponsInArray(registry->TakeAll());
  }
}

void WeaponController::DestroyAllWeaponsInArray(const std::vector<Ref<SceneObject>>& objects) {
  for (const auto& object : objects) {
    if (object) EndObject(object);
  }
}

void WeaponController::ShrinkRecentWeapons() {
  recentlyUsedWeapons.Resize(MAX_FAVOURITE_WEAPONS - static_cast<int>(favouriteWeapons.Count()));
}

void WeaponController::AddFavouriteWeapon(WeaponID weapon) {
  if (IsFavouriteWeapon(weapon)) return;
  favouriteWeapons.Enqueue(weapon);
  recentlyUsedWeapons.Remove(weapon);
  ShrinkRecentWeapons();
  GameController::instance()->WeaponAddedToFavouriteDelegate(weapon);
}

void WeaponController::RemoveFavouriteWeapon(WeaponID weapon) {
  if (!IsFavouriteWeapon(weapon)) return;
  favouriteWeapons.Remove(weapon);
  ShrinkRecentWeapons();
  GameController::instance()->WeaponRemoveFromFavouriteDelegate(weapon);
}

SaveDict WeaponController::GetSaveDict() {
  const auto numbers = [](const FixedSizeUniqueQueue<WeaponID>& weapons) {
    std::vector<int> list;
    for (const WeaponID weapon : weapons) list.push_back(ToInt(weapon));
    return list;
  };
  SaveDict saveDict;
  saveDict.Set("favWeapons", numbers(favouriteWeapons));
  saveDict.Set("recWeapons", numbers(recentlyUsedWeapons));
  saveDict.Set("lastSelectedWeapon", ToInt(lastSelectedWeapon));
  return saveDict;
}

void WeaponController::LoadSaveDict(const SaveDict& saveDict) {
  const auto queue = [&](const char* key) {
    std::vector<WeaponID> weapons;
    for (const int number : saveDict.GetValueOrEmpty<std::vector<int>>(key)) {
      weapons.push_back(static_cast<WeaponID>(number));
    }
    return FixedSizeUniqueQueue<WeaponID>(weapons, MAX_FAVOURITE_WEAPONS);
  };
  favouriteWeapons = queue("favWeapons");
  recentlyUsedWeapons = queue("recWeapons");
  lastSelectedWeapon = static_cast<WeaponID>(saveDict.GetValueOrDefault("lastSelectedWeapon", 0));
}

void WeaponController::GameStateUpdatedHandler(GameState newGameState) {
  if (newGameState == GameState::InGame) {
    SelectWeapon(lastSelectedWeapon);
  } else if (newGameState == GameState::Map) {
    ResetWeapons();
    DeselectCurrentWeapon();
  }
}

void WeaponController::WeaponLevelChangedHandler(WeaponID weaponID, WeaponLevel weaponLevel) {
  if (Ref<WeaponManager> manager = ActiveManager(weaponID)) manager->SetWeaponLevel(ToInt(weaponLevel));
}

void WeaponController::WeaponCustomizationChangedHandler(WeaponID weaponID,
                                                         WeaponCustomizationID customizationID) {
  if (Ref<WeaponManager> manager = ActiveManager(weaponID)) manager->ApplyCustomization(customizationID);
}

void UnregisterWeaponHelper::OnDestroy() {
  if (Ref<WeaponController> controller = WeaponController::instance()) controller->UnregisterWeapon(object);
}
