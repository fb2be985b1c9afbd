// Objects in the order in which they came, with a cap on their number.
#pragma once
#include <algorithm>
#include <vector>

#include "platform/objects/SceneObject.h"

class ObjectRegistry {
 public:
  explicit ObjectRegistry(size_t cap) : cap_(cap) {}

  // False when it is there already; it then keeps its place. What has to leave for it goes to makeRoom.
  template <class MakeRoom>
  bool Add(Ref<SceneObject> object, MakeRoom makeRoom) {
    if (Contains(object)) return false;
    members_.push_back(object);
    while (members_.size() > cap_) {
      const Ref<SceneObject> oldest = members_.front();
      members_.erase(members_.begin());
      if (oldest) makeRoom(oldest);  // which may itself leave something that has to be added
    }
    return true;
  }
  bool Remove(const Ref<SceneObject>& object) {
    return std::erase_if(members_, [&](const auto& member) { return member.Key() == object.Key(); }) > 0;
  }
  bool Contains(const Ref<SceneObject>& object) const {
    return std::any_of(members_.begin(), members_.end(),
                       [&](const auto& member) { return member.Key() == object.Key(); });
  }
  std::vector<Ref<SceneObject>> TakeAll() { return std::exchange(members_, {}); }
  size_t Count() const { return members_.size(); }

 private:
  size_t cap_;
  std::vector<Ref<SceneObject>> members_;
};
