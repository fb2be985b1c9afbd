/*
 * Moves, turns and scales objects through a list of motions that RunFrame steps once in each call.
 * A public method hands Start a function that runs when the delay is over, reads where the object
 * is, and returns a second function that places it for a share of the way. Step counts the time,
 * calls the start and end callbacks and picks that share. Ending a motion only sets its isOver;
 * RunFrame removes it after its loop, so callbacks can cancel and start motions in the middle of a
 * frame.
 */
#include "platform/animation/Tween.h"

#include <cmath>
#include <memory>
#include <vector>

#include "platform/maths/Rotation.h"
#include "platform/maths/Vectors.h"
#include "platform/time/Clock.h"

namespace {

// Decides who cancels a motion: CancelMoves ends the first kind, Stop the second. Slide sets the
// position too but counts among the others, so a MoveTo doesn't end it.
enum class Channel { Moves, Others };

// Puts the object where it belongs after that share of the way.
using Apply = std::function<void(float way)>;

struct Motion {
  Ref<SceneObject> object;
  Channel channel;
  TweenSettings settings;
  std::function<Apply()> begin;  // run when the delay is over: a motion starts from where the object then is
  Apply apply = {};
  bool hasBegun = false;
  double elapsed = 0;
  int firstFrame = 0;
  bool isOver = false;
};

// In the order of starting, so when two set the same thing in one frame, the later one wins.
// Shared pointers keep a motion alive while its own callback makes the list grow.
std::vector<std::shared_ptr<Motion>> motions;
bool isRunning = false;

void Call(const char* which, const std::function<void()>& code) {
  if (code) Guarded("Tween", which, code);
}

void Start(const Ref<SceneObject>& object, Channel channel, TweenSettings settings,
           std::function<Apply()> begin) {
  if (object->IsTemplate()) return;  // also tells of a missing object at once
  auto motion = std::make_shared<Motion>(Motion{object, channel, std::move(settings), std::move(begin)});
  // No duration means no legs to go back and forth; it also keeps an endless motion from dividing
  // by zero in WayAfter.
  if (motion->settings.duration <= 0) motion->settings.legs = 1;
  const float length = motion->settings.duration + motion->settings.delay;
  // The caller finds the object at its target right away. The motion still joins the list, as its
  // callbacks come from Step, which then applies the end once more.
  if (length <= 0) {
    motion->apply = motion->begin();
    motion->apply(1);
  }
  // One that is started by another's end still gets its first step in this frame, unless it is so short that
  // the two could start each other without end.
  motion->firstFrame = Clock::FrameCount() + (isRunning && length <= Clock::FrameTime() ? 1 : 0);
  motions.push_back(std::move(motion));
}

// The share of the way after so much time, with all its legs.
float WayAfter(double time, const TweenSettings& settings) {
  // Odd legs run the curve backwards. With a duration of 2, a time of 2.5 lies a quarter into leg
  // 1 and gives the curve's value at 0.75.
  const double leg = std::floor(time / settings.duration);
  const auto part = static_cast<float>(time / settings.duration - leg);
  return Ease(settings.easing, std::fmod(leg, 2) == 0 ? part : 1 - part);
}

void Step(Motion& motion) {
  constexpr double TINY = 1e-5;  // half a second ends with the 30th frame, however the sum is rounded
  const TweenSettings& settings = motion.settings;
  motion.elapsed += Clock::FrameTime();
  const double time = motion.elapsed - settings.delay;
  if (time < -TINY) return;

  if (!motion.hasBegun) {
    motion.hasBegun = true;
    // Comes before begin, so a callback that moves the object also changes where the motion starts
    // from.
    Call("OnStart", settings.onStart);
    if (motion.isOver) return;  // cancelled by its own start
    if (!motion.apply) motion.apply = motion.begin();
  }
  // Set before the end callback, so that a new move started there finds this one over and has
  // nothing to cancel. With 0 legs it doesn't end by itself.
  motion.isOver = settings.legs > 0 && time + TINY >= settings.duration * settings.legs;
  // An odd number of legs ends on the target with 1, an even number back at the start with 0.
  motion.apply(motion.isOver ? settings.legs % 2 : WayAfter(time, settings));
  if (motion.isOver) Call("OnEnd", settings.onEnd);
}

// Only marks motions and erases none, since it may be called from within RunFrame's loop.
template <class Test>
void End(const Ref<SceneObject>& object, Test test) {
  for (const auto& motion : motions) {
    if (motion->object == object && !motion->isOver) motion->isOver = test(*motion);
  }
}

// Beyond the ends for the curves that overshoot.
template <class T>
T Between(const T& from, const T& to, float way) {
  // The sum may miss the target by a rounding error, so the end is taken as it is.
  return way == 1 ? to : from + (to - from) * way;
}

}  // namespace

void Tween::MoveTo(Ref<SceneObject> object, const Vec3& localPosition, TweenSettings settings) {
  CancelMoves(object);
  // Both functions outlive this call, so they capture copies, also of what came by reference. The
  // start is read in the outer one, after the delay.
  Start(object, Channel::Moves, std::move(settings), [=] {
    return [=, from = object->LocalPosition()](float way) {
      object->SetLocalPosition(Between(from, localPosition, way));
    };
  });
}

// The target is fixed now, even with a delay. Called at 4 on the way from 0 to 10, an offset of 10
// leads to 14, not 20.
void Tween::MoveBy(Ref<SceneObject> object, const Vec3& offset, TweenSettings settings) {
  MoveTo(object, object->LocalPosition() + offset, std::move(settings));
}

void Tween::MoveToInWorld(Ref<SceneObject> object, const Vec3& position, TweenSettings settings) {
  CancelMoves(object);
  Start(object, Channel::Moves, std::move(settings), [=] {
    return [=, from = object->Position()](float way) { object->SetPosition(Between(from, position, way)); };
  });
}

void Tween::MoveAxisTo(Ref<SceneObject> object, int axis, float value, TweenSettings settings) {
  Start(object, Channel::Moves, std::move(settings), [=] {
    return [=, from = object->LocalPosition()[axis]](float way) {
      // Read anew in each step, or this motion would undo what another does to the other two axes.
      Vec3 position = object->LocalPosition();
      position[axis] = Between(from, value, way);
      object->SetLocalPosition(position);
    };
  });
}

void Tween::Pulse(Ref<SceneObject> object, const Vec3& scaleUp, const Vec3& scaleNormal, float timeEachWay) {
  CancelMoves(object);
  auto scaleTo = [object](const Vec3& scale, TweenSettings settings) {
    Start(object, Channel::Moves, std::move(settings), [=] {
      return
          [=, from = object->LocalScale()](float way) { object->SetLocalScale(Between(from, scale, way)); };
    });
  };
  scaleTo(scaleUp, {.duration = timeEachWay});
  // Begins in the frame in which the first one ends. As it stands behind it in the list, it starts
  // from the full scale.
  scaleTo(scaleNormal, {.duration = timeEachWay, .delay = timeEachWay});
}

void Tween::CancelMoves(Ref<SceneObject> object) {
  End(object, [](const Motion& motion) { return motion.channel == Channel::Moves; });
}

// Doesn't ask where the object is: after the delay it jumps to the first place.
void Tween::Slide(Ref<SceneObject> object, const Vec3& localFrom, const Vec3& localTo,
                  TweenSettings settings) {
  Start(object, Channel::Others, std::move(settings),
        [=] { return [=](float way) { object->SetLocalPosition(Between(localFrom, localTo, way)); }; });
}

void Tween::ScaleTo(Ref<SceneObject> object, const Vec3& scale, TweenSettings settings) {
  Start(object, Channel::Others, std::move(settings), [=] {
    return [=, from = object->LocalScale()](float way) { object->SetLocalScale(Between(from, scale, way)); };
  });
}

void Tween::Scale(Ref<SceneObject> object, const Vec3& from, const Vec3& to, TweenSettings settings) {
  Start(object, Channel::Others, std::move(settings),
        [=] { return [=](float way) { object->SetLocalScale(Between(from, to, way)); }; });
}

void Tween::TurnTo(Ref<SceneObject> object, const Vec3& localAngles, TweenSettings settings) {
  Start(object, Channel::Others, std::move(settings), [=] {
    const Quat from = object->LocalRotation(), to = FromEuler(localAngles);
    // The turn still missing, seen from the object's own axes: from * turn gives to.
    Quat turn = glm::conjugate(from) * to;
    // A quaternion and its negative are the same orientation, but a negative w means the long way:
    // 270 degrees one way become 90 the other.
    if (turn.w < 0) turn = -turn;
    Vec3 axis(turn.x, turn.y, turn.z);
    float degrees = AngleBetween(from, to);
    if (degrees > 179.99f && axis.z < 0) axis = -axis;  // half a turn goes anticlockwise
    return [=](float way) { object->SetLocalRotation(way == 1 ? to : from * FromAxis(axis, degrees * way)); };
  });
}

// Adds to the angles as numbers, so 360 is a full round, where TurnTo would see nothing to turn.
void Tween::TurnBy(Ref<SceneObject> object, const Vec3& addedAngles, TweenSettings settings) {
  Start(object, Channel::Others, std::move(settings), [=] {
    return [=, from = object->LocalAngles()](float way) { object->SetLocalAngles(from + addedAngles * way); };
  });
}

// Blends the angles as numbers, too: from 350 to 10 it passes through 180.
void Tween::Turn(Ref<SceneObject> object, const Vec3& from, const Vec3& to, TweenSettings settings) {
  Start(object, Channel::Others, std::move(settings),
        [=] { return [=](float way) { object->SetLocalAngles(Between(from, to, way)); }; });
}

void Tween::Spin(Ref<SceneObject> object, const Vec3& axis, float degrees, float secondsARound) {
  Start(object, Channel::Others, {.duration = secondsARound, .legs = 0}, [=] {
    // Follows the clock and ignores the share of the way. The beginning lies one frame back, so
    // that the first step already turns.
    return [=, from = object->LocalRotation(), began = Clock::ExactTime() - Clock::FrameTime()](float) {
      // The remainder is taken in double precision before it becomes a float, which keeps a long
      // spin smooth. After 7 seconds with rounds of 3 it is 1.
      const auto time = static_cast<float>(std::fmod(Clock::ExactTime() - began, secondsARound));
      object->SetLocalRotation(from * FromAxis(axis, degrees * Progress(time, secondsARound)));
    };
  });
}

void Tween::Shake(Ref<SceneObject> object, const Vec3& degrees, float swings, TweenSettings settings) {
  Start(object, Channel::Others, std::move(settings), [=] {
    return [=, from = object->LocalRotation()](float way) {
      // With 2 swings, an eighth of the way is the first peak: the sine is 1 and the fading leaves
      // 0.875 of the degrees.
      const float swing = std::sin(way * swings * 2 * PI) * (1 - way);
      object->SetLocalRotation(way == 1 ? from : from * FromEuler(degrees * swing));
    };
  });
}

void Tween::Punch(Ref<SceneObject> object, const Vec3& scale, float duration) {
  Start(object, Channel::Others, {.duration = duration}, [=] {
    return [=, from = object->LocalScale()](float way) {
      // A sine that fades quickly, with a period of 0.3 of the way. Near 0.075 it reaches about
      // 0.6, so the scale given is aimed at but not reached; near 0.225 it swings about 0.2 to the
      // other side.
      const float swing = std::exp2(-10 * way) * std::sin(way * 2 * PI / 0.3f);
      object->SetLocalScale(way == 1 ? from : from + (scale - from) * swing);
    };
  });
}

// The object isn't changed here; it only decides how long the motion lives. Without duration and
// delay the code runs at once and again in the next step.
void Tween::Value(Ref<SceneObject> object, float from, float to, std::function<void(float)> code,
                  TweenSettings settings) {
  Start(object, Channel::Others, std::move(settings),
        [=, code = std::move(code)] { return [=](float way) { code(Between(from, to, way)); }; });
}

void Tween::Stop(Ref<SceneObject> object, bool jumpToEnd) {
  const auto running = motions;  // the code of a value may start others
  for (const auto& motion : running) {
    if (motion->object != object || motion->isOver || motion->channel != Channel::Others) continue;
    // Marked before its code runs, so that a Stop called from there doesn't come back to it.
    motion->isOver = true;
    if (!jumpToEnd) continue;
    Guarded("Tween", "Stop", [&] {
      // A motion still waiting for its delay has to begin first to know its end.
      if (!motion->apply) motion->apply = motion->begin();
      // An endless motion has no last leg, so its target is taken.
      motion->apply(motion->settings.legs == 0 ? 1 : motion->settings.legs % 2);
    });
  }
}

void Tween::CancelAll(Ref<SceneObject> object) {
  End(object, [](const Motion&) { return true; });
}

void Tween::RunFrame() {
  isRunning = true;
  for (size_t i = 0; i < motions.size(); ++i) {  // it grows when callbacks start others
    // A copy of the pointer, because a callback that starts a motion may move the list's memory.
    const auto motion = motions[i];
    if (!CanReceive(motion->object)) motion->isOver = true;
    if (motion->isOver || Clock::FrameCount() < motion->firstFrame) continue;
    // A motion whose step fails is dropped instead of failing again in each frame.
    if (!Guarded("Tween", "Step", [&] { Step(*motion); })) motion->isOver = true;
  }
  isRunning = false;
  // Only after the loop, as erasing within it would shift the places still to be visited.
  std::erase_if(motions, [](const auto& motion) { return motion->isOver; });
}
