// Fails a test for each error in the log, told once however often it came.
#pragma once
#include <gtest/gtest.h>

#include <set>

#include "platform/log/Log.h"

inline void ExpectSilentLog(const std::string& subject = "") {
  std::set<std::string> told;
  for (const LogEntry& entry : Log::Entries()) {
    if (entry.kind >= LogKind::Error && told.insert(entry.text).second)
      ADD_FAILURE() << subject << " " << entry.text << "\n  in " << entry.trace;
  }
}
