// Space behind the laboratory's windows: debris that drifts by, and a meteor shower that cracks the panes.
#include "core/AudioController.h"
#include "core/MainCameraScript.h"
#include "core/VNTool.h"
#include "stages/framework/StageFeatureScript.h"

namespace {

float Either(float value) {
  return Random::Chance(0.5) ? value : -value;
}

// One rock that grows out of the middle of its parent towards a random point on the pane, strikes,
// and leaves a crack that fades. OnFrame drives the flight until Strike sets exploded; from then
// on FadeCrack owns the object and destroys it.
class MeteorAttackScript : public Component {
 public:
  Ref<SceneObject> explode, ScreenCrack;
  Ref<Sprite> meteorSprite;
  Vec2 minDestination{-6.75f, -1.5f}, maxDestination{6.75f, 0.82f};  // on the stage
  TEMPLATE_FIELDS(Component, explode, ScreenCrack, meteorSprite, minDestination, maxDestination)

  void OnFirstFrame() override {
    ScreenCrack->SetActive(false);
    destination = {Random::Range(minDestination.x, maxDestination.x),
                   Random::Range(minDestination.y, maxDestination.y)};
    object->SetLocalRotation(Roll(Either(static_cast<float>(Random::Range(40, 130)))));
    // Shrinks it to nothing at the starting point, so that it isn't seen at full size before the
    // flight begins.
    Fly(0);
  }
  void OnFrame() override {
    if (exploded) return;
    // The cube makes it slow at first and fast at the end. It arrives when the cube of the time
    // reaches totalTime, so a value of 2 means about 1.26 seconds and 4 about 1.59, not 2 and 4.
    const float way = std::min(meteorTime * meteorTime * meteorTime / totalTime, 1.0f);
    meteorTime += Clock::FrameTime();
    Fly(way);
    if (way >= 1) Strike();
  }

 private:
  void Fly(float way) {
    object->SetLocalPosition(Vec3(destination * way, 0));
    object->SetLocalScale(Vec3(Vec2(way * rockScale), 1));
    // Turned by a fixed step at each call, so the spin follows the frame rate, unlike the flight.
    meteorSprite->object->SetLocalRotation(meteorSprite->object->LocalRotation() * Roll(rockSpin));
  }
  void Strike() {
    exploded = true;
    // The rock is only made invisible. The object has to live on for another five seconds, because
    // it runs the routine that fades the crack.
    meteorSprite->color.a = 0;
    MainCameraScript::instance()->shakeCamera(0.5f, 0.03f);
    World::Copy(explode, object->Position());
    ScreenCrack->SetActive(true);
    StartRoutine("FadeCrack", FadeCrack());
  }
  Routine FadeCrack() {
    co_await Seconds(1);
    VNTool::FadeTo(ScreenCrack, 0, 4);
    co_await Seconds(4);
    World::Destroy(object);
  }

  Vec2 destination{0};
  float meteorTime = 0, totalTime = Random::Range(2.0f, 4.0f);
  float rockScale = Random::Range(2.8f, 3.3f), rockSpin = static_cast<float>(Random::Range(-10, 10));
  bool exploded = false;
};
REGISTER_COMPONENT(MeteorAttackScript);

class MeteorScript : public StageFeatureScript {
 public:
  Ref<SceneObject> meteorPrefab, alarm;
  Ref<Sprite> AlienHeadLeft, AlienHeadRight;
  float minTimeBetween = 60, maxTimeBetween = 120;
  float minTimeBetweenMeteorHits = 0.5f, maxTimeBetweenMeteorHits = 2;
  int maxMeteors = 5;
  float alarmCycleTime = 2;
  TEMPLATE_FIELDS(StageFeatureScript, meteorPrefab, alarm, AlienHeadLeft, AlienHeadRight, minTimeBetween,
                  maxTimeBetween, minTimeBetweenMeteorHits, maxTimeBetweenMeteorHits, maxMeteors,
                  alarmCycleTime)

  void OnCreate() override {
    StageFeatureScript::OnCreate();
    currentTime = Random::Range(minTimeBetween, maxTimeBetween);
  }
  void OnFirstFrame() override { VNTool::FadeTo(alarm, 0, 0); }
  void OnFeatureUnlocked() override {
    StageFeatureScript::OnFeatureUnlocked();
    // Brings on a shower a quarter of a second after unlocking. If one is running already, this
    // value is overwritten when it ends.
    currentTime = 0.25f;
  }
  void OnFrame() override {
    currentTime -= Clock::FrameTime();
    // The time goes on falling below zero during a shower, so the flag is what keeps a second one
    // from starting.
    if (currentTime > 0 || meteorShowerActive) return;
    meteorShowerActive = true;
    StartRoutine("MeteorShower", MeteorShower());
  }

 private:
  void LookUp(bool awake) {
    for (const auto& head : {AlienHeadLeft, AlienHeadRight}) {
      head->SetSprite(awake ? "Stage18_AHeadEye" : "Stage18_AHead");
    }
  }
  Routine MeteorShower() {
    const auto audio = AudioController::instance();
    audio->PlaySound(SoundEnum::Earthquake2, 1);
    audio->PlaySound(SoundEnum::Alarm0, 1);
    StartRoutine("RedLight", RedLight());
    LookUp(true);
    // Despite its name, maxMeteors is the exact number that fall.
    for (int meteor = 0; meteor < maxMeteors; ++meteor) {
      audio->PlaySound(SoundEnum::glassCrack, 1);
      World::Copy(meteorPrefab, object);
      co_await Seconds(Random::Range(minTimeBetweenMeteorHits, maxTimeBetweenMeteorHits));
    }
    // With the default gaps the last rock has at least 2.5 seconds from its start, more than the
    // 1.59 it can need, so it strikes before the alarm ends.
    co_await Seconds(2);
    StopRoutine("RedLight");
    LookUp(false);
    // The red light may have been stopped at any brightness, so it is faded out from there.
    VNTool::FadeTo(alarm, 0, alarmCycleTime / 2);
    // Counted from the end of this shower, not from its beginning.
    currentTime = Random::Range(minTimeBetween, maxTimeBetween);
    meteorShowerActive = false;
  }
  Routine RedLight() {
    // Swings between 0.4 and 0, half a cycle each way, until MeteorShower stops it.
    for (float opacity = 0.4f;; opacity = 0.4f - opacity) {
      VNTool::FadeTo(alarm, opacity, alarmCycleTime / 2);
      co_await Seconds(alarmCycleTime / 2);
    }
  }

  float currentTime = 0;  // until the next shower
  bool meteorShowerActive = false;
};
REGISTER_COMPONENT(MeteorScript);

class DebrisScript : public Component {
 public:
  Ref<SceneObject> rock;
  TEMPLATE_FIELDS(Component, rock)

  void OnFirstFrame() override {
    rock->SetActive(false);
    StartRoutine("Drift", Drift());
  }

 private:
  // Out of the depth, again and again, each time another way.
  Routine Drift() {
    co_await Seconds(Random::Range(2.0f, 4.0f));
    rock->SetActive(true);
    for (;;) {
      const float distance = Random::Range(10.0f, 20.0f), scale = Random::Range(0.02f, 0.5f);
      const float spin = static_cast<float>(Random::Range(-10, 10));
      // The rock itself moves along its local y axis; this roll of the object is what gives each
      // flight another direction.
      object->SetLocalRotation(Roll(Either(static_cast<float>(Random::Range(40, 130)))));
      // Lasts between about 3.8 and 4.8 seconds. Distance and size both grow with the cube of the
      // time, so the rock seems to come nearer. At most, with distance 20 and scale 0.5, it ends
      // at size 2.5.
      co_await OverTime(std::cbrt(Random::Range(2.0f, 4.0f)) * 3, [=, this](float done) {
        const float way = done * done * done * distance;
        rock->SetLocalPosition({0, way, 0});
        rock->SetLocalScale(Vec3(Vec2(way * scale / 4), 1));
        rock->SetLocalRotation(rock->LocalRotation() * Roll(spin));
      });
    }
  }
};
REGISTER_COMPONENT(DebrisScript);

}  // namespace
