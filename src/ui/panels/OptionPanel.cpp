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
DEFINE_TEMPLATE_FIELDS(OptionPanel, PanelScript, mainPanel, languagePanel, titleText, notificationText,
                       bossVolumeText, mainVolumeText, bossChatText, accountText, languageText, helpText,
                       changeLogText, fileTransferText, giftText, rateText, accountDeleteText, privacyText,
                       versionText, notificationButton, bossVolumeButton, mainVolumeButton, bossChatButton,
                       accountButton, languageButton, helpButton, changeLogButton, fileTransferButton,
                       giftButton, rateButton, accountDeleteButton, privacyButton, notificationMuteIcon,
                       bossChatMuteIcon, bossVolumeIcons, mainVolumeIcons, languageChangeButtons,
                       vantrelButton, testButtonsPrefab)

namespace {
constexpr float LONG_PRESS = 4;  // seconds

std::string OnOff(bool isOn) {
  return Localized(isOn ? "ON" : "OFF");
}

std::string LevelText(SoundLevel level) {
  constexpr std::array VOLUME_TEXT_IDS{"OFF", "LOW", "MEDIUM", "HIGH"};
  return Localized(VOLUME_TEXT_IDS.at(static_cast<size_t>(level)));
}

// After the loudest comes silence.
SoundLevel Next(SoundLevel level) {
  return static_cast<SoundLevel>((ToInt(level) + 1) % (ToInt(SoundLevel::High) + 1));
}

void ShowVolume(const std::vector<Ref<SceneObject>>& icons, SoundLevel level) {
  for (size_t i = 0; i < icons.size(); ++i) {
    icons[i]->SetActive(i == 0 ? level == SoundLevel::Mute : ToInt(level) >= static_cast<int>(i));
  }
}
}  // namespace

void OptionPanel::OnCreate() {
  OnClick(notificationButton, this, &OptionPanel::NotificationButtonClicked);
  OnClick(bossVolumeButton, this, &OptionPanel::BossVolumeButtonClicked);
  OnClick(mainVolumeButton, this, &OptionPanel::MainVolumeButtonClicked);
  OnClick(bossChatButton, this, &OptionPanel::BossChatButtonClicked);
  OnClick(accountButton, this, &OptionPanel::AccountButtonClicked);
  OnClick(languageButton, this, &OptionPanel::LanguageButtonClicked);
  OnClick(helpButton, this, &OptionPanel::HelpButtonClicked);
  OnClick(changeLogButton, this, &OptionPanel::ChangeLogButtonClicked);
  OnClick(fileTransferButton, this, &OptionPanel::FileTransferButtonClicked);
  OnClick(giftButton, this, &OptionPanel::GiftButtonClicked);
  OnClick(rateButton, this, &OptionPanel::RateButtonClicked);
  OnClick(accountDeleteButton, this, &OptionPanel::AccountDeleteButtonClicked);
  privacyButton->Clicked.Subscribe(this, [](Ref<Button>) { PrivacyButtonClicked(); });
  vantrelButton->Touched.Subscribe(this, &OptionPanel::VantrelButtonTouched);
  for (const Ref<Button>& button : languageChangeButtons) {
    button->Clicked.Subscribe(this, &OptionPanel::LanguageChangeButtonClicked);
  }
  PanelScript::OnCreate();
}

void OptionPanel::OnFirstFrame() {
  PanelScript::OnFirstFrame();
  if (GameModel::isTestMode) {
    if (const auto testButtons = World::Copy(testButtonsPrefab, object))
      testButtons->SetLocalPosition({-4.05f, 3.2f, -3});
  }
  ShowSwitches();
  SetNotificationsEnabled(PlayerModel::instance()->optionPushNotifications);
  UpdateLanguage();
  versionText->SetText("v" + std::string(GameModel::appVersion));
}

void OptionPanel::ShowSwitches() {
  const Ref<GameModel> settings = GameModel::instance();
  ShowVolume(bossVolumeIcons, settings->bossSoundLevel);
  ShowVolume(mainVolumeIcons, settings->mainSoundLevel);
  bossChatMuteIcon->SetActive(!settings->bossChatOn);
}

void OptionPanel::SetNotificationsEnabled(bool enabled) {
  PlayerModel::instance()->optionPushNotifications = enabled;
  notificationMuteIcon->SetActive(!enabled);
  if (enabled) LocalNotificationController::instance()->RegisterLocalNotifications();
}

void OptionPanel::UpdateLanguage() {
  const Ref<GameModel> settings = GameModel::instance();
  ShowLocalized(titleText, "OPTIONS");
  ShowLocalized(notificationText, "PUSH_NOTIFICATIONS");
  ShowText(bossVolumeText, WithColon("BOSS_VOLUME") + " " + LevelText(settings->bossSoundLevel));
  ShowText(mainVolumeText, WithColon("MAIN_VOLUME") + " " + LevelText(settings->mainSoundLevel));
  ShowText(bossChatText, WithColon("BOSS_CHAT") + " " + OnOff(settings->bossChatOn));
  ShowLocalized(accountText, "ACCOUNT");
  const auto language = static_cast<size_t>(LocalizationModel::instance()->currentLanguage);
  const std::string languageName = languageChangeButtons.at(language)->object->GetBelow<TextMesh>(true)->text;
  ShowText(languageText, WithColon("LANGUAGE") + " " + languageName);
  ShowLocalized(helpText, "TUTORIAL");
  ShowLocalized(changeLogText, "CHANGE_LOG");
  ShowLocalized(fileTransferText, "FILE_TRANSFER");
  ShowText(giftText, WithColon("HAMSTER_GIFTS") + " " + OnOff(settings->showVideoAdds));
  ShowLocalized(rateText, "RATE");
  ShowLocalized(accountDeleteText, "ACCOUNT_DELETION");
  ShowLocalized(privacyText, "PRIVACY");
}

// Switches.

void OptionPanel::NotificationButtonClicked() {
  PlayClick();
  SetNotificationsEnabled(!PlayerModel::instance()->optionPushNotifications);
}

void OptionPanel::BossVolumeButtonClicked() {
  PlayClick();
  GameModel::instance()->SetBossSoundLevel(Next(GameModel::instance()->bossSoundLevel));
  ShowSwitches();
  UpdateLanguage();
}

void OptionPanel::MainVolumeButtonClicked() {
  PlayClick();
  GameModel::instance()->SetMainSoundLevel(Next(GameModel::instance()->mainSoundLevel));
  ShowSwitches();
  UpdateLanguage();
}

void OptionPanel::BossChatButtonClicked() {
  PlayClick();
  GameModel::instance()->bossChatOn = !GameModel::instance()->bossChatOn;
  ShowSwitches();
  UpdateLanguage();
}

void OptionPanel::GiftButtonClicked() {
  PlayClick();
  GameModel::instance()->showVideoAdds = !GameModel::instance()->showVideoAdds;
  UpdateLanguage();
}

void OptionPanel::LanguageButtonClicked() {
  PlayClick();
  mainPanel->SetActive(false);
  languagePanel->SetActive(true);
}

void OptionPanel::LanguageChangeButtonClicked(Ref<Button> button) {
  PlayClick();
  const auto chosen = std::find(languageChangeButtons.begin(), languageChangeButtons.end(), button);
  LocalizationModel::instance()->SetLanguage(static_cast<Language>(chosen - languageChangeButtons.begin()));
  mainPanel->SetActive(true);
  languagePanel->SetActive(false);
  UpdateLanguage();
}

// Ways to elsewhere.

void OptionPanel::AccountButtonClicked() {
  PlayClick();
  const bool exists = AccountModel::AccountExists();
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
  panels->CreateConfirmationPanel({panels, AccountDeleteButtonClicked2}, nullptr, "ACCOUNT_DELETE_QUESTION",
                                  "ACCOUNT_DELETE_TITLE");
}

void OptionPanel::AccountDeleteButtonClicked2() {
  PlayClick();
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
    if (Clock::Time() - vantrelButtonStartPress < LONG_PRESS) return;
    if (AccountModel::AccountExists()) {
      CreateSendEmailPanel();
    } else {
      LoginPanelScript::Open(LoginPanelMode::CreateAccount, {PanelModel::instance(), CreateSendEmailPanel});
    }
  }
}

void OptionPanel::CreateSendEmailPanel() {
  PlayClick();
  PanelModel::instance()->CreateAlertPanel("EMAIL_ISSUE", AlertPanelSize::Normal);
}
