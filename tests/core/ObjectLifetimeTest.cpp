/*
 * Checks when objects remove themselves: after a countdown, a fade, the last particles, a delay,
 * or the end of something they watch. Each test looks once shortly before the expected moment and
 * once after it. A Ref turns false when its object is destroyed, and that is how the end is seen.
 */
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
  // The countdown is one second. 1.8 seconds pass before it is stopped, so without this restart
  // the object would be gone.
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
  // A second call must not start the fade again, nor end the object at once.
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
  // The countdown ended after one second, but particles born just before that live for another, so
  // the object goes at about two.
  ASSERT_TRUE(object);
  EXPECT_TRUE(smoke->IsAlive());
  World::RunFor(0.8f);
  EXPECT_FALSE(object);
}

TEST_F(Lifetimes, WhatIsUsedUpGoesAfterItsDelay) {
  auto recycle = object->Add<RecycleObject>();
  recycle->Recycle(0.1f);
  recycle->Recycle(0.5f);  // the last word counts
  World::RunFor(0.3f);
  EXPECT_TRUE(object);
  World::RunFor(0.3f);
  EXPECT_FALSE(object);
}

TEST_F(Lifetimes, AListenerGoesWithWhatItWatches) {
  auto watched = World::Create("Fly");
  auto listener = object->Add<DestroyListener>();
  listener->observedComponent = watched;
  World::RunFor(1.5f);
  World::Destroy(watched);
  World::RunFor(0.3f);
  // The end of the watched object isn't noticed at once: the listener is still there after 0.3
  // seconds and gone after 0.8.
  EXPECT_TRUE(object);
  World::RunFor(0.5f);
  EXPECT_FALSE(object);
}
