// All living scene objects, and the frame that moves them.
#pragma once
#include <string>
#include <vector>

#include "platform/objects/SceneObject.h"

class World {
 public:
  // Making. A copy of a template or of a live object is called its name + "(Clone)"; a missing original gives
  // none and an error in the log. It keeps the place and rotation of the original where the call names none,
  // and its creation steps run before the call returns.
  static Ref<SceneObject> Create(std::string name, Ref<SceneObject> parent = nullptr);
  static Ref<SceneObject> Copy(Ref<SceneObject> original, Ref<SceneObject> parent = nullptr);
  static Ref<SceneObject> Copy(Ref<SceneObject> original, const Vec3& position,
                               Ref<SceneObject> parent = nullptr);
  static Ref<SceneObject> Copy(Ref<SceneObject> original, const Vec3& position, const Quat& rotation,
                               Ref<SceneObject> parent = nullptr);

  // Takes effect at the end of the frame, children included; nothing more reaches the object until then.
  static void Destroy(Ref<SceneObject> object);
  static void Destroy(Ref<SceneObject> object, float delay);
  static void Remove(Ref<Component> component);  // one component; its object stays

  // Look-ups among active objects.
  static Ref<SceneObject> Find(const std::string& name);
  static std::vector<Ref<SceneObject>> FindAllWithTag(const std::string& tag);
  template <class T>
  static Ref<T> FindFirst() {
    for (SceneObject* root : Roots()) {
      if (Ref<T> found = root->GetBelow<T>()) return found;
    }
    return nullptr;
  }
  template <class T>
  static std::vector<Ref<T>> FindAll() {
    std::vector<Ref<T>> all;
    for (SceneObject* root : Roots()) {
      auto found = root->GetAllBelow<T>();
      all.insert(all.end(), found.begin(), found.end());
    }
    return all;
  }
  static std::vector<SceneObject*> Roots();
  static int ObjectCount();

  // Scenes are templates below "Scenes/". The change comes at the end of the frame.
  static void LoadScene(std::string name);
  static const std::string& SceneName();
  // State that a class keeps for one scene only is put back by these when the next scene begins.
  static void OnNewScene(void (*reset)());

  // One logic frame: everything but reading the devices. Tests call this to move time by hand.
  static void RunFrame();
  static void RunFor(float seconds);
  static void SetPaused(bool paused);  // a paused world runs no frames; everybody hears of the change
  static void Quit();                  // every quit step, then every destruction step
  static bool IsQuitting();
  static void Clear();  // an empty world at time 0, for tests

 private:
  friend class SceneObject;
  friend class Component;
  friend class Templates;
  static void Enlist(SceneObject& object);
  static void Delist(SceneObject& object);
  static void Rename(SceneObject& object, const std::string& oldName);
  static void Begin(Component& component);  // creation and enabled steps that are still due
  static void RunFirstFrames();
  static void RunSteps(Steps step, const char* name, void (Component::*code)());
  static void RunPhysics();
  static void RunEnd(Component& component);
  static void RunEnd(SceneObject& object, std::vector<SceneObject*>& dead);
  static void BuryTheDead();
  static void ChangeScene();
  static void DestroyEverything();
};
