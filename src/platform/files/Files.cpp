/*
 * Reads, writes, moves and lists files, and finds the folder for the program's data. Whatever
 * touches a file's content or name first waits for FileWorker, so queued work looks finished to
 * the caller. Write prepares a second file and renames it, which leaves either the old content or
 * the new under the path. Reading or deleting a missing file is no error; other failures there are
 * thrown as FileError.
 */
#include "platform/files/Files.h"

#include <SDL.h>
#include <fcntl.h>
#include <fmt/format.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstdlib>
#include <cstring>
#include <filesystem>

#include "platform/files/FileWorker.h"
#include "platform/time/DateTime.h"

namespace fs = std::filesystem;

namespace {
// What is written gets this ending until it is complete.
const std::string UNFINISHED = ".part";

// Reads errno, so it has to come before any other call that may change it.
[[noreturn]] void Fail(const char* what, const std::string& path) {
  throw FileError(fmt::format("can't {} {}: {}", what, path, std::strerror(errno)));
}

// Owns the descriptor and can't be copied, or it would be closed twice.
class OpenFile {
 public:
  // Programs started from here don't inherit the descriptor, and a new file is open to its owner
  // only.
  OpenFile(const std::string& path, int flags) : number_(open(path.c_str(), flags | O_CLOEXEC, 0600)) {}
  ~OpenFile() {
    if (number_ >= 0) close(number_);
  }
  OpenFile(const OpenFile&) = delete;
  bool IsOpen() const { return number_ >= 0; }

  bool Write(const std::string& bytes) {
    for (size_t done = 0; done < bytes.size();) {
      // May take only a part of the bytes or be interrupted by a signal, so it goes on from where
      // it stopped.
      const ssize_t count = write(number_, bytes.data() + done, bytes.size() - done);
      if (count < 0 && errno != EINTR) return false;
      if (count > 0) done += static_cast<size_t>(count);
    }
    return true;
  }
  bool Flush() { return fsync(number_) == 0; }
  int Number() const { return number_; }

 private:
  int number_;
};

std::string FolderOf(const std::string& path) {
  const std::string folder = fs::path(path).parent_path().string();
  // A bare file name has no parent, and an empty path can't be opened.
  return folder.empty() ? "." : folder;
}

// Without this the new name of a file can be lost in a power cut although its content is safe.
void FlushFolderOf(const std::string& path) {
  OpenFile folder(FolderOf(path), O_RDONLY | O_DIRECTORY);
  if (folder.IsOpen()) folder.Flush();
}

std::string FindDataFolder() {
  if (const char* chosen = std::getenv("THUMPWICK_DATA")) return std::string(chosen) + "/";
#ifdef __ANDROID__
  // Saves lie beside this folder, under names that begin with its name, or in the Documents of an unpacked
  // app.
  std::string folder = SDL_AndroidGetInternalStoragePath();
  const std::string package = ".apk";
  // "/x.apk/files" becomes "/x/Documents//files". The replacement doesn't contain the ending, so
  // the loop comes to an end.
  for (size_t at; (at = folder.find(package)) != std::string::npos;)
    folder.replace(at, package.size(), "/Documents/");
  return folder;
#else
  // SDL makes this folder if needed and returns it with a separator at its end. The string is
  // SDL's to free, hence the copy.
  char* folder = SDL_GetPrefPath("", "thumpwick");
  std::string found = folder ? folder : "./";
  SDL_free(folder);
  return found;
#endif
}

std::string dataFolder;  // looked up when it is first needed, since that may make it
}  // namespace

const std::string& Files::DataFolder() {
  if (dataFolder.empty()) dataFolder = FindDataFolder();
  return dataFolder;
}
void Files::SetDataFolder(std::string folder) {
  dataFolder = std::move(folder);
}

// False only when another holder has the lock. A file that can't be opened or locked for other
// reasons doesn't keep the program from running. The claim is static because closing the
// descriptor would release the lock.
bool Files::ClaimDataFolder() {
  static std::optional<OpenFile> claim;
  std::error_code error;
  fs::create_directories(FolderOf(DataFolder()), error);
  claim.emplace(DataFolder() + "running", O_RDWR | O_CREAT);
  return !claim->IsOpen() || flock(claim->Number(), LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}

bool Files::Exists(const std::string& path) {
  FileWorker::Await(path);
  std::error_code error;
  return fs::is_regular_file(path, error);
}

std::optional<std::string> Files::Read(const std::string& path) {
  FileWorker::Await(path);
  OpenFile file(path, O_RDONLY);
  if (!file.IsOpen()) {
    // ENOTDIR means that a part of the path is a file, so nothing can be there either. An empty
    // file gives an empty string, not none.
    if (errno == ENOENT || errno == ENOTDIR) return std::nullopt;
    Fail("read", path);
  }
  std::string bytes;
  char block[64 * 1024];
  for (;;) {
    const ssize_t count = read(file.Number(), block, sizeof block);
    if (count == 0) return bytes;
    if (count > 0) {
      bytes.append(block, static_cast<size_t>(count));
    } else if (errno != EINTR) {
      Fail("read", path);
    }
  }
}

void Files::Write(const std::string& path, const std::string& bytes) {
  FileWorker::Await(path);
  MakeFolder(FolderOf(path));
  const std::string unfinished = path + UNFINISHED;
  {
    OpenFile file(unfinished, O_WRONLY | O_CREAT | O_TRUNC);
    if (!file.IsOpen()) Fail("write", path);
    if (!file.Write(bytes) || !file.Flush()) {
      // Deleting the unfinished file may change errno, and the message should tell why the writing
      // failed.
      const int reason = errno;
      unlink(unfinished.c_str());
      errno = reason;
      Fail("write", path);
    }
  }
  // The content is flushed and the file closed by now, so the new name can't come to stand for
  // half a file.
  if (std::rename(unfinished.c_str(), path.c_str()) != 0) Fail("write", path);
  FlushFolderOf(path);
}

void Files::Copy(const std::string& from, const std::string& to) {
  auto bytes = Read(from);
  if (!bytes) throw FileError("can't copy " + from + ": there is no such file");
  Write(to, *bytes);
}

void Files::Move(const std::string& from, const std::string& to) {
  // Both ends may have queued work, and a file already at the target is replaced.
  FileWorker::Await(from);
  FileWorker::Await(to);
  if (std::rename(from.c_str(), to.c_str()) != 0) Fail("move", from);
  FlushFolderOf(to);
}

void Files::Delete(const std::string& path) {
  FileWorker::Await(path);
  if (unlink(path.c_str()) != 0 && errno != ENOENT) Fail("delete", path);
}

DateTime Files::WrittenAt(const std::string& path) {
  FileWorker::Await(path);
  struct stat facts {};
  // A file that can't be looked up counts as older than any other.
  if (stat(path.c_str(), &facts) != 0) return DateTime::Smallest();
  // Ticks are 100 nanoseconds long, so 250 nanoseconds count as 2.
  return DateTime::Of(1970, 1, 1) +
         TimeSpan(facts.st_mtim.tv_sec * TimeSpan::TICKS_PER_SECOND + facts.st_mtim.tv_nsec / 100);
}

// A folder that exists already is no error.
void Files::MakeFolder(const std::string& path) {
  std::error_code error;
  fs::create_directories(path, error);
  if (error) throw FileError(fmt::format("can't make the folder {}: {}", path, error.message()));
}

std::vector<std::string> Files::NamesIn(const std::string& folder) {
  FileWorker::Await(folder);
  std::vector<std::string> names;
  std::error_code error;
  // With the error code a missing folder gives an empty list instead of an exception.
  for (const auto& entry : fs::directory_iterator(folder, error)) {
    const std::string name = entry.path().filename().string();
    if (entry.is_regular_file(error) && !name.ends_with(UNFINISHED)) names.push_back(name);
  }
  // The system lists entries in no particular order.
  std::sort(names.begin(), names.end());
  return names;
}
