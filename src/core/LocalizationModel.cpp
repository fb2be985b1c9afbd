/*
 * Provides the texts, plural forms and fonts of the current language. A language's texts are read
 * from the built-in table at the first request and then kept, as are fonts once they are loaded. A
 * change goes through SetLanguage, which stores the language and raises LanguageChangedDelegate;
 * each LocalizeText with a label answers by setting its font and text anew. Loading a save takes
 * the same path.
 */
#include "core/LocalizationModel.h"

#include <unicode/plurrule.h>

#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/VNConst.h"
#include "platform/device/Device.h"

REGISTER_COMPONENT(LocalizationModel);
REGISTER_SAVABLE(LocalizationModel);
REGISTER_COMPONENT(LocalizeText);
DEFINE_TEMPLATE_FIELDS(LocalizeText, Component, targetText, stringID, prefix, postfix)

namespace {
// Read in both directions: from the device's code to a language, and in PluralForm from a language
// to its first code. The map is sorted, so ChineseTrad is found as "zh" before "zh-Hant". English
// has no entry because both directions fall back to it.
const std::map<std::string, Language> LANGUAGE_CODES{{"zh", Language::ChineseTrad},
                                                     {"zh-Hant", Language::ChineseTrad},
                                                     {"zh-Hans", Language::ChineseSimp},
                                                     {"da", Language::Danish},
                                                     {"nl", Language::Dutch},
                                                     {"fr", Language::French},
                                                     {"de", Language::German},
                                                     {"it", Language::Italian},
                                                     {"ja", Language::Japanese},
                                                     {"ko", Language::Korean},
                                                     {"no", Language::Norwegian},
                                                     {"ru", Language::Russian},
                                                     {"es", Language::Spanish},
                                                     {"sv", Language::Swedish},
                                                     {"tr", Language::Turkish}};

// Chinese characters are wider than the texts were laid out for.
constexpr float CHINESE_WRAP_WIDTH = 0.7f;

// The enumerator's value is the index, so the names must keep the order of the enumeration, and a
// new font needs its name at the matching place. The same holds for the function below.
const char* NameOf(LocalizationModel::VNFont font) {
  static constexpr const char* names[] = {"RobotoWhite", "CooperGoldCoin", "CooperBlueDiamond",
                                          "BlueDiamond", "FightOutline",   "Chinese",
                                          "Japanese",    "Korean"};
  return names[static_cast<size_t>(font)];
}

const char* NameOf(LocalizationModel::VNTmpFont font) {
  static constexpr const char* names[] = {"RobotoBold", "KoreanAdobeGothic", "Yuanti"};
  return names[static_cast<size_t>(font)];
}
}  // namespace

const LocalizationModel::Texts& LocalizationModel::TextsIn(Language language) const {
  // The empty entry is made before the table is read. If there is no table, it stays and later
  // calls do not ask again; each lookup then gives back its key.
  auto [found, isNew] = localizations.try_emplace(language);
  Texts& texts = found->second;
  if (!isNew) return texts;
  const std::string column = ToName(language);
  const auto table = InfoDocs::GetBuiltInInfoDoc("Localization", {"STRING_ID", column});
  if (!table) return texts;
  for (const InfoDocRow& row : *table) {
    std::string key, text;
    if (!row.TryGetCell("STRING_ID", key, true)) {
      Log::Error("STRING_ID parsing failed at {}", key);
      continue;
    }
    // The row is entered even after this error, so a lookup finds the key and does not fall back
    // to showing it.
    if (!row.TryGetCell(column, text, true)) Log::Error("{} has no {} text", key, column);
    // Of two rows with the same key the first one wins. Keys are compared after trimming.
    const bool isNewKey = texts.emplace(Trimmed(key), Trimmed(text)).second;
    if (!isNewKey && GameModel::isTestMode) Log::Error("Duplicated Localization Key:{}", key);
  }
  return texts;
}

std::string LocalizationModel::GetLocalizedString(const std::string& iStringID) const {
  return GetLocalizedString(iStringID, currentLanguage);
}

std::string LocalizationModel::GetLocalizedString(const std::string& iStringID, Language iLanguage) const {
  const Texts& texts = TextsIn(iLanguage);
  const auto found = texts.find(iStringID);
  // An unknown id is returned as it is, so a missing text shows up as its id on the screen.
  return found == texts.end() ? iStringID : found->second;
}

// Gives the ICU plural category of the amount: in English 1 is "one" and 2 is "other", while in
// Russian 2 is "few". If the rules cannot be made, the result is empty.
std::string LocalizationModel::PluralForm(float amount) const {
  const auto code = std::find_if(LANGUAGE_CODES.begin(), LANGUAGE_CODES.end(),
                                 [this](const auto& entry) { return entry.second == currentLanguage; });
  UErrorCode fault = U_ZERO_ERROR;
  const std::unique_ptr<icu::PluralRules> rules(
      icu::PluralRules::forLocale(code == LANGUAGE_CODES.end() ? "en" : code->first.c_str(), fault));
  std::string form;
  if (U_SUCCESS(fault)) rules->select(static_cast<double>(amount)).toUTF8String(form);
  return form;
}

void LocalizationModel::SetLanguage(Language iLanguage) {
  // Must be set before the event is raised: LocalizeText ignores the language it is told and reads
  // this one.
  currentLanguage = iLanguage;
  GameController::instance()->LanguageChangedDelegate(currentLanguage);
}

Language LocalizationModel::GetDefaultLanguage() {
  // The whole code must match: "de" gives German, but "de-AT" would give English.
  auto found = LANGUAGE_CODES.find(Device::Language());
  return found == LANGUAGE_CODES.end() ? Language::English : found->second;
}

std::shared_ptr<Font> LocalizationModel::GetFontData(VNFont iGHFont) {
  // A reference into the dictionary, so the assignment below stores the font for later calls.
  // After a failed load the entry stays null, and the next call tries and logs again.
  std::shared_ptr<Font>& font = fontDataDict[iGHFont];
  if (!font) font = Font::Load(std::string(VNConst::FONT_PATH) + "Font" + NameOf(iGHFont) + "data");
  if (!font) Log::Error("there is no font {}", NameOf(iGHFont));
  return font;
}

void LocalizationModel::SetFont(Ref<TextMesh> iText, bool forceEnglish) {
  GiveFont(iText, VNFont::RobotoWhite, forceEnglish);
}

void LocalizationModel::SetFontSpecial_FightText(Ref<TextMesh> iText, bool forceEnglish) {
  GiveFont(iText, VNFont::FightOutline, forceEnglish);
}

void LocalizationModel::GiveFont(Ref<TextMesh> text, VNFont latinFont, bool forceEnglish) {
  if (!text) return;
  VNFont wanted = latinFont;
  // With forceEnglish the caller's Latin font is used whatever the current language is.
  if (!forceEnglish) {
    switch (currentLanguage) {
      case Language::Korean:
        wanted = VNFont::Korean;
        break;
      case Language::Japanese:
        wanted = VNFont::Japanese;
        break;
      case Language::ChineseTrad:
      case Language::ChineseSimp:
        wanted = VNFont::Chinese;
        break;
      default:
        break;
    }
  }
  const std::shared_ptr<Font> chinese = GetFontData(VNFont::Chinese);
  // The font the text has now tells whether its width has already been narrowed. Without this test
  // each repeated call in Chinese would narrow it again.
  const bool wasChinese = text->font && text->font == chinese;
  const bool becomesChinese = wanted == VNFont::Chinese;
  const auto width = static_cast<float>(text->wrapWidth);
  // Going to Chinese, a width of 500 becomes 350; leaving it, the division brings 350 back to 500.
  if (becomesChinese && !wasChinese) text->wrapWidth = static_cast<int>(width * CHINESE_WRAP_WIDTH);
  if (wasChinese && !becomesChinese) text->wrapWidth = static_cast<int>(width / CHINESE_WRAP_WIDTH);
  if (std::shared_ptr<Font> font = GetFontData(wanted)) text->font = font;
}

// Goes by the language it is given, not by the current one. Japanese shares a font with Chinese
// here, unlike in GiveFont, where it has its own.
void LocalizationModel::SetFont(Ref<RichText> tmpText, Language iLanguage) {
  if (!tmpText) return;
  VNTmpFont wanted = VNTmpFont::RobotoBold;
  switch (iLanguage) {
    case Language::ChineseSimp:
    case Language::ChineseTrad:
    case Language::Japanese:
      wanted = VNTmpFont::Yuanti;
      tmpText->lineSpacing = -10;
      break;
    case Language::Korean:
      wanted = VNTmpFont::KoreanAdobeGothic;
      tmpText->lineSpacing = -22;
      break;
    case Language::English:
      break;
    default:
      tmpText->lineSpacing = -13;
      break;
  }
  std::shared_ptr<Font>& font = tmpFontDict[wanted];
  if (!font) font = Font::Load(std::string(VNConst::FONT_PATH) + NameOf(wanted));
  // If the font cannot be loaded, the text keeps the one it has.
  if (font) tmpText->font = font;
}

void LocalizationModel::SetFontAndText(Ref<RichText> tmpText, Language iLanguage, const std::string& text,
                                       bool localizationString) {
  if (!tmpText) return;
  SetFont(tmpText, iLanguage);
  // With localizationString the text is an id to look up; otherwise it is shown as given.
  tmpText->text = localizationString ? GetLocalizedString(text) : text;
}

SaveDict LocalizationModel::GetSaveDict() {
  SaveDict saveDict;
  saveDict.Set("currentLanguage", currentLanguage);
  return saveDict;
}

void LocalizationModel::LoadSaveDict(const SaveDict& saveDict) {
  const Language saved = saveDict.GetValueOrDefault("currentLanguage", GetDefaultLanguage());
  const auto& known = NamesOf(Language{}).Values();
  // A save without the entry has already been given the device's language above. This catches a
  // stored value that belongs to no enumerator and replaces it in the same way.
  const bool isKnown = std::find(known.begin(), known.end(), ToInt(saved)) != known.end();
  SetLanguage(isKnown ? saved : GetDefaultLanguage());
}

void LocalizeText::OnCreate() {
  // A label set in the template comes first, then the TextMesh on the same object. With neither,
  // the component stays idle.
  if (!targetText) targetText = object->Get<TextMesh>();
  if (targetText)
    GameController::instance()->LanguageChangedDelegate.Subscribe(this, &LocalizeText::UpdateLanguage);
}

void LocalizeText::OnFirstFrame() {
  // The event tells only of later changes, so the language that is already set has to be applied
  // once here.
  if (targetText) UpdateLanguage(LocalizationModel::instance()->currentLanguage);
}

// Needs a targetText; both ways in are taken only when there is one.
void LocalizeText::UpdateLanguage(Language) {
  Ref<LocalizationModel> texts = LocalizationModel::instance();
  texts->SetFont(targetText);
  // Only the middle part is looked up; prefix and postfix stay the same in every language.
  targetText->SetText(prefix + texts->GetLocalizedString(stringID) + postfix);
}
