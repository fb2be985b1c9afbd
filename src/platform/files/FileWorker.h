// Work on files that no frame should wait for: done on a thread of its own, one piece after the other. Files
// waits before it touches a file that is still being worked on, so nobody sees a difference but in time.
#pragma once
#include <functional>
#include <string>

class FileWorker {
 public:
  // The work may write the file at this path and others whose paths begin like it. When the program ends, all
  // of it is done first.
  static void Do(const std::string& path, std::function<void()> work);
  // Returns when nothing is left to do at a path or, for a folder, in it.
  static void Await(const std::string& path);
};
