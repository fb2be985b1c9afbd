// Money: an exact decimal number with up to four places, so that 19.99 times 100 is 1999.
#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

class Decimal {
 public:
  constexpr Decimal() = default;
  constexpr Decimal(int whole) : parts_(int64_t{whole} * ONE) {}
  // Digits with a decimal point, "19.99"; none for any other text or a number too long.
  static std::optional<Decimal> FromText(std::string_view text);
  static Decimal FromDouble(double value);  // to the nearest

  int64_t Whole() const { return parts_ / ONE; }  // the fraction is cut off
  std::string ToText() const;                     // "19.99", "5"

  friend constexpr auto operator<=>(const Decimal&, const Decimal&) = default;
  friend constexpr Decimal operator+(Decimal a, Decimal b) { return FromParts(a.parts_ + b.parts_); }
  friend constexpr Decimal operator-(Decimal a, Decimal b) { return FromParts(a.parts_ - b.parts_); }
  friend constexpr Decimal operator*(Decimal price, int64_t count) { return FromParts(price.parts_ * count); }

 private:
  static constexpr int64_t ONE = 10000;
  static constexpr Decimal FromParts(int64_t parts) {
    Decimal result;
    result.parts_ = parts;
    return result;
  }
  int64_t parts_ = 0;
};
