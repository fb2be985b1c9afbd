/*
 * Shrinks the button while a finger holds it and turns a tap into a click, which raises Clicked
 * first and then runs the bound calls in order.
 */
#include "platform/controls/Button.h"

#include "platform/drawing/DrawnScale.h"
#include "platform/time/Clock.h"

REGISTER_COMPONENT(Button);

void Button::Click() {
  Clicked(this);
  for (const BoundCall& call : onClick) call.Run(this);
}

void Button::OnTouch(const ControlTouch& touch) {
  if (pressedScale != 1) {
    Ref<DrawnScale> scale = object->Get<DrawnScale>();
    if (!scale) scale = object->Add<DrawnScale>();
    scale->target = touch.isOver && IsPressed() ? pressedScale : 1;
  }
  Control::OnTouch(touch);
  if (touch.action != ControlAction::Tap) return;
  // Makes the button new again, so that IsTooSoon refuses a tap in the next 24 frames.
  if (!quick) newSince = Clock::FrameCount();
  Click();
}
