// A player's hand: the weapon in it, those that he has put away a moment ago, and the fingers that use them.
#pragma once
#include "core/CoreEnums.h"
#include "platform/Platform.h"

class WeaponManager;
enum class WeaponID;

class WeaponHand {
 public:
  Ref<WeaponManager> currentWeaponManager;  // none when no weapon is in hand

  void DeselectCurrentWeapon();
  // Ends what a finger does with its weapon, without a last shot.
  void Release(int touchIndex);
  // Ends whatever he does with weapons, also with those that he has put away.
  void EmptyHand();

 protected:
  // False when there is no such weapon. A new one is made ready before it is selected.
  bool TakeInHand(WeaponID weaponID, const std::function<void(WeaponManager&)>& makeReady);
  bool IsInHand(WeaponID weaponID) const;
  Ref<WeaponManager> ActiveManager(WeaponID weaponID) const;
  // The weapon that this finger began with. A finger that wasn't free, since it came down on something else,
  // has none until it is lifted, also when that thing has gone.
  Ref<WeaponManager> ManagerOf(int touchIndex, TouchType touchType, bool isFree);

  std::unordered_map<WeaponID, Ref<WeaponManager>> activeWeaponManagers;

 private:
  std::unordered_map<int, Ref<WeaponManager>> activeTouches;  // by finger
};
