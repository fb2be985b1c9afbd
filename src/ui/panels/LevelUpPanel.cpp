/*
 * Shows what a new level brings and holds back the part of the reward that is still to be paid.
 * Initialize stores those amounts and reports them as owed whenever the GameController asks. The
 * OK button either drops them at the boss's head or, through PayReward, adds them straight to the
 * player's balance.
 */
#include "ui/panels/LevelUpPanel.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "stages/framework/StageController.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(LevelUpPanel);

namespace {
std::string Percent(float share) {
  // The share is a fraction: 0.25 is shown as 25%.
  return NumberText(share * 100, "0") + "%";
}
}  // namespace

void LevelUpPanel::OnCreate() {
  OnClick(okButton, this, &LevelUpPanel::OkButtonClicked);
  PanelScript::OnCreate();
}

void LevelUpPanel::Initialize(int, float oldBonusEarnRate, float bonusEarnRate, int diamondRewardTotal,
                              int heartRewardTotal, int iDiamondRewardDropped, int iHeartRewardDropped) {
  ShowText(titleText, Localized("LEVEL_UP_TITLE"));
  ShowText(bonusEarnRateText,
           WithColon("BONUS_EARN_RATE") + " " + Percent(oldBonusEarnRate) + " -> " + Percent(bonusEarnRate));
  ShowText(diamondRewardText, Counted(diamondRewardTotal, "DIAMONDS"));
  ShowText(heartRewardText, Counted(heartRewardTotal, "HEARTS"));
  diamondRewardDropped = iDiamondRewardDropped;
  heartRewardDropped = iHeartRewardDropped;
  // The amounts are read when the question is asked, not now, so once they are paid out this adds
  // zero.
  GameController::instance()->AskWhatIsOwedDelegate.Subscribe(this, [this](OwedRewards& owed) {
    owed.diamonds += diamondRewardDropped;
    owed.hearts += heartRewardDropped;
  });
}

void LevelUpPanel::OnFirstFrame() {
  PanelScript::OnFirstFrame();
  AudioController::instance()->PlaySound(SoundEnum::BossBattleWon, 1);
}

void LevelUpPanel::OkButtonClicked() {
  PlayClick();
  // The code below still reads the panel's fields, so the object has to outlive this call.
  Destroy();
  const GameState state = GameController::instance()->currentGameState;
  if (state == GameState::NewGame) return;
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  if (state == GameState::InGame && boss) {
    const Vec2 place(boss->head->object->Position());
    // Taking the amount and setting it to zero in one step keeps it from being paid again or still
    // counted as owed.
    StageController::instance()->DropDiamonds(std::exchange(diamondRewardDropped, 0), place, true);
    StageController::instance()->DropHearts(std::exchange(heartRewardDropped, 0), place, true);
  } else {  // there is nobody to drop it from
    PayReward();
  }
}

void LevelUpPanel::PayReward() {
  // A second call adds nothing, for the same reason as in OkButtonClicked.
  PlayerModel::instance()->AddDiamond(std::exchange(diamondRewardDropped, 0));
  PlayerModel::instance()->AddHeart(std::exchange(heartRewardDropped, 0));
}
