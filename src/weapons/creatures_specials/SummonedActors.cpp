// Small things that act on their own once they are placed.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AudioController.h"
#include "core/CameraController.h"
#include "core/GameModel.h"
#include "core/VNConst.h"
#include "stages/framework/StageScript.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

// Stands to attention and fires, whether the boss is before his gun or not.
class ToySoldierWeaponScript : public WeaponScript {
 public:
  Ref<SceneObject> muzzleTransform;
  // Measured to either side of the aim, so 60 covers 120 degrees in all.
  float damageConeAngle = 60;
  float damageCooldown = 0.5f;
  float bulletForce = 1000;
  float kickback = 1000;
  float startDelay = 2;
  Ref<ParticleSystem> muzzleFirePS;
  std::shared_ptr<SoundClip> fireSound;
  TEMPLATE_FIELDS(WeaponScript, muzzleTransform, damageConeAngle, damageCooldown, bulletForce, kickback,
                  startDelay, muzzleFirePS, fireSound)

  void OnCreate() override {
    WeaponScript::OnCreate();
    // The first shot waits on the same timer as the later ones.
    damageTimer = startDelay;
  }
  void InitWeapon(int level) override {
    WeaponScript::InitWeapon(level);
    targetBoss = BossController::instance()->GetClosestBoss(object->Position());
    // StandToAttention needs a boss to face, so without one he is removed at once.
    if (!targetBoss) return DestroyWeapon();
    StandToAttention();
  }
  // A finger on one who fell sets him up again.
  void OnDragEnded() override {
    WeaponScript::OnDragEnded();
    if (targetBoss) StandToAttention();
  }
  // One who was pushed over, or whom the boss has passed, makes room for another.
  bool IsAtWork() const override { return HasBossBefore() || WeaponScript::IsAtWork(); }
  void OnFrame() override {
    WeaponScript::OnFrame();
    // Runs on without a target too, so a boss who turns up late may be shot at in the frame after
    // he is found.
    damageTimer -= Clock::FrameTime();
    if (!targetBoss) {
      targetBoss = BossController::instance()->GetClosestBoss(object->Position());
    } else if (damageTimer <= 0) {
      Fire();
    }
  }

 private:
  void StandToAttention() {
    const bool isOnLeft = targetBoss->head->object->Position().x < object->Position().x;
    // Setting all three angles also clears any tilt, and that is what puts a fallen soldier back
    // on his feet.
    object->SetAngles({0, isOnLeft ? 180 : 0, 0});
  }
  Vec3 Aim() const { return Normalized(Flat(muzzleTransform->Forward())); }
  bool HasBossBefore() const {
    if (!targetBoss) return false;
    const Vec3 way = Flat(targetBoss->body->object->Position() - muzzleTransform->Position());
    return AngleBetween(Aim(), way) <= damageConeAngle;
  }
  void Fire() {
    damageTimer = damageCooldown;
    muzzleFirePS->Play();
    const Vec3 muzzle = muzzleTransform->Position();
    AudioController::instance()->PlayWeaponSound(fireSound, muzzle, 1);
    // Flash and sound come with every shot, but damage needs the boss inside the cone.
    if (HasBossBefore()) {
      // The cone is tested against the body, while the hit goes to a random part, which may itself
      // lie outside it.
      const Ref<BodyPart> part = targetBoss->RandomBodyPart();
      const Vec3 place = part->object->Position();
      AttackBoss(part, place);
      part->AddBulletHole(place + Vec3(Random::Range(-0.5f, 0.5f), Random::Range(-0.5f, 0.5f), 0));
      part->AddForce(Aim() * bulletForce, ForceMode::Force);
    }
    // The recoil turns him about his own forward axis, hit or miss. Aim follows the muzzle, so a
    // soldier knocked askew may lose the boss from his cone.
    if (Ref<Rigidbody> body = object->Get<Rigidbody>()) {
      body->AddTorque(object->Forward() * kickback, ForceMode::Force);
    }
  }

  Ref<BossScript> targetBoss;
  float damageTimer = 0;  // to the next shot
};
REGISTER_COMPONENT(ToySoldierWeaponScript);

class AutoTurretWeaponManagerScript : public WeaponManager {};
REGISTER_COMPONENT(AutoTurretWeaponManagerScript);

// Flies to an edge of the screen, unfolds, fires all its missiles and blows itself up.
class AutoTurretWeaponScript : public WeaponScript {
 public:
  Ref<SceneObject> misslePrefab, missileFirePSPrefab;
  PerLevel<float> coolDown{3, 2};  // between two volleys
  PerLevel<float> waitTimeBetweenMissile{0.4f, 0.3f};
  // Multiplied by the number of firing positions: 4 volleys from two positions are 8 missiles.
  PerLevel<int> totalMissiles{4, 6};             // volleys
  std::vector<Ref<SceneObject>> missileFirePos;  // one missile of a volley leaves from each
  std::vector<Ref<SceneObject>> pipes;
  Ref<SceneObject> legs;
  float flyToWallTime = 0.6f;
  float waitToAnimTime = 0.3f;
  float readyToFireAnimTime = 0.6f;
  float waitToFireTime = 0.5f;
  TEMPLATE_FIELDS(WeaponScript, misslePrefab, missileFirePSPrefab, coolDown, waitTimeBetweenMissile,
                  totalMissiles, missileFirePos, pipes, legs, flyToWallTime, waitToAnimTime,
                  readyToFireAnimTime, waitToFireTime)

  void OnFirstFrame() override {
    const auto [target, turn] = ChooseWall();
    object->SetRotation(Roll(turn));
    // The end of the flight sets off the rest: AttachedToWall shakes the camera,
    // PlayReadyToFireAnim brings out the pipes and FireMissile does the shooting.
    Tween::MoveToInWorld(object, target, {.duration = flyToWallTime, .onEnd = [this] { AttachedToWall(); }});
    Tween::ScaleTo(legs, Vec3(1), {.duration = flyToWallTime});
  }
  void AttachedToWall() {
    CameraController::instance()->ShakeCamera(0.25f, 0.25f);
    CallLater(CALL(PlayReadyToFireAnim), waitToAnimTime);
  }
  void PlayReadyToFireAnim() {
    for (const auto& pipe : pipes) {
      pipe->SetActive(true);
      Tween::MoveAxisTo(pipe, 1, 0, {.duration = readyToFireAnimTime});
    }
    StartRoutine("FireMissile", FireMissile());
  }

 private:
  // Where it settles, and the roll that points its upper side into the screen.
  struct Berth {
    Vec3 place;
    float turn;
  };
  static Berth ChooseWall() {
    const Ref<Camera> camera = Camera::Main();
    // The aspect is capped, so on a very wide screen it settles short of the real edge. A half
    // height of 5 and an aspect of 1.5 give 6.5, one unit inside.
    const float halfWidth = camera->halfHeight * std::min(camera->Aspect(), VNConst::MAX_ASPECT_RATIO) - 1;
    const float top = StageScript::VisibleTop() - 1;
    // Keeps half a unit clear of either end: a reach of 6.5 gives -6 to 6.
    const auto within = [](float reach) { return Random::Range(0.5f - reach, reach - 0.5f); };
    const double drawn = Random::Fraction();
    // About a third each for the top, the left and the right: a draw of 0.5 means the left wall.
    if (drawn > 0.66) return {{within(halfWidth), top, VNConst::WEAPON_Z}, 180};
    if (drawn > 0.33) return {{-halfWidth, within(top), VNConst::WEAPON_Z}, 270};
    return {{halfWidth, within(top), VNConst::WEAPON_Z}, 90};
  }

  Routine FireMissile() {
    // Starts together with the movement of the pipes, so it has to sit that out first: 0.6 and 0.5
    // make 1.1 seconds.
    co_await Seconds(readyToFireAnimTime + waitToFireTime);
    for (int volley = 0; volley < totalMissiles[weaponLevel]; ++volley) {
      for (size_t i = 0; i < missileFirePos.size(); ++i) {
        // No wait before the first missile of a volley, so coolDown alone separates it from the
        // volley before.
        if (i > 0) co_await Seconds(waitTimeBetweenMissile[weaponLevel]);
        Fire(*missileFirePos[i]);
      }
      // Also follows the last volley, which delays the explosion by the same time.
      co_await Seconds(coolDown[weaponLevel]);
    }
    DoExplosion();
  }
  void Fire(const SceneObject& pipe) {
    const Vec3 mouth = pipe.Position();
    const Ref<SceneObject> missile =
        World::Copy(misslePrefab, AtDepth(mouth, VNConst::WEAPON_FRONT_Z), pipe.Rotation());
    LetLoose(missile, weaponLevel);
    // The force is local and the missile has the rotation of its pipe, so it leaves along the pipe
    // whichever wall the turret is on.
    missile->Get<Rigidbody>()->AddLocalForce({0, 3, 0}, ForceMode::VelocityChange);
    World::Copy(missileFirePSPrefab, AtDepth(mouth, VNConst::WEAPON_FRONT_PS_Z), Roll(0));
  }
};
REGISTER_COMPONENT(AutoTurretWeaponScript);

// Has its blocks fall from above the screen.
class ThwompManager : public WeaponManager {
 public:
  void TouchAction(Ref<TouchableObject>, int, TouchType touchType, const Vec3& position) override {
    // The cool-down is tested first, so no block is made while it runs, and it starts again only
    // if one was made.
    if (MayFire(touchType) && CreateWeapon({position.x, 7, position.z}, Roll(0))) StartCoolDown(touchType);
  }
};
REGISTER_COMPONENT(ThwompManager);

// Slams down, rests and rises again.
class ThwompWeaponScript : public WeaponScript {
 public:
  float downTime = 0.75f, stayTime = 0.5f, upTime = 1;
  Ref<SceneObject> hitGroundPS;
  TEMPLATE_FIELDS(WeaponScript, downTime, stayTime, upTime, hitGroundPS)

  void InitWeapon(int level) override {
    WeaponScript::InitWeapon(level);
    // Kept for MoveUp, which takes the block back to the same place.
    startPos = object->Position();
    Tween::MoveTo(object, {startPos.x, GameModel::IsIPad() ? -5.6f : -3.8f, startPos.z},
                  {.duration = downTime, .easing = Easing::QuadraticIn});
    // All times count from here: with the defaults it hits at 0.75 seconds and starts to rise at
    // 1.25, and Done removes it at 2.25. The delay has to match the duration of the fall.
    CallLater(CALL(Hit), downTime);
    CallLater(CALL(MoveUp), downTime + stayTime);
  }
  void Hit() {
    World::Copy(hitGroundPS, object->Position() + Vec3(0, -0.7f, -0.1f), Roll(0));
    AudioController::instance()->PlaySound(SoundEnum::CloudSwordHitGround, object->Position(), 1);
  }
  void MoveUp() {
    Tween::MoveTo(object, startPos, {.duration = upTime, .easing = Easing::QuadraticIn});
    CallLater(CALL(Done), upTime);
  }
  void Done() { DestroyWeapon(); }
  // All of him goes to one side, or a limb would stay on the other.
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    // A hit that the base class turns down doesn't shove him either.
    if (!WeaponScript::AttackBoss(bodyPart, position)) return false;
    BossScript& boss = *bodyPart->bossScript;
    // Away from the middle of the block: with the boss at x 1 and the block at 2 he is sent left
    // at 14. Directly below it he goes right.
    const float side = boss.body->object->Position().x < object->Position().x ? -1 : 1;
    boss.SetBossVelocityTo({side * SHOVE, 0, 0});
    return true;
  }

 private:
  static constexpr float SHOVE = 14;
  Vec3 startPos{0};
};
REGISTER_COMPONENT(ThwompWeaponScript);

// Never takes its eyes off the boss.
class ZodozPlantWeaponScript : public WeaponScript {
 public:
  Ref<SceneObject> head;
  TEMPLATE_FIELDS(WeaponScript, head)

  void OnFirstFrame() override { object->SetRotation(Roll(0)); }  // it stands, however it was thrown
  void OnFrame() override {
    WeaponScript::OnFrame();
    // Looks for a boss when it has none, so it stays with the first one until he is gone, even if
    // another comes closer.
    if (!currentBoss) currentBoss = BossController::instance()->GetClosestBoss(head->Position());
    // Just the head turns; the plant itself keeps the upright rotation from its first frame.
    if (currentBoss) head->SetRotation(PlaneTurn(currentBoss->head->object->Position() - head->Position()));
  }

 private:
  Ref<BossScript> currentBoss;
};
REGISTER_COMPONENT(ZodozPlantWeaponScript);
