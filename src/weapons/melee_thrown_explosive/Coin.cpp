// Money that is thrown at the boss. What has touched something can be picked up again.
#include "boss/BossController.h"
#include "core/PlayerModel.h"
#include "stages/framework/DroppedItem.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

class CoinWeaponScript;

// The thrown coin as something to collect.
class DroppedWeaponCoin : public DroppedCoin {
 public:
  Ref<CoinWeaponScript> coinWeapon;
  TEMPLATE_FIELDS(DroppedCoin, coinWeapon)

  bool IsCollecting() const { return collecting; }

  void Initialize(const Vec3& startingPosition, int containedCount) override;
  void ItemTouched(const Vec3& touchPosition) override;

 protected:
  void ItemCollected() override;
};
REGISTER_COMPONENT(DroppedWeaponCoin);

class CoinWeaponScript : public WeaponScript {
 public:
  Ref<DroppedWeaponCoin> droppedCoinScript;
  TEMPLATE_FIELDS(WeaponScript, droppedCoinScript)

  bool hasCollided = false;

  void InitWeapon(int level) override {
    WeaponScript::InitWeapon(level);
    droppedCoinScript->Initialize(Vec3(0), 1);
  }
  void OnContactStart(const Contact& contact) override {
    WeaponScript::OnContactStart(contact);
    const std::string& tag = contact.OtherObject()->tag;
    hasCollided |= tag == VNConst::TAG_BODY_PART || tag == VNConst::TAG_WALL;
  }
  // On its way to the counter it is the player's already.
  void DestroyWeapon() override {
    if (!droppedCoinScript->IsCollecting()) WeaponScript::DestroyWeapon();
  }
  void DestroyCollectedWeapon() { WeaponScript::DestroyWeapon(); }
};
REGISTER_COMPONENT(CoinWeaponScript);

// It lies about as long as the weapon does, and moves as it was thrown.
void DroppedWeaponCoin::Initialize(const Vec3&, int count) {
  containedCount = count;
  KeepFor(1000);
}

void DroppedWeaponCoin::ItemTouched(const Vec3& touchPosition) {
  if (coinWeapon->hasCollided) DroppedCoin::ItemTouched(touchPosition);
}

void DroppedWeaponCoin::ItemCollected() {
  PlayerModel::instance()->AddGold(containedCount);
  coinWeapon->DestroyCollectedWeapon();
}

// Nobody throws money at a boss who is down.
class CoinWeaponManager : public WeaponManager {
 public:
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override {
    const auto bosses = BossController::instance()->GetAllBosses();
    canSingleFire = canAutoFire =
        std::ranges::any_of(bosses, [](const auto& boss) { return !boss->IsDead(); });
    const auto& effects = weaponPrefab->Get<WeaponScript>()->explosionPSOnBossPrefab;
    if (!canSingleFire && !effects.empty()) World::Copy(effects.front(), position);
    WeaponManager::TouchAction(touchedObject, touchIndex, touchType, position);
  }
};
REGISTER_COMPONENT(CoinWeaponManager);
