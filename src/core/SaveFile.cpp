/*
 * Gathers the data of all registered models into one JSON text and hands it back to them. Save
 * refreshes that text and ToText wraps it with a hash and a counter; FromText checks such a
 * record, and Load then gives each model its part. The set of models that failed to load is shared
 * by every SaveFile, so a load through one affects what another writes.
 */
#include "core/SaveFile.h"

#include "core/CryptoController.h"
#include "core/ExceptionHandlerScript.h"
#include "core/SaveDict.h"
#include "platform/Platform.h"

namespace {
// Models that could not take their data this run. What the file says of them stays as it is.
std::set<std::string> unloadedModels;

Json ParsedEntries(const std::string& saveString) {
  auto entries = ParseJson(saveString);
  return entries && entries->is_object() ? *entries : Json::object();
}

void ReportFault(const std::string& operation, const std::string& model, const std::exception& fault) {
  ExceptionHandlerScript::Report(
      fmt::format("(SaveFile.{} for ISavable [{}]): {}", operation, model, fault.what()));
}

// A model that the save file does not know would lose its data silently.
void CheckRegistration() {
  std::set<std::string> known;
  for (const SavableClass& savable : SavableClass::All()) known.insert(savable.name);
  for (const Ref<Component>& component : World::FindAll<Component>()) {
    if (dynamic_cast<ISavable*>(component.Get()) && !known.contains(component->Class().name)) {
      Log::Error("{} is not saved: its .cpp lacks REGISTER_SAVABLE", component->Class().name);
    }
  }
}
}  // namespace

void SaveFile::Save() {
  saveString = GetSaveString();
  ++saveCount;
}

std::string SaveFile::GetSaveString() const {
  // Starting from the previous entries keeps the data of models that are skipped or fail below.
  Json entries = ParsedEntries(saveString);
  for (const SavableClass& savable : SavableClass::All()) {
    // Such a model holds no loaded values, and writing them would replace its good entry.
    if (unloadedModels.contains(savable.name)) continue;
    try {
      ISavable* model = savable.instance();
      if (!model) throw std::runtime_error("the scene has no such model");
      entries[savable.name] = ToJson(model->GetSaveDict());
    } catch (const std::exception& fault) {
      // A fault costs only this model's update; the others are still saved.
      ReportFault("GetSaveString", savable.name, fault);
    }
  }
  return CompactText(entries);
}

void SaveFile::Load() {
  LoadSaveString();
}

void SaveFile::LoadSaveString() const {
  CheckRegistration();
  // Each load judges the models anew, so one that failed before can be saved again.
  unloadedModels.clear();
  const Json entries = ParsedEntries(saveString);
  for (const SavableClass& savable : SavableClass::All()) {
    try {
      ISavable* model = savable.instance();
      // A missing model is treated like a failed load, so its entry is kept too.
      if (!model) throw std::runtime_error("the scene has no such model");
      model->LoadSaveDict(VNTool::GetValueOrEmpty<SaveDict>(savable.name, entries));
    } catch (const std::exception& fault) {
      unloadedModels.insert(savable.name);
      ReportFault("LoadSaveString", savable.name, fault);
    }
  }
}

std::string SaveFile::ToText() {
  // The hash must be taken from the current text just before writing, or FromText would refuse the
  // record.
  PrepareForSave();
  return CompactText({{"saveString", saveString}, {"playerData", playerData}, {"saveCount", saveCount}});
}

std::optional<SaveFile> SaveFile::FromText(const std::string& text) {
  const auto record = ParseJson(text);
  if (!record) return std::nullopt;
  SaveFile saveFile;
  saveFile.saveString = TextOf(Member(*record, "saveString"));
  saveFile.playerData = TextOf(Member(*record, "playerData"));
  saveFile.saveCount = VNTool::GetValueOrEmpty<int>("saveCount", *record);
  // The hash check has to come after all three fields are read, because on a mismatch it
  // overwrites the counter and the text.
  saveFile.PrepareForLoad();
  const bool isReadable =
      saveFile.saveString.empty() || ParseJson(saveFile.saveString).value_or(Json()).is_object();
  // An empty text is accepted as a save without entries, but a negative counter marks a record
  // that InvalidateSave has rejected.
  if (saveFile.saveCount < 0 || !isReadable) return std::nullopt;
  return saveFile;
}

void SaveFile::PrepareForSave() {
  playerData = CryptoController::HashSHA256(saveString);
}

void SaveFile::PrepareForLoad() {
  if (playerData == CryptoController::HashSHA256(saveString)) return;
  Log::Error("Save file hash check failed!!");
  InvalidateSave();
}

void SaveFile::InvalidateSave() {
  saveCount = -1;
  saveString.clear();
}
