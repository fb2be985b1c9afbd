/*
 * Runs the stage that the player is on: it loads and shows it, sorts the touches on it, steers its
 * gravity and drops the rewards. A load goes from LoadStage, by way of a download if need be, to
 * FinishLoading, which puts the new stage in place before anyone is told. A touch is sorted when
 * it begins, and the result stays in touches until the finger lifts or turns out to be a palm.
 * Rewards wait in drops and become DroppedItems one by one; PayAllDroppedItems cuts this short
 * when the app is left.
 */
#include "stages/framework/StageController.h"

#include "boss/BodyPartKinds.h"
#include "boss/BossController.h"
#include "boss_behaviour/FinisherController.h"
#include "core/AssetBundleController.h"
#include "core/AudioController.h"
#include "core/DraggableObject.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/PlayerModel.h"
#include "core/TouchableObject.h"
#include "core/VNConst.h"
#include "platform/controls/ControlTouches.h"
#include "platform/input/Input.h"
#include "platform/objects/Layers.h"
#include "stages/framework/DroppedItem.h"
#include "stages/framework/StageModel.h"
#include "stages/framework/StageScript.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponController.h"
#include "weapons/framework/WeaponManager.h"
#include "weapons/framework/WeaponWorkshop.h"

REGISTER_COMPONENT(StageController);
REGISTER_SAVABLE(StageController);

bool StageController::deviceRotationGravity = false;

namespace {
constexpr float PS_WINDOW = 0.1f;
constexpr float DROP_INTERVAL = 0.1f;
constexpr float ABOVE_BOSS = 1.5f;
constexpr float NEAR_BOSS = 3;
constexpr float TILT_SHARE = 0.125f;  // how much of the device's sideways tilt a stage feels

bool IsBoss(const Ref<TouchableObject>& touched) {
  return touched->object->tag == VNConst::TAG_BODY_PART;
}

// Where people do hold a weapon still, even at the side of the screen.
bool IsNearBoss(const Vec3& finger) {
  const Ref<BossScript> boss = BossController::instance()->GetClosestBoss(finger);
  return boss && glm::distance(Vec2(boss->head->object->Position()), Vec2(finger)) < NEAR_BOSS;
}
}  // namespace

void StageController::OnCreate() {
  Singleton::OnCreate();
  // Sweeps for stage objects see every layer but this one; the HUD mask is the reverse, a single
  // layer.
  MainLayerMask = ~(1 << Layers::Number("NonTouchable"));
  HUDLayerMask = 1 << VNConst::LAYER_HUD;
  GameController::instance()->BossKilledDelegate.Subscribe(this, &StageController::BossKilled);
  GameController::instance()->AppLeavingDelegate.Subscribe(this, &StageController::PayAllDroppedItems);
  GameController::instance()->AskWhatIsOwedDelegate.Subscribe(this, &StageController::TellWhatIsOwed);
  GameController::instance()->GameStateUpdatedDelegate.Subscribe(this,
                                                                 &StageController::GameStateUpdatedHandler);
  TouchController::instance()->touchEvent.Subscribe(this, &StageController::TouchEventHandler);
}

namespace {
bool ComesInAPack(const std::string& name) {
  return GameModel::useAssetBundles && AssetBundleController::IsBundled(name);
}

void AskToDownload(std::function<void()> download, std::function<void()> decline) {
  const Ref<PanelModel> panels = PanelModel::instance();
  panels->CreateConfirmationPanel({panels, download}, {panels, decline}, "dl?", "Download Stage");
}
}  // namespace

// A stage outside the packs is shown within this call. One from a pack may come later, so callers
// have to go on from the callback.
void StageController::LoadStage(StageID iStage, std::function<void(bool)> callback) {
  stageLoadingDelegate();
  const std::string name = ToName(iStage);
  const auto show = [this, callback](Ref<SceneObject> prefab) {
    if (!prefab) Log::Error("stage prefab not found");
    FinishLoading(prefab, callback);
  };
  if (!ComesInAPack(name)) {
    show(Templates::Load(VNConst::STAGE_PREFAB_PATH + name));
    return;
  }
  const auto load = [this, name, show] {
    AssetBundleController::instance()->LoadAssetFromBundle(name, name, {this, show});
  };
  if (AssetBundleController::isCached(name)) {
    load();
  } else {
    // Declining also ends in FinishLoading, so those who heard stageLoadingDelegate hear
    // stageLoadedDelegate too, and the callback gets false.
    AskToDownload(load, [this, callback] { FinishLoading(nullptr, callback); });
  }
}

// Fetches a stage without showing it, and reports true at once if there is nothing to fetch. The
// callback must be set, as it is called without the check that FinishLoading makes.
void StageController::DownloadStage(StageID stageID, std::function<void(bool)> callback) {
  const std::string name = ToName(stageID);
  if (!ComesInAPack(name) || AssetBundleController::isCached(name)) {
    callback(true);
    return;
  }
  const auto download = [this, name, callback] {
    AssetBundleController::instance()->DownloadAssetBundle(
        name, {this, [callback](std::shared_ptr<AssetPack> pack) { callback(pack != nullptr); }});
  };
  AskToDownload(download, [callback] { callback(false); });
}

// Without a prefab the old stage and the game state stay as they are, and the callback gets false.
// With one, the stage is in place before the listeners run. The weapon is selected last, because
// ShowStage has ended all weapons on the way.
void StageController::FinishLoading(Ref<SceneObject> prefab, const std::function<void(bool)>& callback) {
  if (prefab) ShowStage(prefab);
  stageLoadedDelegate();
  if (callback) callback(static_cast<bool>(prefab));
  if (!prefab) return;
  GameController::instance()->ChangeGameState(GameState::InGame);
  const Ref<WeaponController> weapons = WeaponController::instance();
  weapons->SelectWeapon(weapons->lastSelectedWeapon);
}

void StageController::ShowStage(Ref<SceneObject> prefab) {
  UnloadCurrentStage();
  currentStage = World::Copy(prefab, Vec3(0), Roll(0))->Get<StageScript>();
  lastStage = currentStage->stageID;
  if (const auto finisher = FinisherController::instance()) finisher->LoadFinisher(lastStage);
  const StageInfo* info = StageModel::instance()->GetCountingStageInfo(lastStage);
  const int wins = info ? info->unlockedFeatures : 0;
  // So 2 wins show features 0 and 1, 3 wins show the same two, and 4 wins add feature 2.
  const int shown = wins <= 2 ? wins : wins - 1;  // the third win unlocks the finisher, not a feature
  for (int feature = 0; feature < shown; ++feature) currentStage->ShowFeature(feature, false, false);
}

// Weapons and effects are cleared even when there is no stage to unload.
void StageController::UnloadCurrentStage() {
  WeaponController::instance()->EndAllWeapons();
  ClearAllManagedPS();
  if (!currentStage) return;
  BossScript::IsInWater(false);
  currentStage->object->SetActive(false);  // its water and gravity end before those of the next stage begin
  World::Destroy(currentStage->object);
  currentStage = nullptr;
}

// Returns the number of wins before this one: the first win gives 0 and leaves 1 stored. A stage
// that StageModel has no counting info for gives -1, and nothing is stored.
int StageController::DefeatBattleBoss(StageID battleStage) {
  StageInfo* info = StageModel::instance()->GetCountingStageInfo(battleStage);
  return info ? info->unlockedFeatures++ : -1;
}

void StageController::GameStateUpdatedHandler(GameState newGameState) {
  if (newGameState != GameState::Map) return;
  UnloadCurrentStage();
  BossController::instance()->RemoveAllBosses();
}

// What a finger first touched decides where its later moves go, even if it slides onto something
// else. The HUD keeps its touches to itself; on the stage the weapon hears of a touch first, then
// the listeners, then the touched object.
void StageController::TouchEventHandler(int touchIndex, TouchType touchType, Vec3 worldPosition) {
  const bool isPalm = TouchController::instance()->IsPalm(touchIndex);
  if (!isPalm && !touches.contains(touchIndex) && touchType == TouchType::Moved) {
    touchType = TouchType::Began;  // it has rested, and plays after all
  }
  if (touchType == TouchType::Began) {
    const bool isOnHUD = TouchedHUD(worldPosition);
    const Ref<TouchableObject> touched = isOnHUD ? nullptr : GetTouchableObject(worldPosition);
    // The last value marks a finger that began on nothing and far from a boss; such a finger alone
    // may later be put to rest as a palm.
    touches[touchIndex] = {touched, isOnHUD,
                           IsTarget(touched, WeaponController::instance()->currentWeaponManager),
                           !isOnHUD && !touched && !IsNearBoss(worldPosition)};
  }
  // A resting palm has no entry, so its further events end here.
  if (!touches.contains(touchIndex)) return;
  // These are copies, so they outlast the erasing of the entry, here or in LetRest.
  const auto [touched, isOnHUD, isAiming, mayBePalm] = touches[touchIndex];
  if (isPalm && mayBePalm) return LetRest(touchIndex, worldPosition);
  if (!isOnHUD) {
    WeaponController::instance()->TouchAction(touched, touchIndex, touchType, worldPosition);
    stageTouchedDelegate(touched, touchIndex, touchType, worldPosition);
    // A finger that aims a weapon at a boss must not drag him as well.
    if (touched && !isAiming) {
      // A boss dragged against the ceiling would tremble.
      const float height = std::min(worldPosition.y, StageScript::VisibleTop());
      touched->TouchAction(touchIndex, touchType, {worldPosition.x, height, worldPosition.z});
    }
    if (touchType == TouchType::Began) DroppedItem::TouchAll(worldPosition);
  }
  if (touchType == TouchType::Ended) touches.erase(touchIndex);
}

// Weapon and listeners are told that the touch is over, or they would go on treating the finger as
// down. No touched object needs telling, since a finger that began on one is not put to rest. With
// the entry gone, the finger can begin anew once it no longer counts as a palm.
void StageController::LetRest(int touchIndex, const Vec3& position) {
  touches.erase(touchIndex);
  WeaponController::instance()->Release(touchIndex);
  stageTouchedDelegate(nullptr, touchIndex, TouchType::Ended, position);
}

bool StageController::IsTarget(const Ref<TouchableObject>& touched, const Ref<WeaponManager>& weapon) {
  return touched && weapon && weapon->IsAimed() && IsBoss(touched);
}

bool StageController::TouchedHUD(const Vec3& worldPosition) const {
  const Ref<GameController> game = GameController::instance();
  // The position belongs to the main camera's world. It goes through screen coordinates to the HUD
  // camera, whose ray then meets the HUD's colliders.
  const Vec3 screen = game->mainCamera->WorldToScreen(worldPosition);
  if (ControlTouches::ControlUnderFinger(Vec2(screen))) return true;
  const Vec3 origin = game->hudCamera->ScreenToWorld(Vec2(screen));
  return Physics::Ray(origin, {0, 0, 1}, Physics::ENDLESS, HUDLayerMask).has_value();
}

// An exact hit wins. Otherwise points around the finger are tried, first close by and then at
// double the width, where draggable objects alone count. Near misses of a boss are passed over, so
// he has to be hit exactly.
Ref<TouchableObject> StageController::GetTouchableObject(const Vec3& position) const {
  if (const auto touched = TouchableAt(position)) return touched;
  const Ref<Camera> camera = GameController::instance()->mainCamera;
  const Vec2 middle(camera->WorldToScreen(position));
  for (const float width : {1.0f, 2.0f}) {
    for (const Vec2& point : Input::BesideFinger(middle, width)) {
      const auto touched = TouchableAt(camera->ScreenToWorld(point));
      if (touched && !IsBoss(touched) && (width == 1 || touched.As<DraggableObject>())) return touched;
    }
  }
  return nullptr;
}

// Takes the hits in the order of the sweep. A touchable that refuses fingers is looked through,
// and so is a trigger without a touchable. A solid collider without one ends the search with null,
// so it hides what comes after it.
Ref<TouchableObject> StageController::TouchableAt(const Vec3& position) const {
  constexpr float POINT = 0.001f;  // as good as one, and it tells of all that lies below
  for (const RayHit& hit :
       Physics::SweepSphere(position, POINT, {0, 0, 1}, Physics::ENDLESS, MainLayerMask)) {
    const auto touchable = hit.collider->object->Get<TouchableObject>();
    if (touchable && !touchable->TakesFingers()) continue;
    if (touchable || !hit.collider->isTrigger) return touchable;
  }
  return nullptr;
}

void StageController::ResetStageGravity() {
  deviceRotationGravity = false;
  VNTool::ResetGavity();
}

Vec3 StageController::normalizedGravity() const {
  return Normalized(currentGravity);
}

void StageController::OnFrame() {
  if (!currentStage) return;
  const Vec3 tilt = Input::Tilt();
  if (deviceRotationGravity) {
    // A device lying nearly flat gives no clear direction, so the last gravity stays.
    if (std::abs(tilt.x) < VNConst::TILT_THRESHOLD && std::abs(tilt.y) < VNConst::TILT_THRESHOLD) return;
    currentGravity = {tilt.x * VNTool::gravityForce, tilt.y * VNTool::gravityForce, currentGravity.z};
    // Normalizing keeps the strength the same however far the device is tilted; the tilt sets the
    // direction alone.
    Physics::SetGravity(Normalized(currentGravity) * VNConst::GRAVITY_FORCE);
  } else if (tilt.y < 0) {
    // A sideways tilt of 0.4 gives 0.4 * 0.125 = 0.05 of gravityForce to the side, while the
    // downward pull stays whole.
    currentGravity = {tilt.x * VNTool::gravityForce * TILT_SHARE, -VNTool::gravityForce, currentGravity.z};
    Physics::SetGravity({currentGravity.x, currentGravity.y, 0});
  }
}

// Limits how many effects start in a short time, not how many are alive: a place is free again
// after PS_WINDOW, even if the effect still plays. Callers have to expect null, when the limit is
// reached or the prefab is missing.
Ref<SceneObject> StageController::CreateManagedPS(Ref<SceneObject> prefab, const Vec3& iPosition,
                                                  const Quat& iRotation) {
  if (!prefab || currentPSCount >= MAX_PS_COUNT) return nullptr;
  ++currentPSCount;
  CallLater(CALL(DecrementPSCount), PS_WINDOW);
  Ref<SceneObject> effect = World::Copy(prefab, iPosition, iRotation);
  AddManagedPS(effect);
  return effect;
}

void StageController::AddManagedPS(Ref<SceneObject> psGO) {
  std::erase_if(allManagedPS, [](const auto& effect) { return !effect; });
  if (psGO) allManagedPS.push_back(psGO);
}

void StageController::ClearAllManagedPS() {
  for (const auto& effect : std::exchange(allManagedPS, {})) World::Destroy(effect);
  currentPSCount = 0;
  // Decrements still pending would take the fresh count below zero and let too many effects
  // through.
  CancelCalls("DecrementPSCount");
}

// Returns what was paid at once instead of dropped. With 5 coins more than MAX_ITEMS_TO_DROP, 5 go
// straight to the player and are returned, and the rest fall.
int StageController::DropCoins(int coins, const Vec2& pos) {
  const int surplus = std::max(0, coins - MAX_ITEMS_TO_DROP);
  if (surplus > 0) PlayerModel::instance()->AddGold(surplus);
  StartDrop({coinPrefab, coins - surplus, pos, false}, SoundEnum::Impact14);
  return surplus;
}

int StageController::DropDiamonds(int diamonds, const Vec2& pos, bool dropAtBoss) {
  const int surplus = std::max(0, diamonds - MAX_ITEMS_TO_DROP);
  if (surplus > 0) PlayerModel::instance()->AddDiamond(surplus);
  StartDrop({diamondPrefab, diamonds - surplus, pos, dropAtBoss}, SoundEnum::Impact21);
  return surplus;
}

void StageController::DropHearts(int hearts, const Vec2& pos, bool dropAtBoss) {
  const int surplus = std::max(0, hearts - MAX_ITEMS_TO_DROP);
  if (surplus > 0) PlayerModel::instance()->AddHeart(surplus);
  StartDrop({heartPrefab, hearts - surplus, pos, dropAtBoss}, SoundEnum::Impact21);
}

void StageController::StartDrop(Drop drop, SoundEnum sound) {
  if (!drop.prefab) {
    Log::Error("Null Prefab");
    return;
  }
  if (drop.left <= 0) return;
  // The list and the routine share the Drop, so PayAllDroppedItems can take over what is left
  // while the routine sleeps.
  drops.push_back(std::make_shared<Drop>(drop));
  StartRoutine("DropOneByOne", DropOneByOne(drops.back(), sound));
}

Routine StageController::DropOneByOne(std::shared_ptr<Drop> drop, SoundEnum sound) {
  while (drop->left > 0) {
    Vec2 place = drop->place;
    if (drop->dropAtBoss) {
      // The boss is looked up again for each item, so the items follow him as he moves; without
      // one they fall at the given place.
      if (Ref<BossScript> boss = BossController::instance()->GetLocalBoss()) {
        place = Vec2(boss->head->object->Position()) + Vec2(0, ABOVE_BOSS);
      }
    }
    // Lowered before the item exists, so that TellWhatIsOwed does not count it both as waiting and
    // as dropped.
    --drop->left;
    DropItem(drop->prefab, 1, place);
    Chime(sound);
    co_await Seconds(DROP_INTERVAL);
  }
  std::erase(drops, drop);
}

// Sounds that follow each other closely climb a scale. Within 0.11 seconds of the last chime
// nothing is played; a gap below 0.6 goes one step up, as far as the last one, and a longer gap
// starts again at the bottom.
void StageController::Chime(SoundEnum sound) {
  constexpr double SHORTEST_GAP = 0.11, NEW_TUNE = 0.6;
  constexpr std::array HALF_TONES{0, 2, 4, 5, 7, 9, 11, 12, 14, 16};
  const double gap = Clock::ExactTime() - lastChime;
  if (gap < SHORTEST_GAP) return;
  chimeStep = gap < NEW_TUNE ? std::min(chimeStep + 1, HALF_TONES.size() - 1) : 0;
  lastChime = Clock::ExactTime();
  // Twelve half tones double the pitch: step 0 plays at 1, and step 7 at exp2(12 / 12) = 2.
  AudioController::instance()->PlaySound(sound, 1)->pitch = std::exp2(HALF_TONES[chimeStep] / 12.0f);
}

void StageController::DropBossTrophy(const Vec2& pos) {
  DropItem(trophyPrefab, 1, pos);
}
void StageController::DropGotchaBall(const Vec2& pos) {
  DropItem(gotchaBallPrefab, 1, pos);
}

// Doesn't go through DropItem, which knows no part and would let the ball draw a random one.
void StageController::DropGotchaBall(const Vec2& pos, WeaponPartID droppedPart) {
  if (Ref<SceneObject> ball = World::Copy(gotchaBallPrefab)) {
    ball->Get<GotchaBall>()->Initialize(Vec3(pos, 0), 1, droppedPart);
  }
}

void StageController::DropItem(Ref<SceneObject> prefab, int containedCount, const Vec2& position) {
  if (Ref<SceneObject> item = World::Copy(prefab)) {
    item->Get<DroppedItem>()->Initialize(Vec3(position, 0), containedCount);
  }
}

// What is left of a Drop becomes a single item, so 7 waiting coins make one coin that holds 7.
// This comes before PayAll, which then pays it along with the rest. Setting left to 0 ends the
// sleeping routine when it wakes.
void StageController::PayAllDroppedItems() {
  for (const auto& drop : std::exchange(drops, {})) {
    if (drop->left > 0) DropItem(drop->prefab, std::exchange(drop->left, 0), drop->place);
  }
  DroppedItem::PayAll();
}

// Adds up without paying. Waiting items don't exist yet, so their prefab stands in for them and
// tells which reward the number belongs to.
void StageController::TellWhatIsOwed(OwedRewards& owed) {
  for (const auto& drop : drops) drop->prefab->Get<DroppedItem>()->AddTo(owed, drop->left);
  DroppedItem::AddAllTo(owed);
}

void StageController::BossKilled(BossID) {
  const Ref<BossScript> boss = BossController::instance()->GetLocalBoss();
  if (!boss) return;
  const float drawn = Random::Range(0.0f, 1.0f) * GameController::instance()->GetMultiplayerNerfAmount();
  // With a multiplier of 1 and a chance of 0.3, a draw of 0.2 drops a ball and one of 0.5 does
  // not.
  if (WeaponWorkshop::instance()->GetWeaponPartDropChance() > drawn)
    DropGotchaBall(Vec2(boss->head->object->Position()));
}

SaveDict StageController::GetSaveDict() {
  SaveDict saveDict;
  saveDict.Set("lastStage", lastStage);
  return saveDict;
}

void StageController::LoadSaveDict(const SaveDict& saveDict) {
  // A save without this entry leads to Stage1.
  lastStage = saveDict.GetValueOrDefault("lastStage", StageID::Stage1);
}
