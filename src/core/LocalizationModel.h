// The game's texts in fifteen languages, and the fonts that have their letters. What the player reads is a
// key that is looked up when it is shown.
#pragma once
#include "core/CoreEnums.h"
#include "core/InfoDocs.h"
#include "core/SaveDict.h"
#include "core/Singleton.h"

class Font;
class RichText;
class TextMesh;

class LocalizationModel : public Singleton<LocalizationModel>, public ISavable {
 public:
  enum class VNFont {
    RobotoWhite,
    CooperGoldCoin,
    CooperBlueDiamond,
    BlueDiamond,
    FightOutline,
    Chinese,
    Japanese,
    Korean
  };
  enum class VNTmpFont { RobotoBold, KoreanAdobeGothic, Yuanti };

  Language currentLanguage = Language::English;

  // An unknown key comes back as it is; an empty text stays empty.
  std::string GetLocalizedString(const std::string& iStringID) const;
  std::string GetLocalizedString(const std::string& iStringID, Language iLanguage) const;
  bool LocalizedStringExist(const std::string& iStringID) const {
    return TextsIn(currentLanguage).contains(iStringID);
  }
  // Which form of a noun follows a number in the player's language: "one", "few", "many" or "other".
  std::string PluralForm(float amount) const;
  void SetLanguage(Language iLanguage);
  static Language GetDefaultLanguage();

  std::shared_ptr<Font> GetFontData(VNFont iGHFont);
  void SetFont(Ref<TextMesh> iText, bool forceEnglish = false);
  void SetFontSpecial_FightText(Ref<TextMesh> iText, bool forceEnglish);
  void SetFont(Ref<RichText> tmpText) { SetFont(tmpText, currentLanguage); }
  void SetFont(Ref<RichText> tmpText, Language iLanguage);
  void SetFontAndText(Ref<RichText> tmpText, const std::string& text, bool localizationString) {
    SetFontAndText(tmpText, currentLanguage, text, localizationString);
  }
  void SetFontAndText(Ref<RichText> tmpText, Language iLanguage, const std::string& text,
                      bool localizationString);

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;

 private:
  using Texts = std::unordered_map<std::string, std::string>;  // by their keys

  const Texts& TextsIn(Language language) const;
  void GiveFont(Ref<TextMesh> text, VNFont latinFont, bool forceEnglish);

  mutable std::map<Language, Texts> localizations;  // read when they are first needed
  std::map<VNFont, std::shared_ptr<Font>> fontDataDict;
  std::map<VNTmpFont, std::shared_ptr<Font>> tmpFontDict;
};

// Shows a key's text on a text object and keeps up with the language.
class LocalizeText : public Component {
 public:
  Ref<TextMesh> targetText;  // none: the one on its own object
  std::string stringID, prefix, postfix;
  HAS_TEMPLATE_FIELDS

  virtual void UpdateLanguage(Language language);
  void OnCreate() override;
  void OnFirstFrame() override;
};
