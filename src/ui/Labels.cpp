#include "ui/Labels.h"

#include "core/AudioController.h"
#include "core/LocalizationModel.h"

std::string Localized(const std::string& key) {
  return LocalizationModel::instance()->GetLocalizedString(key);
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
