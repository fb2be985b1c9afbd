/*
 * Starts the game's sounds and clears them away when they end. The short calls pick a clip from a
 * SoundChoice and a sound group, then go through one of two general PlaySound overloads, on an
 * object or at a place. These refuse what should not be heard and otherwise let Start build a
 * source, with a CleanUp routine that removes it later. Ambient sounds take a separate path: they
 * loop and are kept in a list. The volume settings act on whole groups, not on single sources.
 */
#include "core/AudioController.h"

#include "core/GameModel.h"

REGISTER_COMPONENT(AudioController);

namespace {

// CleanUp knows its own carriers by this name alone, so no other object that carries sounds may
// have it.
constexpr const char* TEMPORARY_CARRIER = "TempGO";  // made for one sound, and removed with it

Ref<AudioController> theController;

void Fade(const std::shared_ptr<SoundGroup>& group, SoundLevel level) {
  // At the start of the game nothing is heard yet that could change.
  const float time = Clock::Time() < 0.1 ? 0 : 1;
  // The level is handed over by its name, so renaming a SoundLevel changes what the group is asked
  // for.
  if (group) group->FadeTo(ToName(level), time);
}

}  // namespace

// Each constructor fills one of the two lists, sounds or clips, and leaves the other empty. Choose
// relies on that.
SoundChoice::SoundChoice(SoundEnum sound) : sounds{sound} {}
SoundChoice::SoundChoice(std::vector<SoundEnum> oneOf) : sounds(std::move(oneOf)) {}
SoundChoice::SoundChoice(std::initializer_list<SoundEnum> oneOf) : sounds(oneOf) {}
SoundChoice::SoundChoice(std::shared_ptr<SoundClip> clip) : clips{std::move(clip)} {}
SoundChoice::SoundChoice(std::vector<std::shared_ptr<SoundClip>> oneOf) : clips(std::move(oneOf)) {}

Ref<AudioController> AudioController::instance() {
  return theController;
}

void AudioController::OnCreate() {
  // Until this has run, instance() gives null.
  theController = this;
  object->Add<SoundListener>();  // a sound without a place is heard as near as can be
  soundGroup = SoundGroup::Load("Sounds");
  playersGroup = SoundGroup::Load("Players");
  weaponsGroup = SoundGroup::Load("Weapons");
  uiGroup = SoundGroup::Load("Interface");
  ambientGroup = SoundGroup::Load("Ambient");
}

void AudioController::OnFirstFrame() {
  Ref<GameModel> options = GameModel::instance();
  // Without the options the groups keep the levels they were loaded with.
  if (!options) return;
  SetPlayerSoundLevel(options->bossSoundLevel);
  SetSoundsLevel(options->mainSoundLevel);
}

std::shared_ptr<SoundClip> AudioController::LoadSoundFromEnum(SoundEnum iAudioEnum) {
  // One lookup both finds and reserves the entry. Whatever the load returns is kept, so a sound is
  // loaded at most once.
  auto [entry, isNew] = preloadedSound.try_emplace(iAudioEnum);
  if (isNew) entry->second = SoundClip::Load("Audio/Sounds/" + ToName(iAudioEnum));
  return entry->second;
}

std::shared_ptr<SoundClip> AudioController::LoadAmbientSoundFromEnum(AmbientEnum iAudioEnum) {
  auto [entry, isNew] = preloadedAmbientSound.try_emplace(iAudioEnum);
  if (isNew) entry->second = SoundClip::Load("Audio/AmbientSounds/" + ToName(iAudioEnum));
  return entry->second;
}

std::shared_ptr<SoundClip> AudioController::Choose(const SoundChoice& choice) {
  if (!choice.sounds.empty()) return LoadSoundFromEnum(Random::Pick(choice.sounds));
  // An empty choice gives null, which PlaySound answers with the silent source.
  return choice.clips.empty() ? nullptr : Random::Pick(choice.clips);
}

Ref<SoundSource> AudioController::PlaySound(std::shared_ptr<SoundClip> iAudioClip, Ref<SceneObject> iParent,
                                            float iVolume, std::shared_ptr<SoundGroup> iGroup,
                                            bool is2DSound) {
  // IsEcho stands last because it records the start of a sound, which must not happen for one
  // refused on other grounds. Without a parent the sound plays on the controller's own object.
  if (!iAudioClip || IsEnding() || IsEcho(*iAudioClip, iGroup)) return Silence();
  return Start(iParent ? iParent : object, iAudioClip, iVolume, iGroup, is2DSound);
}

Ref<SoundSource> AudioController::PlaySound(std::shared_ptr<SoundClip> iAudioClip, const Vec3& iPosition,
                                            float iVolume, std::shared_ptr<SoundGroup> iGroup,
                                            bool is2DSound) {
  if (!iAudioClip || IsEnding() || IsEcho(*iAudioClip, iGroup)) return Silence();
  // The carrier is created after the checks, so a refused sound leaves no empty object behind.
  Ref<SceneObject> carrier = World::Create(TEMPORARY_CARRIER);
  carrier->SetPosition(iPosition);
  return Start(carrier, iAudioClip, iVolume, iGroup, is2DSound);
}

// Ten pellets that hit in one frame are one loud hit, not ten on top of each other.
bool AudioController::IsEcho(const SoundClip& clip, const std::shared_ptr<SoundGroup>& group) {
  constexpr double SHORTEST_GAP = 0.04;
  if (group != weaponsGroup) return false;
  // Digits at the end are cut off, so variants such as Hit1 and Hit2 count as the same sound.
  std::string name = clip.Name();
  while (!name.empty() && std::isdigit(static_cast<unsigned char>(name.back()))) name.pop_back();
  const auto [start, isNew] = weaponSoundStarts.try_emplace(name, Clock::ExactTime());
  if (isNew) return false;
  // After a start at 2.00 a hit at 2.03 is dropped, and one at 2.05 plays and becomes the new
  // start. A dropped hit does not move the start, so steady fire is thinned out but not silenced.
  if (Clock::ExactTime() < start->second + SHORTEST_GAP) return true;
  start->second = Clock::ExactTime();
  return false;
}

// Half a tone up or down, and never twice the same in a row, as chance might have it.
float AudioController::NextStray() {
  constexpr float GOLDEN = 0.618f, WIDEST = 0.06f;
  // The step of 0.618 wraps at 1 and spreads the values evenly. From 0.5 it goes to 0.118 and then
  // 0.736, which give 0.954 and 1.028. Results stay between 0.94 and 1.06.
  lastStray = std::fmod(lastStray + GOLDEN, 1.0f);
  return 1 + WIDEST * (2 * lastStray - 1);
}

Ref<SoundSource> AudioController::Start(Ref<SceneObject> carrier, std::shared_ptr<SoundClip> clip,
                                        float volume, std::shared_ptr<SoundGroup> group, bool isFlat) {
  auto source = carrier->Add<SoundSource>();
  // Clip and group are moved into the source, so the lines below must read them from there and not
  // from the parameters.
  source->clip = std::move(clip);
  source->volume = volume;
  source->group = std::move(group);
  source->isFlat = isFlat;
  // Shots, hits and cries differ each time. What is longer may be music and keeps its tune.
  if (source->clip->Length() < 1 && (source->group == weaponsGroup || source->group == playersGroup))
    source->stray = NextStray();
  // Everything is set before the sound starts, the stray included.
  source->Play();
  StartRoutine("CleanUp", CleanUp(source, carrier));
  return source;
}

Routine AudioController::CleanUp(Ref<SoundSource> source, Ref<SceneObject> carrier) {
  // The source was started just before, so the first look at it waits a frame.
  co_await NextFrame();
  // A paused source with time left stays.
  while (source && (source->IsPlaying() || source->Time() > 0)) co_await Seconds(0.05f);
  // The source may have been destroyed by someone else during the wait; then there is nothing to
  // remove, and the delegate is not called.
  if (source) {
    // Name and ID are read first, as the source is already removed when the delegate receives
    // them.
    const std::string name = source->clip ? source->clip->Name() : "";
    const int id = source->object->Id();
    World::Remove(source);
    endOfSoundClipDelegate(name, id);
  }
  // This is checked apart from the source, since a carrier can outlive it. A parent given by the
  // caller loses only the source and stays.
  if (carrier && carrier->Name() == TEMPORARY_CARRIER) World::Destroy(carrier);
}

// Callers stop, loop and destroy the silent source like any other, some with its object.
Ref<SoundSource> AudioController::Silence() {
  // One source without a clip serves all refused sounds. It is made anew if a caller has destroyed
  // it.
  if (!emptyAS || emptyAS->IsEnding()) emptyAS = World::Create("Silence", object)->Add<SoundSource>();
  return emptyAS;
}

Ref<SoundSource> AudioController::PlaySound(const SoundChoice& iAudio, float iVolume) {
  // This overload and its siblings differ only in where the sound plays and in its group, which
  // decides the volume setting it obeys.
  return PlaySound(Choose(iAudio), object, iVolume, soundGroup, false);
}
Ref<SoundSource> AudioController::PlaySound(const SoundChoice& iAudio, Ref<SceneObject> iParent,
                                            float iVolume) {
  return PlaySound(Choose(iAudio), iParent, iVolume, soundGroup, false);
}
Ref<SoundSource> AudioController::PlaySound(const SoundChoice& iAudio, const Vec3& iPosition, float iVolume) {
  return PlaySound(Choose(iAudio), iPosition, iVolume, soundGroup, false);
}
Ref<SoundSource> AudioController::PlayBossSound(const SoundChoice& iAudio, float iVolume) {
  // The players group is not checked for echoes, but its short clips do get a stray.
  return PlaySound(Choose(iAudio), object, iVolume, playersGroup, false);
}
Ref<SoundSource> AudioController::PlayBossSound(const SoundChoice& iAudio, Ref<SceneObject> iParent,
                                                float iVolume) {
  return PlaySound(Choose(iAudio), iParent, iVolume, playersGroup, false);
}
Ref<SoundSource> AudioController::PlayBossSound(const SoundChoice& iAudio, const Vec3& iPosition,
                                                float iVolume) {
  return PlaySound(Choose(iAudio), iPosition, iVolume, playersGroup, false);
}
Ref<SoundSource> AudioController::PlayWeaponSound(const SoundChoice& iAudio, float iVolume) {
  // The weapons group brings in the echo check, so a quick repeat returns the silent source.
  return PlaySound(Choose(iAudio), object, iVolume, weaponsGroup, false);
}
Ref<SoundSource> AudioController::PlayWeaponSound(const SoundChoice& iAudio, Ref<SceneObject> iParent,
                                                  float iVolume) {
  return PlaySound(Choose(iAudio), iParent, iVolume, weaponsGroup, false);
}
Ref<SoundSource> AudioController::PlayWeaponSound(const SoundChoice& iAudio, const Vec3& iPosition,
                                                  float iVolume) {
  return PlaySound(Choose(iAudio), iPosition, iVolume, weaponsGroup, false);
}
Ref<SoundSource> AudioController::PlayUISound(const SoundChoice& iAudio, float iVolume) {
  return PlaySound(Choose(iAudio), object, iVolume, uiGroup, false);
}
void AudioController::SetSoundsLevel(SoundLevel iLevel) {
  // The interface group is included here; the players and ambient groups are not.
  for (const auto& group : {soundGroup, weaponsGroup, uiGroup}) Fade(group, iLevel);
}

void AudioController::SetPlayerSoundLevel(SoundLevel iLevel) {
  Fade(playersGroup, iLevel);
}

void AudioController::SetOnlyUISoundOn(SoundLevel globalSoundLevel) {
  // The order matters: this mutes the interface group along with the others, and the next line
  // brings it back.
  ResetUISound(SoundLevel::Mute, SoundLevel::Mute);
  Fade(uiGroup, globalSoundLevel);
}

void AudioController::ResetUISound(SoundLevel globalSoundLevel, SoundLevel globalPlayerSoundLevel) {
  SetSoundsLevel(globalSoundLevel);
  SetPlayerSoundLevel(globalPlayerSoundLevel);
}

Ref<SoundSource> AudioController::PlayAmbientSound(AmbientEnum iAudioEnum, float iVolume) {
  return PlayAmbientSound(LoadAmbientSoundFromEnum(iAudioEnum), iVolume);
}

Ref<SoundSource> AudioController::PlayAmbientSound(std::shared_ptr<SoundClip> iAudioClip, float iVolume) {
  // A request made while ambient sounds are muted is dropped and does not start later.
  if (muteAmbientSounds || !iAudioClip) return Silence();
  auto source = object->Add<SoundSource>();
  source->clip = std::move(iAudioClip);
  source->volume = iVolume;
  source->group = ambientGroup;
  source->loop = true;
  source->Play();
  // No CleanUp routine runs for a looping source, so this list is what keeps track of it.
  currentAmbientSounds.push_back(source);
  return source;
}
