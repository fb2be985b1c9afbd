// One thing that a finger did, on its way to the other players' screens.
#pragma once
#include "platform/maths/Types.h"
#include "social/Message.h"

class TouchMessage {
 public:
  std::string Room;
  std::string LoginName;  // whose finger
  Vec3 Position{0};
  std::string TouchID;  // the same from begin to end
  int TouchIndex = 0;   // which finger
  std::string TouchType;
  std::string TouchedObject;  // what the touch began on; empty for nothing
  std::string BesideBoss;     // then whose boss is the nearest
  Vec3 BossPosition{0};       // and where he stands on the sender's screen

  void Send() const;
  Message ToMessage() const;
  static TouchMessage Parse(const Message& message);  // throws when something is missing or makes no sense
  std::string ToString() const;
};
