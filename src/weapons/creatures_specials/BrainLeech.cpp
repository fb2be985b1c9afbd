// The brain leech, and the egg that it is thrown in.
#include "boss/BodyPart.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "weapons/framework/ProjectileWeaponScript.h"

// Trembles more and more faintly, again and again, and hatches.
class BrainLeechEggWeaponScript : public WeaponScript {
 public:
  Ref<SceneObject> brainLeech;
  float timeTilSpawn = 2;
  TEMPLATE_FIELDS(WeaponScript, brainLeech, timeTilSpawn)

  void OnCreate() override {
    WeaponScript::OnCreate();
    // The time runs from its creation, whether it has hit anything or not.
    CallLater(CALL(SpawnLeech), timeTilSpawn);
  }
  void OnFrame() override {
    object->Turn({0, 0, rotateAngle * Clock::FrameTime()});
    // Each frame flips the direction and takes 20 off the speed: 500, -480, 460 and so on down to
    // 20. That is below 30, so it jumps back to 500 and the next turn is at 480. The fading goes
    // by frames, not by seconds.
    if (std::abs(rotateAngle) < 30) rotateAngle = 500;
    rotateAngle = std::copysign(std::abs(rotateAngle) - 20, -rotateAngle);
    WeaponScript::OnFrame();
  }
  void SpawnLeech() {
    LetLoose(World::Copy(brainLeech, object->Position(), object->Rotation()), weaponLevel);
    DoExplosion();
  }

 private:
  float rotateAngle = 500;  // degrees a second
};
REGISTER_COMPONENT(BrainLeechEggWeaponScript);

// Leaps at the nearest head and chews on whatever it lands on.
class BrainLeechWeaponScript : public ProjectileWeaponScript {
 public:
  Ref<Sprite> sprite;
  Ref<SceneObject> tail;
  Ref<SceneObject> bugSplatPS;
  TEMPLATE_FIELDS(ProjectileWeaponScript, sprite, tail, bugSplatPS)

  void OnCreate() override {
    ProjectileWeaponScript::OnCreate();
    // Scheduled before the search for a boss, so that a leech that finds none goes away too.
    CallLater(CALL(RemoveLeech), 5);
    const Ref<BossScript> boss = BossController::instance()->GetClosestBoss(object->Position());
    if (!boss) return;
    const Vec3 way = boss->GetBodyPart(BodyPartType::Head)->object->Position() - object->Position();
    // The picture looks to the left, so it is mirrored for a head on the right.
    if (way.x > 0) object->SetLocalScale({-1, 1, 1});
    // A head 10 units away takes 0.5 seconds. With gravity at 9.81 the leech gets about 2.45 of
    // extra upward speed, which gains the 1.23 units that it falls in that time.
    const float time = glm::length(way) / SPEED;
    // For it falls on its way, but not in water.
    const Vec3 upwards = BossScript::IsInWater() ? Vec3(0) : -Physics::Gravity() * time / 2.0f;
    // A change of velocity ignores mass, so SPEED holds for a leech of any weight.
    rigidbody->AddForce(Normalized(way) * SPEED + upwards, ForceMode::VelocityChange);
  }
  void OnFrame() override {
    if (hasAttached) {
      // The flag keeps later frames from starting the chewing again.
      if (!animated) CallRepeatedly(CALL(SetFrame), 0, 0.25f);
      animated = true;
      // The speed swings between -50 and 50 degrees a second, which moves the tail through about
      // 20 degrees every 1.26 seconds.
      tail->Turn({0, 0, std::sin(5 * Clock::Time()) * 50 * Clock::FrameTime()});
    }
    ProjectileWeaponScript::OnFrame();
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    // Comes before the base class judges the hit, so a refused one splatters too.
    World::Copy(bugSplatPS, position, Roll(0));
    return ProjectileWeaponScript::AttackBoss(bodyPart, position);
  }

  void SetFrame() {
    sprite->SetSprite(isFrame1 ? "BrainLeechHead2" : "BrainLeechHead");
    isFrame1 = !isFrame1;
  }
  void RemoveLeech() {
    DoExplosion();
    CancelCalls("SetFrame");
    World::Destroy(object);
  }

 private:
  static constexpr float SPEED = 20;

  bool isFrame1 = false;
  bool animated = false;
};
REGISTER_COMPONENT(BrainLeechWeaponScript);
