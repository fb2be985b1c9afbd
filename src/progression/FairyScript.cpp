/*
 * Flies the fairy in, lets her circle and drops her chest at a touch. MoveInFairy must be called
 * on a new fairy, as it sets her course, her button and the time of her leaving. OnPhysicsStep
 * then moves her until Leave hands her over to a tween. The chest parts from her when it falls, so
 * it outlives her, and asks FairyController for a gift when it lands.
 */
#include "progression/FairyScript.h"

#include "core/GameController.h"
#include "core/TouchableObject.h"
#include "core/VNTool.h"
#include "progression/AnalyticsModel.h"
#include "progression/FairyController.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"

REGISTER_COMPONENT(FairyScript);
REGISTER_COMPONENT(FairyChestScript);
DEFINE_TEMPLATE_FIELDS(FairyScript, Component, fairyButton, chestObject, topPropeller, sidePropeller, yFactor,
                       sinYTime, sinXTime, enterFairyTime, removeFairyTime, presentForceMultiplier)

namespace {
constexpr float DEPTH = -0.5f;
const Vec3 START_LEFT{-10, 5, DEPTH}, START_RIGHT{10, 5, DEPTH};
constexpr float UNKNOWN_FLOOR = -1.1f;
}  // namespace

// Made on the right she comes from the left, and the other way about.
void FairyScript::MoveInFairy() {
  const Vec3 corner = object->Position();
  const bool comesFromLeft = corner.x >= 0;
  fairyHeight = StageScript::VisibleTop() - 2;
  // The width of her circling stays two units inside the corner: 8 becomes 6, and -8 becomes -6.
  xFactor = comesFromLeft ? corner.x - 2 : corner.x + 2;
  fromPosition = comesFromLeft ? START_LEFT : START_RIGHT;
  // This is the point Circle gives for angles of zero, where the sine is 0 and the cosine 1, so
  // flying in passes into circling without a jump from there.
  toPosition = {0, fairyHeight + yFactor, DEPTH};
  object->SetPosition(fromPosition);
  canTouch = true;
  fairyButton->WhenPressed(
      this, [this] { return canTouch; }, [this] { SetFairyTouched(); });
  // She goes by herself if nobody touches her; the time counts from the end of her entry.
  CallLater(CALL(Leave), removeFairyTime + enterFairyTime);
}

void FairyScript::OnPhysicsStep() {
  ShowNext(topPropeller, propellerImage);
  // Both propellers share one counter, and ShowNext fits it to the length of each list.
  ShowNext(sidePropeller, propellerImage);
  ++propellerImage;
  if (flight == Flight::In) {
    moveTimer += Clock::FrameTime();
    object->SetPosition(Lerp(fromPosition, toPosition, moveTimer / enterFairyTime));
    if (moveTimer > enterFairyTime) flight = Flight::Circling;
  }
  // Not an else: the step that ends her entry already begins the circling.
  if (flight == Flight::Circling) Circle();
}

void FairyScript::Circle() {
  const Vec3 before = object->Position();
  yAngle += Clock::FrameTime() * sinYTime;
  xAngle += Clock::FrameTime() * sinXTime;
  const Vec3 now(std::sin(xAngle) * xFactor, fairyHeight + std::cos(yAngle) * yFactor, DEPTH);
  object->SetPosition(now);
  if (!chestObject) return;
  // The push goes against her movement, so the chest swings behind her.
  chestObject->chestBody->AddForce(Flat(before - now) * Clock::FrameTime() * presentForceMultiplier,
                                   ForceMode::Impulse);
}

void FairyScript::ShowNext(const std::vector<Ref<SceneObject>>& pictures, int step) {
  const int count = static_cast<int>(pictures.size());
  // With three pictures, step 7 shows number 1. An empty list skips the loop, so there is no
  // remainder by zero.
  for (int i = 0; i < count; ++i) pictures[static_cast<size_t>(i)]->SetActive(i == step % count);
}

void FairyScript::SetFairyTouched() {
  // The first touch counts alone. She can still be touched on her way out: the chest drops then,
  // and Leave has nothing more to do.
  if (!std::exchange(canTouch, false)) return;
  AnalyticsModel::LogFairyClicked();
  // Clearing the reference stops Circle from pushing a body that StartChestDrop removes.
  if (chestObject) std::exchange(chestObject, nullptr)->StartChestDrop();
  Leave();
}

void FairyScript::Leave() {
  // Both the timer and a touch lead here; whichever comes second finds her leaving and returns.
  if (std::exchange(flight, Flight::Out) == Flight::Out) return;
  const float top = GameController::instance()->mainCamera->halfHeight;
  Tween::MoveTo(object, {0, top + 2, DEPTH}, {enterFairyTime});
  World::Destroy(object, enterFairyTime);
}

void FairyChestScript::StartChestDrop() {
  // Without joint and body, physics no longer pulls at the chest and the tweens alone move it.
  World::Remove(chestJoint);
  World::Remove(chestBody);
  rope->SetActive(false);
  // Freed from the fairy, who is destroyed soon after and would take it along.
  object->SetParent(nullptr);
  object->SetLocalScale(Vec3(1));
  StartRoutine("Fall", Fall());
  StartRoutine("Rock", Rock());
}

Routine FairyChestScript::Fall() {
  const Ref<StageScript> stage = StageController::instance()->currentStage;
  const float floor = stage ? stage->FloorHeight() : UNKNOWN_FLOOR;
  const Vec3 place = object->Position();
  Tween::MoveTo(object, {place.x, floor + presentHeight, place.z}, {dropTime});
  co_await Seconds(dropTime);
  chestSprite->SetSprite("fairyChestOpen");
  World::Destroy(object, destroyTime);
  // Asked after the landing, so the gift comes from where the chest lies.
  FairyController::instance()->ActivateRandomFairyPowerUp(object->Position());
}

Routine FairyChestScript::Rock() {
  // The four turns last half a swing, two whole ones and another half, three in all, so the chest
  // is upright as it lands: with a dropTime of 0.9 they take 0.15, 0.3, 0.3 and 0.15.
  const float swing = dropTime / 3;
  const auto turn = [this](float angle, float time) { Tween::TurnTo(object, {0, 0, angle}, {time}); };
  turn(rotateAngle, swing / 2);
  co_await Seconds(swing / 2);
  turn(-rotateAngle, swing);
  co_await Seconds(swing);
  turn(rotateAngle, swing);
  co_await Seconds(swing);
  turn(0, swing / 2);
}
