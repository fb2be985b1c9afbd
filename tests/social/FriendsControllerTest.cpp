/*
 * Plays messages from friends into the running game and checks what the list, the conversations,
 * the badge and the alerts make of them. A test sends with Say or Chat, lets Hear deliver what was
 * sent, and then reads the result through Info, Status, Badge or ListTexts. Whatever slides in or
 * waits for an answer needs frames first, hence the RunFor and RunUntil calls before the checks.
 * The player is anna1, and the expected values rest on the friends of the fixture: bob42 online,
 * cleo5 offline, dora6 and emil7 pending. The last two tests need no connection.
 */
#include <gtest/gtest.h>

#include "boss/BossInfo.h"
#include "boss/BossModel.h"
#include "boss_behaviour/FinisherController.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/Hand.h"
#include "core/PlayScene.h"
#include "core/PlayerModel.h"
#include "platform/network/Http.h"
#include "social/FriendsController.h"
#include "social/OnlineGame.h"
#include "social/Party.h"
#include "social/panels/FriendsChatPanelScript.h"
#include "social/panels/FriendsListItemScript.h"
#include "social/panels/FriendsPanelScript.h"
#include "stages/framework/StageController.h"
#include "ui/HUD.h"
#include "ui/framework/AlertPanelScript.h"
#include "ui/framework/CenterNotificationContainer.h"
#include "ui/framework/Labels.h"
#include "ui/framework/LoadingAnimationScript.h"
#include "ui/framework/NotificationModel.h"
#include "ui/framework/PanelModel.h"

namespace {
class Friends : public OnlineGame {
 protected:
  void SetUp() override {
    OnlineGame::SetUp();
    ASSERT_TRUE(Connect());
  }
  std::shared_ptr<FriendsInfo> Info(const std::string& name) const { return friends->GetFriendsInfo(name); }
  // The record is used without a check, so the name must be one that the list knows. For a name
  // that may be missing, IsFriend is the question to ask.
  FriendStatus Status(const std::string& name) const { return Info(name)->status; }
  std::string Badge() const {
    // The number is read after one more frame, so that it takes in what has changed since the last
    // one.
    World::RunFrame();
    return HUD::instance()->multiplayerButton->object->Child("Badge/Number")->Get<TextMesh>()->text;
  }
  // Each item gives one text, a header its caption and a friend his login name, so headers and
  // rows can be compared as a single sequence.
  std::vector<std::string> ListTexts() const {
    std::vector<std::string> texts;
    for (const auto& item : friends->friendsPanel->friendsScrollList->Items())
      texts.push_back(item->object->GetBelow<TextMesh>(true)->text);
    return texts;
  }
  // A line of conversation is addressed to the player and not to a room. Several can be sent in a
  // row before one Hear, and they arrive in that order.
  void Chat(const std::string& from, const std::string& text) {
    Say(from, "direct_message", {{"message", text}}, "", "anna1");
  }
  // The title of the alert that is open, which closes.
  std::string Alert() const {
    const auto alert = World::FindFirst<AlertPanelScript>();
    if (!alert) return "";
    // The title is copied before its object is destroyed. The frame afterwards leaves the next
    // caller a scene without this alert.
    const std::string text = alert->title->text;
    World::Destroy(alert->object);
    World::RunFrame();
    return text;
  }
};

class FriendsOnTablet : public Friends {
 protected:
  void SetUp() override {
    // The window gets its 4 to 3 shape before the game is set up, so that the panels are laid out
    // for it from the start.
    Window::SetSize(1024, 768);
    Friends::SetUp();
  }
};
}  // namespace

TEST_F(Friends, ThePlayersOwnRowKeepsUpWithHisTrophies) {
  // The number is copied, because the record itself changes with the trophy. No message is sent
  // here: the player's own row has to follow PlayerModel directly.
  const int before = Info("anna1")->bossTrophies;
  PlayerModel::instance()->AddBossTrophy();
  EXPECT_EQ(Info("anna1")->bossTrophies, before + 1);
}

TEST_F(Friends, StandInOrderUnderTheirHeaders) {
  friends->ShowFriendsPanel(true);
  World::RunFor(1);
  // The player comes first, then those pending, online and offline, each group under its header.
  EXPECT_EQ(ListTexts(), (std::vector<std::string>{"anna1", Localized("FRIENDS_PENDING"), "dora6", "emil7",
                                                   Localized("FRIENDS_ONLINE"), "bob42",
                                                   Localized("FRIENDS_OFFLINE"), "cleo5"}));
  // News comes beside them.
  NotificationModel::instance()->CreateNotification("News");
  World::RunFor(0.5f);
  // Beyond 3 the notification stands to the right, clear of the open panel.
  EXPECT_GT(NotificationModel::instance()->allCenterNotificationContainers.back()->object->LocalPosition().x,
            3);
  // Bob was the only one online, so the header of that group has to go with him. The pending group
  // loses Dora but keeps its header, because Emil is still in it.
  Say("bob42", "friend_offline", nullptr, "", "anna1");
  Say("dora6", "friend_request_removed", nullptr, "", "anna1");
  ASSERT_TRUE(Hear());
  EXPECT_EQ(ListTexts(), (std::vector<std::string>{"anna1", Localized("FRIENDS_PENDING"), "emil7",
                                                   Localized("FRIENDS_OFFLINE"), "bob42", "cleo5"}));
}

TEST_F(Friends, ThePanelStaysAwayFromFilmsAndBattles) {
  const auto boss = BossController::instance()->GetLocalBoss();
  // The left edge of the picture is the camera's x less half the width, which is half the height
  // times the aspect ratio: 5 times 1.6 puts the edge 8 left of the camera. The panel is out when
  // even its right side lies beyond that edge. Half a second passes first, so that a panel on its
  // way can arrive.
  const auto isOut = [&] {
    World::RunFor(0.5f);
    const auto camera = HUD::instance()->hudCamera;
    const float edge = camera->object->Position().x - camera->halfHeight * GameModel::GetAspectRatio();
    return friends->friendsPanel->panelBG->WorldBounds().max.x < edge;
  };
  friends->ShowFriendsPanel(false);
  EXPECT_FALSE(isOut());
  boss->KillBossNoReward(true);
  // The finisher must push out the panel that is open, and the next call must not bring it back
  // while the film runs.
  FinisherController::instance()->PerformFinisherSequence(boss, false);
  EXPECT_TRUE(isOut());
  friends->ShowFriendsPanel(false);
  EXPECT_TRUE(isOut());
  // Loading a stage ends the film. Without this step the panel would still be refused below.
  StageController::instance()->LoadStage(StageID::Stage2, nullptr);
  World::RunFor(0.5f);
  EXPECT_TRUE(HUD::instance()->menuButton->IsActive()) << "the film has ended with its stage";

  friends->ShowFriendsPanel(false);
  EXPECT_FALSE(isOut());
  // The boss is unlocked before he is spawned, and his arrival for the player starts a battle. The
  // panel has to leave without being told, and a conversation, which would bring the panel with
  // it, is refused as well.
  BossModel::instance()->GetBossInfo(BossID::CarloPunk)->bossState = BossState::Unlocked;
  BossController::instance()->SpawnBoss(BossID::CarloPunk, "anna1", Vec3(0), 200, 0);
  EXPECT_TRUE(isOut());
  friends->ShowFriendsChatPanel(false, Info("bob42"));
  EXPECT_TRUE(isOut());
}

TEST_F(Friends, ANoticeMakesWayForThePanelWithItsButton) {
  Chat("bob42", "hi");
  ASSERT_TRUE(Hear());
  const auto notice = World::FindFirst<FriendNotificationContainer>();
  ASSERT_TRUE(notice);
  // The same notice is looked at twice, so the order matters: first with the panel closed, then
  // after it has opened and the notice has had to move.
  for (const bool isPanelOpen : {false, true}) {
    if (isPanelOpen) friends->ShowFriendsPanel(true);
    World::RunFor(0.5f);
    // With the panel open the notice moves to the right and below the menu button; without it,
    // neither is true.
    EXPECT_EQ(notice->object->LocalPosition().x > 3, isPanelOpen);
    const auto bottomOfMenuButton = HUD::instance()->menuButton->object->Get<Renderer>()->WorldBounds().min.y;
    EXPECT_EQ(notice->bgSprite->WorldBounds().max.y < bottomOfMenuButton, isPanelOpen);
    // The button has to move along with its banner. It must lie within the banner above, below and
    // on the right, and the banner's right side must still be inside the picture, which is
    // measured in pixels of the screen.
    const Bounds banner = notice->bgSprite->WorldBounds(),
                 button = notice->yesButton->object->Get<Renderer>()->WorldBounds();
    EXPECT_LT(banner.min.y, button.min.y);
    EXPECT_GT(banner.max.y, button.max.y);
    EXPECT_GT(banner.max.x, button.max.x);
    EXPECT_GT(Window::PictureSize().x, HUD::instance()->hudCamera->WorldToScreen(banner.max).x);
  }
  // Four seconds let the first notice run out. The second line then comes while the panel is open.
  World::RunFor(4);
  Chat("bob42", "still there?");
  ASSERT_TRUE(Hear());
  World::RunFor(2);
  // The notice may have been destroyed or only switched off. Both will do, so the reference is
  // tested before it is used.
  EXPECT_FALSE(notice && notice->object->IsActive()) << "unseen, it must not take a finger";
}

TEST_F(Friends, ANoticeShowsTheBeginningOfALongLineAndTheConversationAllOfIt) {
  std::string line;
  // Fifty times five characters make a line of 250, too long for the three lines of text that a
  // notice may have. The conversation has to keep it to the last blank.
  for (int i = 0; i < 50; ++i) line += "word ";
  Chat("bob42", line);
  ASSERT_TRUE(Hear());
  EXPECT_LT(World::FindFirst<FriendNotificationContainer>()->containerText->LineCount(), 4);
  EXPECT_EQ(Info("bob42")->chatList.back().chatMessageText, line);
}

TEST_F(Friends, ShowTheirPictureOrElseTheAvatar) {
  // A picture is provided for face8 alone. The request for gone8 finds none, so the avatar has to
  // step in.
  web.Answer("/face8/picture", Texture::Make(2, 2)->ToPng());
  for (const char* name : {"face8", "gone8"}) {
    Say(name, "friend_request", {{"facebook_id", name}, {"boss_trophies", 4}}, "", "anna1");
  }
  ASSERT_TRUE(Hear());
  friends->ShowFriendsPanel(true);
  World::RunFor(0.5f);
  // Names what a row shows. If both pictures were on, the answer would be "pictureavatar", so the
  // comparisons below also prove that just one of them is visible.
  const auto picture = [&](const std::string& name) -> std::string {
    for (const auto& row :
         friends->friendsPanel->friendsScrollList->object->GetAllBelow<FriendsListItemScript>()) {
      if (row->friendInfo->loginName != name) continue;
      return (row->facebookPicture->IsSwitchedOn() ? "picture" : "") +
             std::string(row->heroPicture->IsSwitchedOn() ? "avatar" : "");
    }
    return "no row";
  };
  // While a picture is being fetched a row may show neither, so the test waits until both rows
  // have settled on something. A missing row ends the wait too and then fails the comparison.
  ASSERT_TRUE(RunUntil([&] { return !picture("face8").empty() && !picture("gone8").empty(); }));
  EXPECT_EQ(picture("face8"), "picture");
  EXPECT_EQ(picture("gone8"), "avatar");
  EXPECT_EQ(picture("bob42"), "avatar");
}

TEST_F(Friends, RequestsGoToTheServerOnlyWhenTheyMakeSense) {
  struct Case {
    const char *name, *path, *alert;
  };
  // A case has either a path that must be asked for or an alert that must appear. Blanks around a
  // name do no harm. Dora has asked the player herself, so a request to her becomes an acceptance,
  // whereas Emil has already been asked and is not asked twice.
  for (const auto& [name, path, alert] : {Case{"  Frida8 ", "/friends/request", ""},
                                          {"abcd", "", "INVALID_CODE"},
                                          {"emil7", "", "FRIENDS_REQUEST_ALREADY"},
                                          {"dora6", "/friends/request/accept", ""},
                                          {"anna1", "", "FRIENDS_CANT_ADD_SELF"},
                                          {"bob42", "", "FRIENDS_ALREADY"}}) {
    const size_t before = web.Seen().size();
    friends->SendFriendRequest(name);
    if (*path) {
      ASSERT_TRUE(RunUntil([&] { return web.Count(path) == 1; })) << name;
    } else {
      // Half a second gives a mistaken request the time to show up in the count. Alert also closes
      // what it reads, so the next case starts without it.
      World::RunFor(0.5f);
      EXPECT_EQ(web.Seen().size(), before) << name;
      EXPECT_EQ(Alert(), Localized(alert)) << name;
    }
  }
}

TEST_F(Friends, TheirStatusFollowsWhatTheyDo) {
  struct Case {
    const char *from, *type;
    FriendStatus status;
  };
  // The cases build on each other, so their order matters. Bob is offline when he leaves a room
  // for the second time, and that must not bring him online; only friend_online does. A request
  // turns even a friend into somebody pending, and frida8 enters the list by hers.
  for (const auto& [from, type, status] : {Case{"bob42", "friend_join_room", FriendStatus::InParty},
                                           {"bob42", "friend_leave_room", FriendStatus::Online},
                                           {"bob42", "friend_offline", FriendStatus::Offline},
                                           {"bob42", "friend_leave_room", FriendStatus::Offline},
                                           {"bob42", "friend_online", FriendStatus::Online},
                                           {"bob42", "friend_request", FriendStatus::PendingRecieved},
                                           {"emil7", "friend_added", FriendStatus::Online},
                                           {"frida8", "friend_request", FriendStatus::PendingRecieved}}) {
    Say(from, type, {{"status", "online"}, {"boss_trophies", 4}}, "", "anna1");
    ASSERT_TRUE(Hear());
    EXPECT_EQ(Status(from), status) << from << " " << type;
  }
  Say("bob42", "friend_removed", nullptr, "", "anna1");
  // News of somebody who is not in the list must not put him there.
  Say("nobody", "friend_online", nullptr, "", "anna1");
  ASSERT_TRUE(Hear());
  EXPECT_FALSE(friends->IsFriend("bob42") || friends->IsFriend("nobody"));
}

TEST_F(Friends, AreAskedForAgainAfterALostConnection) {
  EXPECT_EQ(Status("bob42"), FriendStatus::Online);
  // The new answer is in place before the connection breaks. The status "party" can therefore only
  // come from a list that was fetched after the break.
  web.Answer("/friends/list", R"({"friends": [{"login_name": "bob42", "status": "party"}]})");
  talk.Break();
  EXPECT_TRUE(RunUntil([&] { return Status("bob42") == FriendStatus::InParty; }));
}

TEST_F(Friends, WhoFetchesAnotherAccountLosesTheFormerName) {
  // Remembers how much was sent under the former name, so that the loop below looks only at what
  // came later.
  const size_t before = talk.Seen().size();
  StartGame();
  ServerVarsModel::multiplayerEnabled = true;
  hub = BackgroundMessageController::instance();
  hub->OnAppPaused(false);
  World::RunFor(1.5f);
  EXPECT_TRUE(RunUntil([] { return Http::IsIdle(); }));
  // The new name arrives when the hub is already running and the requests have come to rest. What
  // is sent from then on must carry it.
  AccountModel::instance()->loginName = "zoe99";
  ASSERT_TRUE(Connect());
  const auto seen = talk.Seen();
  // Without a new message the loop would check nothing and the test would pass for no reason.
  ASSERT_GT(seen.size(), before);
  for (size_t i = before; i < seen.size(); ++i) EXPECT_EQ(seen[i].argument["from"], "zoe99");
}

TEST_F(Friends, WhatIsNewIsCounted) {
  Chat("bob42", "hi");
  Chat("bob42", "^Cff0000ffthere?");
  Chat("stranger", "buy my coins");
  Say("bob42", "game_invite", {{"stage", "Stage2"}}, "room9", "anna1");
  // This is not the name of a stage, so the invitation is neither counted nor kept. The stranger's
  // line above is not counted either.
  Say("cleo5", "game_invite", {{"stage", "../Stage2"}}, "room9", "anna1");
  ASSERT_TRUE(Hear());
  EXPECT_EQ(Badge(), "4") << "two lines, an invitation and Dora's request";
  EXPECT_EQ(Info("bob42")->partyInviteStage, StageID::Stage2);
  EXPECT_FALSE(Info("cleo5")->PartyInviteActive());

  // Opening the conversation marks Bob's two lines as read: 4 less 2 leaves his invitation and
  // Dora's request.
  friends->ShowFriendsChatPanel(false, Info("bob42"));
  World::RunFor(1);
  EXPECT_EQ(Badge(), "2");
  const auto rows = friends->friendsChatPanel->chatScrollList->Items();
  ASSERT_EQ(rows.size(), 2u);
  // The second row holds the line with the colour mark. The game's own white mark must be there,
  // and the one that Bob typed must be gone.
  const auto text = rows[1]->object->GetBelow<TextMesh>(true);
  EXPECT_NE(text->text.find("^Cffffffff"), std::string::npos);
  EXPECT_EQ(text->text.find("^Cff0000ff"), std::string::npos) << "players don't colour the game's texts";
}

TEST_F(FriendsOnTablet, NothingBehindAConversationCanBePressed) {
  friends->ShowFriendsPanel(true);
  World::RunFor(1);
  const Ref<Camera> interface = GameController::instance()->hudCamera;
  // The place of the button is taken while the list is open and at rest, and is kept for both
  // taps.
  const Vec2 behind(interface->WorldToScreen(friends->friendsPanel->addFriend->object->Position()));
  // A frame passes between press and lift, so that the game sees the finger down. The second then
  // gives a panel time to open.
  const auto tap = [&] {
    Input::PressFinger(1, behind);
    World::RunFrame();
    Input::LiftFinger(1, behind);
    World::RunFor(1);
    return PanelModel::IsAnyPanelShowing();
  };
  friends->ShowFriendsChatPanel(false, Info("bob42"));
  World::RunFor(1);
  EXPECT_FALSE(tap());
  friends->friendsPanel->HideFriendsChatPanel();
  World::RunFor(1);
  // The same tap now opens a panel, which proves that the point really lies on the button and that
  // the first tap was stopped by the conversation.
  EXPECT_TRUE(tap());
}

TEST_F(Friends, TheBackKeyLeavesTheConversationAndThenThePanel) {
  friends->ShowFriendsChatPanel(false, Info("bob42"));
  std::string left;
  // Each press adds two characters, one for the panel and one for the conversation. The first
  // press leaves "p-" and the second "--", together "p---".
  for (int i = 0; i < 2; ++i) {
    World::RunFor(1);
    PressBack();
    left += friends->friendsPanel->isVisible ? 'p' : '-';
    left += friends->friendsPanel->chatPanelVisible ? 'c' : '-';
  }
  EXPECT_EQ(left, "p---");
}

TEST_F(Friends, AnInvitationIntoAClosedRoomIsDropped) {
  // Only the answer to joinRoom is changed, to a refusal. The other events are answered as usual,
  // so nothing but the closed room can stop the player.
  talk.Acknowledge([](const std::string& event, const Json& request) {
    Json answer = Answer(event, request);
    if (event == "joinRoom") answer[1]["data"]["joined"] = false;
    return answer;
  });
  Say("bob42", "game_invite", {{"stage", "Stage2"}}, "room9", "anna1");
  ASSERT_TRUE(Hear());
  Party::instance()->AcceptPartyInvite(Info("bob42"));
  EXPECT_TRUE(RunUntil([&] { return !Info("bob42")->PartyInviteActive(); }));
  EXPECT_EQ(GameController::instance()->roomState, RoomState::SinglePlayer);
  World::RunFor(2);
  EXPECT_FALSE(World::FindFirst<LoadingAnimationScript>()) << "the stage shows again";
}

TEST_F(Friends, WhoHasGoneLeavesNothingToRead) {
  Chat("bob42", "hi");
  ASSERT_TRUE(Hear());
  EXPECT_EQ(Badge(), "2") << "a line and Dora's request";
  // What is unread goes with its friend: Bob takes his line along, and Dora her request.
  friends->RemoveFriend("bob42");
  EXPECT_EQ(Badge(), "1");
  friends->RemoveFriend("dora6");
  EXPECT_EQ(Badge(), "");
}

TEST_F(Friends, ConversationsAreKept) {
  Info("bob42")->AddChat(DateTime::Of(2026, 3, 5, 14, 3, 9), "hi", "anna1");
  // A line that the player adds himself is also sent to the friend.
  ASSERT_TRUE(RunUntil([&] { return Sent("direct_message")["to"] == "bob42"; }));
  for (int i = 0; i < 12; ++i) Chat("cleo5", "line " + std::to_string(i));
  ASSERT_TRUE(Hear());
  const SaveDict saved = friends->GetSaveDict();
  const auto chats = saved.GetValueOrEmpty<std::map<std::string, std::vector<std::string>>>("chatMessages");
  EXPECT_EQ(chats.at("bob42"), std::vector<std::string>{"03/05/2026 14:03:091hi"});
  EXPECT_EQ(chats.at("cleo5").size(), 10u);
  EXPECT_EQ(chats.at("cleo5").back(), "03/05/2026 14:03:090line 11");

  // What was saved is not lost while the friends are not known yet.
  World::LoadScene("PlayScene");
  World::RunFrame();
  // The loaded scene has its own controller, so the fixture's pointer must be renewed before it is
  // used.
  friends = FriendsController::instance();
  friends->LoadSaveDict(saved);
  EXPECT_EQ(ToJson(friends->GetSaveDict()), ToJson(saved));
  AccountModel::instance()->loginName = "anna1";
  FriendsController::UpdateFriendsList();
  ASSERT_TRUE(RunUntil([&] { return friends->IsFriend("bob42"); }));
  ASSERT_EQ(Info("bob42")->chatList.size(), 1u);
  EXPECT_EQ(Info("bob42")->chatList[0].sender, "anna1");
  // The number of unread lines is saved apart from the lines, so it is still 12 although ten are
  // left.
  EXPECT_EQ(Info("cleo5")->newChat, 12);
  EXPECT_EQ(ToJson(friends->GetSaveDict()), ToJson(saved));
}

TEST(FriendsInfo, ShortensRealNames) {
  // The last name is cut to its first letter and a point, names before it stay whole and surplus
  // blanks vanish. A last name of one letter stays without a point. "Ann Müller" can be shown
  // because the umlaut lies in the part that is cut off.
  for (const auto& [name, shown] : std::map<std::string, std::string>{{"", ""},
                                                                      {"Ann", "Ann"},
                                                                      {" Ann  Mary Smith ", "Ann Mary S."},
                                                                      {"Ann B", "Ann B"},
                                                                      {"Ann Müller", "Ann M."},
                                                                      {"Zoë Smith", ""},
                                                                      {"Ann-Mary B", ""}})
    EXPECT_EQ(FriendsInfo::FormatFacebookName(name), shown) << name;
}

TEST(ChatMessage, SkipsWhatIsNoLine) {
  const PlayScene scene;
  // These fall short of the saved form in different ways: the second has a date and a digit but no
  // text, and the third has text but an impossible date.
  for (const char* text :
       {"", "03/05/2026 14:03:091", "99/99/2026 14:03:091hi", "not a line of any conversation"})
    EXPECT_FALSE(ChatMessage::Read(text, "bob42")) << text;
}
