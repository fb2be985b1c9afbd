// A vector animation on the screen: plays named ranges of a movie one after another and tells when one
// starts, ends or passes an event. The names stand in the movie's "AnimationFlags" file: docs/movies.md.
#pragma once
#include "core/LWFAnimationTable.h"
#include "platform/animation/Movie.h"

class LWFSprite : public Movie {
 public:
  using Clip = std::shared_ptr<LWFAnimationClip>;

  std::string animationBytesPath;      // the movie
  std::string animationTextureFolder;  // in front of the names of its pictures
  std::string animationFlagsPath;      // the names of its ranges; may be empty
  bool loadOnStart = true;
  bool playOnStart = true;
  bool loopedOnStart = true;
  float defaultScale = 1;
  bool useAdditionalColor = false;
  bool trackObject = false;  // reads the places of a tracked thing from the folder's "TrackFlags" file
  bool useSeparateMaterials = false;
  bool useLWFShader = false;
  TEMPLATE_FIELDS(Movie, animationBytesPath, animationTextureFolder, animationFlagsPath, loadOnStart,
                  playOnStart, loopedOnStart, defaultScale, useAdditionalColor, trackObject,
                  useSeparateMaterials, useLWFShader)

  // The name of the animation, or the id of the event.
  Event<std::string> animationStartDelegate, animationCompleteDelegate, animationEventDelegate;

  virtual void Initialize();  // loads the movie anew
  std::string GetAnimationID() const;

  // A value of an enumeration stands for its name. An unknown name is logged and changes nothing.
  std::shared_ptr<const LWFAnimationInfo> GetLWFAnimationInfo(const std::string& name) const;
  void PlayAnimation(const std::string& name, LWFAnimationClipType animType, int playValue);
  void QueueAnimation(const std::string& name, LWFAnimationClipType animType, int playValue);
  template <NamedEnum E>
  std::shared_ptr<const LWFAnimationInfo> GetLWFAnimationInfo(E animation) const {
    return GetLWFAnimationInfo(ToName(animation));
  }
  template <NamedEnum E>
  bool AnimationInfoExists(E animation) const {
    return LWFAnimationTable::Of(GetAnimationID()).Find(ToName(animation)) != nullptr;
  }
  template <NamedEnum E>
  void PlayAnimation(E animation, LWFAnimationClipType animType, int playValue) {
    PlayAnimation(ToName(animation), animType, playValue);
  }
  template <NamedEnum E>
  void QueueAnimation(E animation, LWFAnimationClipType animType, int playValue) {
    QueueAnimation(ToName(animation), animType, playValue);
  }

  // Playing drops what is current and queued, and nobody hears that it ended. The new clip starts at the next
  // frame.
  void PlayClip(Clip clip) { PlayClips({std::move(clip)}); }
  void PlayClips(const std::vector<Clip>& clips);
  void QueueClip(Clip clip) { animationQueue.push_back(std::move(clip)); }
  void QueueClips(const std::vector<Clip>& clips);
  // The whole movie, a range of frames, or a named range without its events.
  void PlayClipOnce();
  void PlayClipOnce(int startFrame, int clipLength);
  void PlayClipOnce(std::shared_ptr<const LWFAnimationInfo> animInfo);
  void PlayLoopedClip();
  void PlayLoopedClip(int startFrame, int clipLength, int numOfLoops);
  void PlayLoopedClip(std::shared_ptr<const LWFAnimationInfo> animInfo, int numOfLoops);

  void SetAnimationSpeed(float speed) { playSpeed = speed; }
  void SetAnimationFrame(int frame);  // empties the queue; the current clip stays
  void Play();                        // a waiting or standing clip goes on
  void Stop();
  void ClearQueue() { animationQueue.clear(); }
  bool IsQueueEmpty() const { return animationQueue.empty(); }

  std::string defaultAnimation;  // for those who return to one
  template <NamedEnum E>
  void SetDefaultAnimation(E animation) {
    defaultAnimation = ToName(animation);
  }
  void SetDefaultAnimation(const std::string& name) { defaultAnimation = name; }
  std::string currentAnimation() const;  // or the last one; "None" after a stop
  Clip currentAnimationClip;

  // Of the current frame; zero when it has none.
  Vec3 GetTrackedItemPosition() const;
  Vec3 GetTrackeItemRotation() const;

  void OnCreate() override;
  void OnFrame() override;

 private:
  void LoadAnimationInfo();
  void LoadTrackingInfo();
  void StartNextClip();
  void RaiseEvents(LWFAnimationClip& clip);
  void RunClip(LWFAnimationClip& clip);
  void PlayFromStart();
  void Complete();

  std::deque<Clip> animationQueue;
  int startFrame = 0, endFrame = 0;  // of the clip started last
  float playSpeed = 1;
  float delayStartTimer = 0;
  std::string lastClip = "None";
  std::map<int, Vec3> trackedItemPositions, trackedItemRotations;  // by frame
};
