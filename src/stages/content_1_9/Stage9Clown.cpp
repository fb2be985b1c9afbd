/*
 * Moves a clown put together from separate sprites, and makes him laugh. MakeClownMove raises
 * clownAllowedToMove and starts one of three routines at random; these loop for as long as the
 * flag is up and end by themselves after StopClownMove lowers it. The laugh doesn't look at the
 * flag: Stage9ClownLaugher starts it at the unlock and then at random intervals. The laugh and the
 * knife move both place the eyes, so they share that sprite's position.
 */
#include "stages/content_1_9/Stage9Clown.h"

#include "core/AudioController.h"
#include "stages/framework/StageFeatureScript.h"

namespace {
const Vec3 EYES_AT_REST{0, 0, -0.01f};
// Degrees to either side, and seconds for one swing.
constexpr float SWING_ANGLE = 14, SWING_TIME = 1;

// Laughs every now and then, once he has been won.
class Stage9ClownLaugher : public StageFeatureScript {
 public:
  Ref<Stage9Clown> theClown;
  TEMPLATE_FIELDS(StageFeatureScript, theClown)

  void OnFeatureUnlocked() override {
    StageFeatureScript::OnFeatureUnlocked();
    theClown->MakeClownLaugh();
  }
  void OnFirstFrame() override { StartRoutine("WaitToLaugh", WaitToLaugh()); }

 private:
  Routine WaitToLaugh() {
    for (;;) {
      co_await Seconds(Random::Range(15.0f, 27.0f));
      theClown->MakeClownLaugh();
    }
  }
};
REGISTER_COMPONENT(Stage9ClownLaugher);
}  // namespace

REGISTER_COMPONENT(Stage9Clown);

void Stage9Clown::OnFirstFrame() {
  clownKnife->object->SetActive(false);
  clownSmile->object->SetActive(false);
}

void Stage9Clown::MakeClownMove() {
  clownAllowedToMove = true;
  const double move = Random::Fraction();
  // The chances are 40, 25 and 35 in 100: a draw of 0.5 spins the head.
  if (move < 0.4) {
    StartRoutine("Wiggle", Wiggle());
  } else if (move < 0.65) {
    StartRoutine("SpinHead", SpinHead());
  } else {
    StartRoutine("ShiftyKnifeMove", ShiftyKnifeMove());
  }
}

Routine Stage9Clown::Wiggle() {
  // The sign flips after each swing, so the limbs go to 14 degrees, then to -14, and back.
  for (float side = SWING_ANGLE; clownAllowedToMove; side = -side) {
    co_await Swing(side);
    co_await Seconds(0.1f);
  }
}

// Head and right foot go to one side, arm and left foot to the other.
Routine Stage9Clown::Swing(float side) {
  struct Limb {
    SceneObject* part;
    float start, turn;
  };
  std::vector<Limb> limbs;
  for (const auto& [sprite, direction] :
       {std::pair(clownArm, -1), {clownHead, 1}, {clownLeftFoot, -1}, {clownRightFoot, 1}}) {
    // Starts from the present angle, so a swing that was cut short is taken up where it stopped,
    // without a jump.
    const float start = EulerAngles(sprite->object->LocalRotation()).z;
    // With side at 14, the head aims at 12 to 16 degrees and the arm at -16 to -12. The turn is
    // the way from the start to that target.
    limbs.push_back(
        {sprite->object, start, AngleDifference(start, side * direction + Random::Range(-2.0f, 2.0f))});
  }
  for (float time = 0; clownAllowedToMove && time < SWING_TIME;) {
    time += Clock::FrameTime();
    for (const Limb& limb : limbs) {
      limb.part->SetLocalRotation(Roll(limb.start + limb.turn * Progress(time, SWING_TIME)));
    }
    co_await NextFrame();
  }
}

Routine Stage9Clown::SpinHead() {
  co_await NextFrame();
  while (clownAllowedToMove) {
    const float start = EulerAngles(clownHeadContainer->LocalRotation()).z;
    // The flag is read only between turns, so a turn once begun runs its 5.4 seconds out and the
    // head comes to rest upright.
    co_await OverTime(5.4f, [=, this](float done) {
      clownHeadContainer->SetLocalRotation(Roll(Lerp(start, 360.0f, done)));
    });
    co_await NextFrame();
  }
}

Routine Stage9Clown::ShiftyKnifeMove() {
  while (clownAllowedToMove) {
    clownKnife->object->SetActive(true);
    // Undoes the alpha of 0 that the fade below leaves behind.
    clownKnife->color = Color();
    co_await ShiftEyes(EYES_AT_REST + Vec3(0.1f, 0, 0));
    co_await Seconds(0.45f);
    co_await ShiftEyes(EYES_AT_REST - Vec3(0.06f, 0, 0));
    co_await Seconds(0.35f);
  }
  // After a stop the eye shifts return at once, but the pauses still run, so the knife may stay up
  // to 0.8 seconds before it fades.
  co_await OverTime(0.25f, [this](float done) { clownKnife->color.a = 1 - done; });
  clownKnife->object->SetActive(false);
}

Routine Stage9Clown::ShiftEyes(Vec3 target) {
  constexpr float LENGTH = 0.8f;
  const Vec3 start = clownEyes->object->LocalPosition();
  for (float time = 0; clownAllowedToMove && time < LENGTH;) {
    time += Clock::FrameTime();
    clownEyes->object->SetLocalPosition(Lerp(start, target, Progress(time, LENGTH)));
    co_await NextFrame();
  }
}

Routine Stage9Clown::DoClownLaugh() {
  SceneObject* const head = clownHead->object;
  clownEyes->object->SetLocalPosition({0.03f, 0, EYES_AT_REST.z});
  clownSmile->object->SetActive(true);
  AudioController::instance()->PlaySound({SoundEnum::EvilLaugh1, SoundEnum::EvilLaugh2},
                                         clownSmile->object->Position());
  const Vec3 rest = head->LocalPosition();
  // Ten half waves make five bobs up and down in 1.4 seconds.
  co_await OverTime(
      1.4f, [=](float done) { head->SetLocalPosition(rest + Vec3(0, 0.07f * std::sin(10 * PI * done), 0)); });
  // The next laugh takes the head's position as its rest, so any remainder left here would add up.
  head->SetLocalPosition(rest);
  clownEyes->object->SetLocalPosition(EYES_AT_REST);
  clownSmile->object->SetActive(false);
}
