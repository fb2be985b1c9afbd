// Base of animations whose names are the values of an enumeration. When nothing more is queued, they return
// to their default animation.
//
//   class MonsterLWFSprite : public TypedLWFSprite<MonsterAnimations, MonsterAnimations::Idle1> {};
#pragma once
#include "core/LWFSprite.h"

template <NamedEnum E, E FirstDefault>
class TypedLWFSprite : public LWFSprite {
 public:
  // Beside the base's events of these names, which carry texts.
  Event<E> animationStartDelegate, animationCompleteDelegate;

  static E GetEnum(const std::string& animString) { return FromName<E>(animString); }
  E defaultAnimation() const { return GetEnum(LWFSprite::defaultAnimation); }
  E currentAnimation() const { return GetEnum(LWFSprite::currentAnimation()); }
  void PlayDefaultAnimation() { PlayAnimation(LWFSprite::defaultAnimation, LWFAnimationClipType::Loop, 0); }

  void OnCreate() override {
    LWFSprite::OnCreate();
    LWFSprite::animationStartDelegate.Subscribe(this, [this](const std::string& name) {
      if (auto animation = TryFromName<E>(name)) animationStartDelegate(*animation);
    });
    LWFSprite::animationCompleteDelegate.Subscribe(this, [this](const std::string& name) {
      if (auto animation = TryFromName<E>(name)) animationCompleteDelegate(*animation);
      if (IsQueueEmpty()) PlayDefaultAnimation();
    });
    SetDefaultAnimation(FirstDefault);
    PlayDefaultAnimation();
  }
};
