// Swings its object about the line of sight, less and less, until it hangs still.
#pragma once
#include "platform/Platform.h"

class SinRotateScript : public Component {
 public:
  float rotateAngle = 5;              // degrees of the first swing
  float rotateTime = 1;               // seconds a swing
  float rotationDecay = 0.5f;         // each swing's share of the one before
  float stopRotateAngleRatio = 0.1f;  // a swing below this share of the first one is the last
  TEMPLATE_FIELDS(Component, rotateAngle, rotateTime, rotationDecay, stopRotateAngleRatio)

  void DoSinRotate() { DoSinRotate(rotateAngle, true); }
  // The initial swing starts from its middle.
  void DoSinRotate(float newAngle, bool initialRotation);
  void OnFrame() override;

 private:
  float currentRotateAngle = 0, timer = 0;
  Quat fromAngle{1, 0, 0, 0}, toAngle{1, 0, 0, 0};
  bool isRotating = false;
};
