/*
 * Checks that saved games survive damage, full disks, sudden ends and failing models. A purse that
 * is registered like any other savable class carries a number of coins through the real save
 * files. Restart clears the world, builds a new scene and loads, so the coins seen afterwards come
 * from a file or are the 100 of a new game. Several tests save once more after a fault and restart
 * again, since the danger is less a failed load than a later save that writes over the good file.
 */
#include <sys/resource.h>
#include <sys/stat.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <filesystem>

#include "boss/BossModel.h"
#include "core/CryptoController.h"
#include "core/GameController.h"
#include "core/PlayScene.h"
#include "core/SaveDict.h"
#include "core/SaveModel.h"
#include "core/StartGame.h"
#include "platform/files/Files.h"
#include "platform/time/DateTime.h"
#include "ui/framework/AlertPanelScript.h"

namespace {
// Always there, since the games of all other tests look for it too.
class Purse : public ISavable {
 public:
  int coins = 100;
  std::string ballast;  // makes the file long enough to be caught half written
  bool failsToLoad = false, failsToSave = false;

  SaveDict GetSaveDict() override {
    if (failsToSave) throw std::runtime_error("hole in the purse");
    SaveDict saveDict;
    saveDict.Set("coins", coins);
    saveDict.Set("ballast", ballast);
    return saveDict;
  }
  void LoadSaveDict(const SaveDict& saveDict) override {
    if (failsToLoad) throw std::runtime_error("the purse won't open");
    coins = saveDict.GetValueOrDefault("coins", 100);
  }
} purse;
// The model is handed the one static purse and no new object, so its fields outlive a restart
// unless they are reset.
const bool isSaved = SavableClass::Register("Purse", []() -> ISavable* { return &purse; });

class Saves : public testing::Test {
 protected:
  void SetUp() override { Restart(); }
  void TearDown() override { purse = {}; }

  // A new start of the game. Returns whether it is a new game.
  bool Restart(bool failsToLoad = false) {
    // The objects belong to the world and stay when the local scene goes out of scope. The purse
    // is reset before loading, or coins left in memory would pass for loaded ones.
    World::Clear();
    PlayScene scene;
    scene.Add<CryptoController>();
    saves = scene.Add<SaveModel>();
    purse = {};
    game = scene.AddAsleep<GameController>();
    purse.failsToLoad = failsToLoad;
    return saves->Load();
  }
  void SaveCoins(int coins) {
    purse.coins = coins;
    saves->SaveNow();
  }
  static void WhileTheDiskIsFull(const std::function<void()>& action) {
    rlimit before{};
    getrlimit(RLIMIT_FSIZE, &before);
    // A limit of 0 bytes makes each write to a file fail. Exceeding it also sends a signal that
    // would end the process, so that is ignored before the limit is set. The hard limit stays as
    // it was, because without special rights it could not be raised again.
    std::signal(SIGXFSZ, SIG_IGN);
    const rlimit none{0, before.rlim_max};
    setrlimit(RLIMIT_FSIZE, &none);
    action();
    setrlimit(RLIMIT_FSIZE, &before);
    std::signal(SIGXFSZ, SIG_DFL);
  }
  static std::string MainPath() { return Files::DataFolder() + SaveModel::GetSaveFileName(); }
  static std::string BackupPath(int backup) { return MainPath() + ".backup" + std::to_string(backup); }
  static int FilesNamed(const std::string& part) {
    const auto names = Files::NamesIn(Files::DataFolder());
    return static_cast<int>(std::count_if(
        names.begin(), names.end(), [&](const std::string& name) { return name.find(part) != name.npos; }));
  }

  Ref<SaveModel> saves;
  Ref<GameController> game;
};
}  // namespace

TEST_F(Saves, ComeBackAtTheNextStart) {
  EXPECT_TRUE(Restart());
  EXPECT_EQ(purse.coins, 100);
  SaveCoins(250);
  EXPECT_EQ(SaveModel::GetSaveFileName(), "e41abfd6daf8ad3289f41e5ed0cfe8f5c705dbb40531efdf63e110118b7594f2");
  EXPECT_EQ(Files::Read(MainPath())->find("coins"), std::string::npos) << "encrypted";
  EXPECT_FALSE(Restart());
  EXPECT_EQ(purse.coins, 250);
}

TEST_F(Saves, ADamagedMainFileGivesWayToTheYoungestGoodBackup) {
  SaveCoins(1);
  SaveCoins(2);  // copies 1 to backup 0
  const std::string good = *Files::Read(MainPath());
  std::string flipped = good;
  flipped[good.size() / 2] ^= 1;
  for (const std::string& damaged :
       {flipped, good.substr(0, good.size() / 2), std::string(), std::string("text")}) {
    // The good backup moves on to place 1 and place 0 is spoilt, so the load has to go past two
    // bad files to find the 1.
    std::filesystem::copy_file(BackupPath(0), BackupPath(1),
                               std::filesystem::copy_options::overwrite_existing);
    Files::Write(BackupPath(0), "damaged too");
    Files::Write(MainPath(), damaged);
    EXPECT_FALSE(Restart()) << damaged.size();
    EXPECT_EQ(purse.coins, 1);
    // The load has put a good main file back. It becomes backup 0, from which the next round
    // starts.
    Files::Copy(MainPath(), BackupPath(0));
  }
  // Four rounds with two damaged files each make eight.
  EXPECT_GE(FilesNamed(".damaged"), 8) << "what was damaged is kept under another name";
}

TEST_F(Saves, AKilledGameKeepsItsSave) {
  purse.ballast = std::string(200'000, 'x');
  SaveCoins(7);
  for (int attempt = 0; attempt < 10; ++attempt) {
    const pid_t child = fork();
    if (child == 0) {
      // The child saves without a pause until it is killed, after 1.5 to 15 milliseconds, so that
      // the end falls at different points of a write.
      for (;;) SaveCoins(8);
    }
    usleep(1500 * (attempt + 1));
    kill(child, SIGKILL);
    waitpid(child, nullptr, 0);
    ASSERT_FALSE(Restart());
    // Either save will do as long as it is whole. That none was set aside as damaged shows that
    // the main file itself was never half written.
    ASSERT_TRUE(purse.coins == 7 || purse.coins == 8) << purse.coins;
    ASSERT_EQ(FilesNamed(".damaged"), 0);
    // Restart has emptied the purse, and the next child takes its copy of the ballast from here.
    purse.ballast = std::string(200'000, 'x');
  }
}

TEST_F(Saves, AFullDiskKeepsTheOldSave) {
  SaveCoins(7);
  WhileTheDiskIsFull([&] { SaveCoins(8); });
  EXPECT_FALSE(Restart());
  EXPECT_EQ(purse.coins, 7);
}

TEST_F(Saves, ThePlayerHearsOnceThatTheyFail) {
  World::Clear();
  StartGame();
  for (int i = 0; i < 3; ++i) {
    WhileTheDiskIsFull([] { SaveModel::instance()->SaveNow(); });
    World::RunFor(1);
    const auto message = World::FindFirst<AlertPanelScript>();
    EXPECT_EQ(static_cast<bool>(message), i == 0);
    // The message is removed, so one found in a later round would have to be new.
    if (message) World::Destroy(message->object);
  }
}

TEST_F(Saves, OneThatCannotBeOpenedJustNowIsLeftAlone) {
  SaveCoins(7);
  const uid_t user = geteuid();
  // The folder is opened to everybody, so that the other user could write a new file there. If the
  // old save stays, it is because the model leaves it alone and not for want of rights.
  chmod(Files::DataFolder().c_str(), 0777);
  chmod(MainPath().c_str(), 0);
  if (user == 0) ASSERT_EQ(seteuid(65534), 0);  // nothing is closed to root
  // The game starts as a new one, but the save that follows must not replace the file it could not
  // read.
  EXPECT_TRUE(Restart());
  SaveCoins(1);
  if (user == 0) ASSERT_EQ(seteuid(user), 0);
  chmod(MainPath().c_str(), 0600);
  EXPECT_FALSE(Restart());
  EXPECT_EQ(purse.coins, 7);
}

TEST_F(Saves, BackupsAgeOneAfterTheOther) {
  const auto coinsIn = [](int backup) {
    // A backup is decrypted into a record, whose saveString is in turn JSON with one entry for
    // each savable class.
    const auto record =
        SaveFile::FromText(CryptoController::instance()->DecryptFromBytes(*Files::Read(BackupPath(backup))));
    return FromJson<int>(ParseJson(record->saveString)->at("Purse").at("coins"));
  };
  SaveCoins(1);
  EXPECT_EQ(FilesNamed(".backup"), 0);
  SaveCoins(2);
  SaveCoins(3);
  EXPECT_EQ(coinsIn(0), 1) << "young backups stay";
  EXPECT_EQ(coinsIn(1), 1);
  // After six minutes backup 0 is old enough to take the 3 from the main file, while backup 1
  // still keeps its 1.
  DateTime::StopClock(DateTime::UtcNow() + TimeSpan::FromMinutes(6));
  SaveCoins(4);
  EXPECT_EQ(coinsIn(0), 3);
  EXPECT_EQ(coinsIn(1), 1);
  DateTime::StopClock(DateTime::UtcNow() + TimeSpan::FromMinutes(20));
  SaveCoins(5);
  EXPECT_EQ(coinsIn(0), 4);
  EXPECT_EQ(coinsIn(1), 3) << "takes what its source held before that was refreshed";
}

TEST_F(Saves, AreWrittenEveryThreeSecondsAtMost) {
  SaveCoins(1);
  purse.coins = 2;
  saves->Save(false);
  World::RunFor(2);
  EXPECT_EQ(saves->GetCurrentSaveFile().saveCount, 1);
  // This request starts the wait again. Counted from the first one, the write would come after 3
  // seconds, before the look at 4.9.
  saves->Save(false);
  World::RunFor(2.9f);
  EXPECT_EQ(saves->GetCurrentSaveFile().saveCount, 1) << "3 seconds after the last request";
  World::RunFor(0.2f);
  EXPECT_EQ(saves->GetCurrentSaveFile().saveCount, 2);
  // One write serves both requests, and nothing more follows.
  World::RunFor(10);
  EXPECT_EQ(saves->GetCurrentSaveFile().saveCount, 2);
  Restart();
  EXPECT_EQ(purse.coins, 2);
}

TEST_F(Saves, StopForABrokenOrReplacedGame) {
  SaveCoins(1);
  auto other = saves->GetSaveFileFromEncryptedString(saves->GetEncryptedStringFromSaveFile());
  ASSERT_TRUE(other);
  // The copy is taken while the game is still in order and gets 900 coins, so that it can be told
  // from everything the game itself saves.
  other = SaveModel::ModifySaveFile(*other, "Purse", "coins", 900);
  game->hasCrashBeenFound = true;
  SaveCoins(2);
  // The restart also brings a new controller, whose crash flag is not set.
  Restart();
  EXPECT_EQ(purse.coins, 1);

  // This request is still waiting when the file is replaced. Neither it nor the direct save below
  // may write over the 900, and the ten seconds give it time to come due.
  saves->Save(false);
  EXPECT_FALSE(saves->ReplaceSaveFile(std::nullopt));
  EXPECT_TRUE(saves->ReplaceSaveFile(other));
  SaveCoins(3);
  World::RunFor(10);
  Restart();
  EXPECT_EQ(purse.coins, 900);
}

TEST_F(Saves, ADamagedCloudCopyIsNoSave) {
  SaveCoins(1);
  const std::string text = saves->GetEncryptedStringFromSaveFile();
  for (const std::string& damaged : {std::string("x"), std::string(), text.substr(0, text.size() - 40)}) {
    EXPECT_FALSE(saves->GetSaveFileFromEncryptedString(damaged));
  }
  SaveFile forged = saves->GetCurrentSaveFile();
  std::string record = forged.ToText();
  // The changed record is encrypted properly and keeps its length, so it can be decrypted. It has
  // to be refused for what it contains.
  record.replace(record.find("coins"), 5, "Coins");
  EXPECT_FALSE(saves->GetSaveFileFromEncryptedString(CryptoController::instance()->Encrypt(record)));
}

TEST_F(Saves, AFailingModelLosesNothing) {
  SaveCoins(250);
  purse.failsToSave = true;
  // The model throws while its data is gathered, so the file with 250 stays as it was.
  SaveCoins(300);
  Restart();
  EXPECT_EQ(purse.coins, 250);
  Restart(true);
  EXPECT_EQ(purse.coins, 100);
  // The purse could not be loaded and holds its starting value. Saving now would lose the 250 for
  // good.
  SaveCoins(5);
  Restart();
  EXPECT_EQ(purse.coins, 250);
}

TEST_F(Saves, WithoutTheirKeyAreLeftAlone) {
  SaveCoins(250);
  const std::string configuration = Files::DataFolder() + "Configuration.json";
  Files::Write(configuration, R"({"saveKey": "tooshort"})");
  Restart();
  SaveCoins(3);
  // The key from the configuration has to be gone before the restart, since the file was written
  // without it.
  Files::Delete(configuration);
  EXPECT_FALSE(Restart());
  EXPECT_EQ(purse.coins, 250);
}

TEST_F(Saves, KeepThePlayersOwnBossesApart) {
  const std::string path = Files::DataFolder() + "cust.dat";
  World::Find("Models")->Add<BossModel>();
  saves->WriteSecondarySaveFile();
  EXPECT_TRUE(Files::Exists(path));
  Files::Write(path, "damaged");
  saves->LoadSecondarySaveFile();
  EXPECT_FALSE(Files::Exists(path));
  // The damaged file is not deleted but renamed, so its content is still there.
  EXPECT_EQ(FilesNamed("cust.dat.damaged"), 1);
}

TEST_F(Saves, ThePlayersOwnBossesOutliveAReplacementThatFails) {
  const auto bosses = [&] {
    // Restart has loaded before this model existed, so the load is repeated with the model in
    // place.
    const auto model = World::Find("Models")->Add<BossModel>();
    saves->Load();
    return model;
  };
  bosses()->AddCustomBoss(std::make_shared<BossInfo>(BossLook::Plain(BossID::Custom)));
  BossModel::instance()->SetCustomName(0, "Fred");
  SaveCoins(1);
  // The new save holds no bosses. As it can't be written, the file with the old ones must not have
  // been touched either.
  WhileTheDiskIsFull([&] { EXPECT_FALSE(saves->ReplaceSaveFile(SaveFile())); });
  // The game is ended before it can save again.
  Restart();
  const auto later = bosses();
  saves->LoadSecondarySaveFile();
  ASSERT_EQ(later->GetCustomBossCount(), 1);
  EXPECT_EQ(later->GetCustomBoss(0)->bossName, "Fred");
}
