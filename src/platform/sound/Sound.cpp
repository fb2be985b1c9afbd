/*
 * Keeps the sounds in play and, once a frame, moves the group fades on, drops what has ended,
 * hands the rest to the device and then advances their time.
 */
#include "platform/sound/Sound.h"

#include "platform/sound/SoundDevice.h"

namespace {
std::vector<Ref<SoundSource>> playing;  // in the order in which they began
Ref<SoundListener> listener;
}  // namespace

Vec3 Sound::ListenerPosition() {
  return listener ? listener->object->Position() : Vec3(0);
}
void Sound::SetListener(Ref<SoundListener> newListener) {
  listener = newListener;
}

void Sound::Add(SoundSource& source) {
  // A source that is played again moves to the end, so it counts as new and is listed once.
  std::erase(playing, &source);
  playing.push_back(&source);
}

void Sound::RunFrame() {
  SoundGroup::RunFrame();
  std::erase_if(playing, [](const auto& source) { return !source || !source->IsPlaying(); });
  std::vector<SoundSource*> sources;
  for (const auto& source : playing) {
    if (source->clip) {
      sources.push_back(source.Get());
    } else {
      source->Stop();
    }
  }
  SoundDevice::Play(sources);
  for (SoundSource* source : sources) source->Advance();
}
