/*
 * Runs the chat panel in two modes, a friend's conversation or the party's. LoadChatTab and
 * LoadChatTabParty choose the mode, lay out the panel through SetPanel and fill the list; later
 * messages are added one at a time through AddMessage. partySelected and selectedFriend hold the
 * mode between calls, and sending, pictures, online status and labels all go by them.
 */
#include "social/panels/FriendsChatPanelScript.h"

#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/LocalizationModel.h"
#include "core/VNTool.h"
#include "platform/controls/TypedText.h"
#include "platform/objects/Placing.h"
#include "server/AccountModel.h"
#include "social/ChatController.h"
#include "social/FacebookController.h"
#include "social/FriendsController.h"
#include "social/MultiplayerController.h"
#include "social/Party.h"
#include "social/panels/ChatListItemScript.h"
#include "social/panels/DeleteFriendPanelScript.h"
#include "social/panels/FriendsPanelScript.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(FriendsChatPanelScript);
DEFINE_TEMPLATE_FIELDS(FriendsChatPanelScript, Component, chatScrollList, chatItemPrefab, chatTextInput,
                       chatSendButton, deleteFriendButton, backButton, facebookImage, avatarImage,
                       offlineText, nameText, levelText, bossKillText, weaponsText, trophyText, bonusEarnText,
                       mapsText, deleteText, sendText, footer, chatListBottom, panelBG, panelListBG)

namespace {
// A conversation with a friend leaves room for what there is to know of him.
struct Layout {
  Vec2 listBG;  // in pixels
  float listBGY;
  Vec2 viewSize;
  float listY, listBottomY;
};
// The party's list starts lower and reaches further down, because the footer about the friend is
// hidden then. A tablet gets a longer list: for a friend its view is 6.8 high instead of 3.5, and
// the input moves from 0.74 down to -0.92.
constexpr Layout FRIEND{{602, 418}, 2.54f, {5.5f, 3.5f}, 2.83f, 0.74f};
constexpr Layout FRIEND_TABLET{{602, 740}, 2.54f, {5.5f, 6.8f}, 2.83f, -0.92f};
constexpr Layout PARTY{{602, 907}, 0, {5.5f, 8.6f}, 0.3f, -4.4f};
constexpr Layout PARTY_TABLET{{602, 1230}, 0, {5.5f, 11.2f}, 0.3f, -6.02f};
}  // namespace

void FriendsChatPanelScript::OnFirstFrame() {
  OnClick(chatSendButton, this, &FriendsChatPanelScript::SendButtonHandler);
  OnClick(deleteFriendButton, this, &FriendsChatPanelScript::DeleteFriendButtonHandler);
  OnClick(backButton, this, &FriendsChatPanelScript::BackButtonHandler);
  chatTextInput->Submitted.Subscribe(this, [this](Ref<TextInput>) { SendChat(); });
  if (GameModel::IsIPad()) {
    panelBG->dimensions = {664, 1280};
    SetLocalY(footer, -3.85f);
  }
  // A conversation may have been loaded before the first frame, so the mode already chosen is laid
  // out again and not reset.
  SetPanel(partySelected);
  UpdateLanguage(LocalizationModel::instance()->currentLanguage);
}

void FriendsChatPanelScript::OnAppPaused(bool paused) {
  // With neither picture showing when the game comes back, loading is started again. The check for
  // a friend is needed because ShowPicture reads his Facebook ID, and the party has none.
  if (!paused && selectedFriend && !facebookImage->IsSwitchedOn() && !avatarImage->IsSwitchedOn())
    ShowPicture();
}

void FriendsChatPanelScript::SetPanel(bool isParty) {
  partySelected = isParty;
  const bool isTablet = GameModel::IsIPad();
  const Layout& layout = isParty ? (isTablet ? PARTY_TABLET : PARTY) : (isTablet ? FRIEND_TABLET : FRIEND);
  footer->SetActive(!isParty);
  panelListBG->dimensions = layout.listBG;
  SetLocalY(panelListBG->object, layout.listBGY);
  SetLocalY(chatScrollList->object, layout.listY);
  SetLocalY(chatListBottom, layout.listBottomY);
  chatScrollList->SetViewSize(layout.viewSize);
}

void FriendsChatPanelScript::SetPlayerOnline(bool isOnline) {
  chatTextInput->object->SetActive(isOnline);
  chatSendButton->object->SetActive(isOnline);
  offlineText->object->SetActive(!isOnline);
}

// Opening.

void FriendsChatPanelScript::LoadChatTab(const std::string& friendID) {
  SetPanel(false);
  chatTextInput->SetText("");
  // Emptied before the lookup, so that the rows of the conversation before do not stay when the
  // friend is unknown.
  Fill({});
  const auto known = FriendsController::instance()->GetFriendsInfo(friendID);
  if (!known) return;
  // Has to be set before the next two calls: ShowPicture reads it, and ChangeChatPanelPlayerStatus
  // ignores names other than that of the selected friend.
  selectedFriend = known;
  ShowPicture();
  ChangeChatPanelPlayerStatus(known->loginName);
  known->ClearNewChat();
  Fill(known->chatList);
  UpdateLanguage(LocalizationModel::instance()->currentLanguage);
  known->LoadExtraFriendInfo();
}

void FriendsChatPanelScript::LoadChatTabParty() {
  SetPanel(true);
  // Without a selected friend, AddChatMessage and status changes leave the panel alone, and
  // UpdateLanguage shows the party's title.
  selectedFriend = nullptr;
  // The party has no status of its own, so the input is switched on here; it may still be hidden
  // from an offline friend.
  SetPlayerOnline(true);
  Party::instance()->RemovePartyChatNotification();
  chatTextInput->SetText("");
  Fill(Party::instance()->PartyChatList());
  UpdateLanguage(LocalizationModel::instance()->currentLanguage);
}

void FriendsChatPanelScript::Fill(const std::vector<ChatMessage>& chats) {
  chatScrollList->Clear();
  for (const ChatMessage& chat : chats) {
    const auto row = World::Copy(chatItemPrefab)->Get<ChatListItemScript>();
    // SetText also sets the row's length, so it comes before the list is recomputed.
    row->SetText(chat);
    chatScrollList->Add(row->object->Get<ScrollItem>());
  }
  // Once after the last row is enough, and the scrolling comes after it because it depends on the
  // new length.
  chatScrollList->Recompute();
  chatScrollList->ScrollTo(1);
}

void FriendsChatPanelScript::ShowPicture() {
  RestartRoutine("GetFBPic",  // that of the friend before may still be on its way
                 FacebookController::GetFBPicOr(avatarImage, selectedFriend->facebookID, facebookImage));
}

void FriendsChatPanelScript::ChangeChatPanelPlayerStatus(const std::string& loginName) {
  if (!selectedFriend || selectedFriend->loginName != loginName) return;
  // The status is looked up afresh by name, not read from selectedFriend. A friend who is no
  // longer known counts as offline.
  const auto known = FriendsController::instance()->GetFriendsInfo(loginName);
  SetPlayerOnline(known && (known->status == FriendStatus::Online || known->status == FriendStatus::InParty));
}

// Talking.

void FriendsChatPanelScript::AddChatMessage(const ChatMessage& message) {
  const bool isOwn = message.sender == AccountModel::instance()->loginName;
  // Own messages are let through as well as the friend's. While the party is shown there is no
  // selected friend, and nothing is added by this way.
  if (selectedFriend && (isOwn || message.sender == selectedFriend->loginName)) AddMessage(message);
}

void FriendsChatPanelScript::AddMessage(const ChatMessage& message) {
  const auto row = World::Copy(chatItemPrefab)->Get<ChatListItemScript>();
  row->SetText(message);
  chatScrollList->Add(row->object->Get<ScrollItem>());
  // Own lines have had their click in SendChat.
  if (message.sender != AccountModel::instance()->loginName) PlayClick();
  chatScrollList->Recompute();
  chatScrollList->ScrollTo(1);
}

void FriendsChatPanelScript::SendChat() {
  const std::string text = CutText(chatTextInput->Text(), LONGEST_TEXT);
  // The input is emptied even if the text turns out to be blank, so blanks do not stay behind.
  chatTextInput->SetText("");
  if (Trimmed(text).empty()) return;
  PlayClick();
  const DateTime now = DateTime::UtcNow();
  const std::string& ownName = AccountModel::instance()->loginName;
  const std::string& room = MultiplayerController::instance()->currentRoomId;
  // For the party, the line is sent to the room and then added by hand to both the party's stored
  // chat and this list. For a friend, all of that is left to AddChat.
  if (partySelected && !room.empty()) {
    ChatController::instance()->SendRoomMessage(room, text);
    // One object serves both places, so the stored line and the shown one have the same time and
    // text.
    const ChatMessage line{now, text, ownName};
    Party::instance()->AddToPartyChat(line);
    AddMessage(line);
  } else if (selectedFriend) {
    selectedFriend->AddChat(now, text, ownName);
  }
}

void FriendsChatPanelScript::SendButtonHandler() {
  PlayClick();
  SendChat();
}

void FriendsChatPanelScript::DeleteFriendButtonHandler() {
  PlayClick();
  // The dialog keeps its own pointer to the friend, so switching the conversation behind it does
  // not change who is to be deleted.
  PanelModel::Open<DeleteFriendPanelScript>("DeleteFriendPanel")->SetupDeleteFriendPanel(selectedFriend);
}

void FriendsChatPanelScript::BackButtonHandler() {
  PlayClick();
  FriendsController::instance()->friendsPanel->HideFriendsChatPanel();
}

void FriendsChatPanelScript::UpdateLanguage(Language) {
  ShowLocalized(offlineText, "FRIENDS_OFFLINE");
  ShowLocalized(sendText, "SEND");
  ShowText(nameText, selectedFriend ? AsTyped(selectedFriend->loginName) : Localized("MY_PARTY"));
  LocalizationModel::instance()->SetFont(chatTextInput->textMesh);
  chatTextInput->placeholder = Localized("CHAT");
  // What has been typed is set again unchanged, after the font and the placeholder are new. The
  // copy keeps the argument apart from the input's own text while that is replaced.
  chatTextInput->SetText(std::string(chatTextInput->Text()));
  // The rest are facts about a friend, which the party does not have.
  if (!selectedFriend) return;
  const auto fact = [](const Ref<TextMesh>& label, const char* key, const std::string& value) {
    ShowText(label, WithColon(key) + " " + value);
  };
  fact(levelText, "Level", std::to_string(selectedFriend->level));
  fact(bossKillText, "BOSS_KILLS", std::to_string(selectedFriend->bossKills));
  fact(weaponsText, "WEAPONS_2", std::to_string(selectedFriend->numWeapons));
  fact(trophyText, "BOSS_TROPHIES", std::to_string(selectedFriend->bossTrophies));
  fact(bonusEarnText, "BONUS_EARN_RATE", NumberText(selectedFriend->bonusEarnRate));
  fact(mapsText, "MAPS_2", std::to_string(selectedFriend->unlockedMaps));
  ShowLocalized(deleteText, "DELETE_FRIEND");
}
