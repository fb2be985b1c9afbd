// The lessons of single levels, each of which shows one more piece of the display, and of the first finisher.
#include "boss_behaviour/FinisherController.h"
#include "boss_behaviour/narrator/Lesson.h"
#include "boss_behaviour/narrator/Lessons.h"
#include "core/GameController.h"
#include "progression/AnalyticsModel.h"
#include "social/panels/FriendsPanelScript.h"
#include "stages/framework/DroppedItem.h"
#include "stages/map/MapScript.h"
#include "ui/HUD.h"

namespace {
constexpr float SLIDE_TIME = 0.5f;
constexpr float MENU_TIME = 0.3f;  // until the open menu has come to rest
const Vec3 BELOW{0, -0.5f, 0}, CLOSE_BELOW{0, -0.35f, 0};

bool IsIn(GameState state) {
  return GameController::instance()->currentGameState == state;
}

bool IsMenuClosed() {
  return !HUD::instance()->IsMainMenuOpen();
}

// Unless it is open already.
Routine OpenMenu(const Lesson* lesson, std::function<bool()> orUntil = nullptr) {
  // The menu counts as open however that came about, not just by a tap on the button. The extra
  // condition is copied into the lambda, because this function returns before the wait is over;
  // the lesson behind the pointer has to outlive that wait.
  return lesson->ClickOn(lesson->hud->menuButton, {.arrow = BESIDE_MENU_BUTTON},
                         [orUntil] { return !IsMenuClosed() || (orUntil && orUntil()); });
}
}  // namespace

// On phones the side buttons only come with the menu.
Routine PlayerInfoLesson() {
  const Ref<HUD> hud = HUD::instance();
  co_await AllPanelsClosed();
  co_await Seconds(1);
  if (hud->IsMainMenuOpen()) co_return;
  hud->MovePlayerInfoButtonOut();
  hud->MoveMultiplayerButtonOut();
}

Routine MapLesson() {
  const Lesson lesson;
  const Ref<HUD> hud = lesson.hud;
  // Done before the first wait, so the button is there even if the lesson is stopped on the way.
  hud->SetMapButtonHidden(false);
  co_await AllPanelsClosed();
  Log::Debug("Play stage sequence 1");
  lesson.Say(NarratorMessageID::NewStageSequence1);
  const auto isOnMap = [] { return IsIn(GameState::Map); };  // he may know the way
  co_await OpenMenu(&lesson, isOnMap);
  // OpenMenu ends in either case, so the state is asked again. Who went to the map by himself
  // skips the second line and the arrow.
  if (!isOnMap()) {
    DroppedItem::CollectAllItemsNow();
    lesson.Say(NarratorMessageID::NewStageSequence2);
    co_await lesson.Pause(MENU_TIME);
    // Who closes the menu without a tap on the map isn't left with a dimmed screen. The lesson
    // then waits below without an arrow.
    co_await lesson.ClickOn(hud->mapButton, {.arrow = BELOW, .dimsTheRest = true}, IsMenuClosed);
  }
  lesson.SayNothing();

  // This may take long, and the lesson counts as running all the while, so the hints that ask the
  // counter stay away.
  co_await Until(isOnMap);
  lesson.Say(NarratorMessageID::NewStageSequence3);
  const Ref<SceneObject> boss = World::FindFirst<MapScript>()->mapBuilding2->bossPositions.at(0)->object;
  lesson.highlight->Show(boss, {.arrow = Vec3(0.05f, 1.25f, 0), .dimsTheRest = true});
  co_await Until([] { return !IsIn(GameState::Map); });
  lesson.highlight->Hide();
  lesson.SayNothing();
  // Played and not held, so it goes by itself after the usual time. The held line is released
  // first, or this one would have to queue behind it.
  lesson.narrator->PlayMessage(NarratorMessageID::NewStageSequence4);
  hud->SetMultiplayerButtonHidden(false, SLIDE_TIME);
  AnalyticsModel::LogTutorialFinished("StageTutorial");
}

namespace {
Routine LeadToFriends(const Lesson* lesson) {
  const Ref<HUD> hud = lesson->hud;
  co_await AllPanelsClosed();
  // A line still in the bubble would talk of something else while the arrow shows the way.
  lesson->narrator->clearAllMessages();
  co_await OpenMenu(lesson);
  hud->SetMultiplayerButtonHidden(false, 0);  // a quick player may not have met it yet
  co_await lesson->Pause(MENU_TIME);
  co_await lesson->ClickOn(hud->multiplayerButton, {.arrow = CLOSE_BELOW, .dimsTheRest = true});
}
}  // namespace

Routine AccountLesson() {
  const Lesson lesson;
  co_await LeadToFriends(&lesson);
}

Routine MultiplayerLesson() {
  const Lesson lesson;
  co_await LeadToFriends(&lesson);
  co_await lesson.Pause(0.3f);
  const Ref<FriendsPanelScript> friends = World::FindFirst<FriendsPanelScript>();
  // The wait also ends when the button has gone, so the panel may not be there. Nothing is marked
  // then, and LessonPlan can start the lesson again at a later update.
  if (!friends || !friends->isVisible) co_return;
  co_await lesson.ClickOn(friends->publicMatchButton, {.arrow = Vec3(0, 0.05f, 0), .dimsTheRest = true});
  if (friends) NarratorModel::instance()->MarkHasDoneMultiplayerTutorial();
}

Routine FinisherLesson() {
  constexpr float STAY_TIME = 3;
  const Lesson lesson;
  const Ref<FinisherController> finisher = FinisherController::instance();
  co_await NextFrame();
  finisher->SetFinisherFailable(false);
  lesson.Say(NarratorMessageID::FinisherFirstTime);
  co_await Seconds(STAY_TIME);
  // The line stays three seconds at least. A first action after one second takes it away at three,
  // one after five seconds at five. A finisher that ends without an action ends the wait too.
  co_await Until(
      [finisher] { return finisher->hasPerformedFirstAction || !finisher->isDoingFinisherSequence(); });
  lesson.SayNothing();
  AnalyticsModel::LogTutorialFinished("FinisherTutorial");
}
