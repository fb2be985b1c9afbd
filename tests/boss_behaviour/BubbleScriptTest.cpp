/*
 * Lets the boss speak and checks when his bubble is seen and where it hangs. ShowText brings the
 * text in for a given time, and that time or a touch takes it out again; the alpha of the text
 * shows how far a fade has got.
 */
#include "boss/LiveBoss.h"
#include "core/GameController.h"
#include "core/GameModel.h"

namespace {

using BubbleScriptTest = LiveBoss;

TEST_F(BubbleScriptTest, ABubbleThatFadesBothWaysEndsAsAskedLast) {
  const auto boss = Spawn();
  boss->SkipStartUpRemark();
  World::RunFrame();
  const auto bubble = boss->Bubble();
  const auto alpha = [&] { return bubble->bubbleText->color.a; };
  EXPECT_EQ(alpha(), 0);
  boss->ShowText("Go back to work!", 0.1f);
  // The first text's 0.1 seconds are over but it has not faded yet, so the next one fades in
  // against a fade out. The later one must win and reach a full 1.
  World::RunFor(0.15f);
  EXPECT_GT(alpha(), 0);
  boss->ShowText("All of you!", 3);  // while the first one is going
  World::RunFor(1);
  EXPECT_EQ(alpha(), 1);
  EXPECT_TRUE(bubble->isShowing);
  bubble->BubbleTouched(0, TouchType::Began, Vec3(0));
  World::RunFor(0.5f);
  EXPECT_EQ(alpha(), 0);
  EXPECT_FALSE(bubble->isShowing);
  for (int frame = 0; frame < 150; ++frame) {  // until its own time is up
    World::RunFrame();
    ASSERT_EQ(alpha(), 0) << "flashed up again";
  }
}

TEST_F(BubbleScriptTest, ABubbleStaysInViewAndOffHisHead) {
  const auto boss = Spawn();
  boss->SkipStartUpRemark();
  boss->actionTimer = 1000;
  const Camera& view = *Camera::Main();
  for (const Vec2& place : {Vec2(0, 0), Vec2(-8, 0), Vec2(8, 0), Vec2(0, 3), Vec2(8, 3)}) {
    boss->Pin(place, false);
    World::RunFor(1);
    boss->ShowText("Get back to your desks, all of you, or I will come and get you!", 3);
    World::RunFor(2.5f);
    const Bounds bubble = boss->Bubble()->object->Get<BoxCollider>()->WorldBounds();
    // Takes whichever side reaches further out, as the view is centred on x 0.
    EXPECT_LT(std::max(bubble.max.x, -bubble.min.x), view.halfHeight * view.Aspect()) << place.x;
    EXPECT_LT(bubble.max.y, view.halfHeight);
    const Vec3 head = boss->head->object->Position();
    // Uses the bubble's own depth for the head, so that only x and y decide whether it is covered.
    EXPECT_FALSE(bubble.Contains({head.x, head.y, bubble.min.z})) << place.x << " " << place.y;
    boss->Unpin(false);
  }
}

TEST_F(BubbleScriptTest, StaysSilentWhereUnwantedInCompanyAndInHiding) {
  const auto boss = Spawn();
  World::RunFrame();
  GameModel::instance()->bossChatOn = false;
  boss->ShowText("Nobody listens", 1);
  EXPECT_FALSE(boss->Bubble()->isShowing);
  // Back on, so that the next silence can only come from his hiding.
  GameModel::instance()->bossChatOn = true;
  boss->HideBoss();
  boss->ShowText("Nobody here", 1);
  EXPECT_FALSE(boss->Bubble()->isShowing);
  GameController::instance()->playerCount = 2;
  const auto other = Spawn("Bob");
  World::RunFrame();
  EXPECT_FALSE(other->Bubble());
  other->ShowText("Hello", 1);
  EXPECT_EQ(Log::Entries().back().text, "can't display:Hello because no bubble text");
}

}  // namespace
