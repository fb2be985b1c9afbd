/*
 * Runs an insect that flies at the boss, fastens itself to the part it touches and drains him
 * until it explodes. In flight, OnFrame turns it the way it moves and beats its wings; both stop
 * once hasAttached is set. AttackBoss is the turning point: it attaches, ends the buzzing and
 * starts the routine that sends the damage and swells the body. That routine finishes in Burst,
 * which destroys the weapon. The colour picked in InitWeapon is shared by the particles, the body
 * and the burst.
 */
#include "boss/BloodObject.h"
#include "boss/BodyPart.h"
#include "core/AudioController.h"
#include "core/AudioRepeatScript.h"
#include "core/AutoDestroyObject.h"
#include "core/GameModel.h"
#include "stages/framework/StageController.h"
#include "weapons/framework/HomingWeapon.h"

// Lands on the boss, drinks until it is as round and red as can be, and bursts.
class MosquitoWeaponScript : public HomingWeaponScript {
 public:
  Ref<Sprite> bodySprite;
  Ref<SceneObject> leftWing, rightWing;
  Ref<SceneObject> eyes;  // shut
  Ref<AudioRepeatScript> buzzingSound;
  Ref<ParticleSystem> bloodSuckingPS, bloodSuckingPSFlipped;
  std::shared_ptr<SoundClip> bloodSuckingSound;
  Ref<SceneObject> explosionPS;
  std::shared_ptr<SoundClip> explosionSound;
  float attackTime = 5;
  float attackInterval = 0.5f;
  std::vector<BloodColorPair> allBloodColors;
  TEMPLATE_FIELDS(HomingWeaponScript, bodySprite, leftWing, rightWing, eyes, buzzingSound, bloodSuckingPS,
                  bloodSuckingPSFlipped, bloodSuckingSound, explosionPS, explosionSound, attackTime,
                  attackInterval, allBloodColors)

  void InitWeapon(int level) override {
    HomingWeaponScript::InitWeapon(level);
    // Laid on its side, its local y runs along the screen's x. That is why UpdateRotation mirrors
    // y to face left or right.
    object->SetRotation(Roll(90));
    buzzingSound->StartLoop();
    ChooseBloodColor();
    StartRoutine("BlinkEyes", BlinkEyes());
  }
  void OnFrame() override {
    HomingWeaponScript::OnFrame();
    if (hasAttached) return;
    UpdateRotation();
    UpdateWings();
  }
  // It only lands; what hurts is the drinking.
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3&) override {
    AttachToObject(bodyPart->object);
    buzzingSound->StopLoop();
    ResetDestroyTimer();
    StartRoutine("AttackAnimation", AttackAnimation(bodyPart));
    return true;
  }
  void AttachToObject(Ref<SceneObject> parentGO) override {
    // The first part it touches keeps it; later calls change nothing.
    if (hasAttached || !parentGO) return;
    HomingWeaponScript::AttachToObject(parentGO);
    const Vec3 place = object->Position();
    if (Ref<Collider> skin = parentGO->Get<Collider>()) {
      // The nearest point is sought at the part's own depth, and then the mosquito's depth is
      // restored, so it sits on the outline without moving in front or behind. Without a collider
      // it stays where it touched.
      const Vec3 sting = skin->NearestPoint(AtDepth(place, parentGO->Position().z));
      object->SetPosition(AtDepth(sting, place.z));
    }
    // Has to follow the move, as the direction is taken from the new place to the middle of the
    // part.
    object->SetRotation(PlaneTurn(parentGO->Position() - object->Position()) * Roll(-90));
  }

 private:
  static constexpr Vec3 SWOLLEN{1.15f, 1.75f, 1};
  static constexpr float TURN_COOLDOWN = 0.3f;
  static constexpr float WING_FLAP_DURATION = 0.05f;
  static constexpr float WING_TURN = -60;

  void ChooseBloodColor() {
    const std::optional<Color> chosen = ColorOfChosenBlood(allBloodColors);
    // Without a chosen colour, bloodColor stays red and the particles keep the colours they were
    // made with.
    if (!chosen) return;
    bloodColor = *chosen;
    if (GameModel::instance()->optionBloodID == BloodID::Rainbow) {
      bloodColor = Color(Random::Range(0.0f, 1.0f), Random::Range(0.0f, 1.0f), Random::Range(0.0f, 1.0f));
    }
    for (const auto& flow : object->GetAllBelow<ParticleSystem>(true)) flow->startColor = bloodColor;
  }

  // Looks where it flies.
  void UpdateRotation() {
    const Vec3 scale = object->LocalScale();
    // Flying right goes with a negative y scale and left with a positive one, so it flips only
    // when the two signs agree. The cooldown keeps it from flickering when the sideways speed
    // hovers about zero.
    if (Clock::Time() < nextRotateTime || (thisRigidbody->velocity.x > 0) != (scale.y > 0)) return;
    object->SetLocalScale({scale.x, -scale.y, scale.z});
    nextRotateTime = Clock::Time() + TURN_COOLDOWN;
  }
  void UpdateWings() {
    if (Clock::Time() - wingFlapTime >= WING_FLAP_DURATION) {
      wingFlapTime = Clock::Time();
      wingsGoUp = !wingsGoUp;
    }
    const float stroke = Progress(Clock::Time() - wingFlapTime, WING_FLAP_DURATION);
    // One stroke goes from 0 to -60 degrees and the next comes back from there, so the wings don't
    // jump when the direction changes. A full beat takes 0.1 seconds.
    const Quat turn = Roll(WING_TURN * (wingsGoUp ? 1 - stroke : stroke));
    leftWing->SetLocalRotation(turn);
    rightWing->SetLocalRotation(turn);
  }
  Routine BlinkEyes() {
    eyes->SetActive(false);
    // A random first wait keeps mosquitoes that arrive together from blinking in step.
    co_await Seconds(Random::Range(0.2f, 3.0f));
    while (true) {
      eyes->SetActive(true);
      co_await Seconds(0.2f);
      eyes->SetActive(false);
      co_await Seconds(Random::Range(0.2f, 5.0f));
    }
  }

  // Chooses the stream that suits the mirroring. The scale no longer flips after landing, so Play
  // and Stop reach the same one.
  Ref<ParticleSystem> BloodFlow() const {
    return object->LocalScale().y >= 0 ? bloodSuckingPS : bloodSuckingPSFlipped;
  }
  Routine AttackAnimation(Ref<BodyPart> bodyPart) {
    const float start = Clock::Time();
    float nextBite = start;
    BloodFlow()->Play();
    while (Clock::Time() < start + attackTime) {
      if (Clock::Time() >= nextBite) {
        SendBossDamage(bodyPart, 1, 1, BossActionStateID::Ouch);
        TryToPlayAttackSound(bloodSuckingSound);
        // Added to the planned time, not the current one, so slow frames don't delay later bites.
        // With 5 seconds and an interval of 0.5 there are ten, at 0, 0.5 and so on up to 4.5.
        nextBite += attackInterval;
      }
      // Goes from 0 to 1 over attackTime. Halfway, the body is scaled to 1.075 by 1.375 and its
      // tint is midway to the blood colour.
      const float full = Progress(Clock::Time() - start, attackTime);
      bodySprite->object->SetLocalScale(Lerp(Vec3(1), SWOLLEN, full));
      bodySprite->color = Lerp(Color(), bloodColor, full);
      co_await NextFrame();
    }
    BloodFlow()->Stop();
    Burst();
  }
  void Burst() {
    DoExplosion();
    if (Ref<SceneObject> burst = StageController::instance()->CreateManagedPS(
            explosionPS, bodySprite->object->Position(), Roll(0))) {
      if (Ref<ParticleSystem> drops = burst->Get<ParticleSystem>()) {
        // Set before Play, so that the first drops already have the colour.
        drops->startColor = bloodColor;
        drops->Play();
      }
      // The splash outlives the mosquito, so it gets a timer of its own.
      burst->Add<AutoDestroyObject>()->destroyTime = 2;
    }
    AudioController::instance()->PlaySound(explosionSound, nullptr, 1);
    DestroyWeapon();
  }
  // However many of them drink, one sound at a time is enough.
  static void TryToPlayAttackSound(std::shared_ptr<SoundClip> soundClip) {
    // Shared by all mosquitoes. A new sound starts only when the reference no longer holds a
    // living source.
    static Ref<SoundSource> attackSoundAS;
    if (!attackSoundAS) attackSoundAS = AudioController::instance()->PlaySound(soundClip, nullptr, 1);
  }

  Color bloodColor{1, 0, 0};
  float nextRotateTime = 0;
  float wingFlapTime = 0;
  bool wingsGoUp = false;
};
REGISTER_COMPONENT(MosquitoWeaponScript);
