/*
 * Counts a timer down frame by frame and hands the sound to AudioController when it runs out. In
 * the gapless mode one looping source, kept in hum, takes over, and the timer rests until StopLoop
 * lets go of it.
 */
#include "core/AudioRepeatScript.h"

#include "core/AudioController.h"

REGISTER_COMPONENT(AudioRepeatScript);

void AudioRepeatScript::StartLoop() {
  timer = 0;
  isPlaying = true;
}

void AudioRepeatScript::StopLoop() {
  isPlaying = false;
  if (hum) hum->Stop();
  hum = nullptr;
}

void AudioRepeatScript::OnFirstFrame() {
  if (playSoundOnStart) StartLoop();
}

void AudioRepeatScript::OnFrame() {
  if (!isPlaying || hum) return;
  timer -= Clock::FrameTime();
  if (timer > 0) return;
  // Set afresh, so a frame's overshoot is lost: with a gap of 0.4 and frames of 0.15 seconds, a
  // sound starts every 0.45.
  timer = repeateGap;
  if (getGapFromAudioClip) {
    // Started anew each time, it would have a hole at each turn.
    hum = AudioController::instance()->PlaySound(repeatSound, playAtTransform ? object : nullptr, volume);
    hum->loop = true;
  } else if (playAtTransform) {
    AudioController::instance()->PlaySound(repeatSound, object->Position(), volume);
  } else {
    AudioController::instance()->PlaySound(repeatSound, volume);
  }
}
