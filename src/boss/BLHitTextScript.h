// A number that pops out of the boss's head. It is for show and not the damage of the hit. Each boss keeps
// his own and uses them again.
#pragma once
#include "platform/Platform.h"

class BLHitTextScript : public Component {
 public:
  float forceMultiplier = 1;
  TEMPLATE_FIELDS(Component, forceMultiplier)

  bool canUse = true;

  void Init();  // back into the head, unseen
  void PopOut();
  void Fade();

  void OnCreate() override;

 private:
  Ref<SceneObject> par;
  Ref<Rigidbody> rig;
  Ref<TextMesh> text;
};
