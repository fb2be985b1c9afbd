/*
 * Checks that file jobs done in the background look finished to whoever uses the files.
 */
#include <gtest/gtest.h>

#include <thread>

#include "platform/files/FileWorker.h"
#include "platform/files/Files.h"
#include "platform/log/Log.h"

namespace {
// The pause keeps the write pending while the test goes on, so a caller that didn't wait would
// find the old state.
void WriteLate(const std::string& path, const std::string& text) {
  FileWorker::Do(path, [=] {
    std::this_thread::sleep_for(std::chrono::milliseconds(20));
    Files::Write(path, text);
  });
}
}  // namespace

TEST(FileWorker, IsWaitedForByWhoeverAsksForItsFile) {
  const std::string path = Files::DataFolder() + "late";
  WriteLate(path, "first");
  WriteLate(path, "second");
  EXPECT_EQ(Files::Read(path), "second");
  WriteLate(path + ".backup", "third");
  EXPECT_EQ(Files::NamesIn(Files::DataFolder()), (std::vector<std::string>{"late", "late.backup"}));
  WriteLate(path, "fourth");
  // Delete has to come after the pending write, or "fourth" would bring the file back.
  Files::Delete(path);
  EXPECT_FALSE(Files::Exists(path));
}

TEST(FileWorker, HandsItsFaultsToTheLogOfTheGame) {
  FileWorker::Do("x", [] { throw FileError("the disk is gone"); });
  FileWorker::Await("x");
  ASSERT_EQ(Log::Entries().size(), 1u);
  EXPECT_EQ(Log::Entries()[0].text, "the disk is gone");
}
