/*
 * Gives the rest of the game one set of calls for motion, and hands the work to Tween, FadeScript
 * and Physics. Most methods pack duration, delay, easing and the two callbacks into Tween's
 * options and return at once. Moves filter the easing first, while scaling, turning and sliding
 * pass it on unchanged. Fades go through a component added to the object, and gravity is kept in
 * two places that must agree.
 */
#include "core/VNMotionTool.h"

#include "core/FadeScript.h"
#include "core/VNConst.h"
#include "stages/framework/StageController.h"

namespace {

// Any curve but Spring silently becomes Linear, so a caller who asks a move for another easing
// sees an even motion and gets no error.
Easing MoveEasing(Easing easing) {
  return easing == Easing::Spring ? easing : Easing::Linear;
}

// Removes every fade on the object before adding the new one, since two would both work on its
// opacity. The object must exist: callers test it first.
FadeScript& NewFade(const Ref<SceneObject>& object) {
  for (const auto& old : object->GetAll<FadeScript>()) World::Remove(old);
  return *object->Add<FadeScript>();
}

}  // namespace

void VNMotionTool::MoveTo(Ref<SceneObject> object, const Vec3& iPosition, float iDuration, float iDelay,
                          Easing iEasing, Callback iStartDel, Callback iEndDel) {
  Tween::MoveTo(object, iPosition, {iDuration, iDelay, MoveEasing(iEasing), iStartDel, iEndDel});
}

// iPosition is the way to go from the present place, not a destination.
void VNMotionTool::MoveBy(Ref<SceneObject> object, const Vec3& iPosition, float iDuration, float iDelay,
                          Easing iEasing, Callback iStartDel, Callback iEndDel) {
  Tween::MoveBy(object, iPosition, {iDuration, iDelay, MoveEasing(iEasing), iStartDel, iEndDel});
}

// The two ends are in different spaces. Under an unscaled, unturned parent at x = 10, iBegin x = 1
// lies at 11 in the world, while iDestination x = 1 is the world's 1, so the object travels 10 to
// the left.
void VNMotionTool::Move(Ref<SceneObject> object, const Vec3& iBegin, const Vec3& iDestination,
                        float iDuration, float iDelay, Easing iEasing, Callback iStartDel, Callback iEndDel) {
  // Set at once, even with a delay: the object waits at iBegin until the move starts.
  object->SetLocalPosition(iBegin);
  Tween::MoveToInWorld(object, iDestination, {iDuration, iDelay, MoveEasing(iEasing), iStartDel, iEndDel});
}

void VNMotionTool::Pulsate(Ref<SceneObject> object, const Vec3& scaleUp, const Vec3& scaleNormal,
                           float scaleTime) {
  Tween::Pulse(object, scaleUp, scaleNormal, scaleTime);
}

void VNMotionTool::SimpleMoveGUI(Ref<SceneObject> object, const Vec3& iBegin, const Vec3& iDestination,
                                 float iDuration, float iDelay, Easing iEasing, Callback iStartDel,
                                 Callback iEndDel) {
  // Ends the running interface animations where they are, so that they don't work against the
  // slide. iEnd is left false, so they don't jump to their ends first.
  StopAnimation(object);
  Tween::Slide(object, iBegin, iDestination, {iDuration, iDelay, iEasing, iStartDel, iEndDel});
}

void VNMotionTool::ScaleTo(Ref<SceneObject> object, const Vec3& iScale, float iDuration, float iDelay,
                           Easing iEasing, Callback iStartDel, Callback iEndDel) {
  Tween::ScaleTo(object, iScale, {iDuration, iDelay, iEasing, iStartDel, iEndDel});
}

// iScale is relative to the present scale here, unlike in ScaleTo.
void VNMotionTool::ScaleBy(Ref<SceneObject> object, const Vec3& iScale, float iDuration, float iDelay,
                           Easing iEasing, Callback iStartDel, Callback iEndDel) {
  Tween::ScaleBy(object, iScale, {iDuration, iDelay, iEasing, iStartDel, iEndDel});
}

void VNMotionTool::Scale(Ref<SceneObject> object, const Vec3& iBegin, const Vec3& iDestination,
                         float iDuration, float iDelay, Easing iEasing, Callback iStartDel,
                         Callback iEndDel) {
  Tween::Scale(object, iBegin, iDestination, {iDuration, iDelay, iEasing, iStartDel, iEndDel});
}

// Despite its name, iPosition holds the rotation to reach; in RotateBy it holds the turn to add.
void VNMotionTool::RotateTo(Ref<SceneObject> object, const Vec3& iPosition, float iDuration, float iDelay,
                            Easing iEasing, Callback iStartDel, Callback iEndDel) {
  Tween::TurnTo(object, iPosition, {iDuration, iDelay, iEasing, iStartDel, iEndDel});
}

void VNMotionTool::RotateBy(Ref<SceneObject> object, const Vec3& iPosition, float iDuration, float iDelay,
                            Easing iEasing, Callback iStartDel, Callback iEndDel) {
  Tween::TurnBy(object, iPosition, {iDuration, iDelay, iEasing, iStartDel, iEndDel});
}

// Starts from iBegin whatever the object's present rotation is, where RotateTo sets out from that
// rotation.
void VNMotionTool::Rotate(Ref<SceneObject> object, const Vec3& iBegin, const Vec3& iDestination,
                          float iDuration, float iDelay, Easing iEasing, Callback iStartDel,
                          Callback iEndDel) {
  Tween::Turn(object, iBegin, iDestination, {iDuration, iDelay, iEasing, iStartDel, iEndDel});
}

void VNMotionTool::Shake(Ref<SceneObject> object, const Vec3& iMagnitude, float iOscillation, float iDuration,
                         float iDelay) {
  // Only duration and delay are given, so easing and callbacks keep the defaults of Tween's
  // options, and a caller can't be told of the end.
  Tween::Shake(object, iMagnitude, iOscillation, {iDuration, iDelay});
}

void VNMotionTool::StopAnimation(Ref<SceneObject> object, bool iEnd) {
  Tween::Stop(object, iEnd);
}

void VNMotionTool::FadeTo(Ref<SceneObject> object, float iOpacity, float iDuration) {
  // The test must come before NewFade, which uses the object straight away.
  if (object) NewFade(object).FadeObject(iOpacity, iDuration);
}

void VNMotionTool::FadeObject(Ref<SceneObject> object, float iOpacity, float iInDuration, float iStayDuration,
                              float iOutDuration) {
  if (object) NewFade(object).FadeObject(iOpacity, iInDuration, iStayDuration, iOutDuration);
}

// Takes the strength as a positive number and points it down: 49 becomes (0, -49, 0) for Physics,
// while StageController keeps 49. Setting either one alone would leave the two with different
// gravities.
void VNMotionTool::SetGravity(float gravity) {
  StageController::gravityForce = gravity;
  Physics::SetGravity({0, -gravity, 0});
}

void VNMotionTool::ResetGavity() {
  SetGravity(VNConst::GRAVITY_FORCE);
}
