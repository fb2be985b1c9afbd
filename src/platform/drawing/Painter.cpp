/*
 * Gathers the shapes of one picture into shared lists of corners, indices and batches, which
 * Finish hands to Graphics. Use sets the material and look for the shapes that follow. Picture and
 * Triangles first have Join choose the batch and then send their shapes through Polygon, which
 * scales, cuts, drops or adds them. That order matters, because Polygon writes to the last batch.
 * Nothing here empties the lists, so a Painter serves one picture.
 */
#include "platform/drawing/Painter.h"

#include <algorithm>

#include "platform/drawing/Atlas.h"

namespace {
// The look of a material that only tints its texture: it needs no drawing of its own.
bool IsPlain(const Material& material) {
  if (material.shader != "Default") return false;
  for (const auto& [name, value] : material.Values()) {
    // A tiling or offset is a value too, stored under another name, so a material with either is
    // not plain.
    if (name != "_Color") return false;
  }
  return material.Textures().size() <= (material.MainTexture() ? 1 : 0);
}

// Written so that a place that is no number lies nowhere.
bool Overlap(const Area& a, const Area& b) {
  return a.min.x <= b.max.x && a.min.y <= b.max.y && a.max.x >= b.min.x && a.max.y >= b.min.y;
}

// The four corners of a unit square, from the lower left one around.
Vec2 Side(int corner) {
  return {corner == 1 || corner == 2, corner >= 2};
}

Corner Between(const Corner& a, const Corner& b, float fraction) {
  const auto byte = [&](uint8_t from, uint8_t to) {
    // The difference is an int and may be negative: from 200 to 100 at 0.25 gives 175.
    return static_cast<uint8_t>(static_cast<float>(from) + static_cast<float>(to - from) * fraction);
  };
  const auto color = [&](const ColorBytes& from, const ColorBytes& to) {
    return ColorBytes{byte(from.r, to.r), byte(from.g, to.g), byte(from.b, to.b), byte(from.a, to.a)};
  };
  return {glm::mix(a.position, b.position, fraction),
          glm::mix(a.uv, b.uv, fraction),
          glm::mix(a.place, b.place, fraction),
          a.page,
          color(a.color, b.color),
          color(a.extra, b.extra)};
}

// Keeps the part of a convex polygon that lies on the inner side of an edge.
void Cut(std::vector<Corner>& polygon, const Vec3& edge) {
  const auto depth = [&](const Corner& corner) { return glm::dot(edge, Vec3(corner.position, 1)); };
  if (std::none_of(polygon.begin(), polygon.end(), [&](const Corner& corner) { return depth(corner) < 0; }))
    return;
  std::vector<Corner> kept;
  for (size_t i = 0; i < polygon.size(); ++i) {
    const Corner& a = polygon[i];
    const Corner& b = polygon[(i + 1) % polygon.size()];
    const float fromA = depth(a), fromB = depth(b);
    if (fromA >= 0) kept.push_back(a);
    // The signs differ, so the divisor is not zero. Depths of 3 and -1 put the new corner 3 / 4 of
    // the way from a to b.
    if ((fromA >= 0) != (fromB >= 0)) kept.push_back(Between(a, b, fromA / (fromA - fromB)));
  }
  polygon = std::move(kept);
}
}  // namespace

Painter::Painter(const View& newView)
    : view(newView), pixelsPerUnit(newView.size.y / (2 * newView.halfSize.y)) {
  // A rolled view sees more than its upright rectangle.
  const Vec2 half = view.roll == 0 ? view.halfSize : Vec2(glm::length(view.halfSize));
  // The square holds the view at any angle: half sizes of 4 and 3 give 5 both ways.
  seen = {view.center - half, view.center + half};
}

void Painter::Use(std::shared_ptr<Material> newMaterial, const Look& newLook) {
  look = newLook;
  mainTexture = newMaterial ? newMaterial->MainTexture() : nullptr;
  tint = newMaterial ? newMaterial->ColorOf("_Color") : Color();
  // Comes last, since it may move newMaterial away. A plain material becomes none, so that shapes
  // that differ only in tint can share a batch, with the tint put into their corners.
  material = newMaterial && IsPlain(*newMaterial) ? nullptr : std::move(newMaterial);
}

bool Painter::Sees(const Look& other) const {
  return !other.clip || Overlap(*other.clip, seen);
}

bool Painter::IsNear(const Bounds& shape) const {
  constexpr float NEAR = 0.1f;  // of the view: a picture is read while it is still on its way in
  const Vec2 margin = seen.Size() * NEAR;
  const Vec2 low = look.center + (Vec2(shape.min) - look.center) * look.scale - margin;
  const Vec2 high = look.center + (Vec2(shape.max) - look.center) * look.scale + margin;
  return Overlap({low, high}, seen) && (!look.clip || Overlap({low, high}, *look.clip));
}

void Painter::Picture(const AtlasPlace& picture, const Mat4& matrix, const Area& rectangle,
                      const Color& color, const Area& part) {
  Vec2 around[4];
  for (int i = 0; i < 4; ++i) {
    around[i] = Vec2(matrix * Vec4(rectangle.At(Side(i)), 0, 1));
  }
  Picture(picture, around, color, part);
}

void Painter::Picture(const AtlasPlace& picture, const Vec2 (&around)[4], const Color& color,
                      const Area& part) {
  const ColorBytes bytes = (material ? color : color * tint).ToBytes();
  Corner polygon[4];
  for (int i = 0; i < 4; ++i) {
    Corner& corner = polygon[i];
    corner.position = around[i];
    corner.place = part.At(Side(i));
    // The place is a fraction of the picture, and uv the same spot on the atlas: with low.x at 0.5
    // and high.x at 0.75, a place of 0.5 gives 0.625.
    corner.uv = glm::mix(picture.low, picture.high, corner.place);
    corner.page = static_cast<float>(picture.page);
    corner.color = bytes;
  }
  // No texture of its own: the page travels in the corners, so pictures from different pages can
  // share a batch.
  Join(nullptr);
  Polygon(polygon);
}

void Painter::Triangles(std::span<const Corner> newCorners, std::span<const int> triangles) {
  Join(mainTexture);
  // Without a texture, the corners all point at one spot of the atlas's white place, and the batch
  // can be shared with pictures.
  const AtlasPlace* plain = mainTexture ? nullptr : &Atlas::White();
  const Vec4 colorFactor = material ? Vec4(1) : Vec4(tint.r, tint.g, tint.b, tint.a);
  std::vector<Corner> polygon(3);
  for (size_t i = 0; i + 2 < triangles.size(); i += 3) {
    for (size_t j = 0; j < 3; ++j) {
      Corner corner = newCorners[static_cast<size_t>(triangles[i + j])];
      if (colorFactor != Vec4(1)) {
        const ColorBytes& c = corner.color;
        corner.color = (Color::FromBytes(c.r, c.g, c.b, c.a) * tint).ToBytes();
      }
      if (plain) {
        corner.uv = plain->low;
        corner.page = static_cast<float>(plain->page);
      }
      polygon[j] = corner;
    }
    Polygon(polygon);
  }
}

bool Painter::IsOutside(std::span<const Corner> polygon) const {
  Vec2 low = polygon[0].position, high = low;
  for (const Corner& corner : polygon.subspan(1)) {
    low = glm::min(low, corner.position);
    high = glm::max(high, corner.position);
  }
  return !Overlap({low, high}, seen);
}

void Painter::Polygon(std::span<const Corner> polygon) {
  std::vector<Corner> changed;
  if (look.scale != 1 || look.clip) {
    changed.assign(polygon.begin(), polygon.end());
    for (Corner& corner : changed)
      corner.position = look.center + (corner.position - look.center) * look.scale;
    // Cut after scaling, because the edges apply to the positions as finally shown.
    for (const Vec3& edge : look.edges) Cut(changed, edge);
    if (changed.size() < 3) return;
    // From here on the span looks into changed, which is therefore declared outside this block.
    polygon = changed;
  }
  if (IsOutside(polygon)) return;
  const auto first = static_cast<uint32_t>(corners.size());
  corners.insert(corners.end(), polygon.begin(), polygon.end());
  // A fan around the first corner, which fits convex shapes only: five corners from 10 on give
  // 10-11-12, 10-12-13 and 10-13-14.
  for (uint32_t i = 2; i < polygon.size(); ++i) {
    indices.insert(indices.end(), {first, first + i - 1, first + i});
  }
  batches.back().indexCount = indices.size() - batches.back().firstIndex;
}

void Painter::Join(const std::shared_ptr<const Texture>& texture) {
  if (!batches.empty()) {
    const Batch& last = batches.back();
    // Only the last batch is tried, since joining an earlier one would put the shape before what
    // came between.
    if (last.material == material && last.texture == texture) return;
  }
  batches.push_back({material, texture, indices.size(), 0});
}

void Painter::Finish() {
  Graphics::Draw(view, corners, indices, batches);
}
