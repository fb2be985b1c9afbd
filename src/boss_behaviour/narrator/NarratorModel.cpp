/*
 * Keeps the narrator's messages with the number of times each was shown, the hints for weapons,
 * and the flags of what the player has already done. OnCreate and LoadSaveDict both go through
 * Initialize, which fills the tables from built-in documents once, whichever comes first. The
 * saved counts are then laid over the rows, so the table has to be there before a save is applied.
 */
#include "boss_behaviour/narrator/NarratorModel.h"

#include "core/LocalizationModel.h"
#include "weapons/framework/WeaponEnums.h"

REGISTER_COMPONENT(NarratorModel);
REGISTER_SAVABLE(NarratorModel);

std::string NarratorMessageInfo::GetMessage() const {
  return LocalizationModel::instance()->GetLocalizedString("NarratorMessage_" + ToName(narratorMessageID));
}

void NarratorModel::OnCreate() {
  Singleton::OnCreate();
  Initialize();
}

void NarratorModel::Initialize() {
  // The old value is tested and the flag set in one step. It stays set even if a document is
  // missing, so loading is not tried again.
  if (std::exchange(narratorModelInitialized, true)) return;
  LoadWeaponHints();
  const auto table = InfoDocs::GetBuiltInInfoDoc("NarratorMessagesInfo");
  if (!table) return;
  for (const InfoDocRow& row : *table) {
    NarratorMessageInfo info;
    const auto read = [&](const char* column, auto& cell) {
      if (row.TryGetCell(column, cell, false)) return true;
      Log::Error("message info parsing failed at {}", TextOf(Member(row.GetRowData(), column)));
      return false;
    };
    // The first cell that cannot be read is logged and drops its row, while the other rows still
    // load. Of two rows with the same id the later one wins.
    if (read("NarratorMessageID", info.narratorMessageID) &&
        read("NarratorMessageType", info.narratorMessageType) &&
        read("MaxTimesCanShow", info.maxTimesCanShow)) {
      allNarratorMessageInfo.insert_or_assign(info.narratorMessageID, info);
    }
  }
}

void NarratorModel::LoadWeaponHints() {
  const auto table = InfoDocs::GetBuiltInInfoDoc("WeaponHints");
  if (!table) return;
  for (const InfoDocRow& row : *table) {
    NarratorMessageID hint;
    std::vector<WeaponID> weapons;
    if (!row.TryGetCell("NarratorMessageID", hint, true) || !row.TryGetCell("Weapons", weapons, true))
      continue;
    // A weapon named in two rows keeps the later hint.
    for (const WeaponID weapon : weapons) weaponHints[weapon] = hint;
  }
}

NarratorMessageID NarratorModel::GetWeaponHint(WeaponID weaponID) const {
  const auto found = weaponHints.find(weaponID);
  return found != weaponHints.end() ? found->second : NarratorMessageID::None;
}

NarratorMessageInfo* NarratorModel::GetNarratorMessageInfo(NarratorMessageID iNarratorMessageID) {
  const auto found = allNarratorMessageInfo.find(iNarratorMessageID);
  if (found != allNarratorMessageInfo.end()) return &found->second;
  // Asking for None is only a warning, since it stands for no message; any other id ought to have
  // a row.
  Log::Write(iNarratorMessageID == NarratorMessageID::None ? LogKind::Warning : LogKind::Error,
             "Cannot find boss:" + ToName(iNarratorMessageID) + " in allNarratorMessageInfo.");
  return nullptr;
}

bool NarratorModel::CanPlayWeaponAssembleHype(WeaponID weaponID) const {
  return std::find(coolGuyWeaponList.begin(), coolGuyWeaponList.end(), weaponID) == coolGuyWeaponList.end();
}

void NarratorModel::MarkBirdGamePlayed() {
  Log::Debug("Bird game marked!");
  hasPlayedBirdgame = true;
}

SaveDict NarratorModel::GetSaveDict() {
  SaveDict saveDict;
  // Counts lie beside the flags under the message's name, so a renamed message starts at 0 again
  // and no message may share a flag's key.
  for (const auto& [message, info] : allNarratorMessageInfo)
    saveDict.Set(ToName(message), info.timesHasShown);
  saveDict.Set("introSequenceCompleted", introSequenceCompleted);
  saveDict.Set("hasPlayedBirdgame", hasPlayedBirdgame);
  saveDict.Set("hasOpenedFavMenu", hasOpenedFavMenu);
  saveDict.Set("hasUsedResetButton", hasUsedResetButton);
  saveDict.Set("hasDoneMultiplayerTutorial", hasDoneMultiplayerTutorial);
  saveDict.Set("coolGuyWeaponList", coolGuyWeaponList);
  return saveDict;
}

void NarratorModel::LoadSaveDict(const SaveDict& saveDict) {
  Initialize();
  introSequenceCompleted = saveDict.GetValueOrDefault("introSequenceCompleted", false);
  hasPlayedBirdgame = saveDict.GetValueOrDefault("hasPlayedBirdgame", false);
  hasOpenedFavMenu = saveDict.GetValueOrDefault("hasOpenedFavMenu", false);
  hasUsedResetButton = saveDict.GetValueOrDefault("hasUsedResetButton", false);
  hasDoneMultiplayerTutorial = saveDict.GetValueOrDefault("hasDoneMultiplayerTutorial", false);
  // Falls back on the list as it stands, where the flags fall back on false.
  coolGuyWeaponList = saveDict.GetValueOrDefault("coolGuyWeaponList", coolGuyWeaponList);
  // Goes by the table, not the save: new messages begin at 0, and saved names without a row are
  // ignored.
  for (auto& [message, info] : allNarratorMessageInfo) {
    info.SetTimesHasShownBySaveFile(saveDict.GetValueOrDefault(ToName(message), 0));
  }
}
