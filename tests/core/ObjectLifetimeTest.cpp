#include <gtest/gtest.h>

#include "core/AutoDestroyObject.h"
#include "core/RecycleObject.h"
#include "core/TimedRemoval.h"
#include "core/VNConst.h"

namespace {

class Lifetimes : public testing::Test {
 protected:
  Ref<SceneObject> object = World::Create("Crate");
};

}  // namespace

TEST_F(Lifetimes, ACountdownCanBeRestartedAndStopped) {
  auto timed = object->Add<AutoDestroyObject>();
  timed->destroyTime = 1;
  int calls = 0;
  timed->destroyObjectCall.Subscribe(timed, [&] { ++calls; });
  World::RunFor(0.9f);
  timed->ResetDestroyTimer();
  World::RunFor(0.9f);
  timed->StopDestroyTimer();
  World::RunFor(5);
  ASSERT_TRUE(object);
  timed->ResetDestroyTimer(0.5f);
  World::RunFor(0.6f);
  EXPECT_FALSE(object);
  EXPECT_EQ(calls, 1);
}

TEST_F(Lifetimes, AFadeComesBeforeTheEnd) {
  auto child = World::Create("Lid", object);
  auto picture = child->Add<Sprite>();
  auto timed = object->Add<AutoDestroyObject>();
  timed->fadeOut = timed->fadeChildren = true;
  timed->fadeOutTime = 1;
  timed->DestroyNow();
  timed->DestroyNow();
  World::RunFor(0.5f);
  ASSERT_TRUE(object);
  EXPECT_NEAR(picture->color.a, 0.5f, 0.03f);
  World::RunFor(0.6f);
  EXPECT_FALSE(object);
}

TEST_F(Lifetimes, ParticlesMayDieOutFirst) {
  auto smoke = World::Create("Smoke", object)->Add<ParticleSystem>();
  smoke->looping = true;
  smoke->lifetime = 1;
  auto timed = object->Add<AutoDestroyObject>();
  timed->rampDownPS = smoke;
  timed->destroyTime = 1;
  World::RunFor(1.5f);
  ASSERT_TRUE(object);
  EXPECT_TRUE(smoke->IsAlive());
  World::RunFor(0.8f);
  EXPECT_FALSE(object);
}

TEST_F(Lifetimes, APoolTakesObjectsBack) {
  auto pool = World::Create("Pool")->Add<DestroyThisTimed>();
  auto recycle = object->Add<RecycleObject>();
  auto body = World::Create("Wheel", object)->Add<Rigidbody>();
  int taken = 0, stolen = 0;
  recycle->Init(pool, [&](Ref<RecycleObject>) { ++taken; });
  recycle->Init(pool, [&](Ref<RecycleObject>) { ++stolen; });
  EXPECT_FALSE(recycle->Get(Vec3(1), Roll(0)));

  body->velocity = Vec3(5, 0, 0);
  recycle->Recycle(0.1f);
  recycle->Recycle(0.5f);
  World::RunFor(0.3f);
  EXPECT_TRUE(object->IsActive());
  World::RunFor(0.3f);
  EXPECT_FALSE(object->IsActive());
  EXPECT_EQ(object->Position(), VNConst::POS_OFF_SCREEN);
  EXPECT_EQ(body->velocity, Vec3(0));
  recycle->RecycleNow();
  EXPECT_EQ(taken, 1);
  EXPECT_EQ(stolen, 0);

  EXPECT_EQ(recycle->Get(Vec3(1), Roll(90)), object);
  EXPECT_TRUE(object->IsActive());
  EXPECT_EQ(object->Position(), Vec3(1));
}

TEST_F(Lifetimes, WithoutAPoolObjectsGo) {
  auto orphan = World::Create("Shell")->Add<RecycleObject>();
  auto pool = World::Create("Pool");
  auto recycle = object->Add<RecycleObject>();
  recycle->Init(pool->Add<DestroyThisTimed>(), [](Ref<RecycleObject>) {});
  World::Destroy(pool);
  World::RunFrame();
  orphan->RecycleNow();
  recycle->RecycleNow();
  World::RunFrame();
  EXPECT_FALSE(orphan || recycle);
}

TEST_F(Lifetimes, AListenerGoesWithWhatItWatches) {
  auto watched = World::Create("Fly");
  auto listener = object->Add<DestroyListener>();
  listener->observedComponent = watched;
  World::RunFor(1.5f);
  World::Destroy(watched);
  World::RunFor(0.3f);
  EXPECT_TRUE(object);
  World::RunFor(0.5f);
  EXPECT_FALSE(object);
}
