// The big wheel of the fun fair. Who touches it makes it spin so wildly that people fall out.
#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/TouchableObject.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageWeapons.h"
#include "weapons/framework/WeaponScript.h"

namespace {

// Turns a wheel steadily and, when it is pressed, spins it fast for a few seconds while people are
// thrown down from the top of the view. The press starts SpeedUp, which switches wheel, pictures
// and carts together through SetFast and starts ThrowPeople beside it. The thrown people are stage
// weapons, and the weapon script here adds a sound to each of their attacks that counts. A
// cool-down, measured from the last accepted press, holds back the next spin.
class Stage20FallingManScript : public WeaponScript {
 public:
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    // The base class decides whether the attack counts. A refused one makes no sound, and the
    // caller gets the same answer.
    if (!WeaponScript::AttackBoss(bodyPart, position)) return false;
    AudioController::instance()->PlaySound({SoundEnum::Impact8, SoundEnum::Impact11, SoundEnum::Impact20}, 1);
    return true;
  }
};
REGISTER_COMPONENT(Stage20FallingManScript);

// Hangs upright while the wheel turns slowly.
class Stage20FerrisWheelCart : public Component {
 public:
  float cartRotation = 0;  // its place on the wheel, in degrees
  TEMPLATE_FIELDS(Component, cartRotation)

  void GoFast() {
    isGoingFast = true;
    // Set once as a local rotation, after which OnAfterFrame leaves it alone, so the cart is
    // carried round stiffly. A cart at 90 degrees gets 270.
    object->SetLocalRotation(Roll(cartRotation + 180));
  }
  void GoSlow() { isGoingFast = false; }
  void OnAfterFrame() override {
    // Done after the frame's updates, because the wheel turns in OnFrame and would otherwise leave
    // the cart tilted by that step.
    if (!isGoingFast) object->SetRotation(Roll(0));
  }

 private:
  bool isGoingFast = false;
};
REGISTER_COMPONENT(Stage20FerrisWheelCart);

class Stage20FerrisWheel : public Component {
 public:
  Ref<SceneObject> wheelSprite, wheelSpriteBlur;
  Ref<ParticleSystem> peopleFlyingPS;
  std::vector<Ref<Stage20FerrisWheelCart>> ferrisWheelCarts;
  Ref<TouchableObject> ferrisWheelTouchObject;
  float ferrisWheelTouchCoolDown = 60;
  Ref<SceneObject> personWeaponPrefab;
  float launchForce = 10000;
  float rotateNormalTime = 10, rotateFastTime = 0.1f;  // seconds a turn
  TEMPLATE_FIELDS(Component, wheelSprite, wheelSpriteBlur, peopleFlyingPS, ferrisWheelCarts,
                  ferrisWheelTouchObject, ferrisWheelTouchCoolDown, personWeaponPrefab, launchForce,
                  rotateNormalTime, rotateFastTime)

  void OnFirstFrame() override {
    const auto canSpin = [this] { return Clock::Time() - lastTouchTime > ferrisWheelTouchCoolDown; };
    ferrisWheelTouchObject->WhenPressed(this, canSpin, [this] {
      lastTouchTime = Clock::Time();
      StartRoutine("SpeedUp", SpeedUp());
    });
    // Lets the first press work almost from the start: at 0.1 seconds the difference is 0.1 + 60,
    // which is more than 60.
    lastTouchTime = -ferrisWheelTouchCoolDown;
    SetFast(false);
  }
  void OnFrame() override {
    // The turn is kept as a fraction from 0 to 1, so a change of speed goes on from the same
    // angle. A frame of 0.02 seconds adds 0.002 of a turn when slow (0.72 degrees) and 0.2 when
    // fast (72 degrees).
    turn = Repeat(turn + Clock::FrameTime() / (isGoingFast ? rotateFastTime : rotateNormalTime), 1);
    object->SetRotation(Roll(-turn * 360));
  }

 private:
  // The flag, the two pictures and the carts must change together, so every change of speed goes
  // through here.
  void SetFast(bool fast) {
    isGoingFast = fast;
    wheelSprite->SetActive(!fast);
    wheelSpriteBlur->SetActive(fast);
    for (const auto& cart : ferrisWheelCarts) fast ? cart->GoFast() : cart->GoSlow();
  }
  Routine SpeedUp() {
    SetFast(true);
    AudioController::instance()->PlaySound(SoundEnum::soundScreams, 1);
    AudioController::instance()->PlaySound(SoundEnum::FerrisWheel, 1);
    // Started and not awaited, so the 5.5 seconds below count from the start of the spin and not
    // from the last person thrown.
    StartRoutine("ThrowPeople", ThrowPeople());
    co_await Seconds(5.5f);
    SetFast(false);
    peopleFlyingPS->Stop();
  }
  Routine ThrowPeople() {
    co_await Seconds(1.5f);
    peopleFlyingPS->Play();
    co_await Seconds(1);
    // The upper right corner of the view. The left edge is taken as -corner.x, which fits a camera
    // centred on x = 0.
    const Vec3 corner = GameController::instance()->mainCamera->ViewToWorld({1, 1, 0});
    for (int people = Random::Range(3, 5); people > 0; --people) {
      const auto person =
          StageWeapons::Make(personWeaponPrefab, {Random::Range(-corner.x, corner.x), corner.y, -0.5f});
      // Make may give nothing; that person is skipped, but still counts and still takes his pause.
      if (person) {
        PlaySwing();
        person->object->Get<Rigidbody>()->AddForce({0, -launchForce, 0});
      }
      co_await Seconds(Random::Range(0.6f, 0.8f));
    }
  }
  static void PlaySwing() {
    AudioController::instance()->PlaySound({SoundEnum::Swing1, SoundEnum::Swing2, SoundEnum::Swing3,
                                            SoundEnum::Swing4, SoundEnum::Swing5, SoundEnum::Swing6},
                                           1);
  }

  bool isGoingFast = false;
  float turn = 0;
  double lastTouchTime = 0;
};
REGISTER_COMPONENT(Stage20FerrisWheel);

// Adds nothing to its base; it gives this stage a component name of its own.
class Stage20Feature : public StageFeatureScript {};
REGISTER_COMPONENT(Stage20Feature);

}  // namespace
