// A zombie that comes out of its grave now and then and snatches at the boss.
#include "core/LWFSprite.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageHit.h"

namespace {

// Lets a zombie rise and sink in an endless cycle, and snatch when a part of the boss enters his
// trigger. The life cycle opens and closes the time in which he may attack through isUp, and the
// attack holds up his descent through isAttacking. The snatch itself is animation; no damage is
// dealt here.
class ZombieScript : public StageFeatureScript {
 public:
  Ref<LWFSprite> zombieLWF;
  std::vector<Ref<LWFSprite>> handsLWF;  // three
  float stayUpTime = 10, stayDownTime = 20;
  TEMPLATE_FIELDS(StageFeatureScript, zombieLWF, handsLWF, stayUpTime, stayDownTime)

  void OnFirstFrame() override {
    Play("Start", LWFAnimationClipType::Stop);
    StartRoutine("ZombieLifeCycle", ZombieLifeCycle(stayDownTime));
  }
  // The restart replaces the running cycle, so that he rises at once and no second cycle runs
  // beside it.
  void ShowOff() override { RestartRoutine("ZombieLifeCycle", ZombieLifeCycle(0)); }
  void OnTriggerEnter(Collider& other) override {
    if (isUp && !isAttacking && StageHit::PartOf(other)) {
      StartRoutine("ZombieAttackCycle", ZombieAttackCycle());
    }
  }

 private:
  // The hands have a clip of their own each.
  void Play(const std::string& clip, LWFAnimationClipType type) {
    zombieLWF->PlayAnimation(clip, type, 0);
    for (size_t hand = 0; hand < handsLWF.size(); ++hand) {
      // The names count from 1: for "Start" the first hand plays "Start1".
      handsLWF[hand]->PlayAnimation(clip + std::to_string(hand + 1), type, 0);
    }
  }
  Routine ZombieLifeCycle(float wait) {
    // The given wait holds for the first round only. After ShowOff that is 0, then stayDownTime
    // again.
    for (;; wait = stayDownTime) {
      co_await Seconds(wait);
      Play("Start", LWFAnimationClipType::PlayOnce);
      zombieLWF->QueueAnimation("Idle", LWFAnimationClipType::Loop, 0);
      for (size_t hand = 0; hand < handsLWF.size(); ++hand) {
        handsLWF[hand]->QueueAnimation("Loop" + std::to_string(hand + 1), LWFAnimationClipType::Loop, 0);
      }
      co_await Seconds(1);
      isUp = true;
      // The second spent rising is part of stayUpTime, which must therefore be at least 1.
      co_await Seconds(stayUpTime - 1);
      while (isAttacking) co_await Seconds(0.5f);
      // Cleared before the clip, so that no new attack begins while he sinks.
      isUp = false;
      Play("End", LWFAnimationClipType::PlayOnce);
    }
  }
  Routine ZombieAttackCycle() {
    isAttacking = true;
    zombieLWF->PlayAnimation("Attack", LWFAnimationClipType::PlayOnce, 0);
    zombieLWF->QueueAnimation("Idle", LWFAnimationClipType::Loop, 0);
    co_await Seconds(1.5f);
    isAttacking = false;
  }

  bool isUp = false, isAttacking = false;
};
REGISTER_COMPONENT(ZombieScript);

}  // namespace
