// The room in which players meet: their bosses stand on one stage, and everybody sees what the others do.
// Alone, the player has the whole reward.
#pragma once
#include "core/CoreEnums.h"
#include "social/MessagingBehavior.h"
#include "social/SocialEnums.h"

class BodyPart;
class BossInfo;
class BossScript;
class NetworkPlayer;
class TouchableObject;
enum class WeaponID;
enum class WeaponLevel;
enum class WeaponCustomizationID;

class MultiplayerController : public MessagingBehavior<MultiplayerController> {
 public:
  static constexpr int MAX_PLAYERS = 3;  // the player himself included
  static constexpr int SEND_RATE = 10;   // moves a second of one finger
  static constexpr float sendInterval = 1.0f / SEND_RATE;
  using JoinAction = std::function<void(bool hasEntered)>;

  MultiplayerController();
  ~MultiplayerController() override;

  std::string currentRoomId;
  bool randomMatchingEnabled = false;  // the player likes to meet strangers

  bool isInRoom() const { return currentRoomOptions.has_value(); }
  bool isRoomFull() const;
  // False when the player is in no room. Otherwise he joins after he has left it, if he means to.
  bool LeavesFirst(std::function<void()> join, JoinAction callback);
  const std::string& GetCurrentRoomId() const { return currentRoomId; }

  // Rooms. Actions may be none. Without an id a new room for friends is opened.
  void JoinRandomRoom(JoinAction callback);
  void JoinFriendlyRoom(const std::string& roomID, JoinAction callback);
  void LeaveRoom(std::function<void()> callback);  // called when the server knows of it
  void SetRandomMatching(bool isEnabled);
  void LookForStrangers();  // if the player likes them; otherwise he stays alone
  void UpdateRoomState(RoomState newRoomState);

  // What the player does, told to the others. Outside a room there is nobody to tell.
  void SelectWeapon(WeaponID weaponID);
  void ReviveAllBosses();
  void TouchAction(Ref<TouchableObject> touchedObject, int touchIndex, TouchType touchType,
                   const Vec3& position);

  bool NetworkPlayerExist(const std::string& loginName) const { return networkPlayers.contains(loginName); }
  NetworkPlayer& GetNetworkPlayer(const std::string& loginName);  // made when there is none
  void RemoveNetworkPlayer(const std::string& loginName);

  void OnCreate() override;

 protected:
  void ListHandlers() override;

 private:
  // Rooms.
  void ExpectRoom(RoomState joining, JoinAction callback);
  void GiveUpJoining();
  void ReceivedRoomCallback(In type, const Message& message);
  void EnterRoom(const Message& message);
  void ReceivedLeaveRoomCallback(In type, const Message& message);
  void OnUserJoined(In type, const Message& message);
  void OnUserLeaveRoom(In type, const Message& message);
  void OnDisconnectedFromRoom(In type, const Message& message);
  Routine WaitForReturn(std::string loginName);
  void OnSignOfLife(In type, const Message& message);
  void PlayerHasLeft(const std::string& loginName);
  void LineUpBosses();
  void GameStateUpdated(GameState newGameState);
  void OnConnected();
  void OnDisconnected();
  void OnRoomExpired();

  // What happens in the room.
  bool IsMessageFromSelf(const Message& message) const;
  bool ConcernsThisRoom(const Message& message) const;
  bool IsFromRoom(const Message& message) const;  // sent by somebody who is in it
  bool IsHere(const std::string& loginName) const;
  NetworkPlayer* Sender(const Message& message);  // none for those who are not in the room
  void SendToRoom(const char* type, Json data, const std::string& target = "");  // none: to everybody
  void SendInitInfo(const std::string& target);
  void OnInitPlayer(In type, const Message& message);
  void OnWeaponSelect(In type, const Message& message);
  void OnWeaponUpgrade(In type, const Message& message);
  void OnWeaponCustomizationChanged(In type, const Message& message);
  void TouchCallback(In type, const Message& message);
  void OnBossDeath(In type, const Message& message);
  void OnBossRespawn(In type, const Message& message);
  void OnBossCustomizationChanged(In type, const Message& message);
  Routine DressBossSoon(std::string owner, std::shared_ptr<BossInfo> look);

  // What happens to the player himself.
  void WeaponLevelChanged(WeaponID weaponID, WeaponLevel weaponLevel);
  void WeaponCustomizationChanged(WeaponID weaponID, WeaponCustomizationID customizationID);
  void BossDied(std::string ownerID, bool, WeaponID, Ref<BodyPart>, bool);
  void BossCustomizationChanged(std::shared_ptr<BossInfo> bossInfo);
  void BossSpawned(Ref<BossScript> boss);
  void SendLook();

  std::optional<RoomOptions> currentRoomOptions;  // none outside a room
  JoinAction onJoinRoom;                          // for the room that is being joined
  std::function<void()> onLeaveRoom;
  std::map<std::string, std::unique_ptr<NetworkPlayer>> networkPlayers;  // the others, by login name
  std::string announcedBoss;          // the owner of one who falls here because another player says so
  std::map<int, float> lastSendTime;  // by finger, like the next
  std::map<int, std::string> allTouchIDs;
};
