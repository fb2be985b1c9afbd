/*
 * Draws bands of changing width and colour through lists of positions. Both renderers turn their
 * points into a path in the world, start first, and DrawBand makes corners and triangles of it for
 * the Painter. A line's points are written from outside, while a trail gathers its own in
 * OnAfterFrame and drops them there as they age.
 */
#include "platform/drawing/LineRenderer.h"

#include "platform/drawing/Painter.h"
#include "platform/drawing/ParticleSystem.h"
#include "platform/objects/World.h"

REGISTER_COMPONENT(LineRenderer);
REGISTER_COMPONENT(TrailRenderer);

namespace {
struct Ends {
  float startWidth, endWidth;
  Color startColor, endColor;
};

// A band through the points, whose width and colour change evenly along it.
void DrawBand(Painter& painter, const std::vector<Vec2>& points, const Ends& ends) {
  std::vector<Vec2> path;
  for (const Vec2& point : points) {
    if (path.empty() || !IsSamePlace(path.back(), point)) path.push_back(point);
  }
  // Two distinct places are the least that give a direction, and they keep the divisor below from
  // being zero.
  if (path.size() < 2) return;
  std::vector<Corner> corners;
  std::vector<int> triangles;
  for (size_t i = 0; i < path.size(); ++i) {
    // Counted by points, not by distance: of three points the middle one is at 0.5, however near
    // it lies to the first.
    const float along = static_cast<float>(i) / static_cast<float>(path.size() - 1);
    const Vec2 before = Normalized(path[i] - path[i > 0 ? i - 1 : 0]);
    const Vec2 after = Normalized(path[std::min(i + 1, path.size() - 1)] - path[i]);
    const Vec2 direction = Normalized(before + after);
    const Vec2 side = Vec2(-direction.y, direction.x) * Lerp(ends.startWidth, ends.endWidth, along) / 2.0f;
    for (int edge : {0, 1}) {
      Corner corner;
      corner.position = edge ? path[i] + side : path[i] - side;
      corner.uv = corner.place = {along, edge};
      corner.color = Lerp(ends.startColor, ends.endColor, along).ToBytes();
      corners.push_back(corner);
    }
    if (i == 0) continue;
    const int last = static_cast<int>(i) * 2;
    // For the second point last is 2, which gives 0, 2, 3 and 0, 3, 1. Even corners lie on one
    // edge of the band, odd ones on the other.
    triangles.insert(triangles.end(), {last - 2, last, last + 1, last - 2, last + 1, last - 1});
  }
  painter.Triangles(corners, triangles);
}
}  // namespace

Bounds LineRenderer::WorldBounds() const {
  if (points.empty()) return {object->Position(), object->Position()};
  Bounds bounds{points[0], points[0]};
  for (const Vec3& point : points) bounds = bounds.With(point);
  return inWorld ? bounds : bounds.Placed(object->Matrix());
}

void LineRenderer::Draw(Painter& painter) const {
  std::vector<Vec2> path;
  for (const Vec3& point : points) path.emplace_back(inWorld ? point : object->PointToWorld(point));
  DrawBand(painter, path, {startWidth, endWidth, startColor, endColor});
}

Bounds TrailRenderer::WorldBounds() const {
  Bounds bounds{object->Position(), object->Position()};
  for (const Point& point : points) bounds = bounds.With(point.position);
  return bounds;
}

void TrailRenderer::Draw(Painter& painter) const {
  // Starts at the object and goes from the newest point to the oldest, so that the start width
  // lies at the object.
  std::vector<Vec2> path{Vec2(object->Position())};
  for (auto point = points.rbegin(); point != points.rend(); ++point) path.emplace_back(point->position);
  DrawBand(painter, path, {startWidth, endWidth, startColor, endColor});
}

void TrailRenderer::OnEnable() {
  points.clear();
  hadParent = object->Parent() != nullptr;  // which may let go of it within this very frame
}

void TrailRenderer::OnAfterFrame() {
  std::erase_if(points, [&](const Point& point) { return point.born + time <= Clock::ExactTime(); });
  const Vec3 position = object->Position();
  const bool isResting = !points.empty() && IsSamePlace(points.back().position, position);
  if (time > 0 && !isResting) points.push_back({position, Clock::ExactTime()});
  if (object->Parent()) hadParent = true;
  // A resting object adds no points, so its trail shrinks to the one beneath it before the object
  // may go. Kept last, since the call may destroy the object.
  if (points.empty() || (isResting && points.size() == 1)) RemoveLoneEffect(*this, hadParent);
}
