/*
 * Reads colours from hexadecimal text of six or eight digits, and writes them as bytes or as eight
 * digits.
 */
#include "platform/maths/Color.h"

#include <fmt/format.h>

#include <algorithm>
#include <charconv>
#include <cmath>

std::optional<Color> Color::FromText(std::string_view digits) {
  if (digits.size() != 6 && digits.size() != 8) return std::nullopt;
  uint32_t value = 0;
  const char* end = digits.data() + digits.size();
  // Reading stops at the first character that is no hexadecimal digit, so "12G456" is refused.
  if (std::from_chars(digits.data(), end, value, 16).ptr != end) return std::nullopt;
  // Without an alpha part the colour is opaque: FF8000 becomes FF8000FF.
  if (digits.size() == 6) value = value << 8 | 255;
  return FromBytes(value >> 24, value >> 16 & 255, value >> 8 & 255, value & 255);
}

std::string Color::ToText() const {
  const ColorBytes bytes = ToBytes();
  return fmt::format("{:02X}{:02X}{:02X}{:02X}", bytes.r, bytes.g, bytes.b, bytes.a);
}

ColorBytes Color::ToBytes() const {
  auto toByte = [](float part) {
    // Clamped first, so that brighter parts cannot overflow the byte; 0.5 gives 127.5 and rounds
    // to 128.
    return static_cast<uint8_t>(std::lrint(std::clamp(part, 0.0f, 1.0f) * 255));
  };
  return {toByte(r), toByte(g), toByte(b), toByte(a)};
}
