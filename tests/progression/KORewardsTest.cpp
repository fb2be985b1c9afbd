// The rewards of knock-outs: what is next, what is paid, and the panel and bar that show it.
#include <gtest/gtest.h>

#include "boss/BossController.h"
#include "core/PlayerModel.h"
#include "core/StartGame.h"
#include "core/StoreTable.h"
#include "platform/network/LocalServer.h"
#include "progression/CrownBossController.h"
#include "progression/KORewardsBar.h"
#include "progression/VipPassModel.h"
#include "progression/panels/KORewardsPanel.h"
#include "stages/framework/BossBattleController.h"
#include "stages/framework/DroppedItem.h"
#include "weapons/framework/WeaponModel.h"

namespace {

class KORewardsTest : public testing::Test {
 protected:
  void SetUp() override {
    server.BecomeGameServer();
    // Out of order on purpose of the test, with two weapons at the same count: the model has to
    // arrive at Egg for 3, then Dagger and Bee for 9.
    StoreTable("KOWeaponRewards", {{{"KOCount", 9}, {"WeaponID", "Dagger"}},
                                   {{"KOCount", 3}, {"WeaponID", "Egg"}},
                                   {{"KOCount", 9}, {"WeaponID", "Bee"}}});
    // Parts outweigh coins 50 to 1 but are not drawn below level 5, where the three coins are the
    // only random gift left.
    StoreTable("KORandomRewards", {{{"RewardType", "WeaponPart"}, {"Amount", 1}, {"Weight", 50}},
                                   {{"RewardType", "Coins"}, {"Amount", 3}, {"Weight", 1}}});
    StartGame();
    model = KORewardsModel::instance();
  }
  // Reports a knock-out without a fight, so the boss himself stays as he is.
  static void KnockOut() { GameController::instance()->BossKilledDelegate(BossID::DozOffice); }
  static Ref<KORewardsPanel> Panel() { return World::FindFirst<KORewardsPanel>(); }
  static size_t Coins() { return World::FindAll<DroppedCoin>().size(); }

  LocalServer server;
  Ref<KORewardsModel> model;
};

TEST_F(KORewardsTest, ClimbTheLadderOfWeapons) {
  using enum WeaponID;
  struct Case {
    int count;
    std::vector<WeaponID> owned;
    WeaponID expected;
    int newCount;
  };
  // A weapon is due when the next knock-out reaches its count: at 2 the Egg of 3 is next, at 0
  // nothing is. One that was missed is still offered at 5. With the Egg owned, count 2 jumps to 8,
  // just before the Dagger of 9, while 5 stays and gives no weapon. Dagger and Bee share a count,
  // so owning the first leaves the second at 8.
  for (const auto& [count, owned, expected, newCount] : {Case{0, {}, None, 0},
                                                         {2, {}, Egg, 2},
                                                         {5, {}, Egg, 5},
                                                         {2, {Egg}, Dagger, 8},
                                                         {5, {Egg}, None, 5},
                                                         {8, {Egg, Dagger}, Bee, 8},
                                                         {20, {Egg, Dagger, Bee}, None, 20}}) {
    // Clears the weapons left from the case before, so that the player owns just those listed.
    WeaponModel::instance()->DO_NOT_USE_BuyAllWeapon(false);
    for (const WeaponID weapon : owned) WeaponModel::instance()->UnlockWeapon(weapon);
    model->KOCount = count;
    model->SetupNextKOReward();
    EXPECT_EQ(model->CurrentKORewardWeaponId, expected) << count << " " << owned.size();
    EXPECT_EQ(model->CurrentKORewardType == KORewardType::Weapon, expected != None);
    EXPECT_EQ(model->KOCount, newCount);
  }
}

TEST_F(KORewardsTest, BeginnersGetNoPartsThatWouldVanish) {
  for (const int level : {4, 5}) {
    PlayerModel::instance()->level = level;
    int parts = 0;
    // With weights of 50 to 1, fifty draws without a part are as good as impossible at level 5, so
    // the test does not depend on luck.
    for (int i = 0; i < 50; ++i) {
      model->SetupNextKOReward();
      parts += model->CurrentKORandomReward->RandomRewardType == KORandomRewardType::WeaponPart;
    }
    EXPECT_EQ(parts > 0, level == 5);
  }
}

TEST_F(KORewardsTest, OneCanBeCollectedAfterEachFight) {
  KnockOut();
  // The second knock-out comes before the gift is collected and must not open a second panel.
  KnockOut();
  World::RunFor(1);
  EXPECT_EQ(World::FindAll<KORewardsPanel>().size(), 1u);
  Panel()->noVideoCollectButton->Click();
  World::RunFor(1);
  EXPECT_EQ(Coins(), 3u);
  EXPECT_FALSE(model->KoRewardsPanelIsOpen());

  const auto battle = BossBattleController::instance();
  battle->BossBattleStartedDelegate(250);
  // During a battle the panel is held back until the battle ends.
  KnockOut();
  World::RunFor(1);
  EXPECT_FALSE(Panel());
  battle->BossBattleEndedDelegate();
  World::RunFor(1);
  EXPECT_TRUE(Panel());
  // All three knock-outs count, including the one that got no panel of its own.
  EXPECT_EQ(model->KOCount, 3);
}

TEST_F(KORewardsTest, AVideoBringsMore) {
  model->OpenKORewardsPanel();
  World::RunFor(1);
  World::RunFor(3);  // a video has been loaded by now
  Panel()->videoCollectButton->Click();
  World::RunFor(2);
  // Twice the three coins that the plain button gives.
  EXPECT_EQ(Coins(), 6u);
  EXPECT_FALSE(Panel());
}

// Until the gift is collected, it is in the save but not in the running game. Whoever never comes
// back has it at the next start, and whoever does can still choose the video.
TEST_F(KORewardsTest, TheGiftIsSavedAsHisAndStillCollectedAfterAPause) {
  const auto saved = [] { return PlayerModel::instance()->GetSaveDict().GetValueOrDefault("gold", 0); };
  for (const bool watches : {true, false}) {
    for (const float seconds : {0.1f, 1.0f}) {  // before the panel has opened, and after
      const int gold = PlayerModel::instance()->gold;
      KnockOut();
      World::RunFor(seconds);
      // Pausing twice must not add the gift to the save twice.
      for (const bool leaves : {true, false, true}) GameController::instance()->OnAppPaused(leaves);
      EXPECT_EQ(saved(), gold + 3);
      EXPECT_EQ(PlayerModel::instance()->gold, gold);
      World::RunFor(4);  // he comes back; a video has been loaded by now
      (watches ? Panel()->videoCollectButton : Panel()->noVideoCollectButton)->Click();
      World::RunFor(2);
      GameController::instance()->OnAppPaused(true);  // pays what still lies about
      EXPECT_EQ(PlayerModel::instance()->gold, gold + (watches ? 6 : 3));
      // Once collected, the gift must no longer be added on top: the save and the running game
      // agree again.
      EXPECT_EQ(saved(), PlayerModel::instance()->gold);
    }
  }
}

TEST_F(KORewardsTest, AWeaponIsForAVideoAndASmallGiftForNone) {
  WeaponModel::instance()->DO_NOT_USE_BuyAllWeapon(false);
  // One knock-out before the Egg's count of 3, so the Egg is on offer.
  model->KOCount = 2;
  model->SetupNextKOReward();
  // The first round closes the panel, which gives three coins and leaves the Egg on offer. The
  // second takes the Egg for a video, and the coins stay at 3, not 6.
  for (const bool watches : {false, true}) {  // who declines it is offered it again
    ASSERT_EQ(model->CurrentKORewardType, KORewardType::Weapon);
    model->OpenKORewardsPanel();
    World::RunFor(1);
    (watches ? Panel()->weaponCollectButton : Panel()->closeButton)->Click();
    World::RunFor(1);
    EXPECT_EQ(WeaponModel::instance()->HasWeapon(WeaponID::Egg), watches);
    EXPECT_EQ(Coins(), 3u) << "only for the first time";
  }
  EXPECT_EQ(model->CurrentKORewardType, KORewardType::Random) << "he has knocked nobody out since";
  // The count has gone from 2 to 3 without a reported knock-out, so the ladder has moved past the
  // Egg.
  EXPECT_EQ(model->KOCount, 3);
}

TEST_F(KORewardsTest, TheVipPassNeedsNoVideo) {
  model->OpenKORewardsPanel();
  World::RunFor(1);
  // The pass arrives while the panel is open, and the buttons are checked without a frame in
  // between. No time is left for a video to load either.
  VipPassModel::instance()->UpdateVipDates(DateTime::UtcNow(), DateTime::UtcNow() + TimeSpan::FromDays(1));
  EXPECT_FALSE(Panel()->noVideoCollectButton->object->IsActive());
  Panel()->videoCollectButton->Click();
  EXPECT_EQ(Panel()->videoCollectButtonSprite->SpriteName(), "vipCollectButton");
  World::RunFor(1);
  EXPECT_EQ(Coins(), 6u);
}

TEST_F(KORewardsTest, TheBarFillsAsTheBossWeakens) {
  const auto bar = World::FindFirst<KORewardsBar>();
  const auto boss = BossController::instance()->GetLocalBoss();
  // At full health the bar keeps a width of 5 and does not shrink to nothing.
  EXPECT_EQ(bar->fillBar->dimensions.x, 5);
  boss->SetHP(boss->MAX_HP / 4);
  World::RunFrame();
  // The whole bar is 470 wide: with three quarters of the health gone, 0.75 * 470 = 352.5.
  EXPECT_NEAR(bar->fillBar->dimensions.x, 352.5f, 2);  // he heals a little
  const auto battle = BossBattleController::instance();
  // The battle starts with twice the health he has now, so half counts as lost: 235.
  battle->BossBattleStartedDelegate(boss->CurrentHP() * 2);
  battle->BossBattleUpdateDelegate(50, 7.5f);
  World::RunFrame();
  EXPECT_NEAR(bar->fillBar->dimensions.x, 235, 2);
  // 7.5 seconds are shown as seconds and hundredths.
  EXPECT_EQ(bar->timerText->text, "07:50");
  EXPECT_TRUE(bar->timerContainer->IsActive());
  BossController::instance()->ResetAllBosses();
  World::RunFrame();
  EXPECT_TRUE(bar->timerContainer->IsActive()) << "the battle goes on";
}

TEST_F(KORewardsTest, TheBarFillsFromTheFirstBlowAtACrownBoss) {
  const auto bar = World::FindFirst<KORewardsBar>();
  CrownBossController::instance()->StartCrownBossBattle();
  const auto boss = BossController::instance()->GetLocalBoss();
  // Measured against the health he had at the start of this battle: a quarter lost gives 0.25 *
  // 470 = 117.5.
  boss->SetHP(boss->CurrentHP() * 0.75f);
  World::RunFrame();
  EXPECT_NEAR(bar->fillBar->dimensions.x, 117.5f, 2);
}

TEST_F(KORewardsTest, AFallenBossWhoIsMadeAnewDropsNoMoreCoins) {
  const auto bosses = BossController::instance();
  bosses->GetLocalBoss()->KillBoss(true);
  World::RunFor(1);
  // Counted after a second, when the coins of the knock-out itself are on the stage. The resets
  // that follow must add none, and he must stay dead.
  const size_t coins = Coins();
  EXPECT_GT(coins, 0u);
  for (int i = 0; i < 3; ++i) bosses->ResetAllBosses();
  World::RunFor(1);
  EXPECT_TRUE(bosses->GetLocalBoss()->IsDead());
  EXPECT_EQ(Coins(), coins);
}

// A finisher hides it in the moment of the knock-out.
TEST_F(KORewardsTest, AHiddenBarStopsFlashing) {
  const auto bar = World::FindFirst<KORewardsBar>();
  BossController::instance()->GetLocalBoss()->KillBoss(true);
  World::RunFor(0.1f);
  EXPECT_GT(bar->iconFlash->color.a, 0.5f);
  // Hidden and shown again in the middle of the flash. The icon must not be left standing at the
  // brightness it had then.
  for (const bool isShown : {false, true}) bar->object->SetActive(isShown);
  World::RunFor(1);
  EXPECT_EQ(bar->iconFlash->color.a, 0);
}

TEST_F(KORewardsTest, TheBarStaysWithTheOwnBossWhenAnotherPlayerComesAndGoes) {
  const auto bar = World::FindFirst<KORewardsBar>();
  const auto bosses = BossController::instance();
  const std::string own = bar->bossNameText->text;
  // A boss with another ID than the player's own would bring another name, so a bar that followed
  // the newcomer would give itself away.
  bosses->SpawnBoss(BossID::CarloPunk, "bob42", Vec3(3, 0, 0), BossScript::DEFAULT_MAX_HP, 0);
  World::RunFrame();
  EXPECT_EQ(bar->bossNameText->text, own);
  bosses->RemoveBoss("bob42");
  World::RunFor(0.1f);
  // When the other boss goes, the bar must neither vanish nor lose its name.
  EXPECT_TRUE(bar->bar->IsActive());
  EXPECT_EQ(bar->bossNameText->text, own);
}

}  // namespace
