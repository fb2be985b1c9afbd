// How a room is kept: who may join it, and what its members are told.
#pragma once
#include "platform/files/Json.h"

class RoomOptions {
 public:
  std::string Password;
  bool TrackUsers = false;  // everybody hears who comes and goes
  bool UseHost = true;
  std::string Host;
  int MaxUsers = 0;    // 0: any number
  int Expiration = 0;  // in seconds; 0: the server's usual time
  std::string Type = "default";
  bool NotifyFriends = true;

  RoomOptions() = default;
  explicit RoomOptions(const Json& payload) { Apply(payload); }
  RoomOptions(const RoomOptions& copy, const Json& changes) : RoomOptions(copy) { Apply(changes); }

  Json GetOptionsDictionary() const;

 private:
  void Apply(const Json& changes);  // throws at a number that is none
};
