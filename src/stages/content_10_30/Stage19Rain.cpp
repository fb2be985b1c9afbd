// Rain over the block world. Each big drop that hits the boss is worth a coin.
#include "core/AudioController.h"
#include "stages/content_10_30/Stage19Scenery.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageHit.h"

namespace {

// Falls at a steady speed until it touches something other than the top wall, then leaves a splash
// and destroys itself.
class Stage19RainDrop : public Component {
 public:
  float speed = 10.5f;
  Color color1, color2;
  Ref<SceneObject> splashPS;
  TEMPLATE_FIELDS(Component, speed, color1, color2, splashPS)

  void OnFirstFrame() override {
    // Gives each drop its own shade between the two colors.
    object->Get<Sprite>()->color = Lerp(color1, color2, static_cast<float>(Random::Fraction()));
  }
  void OnFrame() override { object->Move({0, -speed * Clock::FrameTime(), 0}); }
  void OnTriggerEnter(Collider& other) override {
    // The top wall must not stop a drop on its way down.
    if (other.object->Name() == "TopWall") return;
    const Vec3 place = object->Position();
    // Only a part of a boss earns the coin; the splash comes on whatever it hits.
    if (StageHit::PartOf(other)) StageController::instance()->DropCoins(1, Vec2(place));
    World::Copy(splashPS, place);
    World::Destroy(object);
  }
};
REGISTER_COMPONENT(Stage19RainDrop);

// Each shower is one round of a routine: the rain swells while the scenery darkens, big drops fall
// one by one, and it fades as the light returns. No round begins while the scenery is dark
// already.
class Stage19Rain : public StageFeatureScript {
 public:
  Ref<Stage19Scenery> scenery;
  Stage19Scenery::Tint darkColors;
  Ref<Sprite> cloudSky;
  Ref<ParticleSystem> rainPS;
  float maxRainEmission = 50;
  Ref<SceneObject> rainDropPrefab;
  TEMPLATE_FIELDS(StageFeatureScript, scenery, darkColors, cloudSky, rainPS, maxRainEmission, rainDropPrefab)

  void OnFirstFrame() override {
    rainPS->Stop();
    StartRoutine("Showers", Showers(false));
  }
  void ShowOff() override { RestartRoutine("Showers", Showers(true)); }

 private:
  std::vector<Ref<Sprite>> Overlays() const { return {cloudSky}; }
  Routine Showers(bool atOnce) {
    for (;; atOnce = false) {
      // Skipped only in the first round after ShowOff; later rounds always wait.
      if (!atOnce) co_await Seconds(Random::Range(15.0f, 40.0f));
      if (scenery->isDark) continue;
      const auto sound = AudioController::instance()->PlaySound(SoundEnum::RainLoopHeavy, object, 1);
      sound->loop = true;
      // Captured by value, because the fades call it over many frames. The volume follows the
      // darkness directly and the rate its square: at half dark the sound is at 0.5 but the rate
      // at 0.25 * 50 = 12.5, so the rain is heard before it is dense.
      const auto swell = [sound, rain = rainPS, most = maxRainEmission](float strength) {
        if (sound) sound->volume = strength;
        rain->rate = strength * strength * most;
      };
      rainPS->Play();
      co_await scenery->Darken(darkColors, Overlays(), swell);
      // The number of drops and their gaps set the length of the shower, at the extremes about 6
      // or 28 seconds.
      for (int drops = Random::Range(20, 40); drops > 0; --drops) {
        co_await Seconds(Random::Range(0.3f, 0.7f));
        // Spread over 13 units, centred on the rain's own place.
        World::Copy(rainDropPrefab, rainPS->object->Position() + Vec3(Random::Range(-6.5f, 6.5f), 0, 0))
            ->SetParent(object);
      }
      // Gives the last drop time to fall about 5 units at its default speed before the sky clears.
      co_await Seconds(0.5f);
      co_await scenery->Brighten(darkColors, Overlays(), swell);
      // Stopped only after Brighten has taken the volume down to 0, so the sound does not break
      // off.
      if (sound) sound->Stop();
      rainPS->Stop();
    }
  }
};
REGISTER_COMPONENT(Stage19Rain);

}  // namespace
