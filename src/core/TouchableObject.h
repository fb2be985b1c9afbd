// A thing in the world that hears when a finger touches it.
#pragma once
#include "core/TouchController.h"

class TouchableObject : public Component {
 public:
  TouchEventDelegate touchEventDelegate;
  bool forceWeaponAction = false;  // a touch that began here still reaches the weapon in hand
  TEMPLATE_FIELDS(Component, forceWeaponAction)

  // When a finger comes down on it. While it can't be pressed, the finger goes on to what lies behind.
  void WhenPressed(Component* owner, std::function<void()> press);
  void WhenPressed(Component* owner, std::function<bool()> canPress, std::function<void()> press);
  bool TakesFingers() const { return IsEnabled() && (!canPress || canPress()); }

  virtual void TouchAction(int touchIndex, TouchType touchType, const Vec3& position);

 private:
  std::function<bool()> canPress;  // none: always
  Event<> pressed;
};
