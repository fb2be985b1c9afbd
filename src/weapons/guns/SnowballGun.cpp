// The snowball gun. Whoever is hit often enough becomes a snowman for a while, unless others play along.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss_behaviour/BossActionMachine.h"
#include "core/GameController.h"
#include "weapons/guns/LumpGun.h"
#include "weapons/melee_thrown_explosive/BossSpell.h"

// Counts the snowballs that stick, as reported by the bullets, and casts the spell once the count
// goes over the limit.
class SnowballGunWeaponManagerScript : public LumpGunWeaponManager {
 public:
  int hitsBeforeBecomingSnowman = 10;  // one more does it
  float resetBossTimeFromSnowman = 60;
  TEMPLATE_FIELDS(LumpGunWeaponManager, hitsBeforeBecomingSnowman, resetBossTimeFromSnowman)

  SnowballGunWeaponManagerScript() { wheelSpriteNames = {"SnowballGunClip1", "SnowballGunClip2"}; }

  // With more than one player the count stands still. Alone, a limit of 10 lets ten hits pass and
  // acts on the eleventh.
  void AddHitCount() {
    if (!IsAlone() || ++hitCount <= hitsBeforeBecomingSnowman) return;
    // Cleared before the boss is looked up, so without a boss a whole new run of hits is needed.
    hitCount = 0;
    const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
    if (!boss) return;
    BossSpell::Cast(boss, BossSpecialType::SNOWMAN, boss->head->object->Position(), resetBossTimeFromSnowman);
  }

 private:
  static bool IsAlone() { return GameController::instance()->playerCount <= 1; }

  int hitCount = 0;  // since the last snowman
};
REGISTER_COMPONENT(SnowballGunWeaponManagerScript);

// A snowball that reports to the gun's manager when it sticks.
class SnowballGunWeaponScript : public LumpWeaponScript {
 public:
  void OnCreate() override {
    manager = World::FindFirst<SnowballGunWeaponManagerScript>();
    LumpWeaponScript::OnCreate();
  }

  Ref<SceneObject> CreateRemains(Ref<BodyPart> bodyPart, const Vec3& position,
                                 Ref<SceneObject> remainPrefab) override {
    // Without a body part, or on a boss who has no action machine, nothing is left behind.
    if (!bodyPart || !bodyPart->bossScript->bossActionMachine) return nullptr;  // he is made of snow already
    return LumpWeaponScript::CreateRemains(bodyPart, position, remainPrefab);
  }

 protected:
  void HasStuck() override {
    // The manager was looked up once at creation; if none was found, the hit goes uncounted.
    if (manager) manager->AddHitCount();
  }

 private:
  Ref<SnowballGunWeaponManagerScript> manager;
};
REGISTER_COMPONENT(SnowballGunWeaponScript);
