// A row of up to three weapons in the list of the main menu.
#pragma once
#include <span>

#include "platform/objects/Component.h"
#include "weapons/framework/WeaponEnums.h"

class WeaponPanelRow : public Component {
 public:
  static constexpr size_t LENGTH = 3;

  void Initialize(std::span<const WeaponID> weapons);
};
