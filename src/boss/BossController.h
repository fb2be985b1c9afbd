// The registry of live bosses, one for each player in the room, and the one that makes them all. A player is
// known by his login name, which is empty until he has an account; each boss carries it as his owner.
#pragma once
#include "boss/BossScript.h"
#include "boss/BossSheets.h"
#include "core/Singleton.h"

enum class BossSpecialType;

class BossController : public Singleton<BossController>, public BossSheets {
 public:
  Ref<SceneObject> bossPrefab;
  TEMPLATE_FIELDS(Singleton<BossController>, bossPrefab)

  static constexpr int MAX_CUSTOM_BOSSES = 10;
  Event<> customBossAddedDelegate;
  Event<> setBossChosenDelegate;  // in place of an own one
  // Owner, whether it was a dramatic kill, weapon and part of the last hit, whether he had a crown.
  Event<std::string, bool, WeaponID, Ref<BodyPart>, bool> bossDeathDelegate;
  Event<std::string, bool> bossWokeUpDelegate;  // owner, whether he was revived
  Event<Ref<BossScript>, BossSpecialType> SpecialBossSpawnedDelegate;

  // A new boss takes the place of his owner's old one. The kill time counts for one that is spawned without
  // health.
  Ref<BossScript> SpawnBoss(BossID bossID, const std::string& ownerPlayerID, const Vec3& spawnPosition,
                            float hp, float lastKillTime);
  Ref<BossScript> SpawnBoss(std::shared_ptr<BossInfo> iInfo, const std::string& ownerPlayerID,
                            const Vec3& spawnPosition, float hp, float lastKillTime, bool saveAsLastBoss);
  // The player's own bosses, from 1.
  Ref<BossScript> SpawnCustomBoss(int iMap, const std::string& ownerPlayerID, const Vec3& spawnPosition,
                                  float hp, float lastKillTime);
  Ref<BossScript> SpawnLastBoss();  // never for a battle
  // Snowman, skeleton and frog take the place of the owner's boss; tiny and duplicate ones only come to help
  // him.
  void SpawnSpecialBoss(BossSpecialType bossType, std::shared_ptr<BossInfo> bossInfo,
                        const std::string& ownerPlayerID, const Vec3& spawnPosition, float hp,
                        float lastKillTime);
  // The bosses of a room stand side by side, in one order on every screen: that in which the players came.
  Vec3 StartOf(const std::string& ownerPlayerID) const;
  void LineUp(const std::vector<std::string>& players);
  // What another player's message tells of his boss: dresses the one that is there, or spawns him. A message
  // in the name of the player himself is refused.
  Ref<BossScript> ShowOtherPlayersBoss(const std::string& senderID, std::shared_ptr<BossInfo> iInfo,
                                       const Vec3& spawnPosition);

  void RemoveBoss(Ref<BossScript> bossScript) { RemoveBoss(bossScript->OwnerPlayerID()); }
  void RemoveBoss(const std::string& ownerPlayerID);
  void RemoveAllBosses();
  // Afresh, with the same look, health and kill time.
  void ResetBoss(Ref<BossScript> boss, const Vec3& iPostion);
  void ResetBoss(Ref<BossScript> boss);
  void ResetBoss(const std::string& ownerID);
  void ResetAllBosses();
  // The same in another shape.
  void ChangeBoss(Ref<BossScript> boss, BossSpecialType becomes, const Vec3& place);

  void ReviveBoss(const std::string& ownerPlayerID);
  void ReviveBoss(Ref<BossScript> boss) { boss->ReviveBoss(); }
  void ReviveAllBosses();
  void KillBoss(const std::string& ownerPlayerID);
  void KillBoss(Ref<BossScript> boss) { boss->KillBoss(true); }
  void TEST_KillBoss(Ref<BossScript> boss) { boss->TEST_KillBoss(); }

  Ref<BossScript> GetLocalBoss() const;
  Ref<BossScript> GetBoss(const std::string& playerID) const;
  std::vector<Ref<BossScript>> GetAllBosses() const;
  Ref<BossScript> GetClosestBoss(const Vec3& worldPosition) const;  // by their heads, whatever their depth
  void UpdateLocalBossID();                                         // the player has made an account

  // His own bosses, up to ten.
  void AddNewCustomBoss();
  void AddNewCustomBoss(std::shared_ptr<BossInfo> iInfo);

 private:
  Ref<BossScript> Spawn(const std::string& ownerPlayerID, const Vec3& spawnPosition, float hp,
                        float lastKillTime);
  void Respawn(const BossScript& old, const Vec3& place);
  void File(Ref<BossScript> boss);
  std::string SheetFolderFor(const std::string& ownerPlayerID);

  // In order of filing. The next one takes the place of the last that was removed.
  std::vector<Ref<BossScript>> allBosses;
  size_t vacantPlace = 0;
  std::vector<std::string> playersInRoom;          // as they came; empty outside a room
  std::map<std::string, std::string> ownerSheets;  // the texture folders of other players' bosses
};
