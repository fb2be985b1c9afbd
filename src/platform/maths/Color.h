// A colour: red, green, blue and alpha from 0 to 1. Sums and factors may leave that range; drawing clamps
// them.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

struct Color {
  float r = 1, g = 1, b = 1, a = 1;

  constexpr Color() = default;
  constexpr Color(float red, float green, float blue, float alpha = 1)
      : r(red), g(green), b(blue), a(alpha) {}
  static constexpr Color FromBytes(uint8_t red, uint8_t green, uint8_t blue, uint8_t alpha = 255) {
    return {red / 255.0f, green / 255.0f, blue / 255.0f, alpha / 255.0f};
  }
  // "RRGGBBAA", or "RRGGBB" for an opaque one; none for any other text.
  static std::optional<Color> FromText(std::string_view digits);

  std::string ToText() const;  // "RRGGBBAA"
  struct ColorBytes ToBytes() const;
  constexpr Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }

  friend constexpr bool operator==(const Color&, const Color&) = default;
  friend constexpr Color operator+(const Color& x, const Color& y) {
    return {x.r + y.r, x.g + y.g, x.b + y.b, x.a + y.a};
  }
  friend constexpr Color operator-(const Color& x, const Color& y) {
    return {x.r - y.r, x.g - y.g, x.b - y.b, x.a - y.a};
  }
  friend constexpr Color operator*(const Color& x, const Color& y) {
    return {x.r * y.r, x.g * y.g, x.b * y.b, x.a * y.a};
  }
  friend constexpr Color operator*(const Color& x, float factor) {
    return {x.r * factor, x.g * factor, x.b * factor, x.a * factor};
  }
  friend constexpr Color operator*(float factor, const Color& x) { return x * factor; }
  friend constexpr Color operator/(const Color& x, float divisor) {
    return {x.r / divisor, x.g / divisor, x.b / divisor, x.a / divisor};
  }
};

// The form of a picture's pixels.
struct ColorBytes {
  uint8_t r = 255, g = 255, b = 255, a = 255;
  friend constexpr bool operator==(const ColorBytes&, const ColorBytes&) = default;
};
