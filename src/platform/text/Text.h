// Texts in UTF-8, counted and cut in characters, and numbers as text.
#pragma once
#include <span>
#include <string>
#include <string_view>
#include <vector>

// A value for a place in a pattern.
class FormatValue {
 public:
  FormatValue(std::string text) : text_(std::move(text)) {}
  FormatValue(std::string_view text) : text_(text) {}
  FormatValue(const char* text) : text_(text) {}
  template <class Number>
    requires std::is_arithmetic_v<Number>
  FormatValue(Number value)
      : number_(static_cast<double>(value)), isNumber_(true), isSingle_(std::is_same_v<Number, float>) {}

  std::string Text(std::string_view form) const;

 private:
  std::string text_;
  double number_ = 0;
  bool isNumber_ = false, isSingle_ = false;
};

// Fills numbered places, "{0} of {1:00}", for showing: fractions have the decimal mark of the device's
// language. When pattern and values do not fit, that is logged and the pattern comes back unchanged.
std::string FormatText(const std::string& pattern, std::span<const FormatValue> values);
template <class... Values>
std::string FormatText(const std::string& pattern, const Values&... values) {
  const std::vector<FormatValue> list{FormatValue(values)...};
  return FormatText(pattern, std::span<const FormatValue>(list));
}

// The shortest text of a number, with at most seven digits: "1.5", "3".
std::string NumberText(float value);
std::string NumberText(double value, int digits);
// In a form: "0" has no decimals, "0.##" up to two, "00.00" always two and at least two digits before them.
std::string NumberText(double value, std::string_view form);

// Characters are numbered by Unicode; broken UTF-8 reads as U+FFFD.
std::u32string ToCharacters(std::string_view text);
std::string FromCharacters(std::u32string_view characters);
int CharacterCount(std::string_view text);
std::string CutText(std::string_view text, int start, int count);
inline std::string CutText(std::string_view text, int count) {
  return CutText(text, 0, count);
}

std::string LowerCase(std::string_view text);
std::string UpperCase(std::string_view text);
std::string Trimmed(std::string_view text);  // without blanks at its ends
bool IsLetter(char32_t character);
bool IsDigit(char32_t character);  // decimal digits of all scripts
bool IsBlank(char32_t character);
bool IsPunctuation(char32_t character);  // but for dashes, brackets, quotes and connectors
bool IsEmoji(char32_t character);        // not the skin tones that follow one
