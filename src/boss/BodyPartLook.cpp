// The colours and poses of a body part.
#include "boss/BodyPartKinds.h"
#include "boss/BossLWFSprite.h"
#include "boss/BossScript.h"
#include "core/GameController.h"
#include "platform/drawing/Sprite.h"

namespace {
// Parts may come out below zero, which a change towards a darker colour needs. Alpha is taken away
// like the other three.
Color Difference(const Color& a, const Color& b) {
  return {a.r - b.r, a.g - b.g, a.b - b.b, a.a - b.a};
}
// Part 0 gives from itself and part 1 adds the whole way: red 1 with a way of -0.6 is 0.7 at part
// 0.5.
Color Moved(const Color& from, const Color& way, float part) {
  return {from.r + way.r * part, from.g + way.g * part, from.b + way.b * part, from.a + way.a * part};
}

// Empty when there is no animation, so a caller has to cope with a piece that has only a sprite.
std::optional<Color> TintOf(const Ref<BossLWFSprite>& animation) {
  if (!animation) return std::nullopt;
  return animation->Look().ColorOf("_Color");
}

// Paints whichever of the two pictures is there, both in the same colour. ChangeColor relies on
// this: while it fades the animation, the sprite goes along.
void Tint(const Ref<BossLWFSprite>& animation, const Ref<Sprite>& sprite, const Color& color) {
  if (animation) animation->Look().Set("_Color", color);
  if (sprite) sprite->color = color;
}
}  // namespace

// The warning does not end the call: a piece with a sprite alone still takes the colour.
void BodyPart::SetSkinColor(const Color& color) {
  if (!skinLWFSprite) Log::Warning("Setting skin color, skin factory null");
  Tint(skinLWFSprite, skinSprite, color);
}

void BodyPart::SetClothesColor(const Color& color) {
  Tint(clothesLWFSprite, clothesSprite, color);
}

void BodyPart::SetSkinColorOverTime(const Color& color, float time) {
  RestartRoutine("SetSkinColorOverTime",
                 ChangeColor(skinLWFSprite, skinSprite, color, time, &BodyPart::SetSkinColor));
}

void BodyPart::SetClothesColorOverTime(const Color& color, float time) {
  // A pointer to a virtual method calls the override, so on a foot each step colours the shoe as
  // well.
  RestartRoutine("SetClothesColorOverTime",
                 ChangeColor(clothesLWFSprite, clothesSprite, color, time, &BodyPart::SetClothesColor));
}

// The parameters come by value because the routine goes on after the caller's own arguments are
// gone.
Routine BodyPart::ChangeColor(Ref<BossLWFSprite> animation, Ref<Sprite> sprite, Color target, float time,
                              SetColor set) {
  // First from the animation's colour, then from the sprite's, which has none left to go when both were
  // alike.
  for (const bool isSprite : {false, true}) {
    if (isSprite ? !sprite : !animation) continue;
    // An animation that tells no colour counts as having reached the target, which leaves the fade
    // to the sprite's pass.
    const Color from = isSprite ? sprite->color : TintOf(animation).value_or(target);
    if (from == target) continue;
    co_await OverTime(time,
                      [=, this](float done) { (this->*set)(Moved(from, Difference(target, from), done)); });
    (this->*set)(target);
  }
}

void BodyPart::SubtractFromSkinColor(const Color& amountToSubtractBy) {
  const auto tint = TintOf(skinLWFSprite);
  if (tint) {
    SetSkinColor(Difference(*tint, amountToSubtractBy));
  } else {
    Log::Warning("Coloring skin, skin material null");
  }
  if (skinSprite) SetSkinColor(Difference(skinSprite->color, amountToSubtractBy));
}

void BodyPart::SetStencilShader() {
  if (GameController::instance()->disableMaskBuffer || !skinSprite) return;
  // A new material for this sprite alone; a change to the shared one would show on whatever else
  // is drawn with it.
  auto material = std::make_shared<Material>("BlendVertexColorZDepth");
  // The new material has no picture of its own yet, so the old one's texture is carried over.
  if (auto current = skinSprite->SharedMaterial()) material->SetMainTexture(current->MainTexture());
  skinSprite->SetMaterial(material);
}

// Poses.

void BodyPart::SetBodyPartPosition(const Vec3& position) {
  // Only x and y are taken: (2, 1, 9) for a piece at depth -0.5 puts it at (2, 1, -0.5).
  object->SetLocalPosition(AtDepth(position, object->LocalPosition().z));
}
void BodyPart::SetBodyPartRotation(const Vec3& degrees) {
  object->SetLocalAngles(degrees);
}
void BodyPart::SetBodyPartSpritesPosition(const Vec3& position) {
  spritesContainer->SetLocalPosition(AtDepth(position, spritesContainer->LocalPosition().z));
}
void BodyPart::SetBodyPartSpritesRotation(const Vec3& degrees) {
  spritesContainer->SetLocalAngles(degrees);
}
void BodyPart::SetBodyPartSpritesScale(const Vec3& scale) {
  spritesContainer->SetLocalScale(scale);
}

namespace {
// Turning up over the top goes on instead of back all the way; turning down does not.
Vec3 Unwound(const Vec3& from, Vec3 to) {
  // From 350 to 10 is -340, so the goal becomes 370 and the turn is 20 degrees. From 10 to 350 is
  // +340 and stays a turn of 340.
  if (to.z - from.z < -180) to.z += 360;
  return to;
}
}  // namespace

void BodyPart::SetBodyPartPositionOverTime(const Vec3& position, float time) {
  StartChange("SetBodyPartPositionOverTime", object->LocalPosition(), position, position, time,
              &BodyPart::SetBodyPartPosition);
}
void BodyPart::SetBodyPartRotationOverTime(const Vec3& degrees, float time) {
  const Vec3 from = object->LocalAngles();
  // The way may lead to 370, but the last step sets the angle that was asked for, here 10. That is
  // why the goal and the target are handed over apart.
  StartChange("SetBodyPartRotationOverTime", from, Unwound(from, degrees), degrees, time,
              &BodyPart::SetBodyPartRotation);
}
void BodyPart::SetBodyPartScaleOverTime(const Vec3& scale, float time) {
  // SetBodyPartScale does nothing in this class, so the routine runs its time without effect
  // unless a subclass overrides it.
  StartChange("SetBodyPartScaleOverTime", object->LocalScale(), scale, scale, time,
              &BodyPart::SetBodyPartScale);
}
void BodyPart::SetBodyPartSpritesPositionOverTime(const Vec3& position, float time) {
  StartChange("SetBodyPartSpritesPositionOverTime", spritesContainer->LocalPosition(), position, position,
              time, &BodyPart::SetBodyPartSpritesPosition);
}
void BodyPart::SetBodyPartSpritesRotationOverTime(const Vec3& degrees, float time) {
  const Vec3 from = spritesContainer->LocalAngles();
  StartChange("SetBodyPartSpritesRotationOverTime", from, Unwound(from, degrees), degrees, time,
              &BodyPart::SetBodyPartSpritesRotation);
}
void BodyPart::SetBodyPartSpritesScaleOverTime(const Vec3& scale, float time) {
  StartChange("SetBodyPartSpritesScaleOverTime", spritesContainer->LocalScale(), scale, scale, time,
              &BodyPart::SetBodyPartSpritesScale);
}

void BodyPart::StartChange(const char* name, const Vec3& from, const Vec3& to, const Vec3& target, float time,
                           SetVector set) {
  // Stopped even when there is nowhere to go: asking for the pose a piece has right now holds it
  // there. The name is the key, so each kind of change needs its own.
  StopRoutine(name);
  if (from != to) StartRoutine(name, Change(from, to, target, time, set));
}

Routine BodyPart::Change(Vec3 from, Vec3 to, Vec3 target, float time, SetVector set) {
  // Halfway from 350 to 370 this sets 360. The target is set once more at the end, so that no
  // rounding stays behind.
  co_await OverTime(time, [=, this](float done) { (this->*set)(from + (to - from) * done); });
  (this->*set)(target);
}
