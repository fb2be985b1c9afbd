/*
 * Tests the conversion between JSON and typed values in both directions. Loose input is turned
 * into the wanted type or refused, saved values must survive the way through text, and a bad entry
 * of a map is dropped alone. Fruit and Basket stand in for the enums and structs of the game.
 */
#include "platform/Platform.h"
#include "platform/files/Json.h"
#include "platform/time/DateTime.h"

namespace {
ENUM(Fruit, None = -1, Apple = 0, Pear = 3)

struct Basket {
  int count = 0;
  std::map<Fruit, float> prices;
};
void to_json(Json& json, const Basket& basket) {
  json = {{"count", basket.count}, {"prices", ToJson(basket.prices)}};
}
void from_json(const Json& json, Basket& basket) {
  // A missing key throws here, as at() does not add one.
  basket.count = FromJson<int>(json.at("count"));
  basket.prices = FromJson<std::map<Fruit, float>>(json.at("prices"));
}

// Goes from JSON to T and back to text, so that a table can hold each result as a string; any
// exception becomes "fails".
template <class T>
std::string Converted(const char* json) {
  try {
    return TextOf(ToJson(FromJson<T>(*ParseJson(json))));
  } catch (const std::exception&) {
    return "fails";
  }
}
}  // namespace

TEST(Json, LooseValuesBecomeTypedOnes) {
  struct Case {
    const char* json;
    const char *whole, *real, *flag, *text;
  };
  // Halves round to the even neighbour: 12.5 gives 12 and 13.5 gives 14. 3000000000 is beyond the
  // largest int, 2147483647, and fails rather than wraps. Numbers within strings may have spaces
  // around them, but a string with a fraction is no int.
  for (const Case& c : std::vector<Case>{
           {"12", "12", "12", "True", "12"},
           {"12.5", "12", "12.5", "True", "12.5"},
           {"13.5", "14", "13.5", "True", "13.5"},
           {"409.0", "409", "409", "True", "409"},
           {"3000000000", "fails", "3000000000", "True", "3000000000"},
           {"true", "1", "1", "True", "True"},
           {"0", "0", "0", "False", "0"},
           {R"(" -7 ")", "-7", "-7", "fails", " -7 "},
           {R"("12.5")", "fails", "12.5", "fails", "12.5"},
           {R"("12,5")", "fails", "fails", "fails", "12,5"},
           {R"("TRUE")", "fails", "fails", "True", "TRUE"},
           {"null", "fails", "fails", "fails", ""},
           {"[1]", "fails", "fails", "fails", "fails"},
       }) {
    SCOPED_TRACE(c.json);
    EXPECT_EQ(Converted<int>(c.json), c.whole);
    EXPECT_EQ(Converted<float>(c.json), c.real);
    EXPECT_EQ(Converted<bool>(c.json), c.flag);
    EXPECT_EQ(Converted<std::string>(c.json), c.text);
  }
  EXPECT_EQ(Converted<Fruit>(R"("Pear")"), "Pear");
  EXPECT_EQ(Converted<Fruit>("3"), "Pear");
  EXPECT_EQ(Converted<Fruit>(R"("pear")"), "fails");
}

TEST(Json, SavedValuesComeBackAsWhatTheyWere) {
  const auto comesBack = [](const auto& value) {
    // Goes through real text, so digits lost in writing or reading would show.
    const Json read = *ParseJson(CompactText(ToJson(value)));
    return FromJson<std::decay_t<decltype(value)>>(read) == value;
  };
  // This is 2^53 + 1, the first whole number that a double can't hold.
  EXPECT_TRUE(comesBack(int64_t{9007199254740993}));
  EXPECT_TRUE(comesBack(0.1f));
  EXPECT_TRUE(comesBack(1.0f / 3));
  EXPECT_TRUE(comesBack(std::string("Grüße, \"Boss\"\n")));
  EXPECT_TRUE(comesBack(DateTime(638'000'000'123'456'789)));
  EXPECT_TRUE(comesBack(DateTime::Smallest()));
  EXPECT_TRUE(comesBack(DateTime::Largest()));
  EXPECT_TRUE(comesBack(TimeSpan(-12'345'678'901'234)));
  EXPECT_TRUE(comesBack(std::vector<Fruit>{Fruit::Pear, Fruit::None}));
  EXPECT_TRUE(
      comesBack(std::map<Fruit, std::map<int, bool>>{{Fruit::Apple, {{-2, true}}}, {Fruit::Pear, {}}}));
  EXPECT_EQ(CompactText(ToJson(0.1f)), "0.1");

  auto basket = std::make_shared<Basket>(Basket{2, {{Fruit::Pear, 1.5f}}});
  EXPECT_EQ(CompactText(ToJson(basket)), R"({"count":2,"prices":{"Pear":1.5}})");
  EXPECT_EQ(FromJson<std::shared_ptr<Basket>>(ToJson(basket))->prices[Fruit::Pear], 1.5f);
}

TEST(Json, OneBrokenEntryDoesNotCostTheOthers) {
  const auto prices =
      FromJson<std::map<Fruit, int>>(*ParseJson(R"({"Apple": 1, "Plum": 2, "Pear": "x", "None": 4})"));
  // "Plum" is no Fruit and "x" is no number; each costs its own entry and leaves one line in the
  // log.
  EXPECT_EQ(prices, (std::map<Fruit, int>{{Fruit::Apple, 1}, {Fruit::None, 4}}));
  EXPECT_EQ(Log::Entries().size(), 2u);
}
