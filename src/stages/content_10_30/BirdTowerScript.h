// Two bird totems that charge themselves at the standing stones. With the fourth they shoot at the boss.
#pragma once
#include "stages/content_10_30/RuinsGlowScript.h"

class BirdTowerScript : public Component {
 public:
  Ref<SceneObject> leftBirdPosition, rightBirdPosition;  // their eyes
  RuneStones runes;
  Ref<RuinsGlowScript> ruinsGlowScript;  // stops while the towers use the stones
  float birdUpYPosition = -1.72f, birdDownYPosition = -5;
  Ref<SceneObject> laserPrefab;
  TEMPLATE_FIELDS(Component, leftBirdPosition, rightBirdPosition, runes, ruinsGlowScript, birdUpYPosition,
                  birdDownYPosition, laserPrefab)

  // While a finisher runs they stay down.
  void PauseTowers();
  void ResumeTowers();

  void OnFirstFrame() override;

 private:
  void MoveTowers(float height);
  void ShowTowers() { MoveTowers(birdUpYPosition); }
  void HideTowers() { MoveTowers(birdDownYPosition); }
  Routine RandomlyGenerateLasers();
  Routine FireLasersSoon();

  bool towersPaused = false;
  int chargeCount = 0;
};
