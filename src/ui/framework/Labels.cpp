#include "ui/framework/Labels.h"

#include "core/AudioController.h"
#include "core/LocalizationModel.h"

std::string Localized(const std::string& key) {
  return LocalizationModel::instance()->GetLocalizedString(key);
}

std::string NameOf(float amount, const std::string& things) {
  const std::string one = things.substr(0, things.size() - 1);
  return Localized(amount == 1 && LocalizationModel::instance()->LocalizedStringExist(one) ? one : things);
}

std::string Counted(float amount, const std::string& things) {
  return NumberText(amount) + " " + NameOf(amount, things);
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
