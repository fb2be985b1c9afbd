/*
 * Lays items out in a column or a row and moves them behind a window by finger, wheel or glide.
 * Recompute turns the lengths of the items into places along the list, and MoveTo applies an
 * offset, switching off what is out of view. Touches set the offset directly, while OnFrame
 * carries on a glide, the speed left by a finger or the return from beyond an end. A change to the
 * rows must be followed by Recompute, which ends in MoveTo.
 */
#include "platform/controls/ScrollList.h"

#include <algorithm>

#include "platform/objects/World.h"
#include "platform/physics/Collider.h"
#include "platform/time/Clock.h"

REGISTER_COMPONENT(ScrollItem);
REGISTER_COMPONENT(ScrollList);

namespace {
// What slows a list that was let go while moving: a share of its speed a second, and units a second.
constexpr float SLOWING = 4, FRICTION = 4;
constexpr float PULL_BACK = 12;  // a second, from beyond its ends

constexpr float WHEEL_STEP = 0.25f, WHEEL_TIME = 0.15f;  // a share of its window for each notch, seconds
}  // namespace

void ScrollList::OnCreate() {
  if (!content) content = World::Create("Content", object);
  clip = object->Get<ClipArea>();
  if (!clip) clip = object->Add<ClipArea>();
  if (!object->Get<Collider>()) {
    auto box = object->Add<BoxCollider>();
    box->isTrigger = true;
    box->center.z = 0.5f;  // behind the controls of its items
    box->size.z = 0.1f;
  }
  for (const auto& item : content->GetAllBelow<ScrollItem>(true)) rows.push_back({item});
  Recompute();
}

std::vector<Ref<ScrollItem>> ScrollList::Items() const {
  std::vector<Ref<ScrollItem>> items;
  for (const Row& row : rows) items.push_back(row.item);
  return items;
}

int ScrollList::IndexOf(Ref<ScrollItem> item) const {
  const auto found = std::find_if(rows.begin(), rows.end(), [&](const Row& row) { return row.item == item; });
  return found == rows.end() ? -1 : static_cast<int>(found - rows.begin());
}

void ScrollList::Insert(int index, Ref<ScrollItem> item) {
  item->object->SetParent(content, false);
  // An index beyond either end is brought back to it, so a large one appends.
  rows.insert(rows.begin() + std::clamp(index, 0, Count()), {item});
  Recompute();
}

void ScrollList::Remove(int index, bool destroy) {
  // A copy, since the row is erased next. An index out of range throws here, before anything has
  // changed.
  const Row row = rows.at(static_cast<size_t>(index));
  rows.erase(rows.begin() + index);
  if (row.item) {
    // MoveTo had switched it off for being out of view; outside the list nobody would switch it on
    // again.
    if (row.isAsleep) row.item->object->SetActive(true);
    if (destroy) {
      World::Destroy(row.item->object);
    } else {
      row.item->object->SetParent(nullptr, false);  // keeps its place across the list, for when it comes back
    }
  }
  Recompute();
}

void ScrollList::Remove(Ref<ScrollItem> item, bool destroy) {
  const int index = IndexOf(item);
  if (index >= 0) Remove(index, destroy);
}

void ScrollList::Clear(bool destroy) {
  while (!rows.empty()) Remove(Count() - 1, destroy);
}

void ScrollList::SetViewSize(const Vec2& size) {
  viewSize = size;
  Recompute();
}

void ScrollList::Recompute() {
  // Items destroyed elsewhere leave empty references, which must go before lengths are read
  // through them.
  std::erase_if(rows, [](const Row& row) { return !row.item; });
  total = margin;
  for (Row& row : rows) {
    row.length = row.item->length;
    row.start = total;
    total += row.length + spacing;
  }
  // The last item has no gap after it. Lengths 1 and 2 with margin 0.5 and spacing 0.2 start at
  // 0.5 and 1.7, and the total is 4.2.
  total += margin - (rows.empty() ? 0 : spacing);
  total = std::max(total, contentLength) + coveredEnd;
  clip->size = viewSize;
  if (auto box = object->Get<BoxCollider>()) box->size = Vec3(viewSize, box->size.z);
  // A held list may be beyond its ends, and clamping it would tear it from the finger.
  MoveTo(isHeld ? offset : std::clamp(offset, 0.0f, Overhang()));
}

void ScrollList::MoveTo(float newOffset) {
  offset = newOffset;
  // A column runs down from its top, a row to the right from its left end.
  const auto place = [&](Vec3 position, float along) {
    (isHorizontal ? position.x : position.y) = isHorizontal ? along : -along;
    return position;
  };
  // Places are counted from the window's leading edge, half a window from the middle, so an offset
  // of 0 shows the beginning there.
  content->SetLocalPosition(place(content->LocalPosition(), -WindowLength() / 2 - offset));
  // With nothing in view, last stays below first, which stands for an empty range.
  int first = 0, last = -1;
  for (int i = 0; i < Count(); ++i) {
    Row& row = rows[static_cast<size_t>(i)];
    if (!row.item) continue;
    SceneObject& item = *row.item->object;
    item.SetLocalPosition(place(item.LocalPosition(), row.start + row.length / 2));
    const bool isInView = row.start < offset + WindowLength() && row.start + row.length > offset;
    if (isInView) {
      if (last < first) first = i;
      last = i;
    }
    // Whoever is switched off by others stays so.
    if (isInView ? row.isAsleep : item.IsSwitchedOn()) {
      // Remembers that the list itself did this, so that it later wakes no item that others
      // switched off.
      row.isAsleep = !isInView;
      item.SetActive(isInView);
    }
  }
  OnItemsInView(first, last);
}

float ScrollList::Scrolled() const {
  return Overhang() > 0 ? offset / Overhang() : 0;
}

void ScrollList::Glide(float target, float time) {
  // A glide takes the list from the finger; its later drags do nothing until a new press.
  isHeld = false;
  velocity = 0;
  glideFrom = offset;
  glideTo = std::clamp(target, 0.0f, Overhang());
  glideTime = 0;
  glideDuration = time;
  if (time <= 0) MoveTo(glideTo);
}

void ScrollList::ScrollTo(float fraction, float time) {
  Glide(fraction * Overhang(), time);
}

void ScrollList::ScrollToItem(int index, float time) {
  // Lengths may have changed since the last frame, and the row's place must be right before it is
  // used.
  Recompute();
  const Row& row = rows.at(static_cast<size_t>(index));
  // Brings the middle of the item to the middle of the window, as far as the ends allow.
  Glide(row.start + row.length / 2 - WindowLength() / 2, time);
}

void ScrollList::TurnWheel(const Vec2& notches) {
  if (isHeld) return;
  const float forwards = (isHorizontal ? notches.x : 0) - notches.y;
  // Counted from the goal of a running glide, so that quick notches add up. In a window 4 long,
  // two of them go 2 units and not less.
  Glide((glideDuration > 0 ? glideTo : offset) + forwards * WHEEL_STEP * WindowLength(), WHEEL_TIME);
}

float ScrollList::Along(const Vec3& worldPoint) const {
  // Measured on the list's own object, since content moves with the offset and would feed the
  // movement back.
  const Vec3 point = object->PointToLocal(worldPoint);
  return isHorizontal ? -point.x : point.y;
}

void ScrollList::OnTouch(const ControlTouch& touch) {
  Control::OnTouch(touch);
  if (!scrollsByTouch) return;
  switch (touch.action) {
    case ControlAction::Press:
      isHeld = true;
      velocity = glideDuration = 0;
      // The difference stays the same during the hold, so the point under the finger stays under
      // it.
      grip = offset - Along(touch.position);
      break;
    case ControlAction::Drag: {
      if (!isHeld) break;
      const float wanted = grip + Along(touch.position);
      const float inside = std::clamp(wanted, 0.0f, Overhang());
      // Beyond an end the list follows by a third: with offset 0 and a wanted -3 it goes to -1.
      const float moved = inside + (wanted - inside) / 3 - offset;
      // Half old and half new speed, so that one uneven frame before the lift doesn't decide the
      // throw.
      velocity = Lerp(velocity, moved / Clock::FRAME, 0.5f);
      MoveTo(offset + moved);
      break;
    }
    case ControlAction::Release:
    case ControlAction::ReleasedOff:
      isHeld = false;
      break;
    default:
      break;
  }
}

void ScrollList::OnFrame() {
  for (const Row& row : rows) {
    if (row.item && row.item->length == row.length) continue;
    // Recompute takes in all rows at once and may erase some, so the loop must end here.
    Recompute();
    break;
  }
  if (isHeld) {
    velocity *= 0.8f;  // of a finger that rests
    return;
  }
  const float step = Clock::FrameTime();
  float next = offset;
  if (glideDuration > 0) {
    glideTime += step;
    const float passed = Progress(glideTime, glideDuration);
    // Fast at first and slow at the end: after half the time three quarters of the way are done.
    next = Lerp(glideFrom, glideTo, passed * (2 - passed));
    if (passed >= 1) glideDuration = 0;
  } else {
    const float inside = std::clamp(offset, 0.0f, Overhang());
    if (offset != inside) {
      velocity = 0;
      // The approach gets slower and slower, so the last thousandth is skipped to let it end.
      next = std::abs(offset - inside) < 0.001f ? inside : Lerp(offset, inside, PULL_BACK * step);
    } else {
      next = offset + velocity * step;
      // At a speed of 6 it loses 28 units a second for each second. The fixed part brings it to a
      // full stop, which a share alone never would.
      velocity = MoveTowards(velocity, 0, (SLOWING * std::abs(velocity) + FRICTION) * step);
    }
  }
  if (next != offset) MoveTo(next);
}
