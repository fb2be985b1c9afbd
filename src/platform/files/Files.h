// The files that the game writes. Each is written whole or not at all, even when the power fails in between.
#pragma once
#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

class DateTime;

// A file that could not be read or written, with its name and the reason.
class FileError : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

class Files {
 public:
  // What callers put in front of the names of their files, with nothing between.
  static const std::string& DataFolder();
  static void SetDataFolder(std::string folder);
  // False while another copy of the game has it, since each would undo what the other saves. Held until the
  // program ends, however it does.
  static bool ClaimDataFolder();

  static bool Exists(const std::string& path);
  static std::optional<std::string> Read(const std::string& path);  // none when there is no such file
  static void Write(const std::string& path, const std::string& bytes);
  static void Copy(const std::string& from, const std::string& to);  // the copy counts as written now
  static void Move(const std::string& from, const std::string& to);  // replaces what is there
  static void Delete(const std::string& path);                       // a missing file is no fault
  static DateTime WrittenAt(const std::string& path);                // UTC; never, for a missing file

  static void MakeFolder(const std::string& path);
  static std::vector<std::string> NamesIn(const std::string& folder);  // files only, sorted
};
