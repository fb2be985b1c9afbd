/*
 * Counts time in pictures, not seconds, and shows the one it has reached: at 12 per second, 0.25
 * seconds give index 3. An empty current means that nothing plays.
 */
#include "platform/drawing/SpriteAnimator.h"

#include "platform/time/Clock.h"

REGISTER_COMPONENT(SpriteAnimator);

void SpriteAnimator::Play(const std::string& clip) {
  if (!clips.contains(clip) || clips[clip].sprites.empty()) return;
  current = clip;
  time = 0;
  object->Get<Sprite>()->SetSprite(clips[clip].sprites[0]);
}

void SpriteAnimator::OnFirstFrame() {
  if (current.empty()) Play(playsAtStart);
}

void SpriteAnimator::OnFrame() {
  if (current.empty()) return;
  const SpriteClip& clip = clips[current];
  time += Clock::FrameTime() * clip.perSecond;
  size_t index = static_cast<size_t>(time);
  if (index >= clip.sprites.size() && !clip.loops) {
    // current is cleared before the handlers run, so one of them can Play the next clip.
    Ended(std::exchange(current, ""));
    return;
  }
  object->Get<Sprite>()->SetSprite(clip.sprites[index % clip.sprites.size()]);
}
