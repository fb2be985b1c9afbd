// The loudspeaker. Without one, which is how tests run, every sound still plays, only unheard.
#pragma once
#include <vector>

class SoundClip;
class SoundSource;

class SoundDevice {
 public:
  static constexpr int RECORDED_RATE = 48000;

  static bool Open();
  // In place of a loudspeaker: keeps what is played, frame by frame, and needs no real time.
  static bool OpenRecorder();
  // All since the last time, left and right in turn; 1 is full scale, and nothing is held below it.
  static std::vector<float> TakeRecording();
  static void Close();
  static void SetPaused(bool paused);
  static void SetMuted(bool muted);  // sounds run on unheard

  // Lets the most important of these sounds be heard, as loud and from where they now are.
  static void Play(std::vector<SoundSource*> sources);
  // How far the device really is, in samples.
  static int Position(const SoundSource& source);
  // Whether the last of a sound is still on its way out.
  static bool IsHeard(const SoundSource& source);
  static void Silence(SoundSource& source);
  static void Forget(SoundClip& clip);
};
