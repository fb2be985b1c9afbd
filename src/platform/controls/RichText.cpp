/*
 * Turns marked text into characters that carry a colour and perhaps a picture. Read walks through
 * the string once, with a stack of colours for nested tags, and passes whatever it can't read as a
 * tag on as plain text.
 */
#include "platform/controls/RichText.h"

#include "platform/controls/TypedText.h"
#include "platform/text/Text.h"

REGISTER_COMPONENT(RichText);

std::vector<TextRenderer::Character> RichText::Read(const std::string& marked) const {
  static const std::string COLOR = "<color=#", END = "</color>", PICTURE = "<sprite name=";
  std::vector<Character> characters;
  std::vector<Color> colors{Color()};
  size_t at = 0;
  while (at < marked.size()) {
    const std::string_view rest = std::string_view(marked).substr(at);
    const size_t close = rest.find('>');
    if (rest[0] == '<' && close != std::string_view::npos) {
      const std::string_view tag = rest.substr(0, close + 1);
      const auto value = [&](const std::string& start) {
        return tag.substr(start.size(), close - start.size());
      };
      if (tag == END) {
        // The first colour stays, so a surplus end tag does no harm and colors.back() is valid.
        if (colors.size() > 1) colors.pop_back();
        at += tag.size();
        continue;
      }
      if (tag.starts_with(COLOR)) {
        if (const auto color = Color::FromText(value(COLOR))) {
          colors.push_back(*color);
          at += tag.size();
          continue;
        }
      }
      if (tag.starts_with(PICTURE) && pictures) {
        // An id of 0 means no such picture, and the tag is then shown as text.
        if (const int sprite = pictures->IdOf(std::string(value(PICTURE)))) {
          characters.push_back({U'\ufffc', colors.back(), sprite});
          at += tag.size();
          continue;
        }
      }
    }
    // The search starts one further on, so an unread < is taken as text and the loop moves ahead.
    // In "a<b" the pieces are "a" and "<b".
    const size_t next = std::min(marked.find('<', at + 1), marked.size());
    for (const char32_t code : ToCharacters(marked.substr(at, next - at))) {
      if (code != MARK_BREAKER) characters.push_back({code, colors.back()});
    }
    at = next;
  }
  return characters;
}
