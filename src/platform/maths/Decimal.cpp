/*
 * Turns money amounts between text, doubles and a whole count of ten-thousandths, the one number a
 * Decimal holds.
 */
#include "platform/maths/Decimal.h"

#include <fmt/format.h>

#include <cmath>

std::optional<Decimal> Decimal::FromText(std::string_view text) {
  const bool negative = text.starts_with('-');
  if (negative) text.remove_prefix(1);
  const size_t point = std::min(text.find('.'), text.size());
  const std::string_view whole = text.substr(0, point),
                         fraction = text.substr(std::min(point + 1, text.size()));
  // At most 14 and 4 digits make 18 in all, which fit an int64_t. A lone "-" or "." has no digit
  // and is refused; "5." and ".5" pass.
  if (whole.size() + fraction.size() == 0 || whole.size() > 14 || fraction.size() > 4) return std::nullopt;

  std::string digits = std::string(whole) + std::string(fraction);
  if (digits.find_first_not_of("0123456789") != std::string::npos) return std::nullopt;
  // "19.99" is "1999" by now and becomes "199900".
  digits.append(4 - fraction.size(), '0');
  const int64_t parts = std::stoll(digits);
  return FromParts(negative ? -parts : parts);
}

Decimal Decimal::FromDouble(double value) {
  return FromParts(std::llround(value * ONE));
}

std::string Decimal::ToText() const {
  // The sign is written apart, since -5000 / ONE is 0 and would lose it.
  const int64_t size = std::abs(parts_);
  std::string text = fmt::format("{}{}.{:04}", parts_ < 0 ? "-" : "", size / ONE, size % ONE);
  text.erase(text.find_last_not_of('0') + 1);
  if (text.ends_with('.')) text.pop_back();
  return text;
}
