// The nuke: aimed with patience, and what it leaves of the boss is a skeleton.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossSpecialScripts.h"
#include "core/CameraController.h"
#include "stages/framework/BossBattleController.h"
#include "stages/framework/StageController.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"
#include "weapons/melee_thrown_explosive/NukeAimScript.h"

class NukeWeaponManager : public WeaponManager {
 public:
  NukeWeaponManager() { showsAtFinger = true; }  // it aims as long as any finger is down

  Ref<NukeAimScript> nas;
  TEMPLATE_FIELDS(WeaponManager, nas)

  void TouchAction(Ref<TouchableObject>, int, TouchType touchType, const Vec3& position) override {
    const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
    if (touchType == TouchType::Began && boss) nas->StartAiming(boss->head->object);
    if (touchType == TouchType::Ended) nas->StopAiming();
    if (!nas->IsLocked() || !canFire) return;
    nas->ResetAiming();
    if (const auto warhead = CreateWeapon(position + Vec3(0, 6, 0), Roll(0))) warhead->ComeInFromAbove(0.5f);
    StartRoutine("ChangeBoss", ChangeBoss());
  }
  void DeselectWeapon() override {
    nas->ResetAiming();
    GiveFleshBack();
    WeaponManager::DeselectWeapon();
  }

 private:
  // Nobody stays a skeleton when the player takes another weapon.
  static void GiveFleshBack() {
    const Ref<BossController> bosses = BossController::instance();
    for (const auto& boss : bosses->GetAllBosses()) {
      if (boss.As<BossSkeletonScript>()) bosses->ResetBoss(boss, boss->head->object->Position());
    }
  }
  // Whoever it has knocked out comes back in one piece, to recover as usual.
  Routine ChangeBoss() {
    co_await Seconds(4);
    if (WeaponController::instance()->currentWeaponManager.Get() != this) GiveFleshBack();
    std::vector<std::string> knockedOut;
    for (const auto& boss : BossController::instance()->GetAllBosses()) {
      if (boss->CurrentHP() <= 0) knockedOut.push_back(boss->OwnerPlayerID());
    }
    if (knockedOut.empty()) co_return;
    canFire = false;
    co_await Seconds(7.5f);
    for (const std::string& owner : knockedOut) {
      const Ref<BossController> bosses = BossController::instance();
      const auto boss = bosses->GetBoss(owner);
      if (boss && boss->CurrentHP() <= 0) bosses->ResetBoss(boss);
    }
    nas->ResetAiming();
    canFire = true;
  }

  bool canFire = true;
};
REGISTER_COMPONENT(NukeWeaponManager);

class NukeWeaponScript : public WeaponScript {
 public:
  Ref<SceneObject> nukeExplosionPS;
  TEMPLATE_FIELDS(WeaponScript, nukeExplosionPS)

  void OnFirstFrame() override { object->Get<Rigidbody>()->AddForce(Physics::Gravity() / 2.0f); }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (!WeaponScript::AttackBoss(bodyPart, position)) return false;
    const Ref<BossController> bosses = BossController::instance();
    const Ref<BossScript> boss = Target();
    if (boss && boss->CurrentHP() > 0 && !boss.As<BossSkeletonScript>()) {
      bosses->ChangeBoss(boss, BossSpecialType::SKELETON, boss->body->object->Position());
      if (const auto battles = BossBattleController::instance())
        battles->SetLastRecordedHP(boss->CurrentHP());
    }
    if (!isFriends) CameraController::instance()->ScreenBlind();
    return true;
  }
  // Wherever it comes down, the boss is near enough.
  bool CollideWall(Ref<Collider>, const Vec3& position) override {
    World::Copy(nukeExplosionPS, AtDepth(object->Position(), -3));
    const Ref<BossScript> boss = Target();
    const bool hasHit = boss && AttackBoss(boss->leftFoot, position);
    DestroyWeapon();
    return hasHit;
  }

 private:
  // It is aimed at the player's own boss. A friend's comes down beside the one that he means.
  Ref<BossScript> Target() const {
    const Ref<BossController> bosses = BossController::instance();
    return isFriends ? bosses->GetClosestBoss(object->Position()) : bosses->GetLocalBoss();
  }
};
REGISTER_COMPONENT(NukeWeaponScript);
