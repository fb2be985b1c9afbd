// A picture or plain colour over the whole screen, above all cameras. Several lie one over another, the
// youngest on top.
#pragma once
#include "platform/drawing/Texture.h"
#include "platform/objects/Listed.h"

class ScreenOverlay : public Component {
 public:
  std::shared_ptr<Texture> texture;  // none: the colour alone
  Color color;
  TEMPLATE_FIELDS(Component, texture, color)

  void Draw(class Painter& painter) const;

 private:
  Listed<ScreenOverlay> listed_{*this};
};
