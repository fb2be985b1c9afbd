// The bird game: nine birds on a wheel, each sitting on a prize. A ticket or some diamonds let the player
// choose one; for a rising price he may spin the wheel and choose again.
#pragma once
#include "progression/BirdGameSlot.h"
#include "ui/framework/PanelScript.h"

ENUM(BirdGameState, Start, Spinning, BirdPicking, ContinuePending)

class BirdGame : public PanelScript {
 public:
  Ref<Button> centerButton, newSpinButton, dropChanceInfoButton;
  Ref<TextMesh> centerText, playCostText, newSpinCostText, ticketText;
  Ref<SceneObject> playCostDiamond, playCostTicket, newSpinDiamond, newSpinTicket;
  Ref<SceneObject> bossDialogueBubble, gotPrizeBubble;
  Ref<TextMesh> bossDialogueText, gotPrizeText;
  Ref<Sprite> gotPrizeSprite;
  Ref<ParticleSystem> grandPrizeEffect;
  Ref<SoundSource> grandPrizeSound, spinningSound;
  Ref<SceneObject> wheelCenter;
  Ref<Sprite> wheelGlow;
  Ref<SceneObject> slotPrefab;
  HAS_TEMPLATE_FIELDS

  static constexpr int NUM_PRIZES = 9;

  BirdGameState gameState = BirdGameState::Start;
  std::vector<std::shared_ptr<BirdGamePrize>> allPrizes;  // those still to be won
  std::vector<Ref<BirdGameSlot>> allSlots;                // around the wheel

  void CenterButtonClicked();
  void NewSpinButtonClicked();
  void SlotButtonClicked(size_t slot);
  void CloseButtonClicked() override;
  void Destroy() override;
  void DropChanceInfoButtonClicked();

  void OnCreate() override;
  void OnFirstFrame() override;
  void OnDestroy() override;

 private:
  void CreateSlots();
  void SetState(BirdGameState state);
  void ResetGame();
  void SetupPrizes();
  std::vector<Ref<BirdGameSlot>> UnclaimedSlots() const;
  void SetSlotsTouchable(bool touchable);
  void ArrangeSlots(bool animate);
  void TurnWheel(float angle);
  void SpinWheel();
  Routine PlaySpinningSound();
  std::shared_ptr<BirdGamePrize> PickNextPrize() const;
  void DealPrizes(size_t pickedSlot);
  void ShowGotPrize();
  void AfterPickPrize();
  void Say(const std::string& key);

  bool Pay(int price, const std::string& item);
  bool PayForStart();
  void TicketUpdated(int ticket);
  void ShowCenterButton(const std::string& key, int price, bool forTicket);
  void ShowNewSpinButton(bool show);
  void OfferNewSpin() { ShowNewSpinButton(true); }

  Ref<BirdGameSlot> pickedSlot;           // the last one
  int diamondCost = 0;                    // of what the centre button offers
  int paidDiamonds = 0, paidTickets = 0;  // for a bird that has not been chosen yet
};
