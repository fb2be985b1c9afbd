/*
 * Turns the weapon a little in each physics step until a hard hit on the boss is accepted. The
 * contact handler picks a landing angle that suits the spin, AttackBoss deals the damage, and
 * AttachToObject fixes the weapon to the body part and starts the fading routine. Once hasAttached
 * is set, neither the spin nor further contacts do anything.
 */
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AudioController.h"
#include "core/CameraController.h"
#include "core/VNConst.h"
#include "platform/objects/Placing.h"
#include "stages/framework/StageController.h"
#include "weapons/framework/ProjectileWeaponScript.h"

// Spins through the air and lands blade first. Then its feather dangles, and in the end it fades away.
class TomahawkWeaponScript : public ProjectileWeaponScript {
 public:
  float spinSpeed = 900;  // degrees a second
  Ref<Rigidbody> featherJointRB;
  std::vector<std::string> alternateFeatherSprites;
  Ref<Sprite> featherSprite, weaponSprite, customSprite;
  float waitDisappearTime = 4, disappearTime = 1;
  Ref<SceneObject> PStransform;  // the edge
  std::shared_ptr<SoundClip> creationSound;
  Ref<SceneObject> Trail;
  TEMPLATE_FIELDS(ProjectileWeaponScript, spinSpeed, featherJointRB, alternateFeatherSprites, featherSprite,
                  weaponSprite, customSprite, waitDisappearTime, disappearTime, PStransform, creationSound,
                  Trail)

  void InitWeapon(int level) override {
    ProjectileWeaponScript::InitWeapon(level);
    const Ref<BossScript> boss = BossController::instance()->GetClosestBoss(object->Position());
    // -1 when the head of the nearest boss lies to the right, otherwise 1, which also covers a
    // stage without a boss.
    spinDirection = boss && object->Position().x < boss->head->object->Position().x ? -1 : 1;
    // The sign also flips the picture from top to bottom, so the landing angle has to differ with
    // it.
    object->SetLocalScale({1, spinDirection, 1});
    featherJointRB->object->SetActive(false);
    featherSprite->SetSprite(Random::Pick(alternateFeatherSprites));
    AudioController::instance()->PlayWeaponSound(creationSound, object->Position(), 1);
  }
  void OnPhysicsStep() override {
    if (!hasAttached) object->TurnInWorld({0, 0, 1}, spinDirection * spinSpeed * Clock::PHYSICS_STEP);
  }
  void OnContactStart(const Contact& contact) override {
    if (isDestroyed || hasAttached || !IsHardHitOnBoss(contact)) return;
    // Spin 1 lands at -45 degrees, spin -1 at 180 + 45 = 225.
    const float angle = spinDirection > 0 ? -LANDING_ANGLE : 180 + LANDING_ANGLE;
    AttackBoss(contact.OtherObject()->Get<BodyPart>(), Roll(angle));
  }
  using ProjectileWeaponScript::AttackBoss;
  virtual bool AttackBoss(Ref<BodyPart> bodyPart, const Quat& rotation) {
    // A refused hit leaves before anything is attached, so the tomahawk flies on and a later
    // contact can try again.
    if (!Hurt(bodyPart, BossActionStateID::Ouch)) return false;
    AttachToObject(bodyPart->object, rotation);
    StageController::instance()->CreateManagedPS(OneOf(explosionPSOnBossPrefab),
                                                 AtDepth(PStransform->Position(), VNConst::WEAPON_FRONT_PS_Z),
                                                 PStransform->Rotation());
    CameraController::instance()->ShakeCamera(0.1f, 0.5f);
    Trail->SetActive(false);
    PlaySounds(collideBossSounds);
    return true;
  }
  using ProjectileWeaponScript::AttachToObject;
  virtual void AttachToObject(Ref<SceneObject> parentGO, const Quat& rotation) {
    LieAt(VNConst::WEAPON_Z);
    // Stored before the base call, so that the new rotation is in place when the base class
    // attaches.
    lastRotation = rotation;
    ProjectileWeaponScript::AttachToObject(parentGO);
    featherJointRB->object->SetActive(true);
    StartRoutine("FadeAway", FadeAway());
  }
  Routine FadeAway() {
    co_await Seconds(waitDisappearTime);
    // With disappearTime 1, a frame of 0.05 s takes off 0.05. The loop ends once alpha falls below
    // zero, so the last opacity drawn can be a little above it.
    for (float alpha = 1; alpha >= 0; alpha -= Clock::FrameTime() / disappearTime) {
      SetOpacity(alpha);
      co_await NextFrame();
    }
    DestroyWeapon();
  }

 private:
  static constexpr float LANDING_ANGLE = 45;

  void SetOpacity(float alpha) {
    for (const auto& sprite : {weaponSprite, featherSprite, customSprite}) sprite->color.a = alpha;
  }
  int spinDirection = 1;
};
REGISTER_COMPONENT(TomahawkWeaponScript);
