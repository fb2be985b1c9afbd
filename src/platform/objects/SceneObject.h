// A thing in the world: a name, a tag, a layer, a place, children and components. Make one with World::Create
// or World::Copy and end it with World::Destroy.
#pragma once
#include <span>
#include <string>
#include <typeinfo>
#include <vector>

#include "platform/maths/Types.h"
#include "platform/objects/Component.h"
#include "platform/objects/ComponentClass.h"
#include "platform/objects/Event.h"

class SceneObject final : public Referable {
 public:
  const std::string& Name() const { return name_; }
  void SetName(std::string name);
  std::string tag;
  int Layer() const { return layer_; }
  void SetLayer(int layer) { layer_ = layer; }
  void SetLayerOfAll(int layer);  // children too

  // Its own switch, and whether it and all its parents are on.
  bool IsSwitchedOn() const { return switchedOn_; }
  bool IsActive() const { return active_; }
  void SetActive(bool on);
  bool IsTemplate() const { return isTemplate_; }
  bool IsEnding() const override { return destroyOrdered_ || (parent_ && parent_->IsEnding()); }

  // Place. x points right, y up, z away from the viewer; rotations in degrees where they are angles.
  Vec3 Position() const { return Vec3(Matrix()[3]); }
  void SetPosition(const Vec3& position);
  Vec3 LocalPosition() const { return localPosition_; }
  void SetLocalPosition(const Vec3& position);
  Quat Rotation() const;  // mirrored parents mirror it too
  void SetRotation(const Quat& rotation);
  Quat LocalRotation() const { return localRotation_; }
  void SetLocalRotation(const Quat& rotation);
  Vec3 Angles() const;
  void SetAngles(const Vec3& degrees);
  Vec3 LocalAngles() const;
  void SetLocalAngles(const Vec3& degrees);
  Vec3 LocalScale() const { return localScale_; }
  void SetLocalScale(const Vec3& scale);
  Vec3 WorldScale() const;
  const Mat4& Matrix() const;
  // Counts up whenever its place in the world may have changed, so that bodies and pictures can follow.
  unsigned MoveCount() const { return moveCount_; }

  Vec3 PointToWorld(const Vec3& local) const { return Vec3(Matrix() * Vec4(local, 1)); }
  Vec3 PointToLocal(const Vec3& world) const;
  Vec3 DirectionToWorld(const Vec3& local) const { return Rotation() * local; }
  Vec3 DirectionToLocal(const Vec3& world) const { return glm::conjugate(Rotation()) * world; }
  Vec3 Right() const { return DirectionToWorld({1, 0, 0}); }
  Vec3 Up() const { return DirectionToWorld({0, 1, 0}); }
  Vec3 Forward() const { return DirectionToWorld({0, 0, 1}); }
  void Move(const Vec3& offset) { SetPosition(Position() + offset); }
  void MoveAlongOwnAxes(const Vec3& offset) { SetPosition(Position() + DirectionToWorld(offset)); }
  void Turn(const Vec3& degrees);  // about its own axes
  void TurnInWorld(const Vec3& axis, float degrees);
  void TurnAround(const Vec3& point, const Vec3& axis, float degrees);

  // Tree. Look-ups include inactive objects only where they say so.
  Ref<SceneObject> Parent() const { return parent_; }
  void SetParent(Ref<SceneObject> parent, bool keepWorldPlace = true);
  std::span<SceneObject* const> Children() const { return children_; }
  void MoveToFront();  // last among its siblings
  void SetSiblingIndex(int index);
  bool IsBelow(const SceneObject& ancestor) const;        // or the same
  Ref<SceneObject> Child(const std::string& path) const;  // by name or "Body/Head"; inactive ones too

  // Components.
  template <class T>
  Ref<T> Add() {
    return static_cast<T*>(&AddComponent(ComponentClass::Of(typeid(T))));
  }
  Component& AddComponent(const ComponentClass& componentClass);
  std::span<Component* const> Components() const { return components_; }

  template <class T>
  Ref<T> Get() const {
    for (Component* component : components_) {
      if (auto* match = dynamic_cast<T*>(component)) return match;
    }
    return nullptr;
  }
  template <class T>
  std::vector<Ref<T>> GetAll() const {
    std::vector<Ref<T>> found;
    for (Component* component : components_) {
      if (auto* match = dynamic_cast<T*>(component)) found.push_back(match);
    }
    return found;
  }
  // The object itself first, then its children in tree order.
  template <class T>
  Ref<T> GetBelow(bool inactiveToo = false) const {
    if (!active_ && !inactiveToo) return nullptr;
    if (Ref<T> own = Get<T>()) return own;
    for (SceneObject* child : children_) {
      if (Ref<T> found = child->GetBelow<T>(inactiveToo)) return found;
    }
    return nullptr;
  }
  template <class T>
  std::vector<Ref<T>> GetAllBelow(bool inactiveToo = false) const {
    std::vector<Ref<T>> found;
    CollectBelow(found, inactiveToo);
    return found;
  }
  // The object itself first, then its parents.
  template <class T>
  Ref<T> GetAbove() const {
    for (const SceneObject* at = this; at; at = at->parent_) {
      if (Ref<T> found = at->Get<T>()) return found;
    }
    return nullptr;
  }

  // For platform modules: calls code on every component here that has the step and may still be called.
  template <class Code>
  void Deliver(Steps step, const char* stepName, Code code) {
    const std::vector<Component*> snapshot = components_;
    for (Component* component : snapshot) {
      if (!(component->class_->steps & step) || !component->created_ || !CanReceive(component)) continue;
      Guarded(component->class_->name.c_str(), stepName, [&] { code(*component); });
    }
  }

 private:
  friend class World;
  friend class Templates;
  friend class Component;

  SceneObject(std::string name, bool isTemplate);
  ~SceneObject() override;

  template <class T>
  void CollectBelow(std::vector<Ref<T>>& found, bool inactiveToo) const {
    if (!active_ && !inactiveToo) return;
    for (Component* component : components_) {
      if (auto* match = dynamic_cast<T*>(component)) found.push_back(match);
    }
    for (SceneObject* child : children_) child->CollectBelow(found, inactiveToo);
  }
  void Moved();
  // A switch of an object switches everything below it: first all flags, then the steps, in tree order.
  void UpdateActivity();
  void SwitchFlags(bool on, std::vector<SceneObject*>& changed);

  std::string name_;
  int layer_ = 0;
  bool switchedOn_ = true;
  bool active_ = false;
  bool isTemplate_;
  bool destroyOrdered_ = false;
  SceneObject* parent_ = nullptr;
  std::vector<SceneObject*> children_;
  std::vector<Component*> components_;

  Vec3 localPosition_{0};
  Quat localRotation_{1, 0, 0, 0};
  Vec3 localScale_{1};
  unsigned moveCount_ = 1;
  mutable Mat4 matrix_{1};
  mutable bool matrixIsOld_ = true;
};
