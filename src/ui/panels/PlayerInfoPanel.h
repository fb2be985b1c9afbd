// Tells the player who he is and how far he has come, and leads to his account.
#pragma once
#include "ui/UiEnums.h"
#include "ui/framework/PanelScript.h"

class BossLWFSprite;

class PlayerInfoPanel : public PanelScript {
 public:
  Ref<Button> bigCloseButton;
  Ref<SceneObject> playerAccountInfo;  // his name and address
  Ref<TextMesh> playerNameText, playerEmailText;
  Ref<SceneObject> facebookIcon;
  Ref<Button> createAccountButton, editAccountButton, facebookButton;
  Ref<TextMesh> createAccountLabel, editAccountLabel, facebookText;
  Ref<TextMesh> levelText, xpText;
  Ref<Sprite> xpBarSprite;
  Ref<TextMesh> bossKillsLabel, bossKillsText, bonusEarnRateLabel, bonusEarnRateText, mapsUnlockedLabel,
      mapsUnlockedText, weaponsUnlockedLabel, weaponsUnlockedText;
  Ref<BossLWFSprite> bossSprite;
  HAS_TEMPLATE_FIELDS

  bool facebookLinked = false;

  void FacebookLinked();
  void FacebookUnlinked();
  void FacebookButtonClicked();

  void OnCreate() override;

 private:
  void ShowAccount();
  void ShowLabels();
  void ShowProgress();
  void ShowFacebook(bool linked);
  void OpenAccountPanel(LoginPanelMode mode);
};
