/*
 * Lays a skin texture over a weapon's picture by way of shader parameters. For a sprite, Prepare
 * provides a material of its own, SetCustomization puts the skin in it and ApplyTiling fits the
 * scale. A movie uses its own Look instead and needs a second set of pictures, the gradient, to
 * mark where the skin goes.
 */
#include "weapons/framework/WeaponCustomizationSprite.h"

#include "core/LWFSprite.h"

REGISTER_COMPONENT(WeaponCustomizationSprite);
REGISTER_COMPONENT(WeaponCustomizationSpriteLWF);

std::vector<Ref<WeaponCustomizationSprite>> WeaponCustomizationSprite::FindAll(const SceneObject& object) {
  auto found = object.GetAllBelow<WeaponCustomizationSprite>(true);
  // The object's own layer can only be moved if it was found first: own, a, b becomes a, b, own.
  if (!found.empty() && found.front()->object == &object)
    std::rotate(found.begin(), found.begin() + 1, found.end());
  return found;
}

std::shared_ptr<Texture> WeaponCustomizationSprite::GetCustomizationFrom(
    WeaponCustomizationID iCustomization) {
  if (iCustomization == WeaponCustomizationID::None) return nullptr;
  auto skin = Texture::Load("WeaponCustomizations/" + ToName(iCustomization));
  if (!skin) Log::Error("Could not find Customization");
  return skin;
}

Material* WeaponCustomizationSprite::Prepare() {
  Ref<Renderer> renderer = object->Get<Renderer>();
  if (!renderer) {
    Log::Error("Can't find material on {}", object->Name());
    return nullptr;
  }
  // A new material is made only at first use or when the renderer has been given another one
  // since. Otherwise the one in place is kept, with everything set on it.
  if (!mat || renderer->SharedMaterial() != mat) {
    mat = renderer->OwnMaterial();
    mat->shader = "CustomizeSpriteShader";
  }
  return mat.get();
}

// One point of the skin covers one point of the picture.
void WeaponCustomizationSprite::ApplyTiling() {
  Ref<Sprite> sprite = object->Get<Sprite>();
  if (!mat || !texture || !sprite) return;
  const Vec2 size = sprite->NaturalSize() * SpriteCollection::PIXELS_PER_UNIT;
  // A picture of 200 by 100 pixels under a skin of 100 by 100 gives a tiling of 2 by 1, then
  // multiplied by textureScale.
  mat->SetTiling("_MainTex2", Vec2(size.x / static_cast<float>(texture->Width()),
                                   size.y / static_cast<float>(texture->Height())) *
                                  textureScale);
}

void WeaponCustomizationSprite::SetCustomization(WeaponCustomizationID iCustomization) {
  Ref<Renderer> renderer = object->Get<Renderer>();
  if (renderer) renderer->visible = iCustomization != WeaponCustomizationID::None;
  if (iCustomization == WeaponCustomizationID::None || !Prepare()) return;
  currentCustomization = iCustomization;
  auto skin = GetCustomizationFrom(iCustomization);
  if (!skin) {
    Log::Error("Can't find skin texture {}", ToName(iCustomization));
    return;
  }
  texture = skin;
  mat->Set("_MainTex2", texture);
  // Each new skin resets the colour, so SetMatColor has to be called after SetCustomization to
  // last.
  mat->Set("_Color", Color());
  ApplyTiling();
}

void WeaponCustomizationSprite::SetMatColor(const Color& color) {
  if (Prepare()) mat->Set("_Color", color);
}

void WeaponCustomizationSpriteLWF::SetCustomization(WeaponCustomizationID iCustomization) {
  const Ref<LWFSprite> movie = object->Get<LWFSprite>();
  if (!movie) return;
  Material& look = movie->Look();
  // Switched off first, so that no skin, or one that fails to load, leaves the movie without the
  // gradient effect.
  look.Set("_UseGradient", 0.0f);
  currentCustomization = iCustomization;
  if (iCustomization == WeaponCustomizationID::None) return;
  const auto skin = GetCustomizationFrom(iCustomization);
  // The gradient belongs to the movie and not to the skin, so it is loaded once and kept for later
  // skins.
  if (!gradient) gradient = movie->LoadOtherPictures("_gradient");
  if (!skin || !gradient) {
    Log::Error("Can't find skin texture {}", ToName(iCustomization));
    return;
  }
  look.shader = "CustomizeMovieShader";
  look.Set("_UseGradient", 1.0f);
  look.Set("_MainTex2", gradient);
  look.Set("_MainTex3", skin);
  // The casts matter: as whole numbers, a gradient 128 wide on a skin 256 wide would give 0
  // instead of 0.5.
  look.Set("_X", static_cast<float>(gradient->Width()) / static_cast<float>(skin->Width()) * textureScale);
  look.Set("_Y", static_cast<float>(gradient->Height()) / static_cast<float>(skin->Height()) * textureScale);
}
