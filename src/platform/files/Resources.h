// The built-in files below resources/, found by path without extension.
#pragma once
#include <optional>
#include <string>

class Resources {
 public:
  // Beside the program, in the working folder, or where THUMPWICK_RESOURCES says.
  static const std::string& Folder();
  // The whole file, or none; a missing one is no fault.
  static std::optional<std::string> Text(const std::string& path, const std::string& extension);
};
