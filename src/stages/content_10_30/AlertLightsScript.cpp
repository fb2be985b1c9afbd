// An alarm every half minute: the base shakes, dust falls, lights blink, and the boss loses his head.
#include "boss/BossController.h"
#include "boss_behaviour/BossActionMachine.h"
#include "core/AudioController.h"
#include "core/GameModel.h"
#include "core/MainCameraScript.h"
#include "stages/framework/StageFeatureScript.h"

namespace {

// Two routines work together: SetOffAlarm keeps the time of the whole cycle, and BlinkLights runs
// beside it until it is stopped by name.
class AlertLightsScript : public StageFeatureScript {
 public:
  Ref<SceneObject> tubeLights, accentLights, tint;
  Ref<ParticleSystem> dustRoofPS;
  Ref<SceneObject> regularDustPos, iPadDustPos;
  TEMPLATE_FIELDS(StageFeatureScript, tubeLights, accentLights, tint, dustRoofPS, regularDustPos, iPadDustPos)

  void OnFirstFrame() override {
    ShowLights(false);
    tint->SetActive(false);
    dustRoofPS->object->SetPosition((GameModel::IsIPad() ? iPadDustPos : regularDustPos)->Position());
    dustRoofPS->Stop();
    StartRoutine("SetOffAlarm", SetOffAlarm(10));
  }
  // Replaces the running cycle and skips the first silence. Later rounds wait 10 seconds again,
  // because the loop resets quietTime.
  void ShowOff() override { RestartRoutine("SetOffAlarm", SetOffAlarm(0)); }

 private:
  void ShowLights(bool shown) {
    tubeLights->SetActive(shown);
    accentLights->SetActive(shown);
  }
  Routine SetOffAlarm(float quietTime) {
    // A round lasts 10 + 1 + 12 + 8 = 31 seconds, and the lights blink during the last 21.
    for (;; quietTime = 10) {
      if (quietTime > 0) co_await Seconds(quietTime);
      AudioController::instance()->PlaySound(SoundEnum::Earthquake, object, 1.5f);
      tint->SetActive(true);
      dustRoofPS->Play();
      RestartRoutine("BlinkLights", BlinkLights());
      MainCameraScript::instance()->shakeCamera(0.3f, 0.0005f);
      co_await Seconds(1);
      // Without a local boss the alarm goes on alone.
      if (const auto boss = BossController::instance()->GetLocalBoss(); boss && boss->bossActionMachine) {
        boss->bossActionMachine->PlayState(BossActionStateID::RunAroundScreen);
      }
      co_await Seconds(12);
      dustRoofPS->Stop();
      co_await Seconds(8);
      tint->SetActive(false);
      // Blinks take 4 seconds, so the one begun at 20 is cut off at 21 while lit. That is why the
      // sound and the lights have to be ended by hand.
      StopRoutine("BlinkLights");
      if (currentAlarm) currentAlarm->Stop();
      ShowLights(false);
    }
  }
  Routine BlinkLights() {
    for (;;) {
      ShowLights(true);
      currentAlarm = AudioController::instance()->PlaySound(SoundEnum::Alarm0, object, 0.3f);
      co_await Seconds(3);
      ShowLights(false);
      co_await Seconds(1);
    }
  }

  Ref<SoundSource> currentAlarm;
};
REGISTER_COMPONENT(AlertLightsScript);

}  // namespace
