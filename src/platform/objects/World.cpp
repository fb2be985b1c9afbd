/*
 * Keeps the list of living objects, runs their components' steps frame by frame and ends objects
 * at a fixed point. Begin takes a component in: it files it by its steps, runs the creation and
 * enabling steps and queues it for its first frame. RunFrame then goes through input, first
 * frames, physics, frame steps, drawing, burial and a change of scene, in this order. Destroy and
 * Remove only mark and queue; the deleting is left to BuryTheDead, so steps may make and destroy
 * things while the lists are being walked.
 */
#include "platform/objects/World.h"

#include <algorithm>
#include <array>
#include <unordered_map>

#include "platform/animation/Tween.h"
#include "platform/controls/ControlTouches.h"
#include "platform/drawing/Window.h"
#include "platform/input/Input.h"
#include "platform/network/Answers.h"
#include "platform/objects/Templates.h"
#include "platform/physics/Physics.h"
#include "platform/sound/Sound.h"
#include "platform/time/Clock.h"

namespace {
std::vector<SceneObject*> objects;  // all but templates, in order of creation
// Must agree with name_ at all times; Enlist, Delist and Rename keep it so.
std::unordered_map<std::string, std::vector<SceneObject*>> byName;

// Components by the steps they have, in order of creation. Nothing leaves these lists before the frame ends.
std::unordered_map<unsigned, std::vector<Component*>> byStep;
std::vector<Ref<Component>> toStart;

std::vector<Ref<SceneObject>> ordered;          // to be destroyed at the end of this frame
std::vector<Ref<Component>> orderedComponents;  // to be removed at the end of this frame
struct LateEnd {
  Ref<SceneObject> object;
  double due;
};
std::vector<LateEnd> lateEnds;

std::string sceneName;
std::string nextScene;
// The time up to which physics has been run. RunPhysics lets it follow the clock in whole steps.
double physicsTime = 0;
bool paused = false;
bool quitting = false;

// A static inside the function exists from the first call on, so static initialisers of other
// files can register resets too.
std::vector<void (*)()>& NewSceneResets() {
  static std::vector<void (*)()> resets;
  return resets;
}

// Goes from the front of the list and takes the first active object that is not ending. With A
// ending and B and C not, all active, the answer is B; A comes back only if there is no other.
SceneObject* NewestFirst(const std::vector<SceneObject*>& candidates) {
  SceneObject* ending = nullptr;
  for (SceneObject* object : candidates) {
    if (!object->IsActive()) continue;
    if (!object->IsEnding()) return object;
    if (!ending) ending = object;
  }
  return ending;  // still usable until the frame ends
}
}  // namespace

void World::Enlist(SceneObject& object) {
  objects.push_back(&object);
  byName[object.name_].push_back(&object);
}

void World::Delist(SceneObject& object) {
  // Usually among the newest or called for many at once, see BuryTheDead.
  auto found = std::find(objects.rbegin(), objects.rend(), &object);
  // A reverse iterator's base() is one place behind its element, hence the next before it.
  if (found != objects.rend()) objects.erase(std::next(found).base());
  std::erase(byName[object.name_], &object);
}

// Expects name_ to hold the new name already. The object goes to the end of that name's list.
void World::Rename(SceneObject& object, const std::string& oldName) {
  std::erase(byName[oldName], &object);
  byName[object.name_].push_back(&object);
}

Ref<SceneObject> World::Create(std::string name, Ref<SceneObject> parent) {
  auto* object = new SceneObject(std::move(name), false);
  // The parent comes first, because UpdateActivity depends on whether the parent is active. With
  // false the new object does not try to keep its place in the world.
  object->SetParent(parent, false);
  object->UpdateActivity();
  return object;
}

namespace {
// The copy stands complete and placed before its first creation step runs.
template <class Place>
Ref<SceneObject> CopyAndPlace(const Ref<SceneObject>& original, const Ref<SceneObject>& parent, Place place,
                              void (*wake)(SceneObject&)) {
  if (!original) {
    Log::Error("nothing to copy: the template is missing");
    return nullptr;
  }
  SceneObject* copy = nullptr;
  Guarded("World", "Copy", [&] {
    copy = &Templates::CopyTree(*original, parent.Get(), false);
    place(*copy);
  });
  // UpdateActivity is private and this function is no friend of SceneObject, so the members of
  // World hand it in as wake.
  if (copy) wake(*copy);
  return copy;
}
}  // namespace

Ref<SceneObject> World::Copy(Ref<SceneObject> original, Ref<SceneObject> parent) {
  return CopyAndPlace(
      original, parent, [](SceneObject&) {}, [](SceneObject& copy) { copy.UpdateActivity(); });
}

Ref<SceneObject> World::Copy(Ref<SceneObject> original, const Vec3& position, Ref<SceneObject> parent) {
  return CopyAndPlace(
      original, parent, [&](SceneObject& copy) { copy.SetPosition(position); },
      [](SceneObject& copy) { copy.UpdateActivity(); });
}

Ref<SceneObject> World::Copy(Ref<SceneObject> original, const Vec3& position, const Quat& rotation,
                             Ref<SceneObject> parent) {
  return CopyAndPlace(
      original, parent,
      [&](SceneObject& copy) {
        copy.SetRotation(rotation);
        copy.SetPosition(position);
      },
      [](SceneObject& copy) { copy.UpdateActivity(); });
}

// May be called again at any time: the flags let only those steps run that are still due.
void World::Begin(Component& component) {
  if (component.IsEnding()) return;
  const char* name = component.class_->name.c_str();
  if (!component.created_) {
    // Set before OnCreate, so that a Begin from inside that step does not run it a second time.
    component.created_ = true;
    for (unsigned step : {STEP_FRAME, STEP_AFTER_FRAME, STEP_PHYSICS}) {
      if (component.class_->steps & step) byStep[step].push_back(&component);
    }
    Guarded(name, "OnCreate", [&] { component.OnCreate(); });
  }
  // Asked only after OnCreate, which may have switched the component off. It is then created but
  // not enabled, and a later Begin does the rest.
  if (!component.IsActive() || component.reportedOn_) return;
  component.reportedOn_ = true;
  if (!component.started_) toStart.push_back(&component);
  Guarded(name, "OnEnable", [&] { component.OnEnable(); });
}

void World::Destroy(Ref<SceneObject> object) {
  // Templates are not ended here; they belong to the cache in Templates. A second order for the
  // same object changes nothing.
  if (!object || object->isTemplate_ || object->destroyOrdered_) return;
  object->destroyOrdered_ = true;
  ordered.push_back(object);
}

void World::Destroy(Ref<SceneObject> object, float delay) {
  if (delay <= 0) {
    Destroy(object);
  } else if (object && !object->isTemplate_) {
    // Until it is due the object is not marked and lives on as usual. At time 10 a delay of 1.5
    // makes it due at 11.5.
    lateEnds.push_back({object, Clock::ExactTime() + delay});
  }
}

void World::Remove(Ref<Component> component) {
  if (!component || component->object->isTemplate_ || component->destroyOrdered_) return;
  component->destroyOrdered_ = true;
  orderedComponents.push_back(component);
}

Ref<SceneObject> World::Find(const std::string& name) {
  auto found = byName.find(name);
  return found == byName.end() ? nullptr : NewestFirst(found->second);
}

std::vector<Ref<SceneObject>> World::FindAllWithTag(const std::string& tag) {
  std::vector<Ref<SceneObject>> found;
  for (SceneObject* object : objects) {
    if (object->active_ && object->tag == tag) found.push_back(object);
  }
  return found;
}

// Gives a list of its own, so callers may make or destroy objects while they walk it.
std::vector<SceneObject*> World::Roots() {
  std::vector<SceneObject*> roots;
  for (SceneObject* object : objects) {
    if (!object->parent_) roots.push_back(object);
  }
  return roots;
}

int World::ObjectCount() {
  return static_cast<int>(objects.size());
}

void World::LoadScene(std::string name) {
  // Only noted here. Of several calls in one frame the last one counts, and an empty name changes
  // nothing.
  nextScene = std::move(name);
}
const std::string& World::SceneName() {
  return sceneName;
}
void World::OnNewScene(void (*reset)()) {
  NewSceneResets().push_back(reset);
}

void World::RunFirstFrames() {
  // What is made in the meantime has its turn at the end of the pass.
  while (!toStart.empty()) {
    auto round = std::exchange(toStart, {});
    // Lower startOrder goes first, and equal ones keep the order in which they were queued.
    // References that have become empty count as 0 and must not be followed.
    std::stable_sort(round.begin(), round.end(), [](const auto& a, const auto& b) {
      return (a ? a->class_->startOrder : 0) < (b ? b->class_->startOrder : 0);
    });
    for (const auto& component : round) {
      // A component may be queued twice if it was switched off and on again, so started_ is
      // checked. One that is inactive now drops out, and Begin queues it again when it is enabled.
      if (!CanReceive(component) || component->started_ || !component->IsActive()) continue;
      // Set for components without OnFirstFrame too, because RunSteps passes over all that have
      // not started.
      component->started_ = true;
      if (component->class_->steps & STEP_FIRST_FRAME) {
        Guarded(component->class_->name.c_str(), "OnFirstFrame", [&] { component->OnFirstFrame(); });
      }
    }
  }
}

void World::RunSteps(Steps step, const char* name, void (Component::*code)()) {
  auto& components = byStep[step];
  // Steps may add components to this list. The fixed count leaves the new ones for the next run,
  // and the index stays good when the vector moves its memory.
  const size_t count = components.size();
  for (size_t i = 0; i < count; ++i) {
    Component* component = components[i];
    if (!component->started_ || !component->IsActive() || component->IsEnding()) continue;
    Guarded(component->class_->name.c_str(), name, [&] { (component->*code)(); });
  }
}

void World::RunPhysics() {
  // Runs as many whole steps as fit and leaves the rest for later. If a step were 0.02, going from
  // 1.00 to a clock of 1.05 would take two steps, to 1.04.
  while (physicsTime + Clock::PHYSICS_STEP <= Clock::ExactTime()) {
    physicsTime += Clock::PHYSICS_STEP;
    Clock::BeginPhysicsStep();
    RunSteps(STEP_PHYSICS, "OnPhysicsStep", &Component::OnPhysicsStep);
    Physics::Step();
    Routines::Resume(Wait::Phase::PhysicsStep);
    Physics::Report();
    Clock::EndPhysicsStep();
  }
}

void World::RunFrame() {
  // The clock stands still as well, and burials and changes of scene wait until the pause is over.
  if (paused) return;
  Clock::BeginFrame();
  Input::BeginFrame();
  ControlTouches::RunFrame();
  Answers::Deliver();
  RunFirstFrames();
  RunPhysics();
  RunSteps(STEP_FRAME, "OnFrame", &Component::OnFrame);
  Calls::RunDue();
  Routines::Resume(Wait::Phase::Frame);
  Tween::RunFrame();
  // Comes before the burial below, so an object that is due ends in this same frame.
  std::erase_if(lateEnds, [](const LateEnd& end) {
    if (end.due > Clock::ExactTime()) return false;
    Destroy(end.object);
    return true;
  });
  RunFirstFrames();  // nothing is seen before it has been set up
  RunSteps(STEP_AFTER_FRAME, "OnAfterFrame", &Component::OnAfterFrame);
  Sound::RunFrame();
  Window::RunFrame();
  Routines::Resume(Wait::Phase::EndOfFrame);
  BuryTheDead();
  if (!nextScene.empty()) ChangeScene();
}

void World::RunFor(float seconds) {
  // The small allowance keeps rounding in the added frame times from costing one frame more.
  const double end = Clock::ExactTime() + seconds - 1e-6;
  while (Clock::ExactTime() < end) RunFrame();
}

void World::RunEnd(Component& component) {
  component.destroyOrdered_ = true;
  const char* name = component.class_->name.c_str();
  // OnDisable goes only to those that were told OnEnable, and OnDestroy only to those that had
  // OnCreate.
  if (component.reportedOn_) {
    component.reportedOn_ = false;
    Guarded(name, "OnDisable", [&] { component.OnDisable(); });
  }
  if (component.created_) Guarded(name, "OnDestroy", [&] { component.OnDestroy(); });
  // Comes after the steps, so that routines and calls started in them are stopped too.
  component.StopAllRoutines();
  component.CancelAllCalls();
}

void World::RunEnd(SceneObject& object, std::vector<SceneObject*>& dead) {
  // Copied, because the steps may add to the lists or take from them. Components end before the
  // children do, but children enter dead before their parent: a Gun with a Barrel gives {Barrel,
  // Gun}.
  const std::vector<Component*> components = object.components_;
  for (Component* component : components) RunEnd(*component);
  const std::vector<SceneObject*> children = object.children_;
  for (SceneObject* child : children) {
    if (child->parent_ == &object) RunEnd(*child, dead);  // unless a destruction step has let it go
  }
  dead.push_back(&object);
}

void World::BuryTheDead() {
  // Destruction steps may order more destruction, which belongs to the same frame.
  while (!ordered.empty() || !orderedComponents.empty()) {
    std::vector<SceneObject*> dead;
    std::vector<Component*> removed;
    for (const auto& object : std::exchange(ordered, {})) {
      if (!object) continue;
      // RunEnd of the parent reaches this one too; going on here would run its end steps twice.
      const bool buriedWithParent = object->parent_ && object->parent_->IsEnding();
      if (buriedWithParent) continue;
      RunEnd(*object, dead);
    }
    for (const auto& component : std::exchange(orderedComponents, {})) {
      if (!component || component->object->IsEnding()) continue;
      RunEnd(*component);
      removed.push_back(component.Get());
    }
    // Not those below something that ends next: it may let go of them before.
    for (auto& [step, components] : byStep) {
      // These lists hold plain pointers, so the entries must go before the components are deleted.
      std::erase_if(components, [](const Component* component) { return component->destroyOrdered_; });
    }
    // All references to the dead are retired before the first of them is deleted.
    for (SceneObject* object : dead) {
      for (Component* component : object->components_) component->RetireRefs();
      object->RetireRefs();
    }
    for (Component* component : removed) {
      std::erase(component->object->components_, component);
      delete component;
    }
    for (SceneObject* object : dead) {
      // Children stand before their parents in dead, so the parent still exists here. A child left
      // in the list at its own parent's turn becomes a root.
      if (object->parent_) std::erase(object->parent_->children_, object);
      for (SceneObject* child : object->children_) child->parent_ = nullptr;
      delete object;
    }
  }
}

void World::DestroyEverything() {
  constexpr int MOST_ROUNDS = 10;  // some faulty one could go on for ever
  // What destruction steps make, such as a last bang, has to go as well.
  for (int round = 0; round < MOST_ROUNDS && !objects.empty(); ++round) {
    // Roots are enough, since RunEnd goes down to the children.
    for (SceneObject* root : Roots()) Destroy(root);
    BuryTheDead();
  }
  // Cleared last, because destruction steps may still have added calls, routines or late ends.
  Calls::Clear();
  Routines::Clear();
  toStart.clear();
  lateEnds.clear();
}

void World::ChangeScene() {
  // Emptied first, so that a LoadScene from a destruction step is kept for the next frame.
  const std::string name = std::exchange(nextScene, {});
  DestroyEverything();
  // After the old scene's destruction steps, which may still use this state, and before the new
  // scene's creation steps.
  for (void (*reset)() : NewSceneResets()) reset();
  sceneName = name;
  Ref<SceneObject> scene = Templates::Load("Scenes/" + name);
  if (!scene) {
    Log::Error("there is no scene {}", name);
    return;
  }
  // A scene's own objects are roots and keep their names: code finds them by these.
  SceneObject& copy = Templates::CopyTree(*scene, nullptr, false);
  const std::vector<SceneObject*> parts = copy.children_;
  copy.switchedOn_ = false;
  for (SceneObject* part : parts) {
    std::erase(copy.children_, part);
    part->parent_ = nullptr;
    // The root's place no longer counts for the part, so its place in the world has to be worked
    // out anew.
    part->Moved();
  }
  std::vector<SceneObject*> changed;
  // All parts are switched on before the first creation step, so such a step can already find
  // every active object of the scene by name.
  for (SceneObject* part : parts) part->SwitchFlags(true, changed);
  for (SceneObject* object : changed) {
    const std::vector<Component*> components = object->components_;
    for (Component* component : components) Begin(*component);
  }
  // The emptied root was never switched on. This frame's burial is over, so it goes with the next
  // one.
  Destroy(&copy);
}

void World::SetPaused(bool pause) {
  if (paused == pause) return;
  paused = pause;
  // A copy, since the steps may make new objects. Those are not told of this change.
  const std::vector<SceneObject*> everybody = objects;
  for (SceneObject* object : everybody) {
    const std::vector<Component*> components = object->components_;
    for (Component* component : components) {
      if (!component->created_ || component->IsEnding()) continue;
      Guarded(component->class_->name.c_str(), "OnAppPaused", [&] { component->OnAppPaused(pause); });
    }
  }
}

void World::Quit() {
  // Set first, so that quit and destruction steps can ask IsQuitting.
  quitting = true;
  const std::vector<SceneObject*> everybody = objects;
  for (SceneObject* object : everybody) {
    const std::vector<Component*> components = object->components_;
    for (Component* component : components) {
      if (!component->created_) continue;
      Guarded(component->class_->name.c_str(), "OnAppQuit", [&] { component->OnAppQuit(); });
    }
  }
  DestroyEverything();
}

bool World::IsQuitting() {
  return quitting;
}

void World::Clear() {
  DestroyEverything();
  Answers::Clear();
  for (void (*reset)() : NewSceneResets()) reset();
  Clock::Reset();
  Input::Clear();
  ControlTouches::Clear();
  // Must go back together with the clock. If 30 were left here, physics would stand still until
  // the new clock had passed 30.
  physicsTime = 0;
  paused = quitting = false;
  sceneName.clear();
  nextScene.clear();
}
