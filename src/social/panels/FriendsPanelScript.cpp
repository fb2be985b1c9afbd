/*
 * Builds the friends panel and slides it in and out at the left edge of the HUD. OnFirstFrame
 * connects buttons and events, works out both resting places and makes the first attempt to open.
 * A change in the list is only noted in needToResort; OnFrame then lets ReorderFriendsList put
 * everything in order once, and only while the panel is visible. Rows and headers are kept in
 * fields and in a map by login name, so a new order moves existing rows instead of making them
 * again. The conversation lies within the same panel and is shown or hidden by its local x alone.
 */
#include "social/panels/FriendsPanelScript.h"

#include "boss_behaviour/FinisherController.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/ServerVarsModel.h"
#include "core/VNConst.h"
#include "core/VNTool.h"
#include "platform/objects/Placing.h"
#include "progression/PlayerSync.h"
#include "server/AccountModel.h"
#include "server/panels/LoginPanelScript.h"
#include "social/BackgroundMessageController.h"
#include "social/FacebookController.h"
#include "social/FacebookLinking.h"
#include "social/FriendsController.h"
#include "social/MultiplayerController.h"
#include "social/Party.h"
#include "social/panels/AddFriendPanelScript.h"
#include "social/panels/FriendsListItemScript.h"
#include "social/panels/FriendsPartyListItemScript.h"
#include "stages/framework/BossBattleController.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"
#include "ui/framework/NotificationModel.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(FriendsPanelScript);
REGISTER_COMPONENT(FriendPanelScrollList);
REGISTER_COMPONENT(FriendsCategoryListItemScript);
DEFINE_TEMPLATE_FIELDS(FriendsPanelScript, Component, friendsScrollList, chatPanel, friendPrefab,
                       categoryPrefab, partyOptionsPrefab, addFriend, importButton, reconnectButton,
                       toggleButton, publicMatchButton, addFriendText, importText, reconnectText,
                       publicMatchText, publicMatchStatus, noFriends, reconnect, connectIconGrey,
                       facebookLogo, facebookPicture, panelBG, listBG, footer, refreshFriendTimeSeconds)

namespace {
// Such things are moved aside and not switched off, so showing them again is only a change of x.
constexpr float HIDDEN_X = -100;  // of what is not shown within the panel
constexpr float CHAT_HIDDEN_X = -20;

// The bosses of those who are in a room stand together.
bool IsInParty() {
  const RoomState state = GameController::instance()->roomState;
  return state == RoomState::InRandom || state == RoomState::InFriendly;
}

// The row that stands for something, or a new one when it is gone or on its way out.
template <class Row>
Ref<ScrollItem> Keep(Ref<Row>& row, const Ref<SceneObject>& prefab) {
  // The reference is the caller's own field or map entry, so a new row is stored there and the
  // next sorting finds it.
  if (!CanReceive(row)) row = World::Copy(prefab)->template Get<Row>();
  return row ? row->object->template Get<ScrollItem>() : nullptr;
}
}  // namespace

void FriendsPanelScript::OnFirstFrame() {
  OnClick(addFriend, this, &FriendsPanelScript::AddFriendButtonHandler);
  OnClick(importButton, this, &FriendsPanelScript::ImportFriendsButtonHandler);
  OnClick(reconnectButton, this, &FriendsPanelScript::ReconnectButtonHandler);
  OnClick(publicMatchButton, this, &FriendsPanelScript::PublicMatchButtonHandler);
  OnClick(toggleButton, this, &FriendsPanelScript::ToggleButtonHandler);
  const auto hub = BackgroundMessageController::instance();
  hub->OnConnected.Subscribe(this, &FriendsPanelScript::OnConnectionChange);
  hub->OnDisconnected.Subscribe(this, &FriendsPanelScript::OnConnectionChange);
  GameController::instance()->RoomStateUpdatedDelegate.Subscribe(this,
                                                                 &FriendsPanelScript::RoomStateChangedHelper);
  GameController::instance()->LanguageChangedDelegate.Subscribe(this, [this](Language) { UpdateLanguage(); });
  // These are the player's alone.
  GameController::instance()->BossFinisherStarted.Subscribe(this, &FriendsPanelScript::MovePanelOut);
  // MovePanelIn refuses to open during a finisher or a battle sequence, so the player cannot bring
  // the panel back while either lasts.
  BossBattleController::instance()->BossBattleOpeningDelegate.Subscribe(this,
                                                                        &FriendsPanelScript::MovePanelOut);

  if (GameModel::IsIPad()) TakeTabletLayout();
  TakePosition();
  SetConnected();
  UpdateLanguage();
  // Who has only just made his account was never connected.
  if (!BackgroundMessageController::instance()->IsConnected()) FriendsController::GetFriendList();
}

void FriendsPanelScript::OnFrame() {
  // While the panel is out, needToResort stays set, and the sorting is made up for in the first
  // frame after it opens.
  if (!isVisible) return;
  // The flag is cleared before the sorting, so a change noted during the sorting is dealt with in
  // the next frame and not lost.
  if (std::exchange(needToResort, false)) ReorderFriendsList();
  // The phone's back key leaves the conversation first, and then the panel.
  if (!Input::WentDown(Key::Escape)) return;
  // The key clicks the button that a finger would press, so both ways run through the same
  // handler. If that button is out of reach, the key does nothing.
  const Ref<Button> cross = chatPanelVisible ? chatPanel->backButton : toggleButton;
  if (cross->IsInReach()) cross->Click();
}

void FriendsPanelScript::OnAppPaused(bool paused) {
  // The picture is asked for again only when neither the logo nor the picture is showing.
  // Otherwise coming back to the app loads nothing.
  if (!paused && !facebookLogo->IsSwitchedOn() && !facebookPicture->IsSwitchedOn()) ShowOwnPicture();
}

// Sliding.

void FriendsPanelScript::TakePosition() {
  const auto box = object->Get<BoxCollider>();
  const auto camera = HUD::instance()->hudCamera;
  // With a half height of 6.4, an aspect ratio of 0.5625 and a box 6 wide, edge is -3.6. The panel
  // then rests at x -0.6, its left side on the screen edge, and hides at -8.6, which leaves 2
  // units between its right side and the screen.
  const float edge = -camera->halfHeight * GameModel::GetAspectRatio(), width = box->size.x;
  const float y = object->LocalPosition().y;
  outPosition = {edge - width / 2 - 2, y, VNConst::FRIEND_PANEL_Z};
  inPosition = {edge + width / 2, y, VNConst::FRIEND_PANEL_Z};
  // The panel starts outside because MovePanelIn may refuse. It then stays hidden, and isVisible
  // is still false to match.
  object->SetLocalPosition(outPosition);
  MovePanelIn();
}

void FriendsPanelScript::TakeTabletLayout() {
  panelBG->dimensions = {664, 1280};
  listBG->dimensions = {606, 1030};
  SetLocalY(footer, -5.6f);
  // In the first row, before the options, and above the notices.
  for (const Ref<Button>& cross : {toggleButton, chatPanel->backButton}) SetLocalY(cross->object, 6.05f);
  friendsScrollList->SetViewSize({6.2f, 10});
  const auto box = object->Get<BoxCollider>();
  // Only the height changes. TakePosition and KeepLeftFree both work with the width.
  box->size = {box->size.x, 14, box->size.z};
}

void FriendsPanelScript::MovePanelIn() {
  // A finisher turns the request down silently, a battle sequence tells the player why. Both
  // checks come before anything is changed.
  if (FinisherController::instance()->isDoingFinisherSequence()) return;
  if (BossBattleController::IsDoingBattleSequence()) {
    NotificationModel::instance()->CreateNotification("MULTIPLAYER_DISABLED_NOTIFICATION");
    return;
  }
  // Set before the slide has ended, so a second press on the toggle button in the middle of it
  // turns the panel round.
  isVisible = true;
  Tween::MoveTo(object, inPosition, {SLIDE_TIME});
  // Notices keep clear of a strip as wide as the panel's collider until MovePanelOut gives it back
  // with 0.
  NotificationModel::instance()->KeepLeftFree(object->Get<BoxCollider>()->size.x);
  HUD::instance()->CloseMainMenu(false);
  ResyncData();
}

// chatPanelVisible is left alone, so a conversation that was open is still there when the panel
// slides in again.
void FriendsPanelScript::MovePanelOut() {
  isVisible = false;
  Tween::MoveTo(object, outPosition, {SLIDE_TIME});
  NotificationModel::instance()->KeepLeftFree(0);
}

void FriendsPanelScript::ToggleButtonHandler() {
  PlayClick();
  isVisible ? MovePanelOut() : MovePanelIn();
}

void FriendsPanelScript::ResyncData() {
  const DateTime now = DateTime::UtcNow();
  // The absolute value matters when the clock is set back: an hour back gives -3600 seconds, which
  // counts as 3600 and allows a new request instead of blocking it for an hour. With the default
  // of 600, reopening after 599 seconds asks for nothing, and after 600 it does.
  if (std::abs((now - lastSyncTime).TotalSeconds()) < refreshFriendTimeSeconds ||
      !ServerVarsModel::checkFriendListsFrequently || !BackgroundMessageController::instance()->IsConnected())
    return;
  SyncPlayerData(nullptr);
  FriendsController::UpdateFriendsList();
  // Noted only when the requests have gone out, so an opening without a connection does not use up
  // the waiting time.
  lastSyncTime = now;
}

// The connection.

void FriendsPanelScript::OnConnectionChange() {
  SetConnected();
  // ReconnectButtonHandler switches the button off for the attempt. Either event ends the attempt,
  // so the button must be ready for the next loss of connection.
  reconnectButton->SetEnabled(true);
}

void FriendsPanelScript::SetConnected() {
  const bool isConnected = BackgroundMessageController::instance()->IsConnected();
  SetLocalX(friendsScrollList->object, isConnected ? 0 : HIDDEN_X);
  SetLocalX(reconnect, isConnected ? HIDDEN_X : 0);
  if (isConnected) {
    FriendsController::instance()->SortFriendsInfoList();
  } else {
    reconnectButton->SetEnabled(true);
    // Without a connection an empty list says nothing about the player's friends.
    // ReorderFriendsList writes this text again.
    noFriends->SetText("");
  }
}

void FriendsPanelScript::RoomStateChangedHelper(RoomState newState) {
  // These states settle whether there is a party, on which the grouping depends. Other values
  // leave the order alone.
  if (newState == RoomState::SinglePlayer || newState == RoomState::InRandom ||
      newState == RoomState::InFriendly)
    FriendsController::instance()->SortFriendsInfoList();
}

// The list.

Ref<ScrollItem> FriendsPanelScript::RowOf(const std::shared_ptr<FriendsInfo>& info) {
  // A login name seen for the first time gets an empty entry here, which Keep fills through the
  // reference.
  Ref<FriendsListItemScript>& row = friendScrollDictionary[info->loginName];
  // This has to be asked before Keep, which replaces a missing row, so that afterwards old and new
  // could not be told apart.
  const bool isNew = !CanReceive(row);
  const Ref<ScrollItem> item = Keep(row, friendPrefab);
  if (isNew) {
    row->SetFriend(info);
  } else {
    // A row that stays is not filled again here. Changes to its friend reach it through
    // UpdateFriendContainer.
    row->CheckFacebookLoaded();
  }
  return item;
}

Ref<ScrollItem> FriendsPanelScript::HeaderFor(const FriendsInfo& info) {
  // Takes the field that holds the header and the method that names it. The title is set on each
  // call, so a header that is kept also follows a change of language.
  const auto header = [this](auto& container, void (FriendsCategoryListItemScript::*setCategory)()) {
    const Ref<ScrollItem> item = Keep(container, categoryPrefab);
    ((*container).*setCategory)();
    return item;
  };
  using Header = FriendsCategoryListItemScript;
  switch (info.status) {
    case FriendStatus::Online:
    // Someone in a party that is not the player's own stands among those online, since members of
    // this party never get here.
    case FriendStatus::InParty:
      return header(onlineContainer, &Header::SetCategoryOnline);
    case FriendStatus::Offline:
      return header(offlineContainer, &Header::SetCategoryOffline);
    case FriendStatus::PendingWaiting:
    case FriendStatus::PendingRecieved:
      return header(pendingContainer, &Header::SetCategoryPending);
    default:
      // A row with any other status gets no header of its own, because place leaves out null.
      return nullptr;
  }
}

void FriendsPanelScript::ReorderFriendsList() {
  auto& friends = FriendsController::instance()->friendsInfoList;
  // This reorders the controller's own list, not a copy. The loop below relies on the order: party
  // members have to come first and each group has to stand together, because a header is placed
  // only once, above the first of its group.
  std::ranges::stable_sort(friends, [](const auto& a, const auto& b) { return a->CompareTo(b) < 0; });
  std::vector<Ref<ScrollItem>> rows;
  const auto place = [&](const Ref<ScrollItem>& row) {
    // Headers and the options row are offered again for friend after friend. Only the first offer
    // counts and fixes their place.
    if (row && std::ranges::find(rows, row) == rows.end()) rows.push_back(row);
  };
  const bool isInParty = IsInParty();
  if (isInParty) {
    place(Keep(partyContainer, categoryPrefab));
    partyContainer->SetCategoryParty();
  }
  // In a room with the player himself, A in the party, B and C online and D offline, the rows
  // become: party header, player, A, options, online header, B, C, offline header, D.
  for (const auto& info : friends) {
    if (!info->isSelf() && !Party::instance()->IsFriendInParty(info->loginName)) {
      if (isInParty) place(Keep(partyOptionsContainer, partyOptionsPrefab));  // the party ends here
      place(HeaderFor(*info));
    }
    place(RowOf(info));
  }
  // If everybody listed is in the party, the loop never reached its end, so the options row is
  // added here. Otherwise it is a duplicate and place ignores it.
  if (isInParty) place(Keep(partyOptionsContainer, partyOptionsPrefab));

  // Rows that stay are only moved.
  for (int i = 0; i < static_cast<int>(rows.size()); ++i) {
    const Ref<ScrollItem>& row = rows[static_cast<size_t>(i)];
    // After each step the rows from 0 to i are final. A row still to be placed can only lie at i
    // or behind it, so taking it out does not shift the finished ones. From A, B, C to C, A: C
    // moves from 2 to 0, A is then already at 1, and B is left over at the end.
    const int now = friendsScrollList->IndexOf(row);
    if (now == i) continue;
    if (now >= 0) friendsScrollList->Remove(now, false);
    friendsScrollList->Insert(i, row);
  }
  // What now lies behind the wanted rows is no longer needed. It is taken from the end, so no
  // index shifts.
  while (friendsScrollList->Count() > static_cast<int>(rows.size()))
    friendsScrollList->Remove(friendsScrollList->Count() - 1, true);
  ShowText(noFriends, rows.empty() ? Localized("NO_FRIENDS_TEXT") : "");
}

void FriendsPanelScript::UpdateFriendContainer(const std::shared_ptr<FriendsInfo>& friendInfo) {
  // Looked up with find so that a friend without a row does not gain an empty entry. He is filled
  // in when RowOf makes his row. The entry can also outlast its row, hence the second check.
  const auto row = friendScrollDictionary.find(friendInfo->loginName);
  if (row != friendScrollDictionary.end() && row->second) row->second->SetFriend(friendInfo);
}

void FriendsPanelScript::RemoveFriend(const std::string& loginName) {
  // Only the entry goes now. The row itself leaves the list at the next sorting, provided the
  // friend is no longer in friendsInfoList; otherwise RowOf would make him a new one.
  if (friendScrollDictionary.erase(loginName) > 0) needToResort = true;
}

void FriendsPanelScript::UpdatePartyChatCount() {
  // Without an options row there is nothing to update, and a new one reads the count in its own
  // OnFirstFrame.
  if (partyOptionsContainer) partyOptionsContainer->UpdateChatCount();
}

void FriendPanelScrollList::OnItemsInView(int first, int last) {
  const auto items = Items();
  // Both ends are included. Headers and the options row have no FriendsListItemScript and are
  // passed over.
  for (int i = first; i <= last; ++i) {
    if (const auto row = items[static_cast<size_t>(i)]->object->Get<FriendsListItemScript>())
      row->LoadFBImage();
  }
}

void FriendsCategoryListItemScript::SetTitle(const std::string& key) {
  ShowLocalized(title, key);
}

// Conversations.

void FriendsPanelScript::ShowChat() {
  if (!isVisible) MovePanelIn();
  SetLocalX(chatPanel->object, 0);
  footer->SetActive(false);  // on tablets it reaches below the conversation
  chatPanelVisible = true;
}

void FriendsPanelScript::ShowFriendsChatPanel(const std::shared_ptr<FriendsInfo>& chatFriend) {
  if (!chatFriend) return;
  // There is no conversation with oneself, so the player's own entry only opens the panel.
  if (chatFriend->isSelf()) {
    if (!isVisible) MovePanelIn();
    return;
  }
  ShowChat();
  chatPanel->LoadChatTab(chatFriend->loginName);
}

void FriendsPanelScript::ShowFriendsChatPanelParty() {
  if (!IsInParty()) return;
  ShowChat();
  chatPanel->LoadChatTabParty();
}

void FriendsPanelScript::HideFriendsChatPanel() {
  SetLocalX(chatPanel->object, CHAT_HIDDEN_X);
  footer->SetActive(true);
  chatPanelVisible = false;
}

// Buttons.

void FriendsPanelScript::AddFriendButtonHandler() {
  PlayClick();
  PanelModel::Open<AddFriendPanelScript>("AddFriendPanel");
}

void FriendsPanelScript::ReconnectButtonHandler() {
  PlayClick();
  // Switched off so that impatient presses do not send several requests. SetConnected or
  // OnConnectionChange switches it on again.
  reconnectButton->SetEnabled(false);
  FriendsController::GetFriendList();
}

void FriendsPanelScript::PublicMatchButtonHandler() {
  PlayClick();
  const auto rooms = MultiplayerController::instance();
  rooms->SetRandomMatching(!rooms->randomMatchingEnabled);
  // The status text and the grey icon are set there too, so the switch would show its old state
  // without this call.
  UpdateLanguage();
}

void FriendsPanelScript::ImportFriendsButtonHandler() {
  PlayClick();
  const Callback<> updated{this, &FriendsPanelScript::FacebookUpdated};
  // There are three cases: a linked account is unlinked after a question, an unlinked one is
  // linked at once, and a player without an account is first sent to create one.
  if (AccountModel::instance()->isLinkedToFacebook()) {
    // The callback is captured by value because the question is answered after this handler has
    // returned.
    const auto unlink = [updated] { LoginPanelScript::Open(LoginPanelMode::UnlinkFacebook, updated); };
    PanelModel::instance()->CreateAlertPanel({this, unlink}, nullptr, "FACEBOOK_UNLINK_QUESTION",
                                             "FACEBOOK_UNLINK");
  } else if (AccountModel::AccountExists()) {
    LinkAccountToFacebook(updated);
  } else {
    LoginPanelScript::Open(LoginPanelMode::CreateAccount);
  }
}

// Texts.

void FriendsPanelScript::ShowOwnPicture() {
  const std::string id =
      AccountModel::instance()->isLinkedToFacebook() ? FacebookController::GetUserID() : "";
  // Restarted under one name, so a newer request replaces one still running and two loads do not
  // compete for the same picture.
  RestartRoutine("GetFBPic", FacebookController::GetFBPicOr(facebookLogo, id, facebookPicture));
}

// Serves more than a change of language: linking, unlinking and the public match switch also come
// here, since the labels and the picture depend on them.
void FriendsPanelScript::UpdateLanguage() {
  const bool isLinked = AccountModel::instance()->isLinkedToFacebook();
  ShowLocalized(reconnectText, "RECONNECT");
  ShowLocalized(importText, isLinked ? "FACEBOOK_UNLINK" : "FRIENDS_PANEL_ADD_FB");
  ShowOwnPicture();
  ShowLocalized(addFriendText, "FRIENDS_PANEL_ADD");
  ShowLocalized(publicMatchText, "PUBLIC_MATCH");
  const bool isPublic = MultiplayerController::instance()->randomMatchingEnabled;
  ShowText(publicMatchStatus,
           isPublic ? "^Cffffffff" + Localized("ENABLED") : "^Cffffffcc" + Localized("DISABLED"));
  connectIconGrey->SetActive(!isPublic);
}
