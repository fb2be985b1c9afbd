// A ball of energy that crosses the whole screen at the height of the finger.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/GameController.h"
#include "core/MainCameraScript.h"
#include "core/VNConst.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

class HadokenWeaponScript : public WeaponScript {
 public:
  Ref<SceneObject> hadokenPS, hadokenPSRed;  // what it trails
  Ref<SceneObject> hadokenSprite, hadokenSpriteRed;
  Ref<SceneObject> redExplosionPS;
  float moveTime = 2;
  float redHitForce = 100;  // every hit pulls the part along
  float shakeIntensity = 0.5f, shakeDecay = 0.9f;
  int numRedHits = 4;  // the first ones of a red ball are weak
  PerLevel<float> redChance{0.1f, 0.25f};
  TEMPLATE_FIELDS(WeaponScript, hadokenPS, hadokenPSRed, hadokenSprite, hadokenSpriteRed, redExplosionPS,
                  moveTime, redHitForce, shakeIntensity, shakeDecay, numRedHits, redChance)

  void InitWeapon(int level) override {
    WeaponScript::InitWeapon(level);
    canCollideWallTime = Clock::Time() + collisionWallCooldown;  // it starts behind one
    // Has to be settled before FlipAndMove, which shows the red or the usual parts by it.
    isRed = Random::Chance(redChance[level]);
  }
  // Mirrors the ball and sends it along its local x, with y and z kept. With moveTo 8 it ends at 8
  // when flipped and at -8 when not.
  void FlipAndMove(bool flipped, float moveTo) {
    object->SetLocalScale({flipped ? 1 : -1, 1, 1});
    SetUpHadoken();
    const Vec3 place = object->LocalPosition();
    Tween::MoveTo(object, {flipped ? moveTo : -moveTo, place.y, place.z}, {moveTime});
  }
  void SetUpHadoken() {
    for (const auto& part : {hadokenPS, hadokenSprite}) part->SetActive(!isRed);
    for (const auto& part : {hadokenPSRed, hadokenSpriteRed}) part->SetActive(isRed);
  }
  void OnTriggerEnter(Collider& other) override {
    // Overlaps reported once the ball counts as destroyed must not hit again.
    if (isDestroyed) return;
    if (other.object->tag == VNConst::TAG_BODY_PART) {
      AttackBoss(other.object->Get<BodyPart>(), object->Position());
    } else if (other.object->tag == VNConst::TAG_WALL) {
      CollideWall(&other, object->Position());
    } else {
      CollideOther(&other, object->Position());
    }
  }
  void OnTriggerStay(Collider& other) override {
    // A ball may need several hits on a part that it is still inside, and entering gives just one
    // call. TakeTurnAt decides which of these calls count.
    if (!isDestroyed && other.object->tag == VNConst::TAG_BODY_PART) {
      AttackBoss(other.object->Get<BodyPart>(), object->Position());
    }
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!TakeTurnAt(bodyPart)) return false;
    // Points from the part to the ball. Normalizing keeps the strength at redHitForce however far
    // apart they are, and a ball that is not red pulls as well.
    const Vec3 pull = Normalized(object->Position() - bodyPart->object->Position()) * redHitForce;
    bodyPart->AddForce(Flat(pull), ForceMode::Acceleration);
    // With numRedHits at 4, hits 1 to 3 of a red ball are weak and hit 4 goes to the other branch.
    // For a ball that is not red the test stops before the count, so its first hit is a full one.
    if (isRed && ++hitCount < numRedHits) {
      SendBossDamage(bodyPart, 1, 0.4f, actionStateID);
      if (!remainPrefabs.empty()) CreateRemains(bodyPart, position, OneOf(remainPrefabs));
    } else {
      SendBossDamage(bodyPart, 1, 1, actionStateID);
      if (Random::Chance(severLimbChance)) bodyPart->SeverBodyPart();
      // A shield still goes through ExplodeAt, but with no effect to show.
      const bool isShielded = bodyPart.As<BodyPartShield>() != nullptr;
      ExplodeAt(isShielded ? nullptr : Burst(explosionPSOnBossPrefab), position);
    }
    MainCameraScript::instance()->shakeCamera(shakeIntensity, shakeDecay);
    PlaySounds(collideBossSounds);
    return true;
  }
  bool CollideWall(Ref<Collider>, const Vec3& position) override {
    // Nothing below happens when the turn is refused, so the caller learns from false that the
    // wall was not hit.
    if (!TakeTurnAtWall()) return false;
    ExplodeAt(Burst(explosionPSOnWallPrefab), position);
    MainCameraScript::instance()->shakeCamera(shakeIntensity, shakeDecay);
    PlaySounds(collideWallSounds);
    return true;
  }

 private:
  // A red ball has one effect for boss and wall alike; otherwise one of the given prefabs is
  // drawn.
  Ref<SceneObject> Burst(const Prefabs& usual) const { return isRed ? redExplosionPS : OneOf(usual); }

  int hitCount = 0;
  bool isRed = false;
};
REGISTER_COMPONENT(HadokenWeaponScript);

class HadokenWeaponManagerScript : public WeaponManager {
 public:
  void OnCreate() override {
    WeaponManager::OnCreate();
    // With a camera reach of 5 this is 6: a ball starts at x = -6 or 6, out of sight, and is sent
    // on to 8 or -8 on the other side.
    screenwidth = 1 + GameController::instance()->mainCamera->Reach();
  }
  void TouchAction(Ref<TouchableObject>, int, TouchType touchType, const Vec3& position) override {
    if (!MayFire(touchType)) return;
    // From the side where there is more room before the boss.
    const Ref<BossScript> boss = BossController::instance()->GetClosestBoss(Vec3(0));
    // A boss at x = 3 gets the ball from the left. A boss at 0 or further left, or no boss at all,
    // gets it from the right.
    const bool isGoingRight = boss && boss->body->object->Position().x > 0;
    const Vec3 start(isGoingRight ? -screenwidth : screenwidth, position.y, position.z);
    const auto ball = CreateWeapon(start, Roll(0)).As<HadokenWeaponScript>();
    // The cooldown starts after this test, so a ball that could not be made does not cost the
    // player a wait.
    if (!ball) return;
    StartCoolDown(touchType);
    ball->FlipAndMove(isGoingRight, screenwidth + 2);
  }

 private:
  float screenwidth = 5;  // half of it, and a little more
};
REGISTER_COMPONENT(HadokenWeaponManagerScript);
