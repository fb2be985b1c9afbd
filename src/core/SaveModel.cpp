/*
 * Writes the models' state to an encrypted main save and a second file, and reads it back with a
 * chain of backups to fall back on. Load has to come first, as it sets mayWrite, without which
 * Save does nothing. Save gathers the models' data in currentSaveData; WriteSaveFile encrypts it
 * at once but may leave the backups and the writing to FileWorker. A failed write comes back
 * through the shared flag hasFailed, which OnFrame turns into a message to the player.
 */
#include "core/SaveModel.h"

#include <atomic>

#include "core/CryptoController.h"
#include "core/GameController.h"
#include "core/SaveDict.h"
#include "platform/Platform.h"
#include "platform/files/FileWorker.h"
#include "platform/files/Files.h"
#include "platform/time/DateTime.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(SaveModel);

namespace {
constexpr const char* SECOND_FILE = "cust.dat";
constexpr int MOST_DAMAGED_FILES = 10;

std::atomic<bool> hasFailed = false;  // since the load; files are written beside the game

// By backup number: backup 0 is replaced when it is more than 5 minutes old, backup 6 when it is
// more than 7 days old.
const std::array<TimeSpan, SaveModel::BACKUP_COUNT> backupAgeLimit{
    TimeSpan::FromMinutes(5), TimeSpan::FromMinutes(15), TimeSpan::FromHours(1), TimeSpan::FromHours(6),
    TimeSpan::FromDays(1),    TimeSpan::FromDays(3),     TimeSpan::FromDays(7)};

std::string BackupPath(const std::string& filePath, int backup) {
  return filePath + ".backup" + std::to_string(backup);
}

// None, and a line in the log, when it can't be done.
std::optional<std::string> Encrypted(const std::string& path, const std::string& text) {
  try {
    return CryptoController::instance()->EncryptToBytes(text);
  } catch (const std::exception& fault) {
    Log::Error("{} was not saved: {}", path, fault.what());
    return std::nullopt;
  }
}

// A failure is logged and leaves the old file.
bool WriteSafely(const std::string& path, const std::string& bytes) {
  try {
    Files::Write(path, bytes);
    return true;
  } catch (const std::exception& fault) {
    Log::Error("{} was not saved: {}", path, fault.what());
    hasFailed = true;
    return false;
  }
}

// From the oldest down, so that each backup takes over what the next younger one held until now.
void ManageBackups(const std::string& filePath, const DateTime& now) {
  // With backup 1 at 16 minutes and backup 0 at 6, backup 1 first takes the content of backup 0,
  // which then takes the main save. Going up instead, both would end up with the main save.
  for (int backup = SaveModel::BACKUP_COUNT - 1; backup >= 0; --backup) {
    const std::string path = BackupPath(filePath, backup);
    const std::string source = backup > 0 ? BackupPath(filePath, backup - 1) : filePath;
    const TimeSpan age = now - Files::WrittenAt(path);
    // One from the future was written before the device's clock was put right.
    const bool isDue = age > backupAgeLimit[static_cast<size_t>(backup)] || age < TimeSpan();
    if (!isDue || !Files::Exists(source)) continue;
    try {
      Files::Copy(source, path);
    } catch (const FileError& fault) {
      Log::Error("no backup: {}", fault.what());
    }
  }
}

// A damaged file makes way for a good one but is kept, since somebody may still mend it.
void SetAside(const std::string& path) {
  int number = 0;
  // The name follows number as the loop below raises it. With 0 to 8 taken, the loop stops at 9
  // without looking whether that one exists, so no more than ten names are in use.
  const auto aside = [&] { return path + ".damaged" + std::to_string(number); };
  while (number < MOST_DAMAGED_FILES - 1 && Files::Exists(aside())) ++number;
  Log::Error("{} is damaged and now called {}", path, aside());
  Guarded("SaveModel", "SetAside", [&] { Files::Move(path, aside()); });
}

// The text of an encrypted file, or none when it is missing or cannot be decrypted. One that can't be opened
// just now may be whole, so that is a FileError.
std::optional<std::string> ReadEncrypted(const std::string& path) {
  // Read outside the try, so that a FileError reaches the caller. Caught below, it would turn into
  // none, and a file that may be whole would be set aside as damaged.
  const auto bytes = Files::Read(path);
  if (!bytes) return std::nullopt;
  try {
    return CryptoController::instance()->DecryptFromBytes(*bytes);
  } catch (const std::exception& fault) {
    Log::Error("{} can't be read: {}", path, fault.what());
    return std::nullopt;
  }
}
}  // namespace

std::string SaveModel::GetDocumentPath() {
  return Files::DataFolder();
}
std::string SaveModel::GetSaveFileName() {
  return CryptoController::HashSHA256("player123");
}

void SaveModel::OnFrame() {
  if (saveTimer > 0) saveTimer -= Clock::FrameTime();
  if (!hasFailed || isFailureTold) return;
  const Ref<PanelModel> panels = PanelModel::instance();
  // Without a PanelModel isFailureTold stays false, so the next frame tries again.
  if (!panels) return;
  isFailureTold = true;
  panels->ShowInTurn(panels->CreateAlertPanel("SAVE_FAILED", AlertPanelSize::Normal)->object);
}

void SaveModel::Save(bool forceSave) {
  CancelCalls("SavePostponed");
  const Ref<GameController> game = GameController::instance();
  if (!mayWrite || (game && game->hasCrashBeenFound)) return;
  if (!forceSave && saveTimer > 0) {
    // The timer runs down meanwhile, so repeated requests can't put a save off for ever. After a
    // save at 0 s, requests at 1 s and 2 s move the call to 4 s and then to 5 s, but one at 3.5 s
    // saves at once.
    CallLater(CALL(SavePostponed), MIN_SAVE_INTERVAL);
  } else {
    currentSaveData.Save();
    WriteSaveFile(currentSaveData, GetSaveFileName(), forceSave);
  }
}

void SaveModel::SaveNow() {
  Save(true);
  FileWorker::Await(GetDocumentPath());
}

bool SaveModel::WriteSaveFile(SaveFile& saveFile, const std::string& fileName, bool waitsForDisk) {
  saveTimer = MIN_SAVE_INTERVAL;
  const std::string path = GetDocumentPath() + fileName;
  const auto bytes = Encrypted(path, saveFile.ToText());
  if (!bytes) return false;
  // Path and bytes are held by value, since FileWorker may run this after the function has
  // returned. The backups come first because backup 0 copies the main save, which must still be
  // the old one.
  const auto write = [path, bytes = *bytes, now = DateTime::PhoneNow()] {
    ManageBackups(path, now);
    return WriteSafely(path, bytes);
  };
  if (waitsForDisk) return write();
  FileWorker::Do(path, write);
  // This only says that the write was handed over; a later failure shows in hasFailed.
  return true;
}

bool SaveModel::Load() {
  hasFailed = false;
  try {
    CryptoController::instance()->Initialize();
  } catch (const std::exception& fault) {
    return LeaveSavesAlone(fault);  // without the key every one of them looks damaged
  }
  std::optional<SaveFile> found;
  try {
    found = ReadSaveFile(GetSaveFileName());
    // A damaged main save has been set aside by now, and each round moves the backups one step up.
    // A lone backup 6 needs all seven rounds to reach the main place.
    for (int attempt = 0; !found && attempt < BACKUP_COUNT; ++attempt) {
      RestoreBackup();
      found = ReadSaveFile(GetSaveFileName());
    }
  } catch (const FileError& fault) {
    return LeaveSavesAlone(fault);
  }
  currentSaveData = found.value_or(SaveFile());
  currentSaveData.Load();
  // Set after the models have their data, so that a save asked for during the first load writes
  // nothing.
  mayWrite = true;
  return !found;
}

// mayWrite is not touched: it is false until a load succeeds, which keeps Save away from the
// files. The models are still handed currentSaveData so that the game can start, and hasFailed
// makes OnFrame tell the player.
bool SaveModel::LeaveSavesAlone(const std::exception& fault) {
  Log::Error("Nothing will be saved: {}", fault.what());
  hasFailed = true;
  mayWriteSecondFile = false;
  currentSaveData.Load();
  return true;
}

std::optional<SaveFile> SaveModel::ReadSaveFile(const std::string& fileName) {
  const std::string path = GetDocumentPath() + fileName;
  if (!Files::Exists(path)) return std::nullopt;
  const auto text = ReadEncrypted(path);
  auto saveFile = text ? SaveFile::FromText(*text) : std::nullopt;
  if (!saveFile) SetAside(path);
  return saveFile;
}

// Moves every backup one step towards the main save, whose place is free.
void SaveModel::RestoreBackup() {
  const std::string filePath = GetDocumentPath() + GetSaveFileName();
  // Backup 0 goes first, so that each move finds the place that the one before has left.
  for (int backup = 0; backup < BACKUP_COUNT; ++backup) {
    const std::string path = BackupPath(filePath, backup);
    if (!Files::Exists(path)) continue;
    Guarded("SaveModel", "RestoreBackup",
            [&] { Files::Move(path, backup > 0 ? BackupPath(filePath, backup - 1) : filePath); });
  }
}

void SaveModel::WriteSecondarySaveFile() {
  if (!mayWriteSecondFile) return;
  SaveDict secondary;
  for (const SavableClass& savable : SavableClass::All()) {
    ISavable* model = savable.instance();
    const SaveDict entry = model ? model->GetSecondarySaveDict() : SaveDict();
    if (!entry.Keys().empty()) secondary.Set(savable.name, entry);
  }
  const std::string path = GetDocumentPath() + SECOND_FILE;
  const auto bytes = Encrypted(path, CompactText(ToJson(secondary)));
  if (bytes) FileWorker::Do(path, [path, bytes = *bytes] { WriteSafely(path, bytes); });
}

void SaveModel::LoadSecondarySaveFile() {
  const std::string path = GetDocumentPath() + SECOND_FILE;
  Json entries = Json::object();
  if (mayWriteSecondFile && Files::Exists(path)) {
    try {
      const auto text = ReadEncrypted(path);
      const auto secondary = text ? ParseJson(*text) : std::nullopt;
      if (secondary && secondary->is_object()) {
        entries = *secondary;
      } else {
        SetAside(path);
      }
    } catch (const FileError& fault) {
      Log::Error("{} is left alone: {}", path, fault.what());
      // The file may be whole, so WriteSecondarySaveFile must not replace it.
      mayWriteSecondFile = false;
    }
  }
  // This runs without a file too: each model that exists is called, if need be with an empty
  // entry.
  for (const SavableClass& savable : SavableClass::All()) {
    Guarded("SaveModel", "LoadSecondarySaveFile", [&] {
      ISavable* model = savable.instance();
      if (model) model->LoadSecondarySaveDict(VNTool::GetValueOrEmpty<SaveDict>(savable.name, entries));
    });
  }
}

bool SaveModel::ReplaceSaveFile(std::optional<SaveFile> saveFile) {
  if (!saveFile) return false;
  // The second file would win over what the other save brings. It goes while the old main save still holds
  // the same, so that nothing is lost or mixed up whenever the game is ended.
  SaveNow();
  Guarded("SaveModel", "ReplaceSaveFile", [] { Files::Delete(GetDocumentPath() + SECOND_FILE); });
  if (!WriteSaveFile(*saveFile, GetSaveFileName(), true)) {
    // The old main save is still in place, so the second file that was deleted above is written
    // anew from the models.
    WriteSecondarySaveFile();
    return false;
  }
  CancelCalls("SavePostponed");
  // The models still hold the old game, and a save from them would overwrite the one just written.
  mayWrite = mayWriteSecondFile = false;
  return true;
}

std::string SaveModel::GetEncryptedStringFromSaveFile(std::optional<SaveFile> saveFile) {
  // currentSaveData is not refreshed from the models here, so what changed since the last Save is
  // missing.
  return CryptoController::instance()->Encrypt((saveFile ? *saveFile : currentSaveData).ToText());
}

std::optional<SaveFile> SaveModel::GetSaveFileFromEncryptedString(const std::string& encryptedString) {
  try {
    return SaveFile::FromText(CryptoController::instance()->Decrypt(encryptedString));
  } catch (const std::exception& fault) {
    Log::Error("This is no save: {}", fault.what());
    return std::nullopt;
  }
}

Json SaveModel::EntryIn(const SaveFile& saveFile, const std::string& dictName, const std::string& key) {
  return Member(Member(ParseJson(saveFile.saveString).value_or(Json()), dictName), key);
}

SaveFile SaveModel::ModifySaveFile(SaveFile saveFile, const std::string& dictName, const std::string& key,
                                   const Json& newValue) {
  auto entries = ParseJson(saveFile.saveString);
  // A dictName that is missing or no object leaves the save unchanged, while a key that is missing
  // is added.
  if (!entries || !Member(*entries, dictName).is_object()) return saveFile;
  (*entries)[dictName][key] = newValue;
  saveFile.saveString = CompactText(*entries);
  return saveFile;
}
