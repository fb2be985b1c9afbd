// The player's settings, and the ways to his account, to help and to us.
#pragma once
#include "ui/framework/PanelScript.h"

class OptionPanel : public PanelScript {
 public:
  Ref<SceneObject> mainPanel, languagePanel;  // one of these two pages shows
  Ref<TextMesh> versionText;
  Ref<Button> accountButton, languageButton, helpButton, changeLogButton, fileTransferButton, rateButton,
      accountDeleteButton, privacyButton;
  Ref<Button> vantrelButton;  // our logo: held for long, it leads to support
  Ref<SceneObject> testButtonsPrefab;
  HAS_TEMPLATE_FIELDS

  void OnCreate() override;
  void OnFirstFrame() override;

 private:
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
