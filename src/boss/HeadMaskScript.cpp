#include "boss/HeadMaskScript.h"

REGISTER_COMPONENT(HeadMaskScript);

void HeadMaskScript::OnEnable() {
  pictures->size = size;
  pictures->center = center;
  pictures->SetEnabled(true);
  rest = pictures->object->LocalPosition();
  pictures->object->SetLocalPosition(rest - Vec3(0, sink, 0));
}

void HeadMaskScript::OnDisable() {
  if (!pictures) return;
  pictures->SetEnabled(false);
  pictures->object->SetLocalPosition(rest);
}
