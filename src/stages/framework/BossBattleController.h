// The timed fight against a boss that the player has never beaten. None can be started yet.
#pragma once
#include "boss/BossEnums.h"
#include "core/Singleton.h"
#include "platform/objects/Event.h"

class BossScript;

class BossBattleController : public Singleton<BossBattleController> {
 public:
  Event<float> BossBattleStartedDelegate;        // his health
  Event<float, float> BossBattleUpdateDelegate;  // his health, the time left; every frame
  Event<> BossBattleEndedDelegate;
  bool isDoingBattleSequence = false;  // from the opening until the reward has been paid

  void StartBossBattle(Ref<BossScript> bossToBattle, BossID battleBossID);
  void TrophyCollectedTestNeedToNotify() {}

  // The same for those who may be on the screen without a battle controller.
  static bool IsDoingBattleSequence() { return instance() && instance()->isDoingBattleSequence; }
};
