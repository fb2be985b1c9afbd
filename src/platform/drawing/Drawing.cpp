/*
 * Paints one whole picture: it blackens the window or target, lets the active cameras draw over
 * one another, shades what lies beside the picture and puts the overlays on top. For a camera it
 * sorts the renderers that it sees and gathers a Look for each from the clip areas and drawn
 * scales on its object and parents. The painter must get that look before the renderer draws.
 * Camera views are in world units, while the views for shades and overlays keep the default range
 * from -1 to 1.
 */
#include "platform/drawing/Drawing.h"

#include <algorithm>

#include "platform/drawing/Atlas.h"
#include "platform/drawing/Camera.h"
#include "platform/drawing/ClipArea.h"
#include "platform/drawing/DrawnScale.h"
#include "platform/drawing/Painter.h"
#include "platform/drawing/Renderer.h"
#include "platform/drawing/ScreenOverlay.h"
#include "platform/drawing/Window.h"

REGISTER_COMPONENT(ClipArea);
REGISTER_COMPONENT(DrawnScale);
REGISTER_COMPONENT(ScreenOverlay);

// Climbs from the object itself to the topmost parent; one area that leaves the point out is
// enough. The test runs in the area's own axes, so a turned area cuts along its turned sides. With
// size.x 4 and center.x 1, local x from -1 to 3 stays, both ends included.
bool ClipArea::CutsOff(const SceneObject& object, const Vec3& worldPoint) {
  for (const SceneObject* at = &object; at; at = at->Parent().Get()) {
    const Ref<ClipArea> area = at->Get<ClipArea>();
    if (!area) continue;
    const Vec2 away = glm::abs(Vec2(at->PointToLocal(worldPoint)) - area->center);
    if (away.x > area->size.x / 2 || away.y > area->size.y / 2) return true;
  }
  return false;
}

void DrawnScale::OnFrame() {
  // At most 0.02 a call, so going from 1 to 1.2 takes about ten.
  now = MoveTowards(now, target, 0.02f);
}

namespace {
struct Shown {
  const Renderer* renderer;
  int queue;
  float z;
};

// Keeps what both areas share, so nested areas only shrink it. Areas that don't meet leave a min
// above the max.
void Clip(Look& look, Area area) {
  if (look.clip) area = {glm::max(area.min, look.clip->min), glm::min(area.max, look.clip->max)};
  look.clip = area;
}

// How the objects below clip areas and drawn scales look.
class Looks {
 public:
  Looks() {
    for (const ClipArea* area : Listed<ClipArea>::All()) {
      if (!area->IsActive()) continue;
      const Vec3 half(area->size * 0.5f, 0), center(area->center, 0);
      const Bounds bounds = Bounds{center - half, center + half}.Placed(area->object->Matrix());
      Look& root = roots[area->object];
      root.clip = Area{Vec2(bounds.min), Vec2(bounds.max)};
      // How far a point lies inside, along each of the object's own axes.
      const Mat4 toLocal = glm::inverse(area->object->Matrix());
      for (const int axis : {0, 1}) {
        // This row of the inverse matrix gives the local coordinate of a world point, with its z
        // left out. An edge (a, b, c) means a * x + b * y + c, negative outside. Half 2 on an
        // unturned object at x = 10 gives (1, 0, -8) and (-1, 0, 12): 3 and 1 at x = 11.
        const Vec3 along(toLocal[0][axis], toLocal[1][axis], toLocal[3][axis] - center[axis]);
        root.edges.push_back(Vec3(0, 0, half[axis]) + along);
        root.edges.push_back(Vec3(0, 0, half[axis]) - along);
      }
    }
    for (const DrawnScale* scale : Listed<DrawnScale>::All()) {
      // A scale of 1 makes no entry, so Of can return at once when nothing clips or scales.
      if (!scale->IsActive() || scale->Now() == 1) continue;
      roots[scale->object].scale = scale->Now();
      roots[scale->object].center = Vec2(scale->object->Position());
    }
  }

  // Clips and edges add up on the way to the top, while an outer scale replaces an inner one
  // together with its centre.
  Look Of(const SceneObject& object) const {
    Look look;
    if (roots.empty()) return look;
    for (const SceneObject* at = &object; at; at = at->Parent().Get()) {
      auto found = roots.find(at);
      if (found == roots.end()) continue;
      const Look& root = found->second;
      if (root.scale != 1) look.scale = root.scale, look.center = root.center;
      if (!root.clip) continue;
      look.edges.insert(look.edges.end(), root.edges.begin(), root.edges.end());
      Clip(look, *root.clip);
    }
    return look;
  }

 private:
  std::unordered_map<const SceneObject*, Look> roots;
};

// The part of the screen that is drawn: the picture, and what lies beside it.
View Strip(const Texture* screen) {
  View view;
  view.target = screen;
  view.corner = {0, Window::PictureCorner().y};
  view.size = {Window::Size().x, Window::PictureSize().y};
  return view;
}

// On the screen it reaches to the window's sides, beyond the picture.
View ViewOf(const Camera& camera, const Texture* screen) {
  View view = Strip(screen);
  if (camera.target) view = {camera.target.get(), {0, 0}, camera.PixelSize()};
  view.center = Vec2(camera.object->Position());
  view.halfSize = {camera.Reach(), camera.halfHeight};
  view.roll = camera.object->Angles().z;
  return view;
}

// Parts of the interface wait beside the picture and don't show there. Only what is wider than the picture,
// since it covers it all, goes on to the window's sides.
void CutBesidePicture(Look& look, const Camera& camera, const Bounds& part) {
  // With the camera at x = 0 and a picture 10 wide, a part from -4 to 4 is left alone, one from 4
  // to 7 is cut at 5, and one from -6 to 6 goes on to the sides.
  const Vec2 center(camera.object->Position());
  const Area picture{center - camera.HalfSize(), center + camera.HalfSize()};
  const bool isInside = part.min.x >= picture.min.x && part.max.x <= picture.max.x;
  if (isInside || part.Size().x > picture.Size().x) return;
  Clip(look, picture);
  look.edges.emplace_back(1, 0, -picture.min.x);
  look.edges.emplace_back(-1, 0, picture.max.x);
}
}  // namespace

void Drawing::DrawCamera(const Camera& camera, const Texture* screen) {
  const View view = ViewOf(camera, screen);
  // A target begins each picture anew.
  if (camera.clears || camera.target)
    Graphics::Fill(view, camera.clears ? camera.background : Color(0, 0, 0, 0));

  std::vector<Shown> shown;
  for (const Renderer* renderer : Listed<Renderer>::All()) {
    if (!renderer->IsShown() || renderer->IsEnding() || !camera.Sees(*renderer->object)) continue;
    const auto& material = renderer->SharedMaterial();
    shown.push_back(
        {renderer, material ? material->queue : Material().queue, renderer->object->Position().z});
  }
  // The Id settles ties, since std::sort keeps no order among equals and overlapping objects could
  // swap places.
  std::sort(shown.begin(), shown.end(), [](const Shown& a, const Shown& b) {
    if (a.queue != b.queue) return a.queue < b.queue;
    if (a.z != b.z) return a.z > b.z;
    return a.renderer->Id() < b.renderer->Id();
  });

  const Looks looks;
  Painter painter(view);
  for (const Shown& next : shown) {
    Look look = looks.Of(*next.renderer->object);
    if (camera.isInterface) CutBesidePicture(look, camera, next.renderer->WorldBounds());
    if (!painter.Sees(look)) continue;
    painter.Use(next.renderer->SharedMaterial(), look);
    Guarded(next.renderer->Class().name.c_str(), "Draw", [&] { next.renderer->Draw(painter); });
  }
  painter.Finish();
}

namespace {
// What goes on beside the picture is only scenery: it darkens towards the window's sides.
void ShadeSides(const View& strip) {
  // A picture 1600 wide in a window of 2000 gives 0.8, so the bands run from 0.8 to 1 on either
  // side.
  const float edge = Window::PictureSize().x / strip.size.x;
  if (edge >= 1) return;
  constexpr ColorBytes SHADE{20, 12, 34, 150}, CLEAR{20, 12, 34, 0};
  std::vector<Corner> corners(8);
  for (size_t i = 0; i < corners.size(); ++i) {
    // Corners 0 to 3 are the left band, 4 to 7 the right one; in each, the first two are the outer
    // ones.
    const float side = i < 4 ? -1 : 1;
    const bool isOuter = i % 4 < 2;
    corners[i].position = {isOuter ? side : side * edge, i % 2 ? 1 : -1};
    corners[i].color = isOuter ? SHADE : CLEAR;
  }
  Painter painter(strip);
  painter.Use(nullptr, {});
  painter.Triangles(corners, std::array{0, 1, 2, 1, 2, 3, 4, 5, 6, 5, 6, 7});
  painter.Finish();
}
}  // namespace

void Drawing::DrawFrame(const Texture* target) {
  Atlas::BeginFrame(Window::PictureSize().y);
  std::vector<const Camera*> cameras;
  for (const Camera* camera : Listed<Camera>::All()) {
    if (camera->IsActive()) cameras.push_back(camera);
  }
  std::sort(cameras.begin(), cameras.end(), [](const Camera* a, const Camera* b) {
    return a->order != b->order ? a->order < b->order : a->Id() < b->Id();
  });

  View whole;
  whole.target = target;
  whole.size = Window::Size();
  // Cameras that don't clear draw straight onto this, and it also blackens what lies above and
  // below the strip.
  Graphics::Fill(whole, Color(0, 0, 0));
  for (const Camera* camera : cameras) DrawCamera(*camera, target);
  ShadeSides(Strip(target));

  auto overlays = Listed<ScreenOverlay>::All();
  std::erase_if(overlays,
                [](const ScreenOverlay* overlay) { return !overlay->IsActive() || overlay->color.a <= 0; });
  std::sort(overlays.begin(), overlays.end(), [](const auto* a, const auto* b) { return a->Id() < b->Id(); });
  Painter painter(whole);
  for (const ScreenOverlay* overlay : overlays) overlay->Draw(painter);
  painter.Finish();
}

void ScreenOverlay::Draw(Painter& painter) const {
  auto material = std::make_shared<Material>();
  if (texture) material->SetMainTexture(texture);
  painter.Use(material, {});
  Corner corners[4];
  for (int i = 0; i < 4; ++i) {
    // Runs round from the lower left: (0, 0), (1, 0), (1, 1), (0, 1). Doubled less 1, these are
    // the edges of the view.
    corners[i].uv = Vec2(i == 1 || i == 2, i >= 2);
    corners[i].position = corners[i].uv * 2.0f - 1.0f;
    corners[i].color = color.ToBytes();
  }
  const int triangles[] = {0, 1, 2, 0, 2, 3};
  painter.Triangles(corners, triangles);
}
