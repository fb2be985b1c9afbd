/*
 * Two checks that need the whole game started. The first follows a level's reward from the open
 * panel through a pause to the end of the app, comparing the purse in memory with the one in the
 * save data. The second draws the scene into a texture and reads single pixels from it.
 */
#include <gtest/gtest.h>

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "core/StartGame.h"
#include "ui/framework/PanelModel.h"
#include "ui/panels/LevelUpPanel.h"

namespace {
TEST(AppPause, TheRewardOfALevelIsHisThoughTheAppMayEndAndIsStillCollected) {
  StartGame();
  const auto saved = [] { return PlayerModel::instance()->GetSaveDict().GetValueOrDefault("diamonds", 0); };
  const int diamonds = PlayerModel::instance()->diamonds;
  const auto panel = PanelModel::Open<LevelUpPanel>("LevelUpPanel");
  panel->Initialize(5, 0.04f, 0.05f, 20, 8, 15, 8);
  World::RunFor(0.5f);
  World::SetPaused(true);
  // During the pause the save data already holds the 15 diamonds, while the purse gets them after
  // the click and the quit. Adding them at both places would give 30.
  EXPECT_EQ(saved(), diamonds + 15);
  World::SetPaused(false);
  EXPECT_EQ(PlayerModel::instance()->diamonds, diamonds);
  panel->okButton->Click();
  GameController::instance()->OnAppQuit();
  EXPECT_EQ(PlayerModel::instance()->diamonds, diamonds + 15);
  EXPECT_EQ(saved(), diamonds + 15) << "once";
}

TEST(BossMask, PaintThatHitTheBossShowsOnHimAlone) {
  // The last argument keeps a driver that the environment has already chosen.
  setenv("SDL_VIDEODRIVER", "offscreen", 0);
  ASSERT_TRUE(Window::Open("test", 320, 180));
  StartGame();
  const Ref<GameController> game = GameController::instance();
  const Ref<BodyPart> head = BossController::instance()->GetLocalBoss()->head;
  const Ref<SceneObject> paint = World::Create("Paint");
  const Ref<Sprite> sprite = paint->Add<Sprite>();
  sprite->SetSprite(SpriteCollection::Load("HUD"), "white");
  sprite->color = Color(0, 1, 0);
  paint->SetPosition(head->object->Position());
  paint->SetLocalScale(Vec3(1000));  // over the whole view
  head->AttachGameObject(paint, true);
  World::RunFrame();

  game->mainCamera->target = Texture::MakeTarget(320, 180);
  // The masks are drawn before the main view, whose picture is read below.
  for (const Ref<Camera>& camera : {game->bossMaskCamera, game->depthMaskCamera, game->mainCamera})
    camera->DrawNow();
  const auto colorAt = [&](const Vec3& place) {
    // The view runs from 0 to 1, so its middle becomes pixel 160, 90.
    const Vec3 point = game->mainCamera->WorldToView(place) * Vec3(320, 180, 1);
    return game->mainCamera->target->Pixel(static_cast<int>(point.x), static_cast<int>(point.y));
  };
  const ColorBytes green = sprite->color.ToBytes();
  EXPECT_EQ(colorAt(head->object->Position()), green);
  // The paint covers this place too, so only the mask can keep it from being green.
  EXPECT_NE(colorAt(head->object->Position() + Vec3(3, 0, 0)), green);
  World::Clear();  // while there is a window to draw in
  Window::Close();
}
}  // namespace
