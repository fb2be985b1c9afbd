/*
 * Gets a token from the social network, which may ask the player to log in, and sends it to the
 * game server. LinkAnswered then sorts the answer: success is stored and announced, an expired
 * game login starts the linking over, and the rest ends in an alert.
 */
#include "social/FacebookLinking.h"

#include "core/SaveModel.h"
#include "server/AccountModel.h"
#include "server/BehindScreenBlocker.h"
#include "server/ServerAPI.h"
#include "server/panels/LoginPanelScript.h"
#include "social/FacebookController.h"
#include "ui/framework/NotificationModel.h"
#include "ui/framework/PanelModel.h"

namespace {
void Alert(const std::string& text) {
  PanelModel::instance()->CreateAlertPanel(text, AlertPanelSize::Normal);
}

void LinkAnswered(const ServerResponse& response, const Callback<>& linked) {
  if (response.IsSuccess) {
    // The id is noted only after the server has agreed, and saved before the caller's action runs.
    AccountModel::instance()->facebookID = FacebookController::GetUserID();
    SaveModel::instance()->Save(true);
    NotificationModel::instance()->CreateNotification("FB_LINK_SUCCESS");
    linked();
  } else if (response.ErrorCode == "401") {
    // After the new login everything is repeated, token included. A login to the network that
    // still holds is used again without asking the player.
    LoginPanelScript::Relogin({AccountModel::instance(), [linked] { LinkAccountToFacebook(linked); }});
  } else if (response.ErrorCode == "409") {
    // Without the logout the next try would go straight on with the same account there, because
    // Login accepts an existing login. Now the player can choose another.
    FacebookController::Logout();
    Alert("FB_ALREADY_LINKED");
  } else {
    Alert(response.ErrorMessage);
  }
}
}  // namespace

// Both services answer late, when the panel that asked may have closed: the account is linked all the same.
void LinkAccountToFacebook(Callback<> linked) {
  const Ref<AccountModel> account = AccountModel::instance();
  FacebookController::GetAccessToken(
      {account,
       [account, linked](const std::string& token) {
         ServerAPI::LinkFacebook(token,
                                 BehindScreenBlocker({account, [linked](const ServerResponse& response) {
                                                        LinkAnswered(response, linked);
                                                      }}));
       }},
      {account, [] { Alert("FB_LINK_FAIL"); }});
}
