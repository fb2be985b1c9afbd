// One line of a conversation.
#pragma once
#include <optional>

#include "platform/time/DateTime.h"

class ChatMessage {
 public:
  DateTime chatMessageTime;  // when it was written
  std::string chatMessageText;
  std::string sender;  // a login name

  // As it is saved: the time, "1" for the player's own lines or "0", the text.
  std::string GetChatString() const;
  // Lines that the player did not write are the friend's. None for a text that is no such line.
  static std::optional<ChatMessage> Read(const std::string& chatString, const std::string& friendName);
};
