// What one model keeps from run to run: named values of any kind that JSON can hold.
//
//   SaveDict FairyModel::GetSaveDict() {
//     SaveDict saveDict;
//     saveDict.Set("lastVisit", lastVisit);
//     return saveDict;
//   }
//   void FairyModel::LoadSaveDict(const SaveDict& saveDict) {
//     lastVisit = saveDict.GetValueOrDefault("lastVisit", DateTime());
//   }
//   REGISTER_SAVABLE(FairyModel);
#pragma once
#include "core/VNTool.h"

class SaveDict {
 public:
  // The value is written down at once: later changes of it do not reach the dictionary.
  template <class T>
  void Set(const std::string& key, const T& value) {
    values[key] = ToJson(value);
  }
  bool Has(const std::string& key) const { return values.contains(key); }
  std::vector<std::string> Keys() const;

  template <class T>
  T GetValueOrDefault(const std::string& key, T valueIfNotFound) const {
    return VNTool::GetValueOrDefault(key, values, std::move(valueIfNotFound));
  }
  std::string GetValueOrDefault(const std::string& key, const char* valueIfNotFound) const;
  template <class T>
  T GetValueOrEmpty(const std::string& key) const {
    return VNTool::GetValueOrEmpty<T>(key, values);
  }

 private:
  friend void to_json(Json& json, const SaveDict& saveDict) { json = saveDict.values; }
  friend void from_json(const Json& json, SaveDict& saveDict) {
    if (!json.is_object()) throw ConversionError("not a save dictionary");
    saveDict.values = json;
  }

  Json values = Json::object();
};

// A model whose data is saved. It must be a singleton, and its creation step must not overwrite what was
// loaded: either may come first.
class ISavable {
 public:
  virtual ~ISavable() = default;
  virtual SaveDict GetSaveDict() = 0;
  virtual void LoadSaveDict(const SaveDict& saveDict) = 0;  // an empty one in a new game

  // What it keeps in the second save file, which is written at once when something changes.
  virtual SaveDict GetSecondarySaveDict() { return {}; }
  virtual void LoadSecondarySaveDict(const SaveDict&) {}
};

// Enters a model into the save file under its class name; once, in its .cpp.
struct SavableClass {
  std::string name;
  ISavable* (*instance)();  // none when the scene lacks the model

  static const std::vector<SavableClass>& All();  // by name
  static bool Register(const char* name, ISavable* (*instance)());
};
#define REGISTER_SAVABLE(Type)                       \
  [[maybe_unused]] static const bool savable##Type = \
      SavableClass::Register(#Type, [] { return static_cast<ISavable*>(Type::instance().Get()); })
