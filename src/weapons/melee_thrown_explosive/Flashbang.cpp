// The flashbang, and what its flash does to the screen.
#include "platform/drawing/ScreenOverlay.h"
#include "platform/drawing/Window.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "weapons/melee_thrown_explosive/GrenadeWeaponScript.h"

class FlashbangWeaponScript : public GrenadeWeaponScript {
 public:
  Ref<SceneObject> flashEffectPrefab;
  TEMPLATE_FIELDS(GrenadeWeaponScript, flashEffectPrefab)

  using GrenadeWeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion() override {
    const Ref<SceneObject> flash = flashEffectPrefab && !isFriends ? World::Copy(flashEffectPrefab) : nullptr;
    const Ref<StageScript> stage = StageController::instance()->currentStage;
    if (flash && stage) flash->SetParent(stage->object);  // nobody wants to see it over the next one
    return GrenadeWeaponScript::DoExplosion();
  }
};
REGISTER_COMPONENT(FlashbangWeaponScript);

// Freezes the picture that the player last saw under a white glare. Both fade away, and the ringing with
// them.
class FlashbangCanvasScript : public Component {
 public:
  Ref<ScreenOverlay> white, screenshot;
  Ref<SoundSource> audio;
  float whiteStartAlpha = 0.7f, screenshotStartAlpha = 1;
  float whiteDissapearRate = 0.15f, screenshotDissapearRate = 0.3f;  // a second
  float volumePercent = 1;
  TEMPLATE_FIELDS(Component, white, screenshot, audio, whiteStartAlpha, screenshotStartAlpha,
                  whiteDissapearRate, screenshotDissapearRate, volumePercent)

  void OnFirstFrame() override {
    // Together they would leave nothing to be seen, and the new picture would show the last one's glare.
    for (const auto& last : World::FindAll<FlashbangCanvasScript>()) {
      if (last == this) continue;
      last->object->SetActive(false);
      World::Destroy(last->object);
    }
    StartRoutine("Capture", Capture());
  }
  void OnFrame() override {
    if (!isFading) return;
    Fade(screenshot->color.a, screenshotDissapearRate);
    Fade(white->color.a, whiteDissapearRate);
    const float strongest = std::max(screenshot->color.a, white->color.a);
    if (audio) audio->volume = strongest * volumePercent;
    if (strongest <= 0) World::Destroy(object);
  }

 private:
  Routine Capture() {
    co_await EndOfFrame();
    screenshot->texture = Window::Capture();
    const Color tint = screenshot->color;
    const float grey = 0.72f * tint.g + 0.21f * tint.r + 0.07f * tint.b;
    screenshot->color = {grey, grey, grey, screenshotStartAlpha};
    white->color = {1, 1, 1, whiteStartAlpha};
    isFading = true;
  }
  static void Fade(float& alpha, float rate) {
    alpha = std::clamp(alpha - Clock::FrameTime() * rate, 0.0f, 1.0f);
  }

  bool isFading = false;
};
REGISTER_COMPONENT(FlashbangCanvasScript);
