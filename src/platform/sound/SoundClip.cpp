/*
 * Finds sound files and gives out their samples. Load takes only length and rate from the file,
 * which is decoded when Samples is called; a clip from Make keeps its samples itself.
 */
#include "platform/sound/SoundClip.h"

#include <sndfile.hh>
#include <unordered_map>

#include "platform/files/Resources.h"
#include "platform/sound/SoundDevice.h"

std::shared_ptr<SoundClip> SoundClip::Load(const std::string& path) {
  // Weak, so a clip lives only as long as something uses it; the next Load after that opens the
  // file again.
  static std::unordered_map<std::string, std::weak_ptr<SoundClip>> loaded;
  if (auto known = loaded[path].lock()) return known;

  for (const char* extension : {".ogg", ".wav"}) {
    const std::string file = Resources::Folder() + path + extension;
    const SndfileHandle sound(file);
    if (sound.error() || sound.frames() <= 0 || sound.samplerate() <= 0) continue;
    std::shared_ptr<SoundClip> clip(new SoundClip);
    clip->file_ = file;
    // Without a slash rfind gives npos, and npos + 1 wraps to 0, so the whole path is the name.
    clip->name_ = path.substr(path.rfind('/') + 1);
    clip->sampleCount_ = static_cast<int>(sound.frames());
    clip->sampleRate_ = sound.samplerate();
    loaded[path] = clip;
    return clip;
  }
  return nullptr;
}

std::shared_ptr<SoundClip> SoundClip::Make(std::string name, std::vector<int16_t> samples, int sampleRate) {
  std::shared_ptr<SoundClip> clip(new SoundClip);
  clip->name_ = std::move(name);
  clip->sampleCount_ = static_cast<int>(samples.size());
  clip->sampleRate_ = sampleRate;
  clip->samples_ = std::move(samples);
  return clip;
}

SoundClip::~SoundClip() {
  SoundDevice::Forget(*this);
}

std::vector<int16_t> SoundClip::Samples() const {
  if (file_.empty()) return samples_;
  SndfileHandle sound(file_);
  const int channels = std::max(sound.channels(), 1);
  std::vector<int16_t> all(static_cast<size_t>(sampleCount_) * channels), mixed(sampleCount_);
  sound.readf(all.data(), sampleCount_);
  for (int i = 0; i < sampleCount_; ++i) {
    // An int, since channels at 30000 and 20000 add up to 50000, too much for int16_t; their mean,
    // 25000, fits again.
    int sum = 0;
    for (int channel = 0; channel < channels; ++channel) sum += all[i * channels + channel];
    mixed[i] = static_cast<int16_t>(sum / channels);
  }
  return mixed;
}
