// All sounds that are playing. They keep their pace when game time is stretched, and run on without a device.
#pragma once
#include "platform/sound/AudioSource.h"

class Sound {
 public:
  static Vec3 ListenerPosition();
  static void SetListener(Ref<AudioListener> listener);
  static void RunFrame();  // at the end of each frame

 private:
  friend class AudioSource;
  static void Add(AudioSource& source);
};
