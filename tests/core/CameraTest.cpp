/*
 * Tests the shake, the wobble and the flash on a bare camera that stands at (1, 2, -10). Each
 * effect has to show while it runs and then leave the position, angle and size as they would be
 * without it. Effects are started on the camera's script or through CameraController, and frames
 * are run one by one where the exact course matters.
 */
#include <gtest/gtest.h>

#include "core/CameraController.h"
#include "core/MainCameraScript.h"

namespace {
class MainCameraTest : public testing::Test {
 protected:
  void SetUp() override {
    object = World::Create("Camera");
    object->tag = "MainCamera";
    object->SetPosition({1, 2, -10});
    camera = object->Add<Camera>();
    script = object->Add<MainCameraScript>();
    for (int i = 0; i < 4; ++i) World::RunFrame();
  }
  Ref<SceneObject> object;
  Ref<Camera> camera;
  Ref<MainCameraScript> script;
};

TEST_F(MainCameraTest, AShakeFadesAndKeepsOtherMoves) {
  script->shakeCamera(1, 0.25f);
  // The shake loses 0.25 a frame, so its reach is 1, 0.75, 0.5 and 0.25, and the fifth frame ends
  // it.
  for (const float most : {1.0f, 0.75f, 0.5f, 0.25f}) {
    World::RunFrame();
    EXPECT_LE(glm::distance(object->Position(), Vec3(1, 2, -10)), most + 0.0001f);
    EXPECT_NE(object->Position(), Vec3(1, 2, -10));
  }
  // Only the shake's own offset may be taken back, so this move stays: x ends at 1 + 5 = 6.
  object->Move({5, 0, 0});
  World::RunFrame();
  EXPECT_FALSE(script->isShaking);
  EXPECT_LT(glm::distance(object->Position(), Vec3(6, 2, -10)), 0.0001f);
}

TEST_F(MainCameraTest, AWobbleRollsAndZoomsAndEnds) {
  script->StartCameraWobbles(75);
  EXPECT_EQ(object->Angles().z, 0);
  for (int i = 0; i < 14; ++i) World::RunFrame();
  EXPECT_NE(object->Angles().z, 0);
  EXPECT_LT(camera->halfHeight, 4.31f);
  // A second start during a wobble must not prolong it: 28 more frames are enough to end it.
  script->StartCameraWobbles(1000);
  for (int i = 0; i < 28; ++i) World::RunFrame();
  EXPECT_EQ(object->Angles().z, 0);
  EXPECT_EQ(camera->halfHeight, 5);
  EXPECT_EQ(object->Position(), Vec3(1, 2, -10));
}

TEST_F(MainCameraTest, OverlappingShakesPutTheCameraBackOnce) {
  auto controller = World::Create("Controller")->Add<CameraController>();
  controller->ShakeCamera(0.5f, 1);
  World::RunFor(0.2f);
  controller->ShakeCamera(0.5f, 1);
  World::RunFor(0.4f);
  // At 0.6 seconds the first shake is over, but the second, begun at 0.2, lasts until 0.7.
  EXPECT_NE(object->Position(), Vec3(1, 2, -10));
  script->shakeCamera(1, 0.2f);
  World::RunFor(0.2f);
  EXPECT_LT(glm::distance(object->Position(), Vec3(1, 2, -10)), 1e-5f);
}

TEST_F(MainCameraTest, AFlashFadesAndGoes) {
  auto controller = World::Create("Controller")->Add<CameraController>();
  controller->whiteScreenPrefab = Templates::Read("Flash", R"({ "components": { "Sprite": {} } })");
  controller->ScreenBlind();
  World::RunFor(0.5f);
  auto flash = World::Find("Flash(Clone)");
  ASSERT_TRUE(flash);
  // Half of the fade has passed, so about half of the flash is left.
  EXPECT_NEAR(flash->Get<Sprite>()->color.a, 0.5f, 0.05f);
  World::RunFor(0.6f);
  EXPECT_FALSE(flash);
}
}  // namespace
