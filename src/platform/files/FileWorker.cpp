/*
 * Runs queued work on one thread in the order it was added, and lets others wait until no queued
 * piece concerns their path. The mutex guards the queue but is released during the work, so adding
 * goes on meanwhile.
 */
#include "platform/files/FileWorker.h"

#include <algorithm>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

#include "platform/log/Log.h"

namespace {
struct Piece {
  std::string path;
  std::function<void()> work;
};

class Worker {
 public:
  void Add(Piece piece) {
    const std::lock_guard lock(mutex_);
    pieces_.push_back(std::move(piece));
    changed_.notify_all();
  }

  void Await(const std::string& path) {
    if (std::this_thread::get_id() == thread_.get_id()) return;  // the work itself uses files
    std::unique_lock lock(mutex_);
    // Either path may begin the other: a folder waits for files in it, and "a.part" waits for work
    // at "a".
    changed_.wait(lock, [&] {
      return std::none_of(pieces_.begin(), pieces_.end(), [&](const Piece& piece) {
        return piece.path.starts_with(path) || path.starts_with(piece.path);
      });
    });
  }

 private:
  void Run(const std::stop_token& stop) {
    std::unique_lock lock(mutex_);
    // After a stop request this still returns true while pieces are left, so the queue is emptied
    // first.
    while (changed_.wait(lock, stop, [&] { return !pieces_.empty(); })) {
      const auto work = std::move(pieces_.front().work);
      lock.unlock();
      Guarded("FileWorker", "Run", work);
      lock.lock();
      // Removed only when done; until then Await has to find it.
      pieces_.pop_front();
      changed_.notify_all();
    }
  }

  std::mutex mutex_;
  std::condition_variable_any changed_;
  std::deque<Piece> pieces_;  // the first is being done
  // Declared last, so it starts after the queue exists and is joined before the queue goes.
  std::jthread thread_{[this](const std::stop_token& stop) { Run(stop); }};
};

Worker& TheWorker() {
  static Worker worker;
  return worker;
}
}  // namespace

void FileWorker::Do(const std::string& path, std::function<void()> work) {
  TheWorker().Add({path, std::move(work)});
}
void FileWorker::Await(const std::string& path) {
  TheWorker().Await(path);
}
