/*
 * Drops coins, diamonds, hearts and capsules on the stage and checks that the player is credited
 * once for each, whether it is tapped, collects itself, is paid out in bulk or is caught by a
 * pause or by quitting. The fixture starts the game afresh and notes the balances, and the tests
 * compare against these after moving the world's clock on. Payment usually follows a flight to the
 * counter, so time has to pass between a drop and its check. The saved balances are examined apart
 * from the live ones, because they already include what still lies about.
 */
#include <gtest/gtest.h>

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "core/StartGame.h"
#include "platform/sound/SoundSource.h"
#include "stages/framework/DroppedItem.h"
#include "stages/framework/StageController.h"
#include "ui/HUD.h"
#include "weapons/framework/WeaponModel.h"
#include "weapons/framework/WeaponWorkshop.h"

namespace {

// The whole game, just started.
class DroppedItemTest : public testing::Test {
 protected:
  void SetUp() override {
    StartGame();
    stages = StageController::instance();
    player = PlayerModel::instance();
    // High enough for capsules: at level 1 DropGotchaBall leaves none on the stage, as the last
    // test shows.
    player->level = 9;
    gold = player->gold;
    diamonds = player->diamonds;
    hearts = player->hearts;
  }

  template <class Item>
  Ref<Item> Drop(const Ref<SceneObject>& prefab) {
    // The last item found is taken for the one just dropped, which relies on FindAll listing newer
    // objects after older ones. The prefab must carry an Item, since back() needs a list that
    // isn't empty.
    stages->DropItem(prefab, 1, Vec2(0));
    return World::FindAll<Item>().back();
  }
  Ref<DroppedCoin> DropCoin() { return Drop<DroppedCoin>(stages->coinPrefab); }
  int Earned() const { return player->gold - gold; }

  Ref<StageController> stages;
  Ref<PlayerModel> player;
  int gold = 0, diamonds = 0, hearts = 0;
};

TEST_F(DroppedItemTest, DropsTwentyAndCreditsTheRestAtOnce) {
  // No more than 20 coins are laid out. Of 25, DropCoins returns 5 as the surplus and credits them
  // at once, so Earned() is 5 before PayAll and 25 after it.
  for (const auto& [coins, surplus] : {std::pair{20, 0}, {25, 5}}) {
    gold = player->gold;
    EXPECT_EQ(stages->DropCoins(coins, Vec2(0)), surplus);
    EXPECT_EQ(Earned(), surplus);
    // Coins come out one after another, so all twenty need this time to appear before they are
    // counted.
    World::RunFor(2.5f);
    EXPECT_EQ(World::FindAll<DroppedCoin>().size(), 20u);
    DroppedItem::PayAll();
    World::RunFrame();
    EXPECT_EQ(Earned(), coins);
    EXPECT_FALSE(World::FindFirst<DroppedCoin>());
  }
}

TEST_F(DroppedItemTest, FallsOutOfABossWhoIsHitOrKnockedOut) {
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  boss->AttackBoss(1, 0, WoundID::None, WeaponID::None, boss->head, 3, BossActionStateID::Ouch);
  World::RunFor(1);
  EXPECT_EQ(World::FindAll<DroppedCoin>().size(), 3u);
  boss->KillBoss(true);
  World::RunFor(2);
  // The three from the blow still lie there, since coins wait far longer than these three seconds
  // before they collect themselves. The knockout has to add at least eight.
  EXPECT_GE(World::FindAll<DroppedCoin>().size(), 3u + 8);
}

TEST_F(DroppedItemTest, AHeapOfThemRingsUpwardsAndNotTooFast) {
  World::RunFor(1);
  stages->DropCoins(20, Vec2(0));
  std::vector<float> tune;
  std::set<int> known;
  for (int frame = 0; frame < 60; ++frame) {
    World::RunFrame();
    for (const Ref<SoundSource>& source : World::FindAll<SoundSource>()) {
      const bool isChime = source->IsPlaying() && source->clip->Name() == ToName(SoundEnum::Impact14);
      // A source is noted in the first frame in which it plays the chime, and insert() reports
      // true just that once, so a sound that lasts for many frames adds a single pitch. The order
      // of the conditions matters: an id must not be marked as known while its source is still
      // silent.
      if (isChime && known.insert(source->Id()).second) tune.push_back(source->pitch);
    }
  }
  EXPECT_GE(tune.size(), 4u);
  // Twenty coins land but at most nine chimes may start within the 60 frames, so landings close
  // together have to share one.
  EXPECT_LE(tune.size(), 9u);
  // With less_equal as the comparison, equal neighbours count as unsorted. The pitches 1.0, 1.1,
  // 1.1 would fail, so the tune must rise strictly.
  EXPECT_TRUE(std::ranges::is_sorted(tune, std::less_equal())) << "each is higher than the one before";
}

TEST_F(DroppedItemTest, ATapNearbySendsItToItsCounter) {
  const Ref<DroppedCoin> coin = DropCoin();
  World::RunFor(2);
  const Vec3 place = coin->object->Position();
  const auto tapAt = [&](const Vec3& point) {
    stages->TouchEventHandler(0, TouchType::Began, point);
    stages->TouchEventHandler(0, TouchType::Ended, point);
  };
  // A coin's collider turns into a trigger when it sets off, which makes this the sign of a coin
  // in flight.
  const auto flies = [&] { return coin->object->Get<Collider>()->isTrigger; };
  // The two taps enclose the reach of a finger. This one is 1.74 away and misses; the next is at
  // the root of 1 + 1.96, about 1.72, and hits, although it is off to the side and above.
  tapAt(place + Vec3(1.74f, 0, 0));
  EXPECT_FALSE(flies());
  tapAt(place + Vec3(1, 1.4f, 0));
  EXPECT_TRUE(flies());

  float flight = 0;
  // The reference turns false once the coin is gone, which ends the loop. The limit of 4 seconds
  // keeps a coin that doesn't arrive from hanging the test.
  for (; coin && flight < 4; flight += Clock::FrameTime()) World::RunFrame();
  EXPECT_FALSE(coin) << "it never arrived";
  EXPECT_GT(flight, 0.5f);
  EXPECT_EQ(Earned(), 1);
  World::RunFor(0.1f);
  // Shortly after the arrival the icon is still swollen, so this has to be looked at before it
  // shrinks back.
  EXPECT_GT(World::Find("Gold")->Child("goldIcon")->LocalScale().x, 1);
}

TEST_F(DroppedItemTest, ArrivesWhileTheDisplayIsHidden) {
  const Ref<DroppedCoin> coin = DropCoin();
  World::RunFor(1);
  // The counter that the coin flies to is hidden here, and the payment must not depend on it.
  HUD::instance()->HideHUD();
  coin->ItemCollecting();
  World::RunFor(2.5f);
  EXPECT_FALSE(coin);
  EXPECT_EQ(Earned(), 1);
}

TEST_F(DroppedItemTest, CollectsItselfAfterAWhile) {
  const Ref<DroppedCoin> coin = DropCoin();
  World::RunFor(9.9f);
  ASSERT_TRUE(coin);
  EXPECT_FALSE(coin->object->Get<Collider>()->isTrigger);
  // The coin sets off by itself at some time after 9.9 seconds, and by 15.1 it has to have arrived
  // and been paid.
  World::RunFor(5.2f);
  EXPECT_FALSE(coin);
  EXPECT_EQ(Earned(), 1);
}

TEST_F(DroppedItemTest, EachIsPaidOnce) {
  const WeaponPartID part = WeaponPartID::Wood;
  const Ref<WeaponWorkshop> workshop = WeaponWorkshop::instance();
  const int parts = workshop->GetWeaponPartCount(part);
  stages->DropGotchaBall(Vec2(0), part);
  const std::vector<Ref<DroppedItem>> items{DropCoin(), Drop<DroppedDiamond>(stages->diamondPrefab),
                                            Drop<DroppedHeart>(stages->heartPrefab),
                                            World::FindFirst<GotchaBall>()};
  for (const auto& item : items) {  // all within one frame
    // ItemCollecting starts the flight and Collected pays at once, so each item has a flight
    // pending when it is paid. The bulk payments and a second Collected then follow in the same
    // frame, and none of them may pay again.
    item->ItemCollecting();
    item->Collected();
  }
  DroppedItem::CollectAllItemsNow();
  DroppedItem::PayAll();
  stages->PayAllDroppedItems();
  for (const auto& item : items) item->Collected();
  // Long enough for a flight begun above to end, so that a late second payment would show in the
  // counts.
  World::RunFor(6);
  EXPECT_EQ(Earned(), 1);
  EXPECT_EQ(player->diamonds - diamonds, 1);
  EXPECT_EQ(player->hearts - hearts, 1);
  EXPECT_EQ(workshop->GetWeaponPartCount(part) - parts, 1);
}

TEST_F(DroppedItemTest, NothingIsLostWhenTheGameStops) {
  for (const bool quits : {false, true}) {
    // The first round has already paid into the purse, so each round needs its own starting
    // balances.
    gold = player->gold;
    diamonds = player->diamonds;
    hearts = player->hearts;
    stages->DropCoins(20, Vec2(0));
    stages->DropDiamonds(8, Vec2(0), true);
    stages->DropHearts(3, Vec2(0), true);
    World::RunFor(0.45f);  // some lie about, the others are still to come
    // Sends off what lies near the first coin, so that the stop meets items in flight as well as
    // lying ones and those still to come.
    DroppedItem::TouchAll(World::FindFirst<DroppedCoin>()->object->Position());
    if (quits) {
      GameController::instance()->OnAppQuit();
    } else {
      World::SetPaused(true);
      World::SetPaused(false);
    }
    EXPECT_EQ(Earned(), 20);
    EXPECT_EQ(player->diamonds - diamonds, 8);
    EXPECT_EQ(player->hearts - hearts, 3);
    // What was pending at the stop must neither turn up later nor be paid a second time.
    World::RunFor(2);
    EXPECT_EQ(Earned(), 20);
    EXPECT_FALSE(World::FindFirst<DroppedItem>());
  }
}

// The game may be killed without a word.
TEST_F(DroppedItemTest, IsSavedAsHisWhileItLiesAbout) {
  // Reads what would be written to disk and not the live balances. A missing key counts as zero,
  // and the parts are summed over all kinds.
  const auto saved = [this] {
    const SaveDict purse = player->GetSaveDict(), weapons = WeaponModel::instance()->GetSaveDict();
    int parts = 0;
    for (const auto& [part, count] : weapons.GetValueOrEmpty<std::map<WeaponPartID, int>>("ownedWeaponParts"))
      parts += count;
    return std::array{purse.GetValueOrDefault("gold", 0), purse.GetValueOrDefault("diamonds", 0),
                      purse.GetValueOrDefault("hearts", 0), parts};
  };
  std::array expected = saved();
  stages->DropCoins(20, Vec2(0));
  stages->DropDiamonds(15, Vec2(0), true);
  stages->DropHearts(3, Vec2(0), true);
  stages->DropGotchaBall(Vec2(0), WeaponPartID::Wood);
  expected = {expected[0] + 20, expected[1] + 15, expected[2] + 3, expected[3] + 1};
  for (const float seconds : {0.45f, 7.0f}) {  // some are still to come; all lie about
    World::RunFor(seconds);
    EXPECT_EQ(saved(), expected);
    // The live count stays as it was while the saved one is already 15 higher: the save adds what
    // lies about without crediting it.
    EXPECT_EQ(player->diamonds, diamonds);
  }
  stages->PayAllDroppedItems();
  // Now the items are in the live balance, so the save must stop adding them on top.
  EXPECT_EQ(saved(), expected) << "once";
}

TEST_F(DroppedItemTest, ACapsuleOpensBeforeItsPartFlies) {
  const WeaponPartID part = WeaponPartID::Wood;
  const int parts = WeaponWorkshop::instance()->GetWeaponPartCount(part);
  stages->DropGotchaBall(Vec2(0), part);
  const Ref<GotchaBall> ball = World::FindFirst<GotchaBall>();
  World::RunFor(1);
  ball->ItemTouched(ball->object->Position());
  World::RunFor(1.6f);
  EXPECT_TRUE(ball->partSprite->object->IsActive());
  EXPECT_EQ(ball->partSprite->SpriteName(), "weaponPartWood");
  // The first touch just opens the capsule and shows the part. The count rises after the second
  // touch, when the part has flown off.
  EXPECT_EQ(WeaponWorkshop::instance()->GetWeaponPartCount(part), parts);
  ball->ItemTouched(ball->object->Position());
  World::RunFor(4);
  EXPECT_FALSE(ball);
  EXPECT_EQ(WeaponWorkshop::instance()->GetWeaponPartCount(part), parts + 1);

  player->level = 1;  // too early for parts
  stages->DropGotchaBall(Vec2(0), part);
  World::RunFrame();
  EXPECT_FALSE(World::FindFirst<GotchaBall>());
  // The count is still that of the first capsule: a part refused for the level isn't credited in
  // secret either.
  EXPECT_EQ(WeaponWorkshop::instance()->GetWeaponPartCount(part), parts + 1);
}

}  // namespace
