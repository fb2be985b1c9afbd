/*
 * Enabling clips the head's pictures to a given area and lowers them by sink; disabling reverses
 * both.
 */
#include "boss/HeadMaskScript.h"

#include "platform/objects/Placing.h"

REGISTER_COMPONENT(HeadMaskScript);

void HeadMaskScript::OnEnable() {
  pictures->size = size;
  pictures->center = center;
  pictures->SetEnabled(true);
  // Kept before the move: a height of 1 with a sink of 0.3 becomes 0.7, and OnDisable returns it
  // to 1.
  height = pictures->object->LocalPosition().y;
  SetLocalY(pictures->object, height - sink);
}

void HeadMaskScript::OnDisable() {
  if (!pictures) return;
  pictures->SetEnabled(false);
  SetLocalY(pictures->object, height);  // their depth may have changed meanwhile
}
