// Parked objects that are used again before new ones are made.
#pragma once
#include <deque>

#include "core/RecycleObject.h"
#include "platform/Platform.h"

using RecycleQueue = std::deque<Ref<RecycleObject>>;  // oldest first

// The oldest parked object, made ready at its new place; else a new copy, which its owner will get back
// through takeBack.
Ref<SceneObject> ReuseOrCreate(Ref<Component> owner, RecycleQueue& pool, Ref<SceneObject> prefab,
                               const Vec3& spawnPos, const Quat& rotation,
                               std::function<void(Ref<RecycleObject>)> takeBack);
void DestroyPool(RecycleQueue& pool);
