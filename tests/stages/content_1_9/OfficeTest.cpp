#include <gtest/gtest.h>

#include "boss/BossController.h"
#include "core/TouchableObject.h"
#include "stages/content_1_9/Stage1Coworkers.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "weapons/framework/DetonatableObject.h"
#include "weapons/framework/WeaponScript.h"

namespace {

class OfficeTest : public testing::Test {
 protected:
  void SetUp() override {
    World::LoadScene("PlayScene");
    World::RunFor(0.1f);
    StageController::instance()->LoadStage(StageID::Stage1, nullptr);
    boss = BossController::instance()->SpawnLastBoss();
    World::RunFor(1);
  }
  static Ref<SceneObject> Prop(const std::string& path) {
    return StageController::instance()->currentStage->object->Child(path);
  }
  static void Tap(const std::string& prop) {
    for (const TouchType phase : {TouchType::Began, TouchType::Moved, TouchType::Ended}) {
      Prop(prop)->Get<TouchableObject>()->TouchAction(0, phase, Vec3(0));
    }
    World::RunFor(0.3f);
  }
  // Weapon objects whose name begins like that.
  static int CountOf(const std::string& name) {
    int count = 0;
    for (const SceneObject* object : World::Roots())
      count += object->Name().starts_with(name) && object->IsActive();
    return count;
  }

  Ref<BossScript> boss;
};

TEST_F(OfficeTest, ColleaguesThrowThingsUnlessTheyAreToBehave) {
  const auto colleagues = Prop("Feature1Coworkers")->Get<Stage1CoworkerFeature>();
  colleagues->leastWait = colleagues->mostWait = 0.2f;
  const auto thrown = [] { return CountOf("PenCup") + CountOf("Coffee") + CountOf("Stapler"); };
  colleagues->ToggleAllowThrowing(false);
  World::RunFor(30);
  EXPECT_EQ(thrown(), 0);
  const float health = boss->CurrentHP();
  colleagues->ToggleAllowThrowing(true);
  World::RunFor(30);
  EXPECT_GT(thrown(), 0);
  EXPECT_LT(boss->CurrentHP(), health);  // some of it hits
}

TEST_F(OfficeTest, TheWasteBasketEmptiesItselfWhenItIsFull) {
  for (int tap = 0; tap < 5; ++tap) Tap("TrashCan");
  EXPECT_TRUE(Prop("TrashCan/Ball5")->IsActive());
  EXPECT_EQ(CountOf("PaperBall"), 0);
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
  StageController::instance()->currentStage->ShowFeature(0, true, true);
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
  for (const auto& [bombX, direction] : {Case{-3, 1}, {3, -1}, {13, 0}}) {
    stool->SetPosition({0, 0, 0});
    stool->Get<Rigidbody>()->velocity = Vec3(0);
    bomb->object->SetPosition({bombX, 0, 0});
    stool->Get<DetonatableObject>()->Detonate(bomb);
    World::RunFor(0.1f);
    const float way = stool->Position().x;
    EXPECT_EQ(way > 0.1f ? 1 : way < -0.1f ? -1 : 0, direction) << bombX;
  }
}

}  // namespace
