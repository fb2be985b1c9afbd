/*
 * Shows one banner and times its end. ShowText fits the width to the screen, measures the wrapped
 * text, sizes the background by it and starts the routine that fades both. The model then reads
 * height to place the banner and doneShowing to clear it away.
 */
#include "ui/framework/CenterNotificationContainer.h"

#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/LocalizationModel.h"
#include "core/VNTool.h"

REGISTER_COMPONENT(CenterNotificationContainer);

void CenterNotificationContainer::ShowText(const std::string& iText, NotificationType iType, bool playSound) {
  text = iText;
  const bool isWarning = iType == NotificationType::Alert || iType == NotificationType::Error;
  if (playSound && !isWarning) AudioController::instance()->PlaySound(SoundEnum::Click, 1);

  const Ref<Camera> camera = GameController::instance()->hudCamera;
  const float stretch = camera->HalfSize().x / testCameraWidth;
  LocalizationModel::instance()->SetFont(containerText);
  // Multiplies the template's own value in place, so ShowText is meant to run once for each copy.
  containerText->wrapWidth = static_cast<int>(static_cast<float>(containerText->wrapWidth) * stretch);
  containerText->SetText(LocalizationModel::instance()->GetLocalizedString(iText));
  // Needs the text and wrap width set above. Two lines give 8 + 72 * 2 = 152 pixels.
  const float pixels = textY + textExtraY * static_cast<float>(std::max(containerText->LineCount(), 1));
  bgSprite->dimensions = {bgSprite->dimensions.x * stretch, pixels};
  height = pixels * bgFactor;
  StartRoutine("FadeAndDestroySoon", FadeAndDestroySoon());
}

void CenterNotificationContainer::SetColor(const Color& iColor) {
  bgSprite->color = iColor;
}

Routine CenterNotificationContainer::FadeAndDestroySoon() {
  co_await Seconds(timeToFade);
  // From here Says is false, so the same message may come up afresh.
  isFading = true;
  VNTool::FadeTo(containerText->object, 0, fadeTime);
  VNTool::FadeTo(bgSprite->object, 0, fadeTime);
  co_await Seconds(fadeTime);
  doneShowing = true;
}
