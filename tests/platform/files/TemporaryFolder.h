// An empty data folder for one test, taken away with all that was written into it.
#pragma once
#include <filesystem>
#include <string>

#include "platform/files/Crypto.h"
#include "platform/files/Files.h"

class TemporaryFolder {
 public:
  TemporaryFolder()
      : path((std::filesystem::temp_directory_path() / ("thumpwick-" + Crypto::ToHex(Crypto::RandomBytes(8)))).string() + "/"),
        before_(Files::DataFolder()) {
    Files::MakeFolder(path);
    Files::SetDataFolder(path);
  }
  ~TemporaryFolder() {
    Files::SetDataFolder(before_);
    std::error_code error;
    std::filesystem::remove_all(path, error);
  }
  TemporaryFolder(const TemporaryFolder&) = delete;

  const std::string path;

 private:
  std::string before_;
};
