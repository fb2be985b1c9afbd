// Lets an object be used again: instead of being destroyed it is parked off screen and handed back to its
// pool.
#pragma once
#include "platform/Platform.h"

class RecycleObject : public Component {
 public:
  bool inUse = true;
  Event<Ref<RecycleObject>> callback;  // the pool that takes it back
  Event<> reuseDelegate;               // it is about to be used again: put yourself right

  virtual void Init(Ref<Component> owner,
                    std::function<void(Ref<RecycleObject>)> takeBack);  // the first owner stays
  virtual void Recycle(float delay);
  virtual void RecycleNow();
  virtual Ref<SceneObject> Get(const Vec3& position, const Quat& rotation);  // none while it is in use

 private:
  bool initialized = false;
  Ref<Component> pool;
};
