// A thing in the world that hears when a finger touches it.
#pragma once
#include "core/TouchController.h"

class TouchableObject : public Component {
 public:
  TouchEventDelegate touchEventDelegate;
  Event<> pressed;                 // a finger came down on it
  bool forceWeaponAction = false;  // a touch that began here still reaches the weapon in hand
  TEMPLATE_FIELDS(Component, forceWeaponAction)

  virtual void TouchAction(int touchIndex, TouchType touchType, const Vec3& position);
};
