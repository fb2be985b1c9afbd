/*
 * Turns marked text into characters that carry a colour each: a valid mark sets the colour of what
 * follows and yields no character itself.
 */
#include "platform/controls/TextMesh.h"

#include "platform/controls/TypedText.h"
#include "platform/text/Text.h"

REGISTER_COMPONENT(TextMesh);

std::vector<TextRenderer::Character> TextMesh::Read(const std::string& marked) const {
  constexpr size_t DIGITS = 8;
  std::vector<Character> characters;
  Color current;
  const std::u32string codes = ToCharacters(marked);
  for (size_t i = 0; i < codes.size(); ++i) {
    if (codes[i] == U'^' && codes.substr(i, 2) == U"^C" && codes.size() >= i + 2 + DIGITS) {
      if (const auto color = Color::FromText(FromCharacters(codes.substr(i + 2, DIGITS)))) {
        current = *color;
        // A mark is ten codes long; the loop's own step adds the tenth.
        i += 1 + DIGITS;
        continue;
      }
    }
    if (codes[i] != MARK_BREAKER) characters.push_back({codes[i], current});
  }
  return characters;
}
