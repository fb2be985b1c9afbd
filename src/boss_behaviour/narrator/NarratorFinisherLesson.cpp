// The player's first finisher cannot go wrong, and the narrator tells him what to do.
#include "boss_behaviour/FinisherController.h"
#include "boss_behaviour/narrator/Narrator.h"
#include "progression/AnalyticsModel.h"

void Narrator::DoFinisherTutorial() {
  // A line with no row in the table, or one whose canShow says no, starts no lesson at all.
  const NarratorMessageInfo* line =
      NarratorModel::instance()->GetNarratorMessageInfo(NarratorMessageID::FinisherFirstTime);
  if (line && line->canShow()) StartRoutine("FinisherTutorialHelper", FinisherTutorialHelper());
}

Routine Narrator::FinisherTutorialHelper() {
  constexpr float STAY_TIME = 3;
  const Ref<FinisherController> finisher = FinisherController::instance();
  runningTutorial = true;
  co_await NextFrame();
  finisher->SetFinisherFailable(false);
  clearAllMessages();
  HoldMessage(NarratorMessageID::FinisherFirstTime);
  // The line stays for at least 3 seconds: a first action after 1 second still leaves it until 3,
  // one after 7 seconds takes it away at 7.
  co_await Seconds(STAY_TIME);
  co_await Until([finisher] { return finisher->hasPerformedFirstAction; });
  ReleaseMessage(NarratorMessageID::FinisherFirstTime);
  AnalyticsModel::LogTutorialFinished("FinisherTutorial");
  runningTutorial = false;
}
