/*
 * Two effects run as routines of their own: one pushes the main camera about and brings it back,
 * the other places a white sprite, fades it and removes it.
 */
#include "core/CameraController.h"

REGISTER_COMPONENT(CameraController);

void CameraController::OnFirstFrame() {
  if (!camToMod) camToMod = Camera::Main();
}

// By differences, since others may move the camera, too.
Routine CameraController::Shake(float duration, float magnitude) {
  const Ref<SceneObject> camera = Camera::Main()->object;
  Vec3 offset(0);
  // Takes back the last offset while adding the next: from 0.2 to -0.1 the camera moves by -0.3.
  const auto moveTo = [&](const Vec3& next) { camera->Move(next - std::exchange(offset, next)); };
  co_await OverTime(duration, [&](float done) {
    // At full strength for three quarters of the time.
    const float strength = magnitude * (1 - std::clamp(4 * done - 3, 0.0f, 1.0f));
    // With 0.875 of the time done, 4 * 0.875 - 3 = 0.5 leaves half the strength.
    moveTo({Random::Range(-strength, strength), Random::Range(-strength, strength), 0});
  });
  // Removes whatever offset the last step left, so that repeated shakes add up to no drift.
  moveTo(Vec3(0));
}

void CameraController::ScreenBlind() {
  const Ref<SceneObject> flash = World::Copy(whiteScreenPrefab, Vec3(-15, 15, -5), Roll(0));
  if (flash) StartRoutine("ReduceTransparency", ReduceTransparency(flash->Get<Sprite>(), 0, fadeTime));
}

// Ends with the sprite's removal.
Routine CameraController::ReduceTransparency(Ref<Sprite> whiteScreen, float target, float length) {
  // The sprite is tested again after each wait, since it may be removed meanwhile.
  for (float passed = 0; passed < 1 && whiteScreen; passed += Clock::FrameTime() / length) {
    whiteScreen->color = Color(1, 1, 1, Lerp(1.0f, target, passed));
    co_await NextFrame();
  }
  if (whiteScreen) World::Destroy(whiteScreen->object);
}
