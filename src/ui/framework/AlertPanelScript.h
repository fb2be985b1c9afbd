// The message box: a title, a text, up to four buttons, and callbacks for what the player chose. Panels that
// ask or offer something derive from it.
#pragma once
#include "core/CoreEnums.h"
#include "ui/UiEnums.h"
#include "ui/framework/PanelScript.h"

class AlertPanelScript : public PanelScript {
 public:
  Ref<Button> yesButton, noButton;
  Ref<Button> bigCloseButton;  // the template binds its click to BigCloseButtonHandler
  Ref<TextMesh> title, description, yesButtonText, noButtonText;
  Ref<SlicedSprite> bgSprite;
  Ref<SceneObject> titleBar;  // goes when there is no title
  bool playClickSound = true;
  bool pressButtonDestroyPanel = true;  // yes and no close the panel
  bool bigCloseButtonNeedToDestroyPanel = true;
  float PANEL_TEXT_BORDER_SIZE = 0.5f;
  float defaultButtonZ = -0.02f;
  TEMPLATE_FIELDS(PanelScript, yesButton, noButton, bigCloseButton, title, description, yesButtonText,
                  noButtonText, bgSprite, titleBar, playClickSound, pressButtonDestroyPanel,
                  bigCloseButtonNeedToDestroyPanel, PANEL_TEXT_BORDER_SIZE, defaultButtonZ)

  // The player's choice. Subscribe with an owner that outlives the panel, which is closing by then.
  Event<Ref<AlertPanelScript>> yesButtonDelegate, noButtonDelegate, closeButtonDelegate;

  // Titles and descriptions may be keys or ready texts; button labels are ready texts.
  virtual void SetTitle(const std::string& iString);
  virtual void SetDescription(const std::string& iDescription);
  virtual void SetYesButtonText(const std::string& iString);
  virtual void SetNoButtonText(const std::string& iString);
  virtual void HideNoButton();
  virtual void ShowCloseButton(bool iShow);
  virtual void MakePanelNotClosable();

  virtual void YesButtonHandler();
  virtual void NoButtonHandler();
  void CloseButtonClicked() override;
  virtual void BigCloseButtonHandler();
  virtual void HideAndDestroyPanel();
  virtual void UpdateLanguage(Language language) {}  // on the first frame and at every change

  void OnFirstFrame() override;
};
