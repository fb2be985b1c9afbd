// Shakes, rolls and zooms the main camera it sits on, and soils the screen.
#pragma once
#include "core/Singleton.h"
#include "platform/Platform.h"

class MainCameraScript : public Singleton<MainCameraScript> {
 public:
  bool isShaking = false;

  // The intensity is the greatest offset in units; it falls by the decay in each frame. A running shake goes
  // on with the new values.
  void shakeCamera(float iShakeIntensity, float iShakeDecay);
  void StopShake();
  void StartCameraWobbles(float dankness);
  void StopCameraWobbles();
  // A copy of the template before the stage, somewhere within the radius, that fades after the delay.
  void AddSplatterOnScreen(Ref<SceneObject> iPrefab, float iFadeTime, float iDelayTime, const Vec2& iPostion,
                           float iRadius, bool iRndRotation);

  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  Routine RememberRest();
  Routine Wobble(float dankness);
  static Routine FadeSplatter(Ref<SceneObject> splatter, float fadeTime, float delayTime);

  float shakeDecay = 1, shakeIntensity = 0;
  Vec3 currentShakeVector{0};  // the offset that the camera now has
  float cameraZoom = 0;        // at rest
  bool isWobblingCamera = false;
};
