// Named ranges of a movie's frames, and the requests to play them.
#pragma once
#include <deque>

#include "platform/Platform.h"

// How a clip plays, and what its play value means.
ENUM(LWFAnimationClipType,
     PlayOnce,    // from its first frame to its last; no play value
     Loop,        // so many times; below 1 for ever
     Stop,        // stands on the frame of that number, from 1; never completes
     DelayStart)  // plays once after so many frames

struct LWFEventInfo {
  std::string eventID;
  int eventStart = 0;  // the movie's frame at which it is raised
};

struct LWFAnimationInfo {
  int startFrame = 0;  // movie frames count from 1
  int frameCount = 0;
  std::string animation;                // its name; empty for a range of plain numbers
  std::vector<LWFEventInfo> eventList;  // by frame
};

struct LWFAnimationClip {
  LWFAnimationClip(std::shared_ptr<const LWFAnimationInfo> animInfo, LWFAnimationClipType clipType,
                   int playValue, std::vector<LWFEventInfo> events = {})
      : animInfo(std::move(animInfo)),
        clipType(clipType),
        playValue(playValue),
        eventList(std::move(events)),
        eventQueue(eventList.begin(), eventList.end()) {}
  LWFAnimationClip(int startFrame, int frameCount, LWFAnimationClipType clipType, int playValue)
      : LWFAnimationClip(std::make_shared<LWFAnimationInfo>(LWFAnimationInfo{startFrame, frameCount, "", {}}),
                         clipType, playValue) {}

  std::shared_ptr<const LWFAnimationInfo> animInfo;  // shared by all who play it
  LWFAnimationClipType clipType;  // a waiting or standing clip becomes PlayOnce when it goes on
  int playValue;                  // counts down
  std::vector<LWFEventInfo> eventList;
  std::deque<LWFEventInfo> eventQueue;  // those still to come in this pass
};
