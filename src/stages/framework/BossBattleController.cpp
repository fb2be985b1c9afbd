/*
 * Leads a boss battle from its opening to the payout. StartBossBattle opens the fight, and a loop
 * then follows health and time each frame until one runs out or the player leaves the stage. A
 * defeat offers another try, while a win goes through a possible finisher, the news of a map, the
 * reward and the banner. isDoingBattleSequence bars a second battle until the clean-up or a retry,
 * and bossToPayFor holds a win that is not yet paid, so that it can also be paid when the app is
 * left.
 */
#include "stages/framework/BossBattleController.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossModel.h"
#include "boss_behaviour/BossActionMachine.h"
#include "boss_behaviour/FinisherController.h"
#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/ServerVarsModel.h"
#include "core/VNTool.h"
#include "stages/framework/BossBattleBannerScript.h"
#include "stages/framework/MapModel.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageModel.h"
#include "stages/framework/StageNumbers.h"
#include "stages/framework/StageScript.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponEnums.h"

REGISTER_COMPONENT(BossBattleController);
REGISTER_SAVABLE(BossBattleController);

namespace {
// Wins 0 and 1 each bring a feature of the stage; with two behind him, the player's next win is
// the finisher.
constexpr int WINS_BEFORE_FINISHER = 2;
constexpr float BORDER_FADE_TIME = 0.75f;
constexpr float KO_PANEL_DELAY = 0.6f;  // the reward of the knock-out comes first, and takes a moment to open
constexpr float WIDE = 16.0f / 9;
const Vec3 BANNER_PLACE{0, 99, -22};

bool IsOnStage() {
  return StageController::instance()->currentStage &&
         GameController::instance()->currentGameState == GameState::InGame;
}
}  // namespace

void BossBattleController::OnCreate() {
  Singleton::OnCreate();
  // The answer is combined with |=, so that a yes from another subscriber is kept.
  GameController::instance()->AskIfFightingDelegate.Subscribe(
      this, [this](bool& isFighting) { isFighting |= isDoingBattleSequence; });
  GameController::instance()->AppLeavingDelegate.Subscribe(this, &BossBattleController::PayBeforeLeaving);
}

// Counts for battleStage, so that must be set first. A stage without info counts as no wins.
int BossBattleController::Wins() const {
  const StageInfo* info = StageModel::instance()->GetCountingStageInfo(battleStage);
  return info ? info->unlockedFeatures : 0;
}

// The fight.

void BossBattleController::StartBossBattle(Ref<BossScript> bossToBattle, BossID battleBossID) {
  // The exchange tests and sets the flag in one go; a call during a battle does nothing.
  if (std::exchange(isDoingBattleSequence, true)) return;
  StartRoutine("OpenBattle", OpenBattle(bossToBattle, battleBossID));
}

Routine BossBattleController::OpenBattle(Ref<BossScript> boss, BossID bossID) {
  BossBattleOpeningDelegate();
  // The battle may be asked for before the stage is there. The wait also ends if the boss goes
  // away meanwhile.
  if (!IsOnStage()) co_await Until([=] { return IsOnStage() || !boss; });
  if (BossModel::instance()->GetBossState(bossID) == BossState::Defeated) {
    Log::Error("Boss {} already defeated", ToName(bossID));
    // A boss who is already defeated takes the same way out as a missing one, which also releases
    // the flag.
    boss = nullptr;
  }
  if (!boss) {
    CleanUpBossBattle(false);
    co_return;
  }
  // Kept for the whole battle, because Wins and the payout need this stage even if the player has
  // left it.
  battleStage = StageController::instance()->currentStage->stageID;
  const float hp = BattleHealth(bossID);
  if (boss->bossActionMachine)
    boss->bossActionMachine->ChangeDefaultActionState(BossActionStateID::BossBattle);
  boss->SetHPFromBossBattleController(hp, this);
  // After a retry the border of the lost try is still there and is used again.
  if (!bossBattleRedBorder) ShowRedBorder();
  AudioController::instance()->PlaySound(SoundEnum::BossBattleStart, 1);
  if (Wins() == WINS_BEFORE_FINISHER) boss->SetNextKillIsFinisher(true);
  BossBattleStartedDelegate(hp);
  co_await Battle(boss, bossID);
}

float BossBattleController::BattleHealth(BossID bossID) const {
  const auto map = static_cast<float>(std::max(0, ToInt(MapModel::instance()->lastMap)));
  // Health grows with the map up to a cap. With a base of 100, steps of 50 and a cap of 220, map 3
  // gives 250 and so 220. The halving below comes after the cap.
  const float hp = std::min(ServerVarsModel::bossBattleHP + ServerVarsModel::bossBattleHPIncrements * map,
                            ServerVarsModel::bossMaxCapHP);
  return bossID == BossID::ZodozGameshop ? hp / 2 : hp;  // the first one that the player meets
}

void BossBattleController::ShowRedBorder() {
  bossBattleRedBorder = World::Copy(Templates::Load("Prefabs/BossBattleRedBorder"), Vec3(0));
  if (!bossBattleRedBorder) return;
  if (GameModel::IsIPad()) {
    bossBattleRedBorder->SetLocalScale({1, 1.2f, 1});
    bossBattleRedBorder->SetPosition({0, -0.65f, 0});
  } else {
    const Ref<Camera> camera = GameController::instance()->hudCamera;
    // The width is stretched by the screen's shape relative to 16:9: a ratio of 2 gives 1.125, and
    // 16:9 itself gives 1.
    bossBattleRedBorder->SetLocalScale({camera->Reach() / camera->halfHeight / WIDE, 1, 1});
  }
}

Routine BossBattleController::Battle(Ref<BossScript> boss, BossID bossID) {
  float timeLeft = ServerVarsModel::battleTime;
  lastRecordedHP = sampleStartHP = boss->CurrentHP();
  sampleTime = 0;
  while (lastRecordedHP > 0 && timeLeft > 0 && IsOnStage()) {
    co_await NextFrame();
    // Asked again, because the stage may have gone during the frame that was awaited.
    if (!IsOnStage()) {
      // A boss who fell in the moment of leaving is beaten.
      if (boss) lastRecordedHP = boss->CurrentHP();
      break;
    }
    if (!boss) {
      Log::Debug("Boss has been set null, get new boss");
      boss = BossController::instance()->GetLocalBoss();
      if (!boss) {
        CleanUpBossBattle(false);
        BossBattleEndedDelegate();
        co_return;
      }
      // The new boss takes over the last known health, so the damage done so far is not lost. The
      // clock does not run in this round.
      boss->SetHPFromBossBattleController(lastRecordedHP, this);
      continue;
    }
    lastRecordedHP = boss->CurrentHP();
    ReactToDamageRate(boss);
    // Tested before the time is taken off, so a boss who falls in the last frame is beaten.
    if (lastRecordedHP <= 0) break;
    timeLeft -= Clock::FrameTime();
    BossBattleUpdateDelegate(lastRecordedHP, std::max(0.0f, timeLeft));
  }
  EndBossBattle(boss, bossID, lastRecordedHP > 0);
}

// Measures the health lost per second over spans of at least defenceTestTime, and lets the boss
// defend himself or run if it exceeds the threshold.
void BossBattleController::ReactToDamageRate(Ref<BossScript> boss) {
  const Ref<BossActionMachine> machine = boss->bossActionMachine;
  const auto state = machine ? machine->CurrentStateID() : BossActionStateID::Idle;
  const bool isReacting =
      state == BossActionStateID::BossDefend || state == BossActionStateID::RunAroundScreen;
  sampleTime += Clock::FrameTime();
  // During a reaction the sample starts afresh each frame, so that the next measurement covers
  // only what comes after it.
  if (!isReacting && sampleTime < defenceTestTime) return;
  // For example, 300 points lost in 2 seconds are a rate of 150.
  const float rate = (sampleStartHP - boss->CurrentHP()) / sampleTime;
  sampleTime = 0;
  sampleStartHP = boss->CurrentHP();
  if (isReacting || !machine || rate <= thresholdHPPerSecond) return;
  const auto reaction =
      Random::Chance(0.5) ? BossActionStateID::BossDefend : BossActionStateID::RunAroundScreen;
  // The order of the enum serves as the priority: a state at or behind the chosen reaction is not
  // interrupted.
  if (state < reaction) machine->SwitchToState(reaction);
}

// Its end.

void BossBattleController::EndBossBattle(Ref<BossScript> battledBoss, BossID battledBossID, bool failed) {
  if (battledBoss && battledBoss->bossActionMachine) {
    // Takes back the default state that OpenBattle set, after a win as after a defeat.
    battledBoss->bossActionMachine->ResetDefaultActionState();
  }
  if (!failed) {
    // On this way the end of the battle is announced later, in PayTheWinner, once a finisher is
    // over.
    StartRoutine("PayTheWinner", PayTheWinner(battledBoss, battledBossID));
    return;
  }
  BossBattleEndedDelegate();
  if (battledBoss) battledBoss->PlayExpression(BossExpression::Laugh, 3, BossSound::LongLaugh, true);
  // Remembered for RetryBossBattle, which is called from the panel and has no other way to know
  // the boss.
  failedBossID = battledBossID;
  StartRoutine("OfferAnotherTry", OfferAnotherTry());
}

// After the gift for his trouble, which must not open over the next try.
Routine BossBattleController::OfferAnotherTry() {
  if (IsOnStage()) co_await Seconds(KO_PANEL_DELAY);
  co_await Until([] { return !PanelModel::instance()->IsAnyPanelOpen() || !IsOnStage(); });
  // The wait above also ends when the player leaves. Then no panel opens, and the clean-up
  // releases the flag for later battles.
  if (!IsOnStage()) {
    CleanUpBossBattle(false);
    co_return;
  }
  const auto panel = PanelModel::Open<AlertPanelScript>("BossBattleFailedPanel");
  panel->yesButtonDelegate.Subscribe(this, [this](Ref<AlertPanelScript>) { RetryBossBattle(); });
  panel->noButtonDelegate.Subscribe(this, [this](Ref<AlertPanelScript>) { CancelBossBattle(); });
  PanelModel::instance()->ShowInTurn(panel->object);
}

Routine BossBattleController::PayTheWinner(Ref<BossScript> battledBoss, BossID battledBossID) {
  // Set before the first wait, so that leaving the app during the finisher still pays for the win.
  bossToPayFor = battledBossID;
  isWinUntold = true;
  if (Wins() == WINS_BEFORE_FINISHER) {
    const Ref<FinisherController> finisher = FinisherController::instance();
    finisher->PerformFinisherSequence(battledBoss, false);
    co_await Until([=] { return !finisher->isDoingFinisherSequence(); });
  }
  BossBattleEndedDelegate();
  // Gives a panel time to open; without it the wait below could end before there is one.
  co_await Seconds(KO_PANEL_DELAY);
  const auto allPanelsClosed = [] { return !PanelModel::instance()->IsAnyPanelOpen(); };
  co_await Until(allPanelsClosed);
  // Comes before the payment and so counts the coming trophy itself.
  TellOfNewMap();
  co_await Until(allPanelsClosed);
  isWinUntold = false;
  // Does nothing if PayBeforeLeaving has already paid; wonFeature then still holds its result for
  // the banner.
  RewardBossBattle();
  ShowWin();
  CleanUpBossBattle(true);
}

void BossBattleController::RetryBossBattle() {
  // StartBossBattle would refuse otherwise. There is no full clean-up here, so the border stays
  // for the next try.
  isDoingBattleSequence = false;
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  if (boss) boss->ReviveBoss();  // he may have lost his feet
  // A missing boss may be passed on; OpenBattle then cleans up.
  StartBossBattle(boss, std::exchange(failedBossID, BossID::None));
}

void BossBattleController::CancelBossBattle() {
  CleanUpBossBattle(false);
  BossBattleCancelledDelegate();
}

void BossBattleController::CleanUpBossBattle(bool fadeOutBorder) {
  isDoingBattleSequence = false;
  // The member is emptied at once, so a new battle can make its own border while this one fades.
  const Ref<SceneObject> border = std::exchange(bossBattleRedBorder, nullptr);
  if (!border) return;
  // Destruction waits exactly as long as the fade, 0.75 seconds, or not at all without one.
  World::Destroy(border, fadeOutBorder ? BORDER_FADE_TIME : 0);
  if (!fadeOutBorder) return;
  border->Get<BossBattleRedBorder>()->FadeOut(BORDER_FADE_TIME);
}

// The payout.

void BossBattleController::PayBeforeLeaving() {
  // The reward comes first, as it drops items that the next call is to pay out as well.
  RewardBossBattle();
  StageController::instance()->PayAllDroppedItems();
}

void BossBattleController::RewardBossBattle() {
  // Taking the boss out of the member makes the payment happen once per win, whichever caller
  // comes first.
  const BossID defeatedBoss = std::exchange(bossToPayFor, BossID::None);
  if (defeatedBoss == BossID::None) return;
  PlayerModel::instance()->AddBossTrophy();
  if (const auto info = BossModel::instance()->GetBossInfo(defeatedBoss)) {
    info->SetBossStateDefeated();
    DropReward(info->rewardType1, info->rewardID1, info->rewardCount1);
    DropReward(info->rewardType2, info->rewardID2, info->rewardCount2);
    DropReward(info->rewardType3, info->rewardID3, info->rewardCount3);
  }
  wonFeature = StageController::instance()->DefeatBattleBoss(battleStage);

  const Ref<MapModel> maps = MapModel::instance();
  const auto map = maps->GetMapInfo(MapModel::instance()->lastMap);
  // Custom bosses stay below the number of unlocked maps: with four maps a third one is still
  // added, a fourth is not.
  const bool hasRoom = BossModel::instance()->GetCustomBossCount() < maps->UnlockedMapsCount() - 1;
  if (map && !map->isLocked() && hasRoom) BossController::instance()->AddNewCustomBoss();
}

void BossBattleController::DropReward(BossRewardType type, WeaponPartID part, int amount) {
  const Ref<StageController> stage = StageController::instance();
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  switch (type) {
    case BossRewardType::WeaponPart:
      // A part is dropped from the boss's head, or from the middle if he is gone, and the amount
      // is not used.
      stage->DropGotchaBall(boss ? Vec2(boss->head->object->Position()) : Vec2(0), part);
      break;
    case BossRewardType::Diamonds:
      stage->DropDiamonds(amount, Vec2(0), true);
      break;
    case BossRewardType::Hearts:
      stage->DropHearts(amount, Vec2(0), true);
      break;
    case BossRewardType::Coins:
      stage->DropCoins(amount, Vec2(0));
      break;
    case BossRewardType::None:
    // Nothing to drop here: RewardBossBattle adds the trophy itself.
    case BossRewardType::BossTrophy:
      break;
  }
}

void BossBattleController::ShowWin() {
  StageController::instance()->DropBossTrophy(Vec2(0));  // it only shows what has been paid
  StartRoutine("ShowFeatureAfter",
               ShowFeatureAfter(ShowBanner(), StageController::instance()->currentStage, wonFeature));
}

Ref<SceneObject> BossBattleController::ShowBanner() {
  // Without a banner the wait in ShowFeatureAfter is over at once.
  if (!IsOnStage()) return nullptr;
  const Ref<SceneObject> banner =
      World::Copy(Templates::Load("LWFSprites/Gui/BossBattleBanner/BossBattleBanner"), BANNER_PLACE);
  AudioController::instance()->PlaySound(SoundEnum::BossBattleWon, 1);
  const StageInfo* info = StageModel::instance()->GetCountingStageInfo(battleStage);
  if (!banner || !info) return banner;
  const auto texts = banner->Get<BossBattleBannerScript>();
  texts->congratulationsText->SetText(Localized("CONGRATULATIONS"));
  const int stage = ToInt(info->stageID), wins = wonFeature;
  const std::string unlocked = " - " + Localized("UNLOCKED") + " - \n";
  if (wins < WINS_BEFORE_FINISHER) {
    // Features count from 0 and their texts from 1, so wonFeature 0 on stage 3 reads
    // STAGE_3_FEATURE_1.
    texts->rewardText = unlocked + Localized(fmt::format("STAGE_{}_FEATURE_{}", stage, wins + 1));
  } else if (wins == WINS_BEFORE_FINISHER) {
    // Beyond the finisher neither branch applies; rewardText stays empty and the banner hides its
    // plate.
    texts->rewardText = unlocked + VNTool::Format(Localized("STAGE_FINISHER"), stage);
  }
  return banner;
}

Routine BossBattleController::ShowFeatureAfter(Ref<SceneObject> banner, Ref<StageScript> stage, int feature) {
  // The reference turns empty when the banner destroys itself, so the feature is shown after it
  // and not behind it.
  co_await Until([=] { return !banner; });
  if (stage && feature < WINS_BEFORE_FINISHER) stage->ShowFeature(feature, false, true);
}

// Who left in the finisher that brought it hears of it when he is back.
SaveDict BossBattleController::GetSaveDict() {
  SaveDict saveDict;
  // Only a win that is already paid is saved as untold, as happens when PayBeforeLeaving runs
  // before the news is out.
  saveDict.Set("hasUntoldWin", isWinUntold && bossToPayFor == BossID::None);
  return saveDict;
}

void BossBattleController::LoadSaveDict(const SaveDict& saveDict) {
  if (saveDict.GetValueOrDefault("hasUntoldWin", false)) CallLater(CALL(TellOfNewMap), 1);
}

// At once, before the player turns to something else, and so with the trophy that he is about to get.
void BossBattleController::TellOfNewMap() {
  const bool isPaid = bossToPayFor == BossID::None;
  // An unpaid trophy is added in advance: with 4 trophies and a win to pay, the map that needs 5
  // is announced. After loading, the win is paid and the 5 are already there.
  const int trophies = PlayerModel::instance()->bossTrophies + (isPaid ? 0 : 1);
  for (const auto& [map, info] : MapModel::instance()->GetAllMapInfo()) {
    // Only an exact match is new; maps that need fewer trophies were open before. The first match
    // ends the search.
    if (info->badgesRequired != trophies) continue;
    const std::string text = VNTool::Format(Localized("Notification_NewMapAvailable"), ToInt(map));
    const Ref<PanelModel> panels = PanelModel::instance();
    panels->ShowInTurn(panels->CreateAlertPanel(text, AlertPanelSize::Normal)->object);
    return;
  }
}
