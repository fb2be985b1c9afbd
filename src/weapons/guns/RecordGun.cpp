// The record gun throws the records it plays. A new one slides onto the turntable, and the music goes on.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossEnums.h"
#include "core/AudioController.h"
#include "core/VNConst.h"
#include "stages/framework/StageController.h"
#include "stages/framework/WallScript.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponScript.h"

// A record is kinematic while it waits on the gun, and then neither the minimum speed nor the
// triggers touch it. Once thrown it bounces by hand-made changes of velocity, counts each bounce,
// and ends either at totalBounces or by drilling into the head, which makes it kinematic again.
class RecordGunWeaponScript : public WeaponScript {
 public:
  float rotationTime = 0.25f;  // of a turn
  float minVel = 5;
  int totalBounces = 10;
  Ref<SceneObject> bouncePS;
  float hitCoolDownTime = 1;
  float bossHitForce = 100;
  PerLevel<float> drillChance{0.1f, 0.25f};
  int drillCount = 2;
  float bossHeadRadius = 0.32f;
  PerLevel<Ref<SceneObject>> drillPSPrefab;
  std::vector<std::shared_ptr<SoundClip>> drillSound;
  float drillTime = 0.5f, timeBetweenDrills = 0.5f;
  TEMPLATE_FIELDS(WeaponScript, rotationTime, minVel, totalBounces, bouncePS, hitCoolDownTime, bossHitForce,
                  drillChance, drillCount, bossHeadRadius, drillPSPrefab, drillSound, drillTime,
                  timeBetweenDrills)

  void StartRotating() { isRotating = true; }

  void OnFrame() override {
    WeaponScript::OnFrame();
    // At 0.25 seconds a turn this is 1440 degrees a second.
    if (isRotating) object->Turn({0, 0, 360 * Clock::FrameTime() / rotationTime});
    const Ref<Rigidbody> body = object->Get<Rigidbody>();
    if (!body->isKinematic) body->velocity = AtLeast(body->velocity, minVel);
  }
  void OnTriggerEnter(Collider& other) override {
    if (drilling || isDestroyed || object->Get<Rigidbody>()->isKinematic) return;
    StageController::instance()->CreateManagedPS(bouncePS, object->Position(), Roll(0));
    const Ref<BodyPart> part = other.object->Get<BodyPart>();
    // Drilling needs five bounces and some luck. If the draw fails, the head is hit like any other
    // part. With the defaults a drilling record has 5 to 9 bounces behind it, as the tenth
    // destroys it.
    if (part && part->bodyPartType == BodyPartType::Head && bounces >= BOUNCES_BEFORE_DRILLING &&
        Random::Chance(drillChance[weaponLevel])) {
      StartDrilling(part);
    } else if (part && !hasCollided) {
      HitBoss(part);
    } else if (const auto wall = other.object->Get<WallScript>()) {
      BounceOffWall(wall->wallId);
    }
    if (bounces >= totalBounces) DestroyWeapon();
  }
  void DestroyWeapon() override {
    // It may still hang on the head or the gun, so it is taken off before the base destroys it.
    if (!isDestroyed) object->SetParent(nullptr);
    WeaponScript::DestroyWeapon();
  }

 private:
  static constexpr int BOUNCES_BEFORE_DRILLING = 5;

  // Triggers get no push from the physics, so the bounce is made here: at a side wall (-6, 2)
  // becomes (6, 2), and at any other wall the y part turns round instead.
  void BounceOffWall(WallID wall) {
    Vec3& velocity = object->Get<Rigidbody>()->velocity;
    (wall == WallID::Left || wall == WallID::Right ? velocity.x : velocity.y) *= -1;
    PlaySounds(collideWallSounds);
    ++bounces;
  }
  // The boss is pushed along the line of flight, so the force has to be given before the velocity
  // is turned round. hasCollided then keeps the record from hitting him again until
  // hitCoolDownTime is over, for instance when it passes through several of his parts.
  void HitBoss(const Ref<BodyPart>& part) {
    Vec3& velocity = object->Get<Rigidbody>()->velocity;
    PlaySounds(collideBossSounds);
    SendBossDamage(part, 1, 1, actionStateID);
    hasCollided = true;
    CallLater(CALL(HitCoolDown), hitCoolDownTime);
    part->AddForce(Normalized(velocity) * bossHitForce, ForceMode::Impulse);
    velocity = {-velocity.x, -velocity.y, velocity.z};
    ++bounces;
  }
  void HitCoolDown() { hasCollided = false; }

  // Puts the record on the rim of the head, on the side it came from. It must become a child of
  // the head before Drill starts, because Drill reads its local position.
  void StartDrilling(const Ref<BodyPart>& head) {
    const Vec3 middle = head->object->Position();
    const Vec3 surface = middle + Normalized(object->Position() - middle) * bossHeadRadius;
    object->SetPosition(surface);
    LieAt(VNConst::WEAPON_Z);
    object->SetParent(head->object);
    object->Get<Rigidbody>()->isKinematic = true;
    drilling = true;
    // Has to outlast Drill, which takes 0.5 + 2 * (0.5 + 0.5) = 2.5 seconds with the defaults and
    // destroys the record itself.
    ResetDestroyTimer(7);
    StartRoutine("Drill", Drill(head));
  }
  void Grind(const Ref<BodyPart>& head) {
    StageController::instance()->CreateManagedPS(drillPSPrefab[weaponLevel], object->Position(),
                                                 head->object->Rotation());
    PlaySounds(drillSound);
  }
  // With the defaults it grinds at 0, 0.5 and 1.5 seconds, hurts him at 1 and 2, and is gone at
  // 2.5. The way inwards takes drillTime * drillCount, here 1 second, and leaves out the pauses.
  Routine Drill(Ref<BodyPart> head) {
    const Vec3 place = object->LocalPosition();
    // The record moves in by (0.32 - 0.1) * 0.5 = 0.11, so one that starts 0.32 from the middle of
    // the head ends at 0.21. Its local z stays as it was.
    const float depth = glm::length(place) - (bossHeadRadius - 0.1f) * 0.5f;
    const Vec3 inside = Normalized(place) * depth;
    Tween::MoveTo(object, AtDepth(inside, place.z), {drillTime * static_cast<float>(drillCount)});
    Grind(head);
    co_await Seconds(drillTime);
    for (int i = 0; i < drillCount; ++i) {
      Grind(head);
      co_await Seconds(drillTime);
      SendBossDamage(head, 1, 1, actionStateID);
      co_await Seconds(timeBetweenDrills);
    }
    DestroyWeapon();
  }

  bool isRotating = false;
  bool hasCollided = false;  // with the boss, a moment ago
  bool drilling = false;
  int bounces = 0;
};
REGISTER_COMPONENT(RecordGunWeaponScript);

// Keeps two records: holderWeapon is the spare, shooterWeapon the one on the turntable. MoveWeapon
// makes a spare, slides it across and makes the next; FireRecord throws the one on the turntable
// and starts MoveWeapon again. While isMovingRecord is set nothing can be thrown. Both records are
// children of the gun, so they follow it.
class RecordGunWeaponManager : public WeaponManager {
 public:
  RecordGunWeaponManager() { showsAtFinger = true; }

  PerLevel<float> coolDownAutoFireMax{0, 0};  // the pause is drawn from coolDownAutoFire to this
  Ref<SceneObject> recordNeedle;
  Ref<SceneObject> discSpotHolder, discSpotShooter;  // of the spare record and of the one that plays
  std::shared_ptr<SoundClip> recordMusic;
  float touchDistanceOffset = 1;
  float fadeTimeMultiplier = 0.5f;  // of the volume, a second
  TEMPLATE_FIELDS(WeaponManager, coolDownAutoFireMax, recordNeedle, discSpotHolder, discSpotShooter,
                  recordMusic, touchDistanceOffset, fadeTimeMultiplier)

  virtual Ref<WeaponScript> FireRecord(const Vec3& aimVector, bool isAutoFire);
  virtual void RotateLauncher(const Vec3& direction) { object->SetRotation(PlaneTurn(direction)); }

  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override;
  void OnFrame() override;
  void OnDestroy() override;

 private:
  enum class Fade { None, In, Out };

  void ShowGun(const Vec3& finger);
  void TryToFire(const Vec3& finger, bool isAutoFire);
  // Drawn anew for each shot, single shots included.
  float GetCoolDownTime() const {
    return Random::Range(coolDownAutoFire[weaponLevel], coolDownAutoFireMax[weaponLevel]);
  }
  void SetNeedle(bool isOnRecord) { recordNeedle->SetLocalAngles({0, 0, isOnRecord ? 45.0f : 90.0f}); }
  void CreateHolderWeapon();
  Routine MoveWeapon();
  void PlayMusic();
  void PauseMusic() {
    if (recordMusicSource) recordMusicSource->Pause();
  }
  void FadeInMusic();

  Ref<RecordGunWeaponScript> holderWeapon, shooterWeapon;
  bool isMovingRecord = false;
  Vec3 recoilOrigin{0};
  Ref<SoundSource> recordMusicSource;
  Fade fade = Fade::None;
};
REGISTER_COMPONENT(RecordGunWeaponManager);

void RecordGunWeaponManager::TouchAction(Ref<TouchableObject>, int, TouchType touchType,
                                         const Vec3& position) {
  switch (touchType) {
    case TouchType::Began:
      StartRoutine("MoveWeapon", MoveWeapon());
      ShowGun(position);
      if (shooterWeapon && !isMovingRecord) FadeInMusic();
      break;
    case TouchType::Moved:
      // recoilOrigin is where the gun appeared, so it stays there and turns to point away from the
      // finger.
      RotateLauncher({recoilOrigin.x - position.x, recoilOrigin.y - position.y, 0});
      if (canAutoFire && autoFireTimer <= 0) TryToFire(position, true);
      break;
    case TouchType::Ended:
      fade = Fade::Out;
      // Must come before the gun leaves the screen, since both the aim and the start of the record
      // are taken from where the gun is.
      if (canSingleFire) TryToFire(position, false);
      object->SetPosition(VNConst::POS_OFF_SCREEN);
      break;
  }
}

// Sets the gun touchDistanceOffset away from the finger, towards the closest boss: with the finger
// at (0, 0) and his head at (3, 4) the direction is (0.6, 0.8). Without a boss it appears right at
// the finger.
void RecordGunWeaponManager::ShowGun(const Vec3& finger) {
  Vec3 direction(0);
  if (const Ref<BossScript> boss = BossController::instance()->GetClosestBoss(finger)) {
    direction = Normalized(Flat(boss->head->object->Position() - finger));
  }
  object->SetPosition(AtDepth(finger, VNConst::WEAPON_Z) + direction * touchDistanceOffset);
  RotateLauncher(direction);
  autoFireTimer = coolDownInitialAutoFire;
  recoilOrigin = object->Position();
}

void RecordGunWeaponManager::TryToFire(const Vec3& finger, bool isAutoFire) {
  if (coolDownTimer > 0) return;
  // The pause begins even if no record was ready and FireRecord returned null.
  coolDownTimer = GetCoolDownTime();
  FireRecord(Normalized(Flat(object->Position() - finger)), isAutoFire);
}

Ref<WeaponScript> RecordGunWeaponManager::FireRecord(const Vec3& aimVector, bool) {
  Ref<RecordGunWeaponScript> thrown;
  if (shooterWeapon && !isMovingRecord) {
    // Emptying the slot lets MoveWeapon below bring in the next record.
    thrown = std::exchange(shooterWeapon, nullptr);
    thrown->object->SetParent(nullptr);
    thrown->object->SetPosition(AtDepth(discSpotShooter->Position(), VNConst::WEAPON_Z));
    const Ref<Rigidbody> body = thrown->object->Get<Rigidbody>();
    // A kinematic body takes no force, so this has to come before AddForce. The destroy timer,
    // stopped while the record waited, starts here too.
    body->isKinematic = false;
    thrown->ResetDestroyTimer();
    body->AddForce(aimVector * (minimumLaunchForce * launchForceMultiplier), ForceMode::VelocityChange);
    SetNeedle(false);
    PauseMusic();
  }
  StartRoutine("MoveWeapon", MoveWeapon());
  return thrown;
}

void RecordGunWeaponManager::CreateHolderWeapon() {
  if (holderWeapon) return;
  holderWeapon = CreateWeapon(discSpotHolder->Position(), object->Rotation()).As<RecordGunWeaponScript>();
  if (!holderWeapon) return;
  holderWeapon->object->Get<Rigidbody>()->isKinematic = true;
  holderWeapon->StopDestroyTimer();  // it may wait for long
  holderWeapon->object->SetParent(object);
  holderWeapon->object->SetPosition(discSpotHolder->Position());
}

// Does nothing while a record is sliding. If the turntable is taken it only sees to it that there
// is a spare.
Routine RecordGunWeaponManager::MoveWeapon() {
  constexpr float SLIDE_TIME = 0.2f;
  if (isMovingRecord) co_return;
  CreateHolderWeapon();
  if (!holderWeapon || shooterWeapon) co_return;
  shooterWeapon = std::exchange(holderWeapon, nullptr);
  shooterWeapon->object->SetPosition(discSpotHolder->Position() - Vec3(0, 0, 0.01f));
  // The target is in the gun's own space, so the slide stays right while the gun is moved or
  // turned.
  Tween::MoveTo(shooterWeapon->object, object->PointToLocal(discSpotShooter->Position()), {SLIDE_TIME});
  CreateHolderWeapon();
  isMovingRecord = true;
  co_await Seconds(SLIDE_TIME);
  isMovingRecord = false;
  // The record may have gone during the slide.
  if (!shooterWeapon) co_return;
  shooterWeapon->StartRotating();
  SetNeedle(true);
  PlayMusic();
}

// The source is made once and kept. Later calls only start it again after a pause.
void RecordGunWeaponManager::PlayMusic() {
  if (!recordMusicSource) {
    recordMusicSource = AudioController::instance()->PlaySound(recordMusic, 1);
    recordMusicSource->loop = true;
  } else if (!recordMusicSource->IsPlaying()) {
    recordMusicSource->Play();
  }
}

void RecordGunWeaponManager::FadeInMusic() {
  PlayMusic();
  fade = Fade::In;
}

void RecordGunWeaponManager::OnFrame() {
  WeaponManager::OnFrame();
  if (fade == Fade::None || !recordMusicSource) return;
  const float step = fadeTimeMultiplier * Clock::FrameTime();
  float& volume = recordMusicSource->volume;
  // Clamping gives exactly 0 or 1 at the ends, which the comparisons below rely on. At 0.5 a
  // second a full fade takes 2 seconds.
  volume = std::clamp(volume + (fade == Fade::In ? step : -step), 0.0f, 1.0f);
  if (volume == 0) PauseMusic();
  if (volume == 0 || volume == 1) fade = Fade::None;
}

void RecordGunWeaponManager::OnDestroy() {
  WeaponManager::OnDestroy();
  // The music loops, so it would not end by itself.
  if (recordMusicSource) recordMusicSource->Stop();
}
