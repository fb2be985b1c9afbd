#include "stages/framework/BossBattleController.h"

#include "platform/log/Log.h"

REGISTER_COMPONENT(BossBattleController);

void BossBattleController::StartBossBattle(Ref<BossScript>, BossID battleBossID) {
  Log::Warning("no boss battle with {} yet: he is there to play with", ToName(battleBossID));
}
