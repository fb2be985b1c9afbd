/*
 * Checks how a sound source keeps time, answers to its object and works out its loudness. The
 * fixture's helper gives each test a fresh source with a silent clip of known length, and the test
 * then moves the game on by frames or seconds and compares the source's time with what has passed.
 * The loudness tests add a listener for distance, or a group whose level fades.
 */
#include <gtest/gtest.h>

#include "platform/Platform.h"
#include "platform/sound/SoundSource.h"

namespace {

class Sources : public testing::Test {
 protected:
  Ref<SoundSource> Add(float seconds) {
    auto source = World::Create("Bell")->Add<SoundSource>();
    // At 8000 samples a second, half a second makes 4000 samples, all zero.
    source->clip = SoundClip::Make("Ring", std::vector<int16_t>(static_cast<int>(seconds * 8000)), 8000);
    return source;
  }
};

}  // namespace

TEST_F(Sources, TimeRunsWithTheGameAndIsNothingAfterTheEnd) {
  auto source = Add(0.5f);
  source->Play();
  World::RunFor(0.25f);
  EXPECT_NEAR(source->Time(), 0.25f, 0.001f);
  // A quarter of a second at 8000 samples a second is sample 2000.
  EXPECT_NEAR(source->SamplePosition(), 2000, 1);
  World::RunFor(0.25f);
  EXPECT_FALSE(source->IsPlaying());
  EXPECT_EQ(source->Time(), 0);
}

TEST_F(Sources, KeepTheirPaceWhenTheGameIsStretched) {
  auto source = Add(1);
  source->pitch = 0.5f;
  Clock::SetTimeScale(0.1f);
  source->Play();
  // Sixty frames last one second, and half pitch plays half a second of the clip. If the time
  // scale counted too, only 0.05 would have passed.
  for (int i = 0; i < 60; ++i) World::RunFrame();
  EXPECT_NEAR(source->Time(), 0.5f, 0.001f);
}

TEST_F(Sources, OnlyAPausedOneKeepsItsTime) {
  auto source = Add(1);
  source->Play();
  World::RunFor(0.5f);
  source->Pause();
  World::RunFor(0.5f);
  EXPECT_NEAR(source->Time(), 0.5f, 0.001f);
  source->Play();
  World::RunFor(0.25f);
  EXPECT_NEAR(source->Time(), 0.75f, 0.001f);
  source->Stop();
  EXPECT_EQ(source->Time(), 0);
}

TEST_F(Sources, ALoopLetGoFinishesItsPass) {
  auto source = Add(0.5f);
  source->loop = true;
  source->Play();
  // Three full passes of 0.5 take 1.5 seconds, which leaves 0.25 in the fourth.
  World::RunFor(1.75f);
  EXPECT_NEAR(source->Time(), 0.25f, 0.001f);
  source->loop = false;
  // The pass now stands at 0.45 of 0.5, so the source still plays; the next 0.1 carries it over
  // the end.
  World::RunFor(0.2f);
  EXPECT_TRUE(source->IsPlaying());
  World::RunFor(0.1f);
  EXPECT_FALSE(source->IsPlaying());
}

TEST_F(Sources, StopWithTheirObject) {
  auto source = Add(5);
  source->Play();
  source->object->SetActive(false);
  EXPECT_FALSE(source->IsPlaying());
  // Playing on an object that is switched off must not start the sound.
  source->Play();
  EXPECT_FALSE(source->IsPlaying());
  World::Destroy(source->object);
  World::RunFor(0.1f);
  EXPECT_EQ(Log::ExceptionCount(), 0);
}

TEST_F(Sources, FadeInALineWithDistance) {
  auto source = Add(1);
  // A volume above 1 must still give a loudness of at most 1.
  source->volume = 3;
  World::Create("Ears")->Add<SoundListener>()->object->SetPosition({0, 0, -10});
  struct {
    Vec3 place;
    // The listener stands 10 away on the z axis, so {9, 5, 0} is about 14.4 off and still at full
    // loudness, while {0, 100, 0} is about 100.5 off and has lost some.
    float loudness;
  } cases[] = {{{0, 0, 0}, 1}, {{9, 5, 0}, 1}, {{0, 100, 0}, 0.82f}, {{1000, 1000, 1000}, 0}};
  for (const auto& c : cases) {
    source->object->SetPosition(c.place);
    EXPECT_NEAR(source->Loudness(), c.loudness, 0.01f) << c.place.y;
  }
  source->isFlat = true;
  EXPECT_EQ(source->Loudness(), 1);
}

TEST_F(Sources, GroupsFadeToTheirLevels) {
  auto source = Add(1);
  source->group = SoundGroup::Load("Sounds");
  ASSERT_TRUE(source->group);
  source->group->FadeTo("High", 0);
  World::RunFrame();
  const float high = source->Loudness();
  source->group->FadeTo("Mute", 1);
  World::RunFor(0.5f);
  // Half of the one-second fade to silence has run, so half the starting loudness is left.
  EXPECT_NEAR(source->Loudness(), high / 2, 0.02f);
  World::RunFor(0.6f);
  EXPECT_EQ(source->Loudness(), 0);
  source->group->FadeTo("High", 0);
  EXPECT_FALSE(SoundGroup::Load("Nobody"));
}
