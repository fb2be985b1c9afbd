// The snowball gun. Whoever is hit often enough becomes a snowman for a while, unless others play along.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss_behaviour/BossActionMachine.h"
#include "core/GameController.h"
#include "ui/HUD.h"
#include "weapons/guns/LumpGun.h"

class SnowballGunWeaponManagerScript : public LumpGunWeaponManager {
 public:
  int hitsBeforeBecomingSnowman = 10;  // one more does it
  float resetBossTimeFromSnowman = 60;
  TEMPLATE_FIELDS(LumpGunWeaponManager, hitsBeforeBecomingSnowman, resetBossTimeFromSnowman)

  SnowballGunWeaponManagerScript() { wheelSpriteNames = {"SnowballGunClip1", "SnowballGunClip2"}; }

  void OnFirstFrame() override {
    LumpGunWeaponManager::OnFirstFrame();
    const Ref<HUD> hud = HUD::instance();
    if (!hud) return;
    hud->menuButton->Clicked.Subscribe(this, &SnowballGunWeaponManagerScript::MenuResetBoss);
    hud->bossTab->Changed.Subscribe(this, &SnowballGunWeaponManagerScript::BossTabReset);
  }
  void AddHitCount() {
    if (!IsAlone() || ++hitCount <= hitsBeforeBecomingSnowman) return;
    ChangeBossToSnowman();
    hitCount = 0;
    CallLater(CALL(ResetBoss), resetBossTimeFromSnowman);
  }

 private:
  static bool IsAlone() { return GameController::instance()->playerCount <= 1; }

  void ChangeBossToSnowman() {
    const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
    if (!boss || !IsAlone()) return;
    const auto look = boss->currentBossInfo;
    const std::string owner = boss->ownerPlayerID;
    const Vec3 place = boss->head->object->Position();
    const float hp = boss->currentHP, lastKillTime = boss->lastKillTime;
    BossController::instance()->RemoveBoss(boss);
    BossController::instance()->SpawnSpecialBoss(BossSpecialType::SNOWMAN, look, owner, place, hp,
                                                 lastKillTime);
  }
  // Looks are not to be tried on a snowman.
  void MenuResetBoss(Ref<Button>) {
    if (HUD::instance()->bossTab->IsOn()) BossController::instance()->ResetAllBosses();
  }
  void BossTabReset(Ref<Toggle>) { ResetBoss(); }
  void ResetBoss() {
    if (IsAlone()) BossController::instance()->ResetAllBosses();
  }

  int hitCount = 0;  // since the last snowman
};
REGISTER_COMPONENT(SnowballGunWeaponManagerScript);

class SnowballGunWeaponScript : public LumpWeaponScript {
 public:
  void OnCreate() override {
    manager = World::FindFirst<SnowballGunWeaponManagerScript>();
    LumpWeaponScript::OnCreate();
  }

  Ref<SceneObject> CreateRemains(Ref<BodyPart> bodyPart, const Vec3& position,
                                 Ref<SceneObject> remainPrefab) override {
    if (!bodyPart || !bodyPart->bossScript->bossActionMachine) return nullptr;  // he is made of snow already
    return LumpWeaponScript::CreateRemains(bodyPart, position, remainPrefab);
  }

 protected:
  void HasStuck() override {
    if (manager) manager->AddHitCount();
  }

 private:
  Ref<SnowballGunWeaponManagerScript> manager;
};
REGISTER_COMPONENT(SnowballGunWeaponScript);
