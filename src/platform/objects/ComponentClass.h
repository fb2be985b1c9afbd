// What the platform knows of a component class: its name in templates, how to make one, and which steps it
// has.
//
//   REGISTER_COMPONENT(GrenadeScript);                 // once, in the class's .cpp
//   REGISTER_OPERATION(DiscoBall, ToggleLights);       // lets a template bind a control's click to it
#pragma once
#include <string>
#include <type_traits>
#include <vector>

#include "platform/objects/Component.h"

enum Steps : unsigned {
  STEP_FIRST_FRAME = 1 << 0,
  STEP_FRAME = 1 << 1,
  STEP_AFTER_FRAME = 1 << 2,
  STEP_PHYSICS = 1 << 3,
  STEP_CONTACT_START = 1 << 4,
  STEP_CONTACT_STAY = 1 << 5,
  STEP_CONTACT_END = 1 << 6,
  STEP_TRIGGER_ENTER = 1 << 7,
  STEP_TRIGGER_STAY = 1 << 8,
  STEP_TRIGGER_EXIT = 1 << 9,
  STEP_JOINT_BROKEN = 1 << 10,
};

struct ComponentClass {
  std::string name;
  unsigned steps = 0;
  Component* (*make)() = nullptr;
  int startOrder = 0;  // first-frame steps: smaller goes first

  static const ComponentClass& Of(const std::type_info& type);
  static const ComponentClass* Find(const std::string& name);
  static std::vector<const ComponentClass*> All();

  Component* Make(SceneObject& host) const;
};

// The steps that T or one of its bases overrides, known when it is compiled.
template <class T>
constexpr unsigned StepsOf() {
  unsigned steps = 0;
#define HAS_STEP(operation, bit) \
  if constexpr (!std::is_same_v<decltype(&T::operation), decltype(&Component::operation)>) steps |= bit;
  HAS_STEP(OnFirstFrame, STEP_FIRST_FRAME)
  HAS_STEP(OnFrame, STEP_FRAME)
  HAS_STEP(OnAfterFrame, STEP_AFTER_FRAME)
  HAS_STEP(OnPhysicsStep, STEP_PHYSICS)
  HAS_STEP(OnContactStart, STEP_CONTACT_START)
  HAS_STEP(OnContactStay, STEP_CONTACT_STAY)
  HAS_STEP(OnContactEnd, STEP_CONTACT_END)
  HAS_STEP(OnTriggerEnter, STEP_TRIGGER_ENTER)
  HAS_STEP(OnTriggerStay, STEP_TRIGGER_STAY)
  HAS_STEP(OnTriggerExit, STEP_TRIGGER_EXIT)
  HAS_STEP(OnJointBroken, STEP_JOINT_BROKEN)
#undef HAS_STEP
  return steps;
}

// Puts a class into the list when the program starts.
struct ComponentRegistration {
  ComponentRegistration(const std::type_info& type, ComponentClass componentClass);
};
#define REGISTER_COMPONENT_FIRST(Type, order)        \
  static const ComponentRegistration register##Type( \
      typeid(Type), {#Type, StepsOf<Type>(), [] { return static_cast<Component*>(new Type); }, order})
#define REGISTER_COMPONENT(Type) REGISTER_COMPONENT_FIRST(Type, 0)

// Operations that templates name; each gets the control that was used.
struct OperationRegistration {
  using Run = bool (*)(Component& target, Component* control);  // false: the target is of another class
  OperationRegistration(const char* name, Run run);
};
bool RunOperation(Component& target, const std::string& name, Component* control);
#define REGISTER_OPERATION(Type, Operation)                      \
  static const OperationRegistration operation##Type##Operation( \
      #Operation, [](Component& target, Component* control) {    \
        auto* self = dynamic_cast<Type*>(&target);               \
        if (!self) return false;                                 \
        const auto run = [](auto& object, auto* user) {          \
          if constexpr (requires { object.Operation(user); }) {  \
            object.Operation(user);                              \
          } else {                                               \
            object.Operation();                                  \
          }                                                      \
        };                                                       \
        run(*self, control);                                     \
        return true;                                             \
      })
