/*
 * Reads the groups from a JSON file when first asked for one, and moves their fades on once a
 * frame. FadeTo only notes where a fade starts and ends and how long it takes; RunFrame works out
 * the loudness from that.
 */
#include "platform/sound/SoundGroup.h"

#include <nlohmann/json.hpp>

#include "platform/files/Resources.h"
#include "platform/log/Log.h"
#include "platform/maths/Numbers.h"
#include "platform/time/Clock.h"

namespace {
std::map<std::string, std::shared_ptr<SoundGroup>> groups;
}

std::shared_ptr<SoundGroup> SoundGroup::Load(const std::string& name) {
  // While no groups could be read the map stays empty, and each Load tries the file again.
  if (groups.empty()) {
    Guarded("SoundGroup", "Load", [] {
      const auto file = nlohmann::json::parse(Resources::Text("Audio/Groups", ".json").value_or("{}"));
      for (const auto& [group, levels] : file.items()) {
        groups[group] = std::make_shared<SoundGroup>();
        groups[group]->levels_ = levels.get<std::map<std::string, float>>();
      }
    });
  }
  auto found = groups.find(name);
  return found == groups.end() ? nullptr : found->second;
}

void SoundGroup::FadeTo(const std::string& level, float seconds) {
  auto found = levels_.find(level);
  if (found == levels_.end()) {
    Log::Error("there is no sound level {}", level);
    return;
  }
  level_ = level;
  // From the present loudness, so a fade that interrupts another goes on without a jump.
  start_ = loudness_;
  target_ = found->second;
  elapsed_ = 0;
  duration_ = seconds;
}

void SoundGroup::RunFrame() {
  for (const auto& [name, group] : groups) {
    group->elapsed_ += Clock::FRAME;
    group->loudness_ = Lerp(group->start_, group->target_, Progress(group->elapsed_, group->duration_));
  }
}
