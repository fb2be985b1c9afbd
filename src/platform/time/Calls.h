// Named delayed and repeating calls on a component. They go on while its object is switched off and end with
// it.
#pragma once
#include <functional>
#include <string>

class Component;

// The operation to call, with the name it is cancelled by.
struct NamedCall {
  std::string name;
  std::function<void()> code;
};
#define CALL(Operation)                       \
  NamedCall {                                 \
    #Operation, [this] { this->Operation(); } \
  }

class Calls {
 public:
  static void Later(Component& owner, NamedCall call, float delay);
  static void Repeatedly(Component& owner, NamedCall call, float firstDelay, float period);
  static void Cancel(const Component& owner, const std::string& name);
  static void CancelAll(const Component& owner);
  static bool Has(const Component& owner, const std::string& name);

  static void RunDue();  // in order of due time, then of scheduling
  static void Clear();
};
