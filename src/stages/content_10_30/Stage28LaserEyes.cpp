// The largest toy of the factory has an eye on the boss. Two, in fact, and they burn.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "weapons/framework/WeaponEnums.h"

namespace {

// Burns the boss's head with two beams at random intervals. StartShooting is an endless routine
// that waits, lights the red eyes for a second as a warning, shows the beams and schedules
// StopShooting. While shooting is set, OnAfterFrame aims at the head and deals a burn every
// deltaHitBoss seconds. shotTime has to stay below the shortest wait plus that second, or the stop
// of one shot would cut off the next.
class Stage28LaserEyes : public Component {
 public:
  Ref<SceneObject> laser1, laser2;  // the beams point along their own up
  Ref<SceneObject> redEyes;
  float multi = 1;  // a beam's length for each unit of distance
  Ref<SceneObject> hitPS;
  float minTimeBetweenShot = 10, maxTimeBetweenShot = 15;
  float shotTime = 5, deltaHitBoss = 1;
  TEMPLATE_FIELDS(Component, laser1, laser2, redEyes, multi, hitPS, minTimeBetweenShot, maxTimeBetweenShot,
                  shotTime, deltaHitBoss)

  void OnFirstFrame() override {
    laserImage1 = laser1->GetBelow<Sprite>(true);
    laserImage2 = laser2->GetBelow<Sprite>(true);
    StopShooting();
    StartRoutine("StartShooting", StartShooting());
  }
  void OnAfterFrame() override {  // or a shot that begins would show once where he was before
    const auto boss = shooting ? BossController::instance()->GetLocalBoss() : nullptr;
    if (!boss) return;
    // A finisher ends the shot early. The scheduled StopShooting still comes and finds everything
    // off already.
    if (boss->IsBossDoingFinisher()) return StopShooting();
    currentHitTime -= Clock::FrameTime();
    if (currentHitTime <= 0) {
      boss->AttackBoss(5, 3, WoundID::Burn, WeaponID::None, boss->head, BossActionStateID::Ouch);
      // Adding instead of setting carries the overshoot along: at -0.01 the next burn is due in
      // 0.99 seconds, so the rhythm doesn't drift with the frame rate.
      currentHitTime += deltaHitBoss;
    }
    Aim(boss->head->object->Position());
  }

 private:
  Routine StartShooting() {
    for (;;) {
      co_await Seconds(Random::Range(minTimeBetweenShot, maxTimeBetweenShot));
      AudioController::instance()->PlaySound(SoundEnum::EvilLaugh1, object, 0.1f);
      redEyes->SetActive(true);
      co_await Seconds(1);
      ShowBeams(true);
      // The first burn comes one full interval after the beams appear.
      currentHitTime = deltaHitBoss;
      CallLater(CALL(StopShooting), shotTime);
      // The old sound has to go before its handle is overwritten, or nothing could stop its loop
      // any more.
      EndLaserLoop();
      laserLoop = AudioController::instance()->PlaySound(SoundEnum::LaserLoop, object, 0.1f);
      laserLoop->loop = true;
    }
  }
  void StopShooting() {
    EndLaserLoop();
    ShowBeams(false);
    redEyes->SetActive(false);
  }
  void ShowBeams(bool shown) {
    shooting = shown;
    for (const auto& thing : {laser1, laser2, hitPS}) thing->SetActive(shown);
  }
  void EndLaserLoop() {
    if (laserLoop) World::Remove(laserLoop);
    laserLoop = nullptr;
  }
  void Aim(const Vec3& head) {
    constexpr float EYES_TO_BEAM = 6.4f, BEFORE_HEAD = 1.1f;
    const Vec2 way(head - (laser1->Position() + laser2->Position()) / 2.0f);
    const Vec3 flat(way, 0);
    // Both beams get the same turn, taken from the middle between them, so they run parallel.
    for (const auto& laser : {laser1, laser2}) laser->SetRotation(PlaneTurn(flat));
    for (const auto& image : {laserImage1, laserImage2}) {
      // At a distance of 10 with multi at 1 the scale is 3.6.
      image->scale.y = glm::length(flat) * multi - EYES_TO_BEAM;
    }
    // The sparks sit 1.1 units short of the head on the beam's side, and slightly off it in depth.
    hitPS->SetPosition(head - Normalized(flat) * BEFORE_HEAD - Vec3(0, 0, 0.1f));
  }

  Ref<Sprite> laserImage1, laserImage2;
  bool shooting = false;
  float currentHitTime = 0;  // until the next burn
  Ref<SoundSource> laserLoop;
};
REGISTER_COMPONENT(Stage28LaserEyes);

class Stage28Gear : public Component {
 public:
  // Turns about +z run counterclockwise, hence the negative axis for clockwise.
  bool spinClockwise = true;
  float fullSpinTime = 2;
  TEMPLATE_FIELDS(Component, spinClockwise, fullSpinTime)

  void OnFirstFrame() override { Tween::Spin(object, {0, 0, spinClockwise ? -1 : 1}, 360, fullSpinTime); }
};
REGISTER_COMPONENT(Stage28Gear);

}  // namespace
