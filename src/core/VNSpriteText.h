// A text with one number for its size.
#pragma once
#include "platform/controls/TextMesh.h"

class VNSpriteText : public TextMesh {
 public:
  float size = 1;
  TEMPLATE_FIELDS(TextMesh, size)

  void SetSize(float iSize) {
    size = iSize;
    scale = Vec3(size);
  }
  void OnCreate() override { SetSize(size); }
};
