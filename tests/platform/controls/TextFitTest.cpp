/*
 * Checks that TextFit shrinks or wraps a text to stay inside its box, and that typed text is shown
 * as it was typed. AsTyped guards player text so that colour marks in it are not read as marks,
 * while the game's own marks around it still work. Characters without a glyph take no room.
 */
#include <gtest/gtest.h>

#include "platform/Platform.h"
#include "platform/controls/TextFit.h"
#include "platform/controls/TypedText.h"

TEST(TextFit, ShrinksWhatIsTooLongAndCutsNoWord) {
  const auto text = World::Create("Text")->Add<TextMesh>();
  const auto fit = text->object->Add<TextFit>();
  fit->box = {3, 1};
  fit->wraps = true;
  // The same text mesh goes through all cases, so the last "OK" shows that it grows back after a
  // long text. Single words must shrink to one line; sentences may wrap.
  for (const auto& [words, isOneLine] : {std::pair{"OK", true},
                                         {"Einverständniserklärung", true},
                                         {"a much longer text that needs several lines to be read", false},
                                         {"개인정보처리방침동의서확인", true},  // Korean has words
                                         {"ボスをたたいてコインをあつめよう、もっともっと", false},
                                         {"OK", true}}) {
    text->SetText(words);
    World::RunFrame();
    const Vec3 size = text->WorldBounds().Size();
    EXPECT_LE(size.x, 3.001f) << words;
    EXPECT_LE(size.y, 1.001f) << words;
    EXPECT_EQ(text->LineCount() == 1, isOneLine) << words;
  }
  EXPECT_EQ(text->scale, Vec3(1));  // short again
  text->SetText("Strahlenpistole");
  // About 200 widths, because rounding could split the word at just a few of them. Fit is called
  // directly, so no frame has to run.
  for (fit->box.x = 1; fit->box.x < 3; fit->box.x += 0.01f) {
    fit->Fit();
    EXPECT_EQ(text->LineCount(), 1) << fit->box.x;
  }
}

TEST(TypedText, ShowsMarksAsTheyStand) {
  const std::string typed = "^Cff0000ffred <color=#00ff00>green";
  const auto text = World::Create("Text")->Add<TextMesh>();
  text->SetText("^Cf6dd4eff" + AsTyped(typed));
  EXPECT_EQ(text->WrappedText(), typed);
  const auto rich = World::Create("Text")->Add<RichText>();
  rich->text = "<color=#f6dd4e>" + AsTyped(typed) + "</color>";
  EXPECT_EQ(rich->WrappedText(), typed);
}

TEST(TypedText, LeavesOutWhatNoFontHasButForEmoji) {
  const auto text = World::Create("Text")->Add<TextMesh>();
  const auto widthOf = [&](const char* typed) {
    text->SetText(typed);
    return text->WorldBounds().Size().x;
  };
  // A code point for private use: it adds no width, and the font returns no glyph that could be
  // drawn as a box.
  EXPECT_FLOAT_EQ(widthOf("Hi \U0010FFFD!"), widthOf("Hi !"));
  EXPECT_FALSE(text->UsedFont().GlyphOf(U'\U0010FFFD', 32)) << "a box";
  EXPECT_GT(widthOf("\U0001F602"), 0);
  // Three code points but two pictures: the last one gives the hand its skin tone and adds no
  // width.
  EXPECT_FLOAT_EQ(widthOf("\U0001F389\U0001F44B\U0001F3FD"), widthOf("\u263A\u263A")) << "a party and a hand";
}
