// Base of everything on the interface that answers to a finger. A control is touched through the collider on
// its object; the frontmost one takes the touch, and nothing behind it hears of it. One that is switched off
// stays in view and raises nothing.
#pragma once
#include <string>
#include <vector>

#include "platform/drawing/Camera.h"
#include "platform/objects/Event.h"
#include "platform/objects/SceneObject.h"

// What a finger does to a control.
ENUM(ControlAction, Press, Move, Drag, MovedOff, Release, ReleasedOff, Tap)

struct ControlTouch {
  ControlAction action;
  int finger;
  Vec3 position;  // in the world, as the control's camera sees it
  bool isOver;    // the finger is on the control
};

// An operation that a template binds to a control: { "target": "/Ball", "operation": "ToggleLights" }. It
// must be registered with REGISTER_OPERATION and may take the control.
struct BoundCall {
  Ref<SceneObject> target;
  std::string operation;
  RECORD_FIELDS(target, operation)

  void Run(Component* control) const;
};

class Control : public Component {
 public:
  Ref<Camera> camera;  // that sees it; none: the one that draws its layer
  TEMPLATE_FIELDS(Component, camera)

  Event<Ref<Control>, const ControlTouch&> Touched;  // the full stream
  bool IsPressed() const { return isPressed; }
  bool IsInReach() const;  // it is on, in view, and nothing covers its middle

  void OnCreate() override;  // one without a collider gets a box around its pictures
  void OnEnable() override;

 protected:
  friend class ControlTouches;
  virtual void OnTouch(const ControlTouch& touch) { Touched(this, touch); }
  int newSince = 0;  // a frame; what is new takes no tap yet

 private:
  bool isPressed = false;
};
