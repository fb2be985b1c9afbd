/*
 * Show first puts the former control back, then lifts the new one and adds or removes blocker and
 * arrow, keeping those already there. OnAfterFrame moves the arrow with the control until Hide or
 * DimAll lets it go.
 */
#include "boss_behaviour/narrator/Highlight.h"

#include "core/GameController.h"
#include "core/GameModel.h"
#include "platform/objects/Placing.h"
#include "stages/map/MapController.h"
#include "stages/map/MapSelectorScript.h"

REGISTER_COMPONENT(Highlight);

namespace {
constexpr float HIGHLIGHT_Z = -30;
// Smaller z is nearer: the blocker lies at -28.5, the control at -30 and the arrow at -30.1.
constexpr float BLOCKER_BEHIND = 1.5f, ARROW_BEFORE = 0.1f;  // the highlighted control
const Vec3 ARROW_DISTANCE{-0.05f, -0.07f, 0};                // in the arrow's own axes

void Drop(Ref<SceneObject>& mark) {
  World::Destroy(mark);
  // Null is what tells Show and DimAll to make a new copy.
  mark = nullptr;
}
}  // namespace

void Highlight::Show(Ref<SceneObject> newControl, const Look& newLook) {
  // The highlight already on display stays.
  if (!newControl) {
    Log::Warning("tryign to highlight null object");
    return;
  }
  // Must come before home is read: if the same control is shown twice, home would otherwise take
  // the raised depth.
  PutControlBack();
  control = newControl;
  look = newLook;
  home = control->LocalPosition().z;
  if (!look.keepsDepth) SetDepth(control, HIGHLIGHT_Z);

  if (!look.dimsTheRest) {
    Drop(blocker);
  } else if (!blocker) {
    ShowBlocker();
  }
  if (!look.arrow) {
    Drop(arrow);
  } else if (!arrow) {
    arrow = World::Copy(arrowPrefab);
  }
  OnAfterFrame();
}

void Highlight::DimAll() {
  PutControlBack();
  Drop(arrow);
  if (!blocker) ShowBlocker();
}

void Highlight::ShowBlocker() {
  const Vec2 middle(GameController::instance()->hudCamera->object->Position());
  blocker = World::Copy(blockerPrefab, Vec3(middle, HIGHLIGHT_Z + BLOCKER_BEHIND));
  // Tablets have nothing behind the bar of maps.
  const Ref<MapSelectorScript> maps = MapController::instance()->currentMapSelector;
  if (maps && !GameModel::IsIPad()) maps->MoveMapSelectorDown(true);
}

void Highlight::Hide() {
  PutControlBack();
  Drop(blocker);
  Drop(arrow);
}

// It may have slid away meanwhile.
void Highlight::PutControlBack() {
  if (control) SetLocalZ(control, home);
  control = nullptr;
}

// A list that settles or a panel that slides in takes the arrow along.
void Highlight::OnAfterFrame() {
  if (!arrow) return;
  arrow->SetActive(control && control->IsActive());
  if (!control) return;
  // An arrow exists only while look.arrow is set, as Show drops it otherwise. An offset of (0,
  // -0.4, 0) puts it below the control, pointing up.
  const Quat towardsControl = PlaneTurn(-*look.arrow);
  const Vec3 place = control->Position() + towardsControl * ARROW_DISTANCE + *look.arrow;
  arrow->SetPosition(AtDepth(place, HIGHLIGHT_Z - ARROW_BEFORE));
  arrow->SetRotation(towardsControl);
}
