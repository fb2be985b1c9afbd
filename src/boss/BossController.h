// The registry of live bosses by their owner's login name, and the one that makes them.
#pragma once
#include "boss/BossScript.h"
#include "boss/BossSheets.h"
#include "core/Singleton.h"

class BossController : public Singleton<BossController>, public BossSheets {
 public:
  Ref<SceneObject> bossPrefab;
  TEMPLATE_FIELDS(Singleton<BossController>, bossPrefab)

  // Owner, whether it was a dramatic kill, weapon and part of the last hit, whether he had a crown.
  Event<std::string, bool, WeaponID, Ref<BodyPart>, bool> bossDeathDelegate;
  Event<std::string, bool> bossWokeUpDelegate;  // owner, whether he was revived
  Event<Ref<BossScript>, BossSpecialType> SpecialBossSpawnedDelegate;

  Ref<BossScript> SpawnBoss(BossID bossID, const std::string& ownerPlayerID, const Vec3& spawnPosition,
                            float hp, float lastKillTime);
  Ref<BossScript> SpawnBoss(std::shared_ptr<BossInfo> iInfo, const std::string& ownerPlayerID,
                            const Vec3& spawnPosition, float hp, float lastKillTime, bool saveAsLastBoss);
  Ref<BossScript> SpawnCustomBoss(int iMap, const std::string& ownerPlayerID, const Vec3& spawnPosition,
                                  float hp, float lastKillTime);
  Ref<BossScript> SpawnLastBoss();
  void SpawnSpecialBoss(BossSpecialType bossType, std::shared_ptr<BossInfo> bossInfo,
                        const std::string& ownerPlayerID, const Vec3& spawnPosition, float hp,
                        float lastKillTime);

  void RemoveBoss(Ref<BossScript> bossScript);
  void RemoveBoss(const std::string& ownerPlayerID);
  void RemoveAllBosses();
  void ResetBoss(Ref<BossScript> boss, const Vec3& iPostion);
  void ResetBoss(Ref<BossScript> boss);
  void ResetBoss(const std::string& ownerID);
  void ResetAllBosses();

  void ReviveBoss(const std::string& ownerPlayerID);
  void ReviveBoss(Ref<BossScript> boss);
  void ReviveAllBosses();
  void KillBoss(const std::string& ownerPlayerID);
  void KillBoss(Ref<BossScript> boss);
  void TEST_KillBoss(Ref<BossScript> boss);

  Ref<BossScript> GetLocalBoss() const;
  Ref<BossScript> GetBoss(const std::string& playerID) const;
  std::vector<Ref<BossScript>> GetAllBosses() const;
  Ref<BossScript> GetClosestBoss(const Vec3& worldPosition) const;
  void UpdateLocalBossID();

  void AddNewCustomBoss();
  void AddNewCustomBoss(std::shared_ptr<BossInfo> iInfo);

 private:
  // In order of filing; a boss filed in place of a removed one keeps its position.
  std::vector<std::pair<std::string, Ref<BossScript>>> allBosses;
  std::map<std::string, std::string> ownerSheets;  // the texture folders of other players' bosses
};
