// The timed fight against a boss whom the player has never beaten. Winning pays a trophy and his rewards, and
// brings the stage's next feature.
#pragma once
#include "boss/BossInfo.h"
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "platform/objects/Event.h"
#include "stages/framework/StageEnums.h"

class AlertPanelScript;
class BossScript;
class StageScript;
struct StageInfo;

class BossBattleController : public Singleton<BossBattleController>, public ISavable {
 public:
  Event<> BossBattleOpeningDelegate, BossBattleCancelledDelegate;
  Event<float> BossBattleStartedDelegate;        // his health
  Event<float, float> BossBattleUpdateDelegate;  // his health, the time left; every frame
  Event<> BossBattleEndedDelegate;
  bool isDoingBattleSequence = false;  // from the opening until the reward has been paid
  float lastRecordedHP = 0;

  // Whoever takes health faster than this, over so many seconds, makes him defend himself.
  float defenceTestTime = 10, thresholdHPPerSecond = 7;
  TEMPLATE_FIELDS(Singleton<BossBattleController>, defenceTestTime, thresholdHPPerSecond)

  void StartBossBattle(Ref<BossScript> bossToBattle, BossID battleBossID);
  void SetLastRecordedHP(float hp) { lastRecordedHP = hp; }  // of a boss who takes his place

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  void OnCreate() override;

  // The same for those who may be on the screen without a battle controller.
  static bool IsDoingBattleSequence() { return instance() && instance()->isDoingBattleSequence; }

 private:
  Routine OpenBattle(Ref<BossScript> boss, BossID bossID);
  float BattleHealth(BossID bossID) const;
  void ShowRedBorder();
  Routine Battle(Ref<BossScript> boss, BossID bossID);
  void ReactToDamageRate(Ref<BossScript> boss);

  void EndBossBattle(Ref<BossScript> battledBoss, BossID battledBossID, bool failed);
  Routine PayTheWinner(Ref<BossScript> battledBoss, BossID battledBossID);
  Routine OfferAnotherTry();
  void RetryBossBattle();
  void CancelBossBattle();
  void CleanUpBossBattle(bool fadeOutBorder);

  void TellOfNewMap();
  void RewardBossBattle();
  void PayBeforeLeaving();
  void DropReward(BossRewardType type, WeaponPartID part, int amount);
  void ShowWin();
  Ref<SceneObject> ShowBanner();
  static Routine ShowFeatureAfter(Ref<SceneObject> banner, Ref<StageScript> stage, int feature);

  int Wins() const;

  StageID battleStage = StageID::None;  // a win counts there, wherever the player is by then
  Ref<SceneObject> bossBattleRedBorder;
  BossID failedBossID = BossID::None;
  BossID bossToPayFor = BossID::None;       // beaten, while panels are still open or his finisher runs
  bool isWinUntold = false;                 // he hasn't heard yet which map it opens
  int wonFeature = -1;                      // of the stage, from 0; its finisher comes after them
  float sampleTime = 0, sampleStartHP = 0;  // of the damage rate
};
