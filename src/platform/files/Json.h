// JSON in both directions: how the game's values look in saves and messages, and how loose values become
// typed ones. A type of the game's own joins in with to_json and from_json functions beside it.
#pragma once
#include <deque>
#include <memory>
#include <nlohmann/json.hpp>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "platform/objects/Enum.h"

class DateTime;
class TimeSpan;

using Json = nlohmann::ordered_json;

std::optional<Json> ParseJson(std::string_view text);  // none when it is not JSON
std::string CompactText(const Json& json);             // broken characters are replaced, not refused

// The text form of any value: 409 for 409.0, True, nothing for null, JSON for lists and maps.
std::string TextOf(const Json& value);

// Member of an object, or null for a missing one and for anything that is no object.
const Json& Member(const Json& object, std::string_view key);

class ConversionError : public std::invalid_argument {
 public:
  using std::invalid_argument::invalid_argument;
};

// The conversions that have no type of their own. Whatever does not fit throws.
bool ToBool(const Json& value);
int64_t ToWhole(const Json& value, int64_t least, int64_t most);  // reals are rounded, halves to even
double ToReal(const Json& value, double most);
std::string TypeText(const std::type_info& type);
void LogLeftOut(const std::string& entry, const std::exception& fault);

template <class T>
concept JsonMap = requires {
  typename T::mapped_type;
};
template <class T>
concept JsonList = !JsonMap<T> && !std::is_same_v<T, std::string> && !std::is_same_v<T, Json> &&
                   requires(T list, typename T::value_type item) {
  list.insert(list.end(), item);
};
template <class T>
concept JsonPointer = requires {
  typename T::element_type;
}
&&std::is_same_v<T, std::shared_ptr<typename T::element_type>>;

template <class T>
Json ToJson(const T& value) {
  static_assert(!std::is_enum_v<T> || NamedEnum<T>, "include the list of its names");
  if constexpr (NamedEnum<T>) {
    return ToName(value);
  } else if constexpr (std::is_same_v<T, float>) {
    return std::stod(fmt::format("{}", value));  // 0.1, not 0.10000000149011612
  } else if constexpr (std::is_same_v<T, DateTime>) {
    return value.ToExactIso();
  } else if constexpr (std::is_same_v<T, TimeSpan>) {
    return value.ToText();
  } else if constexpr (JsonMap<T>) {
    Json object = Json::object();
    for (const auto& [key, member] : value) object[TextOf(ToJson(key))] = ToJson(member);
    return object;
  } else if constexpr (JsonList<T>) {
    Json list = Json::array();
    for (const auto& item : value) list.push_back(ToJson<typename T::value_type>(item));
    return list;
  } else if constexpr (JsonPointer<T>) {
    return value ? ToJson(*value) : Json();
  } else {
    return Json(value);
  }
}

template <class T>
T FromJson(const Json& json) {
  static_assert(!std::is_enum_v<T> || NamedEnum<T>, "include the list of its names");
  if constexpr (std::is_same_v<T, Json>) {
    return json;
  } else if constexpr (std::is_same_v<T, bool>) {
    return ToBool(json);
  } else if constexpr (NamedEnum<T>) {
    return FromName<T>(TextOf(json));
  } else if constexpr (std::is_integral_v<T>) {
    static_assert(std::is_signed_v<T>);
    return static_cast<T>(ToWhole(json, std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
  } else if constexpr (std::is_floating_point_v<T>) {
    return static_cast<T>(ToReal(json, std::numeric_limits<T>::max()));
  } else if constexpr (std::is_same_v<T, std::string>) {
    if (json.is_structured()) throw ConversionError("a list or map is not a text");
    return TextOf(json);
  } else if constexpr (std::is_same_v<T, DateTime> || std::is_same_v<T, TimeSpan>) {
    auto value = json.is_string() ? T::Parse(json.get_ref<const std::string&>()) : std::nullopt;
    if (!value) throw ConversionError("not a date or span of time");
    return *value;
  } else if constexpr (JsonMap<T>) {
    if (!json.is_object()) throw ConversionError("not a map");
    T map;
    for (const auto& [key, member] : json.items()) {
      try {
        map.insert_or_assign(FromJson<typename T::key_type>(Json(key)),
                             FromJson<typename T::mapped_type>(member));
      } catch (const std::exception& fault) {
        LogLeftOut(key + ": " + TextOf(member), fault);
      }
    }
    return map;
  } else if constexpr (JsonList<T>) {
    if (!json.is_array()) throw ConversionError("not a list");
    T list;
    for (const Json& item : json) {
      try {
        list.insert(list.end(), FromJson<typename T::value_type>(item));
      } catch (const std::exception& fault) {
        LogLeftOut(TextOf(item), fault);
      }
    }
    return list;
  } else if constexpr (JsonPointer<T>) {
    if (json.is_null()) return nullptr;
    return std::make_shared<typename T::element_type>(FromJson<typename T::element_type>(json));
  } else {
    return json.get<T>();
  }
}

// What a value's text means as a T; the zero value when it means nothing.
template <class T>
T TextAs(const Json& value) {
  try {
    return FromJson<T>(Json(TextOf(value)));
  } catch (const std::exception&) {
    return T();
  }
}
