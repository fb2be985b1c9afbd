// Sends what friends tell each other, and passes on what they send, as one event of the game controller.
#pragma once
#include "social/MessagingBehavior.h"
#include "social/SocialEnums.h"

class ChatController : public MessagingBehavior<ChatController> {
 public:
  void SendChatMessage(const std::string& toCode, const std::string& message);
  void SendRoomMessage(const std::string& roomName, const std::string& message);
  void SendRoomInvite(const std::string& toCode);  // into the room for friends that the player is in

 protected:
  void ListHandlers() override;

 private:
  template <ChatMessageType type>
  void Received(In, const Message& message);
};
