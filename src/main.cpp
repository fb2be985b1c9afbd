#include "platform/Platform.h"

int main() {
  World::RunFrame();
  World::Quit();
  return 0;
}
