// The host objects of the play scene with only those controllers and models that a test needs.
#pragma once
#include "core/InstanceController.h"
#include "platform/Platform.h"

class PlayScene {
 public:
  PlayScene() {
    controllers_ = World::Create("Controllers");
    controllers_->Add<InstanceController>();
    models_ = World::Create("Models");
    InstanceController::applicationIsQuitting = false;
    InstanceController::instance();
    controllers_->SetActive(false);
  }

  template <class T>
  Ref<T> Add() {
    return models_->Add<T>();
  }
  // Can be found and used, but none of its steps run.
  template <class T>
  Ref<T> AddAsleep() {
    return controllers_->Add<T>();
  }

 private:
  Ref<SceneObject> controllers_, models_;
};
