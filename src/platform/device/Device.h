// What the game may know of the device it runs on.
#pragma once
#include <string>

class Device {
 public:
  static std::string SystemName();  // for reports: "Android", "Linux"
  // The player's language by its code: "en", "no"; Chinese is "zh", "zh-Hans" or "zh-Hant".
  static std::string Language();
  // In the browser, or in the store for the schemes "market" and "amzn".
  static void OpenAddress(const std::string& address);
};
