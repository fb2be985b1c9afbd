// Two plain ways for an object to go by itself. AutoDestroyObject knows more of them.
#pragma once
#include "platform/Platform.h"

// So many seconds after its first frame.
class DestroyThisTimed : public Component {
 public:
  float DestroyTime = 5;
  TEMPLATE_FIELDS(Component, DestroyTime)

  void DestroyThis() { World::Destroy(object); }
  void OnFirstFrame() override { CallLater(CALL(DestroyThis), DestroyTime); }
};

// Soon after another one has gone.
class DestroyListener : public Component {
 public:
  Ref<SceneObject> observedComponent;
  float checkFrequency = 1;  // seconds between two looks
  TEMPLATE_FIELDS(Component, observedComponent, checkFrequency)

  void Check() {
    if (!observedComponent) World::Destroy(object);
  }
  void OnFirstFrame() override { CallRepeatedly(CALL(Check), 0, checkFrequency); }
};
