/*
 * Turns a table's name into rows. The text comes from the server's scrambled copy in the cache if
 * that decrypts and parses, else from the built-in resources. ParseJSONInfoDoc serves both as the
 * check on a cached copy and as the parser for callers.
 */
#include "core/InfoDocs.h"

#include "core/VNConst.h"
#include "core/VNEncryption.h"
#include "platform/files/Files.h"
#include "platform/files/Resources.h"

namespace {
std::string BuiltInText(const std::string& sheetName) {
  return Resources::Text(VNConst::BOSS_INFO_DOC_PATH + sheetName, ".json").value_or("");
}

std::optional<InfoDoc> ParseTable(const std::string& sheetName, const std::string& text,
                                  const std::set<std::string>& columns = {}) {
  // Empty text means there is no such table and gives none; text that is there but malformed
  // throws.
  if (text.empty()) return std::nullopt;
  auto rows = InfoDocs::ParseJSONInfoDoc(text, columns);
  if (!rows) throw std::runtime_error("the table " + sheetName + " is not a JSON array of objects");
  return InfoDoc(std::move(*rows));
}
}  // namespace

void InfoDocRow::NoneBelowZero(std::initializer_list<int*> amounts) const {
  // Corrects the caller's variables through the pointers: -5 becomes 0, 20 stays.
  for (int* amount : amounts) {
    if (*amount >= 0) continue;
    Log::Warning("{} is no price or reward, and counts as 0 at {}", *amount, Key());
    *amount = 0;
  }
}

std::optional<InfoDoc> InfoDocs::GetInfoDoc(const std::string& sheetName) {
  return ParseTable(sheetName, LoadAsText(sheetName));
}

std::optional<InfoDoc> InfoDocs::GetBuiltInInfoDoc(const std::string& sheetName,
                                                   const std::set<std::string>& columns) {
  return ParseTable(sheetName, BuiltInText(sheetName), columns);
}

std::string InfoDocs::LoadAsText(const std::string& sheetName) {
  const std::string path = CachePath(sheetName);
  try {
    if (auto scrambled = Files::Read(path)) {
      std::string text = VNEncryption::SimpleDecrypt(*scrambled);
      if (ParseJSONInfoDoc(text)) return text;
      // Caught just below, so a copy that decrypts to nonsense is deleted like one that fails to
      // decrypt.
      throw std::runtime_error("it is not a JSON array of objects");
    }
  } catch (const std::exception& fault) {
    Log::Error("The server's copy of {} is damaged and thrown away: {}", sheetName, fault.what());
    Guarded("InfoDocs", "LoadAsText", [&] { Files::Delete(path); });
  }
  return BuiltInText(sheetName);
}

std::optional<std::vector<InfoDocRow>> InfoDocs::ParseJSONInfoDoc(const std::string& text,
                                                                  const std::set<std::string>& columns) {
  // Refusing a key drops its value too. Depth is ignored, so keys inside nested objects must be
  // listed as well.
  const auto isWanted = [&](int, Json::parse_event_t event, const Json& key) {
    return event != Json::parse_event_t::key || columns.contains(key.get_ref<const std::string&>());
  };
  // The false turns parse exceptions off; bad text then yields a discarded value, which fails the
  // array test.
  auto table = columns.empty() ? ParseJson(text) : std::optional<Json>(Json::parse(text, isWanted, false));
  if (!table || !table->is_array()) return std::nullopt;
  std::vector<InfoDocRow> rows;
  for (Json& row : *table) {
    // One row of another kind rejects the whole table, while an empty array is a valid table
    // without rows.
    if (!row.is_object()) return std::nullopt;
    rows.emplace_back(std::move(row));
  }
  return rows;
}

std::string InfoDocs::CacheFolder() {
  return Files::DataFolder() + VNConst::RESOURCE_PATH;
}

std::string InfoDocs::CachePath(const std::string& sheetName) {
  return CacheFolder() + VNEncryption::Md5Sum(sheetName) + ".fadat";
}
