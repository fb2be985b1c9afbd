// A plant that the player sets into the floor. It bites the boss when he is near and spits fire when he is
// not.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AudioController.h"
#include "core/GameModel.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "weapons/framework/MeleeWeaponScript.h"
#include "weapons/framework/WeaponManager.h"

class MarioPlantManager : public WeaponManager {
 public:
  // Plants on release of the touch, so the player can slide to the spot first. Only x and depth
  // come from the touch; the height is that of the bottom wall.
  void TouchAction(Ref<TouchableObject>, int, TouchType touchType, const Vec3& position) override {
    const Ref<StageScript> stage = StageController::instance()->currentStage;
    if (touchType != TouchType::Ended || !stage) return;
    CreateWeapon({position.x, stage->bottomWallGO->Position().y, position.z}, Roll(0));
  }
};
REGISTER_COMPONENT(MarioPlantManager);

class MarioPlantWeaponScript : public MeleeWeaponScript {
 public:
  PerLevel<float> attackTime{10, 15};  // it lives, grown up
  Ref<SceneObject> stem, headJoint, leafJointRight, leafJointLeft;
  Ref<SceneObject> leftMouth, rightMouth;  // the jaws
  // Hidden for a moment while it snaps. The fire comes from the second.
  Ref<SceneObject> headLevel1, headLevel2;
  Ref<SceneObject> fireballPrefab;
  PerLevel<float> biteTime{0.2f, 0.1f}, fireTime{0.5f, 0.3f};
  Vec3 biteDegree{0, 0, 40};
  std::shared_ptr<SoundClip> growSound;
  TEMPLATE_FIELDS(MeleeWeaponScript, attackTime, stem, headJoint, leafJointRight, leafJointLeft, leftMouth,
                  rightMouth, headLevel1, headLevel2, fireballPrefab, biteTime, fireTime, biteDegree,
                  growSound)

  virtual Ref<WeaponScript> CreateWeapon(const Vec3& spawnPos, const Quat& rotation) {
    // The fireball takes the plant's own level.
    return LetLoose(World::Copy(fireballPrefab, spawnPos, rotation), weaponLevel);
  }

  // Once each time the jaws shut.
  void DoBiteDamage(Ref<BodyPart> iPart, const Vec3& iPos) {
    // Bite sets this flag as the jaws begin to shut. The first contact uses it up, so the repeated
    // trigger calls don't hurt the boss again during the same bite.
    if (!canBite) return;
    canBite = false;
    AttackBoss(iPart, iPos);
  }

  void OnFirstFrame() override {
    rig = object->Get<Rigidbody>();
    boss = BossController::instance()->GetLocalBoss();
    // Counts down only inside Attack, which waits for doneGrow. At the first level the opening
    // attack comes 0.7 seconds after the plant is grown.
    currentTime = fireTime[weaponLevel] + 0.2f;
    StartRoutine("Grow", Grow());
  }
  void OnFrame() override {
    MeleeWeaponScript::OnFrame();
    if (!boss) boss = BossController::instance()->GetLocalBoss();
    if (boss) {
      currentDir = boss->head->object->Position() - headJoint->Position();
      headJoint->SetRotation(PlaneTurn(currentDir));
      if (doneGrow) Attack();
    }
    // Comes after the aim is updated, so the fireball flies at where the head is now. Clearing the
    // flag in the same step gives one fireball for each request.
    if (std::exchange(fireOne, false)) SpitFire();
  }

 private:
  static constexpr float FIRE_DISTANCE = 5.5f;

  void Attack() {
    currentTime -= Clock::FrameTime();
    if (currentTime > 0) return;
    // Depth is left out of the distance, as boss and plant may stand at different depths.
    const bool isFar =
        glm::distance(Vec2(boss->head->object->Position()), Vec2(object->Position())) > FIRE_DISTANCE;
    RestartRoutine("Bite", Bite(isFar));
    // Bite lasts its time plus 0.1 seconds, so the extra 0.2 lets one finish before the next
    // starts: at the first level a bite takes 0.3 seconds and is repeated after 0.4.
    currentTime = (isFar ? fireTime : biteTime)[weaponLevel] + 0.2f;
  }
  void SpitFire() {
    const Ref<WeaponScript> fireball =
        CreateWeapon(AtDepth(headLevel2->Position(), VNConst::WEAPON_Z), Roll(0));
    if (Ref<Rigidbody> body = fireball ? fireball->object->Get<Rigidbody>() : nullptr) {
      body->AddForce(Normalized(currentDir) * 10.0f, ForceMode::VelocityChange);
    }
  }

  void RaiseTo(float height) {
    const Vec3 place = object->Position();
    Tween::MoveTo(object, {place.x, height, place.z}, {1});
  }
  void RaiseStemTo(float height) {
    const Vec3 place = stem->LocalPosition();
    Tween::MoveTo(stem, {place.x, height, place.z}, {1});
  }
  void Unfold(float size) {
    for (const auto& joint : {headJoint, leafJointRight, leafJointLeft})
      Tween::ScaleTo(joint, Vec3(size), {1});
  }
  // Rises for 1 second, lifts the stem, unfolds head and leaves half a second later, and is ready
  // after 2.5 seconds. UnGrow counts from there, so a plant of the first level is gone after about
  // 2.5 + 10 + 1.5 = 14 seconds.
  Routine Grow() {
    const Vec3 root(object->Position().x, GameModel::IsIPad() ? -6.5f : -5.0f, object->Position().z);
    RaiseTo(root.y);
    co_await Seconds(1);
    // Puts it exactly at the root, and then the body is made kinematic so that forces can't push
    // the plant about.
    object->SetPosition(root);
    rig->isKinematic = true;
    RaiseStemTo(2);
    co_await Seconds(0.5f);
    AudioController::instance()->PlaySound(growSound, object, 1);
    Unfold(1);
    co_await Seconds(1);
    StartRoutine("ShackLeaf", ShackLeaf(leafJointRight));
    StartRoutine("ShackLeaf", ShackLeaf(leafJointLeft));
    doneGrow = true;
    StartRoutine("UnGrow", UnGrow());
  }
  // The first turn of 10 degrees brings the leaf to one end of its swing. Turns of -20 and 20 then
  // carry it between -10 and 10 about its rest, until the plant goes.
  Routine ShackLeaf(Ref<SceneObject> iLeafJoint) {
    Tween::TurnBy(iLeafJoint, {0, 0, 10}, {0.5f, 0, Easing::QuarticOut});
    co_await Seconds(0.5f);
    for (float turn = -20;; turn = -turn) {
      Tween::TurnBy(iLeafJoint, {0, 0, turn}, {1, 0, Easing::QuarticOut});
      co_await Seconds(1);
    }
  }
  Routine UnGrow() {
    co_await Seconds(attackTime[weaponLevel]);
    // Stops new attacks before the head folds away. A Bite already under way runs on.
    doneGrow = false;
    Unfold(0);
    RaiseStemTo(0);
    co_await Seconds(0.5f);
    rig->isKinematic = false;
    RaiseTo(-10);
    co_await Seconds(1);
    World::Destroy(object);
  }

  void TurnJaws(const Vec3& open, float time) {
    Tween::TurnBy(rightMouth, -open, {time});
    Tween::TurnBy(leftMouth, open, {time});
  }
  // Opens the jaws in half the time, pauses 0.1 seconds and shuts them in the other half. With a
  // time of 0.2, the heads vanish at 0.05 and 0.1, the jaws start to shut at 0.2 and all ends at
  // 0.3.
  Routine Bite(bool iFireBall) {
    const float time = (iFireBall ? fireTime : biteTime)[weaponLevel];
    // A restart may have cut the last bite short while the heads were hidden, so both are shown
    // first.
    headLevel1->SetActive(true);
    headLevel2->SetActive(true);
    // TurnJaws turns relative to the current pose. Without this reset, leftovers of an interrupted
    // bite would add up and leave the jaws askew.
    for (const auto& jaw : {leftMouth, rightMouth}) {
      Tween::Stop(jaw);
      jaw->SetLocalRotation(Roll(0));
    }
    TurnJaws(biteDegree, time / 2);
    co_await Seconds(time / 4);
    headLevel1->SetActive(false);
    co_await Seconds(time / 4);
    headLevel2->SetActive(false);
    // Only asks for the fireball, as the jaws are fully open. OnFrame spits it.
    if (iFireBall) fireOne = true;
    co_await Seconds(0.1f);
    // Damage is possible only while the jaws shut, and a fire attack opens this window too, so it
    // can bite as well.
    canBite = true;
    TurnJaws(-biteDegree, time / 2);
    headLevel2->SetActive(true);
    co_await Seconds(time / 4);
    headLevel1->SetActive(true);
    co_await Seconds(time / 4);
    canBite = false;
  }

  Ref<Rigidbody> rig;
  Ref<BossScript> boss;
  Vec3 currentDir{0};     // from its head to the boss's
  float currentTime = 0;  // to the next attack
  bool doneGrow = false;
  bool fireOne = false;
  bool canBite = false;
};
REGISTER_COMPONENT(MarioPlantWeaponScript);

// Feels what is between the jaws.
class MarioPlantBiteScript : public Component {
 public:
  void OnFirstFrame() override { plant = object->GetAbove<MarioPlantWeaponScript>(); }
  void OnTriggerEnter(Collider& other) override { Feel(other); }
  void OnTriggerStay(Collider& other) override { Feel(other); }

 private:
  // Called on stay as well as on entry, because a part may already lie between the jaws when
  // canBite is set.
  void Feel(const Collider& other) {
    if (plant && other.object->tag == VNConst::TAG_BODY_PART) {
      plant->DoBiteDamage(other.object->Get<BodyPart>(), other.object->Position());
    }
  }
  Ref<MarioPlantWeaponScript> plant;
};
REGISTER_COMPONENT(MarioPlantBiteScript);
