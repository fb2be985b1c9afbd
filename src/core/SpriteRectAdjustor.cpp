/*
 * Scales a sprite to fill its object's layout rectangle. Enabling subscribes to both the sprite's
 * and the rectangle's changes, and either one leads through RefreshSpriteSize to Fit. Fit measures
 * the rectangle in the world, sets the scale, then corrects pivot and collider.
 */
#include "core/SpriteRectAdjustor.h"

#include "core/VNSceneTool.h"

REGISTER_COMPONENT(SpriteRectAdjustor);

void SpriteRectAdjustor::OnEnable() {
  // Drops earlier subscriptions first, so enabling twice doesn't make each change count twice.
  OnDisable();
  attachedSprite = object->Get<Sprite>();
  if (!attachedSprite) {
    Log::Error("{}: a sprite must be attached", VNSceneTool::GetObjectPath(*object));
    return;
  }
  attachedSprite->SpriteChanged.Subscribe(this, &SpriteRectAdjustor::Sprite_SpriteChanged);
  object->Get<LayoutRect>()->Resized.Subscribe(this, &SpriteRectAdjustor::RefreshSpriteSize);
  RefreshSpriteSize();
}

void SpriteRectAdjustor::OnDisable() {
  if (attachedSprite)
    attachedSprite->SpriteChanged.Unsubscribe(this, &SpriteRectAdjustor::Sprite_SpriteChanged);
  if (auto rect = object->Get<LayoutRect>())
    rect->Resized.Unsubscribe(this, &SpriteRectAdjustor::RefreshSpriteSize);
}

void SpriteRectAdjustor::RefreshSpriteSize() {
  // Fit changes the sprite and the rectangle, whose events can lead back here; the flag ends that
  // circle. It must be cleared afterwards, or later changes would be ignored.
  if (refreshing) return;
  refreshing = true;
  Guarded("SpriteRectAdjustor", "Fit", [&] { Fit(); });
  refreshing = false;
}

void SpriteRectAdjustor::Fit() {
  const Ref<LayoutRect> rect = object->Get<LayoutRect>();
  const auto corners = rect->WorldCorners();
  Bounds room{corners[0], corners[0]};
  for (const Vec3& corner : corners) room = room.With(corner);
  if (!attachedSprite) return;
  if (rect->anchorMin == rect->anchorMax) {
    Log::Warning("{}: the rectangle must stretch between anchors", VNSceneTool::GetObjectPath(*object));
    rect->anchorMin = Vec2(0);
    rect->anchorMax = Vec2(1);
  }
  if (!attachedSprite->SpriteId()) return;

  const auto sliced = attachedSprite.As<SlicedSprite>();
  // 200 pixels at 100 pixels a unit are 2 units.
  const Vec2 natural = sliced ? sliced->dimensions / pixelToWorld : attachedSprite->NaturalSize();
  Vec3& scale = attachedSprite->scale;
  const Vec2 size(room.Size());
  if (natural.x == 0 || size.x == 0) scale.x = 0;
  if (natural.y == 0 || size.y == 0) scale.y = 0;
  // Leaves before the division by natural, which may hold a zero.
  if (scale.x == 0 || scale.y == 0) return;
  const Vec2 fit = size / natural;
  // A room of 4 by 2 and a picture of 2 by 2 give fit (2, 1): with preserveAspect both sides take
  // 1, otherwise the width doubles.
  const Vec3 factor = preserveAspect ? Vec3(std::min(fit.x, fit.y)) : Vec3(fit, 1);
  scale = factor / object->WorldScale();

  if (adjustPivot) {
    // The picture's middle as a share of the room: at 0.6 across, the pivot moves by -0.1.
    const Vec2 center = Vec2(attachedSprite->WorldBounds().Center() - room.min) / size;
    rect->pivot += 0.5f - center;
  }
  const auto box = object->Get<BoxCollider>();
  if (adjustCollider && box) box->size = Vec3(rect->Size(), box->size.z);
}
