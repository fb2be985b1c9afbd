// The counters of the display, as coins, diamonds, hearts and trophies fly to them.
#include "core/GameController.h"
#include "core/PlayerModel.h"
#include "progression/panels/StorePanel.h"
#include "ui/HUD.h"

namespace {
// Moves the counters into view while finds fly to them, pulses them on arrival and puts them away
// again. Items report three moments: dropped, collecting and collected. Diamonds and hearts are
// counted while in flight, so the counter comes in for the first and leaves STAY_TIME after the
// last. The trophy runs apart from this, as a routine that first shows the old number and then the
// new one.
constexpr float STAY_TIME = 2;  // after the last one has arrived

void Pulse(Ref<SceneObject> counter, const char* icon) {
  Tween::Pulse(counter->Child(icon), Vec3(1.1f), Vec3(1), 0.15f);
}
}  // namespace

void HUD::ItemDropped(Collectible item) {
  if (item == Collectible::Trophy) PrimeBossTrophyCollectAnimation();
}

void HUD::ItemCollecting(Collectible item) {
  if (item == Collectible::Diamond) CollectingDiamond();
  if (item == Collectible::Heart) CollectingHeart();
}

void HUD::ItemCollected(Collectible item) {
  switch (item) {
    case Collectible::Coin:
    // Weapon parts have no counter of their own here and pulse the coin icon.
    case Collectible::WeaponPart:
      return PulseCoinIcon();
    case Collectible::Diamond:
      return CollectedDiamond();
    case Collectible::Heart:
      return CollectedHeart();
    case Collectible::Trophy:
      return PlayBossTrophyCollectAnimation();
  }
}

void HUD::PulseCoinIcon() {
  Pulse(currentGold, "goldIcon");
}

void HUD::CollectingDiamond() {
  CancelCalls("MoveDiamondOut");
  // The open menu has brought it along.
  if (collectingDiamondCount++ == 0 && !hideDiamond && !mainMenuOpen) {
    Tween::MoveTo(currentDiamond, diamondPlaces.in, {menuShowHideAnimDur});
  }
}

void HUD::CollectedDiamond() {
  // One that is collected by force has never set off.
  collectingDiamondCount = std::max(collectingDiamondCount - 1, 0);
  Pulse(currentDiamond, "diamondsIcon");
  if (collectingDiamondCount > 0) return;
  // Clears a departure still pending from an earlier arrival, so the stay is measured from the
  // latest one.
  CancelCalls("MoveDiamondOut");
  CallLater(CALL(MoveDiamondOut), STAY_TIME);
}

void HUD::MoveDiamondOut() {
  if (!hideDiamond) Tween::MoveTo(currentDiamond, diamondPlaces.out, {menuShowHideAnimDur});
}

void HUD::CollectingHeart() {
  CancelCalls("MoveHeartOut");
  if (collectingHeartCount++ == 0 && !IsHidden(HEART)) {
    Tween::MoveTo(heartButton->object, sideButtonPlaces[HEART].in, {menuShowHideAnimDur});
  }
}

void HUD::CollectedHeart() {
  collectingHeartCount = std::max(collectingHeartCount - 1, 0);
  Pulse(heartButton->object, "heartIcon");
  if (collectingHeartCount > 0) return;
  CancelCalls("MoveHeartOut");
  // MoveHeartOut decides when it runs, not now: if the boss is dead or the menu open by then, the
  // heart stays in view.
  CallLater(CALL(MoveHeartOut), STAY_TIME);
}

// The new trophy is counted already while it still lies on the stage.
void HUD::PrimeBossTrophyCollectAnimation() {
  bossTrophyIcon->SetActive(true);
  bossTrophyText->SetText(std::to_string(PlayerModel::instance()->bossTrophies - 1));
}

void HUD::PlayBossTrophyCollectAnimation() {
  StartRoutine("BossTrophyAnimation", BossTrophyAnimation());
}

Routine HUD::BossTrophyAnimation() {
  // Read before the waits. With 5 trophies the icon shows 4 from the priming, turns to 5 after a
  // quarter of a second, and goes two seconds later unless the map is showing by then.
  const int trophies = PlayerModel::instance()->bossTrophies;
  co_await Seconds(0.25f);
  bossTrophyText->SetText(std::to_string(trophies));
  co_await Seconds(2);
  if (GameController::instance()->currentGameState != GameState::Map) bossTrophyIcon->SetActive(false);
}

void HUD::BossTrophyUpdateHandler(int numTrophies, int increment) {
  if (bossTrophyText->object->IsActive()) bossTrophyText->SetText(std::to_string(numTrophies));
}
