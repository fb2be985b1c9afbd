// The bosses that outlast a play: the set ones and how far the player has come with them, his own ones, the
// one he had on the screen last, and what they all have to say.
#pragma once
#include "boss/BossInfo.h"
#include "core/InfoDocs.h"
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "stages/framework/StageEnums.h"

enum class WeaponID;

// The themes of the thirty stages, by number. The mirror stages share them.
ENUM(StageTextID, None, Office, GameShop, Theatre, CampSite, MysticRuins, DinoJungle, Cemetary, PainChamber,
     HauntedMansion, FrozenCastle, FantasyForest, DragonLair, RaptureCity, PirateShipUnderwater, SuperHeroLab,
     SpaceClub, SpaceCasino, AlienShip, MineCraftFall, ThemePark, EightBitWorld, InsidePC, InsideMouth,
     Backyard, Limbo, CastleInTheSky, Inferno, BossFactory, GameStudio, FinalBossDoz)

class BossModel : public Singleton<BossModel>, public ISavable {
 public:
  using Info = std::shared_ptr<BossInfo>;

  int bossKills = 0;  // knock-outs of any boss since the game was first played
  Info lastBossInfo;

  Info GetBossInfo(BossID bossID) const;  // none when the table lacks him
  BossState GetBossState(BossID bossID) const;
  void TryUnlock(BossInfo& info);  // once his rule is met; who was beaten before stays so

  // A random line in the player's language; empty, with a warning, when there is none.
  std::string GetRandomBossText(BossTextID bossTextID) const;
  std::string GetRandomBossWeaponText(WeaponID weaponID) const;
  std::string GetRandomBossStageText(StageID stageID) const;

  // The player's own bosses, from 0.
  int GetCustomBossCount() const { return static_cast<int>(allCustomInfo.size()); }
  Info GetCustomBoss(int iIndex) const;  // none past the end
  void AddCustomBoss(Info iInfo);
  void SetCustomInfosCustomization(int iIndex, BossCustomizationCategory iCategory, int iCustomization);
  void SetCustomVoice(int iIndex, int iVoice);
  void SetCustomName(int iIndex, const std::string& iName);

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  // His own bosses have a file of their own as well.
  SaveDict GetSecondarySaveDict() override;
  void LoadSecondarySaveDict(const SaveDict& saveDict) override;

  void OnCreate() override;
  void OnFirstFrame() override;

 private:
  template <class K>
  using Lines = std::map<K, std::vector<std::string>>;  // keys of the text table

  void LoadAllBossText();
  void LoadBossInfo();
  void ApplyProgress();
  void LoadCustomBosses(const SaveDict& saveDict);
  bool HasCustomBoss(int index) const;
  template <class K>
  static std::string RandomLine(const Lines<K>& lines, K key, const std::string& name, const char* where);

  Lines<BossTextID> allBossText;
  Lines<StageTextID> allStageText;
  Lines<WeaponID> allWeaponText;
  std::vector<BossID> defeatedBosses;  // as loaded
  std::map<BossID, Info> allBossInfo;
  std::vector<Info> allCustomInfo;
  int customBosses = 0;  // how many there were when the game was saved
  bool progressApplied = false;
};
