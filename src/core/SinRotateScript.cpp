/*
 * Turns the object along a sine curve to one angle after another, each on the other side and
 * smaller, until a last swing ends at 0.
 */
#include "core/SinRotateScript.h"

REGISTER_COMPONENT(SinRotateScript);

void SinRotateScript::DoSinRotate(float newAngle, bool initialRotation) {
  currentRotateAngle = newAngle;
  fromAngle = object->LocalRotation();
  toAngle = Roll(newAngle);
  timer = initialRotation ? rotateTime / 2 : 0;
  isRotating = true;
}

void SinRotateScript::OnFrame() {
  if (!isRotating) return;
  timer += Clock::FrameTime();
  const float way = (std::sin(PI * (timer / std::abs(rotateTime) - 0.5f)) + 1) / 2;
  object->SetLocalRotation(Slerp(fromAngle, toAngle, way));
  if (timer < rotateTime) return;
  if (currentRotateAngle == 0) {
    isRotating = false;
    return;
  }
  float next = std::abs(currentRotateAngle) * rotationDecay;
  // With the defaults the angles are 5, -2.5, 1.25, -0.625 and 0, since 0.3125 is below 0.5.
  if (next <= std::abs(rotateAngle * stopRotateAngleRatio)) next = 0;
  DoSinRotate(currentRotateAngle > 0 ? -next : next, false);
}
