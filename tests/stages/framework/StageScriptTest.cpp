/*
 * Checks the geometry of a stage: which area catches paint and how flat it gets, where the side
 * walls stand, and how the upper limit holds a boss who flies or is dragged up. The paint test
 * builds a small stage of its own with known areas, while the others use the stage on which the
 * game starts. The screen's size bears on the walls and on the upper limit, so the tests that
 * choose a size set it before StartGame.
 */
#include <gtest/gtest.h>

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/GameController.h"
#include "core/Hand.h"
#include "core/StartGame.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "stages/framework/WallScript.h"

namespace {

// A floor that reaches from 2 to -3, behind it a wall with a hole in the floor's place.
Ref<StageScript> StageWithAFloor() {
  // The wall's area also covers the floor's heights, so a point such as y = -0.5 lies in both. The
  // floor wins because it comes first in the list.
  const Ref<SceneObject> prefab = Templates::Read("SplatStage", R"({
    "from": "Prefabs/Stages/StageBase",
    "components": {"StageScript": {"splatterAreas": [
      {"type": "Floor", "splatterAreas": ["/Floor"]}, {"type": "BackWall", "splatterAreas": ["/Wall"]}]}},
    "children": {
      "Floor": {"position": [0, 0, 3], "components": {"StageSplatterArea": {
        "splatterAreaDefinitions": [[[-9, 2], [9, 2], [9, -3], [-9, -3]]]}}},
      "Wall": {"components": {"StageSplatterArea": {"orientation": "BackWall",
        "splatterAreaDefinitions": [[[-9, 5], [9, 5], [9, -3], [-9, -3]]]}}}}})");
  return World::Copy(prefab)->Get<StageScript>();
}

TEST(StageScriptTest, PaintIsSquashedWhereItLands) {
  StartGame();
  const Ref<StageScript> stage = StageWithAFloor();
  const Ref<SceneObject> paint = Templates::Read("Paint", "{}");
  struct Case {
    float y;
    const char* area;  // the first that holds the point
    Vec2 scale;
  };
  // On the floor the width grows from 0.5 at the far edge, y = 2, to 1 at the near edge, y = -3,
  // and the height is half of that. At y = -0.5 half the way is done: 0.5 + 0.5 * 2.5 / 5 = 0.75,
  // and 0.375 high. On the wall both stay at 0.5.
  for (const auto& [y, area, scale] : {Case{1.99f, "Floor", {0.501f, 0.2505f}},
                                       {-0.5f, "Floor", {0.75f, 0.375f}},
                                       {-2.99f, "Floor", {0.999f, 0.4995f}},
                                       {4, "Wall", {0.5f, 0.5f}}}) {
    const Ref<SceneObject> splat = stage->CreateSplatObject(paint, {1, y, 0}, Quat(1, 0, 0, 0), true);
    ASSERT_TRUE(splat) << y;
    // The squashing sits on a holder between the area and the splat, so the splat's own scale is
    // left alone.
    const Ref<SceneObject> holder = splat->Parent();
    EXPECT_EQ(holder->Parent()->Name(), area);
    EXPECT_NEAR(holder->LocalScale().x, scale.x, 0.001f) << y;
    EXPECT_NEAR(holder->LocalScale().y, scale.y, 0.001f) << y;
    World::Destroy(splat);
    World::RunFor(1.1f);
    EXPECT_FALSE(holder);  // goes with its splat
  }
  // Above both areas, as the wall ends at 5. The next point lies inside both, but neither of them
  // is a ceiling.
  EXPECT_FALSE(stage->CreateSplatObject(paint, {0, 8, 0}, Quat(1, 0, 0, 0), true));
  EXPECT_FALSE(
      stage->CreateSplatObject(paint, {0, 0, 0}, Quat(1, 0, 0, 0), SplatterAreaOrientation::Ceiling, true));
}

TEST(StageScriptTest, SideWallsStandJustOutsideTheScreen) {
  StartGame();
  const Ref<Camera> camera = GameController::instance()->mainCamera;
  // Half the visible width and one percent more. With a half height of 5 at 16:9 that is 8.89 *
  // 1.01, about 8.98.
  const float edge = camera->halfHeight * camera->Aspect() * 1.01f;
  const Ref<StageScript> stage = StageController::instance()->currentStage;
  const auto reach = [](const Ref<SceneObject>& wall) { return wall->Get<BoxCollider>()->size.x / 2; };
  // The position is the middle of the wall, so half its width is added to get the face turned
  // towards the stage.
  EXPECT_NEAR(stage->leftWallGO->Position().x + reach(stage->leftWallGO), -edge, 0.01f);
  EXPECT_NEAR(stage->rightWallGO->Position().x - reach(stage->rightWallGO), edge, 0.01f);
  EXPECT_EQ(stage->rightWallGO->Get<WallScript>()->wallId, WallID::Right);
}

TEST(StageScriptTest, ABossWhoFliesUpStaysInView) {
  for (const int width : {1280, 960}) {  // on tablets the display covers the top of the stage
    // The loop starts the game twice, and the first one has to be gone before the second begins.
    World::Clear();
    Window::SetSize(width, 720);
    StartGame();
    const Ref<SceneObject> head = BossController::instance()->GetLocalBoss()->head->object;
    float highest = 0;
    for (int i = 0; i < 60; ++i) {
      // Set anew in each frame, so that gravity can't slow him down during this second.
      head->Get<Rigidbody>()->velocity = {0, 30, 0};
      World::RunFrame();
      highest = std::max(highest, head->Position().y);
    }
    // Makes sure that he rose at all, as a boss who stays on the floor would pass the next check
    // too.
    EXPECT_GT(highest, 1) << width;
    EXPECT_LT(highest, StageScript::VisibleTop() - 0.5f) << width;
  }
}

TEST(StageScriptTest, ABossHeldAgainstTheCeilingKeepsStill) {
  Window::SetSize(1024, 768);
  StartGame();
  const Ref<SceneObject> body = BossController::instance()->GetLocalBoss()->body->object;
  const Vec3 aboveCeiling(0, Camera::Main()->halfHeight - 0.5f, 0);
  Hand hand;
  hand.Press(body->Position());
  hand.MoveTo(aboveCeiling, 0.5f);
  hand.Hold(3);
  // Adds up the way of each frame instead of comparing start and end, because trembling brings him
  // back to the same place. The limit allows less than a thousandth per frame.
  float way = 0;
  for (int i = 0; i < 60; ++i) {
    const Vec3 last = body->Position();
    World::RunFrame();
    way += glm::distance(last, body->Position());
  }
  // He has to be hanging up there still: if he had slipped from the finger, he would lie quietly
  // on the floor.
  EXPECT_GT(body->Position().y, 2);
  EXPECT_LT(way, 0.05f);
}

}  // namespace
