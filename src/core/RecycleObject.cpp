#include "core/RecycleObject.h"

#include "core/VNConst.h"

REGISTER_COMPONENT(RecycleObject);

void RecycleObject::Init(Ref<Component> owner, std::function<void(Ref<RecycleObject>)> takeBack) {
  if (!takeBack || initialized) return;
  callback.Subscribe(owner, std::move(takeBack));
  pool = owner;
  initialized = true;
}

void RecycleObject::Recycle(float delay) {
  CancelCalls("RecycleNow");
  CallLater(CALL(RecycleNow), delay);
}

void RecycleObject::RecycleNow() {
  if (!std::exchange(inUse, false)) return;
  CancelCalls("RecycleNow");
  if (!CanReceive(pool)) return World::Destroy(object);  // nobody would ever take it back
  for (const auto& body : object->GetAllBelow<Rigidbody>(true))
    body->velocity = body->angularVelocity = Vec3(0);
  object->SetActive(false);
  object->SetPosition(VNConst::POS_OFF_SCREEN);
  object->SetRotation(Quat(1, 0, 0, 0));
  callback(this);
}

Ref<SceneObject> RecycleObject::Get(const Vec3& position, const Quat& rotation) {
  if (inUse) return nullptr;
  reuseDelegate();
  object->SetActive(true);
  object->SetPosition(position);
  object->SetRotation(rotation);
  inUse = true;
  return object;
}
