// Asks how the player likes the game. Five stars lead to the store, fewer to a form that is sent to us.
#pragma once
#include "ui/framework/PanelScript.h"

class RateGamePanel : public PanelScript {
 public:
  Ref<TextMesh> titleText;
  Ref<SceneObject> RateGameGO, FeedbackGO;  // one of these two pages shows
  Ref<TextMesh> rateGameDescription1Text, rateGameDescription2Text, rateGameDescription3Text;
  std::vector<Ref<Button>> rateButtons;  // one star first
  Ref<TextMesh> feedbackDescriptionText, submitButtonText;
  Ref<TextInput> feedbackInput;
  Ref<Button> submitButton;
  HAS_TEMPLATE_FIELDS

  int userRating = 0;

  void UpdateLanguage();
  void RateButtonClicked(Ref<Button> button);
  void SubmitButtonClicked();

  void OnCreate() override;
};
