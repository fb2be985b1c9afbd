// A control to press. It shrinks a little under the finger, and clicks when a finger that did not drag is
// lifted on it. What it does may cost something, so a second tap in haste does nothing.
#pragma once
#include "platform/controls/Control.h"

class Button : public Control {
 public:
  float pressedScale = 0.93f;  // of what is drawn while it is pressed; colliders keep their size
  bool quick = false;          // for what people tap through: every tap counts
  std::vector<BoundCall> onClick;
  TEMPLATE_FIELDS(Control, pressedScale, quick, onClick)

  Event<Ref<Button>> Clicked;
  void Click();  // as a tap does

 protected:
  void OnTouch(const ControlTouch& touch) override;
};
