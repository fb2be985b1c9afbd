/*
 * Converts between tick counts, calendar dates and texts. Both Parse methods move a Reader over
 * the text and give up at the first step that does not fit; the text methods take the ticks apart
 * again. Dates count from the first day of year 1, and UNIX_START moves the system's times, which
 * count from 1970, onto that scale. Sums go through AddTicks, so they stop at a limit instead of
 * overflowing.
 */
#include "platform/time/DateTime.h"

#include <fmt/format.h>

#include <algorithm>
#include <chrono>
#include <cmath>
#include <ctime>

namespace {
using std::chrono::days;
using std::chrono::sys_days;

constexpr int64_t TICKS_PER_DAY = 86400 * TimeSpan::TICKS_PER_SECOND;
constexpr sys_days FIRST_DAY = sys_days(std::chrono::year(1) / 1 / 1);
// The first day lies 719,162 days before 1970, which makes 621,355,968,000,000,000 ticks.
constexpr int64_t UNIX_START = int64_t{-FIRST_DAY.time_since_epoch().count()} * TICKS_PER_DAY;

std::optional<DateTime> stoppedClock;

std::chrono::year_month_day Calendar(int64_t ticks) {
  // Expects ticks of 0 or more, because the division rounds towards zero and would put an earlier
  // time on the wrong day.
  return FIRST_DAY + days(ticks / TICKS_PER_DAY);
}

// Reads a text from left to right; every step tells whether it fitted.
class Reader {
 public:
  explicit Reader(std::string_view text) : rest_(text) {}

  bool Done() const { return rest_.empty(); }
  bool Sees(char c) const { return !rest_.empty() && rest_.front() == c; }
  bool Skip(char c) {
    if (!Sees(c)) return false;
    rest_.remove_prefix(1);
    return true;
  }
  // Stops after mostDigits and leaves further digits to the next step. Digits are used up even
  // when there are too few, so a caller cannot try another reading after a failure. The callers
  // ask for eight at most, which fits an int.
  bool Number(int& value, size_t leastDigits, size_t mostDigits) {
    size_t count = 0;
    value = 0;
    while (count < mostDigits && count < rest_.size() && rest_[count] >= '0' && rest_[count] <= '9') {
      value = value * 10 + (rest_[count++] - '0');
    }
    rest_.remove_prefix(count);
    return count >= leastDigits;
  }
  // The digits after a decimal point, in ticks; those beyond a tick are dropped.
  bool Fraction(int64_t& ticks) {
    int64_t unit = TimeSpan::TICKS_PER_SECOND;
    int digit = 0;
    if (!Number(digit, 1, 1)) return false;
    // Each digit counts a tenth of the one before: ".25" adds 2 times 1,000,000 and 5 times
    // 100,000 ticks. After the seventh digit the unit falls to 0, so the rest is read but adds
    // nothing.
    do ticks += digit * (unit /= 10);
    while (Number(digit, 1, 1));
    return true;
  }

 private:
  std::string_view rest_;
};

std::string FractionText(int64_t ticks) {
  const int64_t fraction = std::abs(ticks % TimeSpan::TICKS_PER_SECOND);
  if (fraction == 0) return "";
  // Seven places keep the zeros in front: 500,000 ticks give ".0500000", which is cut to ".05".
  std::string digits = fmt::format(".{:07}", fraction);
  return digits.substr(0, digits.find_last_not_of('0') + 1);
}
}  // namespace

int64_t AddTicks(int64_t a, int64_t b) {
  int64_t sum;
  if (!__builtin_add_overflow(a, b, &sum)) return sum;
  // A sum can only overflow when both numbers have the same sign, so the sign of one tells which
  // limit was passed.
  return a > 0 ? INT64_MAX : INT64_MIN;
}

TimeSpan TimeSpan::FromSeconds(double seconds) {
  const double ticks = std::round(seconds * TICKS_PER_SECOND);
  // Written with a negation so that NaN, which fails every comparison, is caught too; it becomes
  // the largest span. Casting a double outside the range of int64_t would be undefined.
  if (!(std::abs(ticks) < 9.2e18)) return TimeSpan(ticks < 0 ? INT64_MIN : INT64_MAX);
  return TimeSpan(static_cast<int64_t>(ticks));
}

std::string TimeSpan::ToText() const {
  // The sign is written once in front and then taken off part by part, because the smallest tick
  // count has no positive counterpart.
  std::string text = ticks_ < 0 ? "-" : "";
  if (Days() != 0) text += fmt::format("{}.", std::abs(Days()));
  return text +
         fmt::format("{:02}:{:02}:{:02}", std::abs(Hours()), std::abs(Minutes()), std::abs(Seconds())) +
         FractionText(ticks_);
}

std::optional<TimeSpan> TimeSpan::Parse(std::string_view text) {
  Reader reader(text);
  const bool negative = reader.Skip('-');
  int day = 0, hour = 0, minute = 0, second = 0;
  int64_t fraction = 0;
  // The first number may be days or hours, and only the mark after it tells: in "1.02:03:04" the
  // point makes the 1 a day and 02 the hours. Hours without days still end at 23.
  if (!reader.Number(hour, 1, 8)) return std::nullopt;
  if (reader.Skip('.')) {
    day = hour;
    if (!reader.Number(hour, 2, 2)) return std::nullopt;
  }
  if (!reader.Skip(':') || !reader.Number(minute, 2, 2) || !reader.Skip(':') ||
      !reader.Number(second, 2, 2) || (reader.Skip('.') && !reader.Fraction(fraction)) || !reader.Done() ||
      hour > 23 || minute > 59 || second > 59) {
    return std::nullopt;
  }
  const int64_t seconds = int64_t{day} * 86400 + hour * 3600 + minute * 60 + second;
  int64_t ticks;
  // Eight digits of days can pass the limit, which lies near 10,675,199 days; such a span becomes
  // the largest one.
  if (__builtin_mul_overflow(seconds, TICKS_PER_SECOND, &ticks)) ticks = INT64_MAX;
  const TimeSpan span(AddTicks(ticks, fraction));
  return negative ? -span : span;
}

DateTime DateTime::Of(int year, int month, int day, int hour, int minute, int second) {
  // Does not check its parts; Parse tests them before it calls this.
  const sys_days date = std::chrono::year(year) / month / day;
  return DateTime((date - FIRST_DAY).count() * TICKS_PER_DAY) +
         TimeSpan((hour * 3600 + minute * 60 + second) * TimeSpan::TICKS_PER_SECOND);
}

DateTime DateTime::PhoneNow() {
  if (stoppedClock) return *stoppedClock;
  using Ticks = std::chrono::duration<int64_t, std::ratio<1, TimeSpan::TICKS_PER_SECOND>>;
  auto now = std::chrono::system_clock::now().time_since_epoch();
  return DateTime(UNIX_START + std::chrono::duration_cast<Ticks>(now).count());
}

DateTime DateTime::ToLocal() const {
  const std::time_t seconds = (ticks_ - UNIX_START) / TimeSpan::TICKS_PER_SECOND;
  std::tm local{};
  localtime_r(&seconds, &local);
  // The offset is in seconds east of UTC and belongs to the moment asked about, so summer time is
  // included. The result has no mark of being local, so converting it twice would add the offset
  // twice.
  return *this + TimeSpan(local.tm_gmtoff * TimeSpan::TICKS_PER_SECOND);
}

void DateTime::StopClock(std::optional<DateTime> utc) {
  stoppedClock = utc;
}

int DateTime::Year() const {
  return static_cast<int>(Calendar(ticks_).year());
}
int DateTime::Month() const {
  return static_cast<int>(static_cast<unsigned>(Calendar(ticks_).month()));
}
int DateTime::Day() const {
  return static_cast<int>(static_cast<unsigned>(Calendar(ticks_).day()));
}

std::optional<DateTime> DateTime::Parse(std::string_view text) {
  while (!text.empty() && text.front() == ' ') text.remove_prefix(1);
  while (!text.empty() && text.back() == ' ') text.remove_suffix(1);
  Reader reader(text);
  int year, month, day, hour = 0, minute = 0, second = 0;
  int64_t fraction = 0;
  int zoneMinutes = 0;
  if (!reader.Number(year, 4, 4) || !reader.Skip('-') || !reader.Number(month, 1, 2) || !reader.Skip('-') ||
      !reader.Number(day, 1, 2)) {
    return std::nullopt;
  }
  if (reader.Skip('T') || reader.Skip(' ')) {
    // Seconds and their fraction may be missing: "14:00" is enough.
    if (!reader.Number(hour, 1, 2) || !reader.Skip(':') || !reader.Number(minute, 2, 2) ||
        (reader.Skip(':') && !reader.Number(second, 2, 2)) ||
        (reader.Skip('.') && !reader.Fraction(fraction))) {
      return std::nullopt;
    }
    reader.Skip(' ');
    // The sign has to be looked at before Skip takes it away.
    if (const bool west = reader.Sees('-'); reader.Skip('+') || reader.Skip('-')) {
      int zoneHour, zoneMinute = 0;
      if (!reader.Number(zoneHour, 2, 2)) return std::nullopt;
      // The colon and the minutes may be missing, so "+02:00", "+0200" and "+02" mean the same.
      reader.Skip(':');
      if (!reader.Done() && !reader.Number(zoneMinute, 2, 2)) return std::nullopt;
      if (zoneHour > 14 || zoneMinute > 59) return std::nullopt;
      zoneMinutes = (zoneHour * 60 + zoneMinute) * (west ? -1 : 1);
    } else {
      reader.Skip('Z');
    }
  }
  const std::chrono::year_month_day date = std::chrono::year(year) / month / day;
  // Anything left over refuses the text, as does a day that its month does not have. Year 0 lies
  // before the first tick.
  if (!reader.Done() || year < 1 || !date.ok() || hour > 23 || minute > 59 || second > 59)
    return std::nullopt;
  // The zone is taken off to reach UTC: 14:00 at +02:00 is 12:00.
  return Of(year, month, day, hour, minute, second) + TimeSpan(fraction) - TimeSpan::FromMinutes(zoneMinutes);
}

std::string DateTime::ToExactIso() const {
  const TimeSpan time = TimeOfDay();
  return fmt::format("{:04}-{:02}-{:02}T{:02}:{:02}:{:02}{}Z", Year(), Month(), Day(), time.Hours(),
                     time.Minutes(), time.Seconds(), FractionText(ticks_));
}

std::string DateTime::ToIso() const {
  // Cut to the whole second, the time has no fraction for ToExactIso to write.
  return DateTime(ticks_ - ticks_ % TimeSpan::TICKS_PER_SECOND).ToExactIso();
}

std::string DateTime::ToSlashes() const {
  const TimeSpan time = TimeOfDay();
  return fmt::format("{:02}/{:02}/{:04} {:02}:{:02}:{:02}", Month(), Day(), Year(), time.Hours(),
                     time.Minutes(), time.Seconds());
}

std::string DateTime::ToDeviceText() const {
  const TimeSpan time = TimeOfDay();
  std::tm parts{};
  // std::tm counts years from 1900 and months from 0.
  parts.tm_year = Year() - 1900;
  parts.tm_mon = Month() - 1;
  parts.tm_mday = Day();
  parts.tm_hour = time.Hours();
  parts.tm_min = time.Minutes();
  parts.tm_sec = time.Seconds();
  char text[100];
  // strftime returns the length it wrote, or 0 when the text does not fit, which gives an empty
  // string.
  return std::string(text, std::strftime(text, sizeof text, "%x %X", &parts));
}

DateTime operator+(DateTime time, TimeSpan span) {
  // Keeps every sum between the smallest and the largest date, so taking an hour from "never"
  // still gives "never".
  return DateTime(std::clamp(AddTicks(time.ticks_, span.Ticks()), int64_t{0}, DateTime::Largest().ticks_));
}
