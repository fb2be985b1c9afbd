/*
 * Fixes how dates and spans of time are read, written and added. Both count ticks of 100
 * nanoseconds, so ten million make a second. Texts that do not fit give an empty optional, and
 * sums that would leave the range stop at its end.
 */
#include "platform/time/DateTime.h"

TEST(DateTime, ReadsServerTextsAsUtc) {
  const DateTime noon = DateTime::Of(2026, 3, 1, 12);
  // Offsets are taken off to reach UTC: 14:00 at +02:00 and 06:30 at -0530 are both noon. Nine
  // decimals are cut to seven, which makes 1,234,567 ticks. The year 2026 has no 29 February.
  const std::map<std::string, std::optional<DateTime>> cases{
      {"2026-03-01 12:00:00", noon},
      {"2026-03-01T12:00:00Z", noon},
      {"2026-03-01T12:00", noon},
      {"2026-03-01T12:00:00.25", noon + TimeSpan::FromSeconds(0.25)},
      {"2026-03-01T12:00:00.123456789Z", noon + TimeSpan(1'234'567)},
      {"2026-03-01T14:00:00+02:00", noon},
      {"2026-03-01 06:30:00-0530", noon},
      {" 2026-03-01 ", noon.Date()},
      {"2026-02-29", std::nullopt},
      {"2026-03-01 25:00:00", std::nullopt},
      {"2026-03-01 12:00:00 noon", std::nullopt},
      {"03/01/2026", std::nullopt},
      {"", std::nullopt},
  };
  for (const auto& [text, time] : cases) EXPECT_EQ(DateTime::Parse(text), time) << text;
}

TEST(DateTime, WritesFixedForms) {
  // Five million ticks are half a second, which shows in the exact form alone.
  const DateTime time = DateTime::Of(2026, 3, 1, 4, 5, 6) + TimeSpan(5'000'000);
  EXPECT_EQ(time.ToIso(), "2026-03-01T04:05:06Z");
  EXPECT_EQ(time.ToExactIso(), "2026-03-01T04:05:06.5Z");
  EXPECT_EQ(time.ToSlashes(), "03/01/2026 04:05:06");
  EXPECT_EQ(DateTime::Smallest().ToIso(), "0001-01-01T00:00:00Z");
  EXPECT_EQ(DateTime::Largest().ToIso(), "9999-12-31T23:59:59Z");
  EXPECT_EQ(DateTime::Of(1970, 1, 1).Ticks(), 621'355'968'000'000'000);
}

TEST(DateTime, SumsStopAtTheLimits) {
  EXPECT_EQ(DateTime::Smallest() - TimeSpan::FromDays(3), DateTime::Smallest());
  EXPECT_EQ(DateTime::Largest() + TimeSpan::FromHours(1), DateTime::Largest());
  EXPECT_EQ(DateTime::Largest() + TimeSpan(INT64_MAX), DateTime::Largest());
  EXPECT_EQ(TimeSpan(INT64_MAX) + TimeSpan::FromDays(1), TimeSpan(INT64_MAX));
  // The smallest 64-bit number has no positive counterpart, so its negation stops at the largest.
  EXPECT_EQ(-TimeSpan(INT64_MIN), TimeSpan(INT64_MAX));
}

TEST(TimeSpan, HasPartsAndAWholeLength) {
  // Together 26 hours and 5 minutes: one day, 2 hours and 5 minutes, or 26 + 5 / 60 = 26.083
  // hours.
  const TimeSpan span = TimeSpan::FromHours(26) + TimeSpan::FromMinutes(5);
  EXPECT_EQ(span.Days(), 1);
  EXPECT_EQ(span.Hours(), 2);
  EXPECT_EQ(span.Minutes(), 5);
  EXPECT_NEAR(span.TotalHours(), 26.0833, 0.001);
  EXPECT_EQ(span.ToText(), "1.02:05:00");
  // The minus sign covers the whole text, the half second included.
  EXPECT_EQ(TimeSpan::Parse("-1.02:05:00.5"), -span - TimeSpan::FromSeconds(0.5));
  // A lone number, single digits, an hour above 23 and trailing letters are each refused.
  for (const char* text : {"5", "1:2:3", "25:00:00", "01:02:03x", ""})
    EXPECT_FALSE(TimeSpan::Parse(text)) << text;
}
