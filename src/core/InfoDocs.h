// The game's data tables: lists of rows with named cells, from resources/Documents/ or a newer copy from the
// server.
//
//   const auto table = InfoDocs::GetInfoDoc("StageInfo");
//   for (const InfoDocRow& row : *table) {
//     StageID stage;
//     if (!row.Read("StageID", stage)) continue;
//     ...
#pragma once
#include "core/VNTool.h"

class InfoDocRow {
 public:
  explicit InfoDocRow(Json rowData) : rowData(std::make_shared<const Json>(std::move(rowData))) {}

  const Json& GetRowData() const { return *rowData; }
  bool ColumnExists(const std::string& columnName) const { return rowData->contains(columnName); }

  // Throws for a missing column or a cell of another kind.
  template <class T>
  T GetCell(const std::string& columnName) const {
    if (!ColumnExists(columnName)) throw std::out_of_range(columnName + " column not found.");
    return FromJson<T>((*rowData)[columnName]);
  }

  // On failure the cell gets its zero value. Required columns are read with warnings, optional ones without.
  template <class T>
  bool TryGetCell(const std::string& columnName, T& cell, bool needToWarn) const {
    cell = T();
    if (!ColumnExists(columnName)) {
      if (needToWarn) Log::Error("{} column not found.", columnName);
      return false;
    }
    const Json& value = (*rowData)[columnName];
    try {
      cell = ValueOf<T>(value);
      return true;
    } catch (const std::exception& fault) {
      if (needToWarn) {
        Log::Warning("ChangeType failed: {}: convert {} to {}", fault.what(), TextOf(value),
                     TypeText(typeid(T)));
      }
      return false;
    }
  }

  // For a cell that the row can't do without: when it fails, the log names the row by its first cell.
  template <class T>
  bool Read(const std::string& columnName, T& cell, const char* label = nullptr) const {
    if (TryGetCell(columnName, cell, true)) return true;
    Log::Error("{} parsing failed at {}", label ? label : columnName, Key());
    return false;
  }

  // For prices and rewards: one below 0 would pay who buys, or charge who earns. It counts as 0.
  void NoneBelowZero(std::initializer_list<int*> amounts) const;

 private:
  std::string Key() const { return rowData->empty() ? "" : TextOf(rowData->front()); }

  // Defined names only: a number from a server's table may be that of nothing.
  template <class T>
  static T ValueOf(const Json& value) {
    if constexpr (NamedEnum<T>) {
      if (const auto named = TryFromName<T>(TextOf(value))) return *named;
      throw ConversionError("no such name: " + TextOf(value));
    } else {
      return FromJson<T>(value);
    }
  }

  std::shared_ptr<const Json> rowData;
};

class InfoDoc {
 public:
  explicit InfoDoc(std::vector<InfoDocRow> rows) : allRowData(std::move(rows)) {}

  int GetRowCount() const { return static_cast<int>(allRowData.size()); }
  auto begin() const { return allRowData.begin(); }
  auto end() const { return allRowData.end(); }

 private:
  std::vector<InfoDocRow> allRowData;
};

// Tables are read anew at each call; models keep what they need of them.
class InfoDocs {
 public:
  // None when there is no such table.
  static std::optional<InfoDoc> GetInfoDoc(const std::string& sheetName);
  // For readers to whom the server's copy is of no use; with these columns alone, or with all.
  static std::optional<InfoDoc> GetBuiltInInfoDoc(const std::string& sheetName,
                                                  const std::set<std::string>& columns = {});

  // The server's copy, else the built-in text, else nothing. A damaged copy is thrown away.
  static std::string LoadAsText(const std::string& sheetName);
  // None when the text is no JSON array of objects.
  static std::optional<std::vector<InfoDocRow>> ParseJSONInfoDoc(const std::string& text,
                                                                 const std::set<std::string>& columns = {});

  static std::string CacheFolder();
  static std::string CachePath(const std::string& sheetName);
};
