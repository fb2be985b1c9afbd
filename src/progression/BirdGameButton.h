// The way from the store to the bird wheel.
#pragma once
#include "platform/Platform.h"

class BirdGameButton : public Component {
 public:
  Ref<Button> birdGameButton;
  TEMPLATE_FIELDS(Component, birdGameButton)
};
