// Shakes the main camera for a time and flashes the screen white.
#pragma once
#include "core/Singleton.h"
#include "platform/Platform.h"

class CameraController : public Singleton<CameraController> {
 public:
  Ref<Camera> camToMod;  // none: the main camera
  Ref<Sprite> darkBorder;
  Ref<SceneObject> whiteScreenPrefab;  // carries the white sprite
  float fadeTime = 1;                  // of the flash
  TEMPLATE_FIELDS(Singleton<CameraController>, camToMod, darkBorder, whiteScreenPrefab, fadeTime)

  void ShakeCamera(float duration, float magnitude) { StartRoutine("Shake", Shake(duration, magnitude)); }
  void ScreenBlind();

  void OnFirstFrame() override;

 private:
  static Routine Shake(float duration, float magnitude);
  static Routine ReduceTransparency(Ref<Sprite> whiteScreen, float target, float length);
};
