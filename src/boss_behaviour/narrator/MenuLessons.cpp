// What the player has never used is pointed out whenever it is in view, until he has.
#include "boss_behaviour/narrator/Lesson.h"
#include "boss_behaviour/narrator/Lessons.h"
#include "core/GameController.h"
#include "progression/AnalyticsModel.h"
#include "progression/BirdGameButton.h"
#include "progression/panels/StorePanel.h"
#include "stages/framework/BossBattleController.h"
#include "ui/HUD.h"

namespace {
using Condition = std::function<bool()>;

// Each time that it is in view. A lesson that is running comes first, and so does what is pointed out
// already.
Routine PointOut(Ref<SceneObject> control, Vec3 arrow, NarratorMessageID line, Condition isInView,
                 Condition isUsed) {
  const Ref<Narrator> narrator = HUD::instance()->narrator;
  const Ref<Highlight> highlight = narrator->object->Get<Highlight>();
  const Condition isItsTime = [=] {
    const bool isFree = !highlight->Control() || highlight->Control() == control;
    return isInView() && control->IsActive() && isFree && narrator->runningLessons == 0;
  };
  // His line would come long after the arrow.
  const Condition canSpeak = [=] { return line == NarratorMessageID::None || !narrator->isShowingBubble; };
  while (!isUsed()) {
    co_await Until([=] { return isUsed() || (isItsTime() && canSpeak()); });
    if (isUsed()) co_return;
    highlight->Show(control, {.arrow = arrow, .keepsDepth = true});
    narrator->PlayMessage(line);
    co_await Until([=] { return isUsed() || !isItsTime(); });
    if (highlight->Control() == control) highlight->Hide();
    // What he talks about has gone from the screen.
    if (narrator->messageAlreadyInQueue(line)) narrator->RemoveMessage(line);
  }
}
}  // namespace

Routine ObjectivesLesson() {
  constexpr float SLIDE_TIME = 0.5f;
  const Ref<HUD> hud = HUD::instance();
  hud->SetObjectiveButtonHidden(false, SLIDE_TIME);
  co_await Seconds(SLIDE_TIME);
  hud->narrator->clearAllMessages();
  const auto hasLeftStage = [] { return GameController::instance()->currentGameState != GameState::InGame; };
  const RoutineHandle click =
      hud->narrator->StartRoutine("ObjectivesClick", Click(hud->objectivesButton, hasLeftStage));
  co_await PointOut(
      hud->objectivesButton->object, {0, -0.4f, 0}, NarratorMessageID::None,
      [=] { return !hud->IsMainMenuOpen(); }, [=] { return !click.IsRunning(); });
  AnalyticsModel::LogTutorialFinished("ObjectiveTutorial");
}

Routine ResetButtonLesson() {
  const Condition isUsed = [] { return NarratorModel::instance()->HasUsedResetButton(); };
  if (isUsed()) co_return;
  const Ref<HUD> hud = HUD::instance();
  const Vec3 beside(-0.5f, 0, 0);  // "Paint" is above it
  co_await PointOut(
      hud->resetButton->object, beside, NarratorMessageID::ResetButtonIntro,
      [=] {
        const bool isBeside = hud->WeaponCustomizationPanelShowing() || hud->AssemblyPanelShowing();
        return hud->IsShowing(hud->weaponsTab) && !isBeside;  // or the arrow would lie on that panel
      },
      isUsed);
  AnalyticsModel::LogTutorialFinished("ResetButtonSoftTutorial");
}

// First to the store, and there to the game.
Routine BirdGameLesson() {
  const Ref<HUD> hud = HUD::instance();
  const Condition isUsed = [] { return NarratorModel::instance()->HasPlayerPlayedBirdgame(); };
  const auto mayPlay = [] { return !BossBattleController::IsDoingBattleSequence(); };
  const auto entry =
      hud->storePanel->Get<StorePanel>()->storeScollList->object->GetBelow<BirdGameButton>(true);
  if (isUsed() || !entry) co_return;
  hud->narrator->StartRoutine(
      "LeadToStore",
      PointOut(
          hud->storeTab->object, Vec3(0), NarratorMessageID::None,
          [=] { return mayPlay() && hud->IsMainMenuOpen() && !hud->storeTab->IsOn(); }, isUsed));
  const Vec3 beside(-3.25f, 0, 0);  // it is full of words
  co_await PointOut(
      entry->birdGameButton->object, beside, NarratorMessageID::BirdGameIntro,
      [=] { return mayPlay() && hud->IsShowing(hud->storeTab); }, isUsed);
  AnalyticsModel::LogTutorialFinished("BirdGameSoftTutorial");
}

Routine QuickBarLesson() {
  const Ref<HUD> hud = HUD::instance();
  const auto isFree = [=] {
    return !hud->IsMainMenuOpen() && GameController::instance()->currentGameState == GameState::InGame;
  };
  co_await PointOut(hud->favouritesPanel->Child("Button"), {0, -0.25f, 0}, NarratorMessageID::FavMenuIntro,
                    isFree, [] { return NarratorModel::instance()->HasOpenedFavMenu(); });
  AnalyticsModel::LogTutorialFinished("FavMenuSoftTutorial");
}
