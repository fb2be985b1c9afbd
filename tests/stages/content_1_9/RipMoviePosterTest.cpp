/*
 * Tests a poster that catches the head of a boss who is flung at it. A throw counts as caught when
 * the head's collider has become a trigger and the hole shows; the tests then free him by a
 * knock-out or by dragging his body.
 */
#include "core/DraggableObject.h"
#include "stages/OnStage.h"

namespace {

class RipMoviePoster : public OnStage {
 protected:
  void SetUp() override {
    Enter(StageID::Stage3, {1});
    boss = Boss();
  }
  // Whether his head is then stuck, beside a poster that is torn.
  bool FlingAtPoster(float speed) {
    const Ref<SceneObject> poster = Prop("Poster");
    // He starts 1.5 to the left of the poster, so a positive speed carries him to it: 0.5 is too
    // slow to stick, 14 is enough.
    boss->MoveBossTo({Vec2(poster->Position()) + Vec2(-1.5f, 0.5f), 0});
    boss->SetBossVelocityTo({speed, 2, 0});
    World::RunFor(0.5f);
    return IsStuck() && poster->Child("Hole")->IsActive();
  }

  bool IsStuck() const { return boss->head->object->Get<Collider>()->isTrigger; }

  Ref<BossScript> boss;
};

TEST_F(RipMoviePoster, HoldsAHeadThatFliesAtItUntilHeIsKnockedOut) {
  EXPECT_FALSE(FlingAtPoster(0.5f));
  ASSERT_TRUE(FlingAtPoster(14));
  World::RunFor(2);
  ASSERT_TRUE(IsStuck());
  boss->KillBoss(true);
  World::RunFor(0.2f);
  EXPECT_FALSE(IsStuck());
  EXPECT_FALSE(FlingAtPoster(14));  // it rests
}

TEST_F(RipMoviePoster, LetsHimBePulledOut) {
  ASSERT_TRUE(FlingAtPoster(14));
  World::RunFor(2);
  const auto hold = boss->body->object->Get<DraggableObject>();
  const Vec3 start = boss->body->object->Position();
  hold->TouchAction(0, TouchType::Began, start);
  for (int frame = 0; frame < 60 && IsStuck(); ++frame) {
    // The finger goes 0.15 further left each frame, up to 0.15 * 59 = 8.85, so the pull grows
    // until he comes loose.
    hold->TouchAction(0, TouchType::Moved, start - Vec3(0.15f * static_cast<float>(frame), 0, 0));
    World::RunFrame();
  }
  EXPECT_FALSE(IsStuck());
}

}  // namespace
