// A typeface as a text draws it: the font files it is made of, its weight and its outline. Read from a file like
// resources/Font/FontRobotoWhitedata.json; characters that its first face lacks come from the next.
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "platform/maths/Color.h"

class Font {
 public:
  static std::shared_ptr<Font> Load(const std::string& path);
  ~Font();

  // A texel is the unit of character widths, line heights and wrap widths.
  float TexelSize() const { return texelSize; }  // in world units, at scale 1
  float LineHeight() const { return lineHeight; }
  float CharacterWidth(char32_t character) const;
  bool HasCharacter(char32_t character) const;

  // For drawing: how one character looks, made at first use.
  struct Glyph;
  const Glyph& GlyphOf(char32_t character) const;

 private:
  struct Faces;
  Font();

  float texelSize = 1, lineHeight = 1;
  std::unique_ptr<Faces> faces;
};
