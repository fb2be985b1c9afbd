/*
 * Turns a finger's event into a room message and back. On the sending side Send asks ToMessage for
 * the message and picks the channel by the touch's type. On the receiving side Parse reads the
 * same keys, checks the ranges set here and throws instead of returning a touch that breaks them.
 */
#include "social/TouchMessage.h"

#include "social/BackgroundMessageController.h"

namespace {
constexpr float TOUCH_Z = -10;    // before everything on the stage; depths are not sent
constexpr float FARTHEST = 1000;  // from the middle of the stage
constexpr int MOST_FINGERS = 100;

// Exactly 1000 is already too far, and NaN fails both comparisons, so it is refused too. The depth
// is not looked at, because Parse sets it itself.
bool IsNear(const Vec3& place) {
  return std::abs(place.x) < FARTHEST && std::abs(place.y) < FARTHEST;
}
}  // namespace

void TouchMessage::Send() const {
  const auto hub = BackgroundMessageController::instance();
  // A lost move is made good by the next one, but a begin or an end comes once, so those take the
  // other channel.
  if (TouchType == MessageTypes::TouchMoved) {
    hub->EmitUnrelievableMessage(BackgroundMessageOutTypes::sendRoomMessage, ToMessage());
  } else {
    hub->EmitMessage(BackgroundMessageOutTypes::sendRoomMessage, ToMessage());
  }
}

Message TouchMessage::ToMessage() const {
  Message message;
  message.From = LoginName;
  message.To = message.Room = Room;
  message.Type = TouchType;
  message.Data = {{"x", ToJson(Position.x)},
                  {"y", ToJson(Position.y)},
                  {"ID", FromJson<double>(TouchID)},
                  {"index", TouchIndex}};
  if (!TouchedObject.empty()) message.Data["touchedObj"] = TouchedObject;
  // The boss's place goes along only with a name, and Parse looks for bossX and bossY under the
  // same condition.
  if (!BesideBoss.empty()) {
    message.Data["besideBoss"] = BesideBoss;
    message.Data["bossX"] = ToJson(BossPosition.x);
    message.Data["bossY"] = ToJson(BossPosition.y);
  }
  return message;
}

TouchMessage TouchMessage::Parse(const Message& message) {
  const Json& data = message.GetData();
  TouchMessage touch;
  touch.Room = message.Room;
  touch.LoginName = message.From;
  touch.TouchType = message.Type;
  touch.Position = {FromJson<float>(Member(data, "x")), FromJson<float>(Member(data, "y")), TOUCH_Z};
  touch.TouchIndex = FromJson<int>(Member(data, "index"));
  touch.BesideBoss = TextOf(Member(data, "besideBoss"));  // older games don't tell
  if (!touch.BesideBoss.empty())
    touch.BossPosition = {FromJson<float>(Member(data, "bossX")), FromJson<float>(Member(data, "bossY")), 0};
  // Without a boss, BossPosition is still zero and passes. Indices 0 to 99 are accepted.
  if (!IsNear(touch.Position) || !IsNear(touch.BossPosition) || touch.TouchIndex < 0 ||
      touch.TouchIndex >= MOST_FINGERS) {
    throw ConversionError("not a touch: " + CompactText(data));
  }
  // The index is put before the sender's number, so index 2 with ID 17.5 becomes "2:17.5".
  touch.TouchID = fmt::format("{}:{}", touch.TouchIndex, FromJson<double>(Member(data, "ID")));
  touch.TouchedObject = TextOf(Member(data, "touchedObj"));
  return touch;
}

std::string TouchMessage::ToString() const {
  return fmt::format(
      "[TouchMessage: LoginName={}, Position=({}, {}, {}), TouchIndex={}, TouchType={}, TouchedObject={}], "
      "TouchID={}]",
      LoginName, Position.x, Position.y, Position.z, TouchIndex, TouchType, TouchedObject, TouchID);
}
