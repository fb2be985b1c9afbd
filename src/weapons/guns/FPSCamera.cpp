/*
 * Carries points between the main camera's world and the overlay's by way of the screen; when
 * either camera is absent, a point comes back unchanged.
 */
#include "weapons/guns/FPSCamera.h"

REGISTER_COMPONENT(FPSCamera);

namespace {
Vec3 Across(const Ref<Camera>& from, const Ref<Camera>& to, const Vec3& point) {
  return from && to ? to->ScreenToWorld(from->WorldToScreen(point)) : point;
}
}  // namespace

Vec3 FPSCamera::FromStage(const Vec3& stagePoint) const {
  return Across(Camera::Main(), camera, stagePoint);
}
Vec3 FPSCamera::ToStage(const Vec3& overlayPoint) const {
  return Across(camera, Camera::Main(), overlayPoint);
}
