/*
 * Hands out objects from a queue of parked ones and copies the prefab only when none of them can
 * be used.
 */
#include "weapons/framework/RecyclePool.h"

Ref<SceneObject> ReuseOrCreate(Ref<Component> owner, RecycleQueue& pool, Ref<SceneObject> prefab,
                               const Vec3& spawnPos, const Quat& rotation,
                               std::function<void(Ref<RecycleObject>)> takeBack) {
  // Parked objects may have gone with their parent or stage; the next one will do.
  while (!pool.empty()) {
    // It leaves the queue before Get is tried, so one that fails is not met again.
    const Ref<RecycleObject> parked = pool.front();
    pool.pop_front();
    if (!parked) continue;
    if (Ref<SceneObject> reused = parked->Get(spawnPos, rotation)) return reused;
  }
  Ref<SceneObject> created = prefab ? World::Copy(prefab, spawnPos, rotation) : nullptr;
  if (!created) {
    Log::Error("Unable to instantiate <{}>", prefab ? prefab->Name() : "");
    return nullptr;
  }
  // Only a fresh copy learns its owner and takeBack; a reused object keeps those it was given
  // first.
  if (Ref<RecycleObject> recycle = created->Get<RecycleObject>()) recycle->Init(owner, std::move(takeBack));
  return created;
}

void DestroyPool(RecycleQueue& pool) {
  // The queue is emptied before the first object goes, so nothing that happens during destruction
  // can disturb this loop.
  for (const auto& parked : std::exchange(pool, {})) {
    if (parked) World::Destroy(parked->object);
  }
}
