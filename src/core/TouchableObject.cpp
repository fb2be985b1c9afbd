/*
 * Passes touches on to listeners and turns the start of a touch into a press. Presses add up, but
 * there is one condition for all of them, and the latest replaces the one before.
 */
#include "core/TouchableObject.h"

REGISTER_COMPONENT(TouchableObject);

void TouchableObject::WhenPressed(Component* owner, std::function<void()> press) {
  pressed.Subscribe(owner, std::move(press));
}

void TouchableObject::WhenPressed(Component* owner, std::function<bool()> canPressNow,
                                  std::function<void()> press) {
  // Once the owner is gone the condition is false, and canPressNow is no longer called.
  canPress = [listener = Ref<Component>(owner), canPressNow] { return listener && canPressNow(); };
  WhenPressed(owner, std::move(press));
}

void TouchableObject::TouchAction(int touchIndex, TouchType touchType, const Vec3& position) {
  touchEventDelegate(touchIndex, touchType, position);
  if (touchType == TouchType::Began && TakesFingers()) pressed();
}
