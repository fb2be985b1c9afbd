/*
 * Writes each name that a weapon, skin or boss part card can show into the label of that card, in
 * one language after another, and fails where the text had to shrink too far to fit.
 */
#include <gtest/gtest.h>

#include <regex>

#include "core/LocalizationModel.h"
#include "core/StartGame.h"
#include "platform/controls/TextFit.h"

// Whoever shops reads hundreds of names on small cards, also in languages with long words.
TEST(ListNames, AreReadableInEveryLanguage) {
  StartGame();
  struct Card {
    std::string prefab, name;
    std::regex keys;
  };
  // The pattern picks the rows of the text table that belong to a card by the ending of their key.
  const Card cards[] = {
      {"WeaponPanelItemPrefab", "Name", std::regex(".*_WEAPON")},
      {"WeaponSkinItem", "Name", std::regex(".*_WeaponCustomization")},
      {"BossesPanelContainer", "Left/Name", std::regex(".*_(BEARD|CLOTHES|EYE|GLASSES|HAIR|HAT|MOUTH|NOSE|SHOE)")}};
  for (const Language language : ValuesIn<Language>()) {
    LocalizationModel::instance()->SetLanguage(language);
    const auto texts = InfoDocs::GetBuiltInInfoDoc("Localization", {"STRING_ID", ToName(language)});
    ASSERT_TRUE(texts);
    for (const Card& card : cards) {
      const auto object = World::Copy(Templates::Load("Prefabs/HUD/" + card.prefab), Vec3(0));
      const auto label = object->Child(card.name)->Get<TextMesh>();
      for (const InfoDocRow& row : *texts) {
        // The whole key must match, so one that merely contains "_HAT" in the middle is passed
        // over.
        if (!std::regex_match(row.GetCell<std::string>("STRING_ID"), card.keys)) continue;
        label->SetText(row.GetCell<std::string>(ToName(language)));
        label->object->Get<TextFit>()->Fit();
        // Fitting shrinks the label by its scale, so less than 0.66 in height counts as
        // unreadable.
        EXPECT_GE(label->scale.y, 0.66f) << ToName(language) << ": " << label->text;
      }
      World::Destroy(object);
    }
  }
}
