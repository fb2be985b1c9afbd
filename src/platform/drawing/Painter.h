// What renderers draw with: takes the shapes of one camera's picture in their order and joins what can be
// drawn in one go. Shapes out of view are dropped, and those in a ClipArea are cut.
#pragma once
#include <optional>
#include <span>
#include <vector>

#include "platform/drawing/Area.h"
#include "platform/drawing/Graphics.h"
#include "platform/drawing/SpriteCollection.h"
#include "platform/maths/Bounds.h"

// How everything below one object is shown.
struct Look {
  std::optional<Area> clip;  // nothing of it shows outside
  // The edges of the clip areas, which may be turned: (a, b, c) keeps the points where ax + by + c is not
  // negative.
  std::vector<Vec3> edges;
  Vec2 center{0};  // scaled about this point
  float scale = 1;
};

class Painter {
 public:
  explicit Painter(const View& view);

  bool Sees(const Look& look) const;  // or what is shown like this is cut off altogether
  // For what follows, until the next call.
  void Use(std::shared_ptr<Material> material, const Look& look);
  // False for what lies far out of view, so that its pictures need neither be read nor kept on the atlas.
  bool IsNear(const Bounds& shape) const;

  float PixelsPerUnit() const { return pixelsPerUnit; }

  // A rectangle in an object's axes, showing a part of a picture, given in fractions of it.
  void Picture(const AtlasPlace& picture, const Mat4& matrix, const Area& rectangle, const Color& color,
               const Area& part = {{0, 0}, {1, 1}});
  // Between four corners, from the lower left one around.
  void Picture(const AtlasPlace& picture, const Vec2 (&corners)[4], const Color& color,
               const Area& part = {{0, 0}, {1, 1}});
  // Triangles with the material's main texture; three indices each.
  void Triangles(std::span<const Corner> corners, std::span<const int> triangles);

  void Finish();  // draws it all

 private:
  bool IsOutside(std::span<const Corner> polygon) const;
  void Polygon(std::span<const Corner> polygon);  // convex
  void Join(const std::shared_ptr<const Texture>& texture);

  View view;
  Area seen;
  float pixelsPerUnit;
  Look look;
  std::shared_ptr<Material> material;  // none: the plain one
  std::shared_ptr<const Texture> mainTexture;
  Color tint;  // the plain material's colour

  std::vector<Corner> corners;
  std::vector<uint32_t> indices;
  std::vector<Batch> batches;
};
