// The toilet of the camping site. While it is vacant, who knocks often enough gets an answer.
#include "core/AudioController.h"
#include "core/MainCameraScript.h"
#include "core/TouchableObject.h"
#include "stages/framework/StageFeatureScript.h"

namespace {

// Counts presses on a door and answers the last one needed with a fountain, a sound and splatter
// on the screen. The door alternates between vacant, when it takes touches, and occupied, when
// OnFrame counts down a random time. The answer runs as a routine that starts the occupied time at
// its beginning and resets the knocks at its end.
class ToiletScript : public StageFeatureScript {
 public:
  int knockCount = 3;
  Ref<SceneObject> knockPS;
  Ref<SceneObject> door;
  std::vector<Ref<SceneObject>> poopPrefab;  // for the screen
  Ref<ParticleSystem> poopFountain;
  Ref<BoxCollider> doorCollider;
  Ref<Sprite> doorSign;
  float minTimeBetween = 8, maxTimeBetween = 20;  // that it is occupied
  TEMPLATE_FIELDS(StageFeatureScript, knockCount, knockPS, door, poopPrefab, poopFountain, doorCollider,
                  doorSign, minTimeBetween, maxTimeBetween)

  void OnFeatureUnlocked() override {
    StageFeatureScript::OnFeatureUnlocked();
    CanKnock(true);
  }
  void OnFirstFrame() override {
    if (poopFountain) poopFountain->Stop();
    // If the unlocking came before the first frame, the door is already vacant and stays so.
    // Otherwise this sets the sign and draws the first waiting time.
    if (!canKnock) CanKnock(false);
    if (const auto toucher = object->Get<TouchableObject>()) {
      toucher->touchEventDelegate.Subscribe(this, &ToiletScript::Touched);
    }
  }
  void OnFrame() override {
    if (canKnock) return;
    currentTimeBetween -= Clock::FrameTime();
    if (currentTimeBetween < 0) CanKnock(true);
  }

 private:
  static constexpr int SPLATS = 5;

  // Flag, collider and sign change together here. Each call with false draws a new waiting time.
  void CanKnock(bool iCanKnock) {
    canKnock = iCanKnock;
    doorCollider->SetEnabled(canKnock);
    doorSign->SetSprite(canKnock ? "Stage4_ToiletDoorVac" : "Stage4_ToiletDoorOcc");
    if (!canKnock) currentTimeBetween = Random::Range(minTimeBetween, maxTimeBetween);
  }

  void Touched(int, TouchType iTouchType, Vec3 iPosition) {
    // The door is tested apart from the vacancy: the answer takes about 2.5 seconds, and a shorter
    // minTimeBetween would turn the sign before the door is back.
    if (iTouchType != TouchType::Began || !canKnock || !doorClosed) return;
    ++currentKnockCount;
    if (knockPS) World::Copy(knockPS, iPosition);
    // With a knockCount of 3, the first two knocks only sound and the third opens.
    if (currentKnockCount < knockCount) {
      AudioController::instance()->PlaySound(SoundEnum::Impact8, 1);
      return;
    }
    doorClosed = false;
    CanKnock(false);
    StartRoutine("PlayToilet", PlayToilet());
  }

  Routine PlayToilet() {
    co_await Seconds(0.25f);
    door->SetActive(false);
    if (poopFountain) poopFountain->Play();
    AudioController::instance()->PlaySound(SoundEnum::soundStage4FeatureToilet, 1);
    co_await Seconds(0.25f);
    const auto camera = MainCameraScript::instance();
    for (int splat = 0; splat < SPLATS; ++splat) {
      camera->AddSplatterOnScreen(Random::Pick(poopPrefab), 1, 3, Vec2(0), 5, false);
      co_await Seconds(0.2f);
    }
    if (poopFountain) poopFountain->Stop();
    co_await Seconds(1);
    door->SetActive(true);
    // The count starts again only now, with the door back in place.
    currentKnockCount = 0;
    doorClosed = true;
  }

  bool canKnock = false, doorClosed = true;
  int currentKnockCount = 0;
  float currentTimeBetween = 0;  // until it is vacant
};
REGISTER_COMPONENT(ToiletScript);

}  // namespace
