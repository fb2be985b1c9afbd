/*
 * Tests what goes on around the boss in an office stage: colleagues who throw and swing things, a
 * waste basket, a thermostat, a mail man and a stool. The fixture enters the stage and gives it
 * half a second before each test. Results are read from counts of root objects, from child
 * objects, colours and positions, and several of them hang on how much time has passed.
 */
#include "stages/OnStage.h"
#include "stages/content_1_9/Stage1Coworkers.h"
#include "weapons/framework/DetonatableObject.h"
#include "weapons/framework/WeaponScript.h"

namespace {

class OfficeTest : public OnStage {
 protected:
  void SetUp() override {
    Enter(StageID::Stage1);
    World::RunFor(0.5f);
  }
  void Tap(const std::string& prop) const {
    // A whole tap is sent, from finger down to finger up. The 0.3 seconds after it add to the
    // waits in the tests.
    for (const TouchType phase : {TouchType::Began, TouchType::Moved, TouchType::Ended})
      Touch(Prop(prop), phase);
    World::RunFor(0.3f);
  }
  // Weapon objects whose name begins like that.
  static int CountOf(const std::string& name) {
    int count = 0;
    // Looks at root objects alone, so a thing that still hangs below another is not counted.
    for (const SceneObject* object : World::Roots())
      count += object->Name().starts_with(name) && object->IsActive();
    return count;
  }
};

TEST_F(OfficeTest, ColleaguesThrowThingsUnlessTheyAreToBehave) {
  const auto colleagues = Prop("Feature1Coworkers")->Get<Stage1CoworkerFeature>();
  // With both ends of the range equal, the wait is no longer left to chance and many throws fit
  // into 30 seconds.
  colleagues->leastWait = colleagues->mostWait = 0.2f;
  const auto thrown = [] { return CountOf("PenCup") + CountOf("Coffee") + CountOf("Stapler"); };
  // The quiet half comes first, as things left lying from the other half would spoil the count of
  // zero.
  colleagues->ToggleAllowThrowing(false);
  World::RunFor(30);
  EXPECT_EQ(thrown(), 0);
  const float health = Boss()->CurrentHP();
  colleagues->ToggleAllowThrowing(true);
  World::RunFor(30);
  EXPECT_GT(thrown(), 0);
  EXPECT_LT(Boss()->CurrentHP(), health);  // some of it hits
}

TEST_F(OfficeTest, WhatAColleagueSwingsGoesWithTheStage) {
  const auto colleagues = Prop("Feature1Coworkers")->Get<Stage1CoworkerFeature>();
  colleagues->leastWait = colleagues->mostWait = 0.2f;
  // A weapon in a colleague's hand is told from a loose one by its kinematic body, which adds 1 to
  // the count.
  const auto swung = [] {
    int count = 0;
    for (const auto& thing : World::FindAll<WeaponScript>())
      count += thing->object->Get<Rigidbody>()->isKinematic;
    return count;
  };
  for (int frame = 0; frame < 60 * 30 && !swung(); ++frame) World::RunFrame();
  ASSERT_GT(swung(), 0);
  stages->LoadLastStage(nullptr);
  World::RunFrame();
  EXPECT_EQ(swung(), 0);
}

TEST_F(OfficeTest, TheWasteBasketEmptiesItselfWhenItIsFull) {
  for (int tap = 0; tap < 5; ++tap) Tap("TrashCan");
  EXPECT_TRUE(Prop("TrashCan/Ball5")->IsActive());
  EXPECT_EQ(CountOf("PaperBall"), 0);
  // Five taps filled the basket with nothing outside it; the sixth clears the balls inside and
  // puts five loose ones in the world.
  Tap("TrashCan");
  EXPECT_FALSE(Prop("TrashCan/Ball1")->IsActive());
  EXPECT_EQ(CountOf("PaperBall"), 5);
}

TEST_F(OfficeTest, TheThermostatComesToRestBeforeItIsTurnedAgain) {
  const auto glow = Prop("Thermostat/Glow")->Get<Sprite>();
  Tap("Thermostat");
  World::RunFor(4);
  const Color color = glow->color;
  EXPECT_EQ(color.a, 1);
  // Tapped while it still glows, so the red must stay as it was. Once the glow has faded to 0, a
  // tap lights it again.
  Tap("Thermostat");
  World::RunFor(1);
  EXPECT_EQ(glow->color.r, color.r);
  World::RunFor(22);
  EXPECT_EQ(glow->color.a, 0);
  Tap("Thermostat");
  World::RunFor(4);
  EXPECT_EQ(glow->color.a, 1);
}

TEST_F(OfficeTest, TheMailManComesAtOnceWhenHeIsNew) {
  stages->currentStage->ShowFeature(0, true, true);
  // The box has to appear between 0.9 and 1.2 seconds after the feature is shown, and no second
  // one may follow.
  World::RunFor(0.9f);
  EXPECT_EQ(CountOf("Box"), 0);
  World::RunFor(0.3f);
  EXPECT_EQ(CountOf("Box"), 1);
  World::RunFor(5);
  EXPECT_FALSE(Prop("MailMan/Figure")->IsActive());
  EXPECT_EQ(CountOf("Box"), 1);
}

TEST_F(OfficeTest, TheStoolHopsAwayFromABlast) {
  const Ref<SceneObject> stool = Prop("Stool");
  const Ref<WeaponScript> bomb = World::Copy(Templates::Load("Prefabs/Stage1/Coffee"))->Get<WeaponScript>();
  struct Case {
    float bombX;
    int direction;
  };
  // A blast at -3 drives the stool right, one at 3 drives it left, and one at 13 is too far off to
  // move it.
  for (const auto& [bombX, direction] : {Case{-3, 1}, {3, -1}, {13, 0}}) {
    stool->SetPosition({0, 0, 0});
    // Without this the push from the round before would carry on into the next.
    stool->Get<Rigidbody>()->velocity = Vec3(0);
    bomb->object->SetPosition({bombX, 0, 0});
    stool->Get<DetonatableObject>()->Detonate(bomb);
    World::RunFor(0.1f);
    const float way = stool->Position().x;
    // Less than 0.1 either way counts as standing still.
    EXPECT_EQ(way > 0.1f ? 1 : way < -0.1f ? -1 : 0, direction) << bombX;
  }
}

}  // namespace
