// One kind of cue in a finisher: a spot to tap, a stroke to swipe, a burst of taps. It is kept for all cues
// of its kind. The faster the player does it, the more coins he gets.
#pragma once
#include "boss_behaviour/FinisherDesign.h"
#include "boss_behaviour/FinisherLWFSprite.h"
#include "platform/input/Input.h"

class FinisherController;

class FinisherActionInput : public Component {
 public:
  Ref<FinisherInputLWFSprite> inputLWF;
  Ref<SceneObject> tutorial;  // shows a finger to whoever hesitates
  float tutorialWaitTime = 1;
  TEMPLATE_FIELDS(Component, inputLWF, tutorial, tutorialWaitTime)

  void Initialize(Ref<FinisherController> owner) { ownerFinisherController = owner; }
  virtual void ActivateActionInput(const Vec3& inPosition, const FinisherActionInputInfo& action);
  void DeactivateActionInput();
  virtual void FailActionInput() { Fail(FinisherInputAnimations::None); }

  bool isActive = false;
  FinisherActionInputInfo info;
  float actionTimer = 0;  // seconds left

  void OnFrame() override;

 protected:
  // Any finger may do it, since others may rest on the glass. The places are on the stage.
  virtual void TouchBegan(const Finger& finger, const Vec3& touchPosition) {}
  virtual void TouchEnd(const Finger& finger, const Vec3& touchPosition) {}
  virtual bool NeedsTutorial() const { return true; }
  virtual void ActionTimerExpired();
  virtual int Coins() const;

  void PlayInput(FinisherInputAnimations clip);
  void CompleteActionWithAnimation(FinisherInputAnimations clip);
  void ActionComplete();
  void Fail(FinisherInputAnimations clip);

  Vec3 endTouchPosition{0};  // where the coins appear

 private:
  void UpdateTimer();
  Routine FailAnimationWaiter();
  Ref<FinisherController> ownerFinisherController;
};
