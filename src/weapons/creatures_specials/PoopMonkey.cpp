// The monkey that looks in at the edge of the screen and throws what it has in its hand.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AudioController.h"
#include "core/LWFSprite.h"
#include "stages/framework/StageScript.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

// Runs on the ends of his animations: InitPosition starts a short wait, then the Start clip plays,
// its end releases the projectile and begins the End clip, and the end of that removes him.
class PoopMonkeyWeaponScript : public WeaponScript {
 public:
  Ref<LWFSprite> lwfSprite;
  Ref<SceneObject> projectilePrefab;
  Ref<SceneObject> topThrowTransform, sideThrowTransform;  // its hand, in either pose
  float projectileLaunchForce = 20;
  TEMPLATE_FIELDS(WeaponScript, lwfSprite, projectilePrefab, topThrowTransform, sideThrowTransform,
                  projectileLaunchForce)

  // Just out of sight, beside an edge, or over the top one where no button or bar hides him.
  static Vec3 GetSpawnPosition(bool isOnTop) {
    static constexpr float freeFrom = 2, freeTo = 5.4f;  // from the left edge
    static constexpr float yPositionVariance = 2;
    const Ref<Camera> camera = Camera::Main();
    if (isOnTop) {
      // Half the width is the half height times the aspect, with the camera at x 0. A half height
      // of 5 and an aspect of 1.5 give -7.5, so he appears between -5.5 and -2.1.
      const float leftEdge = -camera->halfHeight * camera->Aspect();
      return {leftEdge + Random::Range(freeFrom, freeTo), StageScript::VisibleTop() + 0.1f, 0};
    }
    const float x = camera->Reach() + 0.1f;
    return {Random::Chance(0.5) ? x : -x, Random::Range(-yPositionVariance, yPositionVariance), 0};
  }
  // Call it once he is in place, since the sign of his x decides which way he is mirrored. The
  // flag picks both his clips and the hand he throws from.
  virtual void InitPosition(bool onTop) {
    isOnTop = onTop;
    object->SetLocalScale({object->Position().x < 0 ? -1 : 1, 1, 1});
    // Hidden until DoFlingingAnimation has waited its 0.2 to 1 second.
    lwfSprite->object->SetActive(false);
    StartRoutine("DoFlingingAnimation", DoFlingingAnimation());
  }

  void OnFirstFrame() override {
    lwfSprite->animationCompleteDelegate.Subscribe(
        this, [this](const std::string& name) { LWFAnimationCompleteHandler(name); });
  }

 private:
  // Gives "Throw1Start" over the top edge and "Throw2Start" at a side.
  std::string Throw(const char* phase) const { return (isOnTop ? "Throw1" : "Throw2") + std::string(phase); }

  Routine DoFlingingAnimation() {
    co_await Seconds(Random::Range(0.2f, 1.0f));
    lwfSprite->object->SetActive(true);
    lwfSprite->PlayAnimation(Throw("Start"), LWFAnimationClipType::PlayOnce, 0);
    idleSound = AudioController::instance()->PlaySound(SoundEnum::MonkeyIdle, object, 1);
  }
  void LWFAnimationCompleteHandler(const std::string& completedAnimation) {
    if (completedAnimation == Throw("Start")) {
      lwfSprite->PlayAnimation(Throw("End"), LWFAnimationClipType::PlayOnce, 0);
      ThrowPoop();
    } else if (completedAnimation == Throw("End")) {
      lwfSprite->Stop();
      DestroyWeapon();
    }
  }
  void ThrowPoop() {
    // Comes before the check for a boss, so the idle sound ends even when there is nobody to throw
    // at. The End clip is already playing by then, so he leaves either way.
    if (idleSound) World::Remove(idleSound);
    const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
    if (!boss) return;
    const Vec3 hand = (isOnTop ? topThrowTransform : sideThrowTransform)->Position();
    Ref<SceneObject> projectile = World::Copy(projectilePrefab, hand, Roll(0));
    if (!projectile) return;
    LetLoose(projectile, weaponLevel);
    // Aims at where the head is at this moment. The direction is normalized, so the launch speed
    // doesn't depend on the distance.
    const Vec3 way = boss->head->object->Position() - hand;
    projectile->Get<Rigidbody>()->AddForce(Normalized(way) * projectileLaunchForce,
                                           ForceMode::VelocityChange);
    AudioController::instance()->PlaySound(SoundEnum::MonkeyScream, object, 1);
  }

  bool isOnTop = false;
  Ref<SoundSource> idleSound;
};
REGISTER_COMPONENT(PoopMonkeyWeaponScript);

class PoopMonkeyWeaponManagerScript : public WeaponManager {
 public:
  void TouchAction(Ref<TouchableObject>, int, TouchType touchType, const Vec3&) override {
    if (touchType != TouchType::Began || coolDownTimer > 0) return;
    // Drawn once and handed to both calls, because the place and the pose have to agree.
    const bool isOnTop = Random::Chance(0.5);
    Ref<PoopMonkeyWeaponScript> monkey =
        CreateWeapon(PoopMonkeyWeaponScript::GetSpawnPosition(isOnTop), Roll(0)).As<PoopMonkeyWeaponScript>();
    // Without a monkey the cool-down isn't started, so the next touch may try again.
    if (!monkey) return;
    monkey->InitPosition(isOnTop);
    coolDownTimer = coolDownClick[weaponLevel];
    LockDrag(monkey);
  }
};
REGISTER_COMPONENT(PoopMonkeyWeaponManagerScript);
