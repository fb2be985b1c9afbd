// Small pictures side by side on a few large pages, so that sprites and texts of all kinds are drawn
// together. Pictures come in when they are first drawn: they are read beside the game, and until then nothing
// shows in their place. When there is no room left, those that were out of use for a while go, the others
// move together, and only when all are needed there is another page.
#pragma once
#include <span>

#include "platform/drawing/SpriteCollection.h"
#include "platform/maths/Color.h"

class Atlas {
 public:
  static const AtlasPlace& Find(const SpriteCollection& collection, int id);
  static const AtlasPlace& White();  // for plain areas
  static const AtlasPlace& Dot();    // soft and round

  // Rows from the bottom up.
  static AtlasPlace Add(int width, int height, std::span<const ColorBytes> pixels);
  // And keeps it from being emptied in this frame. What it no longer has is added anew.
  static bool Has(const AtlasPlace& place);

  static void BeginFrame(float pictureHeight);  // on sharper screens pictures are read larger
  // Waits for the pictures that were missing in what was drawn last; false when there were none.
  static bool WaitForMissing();
  static void Clear();
};
