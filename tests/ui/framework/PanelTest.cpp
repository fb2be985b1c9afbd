/*
 * Checks how dialog panels stack, when they accept a touch and what they answer. The fixture
 * builds a small scene with just the controllers and a camera, and each callback appends a letter
 * to a shared string, so that string shows which answers came and in what order. Taps go through a
 * simulated finger at a screen position, which lets a panel in front catch what was aimed at one
 * behind.
 */
#include <gtest/gtest.h>

#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/Hand.h"
#include "core/LocalizationModel.h"
#include "core/PlayScene.h"
#include "platform/input/Fingertip.h"
#include "ui/framework/NoInternetPanel.h"
#include "ui/framework/PanelModel.h"

namespace {
class PanelTest : public testing::Test {
 protected:
  void SetUp() override {
    // The game controller is added asleep, so that it is there without starting the game.
    scene.AddAsleep<GameController>();
    scene.Add<AudioController>();
    scene.Add<LocalizationModel>();
    panels = scene.Add<PanelModel>();
    camera = World::Create("Camera")->Add<Camera>();
    camera->object->SetPosition({0, 0, -100});
    camera->layers = LayerMask(-1);
    camera->isInterface = true;
  }

  // The letter is copied into the callback, and the panel model is given as its owner.
  Callback<> Writes(char answer) {
    return {panels, [this, answer] { answers += answer; }};
  }
  // A question writes y or n, while the message below writes y for its button and c for its cross.
  Ref<AlertPanelScript> Ask() {
    return panels->CreateConfirmationPanel(Writes('y'), Writes('n'), "Really?", "Question");
  }
  Ref<AlertPanelScript> Tell() {
    return panels->CreateAlertPanel(Writes('y'), Writes('c'), "Hello", "", AlertPanelSize::Small);
  }
  // The tap goes to where the button appears on the screen, not to the button itself, so whatever
  // lies in front there gets it.
  void Tap(Ref<Button> button) { finger.Tap(Vec2(camera->WorldToScreen(button->object->Position()))); }

  Fingertip finger;
  PlayScene scene;
  Ref<PanelModel> panels;
  Ref<Camera> camera;
  std::string answers;
};

float DepthOf(Ref<AlertPanelScript> panel) {
  return panel->object->Position().z;
}

// A new panel lies one unit before the frontmost one that is left. With the first gone and the
// second at -76, the third gets -77 and does not fill the gap. Once none is left, counting starts
// again at -75, even if a panel was destroyed without closing.
TEST_F(PanelTest, NewerOnesLieInFront) {
  const auto first = Tell(), second = Tell();
  World::RunFor(0.5f);
  EXPECT_EQ(DepthOf(first), -75);
  EXPECT_EQ(DepthOf(second), -76);

  first->Destroy();  // from below the other
  World::RunFor(0.5f);
  EXPECT_FALSE(first);
  const auto third = Tell();
  World::RunFrame();
  EXPECT_EQ(DepthOf(third), -77);

  third->Destroy();
  World::Destroy(second->object);  // without being asked to close
  World::RunFor(0.5f);
  const auto fourth = Tell();
  World::RunFrame();
  EXPECT_EQ(DepthOf(fourth), -75);
}

TEST_F(PanelTest, EachButtonHasItsAnswerAndClosesThePanel) {
  struct Case {
    // A pointer to a member lets one loop press three different buttons.
    Ref<Button> AlertPanelScript::*button;
    const char* answer;
  };
  for (const auto& [button, answer] : {Case{&AlertPanelScript::yesButton, "y"},
                                       {&AlertPanelScript::noButton, "n"},
                                       {&AlertPanelScript::closeButton, "n"}}) {
    answers.clear();
    const auto panel = Ask();
    World::RunFor(0.5f);
    Tap((*panel).*button);
    Tap((*panel).*button);  // it is on its way out by now
    EXPECT_EQ(answers, answer);
    World::RunFor(0.5f);
    EXPECT_FALSE(panel);
  }
}

TEST_F(PanelTest, OnlyTheFrontOneIsTouched) {
  const auto behind = Ask(), front = Tell();
  World::RunFor(0.5f);
  // This cross is covered by the message in front, so the tap must not get through until that one
  // has gone.
  Tap(behind->closeButton);
  EXPECT_EQ(answers, "");
  Tap(front->yesButton);
  World::RunFor(0.5f);
  Tap(behind->closeButton);
  EXPECT_EQ(answers, "yn");
}

TEST_F(PanelTest, OneThatComesByItselfWaitsForTheFinger) {
  const auto panel = Tell();
  // From here on the panel counts as having come up unasked. A tap after 0.2 seconds is ignored,
  // one after 0.7 is taken.
  panels->ShowInTurn(panel->object);
  World::RunFor(0.2f);
  Tap(panel->yesButton);
  EXPECT_EQ(answers, "") << "that tap was meant for the boss";
  World::RunFor(0.5f);
  Tap(panel->yesButton);
  EXPECT_EQ(answers, "y");
}

// Taps follow each other every 0.12 seconds, and 20 of them last 2.4 seconds, far longer than the
// usual wait. None may be answered, so the wait has to begin anew with each tap and end only after
// a rest.
TEST_F(PanelTest, WhoHammersOnPressesNothingThatComesUp) {
  const auto panel = Tell();
  panel->object->SetActive(false);
  const auto hammer = [&](int taps) {
    for (int i = 0; i < taps; ++i) {
      Tap(panel->yesButton);
      World::RunFor(0.12f);
    }
  };
  World::RunFor(0.5f);
  hammer(5);
  panels->ShowInTurn(panel->object);
  hammer(20);
  EXPECT_EQ(answers, "");
  World::RunFor(0.5f);
  Tap(panel->yesButton);
  EXPECT_EQ(answers, "y");
}

TEST_F(PanelTest, SlowMotionMakesNoneWaitLonger) {
  const auto panel = Tell();
  Clock::SetTimeScale(0.2f);
  // At a fifth of the speed these frames bring little game time, so the wait must be measured in
  // real time.
  for (int frame = 0; frame < 30; ++frame) World::RunFrame();
  Tap(panel->yesButton);
  EXPECT_EQ(answers, "y");
}

TEST_F(PanelTest, TheBackKeyPressesTheCrossInFront) {
  const auto behind = PanelModel::Open<NoInternetPanel>("NoInternetPanel");
  const auto question = Ask(), message = Tell();
  World::RunFor(0.5f);
  // The message in front closes first, then the question, whose cross answers n. The third press
  // closes the panel at the back.
  for (const char* expected : {"c", "cn"}) {
    EXPECT_TRUE(behind);
    PressBack();
    EXPECT_EQ(answers, expected);
    World::RunFor(0.5f);
  }
  PressBack();
  World::RunFor(0.5f);
  EXPECT_FALSE(behind || question || message);
}

TEST_F(PanelTest, SomeCannotBeClosed) {
  const auto update = panels->CreateForceUpdatePanel(Writes('u'), "", "");
  const auto locked = Tell();
  locked->MakePanelNotClosable();
  World::RunFor(0.5f);
  PressBack();
  EXPECT_EQ(answers, "");
  Tap(locked->yesButton);  // answers, and stays
  // The update panel was hidden behind this one until now. Its own wait starts here, so the tap
  // that follows at once does nothing.
  World::Destroy(locked->object);
  Tap(update->yesButton);
  EXPECT_EQ(answers, "y") << "nobody has seen it yet";
  World::RunFor(0.5f);
  PressBack();
  Tap(update->yesButton);
  World::RunFor(0.5f);
  // The forced update answers again and again without closing, and the back key adds no letter: y
  // from the message, then u twice.
  Tap(update->yesButton);
  EXPECT_EQ(answers, "yuu");
  EXPECT_TRUE(update);
}

TEST_F(PanelTest, AMessageHasOneButtonInTheMiddle) {
  const auto panel = Tell();
  EXPECT_FALSE(panel->noButton->object->IsActive());
  // With the second button switched off, the remaining one moves to the centre.
  EXPECT_EQ(panel->yesButton->object->LocalPosition().x, 0);
  EXPECT_EQ(panel->yesButtonText->text, "OK");
  EXPECT_EQ(panel->description->text, "Hello");
}
}  // namespace
