// Removes its object after a while: at once, with an effect, when its particles have died out, or in a fade.
// Whoever adds it in play sets its fields before the object's first frame.
#pragma once
#include "platform/Platform.h"

class AutoDestroyObject : public Component {
 public:
  float destroyTime = 0;
  bool destroying = false;  // its removal has begun, and nothing stops it
  bool useParticleSystem = false;
  Ref<SceneObject> autoDestroyPS;               // the effect, a template
  Ref<ParticleSystem> rampDownPS, rampDownPS2;  // may die out first; the object goes with the first of them
  bool fadeOut = false, fadeChildren = false;
  float fadeOutTime = 0;
  TEMPLATE_FIELDS(Component, destroyTime, useParticleSystem, autoDestroyPS, rampDownPS, rampDownPS2, fadeOut,
                  fadeChildren, fadeOutTime)
  Event<> destroyObjectCall;  // the removal begins

  void ResetDestroyTimer(float newDestroyTime);
  void ResetDestroyTimer();  // counts from zero again
  void StopDestroyTimer();
  void DestroyNow();

  void OnFirstFrame() override;

 private:
  Routine destoryObject();
  Routine DestroyWhenDiedOut();
  Routine DestroyWhenFaded();
};
