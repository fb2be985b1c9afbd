// The panel beside the weapon list in which a weapon is put together from its parts.
#pragma once
#include "platform/objects/Component.h"
#include "weapons/framework/WeaponEnums.h"

class AssemblyPanel : public Component {
 public:
  // The action refreshes the timer in the weapon list.
  virtual void Initialize(WeaponID weapon, std::function<void()> updateAssemblyTimerAction) = 0;
  virtual void InitializeSpeedUp(WeaponID weapon, int64_t assemblyEndTime,
                                 std::function<void()> updateAssemblyTimerAction) = 0;
};
