// The player's badge on the display: his level, a ring that fills with experience, and a boss who looks the
// worse the nearer the next finisher is. A tap tells more.
#pragma once
#include "boss/BossEnums.h"
#include "platform/Platform.h"

class PlayerInfoButton : public Component {
 public:
  Ref<Button> playerInfoButton;
  Ref<SceneObject> leftBlocker, rightBlocker;  // each covers a half of the ring and turns to uncover it
  Ref<TextMesh> levelText;
  Ref<Sprite> avatarSprite;
  TEMPLATE_FIELDS(Component, playerInfoButton, leftBlocker, rightBlocker, levelText, avatarSprite)

  int finisherKillCount = 0;  // knock-outs since the last one that could end in a finisher

  void OnXPUpdated(int level, int xp, int levelUpXP, bool hasLevelUp);
  void OnBossKilled(BossID bossID);

  void OnCreate() override;
  void OnFirstFrame() override { ShowLevel(); }

 private:
  void ShowLevel();
  void StartFinisher();
};
