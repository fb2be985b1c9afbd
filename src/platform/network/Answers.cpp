/*
 * Collects callbacks from any thread under one lock and runs them in Deliver, after the web
 * replies, so that what those post still goes out in the same round.
 */
#include "platform/network/Answers.h"

#include <mutex>
#include <utility>
#include <vector>

#include "platform/log/Log.h"
#include "platform/network/Http.h"

namespace {
std::mutex lock;
std::vector<std::function<void()>> waiting;
}  // namespace

void Answers::Post(std::function<void()> answer) {
  std::lock_guard guard(lock);
  waiting.push_back(std::move(answer));
}

void Answers::Deliver() {
  Http::Update();
  std::vector<std::function<void()>> due;
  {
    std::lock_guard guard(lock);
    // Taken out first and run without the lock, so an answer may post another, which waits for the
    // next round.
    due.swap(waiting);
  }
  for (auto& answer : due) Guarded("Answers", "Deliver", answer);
}

void Answers::Clear() {
  Http::Clear();
  std::lock_guard guard(lock);
  waiting.clear();
}
