// Runs the game: the window, 60 logic frames a second, and the end. A slow machine drops drawn pictures
// first, then slows the game.
#pragma once
#include <string>

class App {
 public:
  static inline bool isTestMode = false;  // the game was started by a tester
  // The exit code. The game is asked whether it can start at all, before a window opens, and whether it is
  // played with others, who don't wait for somebody who looks at another window.
  static int Run(int count, char** arguments, bool (*canStart)(), bool (*isPlayedWithOthers)());
  static void Quit();  // as if the window were closed
  static bool IsQuitting();
};
