#include "platform/sound/SoundSource.h"

#include "platform/maths/Numbers.h"
#include "platform/objects/ComponentClass.h"
#include "platform/sound/Sound.h"
#include "platform/sound/SoundDevice.h"
#include "platform/time/Clock.h"

REGISTER_COMPONENT(SoundSource);
REGISTER_COMPONENT(SoundListener);

SoundSource::~SoundSource() {
  SoundDevice::Silence(*this);
}

void SoundSource::Play() {
  if (!clip || !IsActive()) return;
  if (state_ != State::Paused) Stop();
  state_ = State::Playing;
  Sound::Add(*this);
}

void SoundSource::Stop() {
  SoundDevice::Silence(*this);
  state_ = State::Stopped;
  position_ = 0;
}

void SoundSource::Pause() {
  if (!IsPlaying()) return;
  SoundDevice::Silence(*this);
  state_ = State::Paused;
}

float SoundSource::Time() const {
  return clip ? static_cast<float>(position_ / clip->SampleRate()) : 0;
}

void SoundSource::SetTime(float seconds) {
  if (!clip) return;
  SoundDevice::Silence(*this);  // it goes on from the new place
  position_ = std::clamp(seconds, 0.0f, clip->Length()) * clip->SampleRate();
}

float SoundSource::Loudness() const {
  // Everything on the stage is near. The interface, 100 units above it, is still well heard, and parked
  // things are not.
  constexpr float NEAR = 15, FAR = 500;
  const float distance = glm::distance(object->Position(), Sound::ListenerPosition());
  const float fall = isFlat ? 0 : InverseLerp(NEAR, FAR, distance);
  return std::clamp(volume, 0.0f, 1.0f) * (group ? group->Loudness() : 1) * (1 - fall);
}

void SoundSource::Advance() {
  position_ += double{Clock::FRAME} * Speed() * clip->SampleRate();
  // A slow machine slows the game but not the music. The game catches up, and never goes back.
  const double lag = SoundDevice::Position(*this) - position_;
  if (lag > clip->SampleRate() * 0.1) position_ += lag;

  const double end = clip->SampleCount() - 0.5;
  if (position_ < end) return;
  if (loop) {
    position_ = std::fmod(position_, clip->SampleCount());
  } else if (SoundDevice::IsHeard(*this)) {
    position_ = end;
  } else {
    Stop();
  }
}

void SoundSource::OnEnable() {
  if (playWhenOn) Play();
}

void SoundListener::OnEnable() {
  Sound::SetListener(this);
}
