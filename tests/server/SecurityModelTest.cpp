#include "core/PlayScene.h"
#include "core/ServerVarsModel.h"
#include "platform/network/Answers.h"
#include "platform/network/LocalServer.h"
#include "server/SecurityModel.h"

namespace {
class ServerClock : public testing::Test {
 protected:
  void SetUp() override {
    server.BecomeGameServer();
    SetTime(start);
    clock = scene.Add<SecurityModel>();
  }
  void TearDown() override {
    DateTime::StopClock(std::nullopt);
    ServerVarsModel::needToByPassServerTimeSync = false;
  }

  static void SetTime(DateTime time) { DateTime::StopClock(time); }
  // Lets the device's clock go on while the request is under way.
  bool Answered(TimeSpan roundTrip) {
    const int before = server.Count("/server_time");
    const DateTime sent = DateTime::UtcNow();
    if (!RunUntil([&] { return server.Count("/server_time") > before; })) return false;
    SetTime(sent + roundTrip);
    for (int i = 0; i < 50; ++i) {
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
      Answers::Deliver();
    }
    return true;
  }

  const DateTime start = DateTime::Of(2026, 3, 1, 12);
  PlayScene scene;
  LocalServer server;
  Ref<SecurityModel> clock;
};
}  // namespace

TEST_F(ServerClock, IsCorrectedByHalfTheRoundTrip) {
  // The server is an hour ahead and reads its clock 2 seconds after the request was sent.
  server.Answer("/server_time", R"({"server_time": "2026-03-01 13:00:02"})");
  EXPECT_FALSE(clock->isTimeSynced);
  ASSERT_TRUE(Answered(TimeSpan::FromSeconds(4)));
  EXPECT_TRUE(clock->isTimeSynced);
  EXPECT_EQ(clock->GetCurrentTimeUTC() - DateTime::UtcNow(), TimeSpan::FromHours(1));

  World::RunFor(30);
  EXPECT_EQ(server.Count("/server_time"), 1) << "a fresh answer is enough for 10 minutes";
  clock->OnAppPaused(false);
  server.Answer("/server_time", "{}", 500);
  ASSERT_TRUE(Answered(TimeSpan::FromSeconds(1)));
  EXPECT_FALSE(clock->isTimeSynced);
  EXPECT_EQ(clock->GetCurrentTimeUTC() - DateTime::UtcNow(), TimeSpan::FromHours(1))
      << "the last offset stays";
}

TEST_F(ServerClock, SlowAndUnreadableAnswersAreRejected) {
  server.Answer("/server_time", R"({"server_time": "2026-03-01 13:00:00"})");
  ASSERT_TRUE(Answered(TimeSpan::FromSeconds(11)));
  EXPECT_FALSE(clock->isTimeSynced);
  server.Answer("/server_time", R"({"server_time": "noon"})");
  ASSERT_TRUE(Answered(TimeSpan::FromSeconds(1)));
  EXPECT_FALSE(clock->isTimeSynced);
  EXPECT_EQ(clock->GetCurrentTimeUTC(), DateTime::UtcNow());
}

TEST_F(ServerClock, MayBeSwitchedOff) {
  ServerVarsModel::needToByPassServerTimeSync = true;
  World::RunFor(25);
  EXPECT_TRUE(clock->isTimeSynced);
  EXPECT_EQ(server.Count("/server_time"), 0);
}
