/*
 * Words the question and its two answers, and on a no closes the customization panel through the
 * HUD before the alert's own handling runs.
 */
#include "ui/panels/CustomizationConfirmScript.h"

#include "ui/HUD.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(CustomizationConfirmScript);

void CustomizationConfirmScript::NoButtonHandler() {
  HUD::instance()->ForceHideCustomizationPanel();
  AlertPanelScript::NoButtonHandler();
}

void CustomizationConfirmScript::UpdateLanguage(Language language) {
  SetDescription("CONFIRM_CUSTOMIZATION_DESC");
  SetYesButtonText(UpperCase(Localized("PANEL_YES")));
  SetNoButtonText(UpperCase(Localized("PANEL_NO")));
}
