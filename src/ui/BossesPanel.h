// The boss tab of the main menu: what the boss wears, and the player's own bosses.
#pragma once
#include "platform/objects/Component.h"

class BossesPanel : public Component {
 public:
  virtual void BossTabOpen() = 0;
  virtual void BossTabClose() = 0;
  virtual void ResetCustomBoss() = 0;    // none of the player's own bosses is chosen any more
  virtual void AddCustomBossItem() = 0;  // shows the newest of them
};

// The part of it that shows the look being changed.
class CustomizationPanel : public Component {
 public:
  virtual void UpdateCurrentID() = 0;
};
