/*
 * Covers the three ways in which code is run later: named calls, routines and events. A ticker
 * component writes down what happens, and the tests compare its log with the expected order after
 * running the game for some frames. A fault in a routine or a handler is meant to be caught, so
 * that the game and the other handlers go on.
 */
#include <gtest/gtest.h>

#include "platform/Platform.h"

namespace {
class Ticker : public Component {
 public:
  std::vector<std::string> log;

  void Note(const std::string& text) { log.push_back(text); }
  // Each number is noted before the wait, so the first one appears as soon as the routine starts,
  // and "done" comes after the last wait has ended.
  Routine Count(int times, float pause) {
    for (int i = 1; i <= times; ++i) {
      Note(std::to_string(i));
      co_await Seconds(pause);
    }
    Note("done");
  }
  Routine Outer() {
    // Awaiting another routine holds this one back until that one has noted its "done".
    co_await Count(1, 0.05f);
    Note("outer");
  }
  Routine Fail() {
    // Waiting a frame first makes the fault arise while the game runs, not inside StartRoutine.
    co_await NextFrame();
    throw std::runtime_error("lost count");
  }
};
REGISTER_COMPONENT(Ticker);

Ref<Ticker> MakeTicker() {
  return World::Create("Clock")->Add<Ticker>();
}
using Notes = std::vector<std::string>;
}  // namespace

TEST(Calls, ComeInOrderOfTheirDueTime) {
  auto ticker = MakeTicker();
  auto note = [&](std::string text) { return NamedCall{text, [ticker, text] { ticker->Note(text); }}; };
  ticker->CallLater(note("late"), 0.05f);
  ticker->CallLater(note("now"), 0);
  ticker->CallLater(note("soon"), 0.02f);
  ticker->CallLater(note("never"), 0.02f);
  ticker->CallLater(note("never"), 0.03f);
  // Even a call with no delay waits for the game to run.
  EXPECT_TRUE(ticker->log.empty());
  // One cancel removes both calls of that name.
  ticker->CancelCalls("never");
  ticker->object->SetActive(false);  // calls go on
  World::RunFor(0.1f);
  EXPECT_EQ(ticker->log, (Notes{"now", "soon", "late"}));
}

TEST(Calls, WithAShortPeriodCatchUpAndCanStopThemselves) {
  auto ticker = MakeTicker();
  int calls = 0;
  ticker->CallRepeatedly({"Swing",
                          [&] {
                            if (++calls == 50) ticker->CancelCalls("Swing");
                          }},
                         0.01f, 0.01f);
  // With a period of 0.01 about 30 calls are due in 0.3 seconds, more than there are frames at
  // sixty a second, so one frame has to make several.
  World::RunFor(0.3f);
  EXPECT_NEAR(calls, 30, 1);
  World::RunFor(0.3f);
  // Another 30 would make 60, but the call cancels itself from within at 50.
  EXPECT_EQ(calls, 50);
  EXPECT_FALSE(ticker->HasCall("Swing"));
}

TEST(Routines, RunToTheirFirstWaitAndThenOnceAFrameAtMost) {
  auto ticker = MakeTicker();
  // The pause is much shorter than a frame, yet each frame brings just one more number.
  auto handle = ticker->StartRoutine("Count", ticker->Count(3, 0.001f));
  EXPECT_EQ(ticker->log, Notes{"1"});
  World::RunFrame();
  EXPECT_EQ(ticker->log, (Notes{"1", "2"}));
  World::RunFor(0.1f);
  EXPECT_EQ(ticker->log, (Notes{"1", "2", "3", "done"}));
  EXPECT_FALSE(handle.IsRunning());
}

TEST(Routines, EndWhenTheyAreStoppedOrTheirObjectIsSwitchedOff) {
  // The ways are: stopped by handle, stopped by name, object switched off, object destroyed.
  for (int way = 0; way < 4; ++way) {
    auto ticker = MakeTicker();
    auto handle = ticker->StartRoutine("Count", ticker->Count(9, 0));
    if (way == 0) handle.Stop();
    if (way == 1) ticker->StopRoutine("Count");
    if (way == 2) ticker->object->SetActive(false);
    if (way == 3) World::Destroy(ticker->object);
    const Notes before = ticker->log;
    // A destroyed object is left out here; its routine has to be over two frames later.
    EXPECT_FALSE(way < 3 && handle.IsRunning());
    World::RunFrame();
    if (way < 3) {
      EXPECT_EQ(ticker->log, before) << way;
    }
    World::RunFrame();
    EXPECT_FALSE(handle.IsRunning());
  }
}

TEST(Routines, WaitForEachOtherAndReportTheirFaults) {
  auto ticker = MakeTicker();
  ticker->StartRoutine(ticker->Outer());
  World::RunFor(0.2f);
  EXPECT_EQ(ticker->log, (Notes{"1", "done", "outer"}));
  ticker->StartRoutine("Fail", ticker->Fail());
  World::RunFor(0.1f);
  EXPECT_EQ(Log::ExceptionCount(), 1);
  // The routine's name ends up in the trace of the logged exception.
  EXPECT_EQ(Log::Entries().back().trace, "Routine.Fail");
}

TEST(Events, RunOverASnapshotAndSurviveFaults) {
  auto first = MakeTicker();
  auto second = MakeTicker();
  Event<int> event;
  event.Subscribe(first, [&](int) {
    // This handler joins while the event is being raised, so it misses the 4 and first hears the
    // 5. The throw that follows must not keep the second handler from its turn.
    event.Subscribe(second, [second](int n) { second->Note("new" + std::to_string(n)); });
    throw std::runtime_error("bad handler");
  });
  event.Subscribe(second, [second](int n) { second->Note(std::to_string(n)); });
  event.Raise(4);
  EXPECT_EQ(second->log, Notes{"4"});
  // Without this the first handler would subscribe yet another one at the next raise.
  event.Unsubscribe(first);
  event.Raise(5);
  EXPECT_EQ(second->log, (Notes{"4", "5", "new5"}));
}
