/*
 * Finds singleton components by their exact class and remembers them in a list held by the scene's
 * one InstanceController. A lookup goes through instance() first, then the list, then the scene,
 * and what the scene yields is registered, so the next lookup ends at the list. Without that
 * component on "Controllers", lookups give null and registrations are dropped.
 */
#include "core/InstanceController.h"

#include "platform/Platform.h"

REGISTER_COMPONENT(InstanceController);

bool InstanceController::applicationIsQuitting = false;

namespace {
Ref<InstanceController> sharedInstance;

Ref<Component> ComponentOn(Ref<SceneObject> object, const ComponentClass& componentClass) {
  if (!object) return nullptr;
  for (Component* component : object->Components()) {
    if (&component->Class() == &componentClass) return component;
  }
  return nullptr;
}
}  // namespace

Ref<InstanceController> InstanceController::instance() {
  // A registry that is still there is returned even while quitting; the flag only prevents the
  // search for a new one.
  if (sharedInstance || applicationIsQuitting) return sharedInstance;
  const Ref<SceneObject> controllers = World::Find("Controllers");
  sharedInstance = controllers ? controllers->Get<InstanceController>() : nullptr;
  if (!sharedInstance) return nullptr;
  sharedInstance->ControllersGO = controllers;
  sharedInstance->ModelsGO = World::Find("Models");
  return sharedInstance;
}

Ref<Component> InstanceController::GetInstance(const ComponentClass& componentClass) {
  Ref<InstanceController> registry = instance();
  if (!registry) return nullptr;
  for (const Ref<Component>& known : registry->allInstances) {
    if (known && &known->Class() == &componentClass) return known;
  }
  Ref<Component> found = ComponentOn(registry->ControllersGO, componentClass);
  if (!found) found = ComponentOn(registry->ModelsGO, componentClass);
  if (!found) found = ComponentOn(World::Find(componentClass.name), componentClass);
  // A failed search passes null, which is not stored, so the next call searches again.
  RegisterInstance(found);
  return found;
}

void InstanceController::RegisterInstance(Ref<Component> component) {
  Ref<InstanceController> registry = instance();
  if (!component || !registry) return;
  // Null entries go out together with an older one of the same class.
  std::erase_if(registry->allInstances,
                [&](const Ref<Component>& old) { return !old || &old->Class() == &component->Class(); });
  registry->allInstances.push_back(component);
}
