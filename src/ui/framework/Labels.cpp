/*
 * Turns keys into finished texts in the player's language, with the punctuation and plural forms
 * that it asks for. The functions build on one another: Counted on NameOf, and the marks on
 * Localized, which reads the language at each call. A text already shown therefore has to be set
 * again when the language changes.
 */
#include "ui/framework/Labels.h"

#include "core/AudioController.h"
#include "core/LocalizationModel.h"

std::string Localized(const std::string& key) {
  return LocalizationModel::instance()->GetLocalizedString(key);
}

namespace {

// French keeps its marks a little away from the word, but on the same line.
std::string WithMark(const std::string& text, char mark) {
  const bool isFrench = LocalizationModel::instance()->currentLanguage == Language::French;
  return text + (isFrench ? "\u00A0" : "") + mark;
}

}  // namespace

// It opens a line, while the text may also stand within a sentence.
std::string WithColon(const std::string& key) {
  // Split into characters first, as a letter such as "я" takes two bytes in UTF-8 and could not be
  // cut off by byte.
  const std::u32string text = ToCharacters(Localized(key));
  return WithMark(UpperCase(FromCharacters(text.substr(0, 1))) + FromCharacters(text.substr(1)), ':');
}

std::string Exclaimed(const std::string& key) {
  const bool isSpanish = LocalizationModel::instance()->currentLanguage == Language::Spanish;
  return (isSpanish ? "¡" : "") + WithMark(Localized(key), '!');
}

std::string NameOf(float amount, const std::string& things) {
  const auto texts = LocalizationModel::instance();
  const std::string form = texts->PluralForm(amount);
  // For HEARTS, the form "one" gives HEART and "few" gives HEARTS_FEW.
  const std::string key =
      form == "one" ? things.substr(0, things.size() - 1) : things + "_" + UpperCase(form);
  // A language without the special form falls back to the plain plural, here HEARTS.
  return Localized(texts->LocalizedStringExist(key) ? key : things);
}

std::string Counted(float amount, const std::string& things) {
  return NumberText(amount) + " " + NameOf(amount, things);
}

void ShowText(const Ref<TextMesh>& label, const std::string& text) {
  LocalizationModel::instance()->SetFont(label);
  label->SetText(text);
}

void ShowLocalized(const Ref<TextMesh>& label, const std::string& key) {
  ShowText(label, Localized(key));
}

void PlayClick() {
  AudioController::instance()->PlayUISound(SoundEnum::soundButtonClick, 1);
}
