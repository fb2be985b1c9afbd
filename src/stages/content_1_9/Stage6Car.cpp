// A car that stands there since the time before the dinosaurs. It honks, rocks, and minds a taser.
#include "core/AudioController.h"
#include "core/SinRotateScript.h"
#include "core/TouchableObject.h"
#include "core/VNConst.h"
#include "progression/ObjectiveController.h"
#include "stages/framework/StageController.h"
#include "weapons/framework/WeaponEnums.h"
#include "weapons/framework/WeaponScript.h"

namespace {

// Two flags work apart from each other: canTouchCar is shared by honk and alarm, which both use
// the headlights, and canMoveCar belongs to the rocking. So the car can rock while it honks.
class Stage6Car : public Component {
 public:
  Ref<TouchableObject> carTouchObject;
  Ref<SceneObject> carHeadlights;
  Ref<SinRotateScript> carRotateScript, vinesRotateScript;
  std::shared_ptr<SoundClip> carHonkSound, carAlarm;
  Ref<SceneObject> carElectrocutedHitPS, carHitPosition;
  float alarmTime = 0.25f;  // between two blinks
  // Each blink switches the headlights over once, so an even count leaves them as they were: 20
  // blinks of 0.25 seconds are ten pairs in 5 seconds.
  int alarmCount = 20;
  int taserHitCount = 6;  // that set off the alarm
  TEMPLATE_FIELDS(Component, carTouchObject, carHeadlights, carRotateScript, vinesRotateScript, carHonkSound,
                  carAlarm, carElectrocutedHitPS, carHitPosition, alarmTime, alarmCount, taserHitCount)

  void OnFirstFrame() override {
    carTouchObject->WhenPressed(
        this, [this] { return canTouchCar; }, [this] { StartRoutine("Honk", Honk()); });
  }

  void OnTriggerEnter(Collider& other) override {
    // While the car is still rocking, a body part falls through to the weapon test instead.
    if (canMoveCar && other.object->tag == VNConst::TAG_BODY_PART) {
      StartRoutine("Rock", Rock());
      return;
    }
    const auto weapon = canTouchCar ? other.object->Get<WeaponScript>() : nullptr;
    // The count comes last, so only taser hits raise it, and none while the car honks or sounds
    // its alarm. By default the sixth hit gets past this line.
    if (!weapon || weapon->weaponID != WeaponID::Taser || ++taserHitCounter < taserHitCount) return;
    taserHitCounter = 0;
    ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objTaserCarAlarm, 1);
    StartRoutine("SoundAlarm", SoundAlarm());
  }

 private:
  // The lights go out for a second with the horn, and one honk in ten drops three coins.
  Routine Honk() {
    canTouchCar = false;
    AudioController::instance()->PlaySound(carHonkSound, 1);
    carHeadlights->SetActive(false);
    if (Random::Chance(0.1)) {
      StageController::instance()->DropCoins(3, Vec2(carHeadlights->Position()));
    }
    co_await Seconds(1);
    carHeadlights->SetActive(true);
    canTouchCar = true;
  }
  Routine Rock() {
    canMoveCar = false;
    carRotateScript->DoSinRotate();
    vinesRotateScript->DoSinRotate();
    co_await Seconds(3);
    canMoveCar = true;
  }
  Routine SoundAlarm() {
    canTouchCar = false;
    const auto alarm = AudioController::instance()->PlaySound(carAlarm, object, 1);
    // A looping sound doesn't end by itself, so it is stopped after the last blink, if it still
    // exists by then.
    alarm->loop = true;
    StageController::instance()->CreateManagedPS(carElectrocutedHitPS, carHitPosition->Position(), Roll(0));
    for (int blink = 0; blink < alarmCount; ++blink) {
      carHeadlights->SetActive(!carHeadlights->IsActive());
      co_await Seconds(alarmTime);
    }
    if (alarm) alarm->Stop();
    canTouchCar = true;
  }

  int taserHitCounter = 0;
  bool canTouchCar = true, canMoveCar = true;
};
REGISTER_COMPONENT(Stage6Car);

}  // namespace
