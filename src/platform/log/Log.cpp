#include "platform/log/Log.h"

#include <spdlog/sinks/stdout_color_sinks.h>
#include <spdlog/spdlog.h>

namespace {
constexpr size_t MOST_ENTRIES = 2000;

std::vector<LogEntry> entries;
Log::Listener listener;
bool listenerRuns = false;
int exceptionCount = 0;
Doing* innermost = nullptr;

spdlog::logger& Console() {
  static auto logger = [] {
    auto made = spdlog::stderr_color_st("game");
    made->set_pattern("%H:%M:%S.%e %^%l%$ %v");
    made->set_level(spdlog::level::debug);
    return made;
  }();
  return *logger;
}
}  // namespace

Doing::Doing(const char* what, const char* part) : what_(what), part_(part), outer_(innermost) {
  innermost = this;
}

Doing::~Doing() {
  innermost = outer_;
}

std::string Doing::Trace() {
  std::string trace;
  for (const Doing* doing = innermost; doing; doing = doing->outer_) {
    trace += fmt::format("{}{}.{}", trace.empty() ? "" : "\n", doing->what_, doing->part_);
  }
  return trace;
}

void Log::Write(LogKind kind, const std::string& text) {
  LogEntry entry{kind, text, Doing::Trace()};
  switch (kind) {
    case LogKind::Debug:
      Console().debug(text);
      break;
    case LogKind::Warning:
      Console().warn(text);
      break;
    case LogKind::Error:
      Console().error(text);
      break;
    case LogKind::Exception:
      ++exceptionCount;
      Console().critical("{}\n  in {}", text, entry.trace);
      break;
  }
  if (entries.size() >= MOST_ENTRIES) entries.erase(entries.begin(), entries.begin() + MOST_ENTRIES / 2);
  entries.push_back(entry);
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

void Log::SetListener(Listener newListener) {
  listener = std::move(newListener);
}
const std::vector<LogEntry>& Log::Entries() {
  return entries;
}
void Log::ClearEntries() {
  entries.clear();
  exceptionCount = 0;
}
int Log::ExceptionCount() {
  return exceptionCount;
}
