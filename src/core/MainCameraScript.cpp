/*
 * Moves the main camera for effects and drops fading splatters in front of the stage. A shake is
 * an offset that OnFrame takes off and replaces until the intensity is used up, while a wobble is
 * a routine that rolls and zooms in steps. The wobble returns to the zoom that RememberRest stores
 * after two frames, so it must not be started before then.
 */
#include "core/MainCameraScript.h"

#include "core/FadeScript.h"

REGISTER_COMPONENT(MainCameraScript);

void MainCameraScript::OnFirstFrame() {
  StartRoutine(RememberRest());
}

Routine MainCameraScript::RememberRest() {
  co_await Frames(2);  // the scene may still set the camera up
  cameraZoom = object->Get<Camera>()->halfHeight;
}

void MainCameraScript::shakeCamera(float iShakeIntensity, float iShakeDecay) {
  // A running shake keeps its offset, because OnFrame still has to take it off the camera.
  if (!isShaking) currentShakeVector = Vec3(0);
  shakeDecay = iShakeDecay;
  shakeIntensity = iShakeIntensity;
  isShaking = true;
}

void MainCameraScript::StopShake() {
  isShaking = false;
  object->Move(-currentShakeVector);
  shakeDecay = 1;
  shakeIntensity = 0;
  currentShakeVector = Vec3(0);
}

void MainCameraScript::OnFrame() {
  if (!isShaking) return;
  if (shakeIntensity <= 0) return StopShake();
  // Taking off the last offset first keeps the shakes from adding up and leaves other camera
  // movement intact. With intensity 0.5 and decay 0.25, two frames shift the camera and the third
  // stops the shake.
  object->Move(-currentShakeVector);
  currentShakeVector = Random::InSphere() * Vec3(shakeIntensity, shakeIntensity, 0);
  object->Move(currentShakeVector);
  shakeIntensity -= shakeDecay;
}

void MainCameraScript::StartCameraWobbles(float dankness) {
  if (isWobblingCamera) return;
  isWobblingCamera = true;
  StartRoutine("Wobble", Wobble(dankness));
}

Routine MainCameraScript::Wobble(float dankness) {
  constexpr int LEVELS = 3, FRAMES_EACH = 14;
  for (int level = 0; level < LEVELS; ++level) {
    const float strength = static_cast<float>(level);
    // Level 0 has no strength and shows the camera straight for 14 frames. With a dankness of 75
    // the roll is within 15 degrees at level 1 and 30 at level 2, where the half height shrinks by
    // 1.4 to 2 units.
    object->SetRotation(Roll(dankness / 75 * strength * Random::Range(-15.0f, 15.0f)));
    object->Get<Camera>()->halfHeight = cameraZoom - Random::Range(0.7f, 1.0f) * strength;
    co_await Frames(FRAMES_EACH);
  }
  StopCameraWobbles();
}

void MainCameraScript::StopCameraWobbles() {
  StopRoutine("Wobble");
  object->SetRotation(Roll(0));
  object->Get<Camera>()->halfHeight = cameraZoom;
  isWobblingCamera = false;
}

void MainCameraScript::AddSplatterOnScreen(Ref<SceneObject> iPrefab, float iFadeTime, float iDelayTime,
                                           const Vec2& iPostion, float iRadius, bool iRndRotation) {
  Vec3 position(iPostion, -10);
  if (iRadius != 0) {
    // Each axis is drawn on its own, so the splatters fill a square of twice the radius.
    position.x += Random::Range(-iRadius, iRadius);
    position.y += Random::Range(-iRadius, iRadius);
  }
  const Quat rotation = Roll(iRndRotation ? static_cast<float>(Random::Range(0, 360)) : 0.0f);
  const Ref<SceneObject> splatter = World::Copy(iPrefab, position, rotation);
  if (splatter) StartRoutine(FadeSplatter(splatter, iFadeTime, iDelayTime));
}

Routine MainCameraScript::FadeSplatter(Ref<SceneObject> splatter, float fadeTime, float delayTime) {
  if (delayTime > 0) co_await Seconds(delayTime);
  // The splatter may have been destroyed during the delay.
  if (!splatter) co_return;
  auto fade = splatter->Get<FadeScript>();
  if (!fade) fade = splatter->Add<FadeScript>();
  fade->FadeObject(0, fadeTime);
  World::Destroy(splatter, fadeTime + 0.1f);
}
