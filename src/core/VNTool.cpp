/*
 * Reads members of loose dictionaries by their text, splits rows of comma-separated cells and
 * writes time spans. The dictionary readers share one lookup that logs what is missing, and each
 * then picks its own fallback.
 */
#include "core/VNTool.h"

#include "platform/time/DateTime.h"

namespace {
constexpr size_t CELLS_IN_ROW = 250;
}  // namespace

void VNTool::LogUnconverted(const Json& obj, const std::type_info& type, const std::exception& fault) {
  Log::Error("ChangeType failed: {}: convert {} to {}", fault.what(), TextOf(obj), TypeText(type));
}

std::optional<std::string> VNTool::TextInDict(const std::string& key, const Json& dictionary) {
  // A null dictionary is logged twice: it is no object either, so the warning below follows.
  if (dictionary.is_null()) Log::Error("Dictionary data is null for {}", key);
  if (dictionary.is_object() && dictionary.contains(key)) return TextOf(dictionary[key]);
  Log::Warning("Key does not exist in Dictionary data:{}", key);
  return std::nullopt;
}

int VNTool::GetIntFromDict(const std::string& iKey, const Json& iDictionary, int defaultVal) {
  const auto text = TextInDict(iKey, iDictionary);
  // A member that is present but null still yields a text, so it needs its own test to get the
  // default as a missing one does.
  return !text || Member(iDictionary, iKey).is_null() ? defaultVal : TextAs<int>(*text);
}

bool VNTool::GetBoolFromDict(const std::string& iKey, const Json& iDictionary) {
  return TextAs<bool>(TextInDict(iKey, iDictionary).value_or(""));
}

std::vector<std::optional<std::string>> VNTool::ParseRow(const std::string& input) {
  std::vector<std::optional<std::string>> row;
  std::string cell;
  bool inQuotes = false;
  const auto store = [&](std::string text) {
    row.push_back(std::move(text));
    inQuotes = false;
  };
  // The end itself counts as a start, so "a," gives two cells, the second an empty text.
  for (size_t at = 0; at <= input.size();) {
    const size_t comma = std::min(input.find(',', at), input.size());
    const std::string piece = input.substr(at, comma - at);
    at = comma + 1;
    if (inQuotes) {
      if (piece.empty()) continue;
      const bool closes = piece.ends_with('"');
      // Puts back the comma at which the quoted cell was split: a row of a,"b,c" gives the pieces
      // a, "b and c", and the last two join to b,c.
      cell += "," + piece.substr(0, piece.size() - closes);
      if (closes) store(cell);
    } else if (!piece.starts_with('"')) {
      store(piece);
    } else if (piece.size() > 1 && piece.ends_with('"')) {
      // The size test keeps a lone quote mark from counting as both opening and closing.
      store(piece.substr(1, piece.size() - 2));
    } else {
      cell = piece.substr(1);
      inQuotes = true;
    }
  }
  // Pads with cells that hold no text at all, unlike an empty cell, and cuts off whatever lies
  // beyond the last place.
  row.resize(CELLS_IN_ROW);
  return row;
}

std::string VNTool::ReplaceStringInString(const std::string& iOriginalString,
                                          const std::string& iBracketString, const std::string& iReplaceBy) {
  const size_t found = iOriginalString.find(iBracketString);
  // Only the first match is replaced. An empty pattern would match at the start and put the new
  // text in front, hence the test.
  if (found == std::string::npos || iBracketString.empty()) return iOriginalString;
  return std::string(iOriginalString).replace(found, iBracketString.size(), iReplaceBy);
}

std::string VNTool::ShowTimeSpanHoursMinutesSeconds(TimeSpan iTimeSpan) {
  return Format("{0}:{1:00}", ShowTimeSpanHoursMinutes(iTimeSpan), iTimeSpan.Seconds());
}

std::string VNTool::ShowTimeSpanHoursMinutes(TimeSpan iTimeSpan) {
  // Hours are cut, not rounded, and days are counted into them: 26.9 hours begin with 26.
  return Format("{0:00}:{1:00}", std::trunc(iTimeSpan.TotalHours()), iTimeSpan.Minutes());
}
