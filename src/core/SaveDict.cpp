/*
 * Keeps the list of savable models and the plain functions of SaveDict.
 */
#include "core/SaveDict.h"

namespace {
std::vector<SavableClass>& Classes() {
  // Created on first use, because registrations in other files may run before this file's own
  // static objects exist.
  static std::vector<SavableClass> classes;
  return classes;
}
}  // namespace

const std::vector<SavableClass>& SavableClass::All() {
  return Classes();
}

bool SavableClass::Register(const char* name, ISavable* (*instance)()) {
  auto& classes = Classes();
  // Inserting in place keeps the list sorted by name, whatever order the files register in.
  const auto after = std::upper_bound(classes.begin(), classes.end(), std::string(name),
                                      [](const std::string& a, const SavableClass& b) { return a < b.name; });
  classes.insert(after, {name, instance});
  return true;
}

std::string SaveDict::GetValueOrDefault(const std::string& key, const char* valueIfNotFound) const {
  // Naming the type makes a literal default come back as a string, not a pointer.
  return GetValueOrDefault<std::string>(key, valueIfNotFound);
}

std::vector<std::string> SaveDict::Keys() const {
  std::vector<std::string> keys;
  for (const auto& [key, value] : values.items()) keys.push_back(key);
  return keys;
}
