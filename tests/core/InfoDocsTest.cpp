/*
 * Checks how tables are read from the copies kept on the device. StoreCopy puts a scrambled text
 * where GetInfoDoc looks first, and the rows are then read cell by cell. A cell that can't be read
 * gives false, and the last argument of TryGetCell decides whether that is logged as well.
 */
#include "core/InfoDocs.h"
#include "core/VNEncryption.h"
#include "platform/Platform.h"
#include "platform/files/Files.h"
#include "weapons/framework/WeaponEnums.h"

namespace {
void StoreCopy(const std::string& table, const std::string& text) {
  Files::Write(InfoDocs::CachePath(table), VNEncryption::SimpleEncrypt(text));
}
}  // namespace

TEST(InfoDocs, TheServersCopyIsScrambledAndComesFirst) {
  StoreCopy("TestInfo", R"([{"Name": "Überboss", "Price": 5, "Note": null}, {"Name": "Frog"}])");
  EXPECT_EQ(Files::Read(InfoDocs::CachePath("TestInfo"))->find("Frog"), std::string::npos);
  const auto table = InfoDocs::GetInfoDoc("TestInfo");
  ASSERT_TRUE(table);
  ASSERT_EQ(table->GetRowCount(), 2);
  const InfoDocRow &boss = *table->begin(), &frog = *(table->begin() + 1);
  EXPECT_EQ(boss.GetCell<int>("Price"), 5);
  std::string text = "old";
  // A null cell counts as read and empties the text, whereas the missing cell below fails and
  // still sets the price to 0.
  EXPECT_TRUE(boss.TryGetCell("Note", text, true));
  EXPECT_EQ(text, "");
  int price = 3;
  EXPECT_FALSE(frog.TryGetCell("Price", price, false));
  EXPECT_EQ(price, 0);
  EXPECT_TRUE(Log::Entries().empty());
  // With true as the last argument both failures are logged, in the order of the calls.
  EXPECT_FALSE(boss.TryGetCell("Name", price, true));
  EXPECT_FALSE(boss.TryGetCell("Size", price, true));
  ASSERT_EQ(Log::Entries().size(), 2u);
  EXPECT_EQ(Log::Entries()[0].text, "ChangeType failed: not a number: convert Überboss to int");
  EXPECT_EQ(Log::Entries()[1].text, "Size column not found.");
}

TEST(InfoDocs, TakesDefinedNamesOnly) {
  StoreCopy("TestInfo", R"([{"Part": "Wood"}, {"Part": "1234567890"}, {"Part": 2}])");
  const auto table = InfoDocs::GetInfoDoc("TestInfo");
  std::vector<bool> areRead;
  for (const InfoDocRow& row : *table) {
    WeaponPartID part;
    areRead.push_back(row.TryGetCell("Part", part, false));
  }
  // A string of digits that names no part is refused, and so is a bare number.
  EXPECT_EQ(areRead, (std::vector<bool>{true, false, false}));
}

TEST(InfoDocs, ADamagedCopyIsThrownAway) {
  const std::string path = InfoDocs::CachePath("TestInfo");
  // In turn a text that breaks off, an object where a list is expected, and a list whose row is no
  // object.
  for (const std::string text : {R"([{"Name": "Fr)", R"({"Name": "Frog"})", "[1]"}) {
    StoreCopy("TestInfo", text);
    EXPECT_FALSE(InfoDocs::GetInfoDoc("TestInfo")) << text;
    EXPECT_FALSE(Files::Exists(path)) << text;
  }
  Files::Write(path, "not even scrambled");
  EXPECT_EQ(InfoDocs::LoadAsText("TestInfo"), "");
  EXPECT_FALSE(Files::Exists(path));
}
