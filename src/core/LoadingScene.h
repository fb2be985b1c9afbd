// The first scene: asks once for consent to the privacy policy, in the device's language, and then opens the
// play scene.
#pragma once
#include "platform/Platform.h"

class Button;
class TextMesh;

class LoadingScene : public Component {
 public:
  static constexpr const char* PRIVACY_ACCEPTED_KEY = "privacyAccepted";
  static constexpr int PRIVACY_ACCEPTED_VALUE = 1;

  Ref<SceneObject> privacyPanelGO;
  Ref<Button> privacyContinueButton, privacyLinkButton;
  Ref<TextMesh> title, description, yesButtonText, noButtonText;
  HAS_TEMPLATE_FIELDS

  void ShowPrivacy();
  void LoadPlayScene();
  void OnCreate() override;

 private:
  void Accept();
};
