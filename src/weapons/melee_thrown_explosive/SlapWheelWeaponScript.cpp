#include "boss/BodyPart.h"
#include "boss/BossScript.h"
#include "boss_behaviour/BossActionMachine.h"
#include "weapons/framework/HeldWeapon.h"

// A wheel that gathers speed while it is held. Then it hits four times a turn. The buzz saw is one, too.
class SlapWheelWeaponScript : public HeldWeaponScript {
 public:
  Ref<Sprite> slapper, spinner;  // turn against each other
  float maxSpinSpeed = 540;      // degrees a second
  PerLevel<float> spinUpTime{5, 3};
  bool isSharp = false;  // cuts a head in two now and then
  TEMPLATE_FIELDS(HeldWeaponScript, slapper, spinner, maxSpinSpeed, spinUpTime, isSharp)

  float currentSpinSpeed = 0;

  void StartAttack() override { RestartRoutine("RampUpSpinSpeed", RampUpSpinSpeed()); }
  Routine RampUpSpinSpeed() {
    co_await OverTime(spinUpTime[weaponLevel],
                      [this](float done) { currentSpinSpeed = done * maxSpinSpeed; });
  }
  void OnFrame() override {
    if (currentSpinSpeed <= 0) return;
    collisionBossCooldown = 90 / currentSpinSpeed;
    slapper->object->Turn({0, 0, -currentSpinSpeed * Clock::FrameTime()});
    spinner->object->Turn({0, 0, currentSpinSpeed / 2 * Clock::FrameTime()});
  }
  void OnContactStay(const Contact& contact) override {
    if (!contact.points.empty() && IsHardHitOnBoss(contact)) {
      AttackBoss(contact.OtherObject()->Get<BodyPart>(), contact.points.front().position);
    }
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    if (currentSpinSpeed < SLOWEST_SHARE * maxSpinSpeed) return false;
    if (!HeldWeaponScript::AttackBoss(bodyPart, position)) return false;
    if (currentSpinSpeed >= maxSpinSpeed && Random::Chance(LUCKY_HIT_CHANCE)) {
      if (const auto& acts = bodyPart->bossScript->bossActionMachine)
        acts->PlayState(BossActionStateID::Dizzy);
      if (isSharp) MaybeCutHead(bodyPart);
    }
    KnockAway(bodyPart, Random::Range(5.0f, 15.0f));
    return true;
  }

 private:
  static constexpr float SLOWEST_SHARE = 0.25f;  // of its full speed; below, it only tickles
  static constexpr double LUCKY_HIT_CHANCE = 0.02;
};
REGISTER_COMPONENT(SlapWheelWeaponScript);
