// The player's settings, and the ways to his account, to help and to us.
#pragma once
#include "core/CoreEnums.h"
#include "ui/framework/PanelScript.h"

class OptionPanel : public PanelScript {
 public:
  Ref<SceneObject> mainPanel, languagePanel;  // one of these two pages shows
  Ref<TextMesh> titleText, notificationText, bossVolumeText, mainVolumeText, bossChatText, accountText,
      languageText, helpText, changeLogText, fileTransferText, giftText, rateText, accountDeleteText,
      privacyText, versionText;
  Ref<Button> notificationButton, bossVolumeButton, mainVolumeButton, bossChatButton, accountButton,
      languageButton, helpButton, changeLogButton, fileTransferButton, giftButton, rateButton,
      accountDeleteButton, privacyButton;
  Ref<SceneObject> notificationMuteIcon, bossChatMuteIcon;
  std::vector<Ref<SceneObject>> bossVolumeIcons, mainVolumeIcons;  // mute, and a bar for each level
  std::vector<Ref<Button>> languageChangeButtons;                  // in the order of Language
  Ref<Button> vantrelButton;  // our logo: held for long, it leads to support
  Ref<SceneObject> testButtonsPrefab;
  HAS_TEMPLATE_FIELDS

  void UpdateLanguage();

  void OnCreate() override;
  void OnFirstFrame() override;

 private:
  void SetNotificationsEnabled(bool enabled);
  void ShowSwitches();

  void NotificationButtonClicked();
  void BossVolumeButtonClicked();
  void MainVolumeButtonClicked();
  void BossChatButtonClicked();
  void GiftButtonClicked();
  void AccountButtonClicked();
  void LanguageButtonClicked();
  void LanguageChangeButtonClicked(Ref<Button> button);
  void HelpButtonClicked();
  void ChangeLogButtonClicked();
  void FileTransferButtonClicked();
  void RateButtonClicked();
  void AccountDeleteButtonClicked();
  static void AccountDeleteButtonClicked2();
  static void PrivacyButtonClicked();
  void VantrelButtonTouched(Ref<Control> button, const ControlTouch& touch);
  static void CreateSendEmailPanel();

  float vantrelButtonStartPress = 0;
};
