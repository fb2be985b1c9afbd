// Notices of gifts. They place themselves among their like and go when they have faded.
#pragma once
#include "platform/Platform.h"
#include "progression/FairyBonusInfo.h"
#include "progression/ProgressionEnums.h"

// What both kinds have. Their pictures lie beside their objects, where there is room on the screen.
class FairyNotice : public Component {
 public:
  Ref<TextMesh> fairyText;
  Ref<Sprite> fairyIcon;
  float yDistance = 1;  // between two of them
  TEMPLATE_FIELDS(Component, fairyText, fairyIcon, yDistance)

 protected:
  // Notices of bonuses that last take the place and push the others down; the rest queue up below them.
  template <class Notice>
  void TakePlace(float highest, bool isTimed);
  void ShowBonusIcon(const FairyBonusInfo& info);
  Routine FadeOut();

  float place = 0;  // also while it is still on its way there
};

// Says what the fairy or a knock-out has given.
class FairyNotificationScript : public FairyNotice {
 public:
  static void Show(const FairyBonusInfo& gift);  // with a countdown when it lasts
  static void Show(KORandomRewardType gift, float amount);

 private:
  void Initialize(const std::string& text, bool isTimed);
  Routine ShowForAWhile();
};

// Counts down how long a fairy's bonus still lasts.
class FairyTimerNotificationScript : public FairyNotice {
 public:
  void InitializeNotification(const FairyBonusInfo& gift);

 private:
  Routine CountDown(FairyBonusID bonus);
};
