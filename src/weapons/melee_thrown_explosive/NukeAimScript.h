// The reticle of the nuke. It follows the boss's head, and its marks close in while a finger is held.
#pragma once
#include "platform/Platform.h"

class NukeAimScript : public Component {
 public:
  struct Mark {
    Ref<SceneObject> mark;
    Vec3 endPos{0};  // when it is locked; it begins where the template puts it
    RECORD_FIELDS(mark, endPos)

    Vec3 beginPos{0};
  };

  std::vector<Ref<SceneObject>> circles;  // turn against each other
  float circleRotateSpeed = 50;           // degrees a second
  std::vector<Mark> aims;
  float launchDuration = 7;
  std::vector<Ref<Sprite>> allCounters;  // lights, in the order in which they go on
  std::vector<Ref<Sprite>> allSprites;   // what fades in
  TEMPLATE_FIELDS(Component, circles, circleRotateSpeed, aims, launchDuration, allCounters, allSprites)

  float timer = 0;

  void StartAiming(Ref<SceneObject> iHead);
  void StopAiming() { isAiming = false; }
  void ResetAiming();
  bool IsLocked() const { return timer >= launchDuration; }

  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  void SetOpacity(float iDeltaTime);

  bool isAiming = false;
  Ref<SceneObject> head;
};
