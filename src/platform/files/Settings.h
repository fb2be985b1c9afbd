// Small things kept apart from the save: whole numbers that the game remembers, and texts that the player may
// change.
#pragma once
#include <string>

// Written at once, so that a consent or a "sent once" mark is never forgotten.
class Settings {
 public:
  static bool Has(const std::string& key);
  static int Get(const std::string& key);  // 0 for a missing key
  static void Set(const std::string& key, int value);
};

// Addresses and keys, from resources/Configuration.json. A file of the same name in the data folder changes
// single ones.
class Configuration {
 public:
  static std::string Text(const std::string& key);  // throws for a key that neither file has
};
