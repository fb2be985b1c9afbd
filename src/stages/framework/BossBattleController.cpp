#include "stages/framework/BossBattleController.h"

REGISTER_COMPONENT(BossBattleController);
