/*
 * Follows a request for a rewarded video to each way it can end. The viewer reports through
 * callbacks that append a word to one string, so the tests check their order as well as their
 * number. The ads answer late, which lets a test decide when a video has loaded, and the screen
 * stays blocked until then.
 */
#include <gtest/gtest.h>

#include "core/StartGame.h"
#include "platform/device/AdService.h"
#include "platform/device/OnPhone.h"
#include "platform/network/Http.h"
#include "platform/network/LocalServer.h"
#include "progression/RewardedAdViewer.h"
#include "ui/framework/ScreenBlocker.h"

namespace {

class RewardedAdViewerTest : public testing::Test {
 protected:
  void SetUp() override {
    server.BecomeGameServer();
    ads.answer = StandIn::Answer::Late;
    StartGame();
    viewer = World::Create("Offer")->Add<RewardedAdViewer>();
    viewer->Init(
        VideoTrigger::Fairy, [this] { told += "watched "; }, [this] { told += "no internet "; },
        [this] { told += "timeout "; }, [this] { told += "failed "; }, [this] { told += "dismissed "; });
  }
  void LoadVideo(bool succeeds) {
    ads.AnswerNow(succeeds);
    World::RunFrame();
  }

  LocalServer server;
  StandInAds& ads = OnPhone<StandInAds>();
  Ref<RewardedAdViewer> viewer;
  std::string told;
};

TEST_F(RewardedAdViewerTest, WaitsForAVideo) {
  server.Answer("/server_time", R"({"server_time": "2026-03-01 13:00:00"})");
  viewer->ShowRewardedVideo();
  // Asking again while the first request waits must not lead to a second video.
  viewer->ShowRewardedVideo();
  EXPECT_TRUE(ScreenBlocker::instance()->cover->IsActive());
  ASSERT_TRUE(RunUntil([] { return Http::IsIdle(); }));
  LoadVideo(true);
  EXPECT_FALSE(ScreenBlocker::instance()->cover->IsActive());
  ASSERT_EQ(ads.shownPlacements, std::vector<std::string>{"QVZ_RV_Fairy"});
  // The first answer loaded the video, and this one ends the showing.
  ads.AnswerNow();
  World::RunFrame();
  EXPECT_EQ(told, "watched dismissed ");
}

TEST_F(RewardedAdViewerTest, GivesUp) {
  server.Answer("/server_time", R"({"server_time": "2026-03-01 13:00:00"})");
  viewer->ShowRewardedVideo();
  ASSERT_TRUE(RunUntil([] { return Http::IsIdle(); }));
  // A second longer than the viewer's patience, which has run out by now.
  World::RunFor(31);
  EXPECT_EQ(told, "timeout ");
  EXPECT_FALSE(ScreenBlocker::instance()->cover->IsActive());
  LoadVideo(true);
  EXPECT_TRUE(ads.shownPlacements.empty()) << "nobody waits for it any more";

  ads.ready.clear();
  server.Answer("/server_time", "{}", 500);
  viewer->ShowRewardedVideo();
  // The string is never cleared, so the earlier timeout still stands in front.
  EXPECT_TRUE(RunUntil([&] { return told == "timeout no internet "; }));

  viewer->ShowRewardedVideo();
  // The request is still open when its object goes, and the blocker must not stay behind.
  World::Destroy(viewer->object);
  World::RunFrame();
  EXPECT_FALSE(ScreenBlocker::instance()->cover->IsActive()) << "its host has gone";
}

}  // namespace
