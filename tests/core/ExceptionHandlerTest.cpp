/*
 * Checks that faults thrown inside Guarded reach the support address as reports, with a local
 * server in place of the real one. The game controller is added asleep, so its crash flag can be
 * read while none of its steps run. Sent first runs the game until no request is open and then
 * returns the total so far, not the number since the last call.
 */
#include "core/ExceptionHandlerScript.h"
#include "core/GameController.h"
#include "core/PlayScene.h"
#include "core/ServerVarsModel.h"
#include "platform/network/Http.h"
#include "platform/network/LocalServer.h"

namespace {
class CrashReports : public testing::Test {
 protected:
  void SetUp() override {
    server.BecomeGameServer();
    game = scene.AddAsleep<GameController>();
    handler = World::Create("ExceptionHandler")->Add<ExceptionHandlerScript>();
    World::RunFrame();
  }

  int Sent() {
    RunUntil([] { return Http::IsIdle(); });
    return server.Count("/support/report_crash");
  }

  PlayScene scene;
  LocalServer server;
  Ref<GameController> game;
  Ref<ExceptionHandlerScript> handler;
};
}  // namespace

TEST_F(CrashReports, SendEachFaultOnce) {
  const auto fail = [](const char* part, const std::string& text) {
    Guarded("Gun", part, [&] { throw std::runtime_error(text); });
  };
  Log::Error("only an error");
  EXPECT_EQ(Sent(), 0);
  fail("Fire", "no bullets");
  fail("Fire", "no bullets");
  EXPECT_EQ(Sent(), 1);
  const std::string body = server.Seen().back().body;
  // The line break after the message is escaped in the body, so a backslash and an n are looked
  // for.
  EXPECT_NE(body.find("no bullets: \\n"), std::string::npos) << body;
  EXPECT_NE(body.find("<br/>Gun.Fire"), std::string::npos) << body;
  // The same text from another part counts as a new fault.
  fail("Reload", "no bullets");
  EXPECT_EQ(Sent(), 2);
  for (int i = 0; i < 100; ++i) {
    fail("Fire", std::to_string(i));
    Sent();  // one at a time, as the test server likes it
  }
  // Two reports were sent before the loop, so 48 of its 100 new texts still get through.
  EXPECT_EQ(Sent(), 50) << "a run that fails in ever new ways is cut short";
  EXPECT_FALSE(game->hasCrashBeenFound);
}

TEST_F(CrashReports, MayKeepTheGameFromSaving) {
  ServerVarsModel::nullRefNeedsToCrashGame = true;
  Guarded("Gun", "Fire", [] { throw std::runtime_error("no bullets"); });
  EXPECT_TRUE(game->hasCrashBeenFound);
}
