/*
 * Runs one panel for five account tasks, where a table gives each task its texts, its visible rows
 * and the function that submits it. Open stores the callbacks for success and failure and sets the
 * mode; SetPanelMode then shows or hides the rows and ReorganizePanel stacks them. The submit
 * button checks the fields before it calls the mode's function, while the Facebook button calls it
 * directly. Destroy with a result closes the panel and runs the matching callback. Relogin belongs
 * to no single panel: it gathers refused requests and repeats them after one login.
 */
#include "server/panels/LoginPanelScript.h"

#include "core/ServerVarsModel.h"
#include "platform/text/Email.h"
#include "server/AccountModel.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(LoginPanelScript);
DEFINE_TEMPLATE_FIELDS(LoginPanelScript, AlertPanelScript, LoginNameGO, PasswordGO, PasswordConfirmGO,
                       EmailGO, LoginNameTextLine, LoginNameLabel, PasswordLabel, PasswordConfirmLabel,
                       EmailLabel, EmailWarning, LoginNameText, PasswordText, PasswordConfirmText, EmailText,
                       passwordRecoveryButton, passwordRecoveryButtonText, facebookPanel, facebookButton,
                       normalButton, facebookHeaderText, facebookButtonText, normalHeaderText,
                       normalButtonText, dozDiamond)

namespace {
// Names and passwords follow the same rules. Gives the key of the one that is broken, which begins with what
// it is.
std::string BrokenRule(const std::string& text, const std::string& what) {
  // Both ends are allowed: 6 and 12 characters pass, 5 are too short and 13 too long.
  constexpr size_t SHORTEST = 6, LONGEST = 12;
  // Lengths are counted in characters, not bytes, so a letter that takes two bytes counts once.
  const std::u32string characters = ToCharacters(text);
  const auto mayStand = [](char32_t c) { return IsLetter(c) || IsDigit(c) || c == '_'; };
  // A wrong character is reported before a wrong length: "ab!" gives ALPHANUMERIC_ONLY. An empty
  // text has no wrong character and ends as too short.
  if (!std::all_of(characters.begin(), characters.end(), mayStand)) return "ALPHANUMERIC_ONLY";
  if (characters.size() > LONGEST) return what + "_TOO_LONG";
  return characters.size() < SHORTEST ? what + "_TOO_SHORT" : "";
}
}  // namespace

void LoginPanelScript::Tell(const std::string& key) {
  PanelModel::instance()->CreateAlertPanel(key, AlertPanelSize::Normal);
}

bool LoginPanelScript::IsRight(const std::string& complaint) {
  if (!complaint.empty()) Tell(complaint);
  return complaint.empty();
}

void LoginPanelScript::OnCreate() {
  AlertPanelScript::OnCreate();
  OnClick(passwordRecoveryButton, this, &LoginPanelScript::PasswordRecoveryButtonHandler);
  OnClick(facebookButton, this, &LoginPanelScript::FacebookButtonHandler);
  OnClick(normalButton, this, &LoginPanelScript::NormalButtonHandler);
}

Ref<LoginPanelScript> LoginPanelScript::Open(LoginPanelMode mode, Callback<> successAction,
                                             Callback<> failAction) {
  // Until SetPanelMode runs, mode points at the row for CreateAccount, its initial value, so it is
  // not null in between.
  const auto panel = PanelModel::Open<LoginPanelScript>("LoginPanel");
  panel->successAction = std::move(successAction);
  panel->failAction = std::move(failAction);
  panel->SetPanelMode(mode);
  return panel;
}

// Requests that are refused while the question is open only join the list. Three of them lead to
// one warning, one login and three repeats.
void LoginPanelScript::Relogin(Callback<> successAction) {
  static std::vector<Callback<>> refused;
  static Ref<PanelScript> question;  // the warning, then the login
  const bool isAsked = question && !question->IsClosing();
  // Requests left over from a question that ended without a login are dropped here, or they would
  // run after a later login that has nothing to do with them.
  if (!isAsked) refused.clear();
  refused.push_back(std::move(successAction));
  if (isAsked) return;
  const Ref<PanelModel> panels = PanelModel::instance();
  const Callback<> repeat{panels, [] {
                            // The list is emptied before the first call. A request that is refused
                            // again then joins a fresh list and doesn't change the one being
                            // walked through.
                            for (const Callback<>& request : std::exchange(refused, {})) request();
                          }};
  // The same variable now holds the login panel, so requests refused during the login still count
  // as asked.
  const Callback<> login{panels, [repeat] { question = Open(LoginPanelMode::Login, repeat); }};
  question = panels->CreateAlertPanel(login, login, "RELOGIN_WARNING");
}

void LoginPanelScript::Destroy(bool isSuccess) {
  // Closing comes first, so the callback runs when this panel is already on its way out and may
  // open another.
  Destroy();
  isSuccess ? successAction() : failAction();
}

// What shows.

const LoginPanelScript::Mode& LoginPanelScript::Row(LoginPanelMode mode) {
  using Panel = LoginPanelScript;
  // Fields that a row doesn't name keep the defaults of Mode. The map is built once and stays, so
  // SetPanelMode may keep a pointer to a row. A new mode needs a row here, because at() throws
  // without one.
  static const std::map<LoginPanelMode, Mode> MODES{
      {LoginPanelMode::CreateAccount,
       {.title = "ACCOUNT_CREATION",
        .hasChoice = true,
        .facebook = "FB_CREATE",
        .normal = "ACCOUNT_CREATE",
        .paysReward = true,
        .submit = [](Panel& panel, bool useFacebook) { panel.CreateAccount(useFacebook); }}},
      {LoginPanelMode::EditAccount,
       {.description = "EDIT_ACCOUNT",
        .mayKeepPassword = true,
        .submit = [](Panel& panel, bool) { panel.EditAccount(); }}},
      {LoginPanelMode::Login,
       {.title = "ACCOUNT_LOGIN",
        .hasChoice = true,
        .facebook = "FB_LOGIN",
        .normal = "ACCOUNT_LOGIN",
        .isKnownToServer = true,
        .isDue = true,
        .submit = [](Panel& panel, bool useFacebook) { panel.Login(useFacebook); }}},
      {LoginPanelMode::AccountRecovery,
       {.title = "ACCOUNT_RECOVERY",
        .hasChoice = true,
        .facebook = "FB_RECOVERY",
        .normal = "ACCOUNT_RECOVERY",
        .isKnownToServer = true,
        .submit = [](Panel& panel, bool useFacebook) { panel.RecoverAccountStats(useFacebook); }}},
      {LoginPanelMode::UnlinkFacebook,
       {.description = "ENTER_NEW_PASSWORD", .asksForName = false, .submit = [](Panel& panel, bool) {
          panel.UnlinkFacebook();
        }}}};
  return MODES.at(mode);
}

void LoginPanelScript::SetPanelMode(LoginPanelMode newMode) {
  mode = &Row(newMode);
  const Ref<AccountModel> account = AccountModel::instance();
  // An existing account keeps its name: it is filled in for the checks and requests, but cannot be
  // edited.
  if (AccountModel::AccountExists()) {
    LoginNameText->SetText(account->loginName);
    LoginNameText->SetEnabled(false);
    LoginNameTextLine->SetActive(false);
  }
  if (!account->emailAddress.empty()) {
    EmailText->SetText(account->emailAddress);
    EmailWarning->object->SetActive(false);
  }
  facebookPanel->SetActive(mode->hasChoice);
  if (mode->hasChoice) description->object->SetActive(false);
  LoginNameGO->SetActive(mode->asksForName);
  PasswordConfirmGO->SetActive(!mode->isKnownToServer);
  EmailGO->SetActive(!mode->isKnownToServer);
  if (mode->isKnownToServer) EmailWarning->object->SetActive(false);
  passwordRecoveryButton->object->SetActive(mode->isKnownToServer);
  dozDiamond->SetActive(mode->paysReward);
  noButton->object->SetActive(mode->isDue);
  // The cross is hidden on the first choice. Once it appears with the rows it leads back, so it
  // must not destroy the panel by itself.
  if (mode->isDue) {
    bigCloseButtonNeedToDestroyPanel = false;
    ShowCloseButton(false);
  }
  // This comes last, because the stacking counts only what is active by now.
  ReorganizePanel();
}

// Stacks whatever shows in the middle of the panel. The fewer there are, the more room is left between them.
void LoginPanelScript::ReorganizePanel() {
  struct Piece {
    Ref<SceneObject> object;  // none: a gap
    float height;
  };
  // This must equal the number of entries below. The subtraction further down is unsigned, so with
  // more pieces than this it would wrap to a huge gap.
  constexpr size_t MOST_PIECES = 8;
  std::vector<Piece> pieces{{description->object, 1.2f},
                            {LoginNameGO, 0.8f},
                            {PasswordGO, 0.8f},
                            {PasswordConfirmGO, 0.8f},
                            {EmailGO, 0.8f},
                            {EmailWarning->object, 0.8f},
                            {yesButton->object, 1},
                            {passwordRecoveryButton->object, 1}};
  std::erase_if(pieces, [](const Piece& piece) { return !piece.object->IsActive(); });
  // Each hidden piece adds 0.2 above the submit button and 0.1 below the description. When an
  // account with a known address is edited, two are hidden, which gives gaps of 0.4 and 0.2.
  const float missing = static_cast<float>(MOST_PIECES - pieces.size());
  const auto submit = std::find_if(pieces.begin(), pieces.end(),
                                   [&](const Piece& piece) { return piece.object == yesButton->object; });
  pieces.insert(submit, {nullptr, missing * 0.2f});
  if (pieces.front().object == description->object)
    pieces.insert(pieces.begin() + 1, {nullptr, missing * 0.1f});

  // Starting at half the total height centres the stack on zero. For a login the heights are 0.8,
  // 0.8, a gap of 0.8, 1 and 1, together 4.4, so y starts at 2.2 and the name row stands at 1.8.
  float y = 0;
  for (const Piece& piece : pieces) y += piece.height / 2;
  for (const auto& [piece, height] : pieces) {
    if (piece) piece->SetLocalPosition({0, y - height / 2, -0.1f});
    y -= height;
  }
}

void LoginPanelScript::UpdateLanguage(Language language) {
  AlertPanelScript::UpdateLanguage(language);
  ShowLocalized(LoginNameLabel, "USERNAME");
  ShowLocalized(PasswordLabel, "PASSWORD");
  ShowLocalized(PasswordConfirmLabel, "PASSWORD_CONFIRM");
  ShowLocalized(EmailLabel, "EMAIL");
  ShowLocalized(EmailWarning, "EMAIL_WARNING");
  ShowLocalized(yesButtonText, "SUBMIT");
  ShowLocalized(noButtonText, "NOT_NOW");
  ShowLocalized(passwordRecoveryButtonText, "PASSWORD_RECOVERY");

  SetTitle(mode->title);
  if (mode->hasChoice) {
    // The keys are put together from the row: for Login these are FB_LOGIN_TITLE and
    // FB_LOGIN_DESC.
    ShowLocalized(facebookHeaderText, mode->facebook + "_TITLE");
    ShowLocalized(facebookButtonText, mode->facebook + "_DESC");
    ShowLocalized(normalHeaderText, mode->normal + "_TITLE");
    ShowLocalized(normalButtonText, mode->normal + "_DESC");
  } else {
    SetDescription(mode->description);
  }
  if (mode->mayKeepPassword) {
    // The stars stand for the present password, which an empty field leaves unchanged.
    PasswordText->placeholder = "******";
    PasswordText->SetText(PasswordText->Text());
  }
  const std::string reward = std::to_string(ServerVarsModel::facebookDiamond);
  // This has to follow the localizing above, which brings the mark back each time. With a reward
  // of 50, "[XXX]" becomes "50".
  facebookButtonText->SetText(VNTool::ReplaceStringInString(facebookButtonText->text, "[XXX]", reward));
}

// What the player types.

bool LoginPanelScript::ValidateLoginName(const std::string& text) {
  return IsRight(BrokenRule(text, "USERNAME"));
}

bool LoginPanelScript::ValidatePassword(const std::string& text) {
  return IsRight(BrokenRule(text, "PASSWORD"));
}

bool LoginPanelScript::ValidatePassword(const std::string& text, const std::string& confirmText) {
  return ValidatePassword(text) && IsRight(text == confirmText ? "" : "PASSWORD_NO_MATCH");
}

bool LoginPanelScript::ValidateEmail(const std::string& text) {
  return IsRight(IsEmailAddress(text) ? "" : "INVALID_EMAIL");
}

// The checks stop at the first fault, so the player gets one alert at a time.
bool LoginPanelScript::InputsAreValid() const {
  const std::string &password = PasswordText->Text(), &email = EmailText->Text();
  if (!ValidateLoginName(LoginNameText->Text())) return false;
  if (mode->isKnownToServer && !ValidatePassword(password)) return false;
  // When an account is edited, an empty password means that the old one stays, and the
  // confirmation is then not compared.
  const bool keepsPassword = mode->mayKeepPassword && password.empty();
  if (!mode->isKnownToServer && !keepsPassword && !ValidatePassword(password, PasswordConfirmText->Text()))
    return false;
  // The address may be left out, but one that is given must be well formed.
  return email.empty() || ValidateEmail(email);
}

void LoginPanelScript::YesButtonHandler() {
  AlertPanelScript::YesButtonHandler();
  if (InputsAreValid()) mode->submit(*this, false);
}

void LoginPanelScript::NoButtonHandler() {
  AlertPanelScript::NoButtonHandler();
  Destroy(false);
}

void LoginPanelScript::FacebookButtonHandler() {
  PlayClick();
  // Facebook proves who he is, so the fields are not checked.
  mode->submit(*this, true);
}

void LoginPanelScript::NormalButtonHandler() {
  PlayClick();
  facebookPanel->SetActive(false);
  // The cross now has somewhere to lead: back to the first choice.
  if (mode->isDue) ShowCloseButton(true);
}

// From the rows it leads back to the first choice.
void LoginPanelScript::CloseButtonClicked() {
  // The panel closes only when there is no earlier step, either because the mode has no first
  // choice or because that choice is showing.
  if (!mode->hasChoice || facebookPanel->IsActive()) {
    AlertPanelScript::CloseButtonClicked();
    return;
  }
  PlayClick();
  facebookPanel->SetActive(true);
  if (mode->isDue) ShowCloseButton(false);
}

void LoginPanelScript::FacebookFailedHandler() {
  Tell("FB_LINK_FAIL");
}
