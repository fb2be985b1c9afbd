// A stream of beans that the player drags over the boss. They have their effect on him.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss_behaviour/BossActionMachine.h"
#include "core/GameController.h"
#include "core/TouchController.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

// Turns a dragging finger into a stream of beans that hurts the boss. Touch events reach the
// manager, which moves its object to the finger, turns it towards his head and switches the stream
// and the weapon script on or off. The weapon script registers itself with the manager on its
// first frame, then follows it and casts a ray along its up axis at fixed intervals. A body part
// in the way is attacked and the hit reported back to the manager, whose counter sets off the
// fart.
class BeanSoupWeaponScript;

// Is itself the bowl under the finger.
class BeanSoupWeaponManagerScript : public WeaponManager {
 public:
  int hitsBeforeBecomingSnowman = 10;  // one more, and he breaks wind
  Ref<SceneObject> beanSoupFartPS;
  Ref<SceneObject> beanWeapon;
  // BreakWind assigns this as a velocity, so despite the name it is a speed, and the bean's mass
  // plays no part.
  float beanLaunchForce = 10;
  float fartForceVert = 100, fartForceHori = 100;
  float rotationThreshold = 1;  // squared distance to the boss's head
  Ref<SceneObject> beanPS;      // the stream
  Ref<SceneObject> weaponImage;
  // Seconds of spraying before the stream stops. Lifting the finger does not refill it; that takes
  // CooldownWeapon.
  float weaponDuration = 4;
  TEMPLATE_FIELDS(WeaponManager, hitsBeforeBecomingSnowman, beanSoupFartPS, beanWeapon, beanLaunchForce,
                  fartForceVert, fartForceHori, rotationThreshold, beanPS, weaponImage, weaponDuration)

  void SetWeapon(Ref<BeanSoupWeaponScript> beanSoupWeapon) { bsws = beanSoupWeapon; }
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;
  void CooldownWeapon() {
    isFirable = true;
    beanPS->Get<ParticleSystem>()->Play();
    durationTimer = 0;
  }
  // With a limit of 10, hits 1 to 10 just count up; the 11th sets the counter back to 0 and makes
  // him break wind. With two or more players, hits during the cooldown do not count.
  void AddHitCount() {
    if (GameController::instance()->playerCount >= 2 && !isFirable) return;
    if (++hitCount <= hitsBeforeBecomingSnowman) return;
    hitCount = 0;
    if (const Ref<BossScript> boss = BossController::instance()->GetLocalBoss()) BreakWind(*boss);
  }

 private:
  void Spray(const Vec3& position);
  void ShowSpray(bool on);
  void BreakWind(BossScript& boss) {
    const BossSound sound = Random::Chance(0.5) ? BossSound::Fart1 : BossSound::Fart2;
    boss.PlayExpression(Random::Chance(0.5) ? BossExpression::Taunt : BossExpression::Surprised, 1.5f, sound,
                        false);
    const Ref<SceneObject> body = boss.body->object;
    const Ref<SceneObject> cloud = World::Copy(beanSoupFartPS, body);
    cloud->SetLocalPosition({0, 0, 1});
    cloud->SetActive(true);
    // Upwards by the full force, sideways by a random share of it: with 100, anything from -100 to
    // 100.
    boss.body->AddForce({fartForceHori * Random::Range(-1.0f, 1.0f), fartForceVert, 0}, ForceMode::Impulse);
    boss.Vomit(3);
    const Ref<SceneObject> bean = World::Copy(beanWeapon, body->Position(), Roll(0));
    WeaponScript::LetLoose(bean, weaponLevel, currentCustomization);
    bean->Get<Rigidbody>()->velocity = Vec3(Random::InCircle() * beanLaunchForce, 0);
  }

  int hitCount = 0;         // since he last broke wind
  float durationTimer = 0;  // of the spraying
  bool isFirable = true;
  Ref<BossScript> currentBoss;
  Ref<BeanSoupWeaponScript> bsws;
};
REGISTER_COMPONENT(BeanSoupWeaponManagerScript);

// Finds out again and again what the stream hits.
class BeanSoupWeaponScript : public WeaponScript {
 public:
  void SetAttacking(bool attacking) { isAttacking = attacking; }

  void OnFirstFrame() override {
    manager = World::FindFirst<BeanSoupWeaponManagerScript>();
    CallRepeatedly(CALL(CheckAttackBoss), collisionBossCooldown, collisionBossCooldown);
    if (manager) manager->SetWeapon(this);
  }
  void OnFrame() override {
    if (manager) object->SetPosition(manager->object->Position());
    WeaponScript::OnFrame();
  }
  // Counts the hit before the base class deals with it, so the count goes up whatever the base
  // returns. Needs manager to be set, which CheckAttackBoss has tested.
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (bodyPart->bossScript && bodyPart->bossScript->bossActionMachine) {
      bodyPart->bossScript->bossActionMachine->PlayState(BossActionStateID::Chew);
    }
    manager->AddHitCount();
    return WeaponScript::AttackBoss(bodyPart, position);
  }
  void CheckAttackBoss() {
    if (!isAttacking || !manager) return;
    // The ray starts at the boss's depth instead of the bowl's own, so that it can meet his body
    // parts.
    const auto hit =
        Physics::Ray(AtDepth(manager->object->Position(), VNConst::BOSS_Z), manager->object->Up());
    // The tag is checked before the part is fetched, because the part is used below without a test
    // for null.
    if (!hit || hit->collider->object->tag != VNConst::TAG_BODY_PART) return;
    const Ref<BodyPart> part = hit->collider->object->Get<BodyPart>();
    AttackBoss(part, hit->point);
    part->AddForce(Vec3(Random::InCircle() * 1000.0f, 0), ForceMode::Force);
  }

 private:
  Ref<BeanSoupWeaponManagerScript> manager;
  bool isAttacking = false;
};
REGISTER_COMPONENT(BeanSoupWeaponScript);

void BeanSoupWeaponManagerScript::TouchAction(Ref<TouchableObject>, int touchIndex, TouchType touchType,
                                              const Vec3& position) {
  // CreateWeapon may return nothing, and then nothing is launched. This runs before Spray, so the
  // weapon gets the turn that the bowl had before this event.
  if (Ref<WeaponScript> probe = CreateWeapon(position, object->Rotation())) {
    Launch(probe, TouchController::instance()->GetTouchVelocity(touchIndex));
  }
  if (touchType == TouchType::Moved) Spray(position);
  ShowSpray(touchType == TouchType::Moved);
  // Comes after Spray, which may just have used up the time: the wait then begins with this same
  // event.
  if (!isFirable) CallLater(CALL(CooldownWeapon), coolDownAutoFire[weaponLevel]);
}

void BeanSoupWeaponManagerScript::Spray(const Vec3& position) {
  object->SetPosition(position);
  // Time adds up on Moved events alone. At 0.02 seconds a frame, about 200 of them use up a
  // weaponDuration of 4.
  durationTimer += Clock::FrameTime();
  if (durationTimer > weaponDuration) {
    isFirable = false;
    beanPS->Get<ParticleSystem>()->Stop();
  }
  if (!currentBoss) currentBoss = BossController::instance()->GetLocalBoss();
  if (!currentBoss) return;
  const Vec3 way = currentBoss->head->object->Position() - object->Position();
  // Close to the head, a tiny move would change the direction a lot, so there the bowl keeps its
  // turn.
  if (glm::dot(way, way) > rotationThreshold) {
    // At 60 frames a second this covers about a sixth of the remaining angle each time, quick at
    // first and then gentler.
    object->SetRotation(Slerp(object->Rotation(), PlaneTurn(way), Clock::FrameTime() * 10));
  }
}

void BeanSoupWeaponManagerScript::ShowSpray(bool on) {
  beanPS->SetActive(on);
  // Until the weapon script has registered itself, nothing but the particles is switched.
  if (!bsws) return;
  bsws->object->SetActive(on);
  bsws->SetAttacking(on);
  weaponImage->SetActive(on);
}
