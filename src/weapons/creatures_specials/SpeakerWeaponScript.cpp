/*
 * Plays a tune while two boxes pump in and out, and hits the boss each time they reach full size.
 * ChooseMusicClip waits, starts a clip and sets playTime; OnFrame counts that down and calls Pump,
 * and afterwards Relax until the boxes are back at size 1, which starts the next choice. The scale
 * of speaker1 is read for both boxes, since both are set together.
 */
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AudioController.h"
#include "core/VNTool.h"
#include "weapons/framework/WeaponScript.h"

// Plays one tune after another, and every beat of its boxes hits the boss.
class SpeakerWeaponScript : public WeaponScript {
 public:
  Ref<SceneObject> speaker1, speaker2;  // the boxes
  float maxSpeakerScale = 1.2f;         // the beat
  float growRate = 1;                   // how they swell up to it, along a cubic curve
  float translation = 0;
  std::vector<std::shared_ptr<SoundClip>> musicClips;
  std::vector<float> musicClipLength;  // in seconds, one for each
  float musicGap = 1;
  float speakerRelaxTime = 1;
  std::vector<Ref<ParticleSystem>> speakerParticleSystems;  // each of them hits
  std::vector<Ref<Sprite>> EqSprites;
  std::vector<std::string> EqSpriteNames;
  std::vector<Ref<SceneObject>> lights;
  TEMPLATE_FIELDS(WeaponScript, speaker1, speaker2, maxSpeakerScale, growRate, translation, musicClips,
                  musicClipLength, musicGap, speakerRelaxTime, speakerParticleSystems, EqSprites,
                  EqSpriteNames, lights)

  void OnFirstFrame() override { StartRoutine("ChooseMusicClip", ChooseMusicClip()); }
  void OnFrame() override {
    if (playTime > 0) {
      playTime -= Clock::FrameTime();
      Pump();
    } else if (speaker1->LocalScale().x > 1) {
      Relax();
    }
  }
  void OnDestroy() override {
    if (playingClip) World::Remove(playingClip);
    WeaponScript::OnDestroy();
  }

 private:
  Routine ChooseMusicClip() {
    // The gap also comes before the first tune.
    co_await Seconds(musicGap);
    SwitchLights(true);
    // Chosen anew for each tune and kept until the next; Beat checks that he is still there.
    boss = BossController::instance()->GetClosestBoss(object->Position());
    speakerRelaxFraction = 0;
    const auto tune = Random::Index(musicClips);
    playingClip = AudioController::instance()->PlayWeaponSound(musicClips[tune], object->Position(), 1);
    // A list of lengths that is too short throws here instead of being read past its end.
    playTime = musicClipLength.at(tune);
  }

  void Pump() {
    // The time runs forwards while the boxes swell and backwards while they shrink, so they go
    // back along the same curve.
    growTime += growing ? Clock::FrameTime() : -Clock::FrameTime();
    // With a growRate of 1 and no translation, 1.2 is reached when the cube is 0.2, after about
    // 0.58 seconds.
    SetSpeakerScale(Vec3(1 + growRate * std::pow(growTime + translation, 3.0f)));
    if (growing && speaker1->LocalScale().x >= maxSpeakerScale) {
      Beat();
      // Turned round in the same call, so each swelling gives one beat.
      growing = false;
    } else if (!growing && growTime <= 0) {
      growing = true;
    }
  }
  void Beat() {
    for (const auto& bar : EqSprites) VNTool::ChangeSprite(bar, Random::Pick(EqSpriteNames));
    // Damage is dealt once for every particle system: two of them make two hits a beat.
    for (const auto& waves : speakerParticleSystems) {
      waves->Emit(1);
      if (boss) {
        boss->AttackBoss(damage[weaponLevel], coinsPerHit[weaponLevel], woundID, weaponID,
                         Ref<BodyPart>(boss->body), actionStateID);
      }
      DoExplosion();
    }
  }
  void Relax() {
    for (const auto& waves : speakerParticleSystems) {
      if (waves->IsPlaying()) waves->Clear();
    }
    SwitchLights(false);
    speakerRelaxFraction += Clock::FrameTime() / speakerRelaxTime;
    // Starts from the present scale, not from the one at the end of the tune, so the shrinking
    // speeds up as the fraction grows. From 1.2, a fraction of 0.5 gives 1.1.
    SetSpeakerScale(Slerp(speaker1->LocalScale(), Vec3(1), speakerRelaxFraction));
    if (speaker1->LocalScale().x > 1) return;
    speakerRelaxFraction = 0;
    object->SetLocalScale(Vec3(1));
    StartRoutine("ChooseMusicClip", ChooseMusicClip());
  }

  void SetSpeakerScale(const Vec3& scale) {
    speaker1->SetLocalScale(scale);
    speaker2->SetLocalScale(scale);
  }
  void SwitchLights(bool on) {
    for (const auto& bar : EqSprites) bar->object->SetActive(on);
    for (const auto& light : lights) light->SetActive(on);
  }

  float growTime = 0;
  bool growing = true;
  float playTime = 0;  // left of the tune
  float speakerRelaxFraction = 0;
  Ref<BossScript> boss;
  Ref<SoundSource> playingClip;
};
REGISTER_COMPONENT(SpeakerWeaponScript);
