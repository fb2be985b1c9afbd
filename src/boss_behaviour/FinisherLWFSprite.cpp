/*
 * Counts the scenes that a finisher's movie holds, and shows each reward as a rising, fading text
 * with a chime.
 */
#include "boss_behaviour/FinisherLWFSprite.h"

#include "boss_behaviour/FinisherDesign.h"

REGISTER_COMPONENT(FinisherLWFSprite);
REGISTER_COMPONENT(FinisherInputLWFSprite);
REGISTER_COMPONENT(FinisherCoinUI);

void FinisherLWFSprite::Initialize() {
  LWFSprite::Initialize();
  const auto has = [this](int clip) { return AnimationInfoExists(static_cast<FinisherAnimations>(clip)); };
  scenesInFinisher = 0;
  // Stops at the first missing scene: Scene01 to Scene03 and a Mash give 4, even if there is a
  // Scene05.
  while (scenesInFinisher < ToInt(FinisherAnimations::Scene10) && has(scenesInFinisher + 1))
    ++scenesInFinisher;
  if (has(ToInt(FinisherAnimations::Mash))) ++scenesInFinisher;
}

void FinisherCoinUI::Initialize(int coinAmount, int orderInSequence) {
  coinText->SetText("+" + std::to_string(coinAmount));
  // With two cues to come the pitch is 1.06, with none 1.3.
  successChime->pitch = 1.3f - 0.12f * static_cast<float>(orderInSequence);
  successChime->Play();
  StartRoutine("DoAnimation", DoAnimation());
}

Routine FinisherCoinUI::DoAnimation() {
  constexpr float HALF = 0.4f;
  const auto rise = [this] { object->Move({0, moveSpeed * Clock::FrameTime(), 0}); };
  co_await OverTime(HALF, [=](float) { rise(); });
  co_await OverTime(HALF, [=, this](float done) {
    rise();
    // Opacity runs from a half down to zero over the second part.
    coinText->color = coinSprite->color = {1, 1, 1, (1 - done) / 2};
  });
  World::Destroy(object);
}
