// A line through points that code writes, and a trail that follows its object.
#pragma once
#include <vector>

#include "platform/drawing/Renderer.h"

class LineRenderer : public Renderer {
 public:
  std::vector<Vec3> points;
  bool inWorld = true;  // else in the object's own axes
  float startWidth = 0.1f, endWidth = 0.1f;
  Color startColor, endColor;
  TEMPLATE_FIELDS(Renderer, points, inWorld, startWidth, endWidth, startColor, endColor)

  void SetWidth(float start, float end) { startWidth = start, endWidth = end; }
  void SetColors(const Color& start, const Color& end) { startColor = start, endColor = end; }

  Bounds WorldBounds() const override;
  void Draw(Painter& painter) const override;
};

// Shows where its object was during the last moments. Let go by its parent, it fades and removes its object.
class TrailRenderer : public Renderer {
 public:
  float time = 0.5f;                      // how long a point stays; 0 for a frame wipes the old ones
  float startWidth = 0.2f, endWidth = 0;  // at the object, at the tail
  Color startColor, endColor{1, 1, 1, 0};
  TEMPLATE_FIELDS(Renderer, time, startWidth, endWidth, startColor, endColor)

  void Clear() { points.clear(); }

  Bounds WorldBounds() const override;
  void Draw(Painter& painter) const override;
  void OnEnable() override;
  void OnAfterFrame() override;

 private:
  struct Point {
    Vec3 position;
    double born;
  };
  std::vector<Point> points;  // the newest last
  bool hadParent = false;
};
