// The fight against the daily crown boss, who takes the place of the player's boss until he is beaten.
#pragma once
#include "core/Singleton.h"

class CrownBossController : public Singleton<CrownBossController> {
 public:
  bool isCrownBattle = false;  // from the start until the reward has been confirmed

  void EngageCrownBossBattle();  // if he is available now
  void StartCrownBossBattle();
  void WinBattle();
  void CleanUpCrownBossBattle();  // brings the player's own boss back

  void OnCreate() override;

 private:
  Routine CrownBossBattle();
};
