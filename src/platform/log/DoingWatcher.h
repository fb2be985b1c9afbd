// Is told of whatever Doing names, as it begins and as it ends. The benchmark
// finds out with it what a frame did.
#pragma once

using DoingWatcher = void (*)(const char* what, const char* part, bool begins);
inline thread_local DoingWatcher doingWatcher = nullptr;  // for the thread that sets it
