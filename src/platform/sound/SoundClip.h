// A sound from a file, shared by everything that plays it.
#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

class SoundClip {
 public:
  // By path without extension, an .ogg or .wav below resources/; none when there is no such file.
  static std::shared_ptr<SoundClip> Load(const std::string& path);
  // Made in play or by a test; one channel.
  static std::shared_ptr<SoundClip> Make(std::string name, std::vector<int16_t> samples, int sampleRate);
  ~SoundClip();

  const std::string& Name() const { return name_; }  // the last part of its path
  float Length() const {
    return static_cast<float>(sampleCount_) / static_cast<float>(sampleRate_);
  }  // seconds
  int SampleCount() const { return sampleCount_; }
  int SampleRate() const { return sampleRate_; }

  // Read anew from the file, with all channels mixed into one, since only such sounds can be placed.
  std::vector<int16_t> Samples() const;

 private:
  friend class SoundDevice;
  SoundClip() = default;

  std::string file_, name_;
  std::vector<int16_t> samples_;  // only of one without a file
  int sampleCount_ = 0, sampleRate_ = 1;
  unsigned buffer_ = 0;  // the device's copy of the samples, made when it is first heard
};
