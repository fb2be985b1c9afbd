/*
 * Shows the level and experience of the player and counts kills towards a finisher. News comes
 * through the delegates of GameController: experience redraws label and ring, a change of language
 * does the same through ShowLevel, and a kill moves the counter and the avatar. When the counter
 * wraps to zero, StartFinisher decides whether one may play.
 */
#include "ui/PlayerInfoButton.h"

#include "boss/BossController.h"
#include "boss_behaviour/FinisherController.h"
#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "core/VNConst.h"
#include "core/VNTool.h"
#include "stages/framework/BossBattleController.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageModel.h"
#include "stages/framework/StageScript.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"
#include "ui/panels/PlayerInfoPanel.h"

REGISTER_COMPONENT(PlayerInfoButton);

void PlayerInfoButton::OnCreate() {
  GameController::instance()->XPUpdatedDelegate.Subscribe(this, &PlayerInfoButton::OnXPUpdated);
  GameController::instance()->BossKilledDelegate.Subscribe(this, &PlayerInfoButton::OnBossKilled);
  GameController::instance()->LanguageChangedDelegate.Subscribe(this, [this](Language) { ShowLevel(); });
  playerInfoButton->Clicked.Subscribe(this, [](Ref<Button>) {
    PlayClick();
    PanelModel::Open<PlayerInfoPanel>("PlayerInfoPanel");
  });
}

void PlayerInfoButton::ShowLevel() {
  const Ref<PlayerModel> player = PlayerModel::instance();
  OnXPUpdated(player->level, player->xp, player->LevelUpXP(), false);
}

void PlayerInfoButton::OnXPUpdated(int level, int xp, int levelUpXP, bool) {
  ShowText(levelText, VNTool::Format(Localized("LEVEL_NUMBER_SHORT"), level));
  // Without the casts this would be a division of integers, giving 0 for 30 of 40. levelUpXP must
  // not be zero.
  const float filled = static_cast<float>(xp) / static_cast<float>(levelUpXP);
  const bool isHalfFull = filled >= 0.5f;
  // At 25% the left blocker is active and turned by 90 degrees, with the right one at 0. At 75%
  // the left one is gone and the right one is turned by 90.
  leftBlocker->SetActive(!isHalfFull);
  if (!isHalfFull) leftBlocker->SetLocalRotation(Roll(filled * 360));
  rightBlocker->SetLocalRotation(Roll(isHalfFull ? (filled - 0.5f) * 360 : 0));
}

void PlayerInfoButton::OnBossKilled(BossID) {
  // The remainder runs from 0 to KILLS_FOR_FINISHER - 1, and a sprite is needed for each of these
  // numbers. The count wraps even if StartFinisher declines, so the next chance is a full round
  // away.
  finisherKillCount = (finisherKillCount + 1) % VNConst::KILLS_FOR_FINISHER;
  avatarSprite->SetSprite("bossAvatar" + std::to_string(finisherKillCount));
  if (finisherKillCount == 0) StartFinisher();
}

// Only for a player alone with his boss, on a stage whose three battles he has won.
void PlayerInfoButton::StartFinisher() {
  const Ref<FinisherController> finisher = FinisherController::instance();
  const Ref<StageScript> stage = StageController::instance()->currentStage;
  // Null stands both for no current stage and for a stage without such info; either ends the
  // method below.
  const StageInfo* info = stage ? StageModel::instance()->GetCountingStageInfo(stage->stageID) : nullptr;
  const bool isAlone =
      BossController::instance()->GetAllBosses().size() == 1 && GameController::instance()->playerCount == 1;
  if (!info || info->unlockedFeatures <= 2 || !isAlone) return;
  if (finisher->isDoingFinisherSequence() || BossBattleController::IsDoingBattleSequence()) return;
  finisher->PerformFinisherSequence(BossController::instance()->GetLocalBoss(), true);
}
