// Small helpers without state that the whole game shares. None of them throws for bad data: what does not fit
// reads as a default, and where that may be a fault it is logged.
#pragma once
#include "core/VNPlacementTool.h"
#include "core/VNSceneTool.h"
#include "platform/files/Json.h"
#include "platform/log/Log.h"
#include "platform/maths/Random.h"
#include "platform/text/Text.h"

class VNTool : public VNPlacementTool, public VNSceneTool {
 public:
  // Typed reads of loose values: parsed replies, messages and saves. A missing dictionary is a null one.
  template <class T>
  static bool TryConvert(const Json& obj, T& converted);
  template <class T>
  static T GetValueOrDefault(const std::string& key, const Json& iDictionary, T valueIfNotFound);
  template <class T>
  static T GetValueOrEmpty(const std::string& key, const Json& iDictionary) {
    return GetValueOrDefault(key, iDictionary, T());
  }

  // Reads by the value's text. A text that does not parse gives 0, false or "never", not the default.
  static int GetIntFromDict(const std::string& iKey, const Json& iDictionary, int defaultVal = 0);
  static bool GetBoolFromDict(const std::string& iKey, const Json& iDictionary);

  // One row of comma-separated cells, some in double quotes. There are always 250 places; those after the
  // last cell are empty ones.
  static std::vector<std::optional<std::string>> ParseRow(const std::string& input);
  static std::string ReplaceStringInString(const std::string& iOriginalString,
                                           const std::string& iBracketString, const std::string& iReplaceBy);
  // "{0} of {1:00}"; a pattern that the values do not fit is logged and comes back as it is.
  template <class... Args>
  static std::string Format(const std::string& str, const Args&... args) {
    return FormatText(str, args...);
  }

  static std::string ShowTimeSpanHoursMinutesSeconds(TimeSpan iTimeSpan);  // 26:05:00
  static std::string ShowTimeSpanHoursMinutes(TimeSpan iTimeSpan);         // 26:05

 private:
  // The text of a member, or none after telling that there is no such member.
  static std::optional<std::string> TextInDict(const std::string& key, const Json& dictionary);
  static void LogUnconverted(const Json& obj, const std::type_info& type, const std::exception& fault);
};

template <class T>
bool VNTool::TryConvert(const Json& obj, T& converted) {
  try {
    converted = FromJson<T>(obj);
    return true;
  } catch (const std::exception& fault) {
    LogUnconverted(obj, typeid(T), fault);
    converted = T();
    return false;
  }
}

template <class T>
T VNTool::GetValueOrDefault(const std::string& key, const Json& iDictionary, T valueIfNotFound) {
  const Json& value = Member(iDictionary, key);
  T converted;
  return !value.is_null() && TryConvert(value, converted) ? converted : valueIfNotFound;
}
