/*
 * Plays sources through OpenAL, either to a loudspeaker or into a recording that is rendered one
 * game frame at a time. Play picks the sources to be heard, gives them voices, and fills a clip's
 * buffer the first time it is needed. Sources and clips hold the numbers of their voice and
 * buffer, and Silence and Forget give these back. A null context means that there is no device,
 * and Play then returns at once.
 */
#include "platform/sound/SoundDevice.h"

#define AL_ALEXT_PROTOTYPES
#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>

#include <algorithm>
#include <cstdlib>

#include "platform/files/Resources.h"
#include "platform/log/Log.h"
#include "platform/sound/Sound.h"
#include "platform/time/Clock.h"

namespace {
constexpr size_t MAX_VOICES = 48;
// The listener stands in the picture, but hears it as the player does, who sits before it.
constexpr float VIEW_DISTANCE = 10;
ALCdevice* device = nullptr;
ALCcontext* context = nullptr;
bool isRecorder = false;
std::vector<float> recording;

// Either both device and context are set afterwards or neither is, since a failure halfway goes
// through Close.
bool Start(ALCdevice* opened, const ALCint* attributes) {
  device = opened;
  context = device ? alcCreateContext(device, attributes) : nullptr;
  if (!context || !alcMakeContextCurrent(context)) {
    Log::Warning("no sound device: the game runs on in silence");
    SoundDevice::Close();
    return false;
  }
  alDistanceModel(AL_NONE);  // sources know how loud they are; the device only places them left and right
  return true;
}

void RecordFrame() {
  // At 60 frames a second this is 800 samples for each ear, so the recording grows by 1600 floats.
  // The 0.5 rounds to the nearest whole number instead of down.
  constexpr int LENGTH = static_cast<int>(SoundDevice::RECORDED_RATE * Clock::FRAME + 0.5f);
  const size_t start = recording.size();
  recording.resize(start + 2 * LENGTH);
  alcRenderSamplesSOFT(device, recording.data() + start, LENGTH);
}
}  // namespace

bool SoundDevice::Open() {
  setenv("ALSOFT_CONF", (Resources::Folder() + "Audio/OpenAL.conf").c_str(), 0);  // a player's own holds
  return Start(alcOpenDevice(nullptr), nullptr);
}

bool SoundDevice::OpenRecorder() {
  constexpr ALCint ATTRIBUTES[] = {ALC_FORMAT_CHANNELS_SOFT, ALC_STEREO_SOFT, ALC_FORMAT_TYPE_SOFT,
                                   ALC_FLOAT_SOFT,           ALC_FREQUENCY,   RECORDED_RATE,
                                   ALC_OUTPUT_LIMITER_SOFT,  ALC_FALSE,       0};
  isRecorder = Start(alcLoopbackOpenDeviceSOFT(nullptr), ATTRIBUTES);
  return isRecorder;
}

std::vector<float> SoundDevice::TakeRecording() {
  return std::exchange(recording, {});
}

void SoundDevice::Close() {
  // The order matters: a context must not be current when it is destroyed, and a device closes
  // only after its contexts are gone.
  alcMakeContextCurrent(nullptr);
  if (context) alcDestroyContext(context);
  if (device) alcCloseDevice(device);
  context = nullptr;
  device = nullptr;
  isRecorder = false;
  recording.clear();
}

void SoundDevice::SetPaused(bool paused) {
  if (!context || !alcIsExtensionPresent(device, "ALC_SOFT_pause_device")) return;
  const char* name = paused ? "alcDevicePauseSOFT" : "alcDeviceResumeSOFT";
  reinterpret_cast<LPALCDEVICEPAUSESOFT>(alcGetProcAddress(device, name))(device);
}

void SoundDevice::SetMuted(bool muted) {
  if (context) alListenerf(AL_GAIN, muted ? 0 : 1);
}

void SoundDevice::Play(std::vector<SoundSource*> sources) {
  if (!context) return;
  // When voices run out, short sounds give way before loops, and old ones before new ones.
  std::stable_sort(sources.begin(), sources.end(), [](auto* a, auto* b) { return a->loop < b->loop; });
  // Sources come in oldest first. A loop A, then short sounds B and C, are sorted to B, C, A and
  // reversed to A, C, B, so B, the older short one, is at the back and goes first.
  std::reverse(sources.begin(), sources.end());
  while (sources.size() > MAX_VOICES) {
    Silence(*sources.back());
    sources.pop_back();
  }
  for (SoundSource* source : sources) {
    SoundClip& clip = *source->clip;
    if (!clip.buffer_) {
      const std::vector<int16_t> samples = clip.Samples();
      alGenBuffers(1, &clip.buffer_);
      alBufferData(clip.buffer_, AL_FORMAT_MONO16, samples.data(), static_cast<ALsizei>(samples.size() * 2),
                   clip.SampleRate());
    }
    const bool isNew = source->voice_ == 0;
    if (isNew) {
      // Clears any earlier error, so that the check below speaks only of alGenSources.
      alGetError();
      alGenSources(1, &source->voice_);
      if (alGetError() != AL_NO_ERROR) {
        source->voice_ = 0;
        // The source stays without a voice this frame but its time still advances, and the next
        // Play tries again.
        continue;
      }
      alSourcei(source->voice_, AL_BUFFER, static_cast<ALint>(clip.buffer_));
      alSourcei(source->voice_, AL_SOURCE_RELATIVE, AL_TRUE);
      // A source that had lost its voice, or was paused, comes in where its own time now is and
      // not at the start.
      alSourcei(source->voice_, AL_SAMPLE_OFFSET, source->SamplePosition());
    }
    const Vec3 place = source->isFlat ? Vec3(0) : source->object->Position() - Sound::ListenerPosition();
    // OpenAL looks along negative z, so z is turned round. A sound at the listener's own place
    // lies at (0, 0, -10), straight ahead, and one 3 units to the right at (3, 0, -10).
    alSource3f(source->voice_, AL_POSITION, place.x, place.y, -place.z - VIEW_DISTANCE);
    alSourcef(source->voice_, AL_GAIN, source->Loudness());
    alSourcef(source->voice_, AL_PITCH, source->Speed());
    alSourcei(source->voice_, AL_LOOPING, source->loop);
    // Only for a new voice, since playing one that already runs would start it over.
    if (isNew) alSourcePlay(source->voice_);
  }
  if (isRecorder) RecordFrame();
}

int SoundDevice::Position(const SoundSource& source) {
  ALint position = 0;
  if (source.voice_) alGetSourcei(source.voice_, AL_SAMPLE_OFFSET, &position);
  return position;
}

bool SoundDevice::IsHeard(const SoundSource& source) {
  ALint state = AL_STOPPED;
  if (source.voice_) alGetSourcei(source.voice_, AL_SOURCE_STATE, &state);
  return state == AL_PLAYING;
}

void SoundDevice::Silence(SoundSource& source) {
  if (source.voice_ && context) alDeleteSources(1, &source.voice_);
  // Cleared even without a context: the voice went with it, and the old number must not be used
  // with a later one.
  source.voice_ = 0;
}

void SoundDevice::Forget(SoundClip& clip) {
  if (clip.buffer_ && context) alDeleteBuffers(1, &clip.buffer_);
  clip.buffer_ = 0;
}
