// Messages between players and the state of the multiplayer room.
#pragma once
#include "platform/objects/Enum.h"

// Kinds of received messages.
ENUM(ChatMessageType, DirectMessage, RoomMessage, FriendInvite, FriendRequest, FriendAdded, FriendRemoved,
     StatusUpdate, GameInvite, FriendInfoUpdated)

// Whether the player is alone or in a room.
ENUM(RoomState, None, SinglePlayer, JoiningRandom, InRandom, JoiningFriendly, InFriendly)

// How another player stands to this one.
ENUM(FriendStatus,
     None,  // no friend, but in the room
     Online, Offline,
     InParty,          // a friend who is in a room
     PendingWaiting,   // has not answered the player's request
     PendingRecieved)  // has asked the player
