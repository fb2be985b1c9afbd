/*
 * Drives the narrator's speech bubble and the highlight through the game, in simulated time. The
 * fixture starts a game and keeps its HUD, narrator and highlight. Tests then raise events such as
 * a new level or weapon, or click buttons, and let the world run so that the lessons can react.
 * What comes of it is read back from the current message, the bubble, the control pointed at, and
 * runningLessons, which is back at 0 when no lesson is left. The last test does without the
 * fixture and plays the introduction from a newly loaded scene.
 */
#include <gtest/gtest.h>

#include "boss/BossController.h"
#include "boss_behaviour/FinisherController.h"
#include "boss_behaviour/narrator/Highlight.h"
#include "boss_behaviour/narrator/Narrator.h"
#include "core/GameController.h"
#include "core/LocalizationModel.h"
#include "core/PlayerModel.h"
#include "core/SaveModel.h"
#include "core/ServerVarsModel.h"
#include "core/StartGame.h"
#include "core/TouchableObject.h"
#include "platform/device/AnalyticsService.h"
#include "platform/device/OnPhone.h"
#include "progression/BirdGameButton.h"
#include "stages/framework/BossBattleController.h"
#include "stages/framework/StageController.h"
#include "stages/map/MapController.h"
#include "stages/map/MapScript.h"
#include "ui/HUD.h"
#include "ui/framework/NotificationModel.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/panels/WeaponPanelItem.h"

namespace {
using enum NarratorMessageID;

class NarratorTest : public testing::Test {
 protected:
  void SetUp() override {
    StartGame();
    hud = HUD::instance();
    narrator = hud->narrator;
    highlight = narrator->object->Get<Highlight>();
  }
  // What shows, or nothing.
  std::string Bubble() const {
    // Breaks put in by wrapping become spaces, so a text compares equal wherever its lines were
    // broken.
    if (!narrator->isShowingBubble) return "";
    std::string text = narrator->bubbleText->WrappedText();
    std::replace(text.begin(), text.end(), '\n', ' ');
    return text;
  }
  static int TimesShown(NarratorMessageID message) {
    return NarratorModel::instance()->GetNarratorMessageInfo(message)->timesHasShown;
  }

  // Sets the level in the model before raising the event, so a listener that reads the model finds
  // the level that the event carries. No experience is really earned.
  static void Reach(int level) {
    PlayerModel::instance()->level = level;
    GameController::instance()->XPUpdatedDelegate(level, 0, 100, true);
    World::RunFor(2);
  }

  Ref<HUD> hud;
  Ref<Narrator> narrator;
  Ref<Highlight> highlight;
};

TEST_F(NarratorTest, MessagesWaitInLine) {
  narrator->PlayMessage("First");
  narrator->PlayMessage(IntroGrenade);
  narrator->PlayMessage(IntroGrenade);  // is waiting already
  narrator->PlayMessage("Last [#ff0000]one");
  World::RunFor(1);
  EXPECT_EQ(Bubble(), "First");
  // The click ends the first line early and the next one follows at once.
  narrator->bubbleButton->Click();
  EXPECT_EQ(narrator->currentMessage, IntroGrenade);
  // A line is not counted as soon as it appears: the count is still 0 here and becomes 1 once its
  // time has run out.
  EXPECT_EQ(TimesShown(IntroGrenade), 0);
  World::RunFor(5.1f);
  EXPECT_EQ(TimesShown(IntroGrenade), 1);
  World::RunFor(1);
  // Had the second IntroGrenade been queued, it would be showing now. The colour tag is not part
  // of the text that is read back.
  EXPECT_EQ(Bubble(), "Last one");
  // An alert in front stops the line's clock. Nine seconds don't end it here, while five are
  // enough once the panel is gone.
  const auto panel = PanelModel::instance()->CreateAlertPanel("Look here!", AlertPanelSize::Normal);
  World::RunFor(9);
  EXPECT_EQ(Bubble(), "Last one") << "nobody could read it";
  panel->Destroy();
  World::RunFor(5);
  EXPECT_EQ(Bubble(), "");
}

TEST_F(NarratorTest, AHintIsGivenAsOftenAsItMay) {
  const int most = NarratorModel::instance()->GetNarratorMessageInfo(IntroGuns)->maxTimesCanShow;
  // A message without a limit has -1 here, and the loop below would then pass without checking
  // anything.
  ASSERT_GT(most, 0);
  // One pass more than the limit: with a limit of 2, passes 0 and 1 show the bubble and pass 2
  // must not.
  for (int i = 0; i < most + 1; ++i) {
    narrator->PlayMessage(IntroGuns);
    EXPECT_EQ(narrator->isShowingBubble, i < most);
    // Ends the line through the bubble button's handler, so the next pass starts with nothing
    // showing.
    if (i < most) narrator->speechBubbleButtonDelegate();
  }
}

TEST_F(NarratorTest, ALineThatALessonHoldsStays) {
  narrator->PlayMessage(IntroGuns);
  narrator->PlayMessage("Another hint");
  narrator->HoldMessage(IntroSequence4);  // takes their place
  EXPECT_EQ(narrator->narratorMessages, std::vector{IntroSequence4});
  // Neither a click, nor RemoveMessage, nor nine seconds of waiting may end a held line.
  // ReleaseMessage does so at once, without a frame in between.
  narrator->bubbleButton->Click();
  narrator->RemoveMessage(IntroSequence4);
  World::RunFor(9);
  EXPECT_TRUE(narrator->isShowingBubble);
  narrator->ReleaseMessage();
  EXPECT_FALSE(narrator->isShowingBubble);
  // The hint that was pushed aside has not used up one of its showings.
  EXPECT_EQ(TimesShown(IntroGuns), 0);
}

TEST_F(NarratorTest, StandsBesideAnOpenSidePanel) {
  // Half the visible width in world units. With x = 0 in the middle, the panel reaches from
  // -halfWidth to panelWidth - halfWidth, and the bubble has to fit between there and the right
  // edge.
  const float halfWidth = hud->hudCamera->halfHeight * hud->hudCamera->Aspect();
  for (const float panelWidth : {6.9f, 9.0f}) {  // he makes himself small
    NotificationModel::instance()->KeepLeftFree(panelWidth);
    for (const NarratorMessageID line : {IntroGuns, NewStageSequence1}) {  // above, and below
      narrator->HoldMessage(line);
      // The bounds are read after a frame, which gives the narrator an update in which to place
      // himself beside the panel.
      World::RunFrame();
      const Bounds bubble = narrator->bubbleGO->Get<Collider>()->WorldBounds();
      EXPECT_GE(bubble.min.x, panelWidth - halfWidth);
      EXPECT_LE(bubble.max.x, halfWidth + 0.01f);
    }
  }
}

TEST_F(NarratorTest, AHighlightedControlIsInFrontAndGoesBack) {
  const Ref<SceneObject> reset = hud->resetButton->object, menu = hud->menuButton->object;
  const Vec3 home = reset->LocalPosition(), menuHome = menu->LocalPosition(), slide(1, 0, 0);
  highlight->Show(reset, {.arrow = Vec3(0, 0.25f, 0), .dimsTheRest = true});
  // A smaller z is nearer to the camera. The control comes forward to -30 and the blocker stays
  // behind it, so it covers the rest but not the control.
  EXPECT_FLOAT_EQ(reset->Position().z, -30);
  const Ref<SceneObject> blocker = World::Find("TutorialBlocker(Clone)"),
                         arrow = World::Find("TutorialArrow(Clone)");
  EXPECT_GT(blocker->Position().z, reset->Position().z);
  EXPECT_GT(arrow->Position().y, reset->Position().y);
  EXPECT_LT(arrow->Up().y, -0.99f);  // points back down at it
  // The control moves while it is pointed out, as one that slides in would. The arrow has to
  // follow, and the move must still be there when the highlight lets go.
  reset->Move(slide);
  World::RunFrame();
  EXPECT_NEAR(arrow->Position().x, reset->Position().x, 0.1f);

  // Showing a second control first gives the former one its depth back. This one keeps its own
  // depth, and as it doesn't ask for dimming, the blocker goes.
  highlight->Show(menu, {.arrow = Vec3(0, -0.5f, 0), .keepsDepth = true});
  World::RunFrame();
  EXPECT_LT(glm::distance(reset->LocalPosition(), home + slide), 0.001f) << "only its depth was changed";
  EXPECT_EQ(menu->LocalPosition(), menuHome);
  EXPECT_FALSE(blocker);
  // The same arrow is used again and turned round: with an offset of -0.5 it stands below the
  // button and points up.
  EXPECT_GT(arrow->Up().y, 0.99f);
  highlight->Hide();
  World::RunFrame();
  EXPECT_FALSE(arrow);
}

TEST_F(NarratorTest, ExplainsAWeaponWhenItIsTaken) {
  struct Case {
    WeaponID weapon;
    NarratorMessageID hint;
  };
  // The first three weapons each have a hint for their kind; Pencil stands for those without one
  // and must leave the queue empty.
  for (const auto& [weapon, hint] : {Case{WeaponID::Grenade, IntroGrenade},
                                     {WeaponID::Lightbulb, IntroPlates},
                                     {WeaponID::Bee, IntroMeleeWeapon},
                                     {WeaponID::Pencil, None}}) {
    GameController::instance()->WeaponChangedDelegate(weapon);
    EXPECT_EQ(narrator->narratorMessages.empty(), hint == None);
    if (hint != None) {
      EXPECT_EQ(narrator->currentMessage, hint);
    }
    // Otherwise the next hint would wait behind this one, and currentMessage would still be the
    // old hint.
    narrator->clearAllMessages();
  }
  // One that had to be built is celebrated, once.
  GameController::instance()->WeaponChangedDelegate(WeaponID::UFO);
  World::RunFor(1.5f);
  EXPECT_TRUE(Bubble().ends_with(WeaponModel::instance()->GetWeaponInfo(WeaponID::UFO)->GetWeaponName()))
      << Bubble();
  // The celebration goes by the ID TextMessage and stands in line before the hint. The second time
  // the hint is alone, since the celebration of this weapon has been seen.
  EXPECT_EQ(narrator->narratorMessages, (std::vector{TextMessage, IntroTapToCreate}));
  narrator->clearAllMessages();
  GameController::instance()->WeaponChangedDelegate(WeaponID::UFO);
  EXPECT_EQ(narrator->narratorMessages, std::vector{IntroTapToCreate});
  narrator->clearAllMessages();
  // The open panel is what tells painting from taking. The event is the same one that brought
  // IntroGrenade above.
  hud->ShowWeaponCustomizationPanel(WeaponID::Grenade);
  GameController::instance()->WeaponChangedDelegate(WeaponID::Grenade);
  EXPECT_TRUE(narrator->narratorMessages.empty()) << "it is only painted";
}

TEST_F(NarratorTest, ThreeWeaponsBringTheQuickBar) {
  for (const WeaponID weapon : {WeaponID::Pencil, WeaponID::Tomato, WeaponID::Egg}) {
    // Looked at before each reward, so after none, one and two of them nothing may be pointed out.
    // The third brings the highlight.
    EXPECT_FALSE(highlight->Control());
    WeaponModel::instance()->RewardWeapon(weapon);
    World::RunFor(0.1f);
  }
  EXPECT_EQ(highlight->Control(), hud->favouritesPanel->Child("Button"));
  hud->favouritesPanel->Child("Button")->Get<Button>()->Click();
  World::RunFrame();
  EXPECT_FALSE(highlight->Control());
  // A further weapon doesn't bring the highlight back once the button has been pressed.
  WeaponModel::instance()->RewardWeapon(WeaponID::Apple);
  World::RunFor(0.1f);
  EXPECT_FALSE(highlight->Control());
}

TEST_F(NarratorTest, TheQuickBarsArrowComesWithItsLine) {
  // Keeps the narrator busy, so the line about the quick bar has to wait. An arrow without its
  // line would explain nothing.
  narrator->PlayMessage(IntroEggs);
  for (const WeaponID weapon : {WeaponID::Pencil, WeaponID::Tomato, WeaponID::Egg})
    WeaponModel::instance()->RewardWeapon(weapon);
  World::RunFor(1);
  EXPECT_FALSE(highlight->Control());
  // Takes the eggs' line away. The quick bar's line isn't lost with it, but appears together with
  // the arrow within a tenth of a second.
  narrator->clearAllMessages();
  World::RunFor(0.1f);
  EXPECT_TRUE(highlight->Control());
  EXPECT_EQ(narrator->currentMessage, FavMenuIntro);
}

TEST_F(NarratorTest, LevelsShowMoreOfTheDisplay) {
  const Ref<SceneObject> badge = World::Find("PlayerInfoButton");
  // A local y below 0 means that the badge is on the display. The first pass looks before level 2
  // is reached and the second after it.
  for (const bool isThere : {false, true}) {
    hud->menuButton->Click();
    World::RunFor(0.5f);
    EXPECT_EQ(badge->LocalPosition().y < 0, isThere);
    hud->CloseMainMenu(false);
    Reach(2);
  }
  EXPECT_TRUE(hud->IsObjectiveButtonHidden());
  Reach(4);
  EXPECT_EQ(highlight->Control(), hud->objectivesButton->object);

  // The reset button is pointed out whenever the menu shows it, until it has been used.
  Reach(6);
  // The other tab is chosen before the menu opens, so the reset button isn't in view and must not
  // be pointed out until the weapons tab is back.
  hud->storeTab->SetOn(true);
  hud->menuButton->Click();
  World::RunFor(0.5f);
  EXPECT_FALSE(highlight->Control());
  hud->weaponsTab->SetOn(true);
  World::RunFor(0.1f);
  EXPECT_EQ(highlight->Control(), hud->resetButton->object);
  // With the menu shut the reset button gives up the highlight, and the objectives button, pointed
  // out since level 4, gets it back.
  hud->CloseMainMenu(false);
  World::RunFor(0.5f);
  EXPECT_EQ(highlight->Control(), hud->objectivesButton->object);  // still unused
  // Pressing the button ends its lesson, so from here on only the reset button could still be
  // pointed out.
  hud->objectivesButton->Click();
  World::RunFor(0.1f);
  EXPECT_FALSE(highlight->Control());
  hud->menuButton->Click();
  World::RunFor(0.5f);
  // One press is enough: opening the menu again no longer points the button out.
  hud->resetButton->Click();
  World::RunFor(0.5f);
  EXPECT_FALSE(highlight->Control());
  hud->menuButton->Click();
  World::RunFor(0.5f);
  EXPECT_FALSE(highlight->Control());
}

TEST_F(NarratorTest, LeadsToAnotherBossOnTheMap) {
  const auto hasLine = [this](NarratorMessageID line) { return narrator->currentMessage == line; };
  Reach(7);
  EXPECT_TRUE(hasLine(NewStageSequence1));
  hud->menuButton->Click();
  World::RunFor(0.1f);
  Input::PressKey(Key::Escape);  // as quick as that, it would leave him in the dark
  World::RunFrame();
  Input::LiftKey(Key::Escape);
  // The key must not shut the menu, as the next step points at a button inside it.
  EXPECT_TRUE(hud->IsMainMenuOpen());
  World::RunFor(0.4f);
  EXPECT_EQ(highlight->Control(), hud->mapButton->object);
  hud->mapButton->Click();
  World::RunFor(0.5f);
  EXPECT_FALSE(highlight->Control());

  // On the map the lesson goes on by itself and points at a boss there instead of at a control of
  // the HUD.
  World::RunFor(3);
  EXPECT_TRUE(hasLine(NewStageSequence3));
  EXPECT_EQ(highlight->Control(),
            MapController::instance()->currentMap->mapBuilding2->bossPositions[0]->object);
  // Back in the game the lesson says its last line and is over. It doesn't wait for that line to
  // end, so none is running while the line still shows.
  GameController::instance()->ChangeGameState(GameState::InGame);
  World::RunFor(0.1f);
  EXPECT_TRUE(hasLine(NewStageSequence4));
  EXPECT_EQ(narrator->runningLessons, 0);
}

TEST_F(NarratorTest, WhoHasTheMenuOpenIsLedOnFromThere) {
  hud->menuButton->Click();
  // The menu is open already when the level comes, so the lesson begins at the map button instead
  // of asking for the menu first.
  Reach(7);
  EXPECT_EQ(highlight->Control(), hud->mapButton->object);
  hud->mapButton->Click();
  World::RunFor(4);
  EXPECT_EQ(narrator->currentMessage, NewStageSequence3);
}

TEST_F(NarratorTest, WhoKnowsTheWayToTheMapIsNotHeldUp) {
  Reach(7);
  // Goes to the map without the menu or the map button. The lesson has to notice this and skip to
  // its line for the map.
  MapController::instance()->LoadLastMap(false);
  World::RunFor(1);
  EXPECT_EQ(narrator->currentMessage, NewStageSequence3);
}

TEST_F(NarratorTest, LeadsToFriendsOnlyWhereTheWayIsOpen) {
  ServerVarsModel::multiplayerEnabled = true;
  const Ref<GameController> game = GameController::instance();
  // Unlike Reach, this leaves the level in the model alone and passes false as the last argument
  // of the event.
  const auto earn = [=] {
    game->XPUpdatedDelegate(5, 1, 100, false);
    World::RunFor(1);
  };
  earn();
  EXPECT_EQ(narrator->runningLessons, 0) << "the button isn't there before the next start";
  // Does by hand what the next start would do, so that the lesson has a button to lead to.
  hud->multiplayerButton->object->SetActive(true);
  const auto battle = BossBattleController::instance();
  // During a battle the lesson must not start at all, even though the button is there.
  battle->isDoingBattleSequence = true;
  earn();
  EXPECT_EQ(narrator->runningLessons, 0);
  battle->isDoingBattleSequence = false;

  // Four ways for the lesson to end before the button is pressed: a battle opens, the map is
  // loaded, a stage is loaded, or level 7 brings the lesson about the map.
  const std::function<void()> ends[] = {
      [=] { battle->BossBattleOpeningDelegate(); },
      [=, this] {
        MapController::instance()->LoadLastMap(false);
        earn();
        EXPECT_EQ(narrator->runningLessons, 0) << "he is on the map";
      },
      [] { StageController::instance()->LoadLastStage(nullptr); }, [] { Reach(7); },  // the map comes first
  };
  for (const auto& end : ends) {
    // The difference of the addresses is the index of the case, from 0 to 3, so a failure tells
    // which ending it was.
    SCOPED_TRACE(&end - ends);
    // Undoes the ending of the pass before. After the second one, for example, the player is on
    // the map, where earning experience starts no lesson.
    StageController::instance()->LoadLastStage(nullptr);
    World::RunFrame();
    earn();
    hud->menuButton->Click();
    World::RunFor(0.5f);
    EXPECT_EQ(highlight->Control(), hud->multiplayerButton->object);
    end();
    // Compares with the button instead of asking for no highlight, because after level 7 the
    // lesson about the map may point at a control of its own.
    EXPECT_NE(highlight->Control(), hud->multiplayerButton->object);
    hud->CloseMainMenuNow();
  }
}

TEST_F(NarratorTest, SpeaksTheLanguageOfTheMoment) {
  // Held, so that the line can't run out during the six seconds of this test. Only the language
  // changes what the bubble says.
  narrator->HoldMessage(NewStageSequence1);
  World::RunFor(2);
  const std::string before = Bubble();
  LocalizationModel::instance()->SetLanguage(Language::German);
  World::RunFor(2);
  EXPECT_NE(Bubble(), before);
  LocalizationModel::instance()->SetLanguage(Language::English);
  World::RunFor(2);
  EXPECT_EQ(Bubble(), before);
}

TEST_F(NarratorTest, WhoLeftOnTheWayToTheMapIsLedThereAgain) {
  for (const int trophies : {1, 2}) {
    // The level is 7 in both passes, so the trophies decide: with 1 the lesson is taken up again
    // after the start, with 2 it is not.
    PlayerModel::instance()->bossTrophies = trophies;
    PlayerModel::instance()->level = 7;
    SaveModel::instance()->SaveNow();
    StartGame();
    World::RunFor(1);
    // The HUD is looked up anew, since the fixture took its own before this second start.
    EXPECT_EQ(HUD::instance()->narrator->currentMessage == NewStageSequence1, trophies == 1);
  }
}

TEST_F(NarratorTest, TheResetButtonsLineGoesWithTheMenu) {
  Reach(6);
  hud->menuButton->Click();
  World::RunFor(0.5f);
  EXPECT_EQ(highlight->Control(), hud->resetButton->object);
  EXPECT_EQ(narrator->currentMessage, ResetButtonIntro);
  EXPECT_TRUE(narrator->isShowingBubble);
  hud->CloseMainMenu(false);
  World::RunFor(1);
  // The arrow and the line leave together when the menu shuts, and the line still counts as given
  // once.
  EXPECT_FALSE(highlight->Control() || narrator->isShowingBubble);
  EXPECT_EQ(TimesShown(ResetButtonIntro), 1);

  hud->resetButton->object->SetActive(false);  // as on the map
  hud->menuButton->Click();
  World::RunFor(0.5f);
  EXPECT_FALSE(highlight->Control() || narrator->isShowingBubble);
}

TEST_F(NarratorTest, LeadsToTheBirdWheelOnceTheResetButtonIsKnown) {
  // The lesson about the reset button has to be out of the way before this one may use the menu.
  NarratorModel::instance()->MarkResetButtonUsed();
  const Ref<BirdGameButton> entry = hud->storePanel->GetBelow<BirdGameButton>(true);
  Reach(8);
  hud->menuButton->Click();
  const auto battle = BossBattleController::instance();
  // The menu stays open through both passes. The lesson has to hold back during the battle and
  // then appear by itself as soon as the battle is over.
  for (const bool isBattle : {true, false}) {  // when it can't be played
    battle->isDoingBattleSequence = isBattle;
    World::RunFor(0.5f);
    EXPECT_EQ(highlight->Control() == hud->storeTab->object, !isBattle);
  }
  hud->storeTab->SetOn(true);
  World::RunFor(0.1f);
  EXPECT_EQ(highlight->Control(), entry->birdGameButton->object);
  // Playing is what ends the lesson, however it came about: the button pointed at is never pressed
  // here.
  NarratorModel::instance()->MarkBirdGamePlayed();
  World::RunFor(0.1f);
  EXPECT_FALSE(highlight->Control() || narrator->isShowingBubble);
}

TEST_F(NarratorTest, TheFirstFinisherCannotFail) {
  const Ref<FinisherController> finisher = FinisherController::instance();
  finisher->PerformFinisherSequence(BossController::instance()->GetLocalBoss(), true);
  World::RunFor(4);
  // While the lesson runs the finisher can't be failed, so a new player has time to read what to
  // do.
  EXPECT_FALSE(finisher->failable);
  EXPECT_EQ(narrator->currentMessage, FinisherFirstTime);
  EXPECT_EQ(narrator->runningLessons, 1);  // until he has done something
  finisher->hasPerformedFirstAction = true;
  World::RunFor(0.1f);
  EXPECT_EQ(narrator->runningLessons, 0);
  // A second finisher, after the lesson has been given. The narrator must leave failable as it is
  // set here.
  finisher->failable = true;
  GameController::instance()->BossFinisherStarted();
  World::RunFor(0.1f);
  EXPECT_TRUE(finisher->failable);
}

// A bomb may fell the boss while the player is being led through the menu.
TEST_F(NarratorTest, AFinisherLeavesNobodyInTheDark) {
  const Ref<GameController> game = GameController::instance();
  Reach(7);
  hud->menuButton->Click();
  World::RunFor(0.5f);
  // Without a blocker to begin with, its absence after the finisher starts would prove nothing.
  ASSERT_TRUE(World::Find("TutorialBlocker(Clone)"));
  game->BossFinisherStarted();
  World::RunFor(2);
  EXPECT_FALSE(World::Find("TutorialBlocker(Clone)")) << "it takes the touches that the finisher asks for";
  EXPECT_EQ(narrator->currentMessage, FinisherFirstTime);
  // Only the events are raised, with no sequence behind them, so the end has to be announced by
  // hand as well.
  game->BossFinisherEnded();
  World::RunFor(2);
  EXPECT_EQ(narrator->runningLessons, 0);
  EXPECT_TRUE(hud->menuButton->IsInReach());
}

TEST_F(NarratorTest, SaysNoMoreOfAFinisherThatThePlayerLeaves) {
  FinisherController::instance()->PerformFinisherSequence(BossController::instance()->GetLocalBoss(), false);
  World::RunFor(1);
  EXPECT_EQ(narrator->currentMessage, FinisherFirstTime);
  // The player goes to the map in the middle of the finisher, and the line about it has to go too.
  MapController::instance()->LoadLastMap(false);
  World::RunFor(3);
  EXPECT_FALSE(narrator->isShowingBubble);
}

TEST_F(NarratorTest, TheWorkshopLessonEndsWithAWeapon) {
  // Registers a small template at the path of the weapon's prefab, so that a manager with this
  // weaponID can be created when the weapon is chosen.
  Templates::Read("Prefabs/Weapons/SplatoonGunWeaponManagerPrefab",
                  R"({"components": {"WeaponManager": {"weaponID": "SplatoonGun"}}})");
  DateTime now = DateTime::UtcNow();
  // The clock is held here and set five seconds ahead further down, so that the time for
  // assembling passes under the test's control.
  DateTime::StopClock(now);
  PlayerModel::instance()->level = 999;
  GameController::instance()->XPUpdatedDelegate(999, 0, 100, true);
  World::RunFor(1);
  EXPECT_EQ(narrator->currentMessage, PartsPickUp);
  World::RunFor(12);  // the capsule goes to the player by itself
  hud->menuButton->Click();
  World::RunFor(1);
  // Presses whatever is pointed out instead of naming the buttons, so a lesson that points at the
  // wrong one fails the checks that follow.
  const auto tapHighlighted = [this] {
    const Ref<Button> button = highlight->Control()->Get<Button>();
    button->Click();
    World::RunFor(0.5f);
  };
  tapHighlighted();  // the weapon
  tapHighlighted();  // the button that assembles it
  EXPECT_EQ(narrator->currentMessage, AssembleWeapon2);
  DateTime::StopClock(now + TimeSpan::FromSeconds(5));
  World::RunFor(5);
  EXPECT_TRUE(WeaponModel::instance()->HasWeapon(WeaponID::SplatoonGun));
  // The third tap takes the finished weapon, and with that the lesson is over.
  tapHighlighted();
  EXPECT_EQ(WeaponController::instance()->lastSelectedWeapon, WeaponID::SplatoonGun);
  EXPECT_EQ(narrator->runningLessons, 0);

  GameController::instance()->XPUpdatedDelegate(999, 0, 100, true);  // he knows how it is done
  World::RunFor(0.5f);
  EXPECT_EQ(narrator->runningLessons, 0);
}

// A new player, from the first touch to the first weapon.
TEST(IntroTest, LeadsToTheFirstWeapon) {
  World::LoadScene("PlayScene");
  World::RunFor(1);
  const Ref<HUD> hud = HUD::instance();
  const Ref<Narrator> narrator = hud->narrator;
  const Ref<Highlight> highlight = narrator->object->Get<Highlight>();
  // Where the button stands before the introduction brings it in. At the end it must be more than
  // 9 units to the left of this.
  const Vec3 away = hud->menuButton->object->LocalPosition();
  EXPECT_FALSE(BossController::instance()->GetLocalBoss());
  const Ref<SceneObject> prompt = World::Find("NarratorTapToStartPrefab(Clone)");
  // The prompt answers when the finger is lifted: the beginning of the touch must leave it
  // standing.
  prompt->Get<TouchableObject>()->TouchAction(0, TouchType::Began, Vec3(0));
  EXPECT_FALSE(prompt->IsEnding());
  prompt->Get<TouchableObject>()->TouchAction(0, TouchType::Ended, Vec3(0));

  World::RunFor(20);  // the film, the boss's laugh, and a player who only looks
  EXPECT_FALSE(World::Find("IntroAnimation(Clone)"));
  EXPECT_EQ(narrator->currentMessage, IntroSequence2);
  EXPECT_EQ(highlight->Control(), hud->menuButton->object);
  const int gold = PlayerModel::instance()->gold;
  hud->menuButton->Click();
  World::RunFor(1);
  const Ref<WeaponPanelItem> pencil = highlight->Control()->Get<WeaponPanelItem>();
  ASSERT_EQ(pencil->weapon, WeaponID::Pencil);
  // The lesson gives the player exactly the price of the pencil, so buying it brings the gold back
  // to what it was before.
  const int price = WeaponModel::instance()->GetWeaponInfo(WeaponID::Pencil)->unlockCost;
  EXPECT_EQ(PlayerModel::instance()->gold, gold + price);

  pencil->selectButton->Click();
  World::RunFor(1);
  EXPECT_EQ(PlayerModel::instance()->gold, gold);
  EXPECT_TRUE(WeaponController::instance()->currentWeaponManager);
  EXPECT_FALSE(hud->IsMainMenuOpen());
  EXPECT_LT(hud->menuButton->object->LocalPosition().x, away.x - 9);
  // Or it would not begin anew after a crash.
  EXPECT_FALSE(NarratorModel::instance()->isIntroSequenceCompleted());
  // The introduction counts as done only some time after the weapon is in hand, within these four
  // seconds.
  World::RunFor(4);
  EXPECT_TRUE(NarratorModel::instance()->isIntroSequenceCompleted());
  EXPECT_EQ(narrator->runningLessons, 0);
  const auto& sent = OnPhone<StandInAnalytics>().Sent();
  // Exactly one start may be reported, though the prompt was sent two touch events.
  EXPECT_EQ(std::count(sent.begin(), sent.end(), "design Tutorial:Start"), 1);
}
}  // namespace
