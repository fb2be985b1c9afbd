// Plays one sound from where its object is. It moves with the object and ends with it; an object can have
// many.
#pragma once
#include "platform/objects/SceneObject.h"
#include "platform/sound/SoundClip.h"
#include "platform/sound/SoundGroup.h"

class SoundSource : public Component {
 public:
  // All of these can be changed while it plays.
  std::shared_ptr<SoundClip> clip;
  std::shared_ptr<SoundGroup> group;
  float volume = 1;
  float pitch = 1;
  float stray = 1;          // what chance adds to the pitch, so that no two sounds are quite alike
  bool loop = false;        // switched off, the present pass is played to its end
  bool isFlat = false;      // heard alike everywhere
  bool playWhenOn = false;  // whenever the object is switched on
  TEMPLATE_FIELDS(Component, clip, group, volume, pitch, loop, isFlat, playWhenOn)

  void Play();   // from the start, or on from where it was paused
  void Stop();   // back to the start
  void Pause();  // keeps its time
  bool IsPlaying() const { return state_ == State::Playing; }

  // Where it is in the clip. It runs on evenly, 60 times a second, and is 0 again after the end.
  float Time() const;
  int SamplePosition() const { return static_cast<int>(position_); }
  void SetTime(float seconds);

  float Speed() const { return std::max(pitch * stray, 0.01f); }
  float Loudness() const;  // as heard: its volume, its group's level and the distance

  void OnEnable() override;
  void OnDisable() override { Stop(); }
  ~SoundSource() override;

 private:
  friend class Sound;
  friend class SoundDevice;
  enum class State { Stopped, Paused, Playing };
  void Advance();

  State state_ = State::Stopped;
  double position_ = 0;  // in samples
  unsigned voice_ = 0;   // of the device; 0 while it is not heard
};

// Where the player hears from: the newest one that is switched on.
class SoundListener : public Component {
 public:
  void OnEnable() override;
};
