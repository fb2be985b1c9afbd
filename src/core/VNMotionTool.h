// The part of VNTool that sets things in motion: moves, pulses, turns, fades, and gravity.
#pragma once
#include "platform/Platform.h"

class VNMotionTool {
 public:
  using Callback = std::function<void()>;

  // Local moves. Each first cancels the object's moves and pulses, which then call nobody. They run evenly,
  // or along the spring's curve; other curves are for the animations below.
  static void MoveTo(Ref<SceneObject> object, const Vec3& iPosition, float iDuration, float iDelay = 0,
                     Easing iEasing = Easing::Linear, Callback iStartDel = {}, Callback iEndDel = {});
  static void MoveTo(Ref<SceneObject> object, const Vec3& iPosition, Easing iEasing, float iDuration,
                     float iDelay) {
    MoveTo(object, iPosition, iDuration, iDelay, iEasing);
  }
  static void MoveBy(Ref<SceneObject> object, const Vec3& iPosition, float iDuration, float iDelay = 0,
                     Easing iEasing = Easing::Linear, Callback iStartDel = {}, Callback iEndDel = {});
  // From a local position to one in the world.
  static void Move(Ref<SceneObject> object, const Vec3& iBegin, const Vec3& iDestination, float iDuration,
                   float iDelay = 0, Easing iEasing = Easing::Linear, Callback iStartDel = {},
                   Callback iEndDel = {});
  static void Pulsate(Ref<SceneObject> object, const Vec3& scaleUp, const Vec3& scaleNormal, float scaleTime);

  // Animations of the interface, beside the moves. A new one cancels nothing, but for SimpleMoveGUI.
  static void SimpleMoveGUI(Ref<SceneObject> object, const Vec3& iBegin, const Vec3& iDestination,
                            float iDuration, float iDelay = 0, Easing iEasing = Easing::Linear,
                            Callback iStartDel = {}, Callback iEndDel = {});
  static void ScaleTo(Ref<SceneObject> object, const Vec3& iScale, float iDuration, float iDelay = 0,
                      Easing iEasing = Easing::Linear, Callback iStartDel = {}, Callback iEndDel = {});
  static void ScaleTo(Ref<SceneObject> object, const Vec3& iScale, float iDuration, Easing iEasingType) {
    ScaleTo(object, iScale, iDuration, 0, iEasingType);
  }
  static void ScaleBy(Ref<SceneObject> object, const Vec3& iScale, float iDuration, float iDelay = 0,
                      Easing iEasing = Easing::Linear, Callback iStartDel = {}, Callback iEndDel = {});
  static void Scale(Ref<SceneObject> object, const Vec3& iBegin, const Vec3& iDestination, float iDuration,
                    float iDelay = 0, Easing iEasing = Easing::Linear, Callback iStartDel = {},
                    Callback iEndDel = {});
  static void RotateTo(Ref<SceneObject> object, const Vec3& iPosition, float iDuration, float iDelay = 0,
                       Easing iEasing = Easing::Linear, Callback iStartDel = {}, Callback iEndDel = {});
  static void RotateBy(Ref<SceneObject> object, const Vec3& iPosition, float iDuration, float iDelay = 0,
                       Easing iEasing = Easing::Linear, Callback iStartDel = {}, Callback iEndDel = {});
  static void Rotate(Ref<SceneObject> object, const Vec3& iBegin, const Vec3& iDestination, float iDuration,
                     float iDelay = 0, Easing iEasing = Easing::Linear, Callback iStartDel = {},
                     Callback iEndDel = {});
  // So many degrees about each axis, and so many swings.
  static void Shake(Ref<SceneObject> object, const Vec3& iMagnitude, float iOscillation, float iDuration,
                    float iDelay = 0);
  // Leaves the object as it is, or puts it at the ends of its animations. Moves go on.
  static void StopAnimation(Ref<SceneObject> object, bool iEnd = false);

  // A new fade replaces the one that is running. No object, no fade.
  static void FadeTo(Ref<SceneObject> object, float iOpacity, float iDuration);
  static void FadeObject(Ref<SceneObject> object, float iOpacity, float iInDuration, float iStayDuration,
                         float iOutDuration);

  static void SetGravity(float gravity);
  static void ResetGavity();
};
