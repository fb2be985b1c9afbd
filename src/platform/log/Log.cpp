/*
 * Prints log entries, keeps the newest and passes them to a listener. Write adds the trace of the
 * Doing objects alive on the calling thread and prints; the main thread then keeps the entry,
 * while another thread leaves it in fromOthers under the lock. The kept entries, the count and the
 * listener have no lock, so they must be set and asked for on the main thread.
 */
#include "platform/log/Log.h"

#include <spdlog/sinks/stdout_color_sinks.h>
#include <spdlog/spdlog.h>

#include <mutex>
#include <thread>

#include "platform/App.h"
#include "platform/log/DoingWatcher.h"

namespace {
constexpr size_t MOST_ENTRIES = 2000;

std::vector<LogEntry> entries;
Log::Listener listener;
bool listenerRuns = false;
int exceptionCount = 0;
// Head of a chain through the living Doing objects of this thread, each pointing to the one around
// it.
thread_local Doing* innermost = nullptr;

// What other threads log is printed at once, and waits here until the main one writes or asks.
const std::thread::id mainThread = std::this_thread::get_id();
std::mutex fromOthersMutex;
std::vector<LogEntry> fromOthers;

spdlog::logger& Console() {
  static auto logger = [] {
    auto made = spdlog::stderr_color_st("game");
    made->set_pattern("%H:%M:%S.%e %^%l%$ %v");
    made->set_level(spdlog::level::debug);
    return made;
  }();
  return *logger;
}

void Print(const LogEntry& entry) {
  switch (entry.kind) {
    case LogKind::Debug:
      // Outside test mode these are not printed, but they are still kept and passed on.
      if (App::isTestMode) Console().debug(entry.text);
      break;
    case LogKind::Warning:
      Console().warn(entry.text);
      break;
    case LogKind::Error:
      Console().error(entry.text);
      break;
    case LogKind::Exception:
      Console().critical("{}\n  in {}", entry.text, entry.trace);
      break;
  }
}

void Keep(const LogEntry& entry) {
  if (entry.kind == LogKind::Exception) ++exceptionCount;
  // Drops the older half in one go, from 2000 to 1000, so that the rest is moved once in a
  // thousand entries and not each time.
  if (entries.size() >= MOST_ENTRIES) entries.erase(entries.begin(), entries.begin() + MOST_ENTRIES / 2);
  entries.push_back(entry);
  // An entry logged by the listener comes through here again; it is kept, but passing it on could
  // go round without end.
  if (listener && !listenerRuns) {
    listenerRuns = true;
    try {
      listener(entry);
    } catch (const std::exception& fault) {
      Console().critical("the log's listener failed: {}", fault.what());
    }
    listenerRuns = false;
  }
}

void KeepThoseOfOthers() {
  std::vector<LogEntry> taken;
  {
    const std::lock_guard lock(fromOthersMutex);
    // Taken out under the lock but kept after it, because Keep runs the listener, which may log
    // and so lock the same mutex again.
    taken.swap(fromOthers);
  }
  for (const LogEntry& entry : taken) Keep(entry);
}
}  // namespace

// Only the pointers are stored, so both texts must outlive the object. Objects must end in the
// reverse order of their making, as local ones do, or the chain breaks.
Doing::Doing(const char* what, const char* part) : what_(what), part_(part), outer_(innermost) {
  innermost = this;
  if (doingWatcher) doingWatcher(what_, part_, true);
}

Doing::~Doing() {
  innermost = outer_;
  if (doingWatcher) doingWatcher(what_, part_, false);
}

std::string Doing::Trace() {
  std::string trace;
  for (const Doing* doing = innermost; doing; doing = doing->outer_) {
    // Door.Open running inside Level.Update gives "Door.Open", a line break and "Level.Update".
    trace += fmt::format("{}{}.{}", trace.empty() ? "" : "\n", doing->what_, doing->part_);
  }
  return trace;
}

void Log::Write(LogKind kind, const std::string& text) {
  const LogEntry entry{kind, text, Doing::Trace()};
  Print(entry);
  if (std::this_thread::get_id() != mainThread) {
    const std::lock_guard lock(fromOthersMutex);
    fromOthers.push_back(entry);
    return;
  }
  // What other threads left earlier goes in before this entry.
  KeepThoseOfOthers();
  Keep(entry);
}

void Log::SetListener(Listener newListener) {
  listener = std::move(newListener);
}
const std::vector<LogEntry>& Log::Entries() {
  KeepThoseOfOthers();
  return entries;
}
void Log::ClearEntries() {
  KeepThoseOfOthers();
  entries.clear();
  // Dropping old entries leaves the count alone; only this sets it back.
  exceptionCount = 0;
}
int Log::ExceptionCount() {
  KeepThoseOfOthers();
  return exceptionCount;
}
