// What the player has to do in a stage's finisher: groups of cues, one group before each scene.
#pragma once
#include <map>

#include "core/SoundEnum.h"
#include "platform/maths/Types.h"
#include "platform/objects/Enum.h"
#include "stages/framework/StageEnums.h"

ENUM(FinisherActionType, Test, Tap, MultiTap, Swipe, Void)

// Clockwise.
ENUM(FinisherSwipeDirection, Up, UpRight, Right, DownRight, Down, DownLeft, Left, UpLeft)

// The clips of the finishers' movies. Each scene has a loop that waits for the next cues.
ENUM(FinisherAnimations, None, Scene01, Scene02, Scene03, Scene04, Scene05, Scene06, Scene07, Scene08,
     Scene09, Scene10, Wait01, Wait02, Wait03, Wait04, Wait05, Wait06, Wait07, Wait08, Wait09, Wait10, Mash)

// The name under which a stage's finisher is kept. Mirror stages have that of the stage that they mirror.
std::string FinisherName(StageID stage);

struct FinisherActionInputInfo {
  FinisherActionType finisherActionType = FinisherActionType::Void;
  float actionTime = 0;  // seconds
  int actionReward = 0;  // coins
  Vec3 pos{0};           // of a tap, on the stage
  FinisherSwipeDirection dir = FinisherSwipeDirection::Up;
};

struct FinisherActionGroup {
  std::vector<FinisherActionInputInfo> actions;
  SoundEnum sound = SoundEnum::None;  // once they are all done
  float soundDelay = 0;
};

using FinisherDesign = std::map<int, FinisherActionGroup>;  // by number, from 0

FinisherDesign ReadFinisherDesign(const std::string& finisherName);
