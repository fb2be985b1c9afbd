/*
 * Stores whole numbers in settings.json and looks texts up in two layers of Configuration.json.
 * Both go through ReadObject, which answers a missing, unreadable or damaged file with an empty
 * object, so that callers simply find no key.
 */
#include "platform/files/Settings.h"

#include <stdexcept>

#include "platform/files/Files.h"
#include "platform/files/Json.h"
#include "platform/files/Resources.h"
#include "platform/log/Log.h"

namespace {
// Read anew each time: it is small and seldom asked for, and nobody can hold an old copy.
Json ReadObject(const std::string& path) {
  try {
    auto text = Files::Read(path);
    if (!text) return Json::object();
    auto json = ParseJson(*text);
    if (json && json->is_object()) return *json;
    Log::Error("{} is damaged and not used", path);
  } catch (const FileError& fault) {
    Log::Error("{}", fault.what());
  }
  return Json::object();
}

std::string SettingsPath() {
  return Files::DataFolder() + "settings.json";
}

}  // namespace

bool Settings::Has(const std::string& key) {
  return ReadObject(SettingsPath()).contains(key);
}

int Settings::Get(const std::string& key) {
  // Copied, because Member refers into the temporary object, which is gone after this statement.
  const Json value = Member(ReadObject(SettingsPath()), key);
  // A real such as 2.0 is no integer and gives 0, like a text.
  return value.is_number_integer() ? value.get<int>() : 0;
}

void Settings::Set(const std::string& key, int value) {
  // The file is written whole, so the other keys must be read first to survive.
  Json settings = ReadObject(SettingsPath());
  settings[key] = value;
  Files::Write(SettingsPath(), settings.dump(2) + "\n");
}

std::string Configuration::Text(const std::string& key) {
  const Json own = Member(ReadObject(Files::DataFolder() + "Configuration.json"), key);
  // Anything but a text in the player's file, such as a number, falls through to the built-in one.
  if (own.is_string()) return own;
  const Json builtIn = Member(ReadObject(Resources::Folder() + "Configuration.json"), key);
  if (builtIn.is_string()) return builtIn;
  throw std::runtime_error("Configuration.json has no text \"" + key + "\"");
}
