/*
 * Turns a tap on a row of stars into a rating. The highest one opens the store page and closes the
 * panel; a lower one swaps the question for the feedback form. Submitting sends the rating kept in
 * userRating along with the text, then closes the panel.
 */
#include "ui/panels/RateGamePanel.h"

#include "core/ServerVarsModel.h"
#include "platform/text/Text.h"
#include "progression/AdsModel.h"
#include "server/ServerAPI.h"
#include "ui/framework/Labels.h"

REGISTER_COMPONENT(RateGamePanel);
DEFINE_TEMPLATE_FIELDS(RateGamePanel, PanelScript, titleText, RateGameGO, FeedbackGO,
                       rateGameDescription1Text, rateGameDescription2Text, rateGameDescription3Text,
                       rateButtons, feedbackDescriptionText, submitButtonText, feedbackInput, submitButton)

void RateGamePanel::OnCreate() {
  PanelScript::OnCreate();
  for (const Ref<Button>& button : rateButtons)
    button->Clicked.Subscribe(this, &RateGamePanel::RateButtonClicked);
  OnClick(submitButton, this, &RateGamePanel::SubmitButtonClicked);
  UpdateLanguage();
}

void RateGamePanel::UpdateLanguage() {
  ShowLocalized(titleText, "RATE_GAME_PANEL_TITLE");
  ShowLocalized(rateGameDescription1Text, "RATE_GAME_PANEL_DESCRIPTION1");
  ShowLocalized(rateGameDescription2Text, "RATE_GAME_PANEL_DESCRIPTION2");
  ShowLocalized(rateGameDescription3Text, "RATE_GAME_PANEL_DESCRIPTION3");
  ShowLocalized(feedbackDescriptionText, "FEEDBACK_DESCRIPTION1");
  feedbackInput->placeholder = Localized("FEEDBACK_DESCRIPTION2");
  ShowLocalized(submitButtonText, "SUBMIT");
}

void RateGamePanel::RateButtonClicked(Ref<Button> button) {
  PlayClick();
  const auto chosen = std::find(rateButtons.begin(), rateButtons.end(), button);
  // The rating comes from the button's place in the list: the third, at index 2, gives 3. The list
  // therefore has to stay in ascending order.
  userRating = static_cast<int>(chosen - rateButtons.begin()) + 1;
  // The top rating follows the number of buttons. It is not sent through ReportFeedback.
  if (userRating == static_cast<int>(rateButtons.size())) {
    AdsModel::ShowRateGamePage();
    Destroy();
  } else {
    RateGameGO->SetActive(false);
    FeedbackGO->SetActive(true);
  }
}

void RateGamePanel::SubmitButtonClicked() {
  PlayClick();
  const std::string& feedback = feedbackInput->Text();
  // The text must be longer than the minimum: with a minimum of 10, ten characters are too few and
  // eleven will do. A shorter text is sent as empty, but the rating still goes out.
  const bool isWorthReading = CharacterCount(feedback) > ServerVarsModel::minCharForFeedback;
  ServerAPI::ReportFeedback(userRating, isWorthReading ? feedback : "", {});
  Destroy();
}
