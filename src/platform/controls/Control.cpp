/*
 * Gives controls an area to be touched on, a frame since which they are new, and a way to run
 * operations by name. OnCreate wraps the pictures in a box unless a collider on the control's own
 * layer is there already. OnEnable starts the wait before taps anew.
 */
#include "platform/controls/Control.h"

#include <algorithm>

#include "platform/controls/ControlTouches.h"
#include "platform/drawing/Renderer.h"
#include "platform/log/Log.h"
#include "platform/physics/Collider.h"
#include "platform/time/Clock.h"

void BoundCall::Run(Component* control) const {
  if (!target) return;
  for (Component* component : target->Components()) {
    // The first component that takes the operation ends the search, so the order of components
    // decides between two that have it.
    if (RunOperation(*component, operation, control)) return;
  }
  Log::Error("{} has no operation {}", target->Name(), operation);
}

void Control::OnCreate() {
  // What lies on another layer isn't there for the finger: counters carry a target for things of the stage.
  for (const auto& collider : object->GetAllBelow<Collider>(true)) {
    if (collider->object->Layer() == object->Layer()) return;
  }
  std::optional<Bounds> room;
  for (const auto& renderer : object->GetAllBelow<Renderer>(true)) {
    const Bounds bounds = renderer->WorldBounds();
    room = room ? room->With(bounds.min).With(bounds.max) : bounds;
  }
  if (!room) return;
  auto box = object->Add<BoxCollider>();
  // A turned or mirrored object can swap these corners, hence the absolute values in the size.
  const Vec3 low = object->PointToLocal(room->min), high = object->PointToLocal(room->max);
  box->isTrigger = true;
  box->center = Vec3(Vec2(low + high) / 2.0f, 0);
  // Flat, so that it doesn't reach through a panel that lies over its own.
  box->size = Vec3(glm::abs(Vec2(high - low)), 0.1f);
}

void Control::OnEnable() {
  newSince = Clock::FrameCount();
}

bool Control::IsInReach() const {
  const Ref<Collider> collider = object->GetBelow<Collider>();
  if (!IsActive() || !collider) return false;
  const Vec3 middle = collider->WorldBounds().Center();
  const auto reaches = [&](const Camera* seer) {
    // Asks at a single point, so another control in front of the middle makes this false.
    return seer->IsOnScreen() && seer->Sees(*object) &&
           ControlTouches::ControlAt(Vec2(seer->WorldToScreen(middle))).Get() == this;
  };
  return std::ranges::any_of(Listed<Camera>::All(), reaches);
}
