/*
 * Tells a tap from a hold with one timer. A press sets buttonHeld, OnFrame adds up the time and
 * toggles the favourite when the delay is reached, and a release before that selects the weapon
 * instead. The icon's marks are set from what WeaponController says at that moment.
 */
#include "weapons/panels/FavouriteListItemScript.h"

#include "core/GameController.h"
#include "core/VNTool.h"
#include "weapons/framework/WeaponController.h"

REGISTER_COMPONENT(FavouriteListItemScript);

void FavouriteListItemScript::OnCreate() {
  buttonComponent->Touched.Subscribe(this, &FavouriteListItemScript::ButtonCallback);
  GameController::instance()->WeaponChangedDelegate.Subscribe(this, &FavouriteListItemScript::WeaponChanged);
}

void FavouriteListItemScript::Initialize(WeaponID weaponID) {
  weapon = weaponID;
  VNTool::ChangeSprite(weaponIcon, "weaponIcon" + ToName(weapon));
  UpdateIcon();
}

void FavouriteListItemScript::UpdateIcon() {
  if (weapon == WeaponID::None) return;
  // Called directly to refresh the selection mark, which does not depend on the argument.
  WeaponChanged(weapon);
  favouriteSprite->SetActive(WeaponController::instance()->IsFavouriteWeapon(weapon));
}

void FavouriteListItemScript::WeaponChanged(WeaponID newWeapon) {
  if (weapon == WeaponID::None) return;
  selectedSprite->SetActive(weapon == WeaponController::instance()->lastSelectedWeapon);
}

void FavouriteListItemScript::ToggleFavourite() {
  const Ref<WeaponController> weapons = WeaponController::instance();
  if (weapon == WeaponID::None) return;
  if (weapons->IsFavouriteWeapon(weapon)) {
    weapons->RemoveFavouriteWeapon(weapon);
  } else {
    weapons->AddFavouriteWeapon(weapon);
  }
}

void FavouriteListItemScript::SelectWeapon() {
  if (weapon != WeaponID::None) WeaponController::instance()->SelectWeapon(weapon);
}

void FavouriteListItemScript::OnFrame() {
  if (!buttonHeld) return;
  buttonTimer += Clock::FrameTime();
  // Acts while the button is still held: at 0.5 s, not at the release.
  if (buttonTimer < BUTTON_HOLD_DELAY) return;
  buttonHeld = false;  // the time stays, so that letting go selects nothing
  ToggleFavourite();
}

void FavouriteListItemScript::ButtonCallback(Ref<Control> button, const ControlTouch& touch) {
  switch (touch.action) {
    case ControlAction::Press:
      return ButtonPressed();
    case ControlAction::Tap:
      return ButtonReleased();
    case ControlAction::Drag:
    case ControlAction::ReleasedOff:
      // Forgets the time, so a press that turns into a drag does not grow into a toggle.
      return EndHold();
    default:
      return;
  }
}

void FavouriteListItemScript::ButtonReleased() {
  // Read before EndHold sets the timer to 0, or a hold of 0.6 s would count as short and select as
  // well.
  const bool wasShort = buttonTimer < BUTTON_HOLD_DELAY;
  EndHold();
  if (wasShort) SelectWeapon();
}

void FavouriteListItemScript::EndHold() {
  // ButtonPressed does not clear the timer, so without this the next press would start with the
  // old time.
  buttonTimer = 0;
  buttonHeld = false;
}
