/*
 * Puts the invisible breaker behind each '^' and '<', so that "^C" is no mark any more.
 */
#include "platform/controls/TypedText.h"

#include "platform/text/Text.h"

std::string AsTyped(std::string_view typed) {
  std::u32string broken;
  for (const char32_t character : ToCharacters(typed)) {
    broken += character;
    if (character == U'^' || character == U'<') broken += MARK_BREAKER;
  }
  return FromCharacters(broken);
}
