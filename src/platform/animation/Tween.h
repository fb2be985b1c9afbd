// Motions of scene objects over game time, on two channels that do not disturb each other:
//
//   Tween::MoveTo(capsule, {0, 0, -10}, {1.5f, 0, Easing::Spring});
//   Tween::TurnTo(capsule, {0, 0, 90}, {.duration = 1, .onEnd = [this] { Open(); }});
//
// A motion takes its first step in the frame that starts it, ends exactly on its target, and goes quietly
// with its object. It runs on while the object is switched off.
#pragma once
#include <functional>

#include "platform/animation/Easing.h"
#include "platform/objects/SceneObject.h"

struct TweenSettings {
  float duration = 0;  // 0 is there at once
  float delay = 0;     // it starts from where the object is by then
  Easing easing = Easing::Linear;
  std::function<void()> onStart = {}, onEnd = {};
  int legs = 1;  // 2 is there and back, 4 is that twice, 0 for ever
};

class Tween {
 public:
  // The first channel. A new move or pulse cancels those that are running; they stop where they are and call
  // nobody.
  static void MoveTo(Ref<SceneObject> object, const Vec3& localPosition, TweenSettings settings);
  static void MoveBy(Ref<SceneObject> object, const Vec3& offset, TweenSettings settings);  // from here, now
  static void MoveToInWorld(Ref<SceneObject> object, const Vec3& position, TweenSettings settings);
  static void Pulse(Ref<SceneObject> object, const Vec3& scaleUp, const Vec3& scaleNormal, float timeEachWay);
  // One axis (0, 1 or 2) of the local position. It cancels nothing, so that two axes can move in their own
  // time.
  static void MoveAxisTo(Ref<SceneObject> object, int axis, float value, TweenSettings settings);
  static void CancelMoves(Ref<SceneObject> object);

  // The second channel. A new motion cancels nothing.
  static void Slide(Ref<SceneObject> object, const Vec3& localFrom, const Vec3& localTo,
                    TweenSettings settings);
  static void ScaleTo(Ref<SceneObject> object, const Vec3& scale, TweenSettings settings);
  static void Scale(Ref<SceneObject> object, const Vec3& from, const Vec3& to, TweenSettings settings);
  // The shorter way.
  static void TurnTo(Ref<SceneObject> object, const Vec3& localAngles, TweenSettings settings);
  // The whole way.
  static void TurnBy(Ref<SceneObject> object, const Vec3& addedAngles, TweenSettings settings);
  static void Turn(Ref<SceneObject> object, const Vec3& from, const Vec3& to, TweenSettings settings);
  // About an own axis, for ever; each round begins from the first orientation.
  static void Spin(Ref<SceneObject> object, const Vec3& axis, float degrees, float secondsARound);
  // Swings so often by so many degrees about each axis, less and less.
  static void Shake(Ref<SceneObject> object, const Vec3& degrees, float swings, TweenSettings settings);
  // The scale springs towards a value and back.
  static void Punch(Ref<SceneObject> object, const Vec3& scale, float duration = 1);
  // Hands a number to the code in every frame; lives as long as the object.
  static void Value(Ref<SceneObject> object, float from, float to, std::function<void(float)> code,
                    TweenSettings settings);
  // Leaves the object as it is, or puts it at the ends of its motions. Nobody is called.
  static void Stop(Ref<SceneObject> object, bool jumpToEnd = false);

  static void CancelAll(Ref<SceneObject> object);  // both channels

  static void RunFrame();  // for the frame itself
};
