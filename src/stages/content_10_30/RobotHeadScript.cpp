// A robot's head that lets off steam and turns to the other side, again and again.
#include "core/AudioController.h"

namespace {

class RobotHeadScript : public Component {
 public:
  Ref<ParticleSystem> steamLeft, steamRight;
  TEMPLATE_FIELDS(Component, steamLeft, steamRight)

  void OnFirstFrame() override {
    SetSteam(false);
    StartRoutine("RotateRobotHead", RotateRobotHead());
  }

 private:
  void SetSteam(bool on) {
    for (const auto& steam : {steamLeft, steamRight}) on ? steam->Play() : steam->Stop();
  }
  Routine RotateRobotHead() {
    // The turns are relative, so the head swings between its first position and 40 degrees from
    // it.
    for (float angle = 40;; angle = -angle) {
      co_await Seconds(3);
      SetSteam(true);
      const auto hiss = AudioController::instance()->PlaySound(SoundEnum::SteamLoop, object, 0.3f);
      // A looping sound doesn't end by itself, so it is stopped at the end of the round.
      hiss->loop = true;
      co_await Seconds(0.3f);
      Tween::TurnBy(object, {0, 0, angle}, {.duration = 4, .easing = Easing::BounceInOut});
      co_await Seconds(0.1f);
      AudioController::instance()->PlaySound(SoundEnum::RobotMove, object, 0.5f);
      // Together with the 0.1 before it this makes the four seconds of the turn, so steam and hiss
      // stop just as the head comes to rest. A whole round takes 7.3 seconds.
      co_await Seconds(3.9f);
      SetSteam(false);
      if (hiss) hiss->Stop();
    }
  }
};
REGISTER_COMPONENT(RobotHeadScript);

}  // namespace
