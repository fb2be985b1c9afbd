#include "core/CryptoController.h"
#include "platform/App.h"
#include "platform/log/Log.h"

int main(int count, char** arguments) {
  // Without its key the game could neither read the player's save nor write one.
  if (!Guarded("main", "ReadKey", [] { CryptoController::ReadKey(); })) return 1;
  return App::Run(count, arguments);
}
