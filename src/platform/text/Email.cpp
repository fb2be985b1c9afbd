/*
 * Splits an address at its first @ and tests both sides: the name before it must be a word, and
 * the host after it is cut at its dots into parts that are tested in turn. An empty part fails,
 * and so does a second @, because no part of a host may hold one.
 */
#include "platform/text/Email.h"

#include <algorithm>
#include <vector>

#include "platform/text/Text.h"

// Matched by hand: regular expressions recurse for every character, and players can type very long texts.

namespace {

using Characters = std::u32string_view;

// Of letters, digits and the given marks.
bool IsWord(Characters text, Characters marks) {
  return !text.empty() && std::all_of(text.begin(), text.end(), [&](char32_t c) {
    return IsLetter(c) || IsDigit(c) || marks.find(c) != Characters::npos;
  });
}

bool IsNumber(Characters text) {
  return !text.empty() && text.size() <= 3 &&
         std::all_of(text.begin(), text.end(), [](char32_t c) { return c >= '0' && c <= '9'; });
}

}  // namespace

bool IsEmailAddress(std::string_view text) {
  const std::u32string characters = ToCharacters(text);
  const size_t at = characters.find(U'@');
  if (at == std::u32string::npos) return false;
  if (!IsWord(Characters(characters).substr(0, at), U".!#$%&'*+-/=?^_`{|}~")) return false;

  Characters host = Characters(characters).substr(at + 1);
  if (host.ends_with(U']')) host.remove_suffix(1);
  std::vector<Characters> parts;
  // Each round moves the text before a dot into parts and leaves the rest in host: "mail.site.org"
  // ends with mail and site in parts and org in host.
  for (size_t dot; (dot = host.find(U'.')) != Characters::npos; host.remove_prefix(dot + 1)) {
    parts.push_back(host.substr(0, dot));
  }
  const bool hasEnding = host.size() >= 2 && IsWord(host, U"-");
  if (parts.empty() || !(hasEnding || IsNumber(host))) return false;
  if (parts[0].starts_with(U'[')) {
    parts[0].remove_prefix(1);
    return parts.size() == 3 && std::all_of(parts.begin(), parts.end(), IsNumber);
  }
  return std::all_of(parts.begin(), parts.end(), [](Characters part) { return IsWord(part, U"-_"); });
}
