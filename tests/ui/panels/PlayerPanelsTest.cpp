// What the player sees of his progress: the badge, the level-up panel and the panel about himself.
#include <gtest/gtest.h>

#include "boss/BossController.h"
#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "core/StartGame.h"
#include "platform/device/OnPhone.h"
#include "platform/device/SocialService.h"
#include "platform/network/LocalServer.h"
#include "server/AccountModel.h"
#include "stages/framework/DroppedItem.h"
#include "ui/HUD.h"
#include "ui/PlayerInfoButton.h"
#include "ui/framework/PanelModel.h"
#include "ui/panels/LevelUpPanel.h"
#include "ui/panels/PlayerInfoPanel.h"

namespace {

// The whole game, just started.
class PlayerPanelsTest : public testing::Test {
 protected:
  // The server comes before the start of the game, which may ask for it at once.
  void SetUp() override {
    server.BecomeGameServer();
    StartGame();
    player = PlayerModel::instance();
  }

  LocalServer server;
  Ref<PlayerModel> player;
};

// Two blockers hide one half of the ring each and turn away as experience grows. At 40 for the
// level, 10 is a quarter and turns the left one by 90 degrees; 20 is half, so the left one goes;
// 30 turns the right one by 90.
TEST_F(PlayerPanelsTest, TheRingFillsWithExperience) {
  const Ref<PlayerInfoButton> badge = World::FindFirst<PlayerInfoButton>();
  struct Case {
    int xp;
    bool coversLeft;
    float left, right;  // how far the blockers have turned; a hidden one does not matter
  };
  for (const auto& [xp, coversLeft, left, right] :
       {Case{0, true, 0, 0}, {10, true, 90, 0}, {20, false, 0, 0}, {30, false, 0, 90}}) {
    badge->OnXPUpdated(7, xp, 40, false);
    EXPECT_EQ(badge->leftBlocker->IsActive(), coversLeft) << xp;
    if (coversLeft) {
      // The dot product of two unit quaternions is 1 when they are the same rotation.
      EXPECT_NEAR(glm::dot(badge->leftBlocker->LocalRotation(), Roll(left)), 1, 1e-5f) << xp;
    }
    EXPECT_NEAR(glm::dot(badge->rightBlocker->LocalRotation(), Roll(right)), 1, 1e-5f) << xp;
  }
  EXPECT_EQ(badge->levelText->text, "Lv 7");
}

// The last character of the sprite's name is the count. It rises to 6, the seventh knock-out sets
// it to 0, and the eighth begins again with 1.
TEST_F(PlayerPanelsTest, TheAvatarCountsSevenKnockOuts) {
  const Ref<PlayerInfoButton> badge = World::FindFirst<PlayerInfoButton>();
  std::string seen;
  for (int i = 0; i < 8; ++i) {
    GameController::instance()->BossKilledDelegate(BossID::DozOffice);
    seen += badge->avatarSprite->SpriteName().back();
  }
  EXPECT_EQ(seen, "12345601");
}

TEST_F(PlayerPanelsTest, ALevelPaysWhereverThePlayerIs) {
  enum class Pays { Now, OnTheStage, Nothing };
  struct Case {
    GameState state;
    bool hasBoss;
    Pays pays;
  };
  // The cases with a boss come first, since nobody brings him back once he is removed. With him in
  // play the reward drops on the stage, without him it is credited at once, and in a new game
  // there is none.
  for (const auto& [state, hasBoss, pays] : {Case{GameState::InGame, true, Pays::OnTheStage},
                                             {GameState::NewGame, true, Pays::Nothing},
                                             {GameState::InGame, false, Pays::Now},
                                             {GameState::Map, false, Pays::Now}}) {
    if (!hasBoss) BossController::instance()->RemoveAllBosses();
    World::RunFrame();
    GameController::instance()->currentGameState = state;
    // Read anew in each case, so that only what this panel pays is counted.
    const int diamonds = player->diamonds, hearts = player->hearts;
    const auto panel = PanelModel::Open<LevelUpPanel>("LevelUpPanel");
    // The texts show 20 and 1, while 15 and 8 are paid. The numbers differ so that a mix-up of the
    // two pairs would be noticed.
    panel->Initialize(5, 0.04f, 0.05f, 20, 1, 15, 8);
    EXPECT_TRUE(panel->bonusEarnRateText->text.ends_with(": 4% -> 5%")) << panel->bonusEarnRateText->text;
    EXPECT_EQ(panel->diamondRewardText->text, "20 Diamonds");
    EXPECT_EQ(panel->heartRewardText->text, "1 Heart");
    World::RunFor(0.5f);
    panel->okButton->Click();
    EXPECT_EQ(player->diamonds - diamonds, pays == Pays::Now ? 15 : 0);
    EXPECT_EQ(player->hearts - hearts, pays == Pays::Now ? 8 : 0);
    World::RunFor(2);
    EXPECT_EQ(World::FindAll<DroppedDiamond>().size(), pays == Pays::OnTheStage ? 15u : 0u);
    EXPECT_EQ(World::FindAll<DroppedHeart>().size(), pays == Pays::OnTheStage ? 8u : 0u);
    // Clears the stage, or the next case would count these drops as its own.
    DroppedItem::PayAll();
  }
}

TEST_F(PlayerPanelsTest, LevelsAreCelebratedOneAfterAnother) {
  const auto panels = [] { return World::FindAll<LevelUpPanel>(); };
  // Adds just what is missing to the next level, three times without a frame between, so three
  // celebrations are due at once.
  for (int i = 0; i < 3; ++i) player->AddXP(player->LevelUpXP() - player->xp);
  for (int i = 0; i < 3; ++i) {
    World::RunFor(0.5f);
    // The others have to wait their turn. It is an ASSERT because front() below needs a panel.
    ASSERT_EQ(panels().size(), 1u);
    EXPECT_TRUE(PanelModel::instance()->IsAnyPanelOpen());
    panels().front()->okButton->Click();
  }
  World::RunFor(0.5f);
  EXPECT_FALSE(PanelModel::instance()->IsAnyPanelOpen());
}

class FacebookLinkTest : public PlayerPanelsTest {
 protected:
  // The service's answer and the login name are set before the panel opens, so that it is built
  // for a player who is logged in.
  void SetUp() override {
    PlayerPanelsTest::SetUp();
    facebook.answer = StandIn::Answer::Succeed;
    AccountModel::instance()->loginName = "Ann";
    panel = PanelModel::Open<PlayerInfoPanel>("PlayerInfoPanel");
    World::RunFor(0.5f);
  }

  StandInSocial& facebook = OnPhone<StandInSocial>();
  Ref<PlayerInfoPanel> panel;
};

TEST_F(FacebookLinkTest, IsKeptEvenIfThePanelHasGone) {
  server.Answer("/facebook/link", "{}");
  // In the second round the panel is closed while the answer is still on its way. That has to come
  // last, as the panel is not opened again.
  for (const bool closes : {false, true}) {
    // Undoes the link of the round before, in the account and on the panel; otherwise the wait
    // below would end at once.
    AccountModel::instance()->facebookID.clear();
    panel->FacebookUnlinked();
    panel->facebookButton->Click();
    if (closes) panel->closeButton->Click();
    EXPECT_TRUE(RunUntil([] { return AccountModel::instance()->isLinkedToFacebook(); }));
    EXPECT_EQ(AccountModel::instance()->facebookID, "10001");
    if (!closes) {
      EXPECT_TRUE(panel->facebookLinked);
    }
  }
  World::RunFor(0.5f);
  EXPECT_FALSE(panel);
  // The late answer must not reach for the panel that has gone.
  EXPECT_EQ(Log::ExceptionCount(), 0);
}

TEST_F(FacebookLinkTest, TellsWhatWentWrong) {
  // Empty as long as no alert is open, so the tests can wait for a text to appear.
  const auto message = [] {
    const Ref<AlertPanelScript> alert = World::FindFirst<AlertPanelScript>();
    return alert ? alert->description->text : "";
  };
  const auto closeMessage = [] {
    World::Destroy(World::FindFirst<AlertPanelScript>()->object);
    World::RunFrame();
  };
  facebook.answer = StandIn::Answer::Fail;
  panel->facebookButton->Click();
  ASSERT_TRUE(RunUntil([&] { return !message().empty(); }));
  EXPECT_TRUE(message().starts_with("Facebook didn't answer")) << message();
  // Without this the old message would be taken for the answer to the next click.
  closeMessage();

  facebook.answer = StandIn::Answer::Succeed;
  // Here Facebook agrees but the game's server refuses with 409, a conflict. The login has to be
  // taken back, too, so that neither the service, the account nor the panel counts as linked.
  server.Answer("/facebook/link", "{}", 409);
  panel->facebookButton->Click();
  ASSERT_TRUE(RunUntil([&] { return !message().empty(); }));
  EXPECT_TRUE(message().starts_with("This Facebook account already")) << message();
  EXPECT_FALSE(facebook.IsLoggedIn());
  EXPECT_FALSE(AccountModel::instance()->isLinkedToFacebook());
  EXPECT_FALSE(panel->facebookLinked);
}

}  // namespace
