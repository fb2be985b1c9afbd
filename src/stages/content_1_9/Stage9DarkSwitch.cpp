// The lights of the haunted house go out now and then; thunder, and a clown that moves in the dark.
#include "core/AudioController.h"
#include "stages/content_1_9/Stage9Clown.h"
#include "stages/framework/StageFeatureScript.h"

namespace {

// Two routines hand over to each other: WaitToLights starts the sequence, and the sequence ends by
// starting the wait again.
class Stage9DarkSwitch : public StageFeatureScript {
 public:
  Ref<Sprite> darknessSprite, windowGlow;
  Color full{1, 1, 1, 0.85f}, middle{1, 1, 1, 0.5f}, empty{0, 0, 0, 0};
  Ref<Stage9Clown> theClown;
  TEMPLATE_FIELDS(StageFeatureScript, darknessSprite, windowGlow, full, middle, empty, theClown)

  void ShowOff() override {
    // The pending wait has to go, or it would restart the sequence in the middle of the show. The
    // sequence begins a new one itself.
    StopRoutine("WaitToLights");
    RestartRoutine("DoLightsSequence", DoLightsSequence());
  }
  void OnFirstFrame() override { StartRoutine("WaitToLights", WaitToLights()); }

 private:
  Routine WaitToLights() {
    co_await Seconds(Random::Range(18.0f, 35.0f));
    RestartRoutine("DoLightsSequence", DoLightsSequence());
  }

  Routine DoLightsSequence() {
    const auto audio = AudioController::instance();
    // Sets both sprites together, the darkness over the room and the glow of the window.
    const auto light = [this](Color darkness, Color glow) {
      darknessSprite->color = darkness;
      windowGlow->color = glow;
    };
    darknessSprite->object->SetActive(true);
    windowGlow->object->SetActive(true);
    // Two flickers of 0.1 seconds dark and 0.1 seconds light, before the dark stays.
    for (SoundEnum flicker : {SoundEnum::LightFlicker1, SoundEnum::LightFlicker2}) {
      light(full, empty);
      audio->PlaySound(flicker, 1);
      co_await Seconds(0.1f);
      light(empty, empty);
      co_await Seconds(0.1f);
    }
    light(full, empty);
    // The clown starts only now that the room is dark, and is told to stop just before the light
    // returns.
    theClown->MakeClownMove();
    co_await Seconds(Random::Range(0.9f, 1.3f));

    audio->PlaySound(SoundEnum::Thunder, 1);
    for (int flash = 0; flash < 3; ++flash) {
      // The room is dark already before the first flash, so only the later two need a dark gap.
      // Three flashes and two gaps take half a second.
      if (flash > 0) {
        light(full, empty);
        co_await Seconds(0.1f);
      }
      light(middle, full);
      co_await Seconds(0.1f);
    }
    // Begins with the colours of the last flash, so nothing jumps while the glow dies away.
    co_await OverTime(1.5f,
                      [=, this](float done) { light(Lerp(middle, full, done), Lerp(full, empty, done)); });
    co_await Seconds(1);

    audio->PlaySound({SoundEnum::LightFlicker1, SoundEnum::LightFlicker2}, 1);
    audio->PlaySound(SoundEnum::FadingHum, 1);
    theClown->StopClownMove();
    co_await OverTime(1.5f, [=, this](float done) { light(Lerp(full, empty, done), empty); });
    darknessSprite->object->SetActive(false);
    windowGlow->object->SetActive(false);
    co_await NextFrame();
    StartRoutine("WaitToLights", WaitToLights());
  }
};

REGISTER_COMPONENT(Stage9DarkSwitch);

}  // namespace
