// What a boss on the map says. It goes by itself, or when it is touched.
#pragma once
#include "platform/Platform.h"

class MapBubbleScript : public Component {
 public:
  Ref<TextMesh> bubbleText;
  Ref<Button> bubbleButton;
  float destroyTime = 10;
  TEMPLATE_FIELDS(Component, bubbleText, bubbleButton, destroyTime)

  void InitializeBubble(const std::string& iText);  // a key

 private:
  Routine FadeOutAndDestroyDelayed();
  void FadeOutAndDestroy();
  bool isFading = false;
};
