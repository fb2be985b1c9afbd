// One weapon in the quick bar: a tap selects it, holding it makes it a favourite or ends that.
#pragma once
#include "platform/Platform.h"
#include "weapons/framework/WeaponEnums.h"

class FavouriteListItemScript : public Component {
 public:
  static constexpr float BUTTON_HOLD_DELAY = 0.5f;

  Ref<Sprite> weaponIcon;
  Ref<SceneObject> favouriteSprite, selectedSprite;
  Ref<ScrollItem> container;
  Ref<Button> buttonComponent;
  TEMPLATE_FIELDS(Component, weaponIcon, favouriteSprite, selectedSprite, container, buttonComponent)

  WeaponID weapon = WeaponID::None;  // none: an empty icon, which takes no notice of anything

  void Initialize(WeaponID weaponID);
  void UpdateIcon();
  void ToggleFavourite();
  void SelectWeapon();
  Ref<ScrollItem> GetContainer() const { return container; }

  void OnCreate() override;
  void OnFrame() override;

 private:
  void ButtonCallback(Ref<Control> button, const ControlTouch& touch);
  void ButtonPressed() { buttonHeld = true; }
  void ButtonReleased();
  void EndHold();
  void WeaponChanged(WeaponID newWeapon);

  float buttonTimer = 0;  // seconds held so far
  bool buttonHeld = false;
};
