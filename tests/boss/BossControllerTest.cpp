/*
 * Tests the controller that keeps the bosses on the stage, one for each owner name. Bosses are
 * spawned for Ann, who is the player here, and for others, then looked up by owner, by place or by
 * distance. The tests cover how a boss is replaced, how a changed login name is followed, what
 * messages about other players may alter, and which texture folder each boss gets.
 */
#include <gmock/gmock.h>

#include "boss/BossLWFSprite.h"
#include "boss/LiveBoss.h"

namespace {

using BossControllerTest = LiveBoss;

TEST_F(BossControllerTest, ANewBossTakesTheOldOnesPlace) {
  const auto first = Spawn("Ann"), second = Spawn("Bob"), third = Spawn("Cid");
  const auto newFirst = Spawn("Ann");
  EXPECT_THAT(bosses->GetAllBosses(), testing::ElementsAre(newFirst, second, third));
  EXPECT_TRUE(first->object->IsEnding());
  // Bob's place outlives his boss: the next one for Bob comes back between Ann's and Cid's, not at
  // the end.
  bosses->RemoveBoss(second);
  const auto newSecond = Spawn("Bob");
  EXPECT_THAT(bosses->GetAllBosses(), testing::ElementsAre(newFirst, newSecond, third));
  // This boss is destroyed without telling the controller, which must still have dropped him a
  // frame later.
  World::Destroy(third->object);
  World::RunFrame();
  EXPECT_EQ(bosses->GetAllBosses().size(), 2);
  EXPECT_FALSE(bosses->GetBoss("Cid"));
  bosses->RemoveAllBosses();
  EXPECT_FALSE(bosses->GetClosestBoss(Vec3(0)));
}

// Fingers lie far before the stage, and each boss a little behind the one before.
TEST_F(BossControllerTest, TheClosestBossIsTheOneWhomThePlayerSeesThere) {
  const auto first = Spawn("Ann"), second = Spawn("Bob", {3, 0, 0.1f});
  // Depth has to be left out. For the finger at x 2.5 the squared distances in space would be
  // 10006.25 to Ann's boss and 10020.26 to Bob's, so Ann's would win though Bob's is only 0.5 away
  // on the screen.
  EXPECT_EQ(bosses->GetClosestBoss({0.5f, 0, -100}), first);
  EXPECT_EQ(bosses->GetClosestBoss({2.5f, 0, -100}), second);
}

TEST_F(BossControllerTest, FollowsHisOwnerToANewAccount) {
  account->loginName = "";
  const auto boss = Spawn("");
  account->loginName = "Ann";
  // The boss is still listed under the empty name, so Ann has none until UpdateLocalBossID moves
  // him to hers.
  EXPECT_FALSE(bosses->GetLocalBoss());
  bosses->UpdateLocalBossID();
  EXPECT_EQ(bosses->GetLocalBoss(), boss);
  EXPECT_EQ(boss->OwnerPlayerID(), "Ann");
  EXPECT_FALSE(bosses->GetBoss(""));
}

TEST_F(BossControllerTest, AMessageInThePlayersNameLeavesHisBossAlone) {
  const auto mine = Spawn();
  const auto look = std::make_shared<BossInfo>(BossLook::Plain(BossID::Custom));
  EXPECT_FALSE(bosses->ShowOtherPlayersBoss("Ann", look, Vec3(1)));
  EXPECT_EQ(bosses->GetLocalBoss(), mine);
  EXPECT_NE(mine->CurrentBossInfo(), look);
  const auto his = bosses->ShowOtherPlayersBoss("Bob", look, Vec3(1));
  EXPECT_TRUE(his);
  EXPECT_EQ(bosses->GetBoss("Bob"), his);
  // Another player's look must not be remembered as the last one this player used.
  EXPECT_NE(looks->lastBossInfo, look);
}

TEST_F(BossControllerTest, AHalfHeadKeepsItsFace) {
  const auto sheet = [](const Ref<SceneObject>& face) {
    return face->GetBelow<MeshRenderer>()->OwnMaterial()->MainTexture();
  };
  for (const char* owner : {"Ann", "Bob"}) {
    const auto boss = Spawn(owner);
    World::RunFor(0.2f);
    boss->head->CutOffHead(true, 1);
    World::RunFor(0.2f);
    EXPECT_EQ(sheet(boss->head->halfHeadGO), sheet(boss->bossLWFSprite->object)) << owner;
  }
}

TEST_F(BossControllerTest, NoTwoLiveBossesShareASheet) {
  const auto folderOf = [&](const char* owner) {
    return Spawn(owner)->bossLWFSprite->animationTextureFolder;
  };
  const std::string own = folderOf("Ann"), bob = folderOf("Bob"), cid = folderOf("Cid"),
                    dan = folderOf("Dan");
  EXPECT_EQ((std::set<std::string>{own, bob, cid, dan}.size()), 4);
  // A new boss for the same owner gets the same folder again, and a folder given up by Cid goes to
  // the next newcomer.
  EXPECT_EQ(folderOf("Bob"), bob);
  bosses->RemoveBoss("Cid");
  EXPECT_EQ(folderOf("Eve"), cid);
}

TEST_F(BossControllerTest, ALookThatIsNoLongerInTheTableStillComes) {
  // No row has the ID 999. A finished look is used as it is, while the bare ID falls back to
  // DozOffice. A bare Custom spawns nobody.
  const auto gone = std::make_shared<BossInfo>(BossLook::Plain(static_cast<BossID>(999)));
  EXPECT_EQ(bosses->SpawnBoss(gone, "Ann", Vec3(0), 200, 0, true)->CurrentBossInfo(), gone);
  const auto other = bosses->SpawnBoss(static_cast<BossID>(999), "Ann", Vec3(0), 200, 0);
  EXPECT_EQ(other->CurrentBossInfo()->bossID, BossID::DozOffice);
  EXPECT_FALSE(bosses->SpawnBoss(BossID::Custom, "Ann", Vec3(0), 200, 0));
}

TEST_F(BossControllerTest, ARespawnedBossKeepsHisHealthAndTime) {
  const auto boss = Spawn();
  boss->SetCrownBoss(true);
  boss->KillBoss(false);
  // He has been dead for 6 seconds when he is replaced and for 12.4 at the end. The new boss must
  // go on from the 6 instead of starting afresh.
  World::RunFor(6);
  bosses->ResetAllBosses();
  const auto fresh = bosses->GetLocalBoss();
  EXPECT_NE(fresh, boss);
  EXPECT_TRUE(fresh->IsDead());
  EXPECT_TRUE(fresh->IsCrownBoss());
  fresh->SetCrownBoss(false);
  World::RunFor(6.4f);
  EXPECT_FALSE(fresh->IsDead());
}

}  // namespace
