#include "progression/BirdGameButton.h"

REGISTER_COMPONENT(BirdGameButton);
