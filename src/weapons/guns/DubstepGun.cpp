// The dubstep gun fires to its own music: a shot on each step of a rhythm, as long as the finger is down.
#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "core/AudioController.h"
#include "core/LWFSprite.h"
#include "core/MainCameraScript.h"
#include "core/VNConst.h"
#include "weapons/creatures_specials/ExplodingWhaleWeaponScript.h"
#include "weapons/framework/GunWeaponManager.h"
#include "weapons/framework/GunWeaponScript.h"

class DubstepGunWeaponManagerScript : public GunWeaponManager {
 public:
  float songBPM = 100;
  std::shared_ptr<SoundClip> dubIntros, dubSongs;
  float startWubDelay = 0;  // from the start of the intro to that of the song
  // Beats from one shot to the next. A round ends before the last value, which is not used.
  std::vector<float> timing{1, 1, 0.5f, 0.5f, 0.5f, 0.5f, 1, 1, 1, 1, 1};
  Ref<LWFSprite> dubGunLWF;
  TEMPLATE_FIELDS(GunWeaponManager, songBPM, dubIntros, dubSongs, startWubDelay, timing, dubGunLWF)

  void OnFirstFrame() override {
    if (dubGunLWF) {
      dubGunLWF->animationCompleteDelegate.Subscribe(
          this, &DubstepGunWeaponManagerScript::AnimationCompleteDelegate);
    }
  }
  void TouchAction(Ref<TouchableObject>, int, TouchType touchType, const Vec3& position) override {
    lastEndPos = position;
    switch (touchType) {
      case TouchType::Began:
        whaleScript = World::FindFirst<ExplodingWhaleWeaponScript>();
        ShowGun(position);
        RestartRoutine("WubWub", WubWub());
        Play("Start");
        break;
      case TouchType::Moved:
        RotateLauncher(AimFrom(position));
        break;
      case TouchType::Ended:
        StopMusic();
        HideGun();
        break;
    }
  }
  void OnFrame() override {
    GunWeaponManager::OnFrame();
    if (currentAudio) currentAudio->pitch = Clock::FrameTime() / Clock::FRAME;  // slow motion slows it, too
  }
  // The beat is taken from the music itself, so that the shots stay with it.
  void OnPhysicsStep() override {
    if (!isLooping || !currentAudio) return;
    const float time = currentAudio->Time();
    const bool hasRestarted = time < lastTime;
    beats += (hasRestarted ? time : time - lastTime) * songBPM / 60;
    lastTime = time;
    CheckBeatTime();
  }
  void OnDestroy() override {
    StopMusic();
    GunWeaponManager::OnDestroy();
  }

 private:
  void AnimationCompleteDelegate(std::string) {
    dubGunLWF->PlayAnimation("Idle", LWFAnimationClipType::Loop, 0);
  }
  void Play(const std::string& animation) {
    if (dubGunLWF) dubGunLWF->PlayAnimation(animation, LWFAnimationClipType::PlayOnce, 0);
  }
  void CheckBeatTime() {
    if (beats < nextShot) return;
    nextShot += timing.at(timingCount++ % (timing.size() - 1));
    FireGun(Normalized(AimFrom(lastEndPos)), false);
    Play("Shot");
    MainCameraScript::instance()->shakeCamera(0.2f, 0.03f);
    if (whaleScript) whaleScript->InflateForObjective();
  }
  Routine WubWub() {
    currentAudio = AudioController::instance()->PlaySound(dubIntros, 1);
    co_await Seconds(startWubDelay);
    isLooping = true;
    lastTime = beats = nextShot = 0;
    timingCount = 0;
    constexpr float OVERLAP = 0.07f;  // of the song with itself, so that no gap is heard
    while (true) {
      currentAudio = AudioController::instance()->PlaySound(dubSongs, 1);
      co_await Seconds(dubSongs->Length() - OVERLAP);
    }
  }
  void StopMusic() {
    StopRoutine("WubWub");
    isLooping = false;
    if (currentAudio) currentAudio->Stop();
    currentAudio = nullptr;
  }

  bool isLooping = false;  // the song is on, after its intro
  Ref<SoundSource> currentAudio;
  float lastTime = 0;             // of the music, in seconds
  float beats = 0, nextShot = 0;  // since the song began
  size_t timingCount = 0;
  Vec3 lastEndPos{0};  // of the finger
  Ref<ExplodingWhaleWeaponScript> whaleScript;
};
REGISTER_COMPONENT(DubstepGunWeaponManagerScript);

// Off the walls it often finds its way to the boss's head.
class DubstepGunWeaponScript : public GunWeaponScript {
 public:
  void OnContactStart(const Contact& contact) override {
    GunWeaponScript::OnContactStart(contact);
    if (isDestroyed || contact.OtherObject()->tag != VNConst::TAG_WALL || !Random::Chance(0.4)) return;
    if (const Ref<BossScript> boss = BossController::instance()->GetLocalBoss()) {
      StartRoutine("ChangeVelocity",
                   ChangeVelocity(Normalized(boss->head->object->Position() - object->Position())));
    }
  }

 private:
  Routine ChangeVelocity(Vec3 aimVector) {
    constexpr float SPEED = 20;
    co_await NextPhysicsStep();  // after the bounce
    object->Get<Rigidbody>()->velocity = Flat(aimVector) * SPEED;
  }
};
REGISTER_COMPONENT(DubstepGunWeaponScript);
