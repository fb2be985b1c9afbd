#include "core/TouchableObject.h"

REGISTER_COMPONENT(TouchableObject);

void TouchableObject::TouchAction(int touchIndex, TouchType touchType, const Vec3& position) {
  touchEventDelegate(touchIndex, touchType, position);
  if (touchType == TouchType::Began) pressed();
}
