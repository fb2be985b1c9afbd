// Base of every modal window: a template with its content below the heads-up display. It springs into view on
// its first frame and lies over the panels that were open before it.
#pragma once
#include "platform/Platform.h"

class PanelScript : public Component {
 public:
  bool animateInOut = true;
  Ref<Sprite> darkScreen;     // dims what lies behind; its alpha in the template is how much
  Ref<Button> backKeyButton;  // what the phone's back key presses while no cross shows
  TEMPLATE_FIELDS(Component, animateInOut, darkScreen, backKeyButton)

  Ref<Button> closeButton;  // the cross: what the template calls "CloseButton"

  virtual void Show();
  virtual void Hide();
  // The way to close a panel. From then on it hears no more buttons.
  virtual void Destroy();
  // The question is this panel's: it goes when this panel goes.
  void CloseAlong(Ref<PanelScript> question) { questions.push_back(question); }
  virtual void CloseButtonClicked();
  bool IsClosing() const { return isClosing; }

  // Overrides of these three call the base's.
  void OnCreate() override;
  void OnFirstFrame() override;
  void OnDestroy() override;
  void OnFrame() override;

 protected:
  virtual Routine ShowAnimated();
  virtual Routine HideAnimated(bool destroyPanel);

 private:
  bool isClosing = false;
  std::vector<Ref<PanelScript>> questions;
};
