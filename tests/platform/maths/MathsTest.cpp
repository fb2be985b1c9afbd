/*
 * Holds the maths helpers to their edge behaviour: blends that end exactly, halves that round,
 * angles that cross zero, broken text and ranges without width. The tests stand alone; what they
 * share is ExpectNear, which accepts a small distance, and they compare exactly where an exact
 * result is the point. Random keeps one generator for the program, so its test seeds it before
 * drawing.
 */
#include <gtest/gtest.h>

#include "platform/maths/Decimal.h"
#include "platform/maths/Numbers.h"
#include "platform/maths/Polygon.h"
#include "platform/maths/Random.h"
#include "platform/maths/Rotation.h"
#include "platform/maths/Vectors.h"

namespace {

void ExpectNear(const Vec3& actual, const Vec3& expected, float distance = 1e-4f) {
  EXPECT_LT(glm::distance(actual, expected), distance)
      << actual.x << ", " << actual.y << ", " << actual.z << " is not " << expected.x << ", " << expected.y
      << ", " << expected.z;
}

TEST(Numbers, TenTenthsReachOne) {
  float sum = 0;
  for (int i = 0; i < 10; ++i) sum += 0.1f;
  EXPECT_GE(sum, 1);
}

TEST(Numbers, BlendsEndExactly) {
  // Exact comparison is meant: a + (b - a) * t can miss b by the last bit when t is 1. The 5 and
  // the -3 show that t is held between 0 and 1.
  EXPECT_EQ(Lerp(0.1f, 0.7f, 1), 0.7f);
  EXPECT_EQ(Lerp(Vec3(0.1f), Vec3(0.7f), 5), Vec3(0.7f));
  EXPECT_EQ(Slerp(Vec3(0.3f, 0, 0), Vec3(1), 1), Vec3(1));
  EXPECT_EQ(Lerp(1.0f, 2.0f, -3), 1);
  // Nothing out of nothing counts as finished, where a plain 0 / 0 would give NaN.
  EXPECT_EQ(Progress(0, 0), 1);
}

TEST(Numbers, RoundingAndCutting) {
  struct {
    double value;
    // Rounding sends halves to the even neighbour, so 0.5 gives 0 but 1.5 and 2.5 both give 2.
    // Cutting drops the fraction towards zero, so -1.7 gives -1.
    int rounded, cut;
  } cases[] = {{0.5, 0, 0}, {1.5, 2, 1}, {2.5, 2, 2}, {-1.7, -2, -1}};
  for (const auto& c : cases) {
    EXPECT_EQ(RoundToInt(c.value), c.rounded);
    EXPECT_EQ(CutToInt(c.value), c.cut);
  }
  // 3e9 lies beyond the largest 32-bit int, 2147483647, and a bare cast of it or of NAN is
  // undefined in C++, so both must throw.
  EXPECT_THROW(RoundToInt(3e9), std::range_error);
  EXPECT_THROW(CutToInt(NAN), std::range_error);
}

TEST(Numbers, PingPongRunsUpAndBack) {
  // With a length of 2 the pattern repeats after 4: 3 is on the way back at 4 - 3 = 1, 4.5 wraps
  // to 0.5, and -1 wraps to 3 and so gives 1.
  struct {
    float value, expected;
  } cases[] = {{0, 0}, {1.5f, 1.5f}, {2, 2}, {3, 1}, {4.5f, 0.5f}, {-1, 1}};
  for (const auto& c : cases) EXPECT_FLOAT_EQ(PingPong(c.value, 2), c.expected) << c.value;
}

// From 350 to 10 the short way is 20 degrees up through 0. The difference must stay between 20 and
// 0 in all 120 frames: more would be the long way round, less than 0 would be past the target.
TEST(Numbers, SmoothDampAngleGoesTheShortWayWithoutOvershoot) {
  float angle = 350, velocity = 0;
  for (int frame = 0; frame < 120; ++frame) {
    angle = SmoothDampAngle(angle, 10, velocity, 0.3f, 1 / 60.0f);
    EXPECT_LE(std::abs(AngleDifference(angle, 10)), 20.001f);
    EXPECT_GE(AngleDifference(angle, 10), -0.001f);
  }
  EXPECT_NEAR(AngleDifference(angle, 10), 0, 0.1f);
}

TEST(Vectors, NearlyZeroHasNoDirection) {
  EXPECT_EQ(Normalized(Vec3(1e-7f, 0, 0)), Vec3(0));
  ExpectNear(Normalized(Vec3(0, -0.001f, 0)), {0, -1, 0});
}

TEST(Vectors, SlerpTurnsWhileTheLengthChanges) {
  // Halfway between the lengths 1 and 3 is 2, and halfway through the right angle is 45 degrees,
  // which makes both parts 2 * cos 45 = sqrt 2. Parallel vectors and a zero vector offer no angle
  // to turn through, and come out as a straight blend.
  ExpectNear(Slerp(Vec3(1, 0, 0), Vec3(0, 3, 0), 0.5f), Vec3(std::sqrt(2.0f), std::sqrt(2.0f), 0));
  ExpectNear(Slerp(Vec3(1), Vec3(2), 0.5f), Vec3(1.5f));
  ExpectNear(Slerp(Vec3(0), Vec3(2, 0, 0), 0.5f), Vec3(1, 0, 0));
}

TEST(Vectors, TurnTowardsKeepsTheLength) {
  ExpectNear(TurnTowards({2, 0, 0}, {0, 5, 0}, PI / 4), Vec3(std::sqrt(2.0f), std::sqrt(2.0f), 0));
  ExpectNear(TurnTowards({2, 0, 0}, {0, 5, 0}, PI), {0, 2, 0});
  // Opposite vectors leave the side of the turn open, so the sign of y isn't checked, but the turn
  // has to stay in the plane of x and y.
  const Vec3 turned = TurnTowards({2, 0, 0}, {-1, 0, 0}, PI / 2);
  EXPECT_NEAR(glm::length(turned), 2, 1e-4f);
  EXPECT_NEAR(turned.x, 0, 1e-4f);
  EXPECT_NEAR(turned.z, 0, 1e-4f);
}

TEST(Rotation, RollsReadBackAllTheWayRound) {
  for (int z = 0; z < 360; z += 15) ExpectNear(EulerAngles(Roll(z)), Vec3(0, 0, z), 0.01f);
  ExpectNear(EulerAngles(Roll(-45)), {0, 0, 315}, 0.01f);
  // Adding 360 to so small a negative angle rounds to 360 in float, which must read as 0.
  EXPECT_EQ(EulerAngles(Roll(-1e-6f)), Vec3(0));
}

TEST(Rotation, EulerAnglesGiveTheSameRotation) {
  // At x = 90 or -90 several sets of angles describe one rotation, so the rotations are compared
  // and not the numbers.
  for (const Vec3& angles : {Vec3(30, 40, 50), Vec3(-80, 190, 10), Vec3(90, 20, 30), Vec3(-90, 0, 45)}) {
    EXPECT_LT(AngleBetween(FromEuler(EulerAngles(FromEuler(angles))), FromEuler(angles)), 0.1f) << angles.x;
  }
}

TEST(Rotation, PlaneTurnPointsTheTopAlongTheDirection) {
  for (const Vec3& direction : {Vec3(1, 0, 0), Vec3(-1, 1, 0), Vec3(0, -1, 0), Vec3(0, 1, 0)}) {
    ExpectNear(PlaneTurn(direction) * Vec3(0, 1, 0), glm::normalize(direction));
    ExpectNear(PlaneTurnUpsideDown(direction) * Vec3(0, -1, 0), glm::normalize(direction));
  }
  EXPECT_EQ(PlaneTurn(Vec3(0)), Quat(1, 0, 0, 0));
}

TEST(Rotation, LookRotation) {
  for (const Vec3& direction : {Vec3(1, 0, 0), Vec3(1, 2, -3), Vec3(0, 1, 0), Vec3(0, 0, -1)}) {
    ExpectNear(LookRotation(direction) * Vec3(0, 0, 1), glm::normalize(direction));
  }
  // The second argument is where the top should point; being at a right angle to the direction, it
  // is reached exactly.
  ExpectNear(LookRotation({1, 0, 0}, {0, 0, -1}) * Vec3(0, 1, 0), {0, 0, -1});
}

TEST(Rotation, BlendsTakeTheShortWay) {
  for (auto blend : {static_cast<Quat (*)(const Quat&, const Quat&, float)>(Lerp),
                     static_cast<Quat (*)(const Quat&, const Quat&, float)>(Slerp)}) {
    ExpectNear(EulerAngles(blend(Roll(350), Roll(30), 0.5f)), {0, 0, 10}, 0.01f);
    // A quaternion and its negative are the same rotation. The blend has to flip one of them when
    // needed, or it would go the long way and miss 10, the middle between 350 and 30.
    ExpectNear(EulerAngles(blend(-Roll(350), Roll(30), 0.5f)), {0, 0, 10}, 0.01f);
  }
  ExpectNear(EulerAngles(TurnTowards(Roll(0), Roll(300), 20)), {0, 0, 340}, 0.01f);
}

TEST(ColorTest, TextAndBytes) {
  EXPECT_EQ(Color(1, 0.5f, 0, 1).ToText(), "FF8000FF");
  EXPECT_EQ(Color::FromText("FF8000"), Color::FromBytes(255, 128, 0));
  // Text needs six or eight hex digits. "+F800000" has the right length, but a sign that common
  // number parsers would accept.
  for (const char* broken : {"", "FF80", "GG800000", "+F800000", "FF8000FF0"})
    EXPECT_FALSE(Color::FromText(broken));
  // Red adds up to 1.8 and alpha to -1; as bytes they end at 255 and 0 instead of wrapping round.
  EXPECT_EQ((Color(0.9f, 0, 0, 1) + Color(0.9f, 0, 0, -2)).ToBytes(), (ColorBytes{255, 0, 0, 0}));
}

TEST(PolygonTest, ContainsPointsOfItsOffsetShape) {
  // The notch reaches down to (2, 1), and the offset moves the shape 10 to the right. So (10.5, 2)
  // lies in the left horn, (12, 2) in the notch, and (0.5, 2) would be inside only without the
  // offset.
  const Polygon notched{{{0, 0}, {4, 0}, {4, 4}, {2, 1}, {0, 4}}, {10, 0}};
  EXPECT_TRUE(notched.Contains({10.5f, 2}));
  EXPECT_FALSE(notched.Contains({12, 2}));
  EXPECT_FALSE(notched.Contains({0.5f, 2}));
  EXPECT_FALSE(Polygon{}.Contains({0, 0}));
}

TEST(RandomTest, Ends) {
  Random::Seed(1);
  EXPECT_EQ(Random::Range(0, 0), 0);
  EXPECT_EQ(Random::Range(3, 1), 3);
  bool seen[3] = {};
  for (int i = 0; i < 1000; ++i) {
    EXPECT_FALSE(Random::Chance(0));
    EXPECT_TRUE(Random::Chance(1));
    // The upper end of a whole range is left out: a 3 here would write past the array.
    seen[Random::Range(0, 3)] = true;
    EXPECT_LE(glm::length(Random::InCircle()), 1.0001f);
    const float value = Random::Range(-1.5f, 2.0f);
    EXPECT_TRUE(value >= -1.5f && value <= 2);
  }
  EXPECT_TRUE(seen[0] && seen[1] && seen[2]);
}

TEST(DecimalTest, PricesAreExact) {
  // In double 19.99 * 100 is 1998.9999999999998, which would be cut to 1998.
  EXPECT_EQ((*Decimal::FromText("19.99") * 100).Whole(), 1999);
  EXPECT_EQ((Decimal::FromDouble(19.99) * 100).Whole(), 1999);
  for (const char* text : {"19.99", "5", "-0.25", "0"}) EXPECT_EQ(Decimal::FromText(text)->ToText(), text);
  for (const char* broken : {"", ".", "1,5", "1.2.3", "--1", "999999999999999"}) {
    EXPECT_FALSE(Decimal::FromText(broken)) << broken;
  }
}

}  // namespace
