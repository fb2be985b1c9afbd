/*
 * Reads objects from JSON text and checks what arrives in their component fields, children and
 * references. Guest carries one field of each supported kind and Host extends it, so a template
 * can name either class. Party() builds the richest text, and the tests then copy it, change the
 * copy and read it again to see which values are shared. Faulty texts are judged by the single log
 * entry they leave.
 */
#include <gtest/gtest.h>

#include "platform/Platform.h"
#include "platform/objects/Templates.h"

namespace {
ENUM(Mood, Glum = -1, Calm, Merry = 5)

struct Taste {
  std::string dish;
  int stars = 1;
  RECORD_FIELDS(dish, stars)
};

class Guest : public Component {
 public:
  float age = 30;
  bool hungry = false;
  Mood mood = Mood::Calm;
  Vec3 seat{0};
  Color coat;
  PerLevel<int> plates{1, 2};
  std::vector<Taste> tastes;
  std::vector<Ref<SceneObject>> bags;
  Ref<Guest> neighbour;
  TEMPLATE_FIELDS(Component, age, hungry, mood, seat, coat, plates, tastes, bags, neighbour)
};
REGISTER_COMPONENT(Guest);

class Host : public Guest {
 public:
  int chairs = 4;
  // Guest is named as the base here, which is how a Host still accepts "age" besides its own
  // "chairs".
  TEMPLATE_FIELDS(Guest, chairs)
};
REGISTER_COMPONENT(Host);

Ref<SceneObject> Party() {
  return Templates::Read("Tests/Party", R"({
    "tag": "Party", "position": [1, 2],
    "components": {"Guest": {"age": 41.5, "mood": "Merry", "seat": [1, 2, 3], "coat": "ff8000", "plates": [3, 4],
      "tastes": [{"dish": "pie", "stars": 5}], "bags": ["./Bag", "/Bag/Purse"], "neighbour": "/Bag"}},
    "children": {"Bag": {"active": false, "components": {"Guest": {"neighbour": ".."}},
                         "children": {"Purse": {}}}}})");
}
}  // namespace

TEST(Templates, SetFieldsAndPointCopiesIntoThemselves) {
  auto copy = World::Copy(Party());
  auto guest = copy->Get<Guest>();
  EXPECT_EQ(Log::Entries().size(), 0u);
  EXPECT_EQ(guest->age, 41.5f);
  EXPECT_EQ(guest->mood, Mood::Merry);
  EXPECT_EQ(guest->seat, Vec3(1, 2, 3));
  // The coat is "ff8000", so green is hex 80, which is 128 of 255.
  EXPECT_NEAR(guest->coat.g, 128 / 255.0, 1e-5);
  EXPECT_EQ(guest->plates[1], 4);
  EXPECT_EQ(guest->tastes.at(0).stars, 5);
  EXPECT_EQ(guest->bags.at(1), copy->Child("Bag/Purse"));
  // The neighbour is the Guest on Bag, whose own neighbour ".." leads back up. Ending at this very
  // guest proves that both references were turned to the copy and do not still point into the
  // template.
  EXPECT_EQ(guest->neighbour->neighbour, guest);
  EXPECT_EQ(copy->Position(), Vec3(1, 2, 0));

  guest->age = 50;  // a copy of a live object takes the present values
  auto twin = World::Copy(copy);
  EXPECT_EQ(twin->Get<Guest>()->age, 50);
  EXPECT_EQ(twin->Get<Guest>()->neighbour->object, twin->Child("Bag").Get());
  // Reading under the same name again still gives 41.5, so the 50 stayed in the live copy.
  EXPECT_EQ(World::Copy(Party())->Get<Guest>()->age, 41.5f);
}

TEST(Templates, TakeAwayWhatAnyTemplateBelowThemBrings) {
  // The same piece is used twice, as the doll and as its Head. The null removes Clothes below Head
  // only, although they come from the inner piece and not from this text.
  const auto doll = Templates::Read("Tests/Doll", R"({
    "from": "Prefabs/Boss/Piece",
    "children": {"Head": {"from": "Prefabs/Boss/Piece", "children": {"Sprites": {"children": {"Clothes": null}}}}}})");
  EXPECT_TRUE(doll->Child("Sprites/Clothes"));
  EXPECT_TRUE(doll->Child("Head/Sprites/Skin"));
  EXPECT_FALSE(doll->Child("Head/Sprites/Clothes"));
}

TEST(Templates, GiveAComponentAnotherClass) {
  const auto host = Templates::Read("Tests/Host", R"({
    "components": {"Guest": {"age": 50, "class": "Host", "chairs": 6}}})")
                        ->Get<Host>();
  ASSERT_TRUE(host);
  EXPECT_EQ(host->age, 50);
  EXPECT_EQ(host->chairs, 6);
}

TEST(Templates, NameTheFileAndTheFieldOfAFault) {
  struct Case {
    const char* text;
    const char* complaint;
  };
  const Case cases[] = {
      {R"({"components": {"Ghost": {}}})", "unknown component Ghost"},
      {R"({"components": {"Guest": {"weight": 3}}})", "Guest > weight: there is no such field"},
      {R"({"components": {"Guest": {"mood": "Cross"}}})", "Guest > mood: no such name: Cross"},
      {R"({"components": {"Guest": {"age": "old"}}})", "Guest > age: "},
      {R"({"components": {"Guest": {"tastes": [{"colour": 1}]}}})",
       "Guest > tastes > colour: there is no such field"},
      {R"({"children": {"A": {"components": {"Guest": {"bags": ["/B"]}}}}})",
       "A > Guest > bags: there is no /B"},
      {R"({"layer": "Cellar"})", "layer: there is no layer Cellar"},
      {R"({"components": )", "parse error"},
  };
  for (const Case& fault : cases) {
    // The entries must be emptied for each case, as exactly one is expected afterwards.
    Log::ClearEntries();
    Templates::Read("Tests/Faulty", fault.text);
    ASSERT_EQ(Log::Entries().size(), 1u) << fault.text;
    EXPECT_TRUE(Log::Entries()[0].text.starts_with("resources/Tests/Faulty.json")) << Log::Entries()[0].text;
    EXPECT_NE(Log::Entries()[0].text.find(fault.complaint), std::string::npos) << Log::Entries()[0].text;
  }
}

TEST(Enumerations, KnowTheirNames) {
  EXPECT_EQ(ToName(Mood::Calm), "Calm");
  // A value without a name becomes its digits.
  EXPECT_EQ(ToName(static_cast<Mood>(3)), "3");
  // FromName also takes digits, while TryFromName accepts names alone and answers nullopt to the
  // same "5".
  EXPECT_EQ(FromName<Mood>("5"), Mood::Merry);
  EXPECT_EQ(TryFromName<Mood>("5"), std::nullopt);
  EXPECT_THROW(FromName<Mood>("merry"), std::invalid_argument);
  EXPECT_EQ(NamesIn<Mood>(), (std::vector<std::string>{"Glum", "Calm", "Merry"}));
}
