// The water of a stage: it rises and falls, stays level when the phone is tilted, and lifts and slows what is
// in it.
#pragma once
#include "stages/content_10_30/Water.h"

class WaterVolumeScript : public Component {
 public:
  float buoyancy = 1, waterDrag = 3;
  Ref<SceneObject> rotateContainer;  // is kept level
  Ref<Water> waterScript;
  // Heights of its object.
  float fullHeight = -9, lowestHeight = -12, drainedHeight = -17;
  TEMPLATE_FIELDS(Component, buoyancy, waterDrag, rotateContainer, waterScript, fullHeight, lowestHeight,
                  drainedHeight)

  void MoveWaterIn() { StartMove(fullHeight, 1.5f); }
  void MoveWaterOut() { StartMove(drainedHeight, 1.5f); }
  void MoveWaterRandomAmount() { StartMove(Random::Range(lowestHeight, fullHeight), 0.7f); }

  void OnFirstFrame() override;
  void OnFrame() override;
  void OnTriggerEnter(Collider& other) override;
  void OnTriggerStay(Collider& other) override;
  void OnTriggerExit(Collider& other) override;
  void OnDisable() override;

 private:
  void StartMove(float endPosition, float moveSpeed) {
    RestartRoutine("MoveWater", MoveWater(endPosition, moveSpeed));
  }
  Routine MoveWater(float endPosition, float moveSpeed);
  void ReadTestKeys();
  Routine RandomlyMoveWaterPeriodically();
  void ScaleDrag(Collider& other, float factor);

  float angle = 0, smoothVelocity = 0.3f;
  int bossTouchCount = 0;  // parts of bosses in the water
};
