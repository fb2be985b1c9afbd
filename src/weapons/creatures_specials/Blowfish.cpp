// The blowfish, and what bursts it.
#include "boss/BodyPart.h"
#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "core/DraggableObject.h"
#include "core/VNTool.h"
#include "progression/ObjectiveController.h"
#include "stages/framework/WallScript.h"
#include "weapons/framework/GunWeaponScript.h"
#include "weapons/framework/ProjectileWeaponScript.h"

// Flops about, or sticks to the boss, until it puffs up and rises. Then it bursts into a ring of spikes; one
// that was shot flies off like a balloon as well.
class BlowfishWeaponScript : public WeaponScript {
 public:
  float flopTimeInterval = 2;
  float inflateWaitTime = 5;
  // This and bossInflateAcceleration are applied as forces, so a heavier body gains less speed
  // from them.
  float inflateAcceleration = 2;
  float bossInflateAcceleration = 1000;
  float flopUpForce = 1, flopTorque = 1;
  Ref<Sprite> weaponSprite;
  std::string inflatedSprite;
  float inflatedColliderRadius = 0.5f;
  float inflateRate = 1;
  Ref<SphereCollider> inflatedCollider;  // hears the shots while it is puffed up
  Ref<SceneObject> spikePrefab;
  // At 0, the loop in ShootSpikes makes none.
  int spikeCount = 0;
  float spikeOffsetDistance = 1;
  float spikeSpeed = 20;
  float poppedTimeLength = 3.5f;
  float poppedForce = 5;
  float poppedOffsetDistance = 1;
  float poppedMaxSpeed = 5;
  Ref<SceneObject> eye;
  // How far the eye may stray from its place on each axis; eyemovement is the length of one step.
  float eyeRadius = 0.2f;
  float eyemovement = 0.15f;
  std::shared_ptr<SoundClip> BalloonSound, PopSound, InflateSound;
  Ref<SceneObject> grad;  // its skin
  std::string grad1, grad2;
  TEMPLATE_FIELDS(WeaponScript, flopTimeInterval, inflateWaitTime, inflateAcceleration,
                  bossInflateAcceleration, flopUpForce, flopTorque, weaponSprite, inflatedSprite,
                  inflatedColliderRadius, inflateRate, inflatedCollider, spikePrefab, spikeCount,
                  spikeOffsetDistance, spikeSpeed, poppedTimeLength, poppedForce, poppedOffsetDistance,
                  poppedMaxSpeed, eye, eyeRadius, eyemovement, BalloonSound, PopSound, InflateSound, grad,
                  grad1, grad2)

  bool getIsInflated() const { return life == Life::PuffedUp; }

  void OnCreate() override {
    WeaponScript::OnCreate();
    theRigidBody = object->Get<Rigidbody>();
    capsuleCollider = object->Get<CapsuleCollider>();
    inflatedCollider->SetEnabled(false);
    // MoveEye keeps the eye near this place, so it has to be stored before the first step.
    eyeInitPosition = newEyePosition = eye->LocalPosition();
  }
  void InitWeapon(int level) override {
    WeaponScript::InitWeapon(level);
    eye->SetActive(false);
    VNTool::ChangeSprite(grad, grad1);
    // Follows the change of skin, as it does in Inflate, so that the new picture is customized.
    ApplyCustomization(currentCustomization);
    // Both routines are started by name so that Pop can stop them.
    StartRoutine("Inflate", Inflate());
    StartRoutine("Flop", Flop());
  }

  // Sends the spikes out evenly all round. Pop and DestroyWeapon set life to Burst before they
  // call it, so that one fish does not fire two rings.
  virtual void ShootSpikes() {
    PlaySound(PopSound);
    capsuleCollider->SetEnabled(false);
    eye->SetActive(false);
    for (int i = 0; i < spikeCount; ++i) {
      // With 8 spikes they stand 45 degrees apart. The float keeps the fractions: 7 spikes stand
      // about 51.43 degrees apart, not 51.
      const Quat turn = Roll(360.0f * i / spikeCount);
      const Vec3 way = turn * Vec3(0, 1, 0);
      // Each starts spikeOffsetDistance from the middle, already pointing the way it flies.
      Ref<SceneObject> spike = World::Copy(spikePrefab, object->Position() + way * spikeOffsetDistance, turn);
      spike->Get<Rigidbody>()->AddForce(way * spikeSpeed, ForceMode::Impulse);
      // Level 1, whatever the level of the fish.
      LetLoose(spike, 1);
    }
  }
  virtual void Pop() {
    // Set first: getIsInflated is now false, so further shots are ignored, and DestroyWeapon at
    // the end of Balloon fires no second ring.
    life = Life::Burst;
    StopRoutine("Flop");
    StopRoutine("Inflate");
    // Lets go of the boss, or it could not fly off on its own.
    DetachFromParent();
    ShootSpikes();
    StartRoutine("Balloon", Balloon());
  }
  // One hop takes flopTimeInterval plus a tenth of a second, so 2.1 seconds with 2. The routine
  // ends for good at the first check after the fish has puffed up.
  virtual Routine Flop() {
    while (true) {
      co_await Seconds(flopTimeInterval);
      if (life != Life::Flat) co_return;
      theRigidBody->AddForce({0, flopUpForce, 0}, ForceMode::Impulse);
      // The push gets a moment to lift it before the spin sets in.
      co_await Seconds(0.1f);
      theRigidBody->AddTorque({0, 0, flopTorque}, ForceMode::Impulse);
    }
  }
  // It rolls in panic.
  virtual void MoveEye() {
    eye->SetActive(true);
    const Vec3 step(Random::Range(0.0f, 1.0f) * (Random::Chance(0.5) ? 1 : -1),
                    Random::Range(0.0f, 1.0f) * (Random::Chance(0.5) ? 1 : -1), 0);
    // The step is brought to length 1 first, so the eye moves equally far in any direction. From x
    // 0.12 with its rest at 0, a step of 0.09 would lead to 0.21 and is cut to 0.2.
    newEyePosition += Normalized(step) * eyemovement;
    const Vec3 room(eyeRadius, eyeRadius, 0);
    newEyePosition = glm::clamp(newEyePosition, eyeInitPosition - room, eyeInitPosition + room);
    eye->SetLocalPosition(newEyePosition);
  }

  void OnFrame() override {
    if (life != Life::PuffedUp) return;
    // Grows until it passes the limit, so it may end up larger by part of one frame's growth.
    if (capsuleCollider->radius < inflatedColliderRadius) {
      capsuleCollider->radius += inflateRate * Clock::FrameTime();
    }
    const float scale = object->LocalScale().x;
    // From the 0.5 that Inflate sets, this takes about half a second to full size.
    if (scale < 1) object->SetLocalScale(Vec3(scale + Clock::FrameTime()));
  }
  void OnPhysicsStep() override {
    if (life == Life::Flat) return;
    MoveEye();
    if (life == Life::PuffedUp) return Rise();
    // The extra second leaves something to see at the end: with 3.5, a fish of scale 1 loses 3.5 /
    // 4.5 during its flight and ends near 0.22.
    object->SetLocalScale(Vec3(object->LocalScale().x - Clock::FrameTime() / (poppedTimeLength + 1)));
  }
  void OnContactStart(const Contact& contact) override {
    // Without a point there is no place for the hit.
    if (contact.points.empty()) return;
    const Vec3 position = contact.points.front().position;
    const std::string& tag = contact.OtherObject()->tag;
    // A burst fish no longer hurts him, but can still knock against walls.
    if (tag == VNConst::TAG_BODY_PART && life != Life::Burst) {
      if (contact.Speed() >= collisionBossVelocity)
        AttackBoss(contact.OtherObject()->Get<BodyPart>(), position);
    } else if (tag == VNConst::TAG_WALL && contact.Speed() >= collisionWallVelocity) {
      CollideWall(contact.other, position);
    }
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3&) override {
    // Once stuck it reports success without hurting him again.
    if (hasAttached) return true;
    if (!Hurt(bodyPart, BossActionStateID::Ouch)) return false;
    // Kept for Rise, which lifts this part.
    attachedBodyPart = bodyPart;
    AttachToObject(bodyPart->object);
    PlaySounds(collideBossSounds);
    return true;
  }
  bool CollideWall(Ref<Collider> wall, const Vec3& position) override {
    if (!TakeTurnAtWall()) return false;
    if (life == Life::PuffedUp && WallScript::IdOf(*wall->object) == WallID::Top) {
      ExplodeAt(OneOf(explosionPSOnWallPrefab), position, ForceMode::Force);
    }
    PlaySounds(collideWallSounds);
    return true;
  }
  // A flat or already burst fish simply goes. One that is puffed up fires its spikes first, but
  // without the balloon flight that Pop adds.
  void DestroyWeapon() override {
    if (!isDestroyed && life == Life::PuffedUp) {
      life = Life::Burst;
      ShootSpikes();
    }
    WeaponScript::DestroyWeapon();
  }
  // Taken away, it does not burst.
  void OnDestroy() override {
    // Set before the base class runs, so that even a DestroyWeapon called from there would fire no
    // spikes.
    life = Life::Burst;
    WeaponScript::OnDestroy();
  }

 private:
  static constexpr float HANGS_AT = 1.5f;  // however many lift him, or he would go through the ceiling

  // Moves forwards and not back: Inflate leads from Flat to PuffedUp, and a shot or the end of its
  // time to Burst. A flat fish that is removed goes straight to Burst.
  enum class Life { Flat, PuffedUp, Burst };

  void PlaySound(const std::shared_ptr<SoundClip>& sound) {
    AudioController::instance()->PlayWeaponSound(sound, object->Position(), 1);
  }
  // The player loses his hold when it puffs up. It starts at half size, and OnFrame lets it grow
  // from there.
  Routine Inflate() {
    co_await Seconds(inflateWaitTime);
    PlaySound(InflateSound);
    if (dragger) dragger->SetEnabled(false);
    life = Life::PuffedUp;
    inflatedCollider->SetEnabled(true);
    capsuleCollider->center.x = -0.18f;
    capsuleCollider->center.y = 0;
    object->SetLocalScale(Vec3(0.5f));
    weaponSprite->SetSprite(inflatedSprite);
    VNTool::ChangeSprite(grad, grad2);
    ApplyCustomization(currentCustomization);
    ResetDestroyTimer(4);
  }
  // A free fish pushes itself up. A stuck one lifts its body part while that rises slower than the
  // height still missing to HANGS_AT: at y -1 up to a speed of 2.5, at y 1 up to 0.5. So the pull
  // fades out near the top, however many fish join in.
  void Rise() {
    if (!hasAttached) {
      theRigidBody->AddForce({0, inflateAcceleration, 0}, ForceMode::Force);
    } else if (attachedBodyPart && attachedBodyPart->myRigidBody &&  // his shield has none
               attachedBodyPart->myRigidBody->velocity.y < HANGS_AT - object->Position().y) {
      const Vec3 lift(0, bossInflateAcceleration, 0);
      if (attachedBodyPart->bodyPartType == BodyPartType::Head) {
        // Pushing at the fish's own place instead of the middle also tilts the head.
        attachedBodyPart->AddForceAtPosition(lift, object->Position(), ForceMode::Force);
      } else {
        attachedBodyPart->AddForce(lift, ForceMode::Force);
      }
    }
  }
  // The air rushes out behind it, never quite through the middle.
  Routine Balloon() {
    PlaySound(BalloonSound);
    const float end = Clock::Time() + poppedTimeLength;
    // Without gravity, the push alone shapes the flight.
    theRigidBody->useGravity = false;
    theRigidBody->maxAngularVelocity = 5;
    capsuleCollider->SetEnabled(false);
    // Chosen once for each flight, so each fish takes its own course.
    const Quat nozzle = Roll(Random::Range(0.0f, 180.0f));
    while (Clock::Time() < end) {
      const Vec3 push = nozzle * object->Rotation() * Vec3(0, poppedForce, 0);
      const Vec3 lever = Roll(-90) * object->Rotation() * Vec3(0, poppedOffsetDistance, 0);
      // The push acts beside the middle, so it turns the fish as well as moving it, and the path
      // curls.
      theRigidBody->AddForceAtPosition(push * Clock::FrameTime(), object->Position() - lever,
                                       ForceMode::Force);
      theRigidBody->velocity = AtMost(theRigidBody->velocity, poppedMaxSpeed);
      co_await NextFrame();
    }
    DestroyWeapon();
  }

  Life life = Life::Flat;
  Ref<BodyPart> attachedBodyPart;
  Ref<CapsuleCollider> capsuleCollider;
  Ref<Rigidbody> theRigidBody;
  Vec3 eyeInitPosition{0}, newEyePosition{0};
};
REGISTER_COMPONENT(BlowfishWeaponScript);

// Listens for what touches the puffed-up fish and decides how it ends: quietly at the ceiling, or
// popped by a shot.
class InflatedBlowfishCollisionDestroyer : public Component {
 public:
  Ref<BlowfishWeaponScript> blowScript;
  TEMPLATE_FIELDS(Component, blowScript)

  void OnTriggerEnter(Collider& other) override {
    if (!blowScript || !blowScript->getIsInflated()) return;
    if (WallScript::IdOf(*other.object) == WallID::Top) {
      // Goes round DestroyWeapon, so there are no spikes at the ceiling.
      World::Destroy(blowScript->object);
    } else if (other.object->Get<GunWeaponScript>() || other.object->Get<ProjectileWeaponScript>()) {
      ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objBlowfishBurst, 1);
      // Ends the inflated state, so a second bullet neither counts for the objective nor pops it
      // again.
      blowScript->Pop();
    }
  }
};
REGISTER_COMPONENT(InflatedBlowfishCollisionDestroyer);
