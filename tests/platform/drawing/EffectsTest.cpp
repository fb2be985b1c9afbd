/*
 * Tests particle effects and trails in a running world. Objects come from JSON through Copy or
 * from World::Create, and time passes only through World::RunFor and World::RunFrame, so each
 * check depends on how much was run before it.
 */
#include <gtest/gtest.h>

#include "platform/Platform.h"

namespace {
Ref<SceneObject> Copy(const char* text, Ref<SceneObject> parent = nullptr) {
  return World::Copy(Templates::Read("Effect", text), parent);
}
const char* const BURST =
    R"({ "components": { "ParticleSystem": { "burst": 5, "rate": 0, "duration": 0.1, "lifetime": 0.5 } } })";
}  // namespace

TEST(ParticleSystem, AnEffectThatStandsAloneGoesWhenItIsDone) {
  auto alone = Copy(BURST);
  auto weapon = World::Create("Weapon");
  auto part = Copy(BURST, weapon), letGo = Copy(BURST, weapon);
  World::RunFor(0.1f);
  // Particles are gone after at most 0.1 + 0.5 = 0.6 seconds, so letGo loses its parent while its
  // burst still lives, and the 0.7 seconds run in all outlast it.
  letGo->SetParent(nullptr);
  EXPECT_EQ(alone->Get<ParticleSystem>()->Count(), 5);
  World::RunFor(0.6f);
  EXPECT_FALSE(alone);
  EXPECT_FALSE(letGo);
  ASSERT_TRUE(part);
  part->Get<ParticleSystem>()->Play();
  World::RunFor(0.1f);
  EXPECT_TRUE(part->Get<ParticleSystem>()->IsAlive());
  // Stop leaves the living particles alone; only Clear takes them away.
  part->Get<ParticleSystem>()->Stop();
  EXPECT_EQ(part->Get<ParticleSystem>()->Count(), 5);
  part->Get<ParticleSystem>()->Clear();
  EXPECT_FALSE(part->Get<ParticleSystem>()->IsAlive());
}

TEST(ParticleSystem, TellsWhatItsParticlesStrike) {
  auto wall = World::Create("Wall");
  wall->SetPosition({0, 2, 0});
  wall->Add<BoxCollider>()->size = {10, 1, 10};
  auto effect = Copy(R"({ "components": { "ParticleSystem": {
      "burst": 4, "rate": 0, "duration": 5, "lifetime": 3, "speed": 10, "angle": 0, "strikes": ["Default"] } } })")
                    ->Get<ParticleSystem>();
  int strikes = 0;
  effect->Struck.Subscribe(effect, [&](Ref<SceneObject> struck) { strikes += struck == wall; });
  // The wall's lower face is at 2 - 0.5 = 1.5, which speed 10 reaches in 0.15 seconds. With a
  // lifetime of 3, an empty count here means struck, not aged.
  World::RunFor(0.5f);
  EXPECT_EQ(strikes, 4);
  EXPECT_EQ(effect->Count(), 0);
}

TEST(TrailRenderer, IsWipedByAFrameWithoutTime) {
  auto trail = World::Create("Pencil")->Add<TrailRenderer>();
  const auto length = [&] { return trail->WorldBounds().Size().x; };
  for (int i = 0; i < 10; ++i) {
    trail->object->Move({1, 0, 0});
    World::RunFrame();
  }
  // The first frame draws at x = 1 and the last at x = 10, hence 9 and not 10.
  EXPECT_EQ(length(), 9);
  trail->time = 0;
  World::RunFrame();
  trail->time = 0.5f;
  trail->object->SetPosition({100, 0, 0});
  World::RunFrame();
  EXPECT_EQ(length(), 0);
}

TEST(TrailRenderer, GoesWhenItsBulletHitsWithinTheFirstFrame) {
  auto bullet = World::Create("Bullet");
  auto streak = Copy(R"({ "components": { "TrailRenderer": { "time": 0.1 } } })", bullet);
  streak->SetParent(nullptr);
  World::Destroy(bullet);
  World::RunFor(0.5f);
  EXPECT_FALSE(streak);
}
