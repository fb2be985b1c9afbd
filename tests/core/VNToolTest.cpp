/*
 * Checks how VNTool reads loose JSON, splits rows and writes texts. Its readers give back some
 * value even for bad input and put complaints in the log, so the tests look at both. The order of
 * the calls matters: the quiet ones come before the check for an empty log, and the messages are
 * compared in the order they were made.
 */
#include "core/VNTool.h"
#include "platform/Platform.h"
#include "platform/time/DateTime.h"

namespace {
// The number of Cat differs from its place in the list, and only the name counts when reading:
// "Cat" is found, the text "3" is not.
ENUM(Pet, None = 0, Cat = 3)

std::vector<std::string> LoggedTexts() {
  std::vector<std::string> texts;
  for (const LogEntry& entry : Log::Entries()) texts.push_back(entry.text);
  return texts;
}
using Texts = std::vector<std::string>;
}  // namespace

TEST(VNTool, LooseValuesNeverThrow) {
  const Json loose = {{"five", 5},          {"text", "x"},  {"yes", "True"},
                      {"nothing", nullptr}, {"pet", "Cat"}, {"wrong", "cat"}};
  EXPECT_EQ(VNTool::GetValueOrDefault("five", loose, 1), 5);
  EXPECT_EQ(VNTool::GetValueOrDefault("yes", loose, false), true);
  EXPECT_EQ(VNTool::GetValueOrDefault("nothing", loose, true), true);
  EXPECT_EQ(VNTool::GetValueOrDefault("missing", loose, 7), 7);
  EXPECT_EQ(VNTool::GetValueOrDefault("pet", loose, Pet::None), Pet::Cat);
  EXPECT_EQ(TryFromName<Pet>("3"), std::nullopt);
  EXPECT_TRUE(Log::Entries().empty());
  // Names are compared with their case, so "cat" is unknown and gives the default.
  EXPECT_EQ(VNTool::GetValueOrDefault("wrong", loose, Pet::None), Pet::None);
  EXPECT_EQ(VNTool::GetValueOrEmpty<int>("text", loose), 0);
  EXPECT_EQ(LoggedTexts(),
            (Texts{"ChangeType failed: no such name: cat: convert cat to (anonymous namespace)::Pet",
                   "ChangeType failed: not a number: convert x to int"}));
}

TEST(VNTool, ReadsByText) {
  const Json loose = {
      {"text", "x"}, {"half", "2.5"}, {"whole", 12}, {"when", "2026-03-01T12:00:00Z"}, {"none", nullptr}};
  // A text that is no number gives 0 and not the default of 7. The default is for null and for a
  // missing key, and of these only the missing key is logged.
  EXPECT_EQ(VNTool::GetIntFromDict("text", loose, 7), 0);
  EXPECT_EQ(VNTool::GetIntFromDict("none", loose, 7), 7);
  EXPECT_EQ(VNTool::GetIntFromDict("whole", loose), 12);
  EXPECT_TRUE(Log::Entries().empty());
  EXPECT_EQ(VNTool::GetIntFromDict("gone", loose, 7), 7);
  EXPECT_EQ(LoggedTexts(), Texts{"Key does not exist in Dictionary data:gone"});
}

TEST(VNTool, SplitsRows) {
  const std::map<std::string, Texts> rows{
      {R"(a,"b,c",d)", {"a", "b,c", "d"}},
      {"a,,b", {"a", "", "b"}},
      {R"("x,,y")", {"x,y"}},
      {R"(a,"b)", {"a"}},
      {"", {""}},
  };
  // A row has 250 cells whatever the input. Cells that were not filled hold no value and are
  // skipped below, while nothing between two commas is a cell with an empty text. Inside quotes a
  // comma belongs to the text and two become one. A quote that is never closed loses its cell.
  for (const auto& [input, cells] : rows) {
    const auto row = VNTool::ParseRow(input);
    ASSERT_EQ(row.size(), 250u) << input;
    Texts found;
    for (const auto& cell : row) {
      if (cell) found.push_back(*cell);
    }
    EXPECT_EQ(found, cells) << input;
  }
}

TEST(VNTool, ShowsSpansOfTime) {
  // Hours are not turned into days, so 26 stays 26.
  EXPECT_EQ(VNTool::ShowTimeSpanHoursMinutesSeconds(TimeSpan::FromMinutes(26 * 60 + 5)), "26:05:00");
  // Only the first match is replaced.
  EXPECT_EQ(VNTool::ReplaceStringInString("[NAME] and [NAME]", "[NAME]", "Bob"), "Bob and [NAME]");
}
