// The game's log: four kinds of entry, kept for tests and passed to listeners such as the crash reporter.
#pragma once
#include <fmt/format.h>

#include <functional>
#include <string>
#include <vector>

enum class LogKind { Debug, Warning, Error, Exception };

struct LogEntry {
  LogKind kind;
  std::string text;
  std::string trace;  // where the game was: the steps, calls and handlers that were running, innermost first
};

class Log {
 public:
  template <class... Args>
  static void Debug(fmt::format_string<Args...> text, Args&&... args) {
    Write(LogKind::Debug, fmt::format(text, std::forward<Args>(args)...));
  }
  template <class... Args>
  static void Warning(fmt::format_string<Args...> text, Args&&... args) {
    Write(LogKind::Warning, fmt::format(text, std::forward<Args>(args)...));
  }
  template <class... Args>
  static void Error(fmt::format_string<Args...> text, Args&&... args) {
    Write(LogKind::Error, fmt::format(text, std::forward<Args>(args)...));
  }
  // Ready-made texts, which may hold braces.
  static void Write(LogKind kind, const std::string& text);

  // What the listener itself logs does not come back to it.
  using Listener = std::function<void(const LogEntry&)>;
  static void SetListener(Listener listener);

  // The newest entries, oldest first, for tests and for the test player.
  static const std::vector<LogEntry>& Entries();
  static void ClearEntries();
  static int ExceptionCount();
};

// Names what the game is doing while it lives, so that a fault's log entry tells where it happened.
class Doing {
 public:
  Doing(const char* what, const char* part);
  ~Doing();
  Doing(const Doing&) = delete;
  static std::string Trace();

 private:
  const char* what_;
  const char* part_;
  Doing* outer_;
};

// Runs one piece of game code. A fault in it is logged and ends only that piece.
template <class Code>
bool Guarded(const char* what, const char* part, Code&& code) {
  Doing doing(what, part);
  try {
    code();
    return true;
  } catch (const std::exception& fault) {
    Log::Write(LogKind::Exception, fault.what());
  } catch (...) {
    Log::Write(LogKind::Exception, "unknown fault");
  }
  return false;
}
