// A coffin that rattles at times. Who opens it and holds the boss inside gets a skeleton back, for a while.
#include "boss/BodyPart.h"
#include "boss/BossController.h"
#include "boss/BossSpecialScripts.h"
#include "core/AudioController.h"
#include "core/TouchableObject.h"
#include "stages/framework/BossBattleController.h"
#include "stages/framework/StageHit.h"

namespace {

class CoffinBoxScript : public Component {
 public:
  Ref<SceneObject> doorOpen, doorClose;
  Ref<BoxCollider> doorCollider, holdCollider;  // of the closed lid, and of the room behind it
  float minTimeBetween = 8, maxTimeBetween = 18;
  float skeletonTime = 20, holdTime = 1;
  TEMPLATE_FIELDS(Component, doorOpen, doorClose, doorCollider, holdCollider, minTimeBetween, maxTimeBetween,
                  skeletonTime, holdTime)

  void OnFirstFrame() override {
    doorCollider->object->Get<TouchableObject>()->WhenPressed(
        this, [this] { return doorClose->IsActive() && !firstCanOpen; }, [this] { Open(); });
    CanOpen(false);
  }
  void OnFrame() override {
    if (currentTimeBetween > 0) {
      currentTimeBetween -= Clock::FrameTime();
    } else if (firstCanOpen && !BossBattleController::IsDoingBattleSequence()) {
      CanOpen(true);
    }
  }
  void OnTriggerEnter(Collider& other) override {
    const auto part = StageHit::PartOf(other);
    if (!part || part->bossScript != BossController::instance()->GetLocalBoss()) return;
    boss = part->bossScript;
    // A hand that swings out and in again doesn't begin it anew.
    if (boss->IsBeingDragged() && currentHoldTimer <= 0) currentHoldTimer = holdTime;
  }
  // Every part of him counts, so that it goes faster the more of him is inside.
  void OnTriggerStay(Collider& other) override {
    if (currentHoldTimer <= 0 || !StageHit::PartOf(other)) return;
    currentHoldTimer -= Clock::PHYSICS_STEP;
    if (currentHoldTimer > 0 || !boss) return;
    holdCollider->SetEnabled(false);
    StartRoutine("PlayChangeAnim", PlayChangeAnim());
  }

 private:
  void SetLid(bool open) {
    doorOpen->SetActive(open);
    doorClose->SetActive(!open);
  }
  void StopShaking() {
    StopRoutine("Shake");
    object->SetRotation(Roll(0));
  }
  void CanOpen(bool iCanOpen) {
    firstCanOpen = !iCanOpen;
    SetLid(false);
    doorCollider->SetEnabled(iCanOpen);
    holdCollider->SetEnabled(false);
    if (iCanOpen) {
      StartRoutine("Shake", Shake());
    } else {
      currentTimeBetween = Random::Range(minTimeBetween, maxTimeBetween);
      StopShaking();
    }
  }
  void Open() {
    doorCollider->SetEnabled(false);
    holdCollider->SetEnabled(true);
    SetLid(true);
    StopShaking();
    AudioController::instance()->PlaySound(SoundEnum::CasketOpening, 1);
  }
  Routine Shake() {
    for (int rock = 0;; ++rock) {
      if (rock % 4 == 0) AudioController::instance()->PlaySound(SoundEnum::CasketShake, 1);
      for (const float side : {0.7f, -0.7f}) {
        object->SetRotation(Roll(side));
        co_await Seconds(0.15f);
      }
    }
  }

  Routine PlayChangeAnim() {
    StopRoutine("PlayChangeBackAnim");
    const auto bosses = BossController::instance();
    const Ref<BossScript> inside = bosses->GetLocalBoss();
    if (!inside || inside->IsCrownBoss()) {  // his fight would end with him
      CanOpen(false);
      co_return;
    }
    SetLid(false);
    inside->object->SetActive(false);
    StartRoutine("Shake", Shake());
    co_await Seconds(3);
    StopShaking();
    SetLid(true);
    // Another one may have come in his place meanwhile.
    if (inside) bosses->ChangeBoss(inside, BossSpecialType::SKELETON, object->Position());
    co_await Seconds(1);
    CanOpen(false);
    StartRoutine("PlayChangeBackAnim", PlayChangeBackAnim());
  }
  Routine PlayChangeBackAnim() {
    co_await Seconds(skeletonTime);
    const auto boss = BossController::instance()->GetLocalBoss();
    if (boss.As<BossSkeletonScript>()) BossController::instance()->ResetBoss(boss);
  }

  float currentTimeBetween = 0;  // until it rattles
  bool firstCanOpen = true;      // it is quiet
  float currentHoldTimer = 0;
  Ref<BossScript> boss;  // the last one that came in
};
REGISTER_COMPONENT(CoffinBoxScript);

}  // namespace
