// The figure of a boss on the map. He stands, walks from place to place, sits, waves and fools about until he
// is touched; then he stops, stares at the player, and the panel of his building opens.
#pragma once
#include "boss/BossLWFSprite.h"
#include "stages/map/MapBuildingScript.h"

class MapBossScript : public Component {
 public:
  Ref<Button> mapBossButton;
  Ref<BossLWFSprite> mapBossLWF;
  Ref<SceneObject> mapBossAppearPS;         // plays when he is first seen
  Ref<SceneObject> trophy;                  // above his head until it has been won
  float minAnimTime = 4, maxAnimTime = 10;  // seconds between two ideas of his
  TEMPLATE_FIELDS(Component, mapBossButton, mapBossLWF, mapBossAppearPS, trophy, minAnimTime, maxAnimTime)

  BossID buttonBoss = BossID::None;
  StageID buttonStage = StageID::None;
  Ref<MapBossPositionScript> bossPosition;
  bool isWalking = false;

  void SetUpMapBoss(BossID boss, StageID stage, Ref<MapBossPositionScript> position);
  // Dresses him; each figure of a map has a sheet of its own.
  void SetUpBossLWF(int iBuildingNum, int iBossNum);
  void SetUpCustomBossLWF(int iMap);
  bool WaitsForBattle() const;

  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  void LoadLWF(const std::string& folder);
  Routine DressSoon(int turn);
  void PlayOnce(const std::string& clip);  // now; the next two come after what is playing
  void QueueOnce(const std::string& clip);
  void Loop(const std::string& clip, int times = 0);
  void QueueLoop(const std::string& clip, int times = 0);
  std::string CurrentClip() const;

  void UpdateBossMovement(Ref<MapBossPositionScript> position);
  void StartWalking(bool playAnimation);
  void EndHoldTime() { StartWalking(InterruptBoss()); }
  void AnimationStartHelper(std::string animationName);
  void AnimationCompleteHelper(std::string animationName);

  Routine PlayBossRandomBossAnimation();
  void TakeOpeningPose();
  void ActStanding();
  void ActSitting();

  bool InterruptBoss();  // false: what he does must first come to its end
  bool BossIsSitting() const;
  bool Floats() const { return bossPosition->direction == FaceDirection::Space; }
  void BossStareAtScreen();
  void MapBossButtonHandler();
  void CustomBossDelay() { isCustomBossDelay = false; }

  Vec3 fromPosition{0}, toPosition{0};
  float walkTimer = 0, walkTime = 1;
  float holdTimer = -1;
  bool isCustomBossDelay = false;  // he can't be touched yet
};
