// What the great dinosaur does when it is touched: it taps with its leg, bites, or stamps into its puddle.
#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "core/MainCameraScript.h"
#include "core/TouchableObject.h"
#include "stages/content_1_9/DinoLWFScript.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageHit.h"

namespace {

// A trigger that hits one body part, while it is open.
class DinoTrap : public Component {
 public:
  Ref<TouchableObject> dinoTouchObject;
  Ref<DinoLWFScript> dinoLWF;
  Ref<BoxCollider> dinoCollider;  // of the part that hits
  StageHit hit{.damage = 10, .dropCoins = 5, .woundID = WoundID::Swollen};
  TEMPLATE_FIELDS(Component, dinoTouchObject, dinoLWF, dinoCollider, hit)

  void OnFirstFrame() override {
    // Shut from the start; it opens only through SetOpen.
    dinoCollider->SetEnabled(false);
    dinoTouchObject->WhenPressed(
        this, [this] { return CanBeTouched(); }, [this] { Touched(); });
  }
  void OnTriggerEnter(Collider& other) override {
    // Whatever isn't a body part leaves the trap open. The first part that is one takes the hit
    // and shuts it, so each opening lands one hit at most.
    const auto part = canAttack ? StageHit::PartOf(other) : nullptr;
    if (!part) return;
    hit.Land(part);
    Strike(part);
    SetOpen(false);
  }

 protected:
  virtual bool CanBeTouched() const { return true; }
  virtual void Touched() = 0;
  virtual void Strike(const Ref<BodyPart>& part) = 0;
  // Flag and collider must change together: the collider lets contacts happen, the flag lets them
  // count.
  void SetOpen(bool open) {
    canAttack = open;
    dinoCollider->SetEnabled(open);
  }
  // Closes again when the time is up, even if a hit has already closed it, which changes nothing.
  // With a delay of 0 it opens without any wait.
  Routine OpenFor(float delay, float seconds) {
    if (delay > 0) co_await Seconds(delay);
    SetOpen(true);
    co_await Seconds(seconds);
    SetOpen(false);
  }

 private:
  bool canAttack = false;
};

class Stage6DinoFoot : public DinoTrap {
 public:
  // Public because DinoFeatureScript calls it directly, past the touch and its pause.
  void DoDinosaurHeadGrass() { dinoLWF->PlayAnimation("HeadEnter"); }

 protected:
  bool CanBeTouched() const override { return canTouchFoot; }
  void Touched() override { StartRoutine("React", React()); }
  void Strike(const Ref<BodyPart>& part) override { StageHit::Push(part, {1000, 0, 0}); }

 private:
  // One draw picks the reaction: 70 in 100 tap the leg, 15 attack and 15 lower the head. A draw of
  // 0.8, for instance, attacks. The foot then ignores touches for five seconds, whether or not a
  // clip could play.
  Routine React() {
    canTouchFoot = false;
    const double reaction = Random::Fraction();
    if (reaction < 0.7) {
      dinoLWF->PlayAnimation("LegTap");
    } else if (reaction < 0.85) {
      DoDinosaurHeadAttack();
    } else {
      DoDinosaurHeadGrass();
    }
    co_await Seconds(5);
    canTouchFoot = true;
  }
  void DoDinosaurHeadAttack() {
    // When the clip doesn't start, there must be no sound and no hit either.
    if (!dinoLWF->PlayAnimation("HeadAttack")) return;
    AudioController::instance()->PlaySound(SoundEnum::Swing1, 1);
    // The trap opens half a second after the clip starts and stays open for half a second.
    StartRoutine("OpenFor", OpenFor(0.5f, 0.5f));
  }

  bool canTouchFoot = true;
};
REGISTER_COMPONENT(Stage6DinoFoot);

// Three touches only tap the puddle, and the next one stomps and opens the trap.
class Stage6Puddle : public DinoTrap {
 public:
  float bossHitForce = 500;
  Ref<SceneObject> stompPS;
  TEMPLATE_FIELDS(DinoTrap, bossHitForce, stompPS)

 protected:
  void Touched() override {
    if (puddleTouchCount < 3) {
      // Only a tap that really played counts towards the stomp.
      if (dinoLWF->PlayAnimation("PuddleTap")) ++puddleTouchCount;
      return;
    }
    // A stomp that can't play leaves the count at 3, so the next touch tries it again.
    if (!dinoLWF->PlayAnimation("FootStomp")) return;
    MainCameraScript::instance()->shakeCamera(0.5f, 0.03f);
    AudioController::instance()->PlaySound(SoundEnum::Impact8, 1);
    puddleTouchCount = 0;
    StartRoutine("OpenFor", OpenFor(0, 1));
  }
  void Strike(const Ref<BodyPart>& part) override {
    // The force is given as a positive number and turned here, so the push goes against the x
    // axis, opposite to that of the foot.
    StageHit::Push(part, {-bossHitForce, 0, 0});
    StageController::instance()->CreateManagedPS(stompPS, part->object->Position() - Vec3(0, 0, 1), Roll(0));
  }

 private:
  int puddleTouchCount = 0;
};
REGISTER_COMPONENT(Stage6Puddle);

class DinoFeatureScript : public StageFeatureScript {
 public:
  Ref<Stage6DinoFoot> dinoFoot;
  TEMPLATE_FIELDS(StageFeatureScript, dinoFoot)

  void OnFeatureUnlocked() override {
    StageFeatureScript::OnFeatureUnlocked();
    StartRoutine("ShowHead", ShowHead());
  }

 private:
  // The dinosaur has come with the feature, and is idle by then.
  Routine ShowHead() {
    co_await Frames(3);
    dinoFoot->DoDinosaurHeadGrass();
  }
};
REGISTER_COMPONENT(DinoFeatureScript);

}  // namespace
