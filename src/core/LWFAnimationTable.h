// The named ranges of one movie, from its "AnimationFlags" file. All sprites that name the file share them.
#pragma once
#include "core/LWFAnimationClip.h"

class LWFAnimationTable {
 public:
  // By animation id: the file's path, or the sprite's class when it has none. Empty until something is read.
  static LWFAnimationTable& Of(const std::string& animationID);
  // Filled lines of a text file, for this kind of file and for "TrackFlags".
  static std::vector<std::string> LinesOf(const std::string& text);
  // A whole number; 0 for a missing cell. Anything else throws, and tells the line.
  static int NumberIn(const std::optional<std::string>& cell, const std::string& line);

  // Each row is "name, first frame, number of frames", "EVENT|name|event id, frame" or "ADDITIONALCOLORS". A
  // faulty one throws; the rows before it stay.
  void Read(const std::string& text);
  bool hasAdditionalColors = false;

  std::shared_ptr<const LWFAnimationInfo> Find(const std::string& name) const;

 private:
  LWFAnimationInfo& Animation(const std::string& name);  // made when it is first named
  std::map<std::string, std::shared_ptr<LWFAnimationInfo>> animations;
};
