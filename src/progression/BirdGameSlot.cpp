/*
 * Shows one place on the wheel as it goes from empty to covered, revealed or claimed. The setters
 * swap in the new state and look at the old one to decide whether the bird needs an animation, so
 * repeating a call does not restart it. SetPrize must come before ClaimPrize, which pays through
 * the stored prize and then lets its picture float away.
 */
#include "progression/BirdGameSlot.h"

#include "core/AudioController.h"
#include "ui/framework/RewardLook.h"

REGISTER_COMPONENT(BirdGameSlot);

namespace {
constexpr float CURRENCY_SCALE = 1.2f, PART_SCALE = 0.6f;
constexpr float FLOAT_HEIGHT = 1.3f;

const char* CurrencyIcon(BirdPrizeType type) {
  switch (type) {
    case BirdPrizeType::Heart1:
    case BirdPrizeType::Heart2:
      return HEARTS.icon;
    case BirdPrizeType::Coin1:
    case BirdPrizeType::Coin2:
      return COINS.icon;
    case BirdPrizeType::Diamond1:
    case BirdPrizeType::Diamond2:
      return DIAMONDS.icon;
    default:
      return nullptr;
  }
}
}  // namespace

void BirdGameSlot::OnCreate() {
  // The pop sounds when the Explode clip has finished, not when it starts.
  coverLwf->animationCompleteDelegate.Subscribe(this, [](const std::string& animation) {
    if (animation == ToName(BirdGameSlotAnimation::Explode))
      AudioController::instance()->PlayUISound(SoundEnum::soundHeartPop, 1);
  });
}

void BirdGameSlot::SetAppearEmpty() {
  coverLwf->object->SetActive(false);
  prizeObject->SetActive(false);
  slotState = BirdGameSlotState::Empty;
}

void BirdGameSlot::SetCovered() {
  coverLwf->object->SetActive(true);
  // The cover is switched on above in either case, but a bird that is already sitting there does
  // not enter again.
  if (std::exchange(slotState, BirdGameSlotState::Covered) == BirdGameSlotState::Covered) return;
  coverLwf->PlayAnimation(BirdGameSlotAnimation::Enter, LWFAnimationClipType::PlayOnce, 0);
  PlayFromAnywhere(BirdGameSlotAnimation::Idle, true);
}

void BirdGameSlot::SetDizzy() {
  PlayFromAnywhere(BirdGameSlotAnimation::Dizzy, false);
}

// So that the birds do not move in step.
void BirdGameSlot::PlayFromAnywhere(BirdGameSlotAnimation animation, bool isNext) {
  const auto info = coverLwf->GetLWFAnimationInfo(animation);
  const int skipped = Random::Range(0, info->frameCount);
  // Plays what is left of the clip from a random frame, then loops the whole of it. For a clip of
  // 40 frames starting at 100, skipping 15 plays 25 frames from 115 before the loop begins at 100.
  const auto rest = std::make_shared<LWFAnimationClip>(info->startFrame + skipped, info->frameCount - skipped,
                                                       LWFAnimationClipType::PlayOnce, 0);
  // Idle has to wait for the Enter clip to end, while Dizzy replaces whatever is playing.
  isNext ? coverLwf->QueueClip(rest) : coverLwf->PlayClip(rest);
  coverLwf->QueueAnimation(animation, LWFAnimationClipType::Loop, 0);
}

void BirdGameSlot::SetRevealed() {
  prizeObject->SetActive(true);
  // Only a covered slot has a bird to shrink away; from any other state the prize is simply shown.
  if (std::exchange(slotState, BirdGameSlotState::Revealed) != BirdGameSlotState::Covered) return;
  coverLwf->PlayAnimation(BirdGameSlotAnimation::Shrink, LWFAnimationClipType::PlayOnce, 0);
}

void BirdGameSlot::SetPrize(std::shared_ptr<BirdGamePrize> iBirdGamePrize) {
  birdGamePrize = std::move(iBirdGamePrize);
  prizeCountText->SetText(std::to_string(birdGamePrize->prizeCount));
  // No currency icon means a weapon part, whose sprite comes from the other collection and is
  // drawn at a smaller scale.
  if (const char* icon = CurrencyIcon(birdGamePrize->birdPrizeType)) {
    prizeSprite->SetSprite(hudCollection, icon);
    prizeSprite->scale = Vec3(CURRENCY_SCALE);
  } else {
    prizeSprite->SetSprite(weaponPartCollection, "weaponPart" + ToName(birdGamePrize->weaponPartID));
    prizeSprite->scale = Vec3(PART_SCALE);
  }
}

void BirdGameSlot::ClaimPrize() {
  // Paid before the show begins, so the reward does not depend on the animation or FloatUp running
  // to the end.
  birdGamePrize->RewardPrize();
  slotState = BirdGameSlotState::Claimed;
  prizeObject->SetActive(true);
  coverLwf->PlayAnimation(BirdGameSlotAnimation::Explode, LWFAnimationClipType::PlayOnce, 0);
  coverLwf->QueueAnimation(BirdGameSlotAnimation::Explode2, LWFAnimationClipType::PlayOnce, 0);
  StartRoutine("FloatUp", FloatUp());
}

Routine BirdGameSlot::FloatUp() {
  co_await Seconds(2);
  AudioController::instance()->PlayUISound(SoundEnum::soundGetItem, 1);
  const Vec3 home = prizeObject->LocalPosition();
  co_await OverTime(1.5f, [=, this](float done) {
    // Height and fading share the same progress: halfway through, the prize is 0.65 up and half
    // transparent.
    prizeObject->SetLocalPosition(home + Vec3(0, FLOAT_HEIGHT * done, 0));
    prizeSprite->color.a = prizeCountText->color.a = 1 - done;
  });
  // Hidden first, so that the jump back is not seen. Without restoring place and opacity, the next
  // prize in this slot would appear too high and invisible.
  prizeObject->SetActive(false);
  prizeObject->SetLocalPosition(home);
  prizeSprite->color.a = prizeCountText->color.a = 1;
}
