/*
 * Turns the rows of a design table into the cue groups of one finisher: the name picks the rows,
 * and a row that can't be read is logged and skipped while the others are still taken in.
 */
#include "boss_behaviour/FinisherDesign.h"

#include "core/InfoDocs.h"
#include "stages/framework/StageNumbers.h"

std::string FinisherName(StageID stage) {
  // Numbers of zero and below share the finisher kept under Test.
  return ToInt(stage) > 0 ? ToName(OriginalStage(stage)) : "Test";
}

namespace {
// Reads "2.5,-1" as {2.5, -1, 0}. A text without a comma or a number throws, which makes
// ReadFinisherDesign skip the row.
Vec3 ParseVector3(const std::string& text) {
  const size_t comma = text.find(',');
  if (comma == std::string::npos) throw std::invalid_argument("no place: " + text);
  return {std::stof(text.substr(0, comma)), std::stof(text.substr(comma + 1)), 0};
}

FinisherActionGroup ReadGroup(const InfoDocRow& row) {
  FinisherActionGroup group;
  group.sound = row.GetCell<SoundEnum>("SoundEnum");
  group.soundDelay = row.GetCell<float>("SoundDelay");
  const auto types = row.GetCell<std::vector<FinisherActionType>>("ActionsInGroup");
  const auto times = row.GetCell<std::vector<float>>("TimeForAction");
  const auto rewards = row.GetCell<std::vector<int>>("RewardForAction");
  const auto parameters = row.GetCell<std::vector<std::string>>("Parameters");
  for (size_t i = 0; i < types.size(); ++i) {
    // The lists run side by side, one place for each cue. A list that is too short throws in at()
    // and so discards the group; a parameter is asked for only by Tap and Swipe.
    FinisherActionInputInfo action{types[i], times.at(i), rewards.at(i)};
    row.NoneBelowZero({&action.actionReward});
    if (action.finisherActionType == FinisherActionType::Tap) action.pos = ParseVector3(parameters.at(i));
    if (action.finisherActionType == FinisherActionType::Swipe) {
      action.dir = FromName<FinisherSwipeDirection>(parameters.at(i));
    }
    group.actions.push_back(action);
  }
  return group;
}
}  // namespace

// A group that can't be read is left out with all that follow, so that the finisher ends there.
FinisherDesign ReadFinisherDesign(const std::string& finisherName) {
  FinisherDesign design;
  const auto table = InfoDocs::GetInfoDoc("FinisherQTEDesign");
  if (!table) return design;
  for (const InfoDocRow& row : *table) {
    std::string stage;
    if (!row.TryGetCell("StageID", stage, true) || stage != finisherName) continue;
    try {
      // emplace keeps the first of two rows with the same number.
      design.emplace(row.GetCell<int>("ActionGroupNumber"), ReadGroup(row));
    } catch (const std::exception& fault) {
      Log::Error("A cue of the finisher {} can't be read: {}", finisherName, fault.what());
    }
  }
  return design;
}
