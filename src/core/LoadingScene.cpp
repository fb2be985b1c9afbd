/*
 * Leads to the play scene by one of two timed paths. With a stored consent it is loaded after a
 * tenth of a second; otherwise the privacy panel is filled and shown after two seconds, and its
 * continue button stores the consent, hides the panel and loads the scene.
 */
#include "core/LoadingScene.h"

#include "core/InstanceController.h"
#include "core/ServerVarsModel.h"
#include "platform/device/Device.h"
#include "platform/files/Json.h"
#include "platform/files/Resources.h"
#include "platform/files/Settings.h"

REGISTER_COMPONENT(LoadingScene);
DEFINE_TEMPLATE_FIELDS(LoadingScene, Component, privacyPanelGO, privacyContinueButton, privacyLinkButton,
                       title, description, yesButtonText, noButtonText)

void LoadingScene::OnCreate() {
  // The flag is static and outlives a scene. Left true, it would keep InstanceController from
  // finding the registry of the next play scene.
  InstanceController::applicationIsQuitting = false;
  privacyPanelGO->SetActive(false);
  if (Settings::Get(PRIVACY_ACCEPTED_KEY) == PRIVACY_ACCEPTED_VALUE) {
    CallLater(CALL(LoadPlayScene), 0.1f);
  } else {
    CallLater(CALL(ShowPrivacy), 2);
  }
}

void LoadingScene::ShowPrivacy() {
  // By the device's language code. This runs before the game's own texts and languages are there.
  const Json texts = Json::parse(Resources::Text("Documents/PrivacyTexts", ".json").value());
  const std::string language = Device::Language();
  // A language without an entry gets the English one, so the document must have "en" with all four
  // texts.
  const Json& own = texts.at(texts.contains(language) ? language : "en");
  title->SetText(own.at("title"));
  description->SetText(own.at("body"));
  noButtonText->SetText(own.at("link"));
  yesButtonText->SetText(own.at("accept"));
  privacyPanelGO->SetActive(true);
  privacyContinueButton->Clicked.Subscribe(this, [this](Ref<Button>) { Accept(); });
  // Opening the policy leaves the panel up; consent is still needed to go on.
  privacyLinkButton->Clicked.Subscribe(this,
                                       [](Ref<Button>) { Device::OpenAddress(ServerVarsModel::privacyURL); });
}

void LoadingScene::Accept() {
  // A full disk keeps nobody from playing: he is asked again next time.
  Guarded("LoadingScene", "Accept", [] { Settings::Set(PRIVACY_ACCEPTED_KEY, PRIVACY_ACCEPTED_VALUE); });
  privacyPanelGO->SetActive(false);
  CallLater(CALL(LoadPlayScene), 0.4f);
}

void LoadingScene::LoadPlayScene() {
  World::LoadScene("PlayScene");
}
