// Loads and shows the stages, brings touches to whatever lies under the finger, turns gravity with the
// device, and drops what the player may collect.
#pragma once
#include "core/CoreEnums.h"
#include "core/SaveDict.h"
#include "core/Singleton.h"
#include "core/SoundEnum.h"
#include "platform/objects/Event.h"
#include "stages/framework/StageEnums.h"

class StageScript;
class TouchableObject;
class WeaponManager;
struct OwedRewards;
enum class WeaponPartID;
enum class BossID;

class StageController : public Singleton<StageController>, public ISavable {
 public:
  static constexpr int MAX_PS_COUNT = 20;       // effects that may be made within a tenth of a second
  static constexpr int MAX_ITEMS_TO_DROP = 20;  // at once; the rest of a payment is credited directly

  Ref<SceneObject> coinPrefab, diamondPrefab, heartPrefab, trophyPrefab, gotchaBallPrefab;
  TEMPLATE_FIELDS(Singleton<StageController>, coinPrefab, diamondPrefab, heartPrefab, trophyPrefab,
                  gotchaBallPrefab)

  Event<> stageLoadingDelegate;
  Event<> stageLoadedDelegate;  // or refused: then the old one is still there to play on
  Event<Ref<TouchableObject>, int, TouchType, const Vec3&> stageTouchedDelegate;
  // What the player may collect, told by its kind, and the display's counters that it flies to.
  Event<Collectible> itemDroppedDelegate, itemCollectingDelegate, itemCollectedDelegate;
  std::map<Collectible, Ref<SceneObject>> counters;

  StageID lastStage = StageID::Stage1;
  Ref<StageScript> currentStage;  // none: no stage is loaded

  // The callback hears whether the stage stands. Some stages are downloaded first, if the player agrees.
  void LoadStage(StageID iStage, std::function<void(bool)> callback);
  void LoadLastStage(std::function<void(bool)> callback) { LoadStage(lastStage, std::move(callback)); }
  // Only makes sure that it is there.
  void DownloadStage(StageID stageID, std::function<void(bool)> callback);
  void UnloadCurrentStage();                  // with all that weapons do there
  int DefeatBattleBoss(StageID battleStage);  // counts the win and tells which feature it brings

  void TouchEventHandler(int touchIndex, TouchType touchType, Vec3 worldPosition);
  bool TouchedHUD(const Vec3& worldPosition) const;
  // What a finger touches whose middle is there: tools from further off than props, and the boss only with
  // its very middle, or nobody could shoot from beside him.
  Ref<TouchableObject> GetTouchableObject(const Vec3& position) const;

  // Weapons that strike the very point that is touched are aimed at the boss, whom the finger then leaves
  // alone.
  static bool IsTarget(const Ref<TouchableObject>& touched, const Ref<WeaponManager>& weapon);

  static bool deviceRotationGravity;  // the whole direction follows the tilt
  static void UseDeviceRotationForGravity() { deviceRotationGravity = true; }
  static void ResetStageGravity();
  Vec3 stageGravity() const { return currentGravity; }
  Vec3 normalizedGravity() const;

  // Short-lived effects: at most so many at a time, and gone with the stage. Callers must accept none.
  Ref<SceneObject> CreateManagedPS(Ref<SceneObject> prefab, const Vec3& iPosition, const Quat& iRotation);
  void AddManagedPS(Ref<SceneObject> psGO);
  void ClearAllManagedPS();

  // Collectibles. Both results are what was credited at once.
  int DropCoins(int coins, const Vec2& pos);
  int DropDiamonds(int diamonds, const Vec2& pos, bool dropAtBoss);
  void DropHearts(int hearts, const Vec2& pos, bool dropAtBoss);
  void DropBossTrophy(const Vec2& pos);
  void DropGotchaBall(const Vec2& pos);
  void DropGotchaBall(const Vec2& pos, WeaponPartID droppedPart);
  void DropItem(Ref<SceneObject> prefab, int containedCount, const Vec2& position);
  // For what comes by the dozen: each note is a step higher than the one before, and no more than nine a
  // second are heard.
  void Chime(SoundEnum sound);
  // Before the game stops: what lies about, flies or is still to be dropped belongs to the player.
  void PayAllDroppedItems();

  SaveDict GetSaveDict() override;
  void LoadSaveDict(const SaveDict& saveDict) override;
  void OnCreate() override;
  void OnFrame() override;

 private:
  void LetRest(int touchIndex, const Vec3& position);
  // Solid things cover what lies behind them; a finger passes through triggers that nobody can touch.
  Ref<TouchableObject> TouchableAt(const Vec3& position) const;
  // A payment that is being dropped piece by piece.
  struct Drop {
    Ref<SceneObject> prefab;
    int left;
    Vec2 place;
    bool dropAtBoss;
  };
  void TellWhatIsOwed(OwedRewards& owed);
  void StartDrop(Drop drop, SoundEnum sound);
  Routine DropOneByOne(std::shared_ptr<Drop> drop, SoundEnum sound);
  void FinishLoading(Ref<SceneObject> prefab, const std::function<void(bool)>& callback);
  void ShowStage(Ref<SceneObject> prefab);
  void BossKilled(BossID bossID);
  void GameStateUpdatedHandler(GameState newGameState);
  void DecrementPSCount() { --currentPSCount; }

  struct Touch {
    Ref<TouchableObject> touched;  // as it began
    bool isOnHUD;
    bool isAiming;  // at the boss, who is not dragged then
    bool mayBePalm;
  };
  std::map<int, Touch> touches;  // by finger; without palms, unless they move
  int MainLayerMask = 0, HUDLayerMask = 0;
  Vec3 currentGravity{0, -49, 0};
  std::vector<Ref<SceneObject>> allManagedPS;
  int currentPSCount = 0;
  std::vector<std::shared_ptr<Drop>> drops;
  double lastChime = -1;
  size_t chimeStep = 0;
};
