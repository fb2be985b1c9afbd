// The values of components that template files set and that copies take over.
//
//   class Barrel : public Component {
//    public:
//     float length = 1;
//     std::vector<Ref<SceneObject>> holes;
//     TEMPLATE_FIELDS(Component, length, holes)
//   };
//
// A plain struct of values joins in with RECORD_FIELDS(length, holes).
#pragma once
#include <array>
#include <functional>
#include <map>
#include <memory>
#include <nlohmann/json.hpp>
#include <string>
#include <unordered_map>
#include <vector>

#include "platform/maths/Types.h"
#include "platform/objects/Enum.h"
#include "platform/objects/Ref.h"

using Json = nlohmann::ordered_json;
class Component;
class SceneObject;

// Reads one template file. Errors name the file and the field, and leave the field as it was.
class TemplateReader {
 public:
  explicit TemplateReader(std::string file) : file_(std::move(file)) {}

  void Enter(std::string part) { parts_.push_back(std::move(part)); }
  void Leave() { parts_.pop_back(); }
  void Error(const std::string& text);

  // References are put in place when the whole tree stands.
  void ReadObject(const Json& json, std::function<void(Ref<SceneObject>)> found);
  void ResolveReferences();

  SceneObject* owner = nullptr;  // the object whose component is being read
  SceneObject* root = nullptr;

 private:
  struct Reference {
    std::string place;  // for error texts
    std::string path;
    SceneObject* from;
    std::function<void(Ref<SceneObject>)> found;
  };
  std::string Place() const;

  std::string file_;
  std::vector<std::string> parts_;
  std::vector<Reference> references_;
};

// Where the objects and components of an original went in its copy.
class CopyMap {
 public:
  void Add(const Referable& original, const Referable& copy) { copies_[Number(original.Key())] = copy.Key(); }
  // The counterpart within the copy, or the same object when it lies outside.
  Referable* Find(RefKey original) const {
    auto found = copies_.find(Number(original));
    return Referable::Find(found == copies_.end() ? original : found->second);
  }

 private:
  static uint64_t Number(RefKey key) { return uint64_t{key.generation} << 32 | key.slot; }
  std::unordered_map<uint64_t, RefKey> copies_;
};

// How one type of value is read and copied.
template <class T>
struct FieldIO;

struct FieldType {
  void (*read)(void* field, const Json& json, TemplateReader& reader);
  void (*copy)(void* to, const void* from, const CopyMap& map);
};

template <class T>
const FieldType& FieldTypeOf() {
  static const FieldType type{[](void* field, const Json& json, TemplateReader& reader) {
                                FieldIO<T>::Read(*static_cast<T*>(field), json, reader);
                              },
                              [](void* to, const void* from, const CopyMap& map) {
                                FieldIO<T>::Copy(*static_cast<T*>(to), *static_cast<const T*>(from), map);
                              }};
  return type;
}

// The fields of one live component or record, bases first.
class FieldList {
 public:
  struct Field {
    std::string_view name;
    void* value;
    const FieldType* type;
  };

  template <class... Values>
  void Add(const char* names, Values&... values) {
    size_t at = 0;
    std::string_view text = names;
    (fields_.push_back({NextName(text, at), &values, &FieldTypeOf<Values>()}), ...);
  }
  const std::vector<Field>& All() const { return fields_; }

  // Json members by name; an unknown one is an error.
  void Read(const Json& json, TemplateReader& reader) const;
  void CopyFrom(const FieldList& original, const CopyMap& map) const;

 private:
  static std::string_view NextName(std::string_view names, size_t& at);
  std::vector<Field> fields_;
};

#define TEMPLATE_FIELDS(Base, ...)            \
  void ListFields(FieldList& list) override { \
    Base::ListFields(list);                   \
    list.Add(#__VA_ARGS__, __VA_ARGS__);      \
  }
// The same in two halves, for headers that only name the types they refer to: HAS_TEMPLATE_FIELDS in the
// class, DEFINE_TEMPLATE_FIELDS(Barrel, Component, length, holes) in its .cpp.
#define HAS_TEMPLATE_FIELDS void ListFields(FieldList& list) override;
#define DEFINE_TEMPLATE_FIELDS(Type, Base, ...) \
  void Type::ListFields(FieldList& list) {      \
    Base::ListFields(list);                     \
    list.Add(#__VA_ARGS__, __VA_ARGS__);        \
  }
#define RECORD_FIELDS(...)               \
  void ListFields(FieldList& list) {     \
    list.Add(#__VA_ARGS__, __VA_ARGS__); \
  }

// Two values, for the owned and the upgraded weapon.
template <class T>
struct PerLevel {
  T owned{}, upgraded{};

  PerLevel() = default;
  PerLevel(T both) : owned(both), upgraded(both) {}
  PerLevel(T first, T second) : owned(first), upgraded(second) {}
  T& operator[](int level) { return level > 0 ? upgraded : owned; }
  const T& operator[](int level) const { return level > 0 ? upgraded : owned; }
};

// The kinds of values. Reading throws std::exception when the form is wrong; the reader adds the place.

template <class T>
concept Record = requires(T value, FieldList list) {
  value.ListFields(list);
};

struct PlainCopy {
  template <class T>
  static void Copy(T& to, const T& from, const CopyMap&) {
    to = from;
  }
};

template <class T>
requires std::is_arithmetic_v<T> || std::is_same_v<T, std::string>
struct FieldIO<T> : PlainCopy {
  static void Read(T& value, const Json& json, TemplateReader&) { value = json.get<T>(); }
};

template <NamedEnum E>
struct FieldIO<E> : PlainCopy {
  static void Read(E& value, const Json& json, TemplateReader&) {
    value = json.is_number() ? static_cast<E>(json.get<int>()) : FromName<E>(json.get<std::string>());
  }
};

template <int N, class Number, glm::qualifier Q>
struct FieldIO<glm::vec<N, Number, Q>> : PlainCopy {
  static void Read(glm::vec<N, Number, Q>& value, const Json& json, TemplateReader&) {
    if (json.is_number()) {  // one number stands for all
      value = glm::vec<N, Number, Q>(json.get<Number>());
      return;
    }
    if (json.is_array() && json.size() > N) throw std::invalid_argument("too many numbers");
    for (size_t i = 0; i < json.size(); ++i) value[static_cast<int>(i)] = json.at(i).get<Number>();
  }
};

template <>
struct FieldIO<Color> : PlainCopy {
  static void Read(Color& value, const Json& json, TemplateReader&);  // [r, g, b, a] or "RRGGBB[AA]"
};

template <>
struct FieldIO<Quat> : PlainCopy {
  static void Read(Quat& value, const Json& json, TemplateReader&);  // degrees: a roll, or [x, y, z]
};

template <>
struct FieldIO<Json> : PlainCopy {
  static void Read(Json& value, const Json& json, TemplateReader&) { value = json; }
};

// "/Body/Head" from the template's root, "./Tip" and "../Other" from the object itself, "Prefabs/..." another
// template.
template <>
struct FieldIO<Ref<SceneObject>> {
  static void Read(Ref<SceneObject>& value, const Json& json, TemplateReader& reader) {
    reader.ReadObject(json, [&value](Ref<SceneObject> found) { value = found; });
  }
  static void Copy(Ref<SceneObject>& to, const Ref<SceneObject>& from, const CopyMap& map);
};

// The same paths; the first component of the type on that object.
Component* FindComponent(Ref<SceneObject> object, bool (*matches)(Component&));
template <class T>
struct FieldIO<Ref<T>> {
  static void Read(Ref<T>& value, const Json& json, TemplateReader& reader) {
    reader.ReadObject(json, [&value](Ref<SceneObject> found) {
      Component* component =
          FindComponent(found, [](Component& c) { return dynamic_cast<T*>(&c) != nullptr; });
      if (found && !component) throw std::invalid_argument("that object has no component of this type");
      value = static_cast<T*>(component);
    });
  }
  static void Copy(Ref<T>& to, const Ref<T>& from, const CopyMap& map) {
    to = Ref<T>(static_cast<T*>(map.Find(from.Key())));
  }
};

// Textures, sounds, collections: shared resources that load themselves by path.
template <class T>
struct FieldIO<std::shared_ptr<T>> : PlainCopy {
  static void Read(std::shared_ptr<T>& value, const Json& json, TemplateReader& reader) {
    if (json.is_null()) {
      value = nullptr;
      return;
    }
    value = T::Load(json.get<std::string>());
    if (!value) reader.Error("there is no " + json.get<std::string>());
  }
};

template <class T>
struct FieldIO<std::vector<T>> {
  static void Read(std::vector<T>& value, const Json& json, TemplateReader& reader) {
    if (!json.is_array()) throw std::invalid_argument("a list is needed");
    value.assign(json.size(), T{});
    for (size_t i = 0; i < json.size(); ++i) {
      if constexpr (std::is_same_v<T, bool>) {
        value[i] = json[i].get<bool>();
      } else {
        FieldIO<T>::Read(value[i], json[i], reader);
      }
    }
  }
  static void Copy(std::vector<T>& to, const std::vector<T>& from, const CopyMap& map) {
    if constexpr (std::is_same_v<T, bool>) {
      to = from;
    } else {
      to.assign(from.size(), T{});
      for (size_t i = 0; i < from.size(); ++i) FieldIO<T>::Copy(to[i], from[i], map);
    }
  }
};

template <class T, size_t N>
struct FieldIO<std::array<T, N>> {
  static void Read(std::array<T, N>& value, const Json& json, TemplateReader& reader) {
    if (!json.is_array() || json.size() > N) throw std::invalid_argument("a list of that size is needed");
    for (size_t i = 0; i < json.size(); ++i) FieldIO<T>::Read(value[i], json[i], reader);
  }
  static void Copy(std::array<T, N>& to, const std::array<T, N>& from, const CopyMap& map) {
    for (size_t i = 0; i < N; ++i) FieldIO<T>::Copy(to[i], from[i], map);
  }
};

// One value stands for both levels.
template <class T>
struct FieldIO<PerLevel<T>> {
  static void Read(PerLevel<T>& value, const Json& json, TemplateReader& reader) {
    const bool two = json.is_array() && json.size() == 2;
    FieldIO<T>::Read(value.owned, two ? json[0] : json, reader);
    FieldIO<T>::Read(value.upgraded, two ? json[1] : json, reader);
  }
  static void Copy(PerLevel<T>& to, const PerLevel<T>& from, const CopyMap& map) {
    FieldIO<T>::Copy(to.owned, from.owned, map);
    FieldIO<T>::Copy(to.upgraded, from.upgraded, map);
  }
};

template <class T>
struct FieldIO<std::map<std::string, T>> {
  static void Read(std::map<std::string, T>& value, const Json& json, TemplateReader& reader) {
    value.clear();
    for (const auto& [key, member] : json.items()) FieldIO<T>::Read(value[key], member, reader);
  }
  static void Copy(std::map<std::string, T>& to, const std::map<std::string, T>& from, const CopyMap& map) {
    to.clear();
    for (const auto& [key, member] : from) FieldIO<T>::Copy(to[key], member, map);
  }
};

template <Record T>
struct FieldIO<T> {
  static void Read(T& value, const Json& json, TemplateReader& reader) { ListOf(value).Read(json, reader); }
  static void Copy(T& to, const T& from, const CopyMap& map) {
    ListOf(to).CopyFrom(ListOf(const_cast<T&>(from)), map);
  }

 private:
  static FieldList ListOf(T& value) {
    FieldList list;
    value.ListFields(list);
    return list;
  }
};
