/*
 * Handles the player's part in a finisher: one input is activated with an action's data, watches
 * fingers and time, and reports to the finisher controller. On success isActive drops at once, the
 * winning animation plays, and only then are the coins paid and the completion reported. When time
 * runs out, the controller is told, unless a kind treats that as its success. The subclasses
 * decide which touches count, and the two helpers at the end animate the tutorial fingers.
 */
#include "boss_behaviour/FinisherActionInput.h"

#include "boss_behaviour/FinisherController.h"
#include "core/PlayerModel.h"
#include "core/VNConst.h"

REGISTER_COMPONENT(FinisherActionInput);

void FinisherActionInput::ActivateActionInput(const Vec3& inPosition, const FinisherActionInputInfo& action) {
  object->SetPosition(inPosition);
  isActive = true;
  info = action;
  actionTimer = action.actionTime;
  if (tutorial) tutorial->SetActive(false);
}

void FinisherActionInput::DeactivateActionInput() {
  isActive = false;
  object->SetPosition(VNConst::POS_OFF_SCREEN);
}

void FinisherActionInput::OnFrame() {
  if (isActive) UpdateTimer();
  for (const Finger& finger : Input::Fingers()) {
    // Tested for every finger, because an earlier one in the same frame may have completed the
    // action.
    if (!isActive) return;
    const Vec3 place = Flat(Camera::Main()->ScreenToWorld(finger.position));
    if (finger.phase == FingerPhase::Began) TouchBegan(finger, place);
    if (finger.phase == FingerPhase::Ended) TouchEnd(finger, place);
  }
}

void FinisherActionInput::UpdateTimer() {
  // An action given a time of 0 never expires. After an expiry this also keeps ActionTimerExpired
  // from being called again.
  if (actionTimer <= 0) return;
  actionTimer = std::max(0.0f, actionTimer - Clock::FrameTime());
  // With 5 seconds for the action and a wait of 2, the tutorial appears once fewer than 3 are
  // left.
  if (tutorial && actionTimer < info.actionTime - tutorialWaitTime && NeedsTutorial())
    tutorial->SetActive(true);
  if (actionTimer <= 0) ActionTimerExpired();
}

void FinisherActionInput::ActionTimerExpired() {
  ownerFinisherController->FinisherActionTimedOut(this);
}

void FinisherActionInput::PlayInput(FinisherInputAnimations clip) {
  if (inputLWF && clip != FinisherInputAnimations::None) {
    inputLWF->PlayAnimation(clip, LWFAnimationClipType::PlayOnce, 0);
  }
}

// The sign says that it was right before the next one comes.
void FinisherActionInput::CompleteActionWithAnimation(FinisherInputAnimations clip) {
  // Stops the timer as well, so the coins paid after the animation still reflect the moment of
  // success.
  isActive = false;
  PlayInput(clip);
  inputLWF->animationCompleteDelegate.Subscribe(this, [this](std::string) {
    // Serves one animation only; if it stayed subscribed, the next one to end would complete the
    // action again.
    inputLWF->animationCompleteDelegate.Unsubscribe(this);
    ActionComplete();
  });
}

int FinisherActionInput::Coins() const {
  // The share of time left scales the reward, rounded down: 2.5 of 5 seconds left with a reward of
  // 25 gives 12 coins. Without a time limit it gives none.
  const float speed = info.actionTime > 0 ? actionTimer / info.actionTime : 0;
  return static_cast<int>(speed * static_cast<float>(info.actionReward));
}

void FinisherActionInput::ActionComplete() {
  // Asked once, so that the sum paid and the sum reported agree. Subclasses may count differently.
  const int coins = Coins();
  PlayerModel::instance()->AddGold(coins);
  ownerFinisherController->FinisherActionCompleted(this, endTouchPosition, coins);
}

void FinisherActionInput::Fail(FinisherInputAnimations clip) {
  isActive = false;
  if (tutorial) tutorial->SetActive(false);
  PlayInput(clip);
  StartRoutine("FailAnimationWaiter", FailAnimationWaiter());
}

Routine FinisherActionInput::FailAnimationWaiter() {
  co_await Seconds(0.7f);
  // The input may have been activated anew during the wait, and must then stay where it was put.
  if (!isActive) object->SetPosition(VNConst::POS_OFF_SCREEN);
}

namespace {

class TapFinisherActionInput : public FinisherActionInput {
 public:
  float tapRadius = 1;
  TEMPLATE_FIELDS(FinisherActionInput, tapRadius)

  void ActivateActionInput(const Vec3& inPosition, const FinisherActionInputInfo& action) override {
    FinisherActionInput::ActivateActionInput(inPosition + action.pos, action);
    PlayInput(FinisherInputAnimations::Tap_Init);
  }
  void FailActionInput() override { Fail(FinisherInputAnimations::Tap_Fail); }

 protected:
  void TouchBegan(const Finger&, const Vec3& touchPosition) override {
    // A tap too far away is ignored, not failed, so the player may try again while time remains.
    if (glm::distance(touchPosition, info.pos) > tapRadius) return;
    endTouchPosition = touchPosition;
    CompleteActionWithAnimation(FinisherInputAnimations::Tap_Win);
  }
};
REGISTER_COMPONENT(TapFinisherActionInput);

class SwipeFinisherActionInput : public FinisherActionInput {
 public:
  float minimumSwipeDistance = 8;  // mm
  TEMPLATE_FIELDS(FinisherActionInput, minimumSwipeDistance)

  void ActivateActionInput(const Vec3& inPosition, const FinisherActionInputInfo& action) override {
    FinisherActionInput::ActivateActionInput(inPosition, action);
    // Forgets touches that began under the previous action, so that lifting such a finger cannot
    // complete this one.
    starts.clear();
    // Each step of the direction turns the sign 45 degrees clockwise: 2 gives -90, which points
    // right. SIGNS below must keep the same order.
    object->SetLocalAngles({0, 0, -45.0f * static_cast<float>(ToInt(action.dir))});  // drawn pointing up
    PlayInput(FinisherInputAnimations::Swipe_Init);
  }
  void FailActionInput() override { Fail(FinisherInputAnimations::Swipe_Fail); }

 protected:
  void TouchBegan(const Finger& finger, const Vec3&) override { starts[finger.id] = finger.position; }

  void TouchEnd(const Finger& finger, const Vec3& touchPosition) override {
    const auto start = starts.find(finger.id);
    if (start == starts.end()) return;  // it was down before
    // Converted from screen units to millimetres, so the required length is the same on every
    // display density.
    const Vec2 stroke = (finger.position - start->second) / Window::Millimetre();
    // A stroke that is too short or goes wrong costs nothing but time.
    if (glm::length(stroke) < minimumSwipeDistance || !GoesTheRightWay(stroke)) return;
    endTouchPosition = touchPosition;
    CompleteActionWithAnimation(FinisherInputAnimations::Swipe_Win);
  }

 private:
  // A straight direction cares for one axis only, a slanting one for both.
  bool GoesTheRightWay(const Vec2& stroke) const {
    // Right and up for each direction, clockwise from up. Direction 0 accepts a stroke of (-3,
    // 10), as only up matters, while direction 1 refuses it because it also has to go right.
    static constexpr std::array<std::pair<int, int>, 8> SIGNS{
        {{0, 1}, {1, 1}, {1, 0}, {1, -1}, {0, -1}, {-1, -1}, {-1, 0}, {-1, 1}}};
    // The index is not checked, so the direction's value must be from 0 to 7.
    const auto [right, up] = SIGNS[static_cast<size_t>(ToInt(info.dir))];
    const auto agrees = [](float way, int sign) { return sign == 0 || way * static_cast<float>(sign) > 0; };
    return agrees(stroke.x, right) && agrees(stroke.y, up);
  }
  std::unordered_map<int, Vec2> starts;  // on the screen, by finger
};
REGISTER_COMPONENT(SwipeFinisherActionInput);

// Every tap counts until the time is up. It can't go wrong.
class MultiTapFinisherActionInput : public FinisherActionInput {
 public:
  Ref<Sprite> circleSprite;
  float minSize = 1, maxSize = 3;
  Ref<SoundSource> clickSound;
  TEMPLATE_FIELDS(FinisherActionInput, circleSprite, minSize, maxSize, clickSound)

  void ActivateActionInput(const Vec3& inPosition, const FinisherActionInputInfo& action) override {
    FinisherActionInput::ActivateActionInput(inPosition, action);
    // Loops until the time is up. Unlike PlayInput, this does not test inputLWF, so this kind
    // cannot do without one.
    inputLWF->PlayAnimation(FinisherInputAnimations::MultiTap, LWFAnimationClipType::Loop, 0);
    totalTaps = 0;
    ShowTaps();
  }
  void FailActionInput() override {}

 protected:
  // One tap shows that the player has understood, so the tutorial is not brought up after it.
  bool NeedsTutorial() const override { return totalTaps == 0; }
  // Here the reward is per tap and speed plays no part: 12 taps at 5 make 60.
  int Coins() const override { return totalTaps * info.actionReward; }
  // Running out of time is the regular, successful end here, so the controller gets a completion
  // instead of a timeout, even with no taps.
  void ActionTimerExpired() override { CompleteActionWithAnimation(FinisherInputAnimations::Tap_Win); }

  // Counts when a finger lifts, so several fingers at once each add a tap.
  void TouchEnd(const Finger&, const Vec3& touchPosition) override {
    endTouchPosition = touchPosition;
    ++totalTaps;
    ShowTaps();
    clickSound->Play();
  }

 private:
  void ShowTaps() {
    constexpr float TAPS_TO_FILL = 25;
    // Grows evenly and is not capped: from 1 to 3, 10 taps give 1.8, 25 give 3 and 50 give 5.
    const float size = minSize + static_cast<float>(totalTaps) / TAPS_TO_FILL * (maxSize - minSize);
    circleSprite->object->SetLocalScale({size, size, 1});
  }
  int totalTaps = 0;
};
REGISTER_COMPONENT(MultiTapFinisherActionInput);

// Asks for nothing: the next scene follows by itself.
class VoidFinisherActionInput : public FinisherActionInput {
 public:
  void OnFrame() override {
    // Replaces the base's frame work, so no timer runs and no finger is read. As the timer is
    // still full, an action with a time limit pays its whole reward.
    if (isActive) ActionComplete();
  }
};
REGISTER_COMPONENT(VoidFinisherActionInput);

// The finger that shows how to tap.
class TapFinisherTutorialHelper : public Component {
 public:
  Ref<SceneObject> fingerUp, fingerDown;
  float switchTime = 0.3f;
  TEMPLATE_FIELDS(Component, fingerUp, fingerDown, switchTime)

  void OnCreate() override { CallRepeatedly(CALL(Switch), switchTime, switchTime); }

 private:
  void Switch() {
    // Exactly one of the two pictures is active after each switch, and the first switch shows the
    // finger down.
    fingerIsUp = !fingerIsUp;
    fingerUp->SetActive(fingerIsUp);
    fingerDown->SetActive(!fingerIsUp);
  }
  bool fingerIsUp = true;
};
REGISTER_COMPONENT(TapFinisherTutorialHelper);

// The finger that shows how to swipe: it glides from one place to the other, and again.
class SwipeFinisherTutorialHelper : public Component {
 public:
  Ref<SceneObject> finger, startPos, endPos;
  float swipeTime = 1.1f;
  TEMPLATE_FIELDS(Component, finger, startPos, endPos, swipeTime)

  void OnFrame() override {
    // The remainder carries over into the next round, so the rhythm does not drift. swipeTime must
    // not be 0, as it is the divisor.
    swipeTimer = std::fmod(swipeTimer + Clock::FrameTime(), swipeTime);
    const float left = 1 - swipeTimer / swipeTime;
    // Fast at first and slowing towards the end: at half the time left is 0.5, and the finger has
    // gone 0.75 of the way.
    finger->SetLocalPosition(glm::mix(startPos->LocalPosition(), endPos->LocalPosition(), 1 - left * left));
  }

 private:
  float swipeTimer = 0;
};
REGISTER_COMPONENT(SwipeFinisherTutorialHelper);

}  // namespace
