/*
 * TouchAction hands each touch on by its kind. A beginning gives the body another mass and drag
 * and ties it by a spring to a kinematic anchor; a move shifts that anchor alone, and physics
 * pulls the body along; an end undoes it all. TouchEnded also cleans up after a timeout or the
 * object's removal, so it must work when no drag is on.
 */
#include "core/DraggableObject.h"

#include "platform/Platform.h"

REGISTER_COMPONENT(DraggableObject);

void DraggableObject::OnCreate() {
  isDraggable = true;
  isBeingDragged = false;
  if (!draggedObject) draggedObject = object;
}

void DraggableObject::OnDestroy() {
  TouchEnded(Vec3(0));
}

void DraggableObject::TouchAction(int touchIndex, TouchType touchType, const Vec3& position) {
  TouchableObject::TouchAction(touchIndex, touchType, position);
  switch (touchType) {
    case TouchType::Began:
      return TouchBegan(position);
    case TouchType::Moved:
      return TouchMoved(position);
    case TouchType::Ended:
      return TouchEnded(position);
  }
}

void DraggableObject::TouchBegan(const Vec3& position) {
  // A second finger must not begin again: it would save the modified mass and drag as the original
  // ones.
  if (!isDraggable || isBeingDragged) return;
  if (!draggedObject) draggedObject = object;
  World::Destroy(dragger);
  const auto body = draggedObject->Get<Rigidbody>();
  if (!body) {
    Log::Error("<{}> is missing rigidbody", draggedObject->Name());
    return;
  }
  originalMass = std::exchange(body->mass, modifiedMass);
  originalDrag = std::exchange(body->drag, modifiedDrag);

  dragger = World::Create("Rigidbody dragger");
  dragger->SetPosition(AtDepth(position, draggedObject->Position().z));
  dragger->Add<Rigidbody>()->isKinematic = true;
  auto spring = dragger->Add<SpringJoint>();
  spring->connectedBody = body;
  spring->findConnectedAnchor = false;
  // The spring takes hold at the centre of mass, wherever the finger touched.
  spring->connectedAnchor = draggedObject->PointToLocal(body->CenterOfMass());
  // The mass is already the modified one here, so the defaults give 500 * 100 = 50000, however
  // light the body was.
  spring->spring = springMultiplier * body->mass;

  for (const auto& collider : collidersToDisable) {
    if (collider) collider->SetEnabled(false);
  }
  isBeingDragged = true;
  draggingObjectDelegate(true);
  // The timeout of an earlier drag may still be pending and would cut this one short.
  CancelCalls("ResetTouch");
  CallLater(CALL(ResetTouch), resetTouchTime);  // for a finger that never reports its end
}

void DraggableObject::TouchMoved(const Vec3& position) {
  if (dragger) dragger->SetPosition(AtDepth(position, draggedObject->Position().z));
}

void DraggableObject::TouchEnded(const Vec3& position) {
  const auto body = draggedObject ? draggedObject->Get<Rigidbody>() : nullptr;
  // Only a running drag has saved values. Without this test, an end with no drag would write stale
  // ones, at first zeros, into the body.
  if (body && isBeingDragged) {
    body->mass = originalMass;
    body->drag = originalDrag;
  }
  isBeingDragged = false;
  // Goes out at every end, so listeners may hear false with no true before it.
  draggingObjectDelegate(false);
  World::Destroy(dragger);
  for (const auto& collider : collidersToDisable) {
    if (collider) collider->SetEnabled(true);
  }
}

void DraggableObject::ResetTouch() {
  CancelCalls("ResetTouch");
  TouchEnded(Vec3(0));
}

void DraggableObject::SetDraggable(bool draggable, float delay) {
  // A drag in progress goes on, since this class reads isDraggable only when a touch begins.
  CallLater(draggable ? CALL(EnableDrag) : CALL(DisableDrag), delay);
}

void DraggableObject::SetOriginalDrag(float drag) {
  (isBeingDragged ? originalDrag : draggedObject->Get<Rigidbody>()->drag) = drag;
}
void DraggableObject::SetMass(float mass) {
  (isBeingDragged ? originalMass : draggedObject->Get<Rigidbody>()->mass) = mass;
}
float DraggableObject::origDrag() const {
  return isBeingDragged ? originalDrag : draggedObject->Get<Rigidbody>()->drag;
}
