/*
 * Turns points of the world into places in the view or on the screen and back, and tells what a
 * camera covers. In the view x and y go from 0 to 1 across the picture, and z is the distance
 * along the camera's own axis. The screen methods only add the picture's corner and size to the
 * view methods.
 */
#include "platform/drawing/Camera.h"

#include "platform/drawing/Atlas.h"
#include "platform/drawing/Drawing.h"
#include "platform/drawing/Texture.h"
#include "platform/drawing/Window.h"
#include "platform/maths/Rotation.h"

REGISTER_COMPONENT(Camera);

float Camera::Aspect() const {
  const Vec2 size = PixelSize();
  return size.x / size.y;
}

float Camera::Reach() const {
  // Reaches to the window's edges, not the picture's: half a height of 5, a window 2000 wide and a
  // picture 1000 high give 10.
  return target ? HalfSize().x : halfHeight * Window::Size().x / Window::PictureSize().y;
}

Vec2 Camera::PixelSize() const {
  return target ? Vec2(target->Width(), target->Height()) : Window::PictureSize();
}

bool Camera::Sees(const SceneObject& seen) const {
  // Compares z in the world, whichever way the camera is turned.
  return layers.Has(seen.Layer()) && seen.Position().z >= object->Position().z;
}

bool Camera::IsOnScreen() const {
  return IsActive() && (!target || Main() == this);
}

Vec3 Camera::ScreenToWorld(const Vec3& point) const {
  return ViewToWorld(Vec3((Vec2(point) - Window::PictureCorner()) / Window::PictureSize(), point.z));
}

Vec3 Camera::WorldToScreen(const Vec3& point) const {
  const Vec3 view = WorldToView(point);
  return Vec3(Vec2(view) * Window::PictureSize() + Window::PictureCorner(), view.z);
}

Vec3 Camera::ViewToWorld(const Vec3& point) const {
  // From 0..1 to -1..1 around the centre: 0.75 becomes 0.5, half way to the edge.
  const Vec2 place = (Vec2(point) * 2.0f - 1.0f) * HalfSize();
  return object->Position() + object->Rotation() * Vec3(place, point.z);
}

Vec3 Camera::WorldToView(const Vec3& point) const {
  // For a rotation of unit length the conjugate is the inverse, so this undoes ViewToWorld.
  const Vec3 offset = glm::conjugate(object->Rotation()) * (point - object->Position());
  return Vec3((Vec2(offset) / HalfSize() + 1.0f) / 2.0f, offset.z);
}

void Camera::DrawNow() {
  if (!target || !Window::IsOpen()) return;
  // Draws again while pictures were missing, or the target would keep their gaps.
  do Drawing::DrawCamera(*this, nullptr);
  while (Atlas::WaitForMissing());
}

Ref<Camera> Camera::Main() {
  for (Camera* camera : Listed<Camera>::All()) {
    if (camera->object->tag == "MainCamera" && camera->object->IsActive()) return camera;
  }
  return nullptr;
}
