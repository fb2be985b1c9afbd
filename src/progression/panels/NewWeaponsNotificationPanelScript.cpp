// Tells about the messages for finished weapons. Once the player has read it, the phone asks whether it may
// show them.
#include "progression/LocalNotificationController.h"
#include "ui/framework/AlertPanelScript.h"

class NewWeaponsNotificationPanelScript : public AlertPanelScript {
 public:
  void HideAndDestroyPanel() override {
    LocalNotificationController::instance()->RegisterLocalNotifications();
    AlertPanelScript::HideAndDestroyPanel();
  }
};
REGISTER_COMPONENT(NewWeaponsNotificationPanelScript);
