/*
 * Runs the fight against the crown boss. Once the start is allowed, he is spawned and a routine
 * watches him frame by frame, making him act now and then, until he dies or is no longer the local
 * boss. The isCrownBattle flag tells others that a fight is on; the routine clears it if he is
 * gone, but after a win it stays set until CleanUpCrownBossBattle.
 */
#include "progression/CrownBossController.h"

#include "boss/BossController.h"
#include "boss_behaviour/BossActionMachine.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/ServerVarsModel.h"
#include "platform/Platform.h"
#include "progression/CrownBossModel.h"
#include "progression/ObjectiveController.h"
#include "server/AccountModel.h"
#include "ui/HUD.h"

REGISTER_COMPONENT(CrownBossController);

namespace {
constexpr float FIRST_ACT = 15;
constexpr float NEXT_ACT = 10;

void DefendOrRun(const Ref<BossScript>& boss) {
  if (!boss->bossActionMachine) return;
  boss->bossActionMachine->PlayState(Random::Chance(0.5) ? BossActionStateID::BossDefend
                                                         : BossActionStateID::RunAroundScreen);
}
}  // namespace

void CrownBossController::OnCreate() {
  Singleton::OnCreate();
  // Uses |= so that a yes from another subscriber is kept.
  GameController::instance()->AskIfFightingDelegate.Subscribe(
      this, [this](bool& isFighting) { isFighting |= isCrownBattle; });
}

void CrownBossController::EngageCrownBossBattle() {
  // Test mode short-circuits the check, so VerifyCrownBossBegin is not even called.
  if (GameModel::isTestMode || CrownBossModel::instance()->VerifyCrownBossBegin()) StartCrownBossBattle();
}

void CrownBossController::StartCrownBossBattle() {
  isCrownBattle = true;
  const Ref<BossController> bosses = BossController::instance();
  const std::string& player = AccountModel::instance()->loginName;
  const Ref<BossScript> boss =
      bosses->SpawnBoss(CrownBossModel::instance()->GetCurrentBossCustomization(), player,
                        bosses->StartOf(player), ServerVarsModel::crownBossHealth, 0, false);
  // Must be set before the routine looks at him, since it takes an unmarked boss as the end of the
  // fight.
  boss->SetCrownBoss(true);
  RestartRoutine("CrownBossBattle", CrownBossBattle());
}

Routine CrownBossController::CrownBossBattle() {
  float untilAct = FIRST_ACT;
  while (true) {
    co_await NextFrame();
    // He may be made anew, and stays a crown boss. Any other boss ends the fight.
    const Ref<BossScript> crownBoss = BossController::instance()->GetLocalBoss();
    if (!crownBoss || !crownBoss->IsCrownBoss()) {
      isCrownBattle = false;
      break;
    }
    if (crownBoss->IsDead()) {
      crownBoss->StayDown();
      WinBattle();
      break;
    }
    untilAct -= Clock::FrameTime();
    if (untilAct > 0) continue;
    // He acts after about 15 seconds, then 25, 35 and so on.
    untilAct = NEXT_ACT;
    DefendOrRun(crownBoss);
  }
  Log::Debug("CROWN BATTLE OVER");
}

void CrownBossController::WinBattle() {
  Log::Debug("BEAT CROWN BOSS");
  ObjectiveController::instance()->TryAndAddGroupProgress(ObjectiveCategory::CrownKill, 1);
  CrownBossModel::instance()->BeatCrownBoss();
}

void CrownBossController::CleanUpCrownBossBattle() {
  HUD::instance()->UpdateStorePanelNewIcon();
  BossController::instance()->SpawnLastBoss();
  // Cleared last, so the fight still counts as on while the usual boss is being spawned.
  isCrownBattle = false;
}
