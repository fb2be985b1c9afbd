// What outside services have answered. Answers wait here and reach the game between two frames, on the main
// thread and never inside the call that asked.
#pragma once
#include <functional>

class Answers {
 public:
  static void Post(std::function<void()> answer);  // from any thread
  static void Deliver();                           // network replies included
  static void Clear();                             // drops them all, and whatever is under way
};
