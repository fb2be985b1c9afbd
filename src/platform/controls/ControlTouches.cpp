/*
 * Follows fingers from touch to lift and tells the controls they began on what happens. RunFrame
 * asks ReachWithFinger what a new finger means, which sends rays through the cameras from front to
 * back, and keeps the answer as a Grip. Later frames find the grip by the finger's id and pass it
 * through Move and Tell. A Tap comes after the Release, if the finger never dragged and IsTooSoon
 * doesn't object. Grips, the last tap and the hammering are static and last until Clear.
 */
#include "platform/controls/ControlTouches.h"

#include <algorithm>

#include "platform/controls/ScrollList.h"
#include "platform/drawing/ClipArea.h"
#include "platform/drawing/Window.h"
#include "platform/input/Input.h"
#include "platform/physics/Physics.h"
#include "platform/time/Clock.h"

namespace {
// In millimetres, since fingers are as large on every screen.
constexpr float DRAG_DISTANCE = 2.5f;  // thumbs are never quite still
// How near to the last tap a touch must be for IsTooSoon to ask what that tap has uncovered.
constexpr float SAME_SPOT = 8;

constexpr int TIME_TO_SEE = 24;  // in frames, since nobody sees later in slow motion

struct Reached {
  Ref<Control> control;
  Ref<Camera> camera;
  // It lies around others and can't be missed, so a finger on it that touches another means that one.
  bool isBackground = false;
};

bool IsBackground(const Control& control, const Collider& collider, const Camera& camera) {
  if (control.object->Get<ScrollList>()) return true;
  const Bounds room = collider.WorldBounds();
  const Vec2 size(camera.WorldToScreen(room.max) - camera.WorldToScreen(room.min));
  // Both sides must exceed half the picture's height, so with 1080 pixels a bar 900 wide and 100
  // high is no background.
  return std::min(size.x, size.y) > Window::PictureSize().y / 2;
}

std::vector<Camera*> FrontToBack() {
  auto cameras = Listed<Camera>::All();
  std::erase_if(cameras, [](const Camera* camera) { return !camera->IsOnScreen(); });
  std::sort(cameras.begin(), cameras.end(), [](const Camera* a, const Camera* b) {
    // The Id settles equal orders, so that the same camera comes first in each frame.
    return a->order != b->order ? a->order > b->order : a->Id() > b->Id();
  });
  return cameras;
}

Reached Reach(const Vec2& screenPoint) {
  if (screenPoint != Window::NearestInPicture(screenPoint)) return {};
  for (Camera* camera : FrontToBack()) {
    Vec3 point = camera->ScreenToWorld(screenPoint);
    // The ray goes on behind what it may not touch, until a control is found or nothing is left on
    // this camera's layers.
    while (const auto hit = Physics::Ray(point, {0, 0, 1}, Physics::ENDLESS, camera->layers)) {
      if (!ClipArea::CutsOff(*hit->collider->object, hit->point)) {
        const Ref<Control> control = hit->collider->object->GetAbove<Control>();
        if (control && (!control->camera || control->camera == camera)) {
          return {control, camera, IsBackground(*control, *hit->collider, *camera)};
        }
        // On an interface camera a collider without a fitting control still blocks what lies
        // behind it. Other cameras let the finger through.
        if (camera->isInterface) return {};
      }
      // A tiny step beyond the hit, or the next ray would meet the same surface again and the loop
      // wouldn't end.
      point = hit->point + Vec3(0, 0, 0.0001f);
    }
  }
  return {};
}

// What lies under the middle of a finger comes first, then the nearest control that it touches.
Reached ReachWithFinger(const Vec2& middle) {
  const Reached reached = Reach(middle);
  // A control under the middle wins even when it is switched off; Tell then drops the touch, and
  // the neighbours don't get it by mistake.
  if (reached.control && !reached.isBackground) return reached;
  for (const Vec2& point : Input::BesideFinger(middle)) {
    const Reached beside = Reach(point);
    if (beside.control && beside.control->IsActive() && !beside.isBackground) return beside;
  }
  return reached;
}

// The list that a finger on this control can move.
Ref<ScrollList> ListAround(const Control& control) {
  const Ref<ScrollList> list = control.object->GetAbove<ScrollList>();
  return list && list->scrollsByTouch && list->IsActive() ? list : nullptr;
}
}  // namespace

struct ControlTouches::Grip {
  int finger;
  Ref<Control> control;
  Ref<Camera> camera;
  Vec2 start, last;
  bool mayTap = true, isDragging = false, isOver = true;
};
std::vector<ControlTouches::Grip> ControlTouches::grips;
ControlTouches::LastTap ControlTouches::lastTap;
ControlTouches::Hammering ControlTouches::hammering;

std::vector<ControlTouches::Grip>::iterator ControlTouches::GripOf(int finger) {
  return std::find_if(grips.begin(), grips.end(), [&](const Grip& grip) { return grip.finger == finger; });
}

Ref<Control> ControlTouches::ControlAt(const Vec2& screenPoint) {
  return Reach(screenPoint).control;
}

Ref<Control> ControlTouches::ControlUnderFinger(const Vec2& middle) {
  return ReachWithFinger(middle).control;
}

// Nobody can have meant what he hasn't seen yet: a control that is new, or came while he hammered on at
// something else, or one that the last tap has uncovered or put in the place of another.
bool ControlTouches::IsTooSoon(const Control& control, const Vec2& position) {
  const int now = Clock::FrameCount();
  // A control that is new since frame 100 takes no tap before frame 124.
  if (now < control.newSince + TIME_TO_SEE) return true;
  // Touches on nothing at frames 100 and 120 make a row from 100 to 120. A control new since 105
  // is then refused until frame 144, though its own wait ends at 129.
  if (now < hammering.last + TIME_TO_SEE && control.newSince > hammering.first) return true;
  return now < lastTap.frame + TIME_TO_SEE &&
         glm::distance(position, lastTap.position) < SAME_SPOT * Window::Millimetre() &&
         ControlUnderFinger(lastTap.position) != lastTap.control;
}

void ControlTouches::Clear() {
  grips.clear();
  lastTap = {};
  hammering = {};
}

// The grip is a copy, since OnTouch may lead to Clear while a reference into grips would still be
// in use here.
void ControlTouches::Tell(Grip grip, ControlAction action, const Vec2& position) {
  if (!CanReceive(grip.control) || !grip.control->IsActive() || !grip.camera) return;
  // Set before OnTouch, which may ask IsPressed. It stays true after MovedOff, so whoever draws
  // the pressed state must look at isOver too.
  grip.control->isPressed = action != ControlAction::Release && action != ControlAction::ReleasedOff &&
                            action != ControlAction::Tap;
  const ControlTouch touch{action, grip.finger, grip.camera->ScreenToWorld(position), grip.isOver};
  Guarded(grip.control->Class().name.c_str(), "OnTouch", [&] { grip.control->OnTouch(touch); });
}

void ControlTouches::Move(Grip& grip, const Vec2& position) {
  if (!grip.isDragging && glm::distance(position, grip.start) > DRAG_DISTANCE * Window::Millimetre()) {
    grip.isDragging = true;
    const Ref<Control> list = grip.control ? ListAround(*grip.control) : nullptr;
    // The finger now means the list around the control. The control hears ReleasedOff, and the
    // list is pressed where the finger began, so that the distance already gone counts for its
    // scrolling.
    if (list && list != grip.control) {
      Tell(grip, ControlAction::ReleasedOff, position);
      grip.control = list;
      Tell(grip, ControlAction::Press, grip.start);
    }
  }
  // Before a drag the finger counts as on the control without a new ray. While dragging it may
  // leave and come back, and only leaving is told.
  const bool wasOver =
      std::exchange(grip.isOver, !grip.isDragging || Reach(position).control == grip.control);
  if (wasOver && !grip.isOver) Tell(grip, ControlAction::MovedOff, position);
  grip.last = position;
  Tell(grip, grip.isDragging ? ControlAction::Drag : ControlAction::Move, position);
}

void ControlTouches::RunFrame() {
  if (const WheelTurn& wheel = Input::Wheel(); wheel.notches != Vec2(0)) {
    const Ref<Control> control = ControlAt(wheel.position);
    if (const Ref<ScrollList> list = control ? ListAround(*control) : nullptr) list->TurnWheel(wheel.notches);
  }
  for (const Finger& finger : Input::Fingers()) {
    if (finger.phase == FingerPhase::Began) {
      const Reached reached = ReachWithFinger(finger.position);
      const Ref<ScrollList> list = reached.control ? ListAround(*reached.control) : nullptr;
      const bool mayTap =
          reached.control && !(list && list->IsGliding()) && !IsTooSoon(*reached.control, finger.position);
      // A finger that may not tap, because the list glides or the control is too new, can still
      // take hold of the list.
      const Ref<Control> control = mayTap ? reached.control : list;
      const int now = Clock::FrameCount();
      if (!control) {
        // A pause of 24 frames or more begins a new row of touches; otherwise only its end moves
        // on.
        if (now >= hammering.last + TIME_TO_SEE) hammering.first = now;
        hammering.last = now;
        continue;
      }
      hammering = {};
      grips.push_back({finger.id, control, reached.camera, finger.position, finger.position, mayTap});
      Tell(grips.back(), ControlAction::Press, finger.position);
      continue;
    }
    const auto found = GripOf(finger.id);
    if (found == grips.end()) continue;
    Grip grip = *found;  // what is told may begin another scene, which forgets all grips
    if (finger.position != grip.last) Move(grip, finger.position);
    if (finger.phase == FingerPhase::Ended) {
      // Something may have taken its place under a resting finger.
      if (!grip.isDragging && ControlUnderFinger(grip.start) != grip.control) grip.isOver = false;
      Tell(grip, grip.isOver ? ControlAction::Release : ControlAction::ReleasedOff, finger.position);
      // Another finger may have tapped it meanwhile.
      if (grip.isOver && grip.mayTap && !grip.isDragging && grip.control &&
          !IsTooSoon(*grip.control, finger.position)) {
        // Noted before the tap is told, so that a Clear during the tap wipes this as well.
        lastTap = {grip.control, grip.start, Clock::FrameCount()};
        Tell(grip, ControlAction::Tap, finger.position);
      }
    }
    // Looked up anew, because the calls above may have emptied grips and made the earlier iterator
    // invalid.
    const auto now = GripOf(finger.id);
    if (now == grips.end()) continue;
    if (finger.phase == FingerPhase::Ended) {
      grips.erase(now);
    } else {
      *now = grip;
    }
  }
}
