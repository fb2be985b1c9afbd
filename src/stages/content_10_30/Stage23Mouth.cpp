// Inside a mouth. It bites, the dentist comes, and it gargles, but never two of them at once.
#include "core/AudioController.h"
#include "core/VNTool.h"
#include "platform/objects/Placing.h"
#include "stages/content_10_30/WaterVolumeScript.h"
#include "stages/framework/StageFeatureScript.h"

namespace {

// Whoever wants to act asks here first and keeps it while he does.
class Stage23Mouth : public Component {
 public:
  // Shared by the bite, the dentist and the mouthwash. Each tests it and sets it with no co_await
  // between, so no other routine can step in; keep those two lines together.
  bool isBusy = false;
};
REGISTER_COMPONENT(Stage23Mouth);

// Slides teeth and cheeks together, holds them shut behind a darkened view and opens them again.
// With the defaults a bite keeps the mouth busy for 0.2 + 2 + 1 = 3.2 seconds.
class Stage23BiteScript : public StageFeatureScript {
 public:
  Ref<Stage23Mouth> stageMouth;
  Ref<SceneObject> topTeeth, bottomTeeth, leftMouth, rightMouth, darkBox;
  float closeTime = 0.2f, closedTime = 2, openTime = 1;
  float darkBoxAlpha = 0.6f;
  float topBiteHeight = 0, bottomBiteHeight = 0, leftBiteX = 0, rightBiteX = 0;  // where they meet
  TEMPLATE_FIELDS(StageFeatureScript, stageMouth, topTeeth, bottomTeeth, leftMouth, rightMouth, darkBox,
                  closeTime, closedTime, openTime, darkBoxAlpha, topBiteHeight, bottomBiteHeight, leftBiteX,
                  rightBiteX)

  void OnFirstFrame() override {
    // A fade that takes no time, so the box starts out invisible.
    VNTool::FadeTo(darkBox, 0, 0);
    const auto add = [this](const Ref<SceneObject>& part, int axis, float bite) {
      // Wherever the part is now becomes its open place, so the scene has to begin with the mouth
      // open. This must also run before the loop starts, as Move works from this list.
      jaws.push_back({part, axis, part->LocalPosition()[axis], bite});
    };
    add(topTeeth, 1, topBiteHeight);
    add(bottomTeeth, 1, bottomBiteHeight);
    add(leftMouth, 0, leftBiteX);
    add(rightMouth, 0, rightBiteX);
    StartRoutine("BiteTeethLoop", BiteTeethLoop(false));
  }
  void ShowOff() override { RestartRoutine("BiteTeethLoop", BiteTeethLoop(true)); }

 private:
  // The axis is an index into a vector: 0 for the cheeks, which move sideways, and 1 for the
  // teeth, which move up and down.
  struct Jaw {
    Ref<SceneObject> part;
    int axis;
    float open, shut;
  };
  Routine BiteTeethLoop(bool atOnce) {
    for (;; atOnce = false) {
      if (!atOnce) co_await Seconds(static_cast<float>(Random::Range(15, 25)));
      // The continue passes through atOnce = false, so a wait always comes before the next try.
      // Without that, a show-off in a busy mouth would spin here without end.
      if (stageMouth->isBusy) continue;
      stageMouth->isBusy = true;
      Move(true, closeTime);
      AudioController::instance()->PlaySound(SoundEnum::soundChipEating, 1);
      // Move only starts the tweens, so the time of closing has to be waited for here along with
      // the time shut.
      co_await Seconds(closeTime + closedTime);
      Move(false, openTime);
      co_await Seconds(openTime);
      stageMouth->isBusy = false;
      // A rest after the mouth is free, which gives the others a turn. With the wait above, the
      // next bite is at least 25 seconds away.
      co_await Seconds(10);
    }
  }
  void Move(bool shut, float time) {
    for (const Jaw& jaw : jaws) {
      // Only the one axis is moved; the other coordinates of the part stay as they are.
      Tween::MoveAxisTo(jaw.part, jaw.axis, shut ? jaw.shut : jaw.open, {.duration = time});
    }
    VNTool::FadeTo(darkBox, shut ? darkBoxAlpha : 0, time);
  }

  std::vector<Jaw> jaws;
};
REGISTER_COMPONENT(Stage23BiteScript);

// Sends the dentist in either to look or to drill, and lets him blink in a routine of its own that
// goes on whatever else he does.
class Stage23DentistDrill : public StageFeatureScript {
 public:
  Ref<Stage23Mouth> stageMouth;
  Ref<SceneObject> dentistGO, dentistEyesOpen, dentistEyesClosed;
  Ref<SceneObject> drillGO;
  Ref<ParticleSystem> drillTipPS;
  Vec3 dentistInPosition{0}, dentistOutPosition{0}, dentistPeekPosition{0};
  Vec3 drillInPosition1{0}, drillInPosition2{0}, drillOutPosition{0};
  float moveDentistTime = 1, moveDrillTime = 0.6f, drillHoldTime = 2.5f, dentistHoldTime = 2;
  TEMPLATE_FIELDS(StageFeatureScript, stageMouth, dentistGO, dentistEyesOpen, dentistEyesClosed, drillGO,
                  drillTipPS, dentistInPosition, dentistOutPosition, dentistPeekPosition, drillInPosition1,
                  drillInPosition2, drillOutPosition, moveDentistTime, moveDrillTime, drillHoldTime,
                  dentistHoldTime)

  void OnFirstFrame() override {
    StartRoutine("DentistLoop", DentistLoop(false));
    StartRoutine("BlinkLoop", BlinkLoop());
  }
  void ShowOff() override { RestartRoutine("DentistLoop", DentistLoop(true)); }

 private:
  Routine DentistLoop(bool atOnce) {
    for (;; atOnce = false) {
      if (!atOnce) co_await Seconds(static_cast<float>(Random::Range(15, 25)));
      if (stageMouth->isBusy) continue;
      stageMouth->isBusy = true;
      // When shown off, he only looks in. Otherwise he drills in about two visits out of five.
      if (!atOnce && Random::Chance(0.4)) {
        // Awaited to its end, so the mouth stays busy for the whole visit. With the defaults that
        // is 1 + 0.6 + 2.5 + 0.6 + 1 = 5.7 seconds for drilling, and 4 for a look.
        co_await DrillTeeth();
      } else {
        co_await EnterDentist();
      }
      stageMouth->isBusy = false;
      co_await Seconds(10);
    }
  }
  Routine BlinkLoop() {
    for (;;) {
      co_await Seconds(static_cast<float>(Random::Range(4, 8)));
      SetEyes(false);
      co_await Seconds(0.2f);
      SetEyes(true);
    }
  }
  void SetEyes(bool open) {
    dentistEyesOpen->SetActive(open);
    dentistEyesClosed->SetActive(!open);
  }
  // Waits as long as the tween takes, so that moves can be put one after another with co_await.
  // The arguments are taken by value, because a suspended coroutine must not hold references to
  // things that may be gone.
  static Routine MoveTo(Ref<SceneObject> thing, Vec3 place, float time) {
    Tween::MoveTo(thing, place, {.duration = time});
    co_await Seconds(time);
  }
  // He only looks in.
  Routine EnterDentist() {
    co_await MoveTo(dentistGO, dentistPeekPosition, moveDentistTime);
    co_await Seconds(dentistHoldTime);
    co_await MoveTo(dentistGO, dentistOutPosition, moveDentistTime);
  }
  Routine DrillTeeth() {
    co_await MoveTo(dentistGO, dentistInPosition, moveDentistTime);
    co_await MoveTo(drillGO, drillInPosition1, moveDrillTime);
    const auto noise = AudioController::instance()->PlaySound(SoundEnum::soundDrill, drillGO, 1);
    // A looping sound does not end by itself; it runs until the Stop below.
    noise->loop = true;
    drillTipPS->Play();
    // The slow push from the first place to the second is the drilling itself, so it takes
    // drillHoldTime and not moveDrillTime.
    co_await MoveTo(drillGO, drillInPosition2, drillHoldTime);
    // The sound may have gone during the wait, so the Ref is tested before use.
    if (noise) noise->Stop();
    drillTipPS->Stop();
    co_await MoveTo(drillGO, drillOutPosition, moveDrillTime);
    co_await MoveTo(dentistGO, dentistOutPosition, moveDentistTime);
  }
};
REGISTER_COMPONENT(Stage23DentistDrill);

// Fills the mouth with water once in a long while, gargles and lets it out, holding the mouth for
// 1 + 3 + 4 = 8 seconds.
class Stage23Mouthwash : public Component {
 public:
  Ref<Stage23Mouth> mouthScript;
  Ref<WaterVolumeScript> waterVolume;
  TEMPLATE_FIELDS(Component, mouthScript, waterVolume)

  void OnFirstFrame() override { StartRoutine("MouthwashLoop", MouthwashLoop()); }

 private:
  Routine MouthwashLoop() {
    for (;;) {
      co_await Seconds(static_cast<float>(Random::Range(150, 250)));
      // If the mouth is taken, the whole long wait begins anew, so a gargle can be put off by
      // several minutes.
      if (mouthScript->isBusy) continue;
      mouthScript->isBusy = true;
      waterVolume->MoveWaterIn();
      co_await Seconds(1);
      const auto gargle = AudioController::instance()->PlaySound(SoundEnum::soundGargle, object, 1);
      gargle->loop = true;
      co_await Seconds(3);
      if (gargle) gargle->Stop();
      co_await Seconds(4);
      waterVolume->MoveWaterOut();
      mouthScript->isBusy = false;
    }
  }
};
REGISTER_COMPONENT(Stage23Mouthwash);

// Lets one of the gums bleed at a time. It does not ask whether the mouth is busy, so it can go on
// during a bite or a visit.
class Stage23BleedingGums : public Component {
 public:
  std::vector<Ref<ParticleSystem>> gums;  // upper and lower
  float bleedTime = 5, reach = 6;         // how far from the middle
  TEMPLATE_FIELDS(Component, gums, bleedTime, reach)

  void OnFirstFrame() override { StartRoutine("BleedLoop", BleedLoop()); }

 private:
  Routine BleedLoop() {
    for (;;) {
      co_await Seconds(static_cast<float>(Random::Range(5, 10)));
      const auto bleeding = Random::Pick(gums);
      // Moved before it plays, so that the bleeding starts at its new place.
      SetLocalX(bleeding->object, Random::Range(-reach, reach));
      bleeding->Play();
      co_await Seconds(bleedTime);
      bleeding->Stop();
    }
  }
};
REGISTER_COMPONENT(Stage23BleedingGums);

// The dentist's lamp wanders between three places.
class Stage23Light : public Component {
 public:
  Vec3 lightPos1{0}, lightPos2{0}, lightPos3{0};
  TEMPLATE_FIELDS(Component, lightPos1, lightPos2, lightPos3)

  void OnFirstFrame() override { CallLater(CALL(MoveLight), Random::Range(10.0f, 15.0f)); }

 private:
  void MoveLight() {
    // One of the two outer places, or the middle one if the lamp is already at the place drawn.
    // From the first it goes to the third or the second, and from the second to either end, so
    // each call moves it.
    Vec3 target = Random::Chance(0.5) ? lightPos1 : lightPos3;
    if (IsSamePlace(target, object->LocalPosition())) target = lightPos2;
    Tween::MoveTo(object, target, {.duration = 0.5f});
    // Calls itself again with a fresh wait, so there is one pending call at a time, and the
    // half-second move is long over by then.
    CallLater(CALL(MoveLight), Random::Range(10.0f, 15.0f));
  }
};
REGISTER_COMPONENT(Stage23Light);

class Stage23Tounge : public Component {
 public:
  float minX = 0.95f, rangeX = 0.05f, xMultiplier = 2, minY = 0.95f, rangeY = 0.1f, yMultiplier = 1.25f;
  TEMPLATE_FIELDS(Component, minX, rangeX, xMultiplier, minY, rangeY, yMultiplier)

  void OnFrame() override {
    const float time = Clock::Time();
    // The sine runs from -1 to 1, so minX and minY are the middle values and not the smallest. The
    // width goes from 0.9 to 1.0 in about 3.1 seconds a cycle, the height from 0.85 to 1.05 in
    // about 5.
    object->SetLocalScale(
        {minX + rangeX * std::sin(time * xMultiplier), minY + rangeY * std::sin(time * yMultiplier), 1});
  }
};
REGISTER_COMPONENT(Stage23Tounge);

}  // namespace
