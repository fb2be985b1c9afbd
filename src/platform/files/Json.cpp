/*
 * Turns text into JSON values, and loose JSON values into numbers, truths and texts. The templates
 * in Json.h pick a conversion by the wanted type; a value that does not fit throws
 * ConversionError, which they catch around a single entry of a list or map and pass to LogLeftOut,
 * so that a bad entry costs only itself. Parsing does not throw for bad text but gives none.
 */
#include "platform/files/Json.h"

#include <cxxabi.h>
#include <fmt/format.h>

#include <charconv>
#include <cmath>
#include <cstdlib>

#include "platform/log/Log.h"
#include "platform/text/Text.h"

namespace {
// The same digits on every device, whatever its language.
template <class Number>
Number ParseNumber(const std::string& text) {
  // from_chars takes neither leading blanks nor a plus sign, so both are removed first. "+-5"
  // keeps its plus and is refused, instead of passing as -5.
  const std::string trimmed = Trimmed(text);
  std::string_view digits = trimmed;
  if (digits.starts_with('+') && !digits.starts_with("+-")) digits.remove_prefix(1);
  Number value{};
  const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), value);
  if (error == std::errc::result_out_of_range) throw ConversionError("the number is too large");
  // The whole text must be used up: "12abc" is refused, and so is "2.5" for a whole number, since
  // reading stops at the point.
  if (error != std::errc() || end != digits.data() + digits.size()) throw ConversionError("not a number");
  return value;
}

// Code that walks through a value goes down with it, so what others send must not be bottomless.
bool IsTooDeep(std::string_view text) {
  constexpr int DEEPEST = 500;
  int depth = 0;
  bool isQuoted = false;
  for (size_t i = 0; i < text.size(); ++i) {
    const char c = text[i];
    if (c == '"') isQuoted = !isQuoted;
    // The character after a backslash is skipped, so that an escaped quote does not end the string
    // and brackets behind it are not counted.
    if (isQuoted && c == '\\') ++i;
    if (isQuoted) continue;
    if (c == '[' || c == '{') ++depth;
    if (c == ']' || c == '}') --depth;
    // 500 open brackets pass, the 501st is refused.
    if (depth > DEEPEST) return true;
  }
  return false;
}
}  // namespace

std::optional<Json> ParseJson(std::string_view text) {
  if (IsTooDeep(text)) return std::nullopt;
  // The last argument turns exceptions off; a fault then gives a discarded value, which must not
  // be passed on.
  Json json = Json::parse(text, nullptr, false);
  if (json.is_discarded()) return std::nullopt;
  return json;
}

std::string CompactText(const Json& json) {
  return json.dump(-1, ' ', false, Json::error_handler_t::replace);
}

std::string TextOf(const Json& value) {
  switch (value.type()) {
    case Json::value_t::null:
      return "";
    case Json::value_t::string:
      return value.get<std::string>();
    case Json::value_t::boolean:
      return value.get<bool>() ? "True" : "False";
    case Json::value_t::number_float:
      return fmt::format("{}", value.get<double>());
    default:
      return CompactText(value);
  }
}

const Json& Member(const Json& object, std::string_view key) {
  // Shared and lasting, so that a reference to it stays valid. A found member belongs to the
  // object instead: whoever passes a temporary must copy the result within the same statement.
  static const Json none;
  if (!object.is_object()) return none;
  auto found = object.find(key);
  return found == object.end() ? none : *found;
}

bool ToBool(const Json& value) {
  if (value.is_boolean()) return value.get<bool>();
  // Numbers count by being other than zero, so 0.5 is true; the text "1" throws, as only the two
  // words are known.
  if (value.is_number()) return value.get<double>() != 0;
  if (value.is_string()) {
    const std::string word = LowerCase(Trimmed(value.get_ref<const std::string&>()));
    if (word == "true") return true;
    if (word == "false") return false;
  }
  throw ConversionError("neither true nor false");
}

int64_t ToWhole(const Json& value, int64_t least, int64_t most) {
  int64_t whole = 0;
  if (value.is_boolean()) {
    whole = value.get<bool>();
  } else if (value.is_number_float()) {
    const double rounded = std::nearbyint(value.get<double>());
    // Written as a negation so that NaN is refused too. The limit lies just below 2^63, about
    // 9.22e18, beyond which the cast would be undefined.
    if (!(std::abs(rounded) < 9.2e18)) throw ConversionError("the number is too large");
    whole = static_cast<int64_t>(rounded);
  } else if (value.is_number_unsigned() && value.get<uint64_t>() > INT64_MAX) {
    // Read as a signed number, such a value would turn negative and might pass the range check
    // below.
    throw ConversionError("the number is too large");
  } else if (value.is_number()) {
    whole = value.get<int64_t>();
  } else if (value.is_string()) {
    // Texts are not rounded: the number 2.5 becomes 2, but the text "2.5" throws.
    whole = ParseNumber<int64_t>(value.get_ref<const std::string&>());
  } else {
    throw ConversionError("not a number");
  }
  // Checked while still 64 bits wide, because FromJson then casts to its own type, where 300 would
  // not fit into 8 bits.
  if (whole < least || whole > most) throw ConversionError("the number is too large");
  return whole;
}

double ToReal(const Json& value, double most) {
  double real = 0;
  if (value.is_boolean()) {
    real = value.get<bool>();
  } else if (value.is_number()) {
    real = value.get<double>();
  } else if (value.is_string()) {
    real = ParseNumber<double>(value.get_ref<const std::string&>());
  } else {
    throw ConversionError("not a number");
  }
  // NaN fails the comparison and is refused like a number out of range.
  if (!(std::abs(real) <= most)) throw ConversionError("the number is too large");
  return real;
}

std::string TypeText(const std::type_info& type) {
  int status = 0;
  // The readable name is allocated with malloc and must be freed here. On failure it is null, the
  // raw name serves instead, and freeing null does nothing.
  char* name = abi::__cxa_demangle(type.name(), nullptr, nullptr, &status);
  std::string text = name ? name : type.name();
  std::free(name);
  return text;
}

void LogLeftOut(const std::string& entry, const std::exception& fault) {
  Log::Error("left out [{}]: {}", entry, fault.what());
}
