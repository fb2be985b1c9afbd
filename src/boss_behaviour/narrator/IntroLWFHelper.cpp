/*
 * Plays the intro as scenes of three layers each, strung together by counting finished layers.
 * StartAnimations begins Scene01, and AnimationCompleteHandler goes on to Scene02 and later
 * announces the boss. Scene03 waits for a call to StartScene3, after which the last layer to
 * finish destroys the object. The sounds run in routines of their own, timed by delays and not by
 * the animations; bossYellingAudioSource links the first of them to the final fade.
 */
#include "boss_behaviour/narrator/IntroLWFHelper.h"

#include "boss/BossModel.h"
#include "boss/BossSheets.h"
#include "core/AudioController.h"
#include "core/GameModel.h"

REGISTER_COMPONENT(IntroLWFSprite);
REGISTER_COMPONENT(IntroLWFHelper);

void IntroLWFSprite::SetBossSheet(std::shared_ptr<BossInfo> iBossInfo) {
  StartRoutine("SetBossSheetSoon", SetBossSheetSoon(std::move(iBossInfo)));
}

Routine IntroLWFSprite::SetBossSheetSoon(std::shared_ptr<BossInfo> iBossInfo) {
  // SetSheet reads the renderer's material without a check, so the renderer must exist first.
  co_await Until([this] { return static_cast<bool>(object->GetBelow<MeshRenderer>()); });
  SetSheet(iBossInfo);
}

void IntroLWFSprite::SetSheet(const std::shared_ptr<BossInfo>& iBossInfo) {
  const auto sheet = object->GetBelow<MeshRenderer>()->OwnMaterial()->MainTexture();
  sheet->TakeOver(*BossSheets::CreateSheet(iBossInfo, BossSizeLWF::Normal));
}

void IntroLWFHelper::OnFirstFrame() {
  if (GameModel::IsIPad()) scene1Background->SetLocalPosition({0, 3.2f, 2});
  for (const Ref<IntroLWFSprite>& layer : {bossLWF, backLWF, frontLWF}) {
    layer->animationCompleteDelegate.Subscribe(this, &IntroLWFHelper::AnimationCompleteHandler);
  }
  bossLWF->SetBossSheet(BossModel::instance()->GetBossInfo(BossID::DozOffice));
}

void IntroLWFHelper::PlayScene(IntroAnimations scene) {
  for (const Ref<IntroLWFSprite>& layer : {bossLWF, backLWF, frontLWF}) {
    // Played once, so that each layer reports its end and the count can advance.
    layer->PlayAnimation(scene, LWFAnimationClipType::PlayOnce, 0);
  }
}

void IntroLWFHelper::StartAnimations() {
  PlayScene(IntroAnimations::Scene01);
  StartRoutine("PlayScene1Sounds", PlayScene1Sounds());
}

// A scene ends with the slowest of its layers.
void IntroLWFHelper::AnimationCompleteHandler(std::string) {
  // Never reset between scenes: 3, 6 and 9 are three layers times one, two and three scenes, and
  // must change if a layer is added.
  switch (++animsPlayed) {
    case 3:
      StartScene2();
      break;
    case 6:
      BossEntersDelegate();
      StartRoutine("FadeBossYelling", FadeBossYelling());
      break;
    case 9:
      World::Destroy(object);
      break;
    default:
      break;
  }
}

void IntroLWFHelper::StartScene2() {
  World::Destroy(scene1Background);
  if (GameModel::IsIPad()) object->SetPosition({0, -4.9f, -10});
  PlayScene(IntroAnimations::Scene02);
  StartRoutine("PlayScene2Sounds", PlayScene2Sounds());
}

void IntroLWFHelper::StartScene3() {
  PlayScene(IntroAnimations::Scene03);
}

Routine IntroLWFHelper::PlayScene1Sounds() {
  const Ref<AudioController> audio = AudioController::instance();
  co_await NextFrame();
  const Ref<SoundSource> robotYelling = audio->PlaySound(robotBossYelling, 1);
  robotYelling->loop = true;
  audio->PlaySound(robotArms, 1);
  co_await Seconds(bossYellingDelay);
  robotYelling->Stop();
  bossYellingAudioSource = audio->PlaySound(bossYelling, 1);
  bossYellingAudioSource->loop = true;
  // Counted from the boss's first yell, so the lightning comes bossYellingDelay + lightningDelay
  // after the robot's sounds.
  co_await Seconds(lightningDelay);
  audio->PlaySound(lightning, 1);
}

Routine IntroLWFHelper::PlayScene2Sounds() {
  co_await Seconds(waitSlapTime);
  for (int slap = 0; slap < numSlaps; ++slap) {
    AudioController::instance()->PlaySound(slapSound, 1);
    co_await Seconds(betweenSlapTime);
  }
}

Routine IntroLWFHelper::FadeBossYelling() {
  constexpr float FADE_TIME = 0.5f;
  // Fades evenly, with 0.25 seconds left at half volume, and stops early if the source is gone.
  for (float left = FADE_TIME; left > 0 && bossYellingAudioSource; left -= Clock::FrameTime()) {
    bossYellingAudioSource->volume = left / FADE_TIME;
    co_await NextFrame();
  }
  // The yell loops and would not end by itself.
  World::Remove(bossYellingAudioSource);
}
