/*
 * Connects the buttons of the settings panel to what they do. The panel has a main page and a
 * language page, and swaps them by activating one and deactivating the other. Account, file
 * transfer and rating open a panel of their own and destroy this one; help, the change log and the
 * deletion request appear as alerts while it stays. Handlers that may run from another panel's
 * callback are static and are bound to the PanelModel.
 */
#include "ui/panels/OptionPanel.h"

#include "core/GameModel.h"
#include "core/LocalizationModel.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "platform/device/Device.h"
#include "platform/files/Settings.h"
#include "progression/LocalNotificationController.h"
#include "server/AccountModel.h"
#include "server/panels/FileTransferPanelScript.h"
#include "server/panels/LoginPanelScript.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"
#include "ui/panels/RateGamePanel.h"

REGISTER_COMPONENT(OptionPanel);
DEFINE_TEMPLATE_FIELDS(OptionPanel, PanelScript, mainPanel, languagePanel, versionText, accountButton,
                       languageButton, helpButton, changeLogButton, fileTransferButton, rateButton,
                       accountDeleteButton, privacyButton, vantrelButton, testButtonsPrefab)

namespace {
constexpr float LONG_PRESS = 4;  // seconds
}  // namespace

void OptionPanel::OnCreate() {
  OnClick(accountButton, this, &OptionPanel::AccountButtonClicked);
  OnClick(languageButton, this, &OptionPanel::LanguageButtonClicked);
  OnClick(helpButton, this, &OptionPanel::HelpButtonClicked);
  OnClick(changeLogButton, this, &OptionPanel::ChangeLogButtonClicked);
  OnClick(fileTransferButton, this, &OptionPanel::FileTransferButtonClicked);
  OnClick(rateButton, this, &OptionPanel::RateButtonClicked);
  OnClick(accountDeleteButton, this, &OptionPanel::AccountDeleteButtonClicked);
  privacyButton->Clicked.Subscribe(this, [](Ref<Button>) { PrivacyButtonClicked(); });
  // The logo listens to touches instead of clicks, because its handler has to time the press and
  // the release separately.
  vantrelButton->Touched.Subscribe(this, &OptionPanel::VantrelButtonTouched);
  // All language buttons share one handler, which tells them apart by the names of their objects.
  for (const Ref<Button>& button : languagePanel->GetAllBelow<Button>(true)) {
    button->Clicked.Subscribe(this, &OptionPanel::LanguageChangeButtonClicked);
  }
  PanelScript::OnCreate();
}

void OptionPanel::OnFirstFrame() {
  PanelScript::OnFirstFrame();
  // The copy is placed only if World::Copy returned one.
  if (GameModel::isTestMode) {
    if (const auto testButtons = World::Copy(testButtonsPrefab, object))
      testButtons->SetLocalPosition({-4.05f, 3.2f, -3});
  }
  // Registers again each time the panel opens, but only if the player wants notifications.
  if (PlayerModel::instance()->optionPushNotifications) {
    LocalNotificationController::instance()->RegisterLocalNotifications();
  }
  versionText->SetText("v" + std::string(GameModel::appVersion));
}

void OptionPanel::LanguageButtonClicked() {
  PlayClick();
  mainPanel->SetActive(false);
  languagePanel->SetActive(true);
}

void OptionPanel::LanguageChangeButtonClicked(Ref<Button> button) {
  PlayClick();
  // The object's name must be that of a Language value: a button named "Danish" selects
  // Language::Danish. A new language therefore needs a button named to match.
  LocalizationModel::instance()->SetLanguage(FromName<Language>(button->object->Name()));
  mainPanel->SetActive(true);
  languagePanel->SetActive(false);
}

void OptionPanel::AccountButtonClicked() {
  PlayClick();
  const bool exists = AccountModel::AccountExists();
  // The same button serves both cases: it edits an account that exists and otherwise creates one.
  LoginPanelScript::Open(exists ? LoginPanelMode::EditAccount : LoginPanelMode::CreateAccount);
  Destroy();
}

void OptionPanel::HelpButtonClicked() {
  PlayClick();
  PanelModel::instance()->CreateAlertPanel("HELP_TEXT", "TUTORIAL", AlertPanelSize::Normal);
}

void OptionPanel::ChangeLogButtonClicked() {
  PlayClick();
  PanelModel::instance()->CreateAlertPanel("CHANGE_LOG_TEXT", "CHANGE_LOG", AlertPanelSize::Normal);
}

void OptionPanel::FileTransferButtonClicked() {
  PlayClick();
  PanelModel::Open<FileTransferPanelScript>("FileTransferPanel");
  Destroy();
}

void OptionPanel::RateButtonClicked() {
  PlayClick();
  PanelModel::Open<RateGamePanel>("RateGamePanel");
  Destroy();
}

void OptionPanel::AccountDeleteButtonClicked() {
  PlayClick();
  const Ref<PanelModel> panels = PanelModel::instance();
  // The callback goes with the PanelModel and a static function, so it does not need this panel to
  // be there when the player confirms. Declining has no handler.
  panels->CreateConfirmationPanel({panels, AccountDeleteButtonClicked2}, nullptr, "ACCOUNT_DELETE_QUESTION",
                                  "ACCOUNT_DELETE_TITLE");
}

void OptionPanel::AccountDeleteButtonClicked2() {
  PlayClick();
  // Nothing is deleted here: the player is shown a text with the support address, his player ID
  // and his advertising ID. The arguments must keep the order in which the localized text expects
  // them.
  const std::string request =
      VNTool::Format(Localized("ACCOUNT_DELETE_REQUEST"), Configuration::Text("supportAddress"),
                     AccountModel::instance()->playerID(), AccountModel::GetAdvertisingID());
  PanelModel::instance()->CreateAlertPanel(request, "ACCOUNT_DELETE_TITLE", AlertPanelSize::Normal);
}

void OptionPanel::PrivacyButtonClicked() {
  PlayClick();
  Device::OpenAddress(ServerVarsModel::privacyURL);
}

void OptionPanel::VantrelButtonTouched(Ref<Control>, const ControlTouch& touch) {
  if (touch.action == ControlAction::Press) {
    PlayClick();
    vantrelButtonStartPress = Clock::Time();
  } else if (touch.action == ControlAction::Release) {
    PlayClick();
    // Pressed at 10 s and released at 13.5 s, it was held for 3.5 s, which is too short; a release
    // at 14 s or later goes on.
    if (Clock::Time() - vantrelButtonStartPress < LONG_PRESS) return;
    if (AccountModel::AccountExists()) {
      CreateSendEmailPanel();
    } else {
      // A player without an account is asked to create one first, and the support message is
      // handed over as the callback.
      LoginPanelScript::Open(LoginPanelMode::CreateAccount, {PanelModel::instance(), CreateSendEmailPanel});
    }
  }
}

void OptionPanel::CreateSendEmailPanel() {
  PlayClick();
  PanelModel::instance()->CreateAlertPanel("EMAIL_ISSUE", AlertPanelSize::Normal);
}
