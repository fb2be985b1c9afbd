/*
 * Follows one boss's health from the first hit to the knock-out and back to his feet. Damage comes
 * in through Hit or AttackBoss, knock-outs also straight through KillBoss, and time passes only
 * when a test runs frames. A deadly hit merely lowers his health; the knock-out follows in a later
 * frame, so tests run at least one before they ask whether he is dead. Results are read from the
 * boss, from the player's gold and from what the delegates told.
 */
#include <gmock/gmock.h>

#include "boss/LiveBoss.h"
#include "boss/RipHelperScript.h"
#include "core/GameController.h"
#include "progression/FairyController.h"
#include "weapons/framework/WeaponController.h"

namespace {

using BossScriptTest = LiveBoss;

TEST_F(BossScriptTest, AHitHurtsPaysAndIsToldOfButDoesNotKnockOutByItself) {
  const auto boss = Spawn();
  int told = 0;
  game->BossAttackedDelegate.Subscribe(boss.Get(), [&](Ref<BossScript> hit) { told += hit == boss; });
  FairyController::SetBonus(FairyBonusID::IncreaseDamage, 2);
  player->beginnerBonus = 1.5f;
  player->bonusEarnRate = 1;  // twice as much
  // One coin times 1.5 times 2 would be 3; with three players 1.5 of it is paid.
  GameController::instance()->playerCount = 3;
  Hit(boss, 10, 1);  // 1.5 coins: half a coin is kept for later
  EXPECT_FLOAT_EQ(boss->CurrentHP(), 180);
  EXPECT_EQ(player->gold, 1);
  // Another 1.5 coins and the half kept from before make 2, so the gold goes from 1 to 3.
  Hit(boss, 10, 1);
  EXPECT_EQ(player->gold, 3);
  FairyController::SetBonus(FairyBonusID::IncreaseDamage, 1);
  // From 160 he falls far below zero and stays there until the next frame, which knocks him out
  // and sets his health to 0.
  Hit(boss, 1000);
  EXPECT_LT(boss->CurrentHP(), 0);
  EXPECT_FALSE(boss->IsDead());
  EXPECT_EQ(told, 3);
  World::RunFrame();
  EXPECT_TRUE(boss->IsDead());
  EXPECT_EQ(boss->CurrentHP(), 0);
  Hit(boss, 10, 5);
  EXPECT_EQ(player->gold, 3) << "he is down";
}

TEST_F(BossScriptTest, AHitWithoutAPartCountsForHisBody) {
  const auto boss = Spawn();
  // The null part is taken as his body, and the damage counts in full: 200 - 50 = 150.
  boss->AttackBoss(50, 0, WoundID::Cut, WeaponID::ButcherKnife, nullptr, BossActionStateID::Ouch);
  EXPECT_EQ(boss->CurrentHP(), 150);
  EXPECT_EQ(boss->LastAttackedBodyPart(), boss->body);
}

TEST_F(BossScriptTest, MarksComeWithEnoughDamage) {
  const auto boss = Spawn();
  // The list of wounds may hold empty places, so its size says nothing; the filled ones are
  // counted.
  const auto marks = [&] {
    return std::ranges::count_if(boss->head->currentWounds, [](const auto& wound) { return bool(wound); });
  };
  Hit(boss, 15, 0, WoundID::Cut);
  Hit(boss, 15, 0, WoundID::Cut);
  EXPECT_EQ(marks(), 0);
  // Cuts add up on the part: 15 and 30 leave no mark, 45 leaves one. NoWound adds none, however
  // hard the blow.
  Hit(boss, 15, 0, WoundID::Cut);
  EXPECT_EQ(marks(), 1);
  Hit(boss, 60, 0, WoundID::NoWound);
  EXPECT_EQ(marks(), 1);
}

TEST_F(BossScriptTest, HisClothesTearNoFurtherThanToNoHealth) {
  const auto boss = Spawn();
  Hit(boss, 50);
  // Damage taken as a share of full health: 50 / 200 = 0.25. The next hit would make it 550 / 200
  // = 2.75, but it stops at 1.
  EXPECT_FLOAT_EQ(boss->body->GetRipHelperLWF()->damageAmount, 0.25f);
  Hit(boss, 500);
  EXPECT_FLOAT_EQ(boss->body->GetRipHelperLWF()->damageAmount, 1);
}

TEST_F(BossScriptTest, BulletHolesLieBeforeWhatHeWears) {
  const auto boss = Spawn();
  for (const BodyPartType type : {BodyPartType::Head, BodyPartType::Body, BodyPartType::LeftHand,
                                  BodyPartType::RightHand, BodyPartType::LeftFoot, BodyPartType::RightFoot}) {
    const auto part = boss->GetBodyPart(type);
    // Smaller z lies nearer the viewer. Measured before the hole is added, because the hole
    // becomes the last child of the same container and would otherwise be compared with itself.
    float foremost = 0;
    for (const auto& picture : part->spritesContainer->Children())
      foremost = std::min(foremost, picture->LocalPosition().z);
    boss->AddBulletHole(type, part->object->Position());
    const auto hole = part->spritesContainer->Children().back();
    EXPECT_LT(hole->LocalPosition().z, foremost) << ToName(type);
  }
}

TEST_F(BossScriptTest, WakesByHimselfAfterHisTime) {
  const auto boss = Spawn();
  std::vector<std::string> heard;
  bosses->bossDeathDelegate.Subscribe(boss.Get(), [&](std::string owner, bool, WeaponID, Ref<BodyPart>,
                                                      bool) { heard.push_back(owner + " down"); });
  bosses->bossWokeUpDelegate.Subscribe(boss.Get(), [&](std::string owner, bool isRevived) {
    heard.push_back(owner + (isRevived ? " revived" : " up"));
  });
  bosses->KillBoss("Ann");
  // The second call finds him down already and must neither be told of nor start his time again.
  bosses->KillBoss("Ann");
  // He lies for 12.25 seconds, so at 12.2 he is still down and at 12.4 he is up.
  World::RunFor(12.2f);
  EXPECT_TRUE(boss->IsDead());
  World::RunFor(0.2f);
  EXPECT_FALSE(boss->IsDead());
  EXPECT_EQ(boss->CurrentHP(), boss->MAX_HP);
  bosses->KillBoss("Ann");
  World::RunFrame();
  // Works at once, without a frame, and is told as a revival, unlike waking by himself.
  bosses->ReviveAllBosses();
  EXPECT_FALSE(boss->IsDead());
  EXPECT_THAT(heard, testing::ElementsAre("Ann down", "Ann up", "Ann down", "Ann revived"));
}

TEST_F(BossScriptTest, AMeasuredKnockOutWithoutAWeaponEndsToo) {
  scene.Add<WeaponController>();
  GameModel::isWeaponBalanceMode = true;
  const auto boss = Spawn();
  Hit(boss, 300);
  World::RunFor(13);
  // The flag is static and would outlast the scene, so it is cleared before the test ends.
  GameModel::isWeaponBalanceMode = false;
  EXPECT_FALSE(boss->IsDead());
  EXPECT_EQ(Log::ExceptionCount(), 0);
}

TEST_F(BossScriptTest, OnlyThePlayersOwnBossHurriesForTheFairy) {
  FairyController::SetBonus(FairyBonusID::DecreaseReviveTime, 0.5f);
  // Half of 12.25 is 6.125 for Ann, whose account this is; Bob's boss keeps the full time.
  EXPECT_EQ(Spawn()->GetCurrentWakeUpTime(), 6.125f);
  EXPECT_EQ(Spawn("Bob")->GetCurrentWakeUpTime(), 12.25f);
  FairyController::SetBonus(FairyBonusID::DecreaseReviveTime, 1);
  // The time also depends on the player's level: at 40 it is 20 seconds instead of 12.25.
  player->level = 40;
  EXPECT_EQ(Spawn()->GetCurrentWakeUpTime(), 20);
}

TEST_F(BossScriptTest, AHeldKnockOutComesWhenItIsLetGo) {
  const auto boss = Spawn();
  // While this is set, health may run out without a knock-out. Clearing it does not knock him out
  // itself; the next frame does.
  boss->SetNextKillIsFinisher(true);
  Hit(boss, 300);
  World::RunFor(0.1f);
  EXPECT_FALSE(boss->IsDead());
  boss->SetNextKillIsFinisher(false);
  World::RunFrame();
  EXPECT_TRUE(boss->IsDead());
}

TEST_F(BossScriptTest, AContinuousHealStopsAtFullHealthAndNeverWakesHim) {
  const auto boss = Spawn();
  boss->SetHP(199);
  boss->StartContinuousHeal();
  World::RunFor(1);
  // He gains about 0.75 a second. Three seconds would bring him from 199 to 201.25, so the end at
  // 200 shows the limit.
  EXPECT_NEAR(boss->CurrentHP(), 199.75f, 0.1f);
  World::RunFor(2);
  EXPECT_EQ(boss->CurrentHP(), 200);
  boss->KillBoss(false);
  World::RunFor(1);
  EXPECT_EQ(boss->CurrentHP(), 0);
}

TEST_F(BossScriptTest, StandsSpeaksAndFallsAndGetsUp) {
  const auto boss = Spawn();
  World::RunFor(1);
  EXPECT_TRUE(boss->Bubble()->isShowing) << "his remark";
  World::RunFor(1.5f);
  // Standing is above -1.9 and lying below -2.3; the space between keeps a boss halfway down from
  // passing for either.
  const auto height = [&] { return boss->head->object->Position().y; };
  EXPECT_GT(height(), -1.9f);
  boss->actionTimer = 100;
  boss->KillBoss(true);
  World::RunFor(4);
  EXPECT_LT(height(), -2.3f);
  boss->ReviveBoss();
  World::RunFor(3);
  EXPECT_GT(height(), -1.9f);
  EXPECT_EQ(Log::ExceptionCount(), 0);
}

}  // namespace
