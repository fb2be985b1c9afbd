// Base of the game's controllers and models. Each is one component of the play scene, reached from anywhere
// through its class: PlayerModel::instance()->AddGold(5).
#pragma once
#include "core/InstanceController.h"
#include "platform/objects/ComponentClass.h"

template <class T>
class Singleton : public Component {
 public:
  // Found on first use, before or after its own creation step; none when the scene has no such object.
  static Ref<T> instance() {
    static Ref<T> _instance;
    if (!_instance)
      _instance = InstanceController::GetInstance(ComponentClass::Of(typeid(T))).template As<T>();
    return _instance;
  }

  void OnCreate() override { InstanceController::RegisterInstance(this); }
};
