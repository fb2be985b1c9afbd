/*
 * Places and draws single pictures and panels with fixed borders. SetSprite changes what is shown,
 * and SpriteId gives 0 when there is nothing to show, which Draw checks before it calls
 * DrawPicture. Sprite draws one part and SlicedSprite up to nine, through DrawPart, which finds
 * the picture in the atlas and turns fractions of Rectangle into a place.
 */
#include "platform/drawing/Sprite.h"

#include "platform/drawing/Atlas.h"
#include "platform/drawing/Painter.h"

REGISTER_COMPONENT(Sprite);
REGISTER_COMPONENT(SlicedSprite);

void Sprite::SetSprite(const std::string& name) {
  SetSprite(collection, name);
}

void Sprite::SetSprite(std::shared_ptr<SpriteCollection> newCollection, const std::string& name) {
  if (!newCollection || !newCollection->IdOf(name)) return;
  // The same picture again raises no event, so an animator may set it in each frame.
  if (newCollection == collection && name == sprite) return;
  collection = std::move(newCollection);
  sprite = name;
  SpriteChanged(this);
}

Vec2 Sprite::NaturalSize() const {
  return collection ? collection->PixelSize(SpriteId()) / SpriteCollection::PIXELS_PER_UNIT : Vec2(0);
}

Vec4 Sprite::TextureCorners() const {
  if (!SpriteId() || !Graphics::IsRunning()) return {0, 0, 1, 1};
  const AtlasPlace& place = Atlas::Find(*collection, SpriteId());
  return {place.low, place.high};
}

Vec2 Sprite::TextureSize() {
  return Vec2(Graphics::PAGE_SIZE);
}

Area Sprite::Rectangle() const {
  const Vec2 size = Size() * Vec2(scale);
  // Puts the anchor's point at the object's origin. A negative scale makes low greater than high,
  // which mirrors the picture; LocalBounds sorts the corners again.
  const Vec2 low = -FractionOf(anchor) * size;
  return {low, low + size};
}

Bounds Sprite::LocalBounds() const {
  const Area area = Rectangle();
  return {Vec3(glm::min(area.min, area.max), 0), Vec3(glm::max(area.min, area.max), 0)};
}

Bounds Sprite::WorldBounds() const {
  return LocalBounds().Placed(object->Matrix());
}

void Sprite::Draw(Painter& painter) const {
  if (SpriteId() && color.a > 0 && painter.IsNear(WorldBounds())) DrawPicture(painter);
}

void Sprite::DrawPart(Painter& painter, const Area& where, const Area& part) const {
  const AtlasPlace& place = Atlas::Find(*collection, SpriteId());
  Area shown = part;
  // The edges change sides, so the part is read backwards: 0 to 0.25 becomes 1 to 0.75. The place
  // stays.
  if (flipX) shown.min.x = 1 - part.min.x, shown.max.x = 1 - part.max.x;
  if (flipY) shown.min.y = 1 - part.min.y, shown.max.y = 1 - part.max.y;
  painter.Picture(place, object->Matrix(), Rectangle().Part(where), color, shown);
}

void Sprite::DrawPicture(Painter& painter) const {
  Area part{{clip.x, clip.y}, {clip.x + clip.z, clip.y + clip.w}};
  // A pixel of the empty space around the picture makes its edges smooth.
  const Vec2 pixel = 1.0f / glm::max(collection->PixelSize(SpriteId()), Vec2(1));
  // Only edges of the picture itself are widened, not those cut by clip. A picture 100 pixels wide
  // is drawn from -0.01 to 1.01, and its rectangle grows alike, so nothing is stretched.
  for (int axis : {0, 1}) {
    if (part.min[axis] <= 0) part.min[axis] = -pixel[axis];
    if (part.max[axis] >= 1) part.max[axis] = 1 + pixel[axis];
  }
  DrawPart(painter, part, part);
}

void SlicedSprite::DrawPicture(Painter& painter) const {
  const Vec2 pixels = collection->PixelSize(SpriteId());
  // Borders that do not fit shrink together.
  const Vec2 low = Vec2(borders.x, borders.y), high = Vec2(borders.z, borders.w);
  // Borders of 0.3 on 100 pixels need 60. At a width of 96 room is 1; at 30 it is 0.5, each border
  // gets 15 pixels and the middle none.
  const Vec2 room = glm::min(Vec2(1), dimensions / glm::max((low + high) * pixels, Vec2(0.001f)));
  const Vec2 lowEdge = low * pixels * room / dimensions, highEdge = high * pixels * room / dimensions;
  // Cuts through the panel here, through the picture below; cell by cell the second is stretched
  // over the first.
  const float whereX[] = {0, lowEdge.x, 1 - highEdge.x, 1}, whereY[] = {0, lowEdge.y, 1 - highEdge.y, 1};
  const float partX[] = {0, low.x, 1 - high.x, 1}, partY[] = {0, low.y, 1 - high.y, 1};
  for (int y = 0; y < 3; ++y) {
    for (int x = 0; x < 3; ++x) {
      if (x == 1 && y == 1 && !hasMiddle) continue;
      DrawPart(painter, {{whereX[x], whereY[y]}, {whereX[x + 1], whereY[y + 1]}},
               {{partX[x], partY[y]}, {partX[x + 1], partY[y + 1]}});
    }
  }
}
