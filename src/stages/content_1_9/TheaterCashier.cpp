// The man behind the theater's snack counter throws something to eat at the boss now and then.
#include "boss/BodyPart.h"
#include "core/LWFSprite.h"
#include "platform/objects/Placing.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageFeatureScript.h"
#include "stages/framework/StageWeapons.h"
#include "weapons/framework/WeaponScript.h"

namespace {
// Puts a snack in a man's hand and lets him throw it. The cashier component creates the snack as a
// kinematic weapon, on a random timer or when asked to show off, and moves it along with the
// tracked item of his animation each frame. When the clip "Attack1" completes, it hands the snack
// over to physics. The weapon component then grows it, brings it in front of the boss once it
// falls, and chooses the effects of a hit by its sprite.
constexpr float BEHIND_BOSS = 3, BEFORE_BOSS = -0.5f;

class TheaterCashierWeaponScript : public WeaponScript {
 public:
  Ref<SceneObject> ketchupRemainsPrefab, drinkRemainsPrefab;
  Vec3 startScale{0.5f}, endScale{1};
  Ref<SceneObject> ketchupPS, drinkPS, foodPS;
  TEMPLATE_FIELDS(WeaponScript, ketchupRemainsPrefab, drinkRemainsPrefab, startScale, endScale, ketchupPS,
                  drinkPS, foodPS)

  void InitWeapon(int weaponLevel) override {
    WeaponScript::InitWeapon(weaponLevel);
    SetDepth(object, BEHIND_BOSS);
    object->SetLocalScale(startScale);
    checkVelocity = false;
  }

  // Starts the growth and the watch on the velocity, but gives no push; LaunchWeapon does that
  // right after this call.
  void ThrowWeapon() {
    Tween::Scale(object, startScale, endScale, {.duration = 1});
    checkVelocity = true;
  }

  // On its way down it comes forward, to where it can hit.
  void OnFrame() override {
    // Zero still counts as rising, since the force of the launch may not show in the velocity yet.
    // The flag then drops, so the depth changes once per throw.
    if (!checkVelocity || object->Get<Rigidbody>()->velocity.y >= 0) return;
    SetDepth(object, BEFORE_BOSS);
    checkVelocity = false;
  }

  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    // The base class decides whether the hit counts; if it does not, there is no effect and no
    // stain.
    if (!WeaponScript::AttackBoss(bodyPart, position)) return false;
    const std::string& snack = alternateImageSprite->SpriteName();
    if (snack == "Stage3_Ketchup") {
      CreatePS(ketchupPS, position);
      Stain(bodyPart, position, ketchupRemainsPrefab);
    } else if (snack == "Stage3_Pop") {
      CreatePS(drinkPS, position);
      Stain(bodyPart, position, drinkRemainsPrefab);
    } else {
      CreatePS(foodPS, position);
    }
    return true;
  }

 private:
  void CreatePS(const Ref<SceneObject>& PSPrefab, const Vec3& position) {
    if (!PSPrefab) return;
    // Depth -1 lies even nearer than BEFORE_BOSS, so the burst is not hidden by the snack.
    const Vec3 place = explosionPSInFrontOfBoss ? AtDepth(position, -1) : position;
    StageController::instance()->CreateManagedPS(PSPrefab, place, Roll(0));
  }
  void Stain(const Ref<BodyPart>& bodyPart, const Vec3& position, const Ref<SceneObject>& remains) {
    const auto turn = Roll(Random::Range(-360.0f, 360.0f));
    const Ref<SceneObject> stain = StageController::instance()->CreateManagedPS(remains, position, turn);
    if (!stain) return;  // there are enough effects
    stain->SetLocalScale(Vec3(Random::Range(0.3f, 0.6f)));
    // The stain is attached to the part that was hit, so that it moves along with it.
    bodyPart->AttachGameObject(stain, true);
  }

  bool checkVelocity = false;  // flying up
};
REGISTER_COMPONENT(TheaterCashierWeaponScript);

class TheaterCashierScript : public StageFeatureScript {
 public:
  Ref<SceneObject> weaponPrefab;
  Ref<LWFSprite> cashierLWF;  // its tracked item is the snack in his hand
  float launchForce = 100;
  TEMPLATE_FIELDS(StageFeatureScript, weaponPrefab, cashierLWF, launchForce)

  void OnFirstFrame() override {
    cashierLWF->PlayAnimation("Idle", LWFAnimationClipType::Loop, 0);
    cashierLWF->animationCompleteDelegate.Subscribe(this, [this](const std::string& clip) {
      // The snack leaves the hand between the two attack clips; "Attack2" is already queued behind
      // this one.
      if (clip == "Attack1") LaunchWeapon();
    });
    StartRoutine("ThrowWeaponLoop", ThrowWeaponLoop());
  }
  void ShowOff() override { StartThrowWeapon(); }
  void OnFrame() override {
    if (isThrowing) UpdateWeaponPosition();
  }

 private:
  Routine ThrowWeaponLoop() {
    for (;;) {
      co_await Seconds(static_cast<float>(Random::Range(30, 40)));
      StartThrowWeapon();
    }
  }

  void StartThrowWeapon() {
    cashierLWF->PlayAnimation("Attack1", LWFAnimationClipType::PlayOnce, 0);
    cashierLWF->QueueAnimation("Attack2", LWFAnimationClipType::PlayOnce, 0);
    cashierLWF->QueueAnimation("Idle", LWFAnimationClipType::Loop, 0);
    throwWeapon = CreateWeapon();
    isThrowing = true;
  }

  Ref<TheaterCashierWeaponScript> CreateWeapon() {
    // It waits far to the left until the first tracked position arrives.
    const auto weapon = StageWeapons::Make(weaponPrefab, {-100, 0, 0});
    // Kinematic, or gravity would pull it out of his hand. Make may yield nothing, so users of
    // throwWeapon test it first.
    if (weapon) weapon->object->Get<Rigidbody>()->isKinematic = true;
    return weapon.As<TheaterCashierWeaponScript>();
  }

  // In his hand.
  void UpdateWeaponPosition() {
    const Vec3 place = cashierLWF->GetTrackedItemPosition();
    // A zero position is taken as no tracked item, and the snack stays where it was.
    if (!throwWeapon || place == Vec3(0)) return;
    // Multiplying by (1, 1, 0) drops the hand's own depth: (2, 1, 5) becomes (2, 1, 0) and then
    // (2, 1, 3).
    throwWeapon->object->SetPosition(cashierLWF->object->PointToWorld(place) * Vec3(1, 1, 0) +
                                     Vec3(0, 0, BEHIND_BOSS));
    throwWeapon->object->SetRotation(FromEuler(cashierLWF->GetTrackeItemRotation()));
  }

  void LaunchWeapon() {
    isThrowing = false;
    if (!throwWeapon) return;
    throwWeapon->object->SetLocalRotation(Roll(0));
    throwWeapon->ThrowWeapon();
    const auto body = throwWeapon->object->Get<Rigidbody>();
    // This has to come before AddForce, because a kinematic body does not react to forces.
    body->isKinematic = false;
    // With a launchForce of 100 this is (-25, 75): to the left, and three times as much upwards.
    body->AddForce(Vec3(-0.25f, 0.75f, 0) * launchForce);
  }

  Ref<TheaterCashierWeaponScript> throwWeapon;
  bool isThrowing = false;
};
REGISTER_COMPONENT(TheaterCashierScript);

}  // namespace
