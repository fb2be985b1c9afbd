/*
 * Runs a game of chance with birds on a wheel, as a small state machine driven by SetState. Paying
 * leads from Start to BirdPicking; a touched bird gets its prize, and then the player may pay to
 * continue, which spins the wheel and leads back to BirdPicking, until no prize is left. allPrizes
 * holds what can still be won, one for each slot that is not claimed. A payment stays in
 * paidDiamonds or paidTickets until a bird is touched, and closing the panel before that returns
 * it.
 */
#include "progression/BirdGame.h"

#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/VNTool.h"
#include "platform/device/Device.h"
#include "progression/AnalyticsModel.h"
#include "progression/ObjectiveController.h"
#include "ui/HUD.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(BirdGame);
DEFINE_TEMPLATE_FIELDS(BirdGame, PanelScript, centerButton, newSpinButton, dropChanceInfoButton, centerText,
                       playCostText, newSpinCostText, ticketText, playCostDiamond, playCostTicket,
                       newSpinDiamond, newSpinTicket, bossDialogueBubble, gotPrizeBubble, bossDialogueText,
                       gotPrizeText, gotPrizeSprite, grandPrizeEffect, grandPrizeSound, spinningSound,
                       wheelCenter, wheelGlow, slotPrefab)

namespace {
constexpr int START_COST = 50;
constexpr int GRAND_PRIZE = 100;  // worth in diamonds
constexpr float RADIUS = 3;
constexpr float ARRANGE_TIME = 0.5f;
constexpr float SPIN_DELAY = 1, SPIN_TIME = 4;
constexpr int SPIN_ROUNDS = 8;
}  // namespace

void BirdGame::OnCreate() {
  OnClick(centerButton, this, &BirdGame::CenterButtonClicked);
  OnClick(newSpinButton, this, &BirdGame::NewSpinButtonClicked);
  OnClick(dropChanceInfoButton, this, &BirdGame::DropChanceInfoButtonClicked);
  GameController::instance()->GameTicketUpdatedDelegate.Subscribe(this, &BirdGame::TicketUpdated);
  // A payment that has not yet bought a pick is reported as owed to the player, just as Destroy
  // would return it.
  GameController::instance()->AskWhatIsOwedDelegate.Subscribe(this, [this](OwedRewards& owed) {
    owed.diamonds += paidDiamonds;
    owed.gameTickets += paidTickets;
  });
  PanelScript::OnCreate();
}

void BirdGame::OnFirstFrame() {
  PanelScript::OnFirstFrame();
  // Called by hand for the tickets the player already has, since the event tells of changes.
  TicketUpdated(PlayerModel::instance()->gameTicket);
  // The slots have to exist before the Start state, which resets and arranges them.
  CreateSlots();
  SetState(BirdGameState::Start);
  Say("BIRDGAME_INTRO");
}

void BirdGame::OnDestroy() {
  const Ref<GameModel> settings = GameModel::instance();
  const Ref<AudioController> audio = AudioController::instance();
  if (audio && settings) audio->ResetUISound(settings->mainSoundLevel, settings->bossSoundLevel);
  PanelScript::OnDestroy();
}

void BirdGame::CreateSlots() {
  for (size_t i = 0; i < NUM_PRIZES; ++i) {
    const Ref<SceneObject> slot = World::Copy(slotPrefab, wheelCenter);
    slot->SetLocalPosition({0, 0, -0.4f});  // behind whatever panel opens over this one
    allSlots.push_back(slot->Get<BirdGameSlot>());
    // The index is captured by value; it is the slot's place in allSlots, which SlotButtonClicked
    // looks up.
    allSlots.back()->slotButton->Clicked.Subscribe(this, [this, i](Ref<Button>) { SlotButtonClicked(i); });
  }
}

void BirdGame::CloseButtonClicked() {
  AudioController::instance()->PlayUISound(SoundEnum::Click, 1);
  Destroy();
}

void BirdGame::Destroy() {
  PanelScript::Destroy();
  // The amount is set to 0 before the diamonds are added, so it is not reported as owed on top of
  // the new balance, and a second call returns nothing.
  PlayerModel::instance()->AddDiamond(std::exchange(paidDiamonds, 0));
  PlayerModel::instance()->AddGameTicket(std::exchange(paidTickets, 0));
}

void BirdGame::DropChanceInfoButtonClicked() {
  PlayClick();
  Device::OpenAddress(ServerVarsModel::birdGameDropChanceInfoURL);
}

void BirdGame::Say(const std::string& key) {
  ShowLocalized(bossDialogueText, key);
}

// The course of a game.

void BirdGame::SetState(BirdGameState state) {
  gameState = state;
  centerButton->object->SetActive(state == BirdGameState::Start || state == BirdGameState::ContinuePending);
  // Also cancels an offer that is still waiting from the state before.
  ShowNewSpinButton(false);
  SetSlotsTouchable(state == BirdGameState::BirdPicking);
  switch (state) {
    case BirdGameState::Start:
      ResetGame();
      diamondCost = START_COST;
      ShowCenterButton("PLAY", diamondCost, PlayerModel::instance()->HaveGameTicket());
      break;
    case BirdGameState::BirdPicking:
      for (const auto& slot : UnclaimedSlots()) slot->SetCovered();
      Say("BIRDGAME_BIRD_PICKING");
      break;
    case BirdGameState::ContinuePending:
      ShowCenterButton("CONTINUE", diamondCost, false);
      Tween::Value(wheelGlow->object, 0.6f, 1, [glow = wheelGlow](float alpha) { glow->color.a = alpha; },
                   {.duration = 0.4f, .legs = 10});
      // Shows what lay under the birds that were not chosen.
      for (const auto& slot : UnclaimedSlots()) slot->SetRevealed();
      // The offer of a new game comes 3 seconds later, unless the player continues first and the
      // change of state cancels it.
      CallLater(CALL(OfferNewSpin), 3);
      break;
    case BirdGameState::Spinning:
      break;
  }
}

void BirdGame::ResetGame() {
  // Before arranging, because ArrangeSlots passes over claimed slots.
  for (const auto& slot : allSlots) slot->SetAppearEmpty();
  ArrangeSlots(false);
  SetupPrizes();
}

void BirdGame::SetupPrizes() {
  allPrizes.clear();
  for (const BirdPrizeType type : ValuesIn<BirdPrizeType>()) {
    if (type == BirdPrizeType::None) continue;
    allPrizes.push_back(std::make_shared<BirdGamePrize>());
    allPrizes.back()->SetupPrize(type);
  }
  Random::Shuffle(allPrizes);
}

void BirdGame::CenterButtonClicked() {
  if (gameState == BirdGameState::Start) {
    if (!PayForStart()) return;
    SetState(BirdGameState::BirdPicking);
    AudioController::instance()->PlayUISound(SoundEnum::soundPurchase, 1);
  } else if (gameState == BirdGameState::ContinuePending) {
    if (!Pay(diamondCost, "Continue")) return;
    AudioController::instance()->PlayUISound(SoundEnum::soundPurchase, 1);
    // The claimed bird leaves the wheel; ArrangeSlots switches a slot on again once it is no
    // longer claimed.
    pickedSlot->object->SetActive(false);
    // With a single prize left there is nothing to mix, so the last bird can be touched without a
    // spin.
    if (allPrizes.size() < 2) {
      SetState(BirdGameState::BirdPicking);
      return;
    }
    SetState(BirdGameState::Spinning);
    ArrangeSlots(true);
    // Lets the birds reach their new places and rest for half a second: 0.5 + 0.5 = 1 second.
    CallLater(CALL(SpinWheel), ARRANGE_TIME + 0.5f);
  }
}

void BirdGame::NewSpinButtonClicked() {
  if (!PayForStart()) return;
  AudioController::instance()->PlayUISound(SoundEnum::soundPurchase, 1);
  const Ref<PlayerModel> player = PlayerModel::instance();
  player->IncrementBirdGamePlayCount();
  Log::Debug("bird game play count: {}", player->birdGamePlayCount);
  // Gives up whatever was left of the old game and goes straight to picking, without the Start
  // state and its button.
  ResetGame();
  SetState(BirdGameState::BirdPicking);
}

// The birds.

std::vector<Ref<BirdGameSlot>> BirdGame::UnclaimedSlots() const {
  std::vector<Ref<BirdGameSlot>> slots = allSlots;
  std::erase_if(slots, [](const auto& slot) { return slot->slotState == BirdGameSlotState::Claimed; });
  return slots;
}

void BirdGame::SetSlotsTouchable(bool touchable) {
  for (const auto& slot : allSlots) {
    slot->slotButton->SetEnabled(touchable && slot->slotState != BirdGameSlotState::Claimed);
  }
}

void BirdGame::ArrangeSlots(bool animate) {
  const auto slots = UnclaimedSlots();
  for (size_t i = 0; i < slots.size(); ++i) {
    const Ref<SceneObject> slot = slots[i]->object;
    // Spreads the slots evenly: of 4 the second stands at 90 degrees, which is (0, 3) at a radius
    // of 3. Claimed ones leave no gap.
    const float angle = glm::radians(360 * static_cast<float>(i) / static_cast<float>(slots.size()));
    const Vec3 place(RADIUS * std::cos(angle), RADIUS * std::sin(angle), slot->LocalPosition().z);
    Tween::MoveTo(slot, place, {animate ? ARRANGE_TIME : 0});
    slot->SetActive(true);
  }
  // The angle stays as it is; the call sets the birds upright against it.
  TurnWheel(wheelCenter->LocalAngles().z);
}

// The birds stay upright.
void BirdGame::TurnWheel(float angle) {
  wheelCenter->SetLocalAngles({0, 0, angle});
  for (const auto& slot : allSlots) slot->object->SetLocalAngles({0, 0, -angle});
}

void BirdGame::SpinWheel() {
  for (const auto& slot : UnclaimedSlots()) slot->SetCovered();
  // Between 8 and 9 rounds, so the wheel comes to rest at a random angle. That does not affect the
  // prize, which is drawn when a bird is touched.
  const float rounds = Random::Range(static_cast<float>(SPIN_ROUNDS), SPIN_ROUNDS + 1.0f);
  Tween::Value(wheelCenter, wheelCenter->LocalAngles().z, -360 * rounds,
               [this](float angle) { TurnWheel(angle); },
               {.duration = SPIN_TIME,
                .delay = SPIN_DELAY,
                .easing = Easing::QuadraticInOut,
                .onEnd = OwnedBy(this, [this] { SetState(BirdGameState::BirdPicking); })});
  // Due 1 + 4 / 2 = 3 seconds from now, halfway through the turn, where its easing is fastest.
  CallLater({"SetDizzy",
             [this] {
               for (const auto& slot : UnclaimedSlots()) slot->SetDizzy();
             }},
            SPIN_DELAY + SPIN_TIME / 2);
  StartRoutine("PlaySpinningSound", PlaySpinningSound());
}

// It rises and falls with the speed of the wheel.
Routine BirdGame::PlaySpinningSound() {
  // The same delay as the wheel's, so that sound and movement start together.
  co_await Seconds(SPIN_DELAY);
  spinningSound->Play();
  co_await OverTime(SPIN_TIME, [this](float done) {
    // The inner term climbs from 0 to 1 at half time and falls back to 0. So the pitch goes from
    // 0.5 to 1 and back, and the sound is silent at both ends.
    const float speed = Ease(Easing::QuadraticOut, 1 - std::abs(2 * done - 1));
    spinningSound->pitch = 0.5f + speed / 2;
    spinningSound->volume = std::min(1.0f, speed * 2);
  });
  spinningSound->Stop();
}

void BirdGame::SlotButtonClicked(size_t slot) {
  // The state remains BirdPicking while the prize is shown, so the pending call is what tells that
  // a bird has already been taken.
  const bool hasPicked = HasCall("AfterPickPrize");
  if (gameState != BirdGameState::BirdPicking || hasPicked) return;
  pickedSlot = allSlots.at(slot);
  if (pickedSlot->slotState != BirdGameSlotState::Covered) {
    Log::Error("Rewarded a price thats not covered!");
    return;
  }
  // From here on the payment is used up, and closing the panel no longer returns it.
  paidDiamonds = paidTickets = 0;
  // True for the first pick of a game, when no prize has been taken out yet.
  ObjectiveController::instance()->AddToBirdSpins(allPrizes.size() == NUM_PRIZES);
  // The order matters: dealing puts the drawn prize at the front of the list and under this slot,
  // claiming hands it out, and erasing the front then removes that same prize.
  DealPrizes(slot);
  pickedSlot->ClaimPrize();
  allPrizes.erase(allPrizes.begin());
  SetSlotsTouchable(false);
  CallLater(CALL(ShowGotPrize), 0.55f);
  CallLater(CALL(AfterPickPrize), 4);
}

// What is drawn lies under the bird that was touched, whichever that is; the others follow around the wheel.
void BirdGame::DealPrizes(size_t slot) {
  // Brings the drawn prize to the front and keeps the order around it: with C drawn, A B C D
  // becomes C D A B.
  std::ranges::rotate(allPrizes, std::ranges::find(allPrizes, PickNextPrize()));
  size_t prize = 0;
  for (size_t i = 0; i < allSlots.size(); ++i) {
    // Starts at the touched slot and wraps around: of 5 slots with 3 touched, the order is 3, 4,
    // 0, 1, 2. There must be a prize for each unclaimed slot, or at() throws.
    const auto& next = allSlots[(slot + i) % allSlots.size()];
    if (next->slotState != BirdGameSlotState::Claimed) next->SetPrize(allPrizes.at(prize++));
  }
}

// The less a prize is worth, the likelier it is.
std::shared_ptr<BirdGamePrize> BirdGame::PickNextPrize() const {
  // Prizes worth 10 and 40 weigh 0.1 and 0.025, so the first comes in 80 of 100 draws. The worth
  // must not be 0.
  const auto chance = [](const auto& prize) { return 1 / static_cast<float>(prize->GetDiamondWeight()); };
  float all = 0;
  for (const auto& prize : allPrizes) all += chance(prize);
  // A point on the line of all weights laid end to end; the loop walks along it until the point is
  // passed. With the weights above, 0.11 leaves 0.01 after the first prize and so picks the
  // second.
  float drawn = Random::Range(0.0f, all);
  for (const auto& prize : allPrizes) {
    drawn -= chance(prize);
    if (drawn <= 0) return prize;
  }
  // Reached when rounding leaves a tiny rest after the last prize. The list must not be empty.
  return allPrizes.back();
}

void BirdGame::ShowGotPrize() {
  const BirdGamePrize& prize = *pickedSlot->birdGamePrize;
  const std::string text =
      VNTool::ReplaceStringInString(Localized("BIRDGAME_GOT_PRIZE"), "[XXX]", prize.PrizeName());
  ShowText(gotPrizeText, VNTool::ReplaceStringInString(text, "[YYY]", std::to_string(prize.prizeCount)));
  gotPrizeSprite->SetSprite(pickedSlot->prizeSprite->Collection(), pickedSlot->prizeSprite->SpriteName());
  gotPrizeSprite->scale = pickedSlot->prizeSprite->scale;
  bossDialogueBubble->SetActive(false);
  gotPrizeBubble->SetActive(true);
  if (prize.diamondCost < GRAND_PRIZE) return;
  grandPrizeEffect->Play();
  grandPrizeSound->Play();
}

void BirdGame::AfterPickPrize() {
  gotPrizeBubble->SetActive(false);
  bossDialogueBubble->SetActive(true);
  if (allPrizes.empty()) {
    SetState(BirdGameState::Start);
    Say("BIRDGAME_NEW_GAME");
    // After SetState, which has just switched this button on; a finished game is followed by the
    // offer of a new spin instead.
    centerButton->object->SetActive(false);
    OfferNewSpin();
  } else {
    // The first pick leaves NUM_PRIZES - 1 prizes and gives index 0, the second gives 1. The list
    // needs NUM_PRIZES - 1 costs. Set before the state changes, because SetState shows the price.
    diamondCost = ServerVarsModel::birdGameContinueCost.at(NUM_PRIZES - 1 - allPrizes.size());
    SetState(BirdGameState::ContinuePending);
    Say("BIRDGAME_CONTINUE");
  }
}

// Paying.

bool BirdGame::Pay(int price, const std::string& item) {
  const Ref<PlayerModel> player = PlayerModel::instance();
  if (!player->HaveEnoughDiamond(price, true, PurchaseType::BirdGame, item)) {
    PlayClick();
    return false;
  }
  player->AddDiamond(-price);
  // Remembered until a bird is touched, for the refund in Destroy.
  paidDiamonds = price;
  AnalyticsModel::LogPurchaseItem(ToName(PurchaseType::BirdGame) + "." + item, ResourceType::Diamond, price,
                                  1);
  return true;
}

// A ticket goes before diamonds, and a start paid with one leaves paidDiamonds untouched. False
// means that nothing was taken.
bool BirdGame::PayForStart() {
  const Ref<PlayerModel> player = PlayerModel::instance();
  if (!player->HaveGameTicket()) return Pay(START_COST, "StartGame");
  player->AddGameTicket(-1);
  paidTickets = 1;
  return true;
}

void BirdGame::TicketUpdated(int ticket) {
  const bool hasTicket = ticket > 0;
  newSpinDiamond->SetActive(!hasTicket);
  newSpinTicket->SetActive(hasTicket);
  newSpinCostText->SetText(hasTicket ? "1" : std::to_string(START_COST));
  ticketText->SetText("x" + std::to_string(ticket));
}

void BirdGame::ShowCenterButton(const std::string& key, int price, bool forTicket) {
  ShowLocalized(centerText, key);
  playCostTicket->SetActive(forTicket);
  playCostDiamond->SetActive(!forTicket);
  playCostText->SetText(forTicket ? "1" : std::to_string(price));
}

void BirdGame::ShowNewSpinButton(bool show) {
  // Cancelled whether showing or hiding, so an offer that was planned earlier cannot bring the
  // button back in a later state.
  CancelCalls("OfferNewSpin");
  const Ref<PlayerModel> player = PlayerModel::instance();
  // Without a ticket or enough diamonds for a start, the button stays disabled even when it is
  // asked for.
  const bool canPay = player->HaveGameTicket() || player->diamonds >= START_COST;
  VNTool::SetEnableWithAlpha(newSpinButton, show && canPay);
}
