/*
 * Pins down the text helpers: filling patterns, writing numbers, counting and cutting by
 * character, Unicode letter cases and kinds, and judging email addresses. Most tests run a table
 * of inputs against exact results. Faulty input is part of the contract: a bad pattern comes back
 * unchanged with one logged error, and broken bytes are still counted.
 */
#include <gtest/gtest.h>

#include "platform/log/Log.h"
#include "platform/text/Email.h"
#include "platform/text/Text.h"

namespace {

TEST(Text, FormatFillsPlaces) {
  EXPECT_EQ(FormatText("{0} of {1:00}", "one", 7), "one of 07");
  // Places may repeat and come in any order: 2, then 1.5, then 2 again.
  EXPECT_EQ(FormatText("{1}{0}{1}", 1.5f, 2), "21.52");
  // A doubled brace stands for a plain one, so the outer pairs become single braces around the
  // value.
  EXPECT_EQ(FormatText("{{{0}}}", 1), "{1}");
}

TEST(Text, FormatReportsAMisfitAndKeepsThePattern) {
  // There is one argument, so {1} already points past the end. The last pattern has an index too
  // large for an integer.
  for (const char* pattern : {"{1}", "{", "}", "{x}", "{0", "{}", "{-1}", "{99999999999999999999}"}) {
    Log::ClearEntries();
    EXPECT_EQ(FormatText(pattern, 5), pattern);
    ASSERT_EQ(Log::Entries().size(), 1u) << pattern;
    EXPECT_EQ(Log::Entries()[0].kind, LogKind::Error);
  }
}

TEST(Text, Numbers) {
  // Floats are written with seven significant digits and no exponent, so 12345678 is rounded to
  // 12345680.
  struct {
    float value;
    const char* text;
  } plain[] = {{3, "3"},
               {1.5f, "1.5"},
               {0.1f, "0.1"},
               {-0.25f, "-0.25"},
               {12345678, "12345680"},
               {0.00001f, "0.00001"},
               {1 / 3.0f, "0.3333333"}};
  for (const auto& c : plain) EXPECT_EQ(NumberText(c.value), c.text);

  // A 0 in the form is a digit that is written in any case, a # one that is left out when it is
  // not needed. A value that rounds to zero loses its minus sign, as -0.001 does.
  struct {
    double value;
    const char *form, *text;
  } forms[] = {{7.6, "0", "8"},         {7, "000", "007"},       {1.5, "0.##", "1.5"},  {2, "0.##", "2"},
               {0.256, "0.##", "0.26"}, {3.5, "00.00", "03.50"}, {-0.001, "0.##", "0"}, {123, "00", "123"}};
  for (const auto& c : forms) EXPECT_EQ(NumberText(c.value, std::string_view(c.form)), c.text);
}

TEST(Text, CountsAndCutsCharacters) {
  EXPECT_EQ(CharacterCount("Bøß 木🎈"), 6);
  EXPECT_EQ(CutText("Bøß 木🎈", 3), "Bøß");
  // The length of 9 reaches past the end, so the cut takes just the two characters that remain.
  EXPECT_EQ(CutText("Bøß 木🎈", 4, 9), "木🎈");
  EXPECT_EQ(CutText("ab", 5, 1), "");
  // Each broken byte counts as one character: the letter and two stray bytes make 3.
  EXPECT_EQ(CharacterCount("a\xff\xc3"), 3);
}

TEST(Text, KnowsAllOfUnicode) {
  EXPECT_EQ(LowerCase("ÄRGER Ж"), "ärger ж");
  // One letter may become two, so the result can be longer than the input.
  EXPECT_EQ(UpperCase("straße ж"), "STRASSE Ж");
  EXPECT_EQ(Trimmed("\u3000\t a b\u00a0\n"), "a b");
  EXPECT_EQ(Trimmed(" \n"), "");
  EXPECT_TRUE(IsLetter(U'木') && !IsLetter(U'1') && !IsLetter(U' '));
  EXPECT_TRUE(IsDigit(U'٣') && !IsDigit(U'½'));
  EXPECT_TRUE(IsPunctuation(U'!') && IsPunctuation(U'。') && !IsPunctuation(U'-') && !IsPunctuation(U'('));
}

TEST(Email, Addresses) {
  for (const char* good : {"a@b.de", "first.last-x@mail.example.com", "a@[1.2.3.4]", "a@1.2.3.4",
                           "anna@web.email", "anna+boss@web.de", "o'neil@b.xn--p1ai"}) {
    EXPECT_TRUE(IsEmailAddress(good)) << good;
  }
  for (const char* bad : {"", "a", "@b.de", "a@b", "a@.de", "a b@c.de", "a@b.d", "a@b.de,", "a@@b.de",
                          "a@[1.2.3]", "a@[b.c.d.4]"}) {
    EXPECT_FALSE(IsEmailAddress(bad)) << bad;
  }
  // A very long text without an @ sign must simply be refused, not exhaust the stack.
  EXPECT_FALSE(IsEmailAddress(std::string(1000000, 'a')));
}

}  // namespace
