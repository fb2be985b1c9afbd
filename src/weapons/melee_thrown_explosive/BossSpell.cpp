/*
 * Cast changes the boss and puts a BossSpell on the result, which then waits for its time to run
 * out or for the player to use the boss tab.
 */
#include "weapons/melee_thrown_explosive/BossSpell.h"

#include "boss/BossController.h"
#include "boss/BossScript.h"
#include "core/GameController.h"
#include "ui/HUD.h"

REGISTER_COMPONENT(BossSpell);

void BossSpell::Cast(const Ref<BossScript>& boss, BossSpecialType becomes, const Vec3& place, float seconds) {
  const Ref<BossController> bosses = BossController::instance();
  // Read before the change, because the changed boss is looked up by it afterwards.
  const std::string owner = boss->OwnerPlayerID();
  bosses->ChangeBoss(boss, becomes, place);
  bosses->GetBoss(owner)->object->Add<BossSpell>()->lasts = seconds;
}

void BossSpell::OnFirstFrame() {
  if (lasts > 0) CallLater(CALL(WearOff), lasts);
  const Ref<HUD> hud = HUD::instance();
  if (!hud) return;
  hud->menuButton->Clicked.Subscribe(this, [hud](Ref<Button>) {
    if (hud->bossTab->IsOn()) BossController::instance()->ResetAllBosses();
  });
  hud->bossTab->Changed.Subscribe(this, [this](Ref<Toggle>) { WearOff(); });
}

void BossSpell::WearOff() {
  // With more than one player this does nothing.
  if (GameController::instance()->playerCount <= 1) BossController::instance()->ResetAllBosses();
}
