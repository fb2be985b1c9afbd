/*
 * Drives the login panel and the file transfer panel the way a player does, in a fully started
 * game with a local server behind it. The helpers open a panel, fill in its fields, press its
 * buttons and let the game run until no request is under way. The tests then look at the message
 * shown, the account, the requests received and the outcome that the panel's callbacks left
 * behind. Replies must be scripted before the button that triggers the request is pressed. After a
 * restart the models are new and have to be looked up again.
 */
#include <gtest/gtest.h>

#include "boss/BossController.h"
#include "boss/BossModel.h"
#include "core/Hand.h"
#include "core/LocalizationModel.h"
#include "core/PlayerModel.h"
#include "core/SaveModel.h"
#include "core/StartGame.h"
#include "platform/device/OnPhone.h"
#include "platform/device/SocialService.h"
#include "platform/files/Files.h"
#include "platform/network/Http.h"
#include "platform/network/LocalServer.h"
#include "progression/PlayerSync.h"
#include "server/AccountModel.h"
#include "server/panels/FileTransferPanelScript.h"
#include "server/panels/LoginPanelScript.h"
#include "social/FriendsController.h"
#include "ui/framework/PanelModel.h"
#include "ui/framework/TextInputPanelScript.h"

namespace {
class LoginPanelTest : public testing::Test {
 protected:
  void SetUp() override {
    server.BecomeGameServer();
    // Starting the game registers the player, so "44" is the ID that the tests begin with.
    server.Answer("/player/register", R"({"player_id": "44"})");
    StartGame();
    // The requests of the start have to be over, or they would mix with those that the tests count
    // and read.
    RunUntil([] { return Http::IsIdle(); });
    account = AccountModel::instance();
  }

  Ref<LoginPanelScript> Open(LoginPanelMode mode) {
    // A test may open several panels, and the outcome of the last one must not pass for that of
    // the next.
    outcome = "";
    const auto panel = LoginPanelScript::Open(mode, Callback<>::Always([this] { outcome = "success"; }),
                                              Callback<>::Always([this] { outcome = "failure"; }));
    World::RunFrame();
    // Chooses name and password. AskForName presses the Facebook button instead.
    panel->NormalButtonHandler();
    return panel;
  }
  void HaveAccount() {
    account->loginName = "Thumper";
    account->authToken = "old";
    account->emailAddress = "me@here.org";
  }
  static void AllowFacebook() { OnPhone<StandInSocial>().answer = StandIn::Answer::Succeed; }
  static Ref<TextInputPanelScript> AskForName(const Ref<LoginPanelScript>& panel) {
    panel->FacebookButtonHandler();
    RunUntil([] { return static_cast<bool>(World::FindFirst<TextInputPanelScript>()); });
    World::RunFor(0.5f);
    return World::FindFirst<TextInputPanelScript>();
  }
  static void Submit(const Ref<LoginPanelScript>& panel, const std::string& password,
                     const std::string& confirm = "") {
    panel->PasswordText->SetText(password);
    panel->PasswordConfirmText->SetText(confirm);
    panel->yesButton->Click();
    // When the panel refuses the input no request goes out, and this returns at once.
    RunUntil([] { return Http::IsIdle(); });
    World::RunFrame();
  }
  // Answers with this save, and returns what the player is asked before it is fetched.
  std::string Fetch(const std::string& save) {
    // Recovery takes two calls. This first one supplies the numbers for the question, and the save
    // itself comes from /account/recover.
    server.Answer("/account/recover_stats", R"({"boss_trophies": 9, "upload_time": "2026-03-01 12:00:00"})");
    const Json reply{{"save_file", save}, {"auth_token", "t9"}, {"login_name", "Thumper"}};
    server.Answer("/account/recover", CompactText(reply));
    const auto panel = Open(LoginPanelMode::AccountRecovery);
    panel->LoginNameText->SetText("Thumper");
    Submit(panel, "secret1");
    World::RunFor(0.5f);
    const auto question = World::Find("AlertPanelPrefab(Clone)")->Get<AlertPanelScript>();
    const std::string text = question->description->text;
    question->yesButton->Click();
    // Either callback ends the wait, so a refused save gets through here as well. The caller
    // checks which one it was.
    EXPECT_TRUE(RunUntil([&] { return !outcome.empty(); }));
    World::RunFor(0.5f);
    return text;
  }
  void Restart() {
    World::Find("AlertPanelPrefab(Clone)")->Get<AlertPanelScript>()->yesButton->Click();
    ASSERT_TRUE(RunUntil([] { return World::SceneName() == "LoadingScene"; }));
    StartGame();
    // The old model went with the old scene, so the reference has to be renewed.
    account = AccountModel::instance();
  }
  // The text of the newest message, which is then closed.
  static std::string Message() {
    World::RunFor(0.5f);
    for (const auto& alert : World::FindAll<AlertPanelScript>()) {
      if (alert->object->Name() != "AlertPanelPrefab(Clone)") continue;
      const std::string text = alert->description->text;
      // Without this the next call would find the same message again. When there is none the
      // result is "", which matches no expected text.
      World::Destroy(alert->object);
      return text;
    }
    return "";
  }

  LocalServer server;
  Ref<AccountModel> account;
  std::string outcome;
};

TEST_F(LoginPanelTest, NamesAndPasswordsHaveRules) {
  const auto panel = Open(LoginPanelMode::CreateAccount);
  struct Case {
    const char *name, *password, *confirm, *email, *complaint;
  };
  // Each case satisfies the rules that are checked before its own, and the name comes before the
  // password and the password before the e-mail address. The names have 5 and 13 characters
  // against limits of 6 and 12. The underscore and the "ë" are accepted, the hyphen is not.
  for (const auto& [name, password, confirm, email, complaint] :
       {Case{"abc-12", "", "", "", "Letters and digits only, please."},
        {"abcde", "", "", "", "This name is too short. It needs at least 6 letters."},
        {"abcdefghijklm", "", "", "", "This name is too long. 12 letters are plenty."},
        {"abc_12", "12345", "12345", "", "This password is too short. It needs at least 6 letters."},
        {"Zoë_12", "123456", "123457", "", "The two passwords don't match."},
        {"abc_12", "123456", "123456", "me", "That doesn't look like an e-mail address."}}) {
    panel->LoginNameText->SetText(name);
    panel->EmailText->SetText(email);
    Submit(panel, password, confirm);
    EXPECT_EQ(Message(), complaint);
  }
  // All of this is settled on the device, and the panel stays open for another try.
  EXPECT_EQ(server.Count("/account/register"), 0);
  EXPECT_TRUE(panel);
}

TEST_F(LoginPanelTest, WhatWasTypedStaysWhenNobodyAnswers) {
  // No server is expected on this port, so every call fails to connect.
  Files::Write(Files::DataFolder() + "Configuration.json", R"({"gameServer": "http://127.0.0.1:1"})");
  LocalizationModel::instance()->SetLanguage(Language::German);
  // Without an ID the player has never been registered, and with "44" he has. Both must end in the
  // same message, here in the chosen language.
  for (const std::string id : {"", "44"}) {
    account->SetPlayerID(id);
    const auto panel = Open(LoginPanelMode::CreateAccount);
    panel->LoginNameText->SetText("Thumper");
    Submit(panel, "secret1", "secret1");
    EXPECT_EQ(Message(), "Das geht nur online. Prüfe deine Verbindung und versuch es noch mal.");
    // A reference to a destroyed panel is false, so this comes before its fields are read.
    ASSERT_TRUE(panel);
    EXPECT_EQ(panel->LoginNameText->Text(), "Thumper");
    EXPECT_EQ(panel->PasswordText->Text(), "secret1");
    EXPECT_EQ(outcome, "");
    // The panel stays open after a failure and would be in the way of the next round.
    panel->Destroy();
  }
}

TEST_F(LoginPanelTest, AnAnswerWithoutAPlayerMakesNoAccount) {
  const auto panel = Open(LoginPanelMode::CreateAccount);
  panel->LoginNameText->SetText("Thumper");
  // All three arrive with status 200, but none names a player. The account must keep the ID it
  // had.
  for (const char* reply : {"", "{}", R"({"_error": {"http_code": 500}})"}) {
    server.Answer("/account/register", reply);
    Submit(panel, "secret1", "secret1");
    EXPECT_EQ(Message(), "That didn't work. Wait a few minutes and try again.");
    EXPECT_EQ(account->playerID(), "44");
    EXPECT_EQ(outcome, "");
  }
}

TEST_F(LoginPanelTest, ANewAccountTakesTheSaveAlong) {
  account->SetPlayerID("");  // he was offline until now
  const auto panel = Open(LoginPanelMode::CreateAccount);
  panel->LoginNameText->SetText("Thumper");
  // Code 409 gets a message of its own, and the same panel can then be submitted again.
  server.Answer("/account/register", R"({"_error": {"http_code": 409, "message": "taken"}})");
  Submit(panel, "secret1", "secret1");
  EXPECT_EQ(Message(), "Somebody already has this name. Try another one!");
  EXPECT_EQ(outcome, "");

  server.Answer("/account/register",
                R"({"player_id": "45", "login_name": "Thumper", "auth_token": "t1", "email": ""})");
  Submit(panel, "secret1", "secret1");
  EXPECT_EQ(outcome, "success");
  EXPECT_EQ(account->playerID(), "45");
  EXPECT_EQ(account->loginName, "Thumper");
  EXPECT_EQ(account->authToken, "t1");
  // The request that creates the account also carries the save, so the last body must hold one
  // that can be decrypted.
  const Json sent = ParseJson(server.Seen().back().body).value();
  EXPECT_TRUE(SaveModel::instance()->GetSaveFileFromEncryptedString(sent["save_file"]));
}

TEST_F(LoginPanelTest, WithFacebookOnlyANameIsAskedFor) {
  AllowFacebook();
  server.Answer("/facebook/register", R"({"player_id": "45", "login_name": "Thumper", "auth_token": "t1"})");
  const int diamonds = PlayerModel::instance()->diamonds;
  const auto input = AskForName(Open(LoginPanelMode::CreateAccount));
  // Three letters break the same rule as in the panel itself. The question stays open, so the name
  // can be corrected in place.
  input->SetTextInput("Bob");
  input->yesButton->Click();
  EXPECT_EQ(Message(), "This name is too short. It needs at least 6 letters.");
  input->SetTextInput("Thumper");
  input->yesButton->Click();
  ASSERT_TRUE(RunUntil([&] { return outcome == "success"; })) << server.Seen().back().path;
  EXPECT_TRUE(account->isLinkedToFacebook());
  EXPECT_EQ(PlayerModel::instance()->diamonds, diamonds + 100);
  // The reward of 100 diamonds must be booked before the save is written for the server. Otherwise
  // the account would start with the old amount and without the mark that the bonus was given.
  const auto sent = SaveModel::instance()->GetSaveFileFromEncryptedString(
      ParseJson(server.Seen().back().body).value()["save_file"]);
  EXPECT_EQ(SaveModel::EntryIn(*sent, "PlayerModel", "diamonds"), diamonds + 100);
  EXPECT_EQ(SaveModel::EntryIn(*sent, "SocialMediaModel", "socialMediaBonuses"), Json({0, 0, 1}));
}

TEST_F(LoginPanelTest, TheQuestionForANameCoversItsPanelAndGoesWithIt) {
  AllowFacebook();
  const auto panel = Open(LoginPanelMode::CreateAccount);
  const auto input = AskForName(panel);
  // Back closes neither the question nor the panel below it.
  PressBack();
  World::RunFor(0.5f);
  EXPECT_TRUE(panel && input);
  // The question belongs to the panel and must not outlive it.
  panel->Destroy();
  World::RunFor(0.5f);
  EXPECT_FALSE(panel || input);
}

TEST_F(LoginPanelTest, OnlyTheOwnAccountLogsInAgain) {
  HaveAccount();
  const auto panel = Open(LoginPanelMode::Login);
  // The server accepts this login, but the name differs from the one on the device. The token must
  // not be taken over, or it would belong to another account than the rest of the data.
  server.Answer("/account/login", R"({"login_name": "Somebody", "auth_token": "new"})");
  Submit(panel, "secret1");
  EXPECT_EQ(Message(), "This is another account, not the one on this device.");
  EXPECT_EQ(account->authToken, "old");
  server.Answer("/account/login", "", 403);
  Submit(panel, "secret1");
  EXPECT_EQ(Message(), "Wrong name or password.");
  // A refused password is cleared, unlike after a lost connection, when it stays in its field.
  EXPECT_EQ(panel->PasswordText->Text(), "");
  server.Answer("/account/login", R"({"login_name": "Thumper", "auth_token": "new"})");
  Submit(panel, "secret1");
  EXPECT_EQ(account->authToken, "new");
  EXPECT_EQ(outcome, "success");
}

TEST_F(LoginPanelTest, OneLoginIsEnoughForAllThatWasRefused) {
  HaveAccount();
  const char* const refused[] = {"/player/sync", "/friends/list"};
  for (const char* path : refused) server.Answer(path, "", 401);
  // The start of the game may have called these already, so the counts are compared with what they
  // were before.
  const int syncs = server.Count(refused[0]), lists = server.Count(refused[1]);
  SyncPlayerData(nullptr);
  FriendsController::GetFriendList();
  RunUntil([] { return Http::IsIdle(); });
  World::RunFor(0.5f);
  PressBack();  // "Please log in again."
  World::RunFor(0.5f);
  // Must come before the login, because the refused calls are repeated right after it and would be
  // refused once more.
  for (const char* path : refused) server.Answer(path, "{}");
  server.Answer("/account/login", R"({"login_name": "Thumper", "auth_token": "new"})");
  const auto panel = World::FindFirst<LoginPanelScript>();
  ASSERT_TRUE(panel);
  panel->NormalButtonHandler();
  Submit(panel, "secret1");
  RunUntil([] { return Http::IsIdle(); });
  World::RunFor(0.5f);
  // One refused call and one repeat make two for each path, after a single login.
  EXPECT_EQ(server.Count(refused[0]), syncs + 2);
  EXPECT_EQ(server.Count(refused[1]), lists + 2);
  // A second login panel, opened for the second refusal, would still be showing here.
  EXPECT_FALSE(PanelModel::IsAnyPanelShowing());
}

TEST_F(LoginPanelTest, EditingSendsOnlyWhatIsNew) {
  HaveAccount();
  // Nothing was changed and the password is empty, so the panel reports success without asking the
  // server.
  Submit(Open(LoginPanelMode::EditAccount), "");
  EXPECT_EQ(outcome, "success");
  EXPECT_EQ(server.Count("/account/edit"), 0);
  server.Answer("/account/edit", "{}");
  const auto panel = Open(LoginPanelMode::EditAccount);
  panel->EmailText->SetText("you@there.org");
  Submit(panel, "");
  EXPECT_EQ(account->emailAddress, "you@there.org");
  // An empty password field means that the password stays as it is, so the key must be missing and
  // not sent as an empty text.
  EXPECT_FALSE(ParseJson(server.Seen().back().body)->contains("new_password"));
}

TEST_F(LoginPanelTest, AnAccountIsFetchedWithItsSave) {
  const auto saves = SaveModel::instance();
  PlayerModel::instance()->gold = 777;
  // The strings below are made from the save file, so the gold has to be written to it first.
  saves->SaveNow();
  const std::string good = saves->GetEncryptedStringFromSaveFile();
  const std::string newer = saves->GetEncryptedStringFromSaveFile(SaveModel::ModifySaveFile(
      saves->GetCurrentSaveFile(), "GameModel", "lastSavedVersion", std::string("99.0.0")));
  // With 1 in the game and on disk, the 777 at the end can only come from the fetched save.
  PlayerModel::instance()->gold = 1;
  saves->SaveNow();

  // A damaged one is refused, and one whose contents this version would lose.
  for (const std::string& save : {good.substr(50), newer, good}) {
    const std::string question = Fetch(save);
    EXPECT_NE(question.find("Boss trophies: 9"), std::string::npos) << question;
    EXPECT_EQ(outcome, save == good ? "success" : "failure");
    // Only the save of the newer version gets a second message, which names the version that is
    // needed. It is closed here so that the next Fetch finds its own question.
    if (save != newer) continue;
    const auto advice = World::Find("AlertPanelPrefab(Clone)")->Get<AlertPanelScript>();
    EXPECT_NE(advice->description->text.find("99.0.0"), std::string::npos) << advice->description->text;
    advice->yesButton->Click();
    World::RunFor(0.5f);
  }
  saves->SaveNow();  // must not write the old game over the new one
  Restart();
  EXPECT_EQ(PlayerModel::instance()->gold, 777);
  EXPECT_EQ(account->loginName, "Thumper");
  EXPECT_EQ(account->authToken, "t9");
}

TEST_F(LoginPanelTest, ThePlayersOwnBossesComeAlong) {
  const auto saves = SaveModel::instance();
  const auto plain = std::make_shared<BossInfo>(BossLook::Plain(BossID::Custom));
  // Copied before the boss gets a name. This is what he is called again when neither the save nor
  // the device may supply one.
  const std::string noName = plain->bossName;
  BossModel::instance()->AddCustomBoss(plain);
  BossModel::instance()->SetCustomName(0, "Fred");
  saves->SaveNow();
  const std::string save = saves->GetEncryptedStringFromSaveFile();
  // As they were when the bosses stayed at home.
  const std::string oldSave = saves->GetEncryptedStringFromSaveFile(
      SaveModel::ModifySaveFile(saves->GetCurrentSaveFile(), "BossModel", "allCustomInfo", Json()));

  const std::string picture = Files::DataFolder() + "TextureCache/" +
                              std::to_string(BossSheets::TEXTURE_CACHE_VERSION) + "/Custom_1_LWFSheet_Tiny";
  struct Case {
    std::string save, accountHere, name;
  };
  // Fetch logs in as Thumper. A save that contains the bosses decides the name, whoever was here
  // before. With an old save the bosses on the device count, but only if they belong to the same
  // account: Thumper keeps Bob, while Somebody's Bob is dropped and the boss is left without a
  // name.
  for (const auto& [fetched, accountHere, name] : {Case{save, "Somebody", "Fred"},
                                                   {save, "Thumper", "Fred"},
                                                   {oldSave, "Somebody", noName},
                                                   {oldSave, "Thumper", "Bob"}}) {
    SCOPED_TRACE(accountHere + " gets " + name);
    account->loginName = accountHere;
    // The round before has replaced the boss, so the local name and picture are set up anew.
    BossModel::instance()->SetCustomName(0, "Bob");
    BossSheets::SaveCustomLWFSheet(1, true, BossSizeLWF::Tiny);
    // After the pause the picture is on disk, which the check at the end of the round relies on.
    GameController::instance()->OnAppPaused(true);
    EXPECT_TRUE(Files::Exists(picture));
    Fetch(fetched);
    GameController::instance()->OnAppPaused(true);  // must not bring Bob back
    Restart();
    ASSERT_EQ(BossModel::instance()->GetCustomBossCount(), 1);
    EXPECT_EQ(BossModel::instance()->GetCustomBoss(0)->bossName, name);
    // The cached picture has to go in all four cases, even when the name stays.
    EXPECT_FALSE(Files::Exists(picture)) << "it shows the boss who was here before";
  }
}

TEST_F(LoginPanelTest, TheSaveGoesToTheServerEveryTenMinutesAtMost) {
  HaveAccount();
  // Static, so it outlives panels and tests. With 0 the first upload is due at once.
  FileTransferPanelScript::lastUploadTime = 0;
  server.Answer("/account/save", "{}");
  for (int i = 0; i < 2; ++i) {
    const auto panel = PanelModel::Open<FileTransferPanelScript>("FileTransferPanel");
    World::RunFor(0.5f);
    panel->uploadButton->Click();
    RunUntil([] { return Http::IsIdle(); });
    World::RunFor(0.5f);
  }
  // The second try is stopped on the device and ends in a message without a request.
  EXPECT_EQ(server.Count("/account/save"), 1);
  EXPECT_EQ(Message(), "That didn't work. Wait a few minutes and try again.");
}

TEST_F(LoginPanelTest, AnUploadOutlastsTheLoginThatItNeeds) {
  HaveAccount();
  FileTransferPanelScript::lastUploadTime = 0;
  // The upload is refused until the player logs in, and the first login fails as well. The upload
  // has to stay pending through both.
  server.Answer("/account/save", "", 401);
  server.Answer("/account/login", "", 403);
  PanelModel::Open<FileTransferPanelScript>("FileTransferPanel");
  World::RunFor(0.5f);
  World::FindFirst<FileTransferPanelScript>()->uploadButton->Click();
  RunUntil([] { return Http::IsIdle(); });
  World::RunFor(0.5f);
  PressBack();  // "Please log in again."
  World::RunFor(0.5f);
  const auto panel = World::FindFirst<LoginPanelScript>();
  ASSERT_TRUE(panel);
  panel->NormalButtonHandler();
  Submit(panel, "secret1");
  World::RunFor(0.5f);
  PressBack();  // "Wrong name or password."
  World::RunFor(0.5f);
  // Both replies change only now, after the wrong password, so that the second login and the
  // repeated upload succeed.
  server.Answer("/account/save", "{}");
  server.Answer("/account/login", R"({"login_name": "Thumper", "auth_token": "new"})");
  Submit(panel, "secret2");
  RunUntil([] { return Http::IsIdle(); });
  World::RunFor(0.5f);
  // The first, refused upload and its repeat after the login. The failed login in between must not
  // cause one.
  EXPECT_EQ(server.Count("/account/save"), 2);
  // The upload that was finished by way of the login counts for the waiting time too.
  EXPECT_GT(FileTransferPanelScript::lastUploadTime, 0);
  EXPECT_FALSE(PanelModel::IsAnyPanelShowing());
}
}  // namespace
