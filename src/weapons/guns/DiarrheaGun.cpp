// A toilet as a gun. Some of what it fires is not to be seen, and leaves puddles on the floor.
#include "boss/BodyPartKinds.h"
#include "boss/BossScript.h"
#include "core/AudioController.h"
#include "core/VNConst.h"
#include "progression/ObjectiveController.h"
#include "stages/framework/WallScript.h"
#include "weapons/framework/GunWeaponManager.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponScript.h"
#include "weapons/melee_thrown_explosive/PokerCardWeaponScript.h"

// A touch starts a routine that shakes the toilet, flushes it and opens the lid, while the
// cool-down holds back the shots. Lifting the finger ends all of it through Calm.
class DiarrheaGunWeaponManager : public GunWeaponManager {
 public:
  Ref<SceneObject> lid;
  Ref<ParticleSystem> diarrheaPs, cardPS;
  Ref<SceneObject> rotContainer;  // what shakes
  float minTimePoop = 1, maxTimePoop = 2;
  TEMPLATE_FIELDS(GunWeaponManager, lid, diarrheaPs, cardPS, rotContainer, minTimePoop, maxTimePoop)

  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position) override {
    constexpr float UNTIL_IT_FLUSHES = 1;
    if (touchType == TouchType::Began) {
      // Set before the base class sees the touch, which could otherwise fire at once. With the
      // default times it comes to 2 to 3 seconds, longer than the 0.3 + 0.65 = 0.95 seconds until
      // the flush.
      coolDownTimer = Pause() + UNTIL_IT_FLUSHES;
      lid->SetLocalAngles(Vec3(0));
      // A new touch starts the sequence from the beginning.
      RestartRoutine("ChargeDaPooPoo", ChargeDaPooPoo());
    }
    GunWeaponManager::TouchAction(touchedObject, touchIndex, touchType, position);
    if (touchType == TouchType::Ended) Calm();
  }
  Ref<WeaponScript> FireGun(const Vec3& aimVector, bool isAutoFire) override {
    coolDownTimer = Pause();
    // In half of the cases an additional shot goes out unseen. The visible one below follows in
    // any case and is the one returned.
    if (Random::Chance(0.5)) {
      if (const auto unseen = GunWeaponManager::FireGun(aimVector, isAutoFire)) {
        // More than looks: the script of the shot tests visibility to decide between an ordinary
        // hit and a puddle.
        unseen->object->Child("WeaponSprite")->Get<Sprite>()->visible = false;
      }
    }
    return GunWeaponManager::FireGun(aimVector, isAutoFire);
  }
  void OnDestroy() override {
    // The sound loops and would not end by itself.
    if (splatterAudio) splatterAudio->Stop();
    GunWeaponManager::OnDestroy();
  }

 private:
  // Drawn anew at each call, so the shots come at uneven intervals.
  float Pause() const { return Random::Range(minTimePoop, maxTimePoop); }
  void Calm() {
    // FlapLid runs as a routine of its own and has to be stopped separately.
    StopRoutine("ChargeDaPooPoo");
    StopRoutine("FlapLid");
    // There is none yet if the finger is lifted before the first flush.
    if (splatterAudio) splatterAudio->Stop();
    lid->SetLocalAngles(Vec3(0));
    diarrheaPs->Stop();
    cardPS->Stop();
  }
  Routine ChargeDaPooPoo() {
    constexpr float SHAKE_TIME = 0.65f;
    constexpr int ROYAL_FLUSH = 10;  // cards
    const Ref<AudioController> audio = AudioController::instance();
    co_await Seconds(0.3f);
    // The shaking runs alongside the wait below, which is just as long.
    Tween::Shake(rotContainer, {0, 0, 3}, 15, {SHAKE_TIME});
    audio->PlaySound(SoundEnum::Shaking, 0.7f);
    co_await Seconds(SHAKE_TIME);
    audio->PlaySound(SoundEnum::ToiletFlush, 1);
    splatterAudio = audio->PlaySound(SoundEnum::SplatterLoop, 1);
    splatterAudio->loop = true;
    RestartRoutine("FlapLid", FlapLid());
    // Checked once per flush: with ten or more cards stuck to the boss, cards fly as well and the
    // objective moves on by one.
    if (PokerCardWeaponScript::numCardsAttachedToBoss >= ROYAL_FLUSH) {
      cardPS->Play();
      ObjectiveController::instance()->TryAndAddProgress(ObjectiveID::objRoyalFlush, 1);
    }
    diarrheaPs->Play();
  }
  Routine FlapLid() {
    // Starts the turn and returns a wait of the same length, so that each movement ends before the
    // next begins.
    const auto turnTo = [this](float angle, float time) {
      Tween::TurnTo(lid, {0, 0, angle}, {time});
      return Seconds(time);
    };
    co_await turnTo(90, 0.1f);
    // Swings between 75 and 90 degrees until Calm stops the routine.
    while (true) {
      co_await turnTo(75, 0.2f);
      co_await turnTo(90, 0.08f);
    }
  }

  Ref<SoundSource> splatterAudio;
};
REGISTER_COMPONENT(DiarrheaGunWeaponManager);

// A visible shot hits like others, while an unseen one turns contact with the floor into a puddle.
class DiarrheaGunWeaponScript : public WeaponScript {
 public:
  Ref<SceneObject> pooPuddlePrefab;
  Ref<Sprite> sprite;
  TEMPLATE_FIELDS(WeaponScript, pooPuddlePrefab, sprite)

  void OnContactStart(const Contact& contact) override {
    if (sprite->visible) return WeaponScript::OnContactStart(contact);
    const Ref<WallScript> wall = contact.OtherObject()->Get<WallScript>();
    // Other walls and objects without a WallScript are ignored by an unseen shot.
    if (isDestroyed || !wall || wall->wallId != WallID::Bottom) return;
    constexpr float DEPTH = 0.05f;
    // The puddle lies on top of the floor's bounds, straight below or above the shot's centre.
    WeaponController::instance()->RegisterWeapon(
        World::Copy(pooPuddlePrefab, {object->Position().x, contact.other->WorldBounds().max.y, DEPTH}));
  }
  bool AttackBoss(Ref<BodyPart> bodyPart, const Vec3& position) override {
    // One hit in ten on average also makes the boss vomit, before the usual damage is dealt with.
    if (bodyPart && bodyPart->bossScript && Random::Chance(0.1)) bodyPart->bossScript->Vomit(3);
    return WeaponScript::AttackBoss(bodyPart, position);
  }
};
REGISTER_COMPONENT(DiarrheaGunWeaponScript);

// Splashes when a body part enters it, may stick to feet, and removes itself after about 11
// seconds.
class DiarrheaGunPuddleScript : public Component {
 public:
  static constexpr float STAY_TIME = 10, MAX_FADE_TIME = 1;

  Ref<Sprite> puddleSprite;
  Ref<SceneObject> splatPS;
  Ref<SceneObject> attachObject;  // sticks to feet
  TEMPLATE_FIELDS(Component, puddleSprite, splatPS, attachObject)

  void OnFirstFrame() override {
    puddleSprite->SetSprite("DiarrheaPuddle" + std::to_string(Random::Range(1, 4)));
    StartRoutine("FadeOutPuddle", FadeOutPuddle());
  }
  void OnTriggerEnter(Collider& other) override {
    if (other.object->tag != VNConst::TAG_BODY_PART) return;
    const Vec3 place = object->Position();
    // The splash appears at the body part's x but at the height of the puddle.
    World::Copy(splatPS, {other.object->Position().x, place.y, place.z - 0.05f});
    const Ref<BodyPart> part = other.object->Get<BodyPart>();
    // Any body part splashes, but only a foot can carry something away, and that in half of the
    // cases.
    if (!part->IsFoot() || !Random::Chance(0.5)) return;
    // Up to 0.1 to each side, so that several pieces on one foot do not cover each other exactly.
    const Vec3 somewhere(Random::Range(-0.1f, 0.1f), Random::Range(-0.1f, 0.1f), -1);
    part->AttachGameObject(World::Copy(attachObject, part->object->Position() + somewhere));
  }

 private:
  Routine FadeOutPuddle() {
    co_await Seconds(STAY_TIME);
    for (float left = MAX_FADE_TIME; left > 0; left -= Clock::FrameTime()) {
      // Falls evenly with the time left: 0.5 seconds before the end the puddle is half
      // transparent.
      puddleSprite->color.a = left / MAX_FADE_TIME;
      co_await NextFrame();
    }
    World::Destroy(object);
  }
};
REGISTER_COMPONENT(DiarrheaGunPuddleScript);
