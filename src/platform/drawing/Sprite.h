// A picture from a collection, standing in the world.
#pragma once
#include "platform/drawing/Anchor.h"
#include "platform/drawing/Area.h"
#include "platform/drawing/Renderer.h"
#include "platform/drawing/SpriteCollection.h"
#include "platform/objects/Event.h"

class Sprite : public Renderer {
 public:
  Color color;    // tints it; alpha included
  Vec3 scale{1};  // of the picture alone, on top of the object's
  bool flipX = false, flipY = false;
  Anchor anchor = Anchor::Center;
  Vec4 clip{0, 0, 1,
            1};  // shows only this part: x, y, width, height in fractions of the picture, from the lower left
  TEMPLATE_FIELDS(Renderer, color, scale, flipX, flipY, anchor, clip, collection, sprite)

  // An unknown name changes nothing.
  void SetSprite(const std::string& name);
  void SetSprite(std::shared_ptr<SpriteCollection> newCollection, const std::string& name);
  int SpriteId() const { return collection ? collection->IdOf(sprite) : 0; }
  const std::string& SpriteName() const { return sprite; }
  const std::shared_ptr<SpriteCollection>& Collection() const { return collection; }
  Event<Ref<Sprite>> SpriteChanged;

  // The size of the picture in world units, before any scale.
  Vec2 NaturalSize() const;
  // Where the picture lies in the texture that shaders see: its lower left and upper right corner in
  // fractions of it, and that texture's size in pixels.
  Vec4 TextureCorners() const;
  static Vec2 TextureSize();

  Bounds LocalBounds() const;  // in the object's own axes
  Bounds WorldBounds() const override;
  void Draw(Painter& painter) const final;

 protected:
  virtual void DrawPicture(Painter& painter) const;
  // The drawn size before the scale.
  virtual Vec2 Size() const { return NaturalSize(); }
  // The drawn rectangle in the object's own axes, and one with a part of the picture within it, both in
  // fractions.
  Area Rectangle() const;
  void DrawPart(Painter& painter, const Area& where, const Area& part) const;

  std::shared_ptr<SpriteCollection> collection;
  std::string sprite;
};

// Stretches only its middle: the borders keep their width. For panels and bars of any size.
class SlicedSprite : public Sprite {
 public:
  Vec2 dimensions{96, 96};  // in pixels
  Vec4 borders{0.3f};       // left, bottom, right, top, in fractions of the picture
  bool hasMiddle = true;
  TEMPLATE_FIELDS(Sprite, dimensions, borders, hasMiddle)

 protected:
  void DrawPicture(Painter& painter) const override;
  Vec2 Size() const override { return dimensions / SpriteCollection::PIXELS_PER_UNIT; }
};
