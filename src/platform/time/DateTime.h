// Dates and spans of time in ticks of 100 ns, as saves and the game server count them.
#pragma once
#include <cstdint>
#include <limits>
#include <optional>
#include <string>
#include <string_view>

// Sums that would pass the limits stop there.
int64_t AddTicks(int64_t a, int64_t b);

class TimeSpan {
 public:
  static constexpr int64_t TICKS_PER_SECOND = 10'000'000;

  constexpr TimeSpan() = default;
  constexpr explicit TimeSpan(int64_t ticks) : ticks_(ticks) {}
  static TimeSpan FromSeconds(double seconds);
  static TimeSpan FromMinutes(double minutes) { return FromSeconds(minutes * 60); }
  static TimeSpan FromHours(double hours) { return FromSeconds(hours * 3600); }
  static TimeSpan FromDays(double days) { return FromSeconds(days * 86400); }

  constexpr int64_t Ticks() const { return ticks_; }
  // Its parts: 26 h 5 min has 1 day, 2 hours and 5 minutes.
  int Days() const { return static_cast<int>(WholeSeconds() / 86400); }
  int Hours() const { return static_cast<int>(WholeSeconds() / 3600 % 24); }
  int Minutes() const { return static_cast<int>(WholeSeconds() / 60 % 60); }
  int Seconds() const { return static_cast<int>(WholeSeconds() % 60); }
  // Its whole length in one unit: 26 h 5 min has 26.083 hours.
  double TotalSeconds() const { return static_cast<double>(ticks_) / TICKS_PER_SECOND; }
  double TotalMinutes() const { return TotalSeconds() / 60; }
  double TotalHours() const { return TotalSeconds() / 3600; }
  double TotalDays() const { return TotalSeconds() / 86400; }

  // "1.02:03:04.5", "-00:00:01": days and fraction only where there are some.
  std::string ToText() const;
  static std::optional<TimeSpan> Parse(std::string_view text);

  friend constexpr auto operator<=>(const TimeSpan&, const TimeSpan&) = default;
  TimeSpan operator-() const { return TimeSpan(AddTicks(0, ticks_ == INT64_MIN ? INT64_MAX : -ticks_)); }
  friend TimeSpan operator+(TimeSpan a, TimeSpan b) { return TimeSpan(AddTicks(a.ticks_, b.ticks_)); }
  friend TimeSpan operator-(TimeSpan a, TimeSpan b) { return a + -b; }

 private:
  int64_t WholeSeconds() const { return ticks_ / TICKS_PER_SECOND; }
  int64_t ticks_ = 0;
};

class DateTime {
 public:
  constexpr DateTime() = default;  // the smallest one, which means "never"
  constexpr explicit DateTime(int64_t ticks) : ticks_(ticks) {}
  static DateTime Of(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);
  static constexpr DateTime Smallest() { return DateTime(); }
  static constexpr DateTime Largest() { return DateTime(3'155'378'975'999'999'999); }  // the end of year 9999

  static DateTime UtcNow() { return PhoneNow() + clockError; }
  static DateTime PhoneNow();         // as the device's own clock has it, which people set as they like
  static inline TimeSpan clockError;  // by which that clock is behind
  static DateTime LocalNow() { return UtcNow().ToLocal(); }
  DateTime ToLocal() const;  // of a UTC time, by the device's clock
  // For tests: the device's clock stands still at this time until it is given back with none.
  static void StopClock(std::optional<DateTime> utc);

  constexpr int64_t Ticks() const { return ticks_; }  // since 1 January of year 1
  DateTime Date() const { return DateTime(ticks_ - ticks_ % (86400 * TimeSpan::TICKS_PER_SECOND)); }
  TimeSpan TimeOfDay() const { return *this - Date(); }
  int Year() const;
  int Month() const;
  int Day() const;

  // Texts of servers, tables and saves, read as UTC: "2026-03-01 12:00:00", "2026-03-01T12:00:00.25Z",
  // "2026-03-01T14:00+02:00", "2026-03-01". None when it is something else.
  static std::optional<DateTime> Parse(std::string_view text);
  std::string ToIso() const;         // 2026-03-01T12:00:00Z
  std::string ToExactIso() const;    // the same, with the fraction of the second if there is one
  std::string ToSlashes() const;     // 03/01/2026 12:00:00
  std::string ToDeviceText() const;  // for the player's eyes, in the device's own form

  friend constexpr auto operator<=>(const DateTime&, const DateTime&) = default;
  friend DateTime operator+(DateTime time, TimeSpan span);
  friend DateTime operator-(DateTime time, TimeSpan span) { return time + -span; }
  friend TimeSpan operator-(DateTime a, DateTime b) { return TimeSpan(a.ticks_ - b.ticks_); }

 private:
  int64_t ticks_ = 0;
};
