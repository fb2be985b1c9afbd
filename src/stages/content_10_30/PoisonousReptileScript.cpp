// A reptile that comes out of the scenery. It darts at a boss who comes too near, and bites if he is still
// there.
#include "boss/BodyPartKinds.h"
#include "boss/BossEnums.h"
#include "core/LWFSprite.h"
#include "platform/objects/Placing.h"
#include "stages/framework/StageHit.h"

namespace {

// Contact starts Attack, which glides forward, plays the bite and queues the clips that follow.
// The ends of those clips do the rest: after "Anim2" the depth is put back, after "Anim3" the
// reptile returns. canAttack is false from the start of an attack until Cooldown is done, and also
// until five seconds after the first appearance.
class PoisonousReptileScript : public Component {
 public:
  Ref<LWFSprite> snakeLWF;
  StageHit hit;
  float attackWindUpTime = 0.3f;
  Ref<SceneObject> attackPos;
  TEMPLATE_FIELDS(Component, snakeLWF, hit, attackWindUpTime, attackPos)

  void OnFirstFrame() override {
    orgPos = object->Position();
    snakeLWF->animationCompleteDelegate.Subscribe(this, [this](const std::string& clip) {
      if (clip == "Anim2") StartRoutine("DelayZOrderReset", DelayZOrderReset());
      if (clip == "Anim3") StartRoutine("Cooldown", Cooldown());
    });
    snakeLWF->object->SetActive(false);
    StartRoutine("EnterSnake", EnterSnake());
  }
  void OnTriggerEnter(Collider& other) override {
    const auto part = canAttack ? StageHit::PartOf(other) : nullptr;
    if (part) StartRoutine("Attack", Attack(part));
  }

 private:
  static constexpr float BEFORE_BOSS = -2;

  Routine EnterSnake() {
    co_await Seconds(static_cast<float>(Random::Range(20, 30)));
    snakeLWF->object->SetActive(true);
    snakeLWF->PlayAnimation("Anim0", LWFAnimationClipType::PlayOnce, 0);
    snakeLWF->QueueAnimation("Anim1", LWFAnimationClipType::Loop, 0);
    co_await Seconds(5);
    canAttack = true;
  }
  Routine Glide(Vec3 to) {
    const Vec3 from = object->Position();
    // The root makes it dart off and slow down: after a quarter of the time it is already half
    // way.
    co_await OverTime(attackWindUpTime,
                      [=, this](float done) { object->SetPosition(Lerp(from, to, std::sqrt(done))); });
  }
  Routine Attack(Ref<BodyPart> bodyPart) {
    // Cleared before the glide, as more body parts may enter during it and would start further
    // attacks.
    canAttack = false;
    const Vec3 target = attackPos->Position();
    co_await Glide(target);
    snakeLWF->PlayAnimation("Anim2", LWFAnimationClipType::PlayOnce, 0);
    snakeLWF->QueueAnimation("Anim3", LWFAnimationClipType::PlayOnce, 0);
    snakeLWF->QueueAnimation("Anim0", LWFAnimationClipType::PlayOnce, 0);
    snakeLWF->QueueAnimation("Anim1", LWFAnimationClipType::Loop, 0);
    // Gives the bite clip time to get going before the reptile is brought in front of the boss and
    // the bite counts.
    co_await Frames(14);
    object->SetPosition(AtDepth(target, BEFORE_BOSS));
    // The part or its boss may have vanished in the meantime.
    if (bodyPart && bodyPart->bossScript) Bite(bodyPart);
  }
  Routine DelayZOrderReset() {
    co_await Frames(4);
    SetDepth(object, orgPos.z);
  }
  // It has slipped away and comes out again at its old place.
  Routine Cooldown() {
    // Runs while the queued "Anim0" plays.
    co_await Glide(orgPos);
    canAttack = true;
  }
  void Bite(const Ref<BodyPart>& bodyPart) {
    const Bounds reach = object->Get<BoxCollider>()->WorldBounds();
    const float x = bodyPart->bossScript->body->object->Position().x;
    // Only the sideways place of the body counts, not the part that was touched. With a reach from
    // 1 to 5, a body at 6 has escaped, one at 4 is pushed to the right, and one at exactly 3 to
    // the left.
    if (x < reach.min.x || x > reach.max.x) return;
    StageHit::Push(bodyPart, {x > reach.Center().x ? 300.0f : -300.0f, 500, 0});
    hit.Land(bodyPart);
    bodyPart->bossScript->PlayExpression(BossExpression::Ouch, 3, BossSound::Ouch0, false);
  }

  bool canAttack = false;
  Vec3 orgPos{0};
};
REGISTER_COMPONENT(PoisonousReptileScript);

}  // namespace
