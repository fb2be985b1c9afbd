#include "boss/HeadMaskScript.h"

REGISTER_COMPONENT(HeadMaskScript);

void HeadMaskScript::OnEnable() {
  pictures->size = size;
  pictures->center = center;
  pictures->SetEnabled(true);
}

void HeadMaskScript::OnDisable() {
  if (pictures) pictures->SetEnabled(false);
}
