// The monster of limbo. Every ten seconds it calls burning rocks down on the boss, or conjures a weapon.
#pragma once
#include "core/LWFSprite.h"

class LimboMonsterController : public Component {
 public:
  Ref<LWFSprite> spriteLWF;
  Ref<SceneObject> meteorPrefab;
  std::vector<Ref<SceneObject>> weaponsAvailableForSpawn, meteorSpawns;
  Ref<SceneObject> summonPS, summonExplodePS;
  TEMPLATE_FIELDS(Component, spriteLWF, meteorPrefab, weaponsAvailableForSpawn, meteorSpawns, summonPS,
                  summonExplodePS)

  bool canSpawnWeapons = false, forceWeaponsNext = false;
  bool isRunningFinisher = false;  // it has other things to do

  void OnFirstFrame() override;

 private:
  Routine SummonAttack();
  void AnimationComplete(std::string animationName);
  Routine FinishSummon();
  void SummonWeapon();
  void SummonMeteors();

  bool spawnWeaponNext = false;
  Ref<SceneObject> currentSummonPS;
};
