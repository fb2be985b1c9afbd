// What goes on at the camping site: a fire that burns, a man who looks out of his van, skunks.
#include "boss/BodyPart.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "core/LWFSprite.h"
#include "core/TouchableObject.h"
#include "core/VNConst.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageFeatureScript.h"

namespace {

class FireScript : public Component {
 public:
  float timeBetweenCoins = 10;
  TEMPLATE_FIELDS(Component, timeBetweenCoins)

  void OnFirstFrame() override {
    // Kept because the sound loops and has to be stopped by hand in OnDestroy.
    fireSound = AudioController::instance()->PlaySound(SoundEnum::soundStage4FeatureFire, 1);
    fireSound->loop = true;
  }
  void OnFrame() override {
    if (deltaCoinTime > 0) deltaCoinTime -= Clock::FrameTime();
  }
  void OnDestroy() override {
    if (!fireSound) return;
    fireSound->loop = false;
    fireSound->Stop();
  }
  // Only who is held into it gets burnt.
  void OnTriggerEnter(Collider& other) override {
    const auto part = other.object->tag == VNConst::TAG_BODY_PART ? other.object->Get<BodyPart>() : nullptr;
    if (!part || !part->bossScript || !part->bossScript->IsBeingDragged()) return;
    part->ApplyWound(WoundID::Burn);
    // The wound comes each time a dragged part enters, but the coin only once timeBetweenCoins has
    // passed since the last.
    if (deltaCoinTime > 0) return;
    deltaCoinTime = timeBetweenCoins;
    StageController::instance()->DropCoins(1, Vec2(part->object->Position()));
  }

 private:
  float deltaCoinTime = 0;  // until the next one may drop
  Ref<SoundSource> fireSound;
};
REGISTER_COMPONENT(FireScript);

class RVScript : public Component {
 public:
  int rndMinTime = 10, rndMaxTime = 25;
  Ref<SceneObject> doorOpen, doorClosed, character;
  TEMPLATE_FIELDS(Component, rndMinTime, rndMaxTime, doorOpen, doorClosed, character)

  void OnFirstFrame() override {
    if (const auto toucher = object->Get<TouchableObject>()) {
      // Only an open door can be slammed. This pays 3 coins, while a door that closes by itself
      // pays none.
      toucher->WhenPressed(
          this, [this] { return !isDoorClosed; }, [this] { PlayDoorAnim(false, true); });
    }
    StartRoutine("OpenDoorSoon", OpenDoorSoon());
  }

 private:
  // Runs on whether or not the door is slammed. After a slam the rest of the 5 seconds still
  // passes, and closing it again then changes nothing.
  Routine OpenDoorSoon() {
    for (;;) {
      co_await Seconds(static_cast<float>(Random::Range(rndMinTime, rndMaxTime)));
      PlayDoorAnim(true, false);
      co_await Seconds(5);
      PlayDoorAnim(false, false);
    }
  }
  // Sets both doors, the man and the flag together, so that the press condition matches what is
  // shown.
  void PlayDoorAnim(bool iOpening, bool iSlamming) {
    doorOpen->SetActive(iOpening);
    character->SetActive(iOpening);
    doorClosed->SetActive(!iOpening);
    isDoorClosed = !iOpening;
    if (iSlamming) StageController::instance()->DropCoins(3, Vec2(object->Position()));
  }

  bool isDoorClosed = true;
};
REGISTER_COMPONENT(RVScript);

class SkunkScript : public StageFeatureScript {
 public:
  // Must not be empty, and skunkButts needs an entry at the same index for each skunk, as one
  // random index picks from both.
  std::vector<Ref<LWFSprite>> skunkLWFs;
  std::vector<Ref<SceneObject>> skunkButts;  // where the smell comes from; it drifts along their own x
  Ref<SceneObject> fartPS;
  float minTimeBetween = 15, maxTimeBetween = 30;
  TEMPLATE_FIELDS(StageFeatureScript, skunkLWFs, skunkButts, fartPS, minTimeBetween, maxTimeBetween)

  void OnFirstFrame() override {
    for (const auto& skunk : skunkLWFs) skunk->PlayAnimation("Start", LWFAnimationClipType::Stop, 0);
    StartRoutine("LoopSkunkAnimations", LoopSkunkAnimations(Random::Range(minTimeBetween, maxTimeBetween)));
  }
  // Drops the wait or the act under way and starts a new one without delay. Later rounds wait the
  // usual random time.
  void ShowOff() override { RestartRoutine("LoopSkunkAnimations", LoopSkunkAnimations(0)); }

 private:
  Routine LoopSkunkAnimations(float wait) {
    // The given wait counts for the first round only; a new one is drawn after each act.
    for (;; wait = Random::Range(minTimeBetween, maxTimeBetween)) {
      co_await Seconds(wait);
      const size_t k = Random::Index(skunkLWFs);
      skunkLWFs[k]->PlayAnimation("Start", LWFAnimationClipType::PlayOnce, 0);
      // Times the cloud to the animation. Counted from its start, the cloud comes at 1.2 seconds,
      // the bosses react at 2.2 and the End clip follows at 4.4.
      co_await Seconds(1.2f);
      World::Copy(fartPS, skunkButts[k]->Position(), skunkButts[k]->Rotation());
      co_await Seconds(1);
      // Reaches all bosses wherever they stand, as no distance is checked.
      for (const auto& boss : BossController::instance()->GetAllBosses()) {
        boss->PlayExpression(BossExpression::Puke, 3, BossSound::Puke, false);
      }
      co_await Seconds(2.2f);
      skunkLWFs[k]->PlayAnimation("End", LWFAnimationClipType::PlayOnce, 0);
    }
  }
};
REGISTER_COMPONENT(SkunkScript);

}  // namespace
