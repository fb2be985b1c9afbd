/*
 * Keeps the tree of scene objects: where they are, whether they are active and which components
 * they own. Position, rotation and scale are stored relative to the parent, and world values are
 * worked out through the chain of parents. Every change of place ends in Moved, which marks the
 * cached matrices from there down as old. Activity also flows downwards: an object is active when
 * it is switched on and its parent, if any, is active.
 */
#include "platform/objects/SceneObject.h"

#include <algorithm>

#include "platform/maths/Rotation.h"
#include "platform/objects/World.h"

namespace {
// How a rotation looks under a mirrored parent.
Quat Mirrored(const Quat& rotation, const Vec3& scale) {
  // A scale of (-1, 1, 1) keeps x and flips y and z, so a roll of 30 degrees looks like -30.
  // Applying it twice gives the rotation back, which SetRotation relies on.
  const Vec3 sign(scale.x < 0 ? -1 : 1, scale.y < 0 ? -1 : 1, scale.z < 0 ? -1 : 1);
  return Quat(rotation.w, rotation.x * sign.y * sign.z, rotation.y * sign.x * sign.z,
              rotation.z * sign.x * sign.y);
}

Mat4 MatrixOf(const Vec3& position, const Quat& rotation, const Vec3& scale) {
  // Scaling the columns of the rotation means that a point is scaled first, then turned, then
  // moved.
  Mat4 matrix = glm::mat4_cast(rotation);
  matrix[0] *= scale.x;
  matrix[1] *= scale.y;
  matrix[2] *= scale.z;
  matrix[3] = Vec4(position, 1);
  return matrix;
}

float Quotient(float a, float b) {
  return b == 0 ? 0 : a / b;
}  // a flattened parent has no depth to give back
}  // namespace

SceneObject::SceneObject(std::string name, bool isTemplate)
    : name_(std::move(name)), isTemplate_(isTemplate) {
  if (!isTemplate_) World::Enlist(*this);
}

SceneObject::~SceneObject() {
  if (!isTemplate_) World::Delist(*this);
  for (Component* component : components_) delete component;
}

void SceneObject::SetName(std::string name) {
  std::swap(name_, name);
  // After the swap the parameter holds the old name, while the object already has the new one.
  if (!isTemplate_) World::Rename(*this, name);
}

void SceneObject::SetLayerOfAll(int layer) {
  layer_ = layer;
  for (SceneObject* child : children_) child->SetLayerOfAll(layer);
}

void SceneObject::SetActive(bool on) {
  switchedOn_ = on;
  UpdateActivity();
}

void SceneObject::SwitchFlags(bool on, std::vector<SceneObject*>& changed) {
  const bool active = on && switchedOn_;
  // If this flag stays the same, nothing below can change either, so the walk stops here.
  if (active == active_) return;
  active_ = active;
  changed.push_back(this);
  for (SceneObject* child : children_) child->SwitchFlags(active, changed);
}

void SceneObject::UpdateActivity() {
  if (isTemplate_) return;
  std::vector<SceneObject*> changed;
  // All flags below are set before any callback runs, so callbacks see the whole tree in its new
  // state.
  SwitchFlags(!parent_ || parent_->active_, changed);
  for (SceneObject* object : changed) {
    // Callbacks may add components, which would upset a loop over the list itself. The flag is
    // read afresh for each component, as a callback may also switch the object again.
    const std::vector<Component*> snapshot = object->components_;
    for (Component* component : snapshot) {
      if (object->active_) {
        World::Begin(*component);
      } else {
        component->StopAllRoutines();
        if (!component->reportedOn_) continue;
        // Cleared before the call, so that switching from within OnDisable does not report it
        // twice.
        component->reportedOn_ = false;
        Guarded(component->class_->name.c_str(), "OnDisable", [&] { component->OnDisable(); });
      }
    }
  }
}

const Mat4& SceneObject::Matrix() const {
  if (matrixIsOld_) {
    matrix_ = MatrixOf(localPosition_, localRotation_, localScale_);
    if (parent_) matrix_ = parent_->Matrix() * matrix_;
    matrixIsOld_ = false;
  }
  return matrix_;
}

void SceneObject::Moved() {
  ++moveCount_;
  matrixIsOld_ = true;
  // Goes down even where the matrix is already old, because every move count below must rise as
  // well.
  for (SceneObject* child : children_) child->Moved();
}

void SceneObject::SetPosition(const Vec3& position) {
  SetLocalPosition(parent_ ? parent_->PointToLocal(position) : position);
}

void SceneObject::SetLocalPosition(const Vec3& position) {
  localPosition_ = position;
  Moved();
}

Quat SceneObject::Rotation() const {
  return parent_ ? parent_->Rotation() * Mirrored(localRotation_, parent_->WorldScale()) : localRotation_;
}

void SceneObject::SetRotation(const Quat& rotation) {
  // Solves Rotation() for the local part: the parent's turn is taken off first, then the mirroring
  // is undone.
  SetLocalRotation(parent_ ? Mirrored(glm::conjugate(parent_->Rotation()) * rotation, parent_->WorldScale())
                           : rotation);
}

void SceneObject::SetLocalRotation(const Quat& rotation) {
  // Unit length is what lets the conjugate serve as the inverse elsewhere; a rotation of length
  // zero becomes no rotation.
  const float length = glm::length(rotation);
  localRotation_ = length > 0 ? rotation / length : Quat(1, 0, 0, 0);
  Moved();
}

Vec3 SceneObject::Angles() const {
  return EulerAngles(Rotation());
}
void SceneObject::SetAngles(const Vec3& degrees) {
  SetRotation(FromEuler(degrees));
}
Vec3 SceneObject::LocalAngles() const {
  return EulerAngles(localRotation_);
}
void SceneObject::SetLocalAngles(const Vec3& degrees) {
  SetLocalRotation(FromEuler(degrees));
}

void SceneObject::SetLocalScale(const Vec3& scale) {
  localScale_ = scale;
  Moved();
}

Vec3 SceneObject::WorldScale() const {
  return parent_ ? parent_->WorldScale() * localScale_ : localScale_;
}

Vec3 SceneObject::PointToLocal(const Vec3& world) const {
  // Undoes the matrix steps in reverse, outermost parent first. With position x 10, scale 2 and no
  // turn, world x 14 becomes 4, then 2.
  const Vec3 inParent = (parent_ ? parent_->PointToLocal(world) : world) - localPosition_;
  const Vec3 turned = glm::conjugate(localRotation_) * inParent;
  return {Quotient(turned.x, localScale_.x), Quotient(turned.y, localScale_.y),
          Quotient(turned.z, localScale_.z)};
}

void SceneObject::Turn(const Vec3& degrees) {
  // Multiplied on the right, the turn goes about the object's own axes; TurnInWorld multiplies on
  // the left for world axes.
  SetLocalRotation(localRotation_ * FromEuler(degrees));
}

void SceneObject::TurnInWorld(const Vec3& axis, float degrees) {
  SetRotation(glm::angleAxis(glm::radians(degrees), glm::normalize(axis)) * Rotation());
}

void SceneObject::TurnAround(const Vec3& point, const Vec3& axis, float degrees) {
  // The axis may have any length but zero. A turn of 90 degrees about z around the origin takes
  // (2, 0, 0) to (0, 2, 0).
  const Quat turn = glm::angleAxis(glm::radians(degrees), glm::normalize(axis));
  SetPosition(point + turn * (Position() - point));
  SetRotation(turn * Rotation());
}

void SceneObject::SetParent(Ref<SceneObject> newParent, bool keepWorldPlace) {
  SceneObject* parent = newParent.Get();
  if (parent == parent_) return;
  // IsBelow counts the object itself, so it cannot become its own parent either. A ring would make
  // the walks up and down the tree endless.
  if (parent && parent->IsBelow(*this))
    throw std::logic_error("an object cannot be put below itself: " + name_);
  // The world place has to be read before the parent changes, as it is worked out through the old
  // one.
  const Vec3 position = Position();
  const Quat rotation = Rotation();
  const Vec3 scale = WorldScale();
  if (parent_) std::erase(parent_->children_, this);
  parent_ = parent;
  if (parent_) parent_->children_.push_back(this);
  if (keepWorldPlace) {
    const Vec3 outer = parent_ ? parent_->WorldScale() : Vec3(1);
    // World scale 6 under a parent of scale 3 becomes 2. It is set without Moved, which the two
    // calls after it bring about.
    localScale_ = {Quotient(scale.x, outer.x), Quotient(scale.y, outer.y), Quotient(scale.z, outer.z)};
    SetRotation(rotation);
    SetPosition(position);
  } else {
    Moved();
  }
  UpdateActivity();
}

void SceneObject::MoveToFront() {
  SetSiblingIndex(parent_ ? static_cast<int>(parent_->children_.size()) - 1 : 0);
}

void SceneObject::SetSiblingIndex(int index) {
  if (!parent_) return;
  auto& siblings = parent_->children_;
  std::erase(siblings, this);
  // The index counts places among the other siblings, since this one is taken out first. Of four,
  // three remain, and index 3 puts it last.
  siblings.insert(siblings.begin() + std::clamp(index, 0, static_cast<int>(siblings.size())), this);
}

bool SceneObject::IsBelow(const SceneObject& ancestor) const {
  for (const SceneObject* at = this; at; at = at->parent_) {
    if (at == &ancestor) return true;
  }
  return false;
}

Ref<SceneObject> SceneObject::Child(const std::string& path) const {
  const size_t slash = path.find('/');
  const std::string_view first = std::string_view(path).substr(0, slash);
  for (SceneObject* child : children_) {
    if (child->name_ != first) continue;
    // The first child with a matching name decides: for "Body/Head", a second "Body" is not
    // searched when the first has no "Head".
    return slash == std::string::npos ? Ref<SceneObject>(child) : child->Child(path.substr(slash + 1));
  }
  return nullptr;
}

Component& SceneObject::AddComponent(const ComponentClass& componentClass) {
  Component* component = componentClass.Make(*this);
  components_.push_back(component);
  // Begins only once it is in the list; on an inactive object this waits until UpdateActivity
  // switches the object on.
  if (active_) World::Begin(*component);
  return *component;
}
