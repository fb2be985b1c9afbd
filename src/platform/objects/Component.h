// Base of every behaviour: a part of a scene object, with steps that the game calls as time goes by. Override
// only the steps you need; the others cost nothing. An override replaces the base's step: call that yourself
// if you want it.
#pragma once
#include "platform/objects/Fields.h"
#include "platform/objects/Ref.h"
#include "platform/time/Calls.h"
#include "platform/time/Routine.h"

class Collider;
class SceneObject;
struct Contact;

class Component : public Referable {
 public:
  Component();
  ~Component() override;

  SceneObject* const object;  // the scene object it sits on; lives longer than the component

  // The steps, in the order of a component's life.
  virtual void OnCreate() {}  // inside the call that creates or first activates it, all references in place
  virtual void OnEnable() {}  // at every activation
  virtual void OnFirstFrame() {}  // before its first frame and physics step, after its creator has set it up
  virtual void OnPhysicsStep() {}
  virtual void OnContactStart(const Contact& contact) {}
  virtual void OnContactStay(const Contact& contact) {}
  virtual void OnContactEnd(const Contact& contact) {}
  virtual void OnTriggerEnter(Collider& other) {}
  virtual void OnTriggerStay(Collider& other) {}
  virtual void OnTriggerExit(Collider& other) {}
  virtual void OnJointBroken(float force) {}
  virtual void OnFrame() {}
  virtual void OnAfterFrame() {}
  virtual void OnDisable() {}  // at every deactivation
  virtual void OnDestroy() {}
  virtual void OnAppPaused(bool paused) {}
  virtual void OnAppQuit() {}

  // The values that templates set and copies take over; declared with TEMPLATE_FIELDS.
  virtual void ListFields(FieldList& list) {}

  // Switching a component off stops only its frame and physics steps.
  bool IsEnabled() const { return enabled_; }
  void SetEnabled(bool enabled);
  bool IsActive() const;  // on, and its object and all parents too

  // Named delayed and repeating calls: CallLater(CALL(Explode), 2).
  void CallLater(NamedCall call, float delay) { Calls::Later(*this, std::move(call), delay); }
  void CallRepeatedly(NamedCall call, float firstDelay, float period) {
    Calls::Repeatedly(*this, std::move(call), firstDelay, period);
  }
  void CancelCalls(const std::string& name) { Calls::Cancel(*this, name); }
  void CancelAllCalls() { Calls::CancelAll(*this); }
  bool HasCall(const std::string& name) const { return Calls::Has(*this, name); }

  RoutineHandle StartRoutine(std::string name, Routine routine) {
    return Routines::Start(*this, std::move(name), std::move(routine));
  }
  RoutineHandle StartRoutine(Routine routine) { return StartRoutine("Routine", std::move(routine)); }
  // In place of those of this name that are running.
  RoutineHandle RestartRoutine(const std::string& name, Routine routine) {
    StopRoutine(name);
    return StartRoutine(name, std::move(routine));
  }
  void StopRoutine(const std::string& name) { Routines::Stop(*this, name); }
  void StopAllRoutines() { Routines::StopAll(*this); }

  const struct ComponentClass& Class() const { return *class_; }
  bool IsEnding() const override;

 private:
  friend class SceneObject;
  friend class World;
  friend class Templates;
  friend struct ComponentClass;

  const ComponentClass* class_;
  bool enabled_ = true;
  bool created_ = false;     // its creation step has run
  bool reportedOn_ = false;  // OnEnable has run and OnDisable has not
  bool started_ = false;     // its first-frame step has run
  bool destroyOrdered_ = false;
};
