#include "platform/controls/ControlTouches.h"

#include <algorithm>

#include "platform/drawing/ClipArea.h"
#include "platform/drawing/Window.h"
#include "platform/input/Input.h"
#include "platform/physics/Physics.h"

namespace {
constexpr float DRAG_DISTANCE = 0.035f;  // of the picture's height; thumbs are never quite still

struct Reached {
  Ref<Control> control;
  Ref<Camera> camera;
};

Reached Reach(const Vec2& screenPoint) {
  auto cameras = Listed<Camera>::All();
  std::erase_if(cameras, [](const Camera* camera) { return !camera->IsOnScreen(); });
  std::sort(cameras.begin(), cameras.end(), [](const Camera* a, const Camera* b) {
    return a->order != b->order ? a->order > b->order : a->Id() > b->Id();
  });
  for (Camera* camera : cameras) {
    Vec3 point = camera->ScreenToWorld(screenPoint);
    while (const auto hit = Physics::Ray(point, {0, 0, 1}, Physics::ENDLESS, camera->layers)) {
      if (!ClipArea::CutsOff(*hit->collider->object, hit->point)) {
        const Ref<Control> control = hit->collider->object->GetAbove<Control>();
        if (control && (!control->camera || control->camera == camera)) return {control, camera};
        if (camera->isInterface) return {};
      }
      point = hit->point + Vec3(0, 0, 0.0001f);
    }
  }
  return {};
}

Ref<Control> ListAround(const Control& control, bool (*takes)(const Control&)) {
  for (SceneObject* at = control.object; at; at = at->Parent().Get()) {
    for (const auto& around : at->GetAll<Control>()) {
      if (takes(*around) && around->IsActive()) return around;
    }
  }
  return nullptr;
}
}  // namespace

struct ControlTouches::Grip {
  int finger;
  Ref<Control> control;
  Ref<Camera> camera;
  Vec2 start, last;
  bool isDragging = false, isOver = true;
};
std::vector<ControlTouches::Grip> ControlTouches::grips;

std::vector<ControlTouches::Grip>::iterator ControlTouches::GripOf(int finger) {
  return std::find_if(grips.begin(), grips.end(), [&](const Grip& grip) { return grip.finger == finger; });
}

Ref<Control> ControlTouches::ControlAt(const Vec2& screenPoint) {
  return Reach(screenPoint).control;
}

void ControlTouches::Clear() {
  grips.clear();
}

void ControlTouches::Tell(Grip grip, ControlAction action, const Vec2& position) {
  if (!CanReceive(grip.control) || !grip.control->IsActive() || !grip.camera) return;
  grip.control->isPressed = action != ControlAction::Release && action != ControlAction::ReleasedOff &&
                            action != ControlAction::Tap;
  const ControlTouch touch{action, grip.finger, grip.camera->ScreenToWorld(position), grip.isOver};
  Guarded(grip.control->Class().name.c_str(), "OnTouch", [&] { grip.control->OnTouch(touch); });
}

void ControlTouches::Move(Grip& grip, const Vec2& position) {
  if (!grip.isDragging && glm::distance(position, grip.start) > DRAG_DISTANCE * Window::PictureSize().y) {
    grip.isDragging = true;
    const Ref<Control> list =
        grip.control ? ListAround(*grip.control, [](const Control& c) { return c.TakesDrags(); }) : nullptr;
    if (list && list != grip.control) {
      Tell(grip, ControlAction::ReleasedOff, position);
      grip.control = list;
      Tell(grip, ControlAction::Press, grip.start);
    }
  }
  const bool wasOver = std::exchange(grip.isOver, Reach(position).control == grip.control);
  if (wasOver && !grip.isOver) Tell(grip, ControlAction::MovedOff, position);
  grip.last = position;
  Tell(grip, grip.isDragging ? ControlAction::Drag : ControlAction::Move, position);
}

void ControlTouches::RunFrame() {
  for (const Finger& finger : Input::Fingers()) {
    if (finger.phase == FingerPhase::Began) {
      const auto [control, camera] = Reach(finger.position);
      if (!control) continue;
      grips.push_back({finger.id, control, camera, finger.position, finger.position});
      Tell(grips.back(), ControlAction::Press, finger.position);
      continue;
    }
    const auto found = GripOf(finger.id);
    if (found == grips.end()) continue;
    Grip grip = *found;  // what is told may begin another scene, which forgets all grips
    if (finger.position != grip.last) Move(grip, finger.position);
    if (finger.phase == FingerPhase::Ended) {
      Tell(grip, grip.isOver ? ControlAction::Release : ControlAction::ReleasedOff, finger.position);
      if (grip.isOver && !grip.isDragging) Tell(grip, ControlAction::Tap, finger.position);
    }
    const auto now = GripOf(finger.id);
    if (now == grips.end()) continue;
    if (finger.phase == FingerPhase::Ended) {
      grips.erase(now);
    } else {
      *now = grip;
    }
  }
}
