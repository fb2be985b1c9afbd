/*
 * Tries out weapons whose effect goes beyond damage: they change their picture, break into others,
 * transform the boss, wear out or need the right order of touches. Contacts are mostly made by
 * hand with HitOn or Strike, and Wield puts a weapon in the hand first where that matters. Weapons
 * that depend on their manager are driven through taps, presses or its TouchAction. Results are
 * read from sprites, health, objective progress and the list of weapons in play, so tests that
 * measure damage repeatedly heal the boss in between.
 */
#include "boss/BossSpecialScripts.h"
#include "weapons/Armed.h"
#include "weapons/melee_thrown_explosive/PokerCardWeaponScript.h"

namespace {

// Thrown and swung things that do more than hurt.
class Tricks : public Armed {
 protected:
  // The speed can be chosen because some weapons ignore soft hits. It is the approach along x, and
  // the contact point is the middle of the part.
  Contact HitOn(BodyPartType part, float speed = 30) {
    Contact contact;
    contact.other = boss->GetBodyPart(part)->object->Get<Collider>();
    contact.relativeVelocity = {-speed, 0, 0};
    contact.points = {{contact.other->object->Position(), {-1, 0, 0}}};
    return contact;
  }
  // Starts a touch on the weapon where it was made, which takes it in hand, and runs one frame so
  // that its scripts can react before the test goes on.
  Ref<WeaponScript> Wield(const std::string& weapon, int level = 0) {
    const auto tool = Make(weapon, leftOfBoss, level);
    tool->object->Get<DraggableObject>()->TouchAction(0, TouchType::Began, leftOfBoss);
    World::RunFrame();
    return tool;
  }
  static const std::string& PictureOf(const Ref<WeaponScript>& weapon) {
    return weapon->object->Child("Picture")->Get<Sprite>()->SpriteName();
  }
};

TEST_F(Tricks, AMelonCracksAndMakesAHat) {
  const auto melon = Make("Watermelon", leftOfBoss);
  // Keeps the melon in place through the waits; otherwise gravity could carry it off or into a
  // contact that the test did not make.
  melon->object->Get<Rigidbody>()->isKinematic = true;
  std::vector<std::string> looks;
  for (int hit = 0; hit < 2; ++hit) {
    World::RunFor(0.35f);
    melon->OnContactStart(HitOn(BodyPartType::Body, 25));
    looks.push_back(PictureOf(melon));
  }
  EXPECT_EQ(looks, (std::vector<std::string>{"WatermelonCracked1", "WatermelonCracked2"}));
  World::RunFor(0.35f);
  melon->OnContactStart(HitOn(BodyPartType::Body, 25));
  EXPECT_TRUE(melon->isDestroyed);
  // The third hit breaks the melon, and what remains in play are its two pieces.
  ASSERT_EQ(InPlay().size(), 2);
  const auto half = InPlay().front();
  EXPECT_EQ(ProgressOf(ObjectiveID::objWatermelon, [&] { Strike(half, BodyPartType::Head); }), 1);
}

TEST_F(Tricks, ABananaThatHitsAWallBecomesAPeel) {
  const auto banana = Make("Banana", leftOfBoss);
  World::RunFor(0.1f);
  Contact wall = HitOn(BodyPartType::Head);
  wall.other = stages->currentStage->bottomWallGO->Get<Collider>();
  banana->OnContactStart(wall);
  EXPECT_EQ(PictureOf(banana), "BananaPeel1");
  Strike(banana, BodyPartType::LeftFoot);
  float farthest = 0;
  for (float t = 0; t < 2; t += Clock::FRAME) {
    World::RunFrame();
    // The sideways distance from head to left foot is small while he stands and grows as he tips
    // over. The greatest value counts, since he may be up again before the two seconds end.
    farthest =
        std::max(farthest, std::abs(boss->head->object->Position().x - boss->leftFoot->object->Position().x));
  }
  EXPECT_GT(farthest, 1.5f);  // he has lost his feet
}

TEST_F(Tricks, AToyPlaneFindsHimSoon) {
  for (int i = 0; i < 20; ++i) {
    const auto plane = Make("RCHomingPlane", i % 2 ? leftOfBoss : rightOfBoss);
    plane->object->Get<Rigidbody>()->velocity = {0, 6, 0};
    // Arrival is known from the plane being gone. The loop gives up after 20 seconds, so a plane
    // that keeps circling fails the check on 6 seconds instead of hanging the test.
    const float start = Clock::Time();
    while (plane && !plane->isDestroyed && Clock::Time() < start + 20) World::RunFrame();
    EXPECT_LT(Clock::Time() - start, 6) << "plane " << i;
  }
}

TEST_F(Tricks, ADropFromASprinklerWashesCoinsOutOfHim) {
  World::Copy(Templates::Load("Prefabs/Stages/Stage24/Droplets"),
              boss->head->object->Position() + Vec3(0.1f, 3, 0));
  World::RunFor(2);
  EXPECT_GT(Lost(), 0);
  EXPECT_TRUE(InPlay().empty());
  // The coins still lie about as dropped items at this point, so the gold is noted before they are
  // paid out.
  const int gold = player->gold;
  stages->PayAllDroppedItems();
  EXPECT_GE(player->gold, gold + 5);  // any hit may with some luck drop a few more
}

TEST_F(Tricks, NobodyThrowsMoneyAtABossWhoIsDown) {
  Take(WeaponID::Coin);
  Press(leftOfBoss, 1);
  // Shows that a press does throw coins while he lives; without this, the empty list at the end
  // would prove nothing.
  EXPECT_FALSE(InPlay().empty());
  controller->ResetWeapons();
  boss->KillBossNoReward(true);
  KeepDown(leftOfBoss, 1);
  Touch(TouchType::Ended, leftOfBoss);
  EXPECT_TRUE(InPlay().empty());
}

TEST_F(Tricks, ABoxHoldsAHandfulOfSomethingElse) {
  const auto box = Make("WoodenBox", leftOfBoss, 1);
  for (int hit = 1; hit <= 5; ++hit) {
    // If soft hits counted, each round would count twice, the box would break at the first hit of
    // round three and this check would fail in round four.
    EXPECT_FALSE(box->isDestroyed);
    box->OnContactStart(HitOn(BodyPartType::Body, 2));  // too soft to count
    box->OnContactStart(HitOn(BodyPartType::Body));
  }
  EXPECT_TRUE(box->isDestroyed);
  EXPECT_EQ(InPlay().size(), 5);
}

TEST_F(Tricks, CardsAreCountedAsLongAsTheyStickInTheBoss) {
  const auto first = Make("PokerCard", leftOfBoss), second = Make("PokerCard", rightOfBoss);
  first->OnContactStart(HitOn(BodyPartType::Body));
  second->OnContactStart(HitOn(BodyPartType::Head));
  // The count is static and shared by all cards, so one that is destroyed has to take itself off
  // again, or later tests would start with a wrong number.
  EXPECT_EQ(PokerCardWeaponScript::numCardsAttachedToBoss, 2);
  first->DestroyWeapon();
  second->DestroyWeapon();
  EXPECT_EQ(PokerCardWeaponScript::numCardsAttachedToBoss, 0);
}

TEST_F(Tricks, MagicMakesAFrogOfTheBoss) {
  const auto magic = Make("FrogMagic", leftOfBoss);
  magic->OnTriggerEnter(*boss->body->object->Get<Collider>());
  const float health = boss->CurrentHP();
  World::RunFor(4.8f);
  // The change comes between 4.8 and 5.1 seconds after the touch. The boss is fetched anew from
  // the controller each time, because the frog is another script that takes his place and carries
  // on with his health.
  EXPECT_FALSE(bosses->GetLocalBoss().As<BossFrogScript>());
  World::RunFor(0.3f);
  EXPECT_TRUE(bosses->GetLocalBoss().As<BossFrogScript>());
  EXPECT_NEAR(bosses->GetLocalBoss()->CurrentHP(), health, 1);
}

TEST_F(Tricks, PunchesInTheRightOrderCallTheBigGloves) {
  const auto manager = Take(WeaponID::BoxingGlove);
  World::RunFor(1);
  const auto arrows = manager->object->Child("Arrows")->GetAllBelow<Sprite>();
  // A blue arrow stands for a punch already made in the right order, so the number of blue ones is
  // the progress in the row.
  const auto punched = [&] {
    return std::ranges::count_if(arrows, [](const auto& a) { return a->SpriteName() == "PunchArrowBlue"; });
  };
  const auto punch = [&](bool fromLeft) {
    // A punch from the left flies towards positive x. Healing him after each one keeps the many
    // punches from killing him and leaves no damage to be mistaken for that of the big gloves.
    const auto glove = manager->CreateWeapon(leftOfBoss, PlaneTurn({fromLeft ? 1 : -1, 0, 0}));
    Strike(glove);
    boss->HealBoss();
  };
  // An arrow pointing to positive x asks for a punch from the left. It is read at the moment of
  // the punch, so it follows whatever row is showing.
  const auto wantsLeft = [&](size_t i) { return arrows[i]->object->Right().x > 0; };
  punch(wantsLeft(0));
  punch(wantsLeft(1));
  EXPECT_EQ(punched(), 2);
  // One wrong punch throws away the two right ones, so the row has to be started over.
  punch(!wantsLeft(2));
  EXPECT_EQ(punched(), 0);
  for (size_t i = 0; i < 4; ++i) punch(wantsLeft(i));
  // Four right punches are not enough; the fifth brings a glove at least three times the normal
  // scale.
  EXPECT_TRUE(InPlay().empty());
  punch(wantsLeft(4));
  ASSERT_FALSE(InPlay().empty());
  EXPECT_GE(InPlay().front()->object->LocalScale().x, 3);
  int hits = 0;
  // Twelve rows in all, each with the old gloves removed and the boss healed and back in the
  // middle, so that a loss can come from this row alone. More than half of them have to hurt him.
  for (int row = 0; row < 12; ++row) {
    controller->ResetWeapons();
    World::RunFor(1);
    boss->HealBoss();
    boss->MoveBossTo(Vec3(0));
    for (size_t i = 0; i < 5; ++i) punch(wantsLeft(i));
    World::RunFor(3);
    if (Lost() > 0) ++hits;
  }
  EXPECT_GT(hits, 6);  // one kind of row only hems him in
}

TEST_F(Tricks, AGloveReachesHimThroughTheWallThatHeLeansOn) {
  Take(WeaponID::BoxingGlove);
  for (const float height : {1, 2, 3, 4, 5}) {
    boss->MoveBossTo({8, 0, 0});
    boss->HealBoss();
    World::RunFor(1);
    Tap(boss->body->object->Position() + Vec3(0.6f, height, 0));
    World::RunFor(1);
    EXPECT_GT(Lost(), 0) << height;
  }
}

TEST_F(Tricks, ABrandDependsOnHowLongItBurnt) {
  const auto manager = Take(WeaponID::Brander);
  World::RunFor(0.1f);
  const auto iron = InPlay().front();
  // Heals him first, so the result is the loss from this one touch. The iron's trigger is called
  // by hand, which makes the burn begin at once wherever the iron is at that moment.
  const auto burn = [&](float seconds) {
    boss->HealBoss();
    manager->TouchAction(nullptr, 0, TouchType::Began, boss->head->object->Position());
    iron->OnTriggerEnter(*boss->head->object->Get<Collider>());
    World::RunFor(seconds);
    manager->TouchAction(nullptr, 0, TouchType::Ended, leftOfBoss);
    return Lost();
  };
  EXPECT_GT(burn(1.5f), iron->damage[0] * 6);
  // The last sprite below the head is the newest one, the mark just burnt. Its alpha of about 0.5
  // goes with the 1.5 seconds of contact.
  const auto mark = boss->head->object->GetAllBelow<Sprite>().back();
  EXPECT_NEAR(mark->color.a, 0.5f, 0.03f);
  EXPECT_EQ(PictureOf(iron), "Brander");
  EXPECT_EQ(burn(1), 0);  // it has to get hot again
  World::RunFor(2.1f);
  EXPECT_EQ(PictureOf(iron), "BranderHot");
}

TEST_F(Tricks, ABrandingIronStaysInTheHandAfterABurn) {
  Take(WeaponID::Brander);
  World::RunFor(0.1f);
  const auto iron = InPlay().front();
  // Pressing one unit below the middle of the head brings the iron into real contact with it,
  // unlike the test above, which calls the trigger itself.
  Press(boss->head->object->Position() - Vec3(0, 1, 0), 0.5f);
  EXPECT_GT(Lost(), 0);
  KeepDown(leftOfBoss, 4);  // tears at his head until it has burnt enough
  EXPECT_LT(glm::distance(Vec2(iron->object->Position()), Vec2(leftOfBoss)), 0.1f);
}

TEST_F(Tricks, AnUpgradeWorksOnWhatIsInTheHand) {
  for (const WeaponID weapon : {WeaponID::Brander, WeaponID::Drill}) {
    const auto manager = Take(weapon);
    // The first press and release make sure that the weapon exists at its old level before the
    // upgrade, so the second press shows whether the upgrade reached it.
    Press(leftOfBoss, 0.1f);
    Touch(TouchType::Ended, leftOfBoss);
    manager->SetWeaponLevel(1);
    Press(leftOfBoss, 0.1f);
    EXPECT_EQ(InPlay().front()->weaponLevel, 1) << ToName(weapon);
  }
}

TEST_F(Tricks, APlankIsUsedUp) {
  const auto plank = Wield("Plank");
  for (int hit = 1; hit <= 20; ++hit) {
    ASSERT_FALSE(plank->isDestroyed) << hit;
    const auto box = plank->object->Get<BoxCollider>();
    // The upper end of the box is its centre plus half its height. Both may change as the plank
    // gets shorter, so neither alone would tell how far it reaches.
    EXPECT_GT(box->center.y + box->size.y / 2, 0.4f) << "it must still reach out of the hand";
    boss->HealBoss();
    Strike(plank);
  }
  EXPECT_TRUE(plank->isDestroyed);
}

TEST_F(Tricks, AnEnergySwordCutsOnlyInTheHand) {
  const auto sword = Make("EnergySword", leftOfBoss);
  const auto length = [](const Ref<WeaponScript>& any) { return any->object->Get<BoxCollider>()->size.y; };
  // The collider height of a sword that lies about, which covers no blade and is the measure for
  // the wielded one.
  const float handle = length(sword);
  EXPECT_FALSE(Strike(sword));
  const auto wielded = Wield("EnergySword");
  EXPECT_TRUE(Strike(wielded));
  EXPECT_GT(length(wielded), 2 * handle);  // nobody stumbles over a blade that is not there
}

TEST_F(Tricks, SmallSwordsLeaveTheBigOneAndComeBack) {
  Take(WeaponID::CloudSword);
  for (int i = 0; i < 5; ++i) {  // in a hurry, which does not call it back
    Tap(leftOfBoss);
    World::RunFor(0.1f);
  }
  World::RunFor(0.3f);
  const auto sword = InPlay().front();
  const auto handle = sword->object->Get<DraggableObject>();
  // Small swords that are still attached are counted by their trails below the big one.
  const auto carried = [&] { return sword->object->GetAllBelow<TrailRenderer>().size(); };
  const float floor = sword->object->Position().y;
  EXPECT_LT(floor, -2);
  // The touch begins on the sword where it lies and then moves, so the sword is picked up and
  // pulled along.
  handle->TouchAction(0, TouchType::Began, sword->object->Position());
  handle->TouchAction(0, TouchType::Moved, leftOfBoss);
  World::RunFor(1.2f);
  EXPECT_GT(sword->object->Position().y, floor + 1);
  // Three are left after 1.2 seconds of holding. After the release and five more seconds all four
  // have to be back.
  EXPECT_EQ(carried(), 3);
  World::RunFor(2.5f);
  EXPECT_GT(Lost(), 0);
  handle->TouchAction(0, TouchType::Ended, leftOfBoss);
  World::RunFor(5);
  EXPECT_EQ(carried(), 4);
}

TEST_F(Tricks, SoupThatWasEatenHasConsequences) {
  const auto remains = Templates::Load("Prefabs/Weapons/Remains/Soup");
  // The peak over the nine seconds counts, as he may be back on the ground when they end.
  float highest = -99;
  const float standing = boss->body->object->Position().y;
  for (int can = 0; can < 120; ++can) {  // he eats a third of them, and every fifth tells
    boss->head->AttachGameObject(World::Copy(remains, boss->head->object->Position()));
  }
  for (float t = 0; t < 9; t += Clock::FRAME) {
    World::RunFrame();
    highest = std::max(highest, boss->body->object->Position().y);
  }
  EXPECT_GT(highest, standing + 0.8f);
}

TEST_F(Tricks, AParcelIsAPresentWhenItIsHandedOver) {
  // This prefab lies in the Bases folder, so it is copied and initialised by hand and not through
  // Make.
  const auto parcel =
      World::Copy(Templates::Load("Prefabs/Weapons/Bases/Parcel"), leftOfBoss)->Get<WeaponScript>();
  parcel->InitWeapon(0);
  parcel->object->Get<DraggableObject>()->TouchAction(0, TouchType::Began, leftOfBoss);
  World::RunFrame();
  EXPECT_EQ(ProgressOf(ObjectiveID::objDeliverPackage,
                       [&] {
                         parcel->OnContactStart(HitOn(BodyPartType::Head));
                         // Handing it over a second time must not count again: the progress over
                         // both contacts is one.
                         parcel->OnContactStart(HitOn(BodyPartType::Head));
                       }),
            1);
  EXPECT_EQ(Lost(), 0);
}

}  // namespace
