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

// A finger that began on a control.
struct Grip {
  int finger;
  Ref<Control> control;
  Ref<Camera> camera;
  Vec2 start, last;
  bool isDragging = false, isOver = true;
};
std::vector<Grip> grips;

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

Ref<Control> ControlTouches::ControlAt(const Vec2& screenPoint) {
  return Reach(screenPoint).control;
}

void ControlTouches::Clear() {
  grips.clear();
}

void ControlTouches::RunFrame() {
  for (const Finger& finger : Input::Fingers()) {
    if (finger.phase == FingerPhase::Began) {
      const Reached reached = Reach(finger.position);
      if (!reached.control) continue;
      grips.push_back({finger.id, reached.control, reached.camera, finger.position, finger.position});
    }
    const auto found =
        std::find_if(grips.begin(), grips.end(), [&](const Grip& g) { return g.finger == finger.id; });
    if (found == grips.end()) continue;
    Grip grip = *found;
    const auto send = [&](ControlAction action, const Vec2& position) {
      if (!CanReceive(grip.control) || !grip.control->IsActive() || !grip.camera) return;
      grip.control->isPressed = action != ControlAction::Release && action != ControlAction::ReleasedOff &&
                                action != ControlAction::Tap;
      const ControlTouch touch{action, finger.id, grip.camera->ScreenToWorld(position), grip.isOver};
      Guarded(grip.control->Class().name.c_str(), "OnTouch", [&] { grip.control->OnTouch(touch); });
    };

    if (finger.phase == FingerPhase::Began) {
      send(ControlAction::Press, finger.position);
      continue;
    }
    if (finger.position != grip.last) {
      const float distance = glm::distance(finger.position, grip.start);
      if (!grip.isDragging && distance > DRAG_DISTANCE * Window::PictureSize().y) {
        grip.isDragging = true;
        const Ref<Control> list =
            grip.control ? ListAround(*grip.control, [](const Control& c) { return c.TakesDrags(); })
                         : nullptr;
        if (list && list != grip.control) {
          send(ControlAction::ReleasedOff, finger.position);
          grip.control = list;
          send(ControlAction::Press, grip.start);
        }
      }
      const bool wasOver = std::exchange(grip.isOver, Reach(finger.position).control == grip.control);
      if (wasOver && !grip.isOver) send(ControlAction::MovedOff, finger.position);
      grip.last = finger.position;
      send(grip.isDragging ? ControlAction::Drag : ControlAction::Move, finger.position);
    }
    if (finger.phase == FingerPhase::Ended) {
      send(grip.isOver ? ControlAction::Release : ControlAction::ReleasedOff, finger.position);
      if (grip.isOver && !grip.isDragging) send(ControlAction::Tap, finger.position);
    }
    // What was called may have begun another scene.
    const auto again =
        std::find_if(grips.begin(), grips.end(), [&](const Grip& g) { return g.finger == finger.id; });
    if (again == grips.end()) continue;
    if (finger.phase == FingerPhase::Ended) {
      grips.erase(again);
    } else {
      *again = grip;
    }
  }
}
