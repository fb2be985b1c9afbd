/*
 * Moves a body of water up and down, turns its container against the tilt of the device, and
 * changes the physics of what touches it. Height changes go through one named routine, so a new
 * target replaces the move under way. The trigger methods work as a pair: what entering multiplies
 * into the drag, leaving divides out again. A count of touching body parts decides when bosses are
 * told that they are in the water.
 */
#include "stages/content_10_30/WaterVolumeScript.h"

#include "boss/BossScript.h"
#include "core/AudioController.h"
#include "core/DraggableObject.h"
#include "core/GameModel.h"
#include "core/VNConst.h"
#include "platform/input/Input.h"
#include "stages/framework/StageController.h"

REGISTER_COMPONENT(WaterVolumeScript);

namespace {

// Lets the water in soon after the stage has begun.
class WaterStartScript : public Component {
 public:
  Ref<WaterVolumeScript> waterVolume;
  TEMPLATE_FIELDS(Component, waterVolume)

  void OnFirstFrame() override { CallLater(CALL(MoveWaterInSoon), 0.5f); }

 private:
  void MoveWaterInSoon() {
    AudioController::instance()->PlaySound(SoundEnum::soundStage13Water, 1);
    waterVolume->MoveWaterIn();
  }
};
REGISTER_COMPONENT(WaterStartScript);

}  // namespace

void WaterVolumeScript::OnFirstFrame() {
  StageController::UseDeviceRotationForGravity();
  StartRoutine("RandomlyMoveWaterPeriodically", RandomlyMoveWaterPeriodically());
}

// Gravity and the bosses' water state reach beyond this object, so they are put back when it goes.
void WaterVolumeScript::OnDisable() {
  StageController::ResetStageGravity();
  BossScript::IsInWater(false);
}

Routine WaterVolumeScript::RandomlyMoveWaterPeriodically() {
  for (;;) {
    co_await Seconds(150);
    // Drained water stays out until MoveWaterIn is called. The random heights begin at
    // lowestHeight, so this routine doesn't drain it either.
    const bool isDrained = object->LocalPosition().y <= drainedHeight;
    if (!isDrained) MoveWaterRandomAmount();
  }
}

Routine WaterVolumeScript::MoveWater(float endPosition, float moveSpeed) {
  for (;;) {
    const float height = object->LocalPosition().y;
    // MoveTowards stops at the target, so the last step is shorter and the one after it is 0,
    // which ends the routine. From -17 to -9 at 1.5 takes about 5.3 seconds.
    const float step = MoveTowards(height, endPosition, moveSpeed * Clock::FrameTime()) - height;
    if (step == 0) co_return;
    object->SetLocalPosition(object->LocalPosition() + Vec3(0, step, 0));
    // The surface level gets the same step as the object, so the two have to change together.
    waterScript->SetTopOffset(waterScript->meshTopOffset + step);
    co_await NextFrame();
  }
}

void WaterVolumeScript::ReadTestKeys() {
  if (Input::WentDown(Key::I)) return MoveWaterIn();
  if (Input::WentDown(Key::O)) return MoveWaterOut();
  if (Input::WentDown(Key::P)) MoveWaterRandomAmount();
}

void WaterVolumeScript::OnFrame() {
  if (GameModel::isTestMode && Input::IsHeld(Key::LeftAlt)) ReadTestKeys();
  const Vec3 tilt = Input::Tilt();
  // With little tilt in both axes the direction is unreliable, so the last angle is kept.
  if (!rotateContainer || std::max(std::abs(tilt.x), std::abs(tilt.y)) < VNConst::TILT_THRESHOLD) return;
  // A tilt of (0, -1) gives 0 degrees, and (1, 0) gives 90.
  const float target = glm::degrees(std::atan2(tilt.x, -tilt.y));
  angle = SmoothDampAngle(angle, target, smoothVelocity, 0.3f, Clock::FrameTime());
  rotateContainer->SetLocalRotation(Roll(angle));
}

void WaterVolumeScript::ScaleDrag(Collider& other, float factor) {
  const auto body = other.Body();
  if (!body) return;
  body->angularDrag *= factor;
  // A draggable object keeps a drag of its own, so the factor goes through that value and not
  // straight to the body.
  if (const auto draggable = other.object->Get<DraggableObject>()) {
    draggable->SetOriginalDrag(draggable->origDrag() * factor);
  } else {
    body->drag *= factor;
  }
}

void WaterVolumeScript::OnTriggerEnter(Collider& other) {
  if (other.object->tag == VNConst::TAG_BODY_PART) {
    // Counts parts and not bosses, so that one leg leaving the water doesn't end it for the rest
    // of him.
    ++bossTouchCount;
    BossScript::IsInWater(true);
  }
  // Multiplying a drag of 0 would leave it at 0, so it is raised to 1 first.
  if (const auto body = other.Body(); body && body->drag <= 0) body->drag = 1;
  ScaleDrag(other, waterDrag);
}

void WaterVolumeScript::OnTriggerStay(Collider& other) {
  const auto body = other.Body();
  if (!body || !body->useGravity) return;  // what has no weight needs no lift
  // Scaled by mass, so that the impulse changes the speed of light and heavy bodies alike. The
  // small random share makes them bob.
  const float lift = Random::Range(1.0f, 1.05f) * body->mass * buoyancy;
  body->AddForce(-StageController::instance()->normalizedGravity() * lift, ForceMode::Impulse);
}

void WaterVolumeScript::OnTriggerExit(Collider& other) {
  if (other.object->tag == VNConst::TAG_BODY_PART && --bossTouchCount <= 0) BossScript::IsInWater(false);
  ScaleDrag(other, 1 / waterDrag);
}
