/*
 * Drives a map figure by two processes that meet in the clips of mapBossLWF. OnFrame counts down
 * the hold and moves the figure between linked positions, while a routine picks idle acts at
 * random. The walk follows the clips: the start of TownWalkStart sets isWalking, and the end of
 * TownWalkEnd leads on to the next position. A tap ends hold and walk, lets an unfinished act
 * close and then shows the stare. bossPosition must be set before the opening pose, because Floats
 * reads it.
 */
#include "stages/map/MapBossScript.h"

#include "boss/BossModel.h"
#include "core/AutoSine.h"
#include "stages/framework/StageNumbers.h"
#include "stages/map/MapBuildingInfoPanelScript.h"
#include "stages/map/MapController.h"
#include "stages/map/MapScript.h"
#include "ui/framework/Labels.h"
#include "ui/framework/PanelModel.h"

REGISTER_COMPONENT(MapBossScript);

namespace {
constexpr float SECONDS_PER_UNIT = 1.5f;  // of walking
constexpr float CUSTOM_BOSS_DELAY = 5;
constexpr int STARES = 15;

std::string SpaceLoop() {
  return "TownSpaceLoop" + std::to_string(Random::Range(1, 3));
}
}  // namespace

void MapBossScript::OnFirstFrame() {
  OnClick(mapBossButton, this, &MapBossScript::MapBossButtonHandler);
}

// The boss is stored first because WaitsForBattle reads it for the trophy. The position must not
// be null.
void MapBossScript::SetUpMapBoss(BossID boss, StageID stage, Ref<MapBossPositionScript> position) {
  buttonBoss = boss;
  buttonStage = stage;
  trophy->SetActive(WaitsForBattle());
  UpdateBossMovement(position);
}

void MapBossScript::SetUpBossLWF(int iBuildingNum, int iBossNum) {
  LoadLWF(fmt::format("MapBoss{}{}/", iBuildingNum, iBossNum));
  StartRoutine("DressSoon", DressSoon(iBuildingNum * STAGES_OF_A_MAP + iBossNum));
}

// Painting a new look takes a moment, so the figures of a map take turns.
Routine MapBossScript::DressSoon(int turn) {
  // buttonBoss is read only after the wait, so it must be set by the time the turn comes.
  co_await Frames(turn);
  mapBossLWF->SetSetBossSheet(buttonBoss);
}

void MapBossScript::SetUpCustomBossLWF(int iMap) {
  LoadLWF("Custom/");
  mapBossLWF->SetCustomBossSheet(iMap);
  isCustomBossDelay = true;
  CallLater(CALL(CustomBossDelay), CUSTOM_BOSS_DELAY);
}

// The folder is appended, so a second call on the same figure would lengthen the path again.
// Building 1 with figure 2 adds "MapBoss12/".
void MapBossScript::LoadLWF(const std::string& folder) {
  mapBossLWF->animationTextureFolder += folder;
  mapBossLWF->Initialize();
  mapBossLWF->SetDefaultAnimation("TownStand");
  mapBossLWF->LWFSprite::animationStartDelegate.Subscribe(this, &MapBossScript::AnimationStartHelper);
  mapBossLWF->LWFSprite::animationCompleteDelegate.Subscribe(this, &MapBossScript::AnimationCompleteHelper);
  StartRoutine("PlayBossRandomBossAnimation", PlayBossRandomBossAnimation());
}

// Clips.

void MapBossScript::PlayOnce(const std::string& clip) {
  mapBossLWF->PlayAnimation(clip, LWFAnimationClipType::PlayOnce, 0);
}
void MapBossScript::QueueOnce(const std::string& clip) {
  mapBossLWF->QueueAnimation(clip, LWFAnimationClipType::PlayOnce, 0);
}
void MapBossScript::Loop(const std::string& clip, int times) {
  mapBossLWF->PlayAnimation(clip, LWFAnimationClipType::Loop, times);
}
void MapBossScript::QueueLoop(const std::string& clip, int times) {
  mapBossLWF->QueueAnimation(clip, LWFAnimationClipType::Loop, times);
}

// Empty while no clip is set, which the idle routine takes as its cue to queue TownStand.
std::string MapBossScript::CurrentClip() const {
  return mapBossLWF->currentAnimationClip ? mapBossLWF->LWFSprite::currentAnimation() : "";
}

// Walking.

void MapBossScript::UpdateBossMovement(Ref<MapBossPositionScript> position) {
  bossPosition = position;
  const bool facesRight = position->direction == FaceDirection::Right ||
                          (position->direction == FaceDirection::Either && Random::Range(0.0f, 1.0f) < 0.5f);
  const Vec3 scale = mapBossLWF->object->LocalScale();
  // A negative x mirrors him to face right; abs keeps a repeated call from flipping him back.
  mapBossLWF->object->SetLocalScale({facesRight ? -std::abs(scale.x) : std::abs(scale.x), scale.y, scale.z});
  // -1 means that no hold runs, as there is nowhere to go. With a target and a holdTime of 4,
  // OnFrame counts down 4 seconds and then starts the walk; with 0 he sets off at once.
  holdTimer = position->walkTo ? position->holdTime : -1;
  isWalking = position->walkTo && position->holdTime <= 0;
  if (isWalking) {
    StartWalking(true);
  } else {
    Loop("TownStand");
  }
}

// If playAnimation is false the walk waits in the queue, and isWalking turns true only when
// AnimationStartHelper hears TownWalkStart begin.
void MapBossScript::StartWalking(bool playAnimation) {
  const Vec3 from = bossPosition->object->Position();
  toPosition = bossPosition->walkTo->object->Position();
  walkTimer = 0;
  // A distance of 2 units takes 3 seconds. The minimum keeps OnFrame from dividing by zero when
  // both places coincide.
  walkTime = std::max(0.01f, SECONDS_PER_UNIT * glm::distance(from, toPosition));
  // Starting at the target's depth keeps z constant along the way.
  fromPosition = AtDepth(from, toPosition.z);
  playAnimation ? PlayOnce("TownWalkStart") : QueueOnce("TownWalkStart");
  QueueLoop("TownWalk");
}

void MapBossScript::OnFrame() {
  if (isWalking) {
    walkTimer += Clock::FrameTime();
    // Capped at 1, so he lands exactly on the target even if the last frame overshoots.
    const float done = std::min(1.0f, walkTimer / walkTime);
    object->SetPosition(glm::mix(fromPosition, toPosition, done));
    if (done < 1) return;
    PlayOnce("TownWalkEnd");
    isWalking = false;
  } else if (holdTimer > 0) {
    holdTimer -= Clock::FrameTime();
    if (holdTimer <= 0) EndHoldTime();
  }
}

void MapBossScript::AnimationStartHelper(std::string animationName) {
  if (animationName == "TownWalkStart") isWalking = true;
}

void MapBossScript::AnimationCompleteHelper(std::string animationName) {
  if (animationName != "TownWalkEnd") return;
  // bossPosition is still the place where the walk began. Its target now becomes the new start, so
  // linked positions are walked one after another.
  if (bossPosition->walkTo) {
    UpdateBossMovement(bossPosition->walkTo);
  } else {
    Loop("TownStand");
  }
}

// What comes to his mind.

Routine MapBossScript::PlayBossRandomBossAnimation() {
  // The random wait keeps the figures of a map from acting in step.
  co_await Seconds(Random::Range(0.0f, 3.0f));
  TakeOpeningPose();
  co_await Seconds(Random::Range(minAnimTime, maxAnimTime));
  while (true) {
    // Only TownStand and TownSit invite an idea; walking, jumping and floating figures carry on
    // with their clips.
    const std::string clip = CurrentClip();
    if (clip.empty()) QueueLoop("TownStand");
    if (clip == "TownStand") ActStanding();
    if (clip == "TownSit") ActSitting();
    co_await Seconds(Random::Range(minAnimTime, maxAnimTime));
  }
}

void MapBossScript::TakeOpeningPose() {
  if (Floats()) {
    const Ref<AutoSineMove> bobbing = mapBossLWF->object->Add<AutoSineMove>();
    bobbing->xMove = 0;
    bobbing->yMove = WaitsForBattle() ? 0.25f : 0.1f;  // others jump for it
    bobbing->sineSpeed = static_cast<float>(WaitsForBattle() ? 8 : Random::Range(3, 5));
    Loop(SpaceLoop());
  } else if (WaitsForBattle()) {
    PlayOnce("TownJumpStart");
    QueueLoop("TownJump");
  } else if (isWalking) {
    return;
  } else if (Random::Range(0.0f, 1.0f) < 0.8f) {
    Loop("TownStand");
  } else {
    PlayOnce("TownSitStart");
    QueueLoop("TownSit");
  }
}

void MapBossScript::ActStanding() {
  // One draw decides: 40% nothing, 10% each for waving, balancing, staring and jumping, 20%
  // sitting down. A draw of 0.65 gives the stare.
  const float idea = Random::Range(0.0f, 1.0f);
  if (idea < 0.4f) return;
  if (idea < 0.5f) {
    PlayOnce("TownWaveStart");
    QueueLoop("TownWaveLoop", Random::Range(3, 6));
    QueueOnce("TownWaveEnd");
  } else if (idea < 0.6f) {
    PlayOnce("TownBalanceStart");
    QueueLoop("TownBalanceLoop", Random::Range(1, 3));
    QueueOnce("TownBalanceEnd");
  } else if (idea < 0.7f) {
    Loop("TownStareAtScreen", Random::Range(5, 10));
  } else if (idea < 0.8f) {
    PlayOnce("TownJumpStart");
    QueueLoop("TownJump", Random::Range(1, 3));
    QueueOnce("TownJumpEnd");
  } else {
    PlayOnce("TownSitStart");
    QueueLoop("TownSit");
    // Leaves before TownStand is queued, which would otherwise follow the sitting.
    return;
  }
  QueueLoop("TownStand");
}

void MapBossScript::ActSitting() {
  // Half the draws change nothing, 15% stare, 15% shuffle and 20% get up.
  const float idea = Random::Range(0.0f, 1.0f);
  if (idea < 0.5f) return;
  if (idea < 0.65f) {
    Loop("TownSitStareAtScreen", Random::Range(5, 10));
    QueueLoop("TownSit");
  } else if (idea < 0.8f) {
    PlayOnce("TownSitShuffleStart");
    QueueLoop("TownSitShuffleLoop", Random::Range(5, 10));
    QueueOnce("TownSitShuffleEnd");
    QueueLoop("TownSit");
  } else {
    PlayOnce("TownSitEnd");
    QueueLoop("TownStand");
  }
}

// The player's finger.

bool MapBossScript::InterruptBoss() {
  // Cleared first, so that a closing clip queued below comes before whatever the caller queues on
  // false.
  mapBossLWF->ClearQueue();
  const std::string clip = CurrentClip();
  if (clip.find("End") != std::string::npos || clip == "TownSitStart") return false;
  if (clip.starts_with("TownJump")) {
    PlayOnce("TownJumpEnd");
    return false;
  }
  // TownWaveStart and TownWaveLoop both lead to TownWaveEnd. Plain TownSit matches none of these
  // and may be cut short at once.
  for (const std::string act : {"TownWave", "TownBalance", "TownSitShuffle"}) {
    if (!clip.starts_with(act)) continue;
    QueueOnce(act + "End");
    return false;
  }
  return true;
}

bool MapBossScript::BossIsSitting() const {
  const std::string clip = CurrentClip();
  // During TownSitEnd he is already getting up, so he counts as standing.
  return clip.starts_with("TownSit") && clip != "TownSitEnd";
}

bool MapBossScript::WaitsForBattle() const {
  return buttonBoss != BossID::Custom &&
         BossModel::instance()->GetBossState(buttonBoss) == BossState::Unlocked;
}

void MapBossScript::BossStareAtScreen() {
  const bool isFree = InterruptBoss();
  const bool isSitting = BossIsSitting();
  const char* stare = isSitting  ? "TownSitStareAtScreen"
                      : Floats() ? "TownSpaceStareAtScreen"
                                 : "TownStareAtScreen";
  // A free figure stares at once, a busy one after its closing clip. Then he goes back to
  // floating, jumping, sitting or standing, whichever fits him.
  isFree ? Loop(stare, STARES) : QueueLoop(stare, STARES);
  if (Floats()) {
    QueueLoop(SpaceLoop());
  } else if (WaitsForBattle()) {
    QueueOnce("TownJumpStart");
    QueueLoop("TownJump");
  } else {
    QueueLoop(isSitting ? "TownSit" : "TownStand");
  }
}

void MapBossScript::MapBossButtonHandler() {
  if (isCustomBossDelay) return;
  PlayClick();
  BossStareAtScreen();
  // Without these two resets OnFrame would start or continue a walk during the stare.
  holdTimer = -1;
  isWalking = false;
  if (buttonBoss != BossID::Custom) {
    PanelModel::Open<MapBuildingInfoPanelScript>("MapBuildingPanel")
        ->InitializePanel(object->Position(), buttonStage, buttonBoss);
  } else if (const Ref<MapScript> map = MapController::instance()->currentMap) {
    map->AddSelector(object);
  }
}
