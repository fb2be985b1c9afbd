// What makes a stage feel alive: lights that change, flicker and climb, and things that pulse, sway, float
// and drift.
#include "platform/Platform.h"

namespace {

// Lights up one thing after another.
class LightsScript : public Component {
 public:
  std::vector<Ref<SceneObject>> lights;
  float deltaTime = 1;
  TEMPLATE_FIELDS(Component, lights, deltaTime)

  void OnFirstFrame() override { CallRepeatedly(CALL(SwitchLight), 0, deltaTime); }

 private:
  void SwitchLight() {
    // The first call has nothing to switch off. Random::Pick may return the light that is already
    // lit; it then goes off and on within one call and stays lit for another deltaTime.
    if (currentLight) currentLight->SetActive(false);
    currentLight = Random::Pick(lights);
    currentLight->SetActive(true);
  }

  Ref<SceneObject> currentLight;
};
REGISTER_COMPONENT(LightsScript);

class LightsFlickerScript : public Component {
 public:
  // sparkPosition is read only when sparkPS is set, so the two have to be filled in together.
  Ref<SceneObject> sparkPosition, sparkPS;  // none: it does not spark
  float waitTimeMin = 0.2f, waitTimeMax = 10, flickerTimeMin = 0.25f, flickerTimeMax = 0.5f;
  TEMPLATE_FIELDS(Component, sparkPosition, sparkPS, waitTimeMin, waitTimeMax, flickerTimeMin, flickerTimeMax)

  void OnFirstFrame() override { StartRoutine("FlickerRandomly", FlickerRandomly()); }

 private:
  Routine FlickerRandomly() {
    const auto light = object->Get<Renderer>();
    for (;;) {
      co_await Seconds(Random::Range(waitTimeMin, waitTimeMax));
      // Only the renderer is hidden; the object itself stays active through the dark spell.
      light->visible = false;
      co_await Seconds(Random::Range(flickerTimeMin, flickerTimeMax));
      // The spark appears when the dark spell ends, just before the light comes back, and not when
      // it goes out.
      if (sparkPS) World::Copy(sparkPS, sparkPosition->Position());
      light->visible = true;
    }
  }
};
REGISTER_COMPONENT(LightsFlickerScript);

// Climbs and sinks in steps, and dwells longer on some of them.
class GlowLightScript : public Component {
 public:
  float cycleTime = 2, stepSize = 0.29f;
  int numOfSteps = 12;
  TEMPLATE_FIELDS(Component, cycleTime, stepSize, numOfSteps)

  void OnFirstFrame() override {
    currentStep = Random::Range(1, numOfSteps);
    // Step 1 is the height at which the object was placed, so starting at step 4 lifts it by three
    // stepSize.
    object->Move({0, stepSize * static_cast<float>(currentStep - 1), 0});
    goingUp = Random::Chance(0.5);
    currentTime = Dwell();
  }
  void OnFrame() override {
    // The move comes in the frame after the timer has run out, and the overshoot is dropped, so it
    // climbs at most one step per frame.
    if (currentTime > 0) {
      currentTime -= Clock::FrameTime();
      return;
    }
    object->Move({0, goingUp ? stepSize : -stepSize, 0});
    currentStep += goingUp ? 1 : -1;
    // The step turns round at 1 and at numOfSteps - 1; with 12 steps it runs from 1 to 11 and
    // back.
    if (currentStep >= numOfSteps - 1) goingUp = false;
    if (currentStep <= 1) goingUp = true;
    currentTime = Dwell();
  }

 private:
  float Dwell() const {
    const auto steps = static_cast<float>(numOfSteps);
    // With 12 steps and a cycleTime of 2 the longest dwell is 2 / 12, about 0.17 s, at steps 3 and
    // 9. Steps 1 and 11 get half of that, and step 6 practically nothing, because the sine is near
    // zero there.
    return cycleTime / steps * std::abs(std::sin(2 * PI * static_cast<float>(currentStep) / steps));
  }

  float currentTime = 0;
  int currentStep = 1;
  bool goingUp = true;
};
REGISTER_COMPONENT(GlowLightScript);

// Pulses for as long as it is enabled: OnEnable starts the endless routine from scaleFrom, and
// OnDisable puts the object back to that size.
class Pulsator : public Component {
 public:
  Vec3 scaleFrom{1}, scaleTo{1};
  float pulsateTime = 0.5f, waitTimeBetweenPulsate = 1;
  int pulsatesBetweenLongPause = 0;  // 0: there is none
  float longPauseTime = 1;
  TEMPLATE_FIELDS(Component, scaleFrom, scaleTo, pulsateTime, waitTimeBetweenPulsate,
                  pulsatesBetweenLongPause, longPauseTime)

  void OnEnable() override {
    object->SetLocalScale(scaleFrom);
    StartRoutine("Pulsate", Pulsate());
  }
  void OnDisable() override {
    // The tween has to go first, or it could write over the scale that is reset on the next line.
    Tween::CancelAll(object);
    object->SetLocalScale(scaleFrom);
  }

 private:
  Routine Pulsate() {
    for (int pulse = 1;; ++pulse) {
      // Two legs of half the time each: to scaleTo and back to scaleFrom within pulsateTime.
      Tween::Scale(object, scaleFrom, scaleTo, {.duration = pulsateTime / 2, .legs = 2});
      // The check for above 0 comes first and keeps the remainder from dividing by zero. With 3,
      // the long pause follows pulses 3, 6, 9 and so on, in place of the ordinary wait.
      const bool isLong = pulsatesBetweenLongPause > 0 && pulse % pulsatesBetweenLongPause == 0;
      // The tween is not awaited, so the pulse's own length is part of this wait. By default
      // pulses start 0.5 + 1 = 1.5 s apart.
      co_await Seconds(pulsateTime + (isLong ? longPauseTime : waitTimeBetweenPulsate));
    }
  }
};
REGISTER_COMPONENT(Pulsator);

class FlowerScript : public Component {
 public:
  void OnFirstFrame() override {
    // Only the roll is kept; Flow turns to angles whose x and y are 0.
    rest = EulerAngles(object->LocalRotation()).z;
    rndDegrees = static_cast<float>(Random::Range(7, 10)) * (Random::Chance(0.5) ? 1.0f : -1.0f);
    rndDuration = static_cast<float>(Random::Range(3, 5));
    CallRepeatedly(CALL(Flow), 0, rndDuration);
  }

 private:
  void Flow() {
    // The first swing goes from the rest angle to one side, the later ones from side to side. With
    // 8 degrees that is 8 at first and then 16, in the same time. A swing lasts as long as the
    // interval between calls, so one begins as the last one ends.
    rndDegrees = -rndDegrees;
    Tween::TurnTo(object, {0, 0, rest + rndDegrees}, {.duration = rndDuration});
  }

  float rest = 0, rndDegrees = 0, rndDuration = 0;
};
REGISTER_COMPONENT(FlowerScript);

class SpaceScript : public Component {
 public:
  void OnFirstFrame() override { rest = object->LocalPosition(); }
  void OnFrame() override {
    const float time = Clock::Time() + rest.x;  // each in its own time
    // The pose is worked out from the rest position and the clock rather than added up, so no
    // error builds up over time. The three sines have different speeds and line up again only
    // after 20 * PI, about 63 s.
    object->SetLocalRotation(Roll(6 * std::sin(0.5f * time)));
    object->SetLocalPosition(rest + Vec3(0.3f * std::sin(0.3f * time), 0.3f * std::sin(0.4f * time), 0));
  }

 private:
  Vec3 rest{0};
};
REGISTER_COMPONENT(SpaceScript);

class CloudScript : public Component {
 public:
  float delayStart = 0;
  float startX = 13, startYMax = 4, startYMin = -1;
  float cloudDuration = 10, cloudPlusMinus = 3;
  TEMPLATE_FIELDS(Component, delayStart, startX, startYMax, startYMin, cloudDuration, cloudPlusMinus)

  void OnFirstFrame() override {
    // The interval is the longest crossing that StartCloud can draw, 13 s by default, so the cloud
    // has arrived before it is put back to the start.
    CallRepeatedly(CALL(StartCloud), delayStart, cloudDuration + cloudPlusMinus);
  }

 private:
  void StartCloud() {
    object->SetPosition({startX, Random::Range(startYMin, startYMax), object->Position().z});
    // By default 7 to 13 s. cloudPlusMinus has to stay below cloudDuration, or the time could come
    // out as zero or less.
    const float time = cloudDuration + Random::Range(-cloudPlusMinus, cloudPlusMinus);
    // Twice startX takes it to the mirrored place on the other side, from 13 to -13.
    Tween::MoveBy(object, {-2 * startX, 0, 0}, {.duration = time});
  }
};
REGISTER_COMPONENT(CloudScript);

}  // namespace
