/*
 * Turns the text of an enumeration's declaration into lookups between names and numbers. The
 * constructor splits it at commas, numbers the entries and sorts them by value; after that the
 * tables are only read.
 */
#include "platform/objects/Enum.h"

#include <algorithm>
#include <charconv>
#include <numeric>

namespace {
std::string_view WithoutBlanks(std::string_view text) {
  size_t first = text.find_first_not_of(" \t\n\r");
  if (first == std::string_view::npos) return {};
  return text.substr(first, text.find_last_not_of(" \t\n\r") - first + 1);
}
}  // namespace

// The whole text must be a decimal int: "-3" passes, while "+3", "3x", empty text and numbers too
// large for int give nothing.
std::optional<int> WholeNumber(std::string_view digits) {
  int value = 0;
  auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), value);
  if (error != std::errc() || end != digits.data() + digits.size()) return std::nullopt;
  return value;
}

EnumNames::EnumNames(const char* declaration) {
  std::vector<std::pair<int, std::string>> entries;
  std::string_view rest = declaration;
  int next = 0;
  while (!rest.empty()) {
    size_t comma = rest.find(',');
    std::string_view entry = WithoutBlanks(rest.substr(0, comma));
    rest = comma == std::string_view::npos ? std::string_view() : rest.substr(comma + 1);
    // Lets a trailing comma pass.
    if (entry.empty()) continue;
    size_t equals = entry.find('=');
    if (equals != std::string_view::npos) {
      auto value = WholeNumber(WithoutBlanks(entry.substr(equals + 1)));
      if (!value)
        throw std::logic_error("an enumeration value must be a plain number: " + std::string(entry));
      next = *value;
      entry = WithoutBlanks(entry.substr(0, equals));
    }
    // Counts on as C++ does: "A, B = 5, C" gives 0, 5 and 6.
    entries.emplace_back(next++, entry);
  }
  // Stable, so names sharing a value stay in declared order and emplace keeps the first: with "A =
  // 1, B = 1", NameOf(1) is "A", yet both names give 1.
  std::stable_sort(entries.begin(), entries.end(),
                   [](const auto& a, const auto& b) { return a.first < b.first; });
  for (auto& [value, name] : entries) {
    byName_.emplace(name, value);
    byValue_.emplace(value, names_.size());
    values_.push_back(value);
    names_.push_back(std::move(name));
  }
}

std::string EnumNames::NameOf(int value) const {
  auto found = byValue_.find(value);
  return found == byValue_.end() ? std::to_string(value) : names_[found->second];
}

std::optional<int> EnumNames::ValueOf(std::string_view name) const {
  auto found = byName_.find(std::string(name));
  return found == byName_.end() ? std::nullopt : std::optional<int>(found->second);
}
