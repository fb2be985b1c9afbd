// Chickens that are thrown away from the boss and come back for him, and the eggs they lay if they live long.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AudioController.h"
#include "progression/ObjectiveController.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

class HomingChickenWeaponManager : public WeaponManager {
 public:
  // Seconds for which at least objectiveCount chickens must be out, with none lost, before they
  // lay.
  float objectiveTime = 5;
  float objectiveCount = 4;
  Ref<SceneObject> eggWeaponPrefab;
  TEMPLATE_FIELDS(WeaponManager, objectiveTime, objectiveCount, eggWeaponPrefab)

  void TouchAction(Ref<TouchableObject>, int, TouchType touchType, const Vec3& position) override {
    if (!MayFire(touchType)) return;
    const Ref<BossScript> boss = BossController::instance()->GetClosestBoss(position);
    if (!boss) return;
    // Points from the boss's head to the touch, so the chicken is launched away from him. Depth is
    // dropped to keep the throw in the plane of play.
    Vec3 way = position - boss->head->object->Position();
    way.z = 0;
    // Compares squared lengths, so near means within 2 units. It must be worked out before the
    // vector is normalised. A touch 1.5 units away gives 2.25 and the chicken starts one unit
    // further along; at 3 units it gives 9 and it starts at the touch.
    const bool isNear = glm::dot(way, way) < 4;
    way = Normalized(Roll(Random::Range(-20.0f, 20.0f)) * way);
    Ref<WeaponScript> chicken =
        CreateWeapon(isNear ? position + way : position, autoAim ? PlaneTurn(way) : Roll(0));
    // If no chicken was made, neither the cooldown nor the drag lock begins.
    if (!chicken) return;
    StartCoolDown(touchType);
    LockDrag(chicken);
    if (Ref<Rigidbody> body = chicken->object->Get<Rigidbody>()) {
      body->AddForce(way * minimumLaunchForce, ForceMode::VelocityChange);
    }
  }
  Ref<WeaponScript> CreateWeapon(const Vec3& spawnPos, const Quat& rotation) override {
    Ref<WeaponScript> chicken = WeaponManager::CreateWeapon(spawnPos, rotation);
    // Creating a chicken doesn't reset the timer, so a fifth one leaves the time already gathered
    // by four as it is.
    checkObjective = AreEnough();
    return chicken;
  }
  void WeaponDestroyHandler(Ref<WeaponScript> weapon) override {
    WeaponManager::WeaponDestroyHandler(weapon);
    // A loss restarts the wait even if enough are left: with five chickens out, losing one still
    // sets the time back to zero.
    objectiveTimer = 0;
    checkObjective = AreEnough();
  }
  void OnFrame() override {
    if (checkObjective) {
      objectiveTimer += Clock::FrameTime();
      if (objectiveTimer >= objectiveTime) CompleteObjective();
    }
    WeaponManager::OnFrame();
  }
  void OnDestroy() override {
    WeaponManager::OnDestroy();
    // Eggs are kept in their own list, so they are cleared here in addition to what the base class
    // does.
    DestroyEggs();
  }

  virtual Ref<WeaponScript> CreateEggWeapon(const Vec3& spawnPos, const Quat& rotation) {
    Ref<WeaponScript> egg = WeaponScript::LetLoose(World::Copy(eggWeaponPrefab, spawnPos, rotation),
                                                   weaponLevel, currentCustomization);
    if (!egg) return nullptr;
    // Lets an egg that is destroyed for whatever reason drop out of eggActiveWeapons.
    egg->destroyWeaponDelegate.Subscribe(this, &HomingChickenWeaponManager::EggWeaponDestroyHandler);
    eggActiveWeapons.push_back(egg);
    return egg;
  }
  void EggWeaponDestroyHandler(Ref<WeaponScript> weapon) {
    std::erase_if(eggActiveWeapons, [&](const auto& egg) { return egg.Key() == weapon.Key(); });
  }
  // Every hen lays one egg; those laid before go.
  void CompleteObjective() {
    // Only the time is reset; checkObjective stays set. With the default of 5 seconds and enough
    // chickens alive, this happens again at 10, 15 and so on.
    objectiveTimer = 0;
    ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objAvoidChicken, 1);
    // Must come before the loop, or the new eggs would be destroyed with the old ones.
    DestroyEggs();
    // Walks a copy, so that changes to the list during the loop can't upset the iteration.
    for (const auto& chicken : std::vector(allActiveWeapons)) {
      const Ref<WeaponScript> egg = CreateEggWeapon(chicken->object->Position(), Roll(0));
      Ref<Rigidbody> body = egg ? egg->object->Get<Rigidbody>() : nullptr;
      if (body) body->AddForce({0, -500, 0}, ForceMode::Force);
    }
  }

 private:
  bool AreEnough() const { return static_cast<float>(allActiveWeapons.size()) >= objectiveCount; }
  void DestroyEggs() {
    // Destroying an egg can call EggWeaponDestroyHandler, which erases from the member list.
    // Walking a copy, newest first, keeps the iterators valid.
    const auto eggs = eggActiveWeapons;
    for (auto egg = eggs.rbegin(); egg != eggs.rend(); ++egg) {
      if (*egg) (*egg)->DestroyWeapon();
    }
  }

  float objectiveTimer = 0;
  bool checkObjective = false;  // the time runs
  std::vector<Ref<WeaponScript>> eggActiveWeapons;
};
REGISTER_COMPONENT(HomingChickenWeaponManager);

// Hatches under the boss's feet, to the surprise of both.
class EggWeaponScript : public WeaponScript {
 public:
  // Counted in steps of CHECK_TIME, so it is rounded up: a value of 1 is reached at the fourth
  // check in a row, after 1.2 seconds.
  float eggHatchTime = 0;  // with both feet on it
  std::vector<Ref<SceneObject>> creatures;
  float forceUp = 500;
  std::shared_ptr<SoundClip> hatchSound;
  TEMPLATE_FIELDS(WeaponScript, eggHatchTime, creatures, forceUp, hatchSound)

  void InitWeapon(int level) override {
    WeaponScript::InitWeapon(level);
    StartRoutine("HatchCheck", HatchCheck());
  }
  void OnTriggerEnter(Collider& other) override { Feel(other, true); }
  void OnTriggerStay(Collider& other) override { Feel(other, true); }
  void OnTriggerExit(Collider& other) override { Feel(other, false); }

 private:
  static constexpr float CHECK_TIME = 0.3f;

  // Feet are told apart by object name, so renaming them in the boss would stop eggs from hatching
  // under him. Each foot has its own flag, and other objects change neither.
  void Feel(const Collider& other, bool isTouching) {
    if (other.object->Name() == "leftFoot") isTouchingLeftFoot = isTouching;
    if (other.object->Name() == "rightFoot") isTouchingRightFoot = isTouching;
  }
  Routine HatchCheck() {
    while (true) {
      co_await Seconds(CHECK_TIME);
      // One check with a foot missing sets the count back to zero. A foot that lifts and returns
      // between two checks goes unnoticed.
      hatchCounter = isTouchingLeftFoot && isTouchingRightFoot ? hatchCounter + CHECK_TIME : 0;
      if (hatchCounter >= eggHatchTime) Hatch();
    }
  }
  void Hatch() {
    // Read before the explosion, so the creature and the sound get the egg's place whatever
    // becomes of it.
    const Vec3 nest = object->Position();
    ExplodeAt(OneOf(explosionPSOnBossPrefab), nest, ForceMode::Force);
    World::Copy(Random::Pick(creatures), AtDepth(nest, VNConst::WEAPON_Z), Roll(0));
    // The push is optional: without a local boss the creature still appears and the objective
    // still counts.
    if (Ref<BossScript> boss = BossController::instance()->GetLocalBoss()) {
      boss->body->AddForce({0, forceUp, 0}, ForceMode::Acceleration);
    }
    AudioController::instance()->PlayWeaponSound(hatchSound, nest, 1);
    ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objEggHatch, 1);
  }

  float hatchCounter = 0;
  bool isTouchingLeftFoot = false, isTouchingRightFoot = false;
};
REGISTER_COMPONENT(EggWeaponScript);
