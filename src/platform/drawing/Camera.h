// Looks along +z and draws the objects on its layers that are not behind it, the far ones first. Several
// cameras draw one over another. Points go from one camera's view to another's through the screen.
#pragma once
#include "platform/maths/Color.h"
#include "platform/objects/LayerMask.h"
#include "platform/objects/Listed.h"

class Texture;

class Camera : public Component {
 public:
  float halfHeight = 5;  // of the view, in world units: the orthographic size
  int order = 0;         // smaller draws first
  LayerMask layers;
  bool clears = false;       // fills its view with the background before it draws
  bool isInterface = false;  // a collider that it sees keeps touches from everything behind
  Color background{0, 0, 0, 1};
  std::shared_ptr<Texture> target;  // none draws on the screen; made with Texture::MakeTarget
  TEMPLATE_FIELDS(Component, halfHeight, order, layers, clears, isInterface, background)

  float Aspect() const;                                                  // width / height of its view
  Vec2 HalfSize() const { return {halfHeight * Aspect(), halfHeight}; }  // from its middle to its edges
  float Reach() const;  // from its middle to the window's sides, where a wide window shows more than the view
  Vec2 PixelSize() const;  // of its view
  bool Sees(const SceneObject& object) const;
  bool IsOnScreen()
      const;  // a finger can touch what it shows; the main camera's target fills the screen, too

  // Screen points are pixels from the window's lower left corner, view points fractions of the view; their z
  // is the distance from the camera, so that depth 0 has the camera's own z in the world.
  Vec3 ScreenToWorld(const Vec3& point) const;
  Vec3 ScreenToWorld(const Vec2& point) const { return ScreenToWorld(Vec3(point, 0)); }
  Vec3 WorldToScreen(const Vec3& point) const;
  Vec3 ViewToWorld(const Vec3& point) const;
  Vec3 WorldToView(const Vec3& point) const;

  // Draws one picture into its target at once, also while it is switched off.
  void DrawNow();

  static Ref<Camera> Main();  // the active one tagged "MainCamera"

 private:
  Listed<Camera> listed_{*this};
};
