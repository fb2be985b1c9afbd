// What goes by under water: a submarine, bubbles, a stinging jellyfish, and a swimmer who watches the boss.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageHit.h"
#include "weapons/framework/WeaponEnums.h"

namespace {

// Starts from the right, since the first pass sends it to LEFT_SIDE, and then alternates for as
// long as the component lives.
class SubmarineScript : public Component {
 public:
  Ref<Sprite> subSprite;
  Vec3 LEFT_SIDE{-11, -0.5f, 0.16f}, RIGHT_SIDE{11, -0.5f, 0.16f};
  TEMPLATE_FIELDS(Component, subSprite, LEFT_SIDE, RIGHT_SIDE)

  void OnFirstFrame() override { StartRoutine("MoveSubmarineAcrossScreen", MoveSubmarineAcrossScreen()); }

 private:
  Routine MoveSubmarineAcrossScreen() {
    for (bool onRightSide = true;; onRightSide = !onRightSide) {
      // The shortest wait equals the 45 seconds a crossing takes, so a new crossing does not cut
      // into the one before it. Keep it so if either number changes.
      co_await Seconds(Random::Range(45.0f, 60.0f));
      subSprite->flipX = onRightSide;  // its picture looks to the right
      Tween::MoveTo(object, onRightSide ? LEFT_SIDE : RIGHT_SIDE, {.duration = 45});
    }
  }
};
REGISTER_COMPONENT(SubmarineScript);

class BubblesScript : public Component {
 public:
  std::vector<Ref<ParticleSystem>> bubbles;
  TEMPLATE_FIELDS(Component, bubbles)

  void OnFirstFrame() override { CallRepeatedly(CALL(PlayBubblePS), 0, 10); }

 private:
  // Called at once and then every ten seconds. Each call starts one system drawn by chance, so the
  // same one may come twice in a row.
  void PlayBubblePS() { Random::Pick(bubbles)->Play(); }
};
REGISTER_COMPONENT(BubblesScript);

// Two motions are laid over each other: a tween carries the object across the screen, while
// OnFrame bobs the child up and down inside it. The collider sits on the object, not on the child,
// so it has to be shifted along with the bob.
class JellyFishScript : public StageFeatureScript {
 public:
  float minTimeBetweenMove = 14, maxTimeBetweenMove = 25;
  Ref<SceneObject> child;  // its body, which bobs
  // The range from which each crossing draws its height.
  float topLine = 7, bottomLine = 0;
  float moveTime = 10;
  float sinYAmp = 1, sinYTime = 4, timeRaito = 0.25f;  // it rises faster than it sinks
  float shockCoolDown = 3;
  TEMPLATE_FIELDS(StageFeatureScript, minTimeBetweenMove, maxTimeBetweenMove, child, topLine, bottomLine,
                  moveTime, sinYAmp, sinYTime, timeRaito, shockCoolDown)

  void OnFirstFrame() override { StartCrossings(Random::Range(minTimeBetweenMove, maxTimeBetweenMove)); }
  void ShowOff() override {
    // The waiting series has to go first, or the old and the new one would both send it across.
    CancelCalls("MoveAcross");
    StartCrossings(0);
  }
  void OnFrame() override {
    currentCoolDown -= Clock::FrameTime();
    // The sine climbs in the first and the last quarter of its cycle and falls in between.
    const bool isRising = currentSinYPos < 0.25f || currentSinYPos > 0.75f;
    // With the defaults the rising half takes 2 / 1.25 = 1.6 seconds and the sinking half 2 / 0.75
    // = about 2.7 seconds.
    const float pace = 1 + (isRising ? timeRaito : -timeRaito);
    currentSinYPos = Repeat(currentSinYPos + Clock::FrameTime() / sinYTime * pace, 1);
    const Vec3 place(0, std::sin(currentSinYPos * 2 * PI) * sinYAmp, 0);
    child->SetLocalPosition(place);
    const auto cap = object->Get<CapsuleCollider>();
    // Only the height follows the body; the collider keeps its own depth.
    cap->center = AtDepth(place, cap->center.z);
  }
  void OnTriggerEnter(Collider& other) override {
    const auto part = StageHit::PartOf(other);
    // Something that is no part of a boss leaves the cooldown untouched, so it cannot use up the
    // sting.
    if (currentCoolDown > 0 || !part) return;
    currentCoolDown = shockCoolDown;
    AudioController::instance()->PlaySound(SoundEnum::soundStage14Jellyfish, 1);
    StageController::instance()->DropCoins(3, Vec2(child->Position()));
    part->bossScript->AttackBoss(10, 0, WoundID::NoWound, WeaponID::None, part, BossActionStateID::Flap);
    part->bossScript->PlayShockAction(2.0f);
  }

 private:
  void StartCrossings(float delay) {
    // The interval is drawn once for the whole series. Its smallest default, 14 seconds, is longer
    // than the 10 of moveTime, so a crossing ends before the next one moves the object back to an
    // edge.
    CallRepeatedly(CALL(MoveAcross), delay, Random::Range(minTimeBetweenMove, maxTimeBetweenMove));
  }
  void MoveAcross() {
    const float side = Random::Chance(0.5) ? -12.0f : 12.0f;
    const Vec3 start(side, Random::Range(bottomLine, topLine), object->LocalPosition().z);
    object->SetLocalPosition(start);
    // Only x changes sign: a start at (-12, 3, z) leads to (12, 3, z), a level path at the same
    // depth.
    Tween::MoveTo(object, start * Vec3(-1, 1, 1), {.duration = moveTime});
  }

  float currentSinYPos = 0, currentCoolDown = 0;
};
REGISTER_COMPONENT(JellyFishScript);

// Swims in strokes: SwingDown and SwingUp each schedule the other, so the single call in
// OnFirstFrame keeps him going. By default a full stroke takes 0.6 + 1.1 = 1.7 seconds and pushes
// him once, on the way down.
class Stage14Bob : public Component {
 public:
  Ref<SceneObject> rightJoint, leftJoint;  // his fins
  Ref<SceneObject> upPos;                  // where he swims to
  float swingDownTime = 0.5f, swimForce = 10;
  TEMPLATE_FIELDS(Component, rightJoint, leftJoint, upPos, swingDownTime, swimForce)

  void OnFirstFrame() override { CallLater(CALL(SwingDown), 1); }
  void OnFrame() override {
    constexpr float LEASH = 15;
    const Vec3 place = object->Position();
    const auto boss = BossController::instance()->GetLocalBoss();
    // Without a boss he looks towards the origin of the world.
    object->SetRotation(PlaneTurn((boss ? boss->head->object->Position() : Vec3(0)) - place));
    if (glm::length(place) <= LEASH) return;
    const auto body = object->Get<Rigidbody>();
    // His speed is taken away first, or it would carry him on outwards against the pull. Then x
    // and y shrink by a tenth each frame: from 20 to 18, 16.2 and 14.58, which at depth 0 is back
    // inside the leash.
    body->velocity = body->angularVelocity = Vec3(0);
    object->SetPosition(place * Vec3(0.9f, 0.9f, 1));
  }

 private:
  // The joints get opposite angles, so the fins move as mirror images.
  void Swing(float angle, float time) {
    Tween::TurnTo(rightJoint, {0, 0, -angle}, {.duration = time, .easing = Easing::QuadraticIn});
    Tween::TurnTo(leftJoint, {0, 0, angle}, {.duration = time, .easing = Easing::QuadraticIn});
  }
  void SwingDown() {
    Swing(45, swingDownTime);
    const Vec3 way = upPos->Position() - object->Position();
    // The way is not brought to length one here, so a stroke pushes harder the farther he is from
    // upPos.
    object->Get<Rigidbody>()->AddForce(Flat(way) * swimForce, ForceMode::Impulse);
    // The extra tenth of a second lets the fins finish their turn before they are sent back.
    CallLater(CALL(SwingUp), swingDownTime + 0.1f);
  }
  void SwingUp() {
    Swing(-45, 2 * swingDownTime);
    CallLater(CALL(SwingDown), 2 * swingDownTime + 0.1f);
  }
};
REGISTER_COMPONENT(Stage14Bob);

}  // namespace
