// The pages of the store that this build was made for.
#pragma once

class AdsModel {
 public:
  static void ShowAppPage();
  static void ShowRateGamePage();
  static void ShowGVXPage();  // our other game
};
