// Objects in the order in which they came, with a cap on their number.
#pragma once
#include <algorithm>
#include <vector>

#include "platform/objects/SceneObject.h"

class ObjectRegistry {
 public:
  explicit ObjectRegistry(size_t cap) : cap_(cap) {}

  // False when it is there already; it then keeps its place. What has to leave for it goes to makeRoom: the
  // oldest that isn't at work, or if all are, the oldest.
  template <class IsAtWork, class MakeRoom>
  bool Add(Ref<SceneObject> object, IsAtWork isAtWork, MakeRoom makeRoom) {
    if (Contains(object)) return false;
    members_.push_back(object);
    while (members_.size() > cap_) {
      const auto newest = std::prev(members_.end());
      const auto idle = std::find_if_not(members_.begin(), newest, isAtWork);
      const auto place = idle == newest ? members_.begin() : idle;
      const Ref<SceneObject> leaving = *place;
      members_.erase(place);
      if (leaving) makeRoom(leaving);  // which may itself leave something that has to be added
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
