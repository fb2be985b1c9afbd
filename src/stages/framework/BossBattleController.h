// The timed battle against a map's boss. Until maps can be entered, none is ever running.
#pragma once
#include "core/Singleton.h"

class BossBattleController : public Singleton<BossBattleController> {
 public:
  bool isDoingBattleSequence = false;
  void TrophyCollectedTestNeedToNotify() {}
};
