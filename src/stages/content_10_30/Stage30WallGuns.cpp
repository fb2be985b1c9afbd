// Every quarter of a minute a panel slides open in a wall, and a gun looks out and fires at the boss.
#include <deque>

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "stages/content_10_30/BigDozController.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageFeatureScript.h"
#include "weapons/framework/WeaponScript.h"

namespace {

// Lets guns come out of the side walls and fire at the boss. RandomWallWeaponScript runs the show:
// FireWall opens a panel, has CreateWeapon copy a random gun, slides it in, lets it fire for three
// seconds, then takes it back and destroys it. The gun aims on its own each frame and fires from a
// routine between StartFiring and StopFiring. Init has to come first, since aim, place and
// mirroring depend on the side. Both classes ask bigDoz whether a finisher is running and hold
// their fire during it.
class WallWeaponScript : public Component {
 public:
  Ref<SceneObject> muzzle, midPoint;  // the shot flies from the one behind through the other
  float weaponZ = 2.98f;
  float rotationThreshold = 1;  // squared; nearer than that it stops turning
  float fireSpeed = 1;          // shots a second
  Ref<SceneObject> weaponPrefab, shotPSPrefab;
  TEMPLATE_FIELDS(Component, muzzle, midPoint, weaponZ, rotationThreshold, fireSpeed, weaponPrefab,
                  shotPSPrefab)

  Ref<BigDozController> bigDoz;

  void Init(bool leftSide) {
    isLeftSide = leftSide;
    object->SetLocalPosition({leftSide ? -11 : 11, -1.5f, weaponZ});
    object->SetLocalScale({leftSide ? -1 : 1, 1, 1});
  }
  void StartFiring() {
    firingAtBoss = true;
    StartRoutine("FirePeriodically", FirePeriodically());
  }
  void StopFiring() {
    firingAtBoss = false;
    StopRoutine("FirePeriodically");
  }
  void OnFrame() override {
    constexpr float TURNS = 10;
    // The 0 becomes an optional that holds a value, so a gun that isn't firing turns back to
    // level. Only an empty result of AngleToBoss leaves it as it stands.
    const auto angle = firingAtBoss ? AngleToBoss() : 0;
    if (angle) object->SetRotation(Slerp(object->Rotation(), Roll(*angle), TURNS * Clock::FrameTime()));
  }
  void OnDestroy() override {
    // Shots still in flight go with their gun; those that are gone already read as null.
    for (const auto& bullet : allBullets) {
      if (bullet) World::Destroy(bullet->object);
    }
  }

 private:
  std::optional<float> AngleToBoss() {
    constexpr float STEEPEST = 35;  // upwards
    if (!currentBoss) currentBoss = BossController::instance()->GetLocalBoss();
    if (!currentBoss) return std::nullopt;
    const Vec3 head = currentBoss->head->object->Position(), way = head - object->Position();
    if (glm::dot(way, way) <= rotationThreshold) return std::nullopt;
    // The right side is mirrored, so one limit fits both: with the boss 4 to the left and 4 above,
    // the right gun gets 45 degrees, limited to 35 and returned as -35. The limit applies only
    // while his head is above y = 0.
    const float up = glm::degrees(std::atan2(way.y, isLeftSide ? way.x : -way.x));
    const float limited = head.y > 0 ? std::min(up, STEEPEST) : up;
    return isLeftSide ? limited : -limited;
  }
  Routine FirePeriodically() {
    for (;;) {
      FireBullet();
      // The first shot falls at once, the next after 1 / fireSpeed, which must be above zero. At 1
      // a second, three seconds of firing give about three shots.
      co_await Seconds(1 / fireSpeed);
    }
  }
  void FireBullet() {
    constexpr float SPEED = 30;
    if (bigDoz && bigDoz->isRunningFinisher) return;
    const Vec3 place = muzzle->Position();
    const Vec3 direction = Normalized(Flat(place - midPoint->Position()));
    const Ref<SceneObject> bullet = World::Copy(weaponPrefab, place, object->Rotation());
    if (const auto weapon = bullet->Get<WeaponScript>()) {
      weapon->InitWeapon(0);
      // Drops the shots that have been destroyed, so the list doesn't grow for as long as the gun
      // lives.
      std::erase_if(allBullets, [](const auto& old) { return !old; });
      allBullets.push_back(weapon);
    }
    // Up to one degree to either side. Rotation and flight use the same value, so the shot points
    // where it goes.
    const Quat spread = Roll(Random::Range(-1.0f, 1.0f));
    if (const auto body = bullet->Get<Rigidbody>()) {
      bullet->SetRotation(spread * bullet->Rotation());
      body->AddForce(spread * direction * SPEED, ForceMode::VelocityChange);
    }
    // Turns only the shot's look to suit its side; the direction of flight was fixed above.
    bullet->SetLocalRotation(bullet->LocalRotation() * Roll(isLeftSide ? -90 : 90));
    if (shotPSPrefab) {
      StageController::instance()->CreateManagedPS(shotPSPrefab, AtDepth(place, -1), PlaneTurn(direction));
    }
  }

  bool isLeftSide = false, firingAtBoss = false;
  Ref<BossScript> currentBoss;
  std::vector<Ref<WeaponScript>> allBullets;
};
REGISTER_COMPONENT(WallWeaponScript);

class RandomWallWeaponScript : public StageFeatureScript {
 public:
  std::vector<Ref<SceneObject>> weaponsAvailable;
  Ref<SceneObject> leftWallBlocker, rightWallBlocker;
  Ref<BigDozController> bigDoz;
  TEMPLATE_FIELDS(StageFeatureScript, weaponsAvailable, leftWallBlocker, rightWallBlocker, bigDoz)

  void OnFirstFrame() override { StartRoutine("WaitAndFireWeapon", WaitAndFireWeapon()); }
  void OnFeatureUnlocked() override {
    StageFeatureScript::OnFeatureUnlocked();
    // The first gun comes from the left as soon as the feature is unlocked, without waiting for
    // the next round.
    if (!bigDoz->isRunningFinisher) StartRoutine("FireWall", FireWall(true));
  }

 private:
  Routine WaitAndFireWeapon() {
    for (;;) {
      co_await Seconds(15);
      // A finisher makes this round drop out instead of delaying it; the next try comes 15 seconds
      // later.
      if (!bigDoz->isRunningFinisher) StartRoutine("FireWall", FireWall(Random::Chance(0.5)));
    }
  }
  Ref<WallWeaponScript> CreateWeapon(bool leftSide) {
    // The copy hangs below this object, which is what the local position set by Init refers to.
    // Every entry in the list has to carry a WallWeaponScript.
    const auto weapon = World::Copy(Random::Pick(weaponsAvailable), object)->Get<WallWeaponScript>();
    weapon->Init(leftSide);
    weapon->bigDoz = bigDoz;
    return weapon;
  }
  Routine FireWall(bool leftSide) {
    const Ref<SceneObject> blocker = leftSide ? leftWallBlocker : rightWallBlocker;
    const Vec3 inwards(leftSide ? 1 : -1, 0, 0), reach = inwards * 2.5f;
    Tween::MoveBy(blocker, -inwards, {.duration = 1});
    // Half a second longer than the panel needs, so the gun is created behind an open wall.
    co_await Seconds(1.5f);
    const auto weapon = CreateWeapon(leftSide);
    // From x = -11 on the left to -8.5, or from 11 to 8.5 on the right.
    Tween::MoveBy(weapon->object, reach, {.duration = 1});
    co_await Seconds(1);
    weapon->StartFiring();
    co_await Seconds(3);
    weapon->StopFiring();
    co_await Seconds(0.3f);
    Tween::MoveBy(weapon->object, -reach, {.duration = 1});
    co_await Seconds(1);
    // The gun's OnDestroy clears its remaining shots, so they have 1.3 seconds after StopFiring to
    // arrive.
    World::Destroy(weapon->object);
    // Undoes the first move exactly, so the panel ends where it began. From opening to here takes
    // 6.8 seconds, well within the 15 between two rounds.
    Tween::MoveBy(blocker, inwards, {.duration = 1});
  }
};
REGISTER_COMPONENT(RandomWallWeaponScript);

}  // namespace
