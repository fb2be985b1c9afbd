// The opening film: three layers play three scenes in step, with their sounds. Before the last scene the real
// boss takes over from the one in the film.
#pragma once
#include "core/LWFSprite.h"

class BossInfo;

ENUM(IntroAnimations, Scene01, Scene02, Scene03)

class IntroLWFSprite : public LWFSprite {
 public:
  void SetBossSheet(std::shared_ptr<BossInfo> iBossInfo);  // dresses the boss as soon as the movie has loaded

 private:
  Routine SetBossSheetSoon(std::shared_ptr<BossInfo> iBossInfo);
  void SetSheet(const std::shared_ptr<BossInfo>& iBossInfo);
};

class IntroLWFHelper : public Component {
 public:
  Ref<SceneObject> scene1Background;
  Ref<IntroLWFSprite> bossLWF, backLWF, frontLWF;
  float bossYellingDelay = 0.5f, lightningDelay = 1.5f;
  std::shared_ptr<SoundClip> robotBossYelling, bossYelling, robotArms, lightning;
  float waitSlapTime = 1, betweenSlapTime = 0.3f;
  int numSlaps = 5;
  std::vector<std::shared_ptr<SoundClip>> slapSound;
  TEMPLATE_FIELDS(Component, scene1Background, bossLWF, backLWF, frontLWF, bossYellingDelay, lightningDelay,
                  robotBossYelling, bossYelling, robotArms, lightning, waitSlapTime, betweenSlapTime,
                  numSlaps, slapSound)

  Event<> BossEntersDelegate;  // after the second scene
  void StartAnimations();
  void StartScene3();

  void OnFirstFrame() override;

 private:
  void PlayScene(IntroAnimations scene);
  void AnimationCompleteHandler(std::string animation);
  void StartScene2();
  Routine PlayScene1Sounds();
  Routine PlayScene2Sounds();
  Routine FadeBossYelling();

  int animsPlayed = 0;  // on all layers together
  Ref<SoundSource> bossYellingAudioSource;
};
