/*
 * Lets a SocketIOClient talk to a LocalSocketIOServer through connection, loss, refusal and
 * nonsense. The fixture subscribes to the client's own events and to "news", and writes each into
 * told as its name and its arguments, such as news[{"page":3}]. Tests act on either end, turn the
 * game with RunUntil and then count or compare what was told.
 */
#include "platform/Platform.h"
#include "platform/network/LocalSocketIOServer.h"
#include "platform/network/SocketIOClient.h"

namespace {
class SocketIO : public testing::Test {
 protected:
  void SetUp() override {
    for (const char* event :
         {"connect", "connect_error", "disconnect", "reconnect_failed", "error", "news"}) {
      client->On(event, {client,
                         [this, event](const Json& arguments) { told.push_back(event + arguments.dump()); }});
    }
  }
  // The bracket ends the name, so that "connect" doesn't count "connect_error" as well.
  int Count(const std::string& event) const {
    return static_cast<int>(
        std::ranges::count_if(told, [&](const auto& t) { return t.starts_with(event + "["); }));
  }
  bool Open() {
    client->Open(server.Address());
    return RunUntil([&] { return client->IsOpen(); });
  }

  LocalSocketIOServer server;
  Ref<SocketIOClient> client = World::Create("Client")->Add<SocketIOClient>();
  std::vector<std::string> told;
};
}  // namespace

TEST_F(SocketIO, CarriesEventsAndAnswersInOrder) {
  server.Acknowledge(
      [](const std::string& event, const Json& argument) { return Json::array({event, argument}); });
  // Must not be kept for later: the server is to see exactly 6 events, the five questions and
  // "tell".
  client->Emit("lost", 1);  // before there is a connection
  ASSERT_TRUE(Open());

  std::vector<int> answers;
  for (int i = 0; i < 5; ++i) {
    // The server echoes the event and its argument, so the second item is the question's own
    // number and shows whether answers got mixed up.
    client->Emit("ask", i, {client, [&](const Json& answer) { answers.push_back(answer.at(1)); }});
  }
  client->Emit("tell", {{"text", "Grüße \"hier\""}});
  server.Push("news", {{"page", 3}});
  ASSERT_TRUE(
      RunUntil([&] { return answers.size() == 5 && Count("news") == 1 && server.Seen().size() == 6; }));
  EXPECT_EQ(answers, (std::vector<int>{0, 1, 2, 3, 4}));
  EXPECT_EQ(server.Seen().back().argument["text"], "Grüße \"hier\"");
  EXPECT_FALSE(server.Seen().back().wantsAnswer);
  EXPECT_EQ(told.back(), R"(news[{"page":3}])");
}

TEST_F(SocketIO, DropsWhatMakesNoSense) {
  ASSERT_TRUE(Open());
  // Among these are an event without a name, one with a number as its name, an answer to a
  // question never asked, and a list that breaks off.
  for (const char* packet :
       {"", "4", "42", "42{}", "42[]", "42[7]", "4399[1]", "43x", "9", "42[\"news\"", "bnonsense"})
    server.PushRaw(packet);
  // A parser that calls itself for each bracket could run out of stack at this depth.
  server.PushRaw("42[\"news\"" + std::string(100000, '[') + "]");
  // Comes after the nonsense in the same queue, so hearing it proves that the client got through
  // all the rest.
  server.Push("news", "still here");
  ASSERT_TRUE(RunUntil([&] { return Count("news") == 1; }));
  EXPECT_TRUE(client->IsOpen());
}

TEST_F(SocketIO, ComesBackAfterALossButNotAfterAFarewell) {
  ASSERT_TRUE(Open());
  server.Break();
  ASSERT_TRUE(RunUntil([&] { return Count("disconnect") == 1; }));
  EXPECT_FALSE(client->IsOpen());
  ASSERT_TRUE(RunUntil([&] { return client->IsOpen(); }));

  // With this packet the server itself says goodbye. The client must not return, so the count
  // stays at 2, the first connection and the one after the break, even after 20 seconds of game
  // time.
  server.PushRaw("41");
  ASSERT_TRUE(RunUntil([&] { return Count("disconnect") == 2; }));
  World::RunFor(20);
  EXPECT_EQ(server.Connections(), 2);
}

TEST_F(SocketIO, GivesUpInTheEnd) {
  client->mostAttempts = 3;
  server.RefuseAll(true);
  client->Open(server.Address());
  ASSERT_TRUE(RunUntil([&] { return Count("reconnect_failed") == 1; }));
  // The first attempt counts as one of the three. No connection ever stood, so there is no
  // "disconnect".
  EXPECT_EQ(Count("connect_error"), 3);
  EXPECT_EQ(Count("disconnect"), 0);
}
