/*
 * Runs a finisher as groups of timed cues that alternate with film scenes. Loading a stage reads
 * its design and builds two movies a little later; a sequence queues the cues of one group, and a
 * finished cue calls for the next. When the queue is empty both movies play a scene, and the end
 * of that scene, reported by the boss's movie alone, opens the next group or closes the film.
 * currentActionGroup counts from 1 while the design counts from 0, so the same number names the
 * scene to play and the group that follows it.
 */
#include "boss_behaviour/FinisherController.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss/BossSpecialScripts.h"
#include "boss_behaviour/FinisherActionInput.h"
#include "boss_behaviour/FinisherLWFSprite.h"
#include "core/AudioController.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/ServerVarsModel.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(FinisherController);

namespace {
constexpr float FINISHER_REVIVE_TIME = 3;
const Vec3 PARKED(900);
const Vec3 BOSS_OFFSET{0, 1.3f, 0};   // of the healed boss's head
const Vec3 COIN_OFFSET{0, 100, -10};  // from the stage to the display
const char* const FOLDER = "LWFSprites/Finishers/";

Vec3 DisplayPlace() {
  return GameController::instance()->hudCamera->object->Parent()->Position();
}

// The loops stand ten places after their scenes in the enum: Scene03 is 3, so its loop is 13,
// Wait03. New clips put between them would break this, and scene must lie between 1 and 10.
FinisherAnimations WaitAfter(int scene) {
  return static_cast<FinisherAnimations>(scene + 10);
}
}  // namespace

void FinisherController::OnCreate() {
  Singleton::OnCreate();
  GameController::instance()->GameStateUpdatedDelegate.Subscribe(this, [this](GameState state) {
    if (isRunning && state != GameState::InGame) BreakOff();  // the boss fell when the player was leaving
  });
}

// Loading.

void FinisherController::LoadFinisher(StageID stageID) {
  if (isRunning) BreakOff();  // the player follows an invitation
  for (const auto& movie : {bossLWF, finisherLWF}) {
    if (movie) World::Destroy(movie->object);
  }
  bossLWF = finisherLWF = nullptr;
  // An earlier stage's movies may still be waiting to be made; unless that routine is stopped they
  // would turn up in this stage.
  StopRoutine("MakeLWFsSoon");
  const std::string name = FinisherName(stageID), folder = FOLDER + name + "/";
  lwfPosition = {0, GameModel::IsIPad() ? -4.7f : -3.02f, 0};
  design = ReadFinisherDesign(name);
  if (design.empty()) return;
  StartRoutine("MakeLWFsSoon", MakeLWFsSoon(folder));
}

// The stage itself takes long enough to load.
Routine FinisherController::MakeLWFsSoon(std::string folder) {
  co_await Seconds(0.2f);
  bossLWF = MakeLWF(folder + "BossLWF", "LWFSprites/Boss/", folder + "AnimationFlags");
  // Only this movie reports the end of a clip. Both play the same clips, so listening to the other
  // as well would move the sequence on twice for one scene.
  bossLWF->animationCompleteDelegate.Subscribe(this, &FinisherController::AnimationCompleteHandler);
  // Its large pictures are read beside the game.
  if (const auto movie = MovieFile::Load(folder + "FinisherLWF")) {
    for (const std::string& part : movie->parts) Texture::ReadAhead(folder + part);
  }
  co_await Seconds(0.05f);
  // Made last, so whoever has waited for finisherLWF can count on bossLWF too.
  finisherLWF = MakeLWF(folder + "FinisherLWF", folder, folder + "AnimationFlags");
}

Ref<FinisherLWFSprite> FinisherController::MakeLWF(const std::string& movie, const std::string& pictures,
                                                   const std::string& flags) {
  const auto sprite = World::Copy(finisherLWFPrefab, PARKED)->Get<FinisherLWFSprite>();
  sprite->animationBytesPath = movie;
  sprite->animationTextureFolder = pictures;
  sprite->animationFlagsPath = flags;
  sprite->Initialize();
  return sprite;
}

const FinisherActionGroup* FinisherController::Group(int number) const {
  const auto found = design.find(number);
  return found == design.end() ? nullptr : &found->second;
}

// The beginning.

void FinisherController::PerformFinisherSequence(Ref<BossScript> boss, bool isFailable) {
  if (design.empty()) {
    Log::Error("The stage has no finisher");
    return;
  }
  if (GameController::instance()->currentGameState != GameState::InGame) return;
  // Set before the routine's waits, so that leaving the game or a change of stage during them
  // already breaks the sequence off.
  SetRunning(true);
  activeBoss = boss;
  StartRoutine("PerformFinisherSequenceHelper", PerformFinisherSequenceHelper(boss, isFailable));
}

// A panel over the film would cost the player his cues.
void FinisherController::SetRunning(bool runs) {
  isRunning = runs;
  PanelModel::instance()->HoldBack(runs);
}

Routine FinisherController::PerformFinisherSequenceHelper(Ref<BossScript> boss, bool isFailable) {
  const bool isSpecial = boss->object->Get<StandInBossScript>() || boss->object->Get<HelperBossScript>();
  if (isSpecial) BossController::instance()->ResetAllBosses();
  co_await Seconds(isSpecial ? 1 : 0);
  if (isSpecial) activeBoss = boss = BossController::instance()->GetLocalBoss();
  if (boss) boss->BeginFinisher();
  // A bomb may have felled him behind what the player is reading.
  co_await Until([] { return !PanelModel::IsAnyPanelShowing(); });
  if (!boss) {
    SetRunning(false);
    co_return;
  }
  if (!finisherLWF) co_await Until([this] { return static_cast<bool>(finisherLWF); });  // the stage is new
  bossLWF->object->SetActive(true);
  finisherLWF->object->SetActive(true);
  blocker = World::Copy(Templates::Load("Prefabs/Finisher/Blocker"), DisplayPlace());
  mashNext = hasPerformedFirstAction = false;
  // Starts at 0 because ActivateNextActionGroup raises it first: the first call makes it 1 and
  // takes group 0 from the design.
  currentActionGroup = 0;
  failable = isFailable;
  ActivateNextActionGroup();
  GameController::instance()->BossFinisherStarted();
}

// Cues and scenes take turns.

void FinisherController::ActivateNextActionGroup() {
  ++currentActionGroup;
  const FinisherActionGroup* group = Group(currentActionGroup - 1);
  activeActionQueue.clear();
  if (group) activeActionQueue.assign(group->actions.begin(), group->actions.end());
  ActivateNextAction();
}

void FinisherController::ActivateNextAction() {
  const int left = static_cast<int>(activeActionQueue.size());
  GameController::instance()->BossFinisherActionCompleted(currentActionGroup, left);
  if (activeActionQueue.empty()) {
    PlayInputSound(currentActionGroup - 1);
    ActivateNextAnimation();
    return;
  }
  const FinisherActionInputInfo action = activeActionQueue.front();
  activeActionQueue.pop_front();
  // A reference into the map, so the input made on the first cue of a kind is stored there and
  // serves later ones. For a Tap the prefab is Prefabs/Finisher/TapFinisherActionInput.
  Ref<FinisherActionInput>& input = allActionInputs[action.finisherActionType];
  if (!input) {
    const std::string name = "Prefabs/Finisher/" + ToName(action.finisherActionType) + "FinisherActionInput";
    input = World::Copy(Templates::Load(name))->Get<FinisherActionInput>();
    input->Initialize(this);
  }
  input->ActivateActionInput(DisplayPlace(), action);
}

void FinisherController::FinisherActionCompleted(Ref<FinisherActionInput> completedAction,
                                                 const Vec3& endTouchPosition, int coinsEarned) {
  // Has to come before ActivateNextAction: a following cue of the same kind uses this very object,
  // and would be switched off again.
  completedAction->DeactivateActionInput();
  if (!isRunning) return;  // its last taps were counted after the film had ended
  if (!std::exchange(hasPerformedFirstAction, true) && activeBoss) {
    activeBoss->PerformBossFinisherHeal(lwfPosition + BOSS_OFFSET, 1);
  }
  if (coinsEarned > 0) {
    World::Copy(coinUIPrefab, endTouchPosition + COIN_OFFSET)
        ->Get<FinisherCoinUI>()
        ->Initialize(coinsEarned, static_cast<int>(activeActionQueue.size()));
  }
  // A burst of taps does not lead on to the next cue. Its film is already playing, and the end of
  // the Mash clip closes the sequence.
  if (completedAction->info.finisherActionType != FinisherActionType::MultiTap) ActivateNextAction();
}

void FinisherController::ActivateNextAnimation() {
  if (currentActionGroup == 1) {
    const Ref<StageScript> stage = StageController::instance()->currentStage;
    bossLWF->object->SetPosition(AtDepth(lwfPosition, 0.01f));
    finisherLWF->object->SetPosition(AtDepth(lwfPosition, stage ? stage->finisherDepth : 0));
    if (activeBoss) activeBoss->PerformFinisherBossDissapear();
  }
  const FinisherActionGroup* next = Group(currentActionGroup);
  // If the next group opens with a burst of taps, the scene must run straight into the Mash clip,
  // so no waiting loop is queued after it.
  mashNext = next && !next->actions.empty() &&
             next->actions.front().finisherActionType == FinisherActionType::MultiTap;
  PlayOnBoth(static_cast<FinisherAnimations>(currentActionGroup),
             mashNext ? FinisherAnimations::None : WaitAfter(currentActionGroup));
}

void FinisherController::PlayOnBoth(FinisherAnimations clip, FinisherAnimations next) {
  for (const auto& movie : {bossLWF, finisherLWF}) {
    movie->PlayAnimation(clip, LWFAnimationClipType::PlayOnce, 0);
    if (const auto info = movie->GetLWFAnimationInfo(clip)) movie->GoToFrame(info->startFrame);  // at once
    if (next != FinisherAnimations::None) movie->QueueAnimation(next, LWFAnimationClipType::Loop, 0);
  }
}

// Drives the film from the name of the clip that ended. Take three scenes and a mash: Scene03 ends
// with currentActionGroup 3 and mashNext set, so Mash plays with Wait03 behind it, group 3 opens
// its taps, and the end of Mash ends it all. The waiting loops match neither name and are ignored.
void FinisherController::AnimationCompleteHandler(std::string lastAnimation) {
  if (lastAnimation == ToName(FinisherAnimations::Mash)) {
    EndSequence();
  } else if (!lastAnimation.starts_with("Scene")) {
    return;
  } else if (std::exchange(mashNext, false)) {
    PlayOnBoth(FinisherAnimations::Mash, WaitAfter(currentActionGroup));
    ActivateNextActionGroup();
    // The queue of a mash never reports empty, since its taps don't call ActivateNextAction again,
    // so the sound is started here.
    PlayInputSound(currentActionGroup - 1);
  } else if (currentActionGroup < bossLWF->scenesInFinisher && Group(currentActionGroup)) {
    ActivateNextActionGroup();
  } else {
    EndSequence();
  }
}

void FinisherController::PlayInputSound(int group) {
  const FinisherActionGroup* cues = Group(group);
  if (cues && cues->sound != SoundEnum::None)
    StartRoutine("PlayLater", PlayLater(cues->sound, cues->soundDelay));
}

Routine FinisherController::PlayLater(SoundEnum sound, float delay) {
  if (delay > 0) co_await Seconds(delay);
  AudioController::instance()->PlaySound(sound, 1);
}

// The end.

void FinisherController::FinisherActionTimedOut(Ref<FinisherActionInput> timedOutAction) {
  if (!failable) return;  // it waits for the touch, and pays nothing
  timedOutAction->FailActionInput();
  AudioController::instance()->PlaySound(SoundEnum::Swing9, 1);
  BreakOff();
  PanelModel::instance()->HoldBack(true);  // until he has seen what went wrong
  // Reads isRunning only when the time is up, so a sequence begun within these 0.8 seconds keeps
  // the panels back.
  CallLater({"LetPanelsCome", [this] { PanelModel::instance()->HoldBack(isRunning); }}, 0.8f);
}

// Can come at any moment of a sequence, even while the first routine waits, so blocker, boss and
// movies may each be absent.
void FinisherController::BreakOff() {
  StopRoutine("PerformFinisherSequenceHelper");
  for (const auto& [type, input] : allActionInputs) {
    if (input->isActive) input->DeactivateActionInput();
  }
  if (activeBoss) {
    activeBoss->PerformFinisherCleanUp();
    activeBoss->KillBoss(false);
  }
  activeActionQueue.clear();
  LeaveStage();
  ParkLWFs();
}

void FinisherController::LeaveStage() {
  SetRunning(false);
  if (blocker) World::Destroy(blocker);
  blocker = nullptr;
  GameController::instance()->BossFinisherEnded();
  if (activeBoss) activeBoss->EndFinisher();
}

// His last picture stays until he wakes up.
void FinisherController::EndSequence() {
  LeaveStage();
  BossController::instance()->bossWokeUpDelegate.Subscribe(this, &FinisherController::BossAwakeHandler);
  if (!activeBoss) return;
  activeBoss->KillBoss(false);
  StartRoutine("WaitAndHealBoss", WaitAndHealBoss());
}

Routine FinisherController::WaitAndHealBoss() {
  // A copy, because a new sequence may set activeBoss to another boss during the three seconds.
  const Ref<BossScript> boss = activeBoss;
  co_await Seconds(FINISHER_REVIVE_TIME);
  if (!boss) {  // another one has taken his place, and nobody will wake up
    if (!isRunning) ParkLWFs();
    co_return;
  }
  const Vec2 place(boss->head ? boss->head->object->Position() : boss->body->object->Position());
  StageController::instance()->DropCoins(ServerVarsModel::instance()->finisherRewardCoins, place);
  if (boss->IsDead()) boss->ReviveBoss();
}

void FinisherController::BossAwakeHandler(std::string iOwnerID, bool) {
  // Other players' bosses wake up too. If the beaten boss is gone, the first one to wake clears
  // the film away.
  if (activeBoss && iOwnerID != activeBoss->OwnerPlayerID()) return;
  BossController::instance()->bossWokeUpDelegate.Unsubscribe(this);
  if (activeBoss) activeBoss->PerformFinisherCleanUp();
  ParkLWFs();
}

void FinisherController::ParkLWFs() {
  for (const auto& movie : {bossLWF, finisherLWF}) {
    if (!movie) continue;
    // Moved away and stopped but not destroyed, since the same two movies serve every finisher of
    // this stage until LoadFinisher replaces them.
    movie->object->SetPosition(PARKED);
    movie->Stop();
  }
}
