/*
 * Keeps a cloud over the boss whose weather depends on a single power value between 0 and 1. Taps
 * reset a timer, and each frame raises the power while the last tap is recent and lowers it
 * otherwise. From the power, UpdateCloud derives size, density, colliders and mode, and the mode
 * decides whether rain and thunder run. Damage is dealt from the trigger callbacks, once a timer
 * counted down in OnFrame has run out. A glowing light bulb held in the cloud long enough brings
 * out a rainbow.
 */
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/TouchableObject.h"
#include "core/VNConst.h"
#include "progression/ObjectiveController.h"
#include "stages/framework/StageScript.h"
#include "weapons/framework/WeaponScript.h"
#include "weapons/melee_thrown_explosive/Shards.h"

ENUM(CloudMode, Normal, Rain, Thunder)

// Follows the boss about. The more the player taps it, the worse its weather.
class CloudWeaponScript : public WeaponScript {
 public:
  Ref<ParticleSystem> cloudPS, rainPS, thunderPS;
  Ref<TouchableObject> touchableObject;
  Ref<SoundSource> rainSound, thunderSound;
  Vec3 emissionBoxSize{1.5f, 0.5f, 1};
  float CloudY = 3;
  float cloudXMoveSpeed = 0.65f;
  float maxTouchInterval = 0.5f;  // a tap feeds it for so long
  float cloudPowerRainThreshold = 0.4f, cloudPowerThunderThreshold = 0.8f;
  Color normalCloudColor{1, 1, 1, 0.8f};
  Color rainCloudColor{0.67f, 0.67f, 0.67f, 0.85f};
  Color thunderCloudColor{0.45f, 0.45f, 0.45f, 0.9f};
  Vec3 minCloudScale{1}, maxCloudScale{4, 2.5f, 1};
  float minEmissionRate = 10, maxEmissionRate = 45;
  float cloudPowerGrowSpeed = 0.3f;
  float thunderCooldownMin = 0.5f, thunderCooldownMax = 3;
  float timeAfterInactiveToDestroy = 10;
  float damageInterval = 1;
  Ref<ParticleSystem> rainbowPS;
  float lightBulbTotalTime = 3;
  Vec3 damageAreaSize{2.2f, 10, 1};  // its width goes with the cloud's
  TEMPLATE_FIELDS(WeaponScript, cloudPS, rainPS, thunderPS, touchableObject, rainSound, thunderSound,
                  emissionBoxSize, CloudY, cloudXMoveSpeed, maxTouchInterval, cloudPowerRainThreshold,
                  cloudPowerThunderThreshold, normalCloudColor, rainCloudColor, thunderCloudColor,
                  minCloudScale, maxCloudScale, minEmissionRate, maxEmissionRate, cloudPowerGrowSpeed,
                  thunderCooldownMin, thunderCooldownMax, timeAfterInactiveToDestroy, damageInterval,
                  rainbowPS, lightBulbTotalTime, damageAreaSize)

  void OnCreate() override {
    WeaponScript::OnCreate();
    touchableObject->touchEventDelegate.Subscribe(this, &CloudWeaponScript::TouchAction);
    cloudCollider = cloudPS->object->Get<BoxCollider>();
    damageCollider = object->Get<BoxCollider>();
    // Measured once at the original size; UpdateCloud adds this margin back at any scale.
    cloudColliderSizeDiff = cloudCollider->size - emissionBoxSize;
    // Starts as if the last tap were long ago, so that a new cloud does not grow by itself.
    lastTouchTimer = maxTouchInterval;
    damageTimer = damageInterval;
    destroyTimer = timeAfterInactiveToDestroy;
  }
  void InitWeapon(int level) override {
    WeaponScript::InitWeapon(level);
    const Vec3 place = object->Position();
    // On a low stage it stays in view: with the visible top at 4 it hangs at 2.5 instead of 3.
    object->SetPosition({place.x, std::min(CloudY, StageScript::VisibleTop() - 1.5f), place.z});
    cloudPower = 0;
    lastTouchTimer = maxTouchInterval;
    UpdateCloud();
    cloudPS->Emit(static_cast<int>(minEmissionRate));  // or only its face would be there at first
  }
  void OnFrame() override {
    WeaponScript::OnFrame();
    const float time = Clock::FrameTime();
    lastTouchTimer += time;
    const float change = cloudPowerGrowSpeed * time;
    // One tap feeds it for 0.5 seconds and so adds about 0.15. With steady tapping, rain starts
    // after about 1.3 seconds and thunder after about 2.7. Without taps it fades at the same rate.
    cloudPower = std::clamp(cloudPower + (lastTouchTimer <= maxTouchInterval ? change : -change), 0.0f, 1.0f);
    // The time to its end starts when the power has reached 0, so a full cloud lasts a good 3
    // seconds longer than an empty one.
    if (cloudPower > 0) destroyTimer = timeAfterInactiveToDestroy;
    destroyTimer -= time;
    if (destroyTimer < 0) return DestroyWeapon();
    UpdateCloud();
    if (currentCloudMode == CloudMode::Thunder) {
      // Starts at 0, so the first thunder comes at once. It runs in Thunder mode alone, and what
      // is left of the wait is kept for the next time.
      thunderTimer -= time;
      if (thunderTimer <= 0) Thunder();
    }
    // Stops once it has run out and stays ready until a body part is in the rain.
    if (currentCloudMode != CloudMode::Normal && damageTimer > 0) damageTimer -= time;
    FollowBoss();
  }
  void OnTriggerStay(Collider& other) override {
    // The rain takes this call if it is due and the thing is a body part; otherwise the bulb's
    // time may go on.
    if (damageTimer <= 0 && other.object->tag == VNConst::TAG_BODY_PART) {
      RainOn(other.object->Get<BodyPart>());
    } else if (lightBulbTimer >= 0 && IsPoweredBulb(other)) {
      lightBulbTimer += Clock::FrameTime();
      if (lightBulbTimer >= lightBulbTotalTime) ShowRainbow();
    }
  }
  void OnTriggerEnter(Collider& other) override {
    // Setting 0 starts the count that OnTriggerStay continues. While a rainbow is showing, no new
    // one is begun.
    if (!rainbowPS->object->IsActive() && IsPoweredBulb(other)) lightBulbTimer = 0;
  }

  void TouchAction(int, TouchType touchType, Vec3) {
    // A tap counts when the finger lifts, so holding it down does not feed the cloud.
    if (touchType == TouchType::Ended) lastTouchTimer = 0;
  }
  void UpdateCloud() {
    const Vec3 scale = Lerp(minCloudScale, maxCloudScale, cloudPower);
    cloudPS->object->SetLocalScale(scale);
    cloudPS->rate = Lerp(minEmissionRate, maxEmissionRate, cloudPower);
    // The collider is scaled along with its object, so the sum is divided by the scale to keep the
    // margin the same. With a width of 1.5, scale 2.5 and a margin of 0.5, the local size is 1.7
    // and the real one 4.25.
    cloudCollider->size = (emissionBoxSize * scale + cloudColliderSizeDiff) / scale;
    damageAreaSize.x = cloudCollider->size.x * scale.x;
    damageCollider->size = damageAreaSize;
    // A power right on a threshold belongs to the stronger weather: 0.4 already rains.
    SetCloudMode(cloudPower < cloudPowerRainThreshold      ? CloudMode::Normal
                 : cloudPower < cloudPowerThunderThreshold ? CloudMode::Rain
                                                           : CloudMode::Thunder);
  }
  void SetCloudMode(CloudMode mode) {
    // UpdateCloud calls this each frame; without the return, the rain sound would keep starting
    // over.
    if (mode == currentCloudMode) return;
    const bool wasThunder = currentCloudMode == CloudMode::Thunder;
    currentCloudMode = mode;
    const bool rains = mode != CloudMode::Normal;
    cloudPS->startColor = mode == CloudMode::Normal ? normalCloudColor
                          : mode == CloudMode::Rain ? rainCloudColor
                                                    : thunderCloudColor;
    rainPS->emits = rains;
    if (!rains) {
      // Filled up again, so that new rain takes a whole interval to its first hit.
      damageTimer = damageInterval;
      rainSound->Stop();
    } else if (!wasThunder) {
      rainSound->Play();
    }
  }
  void Thunder() {
    thunderTimer = Random::Range(thunderCooldownMin, thunderCooldownMax);
    thunderPS->Emit(Random::Range(1, 4));
    // Waits for the next hit of the rain. Several thunders before that hit still make one shock.
    doThunderDamage = true;
    thunderSound->Play();
  }

 private:
  void FollowBoss() {
    if (!boss) boss = BossController::instance()->GetClosestBoss(object->Position());
    if (!boss) return;
    const float way = boss->head->object->Position().x - object->Position().x;
    const float step = cloudXMoveSpeed * Clock::FrameTime();
    // Moves at a steady speed and stands still only at exactly his x. Below that it may sway by a
    // step, 0.013 units at 0.02 seconds a frame.
    object->MoveAlongOwnAxes({way > 0 ? step : way < 0 ? -step : 0, 0, 0});
  }
  void RainOn(Ref<BodyPart> part) {
    // Leaves before the timer is refilled, so a part without a boss does not use up the hit.
    if (!part || !part->bossScript) return;
    damageTimer = damageInterval;
    const float harm = damage[weaponLevel], coins = coinsPerHit[weaponLevel];
    part->bossScript->AttackBoss(harm, coins, woundID, weaponID, part, BossActionStateID::Ouch);
    // Reads and clears the flag in one go, so one thunder gives one shock. With harm 10, that hit
    // does 10 and then 5 more as a burn.
    if (!std::exchange(doThunderDamage, false)) return;
    part->bossScript->AttackBoss(harm / 2, coins / 2, WoundID::Burn, weaponID, part,
                                 BossActionStateID::Electrocute);
  }
  static bool IsPoweredBulb(const Collider& thing) {
    const auto bulb = thing.object->Get<LightbulbWeaponScript>();
    return bulb && bulb->isPoweredUp;
  }
  void ShowRainbow() {
    // Below 0 the count is off, so OnTriggerStay does not come here again for the same bulb.
    lightBulbTimer = -1;
    const Vec3 place = rainbowPS->object->Position();
    // Centred on the stage's x 0, wherever the cloud is; height and depth stay.
    rainbowPS->object->SetPosition({0, place.y, place.z});
    rainbowPS->object->SetActive(true);
    ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objLightbulbRainbow, 1);
  }

  Ref<BoxCollider> cloudCollider;   // that a finger taps
  Ref<BoxCollider> damageCollider;  // that it rains in
  Vec3 cloudColliderSizeDiff{0};    // by so much it is larger than the cloud
  Ref<BossScript> boss;
  CloudMode currentCloudMode = CloudMode::Normal;
  float cloudPower = 0;  // 0 to 1
  float lastTouchTimer = 0, thunderTimer = 0, destroyTimer = 0, damageTimer = 0;
  float lightBulbTimer = -1;     // below 0: no glowing bulb is in the cloud
  bool doThunderDamage = false;  // the next hit comes with a shock
};
REGISTER_COMPONENT(CloudWeaponScript);
