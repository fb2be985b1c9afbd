#include "platform/controls/TextFit.h"

#include <sstream>

#include "platform/objects/SceneObject.h"

REGISTER_COMPONENT(TextFit);

void TextFit::OnCreate() {
  shown = object->Get<TextRenderer>();
  if (shown) fullScale = shown->scale;
}

void TextFit::OnAfterFrame() {
  if (!shown || (shown->text == fittedText && shown->font == fittedFont)) return;
  Fit();
}

void TextFit::Fit() {
  fittedText = shown->text;
  fittedFont = shown->font;
  shown->scale = fullScale;
  while (!Fits(*shown) && shown->scale.y > 0.05f) shown->scale *= 0.96f;
}

bool TextFit::Fits(TextRenderer& tried) const {
  // Words must not be cut, so the widest one decides, too.
  tried.wrapWidth = 0;
  if (!wraps) {
    const Vec3 size = tried.EstimateBounds().Size();
    return size.x <= box.x && size.y <= box.y;
  }
  std::istringstream words(tried.text);
  for (std::string word; words >> word;) {
    if (tried.EstimateBounds(word).Size().x > box.x) return false;
  }
  tried.wrapWidth = static_cast<int>(box.x / (tried.UsedFont().TexelSize() * tried.scale.x));
  return tried.EstimateBounds().Size().y <= box.y;
}
