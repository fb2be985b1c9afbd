// A control to press. It shrinks a little under the finger, and clicks when a finger that did not drag is
// lifted on it.
#pragma once
#include "platform/controls/Control.h"

class Button : public Control {
 public:
  float pressedScale = 0.93f;  // of what is drawn while it is pressed; colliders keep their size
  std::vector<BoundCall> onClick;
  TEMPLATE_FIELDS(Control, pressedScale, onClick)

  Event<Ref<Button>> Clicked;
  void Click();  // as a tap does

 protected:
  void OnTouch(const ControlTouch& touch) override;
};
