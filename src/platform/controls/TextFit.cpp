/*
 * Shrinks a text until it lies within a box. After each frame the text and font are compared with
 * those fitted last, and a difference starts a new fit from the scale found at creation. A change
 * of box or wraps alone has no effect until Fit runs again.
 */
#include "platform/controls/TextFit.h"

#include "platform/objects/SceneObject.h"
#include "platform/text/LineBreaks.h"
#include "platform/text/Text.h"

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
  const float pixel = tried.UsedFont().TexelSize() * tried.scale.x;
  // Rounded down, as wrapWidth counts whole texels: a box 4 wide with texels of 0.03 gives 133, so
  // words may take 3.99.
  const int wholePixels = static_cast<int>(box.x / pixel);
  std::u32string word;
  for (const char32_t character : ToCharacters(tried.text + " ")) {
    if (!IsBlank(character) && !BreaksAnywhere(character)) {
      word += character;
      continue;
    }
    if (tried.EstimateBounds(FromCharacters(word)).Size().x > static_cast<float>(wholePixels) * pixel)
      return false;
    word.clear();
  }
  tried.wrapWidth = wholePixels;
  return tried.EstimateBounds().Size().y <= box.y;
}
