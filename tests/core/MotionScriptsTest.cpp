/*
 * Checks small scripts that move, turn or blend an object by themselves. Each test adds one to a
 * fresh object, lets the world run to a moment whose result can be worked out by hand, and
 * compares angle, place or opacity. Roll gives the angle as a signed difference from 0, so that a
 * swing to the other side reads as negative.
 */
#include <gtest/gtest.h>

#include "core/AutoSine.h"
#include "core/AutoSpin.h"
#include "core/FollowTransformScript.h"
#include "core/SinRotateScript.h"
#include "core/SpriteChanges.h"

namespace {

class MotionScripts : public testing::Test {
 protected:
  Ref<SceneObject> object = World::Create("Toy");
  float Roll() { return AngleDifference(0, object->LocalAngles().z); }
};

}  // namespace

TEST_F(MotionScripts, ASwingDiesDown) {
  object->Add<SinRotateScript>()->DoSinRotate();
  // Each swing goes to the other side and half as far. After 0.625 it stops instead of going on to
  // 0.3125.
  const float swings[] = {5, -2.5f, 1.25f, -0.625f, 0, 0};
  World::RunFor(0.5f);  // the first swing starts from its middle
  for (float swing : swings) {
    EXPECT_NEAR(Roll(), swing, 0.05f);
    World::RunFor(1 + 1 / 60.0f);
  }
}

TEST_F(MotionScripts, ASpinStaysWithinACircle) {
  object->Add<AutoSpinScript>()->spinSpeed = Vec3(0, 0, -2);
  World::RunFor(0.125f + 5);
  // Two turns a second make 10.25 backward turns in 5.125 seconds, and a quarter turn back from 0
  // is 270. A frame turns by 12 degrees and the time ends between two frames, hence the wide
  // tolerance.
  EXPECT_NEAR(object->LocalAngles().z, 270, 7);
}

TEST_F(MotionScripts, BobbingReturnsToItsPlace) {
  object->SetLocalPosition({3, 4, 0});
  auto bob = object->Add<AutoSineMove>();
  World::RunFor(PI / 2);
  EXPECT_NEAR(object->LocalPosition().x, 4, 0.01f);
  EXPECT_NEAR(object->LocalPosition().y, 3, 0.01f);
  bob->Reset();
  World::RunFrame();
  EXPECT_NEAR(object->LocalPosition().x, 3, 0.02f);
}

TEST_F(MotionScripts, FollowsAlongItsAxes) {
  auto leader = World::Create("Leader");
  object->SetPosition({1, 1, 5});
  auto follow = object->Add<FollowTransformScript>();
  follow->followY = false;
  follow->SetFollowTransform(leader);
  // A null target changes nothing, so the leader stays. The distance to it was taken when it was
  // set: x becomes 10 + 1, while y and z stay.
  follow->SetFollowTransform(nullptr);
  leader->SetPosition({10, 10, 10});
  World::RunFrame();
  EXPECT_EQ(object->Position(), Vec3(11, 1, 5));
  World::Destroy(leader);
  World::RunFrame();
  // Losing the leader must not raise a fault in the next step.
  EXPECT_EQ(Log::ExceptionCount(), 0);
}

TEST_F(MotionScripts, OneOfTwoSpritesPulsesOverTheOther) {
  auto pulse = object->Add<AlternateSpriteScript>();
  pulse->sprite1 = object->Add<Sprite>();
  pulse->sprite2 = object->Add<Sprite>();
  World::RunFor(0.5f);
  EXPECT_NEAR(pulse->sprite1->color.a, 0.5f, 0.02f);
  // At 1.5 seconds the first sprite is on its way back, at the same opacity as at 0.5.
  World::RunFor(1);
  EXPECT_NEAR(pulse->sprite1->color.a, 0.5f, 0.04f);
  EXPECT_EQ(pulse->sprite2->color.a, 1);
}

TEST_F(MotionScripts, ARandomPictureNeedsNames) {
  object->Add<Sprite>();
  object->Add<SpriteRandomizerScript>();
  ASSERT_FALSE(Log::Entries().empty());
  EXPECT_EQ(Log::Entries().back().text, "imageSpriteNames for WeaponSprite not set!");
}
