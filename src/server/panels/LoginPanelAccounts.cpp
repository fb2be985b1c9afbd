// The account panel's requests for an account of this device: making it, changing it, and logging in again.
#include "boss/BossController.h"
#include "core/PlayerModel.h"
#include "core/SaveModel.h"
#include "server/AccountModel.h"
#include "server/BehindScreenBlocker.h"
#include "server/ServerAPI.h"
#include "server/panels/LoginPanelScript.h"
#include "social/FacebookController.h"
#include "social/SocialMediaModel.h"
#include "ui/framework/NotificationModel.h"
#include "ui/framework/PanelModel.h"
#include "ui/framework/TextInputPanelScript.h"

namespace {
// Whoever first links his account with Facebook gets some diamonds.
constexpr int FACEBOOK_REWARD = 100;
// Its number is also the place of the paid mark in socialMediaBonuses.
constexpr auto FACEBOOK_BONUS = SocialMediaType::FACEBOOK_SAVE_ACCOUNT;

// The paid mark lets the reward be given once only. Diamonds and mark are set before the one
// SaveNow, so that they are stored together.
void PayFacebookBonus() {
  const Ref<SocialMediaModel> bonuses = SocialMediaModel::instance();
  if (bonuses->IsPaid(FACEBOOK_BONUS)) return;
  PlayerModel::instance()->AddDiamond(FACEBOOK_REWARD);
  bonuses->SetPaid(FACEBOOK_BONUS);
  SaveModel::instance()->SaveNow();
}

// The save that goes up with the account has the diamonds already, or they would be missing on another phone.
SaveFile SaveWithFacebookBonus() {
  // Everything below changes a copy, not the running game. With 250 diamonds the copy says 350
  // while the player still has 250; only a successful reply lets PayFacebookBonus raise his own to
  // 350. If the request fails, nothing has to be taken back.
  const SaveFile save = SaveModel::instance()->GetCurrentSaveFile();
  const Ref<SocialMediaModel> bonuses = SocialMediaModel::instance();
  if (bonuses->IsPaid(FACEBOOK_BONUS)) return save;
  const int diamonds = TextAs<int>(SaveModel::EntryIn(save, "PlayerModel", "diamonds"));
  std::vector<int> paid = bonuses->socialMediaBonuses;
  // The mark has to travel with the diamonds, or the device that fetches this save could pay them
  // again. The list must already reach to this place, since at() throws beyond its end.
  paid.at(static_cast<size_t>(FACEBOOK_BONUS)) = 1;
  const SaveFile richer =
      SaveModel::ModifySaveFile(save, "PlayerModel", "diamonds", diamonds + FACEBOOK_REWARD);
  return SaveModel::ModifySaveFile(richer, "SocialMediaModel", "socialMediaBonuses", paid);
}
}  // namespace

// A new account. The save goes with it, so that it can be fetched to another device.

void LoginPanelScript::CreateAccount(bool useFacebook) {
  const Ref<AccountModel> account = AccountModel::instance();
  // An account needs a registered player first. The callback starts this method anew with the same
  // choice, and the second time it gets past this block.
  if (account->AccountNeedsRegistering()) {
    account->Register(BehindScreenBlocker({this, [this, account, useFacebook](ServerResponse& response) {
                                             // Asks the account itself and not the reply.
                                             // CreateAccount is called again only when the need is
                                             // gone, so a failed registration ends in a message
                                             // and not in a loop.
                                             if (account->AccountNeedsRegistering()) {
                                               Tell(response.ErrorMessage);
                                             } else {
                                               CreateAccount(useFacebook);
                                             }
                                           }}));
    return;
  }
  // Both ways below send the save, so it is brought up to date here for both.
  SaveModel::instance()->SaveNow();
  if (useFacebook) {
    CreateAccountWithFacebook();
    return;
  }
  ServerAPI::CreateAccount(
      LoginNameText->Text(), PasswordText->Text(), EmailText->Text(),
      SaveModel::instance()->GetEncryptedStringFromSaveFile(), PlayerModel::instance()->bossTrophies,
      BehindScreenBlocker(
          {this, [this](ServerResponse& response) { CreateAccountReponseHandler(response, false); }}));
}

// Runs in three steps, each started by the callback of the one before: fetch the token, ask for a
// login name, send the request. The token is carried along in the lambdas, so a second try at the
// name needs no new one.
void LoginPanelScript::CreateAccountWithFacebook() {
  const auto askForName = [this](std::string token) {
    const auto submit = [this, token](Ref<TextInputPanelScript> input) {
      const std::string name = input->GetTextInput();
      // The input panel stays open, so the player can correct the name.
      if (!ValidateLoginName(name)) return;
      ServerAPI::CreateAccountWithFacebook(
          name, token, SaveModel::instance()->GetEncryptedStringFromSaveFile(SaveWithFacebookBonus()),
          PlayerModel::instance()->bossTrophies,
          BehindScreenBlocker({this, [this, input](ServerResponse& response) {
                                 // Must run before the checks below: it may turn a success without
                                 // a player_id into a failure, and then no diamonds are paid. It
                                 // also fills in the account before PayFacebookBonus saves again.
                                 CreateAccountReponseHandler(response, true);
                                 if (response.ErrorCode == "409") return;  // the player tries another name
                                 if (response.IsSuccess) PayFacebookBonus();
                                 input->Destroy();
                               }}));
    };
    const auto input = PanelModel::Open<TextInputPanelScript>("TextInputPanel");
    input->Init("ENTER_USERNAME", "USERNAME", {this, submit}, nullptr);
    input->SetCancelable(false);
    // The button only submits. The panel must outlast a name that is invalid or taken, so the
    // reply's callback closes it.
    input->pressButtonDestroyPanel = false;
    CloseAlong(input);
  };
  FacebookController::GetAccessToken({this, askForName}, {this, &LoginPanelScript::FacebookFailedHandler});
}

void LoginPanelScript::CreateAccountReponseHandler(ServerResponse& response, bool useFacebook) {
  // Without a player_id the account would be of no use, so such a reply is treated as failed. The
  // change is made in the caller's own response, which lets CreateAccountWithFacebook see it too.
  if (response.IsSuccess && response.GetString("player_id").empty()) response.Fail("Unknown", "");
  if (response.IsSuccess) {
    const Ref<AccountModel> account = AccountModel::instance();
    const std::string email = response.GetString("email");
    account->SetPlayerID(response.GetString("player_id"));
    account->loginName = response.GetString("login_name");
    account->authToken = response.GetString("auth_token");
    // The server's address goes first; the typed one fills in when the reply has none.
    account->emailAddress = email.empty() ? EmailText->Text() : email;
    account->facebookID = FacebookController::GetUserID();
    SaveModel::instance()->SaveNow();
    NotificationModel::instance()->CreateNotification("ACCOUNT_CREATE_SUCCESS");
    BossController::instance()->UpdateLocalBossID();
    Destroy(true);
  } else if (response.ErrorCode == "406" && useFacebook) {
    // Ends the session with the Facebook account that is already linked, so that it isn't simply
    // taken again at the next try.
    FacebookController::Logout();
    Tell("FB_ALREADY_LINKED");
  } else if (response.ErrorCode == "409") {
    Tell("LOGIN_EXISTS");
  } else {
    Tell(response.ErrorMessage);
  }
}

// Another password or address.

void LoginPanelScript::EditAccount() {
  // Nothing has changed, so the panel closes without a request. An empty password alone doesn't
  // stop it: with a new address, the request goes out with the password empty.
  if (PasswordText->Text().empty() && EmailText->Text() == AccountModel::instance()->emailAddress) {
    Destroy(true);
    return;
  }
  ServerAPI::EditAccount(PasswordText->Text(), EmailText->Text(),
                         BehindScreenBlocker({this, &LoginPanelScript::EditAccountHandler}));
}

void LoginPanelScript::EditAccountHandler(ServerResponse& response) {
  if (response.IsSuccess) {
    // Taken over only after the server has agreed, because EditAccount compares with this address
    // to see whether there is anything to send.
    AccountModel::instance()->emailAddress = EmailText->Text();
    SaveModel::instance()->SaveNow();
    NotificationModel::instance()->CreateNotification("ACCOUNT_UPDATE_SUCCESS");
    Destroy(true);
  } else if (response.ErrorCode == "401") {
    // After the new login the edit is sent again by way of the panel's own button handler, with
    // what still stands in the fields.
    Relogin({this, &LoginPanelScript::YesButtonHandler});
  } else {
    Tell(response.ErrorMessage);
  }
}

// Only the account of this device can log in again; another one is fetched with its save.

void LoginPanelScript::Login(bool useFacebook) {
  if (!useFacebook) {
    ServerAPI::Login(
        LoginNameText->Text(), PasswordText->Text(),
        BehindScreenBlocker({this, [this](ServerResponse& response) { LoginHandler(response, false); }}));
    return;
  }
  const auto login = [this](std::string token) {
    ServerAPI::LoginWithFacebook(
        token,
        BehindScreenBlocker({this, [this](ServerResponse& response) { LoginHandler(response, true); }}));
  };
  FacebookController::GetAccessToken({this, login}, {this, &LoginPanelScript::FacebookFailedHandler});
}

void LoginPanelScript::LoginHandler(ServerResponse& response, bool useFacebook) {
  const Ref<AccountModel> account = AccountModel::instance();
  // If this device has the account "anna" and the reply says "ben", the login worked but is not
  // accepted: the token is dropped and the stored account stays as it was.
  const bool isOwnAccount = response.IsSuccess && response.GetString("login_name") == account->loginName;
  if (isOwnAccount) {
    // From here on ServerRequest sends this token with its requests. It is saved at once, so that
    // it is still there after a restart.
    account->authToken = response.GetString("auth_token");
    SaveModel::instance()->SaveNow();
    Destroy(true);
  } else if (useFacebook && (response.IsSuccess || response.ErrorCode == "403")) {
    FacebookController::Logout();
    Tell("FB_NO_MATCH");
  } else if (response.IsSuccess) {
    Tell("LOGIN_NO_MATCH");
  } else if (response.ErrorCode == "403") {
    Tell("INVALID_PASSWORD");
    // Only the password is cleared; the name stays for the next try.
    PasswordText->SetText("");
  } else {
    // Here "409" stands for too many logins, whereas in CreateAccountReponseHandler the same code
    // means a name that is taken.
    Tell(response.ErrorCode == "409" ? "LOGIN_EXCEED_LIMIT" : response.ErrorMessage);
  }
}
