// The player's named account: making one, changing it, logging in again, fetching it to this device, and
// cutting its link with Facebook. Each is this panel with other rows.
#pragma once
#include "server/ServerResponse.h"
#include "ui/framework/AlertPanelScript.h"

class LoginPanelScript : public AlertPanelScript {
 public:
  // A row has a label and a field to type in.
  Ref<SceneObject> LoginNameGO, PasswordGO, PasswordConfirmGO, EmailGO, LoginNameTextLine;
  Ref<TextMesh> LoginNameLabel, PasswordLabel, PasswordConfirmLabel, EmailLabel, EmailWarning;
  Ref<TextInput> LoginNameText, PasswordText, PasswordConfirmText, EmailText;
  Ref<Button> passwordRecoveryButton;
  Ref<TextMesh> passwordRecoveryButtonText;
  // The first choice: with Facebook, or by name and password. It covers the rows.
  Ref<SceneObject> facebookPanel;
  Ref<Button> facebookButton, normalButton;
  Ref<TextMesh> facebookHeaderText, facebookButtonText, normalHeaderText, normalButtonText;
  Ref<SceneObject> dozDiamond;  // there is a reward for a new account
  HAS_TEMPLATE_FIELDS

  static Ref<LoginPanelScript> Open(LoginPanelMode mode, Callback<> successAction = nullptr,
                                    Callback<> failAction = nullptr);
  // The login is no longer valid: the player hears it and logs in anew, once for all that was refused.
  static void Relogin(Callback<> successAction);
  using AlertPanelScript::Destroy;  // without telling anybody
  void Destroy(bool isSuccess);

  // Each tells the player what is wrong.
  static bool ValidateLoginName(const std::string& text);
  static bool ValidatePassword(const std::string& text);
  static bool ValidatePassword(const std::string& text, const std::string& confirmText);
  static bool ValidateEmail(const std::string& text);

  void YesButtonHandler() override;
  void NoButtonHandler() override;
  void CloseButtonClicked() override;
  void FacebookButtonHandler();
  void NormalButtonHandler();
  void PasswordRecoveryButtonHandler();

  void UpdateLanguage(Language language) override;
  void OnCreate() override;

 private:
  // What the panel shows and does; texts are keys.
  struct Mode {
    const char *title = "", *description = "";
    // The first choice, with Facebook or without. Their texts begin with these.
    bool hasChoice = false;
    std::string facebook, normal;
    bool asksForName = true;
    bool isKnownToServer = false;  // to prove who he is, the player needs no more than name and password
    bool mayKeepPassword = false;
    bool isDue = false;  // no cross on the first choice, but "not now"
    bool paysReward = false;
    void (*submit)(LoginPanelScript& panel, bool useFacebook) = nullptr;
  };
  static const Mode& Row(LoginPanelMode mode);

  static void Tell(const std::string& key);
  static bool IsRight(const std::string& complaint);  // the player hears it; none is right
  void SetPanelMode(LoginPanelMode newMode);
  void ReorganizePanel();
  bool InputsAreValid() const;
  void FacebookFailedHandler();

  void CreateAccount(bool useFacebook);
  void CreateAccountWithFacebook();
  void CreateAccountReponseHandler(ServerResponse& response, bool useFacebook);
  void EditAccount();
  void EditAccountHandler(ServerResponse& response);
  void Login(bool useFacebook);
  void LoginHandler(ServerResponse& response, bool useFacebook);

  void RecoverAccountStats(bool useFacebook);
  void RecoverAccountStatsHandler(ServerResponse& response, bool useFacebook);
  void RecoverAccount(bool useFacebook);
  void RecoverAccountReponseHandler(ServerResponse& response);
  void UnlinkFacebook();
  void UnlinkFacebookHandler(ServerResponse& response);

  const Mode* mode = &Row(LoginPanelMode::CreateAccount);
  Callback<> successAction, failAction;
};
