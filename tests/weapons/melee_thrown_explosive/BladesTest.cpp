/*
 * Puts tools that are swung in the hand through their paces against the boss. A test makes a tool,
 * usually with Wield, which puts a finger on it and keeps it there, then lands hits with Strike
 * and reads the damage from Lost. The tool stays in the grip until LetGo lifts that same finger,
 * so the order of these two decides how hard it hits. HealBoss between hits takes the earlier loss
 * away, so that Lost tells of the latest hit alone.
 */
#include "weapons/Armed.h"
#include "weapons/melee_thrown_explosive/HandAxeWeaponScript.h"

namespace {

class Blades : public Armed {
 protected:
  // In the hand, which alone gives it its full strength.
  Ref<WeaponScript> Wield(const std::string& weapon, int level = 0) {
    // The tool is made at the very point that is then touched, and one frame has to run before the
    // grip shows in isBeingDragged. LetGo must end the touch with the same finger, 0.
    const auto tool = Make(weapon, leftOfBoss, level);
    tool->object->Get<DraggableObject>()->TouchAction(0, TouchType::Began, leftOfBoss);
    World::RunFrame();
    EXPECT_TRUE(tool->isBeingDragged);
    return tool;
  }
  void LetGo(const Ref<WeaponScript>& tool) {
    tool->object->Get<DraggableObject>()->TouchAction(0, TouchType::Ended, leftOfBoss);
    World::RunFrame();
  }
};

TEST_F(Blades, HitWithATenthOnceTheyAreLetGo) {
  const auto crowbar = Wield("Crowbar");
  // The grip replaces the freeze mask and letting go must bring FREEZE_TO_PLANE back.
  const int freeze = crowbar->object->Get<Rigidbody>()->freeze;
  EXPECT_NE(freeze, Rigidbody::FREEZE_TO_PLANE);
  Strike(crowbar);
  EXPECT_NEAR(Lost(), crowbar->damage[0], 0.001f);
  LetGo(crowbar);
  EXPECT_EQ(crowbar->object->Get<Rigidbody>()->freeze, Rigidbody::FREEZE_TO_PLANE);
  // Without healing, Lost would add both blows and give 1.1 times the damage instead of a tenth.
  boss->HealBoss();
  Strike(crowbar);
  EXPECT_NEAR(Lost(), crowbar->damage[0] / 10, 0.001f);
}

TEST_F(Blades, LieStillOnceTheyHaveFallen) {
  for (const WeaponID tool : {WeaponID::Crowbar, WeaponID::BarrelHammer, WeaponID::HandAxe}) {
    Take(tool);
    Tap(leftOfBoss);
    const auto fallen = InPlay().front();
    World::RunFor(2);
    // The tool's own up axis must be nearly level: 0.3 allows about 17 degrees of tilt.
    EXPECT_LT(std::abs(fallen->object->Up().y), 0.3f) << ToName(tool) << " stands on end";
    const Vec3 place = fallen->object->Position();
    World::RunFor(1);
    EXPECT_LT(glm::distance(place, fallen->object->Position()), 0.05f) << ToName(tool);
    // The next round takes front() again, so this round's tool must not stay in play.
    controller->ResetWeapons();
  }
}

TEST_F(Blades, DripWithTheBloodThatThePlayerHasChosen) {
  for (const auto& [blood, color] :
       {std::pair(BloodID::Zombie, Color(0, 1, 0)), {BloodID::Black, Color(0, 0, 0)}}) {
    GameModel::instance()->optionBloodID = blood;
    Strike(Wield("ButcherKnife"));
    const auto puddle = World::Find("BloodPuddle(Clone)");
    ASSERT_TRUE(puddle);
    EXPECT_EQ(puddle->Get<ParticleSystem>()->startColor, color) << ToName(blood);
    // Find goes by name alone, so a puddle left from the first round could be taken for the second
    // one's.
    World::Destroy(puddle);
    MeetFreshBoss();
  }
}

TEST_F(Blades, GetBloodyWithHitsAndForgetThem) {
  const auto axe = Wield("HandAxe", 1).As<HandAxeWeaponScript>();
  const auto picture = [&] { return axe->bloodImage->Get<Sprite>()->SpriteName(); };
  // This pending call takes hits off the count again. With it stopped, twelve strikes must end at
  // the cap of 10; InitWeapon(1) below starts it anew, and ten seconds bring the count down to 7.
  axe->CancelCalls("SubHitCount");
  std::vector<std::string> seen;
  for (int hit = 1; hit <= 12; ++hit) {
    Strike(axe);
    // Notes a picture only when it changes, so the test fixes the order of the stages but not how
    // many hits each one lasts.
    if (seen.empty() || seen.back() != picture()) seen.push_back(picture());
    boss->HealBoss();
  }
  EXPECT_EQ(seen, (std::vector<std::string>{"", "HandAxeBlood1", "HandAxeBlood2", "HandAxeBlood3"}));
  EXPECT_EQ(axe->hitCount, 10);
  axe->InitWeapon(1);
  World::RunFor(10);
  EXPECT_EQ(axe->hitCount, 7);
  const auto plain = Wield("HandAxe", 0).As<HandAxeWeaponScript>();
  for (int hit = 0; hit < 5; ++hit) Strike(plain);
  EXPECT_EQ(plain->hitCount, 0);
}

TEST_F(Blades, OnlyUpgradedOnesCutHeads) {
  for (const int level : {0, 1}) {
    const auto axe = Wield("Machete", level);
    bool wasCut = false;
    // A cut need not come with the first hit, so there are up to 80 tries. At level 0 all 80 must
    // pass without one.
    for (int hit = 0; hit < 80 && !wasCut; ++hit) {
      boss->HealBoss();
      Strike(axe, BodyPartType::Head);
      wasCut = boss->head->isCutInHalf;
    }
    EXPECT_EQ(wasCut, level == 1);
  }
}

TEST_F(Blades, ABarrelHammerWhirlsByItselfOnceItIsCharged) {
  const auto hammer = Wield("BarrelHammer", 1);
  const auto holdAgainstHim = [&](float seconds) {
    const Ref<DraggableObject> handle = hammer->object->Get<DraggableObject>();
    // The finger is sent again in each frame, because the boss's body may have moved since the
    // last.
    for (float t = 0; t < seconds; t += Clock::FRAME) {
      handle->TouchAction(0, TouchType::Moved, boss->body->object->Position() + Vec3(-0.6f, 1, 0));
      World::RunFrame();
    }
  };
  holdAgainstHim(1);
  boss->HealBoss();
  // After 1.3 seconds of holding in all, the hammer still does no harm. Two seconds more must
  // bring at least two hits' worth of damage[1].
  holdAgainstHim(0.3f);
  EXPECT_EQ(Lost(), 0);
  holdAgainstHim(2);
  EXPECT_GE(Lost(), hammer->damage[1] * 2);
}

TEST_F(Blades, AFireballSwordBurnsDownAndGrowsAgain) {
  const auto sword = Wield("FireballSword");
  World::RunFor(0.4f);
  const auto balls = [&] {
    return std::ranges::count_if(sword->object->Child("Blade")->Children(),
                                 [](const auto* b) { return b->IsActive(); });
  };
  EXPECT_EQ(balls(), 4);
  for (int hit = 1; hit <= 16; ++hit) {
    Strike(sword);
    boss->HealBoss();
    // Whole-number division: hits 1 to 3 leave four balls, hit 4 leaves three and hit 16 none. The
    // strike after that costs the boss nothing.
    EXPECT_EQ(balls(), 4 - hit / 4) << hit;
  }
  Strike(sword);
  EXPECT_EQ(Lost(), 0);
  LetGo(sword);
  World::RunFor(3.5f);
  // The sword has to outlast its fall, and 3.5 seconds after it was let go all four balls are
  // back.
  ASSERT_TRUE(sword);
  EXPECT_GT(sword->object->Position().y, -5);  // on the floor
  EXPECT_EQ(balls(), 4);
}

TEST_F(Blades, TheWandChangesALiveBossNowAndThen) {
  const auto wand = Wield("MagicWand");
  // The trigger handler is taken to be the last component on the tip, so adding another behind it
  // would break this test.
  const auto tip = wand->object->Child("Tip")->Components().back();
  const auto touch = [&] {
    boss->HealBoss();
    // Clears the last disguise, so that IsDisguised answers for this touch only.
    boss->ResetBossCustomization();
    tip->OnTriggerEnter(*boss->head->object->Get<Collider>());
    return boss->IsDisguised();
  };
  EXPECT_TRUE(touch());
  World::RunFor(4);
  // Four seconds after a change the wand does nothing, at 5.1 seconds it works again. Only a touch
  // that changes him also hurts him.
  EXPECT_FALSE(touch());
  EXPECT_EQ(Lost(), 0);
  World::RunFor(1.1f);
  EXPECT_TRUE(touch());
  EXPECT_GT(Lost(), 0);
  // Waits out the pause first, so that the next refusal can only come from the boss being dead.
  World::RunFor(5.1f);
  boss->KillBossNoReward(true);
  EXPECT_FALSE(touch());
  bosses->RemoveAllBosses();
}

TEST_F(Blades, AVikingAxeFliesAtTheBoss) {
  const auto axe = Wield("VikingAxe");
  LetGo(axe);
  World::RunFor(0.05f);
  // The finger did not move, so the speed to the right, where the boss stands, is the axe's own.
  EXPECT_GT(axe->object->Get<Rigidbody>()->velocity.x, 3);
}

}  // namespace
