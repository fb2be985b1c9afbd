// The bird game's entry in the store list. Every few hours it has a free ticket to claim.
#pragma once
#include "platform/Platform.h"
#include "progression/AdsModel.h"

class BirdGameButton : public Component {
 public:
  Ref<Button> birdGameButton, claimTicketButton, freeDiamondsButton;
  Ref<SceneObject> claimTicketGroup;  // while there is one to claim
  Ref<TextMesh> playText, forFreeText, freeTicketTimeLeftText;
  TEMPLATE_FIELDS(Component, birdGameButton, claimTicketButton, freeDiamondsButton, claimTicketGroup,
                  playText, forFreeText, freeTicketTimeLeftText)

  void BirdGameButtonPressed();
  void ClaimTicketButtonPressed();
  void FreeDiamondsButtonPressed();
  void UpdateFreeTicketTime();
  void UpdateFreeTicketCountdown();

  void OnCreate() override;
  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  void CollectTicket();
  void AdjustPlayGameButtonText(int ticket);
  void VideoWatchedHandler(VideoTrigger trigger);
};
