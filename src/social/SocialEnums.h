// Messages between players and the state of the multiplayer room.
#pragma once
#include "platform/objects/Enum.h"

// Kinds of received messages.
ENUM(ChatMessageType,
     DirectMessage, RoomMessage, FriendInvite, FriendRequest, FriendAdded, FriendRemoved, StatusUpdate,
     GameInvite, FriendInfoUpdated)

// Whether the player is alone or in a room.
ENUM(RoomState, None, SinglePlayer, JoiningRandom, InRandom, JoiningFriendly, InFriendly)
