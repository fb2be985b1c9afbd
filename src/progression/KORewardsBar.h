// The bar above the stage: it fills while the boss loses health, and shows what his knock-out will pay. In a
// boss battle it counts down the time.
#pragma once
#include "boss/BossEnums.h"
#include "platform/Platform.h"

class BossScript;

class KORewardsBar : public Component {
 public:
  Ref<SceneObject> bar;  // all that shows; the open menu needs its place
  Ref<SceneObject> rewardIconContainer;
  Ref<Sprite> rewardIcon, iconFlash;
  Ref<SlicedSprite> fillBar;
  Ref<TextMesh> bossNameText;
  Ref<ParticleSystem> koEffect;
  Ref<SceneObject> timerContainer;
  Ref<SlicedSprite> timerFillBar;
  Ref<TextMesh> timerText;
  std::shared_ptr<SpriteCollection> hudCollection, weaponIconCollection;
  TEMPLATE_FIELDS(Component, bar, rewardIconContainer, rewardIcon, iconFlash, fillBar, bossNameText, koEffect,
                  timerContainer, timerFillBar, timerText, hudCollection, weaponIconCollection)

  void OnCreate() override;
  void OnFirstFrame() override;
  void OnFrame() override;
  void OnDisable() override;

 private:
  void Follow(Ref<BossScript> boss);
  void FollowNewBoss(Ref<BossScript> boss);
  void FollowSpecialBoss(Ref<BossScript> boss, BossSpecialType type);
  void UpdateTexts();
  void UpdateRewardIcon();
  void StartBattle(float hp);
  void UpdateBattle(float hp, float timeLeft);
  void EndBattle();
  void ShowTime(float timeLeft);
  void PlayKO();

  Ref<BossScript> currentBossScript;
  float bossMaxHp = 0, prevBossHP = 0;
  bool prevBossDead = false, isInBattle = false;
};
