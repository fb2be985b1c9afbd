// The list of friends that slides in beside the game.
#pragma once
#include "platform/Platform.h"

class FriendsPanelScript : public Component {
 public:
  Ref<Button> publicMatchButton;  // plays with whoever is there
  TEMPLATE_FIELDS(Component, publicMatchButton)
};
