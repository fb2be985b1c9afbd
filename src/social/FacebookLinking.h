// Joins the player's account with his login to the social network.
#pragma once
#include "platform/objects/Callback.h"

// Asks the player to log in there and tells the game server. The action runs when they are joined; everything
// else the player is told.
void LinkAccountToFacebook(Callback<> linked);
