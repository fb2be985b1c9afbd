/*
 * Asks SDL for the system's name and the player's language, and hands addresses to the system to
 * open. The methods share no state and can be called in any order.
 */
#include "platform/device/Device.h"

#include <SDL.h>

#include <algorithm>
#include <array>
#include <string_view>

#include "platform/log/Log.h"

std::string Device::SystemName() {
  return SDL_GetPlatform();
}

std::string Device::Language() {
  SDL_Locale* preferred = SDL_GetPreferredLocales();
  if (!preferred) return "en";
  const std::string language = preferred[0].language ? preferred[0].language : "en";
  const std::string country = preferred[0].country ? preferred[0].country : "";
  // The locales and their texts are one block of memory, so both texts are copied before it goes.
  SDL_free(preferred);
  if (language == "nb" || language == "nn") return "no";  // its two written forms
  // Only Chinese needs the country: "zh" with "TW" gives "zh-Hant", with "CN" "zh-Hans", and
  // without a country it stays "zh".
  if (language != "zh" || country.empty()) return language;
  const bool traditional = country == "TW" || country == "HK" || country == "MO" || country == "Hant";
  return traditional ? "zh-Hant" : "zh-Hans";
}

void Device::OpenAddress(const std::string& address) {
  static constexpr std::array<std::string_view, 5> allowed{"https://", "http://", "market://", "amzn://",
                                                           "mailto:"};
  // The comparison is exact, so a scheme in capitals is refused and never reaches SDL.
  const bool known =
      std::any_of(allowed.begin(), allowed.end(), [&](auto scheme) { return address.starts_with(scheme); });
  if (!known || SDL_OpenURL(address.c_str()) != 0) Log::Warning("can't open {}", address);
}
