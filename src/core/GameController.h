// Loads and saves the game, owns its state, and is the hub of the game-wide events.
#pragma once
#include "core/CoreEnums.h"
#include "core/Singleton.h"
#include "platform/objects/Event.h"

class BossInfo;
class BossScript;
class Camera;
class Message;
class Texture;
enum class WeaponID;
enum class WeaponLevel;
enum class WeaponCustomizationCategory;
enum class WeaponCustomizationID;
enum class BossID;
enum class BossCustomizationCategory;
enum class ChatMessageType;
enum class PurchaseType;
enum class ResourceType;
enum class RoomState;

// What the player is still to get: from open panels, and from the stage.
struct OwedRewards {
  int gold = 0, diamonds = 0, hearts = 0, weaponParts = 0, gameTickets = 0;
};

class GameController : public Singleton<GameController> {
 public:
  // Subscribers get what the names say; a raiser never waits for them.
  Event<WeaponID> WeaponChangedDelegate;
  Event<WeaponID> WeaponAddedToFavouriteDelegate;
  Event<WeaponID> WeaponRemoveFromFavouriteDelegate;
  Event<BossID> BossKilledDelegate;
  Event<int, int, int, bool> XPUpdatedDelegate;  // level, experience, needed for the next level, level gained
  Event<int, int> GoldUpdatedDelegate;           // new total, change; so the next three
  Event<int, int> DiamondUpdatedDelegate;
  Event<int, int> HeartUpdatedDelegate;
  Event<int, int> BossTrophyUpdatedDelegate;
  Event<int> GameTicketUpdatedDelegate;  // new total
  Event<GameState> GameStateUpdatedDelegate;
  Event<Language> LanguageChangedDelegate;
  Event<ChatMessageType, std::string, std::shared_ptr<Message>> ChatMessageRecieved;
  Event<WeaponID, WeaponLevel> WeaponLevelChangedDelegate;
  Event<RoomState> RoomStateUpdatedDelegate;
  Event<Ref<BossScript>> BossSpawnedDelegate;
  Event<Ref<BossScript>> BossAttackedDelegate;
  Event<> BossFinisherStarted;
  Event<> BossFinisherEnded;                    // done or failed
  Event<int, int> BossFinisherActionCompleted;  // action group, actions left
  Event<std::shared_ptr<BossInfo>> ChangeCustomizationDelegate;
  Event<BossCustomizationCategory, int> UnlockedCustomizationDelegate;
  Event<WeaponCustomizationCategory, WeaponCustomizationID> UnlockedWeaponCustomizationDelegate;
  Event<> UpdateObjectivePanel;
  Event<> StageResetDelegate;
  Event<bool&> AskIfFightingDelegate;  // whoever runs a fight that can't be taken up again says so
  Event<int, float, float, int, int, int, int>
      LevelUpDelegate;  // level, old and new bonus, diamonds and hearts in all, and still to be dropped
  Event<int, PurchaseType, std::string> DiamondsMissingDelegate;     // how many, and for what
  Event<std::string, ResourceType, int, int> ItemPurchasedDelegate;  // item, currency, cost, quantity
  Event<> AppLeavingDelegate;                 // it may not come back: what the player has earned is paid now
  Event<OwedRewards&> AskWhatIsOwedDelegate;  // whoever owes it says so
  Event<bool> UpgradeButtonClickedDelegate;   // whether upgrade mode is now on
  Event<std::string> InfoDocUpdatedDelegate;  // the data table that was replaced

  Ref<Camera> mainCamera, hudCamera, fpsCamera, bossMaskCamera, depthMaskCamera;
  Ref<SceneObject> renderObject;
  bool disableMaskBuffer = true;
  HAS_TEMPLATE_FIELDS

  GameState currentGameState = GameState::InGame;
  GameState lastGameState = GameState::Map;  // the state to start in
  // The room that the player shares with friends, as MultiplayerController tells.
  RoomState roomState{};
  int playerCount = 1;                     // in the room, the player included
  float GetMultiplayerNerfAmount() const;  // each player's share of rewards

  bool hasCrashBeenFound = false;  // stops the main save from being written

  void ChangeGameState(GameState newGameState);
  void SaveLoop();
  bool IsFighting();  // a battle, with a crown or without
  // Saves count it as his, since he may not come back for it.
  OwedRewards WhatIsOwed();
  float GetCameraAspestRatio(bool forceRefresh);
  Vec2 GetCameraPixelSize(bool forceRefresh);
  void SetupRenderTexture(bool destroyOldTextures);
  static void RestartGame();
  void HandleCriticalExceptionFound();

  void OnCreate() override;
  void OnFirstFrame() override;
  void OnAppPaused(bool paused) override;
  void OnAppQuit() override;

 private:
  void SetCameraSizes();
  void SaveEverything();

  float cameraAspectRatio = -1;  // not yet known
  Vec2 cameraPixelSize{0};
};
