// Tells the server what the player has, and credits what it has granted him since.
#pragma once
#include <functional>

void SyncPlayerData(std::function<void()> onCompleteAction);  // may be none
