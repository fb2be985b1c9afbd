// Plays the game from a text that reads like instructions to a tester, through the same input that a player's
// fingers take. Runs as fast as it can and draws only the pictures it is asked for.
//
//   first play first_steps.play              wait until MenuButton is in view
//   wait until Boss(Clone) is there          press back
//   tap MenuButton                           type Fred
//   tap "Tomato"                             expect text 120 in GoldCounter
//   tap at 0.5 0.4                           remember the number in GoldCounter
//   tap at 0.5 0.5 until Coin is in view      expect the remembered number in GoldCounter
//   hold at 0.5 0.4 for 2 seconds            expect LevelUpPanel(Clone) is gone
//   drag from 0.2 0.5 to 0.8 0.5 in 0.3      save picture office.png
//   wait 2 seconds                           make the window 1024 by 768
//   close the window                         play steps/knock_out.play until "You win!" is there
//
// A name in quotes is that of the object which shows this text. Points are fractions of the picture from its
// lower left corner. The script to play first lies beside this one. A line that starts with # is a remark.
// "play in real time" is for games that meet others.
#pragma once
#include <functional>
#include <regex>
#include <string>
#include <vector>

#include "platform/maths/Types.h"

class PlayScript {
 public:
  explicit PlayScript(std::string file);
  // True when every step went well and no exception was logged; what failed is told on standard error.
  bool Run();

 private:
  using Words = std::vector<std::string>;
  struct Form {
    std::regex text;
    std::function<void(const Words&)> step;
  };
  void Play(const std::string& line);
  void RunFrame();
  void Wait(float seconds);
  void RunUntil(const std::string& what, const std::function<bool()>& condition);
  void Drag(const Vec2& from, const Vec2& to, float seconds);

  std::string file;
  bool isInRealTime = false;
  std::vector<Form> forms;
};
