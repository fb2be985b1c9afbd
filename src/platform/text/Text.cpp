/*
 * Turns numbers and patterns into text and handles UTF-8 by whole characters. FormatText walks
 * through a pattern and hands each place to FillPlace, which asks the FormatValue there for its
 * text; numbers then go through PlainNumber or the NumberText that takes a form. These write a
 * plain point, and only FormatValue::Text puts in the device's mark. Counting, cutting and
 * trimming decode the text into code points first, so they cannot split a character.
 */
#include "platform/text/Text.h"

#include <fmt/format.h>
#include <unicode/locid.h>
#include <unicode/uchar.h>
#include <unicode/unistr.h>

#include <charconv>
#include <cmath>
#include <locale>

#include "platform/log/Log.h"

namespace {

char DecimalMark() {
  // Looked up at the first use and then kept, so a later change of the device's language has no
  // effect here.
  static const char mark = [] {
    try {
      return std::use_facet<std::numpunct<char>>(std::locale("")).decimal_point();
    } catch (const std::exception&) {
      return '.';  // the device names a language that this system does not know
    }
  }();
  return mark;
}

// Rounded to so many digits, then the shortest text without an exponent.
std::string PlainNumber(double value, int digits) {
  if (!std::isfinite(value)) return fmt::format("{}", value);
  char text[400];
  // One digit stands before the point, hence digits - 1 after it. The float 0.1 is 0.10000000149
  // as a double; with seven digits it becomes 1.000000e-01, is read back as 0.1 and prints as
  // "0.1". The buffer has room for the more than 300 digits that a very large or very small double
  // needs without an exponent.
  char* end = std::to_chars(text, text + sizeof text, value, std::chars_format::scientific, digits - 1).ptr;
  double rounded = 0;
  std::from_chars(text, end, rounded);
  // Catches negative zero as well, which would print as "-0".
  if (rounded == 0) return "0";
  end = std::to_chars(text, text + sizeof text, rounded, std::chars_format::fixed).ptr;
  return std::string(text, end);
}

// Reads "{0}" or "{0:form}" at the place; the text that stands there instead.
std::string FillPlace(std::string_view place, std::span<const FormatValue> values) {
  const size_t colon = std::min(place.find(':'), place.size());
  size_t number = 0;
  const auto read = std::from_chars(place.data(), place.data() + colon, number);
  // The number must fill all of the place before the colon, so "{}" and "{0 }" are refused. What
  // is thrown here ends in FormatText, which logs it.
  if (read.ec != std::errc() || read.ptr != place.data() + colon)
    throw std::invalid_argument("a place has no number");
  if (number >= values.size()) throw std::out_of_range(fmt::format("there is no value {}", number));
  return values[number].Text(colon < place.size() ? place.substr(colon + 1) : "");
}

}  // namespace

std::string FormatValue::Text(std::string_view form) const {
  if (!isNumber_) return text_;
  // A float holds about seven exact digits; more would show the noise of its conversion to double.
  std::string text = form.empty() ? PlainNumber(number_, isSingle_ ? 7 : 15) : NumberText(number_, form);
  if (const size_t point = text.find('.'); point != std::string::npos) text[point] = DecimalMark();
  return text;
}

std::string FormatText(const std::string& pattern, std::span<const FormatValue> values) {
  try {
    std::string result;
    for (size_t at = 0; at < pattern.size(); ++at) {
      const char character = pattern[at];
      if (character != '{' && character != '}') {
        result += character;
      } else if (at + 1 < pattern.size() && pattern[at + 1] == character) {
        // Adds the first brace and steps onto the second, which the loop then passes: "{{0}}"
        // becomes "{0}".
        result += pattern[at++];  // a doubled brace stands for itself
      } else {
        // A closing brace that gets here has no partner, so it takes the same way out as an
        // opening one that is never closed.
        const size_t end = character == '{' ? pattern.find('}', at) : std::string::npos;
        if (end == std::string::npos) throw std::invalid_argument("a brace stands alone");
        result += FillPlace(std::string_view(pattern).substr(at + 1, end - at - 1), values);
        at = end;
      }
    }
    return result;
  } catch (const std::exception& misfit) {
    Log::Write(LogKind::Error, "string:" + pattern + " has missing params {0}.  " + misfit.what());
    return pattern;
  }
}

std::string NumberText(float value) {
  return PlainNumber(value, 7);
}
std::string NumberText(double value, int digits) {
  return PlainNumber(value, digits);
}

std::string NumberText(double value, std::string_view form) {
  // Without a point in the form, whole is all of it and fraction is empty; both minimums keep
  // substr inside the form.
  const size_t point = std::min(form.find('.'), form.size());
  const std::string_view whole = form.substr(0, point),
                         fraction = form.substr(std::min(point + 1, form.size()));
  std::string text = fmt::format("{:.{}f}", std::abs(value), fraction.size());
  // Writes all decimals first, then drops zeros from the end as long as their place in the form is
  // a #. In "0.##", 1.5 goes from "1.50" to "1.5", and 2 goes from "2.00" to "2.", which loses its
  // point below.
  for (size_t i = fraction.size(); i > 0 && fraction[i - 1] == '#' && text.back() == '0'; --i)
    text.pop_back();
  if (text.back() == '.') text.pop_back();

  const size_t wanted = std::count(whole.begin(), whole.end(), '0'),
               digits = std::min(text.find('.'), text.size());
  // In "00.00", 7 is "7.00" with one digit before the point, so one zero goes in front: "07.00".
  if (digits < wanted) text.insert(0, wanted - digits, '0');
  // The sign comes last, after the padding, and is left out when rounding leaves only zeros:
  // -0.001 in "0.00" gives "0.00".
  const bool isZero = text.find_first_not_of("0.") == std::string::npos;
  return value < 0 && !isZero ? "-" + text : text;
}

std::u32string ToCharacters(std::string_view text) {
  std::u32string characters;
  const auto* bytes = reinterpret_cast<const uint8_t*>(text.data());
  const auto size = static_cast<int32_t>(text.size());
  for (int32_t at = 0; at < size;) {
    UChar32 character;
    // The macro itself moves at past the bytes it has read, which is why the loop has no step of
    // its own.
    U8_NEXT_OR_FFFD(bytes, at, size, character);
    characters += static_cast<char32_t>(character);
  }
  return characters;
}

std::string FromCharacters(std::u32string_view characters) {
  std::string text;
  icu::UnicodeString::fromUTF32(reinterpret_cast<const UChar32*>(characters.data()),
                                static_cast<int32_t>(characters.size()))
      .toUTF8String(text);
  return text;
}

int CharacterCount(std::string_view text) {
  return static_cast<int>(ToCharacters(text).size());
}

std::string CutText(std::string_view text, int start, int count) {
  const std::u32string characters = ToCharacters(text);
  if (count <= 0 || start >= static_cast<int>(characters.size())) return "";
  // A start below 0 counts as 0 without shortening count, and substr stops at the end when count
  // asks for more than there is.
  return FromCharacters(std::u32string_view(characters).substr(std::max(start, 0), count));
}

namespace {
icu::UnicodeString Unicode(std::string_view text) {
  return icu::UnicodeString::fromUTF8(icu::StringPiece(text.data(), static_cast<int32_t>(text.size())));
}
}  // namespace

std::string LowerCase(std::string_view text) {
  std::string lower;
  Unicode(text).toLower(icu::Locale::getRoot()).toUTF8String(lower);
  return lower;
}

std::string UpperCase(std::string_view text) {
  std::string upper;
  Unicode(text).toUpper(icu::Locale::getRoot()).toUTF8String(upper);
  return upper;
}

std::string Trimmed(std::string_view text) {
  const std::u32string characters = ToCharacters(text);
  const auto first = std::find_if_not(characters.begin(), characters.end(), IsBlank);
  // The search from the back stops at first, so a text of blanks alone gives an empty range.
  const auto last = std::find_if_not(characters.rbegin(), std::make_reverse_iterator(first), IsBlank).base();
  return FromCharacters(std::u32string(first, last));
}

bool IsLetter(char32_t character) {
  return u_isalpha(static_cast<UChar32>(character));
}
bool IsDigit(char32_t character) {
  return u_charType(static_cast<UChar32>(character)) == U_DECIMAL_DIGIT_NUMBER;
}
bool IsBlank(char32_t character) {
  return u_isUWhiteSpace(static_cast<UChar32>(character));
}
bool IsPunctuation(char32_t character) {
  return u_charType(static_cast<UChar32>(character)) == U_OTHER_PUNCTUATION;
}
bool IsEmoji(char32_t character) {
  const auto code = static_cast<UChar32>(character);
  return u_hasBinaryProperty(code, UCHAR_EMOJI) && !u_hasBinaryProperty(code, UCHAR_EMOJI_MODIFIER);
}
