/*
 * A banana that hurts the boss either sticks to the struck body part or turns into a peel, and a
 * wall can turn it into a peel too. Once it is a peel, hurting him spins him for two seconds
 * instead, by opposite forces on head and feet. The flag isPeel decides between the two, and
 * BecomePeel sets it for good. The normal noted at each contact later gives a stuck banana its
 * rotation.
 */
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AudioController.h"
#include "core/VNConst.h"
#include "stages/framework/StageController.h"
#include "weapons/framework/ProjectileWeaponScript.h"

// Sticks in the boss, or becomes a peel that he slips on.
class BananaWeaponScript : public ProjectileWeaponScript {
 public:
  float stuckBananaDestroyTime = 7;
  float stickChance = 0.8f;
  Ref<Sprite> weaponSprite;
  float uprightTime = 0.75f;  // to turn upright in the hand
  Ref<SceneObject> becomePeelPS;
  PerLevel<std::string> openSprite, stuckSprite, slipSprite;
  float slipBananaColliderRadius = 0.35f;
  std::shared_ptr<SoundClip> stickSound;
  TEMPLATE_FIELDS(ProjectileWeaponScript, stuckBananaDestroyTime, stickChance, weaponSprite, uprightTime,
                  becomePeelPS, openSprite, stuckSprite, slipSprite, slipBananaColliderRadius, stickSound)

  void InitWeapon(int level) override {
    ProjectileWeaponScript::InitWeapon(level);
    weaponSprite->SetSprite(openSprite[level]);
  }
  void OnPhysicsStep() override {}  // it tumbles
  void OnContactStart(const Contact& contact) override {
    // Noted before the base class handles the contact, so that StickTo finds it if the handling
    // leads there. A contact without points leaves the earlier normal, which is straight up at
    // first.
    if (!contact.points.empty()) hitNormal = contact.points.front().normal;
    ProjectileWeaponScript::OnContactStart(contact);
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    // If the hit does not count, the banana stays as it is, without sticking, peeling or sound.
    if (!Hurt(bodyPart, BossActionStateID::Ouch)) return false;
    if (isPeel) {
      RestartRoutine("SpinBoss", SpinBoss(bodyPart->bossScript, IsCounterClockwise(*bodyPart)));
      ExplodeAt(OneOf(explosionPSOnBossPrefab), position);
    } else if (Random::Chance(stickChance)) {
      StickTo(*bodyPart, position);
    } else {
      BecomePeel();
    }
    PlaySounds(collideBossSounds);
    return true;
  }
  bool CollideWall(Ref<Collider>, const Vec3&) override {
    if (!TakeTurnAtWall()) return false;
    BecomePeel();
    PlaySounds(collideWallSounds);
    return true;
  }
  bool CollideOther(Ref<Collider>, const Vec3&) override { return false; }
  void BecomePeel() {
    ShowEffect(becomePeelPS);
    // The effect above is shown at each call, but picture and collider change just the first time,
    // since exchange returns the old value.
    if (std::exchange(isPeel, true)) return;
    weaponSprite->SetSprite(slipSprite[weaponLevel]);
    object->Get<SphereCollider>()->radius = slipBananaColliderRadius;
  }
  void OnDragBegan() override {
    ProjectileWeaponScript::OnDragBegan();
    rotationTimeStart = Clock::Time();
  }
  void OnDragMove() override {
    const float share = Progress(Clock::Time() - rotationTimeStart, uprightTime);
    // Slerp starts from the present rotation and not from the one at the grab, so each move takes
    // a growing share of the tilt that is left.
    object->SetRotation(Slerp(object->Rotation(), Roll(0), share));
  }

 private:
  static constexpr float SPIN_TIME = 2;

  void ShowEffect(const Ref<SceneObject>& effect) {
    StageController::instance()->CreateManagedPS(
        effect, AtDepth(object->Position(), VNConst::WEAPON_FRONT_PS_Z), Roll(0));
  }
  void StickTo(BodyPart& bodyPart, const Vec3& position) {
    object->SetPosition(AtDepth(position, VNConst::WEAPON_FRONT_PS_Z));
    lastRotation = PlaneTurn(hitNormal);
    AttachToObject(bodyPart.object);
    weaponSprite->SetSprite(stuckSprite[weaponLevel]);
    // From here the stuck banana has its own time to live, counted from the hit.
    ResetDestroyTimer(stuckBananaDestroyTime);
    AudioController::instance()->PlayWeaponSound(stickSound, object->Position(), 1);
    ShowEffect(OneOf(explosionPSOnBossPrefab));
  }
  bool IsCounterClockwise(const BodyPart& struck) const {
    // Flying left into a foot gives true == true, so counterclockwise; flying left into another
    // part gives true == false, so clockwise. A speed of 0 counts as flying right.
    return (rigidbody->velocity.x < 0) == struck.IsFoot();
  }
  // His head goes one way, his feet the other.
  Routine SpinBoss(Ref<BossScript> boss, bool isCounterClockwise) {
    const Vec3 push(isCounterClockwise ? explosionTorque : -explosionTorque, 0, 0);
    // The boss is tested again each frame, because he may be gone by the time the routine wakes
    // up.
    for (float passed = 0; boss && passed < SPIN_TIME; passed += Clock::FrameTime()) {
      boss->head->AddForce(-push);
      boss->leftFoot->AddForce(push);
      boss->rightFoot->AddForce(push);
      co_await NextFrame();
    }
  }

  bool isPeel = false;
  float rotationTimeStart = 0;
  Vec3 hitNormal{0, 1, 0};
};
REGISTER_COMPONENT(BananaWeaponScript);
