// A thing that a finger can take hold of and swing about: a strong spring pulls its body after the finger.
#pragma once
#include "core/TouchableObject.h"
#include "platform/physics/Physics.h"

class DraggableObject : public TouchableObject {
 public:
  bool isDraggable = true;
  bool isBeingDragged = false;
  Ref<SceneObject> draggedObject;  // none: its own object
  float springMultiplier = 500;
  std::vector<Ref<Collider>> collidersToDisable;  // while it is dragged
  float modifiedMass = 100;                       // of the body, while it is dragged; so the next
  float modifiedDrag = 20;
  float resetTouchTime = 300;
  TEMPLATE_FIELDS(TouchableObject, draggedObject, springMultiplier, collidersToDisable, modifiedMass,
                  modifiedDrag, resetTouchTime)

  Event<bool> draggingObjectDelegate;  // whether a drag begins or ends

  void TouchAction(int touchIndex, TouchType touchType, const Vec3& position) override;
  virtual void TouchBegan(const Vec3& position);
  virtual void TouchMoved(const Vec3& position);
  virtual void TouchEnded(const Vec3& position);
  virtual void ResetTouch();
  virtual void SetDraggable(bool isDraggable, float delay);
  virtual void EnableDrag() { isDraggable = true; }
  virtual void DisableDrag() { isDraggable = false; }
  // What the body weighs and how it is slowed down when no finger holds it. While one does, this waits.
  virtual void SetOriginalDrag(float drag);
  void SetMass(float mass);
  float origDrag() const;

  void OnCreate() override;
  void OnDestroy() override;

 protected:
  float originalMass = 0, originalDrag = 0;  // of the body, to put back; they count only while it is dragged
  Ref<SceneObject> dragger;                  // the anchor of the drag in progress
};
