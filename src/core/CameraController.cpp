#include "core/CameraController.h"

REGISTER_COMPONENT(CameraController);

void CameraController::OnFirstFrame() {
  if (!camToMod) camToMod = Camera::Main();
}

Routine CameraController::Shake(float duration, float magnitude) {
  const Ref<SceneObject> camera = Camera::Main()->object;
  if (isShaking < 1) {
    originalCamPos = camera->Position();
    isShaking = 0;
  }
  ++isShaking;
  co_await OverTime(duration, [=, this](float done) {
    // At full strength for three quarters of the time.
    const float strength = magnitude * (1 - std::clamp(4 * done - 3, 0.0f, 1.0f));
    const float x = Random::Range(-1.0f, 1.0f), y = Random::Range(-1.0f, 1.0f);
    camera->SetPosition({x * strength, y * strength, originalCamPos.z});
  });
  if (--isShaking <= 0) {
    camera->SetPosition(originalCamPos);
    isShaking = 0;
  }
}

void CameraController::ScreenBlind() {
  const Ref<SceneObject> flash = World::Copy(whiteScreenPrefab, Vec3(-15, 15, -5), Roll(0));
  if (flash) StartRoutine("ReduceTransparency", ReduceTransparency(flash->Get<Sprite>(), 0, fadeTime));
}

// Ends with the sprite's removal.
Routine CameraController::ReduceTransparency(Ref<Sprite> whiteScreen, float target, float length) {
  for (float passed = 0; passed < 1 && whiteScreen; passed += Clock::FrameTime() / length) {
    whiteScreen->color = Color(1, 1, 1, Lerp(1.0f, target, passed));
    co_await NextFrame();
  }
  if (whiteScreen) World::Destroy(whiteScreen->object);
}
