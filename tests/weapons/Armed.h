// A boss, and a player with weapons. Fingers are moved by hand, like time. No test may leave an error in the
// log.
#pragma once
#include "boss/BloodModel.h"
#include "boss/LiveBoss.h"
#include "core/CameraController.h"
#include "core/DraggableObject.h"
#include "core/MainCameraScript.h"
#include "core/TouchController.h"
#include "platform/log/SilentLog.h"
#include "progression/ObjectiveController.h"
#include "weapons/framework/GunWeaponManager.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponScript.h"
#include "weapons/guns/FPSCamera.h"

class Armed : public LiveBoss {
 protected:
  Armed() {
    game->mainCamera = Camera::Main();
    game->hudCamera = World::Find("HUD Camera")->Get<Camera>();
    game->mainCamera->object->Add<MainCameraScript>();
    scene.Add<FPSCamera>()->camera = World::Create("FPS Camera")->Add<Camera>();
    stages->coinPrefab = Templates::Load("Prefabs/Collectibles/Coin");
    scene.AddAsleep<TouchController>();
    scene.Add<BloodModel>();
    scene.Add<CameraController>()->whiteScreenPrefab = Templates::Load("Prefabs/ParticleSystems/WhiteScreen");
    objectives = scene.AddAsleep<ObjectiveModel>();
    scene.AddAsleep<ObjectiveController>();
    controller = scene.Add<WeaponController>();
    MeetFreshBoss();
  }
  // Without the helpers that the last one may have conjured.
  void MeetFreshBoss() {
    bosses->RemoveAllBosses();
    boss = Spawn();
    boss->actionTimer = 1000;  // his own ideas, like making a second boss, would get in the way
    World::RunFor(1);
  }
  void TearDown() override { ExpectSilentLog(); }

  template <class Manager = WeaponManager>
  Ref<Manager> Take(WeaponID weapon) {
    controller->SelectWeapon(weapon);
    return controller->currentWeaponManager.As<Manager>();
  }
  void Touch(TouchType type, const Vec3& place, int finger = 0) {
    TouchController::instance()->SetProxyTouch(finger, type, place);
    controller->TouchAction(nullptr, finger, type, place);
  }
  // The finger stays down.
  void Press(const Vec3& place, float seconds, int finger = 0) {
    Touch(TouchType::Began, place, finger);
    KeepDown(place, seconds, finger);
  }
  void KeepDown(const Vec3& place, float seconds, int finger = 0) {
    const double end = Clock::ExactTime() + seconds - Clock::FRAME / 2;
    while (Clock::ExactTime() < end) {
      World::RunFrame();
      Touch(TouchType::Moved, place, finger);
    }
  }
  void Tap(const Vec3& place, int finger = 0) {
    Touch(TouchType::Began, place, finger);
    World::RunFrame();
    Touch(TouchType::Ended, place, finger);
  }

  // As its manager makes it, and ready to use.
  Ref<WeaponScript> Make(const std::string& weapon, const Vec3& place, int level = 0) {
    Ref<WeaponScript> made = World::Copy(Templates::Load("Prefabs/Weapons/" + weapon + "WeaponPrefab"), place)
                                 ->Get<WeaponScript>();
    made->InitWeapon(level);
    return made;
  }
  static std::vector<Ref<WeaponScript>> InPlay() {
    std::vector<Ref<WeaponScript>> all = World::FindAll<WeaponScript>();
    std::erase_if(all, [](const auto& weapon) { return weapon->isDestroyed; });
    return all;
  }
  // What a feat with a weapon is worth to an experienced player.
  template <class Feat>
  int ProgressOf(ObjectiveID objective, Feat feat) {
    player->level = VNConst::LEVEL_UNLOCK_OBJECTIVES;
    objectives->objectiveB = std::make_shared<ObjectiveInfo>();
    objectives->objectiveB->objectiveID = objective;
    objectives->objectiveB->totalProgress = 100;
    feat();
    return objectives->objectiveB->currentProgress;
  }
  float Lost() const { return BossScript::DEFAULT_MAX_HP - boss->CurrentHP(); }
  // A hit that is sure to count.
  bool Strike(const Ref<WeaponScript>& weapon, BodyPartType part = BodyPartType::Body) {
    World::RunFor(weapon->collisionBossCooldown + 0.02f);
    return weapon->AttackBoss(boss->GetBodyPart(part), boss->GetBodyPart(part)->object->Position());
  }

  Ref<WeaponController> controller;
  Ref<ObjectiveModel> objectives;
  Ref<BossScript> boss;
  const Vec3 leftOfBoss{-4.5f, -0.5f, 0}, rightOfBoss{4.5f, -0.5f, 0};
};
