// A checked handle to a scene object or component. It reads as none once the object has gone, and use of a
// missing object throws instead of crashing.
#pragma once
#include <cstdint>
#include <functional>
#include <stdexcept>
#include <type_traits>

struct RefKey {
  uint32_t slot = 0;
  uint32_t generation = 0;
  friend constexpr auto operator<=>(const RefKey&, const RefKey&) = default;
};

// Base of everything a Ref can point to.
class Referable {
 public:
  Referable();
  virtual ~Referable();
  Referable(const Referable&) = delete;
  Referable& operator=(const Referable&) = delete;

  // Never 0 and never used again, so that it can stand for the object in events and maps.
  int Id() const { return id_; }
  RefKey Key() const { return key_; }
  static Referable* Find(RefKey key);
  // Its destruction has been ordered: it can be used until the frame ends, but nothing more is called on it.
  virtual bool IsEnding() const { return false; }

 protected:
  void RetireRefs();  // from here on every Ref to this object reads as none

 private:
  RefKey key_;
  int id_;
};

class MissingObject : public std::runtime_error {
 public:
  explicit MissingObject(const char* typeName);
};

template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* object) {
    if (object) key_ = object->Key();
  }
  template <class U>
    requires(!std::is_same_v<U, T> && std::is_convertible_v<U*, T*>)
  Ref(U* object) {
    if (object) key_ = object->Key();
  }
  template <class U>
    requires(!std::is_same_v<U, T> && std::is_convertible_v<U*, T*>)
  Ref(const Ref<U>& other) : key_(other.Key()) {}

  T* Get() const { return static_cast<T*>(Referable::Find(key_)); }
  T* operator->() const { return &**this; }
  T& operator*() const {
    T* object = Get();
    if (!object) throw MissingObject(typeid(T).name());
    return *object;
  }
  explicit operator bool() const { return Referable::Find(key_) != nullptr; }

  // The same object in another type, or none.
  template <class U>
  Ref<U> As() const {
    return Ref<U>(dynamic_cast<U*>(Get()));
  }
  // Keeps its value after the object has gone: what maps and sets go by.
  RefKey Key() const { return key_; }

  // Two references to nothing are equal, whatever they once pointed to.
  template <class U>
  friend bool operator==(const Ref& a, const Ref<U>& b) {
    return Referable::Find(a.key_) == Referable::Find(b.Key());
  }
  friend bool operator==(const Ref& a, std::nullptr_t) { return !a; }
  friend bool operator==(const Ref& a, const T* b) { return a.Get() == b; }

 private:
  RefKey key_;
};

// Maps and sets keep an entry reachable after its object has gone, so they compare identities.
template <class T>
struct std::hash<Ref<T>> {
  size_t operator()(const Ref<T>& ref) const noexcept {
    return std::hash<uint64_t>()(uint64_t{ref.Key().generation} << 32 | ref.Key().slot);
  }
};
template <class T>
struct std::equal_to<Ref<T>> {
  bool operator()(const Ref<T>& a, const Ref<T>& b) const noexcept { return a.Key() == b.Key(); }
};
template <class T>
struct std::less<Ref<T>> {
  bool operator()(const Ref<T>& a, const Ref<T>& b) const noexcept { return a.Key() < b.Key(); }
};
