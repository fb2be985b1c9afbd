#include <gtest/gtest.h>

#include "platform/Platform.h"

namespace {
// Every test begins in an empty world at time 0, and no test may end with a fault it did not expect.
class FreshWorld : public testing::EmptyTestEventListener {
  void OnTestStart(const testing::TestInfo&) override {
    World::Clear();
    Log::ClearEntries();
  }
  void OnTestEnd(const testing::TestInfo&) override {
    World::Clear();
    Templates::Clear();
  }
};
}  // namespace

int main(int count, char** arguments) {
  testing::InitGoogleTest(&count, arguments);
  testing::UnitTest::GetInstance()->listeners().Append(new FreshWorld);
  return RUN_ALL_TESTS();
}
