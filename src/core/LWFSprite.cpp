/*
 * Plays a movie through a queue of clips. Each OnFrame takes the next clip if none is current,
 * raises the events the movie has reached, lets RunClip decide whether the clip waits, repeats or
 * ends, and then advances the movie. The Play methods replace the queue and the Queue methods
 * append to it; both only set things up for the next OnFrame. Names are looked up in the
 * LWFAnimationTable that sprites with the same animation id share.
 */
#include "core/LWFSprite.h"

#include <set>

#include "core/VNTool.h"
#include "platform/files/Resources.h"

REGISTER_COMPONENT(LWFSprite);

namespace {

std::set<std::string> allLoadedFlags;  // "AnimationFlags" files that have been read

}  // namespace

void LWFSprite::OnCreate() {
  object->SetLocalScale(Vec3(defaultScale));
  LoadAnimationInfo();  // ranges can be queued before the movie is there
  if (loadOnStart && !animationBytesPath.empty()) Initialize();  // else whoever added it in play will
  // The two play calls below do nothing while no movie is loaded, so a sprite that is initialized
  // later leaves here with an empty queue.
  if (!playOnStart) {
    Stop();
  } else if (loopedOnStart) {
    PlayLoopedClip();
  } else {
    PlayClipOnce();
  }
}

void LWFSprite::Initialize() {
  // Must come before Load: reading the flags can switch on useAdditionalColor, which is handed
  // over as addsColors.
  LoadAnimationInfo();
  if (trackObject) LoadTrackingInfo();
  // If both shader flags are set, useLWFShader wins.
  Load(animationBytesPath, animationTextureFolder,
       {.shader = useLWFShader           ? "CustomizeSpriteShader"
                  : useSeparateMaterials ? "CustomizeMovieShader"
                                         : "Default",
        .addsColors = useAdditionalColor});
  if (!loadOnStart && !playOnStart) Stop();
}

std::string LWFSprite::GetAnimationID() const {
  return animationFlagsPath.empty() ? Class().name : animationFlagsPath;
}

void LWFSprite::LoadAnimationInfo() {
  if (animationFlagsPath.empty() || allLoadedFlags.contains(animationFlagsPath)) return;
  const auto text = Resources::Text(animationFlagsPath, ".txt");
  // A file that was not found is not marked as loaded, so the next call tries it again.
  if (!text) {
    Log::Error("Error: Failed to load <{}>", animationFlagsPath);
    return;
  }
  LWFAnimationTable& table = LWFAnimationTable::Of(GetAnimationID());
  table.Read(*text);
  useAdditionalColor |= table.hasAdditionalColors;
  allLoadedFlags.insert(animationFlagsPath);
}

// Each row is "frame, x, y, turn in radians".
void LWFSprite::LoadTrackingInfo() {
  const std::string path = animationTextureFolder + "TrackFlags";
  const auto text = Resources::Text(path, ".txt");
  if (!text) {
    Log::Error("cannot load the track flags {}", path);
    return;
  }
  for (const std::string& line : LWFAnimationTable::LinesOf(*text)) {
    const auto cells = VNTool::ParseRow(line);
    // A missing cell counts as 0; a cell that does not begin with a number makes stof throw.
    const auto number = [&](int cell) { return std::stof(cells[cell].value_or("0")); };
    const int frame = LWFAnimationTable::NumberIn(cells[0], line);
    trackedItemPositions[frame] = Vec3(number(1), number(2), 0);
    // The file gives radians and the rotation is kept in degrees: 1.5708 becomes about 90.
    trackedItemRotations[frame] = Vec3(0, 0, glm::degrees(number(3)));
  }
}

std::shared_ptr<const LWFAnimationInfo> LWFSprite::GetLWFAnimationInfo(const std::string& name) const {
  auto info = LWFAnimationTable::Of(GetAnimationID()).Find(name);
  if (!info) Log::Error("<{}> animation info does not exist", name);
  return info;
}

void LWFSprite::PlayAnimation(const std::string& name, LWFAnimationClipType animType, int playValue) {
  if (auto info = GetLWFAnimationInfo(name)) {
    // The clip gets its own copy of the events, so using up its queue leaves the shared info as it
    // was.
    PlayClip(std::make_shared<LWFAnimationClip>(info, animType, playValue, info->eventList));
  }
}

void LWFSprite::QueueAnimation(const std::string& name, LWFAnimationClipType animType, int playValue) {
  if (auto info = GetLWFAnimationInfo(name)) {
    QueueClip(std::make_shared<LWFAnimationClip>(info, animType, playValue, info->eventList));
  }
}

void LWFSprite::PlayClips(const std::vector<Clip>& clips) {
  ClearQueue();
  QueueClips(clips);
  currentAnimationClip = nullptr;
}

void LWFSprite::QueueClips(const std::vector<Clip>& clips) {
  animationQueue.insert(animationQueue.end(), clips.begin(), clips.end());
}

void LWFSprite::PlayClipOnce() {
  if (IsLoaded()) PlayClipOnce(1, FrameCount());
}
void LWFSprite::PlayClipOnce(int startFrame, int clipLength) {
  PlayClip(std::make_shared<LWFAnimationClip>(startFrame, clipLength, LWFAnimationClipType::PlayOnce, 0));
}
void LWFSprite::PlayClipOnce(std::shared_ptr<const LWFAnimationInfo> animInfo) {
  PlayClip(std::make_shared<LWFAnimationClip>(animInfo, LWFAnimationClipType::PlayOnce, 0));
}
void LWFSprite::PlayLoopedClip() {
  if (IsLoaded()) PlayLoopedClip(1, FrameCount(), 0);
}
void LWFSprite::PlayLoopedClip(int startFrame, int clipLength, int numOfLoops) {
  PlayClip(
      std::make_shared<LWFAnimationClip>(startFrame, clipLength, LWFAnimationClipType::Loop, numOfLoops));
}
void LWFSprite::PlayLoopedClip(std::shared_ptr<const LWFAnimationInfo> animInfo, int numOfLoops) {
  PlayClip(std::make_shared<LWFAnimationClip>(animInfo, LWFAnimationClipType::Loop, numOfLoops));
}

void LWFSprite::SetAnimationFrame(int frame) {
  GoToFrame(frame);
  ClearQueue();
}

void LWFSprite::Play() {
  // A waiting clip has not moved the movie yet, so it must jump to its first frame here, and the
  // rest of its delay is dropped. A standing clip goes on from the frame it stands on. Both then
  // end like any PlayOnce clip.
  if (currentAnimationClip && currentAnimationClip->clipType == LWFAnimationClipType::DelayStart) {
    GoToFrame(currentAnimationClip->animInfo->startFrame);
    currentAnimationClip->clipType = LWFAnimationClipType::PlayOnce;
  } else if (currentAnimationClip && currentAnimationClip->clipType == LWFAnimationClipType::Stop) {
    currentAnimationClip->clipType = LWFAnimationClipType::PlayOnce;
  }
  Movie::Play();
}

void LWFSprite::Stop() {
  Movie::Stop();
  ClearQueue();
  currentAnimationClip = nullptr;
  lastClip = "None";
}

std::string LWFSprite::currentAnimation() const {
  return currentAnimationClip ? currentAnimationClip->animInfo->animation : lastClip;
}

Vec3 LWFSprite::GetTrackedItemPosition() const {
  auto found = trackedItemPositions.find(CurrentFrame());
  return found == trackedItemPositions.end() ? Vec3(0) : found->second;
}

Vec3 LWFSprite::GetTrackeItemRotation() const {
  auto found = trackedItemRotations.find(CurrentFrame());
  return found == trackedItemRotations.end() ? Vec3(0) : found->second;
}

void LWFSprite::OnFrame() {
  if (!IsLoaded()) return;
  if (!currentAnimationClip && !animationQueue.empty()) StartNextClip();
  // Those who are told may drop the clip or play another one, which then starts at the next frame.
  if (Clip clip = currentAnimationClip) {
    // While a clip waits, the movie still stands at a frame from before it, which must not set off
    // the clip's events. The local pointer keeps the clip alive if a listener replaces it.
    if (clip->clipType != LWFAnimationClipType::DelayStart) RaiseEvents(*clip);
    // If a listener has changed the current clip, running the old one could complete the new one
    // by mistake.
    if (clip == currentAnimationClip) RunClip(*clip);
  }
  // Never past the end, so that whoever waits for the last frame sees it.
  Advance(std::min(Clock::FrameTime() * playSpeed, FrameDuration() * (endFrame - CurrentFrame())));
}

void LWFSprite::StartNextClip() {
  const Clip clip = currentAnimationClip = animationQueue.front();
  animationQueue.pop_front();
  startFrame = clip->animInfo->startFrame;
  // The last frame belongs to the range: start 11 with 10 frames ends at 20.
  endFrame = startFrame + clip->animInfo->frameCount - 1;
  switch (clip->clipType) {
    case LWFAnimationClipType::PlayOnce:
    case LWFAnimationClipType::Loop:
      PlayFromStart();
      break;
    case LWFAnimationClipType::Stop:
      // The play value counts from 1 within the range and is held inside it. For frames 11 to 20,
      // a value of 3 gives frame 13, 0 gives 11 and 99 gives 20.
      GoToFrame(std::min(endFrame, std::max(startFrame, startFrame + clip->playValue - 1)));
      // A standing clip raises no events, not even after Play() lets it go on.
      clip->eventQueue.clear();
      Movie::Stop();
      break;
    case LWFAnimationClipType::DelayStart:
      delayStartTimer = 0;
      Movie::Stop();
      break;
  }
  // For a range of plain numbers this name is empty, and listeners are told the empty name.
  lastClip = clip->animInfo->animation;
  animationStartDelegate(lastClip);
}

// One step can pass several movie frames, so the test is "at or after": with events at 5 and 7 and
// the movie at 8, both are raised in order. The current clip is compared in each round because a
// listener may have dropped or replaced it. The caller must hold a pointer to the clip for the
// same reason.
void LWFSprite::RaiseEvents(LWFAnimationClip& clip) {
  while (currentAnimationClip.get() == &clip && !clip.eventQueue.empty() &&
         CurrentFrame() >= clip.eventQueue.front().eventStart) {
    const std::string id = clip.eventQueue.front().eventID;
    clip.eventQueue.pop_front();
    animationEventDelegate(id);
  }
}

void LWFSprite::RunClip(LWFAnimationClip& clip) {
  switch (clip.clipType) {
    case LWFAnimationClipType::Loop:
      if (CurrentFrame() < endFrame) return;
      // A value of 3 gives three passes: it falls to 2 and 1 at the first two ends and to 0 at the
      // third, which completes the clip. A value below 1 is never counted down, so the loop has no
      // end.
      if (clip.playValue >= 1 && --clip.playValue == 0) return Complete();
      PlayFromStart();
      // The queue was used up during the pass; without this refill the events would be raised in
      // the first pass only.
      clip.eventQueue.assign(clip.eventList.begin(), clip.eventList.end());
      return;
    case LWFAnimationClipType::PlayOnce:
      if (CurrentFrame() >= endFrame) Complete();
      return;
    case LWFAnimationClipType::DelayStart: {
      // The delay is over. As PlayOnce the clip raises its events and completes from the next
      // OnFrame on.
      if (clip.playValue < 1) {
        clip.clipType = LWFAnimationClipType::PlayOnce;
        return PlayFromStart();
      }
      delayStartTimer += Clock::FrameTime() * playSpeed;
      // Only whole movie frames are taken off the delay, and the rest of the time is carried over.
      // With a frame of 0.05 s and 0.12 s gathered, 2 frames are taken off and 0.02 s stay. The
      // play speed shortens or stretches the delay too.
      const int frames = static_cast<int>(delayStartTimer / FrameDuration());
      clip.playValue -= frames;
      delayStartTimer -= static_cast<float>(frames) * FrameDuration();
      return;
    }
    case LWFAnimationClipType::Stop:
      return;
  }
}

void LWFSprite::PlayFromStart() {
  GoToFrameAndPlay(startFrame);
}

void LWFSprite::Complete() {
  Movie::Stop();
  // The current clip is cleared before listeners are told, so one that plays a new clip in reply
  // does not have it wiped out afterwards.
  const Clip clip = std::exchange(currentAnimationClip, nullptr);
  animationCompleteDelegate(clip->animInfo->animation);
}
