// A whale that falls onto the stage. The player pumps it up with his finger, or with the right music, until
// it bursts.
#pragma once
#include "core/CoreEnums.h"
#include "weapons/framework/HeldWeapon.h"

ENUM(ExplodingWhaleAnim, None, Enter, Land, Idle, Grow)

class ExplodingWhaleWeaponScript : public LWFWeaponScript {
 public:
  static constexpr int EXPLODE_COUNT = 40;        // taps
  static constexpr float DEFLATION_RATE = 15;     // taps lost a second
  static constexpr float DEFLATION_DELAY = 0.3f;  // after the last one
  static constexpr float RADIUS_INIT = 2.5f, RADIUS_FINAL = 5;
  static constexpr float TOUCH_SHARE = 0.25f;  // of what the burst does to the boss

  std::shared_ptr<SoundClip> landSound, deflateSound, inflateSound;
  Ref<SceneObject> whaleGuts;
  TEMPLATE_FIELDS(LWFWeaponScript, landSound, deflateSound, inflateSound, whaleGuts)

  bool canGrow = false;
  float tapCount = 0;  // the air in it

  void InflateForObjective();  // a beat of the dubstep gun
  void TouchAction(int touchIndex, TouchType touchType, Vec3 position);
  using LWFWeaponScript::TouchAction;
  void UpdateSize();
  void Puke();

  using LWFWeaponScript::DoExplosion;
  Ref<SceneObject> DoExplosion() override;
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override;
  void SendBossDamage(Ref<BodyPart> bodyPart, float coinMultiplier, float damageMultiplier,
                      BossActionStateID actionState) override;
  void AnimationCompleteHandler(const std::string& animation) override;
  void InitWeapon(int weaponLevel) override;
  void OnCreate() override;
  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  void PlaySound(const std::shared_ptr<SoundClip>& sound);
  Routine DropCollider();
  void PushAside(BossScript& boss);

  Ref<CapsuleCollider> Body() const { return object->Get<CapsuleCollider>(); }

  Vec3 colliderCenter{0};
  bool isFalling = true;
  bool isDeflating = false;
  bool lastTapFromDubstepGun = false;
  float tapTimer = 0;  // since the last tap
  int growAnimStartFrame = 0, growAnimFrameCount = 0;
  Ref<BodyPart> bodyPart;  // touched last
};
