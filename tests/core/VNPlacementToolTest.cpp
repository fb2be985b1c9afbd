/*
 * Places an object with MoveIn and checks where it lands for different windows, anchors and
 * cameras. Positions are given as parts of the way from the middle of the screen to its edge.
 * PlaceAt sets the window and the position before it moves the object, and a duration of 0 lets
 * the result be read without running a frame.
 */
#include <gtest/gtest.h>

#include "core/VNConst.h"
#include "core/VNPlacementTool.h"
#include "platform/physics/Collider.h"

namespace {
class PlacementTest : public testing::Test {
 protected:
  void SetUp() override {
    World::Create("HUD Camera")->Add<Camera>();
    thing = World::Create("Thing");
    info = thing->Add<UILocationInfo>();
    info->animDuration = 0;
  }

  Vec2 PlaceAt(const Vec2& window, const Vec2& position) {
    Window::SetSize(static_cast<int>(window.x), static_cast<int>(window.y));
    info->Pos_IN = info->Pos_IN_IPAD = Vec3(position, 0);
    VNPlacementTool::MoveIn(thing);
    return Vec2(thing->Position());
  }

  Ref<SceneObject> thing;
  Ref<UILocationInfo> info;
};

void ExpectNear(const Vec2& is, const Vec2& shouldBe) {
  EXPECT_NEAR(is.x, shouldBe.x, 0.0001f);
  EXPECT_NEAR(is.y, shouldBe.y, 0.0001f);
}

TEST_F(PlacementTest, EdgesFollowTheShapeOfTheScreen) {
  // The half height is 5, so the half width is 5 * 1280 / 720 = 8.889.
  ExpectNear(PlaceAt({1280, 720}, {1, 1}), {8.888889f, 5});
  ExpectNear(PlaceAt({1440, 720}, {1, 1}), {8.888889f, 5});           // between bars
  ExpectNear(PlaceAt({1420, 1000}, {0, 1}), {0, 1.42f * 5 / 1.43f});  // nearly a tablet
  ExpectNear(PlaceAt({1024, 768}, {1, 1}), {5 * 4 / 3.0f, 6.666667f});
}

TEST_F(PlacementTest, TheAnchorOfTheColliderLiesOnThePoint) {
  const auto box = thing->Add<BoxCollider>();
  box->size = {2, 1, 1};
  box->center = {3, 0, 0};
  // The box reaches from 2 to 4 in x and from -0.5 to 0.5 in y. To bring its top left corner (2,
  // 0.5) to zero, the object has to go to (-2, -0.5).
  for (const auto& [anchor, place] : {std::pair{Anchor::TopLeft, Vec2(-2, -0.5f)},
                                      {Anchor::CenterRight, Vec2(-4, 0)},
                                      {Anchor::BottomCenter, Vec2(-3, 0.5f)}}) {
    info->anchor = anchor;
    ExpectNear(PlaceAt({1280, 720}, {0, 0}), place);
  }
}

TEST_F(PlacementTest, ThingsOnTheInterfaceLieAroundItsCamera) {
  World::Find("HUD Camera")->SetPosition({0, 100, -100});
  thing->SetLayer(VNConst::LAYER_HUD);
  ExpectNear(PlaceAt({1280, 720}, {0, 1}), {0, 105});
}
}  // namespace
