// One weapon in the list of the main menu.
#pragma once
#include "platform/objects/Component.h"
#include "weapons/framework/WeaponEnums.h"

class WeaponPanelItem : public Component {
 public:
  WeaponID weapon = WeaponID::None;
  void Initialize(WeaponID weaponID);  // shows that weapon as it stands now
};
