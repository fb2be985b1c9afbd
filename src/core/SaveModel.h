// Keeps the game's state on the device: the encrypted main save with seven backups of growing age, and
// "cust.dat" with the player's own bosses, which are in the main save too.
#pragma once
#include "core/SaveFile.h"
#include "core/Singleton.h"

class SaveModel : public Singleton<SaveModel> {
 public:
  static constexpr float MIN_SAVE_INTERVAL = 3;
  static constexpr int BACKUP_COUNT = 7;

  // Writes the main save, or puts it off when the last one is less than 3 seconds old. Forced saves come at
  // once.
  void Save(bool forceSave);
  void SaveNow();  // before the app may be ended: all of it is on the disk afterwards

  // Reads the main save, or the youngest good backup, and hands the models their data. True when there was
  // none.
  bool Load();
  SaveFile& GetCurrentSaveFile() { return currentSaveData; }

  void WriteSecondarySaveFile();
  void LoadSecondarySaveFile();

  // Puts another device's save in place of this one. Nothing more is saved until the game starts anew. False
  // when it could not be written, and all is as it was.
  bool ReplaceSaveFile(std::optional<SaveFile> saveFile);
  // For the copy on the server; the current save when none is given.
  std::string GetEncryptedStringFromSaveFile(std::optional<SaveFile> saveFile = std::nullopt);
  // None when damaged.
  std::optional<SaveFile> GetSaveFileFromEncryptedString(const std::string& encryptedString);
  static Json EntryIn(const SaveFile& saveFile, const std::string& dictName, const std::string& key);
  template <class T>
  static SaveFile ModifySaveFile(SaveFile saveFile, const std::string& dictName, const std::string& key,
                                 const T& newValue) {
    return ModifySaveFile(std::move(saveFile), dictName, key, ToJson(newValue));
  }
  static SaveFile ModifySaveFile(SaveFile saveFile, const std::string& dictName, const std::string& key,
                                 const Json& newValue);

  static std::string GetDocumentPath();
  static std::string GetSaveFileName();
  void OnFrame() override;

 private:
  void SavePostponed() { Save(false); }
  bool WriteSaveFile(SaveFile& saveFile, const std::string& fileName, bool waitsForDisk);
  std::optional<SaveFile> ReadSaveFile(const std::string& fileName);
  bool LeaveSavesAlone(const std::exception& fault);  // a new game that is not kept
  static void RestoreBackup();

  SaveFile currentSaveData;
  float saveTimer = 0;             // seconds until the next save that is not forced
  bool isFailureTold = false;      // to the player, once
  bool mayWrite = false;           // from the load on, until another save has taken this one's place
  bool mayWriteSecondFile = true;  // the same, unless there is one that can't be opened just now
};
