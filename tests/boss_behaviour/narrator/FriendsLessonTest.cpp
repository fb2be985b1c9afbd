/*
 * Follows the multiplayer lesson, against a server that answers, from a first point of experience
 * to the public match button, by tapping whatever the highlight points at, so each step works only
 * if the lesson has moved on since the last tap.
 */
#include <gtest/gtest.h>

#include "boss_behaviour/narrator/Highlight.h"
#include "boss_behaviour/narrator/Narrator.h"
#include "core/Hand.h"
#include "core/PlayerModel.h"
#include "server/SecurityModel.h"
#include "social/OnlineGame.h"
#include "ui/HUD.h"

namespace {
// With friends switched on, and servers that answer.
class FriendsLessonTest : public OnlineGame {
 protected:
  void SetUp() override {
    OnlineGame::SetUp();
    ASSERT_TRUE(Connect());
    HUD::instance()->multiplayerButton->object->SetActive(true);
    SecurityModel::instance()->isTimeSynced = true;
    PlayerModel::instance()->shownAccountCreationPrompt = true;
    PlayerModel::instance()->level = 5;
  }
  static Ref<SceneObject> PointedOut() {
    return HUD::instance()->narrator->object->Get<Highlight>()->Control();
  }
  // The name is read before the tap, since the tap moves the lesson on. With no highlight the
  // result is "nothing", so a stalled lesson fails a comparison instead of dereferencing null.
  static std::string TapWhatIsPointedOut() {
    const Ref<SceneObject> control = PointedOut();
    if (!control) return "nothing";
    const std::string name = control->Name();
    Hand().Tap(control->Get<Button>());
    World::RunFor(1.5f);
    return name;
  }
};

TEST_F(FriendsLessonTest, LeadsToAPublicMatch) {
  PlayerModel::instance()->AddXP(1);
  World::RunFor(1.5f);
  EXPECT_EQ(TapWhatIsPointedOut(), "MenuButton");
  EXPECT_EQ(TapWhatIsPointedOut(), "MultiplayerButton");
  EXPECT_EQ(TapWhatIsPointedOut(), "PublicMatchButton");
  EXPECT_TRUE(NarratorModel::instance()->HasDoneMultiplayerTutorial());
  EXPECT_FALSE(PointedOut() || World::Find("TutorialBlocker(Clone)"));
}
}  // namespace
