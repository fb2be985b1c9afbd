/*
 * Checks three things that cover the screen: the loading animation, the panel with its percentage,
 * and the blocker that waits for its holders. Each test copies the prefab and drives its script
 * directly.
 */
#include <gtest/gtest.h>

#include "core/LocalizationModel.h"
#include "core/PlayScene.h"
#include "ui/framework/LoadingAnimationScript.h"
#include "ui/framework/LoadingPanelScript.h"
#include "ui/framework/ScreenBlocker.h"

namespace {
TEST(LoadingAnimation, UncoversOnlyWhatHasBeenCovered) {
  PlayScene scene;
  scene.Add<LocalizationModel>();
  const auto object = World::Copy(Templates::Load("Prefabs/HUD/LoadingGame"));
  const auto transition = object->Get<LoadingAnimationScript>();
  float coveredAt = 0, clearAt = 0;
  transition->LoadingAnimationInDone.Subscribe(object, [&] { coveredAt = Clock::Time(); });
  transition->LoadingAnimationOutDone.Subscribe(object, [&] { clearAt = Clock::Time(); });

  const float start = Clock::Time();
  transition->ShowLoadingScreen();
  // Hiding is asked for while the cover is still closing. It must be put off until the cover is
  // complete, at least 0.6 seconds after the start, and uncovering then takes another 0.7 or more.
  World::RunFor(0.2f);
  transition->HideLoadingScreen();  // the stage was quick to load
  World::RunFor(3);
  EXPECT_GE(coveredAt - start, 0.6f);
  EXPECT_GE(clearAt - coveredAt, 0.7f);
  EXPECT_EQ(transition->dozStencil->LocalScale(), Vec3(40, 40, 1));
  EXPECT_EQ(transition->BackgroundSprite->color.a, 0);
}

TEST(LoadingPanel, ShowsHowFarItIs) {
  const auto panel = World::Copy(Templates::Load("Prefabs/HUD/LoadingPanel"))->Get<LoadingPanelScript>();
  // The share becomes a percentage with two decimals: 0.4567 gives 45.67%.
  panel->SetProgress(0.4567f);
  EXPECT_EQ(panel->progressText->text, "45.67%");
  panel->SetProgress(1);
  EXPECT_EQ(panel->progressText->text, "100.00%");
  EXPECT_EQ(panel->progressText->color, Color(0, 1, 0));
}

TEST(ScreenBlocker, StaysUntilEverybodyHasGivenBackTheirNumber) {
  const auto blocker = World::Copy(Templates::Load("Prefabs/HUD/ScreenBlocker"))->Get<ScreenBlocker>();
  const int purchase = blocker->Add(), receipt = blocker->Add();
  blocker->Remove(purchase);
  // Giving back the same number twice must not count for the other holder, so the cover stays
  // until the receipt's number comes back too.
  blocker->Remove(purchase);
  EXPECT_TRUE(blocker->cover->IsActive());
  blocker->Remove(receipt);
  EXPECT_FALSE(blocker->cover->IsActive());
}
}  // namespace
