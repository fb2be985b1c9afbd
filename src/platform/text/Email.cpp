#include "platform/text/Email.h"

#include <algorithm>
#include <vector>

#include "platform/text/Text.h"

// Matched by hand: regular expressions recurse for every character, and players can type very long texts.

namespace {

using Characters = std::u32string_view;

bool IsWord(Characters text, bool dotsToo) {
  return !text.empty() && std::all_of(text.begin(), text.end(), [&](char32_t c) {
    return IsLetter(c) || IsDigit(c) || c == '_' || c == '-' || (dotsToo && c == '.');
  });
}

bool IsNumber(Characters text) {
  return !text.empty() && text.size() <= 3 &&
         std::all_of(text.begin(), text.end(), [](char32_t c) { return c >= '0' && c <= '9'; });
}

bool IsCountry(Characters text) {
  return text.size() >= 2 && text.size() <= 4 && std::all_of(text.begin(), text.end(), [](char32_t c) {
           return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z');
         });
}

}  // namespace

bool IsEmailAddress(std::string_view text) {
  const std::u32string characters = ToCharacters(text);
  const size_t at = characters.find(U'@');
  if (at == std::u32string::npos || !IsWord(Characters(characters).substr(0, at), true)) return false;

  Characters host = Characters(characters).substr(at + 1);
  if (host.ends_with(U']')) host.remove_suffix(1);
  std::vector<Characters> parts;
  for (size_t dot; (dot = host.find(U'.')) != Characters::npos; host.remove_prefix(dot + 1)) {
    parts.push_back(host.substr(0, dot));
  }
  if (parts.empty() || !(IsCountry(host) || IsNumber(host))) return false;
  if (parts[0].starts_with(U'[')) {
    parts[0].remove_prefix(1);
    return parts.size() == 3 && std::all_of(parts.begin(), parts.end(), IsNumber);
  }
  return std::all_of(parts.begin(), parts.end(), [](Characters part) { return IsWord(part, false); });
}
