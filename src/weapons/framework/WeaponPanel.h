// The weapon list of the main menu.
#pragma once
#include "platform/objects/Component.h"
#include "weapons/framework/WeaponEnums.h"

class WeaponPanel : public Component {
 public:
  virtual void SetCategoryNewIcons(const std::vector<WeaponID>& newWeapons) = 0;
};
