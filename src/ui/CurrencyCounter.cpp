/*
 * Shows an amount that the player owns and follows its changes while the counter is enabled. The
 * base class does the subscribing and writing; each currency supplies its event, its total and its
 * text.
 */
#include "ui/CurrencyCounter.h"

#include "core/GameController.h"
#include "core/PlayerModel.h"

REGISTER_COMPONENT(CurrentGold);
REGISTER_COMPONENT(CurrentDiamond);
REGISTER_COMPONENT(CurrentHeart);

void CurrencyCounter::OnFirstFrame() {
  if (!Text()) Log::Error("{} on {} has no text", Class().name, object->Name());
}

void CurrencyCounter::OnEnable() {
  Changed().Subscribe(this, &CurrencyCounter::Update);
  // Changes made while the counter was disabled were not heard, so the total is read afresh.
  Show(Total());
}

void CurrencyCounter::OnDisable() {
  // Changed() goes through the game controller, so it can't be asked once that is gone, as may
  // happen at shutdown.
  if (GameController::instance()) Changed().Unsubscribe(this, &CurrencyCounter::Update);
}

void CurrencyCounter::Show(int total) {
  if (const Ref<TextMesh> text = Text()) text->SetText(std::to_string(total));
}

Event<int, int>& CurrentGold::Changed() const {
  return GameController::instance()->GoldUpdatedDelegate;
}
int CurrentGold::Total() const {
  return PlayerModel::instance()->gold;
}

Event<int, int>& CurrentDiamond::Changed() const {
  return GameController::instance()->DiamondUpdatedDelegate;
}
int CurrentDiamond::Total() const {
  return PlayerModel::instance()->diamonds;
}

Event<int, int>& CurrentHeart::Changed() const {
  return GameController::instance()->HeartUpdatedDelegate;
}
int CurrentHeart::Total() const {
  return PlayerModel::instance()->hearts;
}
