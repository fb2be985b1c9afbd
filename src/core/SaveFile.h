// One saved state of the game: the data of all persistent models as one JSON text, with a digest that tells
// damage.
#pragma once
#include <optional>
#include <string>

#include "platform/files/Json.h"

class SaveFile {
 public:
  std::string saveString;  // one entry for each model, by class name
  std::string playerData;  // the digest
  int saveCount = 0;       // -1: it failed its check

  // Takes the data of all models. One that fails keeps what it had saved before.
  void Save();
  // Hands every model its data; one that fails does not stop the others, and its data is kept as it is from
  // then on.
  void Load();

  // The record as JSON and back; none when the text is damaged in any way.
  std::string ToText();
  static std::optional<SaveFile> FromText(const std::string& text);

 private:
  std::string GetSaveString() const;
  void LoadSaveString() const;
  void PrepareForSave();
  void PrepareForLoad();
  void InvalidateSave();
};
