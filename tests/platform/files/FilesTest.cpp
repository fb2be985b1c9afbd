/*
 * Tests that files, settings and configuration survive crashes, full disks and damage. Two tests
 * fork: the child writes or holds the folder until the parent kills it, and the parent then looks
 * at what is left. Each works in the data folder and expects to find none of its files there
 * beforehand.
 */
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>

#include "platform/files/Files.h"
#include "platform/files/Settings.h"
#include "platform/time/DateTime.h"

TEST(Files, AKilledWriterLeavesTheOldOrTheNewFile) {
  const std::string path = Files::DataFolder() + "save";
  const std::string first(300'000, 'a'), second(500'000, 'b');
  Files::Write(path, first);
  for (int attempt = 0; attempt < 25; ++attempt) {
    const pid_t writer = fork();
    if (writer == 0) {
      for (;;) {
        Files::Write(path, second);
        Files::Write(path, first);
      }
    }
    // The waits grow from 0.3 to 7.5 milliseconds, so that the kill hits different moments of a
    // write. The two texts differ in length and letter, which gives a mixed or cut file away.
    usleep(300 * (attempt + 1));
    kill(writer, SIGKILL);
    waitpid(writer, nullptr, 0);
    const std::string found = Files::Read(path).value();
    ASSERT_TRUE(found == first || found == second) << "size " << found.size();
  }
  EXPECT_EQ(Files::NamesIn(Files::DataFolder()), std::vector<std::string>{"save"})
      << "unfinished files are not listed";
}

TEST(Files, OneCopyOfTheGameHasTheDataFolderUntilItEnds) {
  int said[2];
  ASSERT_EQ(pipe(said), 0);
  const pid_t other = fork();
  if (other == 0) {
    const char has = Files::ClaimDataFolder();
    // The child reports its claim through the pipe and then stays alive to hold it; the parent's
    // read blocks until that byte arrives.
    if (write(said[1], &has, 1) == 1) pause();
    _exit(0);
  }
  char has = false;
  ASSERT_EQ(read(said[0], &has, 1), 1);
  EXPECT_TRUE(has);
  EXPECT_FALSE(Files::ClaimDataFolder());
  kill(other, SIGKILL);
  // The claim is free only once the child has really ended, so it is waited for before claiming
  // again.
  waitpid(other, nullptr, 0);
  EXPECT_TRUE(Files::ClaimDataFolder());
  close(said[0]);
  close(said[1]);
}

TEST(Files, AFullDiskKeepsTheOldFile) {
  const std::string path = Files::DataFolder() + "save";
  Files::Write(path, "old");
  // A limit on the size of files fails a write half way, as a full disk does.
  rlimit before{};
  getrlimit(RLIMIT_FSIZE, &before);
  // By default this signal ends the process; ignored, it lets the write fail with an error. Only
  // the soft limit is lowered, so it can be raised again afterwards.
  std::signal(SIGXFSZ, SIG_IGN);
  const rlimit small{4096, before.rlim_max};
  setrlimit(RLIMIT_FSIZE, &small);
  EXPECT_THROW(Files::Write(path, std::string(100'000, 'x')), FileError);
  setrlimit(RLIMIT_FSIZE, &before);
  std::signal(SIGXFSZ, SIG_DFL);
  EXPECT_EQ(Files::Read(path), "old");
}

TEST(Files, ACopyCountsAsWrittenNow) {
  Files::Write(Files::DataFolder() + "a", "text");
  std::filesystem::last_write_time(Files::DataFolder() + "a",
                                   std::filesystem::file_time_type::clock::now() - std::chrono::hours(5));
  Files::Copy(Files::DataFolder() + "a", Files::DataFolder() + "b");
  EXPECT_GT((DateTime::UtcNow() - Files::WrittenAt(Files::DataFolder() + "a")).TotalHours(), 4.9);
  EXPECT_LT((DateTime::UtcNow() - Files::WrittenAt(Files::DataFolder() + "b")).TotalSeconds(), 60);
  EXPECT_EQ(Files::WrittenAt(Files::DataFolder() + "none"), DateTime::Smallest());
}

TEST(Settings, AreKeptAtOnceAndSurviveADamagedFile) {
  EXPECT_FALSE(Settings::Has("privacyAccepted"));
  EXPECT_EQ(Settings::Get("privacyAccepted"), 0);
  Settings::Set("privacyAccepted", 1);
  Settings::Set("analytics_event_Lv5", 1);
  EXPECT_EQ(Settings::Get("privacyAccepted"), 1);
  // The cut text can't be parsed, and Get answers 0 as it does for a name never set.
  Files::Write(Files::DataFolder() + "settings.json", "{ \"privacy");
  EXPECT_EQ(Settings::Get("privacyAccepted"), 0);
}

TEST(Configuration, ThePlayersFileChangesSingleTexts) {
  const std::string builtIn = Configuration::Text("gameServer");
  EXPECT_NE(builtIn, "");
  Files::Write(Files::DataFolder() + "Configuration.json", R"({"gameServer": "https://my.own"})");
  EXPECT_EQ(Configuration::Text("gameServer"), "https://my.own");
  // A text that the player's file doesn't name still comes from the built-in ones.
  EXPECT_EQ(Configuration::Text("saveKey").size(), 256u);
  EXPECT_THROW(Configuration::Text("noSuchText"), std::exception);
}
