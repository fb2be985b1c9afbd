/*
 * Moves a spider through three states: on its way to the boss, sitting on him, and detached.
 * OnPhysicsStep does the steering and either crawls or, while attached, bites and wanders.
 * ChangeBossPart keeps choosing the part it makes for, and contact with the boss attaches it to
 * that part. Distance or time ends the stay through DetachSpider; detached is not reset after
 * that, so the spider crawls away from him and a touch costs him a bite but no longer attaches it.
 */
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "weapons/framework/WeaponScript.h"

// Crawls to the boss, climbs onto him and wanders about there, biting, until it has had enough.
class SpiderWeaponScript : public WeaponScript {
 public:
  float homingForce = 100;
  float homingMaximumSpeed = 2;
  float hitCoolDownTime = 1;
  float spiderFloorDistance = -0.3f;       // crawls below this height over the floor, counted downwards
  // The default of 10 is about 3.2 units.
  float detachDistance = 10;               // squared; carried so far from its part, it lets go
  Ref<SceneObject> sideSprite, topSprite;  // on the floor, on the boss
  Ref<SceneObject> sideSpriteLegs1, sideSpriteLegs2, topSpriteLegs1, topSpriteLegs2;
  float spriteSwitchTime = 0.1f;
  float attachedSpeed = 0.05f;
  float detachTime = 10;
  float swarmTime = 3;  // then it makes for another part
  float bossPartRadius = 0.038f;
  bool spacePhysics = false;  // crawls freely, not along the floor
  TEMPLATE_FIELDS(WeaponScript, homingForce, homingMaximumSpeed, hitCoolDownTime, spiderFloorDistance,
                  detachDistance, sideSprite, topSprite, sideSpriteLegs1, sideSpriteLegs2, topSpriteLegs1,
                  topSpriteLegs2, spriteSwitchTime, attachedSpeed, detachTime, swarmTime, bossPartRadius,
                  spacePhysics)

  void OnFirstFrame() override {
    boss = BossController::instance()->GetClosestBoss(object->Position());
    if (const Ref<StageScript> stage = StageController::instance()->currentStage) {
      stageFloorY = stage->FloorHeight();
    }
    spiderRigidbody = object->Get<Rigidbody>();
    object->SetRotation(Roll(0));
  }
  void InitWeapon(int level) override {
    WeaponScript::InitWeapon(level);
    ShowFromAbove(false);
    // The routine picks a part before its first wait, so a known boss has a target from the start.
    StartRoutine("ChangeBossPart", ChangeBossPart());
    StartRoutine("DetachSpiderTimed", DetachSpiderTimed());
  }
  bool IsAtWork() const override { return !detached || WeaponScript::IsAtWork(); }
  void OnPhysicsStep() override {
    if (!boss) boss = BossController::instance()->GetClosestBoss(object->Position());
    if (!boss) return;
    // With the floor at -4 and the default of -0.3 it crawls while it is lower than -3.7; higher
    // up it is left to fall. In water or space the height doesn't matter.
    homingEnabled = IsAfloat() || stageFloorY - object->Position().y > spiderFloorDistance;
    // The body serves as target as long as no part has been chosen, or when the chosen one is
    // gone.
    if (!bossPart) bossPart = boss->body->object;
    const Vec3 way = bossPart->Position() - object->Position();
    if (hasAttached) {
      DoAttachedDamage();
      MoveSpider();
      // The way is left squared, to be compared with detachDistance without a root.
      if (glm::dot(way, way) >= std::max(detachDistance, bossPartRadius + 0.1f)) DetachSpider();
    } else if (spiderRigidbody && homingEnabled) {
      Crawl(way);
    }
    // A sitting spider is moved by its position and not by its velocity, so its legs move whatever
    // the rigidbody says.
    if (hasAttached || glm::length(spiderRigidbody->velocity) > STANDS_STILL) MoveLegs();
  }
  void OnContactStart(const Contact& contact) override {
    if (contact.OtherObject()->tag != VNConst::TAG_BODY_PART) return;
    const Ref<BodyPart> bodyPart = contact.OtherObject()->Get<BodyPart>();
    if (!detached) {
      AttachSpider(bodyPart);
    } else if (!hasCollided && !contact.points.empty()) {
      Bite(bodyPart, contact.points.front().position);
    }
  }

  virtual void DetachSpider() {
    ShowFromAbove(false);
    DetachFromParent();
    detached = true;
    object->SetLayer(Layers::Number("OnlyCollideBossAndWall"));
    object->SetRotation(Roll(0));
  }
  virtual Routine DetachSpiderTimed() {
    // Counted from InitWeapon, so the time it takes to reach the boss is part of it.
    co_await Seconds(detachTime);
    DetachSpider();
  }
  // It settles on the part it was making for, whichever it has touched.
  virtual void AttachSpider(Ref<BodyPart>) {
    ShowFromAbove(true);
    AttachToObject(bossPart);
  }
  virtual void DoAttachedDamage() {
    if (bossBodyPart && !hasCollided) Bite(bossBodyPart, object->Position());
  }
  virtual void MoveSpider() {
    if (!bossPart) return;
    // ChooseBossPart may have changed the target while it sits, and the positions below are
    // relative to the parent.
    if (object->Parent() != bossPart) object->SetParent(bossPart);
    const Vec3 spiderPosition = object->LocalPosition();
    const Vec3 way = randomPosition - spiderPosition;
    // Within 0.1 units of its goal, 0.01 squared, it picks another point in the circle.
    if (glm::dot(way, way) < 0.01f) randomPosition = Vec3(Random::InCircle() * bossPartRadius, 0);
    randomPosition.z = VNConst::WEAPON_FRONT_Z;
    // Covers a share of what is left, so it slows down towards the goal: a step of 0.02 seconds at
    // a speed of 0.05 is a thousandth of the way.
    object->SetLocalPosition(Slerp(spiderPosition, randomPosition, Clock::FrameTime() * attachedSpeed));
  }

 private:
  static constexpr float STANDS_STILL = 0.1f;  // units a second

  void ShowFromAbove(bool fromAbove) {
    topSprite->SetActive(fromAbove);
    sideSprite->SetActive(!fromAbove);
  }
  void Bite(Ref<BodyPart> bodyPart, const Vec3& position) {
    // Blocks further bites, by touch or while sitting, until the timer has run out.
    hasCollided = true;
    RestartRoutine("HitCoolDownTimer", HitCoolDownTimer());
    AttackBoss(bodyPart, position);
  }
  Routine HitCoolDownTimer() {
    co_await Seconds(hitCoolDownTime);
    hasCollided = false;
  }
  Routine ChangeBossPart() {
    if (!boss) boss = BossController::instance()->GetClosestBoss(object->Position());
    do {
      if (boss) ChooseBossPart();
      // Waits even without a boss, which gives OnPhysicsStep time to find one before the loop
      // checks again.
      co_await Seconds(swarmTime);
    } while (boss);
  }
  void ChooseBossPart() {
    // Upper bounds of a running sum: the head has 40 percent, the body 20 and each limb 10. A draw
    // of 0.55 is past 0.4 and below 0.6, so it means the body. The entries must stay in rising
    // order.
    static constexpr std::pair<double, BodyPartType> CHANCES[] = {
        {0.4, BodyPartType::Head},      {0.6, BodyPartType::Body},     {0.7, BodyPartType::LeftHand},
        {0.8, BodyPartType::RightHand}, {0.9, BodyPartType::LeftFoot}, {1, BodyPartType::RightFoot}};
    const double drawn = Random::Fraction();
    const BodyPartType type =
        std::find_if(std::begin(CHANCES), std::end(CHANCES) - 1, [&](const auto& chance) {
          return drawn < chance.first;
        })->second;
    bossBodyPart = boss->GetBodyPart(type);
    // bossPart keeps its old value here, but without bossBodyPart a sitting spider doesn't bite
    // until a later choice succeeds.
    if (!bossBodyPart) return;
    bossPart = bossBodyPart->object;
    if (type != BodyPartType::Head) return;
    if (Ref<SphereCollider> skull = bossPart->Get<SphereCollider>()) bossPartRadius = skull->radius;
  }

  bool IsAfloat() const { return spacePhysics || BossScript::IsInWater(); }
  void Crawl(const Vec3& way) {
    Vec3 direction = Flat(way);
    if (detached) direction = -direction;
    if (!IsAfloat()) {
      // On the floor just the side counts, so the push is equally strong near and far. The picture
      // looks left and is mirrored to go right.
      direction = {direction.x > 0 ? 1 : -1, 0, 0};
      sideSprite->SetLocalScale({-direction.x, 1, 1});
    }
    spiderRigidbody->AddForce(Normalized(direction) * homingForce * Clock::FrameTime(),
                              ForceMode::Acceleration);
    spiderRigidbody->velocity = AtMost(spiderRigidbody->velocity, homingMaximumSpeed);
  }
  void MoveLegs() {
    // Subtracts instead of resetting, so no time is lost. With 0.25 on the timer and a switch time
    // of 0.1 the legs change twice and 0.05 is carried over.
    for (spriteSwitchTimer += Clock::FrameTime(); spriteSwitchTimer > spriteSwitchTime;
         spriteSwitchTimer -= spriteSwitchTime) {
      switchSprite = !switchSprite;
      // Both views change together, so the legs stay in step when the spider is shown from the
      // other side.
      for (const auto& legs : {sideSpriteLegs1, topSpriteLegs1}) legs->SetActive(switchSprite);
      for (const auto& legs : {sideSpriteLegs2, topSpriteLegs2}) legs->SetActive(!switchSprite);
    }
  }

  Ref<BossScript> boss;
  Ref<SceneObject> bossPart;  // where it wants to sit
  Ref<BodyPart> bossBodyPart;
  Ref<Rigidbody> spiderRigidbody;
  float stageFloorY = 0;
  bool homingEnabled = false;
  bool detached = false;     // for the rest of its life
  bool hasCollided = false;  // has just bitten
  bool switchSprite = false;
  float spriteSwitchTimer = 0;
  Vec3 randomPosition{0};  // on its part
};
REGISTER_COMPONENT(SpiderWeaponScript);
