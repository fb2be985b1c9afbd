// A picture or plain colour over the whole screen, above all cameras. Several lie one over another, the youngest on top.
#pragma once
#include "platform/drawing/Texture.h"
#include "platform/objects/Component.h"

class ScreenOverlay : public Component {
 public:
  ScreenOverlay();
  ~ScreenOverlay() override;

  std::shared_ptr<Texture> texture;  // none: the colour alone
  Color color;
  TEMPLATE_FIELDS(Component, texture, color)
};
