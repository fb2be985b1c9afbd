// The account panel's requests that bring an account to this device with its save, and those for a lost
// password and for cutting the link with Facebook.
#include "boss/BossModel.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/LocalizationModel.h"
#include "core/SaveModel.h"
#include "core/ServerVarsModel.h"
#include "platform/time/DateTime.h"
#include "server/AccountModel.h"
#include "server/BehindScreenBlocker.h"
#include "server/ServerAPI.h"
#include "server/panels/LoginPanelScript.h"
#include "social/FacebookController.h"
#include "ui/framework/Labels.h"
#include "ui/framework/NotificationModel.h"
#include "ui/framework/PanelModel.h"
#include "ui/framework/TextInputPanelScript.h"

// First the player sees what he would get.

void LoginPanelScript::RecoverAccountStats(bool useFacebook) {
  // The handler remembers which way the player chose, because a 403 means an unmatched Facebook
  // account one way and a wrong password the other.
  const auto handler = [this, useFacebook](ServerResponse& response) {
    RecoverAccountStatsHandler(response, useFacebook);
  };
  if (!useFacebook) {
    ServerAPI::RecoverAccountStats(LoginNameText->Text(), PasswordText->Text(),
                                   BehindScreenBlocker({this, handler}));
    return;
  }
  // The token comes through a callback, perhaps long after this function has returned, so the
  // lambda holds its own copy of the handler.
  const auto ask = [this, handler](std::string token) {
    ServerAPI::RecoverAccountStatsWithFacebook(token, BehindScreenBlocker({this, handler}));
  };
  FacebookController::GetAccessToken({this, ask}, {this, &LoginPanelScript::FacebookFailedHandler});
}

void LoginPanelScript::RecoverAccountStatsHandler(ServerResponse& response, bool useFacebook) {
  if (response.IsSuccess) {
    const std::string uploadTime = response.GetDateTime("upload_time").ToLocal().ToDeviceText();
    const std::string question =
        fmt::format("{}\n{} {}\n{} {}", Localized("REPLACE_SAVE_DATA"), WithColon("BOSS_TROPHIES"),
                    response.GetInt("boss_trophies"), WithColon("UPLOAD_TIME"), uploadTime);
    // The choice of Facebook or password travels on with the confirmation, so the second request
    // proves the account in the same way as the first. Until he confirms, nothing on the device
    // has changed.
    CloseAlong(PanelModel::instance()->CreateConfirmationPanel(
        {this, [this, useFacebook] { RecoverAccount(useFacebook); }}, nullptr, question));
  } else if (response.ErrorCode == "403" && useFacebook) {
    // The Facebook login itself worked, but no account here belongs to it. Logging out lets the
    // next try begin with another Facebook user.
    FacebookController::Logout();
    Tell("FB_NO_MATCH");
  } else if (response.ErrorCode == "403") {
    Tell("INVALID_PASSWORD");
    // The login name stays, so only the password has to be typed again.
    PasswordText->SetText("");
  } else {
    Tell(response.ErrorMessage);
  }
}

// Then the save on the server takes the place of this device's, and the game begins anew with it.

void LoginPanelScript::RecoverAccount(bool useFacebook) {
  if (!useFacebook) {
    ServerAPI::RecoverAccount(LoginNameText->Text(), PasswordText->Text(),
                              BehindScreenBlocker({this, &LoginPanelScript::RecoverAccountReponseHandler}));
    return;
  }
  // The token of the first request was not kept, so Facebook is asked for one again.
  const auto recover = [this](std::string token) {
    ServerAPI::RecoverAccountWithFacebook(
        token, BehindScreenBlocker({this, &LoginPanelScript::RecoverAccountReponseHandler}));
  };
  FacebookController::GetAccessToken({this, recover}, nullptr);
}

// All changes are made to the save in memory until ReplaceSaveFile, so each return before it
// leaves the device's own save as it was.
void LoginPanelScript::RecoverAccountReponseHandler(ServerResponse& response) {
  if (!response.IsSuccess) {
    Tell(response.ErrorMessage);
    return;
  }
  // A string that cannot be read leaves saveFile empty. The block below is then skipped, and
  // ReplaceSaveFile gets the empty value to refuse.
  auto saveFile = SaveModel::instance()->GetSaveFileFromEncryptedString(response.GetString("save_file"));
  if (saveFile) {
    // The version is read from the save itself. With the game at 2.0, a save written by 2.1 stops
    // below, while one written by 2.0 or 1.9 goes on.
    const std::string savedBy = TextOf(SaveModel::EntryIn(*saveFile, "GameModel", "lastSavedVersion"));
    // This one would drop what it doesn't know.
    if (ServerVarsModel::IsNewer(savedBy, GameModel::appVersion)) {
      PanelModel::instance()->CreateAlertPanel(VNTool::Format(Localized("UPDATE_GAME"), savedBy),
                                               AlertPanelSize::Normal);
      Destroy(false);
      return;
    }
    // Each pair is the field in the save and its name in the answer. The answer's values win, so
    // after the restart the account uses the token just given and not the one from the time of the
    // upload.
    for (const auto& [key, sent] : {std::pair{"loginName", "login_name"},
                                    {"authToken", "auth_token"},
                                    {"emailAddress", "email"},
                                    {"facebookID", "facebook_id"}}) {
      saveFile = SaveModel::ModifySaveFile(*saveFile, "AccountModel", key, response.GetString(sent));
    }
    // Saves used to go up without the player's own bosses. He keeps those that he has on this device.
    const std::string bosses = "allCustomInfo";
    // AccountModel still describes the account in use before the restart. Without this check the
    // bosses of one account would slip into the save of another.
    const bool isOwnAccount = response.GetString("login_name") == AccountModel::instance()->loginName;
    if (isOwnAccount && SaveModel::EntryIn(*saveFile, "BossModel", bosses).is_null()) {
      const Json kept = ToJson(BossModel::instance()->GetSecondarySaveDict()).at(bosses);
      saveFile = SaveModel::ModifySaveFile(*saveFile, "BossModel", bosses, kept);
    }
  }
  if (!SaveModel::instance()->ReplaceSaveFile(saveFile)) {
    Destroy(false);  // what came is damaged, or cannot be written: the player keeps what he has
    return;
  }
  const Ref<PanelModel> panels = PanelModel::instance();
  // The callback hangs on the PanelModel, since this panel is destroyed below, before the player
  // answers. It is given twice, so whichever of the two the alert calls, the game restarts and
  // loads the new save.
  const Callback<> restart{panels, &GameController::RestartGame};
  panels->CreateAlertPanel(restart, restart, "RESTART_GAME");
  Destroy(true);
}

// A lost password.

void LoginPanelScript::PasswordRecoveryButtonHandler() {
  PlayClick();
  const auto submit = [](Ref<TextInputPanelScript> input) {
    const std::string email = input->GetTextInput();
    if (!ValidateEmail(email)) return;
    // The input panel closes after the server's answer, whether that is good or bad.
    const auto answer = [input](ServerResponse& response) {
      Tell(response.IsSuccess ? "PASSWORD_RECOVERY_CONFIRM" : response.ErrorMessage);
      input->Destroy();
    };
    ServerAPI::RecoverPassword(email, ToName(LocalizationModel::instance()->currentLanguage),
                               BehindScreenBlocker({input, answer}));
  };
  const auto input = PanelModel::Open<TextInputPanelScript>("TextInputPanel");
  input->Init("PASSWORD_RECOVERY_DESC", "EMAIL", {input, submit},
              {input, [](Ref<TextInputPanelScript> cancelled) { cancelled->Destroy(); }});
  // A press must not close the panel by itself: a wrong address leaves it open to be corrected,
  // and the handlers above close it when it is time.
  input->pressButtonDestroyPanel = false;
  CloseAlong(input);
  if (AccountModel::AccountExists()) input->SetTextInput(AccountModel::instance()->emailAddress);
}

// Without Facebook the account needs a password of its own.

void LoginPanelScript::UnlinkFacebook() {
  ServerAPI::UnlinkFacebook(PasswordText->Text(), EmailText->Text(),
                            BehindScreenBlocker({this, &LoginPanelScript::UnlinkFacebookHandler}));
}

void LoginPanelScript::UnlinkFacebookHandler(ServerResponse& response) {
  if (response.IsSuccess) {
    const Ref<AccountModel> account = AccountModel::instance();
    // The local account changes only after the server has agreed, and is saved at once so that the
    // old link doesn't return at the next start.
    account->emailAddress = EmailText->Text();
    account->facebookID.clear();
    SaveModel::instance()->SaveNow();
    NotificationModel::instance()->CreateNotification("FB_UNLINK_SUCCESS");
    FacebookController::Logout();
    Destroy(true);
  } else if (response.ErrorCode == "401") {
    // After the new login the whole request is repeated, and it reads password and address from
    // this panel's fields again.
    Relogin({this, &LoginPanelScript::UnlinkFacebook});
  } else {
    Tell("FB_UNLINK_FAIL");
  }
}
