// Plays one sound again and again, with a fixed gap from start to start, or without any gap.
#pragma once
#include "platform/Platform.h"

class AudioRepeatScript : public Component {
 public:
  std::shared_ptr<SoundClip> repeatSound;
  bool playSoundOnStart = false;
  float repeateGap = 0.4f;
  bool getGapFromAudioClip = false;  // it begins again where it ends, like a hum
  float volume = 1;
  bool playAtTransform = false;  // from this object, else from the listener
  TEMPLATE_FIELDS(Component, repeatSound, playSoundOnStart, repeateGap, getGapFromAudioClip, volume,
                  playAtTransform)

  void StartLoop();
  void StopLoop();
  bool IsPlaying() const { return isPlaying; }

  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  bool isPlaying = false;
  float timer = 0;
  Ref<SoundSource> hum;
};
