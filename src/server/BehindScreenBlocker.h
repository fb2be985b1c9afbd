// Keeps the player from touching anything until the game server has answered:
//
//   ServerAPI::Login(name, password, BehindScreenBlocker({this, &LoginPanelScript::LoginHandler}));
#pragma once
#include "server/ServerRequest.h"

// The screen is free again even when the one who asked has gone.
RequestFinishedDelegate BehindScreenBlocker(RequestFinishedDelegate callback);
