// Templates: object trees read from resources/**/*.json, kept unmoved, and copied into the world.
//
//   { "from": "Prefabs/Weapons/Gun",            start from another template and change some of it
//     "tag": "Weapon", "layer": "HUD", "active": false, "position": [0, 1], "angle": 90, "scale": 2,
//     "components": { "Rigidbody": { "mass": 3 }, "GunScript": { "muzzle": "/Barrel/Tip" } },
//     "children": { "Barrel": { ... } } }
//
// A child is on its parent's layer unless it names another.
//
// "null" for an inherited component or child takes it away. A second component of one class, or a second
// child of one name, has a mark behind "#": "BoxCollider#2".
#pragma once
#include <map>
#include <string>

#include "platform/objects/SceneObject.h"

class Templates {
 public:
  // By path without extension, "Prefabs/Weapons/Pistol". A missing one is none, quietly; the same object each
  // time.
  static Ref<SceneObject> Load(const std::string& path);
  static bool Exists(const std::string& path);  // cheap: builds nothing
  // From a text instead of a file, for tests and downloaded packs.
  static Ref<SceneObject> Read(const std::string& path, const std::string& text);
  static void Clear();

  // Complete copy of a tree, not yet active. Used by World::Copy.
  static SceneObject& CopyTree(SceneObject& original, SceneObject* parent, bool asTemplate);

 private:
  friend class TemplateBuilder;
  static SceneObject& AddChild(SceneObject& parent, const std::string& name);
  static void DeleteTree(SceneObject& object);
};
