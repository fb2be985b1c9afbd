// Asks before a weapon's new skin is dropped: yes goes on painting, no gives it up.
#pragma once
#include "ui/framework/AlertPanelScript.h"

class CustomizationConfirmScript : public AlertPanelScript {
 public:
  void NoButtonHandler() override;
  void UpdateLanguage(Language language) override;
};
