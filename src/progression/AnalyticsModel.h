// Tells the makers what players spend their money on.
#pragma once
#include <string>

class AnalyticsModel {
 public:
  static void LogPurchaseItem(const std::string& itemName, bool withDiamonds, int cost, int quantity);
};
