// The panel beside the weapon list in which a weapon gets another skin.
#pragma once
#include "platform/objects/Component.h"
#include "weapons/framework/WeaponEnums.h"

class WeaponCustomizationPanel : public Component {
 public:
  virtual void SetWeapon(WeaponID weapon) = 0;
  virtual bool NoCustomizationChanges() const = 0;  // the chosen skin is the one that it opened with
  virtual void BoughtCustomizationThoughPanel() = 0;  // the player's own paint has been paid for with diamonds
};
