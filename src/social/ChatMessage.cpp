/*
 * Turns a chat line into one string and back; the time has a fixed width, so the mark and the text
 * are found by position alone.
 */
#include "social/ChatMessage.h"

#include "server/AccountModel.h"

namespace {
constexpr size_t TIME_LENGTH = 19;  // 03/05/2026 14:03:09

// Puts 03/05/2026 14:03:09 into the order 2026-03-05T14:03:09Z for the parser. The result is
// written out again and must equal the input, which refuses texts that the parser would read more
// loosely.
std::optional<DateTime> ReadTime(const std::string& text) {
  const auto part = [&](size_t start, size_t length) { return text.substr(start, length); };
  const auto time =
      DateTime::Parse(part(6, 4) + "-" + part(0, 2) + "-" + part(3, 2) + "T" + part(11, 8) + "Z");
  return time && time->ToSlashes() == text ? time : std::nullopt;
}
}  // namespace

std::string ChatMessage::GetChatString() const {
  const bool isOwn = sender == AccountModel::instance()->loginName;
  return chatMessageTime.ToSlashes() + (isOwn ? "1" : "0") + chatMessageText;
}

std::optional<ChatMessage> ChatMessage::Read(const std::string& chatString, const std::string& friendName) {
  // The least is 21 characters: 19 of time, the mark and one of text. A line with an empty text is
  // therefore refused.
  if (chatString.size() < TIME_LENGTH + 2) return std::nullopt;
  const auto time = ReadTime(chatString.substr(0, TIME_LENGTH));
  if (!time) return std::nullopt;
  const bool isOwn = chatString[TIME_LENGTH] == '1';
  return ChatMessage{*time, chatString.substr(TIME_LENGTH + 1),
                     isOwn ? AccountModel::instance()->loginName : friendName};
}
