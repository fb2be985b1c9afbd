// The boss's speech bubble: appears with a text, glides after his head for a while, and goes when its time is
// up or when it is touched.
#pragma once
#include "core/TouchableObject.h"

class BubbleScript : public Component {
 public:
  float CHAR_SIZE = 1;  // scale of a text that needs no shrinking
  Ref<TextMesh> bubbleText;
  float X_OFFSSET = 0, Y_OFFSSET = 2.6f;  // from the head
  Ref<TouchableObject> bubbleTouchArea;
  TEMPLATE_FIELDS(Component, CHAR_SIZE, bubbleText, X_OFFSSET, Y_OFFSSET, bubbleTouchArea)

  Ref<SceneObject> bossTransform;  // the head that it follows; none: the nearest boss's
  bool isShowing = false;          // from the start of a fade-in to the end of the next fade-out

  void SetBossTransform(Ref<SceneObject> iBossTransform) { bossTransform = iBossTransform; }
  void SetText(const std::string& iText);  // does not show it
  void FadeInText(float iDur = 0.3f);
  void FadeOutText(float iDur = 0.3f);
  void BubbleTouched(int touchIndex, TouchType touchType, Vec3 position);

  void OnCreate() override;
  void OnFirstFrame() override;
  void OnFrame() override;

 private:
  Routine FadeIn(float duration);
  Routine FadeOut(float duration);
  Routine StopFollowingSoon();
  void SetAlpha(float alpha);
  void GrowAroundText();
  void FollowHead();
  Vec3 InView(const Vec3& place) const;  // the nearest place where all of it shows, beside what is open

  bool followBoss = false;
  bool isFadeingIn = false, isFadeingOut = false;
  bool touched = false;
  float autoHideTimer = 0;  // runs while it is shown and nothing else happens
  Ref<SlicedSprite> sprite;
  Ref<BoxCollider> collider;
};
