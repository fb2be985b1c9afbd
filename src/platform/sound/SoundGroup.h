// A group of sounds that are made louder and softer together, such as the weapons' or the interface's. The
// groups and their named levels stand in resources/Audio/Groups.json.
#pragma once
#include <map>
#include <memory>
#include <string>

class SoundGroup {
 public:
  // The same one each time; none if there is none.
  static std::shared_ptr<SoundGroup> Load(const std::string& name);

  void FadeTo(const std::string& level, float seconds);  // on to its new loudness in real time
  const std::string& Level() const { return level_; }    // the level it has or is on its way to
  float Loudness() const { return loudness_; }

  static void RunFrame();

 private:
  std::map<std::string, float> levels_;  // loudness by name
  std::string level_;
  float loudness_ = 1, start_ = 1, target_ = 1;
  float elapsed_ = 0, duration_ = 0;
};
