// The boss tab of the main menu: the player's own bosses and the wardrobe that dresses them.
#pragma once
#include "core/Singleton.h"

class BossesPanel : public Singleton<BossesPanel> {
 public:
  int currentCustomBossIndex = -1;  // the chosen one; -1 for none

  void ResetCustomBoss();    // none is chosen any more
  void AddCustomBossItem();  // shows the newest one
};
