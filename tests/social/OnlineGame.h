// The whole game, for a player named Anna who is connected to servers on this machine. The test plays the
// others.
#pragma once
#include "boss/BossController.h"
#include "core/GameController.h"
#include "core/ServerVarsModel.h"
#include "core/StartGame.h"
#include "core/VNConst.h"
#include "platform/files/Files.h"
#include "platform/network/Answers.h"
#include "platform/network/LocalRelay.h"
#include "platform/network/LocalServer.h"
#include "platform/network/LocalSocketIOServer.h"
#include "server/AccountModel.h"
#include "social/BackgroundMessageController.h"
#include "social/FriendsController.h"
#include "social/MultiplayerController.h"

// SetUp points the game at local servers and starts it, after which Connect and EnterFriendlyRoom
// bring the player online and into a room. Say and BobJoins push messages as other players, Hear
// waits until those have come in, and Sent looks up what the game sent itself.
class OnlineGame : public testing::Test {
 protected:
  static constexpr const char* ROOM = "room7";

  void SetUp() override {
    // Must be written before StartGame, so that the game finds the local addresses. The servers
    // are members and already exist when SetUp runs.
    Files::Write(Files::DataFolder() + "Configuration.json",
                 CompactText({{"gameServer", web.Address()},
                              {"realTimeServer", talk.Address()},
                              {"relayHost", relay.Host()},
                              {"pictureRoot", web.Address() + "/"}}));
    web.Answer("/friends/list", R"({"friends": [
        {"login_name": "bob42", "facebook_id": "", "facebook_name": "", "status": "online", "boss_trophies": 3},
        {"login_name": "cleo5", "facebook_id": "", "facebook_name": "Cleo May Smith", "status": "offline", "boss_trophies": 0}],
      "requests_received": [{"login_name": "dora6", "facebook_id": "", "facebook_name": "", "boss_trophies": 1}],
      "requests_send": [{"login_name": "emil7", "facebook_id": "", "facebook_name": "", "boss_trophies": 1}]})");
    talk.Acknowledge([](const std::string& event, const Json& request) { return Answer(event, request); });
    StartGame();
    // The same name stands in the user list of the joinRoom answer and in the address of Bob's
    // init_player message, so the three must change together.
    AccountModel::instance()->loginName = "anna1";
    BossController::instance()->UpdateLocalBossID();
    BossController::instance()->SpawnLastBoss();
    ServerVarsModel::multiplayerEnabled = true;
    friends = FriendsController::instance();
    rooms = MultiplayerController::instance();
    hub = BackgroundMessageController::instance();
  }
  void TearDown() override {
    Answers::Clear();  // or the servers wait for what was half said
    // The first count was taken when the fixture was constructed, so exceptions logged during
    // SetUp fail the test too.
    EXPECT_EQ(Log::ExceptionCount(), exceptionsBefore);
  }

  // What the real-time server says to requests.
  static Json Answer(const std::string& event, const Json& request) {
    if (event == "createRoom") {
      return {
          event,
          {{"room", ROOM}, {"from", request["from"]}, {"type", "create_room"}, {"data", request["data"]}}};
    }
    // Both requests are answered as "joinRoom", so a random room also turns out to be ROOM, with
    // bob42 listed in it already.
    if (event == "joinRoom" || event == "joinRandomRoom") {
      const Json users{{{"login_name", "anna1"}}, {{"login_name", "bob42"}}};
      return {"joinRoom",
              {{"room", ROOM},
               {"type", "join_room"},
               {"data", {{"joined", true}, {"options", {{"trackUsers", 1}}}, {"users", users}}}}};
    }
    if (event == "leaveRoom") return {event, {{"room", request["room"]}, {"type", "leave_room"}}};
    // A login gets an empty object back. An event that is not known here gets a null Json.
    return event == "login" ? Json{event, Json::object()} : Json();
  }

  bool Connect() {
    bool isIn = false;
    // Subscribed before the friend list is requested, or a quick connection could be missed. The
    // handler refers to a local variable and therefore has to be unsubscribed before the method
    // returns, also when the wait fails.
    hub->OnConnected.Subscribe(hub, [&] { isIn = true; });
    FriendsController::GetFriendList();
    const bool happened = RunUntil([&] { return isIn; });
    hub->OnConnected.Unsubscribe(hub);
    return happened;
  }
  bool EnterFriendlyRoom() {
    rooms->JoinFriendlyRoom("", nullptr);
    return RunUntil([&] { return GameController::instance()->roomState == RoomState::InFriendly; });
  }

  // Something that another player, or the server about him, sends.
  void Say(const std::string& from, const char* type, Json data = nullptr, const std::string& room = ROOM,
           const std::string& to = ROOM) {
    Json payload{
        {"to", to}, {"type", type}, {"timestamp", "2026-03-05T14:03:09Z"}, {"from", from}, {"room", room}};
    // Without data the key is left out altogether instead of being sent as null.
    if (!data.is_null()) payload["data"] = std::move(data);
    talk.Push("message", payload);
  }
  // Waits until everything said so far has arrived.
  bool Hear() {
    // A new number for each call keeps a late mark of an earlier call from ending this wait.
    const std::string mark = "mark" + std::to_string(++marks);
    bool isHeard = false;
    hub->OnNewMessageReceived.Subscribe(
        hub, [&](BackgroundMessageInTypes, const Message& m) { isHeard |= m.Type == mark; });
    // The mark goes out last and over the same connection as the messages before it, so its
    // arrival means that they are through as well.
    Say("", mark.c_str());
    const bool happened = RunUntil([&] { return isHeard; });
    hub->OnNewMessageReceived.Unsubscribe(hub);
    return happened;
  }
  // The last message of a type that the game has sent, or null.
  Json Sent(const std::string& type) {
    Json last;
    for (const auto& event : talk.Seen()) {
      if (event.argument["type"] == type) last = event.argument;
    }
    return last;
  }
  static Json Record() {
    return {{"WeaponID", 0},     {"WeaponLV", 0},       {"WeaponCustID", 0},
            {"hp", 120},         {"BossID", "Custom"},  {"SkinID", "White"},
            {"facebook_id", ""}, {"facebook_name", ""}, {"boss_trophies", "3"}};
  }
  // Bob first announces himself to the room and then sends his record, as text, to anna1 alone. A
  // test can pass a changed record to play a different opponent.
  bool BobJoins(Json record = Record()) {
    Say("bob42", "join_room");
    Say("bob42", "init_player", CompactText(record), ROOM, "anna1");
    return Hear();
  }

  LocalServer web;
  LocalSocketIOServer talk;
  // The configuration carries the relay's host but no port, so the port has to be the constant
  // from the game's code.
  LocalRelay relay{VNConst::UDP_SERVER_PORT};
  Ref<FriendsController> friends;
  Ref<MultiplayerController> rooms;
  Ref<BackgroundMessageController> hub;
  int exceptionsBefore = Log::ExceptionCount();
  int marks = 0;
};
