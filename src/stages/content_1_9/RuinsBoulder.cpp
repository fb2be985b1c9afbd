// A trap of the ruins: who presses the glowing button lets a boulder bounce across the stage.
#include "core/AudioController.h"
#include "core/MainCameraScript.h"
#include "core/TouchableObject.h"
#include "stages/framework/StageHit.h"

namespace {

// Goes round in a circle: the button glows after a wait, a press sends the boulder down its path,
// and the end of the path starts the next wait. canPress is true only while the button glows.
class RuinsBoulderScript : public Component {
 public:
  Ref<TouchableObject> buttonTouchObject;
  Ref<SceneObject> button, buttonPressed, buttonGlow;
  Ref<SceneObject> boulder;
  std::vector<Ref<SceneObject>> boulderPos;  // its path
  // Counted like boulderPos. The first entry is not read, because the boulder is put at its first
  // place without moving there.
  std::vector<float> boulderMoveTimes;       // to each of them
  StageHit hit{.damage = 10};
  float shakeIntensity = 0.75f, shakeDecay = 0.5f;
  TEMPLATE_FIELDS(Component, buttonTouchObject, button, buttonPressed, buttonGlow, boulder, boulderPos,
                  boulderMoveTimes, hit, shakeIntensity, shakeDecay)

  void OnFirstFrame() override {
    ShowButton(false);
    boulder->SetActive(false);
    // The press is let through only while canPress is set, so the button does nothing while it is
    // dark or the boulder rolls.
    buttonTouchObject->WhenPressed(
        this, [this] { return canPress; }, [this] { Press(); });
    StartRoutine("ActivateButtonDelayed", ActivateButtonDelayed());
  }

  void AttackBoss(const Ref<BodyPart>& bossBodyPart) {
    if (!canAttack) return;
    hit.Land(bossBodyPart);
    StageHit::Push(bossBodyPart, {0, 1000, 0});
    AudioController::instance()->PlaySound(SoundEnum::Impact11, 1);
    // One hit for each roll; MoveBoulder sets it again.
    canAttack = false;
  }

 private:
  void ShowButton(bool pressed) {
    button->SetActive(!pressed);
    buttonPressed->SetActive(pressed);
    buttonGlow->SetActive(false);
  }
  Routine ActivateButtonDelayed() {
    co_await Seconds(static_cast<float>(Random::Range(5, 10)));
    buttonGlow->SetActive(true);
    canPress = true;
  }
  void Press() {
    canPress = false;
    ShowButton(true);
    StartRoutine("MoveBoulder", MoveBoulder());
  }
  Routine MoveBoulder() {
    const auto audio = AudioController::instance();
    const auto camera = MainCameraScript::instance();
    canAttack = true;
    // The path needs at least one place, as at() throws on an empty list.
    boulder->SetPosition(boulderPos.at(0)->Position());
    boulder->SetActive(true);
    const auto rolling = audio->PlaySound(SoundEnum::soundStage5BoulderRolling, object, 1);
    // A looping sound does not end by itself, so it is kept in order to be stopped after the last
    // leg.
    rolling->loop = true;
    // The shorter list decides how far it goes, so a place without a time is left out.
    for (size_t i = 1; i < std::min(boulderPos.size(), boulderMoveTimes.size()); ++i) {
      // This runs before the leg to place i, when the boulder has just reached place i - 1. With
      // places 0 to 4 it lands with a crash at 1 and 3, so the odd places should be the ones on
      // the ground.
      if (i % 2 == 0) {
        audio->PlaySound(SoundEnum::Impact4, 1);
        camera->shakeCamera(shakeIntensity, shakeDecay);
      }
      Tween::MoveTo(boulder, boulderPos[i]->LocalPosition(), {.duration = boulderMoveTimes[i]});
      // The tween runs on its own, so the routine waits for the same time before it begins the
      // next leg.
      co_await Seconds(boulderMoveTimes[i]);
    }
    if (rolling) rolling->Stop();
    ShowButton(false);
    boulder->SetActive(false);
    StartRoutine("ActivateButtonDelayed", ActivateButtonDelayed());
  }

  bool canPress = false, canAttack = false;
};
REGISTER_COMPONENT(RuinsBoulderScript);

// Passes touches on to the trap, which decides whether the boulder may still hurt.
class RuinsBoulderRockScript : public Component {
 public:
  Ref<RuinsBoulderScript> ruinsBoulderScript;
  TEMPLATE_FIELDS(Component, ruinsBoulderScript)

  void OnTriggerEnter(Collider& other) override {
    if (const auto part = StageHit::PartOf(other)) ruinsBoulderScript->AttackBoss(part);
  }
};
REGISTER_COMPONENT(RuinsBoulderRockScript);

}  // namespace
