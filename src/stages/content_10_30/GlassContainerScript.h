// A glass container on the laboratory's wall. The boss floats in it until the player knocks it down or breaks
// it.
#pragma once
#include "boss/BossLWFSprite.h"
#include "boss/BossScript.h"

class GlassContainerScript : public Component {
 public:
  Ref<BossLWFSprite> lwf;    // his picture inside
  Ref<Sprite> glassGO;       // shows the cracks
  Ref<SceneObject> overlay;  // while it hangs on the wall
  float bossCycleTime = 1, bossAmp = 0.3f;
  int maxHitPoints = 500, totalCount = 5;  // taps that knock it down, and as many more break it
  bool flipped = false;                    // on the other side of the stage
  float wallX = 5, bossX = 0.2f;
  TEMPLATE_FIELDS(Component, lwf, glassGO, overlay, bossCycleTime, bossAmp, maxHitPoints, totalCount, flipped,
                  wallX, bossX)

  bool HasBoss() const { return static_cast<bool>(boss); }
  void ShowBoss(Ref<BossScript> iBoss);

  void OnFirstFrame() override;
  void OnFrame() override;
  void OnContactStart(const Contact& contact) override;
  void OnDestroy() override { LetHimOut(); }  // nobody stays hidden when the stage goes

 private:
  Routine ShowBossEnum();
  void Hit(float damage);
  void UpdateGlass();
  void DropGlass();
  void DestroyGlass();
  void LetHimOut();
  float Side() const { return flipped ? -1.0f : 1.0f; }

  Ref<BossScript> boss;
  bool showBoss = false;  // he has arrived in it
  bool isOnWall = true;
  int currentHitPoints = 0, currentCount = 0;
  float sinPos = 0;
  Vec3 waitingPlace{0}, bossOutPlace{0};
};
