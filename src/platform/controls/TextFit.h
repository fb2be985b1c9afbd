// Keeps the text beside it within a box: wraps it, and makes it smaller while it is too long. So one template
// serves every language.
#pragma once
#include "platform/controls/TextRenderer.h"

class TextFit : public Component {
 public:
  Vec2 box{4, 1};      // in the object's own axes
  bool wraps = false;  // otherwise it stays on one line
  TEMPLATE_FIELDS(Component, box, wraps)

  void OnCreate() override;
  void OnAfterFrame() override;
  void Fit();

 private:
  bool Fits(TextRenderer& shown) const;

  Ref<TextRenderer> shown;
  Vec3 fullScale{1};
  std::string fittedText;
  std::shared_ptr<Font> fittedFont;
};
