// A bat that hangs from its branch. Who wakes it makes it flutter about for a while.
#include "core/TouchableObject.h"

namespace {

class BatScript : public Component {
 public:
  // Shown only while it is awake, as the hanging sprite does without them.
  Ref<SceneObject> wingJointRight, wingJointLeft;
  Ref<SceneObject> flySpot;
  float wingAngle = 30, wingTime = 0.2f;
  Vec3 flyAngleRight{0, 0, -20}, flyAngleLeft{0, 0, 20};
  float flyToPointTime = 2, flyAroundTime = 6;
  float sinAmpX = 3, sinTimeX = 3, sinAmpY = 0.8f, sinTimeY = 1.3f;  // its swoops
  TEMPLATE_FIELDS(Component, wingJointRight, wingJointLeft, flySpot, wingAngle, wingTime, flyAngleRight,
                  flyAngleLeft, flyToPointTime, flyAroundTime, sinAmpX, sinTimeX, sinAmpY, sinTimeY)

  void OnFirstFrame() override {
    origin = object->LocalPosition();
    ShowWings(false);
    // isAwake stays set until the bat is back and hanging, so a press in mid-flight doesn't start
    // a second cycle.
    object->Get<TouchableObject>()->WhenPressed(
        this, [this] { return !isAwake; }, [this] { StartRoutine("PlayFlyCycle", PlayFlyCycle()); });
  }

  void OnFrame() override {
    if (!isFlying) return;
    currentSinPosX = Repeat(currentSinPosX + Clock::FrameTime() / sinTimeX, 1);
    currentSinPosY = Repeat(currentSinPosY + Clock::FrameTime() / sinTimeY, 1);
    const auto wave = [](float phase) { return std::sin(phase * 2 * PI); };
    // Placed from the two phases anew in each frame, with no step added to the last position, so
    // the swoops can't drift away from flySpot.
    object->SetPosition(flySpot->Position() + Vec3(sinAmpX * wave(currentSinPosX) * negSinX,
                                                   sinAmpY * wave(currentSinPosY) * negSinY, 0));
    // A sine rises in its first and last quarter. negSinX mirrors the path, so at phase 0.5 with
    // -1 the wave falls but the bat moves right.
    const bool isGoingUpWave = currentSinPosX < 0.25f || currentSinPosX > 0.75f;
    const bool heading = isGoingUpWave == (negSinX > 0);
    // Only a change of direction starts a tween; otherwise it would begin again in each frame.
    if (heading == goingRight) return;
    goingRight = heading;
    Tween::TurnTo(object, goingRight ? flyAngleRight : flyAngleLeft, {.duration = 0.3f});
  }

 private:
  // With the default times this takes 10 seconds: 2 to flySpot, 6 of swoops and 2 back to the
  // branch. The tweens own the position on both ways, and OnFrame owns it in between.
  Routine PlayFlyCycle() {
    isAwake = goingRight = true;
    // At phase 0 both sines are 0, so the swoops start at flySpot itself.
    currentSinPosX = currentSinPosY = 0;
    StartFlap();
    Tween::MoveTo(object, flySpot->LocalPosition(), {.duration = flyToPointTime});
    Tween::TurnTo(object, flyAngleRight, {.duration = 0.5f});
    co_await Seconds(flyToPointTime);
    negSinX = Random::Chance(0.5) ? -1.0f : 1.0f;
    negSinY = Random::Chance(0.5) ? -1.0f : 1.0f;
    isFlying = true;
    co_await Seconds(flyAroundTime);
    // Has to come before the way home, or OnFrame would keep pulling the bat back to flySpot.
    isFlying = false;
    Tween::MoveTo(object, origin, {.duration = flyToPointTime});
    Tween::TurnTo(object, flyAngleLeft, {.duration = 0.5f});
    co_await Seconds(flyToPointTime);
    StopFlap();
    isAwake = false;
  }
  void ShowWings(bool shown) {
    object->Get<Sprite>()->SetSprite(shown ? "Stage7BatBase" : "Stage7BatHang");
    for (const auto& wing : {wingJointLeft, wingJointRight}) {
      wing->SetActive(shown);
      wing->SetLocalRotation(Roll(0));
    }
  }
  void StartFlap() {
    ShowWings(true);
    StartRoutine("Flap", Flap());
  }
  void StopFlap() {
    // Stopped before the wings are reset, so that no further beat turns them again.
    StopRoutine("Flap");
    ShowWings(false);
    Tween::TurnTo(object, Vec3(0), {.duration = 0.1f});
  }
  Routine Flap() {
    for (double time = 0;; time += Clock::FrameTime()) {
      // The wings mirror each other. With the defaults a whole beat takes 0.4 seconds, and after
      // 0.1 the left one is at 30 degrees and the right one at -30.
      const float angle = wingAngle * static_cast<float>(std::sin(time * PI / wingTime));
      wingJointLeft->SetLocalRotation(Roll(angle));
      wingJointRight->SetLocalRotation(Roll(-angle));
      co_await NextFrame();
    }
  }

  Vec3 origin{0};
  // isAwake covers the whole cycle, isFlying only the swoops.
  bool isAwake = false, isFlying = false, goingRight = true;
  float currentSinPosX = 0, currentSinPosY = 0, negSinX = 1, negSinY = 1;
};
REGISTER_COMPONENT(BatScript);

}  // namespace
