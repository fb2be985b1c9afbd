/*
 * Breaks a text into lines, measures it and draws it. Read, which each kind of text supplies,
 * turns the marked text into characters; Lines divides these into ranges with their widths in font
 * texels; BoundsOf makes of the lines a box in the object's axes, placed by the anchor. Measuring
 * and drawing go this way anew on each call and keep no layout, so a changed field needs no
 * notice. Only lastSize is carried from one drawing to the next.
 */
#include "platform/controls/TextRenderer.h"

#include "platform/drawing/Atlas.h"
#include "platform/drawing/Painter.h"
#include "platform/text/LineBreaks.h"
#include "platform/text/Text.h"

namespace {
// Dark letters are read without a dark outline, which would only clog them.
float OutlineStrength(const Color& letter) {
  // Full strength is reached at a brightness of about 0.52. Pure red comes to 0.3 and gets no
  // outline, pure green to 0.6 and gets all of it.
  const float brightness = 0.3f * letter.r + 0.6f * letter.g + 0.1f * letter.b;
  return std::clamp((brightness - 0.35f) * 6, 0.0f, 1.0f);
}
}  // namespace

const Font& TextRenderer::UsedFont() const {
  if (font) return *font;
  if (!Font::Usual()) throw std::runtime_error("there is no font");
  return *Font::Usual();
}

float TextRenderer::WidthOf(const Character& character) const {
  const Font& used = UsedFont();
  if (!character.sprite) return used.CharacterWidth(character.code);
  // A picture is as high as a line and keeps its proportions: 64 by 32 pixels at a line height of
  // 50 are 100 wide. A class whose Read sets sprite must also override Pictures, which returns
  // null here.
  const Vec2 pixels = Pictures()->PixelSize(character.sprite);
  return used.LineHeight() * pixels.x / std::max(pixels.y, 1.0f);
}

std::vector<TextRenderer::Line> TextRenderer::Lines(const std::vector<Character>& characters) const {
  std::vector<Line> lines;
  if (characters.empty()) return lines;
  Line line{0, 0, 0};
  size_t lastBreak = 0;  // where the line could end, and how wide it is up to there
  float widthAtBreak = 0;
  const auto finish = [&](size_t end, float width, size_t next) {
    lines.push_back({line.begin, end, width});
    line = {next, next, 0};
    lastBreak = next;
  };
  for (size_t i = 0; i < characters.size(); ++i) {
    const char32_t code = characters[i].code;
    if (code == U'\n') {
      finish(i, line.width, i + 1);
      continue;
    }
    const bool mayBreak = i > line.begin && (characters[i - 1].code == U' ' || BreaksAnywhere(code)) &&
                          code != U' ' && !StaysWithTheOneBefore(code);
    if (mayBreak) {
      lastBreak = i;
      widthAtBreak = line.width;
    }
    const float width = WidthOf(characters[i]);
    // A space may hang over the edge, so that none begins a wrapped line. The first character of a
    // line is accepted at any width, or an empty line would come before it.
    if (wrapWidth > 0 && code != U' ' && i > line.begin &&
        line.width + width > static_cast<float>(wrapWidth)) {
      const size_t end = lastBreak > line.begin ? lastBreak : i;  // a word wider than the line is cut
      finish(end, end == i && lastBreak <= line.begin ? line.width : widthAtBreak, end);
      // The characters after the break move to the new line. With a wrapWidth of 10 and characters
      // 1 wide, "aaaa bbbbbbb" overflows at the sixth b: the first line ends with its space at 5,
      // and the five b's already passed are measured again here.
      for (size_t j = end; j < i; ++j) line.width += WidthOf(characters[j]);
    }
    line.width += width;
  }
  finish(characters.size(), line.width, characters.size());
  return lines;
}

Bounds TextRenderer::BoundsOf(const std::vector<Line>& lines) const {
  if (lines.empty()) return {};
  const Font& used = UsedFont();
  float width = 0;
  for (const Line& line : lines) width = std::max(width, line.width);
  // Spacing counts between lines only: three lines with a lineSpacing of 20 are 1 + 2 * 1.2 = 3.4
  // lines high.
  const float height =
      used.LineHeight() * (1 + static_cast<float>(lines.size() - 1) * (1 + lineSpacing / 100));
  const Vec2 size = Vec2(width, height) * used.TexelSize() * Vec2(scale);
  // A negative scale mirrors the text and makes size negative, so the corners are sorted
  // afterwards.
  const Vec2 low = -FractionOf(anchor) * size;
  return {Vec3(glm::min(low, low + size), 0), Vec3(glm::max(low, low + size), 0)};
}

Bounds TextRenderer::EstimateBounds(const std::string& anyText) const {
  return BoundsOf(Lines(Read(anyText)));
}

std::string TextRenderer::WrappedText() const {
  const auto characters = Read(text);
  std::u32string wrapped;
  for (const Line& line : Lines(characters)) {
    if (line.begin > 0) wrapped += U'\n';
    for (size_t i = line.begin; i < line.end; ++i) wrapped += characters[i].code;
  }
  return FromCharacters(wrapped);
}

int TextRenderer::LineCount() const {
  return static_cast<int>(Lines(Read(text)).size());
}

Vec3 TextRenderer::WorldEnd() const {
  const auto lines = Lines(Read(text));
  const Bounds bounds = BoundsOf(lines);
  const Vec2 texel = UsedFont().TexelSize() * Vec2(scale);
  const float width = lines.empty() ? 0 : lines.back().width * texel.x;
  return object->PointToWorld({bounds.min.x + (bounds.Size().x - width) * FractionOf(anchor).x + width,
                               bounds.min.y + (lines.empty() ? 0 : UsedFont().LineHeight() * texel.y / 2),
                               0});
}

Bounds TextRenderer::WorldBounds() const {
  return EstimateBounds().Placed(object->Matrix());
}

void TextRenderer::Draw(Painter& painter) const {
  if (text.empty() || color.a <= 0) return;
  const Font& used = UsedFont();
  const auto characters = Read(text);
  const auto lines = Lines(characters);
  const Bounds bounds = BoundsOf(lines);
  if (!painter.IsNear(bounds.Placed(object->Matrix()))) return;
  const Vec2 texel = used.TexelSize() * Vec2(scale);
  const Mat4& matrix = object->Matrix();

  // Letters are made at the very size at which they show, but at few sizes while a text grows or shrinks.
  const float worldTexel = std::abs(texel.y) * glm::length(Vec2(matrix[1]));
  const float exactSize = used.Size() * worldTexel * painter.PixelsPerUnit();
  // Written this way it also turns NaN away, and the logarithm below never meets zero.
  if (!(exactSize >= 1)) return;
  float size = std::round(exactSize);
  // A size that differs from the last drawing's goes up to the next quarter power of two, so 30
  // becomes 32. Once it stays the same for two drawings, the rounded size itself is used.
  if (size != lastSize) size = std::exp2(std::ceil(std::log2(exactSize) * 4) / 4);
  lastSize = std::round(exactSize);
  const int pixelSize = std::clamp(static_cast<int>(size), 6, 200);

  const auto drawPicture = [&](const Character& character, const Vec2& pen) {
    const Vec2 low = pen + Vec2(0, used.Ascent() - used.LineHeight()) * texel;
    painter.Picture(Atlas::Find(*Pictures(), character.sprite), matrix,
                    {low, low + Vec2(WidthOf(character), used.LineHeight()) * texel},
                    Color(1, 1, 1, color.a));
  };
  const auto drawLetter = [&](const Character& character, const Vec2& pen, bool isOutline) {
    const Glyph* glyph = used.GlyphOf(character.code, pixelSize);
    const Color fill = color * character.color;
    if (glyph && !isOutline) {
      painter.Picture(glyph->fill, matrix, {pen + glyph->fillLow * texel, pen + glyph->fillHigh * texel},
                      fill);
    } else if (glyph && glyph->outline.page >= 0) {
      painter.Picture(glyph->outline, matrix,
                      {pen + glyph->outlineLow * texel, pen + glyph->outlineHigh * texel},
                      used.OutlineColor().WithAlpha(fill.a * OutlineStrength(fill)));
    }
  };

  // All outlines lie below all letters, so that none cuts into its neighbour.
  for (const bool drawsOutlines : {true, false}) {
    float top = texel.y < 0 ? bounds.min.y : bounds.max.y;
    for (const Line& line : lines) {
      // The anchor divides the room that a line leaves: in a box 10 wide, a line of 4 at a
      // fraction of 0.5 begins 3 from the edge. Mirrored text starts at the opposite edge, and its
      // pen moves the other way.
      const float free = (bounds.max.x - bounds.min.x) - line.width * std::abs(texel.x);
      Vec2 pen(
          (texel.x < 0 ? bounds.max.x : bounds.min.x) + std::copysign(free, texel.x) * FractionOf(anchor).x,
          top - used.Ascent() * texel.y);
      for (size_t i = line.begin; i < line.end; ++i) {
        const Character& character = characters[i];
        if (!character.sprite) {
          drawLetter(character, pen, drawsOutlines);
        } else if (!drawsOutlines) {
          drawPicture(character, pen);
        }
        pen.x += WidthOf(character) * texel.x;
      }
      top -= used.LineHeight() * (1 + lineSpacing / 100) * texel.y;
    }
  }
}
