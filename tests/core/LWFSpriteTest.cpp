/*
 * Checks how named clips are played as ranges of frames of one movie. SetUp reads a blank movie
 * and fills the shared tables, Make builds a sprite on them, and each start, end and event is
 * added to story, so that a test can compare the whole course as one text. The movie runs at the
 * pace of the game, which lets frames be counted exactly. The last tests read tables directly and
 * run through the player's own sequence.
 */
#include <gtest/gtest.h>

#include "core/LWFSprite.h"
#include "core/MonsterLWFSprite.h"
#include "core/PlayerLWFSprite.h"

namespace {

// A movie of 60 frames, one for each frame of the game, without any pictures.
class Animations : public testing::Test {
 protected:
  void SetUp() override {
    MovieFile::Read("Tests/Blank", R"({"framesPerSecond": 60, "frames": 60, "layers": {}})");
    // Sprites find their table by its id and the tables outlive a single test, so they are filled
    // once for the whole run.
    static const bool isRead = [] {
      for (const char* id : {"LWFSprite", "MonsterLWFSprite"}) {
        // A row gives the name, the first frame and the number of frames, so Swing covers 10 to
        // 14. Events count in frames of the movie too, and may stand before their clip. The mixed
        // line ends, the empty line and the quotes must not disturb the reading.
        LWFAnimationTable::Of(id).Read(
            "EVENT|Swing|Hit,12\n"
            "Swing,10,5\r\n"
            "\n"
            "\"Rest\",20,10\n"
            "Idle1,1,5\n"
            "Hit1,31,5\n");
      }
      return true;
    }();
    (void)isRead;
  }

  template <class T>
  Ref<T> Make() {
    auto sprite = World::Create("Figure")->Add<T>();
    sprite->animationBytesPath = "Tests/Blank";
    sprite->Initialize();
    // In story a plus marks a start, a minus an end and an exclamation mark an event. The
    // delegates of the base class are named outright, because a typed sprite has an
    // animationCompleteDelegate of its own that passes enum values.
    sprite->LWFSprite::animationStartDelegate.Subscribe(sprite,
                                                        [this](const std::string& n) { story += n + "+ "; });
    sprite->LWFSprite::animationCompleteDelegate.Subscribe(
        sprite, [this](const std::string& n) { story += n + "- "; });
    sprite->animationEventDelegate.Subscribe(sprite, [this](const std::string& id) { story += id + "! "; });
    return sprite;
  }

  std::string story;
};

using Kind = LWFAnimationClipType;

}  // namespace

TEST_F(Animations, PlayARangeOnceAndEndOnItsLastFrame) {
  auto sprite = Make<LWFSprite>();
  sprite->PlayAnimation("Swing", Kind::PlayOnce, 0);
  // The start is told with the next frame and not from within PlayAnimation.
  EXPECT_EQ(story, "");
  std::string frames;
  for (int i = 0; i < 6; ++i) {
    World::RunFrame();
    frames += std::to_string(sprite->CurrentFrame()) + " ";
  }
  // The first step already leads from 10 to 11, and the clip then stays on 14, its last frame.
  EXPECT_EQ(frames, "11 12 13 14 14 14 ");
  EXPECT_EQ(story, "Swing+ Hit! Swing- ");
  EXPECT_EQ(sprite->currentAnimation(), "Swing");
}

TEST_F(Animations, FollowTheirQueue) {
  auto sprite = Make<LWFSprite>();
  // Here the number means two rounds, hence two hits. For the queued Stop it is the frame to stand
  // on, counted from 1: the third frame from 20 is 22.
  sprite->PlayAnimation("Swing", Kind::Loop, 2);
  sprite->QueueAnimation("Rest", Kind::Stop, 3);
  World::RunFor(1);
  EXPECT_EQ(story, "Swing+ Hit! Hit! Swing- Rest+ ");
  EXPECT_EQ(sprite->CurrentFrame(), 22);

  story.clear();
  // An unknown name leaves the present clip as it is.
  sprite->PlayAnimation("Nothing", Kind::PlayOnce, 0);
  World::RunFrame();
  EXPECT_EQ(sprite->currentAnimation(), "Rest");
  sprite->Play();  // the standing clip goes on to its end
  World::RunFor(1);
  EXPECT_EQ(story, "Rest- ");
  EXPECT_EQ(sprite->CurrentFrame(), 29);
}

TEST_F(Animations, StandingFramesStayWithinTheirRange) {
  auto sprite = Make<LWFSprite>();
  struct {
    // The value counts from 1 and is kept within 1 and 10, the length of Rest: 4 gives 20 + 3 =
    // 23, and 99 gives the last frame, 29.
    int playValue, frame;
  } cases[] = {{0, 20}, {1, 20}, {4, 23}, {99, 29}};
  for (const auto& c : cases) {
    sprite->PlayAnimation("Rest", Kind::Stop, c.playValue);
    World::RunFor(0.1f);
    EXPECT_EQ(sprite->CurrentFrame(), c.frame) << c.playValue;
  }
}

TEST_F(Animations, ADelayCountsInFramesOfTheMovie) {
  auto sprite = Make<LWFSprite>();
  // At half speed ten frames of the movie take 20 of the game. After 18 the clip still stands on
  // its first frame, although its start has been told.
  sprite->SetAnimationSpeed(0.5f);
  sprite->PlayAnimation("Idle1", Kind::DelayStart, 10);
  World::RunFor(0.3f);
  EXPECT_EQ(sprite->CurrentFrame(), 1);
  EXPECT_EQ(story, "Idle1+ ");
  World::RunFor(0.3f);
  EXPECT_EQ(story, "Idle1+ Idle1- ");
}

TEST_F(Animations, ThoseWhoAreToldMayPlayTheNext) {
  auto sprite = Make<LWFSprite>();
  sprite->animationEventDelegate.Subscribe(
      sprite, [&](const std::string&) { sprite->PlayAnimation("Rest", Kind::PlayOnce, 0); });
  sprite->PlayAnimation("Swing", Kind::PlayOnce, 0);
  World::RunFor(1);
  // The clip is replaced from within its own event, so the end of Swing is not told.
  EXPECT_EQ(story, "Swing+ Hit! Rest+ Rest- ");
  sprite->Stop();
  EXPECT_EQ(sprite->currentAnimation(), "None");
}

TEST_F(Animations, TypedOnesReturnToTheirDefault) {
  auto sprite = Make<MonsterLWFSprite>();
  std::vector<MonsterAnimations> completed;
  sprite->animationCompleteDelegate.Subscribe(sprite, [&](MonsterAnimations a) { completed.push_back(a); });
  World::RunFrame();
  EXPECT_EQ(sprite->currentAnimation(), MonsterAnimations::Idle1);
  sprite->PlayAnimation(MonsterAnimations::Hit1, Kind::PlayOnce, 0);
  World::RunFrame();
  EXPECT_EQ(sprite->currentAnimation(), MonsterAnimations::Hit1);
  World::RunFor(0.5f);
  EXPECT_EQ(sprite->currentAnimation(), MonsterAnimations::Idle1);
  // The default clip also runs to its last frame within this time, but isn't reported as
  // completed.
  EXPECT_EQ(completed, (std::vector{MonsterAnimations::Hit1}));
}

TEST(LWFAnimationTableTest, FaultyRowsEndTheReading) {
  LWFAnimationTable table;
  for (const char* text : {"A,1,2\nB,,2\nC,1,1", "A,1,2\nB,x", "A,1,2\nEVENT|A,3"}) {
    EXPECT_THROW(table.Read(text), std::invalid_argument) << text;
  }
  // Reading stops at the fault but keeps the rows before it. B has no first frame, so C, which is
  // in order, isn't reached.
  EXPECT_TRUE(table.Find("A") && !table.Find("B") && !table.Find("C"));
}

TEST(LWFAnimationTableTest, EventsMayComeFirstAndStandInOrder) {
  LWFAnimationTable table;
  table.Read("ADDITIONALCOLORS\nEVENT|A|late,9\nEVENT|A|early,3\nEVENT|A|later,9\nA,2,8\n");
  auto info = table.Find("A");
  EXPECT_TRUE(table.hasAdditionalColors);
  EXPECT_EQ(info->startFrame, 2);
  ASSERT_EQ(info->eventList.size(), 3u);
  // Events are sorted by frame, and the two on frame 9 keep the order of the text.
  EXPECT_EQ(info->eventList[0].eventID + info->eventList[1].eventID + info->eventList[2].eventID,
            "earlylatelater");
}

TEST_F(Animations, OfThePlayerShowWhatHeCanDo) {
  std::string ranges;
  // The rows are made from the enum, so no animation that the sequence asks for lacks a range.
  for (const std::string& name : NamesIn<PlayerAnimations>()) ranges += name + ",1,2\n";
  LWFAnimationTable::Of("PlayerLWFSprite").Read(ranges);
  auto sprite = Make<PlayerLWFSprite>();
  World::RunFor(1);
  EXPECT_TRUE(story.starts_with(
      "Attack1+ Attack1- Attack2+ Attack2- Attack3+ Attack3- Attack4+ Attack4- Attack5+ Attack5- "
      "ShadowStart+ ShadowStart- ShadowLoop+ ShadowLoop- ShadowEnd+ ShadowEnd- "
      "Victory+ Victory- Stand+ "))
      << story;
  EXPECT_EQ(sprite->currentAnimation(), PlayerAnimations::Stand);
}
