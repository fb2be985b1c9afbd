// The layer of a weapon's picture that wears its skin.
#pragma once
#include "platform/Platform.h"
#include "weapons/framework/WeaponEnums.h"

class WeaponCustomizationSprite : public Component {
 public:
  float textureScale = 1;
  TEMPLATE_FIELDS(Component, textureScale)

  // The layers of an object: those of its children, then its own.
  static std::vector<Ref<WeaponCustomizationSprite>> FindAll(const SceneObject& object);
  static std::shared_ptr<Texture> GetCustomizationFrom(WeaponCustomizationID iCustomization);

  virtual void SetCustomization(WeaponCustomizationID iCustomization);
  void SetMatColor(const Color& color);

 protected:
  Material* Prepare();  // none when the object has nothing to draw
  void ApplyTiling();

  std::shared_ptr<Texture> texture;  // of the skin
  std::shared_ptr<Material> mat;
  WeaponCustomizationID currentCustomization = WeaponCustomizationID::None;
};

// The same for a weapon that is a movie. What is painted stands in pictures called like the movie's own, with
// "_gradient" behind.
class WeaponCustomizationSpriteLWF : public WeaponCustomizationSprite {
 public:
  WeaponID weaponID = WeaponID::None;
  TEMPLATE_FIELDS(WeaponCustomizationSprite, weaponID)

  void SetCustomization(WeaponCustomizationID iCustomization) override;

 private:
  std::shared_ptr<Texture> gradient;
};
