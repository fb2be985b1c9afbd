/*
 * Checks how opacity runs over time on an object that carries a sprite. Fades are started through
 * VNTool::FadeTo or on a FadeScript added by hand, the world then runs for a set time, and the
 * colour is compared with the point the fade should have reached. IsFading tells whether the
 * script is still on the object, since a finished fade removes it.
 */
#include <gtest/gtest.h>

#include "core/FadeScript.h"
#include "core/VNTool.h"

namespace {

class Fades : public testing::Test {
 protected:
  Ref<SceneObject> object = World::Create("Cloud");
  Ref<Sprite> sprite = object->Add<Sprite>();
  bool IsFading() { return static_cast<bool>(object->Get<FadeScript>()); }
};

}  // namespace

TEST_F(Fades, RunFromThePresentOpacityAndGo) {
  // Half of the way from 0.8 to 0 is 0.4. The second fade starts there, so its half is 0.7 and not
  // 0.5.
  sprite->color = Color(1, 0.5f, 0, 0.8f);
  VNTool::FadeTo(object, 0, 1);
  World::RunFor(0.5f);
  EXPECT_NEAR(sprite->color.a, 0.4f, 0.02f);
  VNTool::FadeTo(object, 1, 1);  // from here
  World::RunFor(0.5f);
  EXPECT_NEAR(sprite->color.a, 0.7f, 0.02f);
  World::RunFor(0.6f);
  EXPECT_EQ(sprite->color, Color(1, 0.5f, 0, 1));
  EXPECT_FALSE(IsFading());
  VNTool::FadeTo(nullptr, 0, 1);
}

TEST_F(Fades, WithoutADurationEndAtOnce) {
  VNTool::FadeTo(object, 0.25f, 0);
  EXPECT_EQ(sprite->color.a, 0.25f);
  World::RunFrame();
  EXPECT_EQ(sprite->color.a, 0.25f);
  EXPECT_FALSE(IsFading());
}

TEST_F(Fades, InHoldAndOut) {
  object->Add<FadeScript>()->FadeObject(0.2f, 1, 0.5f, 2, 0.5f);
  // The waits add up to 0.25, 0.75, 2.25, 2.75 and 3.25 seconds. The fade out runs from 2.5 to 3,
  // so the fourth look falls in its middle.
  struct {
    float wait, opacity;
  } cases[] = {{0.25f, 0.6f}, {0.5f, 1}, {1.5f, 1}, {0.5f, 0.6f}, {0.5f, 0.2f}};
  for (const auto& c : cases) {
    World::RunFor(c.wait);
    EXPECT_NEAR(sprite->color.a, c.opacity, 0.08f);
  }
  EXPECT_FALSE(IsFading());
}

TEST_F(Fades, WaitForTheirDelay) {
  auto fade = object->Add<FadeScript>();
  fade->delayStart = 2;
  fade->FadeObject(0, 0);
  World::RunFor(1.9f);
  EXPECT_EQ(sprite->color.a, 1);
  World::RunFor(0.2f);
  EXPECT_EQ(sprite->color.a, 0);
}

TEST_F(Fades, TakeAllTargetsAlongFromTheLastOnesOpacity) {
  auto text = object->Add<TextMesh>();
  // The text was added last, so both start from its 0.5, and the sprite jumps down from 1.
  text->color.a = 0.5f;
  VNTool::FadeTo(object, 0, 1);
  World::RunFor(0.5f);
  EXPECT_NEAR(text->color.a, 0.25f, 0.02f);
  EXPECT_EQ(sprite->color.a, text->color.a);
}

TEST_F(Fades, LoopForEver) {
  auto fade = object->Add<FadeScript>();
  fade->loopFade = fade->startFaded = true;
  fade->loopFadeDuration = 1;
  fade->fadeInAmount = 0.5f;
  // Up to 0.5 takes one second and back to 0 another, so 0.5 and 1.5 seconds both show 0.25.
  World::RunFor(0.5f);
  EXPECT_NEAR(sprite->color.a, 0.25f, 0.02f);
  World::RunFor(1);
  EXPECT_NEAR(sprite->color.a, 0.25f, 0.03f);
  World::RunFor(0.5f);
  EXPECT_NEAR(sprite->color.a, 0, 0.03f);
}
