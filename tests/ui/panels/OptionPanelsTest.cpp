// The options, and the small panels that ask something.
#include <gtest/gtest.h>

#include "core/GameModel.h"
#include "core/LocalizationModel.h"
#include "core/ServerVarsModel.h"
#include "core/StartGame.h"
#include "platform/network/LocalServer.h"
#include "platform/time/DateTime.h"
#include "server/AccountModel.h"
#include "ui/TestButtonsScript.h"
#include "ui/framework/PanelModel.h"
#include "ui/framework/TextInputPanelScript.h"
#include "ui/panels/OptionPanel.h"
#include "ui/panels/RateGamePanel.h"

namespace {
class OptionPanelsTest : public testing::Test {
 protected:
  // The server takes its place before the game starts, so that requests made during the start
  // already reach it.
  void SetUp() override {
    server.BecomeGameServer();
    StartGame();
  }
  LocalServer server;
};

// Reads the settings from GameModel right after each click, with the panel still open, so nothing
// may wait for it to close.
TEST_F(OptionPanelsTest, SettingsAreWrittenAtOnce) {
  const Ref<GameModel> settings = GameModel::instance();
  settings->SetBossSoundLevel(SoundLevel::High);
  const Ref<OptionPanel> panel = PanelModel::Open<OptionPanel>("OptionsPanel");
  World::RunFor(0.5f);
  const auto textOf = [&](const char* row) {
    return panel->mainPanel->Child(row)->GetBelow<TextMesh>()->text;
  };
  const auto click = [&](const char* row) { panel->mainPanel->Child(row)->Get<Button>()->Click(); };
  EXPECT_EQ(textOf("BossVolume"), "Boss Volume: High");
  const auto icons = [&] {
    std::string shown;
    // One digit per picture, in this order: "0110" means that Low and Medium show and the other
    // two do not.
    for (const char* icon : {"Mute", "Low", "Medium", "High"}) {
      shown += panel->mainPanel->Child("BossVolume")->Child(icon)->IsActive() ? '1' : '0';
    }
    return shown;
  };
  std::string seen;
  // Starting from High, the first click wraps round to Mute, and the fourth is back at High. The
  // pictures add up as it gets louder, but Mute stands alone.
  for (int i = 0; i < 4; ++i) {
    click("BossVolume");
    seen += ToName(settings->bossSoundLevel) + " " + icons() + ",";
  }
  EXPECT_EQ(seen, "Mute 1000,Low 0100,Medium 0110,High 0111,");

  click("BossChat");
  EXPECT_FALSE(settings->bossChatOn);
  EXPECT_EQ(textOf("BossChat"), "Boss Chatter: Off");
  EXPECT_TRUE(panel->mainPanel->Child("BossChat/Mute")->IsActive());

  // The choice of a language happens on a second page, which must give way to the main one again,
  // with its rows already translated.
  click("Language");
  panel->languagePanel->Child("Korean")->Get<Button>()->Click();
  EXPECT_EQ(LocalizationModel::instance()->currentLanguage, Language::Korean);
  EXPECT_EQ(textOf("Language"), "언어: 한국어");
  EXPECT_TRUE(panel->mainPanel->IsActive());
}

TEST_F(OptionPanelsTest, TestersHaveTheirButtonsHere) {
  for (const bool isTester : {true, false}) {
    GameModel::isTestMode = isTester;
    const Ref<OptionPanel> panel = PanelModel::Open<OptionPanel>("OptionsPanel");
    World::RunFor(0.5f);
    EXPECT_EQ(static_cast<bool>(World::FindFirst<TestButtonsScript>()), isTester);
    // Destroyed before the next round, or the testers' buttons of the first would still be found
    // in the second.
    World::Destroy(panel->object);
    World::RunFrame();
  }
}

TEST_F(OptionPanelsTest, OurLogoHidesTheWayToSupport) {
  AccountModel::instance()->loginName = "Ann";
  const Ref<OptionPanel> panel = PanelModel::Open<OptionPanel>("OptionsPanel");
  World::RunFor(0.5f);
  // The finger has to stay down for about four seconds: 3.9 must do nothing and 4.1 must open the
  // message. The short hold goes first, because a message once open would be found in the other
  // round, too.
  for (const auto& [seconds, opens] : {std::pair{3.9f, false}, {4.1f, true}}) {
    panel->vantrelButton->Touched(panel->vantrelButton, ControlTouch{ControlAction::Press, 0, Vec3(0), true});
    World::RunFor(seconds);
    panel->vantrelButton->Touched(panel->vantrelButton,
                                  ControlTouch{ControlAction::Release, 0, Vec3(0), true});
    EXPECT_EQ(static_cast<bool>(World::FindFirst<AlertPanelScript>()), opens) << seconds;
  }
}

TEST_F(OptionPanelsTest, OnlyLongFeedbackIsSentWithARating) {
  const std::string address = "/support/report_feedback";
  server.Answer(address, "{}");
  int sent = 0;
  // The two lengths on either side of the limit. A text of exactly minCharForFeedback is still too
  // short and goes out empty; one character more is sent.
  for (const int length : {ServerVarsModel::minCharForFeedback, ServerVarsModel::minCharForFeedback + 1}) {
    const Ref<RateGamePanel> panel = PanelModel::Open<RateGamePanel>("RateGamePanel");
    World::RunFor(0.5f);
    // Buttons count from 0 and ratings from 1, so index 1 arrives as a rating of 2.
    panel->rateButtons[1]->Click();
    EXPECT_TRUE(panel->FeedbackGO->IsActive());
    panel->feedbackInput->SetText(std::string(static_cast<size_t>(length), 'x'));
    panel->submitButton->Click();
    ++sent;
    // An ASSERT, because the request is dereferenced below and must have arrived.
    ASSERT_TRUE(RunUntil([&] { return server.Count(address) == sent; }));
    const auto requests = server.Seen();
    // Searched from the back, as the first round's request to the same address is still in the
    // list and others may lie between.
    const auto request =
        std::find_if(requests.rbegin(), requests.rend(), [&](const auto& r) { return r.path == address; });
    const Json body = Json::parse(request->body);
    EXPECT_EQ(body["rating"], 2);
    // The first round, where sent is 1, is the one with the short text: the rating goes through,
    // the feedback is dropped.
    EXPECT_EQ(body["feedback"].get<std::string>().empty(), sent == 1) << length;
    World::RunFor(0.5f);
    EXPECT_FALSE(panel);
  }
}

TEST_F(OptionPanelsTest, TypedTextCanBeReadWhenItIsSent) {
  std::string typed;
  int cancelled = 0;
  const auto open = [&] {
    const auto panel = PanelModel::Open<TextInputPanelScript>("TextInputPanel");
    // The first callback reads the text out of the panel itself, so the panel must still exist
    // when the yes button runs it. The second only counts.
    panel->Init("ACCOUNT", "ACCOUNT",
                {panel, [&](Ref<TextInputPanelScript> asked) { typed = asked->GetTextInput(); }},
                {panel, [&](Ref<TextInputPanelScript>) { ++cancelled; }});
    World::RunFor(0.5f);
    return panel;
  };
  const Ref<TextInputPanelScript> panel = open();
  panel->textInput->Type("fred");
  panel->yesButton->Click();
  EXPECT_EQ(typed, "fred");
  // The close button shuts the panel without running the second callback, so the count stays at 0.
  open()->closeButton->Click();
  EXPECT_EQ(cancelled, 0);
}
}  // namespace
