// Plays named clips on the sprite beside it: a row of pictures each.
#pragma once
#include <map>

#include "platform/drawing/Sprite.h"

struct SpriteClip {
  std::vector<std::string> sprites;
  float perSecond = 12;
  bool loops = true;
  RECORD_FIELDS(sprites, perSecond, loops)
};

class SpriteAnimator : public Component {
 public:
  std::map<std::string, SpriteClip> clips;
  std::string playsAtStart;
  TEMPLATE_FIELDS(Component, clips, playsAtStart)

  void Play(const std::string& clip);  // from its beginning; an unknown one changes nothing
  void Stop() { current.clear(); }
  bool IsPlaying(const std::string& clip) const { return current == clip; }
  Event<std::string> Ended;  // of clips that do not loop

  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  std::string current;
  float time = 0;
};
