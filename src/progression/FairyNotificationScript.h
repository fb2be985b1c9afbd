// Notices of gifts. They place themselves among their like and ask the notification model to remove them when
// they have faded.
#pragma once
#include "platform/objects/Component.h"
#include "progression/FairyBonusInfo.h"
#include "progression/ProgressionEnums.h"

// Says what the fairy or a knock-out has given.
class FairyNotificationScript : public Component {
 public:
  virtual void InitializeNotification(std::shared_ptr<FairyBonusInfo> fairyInfo) = 0;
  virtual void InitializeNotification(KORandomRewardType koRandomRewardType, float amount) = 0;
};

// Counts down how long a fairy's bonus still lasts.
class FairyTimerNotificationScript : public Component {
 public:
  virtual void InitializeNotification(std::shared_ptr<FairyBonusInfo> fairyInfo) = 0;
};
