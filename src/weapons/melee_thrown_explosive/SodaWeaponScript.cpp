/*
 * Spins and launches a can on two repeating timers and lets it leak after a hard knock or by
 * chance. InitWeapon starts the timers slowly; AttackBoss lowers chaoticness and starts them again
 * with shorter intervals. The leak, once on, is not turned off here.
 */
#include "weapons/framework/WeaponScript.h"

// Shaken: now and then it whirls or shoots off, the more often the more it has been knocked about.
class SodaWeaponScript : public WeaponScript {
 public:
  float rotateInterval = 5, launchInterval = 5;
  float rotateForce = 10, launchForce = 10;
  float chaoticnessStep = 0.05f;  // how much sooner it acts again after each hit
  Ref<SceneObject> cokeLeakPS;
  float collisionVelocityBeforeLeak = 5;
  Ref<Sprite> sprite, grad;
  std::vector<std::string> spriteNames;
  int upgradedSpriteStartIndex = 3;  // labels from here on are for the upgraded can
  TEMPLATE_FIELDS(WeaponScript, rotateInterval, launchInterval, rotateForce, launchForce, chaoticnessStep,
                  cokeLeakPS, collisionVelocityBeforeLeak, sprite, grad, spriteNames,
                  upgradedSpriteStartIndex)

  void InitWeapon(int level) override {
    WeaponScript::InitWeapon(level);
    object->Get<Rigidbody>()->maxAngularVelocity = 100;
    // One label serves both sprites, so each name in the list needs a partner ending in _gradient.
    const std::string& label = LookForLevel(spriteNames, upgradedSpriteStartIndex);
    sprite->SetSprite(label);
    grad->SetSprite(label + "_gradient");
    // Twice the interval until the first blow: 10 seconds with the default 5.
    CallRepeatedly(CALL(RotateCan), 2 * rotateInterval, 2 * rotateInterval);
    CallRepeatedly(CALL(LaunchCan), 2 * launchInterval, 2 * launchInterval);
    CallRepeatedly(CALL(StartLeakMaybe), 10, 5);
  }
  void RotateCan() { object->Get<Rigidbody>()->AddTorque({0, 0, rotateForce}, ForceMode::Impulse); }
  // Along the can's own downward axis, so a spin changes where the next launch goes.
  void LaunchCan() { object->Get<Rigidbody>()->AddForce(-object->Up() * launchForce); }
  void StartLeakMaybe() {
    if (Random::Chance(0.25)) cokeLeakPS->SetActive(true);
  }
  void OnContactStart(const Contact& contact) override {
    if (contact.Speed() >= collisionVelocityBeforeLeak) cokeLeakPS->SetActive(true);
    WeaponScript::OnContactStart(contact);
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    const bool hasHit = WeaponScript::AttackBoss(bodyPart, position);
    // Falls even if the hit didn't count. The first time it goes from 1 to 0.95, and an interval
    // of 5 seconds becomes 4.75.
    chaoticness -= chaoticnessStep;
    // Below a quarter the timers stay as they were last set, or the interval would shrink to zero
    // and beyond.
    if (chaoticness < 0.25f || isDestroyed) return hasHit;
    // The old timers have to go first, or they would run on beside the new ones. Each restart also
    // begins with a full interval of waiting.
    CancelCalls("RotateCan");
    CancelCalls("LaunchCan");
    CallRepeatedly(CALL(RotateCan), rotateInterval, rotateInterval * chaoticness);
    CallRepeatedly(CALL(LaunchCan), launchInterval, launchInterval * chaoticness);
    return hasHit;
  }

 private:
  float chaoticness = 1;
};
REGISTER_COMPONENT(SodaWeaponScript);
