/*
 * Marks one wardrobe item as owned in the model, then announces it by category and number.
 */
#include "boss/BossCustomizationController.h"

#include "boss/BossCustomizationModel.h"
#include "core/GameController.h"

REGISTER_COMPONENT(BossCustomizationController);

void BossCustomizationController::UnlockCustomization(BossCustomizationCategory iCategory,
                                                      int iCustomization) {
  // An item without an entry throws here, before anything is announced.
  BossCustomizationModel::instance()->GetCustomizationInfo(iCategory, iCustomization)->SetToUnlocked();
  GameController::instance()->UnlockedCustomizationDelegate(iCategory, iCustomization);
}
