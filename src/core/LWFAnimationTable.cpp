/*
 * Parses the text of a flags file into named frame ranges and their events, kept in one static map
 * of tables for the whole program. Read cuts the text into lines and each line into cells; the
 * first cell decides whether the row sets a flag, adds an event or sets a range. An entry is made
 * at its first mention, so an event row may stand before the row of its range.
 */
#include "core/LWFAnimationTable.h"

#include "core/VNTool.h"

LWFAnimationTable& LWFAnimationTable::Of(const std::string& animationID) {
  static std::map<std::string, LWFAnimationTable> allAnimations;
  return allAnimations[animationID];
}

std::vector<std::string> LWFAnimationTable::LinesOf(const std::string& text) {
  std::vector<std::string> lines;
  for (size_t at = 0; at < text.size();) {
    // The last line may lack its newline: the end is then the text's size, and the step past it
    // ends the loop.
    const size_t end = std::min(text.find('\n', at), text.size());
    const std::string line = text.substr(at, end - at);
    if (!Trimmed(line).empty()) lines.push_back(line);
    at = end + 1;
  }
  return lines;
}

int LWFAnimationTable::NumberIn(const std::optional<std::string>& cell, const std::string& line) {
  if (!cell) return 0;
  const auto number = WholeNumber(Trimmed(*cell));
  if (!number) throw std::invalid_argument("\"" + *cell + "\" is no whole number in the row " + line);
  return *number;
}

void LWFAnimationTable::Read(const std::string& text) {
  for (const std::string& line : LinesOf(text)) {
    const auto cells = VNTool::ParseRow(line);
    const std::string name = Trimmed(cells[0].value_or(""));
    const int first = NumberIn(cells[1], line), second = NumberIn(cells[2], line);
    if (name == "ADDITIONALCOLORS") {
      hasAdditionalColors = true;
    } else if (name.starts_with("EVENT")) {
      // In "EVENT|Attack|hit" the bars are at 5 and 12, which gives the animation "Attack" and the
      // id "hit".
      const size_t bar = name.find('|'), nextBar = name.find('|', bar + 1);
      if (nextBar == std::string::npos)
        throw std::invalid_argument("no animation and event id in the row " + line);
      auto& events = Animation(name.substr(bar + 1, nextBar - bar - 1)).eventList;
      // The list must stay sorted, as playback looks only at its front. Events of one frame keep
      // the file's order.
      const auto later =
          std::upper_bound(events.begin(), events.end(), first,
                           [](int frame, const LWFEventInfo& event) { return frame < event.eventStart; });
      events.insert(later, {name.substr(nextBar + 1), first});
    } else {
      Animation(name).startFrame = first;
      Animation(name).frameCount = second;
    }
  }
}

LWFAnimationInfo& LWFAnimationTable::Animation(const std::string& name) {
  auto& info = animations[name];
  if (!info) info = std::make_shared<LWFAnimationInfo>(LWFAnimationInfo{0, 0, name, {}});
  return *info;
}

std::shared_ptr<const LWFAnimationInfo> LWFAnimationTable::Find(const std::string& name) const {
  const auto found = animations.find(name);
  return found == animations.end() ? nullptr : found->second;
}
