/*
 * When the fuse ends, the bomb first copies itself, then frees its shells and blows up; a copy has
 * one generation fewer to come and a smaller blast. With both counts at 2, one bomb makes 2 and
 * these make 4, which do not split: 7 in all.
 */
#include "weapons/melee_thrown_explosive/GrenadeWeaponScript.h"

// Throws out smaller ones when it blows up, and these do the same.
class MiniBombsWeaponScript : public GrenadeWeaponScript {
 public:
  Ref<Rigidbody> topShell, botShell;  // held together until then
  Ref<SceneObject> glow;
  int numSplitBombs = 2;
  int numSplittingTimes = 2;  // generations still to come
  float explosionSize = 1;    // of its effect
  TEMPLATE_FIELDS(GrenadeWeaponScript, topShell, botShell, glow, numSplitBombs, numSplittingTimes,
                  explosionSize)

  void InitWeapon(int level) override {
    GrenadeWeaponScript::InitWeapon(level);
    CallRepeatedly(CALL(Blink), 0, 0.1f);
  }
  void Blink() { glow->SetActive(!glow->IsActive()); }

  using GrenadeWeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion() override {
    CancelCalls("Blink");
    // The copies are made while the shells are still kinematic, so that they start out whole.
    for (int i = 0; numSplittingTimes > 0 && i < numSplitBombs; ++i) Split();
    topShell->isKinematic = botShell->isKinematic = false;
    glow->SetActive(false);
    const Ref<SceneObject> effect = GrenadeWeaponScript::DoExplosion();
    if (effect) effect->SetLocalScale(effect->LocalScale() * explosionSize);
    return effect;
  }

 private:
  // It jumps up, whichever way the device is held.
  void Split() {
    const Ref<SceneObject> copy =
        World::Copy(Ref<SceneObject>(object), object->Position(), object->Rotation());
    copy->SetLocalScale(object->LocalScale() * 0.75f);
    const Vec3 side(Random::Range(-5.0f, 5.0f), 0, 0);
    // With gravity pointing straight down, this is 16 upwards and at most 5 to either side.
    copy->Get<Rigidbody>()->velocity = JUMP * -Normalized(Physics::Gravity()) + side;
    const auto bomb = copy->Get<MiniBombsWeaponScript>();
    bomb->destroyOnExplosion = true;
    bomb->numSplittingTimes = numSplittingTimes - 1;
    bomb->explosionRadius = explosionRadius / 2;
    // Over two generations the effect goes from 1 to 0.5 to 0.25, while the bomb itself shrinks
    // more slowly, to 0.75 and then 0.5625.
    bomb->explosionSize = explosionSize / 2;
    LetLoose(copy, weaponLevel);
  }
  static constexpr float JUMP = 16;
};
REGISTER_COMPONENT(MiniBombsWeaponScript);
