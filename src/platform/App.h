// Runs the game: the window, 60 logic frames a second, and the end. A slow machine drops drawn pictures
// first, then slows the game.
#pragma once
#include <string>

class App {
 public:
  static inline bool isTestMode = false;  // the game was started by a tester
  // The exit code. The game is asked whether it can start at all, before a window opens, and whether it must
  // wait for a player who looks at another window.
  static int Run(int count, char** arguments, bool (*canStart)(), bool (*mustWait)());
  static void Quit();  // as if the window were closed
  static bool IsQuitting();
};
