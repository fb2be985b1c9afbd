// A cob on a fuse: every blow scatters kernels, and these pop.
#include "boss/BodyPart.h"
#include "weapons/framework/MeleeWeaponScript.h"
#include "weapons/melee_thrown_explosive/GrenadeWeaponScript.h"

// Used as a club until the time set in InitWeapon is up. Blows wear the cob down and throw off
// kernels, but don't bring the explosion nearer.
class CornBombWeaponScript : public MeleeWeaponScript {
 public:
  float explosionTime = 10;
  Ref<SceneObject> fuse;
  float fuseBurntY = -1.45f;
  PerLevel<Ref<SceneObject>> grenadeExplosionPrefabs;
  Ref<SceneObject> kernalPrefab;
  Ref<Sprite> cornSprite;
  std::vector<std::string> cornSpriteNames;  // barer and barer
  int hitsPerState = 5;
  TEMPLATE_FIELDS(MeleeWeaponScript, explosionTime, fuse, fuseBurntY, grenadeExplosionPrefabs, kernalPrefab,
                  cornSprite, cornSpriteNames, hitsPerState)

  void InitWeapon(int level) override {
    MeleeWeaponScript::InitWeapon(level);
    CallLater(CALL(DoExplosion), explosionTime);
    // The fuse sinks along its y axis for exactly as long as the explosion is away, so it is burnt
    // down when the bomb goes off.
    Tween::MoveAxisTo(fuse, 1, fuseBurntY, {.duration = explosionTime});
  }
  bool IsAtWork() const override { return true; }  // its fuse burns
  // Blows are only heard, or hurt the boss. It explodes in its own time.
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3&) override {
    if (!TakeTurnAt(bodyPart)) return false;
    // A blow always sends 1 and 1. The damage and coin tables are kept for the explosion.
    SendBossDamage(bodyPart, 1, 1, actionStateID);
    PlaySounds(collideBossSounds);
    // Blows during the explosion still count as hits, but throw off no more kernels.
    if (isExploding) return true;
    for (int i = 0; i < 3; ++i) ScatterKernel();
    // The first change comes with the sixth blow, which leaves the count at 1, so the next ones
    // follow after five each: at 6, 11 and 16. Past the last name the picture stays as it is.
    if (++hitCount > hitsPerState) {
      hitCount -= hitsPerState;
      if (++state < cornSpriteNames.size()) cornSprite->SetSprite(cornSpriteNames[state]);
    }
    return true;
  }
  bool CollideWall(Ref<Collider>, const Vec3&) override {
    if (!TakeTurnAtWall()) return false;
    PlaySounds(collideWallSounds);
    return true;
  }
  bool CollideOther(Ref<Collider> other, const Vec3& position) override {
    return CollideWall(other, position);
  }
  using MeleeWeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion() override {
    // The explosion may be called before its time; the planned call must then not set it off
    // again.
    CancelCalls("DoExplosion");
    // Both tables are raised before ExplodeAt, so that the blast can use the higher values.
    damage[weaponLevel] *= 4;
    coinsPerHit[weaponLevel] *= 4;
    lastAttackBossTimes.clear();  // whoever has just been beaten with it is not spared
    return ExplodeAt(grenadeExplosionPrefabs[weaponLevel], object->Position());
  }

 private:
  void ScatterKernel() {
    const Ref<SceneObject> kernel = World::Copy(kernalPrefab, object->Position());
    const Vec3 direction = Random::Roll() * Vec3(0, 1, 0);
    kernel->Get<Rigidbody>()->AddForce(direction * Random::Range(10.0f, 20.0f), ForceMode::VelocityChange);
    LetLoose(kernel, weaponLevel);
  }

  int hitCount = 0;
  size_t state = 0;
};
REGISTER_COMPONENT(CornBombWeaponScript);

// A kernel that the cob throws off. It takes its level from the bomb through LetLoose, and becomes
// popcorn when it explodes.
class CornBombKernalScript : public GrenadeWeaponScript {
 public:
  Ref<Sprite> sprite;
  std::vector<std::string> popcornSpriteNames;
  TEMPLATE_FIELDS(GrenadeWeaponScript, sprite, popcornSpriteNames)

  void OnCreate() override {
    GrenadeWeaponScript::OnCreate();
    if (Random::Chance(0.5)) sprite->SetSprite("CornBombKernal2");
  }
  using GrenadeWeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion() override {
    sprite->SetSprite(Random::Pick(popcornSpriteNames));
    // The popcorn has another shape than the kernel, so the collider is changed along with the
    // picture.
    object->Get<BoxCollider>()->size = {0.62f, 0.51f, 1};
    // Gives the popcorn a fresh 20 seconds to lie there, however old the kernel was.
    ResetDestroyTimer(LIES_ABOUT);
    return GrenadeWeaponScript::DoExplosion();
  }

 private:
  static constexpr float LIES_ABOUT = 20;
};
REGISTER_COMPONENT(CornBombKernalScript);
