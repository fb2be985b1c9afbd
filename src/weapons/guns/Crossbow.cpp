// The crossbow. Now and then a bolt explodes soon after it has hit.
#include "weapons/framework/GunWeaponManager.h"
#include "weapons/framework/ProjectileWeaponScript.h"

// Chooses between plain and exploding bolts and keeps the arrows seen on the bow in step with the
// shots.
class CrossbowWeaponManager : public GunWeaponManager {
 public:
  Ref<SceneObject> explodingArrow;
  std::vector<Ref<SceneObject>> arrows;  // those that are loaded, as one sees them on it
  // One bolt in ten on average at the first level, one in five at the next.
  PerLevel<float> boomArrowChance{0.1f, 0.2f};
  TEMPLATE_FIELDS(GunWeaponManager, explodingArrow, arrows, boomArrowChance)

  void OnFirstFrame() override { ShowAllArrows(); }
  Ref<WeaponScript> CreateWeapon(const Vec3& spawnPos, const Quat& rotation) override {
    const Ref<SceneObject> plain = weaponPrefab;
    // The exploding prefab is put in for this one call and taken out again below, or all later
    // bolts would explode too.
    if (Random::Chance(boomArrowChance[weaponLevel])) weaponPrefab = explodingArrow;
    const Ref<WeaponScript> bolt = GunWeaponManager::CreateWeapon(spawnPos, rotation);
    weaponPrefab = plain;
    return bolt;
  }
  Ref<WeaponScript> FireGun(const Vec3& aimVector, bool isAutoFire) override {
    const Ref<WeaponScript> bolt = GunWeaponManager::FireGun(aimVector, isAutoFire);
    // Arrows vanish from the end of the list. The check for zero keeps the unsigned index from
    // wrapping round when more bolts are fired than arrows are shown.
    if (bolt && currentArrow > 0) arrows[--currentArrow]->SetActive(false);
    return bolt;
  }
  void ReloadWeapon() override {
    GunWeaponManager::ReloadWeapon();
    // After a tenth of the reload time, so a reload of 2 seconds shows them after 0.2.
    CallLater(CALL(ShowAllArrows), reloadTime[weaponLevel] * 0.1f);  // with the new magazine
  }

 private:
  void ShowAllArrows() {
    for (const auto& arrow : arrows) arrow->SetActive(true);
    currentArrow = arrows.size();
  }

  size_t currentArrow = 0;  // so many are still to be seen
};
REGISTER_COMPONENT(CrossbowWeaponManager);

// Serves both kinds of bolt: with boomPS set, the first hit on the boss or a wall starts the
// countdown to Boom.
class Crossbow2WeaponScript : public ProjectileWeaponScript {
 public:
  Ref<SceneObject> boomPS;  // none: a plain bolt
  TEMPLATE_FIELDS(ProjectileWeaponScript, boomPS)

  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    // The result of the base class is passed on unchanged; the fuse burns whether or not the hit
    // counted.
    const bool counted = ProjectileWeaponScript::AttackBoss(bodyPart, position);
    LightFuse();
    return counted;
  }
  bool CollideWall(Ref<Collider> wall, const Vec3& position) override {
    const bool counted = ProjectileWeaponScript::CollideWall(wall, position);
    LightFuse();
    return counted;
  }
  void Boom() {
    constexpr float STRONGER_THAN_ITS_HIT = 10;
    Blast blast = BlastAt(boomPS, object->Position());
    blast.force *= STRONGER_THAN_ITS_HIT;
    blast.damagesBoss = true;
    DoExplosion(blast);
    // Comes last, since the blast needs the bolt's position.
    DestroyWeapon();
  }

 private:
  void LightFuse() {
    // A bolt that hits the boss and then a wall still explodes once, 2 seconds after the first
    // hit.
    if (boomPS && !HasCall("Boom")) CallLater(CALL(Boom), 2);
  }
};
REGISTER_COMPONENT(Crossbow2WeaponScript);
