#include "core/CryptoController.h"
#include "core/GameController.h"
#include "platform/App.h"
#include "platform/log/Log.h"

namespace {
// Without its key the game could neither read the player's save nor write one.
bool CanReadSaves() {
  return Guarded("main", "CanReadSaves", [] { CryptoController::ReadKey(); });
}

bool IsPlayedWithOthers() {
  const auto game = GameController::instance();
  return game && game->playerCount > 1;
}
}  // namespace

int main(int count, char** arguments) {
  return App::Run(count, arguments, CanReadSaves, IsPlayedWithOthers);
}
