// Base of both kinds of text: breaks a text into lines, measures and draws it. All values may change at any
// time and show in the next drawing.
#pragma once
#include "platform/controls/Font.h"
#include "platform/drawing/Anchor.h"
#include "platform/drawing/Renderer.h"
#include "platform/drawing/SpriteCollection.h"

class TextRenderer : public Renderer {
 public:
  std::string text;
  std::shared_ptr<Font> font;  // none: the game's usual one
  Color color;
  Vec3 scale{1};  // of the text alone, on top of the object's
  Anchor anchor = Anchor::Center;
  int wrapWidth = 0;      // in font texels; 0 does not wrap
  float lineSpacing = 0;  // added between lines, in hundredths of a line
  TEMPLATE_FIELDS(Renderer, text, font, color, scale, anchor, wrapWidth, lineSpacing)

  const Font& UsedFont() const;
  // The room that any text would take here, wrapped and at the present scale, in the object's own axes.
  // Cheap.
  Bounds EstimateBounds(const std::string& anyText) const;
  Bounds EstimateBounds() const { return EstimateBounds(text); }
  std::string WrappedText() const;  // with a line feed at each break
  int LineCount() const;
  Vec3 WorldEnd() const;  // behind the last character, at half its height

  Bounds WorldBounds() const override;
  void Draw(Painter& painter) const override;

 protected:
  // A text without its marks: characters with a colour each, and pictures among them.
  struct Character {
    char32_t code;
    Color color;  // multiplied with the text's
    int sprite = 0;
  };
  virtual std::vector<Character> Read(const std::string& marked) const = 0;
  virtual const SpriteCollection* Pictures() const { return nullptr; }

 private:
  struct Line {
    size_t begin, end;
    float width;
  };
  std::vector<Line> Lines(const std::vector<Character>& characters) const;
  float WidthOf(const Character& character) const;
  Bounds BoundsOf(const std::vector<Line>& lines) const;

  mutable float lastSize = 0;  // of its letters on the screen, in pixels
};
