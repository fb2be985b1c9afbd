// Fits the sprite beside it into the layout rectangle of its object, whenever either changes.
#pragma once
#include "platform/Platform.h"
#include "platform/controls/LayoutRect.h"

class SpriteRectAdjustor : public Component {
 public:
  float pixelToWorld = 100;    // pixels a unit, for sliced sprites
  bool adjustPivot = true;     // so that the picture sits in the middle of the rectangle
  bool adjustCollider = true;  // to the rectangle's size
  bool preserveAspect = true;  // else the picture is stretched
  TEMPLATE_FIELDS(Component, pixelToWorld, adjustPivot, adjustCollider, preserveAspect)

  void RefreshSpriteSize();
  void Sprite_SpriteChanged(Ref<Sprite> sprite) { RefreshSpriteSize(); }

  void OnEnable() override;
  void OnDisable() override;

 private:
  void Fit();
  bool refreshing = false;  // a refresh may cause the next
  Ref<Sprite> attachedSprite;
};
