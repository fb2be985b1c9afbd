/*
 * Checks the texts of the game in its languages: whether the fonts have the letters, how a saved
 * language is restored, and how marks and counted nouns are formed. The model is added to a small
 * scene beside a game controller that is asleep. WithColon, Exclaimed and Counted are given no
 * model, so a test sets the language first and then calls them.
 */
#include <gtest/gtest.h>

#include "core/GameController.h"
#include "core/LocalizationModel.h"
#include "core/PlayScene.h"
#include "ui/framework/Labels.h"

namespace {
class LocalizationModelTest : public testing::Test {
 protected:
  void SetUp() override {
    scene.AddAsleep<GameController>();
    texts = scene.Add<LocalizationModel>();
  }
  PlayScene scene;
  Ref<LocalizationModel> texts;
};

TEST_F(LocalizationModelTest, EveryLanguageHasFontsWithItsLetters) {
  const auto table = InfoDocs::GetInfoDoc("Localization");
  const Ref<TextMesh> label = World::Create("Label")->Add<TextMesh>();
  const Ref<RichText> richLabel = World::Create("RichLabel")->Add<RichText>();
  // Plain and rich labels get their fonts by separate calls, so each letter of the language's
  // column has to be in both.
  for (Language language : ValuesIn<Language>()) {
    texts->SetLanguage(language);
    texts->SetFont(label, false);
    texts->SetFont(richLabel);
    std::set<char32_t> letters;
    for (const InfoDocRow& row : *table) {
      for (char32_t letter : ToCharacters(row.GetCell<std::string>(ToName(language)))) letters.insert(letter);
    }
    // A line break is never drawn, so a font needs no picture for it.
    letters.erase(U'\n');
    std::u32string missing;
    for (char32_t letter : letters) {
      if (!label->UsedFont().HasCharacter(letter) || !richLabel->UsedFont().HasCharacter(letter))
        missing += letter;
    }
    EXPECT_EQ(FromCharacters(missing), "") << ToName(language);
    // This character is from a range for private use. A font that said yes to everything would
    // pass the check above without proving anything.
    EXPECT_FALSE(label->UsedFont().HasCharacter(U'\U0010FFFD')) << "no letter at all";
  }
}

TEST_F(LocalizationModelTest, AnUnknownSavedLanguageGivesTheDevicesOwn) {
  SaveDict saved;
  // One is a number outside the enum, the other a name that it lacks. Turkish is set first, so
  // that a load which changes nothing can be noticed.
  for (const char* language : {"99", "Klingon"}) {
    saved.Set("currentLanguage", std::string(language));
    texts->SetLanguage(Language::Turkish);
    texts->LoadSaveDict(saved);
    EXPECT_EQ(texts->currentLanguage, LocalizationModel::GetDefaultLanguage());
  }
  saved.Set("currentLanguage", Language::Korean);
  texts->LoadSaveDict(saved);
  EXPECT_EQ(texts->currentLanguage, Language::Korean);
  EXPECT_EQ(texts->GetLocalizedString("no such key"), "no such key");
}

TEST_F(LocalizationModelTest, MarksStandAsEachLanguageHasThem) {
  texts->SetLanguage(Language::German);
  EXPECT_EQ(WithColon("ACCOUNT") + " " + Exclaimed("NOW"), "Konto: Jetzt!");
  texts->SetLanguage(Language::French);
  // French puts a space before both marks, one at which the line can't break. Spanish opens the
  // exclamation with a mark of its own.
  EXPECT_EQ(WithColon("ACCOUNT") + " " + Exclaimed("NOW"), "Compte\u00A0: Maintenant\u00A0!");
  texts->SetLanguage(Language::Spanish);
  EXPECT_EQ(WithColon("ACCOUNT") + " " + Exclaimed("NOW"), "Cuenta: ¡Ahora!");
  EXPECT_EQ(WithColon("BOSS_TROPHIES"), "Trofeos de jefe:");
}

TEST_F(LocalizationModelTest, NumbersGetTheirFormOfTheNoun) {
  const struct {
    Language language;
    float amount;
    // Russian goes by the last digits: 21 takes the form of 1, but 112 ends in 12 and takes the
    // form of 5. Japanese has a single form.
    const char* text;
  } cases[] = {{Language::English, 1, "1 Heart"},      {Language::English, 5, "5 Hearts"},
               {Language::Russian, 1, "1 Сердце"},     {Language::Russian, 3, "3 Сердца"},
               {Language::Russian, 5, "5 Сердец"},     {Language::Russian, 21, "21 Сердце"},
               {Language::Russian, 112, "112 Сердец"}, {Language::Japanese, 1, "1 ハート"}};
  for (const auto& c : cases) {
    texts->SetLanguage(c.language);
    EXPECT_EQ(Counted(c.amount, "HEARTS"), c.text);
  }
}
}  // namespace
