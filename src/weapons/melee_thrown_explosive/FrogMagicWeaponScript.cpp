#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/GameController.h"
#include "core/VNConst.h"
#include "stages/framework/StageController.h"
#include "ui/HUD.h"
#include "weapons/framework/WeaponScript.h"

namespace {
// Lies on a boss who is a frog: he is himself again as soon as the player wants to dress him.
class FrogSpell : public Component {
 public:
  void OnFirstFrame() override {
    const Ref<HUD> hud = HUD::instance();
    if (!hud) return;
    hud->menuButton->Clicked.Subscribe(this, [hud](Ref<Button>) {
      if (hud->bossTab->IsOn()) BossController::instance()->ResetAllBosses();
    });
    hud->bossTab->Changed.Subscribe(this, [](Ref<Toggle>) {
      if (GameController::instance()->playerCount <= 1) BossController::instance()->ResetAllBosses();
    });
  }
};
REGISTER_COMPONENT(FrogSpell);
}  // namespace

// Clings to the boss, and after a while he croaks.
class FrogMagicWeaponScript : public WeaponScript {
 public:
  Ref<SceneObject> smokeExplosionPrefab;
  float delayTime = 5;
  TEMPLATE_FIELDS(WeaponScript, smokeExplosionPrefab, delayTime)

  void OnTriggerEnter(Collider& other) override {
    if (isDestroyed || affectedBoss || other.object->tag != VNConst::TAG_BODY_PART) return;
    const Ref<BodyPart> bodyPart = other.object->Get<BodyPart>();
    if (!AttackBoss(bodyPart, object->Position())) return;
    affectedBoss = bodyPart->bossScript;
    object->Get<Rigidbody>()->isKinematic = true;
    object->SetParent(affectedBoss->body->object);
    object->SetLocalPosition({0, 0, -8});
    CallLater(CALL(ChangeBossToFrog), delayTime);
  }
  void ChangeBossToFrog() {
    Ref<BossController> bosses = BossController::instance();
    const Vec3 place = object->Position();
    const std::string owner = affectedBoss->ownerPlayerID;
    const auto info = affectedBoss->currentBossInfo;
    const float health = affectedBoss->currentHP, killTime = affectedBoss->lastKillTime;
    StageController::instance()->CreateManagedPS(smokeExplosionPrefab, {place.x, place.y, -1}, Roll(0));
    DestroyWeapon();
    bosses->RemoveBoss(owner);
    bosses->SpawnSpecialBoss(BossSpecialType::FROG, info, owner, place, health, killTime);
    bosses->GetBoss(owner)->object->Add<FrogSpell>();
  }

 private:
  Ref<BossScript> affectedBoss;
};
REGISTER_COMPONENT(FrogMagicWeaponScript);
