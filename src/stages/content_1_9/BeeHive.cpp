// A hive whose bees mill about below it. Shake it, and one of them goes for the boss.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/TouchableObject.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageHit.h"

namespace {

class BeeHiveScript;

// A bee is reused and not destroyed: it goes from Waiting to Flying to Attacking, and back to
// Waiting when it hits a boss.
class BeeScript : public Component {
 public:
  enum class BeeState { Flying = 1, Attacking, Waiting };

  Ref<BeeHiveScript> hiveScript;
  Ref<SceneObject> wingFront, wingBack;
  float randomRange = 3, beeAcc = 15, alignFactor = 0.2f, separateFactor = 0.7f, maxSeparateDist = 1;
  float maxSpeed = 0.99f;  // above it, this much of the speed is left in each frame
  TEMPLATE_FIELDS(Component, hiveScript, wingFront, wingBack, randomRange, beeAcc, alignFactor,
                  separateFactor, maxSeparateDist, maxSpeed)

  BeeState state = BeeState::Waiting;

  void OnFirstFrame() override {
    theBody = object->Get<Rigidbody>();
    originPos = object->Position();
    CallRepeatedly(CALL(FlapWings), 0, 0.1f);
    // The hive may have spawned this bee before its first frame. Its state is then Flying already,
    // and it has to stay active.
    if (state == BeeState::Waiting) object->SetActive(false);
  }
  void Spawn() {
    object->SetActive(true);
    // Before the first frame there is neither a body nor a stored originPos, so the bee stays
    // where the stage put it.
    if (theBody) {
      object->SetPosition(originPos);
      theBody->velocity = Vec3(0);
    }
    state = BeeState::Flying;
  }
  void Attack() { state = BeeState::Attacking; }

  void OnFrame() override;
  void OnTriggerEnter(Collider& other) override {
    // A bee that merely mills about counts too when it touches a boss, not only one that attacks.
    if (state == BeeState::Waiting || !StageHit::PartOf(other)) return;
    StageController::instance()->DropCoins(3, Vec2(object->Position()));
    state = BeeState::Waiting;
    object->SetPosition(originPos);
    object->SetActive(false);
  }

 private:
  Vec3 Separation() const;
  Vec3 TowardsHive() const;
  void FlapWings() {
    for (const auto& wing : {wingFront, wingBack}) wing->SetLocalScale(wing->LocalScale() * Vec3(1, -1, 1));
  }

  Ref<Rigidbody> theBody;
  Vec3 originPos{0};
  bool movingRight = true;
};
REGISTER_COMPONENT(BeeScript);

class BeeHiveScript : public Component {
 public:
  std::vector<Ref<BeeScript>> bees;
  TEMPLATE_FIELDS(Component, bees)

  void OnFirstFrame() override {
    // A press while the hive still shakes is ignored, so one shake sends at most one bee. With
    // none Flying it only shakes.
    object->Get<TouchableObject>()->WhenPressed(
        this, [this] { return !isShaking; },
        [this] {
          StartRoutine("Shake", Shake());
          if (const auto bee = First(BeeScript::BeeState::Flying)) bee->Attack();
        });
    // The first bee comes at once, then one every 20 seconds as long as one is Waiting.
    CallRepeatedly(CALL(SpawnBee), 0, 20);
  }

 private:
  Ref<BeeScript> First(BeeScript::BeeState state) const {
    const auto found =
        std::find_if(bees.begin(), bees.end(), [&](const auto& bee) { return bee->state == state; });
    return found == bees.end() ? nullptr : *found;
  }
  void SpawnBee() {
    if (const auto bee = First(BeeScript::BeeState::Waiting)) bee->Spawn();
  }
  Routine Shake() {
    isShaking = true;
    // Read only at the start. As isShaking bars a second shake, it can't be an angle from the
    // middle of a swing.
    const float rest = EulerAngles(object->Rotation()).z;
    // Two and a half swings of 5 degrees, which end where the sine is 0 again.
    co_await OverTime(
        1, [=, this](float done) { object->SetRotation(Roll(rest + 5 * std::sin(done * 5 * PI))); });
    object->SetRotation(Roll(rest));
    isShaking = false;
  }

  bool isShaking = false;
};
REGISTER_COMPONENT(BeeHiveScript);

// A neighbour weighs more the closer it is: one at 0.5 adds a push of length 2, one at 0.8 adds
// 1.25. The sum is normalized, so the weights decide the direction and separateFactor the
// strength.
Vec3 BeeScript::Separation() const {
  Vec3 away(0);
  for (const auto& other : hiveScript->bees) {
    if (other == this || other->state != BeeState::Flying) continue;
    const Vec3 apart = object->Position() - other->object->Position();
    const float distance = glm::length(apart);
    // Two bees in the same spot have no direction apart, and the distance is divided by below.
    if (distance > 0 && distance < maxSeparateDist) away += apart / (distance * distance);
  }
  return Normalized(away) * separateFactor;
}

Vec3 BeeScript::TowardsHive() const {
  // Drawn anew in each call, which makes the bees mill about. The 0.5 taken off puts the middle of
  // the crowd below the hive.
  const Vec3 jitter(Random::Range(-randomRange, randomRange), Random::Range(-randomRange, randomRange) - 0.5f,
                    0);
  return Normalized(hiveScript->object->Position() + jitter - object->Position());
}

void BeeScript::OnFrame() {
  if (state == BeeState::Waiting) return;
  // An attacker ignores the other bees and flies straight at its target.
  Vec3 force = state == BeeState::Flying ? Separation() : Vec3(0);
  // Stays the goal of an attacker too while there is no boss.
  Vec3 pull = TowardsHive();
  if (state == BeeState::Attacking) {
    const auto boss = BossController::instance()->GetLocalBoss();
    if (boss) pull = Normalized(boss->head->object->Position() - object->Position());
  }
  // With the defaults the pull has a strength of 3 against at most 0.7 from Separation, so the
  // swarm stays together.
  force += pull * beeAcc * alignFactor;
  theBody->AddForce(force * Vec3(1, 1, 0));
  const float speed = theBody->velocity.x;
  // The threshold keeps a bee that hardly moves sideways from flipping to and fro.
  if (std::abs(speed) > 0.1f && (speed > 0) != movingRight) {
    movingRight = !movingRight;
    object->SetLocalScale(object->LocalScale() * Vec3(-1, 1, 1));
  }
  // Slows it little by little and doesn't cut it off: a speed of 2 becomes 1.98 in this frame.
  if (glm::length(theBody->velocity) > maxSpeed) theBody->velocity *= maxSpeed;
}

}  // namespace
