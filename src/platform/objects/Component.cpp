/*
 * Keeps the tables of component classes and template operations, and makes components from them.
 * Registration objects fill the tables; Make then runs a class's factory, and the base constructor
 * takes its scene object from a variable that Make has just set.
 */
#include "platform/objects/Component.h"

#include <typeindex>
#include <unordered_map>

#include "platform/objects/SceneObject.h"
#include "platform/objects/World.h"

namespace {
SceneObject* hostOfNext = nullptr;  // the object that the component under construction sits on

// Built at the first call, so registrations in other source files work in whatever order their
// statics are initialised.
std::unordered_map<std::type_index, ComponentClass>& Classes() {
  static std::unordered_map<std::type_index, ComponentClass> classes;
  return classes;
}

std::unordered_multimap<std::string, OperationRegistration::Run>& Operations() {
  static std::unordered_multimap<std::string, OperationRegistration::Run> operations;
  return operations;
}
}  // namespace

Component::Component() : object(hostOfNext) {
  if (!object) throw std::logic_error("components are made by SceneObject::Add");
}

Component::~Component() = default;

bool Component::IsActive() const {
  return enabled_ && object->active_;
}

bool Component::IsEnding() const {
  return destroyOrdered_ || object->IsEnding();
}

void Component::SetEnabled(bool enabled) {
  if (enabled_ == enabled) return;
  enabled_ = enabled;
  // On an inactive object only the flag changes.
  if (!object->active_) return;
  if (enabled) {
    World::Begin(*this);
  } else if (reportedOn_) {
    reportedOn_ = false;
    Guarded(class_->name.c_str(), "OnDisable", [&] { OnDisable(); });
  }
}

const ComponentClass& ComponentClass::Of(const std::type_info& type) {
  auto found = Classes().find(type);
  if (found == Classes().end())
    throw std::logic_error(std::string("component class not registered: ") + type.name());
  return found->second;
}

const ComponentClass* ComponentClass::Find(const std::string& name) {
  static std::unordered_map<std::string, const ComponentClass*> byName;
  // Classes are only ever added, so a different count means the index is behind. Growth of an
  // unordered_map leaves its elements in place, which keeps these pointers good.
  if (byName.size() != Classes().size()) {
    for (const auto& [type, componentClass] : Classes()) byName[componentClass.name] = &componentClass;
  }
  auto found = byName.find(name);
  return found == byName.end() ? nullptr : found->second;
}

std::vector<const ComponentClass*> ComponentClass::All() {
  std::vector<const ComponentClass*> all;
  for (const auto& [type, componentClass] : Classes()) all.push_back(&componentClass);
  return all;
}

Component* ComponentClass::Make(SceneObject& host) const {
  // Putting the former host back lets constructors make components themselves, and after the
  // outermost call leaves null, so that a bare new throws.
  SceneObject* outerHost = hostOfNext;
  hostOfNext = &host;
  Component* component = make();
  hostOfNext = outerHost;
  // Set after construction, so a constructor must not call Class().
  component->class_ = this;
  return component;
}

ComponentRegistration::ComponentRegistration(const std::type_info& type, ComponentClass componentClass) {
  Classes().emplace(type, std::move(componentClass));
}

OperationRegistration::OperationRegistration(const char* name, Run run) {
  Operations().emplace(name, run);
}

bool RunOperation(Component& target, const std::string& name, Component* control) {
  auto [first, last] = Operations().equal_range(name);
  // Classes may share an operation name; an entry for another class returns false and the search
  // goes on.
  for (auto operation = first; operation != last; ++operation) {
    if (operation->second(target, control)) return true;
  }
  return false;
}
