/*
 * Joins the table of set bosses with the player's saved progress, and keeps his own bosses and the
 * bosses' lines. OnCreate fills the tables, LoadSaveDict merely stores who was beaten, and
 * ApplyProgress turns that into states on the first frame, when the rules can be checked; a save
 * loaded later is applied at once. The records are shared, so GetSaveDict reads the states that
 * others have set on them in the meantime.
 */
#include "boss/BossModel.h"

#include "boss/BossController.h"
#include "core/GameController.h"
#include "core/LocalizationModel.h"
#include "core/SaveModel.h"
#include "stages/framework/StageNumbers.h"
#include "weapons/framework/WeaponEnums.h"

// The game controller asks on its first frame whom the player has beaten.
REGISTER_COMPONENT_FIRST(BossModel, -1);
REGISTER_SAVABLE(BossModel);

void BossModel::OnCreate() {
  Singleton::OnCreate();
  GameController::instance()->BossKilledDelegate.Subscribe(this, [this](BossID) { ++bossKills; });
  LoadAllBossText();
  LoadBossInfo();
}

// By now every model has its saved data, which the rules of the bosses ask for.
void BossModel::OnFirstFrame() {
  ApplyProgress();
}

void BossModel::ApplyProgress() {
  // Unlocking comes first because a Locked boss cannot be set to Defeated. TryUnlock passes over
  // bosses who are no longer Locked, so the second loop is what marks an Unlocked boss as beaten
  // when a save arrives during the game.
  for (const auto& [bossID, info] : allBossInfo) TryUnlock(*info);
  for (BossID bossID : defeatedBosses) {
    if (Info info = GetBossInfo(bossID)) {
      info->SetBossStateDefeated();
      Log::Debug("Boss {} set to defeated from save.", ToName(bossID));
    } else {
      Log::Debug("Boss {} defeated, but info does nto exist!", ToName(bossID));
    }
  }
  progressApplied = true;
}

void BossModel::TryUnlock(BossInfo& info) {
  // Keeps SetUpBossState from logging its error for bosses who are already unlocked.
  if (info.bossState != BossState::Locked) return;
  info.SetUpBossState();
  // This has no effect if the rule is not met: a boss beaten earlier whose row now asks for level
  // 10 stays Locked for a player at level 8. GetSaveDict still keeps him among the beaten.
  if (std::ranges::count(defeatedBosses, info.bossID)) info.SetBossStateDefeated();
}

void BossModel::LoadBossInfo() {
  const auto table = InfoDocs::GetInfoDoc("BossInfo");
  if (!table) return;
  for (const InfoDocRow& row : *table) {
    // A row fills a fresh record that enters the map only when all its cells could be read, so a
    // half-filled boss never shows up there.
    auto info = std::make_shared<BossInfo>();
    if (!row.Read("BossID", info->bossID)) continue;
    if (!row.Read("SkinID", info->skinID)) {
      Log::Error("{}", TextOf(Member(row.GetRowData(), "SkinID")));
      continue;
    }
    // The chain stops at the first cell that fails, and the row is then dropped.
    const bool isWhole =
        row.Read("ClothingID", info->clothingID) && row.Read("ShoeID", info->shoeID) &&
        row.Read("BeardID", info->beardID) && row.Read("EyeID", info->eyeID) &&
        row.Read("HairID", info->hairID) && row.Read("NoseID", info->noseID) &&
        row.Read("FaceBlemishID", info->faceBlemishID, "faceBlemishID") && row.Read("HatID", info->hatID) &&
        row.Read("GlassesID", info->glassesID) && row.Read("MouthID", info->mouthID) &&
        row.Read("BossVoiceID", info->bossVoiceID) &&
        row.Read("BossUnlockRequirement", info->unlockRequirement) && row.Read("UnlockID", info->unlockID) &&
        row.Read("UnlockCount", info->unlockCount) &&
        row.Read("RewardType1", info->rewardType1, "rewardType1") && row.Read("RewardID1", info->rewardID1) &&
        row.Read("RewardCount1", info->rewardCount1) &&
        row.Read("RewardType2", info->rewardType2, "rewardType2") && row.Read("RewardID2", info->rewardID2) &&
        row.Read("RewardCount2", info->rewardCount2) &&
        row.Read("RewardType3", info->rewardType3, "rewardType3") && row.Read("RewardID3", info->rewardID3) &&
        row.Read("RewardCount3", info->rewardCount3);
    if (!isWhole) continue;
    info->bossName = ToName(info->bossID);
    // Repeats the rule of the BossInfo constructor that takes a look, because the records here are
    // made without one.
    if (info->bossID == BossID::DozOffice) {
      info->bossState = BossState::Defeated;
      info->bossBeaten = true;
    }
    allBossInfo.try_emplace(info->bossID, info);  // the first row of a boss counts
  }
}

// Files each line under its kind, except that Weapon and Stage lines go to maps of their own under
// the SecondaryKey. A row with a bad cell is logged and skipped, and the rows after it are still
// read.
void BossModel::LoadAllBossText() {
  const auto table = InfoDocs::GetInfoDoc("BossText");
  if (!table) return;
  for (const InfoDocRow& row : *table) {
    const auto cell = [&](const char* column) { return TextOf(Member(row.GetRowData(), column)); };
    BossTextID kind;
    std::string line;
    if (!row.TryGetCell("BossTextID", kind, true)) {
      Log::Error("BossTextID parsing failed at {}", cell("BossTextID"));
    } else if (!row.TryGetCell("TextEnglish", line, true)) {
      Log::Error("TextEnglish parsing failed at {}", ToName(kind));
    } else if (kind == BossTextID::Weapon) {
      WeaponID weapon;
      if (row.TryGetCell("SecondaryKey", weapon, true)) {
        allWeaponText[weapon].push_back(line);
      } else {
        Log::Error("WeaponID parsing failed at {}", ToName(kind));
      }
    } else if (kind == BossTextID::Stage) {
      StageTextID stage;
      if (row.TryGetCell("SecondaryKey", stage, true)) {
        allStageText[stage].push_back(line);
      } else {
        Log::Error("StageTextID parsing failed at {} : {}", ToName(kind), cell("SecondaryKey"));
      }
    } else {
      allBossText[kind].push_back(line);
    }
  }
}

// A key gets into these maps only together with its first line, so a key that is found has
// something to pick from. The name and the place serve the warning alone.
template <class K>
std::string BossModel::RandomLine(const Lines<K>& lines, K key, const std::string& name, const char* where) {
  const auto found = lines.find(key);
  if (found == lines.end()) {
    Log::Warning("Key {} not found in {}", name, where);
    return "";
  }
  return LocalizationModel::instance()->GetLocalizedString(Random::Pick(found->second));
}

std::string BossModel::GetRandomBossText(BossTextID bossTextID) const {
  // Lines of these two kinds are never put into allBossText, so a search there could not find
  // them.
  if (bossTextID == BossTextID::Weapon || bossTextID == BossTextID::Stage) {
    const std::string kind = ToName(bossTextID);
    Log::Warning("Don't use  GetRandomBossText for {}, use GetRandomBoss{}Text", kind, kind);
    return "";
  }
  return RandomLine(allBossText, bossTextID, ToName(bossTextID), "allBossText");
}

std::string BossModel::GetRandomBossWeaponText(WeaponID weaponID) const {
  return RandomLine(allWeaponText, weaponID, ToName(weaponID), "allWeaponText");
}

std::string BossModel::GetRandomBossStageText(StageID stageID) const {
  // The number of the original stage is used directly as the number of the theme, so both
  // enumerations have to keep the same order. The warning names the stage that was asked for, not
  // the original.
  const auto theme = static_cast<StageTextID>(ToInt(OriginalStage(stageID)));
  return RandomLine(allStageText, theme, ToName(stageID), "allStageText");
}

BossModel::Info BossModel::GetBossInfo(BossID bossID) const {
  const auto found = allBossInfo.find(bossID);
  return found != allBossInfo.end() ? found->second : nullptr;
}

BossState BossModel::GetBossState(BossID bossID) const {
  const Info info = GetBossInfo(bossID);
  // A boss whom the table lacks counts as Unlocked.
  return info ? info->bossState : BossState::Unlocked;
}

// The player's own bosses.

BossModel::Info BossModel::GetCustomBoss(int iIndex) const {
  // The index has to be 0 or more; the setters below make sure of that through HasCustomBoss.
  return iIndex < GetCustomBossCount() ? allCustomInfo.at(static_cast<size_t>(iIndex)) : nullptr;
}

bool BossModel::HasCustomBoss(int index) const {
  if (index >= 0 && index < GetCustomBossCount()) return true;
  Log::Error("Can't set What is not there");
  return false;
}

// The new boss is written to the secondary file at once. The setters below change the shared
// record and write nothing.
void BossModel::AddCustomBoss(Info iInfo) {
  allCustomInfo.push_back(std::move(iInfo));
  SaveModel::instance()->WriteSecondarySaveFile();
}

void BossModel::SetCustomInfosCustomization(int iIndex, BossCustomizationCategory iCategory,
                                            int iCustomization) {
  if (HasCustomBoss(iIndex)) GetCustomBoss(iIndex)->SetCustomization(iCategory, iCustomization);
}

void BossModel::SetCustomVoice(int iIndex, int iVoice) {
  if (HasCustomBoss(iIndex)) GetCustomBoss(iIndex)->SetVoice(iVoice);
}

void BossModel::SetCustomName(int iIndex, const std::string& iName) {
  if (HasCustomBoss(iIndex)) GetCustomBoss(iIndex)->SetName(iName);
}

// Their file may be lost or older than the main one. A place that the player has earned stays his.
void BossModel::LoadCustomBosses(const SaveDict& saveDict) {
  // An entry that comes back as null is replaced by a plain boss instead of being removed, so the
  // bosses after it keep their indexes.
  auto saved = saveDict.GetValueOrEmpty<std::vector<Info>>("allCustomInfo");
  for (Info& info : saved) {
    if (!info) info = std::make_shared<BossInfo>(BossLook::Plain(BossID::Custom));
  }
  // An empty or absent list leaves the present bosses alone, so a secondary save without them does
  // not wipe out those of the main save.
  if (!saved.empty()) allCustomInfo = std::move(saved);
  // Fills up to the count from the main save: with customBosses at 3 and one boss read, two plain
  // ones are added. More bosses than the count are kept.
  while (GetCustomBossCount() < customBosses) {
    allCustomInfo.push_back(std::make_shared<BossInfo>(BossLook::Plain(BossID::Custom)));
  }
}

// What is kept.

SaveDict BossModel::GetSaveDict() {
  std::vector<BossID> defeated;
  for (const auto& [bossID, info] : allBossInfo) {
    if (info->bossState == BossState::Defeated) defeated.push_back(bossID);
  }
  // A table that leaves him out or asks more for him may be followed by one that doesn't.
  for (BossID bossID : defeatedBosses) {
    const Info info = GetBossInfo(bossID);
    // Before ApplyProgress has run, the states do not yet reflect the save, so the loaded list is
    // carried over whole. Afterwards this keeps those whose state cannot tell that they were
    // beaten. The count below prevents duplicates.
    if (!progressApplied || !info || info->bossState == BossState::Locked) {
      if (std::ranges::count(defeated, bossID) == 0) defeated.push_back(bossID);
    }
  }
  SaveDict saveDict = GetSecondarySaveDict();  // only this one travels to another phone
  saveDict.Set("defeatedBosses", defeated);
  saveDict.Set("customBosses", GetCustomBossCount());
  saveDict.Set("lastBossInfo", lastBossInfo);
  saveDict.Set("bossKills", bossKills);
  return saveDict;
}

void BossModel::LoadSaveDict(const SaveDict& saveDict) {
  defeatedBosses = saveDict.GetValueOrEmpty<std::vector<BossID>>("defeatedBosses");
  // The clamp bounds the filling loop in LoadCustomBosses, whatever number the save holds. It has
  // to be set before that call.
  customBosses =
      std::clamp(saveDict.GetValueOrDefault("customBosses", 0), 0, BossController::MAX_CUSTOM_BOSSES);
  lastBossInfo = saveDict.GetValueOrEmpty<Info>("lastBossInfo");
  bossKills = saveDict.GetValueOrDefault("bossKills", 0);
  LoadCustomBosses(saveDict);
  // Before the first frame this is left to OnFirstFrame. States only move forward here: a boss
  // already Defeated stays so even if the new save does not list him.
  if (progressApplied) ApplyProgress();
}

SaveDict BossModel::GetSecondarySaveDict() {
  SaveDict saveDict;
  saveDict.Set("allCustomInfo", allCustomInfo);
  return saveDict;
}

void BossModel::LoadSecondarySaveDict(const SaveDict& saveDict) {
  // Those of the main save may have come from another phone since the pictures were painted.
  if (!saveDict.Has("allCustomInfo")) BossSheets::ForgetCustomLWFSheets();
  // The count in customBosses is still the one from the main save, so a shorter list in this file
  // is filled up to it.
  LoadCustomBosses(saveDict);
}
