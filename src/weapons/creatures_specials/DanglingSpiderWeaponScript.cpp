/*
 * Lets a spider fall from above the stage, and gives it one of two jobs when the fall is over.
 * OnFirstFrame places it and its thread and plans StopDropping. While `dropping` holds, touching
 * the boss's head leads to AttachSpider, which starts the repeated bites. If it has caught nothing
 * by the time StopDropping ends the fall, it spits silk instead, and brushing against a body part
 * sets it swinging. These repeated calls run on until OnDestroy cancels them.
 */
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "weapons/framework/WeaponScript.h"

// Comes down on a thread. On the boss's head it stays and bites; beside him it hangs and spits silk at him.
class DanglingSpiderWeaponScript : public WeaponScript {
 public:
  float spiderFloorDistance = -0.3f;  // so near to the floor it needs no thread
  float spriteSwitchTime = 0.25f;
  bool spacePhysics = false;  // has a floor everywhere
  Ref<LineRenderer> lrSilk;
  Ref<SceneObject> danglingPoint;  // that it swings about
  Ref<SceneObject> silkBullet;
  Ref<SceneObject> sprite;
  TEMPLATE_FIELDS(WeaponScript, spiderFloorDistance, spriteSwitchTime, spacePhysics, lrSilk, danglingPoint,
                  silkBullet, sprite)

  virtual void AttachSpider(Ref<BodyPart> bodyPart) {
    AttachToObject(bodyPart->object);
    lrSilk->object->SetActive(false);
    CallRepeatedly(CALL(DamageBoss), 0, collisionBossCooldown);
  }

  void OnFirstFrame() override {
    boss = BossController::instance()->GetLocalBoss();
    if (const Ref<StageScript> stage = StageController::instance()->currentStage) {
      stageFloorY = stage->FloorHeight();
    }
    spiderRigidbody = object->Get<Rigidbody>();
    object->SetRotation(Roll(0));
    const Vec3 start(object->Position().x, 6, 0);
    object->SetPosition(start);
    lrSilk->points = {start + Vec3(0, 4, 0), start};
    if (danglingPoint) {
      // Taken out of the spider's hierarchy, or it would fall along with it. So OnDestroy has to
      // destroy it separately.
      danglingPoint->SetParent(nullptr);
      danglingPoint->SetPosition(start);
    }
    CallLater(CALL(StopDropping), Random::Range(0.75f, 1.75f));
  }
  void OnPhysicsStep() override {
    // Water slows it down, but must not hold it.
    if (dropping && !hasAttached)
      spiderRigidbody->velocity.y = std::min(spiderRigidbody->velocity.y, -SLOWEST);
    // True below the floor height plus 0.3: with the floor at -4, a spider at -3.8 gives -0.2,
    // which is more than -0.3.
    if (spacePhysics || stageFloorY - object->Position().y > spiderFloorDistance) {
      lrSilk->object->SetActive(false);
      object->SetRotation(Roll(0));
      spiderRigidbody->freeze |= Rigidbody::FREEZE_TURN_Z;
    }
    // Keeps the remainder: 0.6 seconds flip the sprite twice and leave 0.1. The switch time must
    // be above 0, or this loop would not end.
    for (spriteSwitchTimer += Clock::FrameTime(); spriteSwitchTimer > spriteSwitchTime;
         spriteSwitchTimer -= spriteSwitchTime) {
      sprite->SetLocalScale({-sprite->LocalScale().x, 1, 1});
    }
    lrSilk->points.back() = object->Position();
  }
  void OnTriggerEnter(Collider& other) override {
    if (other.object->tag != VNConst::TAG_BODY_PART) return;
    const Ref<BodyPart> bodyPart = other.object->Get<BodyPart>();
    if (dropping) {
      if (!hasAttached && bodyPart && bodyPart->bodyPartType == BodyPartType::Head) AttachSpider(bodyPart);
    } else if (!isSwinging) {
      // Set once, since a second pair of repeated calls would double the speed of the swing.
      isSwinging = true;
      CallRepeatedly(CALL(SpiderSwing), 0, 0.01f);
      // The first turn comes after half a second and the later ones after a whole one, so it
      // swings evenly to both sides of where it began.
      CallRepeatedly(CALL(RotDirChange), 0.5f, 1);
    }
  }
  void OnDestroy() override {
    CancelAllCalls();
    if (danglingPoint) World::Destroy(danglingPoint);
    WeaponScript::OnDestroy();
  }

  void StopDropping() {
    const bool isInView = object->Position().y < StageScript::VisibleTop() - 1;
    // Still too high to be seen, it falls on and asks again 0.1 seconds later. One that sits on
    // the boss does not wait.
    if (!hasAttached && !isInView) return CallLater(CALL(StopDropping), 0.1f);
    spiderRigidbody->useGravity = false;
    dropping = false;
    if (!hasAttached) CallRepeatedly(CALL(SpitSilk), 2, 2);
  }
  void SpitSilk() {
    // There may have been no boss yet on the first frame.
    if (!boss) boss = BossController::instance()->GetLocalBoss();
    if (!boss) return;
    const Vec3 way = boss->head->object->Position() - object->Position();
    Ref<SceneObject> bullet = World::Copy(silkBullet, object->Position(), PlaneTurn(way));
    LetLoose(bullet, weaponLevel);
    // The direction is normalized, so the push is 20 at any distance.
    bullet->Get<Rigidbody>()->AddForce(Normalized(way) * 20.0f, ForceMode::Impulse);
  }
  void DamageBoss() {
    if (boss) AttackBoss(boss->RandomBodyPart(), object->Position());
  }
  void SpiderSwing() {
    if (danglingPoint) {
      object->TurnAround(danglingPoint->Position(), {0, 0, 1}, isClockwise ? 0.05f : -0.05f);
    }
  }
  void RotDirChange() { isClockwise = !isClockwise; }

 private:
  // A limit from one side: -1 becomes -4, while -9 stays as it is.
  static constexpr float SLOWEST = 4;  // on its way down

  Ref<BossScript> boss;
  Ref<Rigidbody> spiderRigidbody;
  float stageFloorY = 0;
  float spriteSwitchTimer = 0;
  bool dropping = true;
  bool isSwinging = false;
  bool isClockwise = false;
};
REGISTER_COMPONENT(DanglingSpiderWeaponScript);
