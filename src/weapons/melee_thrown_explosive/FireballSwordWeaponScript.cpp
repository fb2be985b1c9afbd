#include "core/AudioController.h"
#include "weapons/framework/MeleeWeaponScript.h"

// A column of fireballs is its blade. Hits burn them off one by one, and after the last it takes a while for
// new ones.
class FireballSwordWeaponScript : public MeleeWeaponScript {
 public:
  std::vector<Ref<SceneObject>> fireballs;  // the lowest first
  int hitsPerBall = 4;
  std::shared_ptr<SoundClip> sizzleSound;
  float fireballWidth = 0.7f, fireballHeight = 0.6f;
  TEMPLATE_FIELDS(MeleeWeaponScript, fireballs, hitsPerBall, sizzleSound, fireballWidth, fireballHeight)

  void OnCreate() override {
    MeleeWeaponScript::OnCreate();
    boxCollider = object->Get<BoxCollider>();
  }
  void OnFirstFrame() override {
    for (const auto& ball : fireballs) Tween::Spin(ball, {0, 0, 1}, 360, 1);
  }
  void InitWeapon(int level) override {
    MeleeWeaponScript::InitWeapon(level);
    ResetSword();
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    return currentBalls > 0 && MeleeWeaponScript::AttackBoss(bodyPart, position);
  }
  void SendBossDamage(Ref<BodyPart> bodyPart, float coinMultiplier, float damageMultiplier,
                      BossActionStateID actionState) override {
    MeleeWeaponScript::SendBossDamage(bodyPart, coinMultiplier, damageMultiplier, actionState);
    AudioController::instance()->PlayWeaponSound(sizzleSound, object->Position(), 1);
    if (--hitsLeft > 0 || currentBalls == 0) return;
    --currentBalls;
    fireballs[currentBalls]->SetActive(false);
    hitsLeft = hitsPerBall;
    AdjustFireballCollider();
    if (currentBalls == 0) CallLater(CALL(ResetSword), 3);
  }
  void ResetSword() {
    currentBalls = fireballs.size();
    hitsLeft = hitsPerBall;
    for (const auto& ball : fireballs) ball->SetActive(false);
    RestartRoutine("GenerateBalls", GenerateBalls());
    AdjustFireballCollider();
  }

 private:
  Routine GenerateBalls() {
    for (size_t i = 0; i < currentBalls; ++i) {  // hits may burn some off meanwhile
      fireballs[i]->SetActive(true);
      co_await Seconds(0.06f);
    }
  }
  void AdjustFireballCollider() {
    if (!boxCollider) return;
    // The handle, where the lowest ball is, stays solid, or a burnt sword would fall through the floor.
    const float height = fireballHeight * static_cast<float>(std::max<size_t>(1, currentBalls));
    boxCollider->size = {fireballWidth, height, 1};
    boxCollider->center = {0, (height - fireballHeight) / 2, 0};
  }

  Ref<BoxCollider> boxCollider;
  size_t currentBalls = 0;
  int hitsLeft = 0;
};
REGISTER_COMPONENT(FireballSwordWeaponScript);
