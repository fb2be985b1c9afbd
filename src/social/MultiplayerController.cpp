#include "social/MultiplayerController.h"

REGISTER_COMPONENT(MultiplayerController);
