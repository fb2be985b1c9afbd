// Draws the game's SVG pictures for the build: draw_pictures RESOURCES PACK
#include "platform/drawing/PicturePack.h"

int main(int count, char** arguments) {
  if (count != 3) return 2;
  PicturePack::Build(arguments[1], arguments[2]);
}
