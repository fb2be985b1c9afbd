#include "platform/drawing/Painter.h"
#include "platform/drawing/Sprite.h"

namespace {
// Goes on beyond its edges, mirrored: for wide windows and shaken cameras.
class Backdrop : public Sprite {
 public:
  bool onlyToSides = false;  // where something else lies above and below it
  TEMPLATE_FIELDS(Sprite, onlyToSides)

 private:
  void DrawPicture(Painter& painter) const override {
    // The outermost pixels are mixed with the empty space around them when the picture is drawn smaller.
    const Vec2 edge = 2.0f / collection->PixelSize(SpriteId()), size = 1.0f - 2.0f * edge;
    const int above = onlyToSides ? 0 : 1;
    for (int y = -above; y <= above; ++y) {
      for (int x = -1; x <= 1; ++x) {
        const Vec2 low = edge + Vec2(x, y) * size;
        Area part{edge, 1.0f - edge};
        if (x != 0) std::swap(part.min.x, part.max.x);
        if (y != 0) std::swap(part.min.y, part.max.y);
        DrawPart(painter, {low, low + size}, part);
      }
    }
  }
};
REGISTER_COMPONENT(Backdrop);
}  // namespace
