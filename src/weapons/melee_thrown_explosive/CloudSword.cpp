// A great sword that falls from the sky. Pulled out of the floor, it sends its small swords at the boss.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "core/DraggableObject.h"
#include "core/VNConst.h"
#include "weapons/framework/MeleeWeaponScript.h"
#include "weapons/framework/WeaponEnums.h"
#include "weapons/framework/WeaponManager.h"

// Drops one sword for each finished touch, above the place touched and with its point turned round
// by half a turn.
class CloudSwordManager : public WeaponManager {
 public:
  void TouchAction(Ref<TouchableObject>, int, TouchType touchType, const Vec3& position) override {
    if (touchType != TouchType::Ended) return;
    const Ref<WeaponScript> sword = CreateWeapon({position.x, DROP_HEIGHT, position.z}, Roll(180));
    if (!sword) return;
    // It can't be caught in its fall. MakeDraggable allows the drag again once the sword is in the
    // floor.
    sword->object->GetBelow<DraggableObject>()->DisableDrag();
    sword->object->Get<Rigidbody>()->AddForce({0, -launchForceMultiplier, 0}, ForceMode::VelocityChange);
  }

 private:
  static constexpr float DROP_HEIGHT = 10;
};
REGISTER_COMPONENT(CloudSwordManager);

class CloudSwordSmallScript;

// Goes through three states: falling, held in the floor by the joint, and pulled out. The first
// pull ends the first two for good, and from then on dragging it launches the small swords.
class CloudSwordWeaponScript : public MeleeWeaponScript {
 public:
  // A sword is taken out when it is launched and puts itself back in LockIn, so those in flight
  // are not in the list.
  std::vector<Ref<CloudSwordSmallScript>> smallSwords;  // those that are locked in
  PerLevel<float> swordLaunchInterval{1, 0.7f};
  TEMPLATE_FIELDS(MeleeWeaponScript, smallSwords, swordLaunchInterval)

  void MakeDraggable();

  void InitWeapon(int weaponLevel) override;
  void OnTriggerEnter(Collider& other) override;
  void OnDragBegan() override;
  void OnDragMove() override;
  void CheckWeaponPosition() override;
  bool IsAtWork() const override { return IsFalling() || MeleeWeaponScript::IsAtWork(); }

 private:
  // No joint yet and never picked up. Both are needed, since the joint is removed again by the
  // first pull.
  bool IsFalling() const { return firstPickUp && !joint; }

  Ref<FixedJoint> joint;  // holds it in the floor
  bool firstPickUp = true;
  float currentCoolDownTime = 0;  // to the next launch
};
REGISTER_COMPONENT(CloudSwordWeaponScript);

// Swings out, takes aim, shoots through the boss and comes back to its place.
class CloudSwordSmallScript : public Component {
 public:
  Ref<TrailRenderer> trail;
  Ref<CloudSwordWeaponScript> mainSword;
  float moveTime = 1, xDisMin = 1, xDisMax = 3, yAmp = 1;  // the arc
  float rotationSpeed = 1, shotSpeed = 1;                  // seconds that the turn and the shot take
  float returnSpeed = 5;                                   // units a frame
  TEMPLATE_FIELDS(Component, trail, mainSword, moveTime, xDisMin, xDisMax, yAmp, rotationSpeed, shotSpeed,
                  returnSpeed)

  void Launch() { StartRoutine("Fly", Fly()); }

  void OnFirstFrame() override {
    // Its place on the great sword is noted while it still sits there; LockIn puts it back by
    // these values.
    localPosition = object->LocalPosition();
    localRotation = object->LocalRotation();
    trail->SetEnabled(false);
    trail->visible = false;
  }
  void OnTriggerEnter(Collider& other) override {
    const Ref<BodyPart> bodyPart = other.object->Get<BodyPart>();
    if (!canHitBoss || !mainSword || !bodyPart || !bodyPart->bossScript) return;
    // One hit for each arming. Fly arms it for the shot and once more for the way back, so a
    // single launch can hurt the boss twice.
    canHitBoss = false;
    AudioController::instance()->PlaySound(SoundEnum::Slash4, 1);
    const int level = mainSword->weaponLevel;
    bodyPart->bossScript->AttackBoss(mainSword->damage[level], mainSword->coinsPerHit[level], WoundID::Cut,
                                     WeaponID::CloudSword, bodyPart, BossActionStateID::Ouch);
  }

 private:
  static constexpr float SHOT_LENGTH = 50;

  static Vec3 HeadOfBoss() {
    const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
    // With no boss the swords aim at the origin of the world.
    return boss ? boss->head->object->Position() : Vec3(0);
  }
  void Play(const SoundChoice& sound) { AudioController::instance()->PlayWeaponSound(sound, object, 1); }

  Routine Fly() {
    // Let go of the great sword first, or the player's dragging would shift the flight.
    object->SetParent(nullptr);
    Play(SoundEnum::CloudSwordLaunch);
    const Vec3 origin = object->Position();
    // Swings towards the side on which the boss is: to the right if it starts left of his head or
    // level with it.
    const float side = origin.x <= HeadOfBoss().x ? 1 : -1;
    const float width = side * Random::Range(xDisMin, xDisMax);
    co_await OverTime(moveTime, [=, this](float done) {
      // The sine runs through one and a half half-waves: the sword dips by yAmp at a third of the
      // time, is level at two thirds and ends yAmp above its start, while it moves sideways
      // evenly.
      object->SetPosition(origin + Vec3(done * width, -yAmp * std::sin(done * 1.5f * PI), 0));
    });
    // The direction is fixed before the turn begins. A boss who moves while the sword is turning
    // is not followed.
    const Vec3 way = Normalized(Flat(HeadOfBoss() - object->Position()));
    Tween::TurnTo(object, EulerAngles(PlaneTurn(way)), {rotationSpeed, 0, Easing::QuarticIn});
    co_await Seconds(rotationSpeed);
    trail->visible = true;
    canHitBoss = true;
    Play({SoundEnum::CloudSwordShot1, SoundEnum::CloudSwordShot2, SoundEnum::CloudSwordShot3});
    // The way has length 1, so the shot covers 50 units in shotSpeed seconds, wherever the boss
    // is, and carries on past him.
    Tween::MoveBy(object, way * SHOT_LENGTH, {shotSpeed});
    co_await Seconds(shotSpeed);
    canHitBoss = true;
    // Home is read anew in each frame because the player may be moving the great sword. The loop
    // ends within 1 unit of it, or when the great sword is gone.
    while (mainSword && glm::distance(object->Position(), mainSword->object->Position()) >= 1) {
      const Vec3 home = mainSword->object->Position();
      object->SetRotation(PlaneTurn(home - object->Position()));
      object->SetPosition(MoveTowards(object->Position(), home, returnSpeed));
      co_await NextFrame();
    }
    if (mainSword && !mainSword->isDestroyed) {
      LockIn();
    } else {
      World::Destroy(object);
    }
  }
  void LockIn() {
    Play(SoundEnum::CloudSwordLock);
    trail->visible = false;
    canHitBoss = false;
    // The parent comes first, because the stored position and rotation are relative to it.
    object->SetParent(mainSword->object);
    object->SetLocalPosition(localPosition);
    object->SetLocalRotation(localRotation);
    // From here on it can be launched again, so this comes after it is back in place.
    mainSword->smallSwords.push_back(this);
  }

  Vec3 localPosition{0};
  Quat localRotation{1, 0, 0, 0};
  bool canHitBoss = false;
};
REGISTER_COMPONENT(CloudSwordSmallScript);

void CloudSwordWeaponScript::InitWeapon(int level) {
  MeleeWeaponScript::InitWeapon(level);
  // Drops any check already planned under this name, then looks after 3 seconds and every second
  // from then on.
  CancelCalls("CheckWeaponPosition");
  CallRepeatedly(CALL(CheckWeaponPosition), 3, 1);
}

void CloudSwordWeaponScript::CheckWeaponPosition() {
  const Vec3 place = object->Position();
  // Compares the squared distance, so the limit is about 31.6 units from the origin.
  if (glm::dot(place, place) > 1000) DestroyWeapon();
}

// It is a trigger until it has been pulled out, so that it goes into the floor.
void CloudSwordWeaponScript::OnTriggerEnter(Collider& other) {
  // Walls and floor share a tag; the floor is told by its centre lying below zero.
  const bool isFloor = other.object->tag == VNConst::TAG_WALL && other.object->Position().y < 0;
  if (!isFloor || !IsFalling()) return;
  // The joint also ends IsFalling, so further contacts with the floor do nothing.
  joint = object->Add<FixedJoint>();
  object->Get<Rigidbody>()->velocity = Vec3(0);
  MakeDraggable();
}

void CloudSwordWeaponScript::MakeDraggable() {
  AudioController::instance()->PlayWeaponSound(SoundEnum::CloudSwordHitGround, 1);
  dragger->EnableDrag();
}

void CloudSwordWeaponScript::OnDragBegan() {
  MeleeWeaponScript::OnDragBegan();
  currentCoolDownTime = swordLaunchInterval[weaponLevel];
  // Reads the flag and clears it in one go, so the rest happens at the first pull only. The line
  // above it runs at each pick-up, which puts the first launch a full interval after it.
  if (!std::exchange(firstPickUp, false)) return;
  AudioController::instance()->PlayWeaponSound(SoundEnum::CloudSwordPickup, object, 1);
  if (joint) World::Remove(joint);
  // Solid from now on, so that it can strike things instead of passing through them.
  collider->isTrigger = false;
}

void CloudSwordWeaponScript::OnDragMove() {
  SceneObject& dragged = *draggedRigidbody->object;
  dragged.SetRotation(Lerp(dragged.Rotation(), Roll(0), Clock::FrameTime() * correctionSpeed));
  currentCoolDownTime -= Clock::FrameTime();
  if (currentCoolDownTime > 0) return;
  // Added, not set, so that the overrun counts: at an interval of 1, a timer at -0.02 goes on from
  // 0.98. The interval is used up even if no small sword is at home.
  currentCoolDownTime += swordLaunchInterval[weaponLevel];
  if (smallSwords.empty()) return;
  const auto next = smallSwords.begin() + static_cast<std::ptrdiff_t>(Random::Index(smallSwords));
  const Ref<CloudSwordSmallScript> sword = *next;
  // Taken out before the launch, so a sword that is under way can't be drawn again.
  smallSwords.erase(next);
  sword->Launch();
}
