/*
 * Looks up texts by key, puts them on labels with the font set first, and plays the click of a
 * button.
 */
#include "ui/Labels.h"

#include "core/AudioController.h"
#include "core/LocalizationModel.h"

std::string Localized(const std::string& key) {
  return LocalizationModel::instance()->GetLocalizedString(key);
}

// Exactly 1 drops the last character of the key, so "COINS" is looked up as "COIN"; 0, 1.5 and 2
// keep the plural key.
std::string LocalizedName(double count, const std::string& pluralKey) {
  return Localized(count == 1 ? pluralKey.substr(0, pluralKey.size() - 1) : pluralKey);
}

std::string LocalizedCount(int count, const std::string& pluralKey) {
  return std::to_string(count) + " " + LocalizedName(count, pluralKey);
}

void ShowText(const Ref<TextMesh>& label, const std::string& text) {
  LocalizationModel::instance()->SetFont(label, false);
  label->SetText(text);
}

void ShowLocalized(const Ref<TextMesh>& label, const std::string& key) {
  ShowText(label, Localized(key));
}

void PlayClick() {
  AudioController::instance()->PlayUISound(SoundEnum::soundButtonClick, 1);
}
