// A boss between four bare walls, with everything that he needs to live. Time is moved by hand.
#pragma once
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossScene.h"
#include "boss_behaviour/BossActionMachine.h"
#include "boss_behaviour/BubbleScript.h"
#include "core/ABTestingModel.h"
#include "core/AudioController.h"
#include "core/GameModel.h"
#include "core/LocalizationModel.h"
#include "core/SaveModel.h"
#include "core/ServerVarsModel.h"
#include "server/AccountModel.h"
#include "social/MultiplayerController.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"

// Adds to the base scene the sound, account, room, stage and boss parts, two cameras and a copied
// stage, then runs a frame so that tests begin with a running world. Spawn brings in a boss
// through the controller, which needs its prefab set first, and Hit strikes him on the head.
// Bosses of "Ann" belong to the local account; another owner's name makes another player's boss.
class LiveBoss : public BossScene {
 protected:
  LiveBoss() {
    scene.Add<AudioController>();
    scene.AddAsleep<ABTestingModel>();
    scene.AddAsleep<GameModel>();
    scene.Add<LocalizationModel>();
    scene.AddAsleep<SaveModel>();
    scene.AddAsleep<ServerVarsModel>();
    account = scene.AddAsleep<AccountModel>();
    account->loginName = "Ann";
    room = scene.AddAsleep<MultiplayerController>();
    stages = scene.AddAsleep<StageController>();
    scene.Add<BossCustomizationModel>();
    looks = scene.Add<BossModel>();
    bosses = scene.Add<BossController>();
    bosses->bossPrefab = Templates::Load("Prefabs/Boss/Boss");
    // Must exist before the stage is copied.
    World::Create("HUD Camera")->Add<Camera>();  // the side walls stand at its edges
    const Ref<SceneObject> view = World::Create("Main Camera");
    view->tag = "MainCamera";
    view->Add<Camera>();
    stages->currentStage = World::Copy(Templates::Load("Prefabs/Stages/StageBase"))->Get<StageScript>();
    stages->currentStage->stageID = StageID::Stage1;
    World::RunFrame();
  }

  // Full health is the default maximum, 200, which the numbers in the tests rely on.
  Ref<BossScript> Spawn(const std::string& owner = "Ann", const Vec3& place = Vec3(0)) {
    return bosses->SpawnBoss(BossID::DozOffice, owner, place, BossScript::DEFAULT_MAX_HP, 0);
  }
  // Names no weapon and pays no coins unless asked to. The boss must still exist, as his head is
  // taken from him.
  static void Hit(const Ref<BossScript>& boss, float damage, float coins = 0, WoundID wound = WoundID::None) {
    boss->AttackBoss(damage, coins, wound, WeaponID::None, boss->head, BossActionStateID::Ouch);
  }

  Ref<AccountModel> account;
  Ref<MultiplayerController> room;
  Ref<StageController> stages;
  Ref<BossModel> looks;
  Ref<BossController> bosses;
};
