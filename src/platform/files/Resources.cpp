/*
 * Finds the folder of the built-in files and reads single files from it whole.
 */
#include "platform/files/Resources.h"

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <sstream>

const std::string& Resources::Folder() {
  // Worked out at the first call and kept, so a later change of the environment has no effect.
  static const std::string folder = [] {
    namespace fs = std::filesystem;
    if (const char* chosen = std::getenv("THUMPWICK_RESOURCES")) return std::string(chosen) + "/";
    std::error_code error;
    for (fs::path at = fs::read_symlink("/proc/self/exe", error).parent_path(); !at.empty();
         at = at.parent_path()) {
      if (fs::is_directory(at / "resources", error)) return (at / "resources").string() + "/";
      // The root is its own parent, so without this the climb would never end.
      if (at == at.root_path()) break;
    }
    return std::string("resources/");
  }();
  return folder;
}

std::optional<std::string> Resources::Text(const std::string& path, const std::string& extension) {
  std::ifstream file(Folder() + path + extension, std::ios::binary);
  if (!file) return std::nullopt;
  std::ostringstream text;
  // An empty file gives an empty text here, not none.
  text << file.rdbuf();
  return text.str();
}
