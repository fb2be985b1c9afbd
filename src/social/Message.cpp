/*
 * Turns a message into the JSON that is sent, and back. Reading starts from the default
 * constructor, so a field that is missing or null keeps its default, the present time included.
 * Writing leaves out an empty sender or room and null data.
 */
#include "social/Message.h"

#include "core/GameController.h"
#include "platform/time/DateTime.h"

Message::Message(const Json& payload) : Message() {
  const auto read = [&](const char* key, std::string& field) {
    const Json& value = Member(payload, key);
    if (!value.is_null()) field = TextOf(value);
  };
  read("to", To);
  read("from", From);
  read("room", Room);
  read("type", Type);
  read("timestamp", Timestamp);
  Data = Member(payload, "data");
}

Json Message::GetPayload() const {
  Json payload{{"to", To.empty() ? Json() : Json(To)}, {"type", Type}, {"timestamp", Timestamp}};
  if (!From.empty()) payload["from"] = From;
  if (!Room.empty()) payload["room"] = Room;
  if (!Data.is_null()) payload["data"] = Data;
  return payload;
}

void Message::SetTimestampNow() {
  Timestamp = DateTime::UtcNow().ToIso();
}

// The text must come back unchanged when the parsed time is written again, so a readable time in
// another notation is refused too. MessagingBehavior catches the error and drops the message.
DateTime Message::GetTimestamp() const {
  const auto time = DateTime::Parse(Timestamp);
  if (!time || time->ToIso() != Timestamp) throw ConversionError("not the time of a message: " + Timestamp);
  return *time;
}

const Json& Message::GetData() const {
  static const Json none;
  if (Data.is_object() || Data.is_null()) return Data;
  Log::Debug("Data could not be cast from message!");
  return none;
}

std::string Message::ToString() const {
  return fmt::format("[Message: To={}, From={}, Room={}, Type={}, Timestamp={}, Data={}]", To, From, Room,
                     Type, Timestamp, CompactText(Data));
}
