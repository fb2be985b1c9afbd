// The registry of the play scene's singletons. It looks a class up on the object "Controllers", then on
// "Models", then on an object named after the class.
#pragma once
#include "platform/objects/Component.h"

class InstanceController : public Component {
 public:
  Ref<SceneObject> ControllersGO;
  Ref<SceneObject> ModelsGO;

  // While true, a registry that has gone is not replaced: the old scene is being left.
  static bool applicationIsQuitting;

  static Ref<InstanceController> instance();
  static Ref<Component> GetInstance(const ComponentClass& componentClass);
  static void RegisterInstance(Ref<Component> instance);

 private:
  std::vector<Ref<Component>> allInstances;  // one of each class
};
