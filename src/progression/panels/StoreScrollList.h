// The free diamonds in the store: a video pays a few. After some videos it takes a while until there are
// more.
#pragma once
#include "platform/Platform.h"
#include "platform/time/DateTime.h"

class RewardedAdViewer;

class StoreScrollList : public Component {
 public:
  Ref<Button> freeDiamondsButton;
  Ref<SlicedSprite> freeDiamondsSprite;
  Ref<TextMesh> freeDiamondsLabel;  // "Free Diamonds", or how long until there are more
  Ref<RewardedAdViewer> adViewer;
  HAS_TEMPLATE_FIELDS

  void FreeDiamondsButtonPressed();

  void OnCreate() override;

 private:
  void UpdateFreeDiamonds();
  void SetButtonActive(bool active);
  void ShowCountdown(TimeSpan timeLeft);
  void RewardFreeDiamonds();

  bool isFreeDiamondPressed = false;
};
