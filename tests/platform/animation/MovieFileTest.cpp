/*
 * Hands JSON text to MovieFile::Read and compares the parts it yields at chosen frames with places
 * worked out by hand. Bad texts must yield nothing and leave one log entry that says where the
 * error lies.
 */
#include <gtest/gtest.h>

#include "platform/Platform.h"
#include "platform/animation/MovieFile.h"

TEST(MovieFileTest, PlacesPartsByTheirKeys) {
  auto movie = MovieFile::Read("Wave", R"({
    "size": [200, 300], "frames": 60,
    "layers": {
      "Arm":  {"part": "Arm", "in": "Body", "at": [40, 0], "turn": {"11": 90, "1": 0, "21 QuadraticIn": 0}},
      "Body": {"part": "Body", "at": {"1": [0, 0], "11": [0, 20]}, "scale": 2, "alpha": 0.5},
      "Face": {"part": {"1": "Open", "5": "Shut", "7": ""}}
    }})");
  ASSERT_TRUE(movie);
  EXPECT_EQ(movie->parts, (std::vector<std::string>{"Arm", "Body", "Open", "Shut"}));

  const auto first = movie->PartsAt(1);
  ASSERT_EQ(first.size(), 3u);
  EXPECT_EQ(first[0].part, 0);  // behind the body it is in
  EXPECT_EQ(first[0].color.a, 0.5f);
  // A part holds from its key until the next one: frame 4 still shows Open (2), frame 6 shows Shut
  // (3), and at 7 the layer adds no entry.
  EXPECT_EQ(movie->PartsAt(4)[2].part, 2);
  EXPECT_EQ(movie->PartsAt(6)[2].part, 3);
  EXPECT_EQ(movie->PartsAt(7).size(), 2u);

  // At 11 the arm has turned by 90, so its tip is (40, 10), doubled by the body's scale and raised
  // by 20: (80, 40). At 16 half the way to key 21 is gone; QuadraticIn makes that a quarter, so 90
  // has fallen to 67.5.
  struct {
    int frame;
    Vec2 tip;  // where a point 10 to the right of the arm's pivot lies
  } cases[] = {{1, {100, 0}},
               {11, {80, 40}},
               {16, {80 + 20 * std::cos(glm::radians(67.5f)), 20 + 20 * std::sin(glm::radians(67.5f))}},
               {60, {100, 20}}};
  for (const auto& c : cases) {
    const Vec2 tip(movie->PartsAt(c.frame)[0].place * Vec3(10, 0, 1));
    EXPECT_LT(glm::distance(tip, c.tip), 0.01f) << c.frame << ": " << tip.x << ", " << tip.y;
  }
}

TEST(MovieFileTest, ErrorsSayWhereTheyLie) {
  struct {
    const char *text, *error;
  } cases[] = {
      {"{", "parse error"},
      {R"({"frames": 0, "layers": {}})", "above 0"},
      {R"({"layers": {"A": {"turn": {"x": 1}}}})", "A > turn: a key begins with its frame"},
      {R"({"layers": {"A": {"turn": {"1 Wobbly": 1}}}})", "A > turn: no such name: Wobbly"},
      {R"({"layers": {"A": {"tun": 1}}})", "A: there is no tun"},
      {R"({"layers": {"A": {"in": "B"}, "B": {"in": "A"}}})", "ring"},
  };
  for (const auto& c : cases) {
    // Entries pile up over the cases, and the count of one below needs an empty log.
    Log::ClearEntries();
    EXPECT_FALSE(MovieFile::Read("Bad", c.text)) << c.text;
    ASSERT_EQ(Log::Entries().size(), 1u);
    EXPECT_NE(Log::Entries()[0].text.find(c.error), std::string::npos) << Log::Entries()[0].text;
  }
}
