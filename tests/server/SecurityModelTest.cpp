/*
 * Checks how the device's clock is corrected from the replies of the game's server. The fixture
 * stops the device clock, lets a local server stand in for the real one and adds the model under
 * test to a scene. The tests then script the replies to /server_time and look at isTimeSynced and
 * DateTime::clockError. Handlers spin on atomics until the test has moved the clock, so a reply
 * can't overtake the time it is meant to have taken.
 */
#include <atomic>

#include "core/PlayScene.h"
#include "core/ServerVarsModel.h"
#include "platform/network/Http.h"
#include "platform/network/LocalServer.h"
#include "platform/time/DateTime.h"
#include "server/SecurityModel.h"

namespace {
class ServerClock : public testing::Test {
 protected:
  void SetUp() override {
    server.BecomeGameServer();
    // This flag is static and the last test sets it, so it is put back before the model exists.
    ServerVarsModel::needToByPassServerTimeSync = false;
    SetTime(start);
    clock = scene.Add<SecurityModel>();
  }

  static void SetTime(DateTime time) { DateTime::StopClock(time); }
  // One request and its reply, which takes so long by the device's clock.
  bool Answer(const std::string& body, TimeSpan roundTrip, int status = 200) {
    std::atomic<bool> clockHasMoved = false;
    server.Answer("/server_time", [&](const SeenRequest&) {
      while (!clockHasMoved) std::this_thread::yield();
      return ServerReply{status, body};
    });
    // Earlier requests are counted too, so the wait is for one more than there were.
    const int before = server.Count("/server_time");
    const bool isSent = RunUntil([&] { return server.Count("/server_time") > before; });
    SetTime(DateTime::PhoneNow() + roundTrip);
    clockHasMoved = true;
    return isSent && RunUntil([] { return Http::IsIdle(); });
  }

  const DateTime start = DateTime::Of(2026, 3, 1, 12);
  PlayScene scene;
  LocalServer server;
  Ref<SecurityModel> clock;
};
}  // namespace

TEST_F(ServerClock, IsCorrectedByHalfTheRoundTrip) {
  // The server is an hour ahead and reads its clock 2 seconds after the request was sent.
  EXPECT_FALSE(clock->isTimeSynced);
  // Sent at 12:00:00 and back at 12:00:04, so the server's 13:00:02 belongs to 12:00:02 here:
  // exactly one hour.
  ASSERT_TRUE(Answer(R"({"server_time": "2026-03-01 13:00:02"})", TimeSpan::FromSeconds(4)));
  EXPECT_TRUE(clock->isTimeSynced);
  EXPECT_EQ(DateTime::clockError, TimeSpan::FromHours(1));

  World::RunFor(30);
  EXPECT_EQ(server.Count("/server_time"), 1) << "a fresh answer is enough for 10 minutes";
  // Coming back from a pause asks again, however fresh the last answer is.
  clock->OnAppPaused(false);
  ASSERT_TRUE(Answer("{}", TimeSpan::FromSeconds(1), 500));
  EXPECT_FALSE(clock->isTimeSynced);
  EXPECT_EQ(DateTime::clockError, TimeSpan::FromHours(1)) << "the last one stays";
  ASSERT_TRUE(Answer(R"({"server_time": "2026-03-01 13:00:00"})", TimeSpan())) << "asked again soon";
  EXPECT_TRUE(clock->isTimeSynced);
}

TEST_F(ServerClock, AnAnswerHeldBackWhileThePhoneSleptIsTooOld) {
  std::atomic<bool> isAwake = false, isFirst = true;
  server.Answer("/server_time", [&](const SeenRequest&) {
    // Later requests fail, so a changed clockError could only come from the reply that was held
    // back.
    if (!isFirst.exchange(false)) return ServerReply{500, ""};
    while (!isAwake) std::this_thread::yield();
    return ServerReply{200, R"({"server_time": "2026-03-01 12:00:00"})"};
  });
  ASSERT_TRUE(RunUntil([this] { return server.Count("/server_time") > 0; }));
  SetTime(start + TimeSpan::FromHours(3));
  clock->OnAppPaused(false);
  isAwake = true;
  ASSERT_TRUE(RunUntil([] { return Http::IsIdle(); }));
  EXPECT_EQ(DateTime::clockError, TimeSpan());
}

TEST_F(ServerClock, SlowAndUnreadableAnswersAreRejected) {
  // 11 seconds are too slow, while the 4 seconds of the first test are accepted.
  ASSERT_TRUE(Answer(R"({"server_time": "2026-03-01 13:00:00"})", TimeSpan::FromSeconds(11)));
  EXPECT_FALSE(clock->isTimeSynced);
  ASSERT_TRUE(Answer(R"({"server_time": "noon"})", TimeSpan::FromSeconds(1)));
  EXPECT_FALSE(clock->isTimeSynced);
  EXPECT_EQ(DateTime::clockError, TimeSpan());
}

TEST_F(ServerClock, MayBeSwitchedOff) {
  ServerVarsModel::needToByPassServerTimeSync = true;
  // The model counts as synced without a single request.
  World::RunFor(25);
  EXPECT_TRUE(clock->isTimeSynced);
  EXPECT_EQ(server.Count("/server_time"), 0);
}
