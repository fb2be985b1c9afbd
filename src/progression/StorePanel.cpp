#include "progression/StorePanel.h"

REGISTER_COMPONENT(StorePanel);
