// Two who lie in wait beside the ruins: a gorilla that pounds the ground, and a snake that strikes.
#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/LWFSprite.h"
#include "core/MainCameraScript.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageHit.h"

namespace {
const Vec3 THROW_UP{0, 1000, 0};

// The x of a place on the screen.
float ScreenX(float fraction) {
  // Only x is used, so the height of 1 does not matter.
  return GameController::instance()->mainCamera->ViewToWorld({fraction, 1, 0}).x;
}

class RuinsGorillaScript : public Component {
 public:
  Ref<LWFSprite> gorillaLWF;
  Ref<BoxCollider> gorillaCollider;  // switched on when a pound shakes the ground
  StageHit hit;
  Ref<ParticleSystem> dirtPS;
  float shakeIntensity = 1, shakeDecay = 0.1f;
  TEMPLATE_FIELDS(Component, gorillaLWF, gorillaCollider, hit, dirtPS, shakeIntensity, shakeDecay)

  void OnFirstFrame() override {
    gorillaLWF->animationCompleteDelegate.Subscribe(this, &RuinsGorillaScript::AnimationEndDelegate);
    // The minus mirrors the place: if the view runs from -10 to 10, a fraction of 0.9 gives 8 and
    // the gorilla stands at -8, near the left edge.
    const float x = -ScreenX(0.9f);
    gorillaLWF->object->SetPosition({x, gorillaLWF->object->Position().y, -0.5f});
    // A collider's centre is local, so the place in the world has to be converted first.
    gorillaCollider->center = object->PointToLocal({x, object->Position().y, 0});
    HideGorilla();
    StartRoutine("RandomlyAttack", RandomlyAttack());
  }

  void OnTriggerEnter(Collider& other) override {
    const auto part = StageHit::PartOf(other);
    if (!part || !canAttack) return;
    StageHit::Push(part, THROW_UP);
    // A visit has several pounds, and each can throw him up once, but only the first that reaches
    // him also hurts.
    if (!hasAttacked) hit.Land(part);
    hasAttacked = true;
    // Ends the danger for this pound; the next one switches it on again.
    SetDangerous(false);
  }

 private:
  Routine RandomlyAttack() {
    for (;;) {
      co_await Seconds(static_cast<float>(Random::Range(20, 30)));
      // While a pound is still dangerous this turn is skipped and a new wait begins.
      if (!canAttack) EnterGorilla();
    }
  }
  void EnterGorilla() {
    hasAttacked = false;
    SetDangerous(false);
    gorillaLWF->object->SetActive(true);
    // The whole visit is queued here in advance: enter, idle once, five pounds, leave. From then
    // on AnimationEndDelegate follows it by the names of the clips that end.
    gorillaLWF->PlayAnimation("Enter", LWFAnimationClipType::PlayOnce, 0);
    gorillaLWF->QueueAnimation("Idle", LWFAnimationClipType::PlayOnce, 0);
    for (int pound = 0; pound < 5; ++pound) {
      gorillaLWF->QueueAnimation("PoundLoop", LWFAnimationClipType::PlayOnce, 0);
    }
    gorillaLWF->QueueAnimation("Exit", LWFAnimationClipType::PlayOnce, 0);
  }
  void AnimationEndDelegate(std::string anim) {
    if (anim == "Exit") HideGorilla();
    if (anim != "PoundLoop") return;
    // The danger begins when a pound clip has ended, together with the sound, the shaking and the
    // dirt. It lasts until it meets a body part, or until the gorilla has left.
    SetDangerous(true);
    AudioController::instance()->PlaySound(SoundEnum::soundStage5GorillaGrunt, 1.5f);
    AudioController::instance()->PlaySound(SoundEnum::Impact4, 1);
    MainCameraScript::instance()->shakeCamera(shakeIntensity, shakeDecay);
    dirtPS->Play();
  }
  void HideGorilla() {
    gorillaLWF->object->SetActive(false);
    SetDangerous(false);
  }
  void SetDangerous(bool dangerous) {
    // The flag and the collider change together, so that neither is left on without the other.
    canAttack = dangerous;
    gorillaCollider->SetEnabled(dangerous);
  }

  bool canAttack = false;
  bool hasAttacked = false;  // each visit hurts him once
};
REGISTER_COMPONENT(RuinsGorillaScript);

// Comes up now and then and lies in wait until a body part touches its collider; then it strikes
// once and hides. There is no time limit on the waiting, as the idle clip loops.
class RuinsSnakeScript : public Component {
 public:
  Ref<LWFSprite> SnakeLWF;
  Ref<BoxCollider> snakeCollider;
  StageHit hit;
  Ref<SceneObject> bloodPS;
  TEMPLATE_FIELDS(Component, SnakeLWF, snakeCollider, hit, bloodPS)

  void OnFirstFrame() override {
    SnakeLWF->animationCompleteDelegate.Subscribe(this, [this](const std::string& anim) {
      if (anim == "Attack") HideSnake();
    });
    // The mirror image of the gorilla's place: with a view from -10 to 10, 0.1 gives -8 and the
    // snake lies at 8, near the right edge.
    const float x = -ScreenX(0.1f);
    SnakeLWF->object->SetPosition({x, SnakeLWF->object->Position().y, -0.5f});
    snakeCollider->center = object->PointToLocal({x, object->Position().y, 0});
    HideSnake();
    StartRoutine("RandomlyAttack", RandomlyAttack());
  }

  void OnTriggerEnter(Collider& other) override {
    // Has to come before attackPart is written, or a touch during the strike would change who gets
    // bitten.
    if (!canAttack) return;
    attackPart = StageHit::PartOf(other);
    if (!attackPart) return;
    SnakeLWF->PlayAnimation("Attack", LWFAnimationClipType::PlayOnce, 0);
    // The bite lands half a second after the clip starts, so the part is remembered in attackPart
    // until then.
    CallLater(CALL(DoAttack), 0.5f);
    // Cleared at once, so one visit gives one bite.
    canAttack = false;
  }

 private:
  Routine RandomlyAttack() {
    for (;;) {
      co_await Seconds(static_cast<float>(Random::Range(15, 25)));
      // canAttack is already false during the strike, while the snake can still be seen; the
      // second test keeps it from entering again in the middle of it.
      if (!canAttack && !SnakeLWF->object->IsActive()) EnterSnake();
    }
  }
  void EnterSnake() {
    SnakeLWF->object->SetActive(true);
    SnakeLWF->PlayAnimation("Enter", LWFAnimationClipType::PlayOnce, 0);
    SnakeLWF->QueueAnimation("Idle", LWFAnimationClipType::Loop, 0);
    AudioController::instance()->PlaySound(SoundEnum::soundStage5Snake, 1);
    canAttack = true;
  }
  void DoAttack() {
    // The part, or the boss it belongs to, may be gone after the half second.
    if (!attackPart || !attackPart->bossScript) return;
    AudioController::instance()->PlaySound(SoundEnum::Slash1, 1);
    hit.Land(attackPart);
    StageHit::Push(attackPart, THROW_UP);
    StageController::instance()->CreateManagedPS(bloodPS, attackPart->object->Position(), Roll(0));
  }
  void HideSnake() {
    SnakeLWF->object->SetActive(false);
    canAttack = false;
  }

  bool canAttack = false;
  Ref<BodyPart> attackPart;
};
REGISTER_COMPONENT(RuinsSnakeScript);

}  // namespace
