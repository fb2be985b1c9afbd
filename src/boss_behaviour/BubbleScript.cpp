/*
 * Sizes, fades and moves the bubble. SetText fits the sprite and collider to the text and starts
 * the following; FadeInText and FadeOutText run routines whose flags keep them from overlapping.
 * OnFrame moves the bubble first, then counts down and starts the fade-out, but only while it is
 * fully shown. The collider's size also serves as the bubble's measure when it is kept in view.
 */
#include "boss_behaviour/BubbleScript.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/GameModel.h"
#include "core/LocalizationModel.h"
#include "core/VNConst.h"
#include "core/VNSceneTool.h"
#include "stages/framework/StageScript.h"
#include "ui/framework/NotificationModel.h"

REGISTER_COMPONENT(BubbleScript);

namespace {
constexpr float MAX_TEXT_HEIGHT = 2.7f;
constexpr float FOLLOW_TIME = 10;
constexpr float HEAD_RADIUS = 1.4f;                      // with ears and the brim of a hat
constexpr float SIDE_MARGIN = 0.15f, TOP_MARGIN = 0.9f;  // the display's bar is at the top
}  // namespace

void BubbleScript::OnCreate() {
  sprite = object->Get<SlicedSprite>();
  collider = object->Get<BoxCollider>();
}

void BubbleScript::OnFirstFrame() {
  if (bubbleTouchArea) bubbleTouchArea->touchEventDelegate.Subscribe(this, &BubbleScript::BubbleTouched);
}

void BubbleScript::BubbleTouched(int, TouchType touchType, Vec3) {
  // Only noted here; OnFrame acts on it. A touch during the fade-in is therefore kept until that
  // fade is over.
  if (touchType == TouchType::Began) touched = true;
}

void BubbleScript::SetText(const std::string& iText) {
  LocalizationModel::instance()->SetFont(bubbleText);
  // Undoes the shrinking that an earlier, longer text may have needed, before the new one is
  // bounded.
  bubbleText->scale = Vec3(CHAR_SIZE);
  bubbleText->SetText(iText);
  VNSceneTool::BoundText(bubbleText, MAX_TEXT_HEIGHT);
  GrowAroundText();
  followBoss = true;
  // Without this, the routine of an earlier text would end the following before the new text has
  // had its 10 seconds.
  StopRoutine("StopFollowingSoon");
  StartRoutine("StopFollowingSoon", StopFollowingSoon());
}

// Upwards: its foot stays over the head.
void BubbleScript::GrowAroundText() {
  constexpr Vec2 margin(0.55f, 0.5f), smallest(1.3f, 0.8f);
  // A text of 2 by 0.2 gives 2.55 by 0.7, and the minimum then raises the height to 0.8, which
  // puts the middle 0.4 above the foot.
  const Vec2 size = glm::max(Vec2(bubbleText->EstimateBounds().Size()) + margin, smallest);
  const Vec3 middle(0, size.y / 2, 0);
  sprite->dimensions = size * SpriteCollection::PIXELS_PER_UNIT;
  bubbleText->object->SetLocalPosition(middle - Vec3(0, 0, 0.01f));
  collider->size = Vec3(size, 0.1f);
  collider->center = middle;
}

Routine BubbleScript::StopFollowingSoon() {
  co_await Seconds(FOLLOW_TIME);
  followBoss = false;
}

void BubbleScript::FadeInText(float iDur) {
  if (isFadeingIn) return;
  StopRoutine("FadeOut");
  // A stopped routine does not reach its last lines, so its flag must be cleared here or later
  // fades of that kind would be refused.
  isFadeingOut = false;
  StartRoutine("FadeIn", FadeIn(iDur));
}

void BubbleScript::FadeOutText(float iDur) {
  if (isFadeingOut) return;
  StopRoutine("FadeIn");
  isFadeingIn = false;
  StartRoutine("FadeOut", FadeOut(iDur));
}

Routine BubbleScript::FadeIn(float duration) {
  isFadeingIn = true;
  isShowing = true;
  for (float timer = duration; timer > 0;) {
    timer -= Clock::FrameTime();
    SetAlpha(1 - std::max(timer, 0.0f) / duration);
    co_await NextFrame();
  }
  // Also covers a duration of zero, where the loop, and with it the division, is skipped.
  SetAlpha(1);
  collider->SetEnabled(true);
  isFadeingIn = false;
}

Routine BubbleScript::FadeOut(float duration) {
  isFadeingOut = true;
  const float before = bubbleText->color.a;  // one that has gone already must not flash up
  for (float timer = duration; timer > 0;) {
    timer -= Clock::FrameTime();
    SetAlpha(before * std::max(timer, 0.0f) / duration);
    co_await NextFrame();
  }
  SetAlpha(0);
  collider->SetEnabled(false);
  isFadeingOut = false;
  isShowing = false;
  autoHideTimer = VNConst::BOSS_DEFAULT_EXPRESSION_DUR;
}

void BubbleScript::SetAlpha(float alpha) {
  bubbleText->color.a = alpha;
  for (const auto& picture : object->GetAllBelow<Sprite>()) picture->color.a = alpha;
}

void BubbleScript::OnFrame() {
  if (followBoss) FollowHead();
  // A hidden or fading bubble still follows the head, but its time does not run.
  if (!isShowing || isFadeingIn || isFadeingOut) return;
  autoHideTimer -= Clock::FrameTime();
  if (touched || autoHideTimer <= 0) FadeOutText();
  touched = false;
}

void BubbleScript::FollowHead() {
  if (!bossTransform) {
    const Ref<BossScript> closest = BossController::instance()->GetClosestBoss(object->Position());
    if (closest) bossTransform = closest->head->object;
    return;
  }
  const Vec3 head = bossTransform->Position();
  Vec3 target(head.x + X_OFFSSET, head.y + Y_OFFSSET, VNConst::BUBBLE_Z);
  // With the head at y 3 the bubble wants to be at 5.6. If the view allows only 4, that is less
  // than 3 + 1.4 and would cover the head.
  if (InView(target).y < head.y + HEAD_RADIUS) {  // no room over the head, so beside it
    const float aside = collider->size.x / 2 + HEAD_RADIUS;
    // He sways: in the middle it stays on the side where it is.
    const float middle = std::clamp(object->Position().x, -0.5f, 0.5f);
    // A bubble at x 2 gives a middle of 0.5, so a head at 0.3 keeps it on the right; for a bubble
    // at -2 the same head keeps it on the left.
    target.x = head.x + (head.x > middle ? -aside : aside);
  }
  // Goes a fraction of the way each frame, 4% at 50 frames a second. The result is bounded once
  // more because the present place may itself be out of view, for instance after the bubble grew
  // or a panel opened.
  object->SetPosition(InView(Slerp(object->Position(), InView(target), 2 * Clock::FrameTime())));
}

Vec3 BubbleScript::InView(const Vec3& place) const {
  const float side = Camera::Main()->HalfSize().x - collider->size.x / 2 - SIDE_MARGIN;
  float left = -side, right = side;
  if (const auto panels = NotificationModel::instance()) {
    left += panels->KeptFreeLeft();
    right -= std::max(panels->KeptFreeRight(), panels->quickBarWidth);
  }
  // On tablets the display's bar is above the stage.
  const float margin = GameModel::IsIPad() ? SIDE_MARGIN : TOP_MARGIN;
  const float top = StageScript::VisibleTop() - collider->size.y - margin;
  // If open panels leave less room than the bubble needs, left exceeds right and the left bound
  // wins; std::clamp does not allow such bounds. Nothing limits y from below.
  return {std::max(left, std::min(place.x, right)), std::min(place.y, top), place.z};
}
