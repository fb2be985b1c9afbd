// Tells about the messages for finished weapons. Once the player has read it, the phone asks whether it may
// show them.
#include "progression/LocalNotificationController.h"
#include "ui/framework/AlertPanelScript.h"
#include "ui/framework/Labels.h"

class NewWeaponsNotificationPanelScript : public AlertPanelScript {
 public:
  void UpdateLanguage(Language) override {
    SetTitle("NEW_WEAPON_NOTIFICATION_TITLE");
    SetDescription("NEW_WEAPON_NOTIFICATION_DESC");
    SetYesButtonText(Localized("PANEL_OKAY"));
  }
  void HideAndDestroyPanel() override {
    LocalNotificationController::instance()->RegisterLocalNotifications();
    AlertPanelScript::HideAndDestroyPanel();
  }
};
REGISTER_COMPONENT(NewWeaponsNotificationPanelScript);
