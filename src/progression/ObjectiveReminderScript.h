// The banner that reminds of an objective once after the start. It waits above the screen.
#pragma once
#include "platform/Platform.h"

class ObjectiveReminderScript : public Component {
 public:
  Ref<TextMesh> title, reward, reward1, reward2;
  Ref<Sprite> rewardIcon1, rewardIcon2;
  TEMPLATE_FIELDS(Component, title, reward, reward1, reward2, rewardIcon1, rewardIcon2)

  void MoveInReminder();
  void MoveOutReminder();
  bool UpdateReminder();  // false: there is nothing to remind of

  void OnCreate() override;
};
