/*
 * Drives the head-up display of a fully started game and checks what is in view: side buttons, the
 * main menu with its tabs and side panels, the diamond counter and the notices. The tests call the
 * display's own click handlers or tap with a simulated finger, let time run, and then compare
 * positions or ask what is showing. Positions are local ones, and several elements leave the view
 * by moving 5 units up. Many steps build on the state left by the step before, so their order
 * matters.
 */
#include <gtest/gtest.h>

#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "boss/BossModel.h"
#include "boss/BossScript.h"
#include "core/GameController.h"
#include "core/Hand.h"
#include "core/PlayerModel.h"
#include "core/StartGame.h"
#include "core/VNConst.h"
#include "platform/input/Fingertip.h"
#include "server/panels/LoginPanelScript.h"
#include "stages/framework/BossBattleController.h"
#include "stages/framework/StageController.h"
#include "stages/map/MapController.h"
#include "ui/HUD.h"
#include "ui/framework/CenterNotificationContainer.h"
#include "ui/framework/NotificationModel.h"
#include "ui/panels/BossesPanel.h"
#include "ui/panels/CustomizationConfirmScript.h"
#include "weapons/panels/AssemblyPanel.h"
#include "weapons/panels/WeaponCustomizationPanel.h"
#include "weapons/panels/WeaponPanelItem.h"

namespace {
// The whole game, just started.
class HUDTest : public testing::Test {
 protected:
  void SetUp() override {
    StartGame();
    hud = HUD::instance();
  }

  Ref<HUD> hud;
};

// Compares x and y of the local position and leaves depth out. The tolerance absorbs rounding at
// the end of a movement, and the object's name tells which one was misplaced.
void ExpectAt(const Ref<SceneObject>& object, const Vec2& place) {
  EXPECT_NEAR(object->LocalPosition().x, place.x, 0.001f) << object->Name();
  EXPECT_NEAR(object->LocalPosition().y, place.y, 0.001f) << object->Name();
}

TEST_F(HUDTest, SideButtonsComeWithTheMenuAndLeaveWithIt) {
  // The options button is brought into view first, without any delay, so that its x can be read
  // and y 0 taken as its home.
  hud->SetOptionsButtonHidden(false, 0);
  const Vec2 home(World::Find("OptionsButton")->LocalPosition().x, 0);
  // A second round shows whether the places drift: a shift that is added to the current position
  // instead of a fixed one would not come out the same twice.
  for (int i = 0; i < 2; ++i) {
    hud->MenuButtonClicked();
    World::RunFor(0.5f);
    ExpectAt(World::Find("OptionsButton"), home);
    ExpectAt(World::Find("HeartButton"), {1.25f, 0});
    ExpectAt(hud->object->Child("TopRight/Menu"), {-3.97f, -5});
    hud->CloseMainMenu(false);
    World::RunFor(0.5f);
    ExpectAt(World::Find("OptionsButton"), home + Vec2(0, 5));
    // The objectives button can be hidden for reasons of its own, so its expected height depends
    // on that and not on the menu.
    ExpectAt(hud->objectivesButton->object, {0, hud->IsObjectiveButtonHidden() ? 5 : 0});
  }
}

// The heart button has two reasons to be in view, a boss who is down and an open menu, and may
// leave only when neither holds. For example, reviving the bosses with the menu open changes
// nothing, but closing the menu afterwards sends the button away.
TEST_F(HUDTest, HeartsShowWhileTheBossIsDownAndBesideTheMenu) {
  const Ref<BossController> bosses = BossController::instance();
  const Ref<StageController> stage = StageController::instance();
  // The local boss is looked up when the event runs, so the second knock-out meets whoever is
  // there at that time.
  const auto knockOut = [=] { bosses->GetLocalBoss()->SetHP(0); };
  struct Case {
    std::function<void()> event;
    bool shows;
  };
  // These are steps of one story, not separate cases. Each starts from what the earlier ones left
  // behind, so they cannot be reordered or taken out singly.
  const Case cases[] = {
      {knockOut, true},
      {[&] { hud->MenuButtonClicked(); }, true},
      {[&] { hud->CloseMainMenu(false); }, true},
      {[=] {
         // A collected heart must not send the button away while the boss is still down, not even
         // after these two seconds.
         stage->itemCollectedDelegate(Collectible::Heart);
         World::RunFor(2);
       },
       true},
      {[&] { hud->MenuButtonClicked(); }, true},
      {[=] { bosses->ReviveAllBosses(); }, true},
      {[&] { hud->CloseMainMenu(false); }, false},
      {knockOut, true},
      {[=] { bosses->SpawnBoss(BossID::DozOffice, "", Vec3(0), BossScript::DEFAULT_MAX_HP, 0); }, false},
  };
  for (const Case& c : cases) {
    c.event();
    World::RunFor(0.5f);
    // The index of the step is added to a failure, since all steps share the same check.
    SCOPED_TRACE(&c - cases);
    ExpectAt(World::Find("HeartButton"), {1.25f, c.shows ? 0 : 5});
  }
}

TEST_F(HUDTest, UpgradeModeEndsWithTheMenu) {
  hud->MenuButtonClicked();
  hud->UpgradeButtonClicked();
  EXPECT_TRUE(hud->IsUpgrading());
  // No time passes before the check, so upgrade mode must end with this call and not when the menu
  // has finished moving out.
  hud->CloseMainMenu(false);
  EXPECT_FALSE(hud->IsUpgrading());
}

TEST_F(HUDTest, AHiddenButtonComesBackToItsPlaceAfterAChangeOfState) {
  hud->SetHeartButtonHidden(true, 0);
  // The delegate is called directly, to the map and back, while the button is hidden. The button
  // must not take its hidden position for its home during this.
  GameController::instance()->GameStateUpdatedDelegate(GameState::Map);
  GameController::instance()->GameStateUpdatedDelegate(GameState::InGame);
  World::RunFor(0.5f);
  hud->SetHeartButtonHidden(false, 0.1f);
  World::RunFor(0.5f);
  ExpectAt(World::Find("HeartButton"), {1.25f, 0});
}

// Hiding a side panel takes time, and whatever is left of that must not carry off a panel that was
// shown again meanwhile. Both kinds go through the same steps.
TEST_F(HUDTest, ASidePanelShownAgainAtOnceStays) {
  for (const bool isAssembly : {true, false}) {
    const auto show = [&] {
      isAssembly ? hud->ShowAssemblyPanel(WeaponID::BLLaserGun, nullptr)
                 : hud->ShowWeaponCustomizationPanel(WeaponID::Feather);
    };
    show();
    World::RunFor(0.5f);
    if (isAssembly) {
      hud->HideAssemblyPanel();
    } else {
      hud->HideWeaponCustomizationPanel();
    }
    // Only a tenth of a second lies between hiding and showing, while the full second afterwards
    // gives a late end of the hiding time to do its harm.
    World::RunFor(0.1f);
    show();
    World::RunFor(1);
    const Ref<SceneObject> panel =
        World::Find(isAssembly ? "AssemblyPanel(Clone)" : "WeaponCustomizationPanel(Clone)");
    EXPECT_NEAR(panel->LocalPosition().x, -8.68f, 0.001f);
    EXPECT_LT(panel->LocalPosition().y, 50);
  }
  EXPECT_FALSE(hud->AssemblyPanelShowing());  // the other one has taken its place
}

TEST_F(HUDTest, TheFirstWayToFriendsLeadsPastTheAccountPrompt) {
  const auto panelIsOpen = [] { return static_cast<bool>(World::FindFirst<LoginPanelScript>()); };
  hud->MultiplayerButtonClicked();
  EXPECT_FALSE(panelIsOpen());
  // The handler is called directly, so the test need not wait until the prompt accepts a finger.
  World::Find("AccountCreationPromptPanel(Clone)")->Get<AlertPanelScript>()->YesButtonHandler();
  EXPECT_TRUE(panelIsOpen());
}

TEST_F(HUDTest, AnUnsavedSkinKeepsTheMenuOpenUntilSomethingCannotWait) {
  hud->MenuButtonClicked();
  hud->ShowWeaponCustomizationPanel(WeaponID::AK47);
  // Pressing a colour makes a change that has not been saved, which is what holds the menu open
  // below.
  World::FindFirst<WeaponCustomizationPanel>()->ButtonPressed(WeaponCustomizationID::ColourRed);
  hud->MapButtonClicked();
  EXPECT_TRUE(hud->IsMainMenuOpen());
  // The way to the map must stop before its loading screen appears, not just leave the menu in
  // place.
  EXPECT_FALSE(World::Find("LoadingGame(Clone)"));
  // This call does not ask and closes the menu in spite of the unsaved colour.
  hud->CloseMainMenuNow();
  EXPECT_FALSE(hud->IsMainMenuOpen());
}

// Six ways of leaving are tried in one open menu. Each has to bring up a single question and leave
// everything else as it was. Answering with the back key drops the change, closes the
// customization panel and keeps the menu, which gives the next way the same start.
TEST_F(HUDTest, WhatWouldHideAnUnsavedSkinAsksFirst) {
  const std::function<void()> ways[] = {
      [=, this] { hud->bossTab->SetOn(true); },
      [=, this] { hud->storeTab->SetOn(true); },
      [=, this] { hud->UpgradeButtonClicked(); },
      [=, this] { hud->ShowAssemblyPanel(WeaponID::MakeItRain, nullptr); },
      [=, this] { hud->ShowAssemblySpeedUpPanel(WeaponID::MakeItRain, DateTime::UtcNow(), nullptr); },
      [] { PressBack(); },
  };
  hud->MenuButtonClicked();
  for (const auto& leave : ways) {
    SCOPED_TRACE(&leave - ways);
    hud->ShowWeaponCustomizationPanel(WeaponID::AK47);
    World::FindFirst<WeaponCustomizationPanel>()->ButtonPressed(WeaponCustomizationID::ColourRed);
    World::RunFor(1);
    leave();
    World::RunFor(1);
    // Exactly one question may be there, even if a way passes through several steps that would
    // each ask.
    EXPECT_EQ(World::FindAll<CustomizationConfirmScript>().size(), 1u);
    EXPECT_TRUE(hud->IsShowing(hud->weaponsTab) && hud->WeaponCustomizationPanelShowing());
    EXPECT_FALSE(hud->AssemblyPanelShowing() || hud->IsUpgrading());
    PressBack();  // gives it up
    World::RunFor(1);
    EXPECT_FALSE(World::FindFirst<CustomizationConfirmScript>() || hud->WeaponCustomizationPanelShowing());
    EXPECT_TRUE(hud->IsMainMenuOpen());
  }
  // With nothing unsaved any more, the tab that was held back before now opens at once.
  hud->bossTab->SetOn(true);
  EXPECT_TRUE(hud->IsShowing(hud->bossTab));
}

TEST_F(HUDTest, TheMenuIsWholeOnTheMapAndAfterIt) {
  BossModel::instance()->GetBossInfo(BossID::ZodozGameshop)->bossState = BossState::Defeated;
  // The button is fetched before the map is loaded and checked both on the map and in the stage
  // after it, so the same panel has to outlast both changes.
  const auto weapon = hud->weaponsPanel->GetBelow<WeaponPanelItem>()->selectButton;
  MapController::instance()->LoadLastMap(false);
  World::RunFor(1);
  hud->MapMenuButtonClicked();
  World::RunFor(1);
  EXPECT_TRUE(weapon->IsInReach());
  EXPECT_TRUE(World::Find("OptionsButton")->Get<Button>()->IsInReach()) << "it is in view";
  hud->ShowAssemblyPanel(WeaponID::MakeItRain, nullptr);
  World::RunFor(1);
  // Closing the side panel by its own button must leave the menu beneath it open.
  Hand().Tap(World::FindFirst<AssemblyPanel>()->closeButton);
  EXPECT_FALSE(hud->AssemblyPanelShowing());
  EXPECT_TRUE(hud->IsMainMenuOpen());

  hud->CloseMainMenu(false);
  // Coming from the map into a stage is the second half of the test: the menu must be as complete
  // there as it was on the map.
  StageController::instance()->LoadStage(StageID::Stage1, nullptr);
  World::RunFor(1);
  hud->MenuButtonClicked();
  World::RunFor(1);
  EXPECT_TRUE(weapon->IsInReach());
}

TEST_F(HUDTest, TheMenuStaysBehindWhereTheGameGoesOn) {
  hud->MenuButtonClicked();
  // Loading a map closes the menu within the call, as no time passes before the check.
  MapController::instance()->LoadLastMap(false);
  EXPECT_FALSE(hud->IsMainMenuOpen());
  StageController::instance()->LoadStage(StageID::Stage1, nullptr);
  // The menu has to be opened again, because the map has closed it. Starting a boss battle must
  // then close it just as promptly.
  hud->MenuButtonClicked();
  BossBattleController::instance()->StartBossBattle(BossController::instance()->GetLocalBoss(),
                                                    BossID::CarloPunk);
  EXPECT_FALSE(hud->IsMainMenuOpen());
}

TEST_F(HUDTest, TheMenuTakesNothingBackInWhileItLeaves) {
  hud->MenuButtonClicked();
  World::RunFor(1);
  // Nothing runs between this and the clicks, so the buttons are still in view but belong to a
  // menu that is already closed.
  hud->CloseMainMenu(false);
  World::Find("UpgradeButton")->Get<Button>()->Click();
  World::Find("WeaponCustomizationButton")->Get<Button>()->Click();
  EXPECT_FALSE(hud->IsUpgrading() || hud->WeaponCustomizationPanelShowing());
  // The tab may still change while the menu leaves, but that must not bring the boss panel's close
  // button to life.
  hud->bossTab->SetOn(true);
  World::RunFor(1);
  EXPECT_FALSE(World::FindFirst<BossesPanel>()->closeButton->IsActive()) << "it would cover the stage";
}

TEST_F(HUDTest, TheBackKeyClosesASidePanelAndThenTheMenu) {
  hud->MenuButtonClicked();
  hud->ShowAssemblyPanel(WeaponID::MakeItRain, nullptr);
  World::RunFor(1);
  // The first press reaches the side panel alone. The menu is closed by the second.
  PressBack();
  World::RunFor(1);
  EXPECT_FALSE(hud->AssemblyPanelShowing());
  EXPECT_TRUE(hud->IsMainMenuOpen());
  PressBack();
  World::RunFor(1);
  EXPECT_FALSE(hud->IsMainMenuOpen());
}

// Thirty taps aim at the centre of the button and thirty 6 mm to its left. Presses and shots must
// add up to 60, so no tap counts twice or gets lost. More than 30 presses means that some of the
// taps beside it still reach the button, and a shot above zero means that not all do.
TEST_F(HUDTest, AFingerPressesTheMenuButtonOrFiresAndNeverBoth) {
  int presses = 0, shots = 0;
  hud->menuButton->Clicked.Subscribe(hud, [&](Ref<Button>) { ++presses; });
  // Counting just the beginning of a touch makes one shot of each tap, whatever follows while the
  // finger moves or lifts.
  StageController::instance()->stageTouchedDelegate.Subscribe(
      hud,
      [&](Ref<TouchableObject>, int, TouchType type, const Vec3&) { shots += type == TouchType::Began; });
  const Vec2 place(hud->hudCamera->WorldToScreen(hud->menuButton->object->Position()));
  Fingertip finger;
  constexpr int TAPS = 60;
  for (int i = 0; i < TAPS; ++i) {
    const float beside = i % 2 ? 6 * Window::Millimetre() : 0;
    finger.Tap(place - Vec2(beside, 0));
    World::RunFor(0.5f);
    // A press has opened the menu, which must be closed again so that the next tap finds the same
    // button. After a shot there is nothing to close.
    if (hud->IsMainMenuOpen()) hud->CloseMainMenu(false);
    World::RunFor(0.5f);
  }
  EXPECT_EQ(presses + shots, TAPS);
  EXPECT_GT(presses, TAPS / 2);
  EXPECT_GT(shots, 0);
}

// The counter has to stay while at least one diamond is under way: two set off, one arrives and it
// stays, the second arrives and it leaves. The arrival without a start must not push the count
// below zero, or the first real arrival would already hide the counter.
TEST_F(HUDTest, TheDiamondCounterShowsWhileDiamondsFly) {
  const Ref<StageController> stage = StageController::instance();
  const Ref<SceneObject> counter = World::Find("CurrentResource")->Child("Diamonds");
  stage->itemCollectedDelegate(Collectible::Diamond);  // by force: it never set off
  World::RunFor(3);
  // The place out of view is measured, not written down, and serves for the later comparisons.
  const Vec2 away = Vec2(counter->LocalPosition());
  stage->itemCollectingDelegate(Collectible::Diamond);
  stage->itemCollectingDelegate(Collectible::Diamond);
  World::RunFor(0.5f);
  const Vec2 inView = Vec2(counter->LocalPosition());
  EXPECT_NE(inView, away);
  stage->itemCollectedDelegate(Collectible::Diamond);
  World::RunFor(3);
  ExpectAt(counter, inView);
  stage->itemCollectedDelegate(Collectible::Diamond);
  World::RunFor(3);
  ExpectAt(counter, away);

  // The open menu shows it, where it covers nothing.
  hud->MenuButtonClicked();
  stage->itemCollectingDelegate(Collectible::Diamond);
  World::RunFor(0.5f);
  ExpectAt(counter, away);
}

TEST_F(HUDTest, TheNewestNoticeIsOnTop) {
  const Ref<NotificationModel> notices = NotificationModel::instance();
  notices->CreateNotification("one");
  notices->CreateNotification("two\nlines");
  World::RunFor(1);
  notices->CreateNotification("three", NotificationType::Error);
  World::RunFor(1);
  // This is a copy of the list, so the banners can still be asked about after the model has
  // emptied its own.
  const auto banners = notices->allCenterNotificationContainers;
  ASSERT_EQ(banners.size(), 3u);
  // The newest banner is last in the list and hangs from y 5, with the older ones below it. Each
  // centre lies half its height under the running top: heights of 1 and 2 would give 4.5 and 3.
  float top = 5;
  for (const auto& banner : {banners[2], banners[1], banners[0]}) {
    EXPECT_NEAR(banner->object->LocalPosition().y, top - banner->height / 2, 0.001f);
    top -= banner->height;
  }
  World::RunFor(13);
  EXPECT_FALSE(banners[2]);
  EXPECT_TRUE(notices->allCenterNotificationContainers.empty());
}

TEST_F(HUDTest, WhoPressesAgainAndAgainReadsOneNotice) {
  const Ref<NotificationModel> notices = NotificationModel::instance();
  // The same text three times in a row must give one banner, not three.
  for (int i = 0; i < 3; ++i) notices->CreateNotification("Not now!");
  EXPECT_EQ(notices->allCenterNotificationContainers.size(), 1u);
  World::RunFor(4.5f);  // it fades
  // A banner that is already fading no longer counts as showing the text, so a new one joins it
  // and there are two for a while.
  notices->CreateNotification("Not now!");
  EXPECT_EQ(notices->allCenterNotificationContainers.size(), 2u);
}

TEST_F(HUDTest, ManyNoticesLeaveTheGameInView) {
  const Ref<NotificationModel> notices = NotificationModel::instance();
  // Twenty notices in six seconds come faster than they fade, so older ones have to make room.
  for (int i = 0; i < 20; ++i) {
    notices->CreateNotification(std::to_string(i));
    World::RunFor(0.3f);
  }
  const auto& banners = notices->allCenterNotificationContainers;
  // More than one must be left, or dropping all but the newest would pass as well.
  ASSERT_GT(banners.size(), 1u);
  EXPECT_EQ(banners.back()->containerText->text, "19");
  // The lower edge of each banner has to stay above the middle of the screen plane, y 0.
  for (const auto& banner : banners) EXPECT_GT(banner->bgSprite->WorldBounds().min.y, 0) << "over the boss";
}

TEST_F(HUDTest, NoticesLeaveTheMenusTabsFree) {
  const Ref<NotificationModel> notices = NotificationModel::instance();
  // One notice is there before the menu opens and one comes while it is open. Both must end to the
  // left of the tabs.
  notices->CreateNotification("one");
  hud->MenuButtonClicked();
  notices->CreateNotification("two");
  World::RunFor(1);
  const float tabs = hud->weaponsTab->object->GetBelow<Renderer>()->WorldBounds().min.x;
  for (const auto& banner : notices->allCenterNotificationContainers) {
    EXPECT_LT(banner->bgSprite->WorldBounds().max.x, tabs);
  }
  // Here the banners must be back in the middle at once, as no time passes before the check.
  hud->CloseMainMenu(true);
  for (const auto& banner : notices->allCenterNotificationContainers) {
    EXPECT_EQ(banner->object->LocalPosition().x, 0);
  }
}
}  // namespace
