// Gives the player an item of the wardrobe and tells the game. Whoever calls it has taken the payment.
#pragma once
#include "boss/BossEnums.h"
#include "core/Singleton.h"

class BossCustomizationController : public Singleton<BossCustomizationController> {
 public:
  void UnlockCustomization(BossCustomizationCategory iCategory, int iCustomization);
};
