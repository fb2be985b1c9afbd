// How the narrator points at a control: before a dark cover, and with an arrow that keeps up with it.
#include "boss_behaviour/narrator/Narrator.h"
#include "core/VNConst.h"
#include "stages/map/MapController.h"
#include "stages/map/MapSelectorScript.h"
#include "ui/HUD.h"

namespace {
constexpr float BLOCKER_BEHIND = 1.5f, ARROW_BEFORE = 0.1f;  // the highlighted control
constexpr float FOLLOW_TIME = 0.5f;                          // after it has come to rest
const Vec3 ARROW_DISTANCE{-0.05f, -0.07f, 0};                // in the arrow's own axes
}  // namespace

// There is one highlighted object, one cover and one arrow at a time. A second call moves on from
// the first without UnhighlightAll in between.
void Narrator::HighlightObject(Ref<SceneObject> objectToHighlight, bool blockBackground, bool useArrow,
                               bool dontChangeZ, const Vec3& additionalArrowOffset) {
  if (!objectToHighlight) {
    Log::Warning("tryign to highlight null object");
    return;
  }
  // The old object goes back before the new place is read. With the same object twice, as in the
  // assembly lesson, the raised place would otherwise be kept as the original one.
  if (highlightedObject) highlightedObject->SetLocalPosition(highlightedObjectOriginalPos);
  highlightedObject = objectToHighlight;
  highlightedObjectOriginalPos = objectToHighlight->LocalPosition();
  const Vec3 place = objectToHighlight->Position();
  if (!dontChangeZ) objectToHighlight->SetPosition({place.x, place.y, highlightZ});

  if (!blockBackground) {
    World::Destroy(tutorialBlocker);
    tutorialBlocker = nullptr;
  } else if (!tutorialBlocker) {
    // With the control at highlightZ, the cover lies 1.5 behind it and the arrow 0.1 before it.
    const Vec2 middle(hud->hudCamera->object->Position());
    tutorialBlocker = World::Copy(tutorialBlockerPrefab, Vec3(middle, highlightZ + BLOCKER_BEHIND));
    if (const auto selector = MapController::instance()->currentMapSelector)
      selector->MoveMapSelectorDown(true);
  }
  if (useArrow) {
    RestartRoutine("UseArrowSoon", UseArrowSoon(additionalArrowOffset));
  } else {
    World::Destroy(tutorialArrow);
    tutorialArrow = nullptr;
  }
}

// A list that settles or a panel that slides in takes the arrow along.
Routine Narrator::UseArrowSoon(Vec3 additionalArrowOffset) {
  // Off the screen, so that the first pass finds a move and puts the arrow up.
  Vec3 lastPlace = VNConst::POS_OFF_SCREEN;
  for (float checkTimer = FOLLOW_TIME; highlightedObject && checkTimer > 0;) {
    const Vec3 place = highlightedObject->Position();
    if (IsSamePlace(place, lastPlace)) {
      // Only time at rest counts down: a control that slides for 0.3 seconds is followed for about
      // 0.8 in all.
      checkTimer -= Clock::FrameTime();
    } else {
      UseArrowNow(additionalArrowOffset);
      lastPlace = place;
      checkTimer = FOLLOW_TIME;
    }
    co_await NextFrame();
  }
}

void Narrator::UseArrowNow(const Vec3& additionalArrowOffset) {
  if (!highlightedObject) return;
  // The offset leads from the control to the arrow, so its negative points back: with (0, -0.5, 0)
  // the arrow stands below and its turn is taken from (0, 0.5, 0).
  const Quat towardsControl = PlaneTurn(-additionalArrowOffset);
  const Vec3 place = highlightedObject->Position() + towardsControl * ARROW_DISTANCE + additionalArrowOffset;
  if (!tutorialArrow) tutorialArrow = World::Copy(tutorialArrowPrefab);
  tutorialArrow->SetPosition({place.x, place.y, highlightZ - ARROW_BEFORE});
  tutorialArrow->SetRotation(towardsControl);
}

void Narrator::UnhighlightAll() {
  // The local position is restored, so a control whose panel has moved meanwhile still lands in
  // its place there. The null below also ends the loop of UseArrowSoon.
  if (highlightedObject) highlightedObject->SetLocalPosition(highlightedObjectOriginalPos);
  highlightedObject = nullptr;
  for (Ref<SceneObject>* mark : {&tutorialBlocker, &tutorialArrow}) {
    World::Destroy(*mark);
    *mark = nullptr;
  }
}
