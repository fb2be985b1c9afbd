/*
 * Sends chat lines and room invitations over the shared connection, and turns arriving messages
 * into the game controller's one event, ChatMessageRecieved. The sending methods meet in Send,
 * which signs the message with the player's login name. For the other direction, ListHandlers ties
 * the type strings of messages to instances of one template, Received, whose ChatMessageType is
 * fixed at compile time. Hearers of the event thus deal with a few kinds instead of many strings.
 */
#include "social/ChatController.h"

#include "core/GameController.h"
#include "platform/time/DateTime.h"
#include "server/AccountModel.h"
#include "social/MultiplayerController.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"

REGISTER_COMPONENT(ChatController);

namespace {
// The sender's name is read afresh at each call, so a message carries the name of whoever is
// logged in at that moment.
void Send(BackgroundMessageOutTypes outType, const std::string& to, const std::string& room, const char* type,
          Json data) {
  Message message;
  message.From = AccountModel::instance()->loginName;
  message.To = to;
  message.Room = room;
  message.Type = type;
  message.Data = std::move(data);
  BackgroundMessageController::instance()->EmitMessage(outType, message);
}
}  // namespace

void ChatController::SendChatMessage(const std::string& toCode, const std::string& message) {
  Send(BackgroundMessageOutTypes::sendMessage, toCode, "", MessageTypes::DirectMessage,
       {{"message", message}});
}

// The room stands in both To and Room, whereas a direct message leaves Room empty.
void ChatController::SendRoomMessage(const std::string& roomName, const std::string& message) {
  Send(BackgroundMessageOutTypes::sendRoomMessage, roomName, roomName, MessageTypes::RoomMessage,
       {{"message", message}});
}

void ChatController::SendRoomInvite(const std::string& toCode) {
  const auto room = MultiplayerController::instance();
  const auto stage = StageController::instance()->currentStage;
  // Without a room, in a room that is not for friends, or with no stage, nothing is sent and the
  // caller is not told. The stage must be there because its name goes into the invitation.
  if (room->currentRoomId.empty() || GameController::instance()->roomState != RoomState::InFriendly || !stage)
    return;
  Send(BackgroundMessageOutTypes::sendMessage, toCode, room->currentRoomId, MessageTypes::GameInvite,
       {{"stage", ToName(stage->stageID)}});
}

template <ChatMessageType type>
void ChatController::Received(In, const Message& message) {
  constexpr bool isChat = type == ChatMessageType::DirectMessage || type == ChatMessageType::RoomMessage;
  if (isChat) message.GetTimestamp();  // what has no time is dropped here, and not as a fault of the hearers
  Log::Debug("{}, {}", message.From, ToName(type));
  // The reference is lent for this call only, so the hearers share a copy that they may keep.
  GameController::instance()->ChatMessageRecieved(type, message.From, std::make_shared<Message>(message));
}

void ChatController::ListHandlers() {
  const auto accept = [this](const std::vector<std::string>& types, Handler handler) {
    AcceptMessage({In::message}, types, handler);
  };
  using Kind = ChatMessageType;
  accept({MessageTypes::DirectMessage}, &ChatController::Received<Kind::DirectMessage>);
  accept({MessageTypes::RoomMessage}, &ChatController::Received<Kind::RoomMessage>);
  accept({MessageTypes::FriendInvite}, &ChatController::Received<Kind::FriendInvite>);
  accept({MessageTypes::FriendRequest}, &ChatController::Received<Kind::FriendRequest>);
  accept({MessageTypes::FriendAdded}, &ChatController::Received<Kind::FriendAdded>);
  // Whichever of these arrives, the friends list does the same: it removes the sender.
  accept({MessageTypes::FriendRequestRemoved, MessageTypes::FriendRemoved, MessageTypes::FriendBlocked},
         &ChatController::Received<Kind::FriendRemoved>);
  // Four types become one kind, but the type string stays in the message, and
  // FriendsController::StatusUpdated needs it to tell them apart.
  accept({MessageTypes::FriendJoinRoom, MessageTypes::FriendLeaveRoom, MessageTypes::FriendOnline,
          MessageTypes::FriendOffline},
         &ChatController::Received<Kind::StatusUpdate>);
  accept({MessageTypes::GameInvite}, &ChatController::Received<Kind::GameInvite>);
  accept({MessageTypes::FriendInfoUpdated}, &ChatController::Received<Kind::FriendInfoUpdated>);
}
