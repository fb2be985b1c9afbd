#include "boss_behaviour/FinisherController.h"
#include "core/CryptoController.h"
#include "core/GameController.h"
#include "platform/App.h"
#include "platform/log/Log.h"
#include "social/MultiplayerController.h"

namespace {
// Without its key the game could neither read the player's save nor write one.
bool CanReadSaves() {
  return Guarded("main", "CanReadSaves", [] { CryptoController::ReadKey(); });
}

// Only a fight can't go on without him, and in a room the others don't wait. A game that waits is offline,
// and its invitations end.
bool MustWaitForPlayer() {
  if (!GameController::instance() || MultiplayerController::instance()->isInRoom()) return false;
  return FinisherController::instance()->isDoingFinisherSequence() ||
         GameController::instance()->IsFighting();
}
}  // namespace

int main(int count, char** arguments) {
  return App::Run(count, arguments, CanReadSaves, MustWaitForPlayer);
}
