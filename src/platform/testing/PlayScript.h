// Plays the game from a text that reads like instructions to a tester, through the same input that a player's fingers
// take. Runs as fast as it can and draws only the pictures it is asked for.
//
//   wait until Boss(Clone) is there          press back
//   tap MenuButton                           expect text 120 in GoldCounter
//   tap at 0.5 0.4                           expect LevelUpPanel(Clone) to be gone
//   drag from 0.2 0.5 to 0.8 0.5 in 0.3      save picture office.png
//   wait 2 seconds                           close the window
//
// Points are fractions of the picture from its lower left corner. Text after # is a remark.
#pragma once
#include <string>

class PlayScript {
 public:
  explicit PlayScript(const std::string& file);
  // True when every step went well and no exception was logged; what failed is told on standard error.
  bool Run();

 private:
  std::string file;
};
