/*
 * Tests how sounds are played, ended and cleared away, mostly with a silent clip of half a second.
 * A sound without a position plays on the controller's own object, while one with a position gets
 * a carrier called TempGO that must go when its source goes. Other tests cover the levels of the
 * groups, the limit on equal hits, and AudioRepeatScript, which plays a clip again and again.
 */
#include <gtest/gtest.h>

#include "core/AudioController.h"
#include "core/AudioRepeatScript.h"

namespace {

class Audio : public testing::Test {
 protected:
  Ref<AudioController> audio = World::Create("Controllers")->Add<AudioController>();
  // Half a second.
  std::shared_ptr<SoundClip> ring = SoundClip::Make("Ring", std::vector<int16_t>(4000), 8000);
};

}  // namespace

TEST_F(Audio, ASoundIsRemovedSoonAfterItsEnd) {
  std::string ended;
  AudioController::endOfSoundClipDelegate.Subscribe(audio,
                                                    [&](const std::string& name, int) { ended += name; });
  auto here = audio->PlaySound(ring, 1);
  auto there = audio->PlayBossSound(ring, Vec3(3, 4, 0));
  EXPECT_EQ(here->object, audio->object);
  EXPECT_EQ(there->object->Name(), "TempGO");
  EXPECT_EQ(there->object->Position(), Vec3(3, 4, 0));
  // The clip lasts 0.5 seconds: at 0.45 both sources are still there, at 0.6 both are gone and
  // each has announced its end.
  World::RunFor(0.45f);
  EXPECT_TRUE(here && there);
  World::RunFor(0.15f);
  EXPECT_FALSE(here || there || World::Find("TempGO"));
  EXPECT_EQ(ended, "RingRing");
}

TEST_F(Audio, EqualHitsOfOneMomentSoundOnce) {
  int heard = 0;
  // A hit that is held back still returns a source, so callers need no null check. It just isn't
  // playing.
  for (int pellet = 0; pellet < 10; ++pellet) heard += audio->PlayWeaponSound(ring, Vec3(0), 1)->IsPlaying();
  EXPECT_EQ(heard, 1);
  World::RunFor(0.05f);
  EXPECT_TRUE(audio->PlayWeaponSound(ring, Vec3(0), 1)->IsPlaying());
}

TEST_F(Audio, EverySoundHasItsClip) {
  // Goes through the values of the enum itself, so one that is added without a clip fails here.
  for (SoundEnum sound : ValuesIn<SoundEnum>()) {
    const auto clip = audio->LoadSoundFromEnum(sound);
    EXPECT_EQ(clip != nullptr, sound != SoundEnum::None) << ToName(sound);
  }
}

TEST_F(Audio, PausedAndLoopedSoundsStay) {
  auto paused = audio->PlaySound(ring, 1), looped = audio->PlaySound(ring, 1);
  looped->loop = true;
  World::RunFor(0.2f);
  paused->Pause();
  // Four times the length of the clip, so neither source may be cleared away for its age alone. A
  // looped one goes once it is stopped.
  World::RunFor(2);
  EXPECT_TRUE(paused && looped);
  looped->Stop();
  World::RunFor(0.1f);
  EXPECT_FALSE(looped);
}

TEST_F(Audio, ACarrierGoesWithItsSource) {
  auto source = audio->PlaySound(ring, Vec3(0));
  // Takes away the source but not its object, so the empty carrier has to be noticed and removed.
  World::Remove(source);
  World::RunFor(0.1f);
  EXPECT_FALSE(World::Find("TempGO"));
}

TEST_F(Audio, NothingToPlayGivesASilentSource) {
  auto silent = audio->PlaySound(SoundEnum::None, Vec3(0), 1);
  ASSERT_TRUE(silent);
  EXPECT_FALSE(silent->IsPlaying());
  EXPECT_FALSE(World::Find("TempGO"));
  EXPECT_EQ(audio->PlaySound(std::vector<SoundEnum>(), 1), silent);
  silent->loop = true;
  silent->Stop();
  World::Destroy(silent->object);  // as callers do with any other
  // The silent source is shared between calls, so after its object was destroyed a new one has to
  // be made. It also can't live on the controller's object, or the controller would have gone with
  // it.
  auto next = audio->PlaySound(SoundEnum::None, 1);
  EXPECT_NE(next, silent);
  World::RunFrame();
  EXPECT_TRUE(next && audio);
}

TEST_F(Audio, LevelsOfTheGroups) {
  auto levels = [&] {
    std::string text;
    for (const auto& group : {audio->soundGroup, audio->weaponsGroup, audio->playersGroup, audio->uiGroup}) {
      text += group->Level() + " ";
    }
    return text;
  };
  audio->SetOnlyUISoundOn(SoundLevel::High);
  EXPECT_EQ(levels(), "Mute Mute Mute High ");
  // The first level goes to the sound, weapons and UI groups, the second to the players group.
  audio->ResetUISound(SoundLevel::Medium, SoundLevel::Low);
  EXPECT_EQ(levels(), "Medium Medium Low Medium ");
}

TEST_F(Audio, RepeatsASoundWithAGap) {
  auto repeat = World::Create("Clock")->Add<AudioRepeatScript>();
  repeat->repeatSound = ring;
  repeat->repeateGap = 0.7f;
  repeat->playSoundOnStart = true;
  int ends = 0;
  AudioController::endOfSoundClipDelegate.Subscribe(repeat, [&](const std::string&, int) { ++ends; });
  // The gap runs from start to start: sounds begin at 0, 0.7, 1.4 and 2.1 seconds, and three have
  // ended by 2.2. The fourth plays to its end after StopLoop, which makes four.
  World::RunFor(2.2f);
  EXPECT_EQ(ends, 3);
  repeat->StopLoop();
  World::RunFor(1);
  EXPECT_EQ(ends, 4);
}

TEST_F(Audio, AHumHasNoHoles) {
  auto bee = World::Create("Bee")->Add<AudioRepeatScript>();
  bee->repeatSound = ring;
  bee->getGapFromAudioClip = bee->playAtTransform = true;
  for (const bool isRecycled : {false, true}) {
    bee->object->SetActive(true);
    bee->StartLoop();
    World::RunFor(0.05f);
    // Looks at each frame, as a single one without a playing source would be a hole.
    for (int frame = 0; frame < 90; ++frame) {
      World::RunFrame();
      const auto hum = bee->object->Get<SoundSource>();
      ASSERT_TRUE(hum && hum->IsPlaying()) << frame;
    }
    bee->StopLoop();
    // In the second pass the object is also switched off right after stopping, and its source must
    // go all the same.
    if (isRecycled) bee->object->SetActive(false);
    World::RunFor(0.2f);
    EXPECT_FALSE(bee->object->Get<SoundSource>());
  }
}

TEST_F(Audio, NoTwoHitsAreQuiteAlike) {
  const auto hit = audio->PlayWeaponSound(ring, 1);
  // Keeps the second hit clear of the limit on equal hits of one moment.
  World::RunFor(0.1f);
  const auto next = audio->PlayWeaponSound(ring, 1);
  EXPECT_NE(hit->Speed(), next->Speed());
  EXPECT_NEAR(hit->Speed(), next->Speed(), 0.13f);
  // 16000 samples at 8000 a second make two seconds. A sound of that length keeps its speed.
  const auto tune = audio->PlayWeaponSound(SoundClip::Make("Tune", std::vector<int16_t>(16000), 8000), 1);
  EXPECT_EQ(tune->Speed(), 1);
}
