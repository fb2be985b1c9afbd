// All sounds that are playing. They keep their pace when game time is stretched, and run on without a device.
#pragma once
#include "platform/sound/SoundSource.h"

class Sound {
 public:
  static Vec3 ListenerPosition();
  static void SetListener(Ref<SoundListener> listener);
  static void RunFrame();  // at the end of each frame

 private:
  friend class SoundSource;
  static void Add(SoundSource& source);
};
