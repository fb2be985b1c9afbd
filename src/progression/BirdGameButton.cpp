/*
 * Runs the store entry that opens the bird game, claims its free ticket and starts a rewarded
 * video. A repeated call rewrites the ticket countdown until the ticket is due and then cancels
 * itself; collecting the ticket sets it going again. Changes in the ticket count or language
 * arrive through delegates subscribed on the first frame. The diamonds for a video are paid when
 * the ads model reports it as watched, not when the button is pressed.
 */
#include "progression/BirdGameButton.h"

#include "boss_behaviour/narrator/NarratorModel.h"
#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/VNTool.h"
#include "platform/objects/Placing.h"
#include "progression/AnalyticsModel.h"
#include "progression/BirdGame.h"
#include "progression/VipPassModel.h"
#include "server/SecurityModel.h"
#include "stages/framework/BossBattleController.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"
#include "ui/framework/NotificationModel.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(BirdGameButton);

namespace {
constexpr float COUNTDOWN_PERIOD = 0.5f;
constexpr float ROOM_FOR_SECOND_LINE = 0.2f;

// Zero or negative once the ticket is due, so callers test for <= TimeSpan() and not for equality.
TimeSpan UntilFreeTicket() {
  return PlayerModel::instance()->GetNextTicketTime() - DateTime::UtcNow();
}
}  // namespace

void BirdGameButton::OnCreate() {
  OnClick(birdGameButton, this, &BirdGameButton::BirdGameButtonPressed);
  OnClick(claimTicketButton, this, &BirdGameButton::ClaimTicketButtonPressed);
  OnClick(freeDiamondsButton, this, &BirdGameButton::FreeDiamondsButtonPressed);
}

void BirdGameButton::OnFirstFrame() {
  AdsModel::instance()->VideoWatchedDelegate.Subscribe(this, &BirdGameButton::VideoWatchedHandler);
  GameController::instance()->GameTicketUpdatedDelegate.Subscribe(this,
                                                                  &BirdGameButton::AdjustPlayGameButtonText);
  // The repeat has stopped once a ticket is due, so a language change needs its own call to write
  // the text again.
  GameController::instance()->LanguageChangedDelegate.Subscribe(
      this, [this](Language) { UpdateFreeTicketCountdown(); });
  AdjustPlayGameButtonText(PlayerModel::instance()->gameTicket);
  UpdateFreeTicketTime();
}

void BirdGameButton::BirdGameButtonPressed() {
  if (BossBattleController::IsDoingBattleSequence()) {
    NotificationModel::instance()->CreateNotification("BIRD_GAME_DISABLED_BOSS_BATTLE");
    return;
  }
  // A due ticket is collected before the panel opens, so it already counts there. Until the time
  // is synced the game opens without collecting.
  if (UntilFreeTicket() <= TimeSpan() && SecurityModel::instance()->isTimeSynced) CollectTicket();
  HUD::instance()->UpdateStorePanelNewIcon();
  PlayClick();
  PanelModel::Open<BirdGame>("BirdGame");
  NarratorModel::instance()->MarkBirdGamePlayed();
  // Until the panel closes.
  AudioController::instance()->SetOnlyUISoundOn(GameModel::instance()->mainSoundLevel);
}

void BirdGameButton::AdjustPlayGameButtonText(int ticket) {
  forFreeText->object->SetActive(ticket > 0);
  SetLocalY(playText->object, ticket > 0 ? ROOM_FOR_SECOND_LINE : 0);
}

// The free ticket.

void BirdGameButton::UpdateFreeTicketTime() {
  // Scheduled before the direct update, because that update cancels the repeat when a ticket is
  // already due. The other way round there would be nothing to cancel yet.
  CallRepeatedly(CALL(UpdateFreeTicketCountdown), COUNTDOWN_PERIOD, COUNTDOWN_PERIOD);
  UpdateFreeTicketCountdown();
}

void BirdGameButton::UpdateFreeTicketCountdown() {
  const TimeSpan left = UntilFreeTicket();
  const bool isDue = left <= TimeSpan();
  claimTicketGroup->SetActive(isDue);
  if (isDue) {
    // Finds the repeat by the method's name, so renaming the method means changing this string
    // too.
    CancelCalls("UpdateFreeTicketCountdown");
    ShowLocalized(freeTicketTimeLeftText, "COLLECT_NOW");
  } else {
    // Two hours, five minutes and nine seconds show as 2:05:09.
    ShowText(freeTicketTimeLeftText,
             fmt::format("{}:{:02}:{:02}", left.Hours(), left.Minutes(), left.Seconds()));
  }
}

void BirdGameButton::ClaimTicketButtonPressed() {
  PlayClick();
  CollectTicket();
  HUD::instance()->UpdateStorePanelNewIcon();
}

void BirdGameButton::CollectTicket() {
  PlayerModel::instance()->ClaimFreeTicket();
  UpdateFreeTicketTime();
}

// Diamonds for a video. With the VIP pass none are loaded.

void BirdGameButton::OnFrame() {
  freeDiamondsButton->object->SetActive(!VipPassModel::instance()->VipPassActive());
}

void BirdGameButton::FreeDiamondsButtonPressed() {
  PlayClick();
  AdsModel::instance()->ShowRewardedVideo(VideoTrigger::BirdGame);
}

void BirdGameButton::VideoWatchedHandler(VideoTrigger trigger) {
  // Videos started from other places are reported here as well, and must not pay these diamonds.
  if (trigger != VideoTrigger::BirdGame) return;
  PlayerModel::instance()->AddDiamond(ServerVarsModel::diamondsPerVideo);
  AnalyticsModel::LogBirdGameVideoCompleted();
}
