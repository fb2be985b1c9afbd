// Enumerations that know the names of their values. The names are resource paths, text keys and JSON values.
//
//   ENUM(GameState, InGame = 0, Map = 1, NewGame = 2)
#pragma once
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

// The names of one enumeration, read once from the text of its own declaration.
class EnumNames {
 public:
  explicit EnumNames(const char* declaration);

  std::string NameOf(int value) const;  // the digits, for a value without a name
  std::optional<int> ValueOf(std::string_view name) const;
  const std::vector<int>& Values() const { return values_; }  // ascending
  const std::vector<std::string>& Names() const { return names_; }

 private:
  std::vector<int> values_;
  std::vector<std::string> names_;
  std::unordered_map<std::string, int> byName_;
  std::unordered_map<int, size_t> byValue_;
};

#define ENUM(Name, ...)                         \
  enum class Name : int { __VA_ARGS__ };        \
  inline const EnumNames& NamesOf(Name) {       \
    static const EnumNames names(#__VA_ARGS__); \
    return names;                               \
  }

template <class E>
concept NamedEnum = std::is_enum_v<E> && requires(E value) {
  { NamesOf(value) } -> std::same_as<const EnumNames&>;
};

template <class E>
  requires std::is_enum_v<E>
constexpr int ToInt(E value) {
  return static_cast<int>(value);
}

template <NamedEnum E>
std::string ToName(E value) {
  return NamesOf(value).NameOf(ToInt(value));
}

// Defined names only, no digits: for data that other players and servers send.
template <NamedEnum E>
std::optional<E> TryFromName(std::string_view name) {
  auto value = NamesOf(E{}).ValueOf(name);
  return value ? std::optional<E>(static_cast<E>(*value)) : std::nullopt;
}

std::optional<int> WholeNumber(std::string_view digits);

// An exact name or digits; anything else throws.
template <NamedEnum E>
E FromName(std::string_view text) {
  if (auto value = TryFromName<E>(text)) return *value;
  if (auto number = WholeNumber(text)) return static_cast<E>(*number);
  throw std::invalid_argument("no such name: " + std::string(text));
}

template <NamedEnum E>
const std::vector<std::string>& NamesIn() {
  return NamesOf(E{}).Names();
}

template <NamedEnum E>
std::vector<E> ValuesIn() {
  std::vector<E> values;
  for (int value : NamesOf(E{}).Values()) values.push_back(static_cast<E>(value));
  return values;
}
