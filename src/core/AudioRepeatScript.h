// Plays one sound again and again, with a fixed gap from start to start.
#pragma once
#include "platform/Platform.h"

class AudioRepeatScript : public Component {
 public:
  std::shared_ptr<SoundClip> repeatSound;
  bool playSoundOnStart = false;
  float repeateGap = 0.4f;
  bool getGapFromAudioClip = false;  // the gap is the sound's length
  float volume = 1;
  bool playAtTransform = false;  // else from the listener
  TEMPLATE_FIELDS(Component, repeatSound, playSoundOnStart, repeateGap, getGapFromAudioClip, volume,
                  playAtTransform)

  void StartLoop();
  void StopLoop() { isPlaying = false; }
  bool IsPlaying() const { return isPlaying; }

  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  bool isPlaying = false;
  float timer = 0;
};
