/*
 * Fills a banner from a FriendsNotification, fades it out after a while, and opens the fitting
 * panel when its button is pressed. SetUpNotification must come first, since it keeps the
 * notification that the button reads later. Whatever way a banner ends here, by fading or by being
 * turned down, doneShowing is set and the object switched off.
 */
#include "social/FriendNotificationContainer.h"

#include "core/AudioController.h"
#include "core/VNConst.h"
#include "core/VNTool.h"
#include "platform/controls/TypedText.h"
#include "social/FriendsController.h"
#include "social/panels/FriendsPanelScript.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(FriendNotificationContainer);

namespace {
constexpr int MOST_CHARACTERS = 70;  // of what was said: the conversation has the rest

// A line of 70 characters stays whole; one of 71 is cut, and the dots come on top of the limit.
std::string BeginningOf(const std::string& line) {
  return CharacterCount(line) > MOST_CHARACTERS ? CutText(line, MOST_CHARACTERS) + "..." : line;
}

std::string TextFor(const FriendsNotification& notification) {
  switch (notification.notificationType) {
    case FriendNotificationType::FriendInvite:
      return Localized("FRIEND_REQUEST");
    case FriendNotificationType::GameInvite:
      return Localized("PARTY_JOIN_REQUEST");
    default:
      return AsTyped(BeginningOf(notification.chatMessage));
  }
}
}  // namespace

void FriendNotificationContainer::OnFirstFrame() {
  OnClick(yesButton, this, &FriendNotificationContainer::YesButtonPressedHandler);
}

void FriendNotificationContainer::SetUpNotification(const FriendsNotification& notification) {
  // The friend may have been removed since the notification was made, so the list is asked before
  // anything is shown.
  if (FriendsController::instance()->IsFriend(notification.loginName)) {
    containerNotification = notification;
    ShowText(
        VNConst::COLOR_YELLOW_HEX + AsTyped(notification.loginName) + ": ^Cffffffff" + TextFor(notification),
        NotificationType::Friends, true);
    return;
  }
  doneShowing = true;  // nobody whom the player knows
  object->SetActive(false);
}

Routine FriendNotificationContainer::FadeAndDestroySoon() {
  co_await Seconds(timeToFade);
  for (SceneObject* part : {containerText->object, bgSprite->object, yesButton->object}) {
    VNTool::FadeTo(part, 0, fadeTime);
  }
  // The fade has only begun, so the button is disabled now and a half-vanished banner cannot be
  // pressed.
  yesButton->SetEnabled(false);
  co_await Seconds(fadeTime);
  doneShowing = true;
  object->SetActive(false);  // while others still show, its button would take the finger
}

void FriendNotificationContainer::YesButtonPressedHandler() {
  AudioController::instance()->PlaySound(SoundEnum::Click, 1);
  const auto friends = FriendsController::instance();
  // Requests and invitations lead to the top of the friends list, a message to its conversation.
  if (containerNotification.notificationType != FriendNotificationType::FriendMessage) {
    friends->ShowFriendsPanel(false);
    if (friends->friendsPanel) friends->friendsPanel->ScrollListToTop();
  } else if (const auto sender = friends->GetFriendsInfo(containerNotification.loginName)) {
    // The sender is looked up at the press, not when the banner appeared. If he has left the list
    // by then, nothing opens.
    friends->ShowFriendsChatPanel(containerNotification.password == "party", sender);
  }
}
