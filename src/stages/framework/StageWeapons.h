// What props throw at the boss are ordinary weapon objects, made and filed here.
#pragma once
#include "platform/Platform.h"

class WeaponScript;

class StageWeapons {
 public:
  // None, and a line in the log, if the template is no weapon.
  static Ref<WeaponScript> Make(Ref<SceneObject> prefab, const Vec3& place, const Quat& rotation = Roll(0));
  static void Launch(const Ref<WeaponScript>& weapon, const Vec3& velocity);
  // A thing that has been made, or carried about at rest, becomes a weapon at its higher level and flies.
  static void Throw(const Ref<SceneObject>& thing, const Vec2& acceleration);
};
