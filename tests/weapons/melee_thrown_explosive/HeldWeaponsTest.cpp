/*
 * Tries weapons that work for as long as the finger holds them against the boss. Take chooses the
 * weapon, Touch with Began and Ended opens and closes the grip, and Rub in between moves the
 * finger over him and returns the loss. Where timing matters, trigger events are sent straight to
 * the drill or the feather's tip instead.
 */
#include "core/LWFSprite.h"
#include "weapons/Armed.h"

namespace {

class HeldWeapons : public Armed {
 protected:
  // Rubs him with what is in hand; how much he loses by it.
  float Rub(float seconds) {
    // Each call starts from a healed boss, so results of successive calls don't add up, while the
    // weapon keeps its state between them.
    boss->HealBoss();
    for (float t = 0; t < seconds; t += Clock::FRAME) {
      // Swings 0.6 to either side of the body, with one full swing in about 0.7 seconds.
      KeepDown(boss->body->object->Position() + Vec3(0.6f * std::sin(9 * t), 0, 0), Clock::FRAME);
    }
    return Lost();
  }
};

TEST_F(HeldWeapons, AWheelHasToGatherSpeed) {
  Take(WeaponID::SlapWheel);
  Touch(TouchType::Began, boss->body->object->Position());
  EXPECT_EQ(Rub(0.5f), 0);
  Rub(2);
  const float once = InPlay().front()->damage[0];
  const float lost = Rub(2);
  EXPECT_GT(lost, once);
  // Thirteen quarter turns in two seconds are three and a quarter turns, the most the wheel may
  // make.
  EXPECT_LE(lost, once * 13);  // a hit each quarter turn
  Touch(TouchType::Ended, leftOfBoss);
  Touch(TouchType::Began, boss->body->object->Position());  // begins anew
  EXPECT_EQ(Rub(0.5f), 0);
}

TEST_F(HeldWeapons, ADrillBoresThroughOnePartAtATime) {
  Take(WeaponID::Drill);
  const auto drill = InPlay().front();
  const auto grips = [&] { return drill->object->Child("Joint")->Get<FixedJoint>() != nullptr; };
  Touch(TouchType::Began, leftOfBoss);
  EXPECT_FALSE(grips());
  drill->OnTriggerEnter(*boss->head->object->Get<Collider>());
  // The foot comes while the drill is in the head and must not count: the loss stays at one hit.
  drill->OnTriggerEnter(*boss->leftFoot->object->Get<Collider>());
  EXPECT_TRUE(grips());
  // One hit at once, then one more after each half second. After the third the drill lets go and
  // can grip anew.
  for (int spot = 1; spot <= 3; ++spot) {
    EXPECT_NEAR(Lost(), drill->damage[0] * static_cast<float>(spot), 0.001f);
    World::RunFor(0.5f);
  }
  EXPECT_FALSE(grips());
  drill->OnTriggerEnter(*boss->head->object->Get<Collider>());
  EXPECT_TRUE(grips());
  Touch(TouchType::Ended, leftOfBoss);
  World::RunFrame();
  EXPECT_FALSE(grips());
}

TEST_F(HeldWeapons, SwordsGoThroughTheirStrokes) {
  Take(WeaponID::SamuraiSword);
  const auto movie = InPlay().front()->object->Child("Movie")->Get<LWFSprite>();
  std::string strokes;
  movie->animationStartDelegate.Subscribe(movie, [&](const std::string& name) { strokes += name.back(); });
  Touch(TouchType::Began, boss->body->object->Position());
  EXPECT_GT(Rub(3.2f), 0);
  // The last character of each animation name is the stroke's number: five strokes, then the first
  // again.
  EXPECT_EQ(strokes.substr(0, 6), "123451");
  Touch(TouchType::Ended, leftOfBoss);
  World::RunFor(0.6f);  // the last stroke is finished
  // A sword that was let go is parked far out of sight, but only after its stroke has ended.
  EXPECT_GT(InPlay().front()->object->Position().x, 900);
}

TEST_F(HeldWeapons, AFeatherTicklesNowAndThen) {
  const auto feather = Take(WeaponID::Feather);
  const auto tip = feather->object->Child("Tip")->Components().back();
  const float once = feather->object->Get<WeaponScript>()->damage[0];
  const auto tickle = [&] { tip->OnTriggerStay(*boss->head->object->Get<Collider>()); };
  tickle();
  // A second touch in the same moment costs nothing; 0.45 seconds later one counts again.
  tickle();
  EXPECT_NEAR(Lost(), once, 0.001f);
  EXPECT_EQ(boss->bossActionMachine->CurrentStateID(), BossActionStateID::WaveAndLaugh);
  World::RunFor(0.45f);
  tickle();
  EXPECT_GT(Lost(), once * 1.5f);
}

}  // namespace
