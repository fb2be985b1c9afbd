// A typeface as texts draw it: its font files, its weight, its outline and its colours. Read from a file like
// resources/Font/FontRobotoWhitedata.json:
//
//   { "faces": ["NotoSans-Bold", "DroidSansFallbackFull"], "size": 32, "weight": 0.02, "outline": 0.07,
//     "outlineColor": "20182c", "colors": ["ffffff", "d8e4ff"] }
//
// Characters that the first face lacks come from the next one. Weight and outline are fractions of the size;
// two colours run from the top of a letter to its foot.
#pragma once
#include <memory>
#include <string>

#include "platform/drawing/SpriteCollection.h"
#include "platform/maths/Color.h"

// One character, ready to draw at one size: rectangles in texels around the point on the line where it
// begins.
struct Glyph {
  AtlasPlace fill, outline;
  Vec2 fillLow{0}, fillHigh{0}, outlineLow{0}, outlineHigh{0};
};

class Font {
 public:
  static std::shared_ptr<Font> Load(const std::string& path);
  static std::shared_ptr<Font> Usual();  // of texts that name none
  ~Font();

  // A texel is the unit of character widths, line heights and wrap widths.
  float TexelSize() const { return texelSize; }  // in world units, at scale 1
  float Size() const { return size; }
  float LineHeight() const { return lineHeight; }
  float Ascent() const { return ascent; }  // from a line's top down to the feet of its letters
  float CharacterWidth(char32_t character) const;
  bool HasCharacter(char32_t character) const;
  const Color& OutlineColor() const { return outlineColor; }

  // None for a blank, and for a character that no face has.
  const Glyph* GlyphOf(char32_t character, int pixelSize) const;

 private:
  struct Files;
  Font();

  float texelSize = 1 / SpriteCollection::PIXELS_PER_UNIT;
  float size = 32, lineHeight = 32, ascent = 24;
  float weight = 0, outline = 0;
  Color outlineColor{0, 0, 0}, topColor, footColor;
  std::unique_ptr<Files> files;
};
