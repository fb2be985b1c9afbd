// What all panels and buttons do: show texts in the player's language, and click.
#pragma once
#include "platform/Platform.h"

std::string Localized(const std::string& key);
// "Language:", "Langue :", and "Now!", "Maintenant !", "¡Ya!".
std::string WithColon(const std::string& key);
std::string Exclaimed(const std::string& key);
// "1 Heart", "3 Hearts". The key is that of the plural; HEARTS_FEW and HEARTS_MANY are for languages with
// more than one: "3 сердца", "5 сердец".
std::string Counted(float amount, const std::string& things);
std::string NameOf(float amount, const std::string& things);
void ShowText(const Ref<TextMesh>& label, const std::string& text);  // in a font that has its letters
void ShowLocalized(const Ref<TextMesh>& label, const std::string& key);

void PlayClick();

// OnClick(closeButton, this, &StorePanel::Close);
template <class Owner, class Class>
void OnClick(const Ref<Button>& button, Owner* owner, void (Class::*operation)()) {
  button->Clicked.Subscribe(owner, [owner, operation](Ref<Button>) { (owner->*operation)(); });
}
