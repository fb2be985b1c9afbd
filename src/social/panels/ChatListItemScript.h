// One line of a conversation, with its age.
#pragma once
#include "platform/Platform.h"
#include "social/ChatMessage.h"

class ChatListItemScript : public Component {
 public:
  Ref<TextMesh> containerText;
  TEMPLATE_FIELDS(Component, containerText)

  void SetText(const ChatMessage& message);

 private:
  void UpdateTime();

  DateTime messageTime;
  std::string messageString;  // without the age
};
