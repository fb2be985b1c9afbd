/*
 * Keeps the record of one other player up to date and ranks it against others for the list. Chat
 * lines come in live or from the save, and both ways end in Show, which stores the line and passes
 * it to the chat panel if there is one. Changes of the unread count go through FriendsController,
 * which shows them, while the extra figures are fetched from the server now and then. Records must
 * be owned by a shared_ptr, because updates and server answers rely on shared_from_this.
 */
#include "social/FriendsInfo.h"

#include "core/GameController.h"
#include "core/LocalizationModel.h"
#include "server/AccountModel.h"
#include "server/ServerAPI.h"
#include "social/ChatController.h"
#include "social/FriendsController.h"
#include "social/Party.h"
#include "social/panels/FriendsChatPanelScript.h"

namespace {
constexpr double MINUTES_BETWEEN_INFO_REQUESTS = 20;

bool IsShownInChat(const FriendsInfo& info) {
  const auto panel = FriendsController::instance()->friendsChatPanel;
  return panel && panel->selectedFriend.get() == &info;
}
}  // namespace

FriendsInfo::FriendsInfo(const std::string& loginName, const std::string& facebookID,
                         const std::string& facebookName, int bossTrophies, FriendStatus status)
    : loginName(loginName),
      facebookID(facebookID),
      facebookName(FormatFacebookName(facebookName)),
      bossTrophies(bossTrophies),
      status(status) {}

void FriendsInfo::UpdateFriend(const std::string& newLoginName, const std::string& newFacebookID,
                               const std::string& newFacebookName, int newBossTrophies,
                               FriendStatus newStatus) {
  loginName = newLoginName;
  facebookID = newFacebookID;
  facebookName = FormatFacebookName(newFacebookName);
  bossTrophies = newBossTrophies;
  status = newStatus;
  // Done before the delegate is called, so listeners never see an offline player with an open
  // invitation.
  if (status == FriendStatus::Offline) ClearPartyInvite();
  friendsInfoUpdatedDelegate(shared_from_this());
}

bool FriendsInfo::isSelf() const {
  return loginName == AccountModel::instance()->loginName;
}

// Runs of blanks shrink to one space and a last name to its initial: "Ann  Mary Brown" becomes
// "Ann Mary B.". A single word stays whole, and a name that is already shortened comes out
// unchanged.
std::string FriendsInfo::FormatFacebookName(const std::string& name) {
  std::vector<std::u32string> words;
  bool isBetweenWords = true;
  for (const char32_t character : ToCharacters(name)) {
    if (!IsBlank(character) && isBetweenWords) words.emplace_back();
    isBetweenWords = IsBlank(character);
    if (!isBetweenWords) words.back() += character;
  }
  if (words.size() > 1 && words.back().size() > 1) words.back() = words.back().substr(0, 1) + U".";
  std::u32string shortened;
  for (const std::u32string& word : words) shortened += (shortened.empty() ? U"" : U" ") + word;
  // Tests the shortened name, so an odd letter that was cut off does no harm: "Ann Bö" passes as
  // "Ann B.", but "Zoë" gives an empty name.
  const bool isPlain = std::ranges::all_of(shortened, [](char32_t character) {
    const bool isPlainLetter = character < 128 && IsLetter(character);
    return isPlainLetter || IsDigit(character) || character == U' ' || IsPunctuation(character);
  });
  return isPlain ? FromCharacters(shortened) : "";
}

int FriendsInfo::CompareTo(const std::shared_ptr<FriendsInfo>& compareInfo) const {
  if (!compareInfo) return 1;
  if (compareInfo.get() == this) return 0;
  // The first rule that tells them apart decides; the name does in the end.
  const auto rank = [](const FriendsInfo& info) {
    if (info.isSelf()) return 0;
    if (Party::instance()->IsFriendInParty(info.loginName)) return 1;
    if (!info.isFriend()) return 2;
    return info.status == FriendStatus::Offline ? 4 : 3;
  };
  const int difference = rank(*this) - rank(*compareInfo);
  return difference != 0 ? difference : loginName.compare(compareInfo->loginName);
}

void FriendsInfo::LoadExtraFriendInfo() {
  const DateTime now = DateTime::UtcNow();
  // Taken without its sign, so a clock that was set back far enough does not block requests until
  // it has caught up.
  if (std::abs((now - lastInfoRequest).TotalMinutes()) <= MINUTES_BETWEEN_INFO_REQUESTS) return;
  // Set before the answer is there, so repeated looks do not ask again meanwhile; a failed request
  // uses up the interval, too.
  lastInfoRequest = now;
  // The captured self keeps the record alive until the answer arrives, even if the friend is
  // removed before.
  ServerAPI::FriendInfo(
      loginName, {FriendsController::instance(), [self = shared_from_this()](ServerResponse& response) {
                    self->ExtraInfoArrived(response);
                  }});
}

void FriendsInfo::ExtraInfoArrived(ServerResponse& response) {
  if (!response.IsSuccess) return;
  level = response.GetInt("level");
  bossKills = response.GetInt("boss_kills");
  bonusEarnRate = response.GetFloat("bonus_earn_rate");
  unlockedMaps = response.GetInt("maps_unlocked");
  numWeapons = response.GetInt("weapons");
  if (IsShownInChat(*this))
    FriendsController::instance()->friendsChatPanel->UpdateLanguage(
        LocalizationModel::instance()->currentLanguage);
}

// Chats.

void FriendsInfo::AddChat(DateTime chatMessageTime, const std::string& chatMessageText,
                          const std::string& sender) {
  // The sender decides: the player's own line goes out to this friend, and another's counts as
  // unread unless this chat is selected. Both are then shown.
  if (sender == AccountModel::instance()->loginName) {
    ChatController::instance()->SendChatMessage(loginName, chatMessageText);
  } else if (!IsShownInChat(*this)) {
    SetNewChat(newChat + 1);
  }
  Show({chatMessageTime, chatMessageText, sender});
}

void FriendsInfo::AddChat(const std::string& chatString) {
  // Goes straight to Show, so restored lines are neither sent again nor counted as unread. A
  // string that cannot be read is skipped.
  if (const auto chat = ChatMessage::Read(chatString, loginName)) Show(*chat);
}

void FriendsInfo::Show(const ChatMessage& chat) {
  chatList.push_back(chat);
  if (const auto panel = FriendsController::instance()->friendsChatPanel) panel->AddChatMessage(chat);
}

void FriendsInfo::SetNewChat(int newChatValue) {
  // An unchanged count stops here and causes no refresh.
  if (std::exchange(newChat, newChatValue) == newChatValue) return;
  FriendsController::instance()->UpdateFriend(shared_from_this());
}

void FriendsInfo::ClearNewChat() {
  SetNewChat(0);
}

std::vector<std::string> FriendsInfo::GetChatList() const {
  std::vector<std::string> chats;
  // Of 25 lines, the first 15 are left out and 15 to 24 are kept. The minimum prevents the
  // unsigned difference from wrapping: with 4 lines it is 0 and all are kept.
  const size_t left = chatList.size() - std::min<size_t>(chatList.size(), SAVED_CHATS);
  for (size_t i = left; i < chatList.size(); ++i) chats.push_back(chatList[i].GetChatString());
  return chats;
}

// Invitations.

void FriendsInfo::AddPartyInvite(const std::string& roomID, StageID stage) {
  // A new invitation replaces the one before. Nothing is shown here, so callers have to follow up
  // with an update.
  activePartyInvite = roomID;
  partyInviteStage = stage;
}
