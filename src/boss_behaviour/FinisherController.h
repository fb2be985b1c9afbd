// The finisher of the loaded stage: a short film over a beaten boss, which the player drives with timed
// touches.
#pragma once
#include <deque>

#include "boss_behaviour/FinisherDesign.h"
#include "core/Singleton.h"

class BossScript;
class FinisherActionInput;
class FinisherLWFSprite;

class FinisherController : public Singleton<FinisherController> {
 public:
  Ref<SceneObject> finisherLWFPrefab, coinUIPrefab;
  TEMPLATE_FIELDS(Singleton<FinisherController>, finisherLWFPrefab, coinUIPrefab)

  bool hasPerformedFirstAction = false;         // in this sequence
  bool failable = true;                         // a touch that comes too late ends it
  Ref<FinisherLWFSprite> bossLWF, finisherLWF;  // the boss, and the scene around him

  void LoadFinisher(StageID stageID);
  void PerformFinisherSequence(Ref<BossScript> boss, bool isFailable);
  bool isDoingFinisherSequence() const { return isRunning; }
  void SetFinisherFailable(bool isFailable) { failable = isFailable; }

  // Told by the cues.
  void FinisherActionCompleted(Ref<FinisherActionInput> completedAction, const Vec3& endTouchPosition,
                               int coinsEarned);
  void FinisherActionTimedOut(Ref<FinisherActionInput> timedOutAction);

  void OnCreate() override;

 private:
  Routine MakeLWFsSoon(std::string folder);
  Ref<FinisherLWFSprite> MakeLWF(const std::string& movie, const std::string& pictures,
                                 const std::string& flags);
  void SetRunning(bool runs);
  Routine PerformFinisherSequenceHelper(Ref<BossScript> boss, bool isFailable);
  void ActivateNextActionGroup();
  void ActivateNextAction();
  void ActivateNextAnimation();
  void PlayOnBoth(FinisherAnimations clip, FinisherAnimations next);
  void AnimationCompleteHandler(std::string lastAnimation);
  void PlayInputSound(int group);
  Routine PlayLater(SoundEnum sound, float delay);
  void LeaveStage();  // what a good and a bad end have in common
  void BreakOff();
  void EndSequence();
  Routine WaitAndHealBoss();
  void BossAwakeHandler(std::string iOwnerID, bool isRevived);
  void ParkLWFs();
  const FinisherActionGroup* Group(int number) const;

  bool isRunning = false;
  std::map<FinisherActionType, Ref<FinisherActionInput>> allActionInputs;
  FinisherDesign design;
  std::deque<FinisherActionInputInfo> activeActionQueue;
  int currentActionGroup = 0;  // from 1
  Ref<BossScript> activeBoss;
  bool mashNext = false;
  Vec3 lwfPosition{0};
  Ref<SceneObject> blocker;
};
