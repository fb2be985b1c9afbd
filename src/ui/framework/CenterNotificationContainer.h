// One banner at the top of the screen: as high as its text needs, shown for a few seconds, then faded out.
// The notification model places it and clears it away.
#pragma once
#include "platform/Platform.h"
#include "ui/UiEnums.h"

class CenterNotificationContainer : public Component {
 public:
  Ref<TextMesh> containerText;
  Ref<SlicedSprite> bgSprite;
  // Height of the background: beside the lines, and for each line, in pixels.
  float textY = 8, textExtraY = 72;
  float bgFactor = 1 / SpriteCollection::PIXELS_PER_UNIT;
  float testCameraWidth = 8.95f;  // half the width of the view that the template is laid out for
  float timeToFade = 4, fadeTime = 2;
  TEMPLATE_FIELDS(Component, containerText, bgSprite, textY, textExtraY, bgFactor, testCameraWidth,
                  timeToFade, fadeTime)

  bool doneShowing = false;
  float height = 0;  // in world units, known once it shows its text

  void ShowText(const std::string& iText, NotificationType iType, bool playSound);
  void SetColor(const Color& iColor);
  bool Says(const std::string& iText) const { return !isFading && text == iText; }

 protected:
  virtual Routine FadeAndDestroySoon();

 private:
  std::string text;
  bool isFading = false;
};
