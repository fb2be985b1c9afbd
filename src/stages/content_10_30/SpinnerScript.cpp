// The casino's wheel of fortune, and a dice that turns.
#include "core/AudioController.h"
#include "core/LWFSprite.h"
#include "core/TouchableObject.h"
#include "stages/framework/StageController.h"

namespace {

// Runs in rounds: after a random wait the rim turns and the lights flicker to show that it can be
// pressed, a press spins the wheel for five seconds, and StopAndPrize pays and starts the next
// wait.
class SpinnerScript : public Component {
 public:
  float minTimeBetween = 10, maxTimeBetween = 20;
  Ref<SceneObject> outterSpinner;
  int highPrize = 50, medPrize = 10, lowPrize = 3;
  float highPrizeChance = 0.05f, medPrizeChance = 0.45f;
  float outterDegree = 10, outterTravelTime = 1;
  std::vector<Ref<SceneObject>> lights;
  float blinkTime = 0.25f;
  Ref<LWFSprite> spinnerLWF;
  TEMPLATE_FIELDS(Component, minTimeBetween, maxTimeBetween, outterSpinner, highPrize, medPrize, lowPrize,
                  highPrizeChance, medPrizeChance, outterDegree, outterTravelTime, lights, blinkTime,
                  spinnerLWF)

  void OnFirstFrame() override {
    object->Get<TouchableObject>()->WhenPressed(
        this, [this] { return canSpin; }, [this] { Spin(); });
    spinnerLWF->animationCompleteDelegate.Subscribe(this, [this](const std::string& clip) {
      // Start and Spin complete without effect here; only the end of the stopping clip brings the
      // wheel to rest on its first frame.
      if (clip == "End") StandStill();
    });
    StandStill();
    WaitForNextGame();
  }

 private:
  void StandStill() {
    spinnerLWF->SetAnimationFrame(0);
    spinnerLWF->Stop();
  }
  void WaitForNextGame() { CallLater(CALL(StartCanSpin), Random::Range(minTimeBetween, maxTimeBetween)); }
  void StartCanSpin() {
    canSpin = true;
    // Each turn lasts exactly as long as the interval, so the pieces join into one steady motion,
    // by default 10 degrees a second.
    CallRepeatedly(CALL(RotateOutter), 0, outterTravelTime);
    CallRepeatedly(CALL(BlinkLights), 0, blinkTime);
  }
  void RotateOutter() { Tween::TurnBy(outterSpinner, {0, 0, outterDegree}, {.duration = outterTravelTime}); }
  void BlinkLights() {
    // Each light is drawn for itself, so they flicker without a pattern.
    for (const auto& light : lights) light->SetActive(Random::Chance(0.5));
  }
  void Spin() {
    // Refuses further presses until StartCanSpin. The rim and the lights go on through the spin,
    // as they are cancelled only in StopAndPrize.
    canSpin = false;
    spinnerLWF->PlayAnimation("Start", LWFAnimationClipType::PlayOnce, 0);
    spinnerLWF->QueueAnimation("Spin", LWFAnimationClipType::Loop, 0);
    AudioController::instance()->PlaySound(SoundEnum::soundStage17Spinner, 1);
    CallLater(CALL(StopAndPrize), 5);
  }
  void StopAndPrize() {
    spinnerLWF->PlayAnimation("End", LWFAnimationClipType::PlayOnce, 0);
    // Both series must end here, since StartCanSpin adds new ones each round and they would pile
    // up.
    CancelCalls("RotateOutter");
    CancelCalls("BlinkLights");
    const double luck = Random::Fraction();
    // The chances are stacked on one draw: below 0.05 pays 50, below 0.5 pays 10, and the rest
    // pays 3. That is 2.5 + 4.5 + 1.5 = 8.5 coins a spin on average. The prize does not depend on
    // how the picture stops.
    const int prize = luck < highPrizeChance                    ? highPrize
                      : luck < highPrizeChance + medPrizeChance ? medPrize
                                                                : lowPrize;
    StageController::instance()->DropCoins(prize, Vec2(spinnerLWF->object->Position()));
    WaitForNextGame();
  }

  bool canSpin = false;
};
REGISTER_COMPONENT(SpinnerScript);

class DiceScript : public Component {
 public:
  float degree = 10, travelTime = 1;
  TEMPLATE_FIELDS(Component, degree, travelTime)

  void OnFrame() override {
    // Scaled by the frame time, so the speed does not depend on the frame rate: the defaults give
    // 10 degrees a second, a full turn in 36 seconds.
    object->SetLocalRotation(object->LocalRotation() *
                             FromEuler({0, degree / travelTime * Clock::FrameTime(), 0}));
  }
};
REGISTER_COMPONENT(DiceScript);

}  // namespace
