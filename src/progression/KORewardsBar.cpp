/*
 * Draws the boss's lost health, the coming reward and the battle clock. Delegates choose the boss
 * and set bossMaxHp, against which the bar is measured, while OnFrame compares health and death
 * with the frame before to start the flash and the knock-out effect. Outside a battle bossMaxHp
 * comes from the boss himself, in a battle from the health that StartBattle is given, so EndBattle
 * also serves to measure a new boss.
 */
#include "progression/KORewardsBar.h"

#include "boss/BossController.h"
#include "boss/BossInfo.h"
#include "boss_behaviour/narrator/NarratorModel.h"
#include "core/GameController.h"
#include "core/ServerVarsModel.h"
#include "platform/controls/TypedText.h"
#include "progression/KORewardsModel.h"
#include "stages/framework/BossBattleController.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(KORewardsBar);

namespace {
const Color FILL_BAR_COLOR(0.95f, 0.47f, 0.04f);
const Color FILL_BAR_FLASH_COLOR(0.95f, 0.83f, 0.71f);
const Color FLASH(1, 1, 1, 1), NO_FLASH(1, 1, 1, 0);
constexpr float MAX_REWARD_BAR_FILL_SIZE = 470;
constexpr float MAX_TIMER_BAR_FILL_SIZE = 256;
constexpr float MIN_FILL_SIZE = 5;
constexpr float ICON_SIZE = 0.8f;  // the icons of gifts and weapons are drawn in different sizes

// Sprite and colours come by value because the routine outlives the call that starts it.
Routine Fade(Ref<Sprite> sprite, Color from, Color to, float seconds) {
  co_await OverTime(seconds, [=](float done) { sprite->color = Lerp(from, to, done); });
}
}  // namespace

void KORewardsBar::OnCreate() {
  const Ref<GameController> game = GameController::instance();
  const Ref<BossBattleController> battles = BossBattleController::instance();
  game->BossSpawnedDelegate.Subscribe(this, &KORewardsBar::FollowNewBoss);
  game->LanguageChangedDelegate.Subscribe(this, [this](Language) { UpdateTexts(); });
  BossController::instance()->SpecialBossSpawnedDelegate.Subscribe(this, &KORewardsBar::FollowSpecialBoss);
  KORewardsModel::instance()->KORewardChangedDelegate.Subscribe(this, &KORewardsBar::UpdateRewardIcon);
  battles->BossBattleStartedDelegate.Subscribe(this, &KORewardsBar::StartBattle);
  battles->BossBattleUpdateDelegate.Subscribe(this, &KORewardsBar::UpdateBattle);
  battles->BossBattleEndedDelegate.Subscribe(this, &KORewardsBar::EndBattle);
}

void KORewardsBar::OnFirstFrame() {
  // Called by hand to begin with the resting colours.
  OnDisable();
  timerContainer->SetActive(false);
  const Vec3 place = object->Position();
  // In the middle, whatever the screen.
  object->SetPosition({HUD::instance()->hudCamera->object->Position().x, place.y, place.z});
  // The narrator shows it when he speaks of it.
  if (!NarratorModel::instance()->isIntroSequenceCompleted()) object->SetActive(false);
}

// A flash ends when the bar goes.
void KORewardsBar::OnDisable() {
  fillBar->color = FILL_BAR_COLOR;
  iconFlash->color = NO_FLASH;
}

// Whose health it shows.

void KORewardsBar::Follow(Ref<BossScript> boss) {
  // The old boss must be let go first, or his later info would still call UpdateTexts. The call at
  // the end covers a new boss whose info is set already.
  if (currentBossScript) currentBossScript->CurrentBossInfoSetDelegate.Unsubscribe(this);
  currentBossScript = boss;
  boss->CurrentBossInfoSetDelegate.Subscribe(this, &KORewardsBar::UpdateTexts);
  UpdateTexts();
}

void KORewardsBar::FollowNewBoss(Ref<BossScript> boss) {
  if (boss != BossController::instance()->GetLocalBoss()) return;  // another player's
  Follow(boss);
  // One made anew during a battle goes on against the clock.
  if (!isInBattle) EndBattle();
}

void KORewardsBar::FollowSpecialBoss(Ref<BossScript> boss, BossSpecialType) {
  if (boss == BossController::instance()->GetLocalBoss()) currentBossScript = boss;
}

void KORewardsBar::OnFrame() {
  bar->SetActive(currentBossScript && !HUD::instance()->IsMainMenuOpen());
  if (!currentBossScript) return;
  const float hp = currentBossScript->CurrentHP();
  const bool isDead = currentBossScript->IsDead();
  if (isDead) {
    fillBar->dimensions.x = MIN_FILL_SIZE;
    // prevBossDead lets the effect play once, in the first frame that finds him dead.
    if (!prevBossDead) PlayKO();
  } else {
    // With 30 of 100 health left the bar is 0.7 * 470 = 329 wide; at full health the clamp keeps
    // it at 5.
    fillBar->dimensions.x =
        std::clamp((1 - hp / bossMaxHp) * MAX_REWARD_BAR_FILL_SIZE, MIN_FILL_SIZE, MAX_REWARD_BAR_FILL_SIZE);
    // Any change counts, healing too. Restarting by name keeps two fades from working on the same
    // colour.
    if (hp != prevBossHP) RestartRoutine("Flash", Fade(fillBar, FILL_BAR_FLASH_COLOR, FILL_BAR_COLOR, 0.4f));
  }
  prevBossHP = hp;
  prevBossDead = isDead;
}

void KORewardsBar::PlayKO() {
  koEffect->Play();
  Tween::Punch(rewardIconContainer, Vec3(1.2f));
  RestartRoutine("FlashIcon", Fade(iconFlash, FLASH, NO_FLASH, 0.5f));
}

void KORewardsBar::UpdateTexts() {
  if (currentBossScript && currentBossScript->CurrentBossInfo()) {
    ShowText(bossNameText, AsTyped(currentBossScript->CurrentBossInfo()->ShownName()));
  } else {
    bossNameText->SetText("");
  }
}

void KORewardsBar::UpdateRewardIcon() {
  const Ref<KORewardsModel> model = KORewardsModel::instance();
  if (model->CurrentKORewardType == KORewardType::Weapon) {
    rewardIcon->SetSprite(weaponIconCollection, "weaponIcon" + ToName(model->CurrentKORewardWeaponId));
  } else {
    rewardIcon->SetSprite(hudCollection, "giftIcon");
  }
  // Brings the icon to a height of 0.8: a sprite 2 high is scaled by 0.4. It has to follow
  // SetSprite, as the natural size is that of the new sprite.
  rewardIcon->scale = Vec3(ICON_SIZE / rewardIcon->NaturalSize().y);
}

// Battles.

void KORewardsBar::StartBattle(float hp) {
  isInBattle = true;
  timerContainer->SetActive(true);
  bossMaxHp = hp;
  ShowTime(ServerVarsModel::battleTime);
  UpdateTexts();
}

void KORewardsBar::UpdateBattle(float, float timeLeft) {
  // Half of battleTime left gives a width of 128 out of 256.
  timerFillBar->dimensions.x = timeLeft / ServerVarsModel::battleTime * MAX_TIMER_BAR_FILL_SIZE;
  ShowTime(timeLeft);
}

void KORewardsBar::EndBattle() {
  isInBattle = false;
  timerContainer->SetActive(false);
  if (!currentBossScript) return;
  // A crown boss begins with more than that.
  bossMaxHp = std::max(currentBossScript->GetMaxHealth(), currentBossScript->CurrentHP());
}

void KORewardsBar::ShowTime(float timeLeft) {
  // 7.5 seconds become 750 hundredths and show as 07:50.
  const int hundredths = CutToInt(timeLeft * 100);
  ShowText(timerText, fmt::format("{:02}:{:02}", hundredths / 100, hundredths % 100));
}
