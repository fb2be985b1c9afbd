// Plays every sound effect: named or handed over, from a place, an object or everywhere, through one of the
// groups.
#pragma once
#include "core/CoreEnums.h"
#include "core/SoundEnum.h"
#include "platform/Platform.h"

// Sounds from resources/Audio/AmbientSounds/. There are none yet.
enum class AmbientEnum {};
inline const EnumNames& NamesOf(AmbientEnum) {
  static const EnumNames names("");
  return names;
}

// What to play: a sound by name or a clip, or one of several by chance.
class SoundChoice {
 public:
  SoundChoice(SoundEnum sound);
  SoundChoice(std::vector<SoundEnum> oneOf);
  SoundChoice(std::initializer_list<SoundEnum> oneOf);
  SoundChoice(std::shared_ptr<SoundClip> clip);
  SoundChoice(std::vector<std::shared_ptr<SoundClip>> oneOf);

 private:
  friend class AudioController;
  std::vector<SoundEnum> sounds;
  std::vector<std::shared_ptr<SoundClip>> clips;
};

class AudioController : public Component {
 public:
  static Ref<AudioController> instance();

  // Each returns the new source, which its caller may loop, stop or destroy, or a silent one when there is
  // nothing to play. It is removed soon after its end. Without a parent or place, a sound comes from the
  // listener.
  Ref<SoundSource> PlaySound(const SoundChoice& iAudio, float iVolume);
  Ref<SoundSource> PlaySound(const SoundChoice& iAudio, Ref<SceneObject> iParent, float iVolume);
  Ref<SoundSource> PlaySound(const SoundChoice& iAudio, const Vec3& iPosition, float iVolume = 1);
  Ref<SoundSource> PlayBossSound(const SoundChoice& iAudio, float iVolume);
  Ref<SoundSource> PlayBossSound(const SoundChoice& iAudio, Ref<SceneObject> iParent, float iVolume);
  Ref<SoundSource> PlayBossSound(const SoundChoice& iAudio, const Vec3& iPosition, float iVolume = 1);
  Ref<SoundSource> PlayWeaponSound(const SoundChoice& iAudio, float iVolume);
  Ref<SoundSource> PlayWeaponSound(const SoundChoice& iAudio, Ref<SceneObject> iParent, float iVolume);
  Ref<SoundSource> PlayWeaponSound(const SoundChoice& iAudio, const Vec3& iPosition, float iVolume);
  Ref<SoundSource> PlayUISound(const SoundChoice& iAudio, float iVolume);

  // The two that all others rest on.
  Ref<SoundSource> PlaySound(std::shared_ptr<SoundClip> iAudioClip, Ref<SceneObject> iParent, float iVolume,
                             std::shared_ptr<SoundGroup> iGroup, bool is2DSound);
  Ref<SoundSource> PlaySound(std::shared_ptr<SoundClip> iAudioClip, const Vec3& iPosition, float iVolume,
                             std::shared_ptr<SoundGroup> iGroup, bool is2DSound);

  // None for a missing clip, which is not looked for again.
  std::shared_ptr<SoundClip> LoadSoundFromEnum(SoundEnum iAudioEnum);
  std::shared_ptr<SoundClip> LoadAmbientSoundFromEnum(AmbientEnum iAudioEnum);

  // All levels are reached within a second.
  void SetSoundsLevel(SoundLevel iLevel);       // all but the boss's voice
  void SetPlayerSoundLevel(SoundLevel iLevel);  // the boss's voice
  void SetOnlyUISoundOn(SoundLevel globalSoundLevel);
  void ResetUISound(SoundLevel globalSoundLevel, SoundLevel globalPlayerSoundLevel);

  Ref<SoundSource> PlayAmbientSound(AmbientEnum iAudioEnum, float iVolume = 1);
  Ref<SoundSource> PlayAmbientSound(std::shared_ptr<SoundClip> iAudioClip, float iVolume);

  // The clip's name and the id of the object it came from.
  static inline Event<std::string, int> endOfSoundClipDelegate;

  bool muteAmbientSounds = false;
  std::shared_ptr<SoundGroup> soundGroup, playersGroup, weaponsGroup, uiGroup, ambientGroup;

  void OnCreate() override;
  void OnFirstFrame() override;

 private:
  std::shared_ptr<SoundClip> Choose(const SoundChoice& choice);
  Ref<SoundSource> Start(Ref<SceneObject> carrier, std::shared_ptr<SoundClip> clip, float volume,
                         std::shared_ptr<SoundGroup> group, bool isFlat);
  Ref<SoundSource> Silence();
  float NextStray();
  bool IsEcho(const SoundClip& clip, const std::shared_ptr<SoundGroup>& group);
  static Routine CleanUp(Ref<SoundSource> source, Ref<SceneObject> carrier);

  Ref<SoundSource> emptyAS;
  float lastStray = 0;                              // from 0 to 1
  std::map<std::string, double> weaponSoundStarts;  // by the clip's name without the number of its take
  std::map<SoundEnum, std::shared_ptr<SoundClip>> preloadedSound;
  std::map<AmbientEnum, std::shared_ptr<SoundClip>> preloadedAmbientSound;
  std::vector<Ref<SoundSource>> currentAmbientSounds;
};
