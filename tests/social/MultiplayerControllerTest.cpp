/*
 * Puts the player anna1 into a room with scripted guests and checks that bosses, fingers, weapons
 * and invitations behave, also when connections fail or messages make no sense. Messages reach the
 * game in two ways: Say uses the message connection and is followed by Hear, whereas SendDatagram
 * uses the relay, and the test waits for its effect. What the game sends is read back with Sent,
 * talk.Seen and relay.Receive. Most tests begin with BobJoins, because the game listens only to
 * those who are in the room. Where the server has to answer differently, talk.Acknowledge is set
 * before the step that asks.
 */
#include <gtest/gtest.h>

#include <numeric>

#include "boss/BodyPartKinds.h"
#include "boss/BossInfo.h"
#include "boss/BossModel.h"
#include "boss/BossSpecialScripts.h"
#include "boss_behaviour/FinisherController.h"
#include "core/DraggableObject.h"
#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "core/TouchableObject.h"
#include "progression/CrownBossController.h"
#include "social/OnlineGame.h"
#include "social/Party.h"
#include "social/TouchSimulator.h"
#include "social/panels/FriendsPartyListItemScript.h"
#include "stages/framework/BossBattleController.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "stages/map/MapController.h"
#include "ui/framework/AlertPanelScript.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponEnums.h"
#include "weapons/framework/WeaponScript.h"

namespace {
class Rooms : public OnlineGame {
 protected:
  void SetUp() override {
    OnlineGame::SetUp();
    // The connection must stand before a room can be entered. Each test therefore begins in the
    // room, with Bob still outside.
    ASSERT_TRUE(Connect());
    ASSERT_TRUE(EnterFriendlyRoom());
  }
  // Bob's boss is looked up anew at each call, because he can be exchanged or removed during a
  // test. The result is null while he has none.
  static Ref<BossScript> BobsBoss() { return BossController::instance()->GetBoss("bob42"); }
  // The ID is the same in each touch, so that a beginning, its moves and its end belong to one
  // finger.
  static Json Touch(float x, float y) { return {{"x", x}, {"y", y}, {"ID", 12.5}, {"index", 0}}; }
  static size_t WeaponsInPlay() { return World::FindAll<WeaponScript>().size(); }

  // Puts Bob's finger on the stage. It is moved by the quick way, which keeps the order of what it brings.
  Ref<TouchSimulator> BobTouches(float x, float y) {
    // Waits until the relay has heard from the game, so that the quick way is open before the
    // finger goes down. If that or the delivery fails the result is null, and callers assert on
    // it.
    if (!RunUntil([&] { return !relay.Receive().empty(); })) return nullptr;
    Say("bob42", "touch_began", Touch(x, y));
    return Hear() ? World::FindFirst<TouchSimulator>() : nullptr;
  }
  // The type and the addressee are free, so that a test can also send by this way what does not
  // belong there. Nothing waits for the arrival; the caller has to run until the effect shows.
  void SendDatagram(const char* type, const Json& data, const std::string& to = ROOM) {
    relay.Send(CompactText({{"to", to},
                            {"type", type},
                            {"timestamp", "2026-03-05T14:03:09Z"},
                            {"from", "bob42"},
                            {"room", ROOM},
                            {"data", data}}));
  }
};
}  // namespace

TEST_F(Rooms, ANewcomerIsToldOfThePlayerAndStandsOnHisStage) {
  ASSERT_TRUE(RunUntil([&] { return !Sent("init_player").is_null(); }));
  // The record travels as text inside the message, so it has to be parsed a second time.
  const Json record = Json::parse(Sent("init_player")["data"].get<std::string>());
  EXPECT_EQ(record["BossID"], "Custom");
  EXPECT_TRUE(record["boss_trophies"].is_string());
  // A boss who stands is described by his hp and one who lies by his reviveTime, so a living boss
  // must not carry the latter.
  EXPECT_TRUE(record.contains("hp") && !record.contains("reviveTime"));

  ASSERT_TRUE(BobJoins());
  // On entering, the player's record went out before Bob was there. It has to be sent again, this
  // time to him.
  ASSERT_TRUE(RunUntil([&] { return Sent("init_player")["to"] == "bob42"; }));
  ASSERT_TRUE(BobsBoss());
  EXPECT_EQ(BobsBoss()->CurrentHP(), 120);
  // With two players the factor is 0.65, and it must be back at 1 when Bob has left.
  EXPECT_FLOAT_EQ(GameController::instance()->GetMultiplayerNerfAmount(), 0.65f);
  EXPECT_TRUE(Party::instance()->IsFriendInParty("bob42"));

  // Told to everybody, his record changes only his things.
  Json later = Record();
  // An hp of 5 in a record for the whole room must not touch the 120 of the boss who already
  // stands there.
  later["hp"] = 5;
  Say("bob42", "init_player", CompactText(later));
  ASSERT_TRUE(Hear());
  EXPECT_EQ(BobsBoss()->CurrentHP(), 120);

  Say("bob42", "leave_room");
  ASSERT_TRUE(Hear());
  World::RunFrame();
  EXPECT_FALSE(BobsBoss());
  EXPECT_EQ(GameController::instance()->GetMultiplayerNerfAmount(), 1);
  EXPECT_FALSE(Party::instance()->IsFriendInParty("bob42"));
}

TEST_F(Rooms, BossesStandSideBySide) {
  ASSERT_TRUE(BobJoins());
  // The bosses have to stand both after joining and after a reset, which places them anew. Four
  // seconds let them come to rest or fall over.
  for (const bool isReset : {false, true}) {
    if (isReset) BossController::instance()->ResetAllBosses();
    World::RunFor(4);
    // A boss stands when his head is more than half a unit above his body; lying, both are at
    // about the same height.
    for (const auto& boss : BossController::instance()->GetAllBosses())
      EXPECT_GT(boss->head->object->Position().y, boss->body->object->Position().y + 0.5f)
          << boss->OwnerPlayerID() << " lies";
  }
}

// So that a shot beside one of them is beside him on the other screens, too.
TEST_F(Rooms, BossesStandInTheOrderInWhichTheirPlayersCame) {
  const auto place = [](const char* owner) {
    return BossController::instance()->GetBoss(owner)->body->object->Position().x;
  };
  // The player leaves the room he has opened, so that he can come back as a guest.
  rooms->LeaveRoom(nullptr);
  ASSERT_TRUE(RunUntil([&] { return !hub->IsInRoom(ROOM); }));
  talk.Acknowledge([](const std::string& event, const Json& request) {
    Json answer = Answer(event, request);
    // The order of the users in the answer is the order in which they came. Swapping the two makes
    // Bob the first, so he stands at 0 and the player's boss at 3.
    if (event == "joinRoom") std::swap(answer[1]["data"]["users"][0], answer[1]["data"]["users"][1]);
    return answer;
  });
  rooms->JoinFriendlyRoom(ROOM, nullptr);
  ASSERT_TRUE(RunUntil([&] { return hub->IsInRoom(ROOM) && rooms->isInRoom(); }));
  ASSERT_TRUE(BobJoins());
  World::RunFor(1);
  EXPECT_NEAR(place("anna1"), 3, 0.5f);
  EXPECT_NEAR(place("bob42"), 0, 0.5f);

  // The film of the heal needs the boss in the middle, so he leaves his place at 3 for it.
  BossController::instance()->GetLocalBoss()->PerformBossFinisherHeal({0, 1, 0}, 1);
  World::RunFor(1.5f);
  EXPECT_NEAR(place("anna1"), 0, 0.1f) << "a film is in the middle";

  Say("bob42", "leave_room");
  ASSERT_TRUE(Hear());
  // Bob is gone and the order has only one name left, so the reset puts the player's boss at 0.
  BossController::instance()->ResetAllBosses();
  EXPECT_NEAR(place("anna1"), 0, 0.5f);
}

TEST_F(Rooms, AGuestsBossIsInTheMiddleAgainWhenHeLeaves) {
  const auto own = BossController::instance()->GetLocalBoss()->body->object;
  // The line is set directly, without a guest, to bring the player's boss to the second place at
  // 3.
  BossController::instance()->LineUp({"bob42", "anna1"});
  EXPECT_NEAR(own->Position().x, 3, 0.5f);
  rooms->LeaveRoom(nullptr);
  EXPECT_NEAR(own->Position().x, 0, 0.5f);
  // He now stands at 3 by his own movement and not by the order of a room. Leaving once more, with
  // no room left, must not pull him to the middle.
  own->Move({3, 0, 0});
  rooms->LeaveRoom(nullptr);  // as after each room that could not be joined
  EXPECT_NEAR(own->Position().x, 3, 0.5f) << "alone, he stays where he is";
}

TEST_F(Rooms, NobodyTakesThePlaceOfABossWhosePlayerIsAwaited) {
  ASSERT_TRUE(BobJoins());
  // Bob's connection is lost but his boss stays for a while, so Cleo's boss must be given another
  // place than his.
  Say("bob42", "disconnected_from_room");
  Say("cleo5", "join_room");
  Say("cleo5", "init_player", CompactText(Record()), ROOM, "anna1");
  ASSERT_TRUE(Hear());
  World::RunFor(1);
  const float cleos = BossController::instance()->GetBoss("cleo5")->body->object->Position().x;
  // The distance is taken without its sign, because it does not matter who stands on which side.
  EXPECT_GT(std::abs(BobsBoss()->body->object->Position().x - cleos), 1.5f);
}

TEST_F(Rooms, ABossWhoIsDressedAnewIsNoFrogAnyMore) {
  ASSERT_TRUE(BobJoins());
  // The change to a frog puts another kind of script in place. A new look must bring back an
  // ordinary boss and not just paint the frog.
  BossController::instance()->ChangeBoss(BobsBoss(), BossSpecialType::FROG, Vec3(0));
  Say("bob42", "cust_boss", CompactText(Record()));
  ASSERT_TRUE(Hear());
  World::RunFor(1.5f);
  EXPECT_FALSE(BobsBoss().As<BossFrogScript>());
}

TEST_F(Rooms, ABossWhoLiesWakesUpWhenHisOwnerSaysSo) {
  Json record = Record();
  // Without hp and with a reviveTime of 2 the boss arrives lying. After one second he still lies,
  // and after three he stands, though no boss_revive was sent.
  record.erase("hp");
  record["reviveTime"] = 2;
  ASSERT_TRUE(BobJoins(record));
  EXPECT_TRUE(BobsBoss()->IsDead());
  World::RunFor(1);
  EXPECT_TRUE(BobsBoss()->IsDead());
  World::RunFor(2);
  EXPECT_FALSE(BobsBoss()->IsDead());
}

TEST_F(Rooms, AKnockOutIsAnnouncedOnce) {
  ASSERT_TRUE(BobJoins());
  // Counts the knock-outs which the game itself has sent, over the whole test. The numbers below
  // therefore include the earlier ones.
  const auto announced = [&] {
    return std::ranges::count_if(talk.Seen(),
                                 [](const auto& event) { return event.argument["type"] == "boss_death"; });
  };
  Say("bob42", "boss_death", {{"owner", "anna1"}});
  // The same knock-out is told twice. The player's boss falls, but what came from Bob must not be
  // sent out again, so the first one announced is that of Bob's boss.
  Say("bob42", "boss_death", {{"owner", "anna1"}});
  ASSERT_TRUE(Hear());
  EXPECT_TRUE(BossController::instance()->GetLocalBoss()->IsDead());
  BossController::instance()->KillBoss("bob42");
  ASSERT_TRUE(RunUntil([&] { return announced() == 1; }));
  EXPECT_EQ(Sent("boss_death")["data"]["owner"], "bob42");

  Say("bob42", "boss_revive");
  ASSERT_TRUE(Hear());
  EXPECT_FALSE(BobsBoss()->IsDead());

  // Another boss can fall as well.
  BossController::instance()->KillBoss("anna1");
  ASSERT_TRUE(RunUntil([&] { return announced() == 2; }));
  // The new boss has not fallen yet, so his knock-out counts as another one although the owner is
  // the same.
  BossController::instance()->SpawnBoss(BossID::DozOffice, "anna1", Vec3(0), 200, 0);
  BossController::instance()->KillBoss("anna1");
  EXPECT_TRUE(RunUntil([&] { return announced() == 3; }));
}

TEST_F(Rooms, NobodyElseWinsThePlayersFights) {
  ASSERT_TRUE(BobJoins());
  CrownBossController::instance()->StartCrownBossBattle();
  World::RunFor(1);
  // During the crown battle a message from Bob can knock out his own boss but not the player's,
  // who has to be beaten here.
  for (const char* owner : {"anna1", "bob42"}) {
    Say("bob42", "boss_death", {{"owner", owner}});
    ASSERT_TRUE(Hear());
    EXPECT_EQ(BossController::instance()->GetBoss(owner)->IsDead(), owner == std::string("bob42"));
  }
}

TEST_F(Rooms, AnothersFingersUseHisWeapon) {
  ASSERT_TRUE(BobJoins());
  Say("bob42", "equip_weapon", {{"WeaponID", ToInt(WeaponID::Tomato)}, {"WeaponLV", 77}});
  ASSERT_TRUE(Hear());
  // Counted after the weapon has been equipped, so that only what the finger throws makes the
  // difference.
  const size_t before = WeaponsInPlay();
  const auto finger = BobTouches(-4, 2);
  ASSERT_TRUE(finger);
  SendDatagram("touch_moved", Touch(3, 2));
  // The move and the end travel by different ways, which keep no common order. The finger must
  // have arrived before the end is sent, or it could be lifted at its old place.
  ASSERT_TRUE(RunUntil([&] { return finger->object->Position().x > 2.9f; }));
  Say("bob42", "touch_ended", Touch(3, 2));
  ASSERT_TRUE(Hear());
  EXPECT_FALSE(finger->object->IsActive());
  EXPECT_GT(WeaponsInPlay(), before) << "he throws when he lets go";
}

TEST_F(Rooms, AnothersShotsHitTheBossHeAimsAt) {
  ASSERT_TRUE(BobJoins());
  Say("bob42", "equip_weapon", {{"WeaponID", ToInt(WeaponID::FPS)}, {"WeaponLV", 1}});
  World::RunFor(1);
  const auto own = BossController::instance()->GetLocalBoss();
  const Vec3 ownHead = own->head->object->Position();
  const float ownHP = own->CurrentHP(), bobsHP = BobsBoss()->CurrentHP();
  Json touch = Touch(ownHead.x, ownHead.y);  // where Bob's own boss stands on Bob's screen
  // No owner stands between the slashes, so the sender's own boss is meant. The coordinates fit
  // the player's boss on this screen, and the shot has to follow the name and not the place.
  touch["touchedObj"] = "boss//head";
  Say("bob42", "touch_began", touch);
  ASSERT_TRUE(Hear());
  World::RunFor(1);
  EXPECT_LT(BobsBoss()->CurrentHP(), bobsHP);
  EXPECT_GE(own->CurrentHP(), ownHP);
}

TEST_F(Rooms, AnothersFingerIsBesideTheBossWhomHeMeans) {
  ASSERT_TRUE(BobJoins());
  Say("bob42", "equip_weapon", {{"WeaponID", ToInt(WeaponID::Chainsaw)}, {"WeaponLV", 0}});
  World::RunFor(1);
  const Vec3 own = BossController::instance()->GetLocalBoss()->body->object->Position();
  // The finger is 2 to the left of the boss on Bob's screen, where that boss has got 4 further to
  // the right. If he is at 0 here, Bob sends 2 for the finger and 4 for the boss, and the weapon
  // must appear at -2.
  Json touch = Touch(own.x + 4 - 2, own.y);
  touch["besideBoss"] = "anna1";
  touch["bossX"] = own.x + 4;  // where he has got to on Bob's screen
  touch["bossY"] = own.y;
  Say("bob42", "touch_began", touch);
  ASSERT_TRUE(Hear());
  const auto weapons = World::FindAll<WeaponScript>();
  EXPECT_TRUE(std::ranges::any_of(weapons, [&](const auto& saw) {
    return saw->weaponID == WeaponID::Chainsaw && std::abs(saw->object->Position().x - (own.x - 2)) < 0.1f;
  }));
}

TEST_F(Rooms, ABossWhomAnotherTakesIsNotTornAway) {
  ASSERT_TRUE(BobJoins());
  World::RunFor(2);
  const Ref<SceneObject> head = BobsBoss()->head->object;
  const float place = head->Position().x;
  // Bob holds the head 4 to the left of where it is on this screen. A jump would tear the boss, so
  // after a tenth of a second the head may have moved by 0.7 at most.
  Json touch = Touch(place - 4, head->Position().y);  // where Bob sees him
  touch["touchedObj"] = "boss//head";
  Say("bob42", "touch_began", touch);
  ASSERT_TRUE(Hear());
  World::RunFor(0.1f);
  EXPECT_NEAR(head->Position().x, place, 0.7f);
  World::RunFor(3);
  EXPECT_NEAR(head->Position().x, place - 4, 1) << "held, he comes to where Bob holds him";
}

TEST_F(Rooms, WhoLeavesLetsGoOfTheBoss) {
  ASSERT_TRUE(BobJoins());
  World::RunFor(2);
  const auto head = BossController::instance()->GetLocalBoss()->head->object;
  Json touch = Touch(head->Position().x, head->Position().y);
  touch["touchedObj"] = "boss/anna1/head";
  Say("bob42", "touch_began", touch);
  ASSERT_TRUE(Hear());
  EXPECT_TRUE(head->Get<DraggableObject>()->isBeingDragged);
  // No touch_ended comes from Bob, so leaving the room has to end the drag. Otherwise the boss
  // would hang on a finger that is gone.
  Say("bob42", "leave_room");
  ASSERT_TRUE(Hear());
  EXPECT_FALSE(head->Get<DraggableObject>()->isBeingDragged);
}

// Only who is alone with his boss sees one, but others may come meanwhile.
TEST_F(Rooms, AFilmIsNobodyElses) {
  const auto film = FinisherController::instance();
  const auto own = BossController::instance()->GetLocalBoss();
  own->KillBossNoReward(true);
  film->PerformFinisherSequence(own, false);
  World::RunFor(1);
  ASSERT_TRUE(BobJoins());
  const size_t before = WeaponsInPlay();
  // Bob's touches and his revival arrive in the middle of the film. None of them may bring a
  // weapon, wake the player's boss or end the film.
  for (const char* type : {"touch_began", "touch_ended"}) Say("bob42", type, Touch(-4, 2));
  Say("bob42", "boss_revive");
  ASSERT_TRUE(Hear());
  World::RunFor(0.5f);
  EXPECT_TRUE(film->isDoingFinisherSequence() && own->IsDead());
  // Bob is already in the room, but his boss is held back until the film is over and appears after
  // the stage has been loaded.
  EXPECT_FALSE(BobsBoss());
  EXPECT_EQ(WeaponsInPlay(), before);

  StageController::instance()->LoadStage(StageID::Stage2, nullptr);  // as when he joins somebody
  EXPECT_FALSE(film->isDoingFinisherSequence());
  World::RunFor(1);
  EXPECT_TRUE(BobsBoss());
}

TEST_F(Rooms, TheOthersHearOfThePlayersFingers) {
  const Ref<SceneObject> head = BossController::instance()->GetLocalBoss()->head->object;
  // Touches go in by the stage's delegate, where the player's own fingers arrive. The frame gives
  // the game the chance to send each one.
  const auto move = [&](TouchType type, float x) {
    StageController::instance()->stageTouchedDelegate(head->Get<TouchableObject>(), 0, type, {x, 1, 0});
    World::RunFrame();
  };
  // Moves are counted at the relay, so it must have heard from the game before the finger starts.
  ASSERT_TRUE(RunUntil([&] { return !relay.Receive().empty(); }));
  move(TouchType::Began, 0);
  // Sixty frames bring sixty moves, of which only 7 to 11 may go out.
  for (int frame = 0; frame < 60; ++frame) move(TouchType::Moved, 0.01f * static_cast<float>(frame));
  move(TouchType::Ended, 1);
  ASSERT_TRUE(RunUntil([&] { return !Sent("touch_ended").is_null(); }));
  EXPECT_EQ(Sent("touch_began")["data"]["touchedObj"], "boss/anna1/head");
  // The common ID tells the others that the end belongs to this beginning.
  EXPECT_EQ(Sent("touch_ended")["data"]["ID"], Sent("touch_began")["data"]["ID"]);
  const auto datagrams = relay.Receive();
  const auto moves =
      std::ranges::count_if(datagrams, [](const auto& d) { return d.find("touch_moved") != d.npos; });
  EXPECT_NEAR(static_cast<double>(moves), 9, 2) << "ten a second";

  // This finger touches nothing, so the message names the boss it is beside and says where he
  // stands. The others can then place the finger relative to him on their own screens.
  StageController::instance()->stageTouchedDelegate(nullptr, 1, TouchType::Began, {3, 1, 0});
  ASSERT_TRUE(RunUntil([&] { return Sent("touch_began")["data"].contains("besideBoss"); }));
  const Json beside = Sent("touch_began")["data"];
  EXPECT_EQ(beside["besideBoss"], "anna1");
  EXPECT_NEAR(beside["bossX"].get<float>(), head->Position().x, 1);
}

TEST_F(Rooms, TheOthersSeeWhoHasTakenHisBosssPlace) {
  // The crown boss takes the place of the player's boss without any choice of the player. The
  // others still have to be sent the new look.
  CrownBossController::instance()->StartCrownBossBattle();
  ASSERT_TRUE(RunUntil([&] { return !Sent("cust_boss").is_null(); }));
  EXPECT_EQ(Json::parse(Sent("cust_boss")["data"].get<std::string>())["HatID"], "CrownDoz");
}

TEST_F(Rooms, StrangersAndForgeriesChangeNothing) {
  ASSERT_TRUE(BobJoins());
  struct Case {
    const char *from, *type;
    Json data;
    const char* room;
  };
  const Json record = CompactText(Record());
  const Json kill{{"owner", "anna1"}};
  // The cases vary the sender and the room: somebody who is not in the room, Bob with another
  // room, and even the player's own name. After each there must still be two players, and the
  // player's boss must stand.
  for (const Case& forged : {Case{"eve99", "init_player", record, ROOM},
                             {"bob42", "init_player", record, "room8"},
                             {"", "init_player", record, ROOM},
                             {"eve99", "boss_death", kill, ROOM},
                             {"bob42", "boss_death", kill, "room8"},
                             {"anna1", "boss_death", kill, ROOM},
                             {"eve99", "touch_began", Touch(0, 0), ROOM},
                             {"eve99", "equip_weapon", {{"WeaponID", 1}}, ROOM}}) {
    Say(forged.from, forged.type, forged.data, forged.room);
    ASSERT_TRUE(Hear());
    EXPECT_EQ(GameController::instance()->playerCount, 2) << forged.from << " " << forged.type;
    EXPECT_FALSE(BossController::instance()->GetLocalBoss()->IsDead()) << forged.from << " " << forged.type;
  }
  // The stranger's touch shows in neither of the two checks above, so the finger is looked for
  // here.
  EXPECT_FALSE(World::FindFirst<TouchSimulator>());
}

TEST_F(Rooms, ADatagramMovesFingersAndNothingElse) {
  ASSERT_TRUE(BobJoins());
  const auto finger = BobTouches(-4, 2);
  ASSERT_TRUE(finger);
  SendDatagram("boss_death", {{"owner", "anna1"}});
  SendDatagram("friend_removed", nullptr, "anna1");
  // The move is sent last. The quick way keeps its order, so once the finger has arrived the two
  // datagrams before it have been delivered as well and have had no effect.
  SendDatagram("touch_moved", Touch(3, 2));
  ASSERT_TRUE(RunUntil([&] { return finger->object->Position().x > 2.9f; }));
  EXPECT_FALSE(BossController::instance()->GetLocalBoss()->IsDead());
  EXPECT_TRUE(friends->IsFriend("bob42"));
}

TEST_F(Rooms, ACrowdFindsNoRoom) {
  // Six newcomers and the player would make seven. Each sends all that a guest has to send, so
  // only the limit can keep them out.
  for (int i = 0; i < 6; ++i) {
    const std::string name = "crowd" + std::to_string(i);
    Say(name, "join_room");
    Say(name, "init_player", CompactText(Record()), ROOM, "anna1");
  }
  ASSERT_TRUE(Hear());
  EXPECT_EQ(GameController::instance()->playerCount, MultiplayerController::MAX_PLAYERS);
}

TEST_F(Rooms, NobodyGrowsByTurnsOfDeathAndRevival) {
  ASSERT_TRUE(BobJoins());
  // A hundred knock-outs of the same boss arrive at once. If each brought its full reward, the
  // level would climb far beyond 3.
  for (int i = 0; i < 100; ++i) {
    Say("bob42", "boss_death", {{"owner", "bob42"}});
    Say("bob42", "boss_revive");
  }
  ASSERT_TRUE(Hear());
  World::RunFor(1);
  EXPECT_LE(PlayerModel::instance()->level, 3);
}

TEST_F(Rooms, AFloodOfMessagesIsTakenInSmallPortions) {
  ASSERT_TRUE(BobJoins());
  std::vector<int> heardInFrame;
  std::string last;
  hub->OnNewMessageReceived.Subscribe(rooms, [&](BackgroundMessageInTypes, const Message& message) {
    if (message.Type != MessageTypes::DirectMessage) return;
    // The entry of the current frame must exist when a line is heard. That holds because messages
    // are kept back until the loop below adds a zero before each frame.
    ++heardInFrame.back();
    last = TextOf(Member(message.GetData(), "message"));
  });
  hub->SetShouldCacheMessages(true);
  for (int i = 1; i <= 300; ++i)
    Say("bob42", "direct_message", {{"message", std::to_string(i)}}, "", "anna1");
  // Cleo joins after the 300 lines, so the third player in the room shows that all of them have
  // arrived. The hub counts players even while it keeps messages back.
  Say("cleo5", "join_room");
  ASSERT_TRUE(RunUntil([&] { return hub->GetPlayerRoomCount(ROOM) == 3; })) << "all have arrived";
  hub->SetShouldCacheMessages(false);
  // Sixty frames of five lines would be room for all 300. Only 100 are heard, which takes 20
  // frames, and the last is "300": the oldest 200 were dropped.
  while (heardInFrame.size() < 60) {
    heardInFrame.push_back(0);
    World::RunFrame();
  }
  EXPECT_EQ(std::ranges::max(heardInFrame), 5);
  EXPECT_EQ(std::accumulate(heardInFrame.begin(), heardInFrame.end(), 0), 100);
  EXPECT_EQ(last, "300");
}

TEST_F(Rooms, ABossWhoChangesAllTheTimeIsPaintedNowAndThen) {
  ASSERT_TRUE(BobJoins());
  int paintings = 0;
  BobsBoss()->CurrentBossInfoSetDelegate.Subscribe(rooms, [&] { ++paintings; });
  Json look = Record();
  // Forty messages arrive, two for each change. The look may be painted twice at most, but the
  // last one must win: i is 19 at the end, which is odd, so the skin is White.
  for (int i = 0; i < 20; ++i) {
    look["SkinID"] = i % 2 ? "White" : "Dark";
    Say("bob42", "cust_boss", CompactText(look));
    Say("bob42", "init_player", CompactText(look));
  }
  ASSERT_TRUE(Hear());
  World::RunFor(1.5f);
  EXPECT_LE(paintings, 2);
  EXPECT_EQ(BobsBoss()->CurrentBossInfo()->skinID, SkinID::White);
}

TEST_F(Rooms, AMalformedMessageIsNoFaultOfTheGame) {
  ASSERT_TRUE(BobJoins());
  Say("bob42", "touch_began", {{"x", "far"}});  // an exception would fail the test
  // Pushed directly, because the time itself has to be unreadable. The game must still take
  // further messages afterwards.
  talk.Push("message", {{"type", "direct_message"},
                        {"from", "bob42"},
                        {"timestamp", "yesterday"},
                        {"data", {{"message", "Hi"}}}});
  EXPECT_TRUE(Hear());
}

TEST_F(Rooms, EndlessNamesAreCutOrDropped) {
  Json record = Record();
  // A boss's name of 9000 characters is cut to 100 and the boss still comes. A login name cannot
  // be cut without meaning somebody else, so the request below is dropped whole.
  record["BossName"] = std::string(9'000, 'W');
  ASSERT_TRUE(BobJoins(record));
  EXPECT_EQ(BobsBoss()->CurrentBossInfo()->bossName.size(), 100u);
  Say(std::string(900'000, 'W'), "friend_request", Json::object(), "", "anna1");
  const size_t before = friends->friendsInfoList.size();
  ASSERT_TRUE(Hear());
  EXPECT_EQ(friends->friendsInfoList.size(), before);
}

TEST_F(Rooms, ALostConnectionIsTakenUpAgain) {
  ASSERT_TRUE(BobJoins());
  bool isBack = false;
  hub->OnConnected.Subscribe(hub, [&] { isBack = true; });
  talk.Break();
  // Being in the room alone proves nothing, since it was true before the break. Only a new
  // connection sets isBack.
  ASSERT_TRUE(RunUntil([&] { return isBack && hub->IsInRoom(ROOM); }));
  EXPECT_EQ(GameController::instance()->roomState, RoomState::InFriendly);
  EXPECT_TRUE(BobsBoss());
  EXPECT_EQ(Sent("join_room")["room"], ROOM);
}

TEST_F(Rooms, WhoClosesHisGameIsAwaitedForAMinute) {
  for (const bool comesBack : {true, false}) {
    ASSERT_TRUE(BobJoins());
    Say("bob42", "disconnected_from_room");
    ASSERT_TRUE(Hear());
    // After 50 seconds Bob's boss must still be there. The 15 that follow make 65, which is past
    // the minute, so he stays only if Bob has come back.
    World::RunFor(50);
    EXPECT_TRUE(BobsBoss());
    if (comesBack) Say("bob42", "join_room");
    ASSERT_TRUE(Hear());
    World::RunFor(15);
    EXPECT_EQ(static_cast<bool>(BobsBoss()), comesBack);
    EXPECT_EQ(GameController::instance()->playerCount, comesBack ? 2 : 1);
    EXPECT_EQ(Party::instance()->IsFriendInParty("bob42"), comesBack);
  }
}

// The server learns late that his old connection has gone.
TEST_F(Rooms, WhoChangesNetworksStays) {
  ASSERT_TRUE(BobJoins());
  Say("bob42", "disconnected_from_room");
  // Any message from Bob after the loss shows that he is still there, so this one ends the wait
  // although no join_room follows.
  Say("bob42", "equip_weapon", {{"WeaponID", ToInt(WeaponID::Tomato)}, {"WeaponLV", 1}});
  ASSERT_TRUE(Hear());
  World::RunFor(65);
  EXPECT_TRUE(BobsBoss());
  EXPECT_TRUE(BobTouches(-4, 2)) << "and he is still listened to";
}

TEST_F(Rooms, ARoomCanBeAskedForAgainWhenTheAnswerIsLost) {
  const auto state = [] { return GameController::instance()->roomState; };
  for (const bool breaks : {true, false}) {
    rooms->LeaveRoom(nullptr);
    ASSERT_TRUE(RunUntil([&] { return !hub->IsInRoom(ROOM) && hub->IsConnected(); }));
    talk.Acknowledge([](const std::string& event, const Json& request) {
      // The request for a new room gets no answer, while the other events are answered as usual.
      return event == "createRoom" ? Json() : Answer(event, request);
    });
    // Stays without a value until the callback has come, which sets a refusal apart from silence.
    std::optional<bool> hasEntered;
    rooms->JoinFriendlyRoom("", [&](bool entered) { hasEntered = entered; });
    World::RunFor(1);
    EXPECT_EQ(state(), RoomState::JoiningFriendly);
    if (breaks) {
      talk.Break();
      ASSERT_TRUE(RunUntil([&] { return hasEntered.has_value(); }));
    } else {
      // The connection holds in this round, so the game has to give up by itself. With the second
      // above it has had 16 seconds.
      World::RunFor(15);
    }
    EXPECT_EQ(hasEntered, false);
    EXPECT_EQ(state(), RoomState::SinglePlayer);
    // The usual answers are restored before the room is asked for again, which must then succeed.
    talk.Acknowledge([](const std::string& event, const Json& request) { return Answer(event, request); });
    ASSERT_TRUE(RunUntil([&] { return hub->IsConnected(); }));
    EXPECT_TRUE(EnterFriendlyRoom());
  }
}

// Each has left the room into which he had invited the other.
TEST_F(Rooms, OfTwoWhoAcceptEachOthersInvitationsOneComesBack) {
  talk.Acknowledge([](const std::string& event, const Json& request) {
    Json answer = Answer(event, request);
    if (event == "joinRoom") {
      // The answer confirms the room that was asked for but lists the player alone, so he finds
      // that his host has left.
      answer[1]["room"] = request["room"];
      answer[1]["data"]["users"] = Json::array({{{"login_name", "anna1"}}});
    }
    return answer;
  });
  // The names decide who returns. In the alphabet anna1 comes before bob42, so the player stays in
  // room9; alan3 comes before anna1, so the player goes back to his own room.
  for (const auto& [host, last] : {std::pair{"bob42", "room9"}, {"alan3", ROOM}}) {
    rooms->LeaveRoom(nullptr);
    ASSERT_TRUE(RunUntil([&] { return !hub->IsInRoom(ROOM) && !hub->IsInRoom("room9"); }));
    // The first round ends on Stage2, so the stage is set back before the second.
    StageController::instance()->LoadStage(StageID::Stage1, nullptr);
    ASSERT_TRUE(EnterFriendlyRoom());
    friends->AddFriend(std::make_shared<FriendsInfo>(host, "", "", 0, FriendStatus::Online));
    Say(host, "game_invite", {{"stage", "Stage2"}}, "room9", "anna1");
    ASSERT_TRUE(Hear());
    Party::instance()->AcceptPartyInvite(friends->GetFriendsInfo(host));
    ASSERT_TRUE(RunUntil([&] { return rooms->currentRoomId == "room9"; }));
    // In Bob's case the condition below is true at once. The five seconds give a mistaken return
    // the time to happen.
    World::RunFor(5);
    EXPECT_TRUE(RunUntil([&] { return rooms->currentRoomId == last; })) << host;
    EXPECT_EQ(StageController::instance()->currentStage->stageID,
              last == std::string(ROOM) ? StageID::Stage1 : StageID::Stage2);
  }
}

TEST_F(Rooms, ThePlayerLeavesForTheMap) {
  std::vector<RoomState> states;
  GameController::instance()->RoomStateUpdatedDelegate.Subscribe(
      rooms, [&](RoomState state) { states.push_back(state); });
  GameController::instance()->ChangeGameState(GameState::Map);
  // The room is left first, then the game stops being a place for players at all. Listeners get
  // both states, in this order.
  EXPECT_EQ(states, (std::vector{RoomState::SinglePlayer, RoomState::None}));
  ASSERT_TRUE(RunUntil([&] { return !hub->IsInRoom(ROOM); }));
}

TEST_F(Rooms, AnInvitationIsFollowedOnlyByAPlayerWhoMeansToLeave) {
  ASSERT_TRUE(BobJoins());
  Say("cleo5", "game_invite", {{"stage", "Stage2"}}, "room9", "anna1");
  ASSERT_TRUE(Hear());
  const auto cleo = friends->GetFriendsInfo("cleo5");
  const auto isOn = [](StageID stage) { return StageController::instance()->currentStage->stageID == stage; };
  // The button is passed as a pointer to a member, so the same steps serve for yes and no. The
  // question needs half a second to appear.
  const auto acceptAndSay = [&](Ref<Button> AlertPanelScript::*button) {
    Party::instance()->AcceptPartyInvite(cleo);
    World::RunFor(0.5f);
    const auto question = World::FindFirst<AlertPanelScript>();
    ASSERT_TRUE(question);
    ((*question).*button)->Click();
  };
  // After a no everything stays: the stage, the room, Bob's boss and also the invitation, which
  // can therefore be accepted below.
  acceptAndSay(&AlertPanelScript::noButton);
  World::RunFor(3);
  EXPECT_TRUE(isOn(StageID::Stage1) && BobsBoss() && cleo->PartyInviteActive());
  EXPECT_EQ(GameController::instance()->roomState, RoomState::InFriendly);

  acceptAndSay(&AlertPanelScript::yesButton);
  EXPECT_TRUE(RunUntil([&] {
    return isOn(StageID::Stage2) && GameController::instance()->roomState == RoomState::InFriendly;
  }));
  EXPECT_EQ(Sent("join_room")["room"], "room9");
  EXPECT_FALSE(BobsBoss());
}

TEST_F(Rooms, AnInvitationIsNoBattle) {
  const auto battles = BossBattleController::instance();
  rooms->LeaveRoom(nullptr);
  BossModel::instance()->GetBossInfo(BossID::CarloPunk)->bossState = BossState::Unlocked;
  BossController::instance()->SpawnBoss(BossID::CarloPunk, "anna1", Vec3(0), 200, 0);
  World::RunFor(1);
  // The battle must really have begun and then have ended on the map. Otherwise the last check
  // would say nothing about the invitation.
  ASSERT_TRUE(battles->isDoingBattleSequence);
  MapController::instance()->LoadLastMap(false);
  World::RunFor(1);
  ASSERT_FALSE(battles->isDoingBattleSequence);

  Say("cleo5", "game_invite", {{"stage", "Stage2"}}, "room9", "anna1");
  ASSERT_TRUE(Hear());
  Party::instance()->AcceptPartyInvite(friends->GetFriendsInfo("cleo5"));
  ASSERT_TRUE(RunUntil([&] { return rooms->isInRoom(); }));
  World::RunFor(1);
  EXPECT_FALSE(battles->isDoingBattleSequence);
  // The boss of the battle must not come along into the room, so DozOffice has taken his place.
  EXPECT_EQ(BossController::instance()->GetLocalBoss()->CurrentBossInfo()->bossID, BossID::DozOffice);
}

TEST_F(Rooms, WhoLikesStrangersLooksForThemWhenThePartyIsOver) {
  // The wish for strangers must not pull the player out of the friendly room. It takes effect once
  // he has left the party by its button.
  rooms->SetRandomMatching(true);
  EXPECT_EQ(GameController::instance()->roomState, RoomState::InFriendly);
  friends->ShowFriendsPanel(false);
  World::RunFor(1);
  World::FindFirst<FriendsPartyListItemScript>()->partyLeaveButton->Click();
  EXPECT_TRUE(RunUntil([&] { return GameController::instance()->roomState == RoomState::InRandom; }));
}

TEST_F(Rooms, WhoComesHimselfNoLongerInvites) {
  ASSERT_TRUE(BobJoins());
  Say("cleo5", "game_invite", {{"stage", "Stage2"}}, "room9", "anna1");
  ASSERT_TRUE(Hear());
  EXPECT_TRUE(friends->GetFriendsInfo("cleo5")->PartyInviteActive());
  // Cleo now stands in the player's own room, so following her invitation to room9 would lead away
  // from her.
  Say("cleo5", "join_room");
  Say("cleo5", "init_player", CompactText(Record()), ROOM, "anna1");
  ASSERT_TRUE(Hear());
  EXPECT_FALSE(friends->GetFriendsInfo("cleo5")->PartyInviteActive());
}

TEST_F(Rooms, AnAnswerThatComesTooLateIsDeclined) {
  rooms->LeaveRoom(nullptr);
  ASSERT_TRUE(RunUntil([&] { return !hub->IsInRoom(ROOM); }));
  rooms->SetRandomMatching(true);
  EXPECT_EQ(GameController::instance()->roomState, RoomState::JoiningRandom);
  // The wish is withdrawn while the request is still on its way.
  rooms->SetRandomMatching(false);
  // The first wait shows that the late answer has arrived and the second that the room was given
  // back. Without the first, the second would be true from the start.
  ASSERT_TRUE(RunUntil([&] { return hub->IsInRoom(ROOM); }));
  ASSERT_TRUE(RunUntil([&] { return !hub->IsInRoom(ROOM); }));
  EXPECT_FALSE(rooms->isInRoom());
}
