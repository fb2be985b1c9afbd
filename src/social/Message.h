// What travels between players: who says what to whom. Its data may be anything that the sender liked, so
// readers look before they use it.
#pragma once
#include "platform/files/Json.h"
#include "platform/objects/Enum.h"

struct MessageTypes {
  static constexpr const char *Default = "default", *CreateRoom = "create_room", *JoinRoom = "join_room",
                              *LeaveRoom = "leave_room", *DisconnectedFromRoom = "disconnected_from_room",
                              *Kicked = "kicked", *KickedFromRoom = "kicked_from_room",
                              *KickProxy = "kick_proxy", *ChangeHost = "change_host",
                              *FriendRequest = "friend_request",
                              *FriendRequestRemoved = "friend_request_removed",
                              *FriendInvite = "friend_invite", *FriendAdded = "friend_added",
                              *FriendBlocked = "friend_blocked", *FriendRemoved = "friend_removed",
                              *FriendJoinRoom = "friend_join_room", *FriendLeaveRoom = "friend_leave_room",
                              *FriendOffline = "friend_offline", *FriendOnline = "friend_online",
                              *FriendInfoUpdated = "friend_info_updated", *RoomMessage = "room_message",
                              *DirectMessage = "direct_message", *GameInvite = "game_invite",
                              *TouchBegan = "touch_began", *TouchMoved = "touch_moved",
                              *TouchEnded = "touch_ended", *EquipWeapon = "equip_weapon",
                              *UpgradeWeapon = "upgrade_weapon", *CustomizeWeapon = "cust_weapon",
                              *CustomizeBoss = "cust_boss", *InitPlayer = "init_player",
                              *BossRevive = "boss_revive", *BossDeath = "boss_death";
};

// What a client asks of the real-time server. The names are those of the events.
ENUM(BackgroundMessageOutTypes, none, login, sendMessage, joinRoom, leaveRoom, createRoom, kickUser,
     sendRoomMessage, joinRandomRoom)

// What arrives: answers to the first four, and messages.
ENUM(BackgroundMessageInTypes, none, login, joinRoom, leaveRoom, createRoom, message)

class Message {
 public:
  std::string To;    // a login name, or the room's id; empty when not given, like the next two
  std::string From;  // a login name
  std::string Room;
  std::string Type = MessageTypes::Default;
  std::string Timestamp;
  Json Data;  // none: null

  Message() { SetTimestampNow(); }
  explicit Message(const Json& payload);

  Json GetPayload() const;  // its form on the wire
  void SetTimestampNow();
  DateTime GetTimestamp() const;  // throws when what was sent is no time
  const Json& GetData() const;    // null unless it is a dictionary
  std::string ToString() const;
};
