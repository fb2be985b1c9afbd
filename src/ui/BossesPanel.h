// The boss tab of the main menu: what the boss wears, and the player's own bosses.
#pragma once
#include "platform/objects/Component.h"

class BossesPanel : public Component {
 public:
  virtual void BossTabOpen() = 0;
  virtual void BossTabClose() = 0;
};

// The part of it that shows the look being changed.
class CustomizationPanel : public Component {
 public:
  virtual void UpdateCurrentID() = 0;
};
