// While its object is switched on, only a part of a boss's head shows: the rest has been cut off.
#pragma once
#include "platform/Platform.h"
#include "platform/drawing/ClipArea.h"

class HeadMaskScript : public Component {
 public:
  Ref<ClipArea> pictures;  // of the head
  Vec2 size{1}, center{0};
  float sink = 0;  // so far it drops, onto his neck
  TEMPLATE_FIELDS(Component, pictures, size, center, sink)

  void OnEnable() override;
  void OnDisable() override;

 private:
  float height = 0;  // of the pictures on a whole head
};
