// Tells the makers what players spend their money on and how far their lessons have come.
#pragma once
#include <string>

class AnalyticsModel {
 public:
  static void LogPurchaseItem(const std::string& itemName, bool withDiamonds, int cost, int quantity);
  static void LogTutorialStart();
  static void LogTutorialFinished(const std::string& tutorialID);
};
