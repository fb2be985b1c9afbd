#include "boss_behaviour/FinisherController.h"

REGISTER_COMPONENT(FinisherController);
