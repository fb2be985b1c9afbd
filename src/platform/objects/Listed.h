// Lists every living component of a class, those of templates left out. The class needs only a member:
//
//   Listed<Camera> listed_{*this};          for (Camera* camera : Listed<Camera>::All()) ...
#pragma once
#include <vector>

#include "platform/objects/SceneObject.h"

template <class T>
class Listed {
 public:
  explicit Listed(T& component) : index_(all_.size()), isListed_(!component.object->IsTemplate()) {
    if (!isListed_) return;
    all_.push_back(&component);
    entries_.push_back(this);
  }
  ~Listed() {
    if (!isListed_) return;
    // The last one takes its place.
    all_[index_] = all_.back();
    entries_[index_] = entries_.back();
    entries_[index_]->index_ = index_;
    all_.pop_back();
    entries_.pop_back();
  }
  Listed(const Listed&) = delete;

  static const std::vector<T*>& All() { return all_; }  // in no order

 private:
  static inline std::vector<T*> all_;
  static inline std::vector<Listed*> entries_;
  size_t index_;
  bool isListed_;
};
