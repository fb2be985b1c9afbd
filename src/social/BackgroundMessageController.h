// The one owner of the connection to the other players. It logs the player in, knows the rooms he is in and
// who else is there, and hands on everything that arrives.
#pragma once
#include <deque>

#include "core/Singleton.h"
#include "social/RoomOptions.h"
#include "social/SocketIOMessagingInterface.h"
#include "social/UDPMessagingInterface.h"

class BackgroundMessageController : public Singleton<BackgroundMessageController> {
 public:
  static constexpr float ROOM_EXPIRATION_TIME = 60;  // real seconds without a connection
  std::string loginCredentials;  // the player's login name, once the game server has confirmed it

  bool enableBackgroundUpdates = false;  // connects by itself at the start and when the app comes back
  TEMPLATE_FIELDS(Singleton<BackgroundMessageController>, enableBackgroundUpdates)

  // Raised after the lists of rooms and users have been brought up to date.
  Event<BackgroundMessageInTypes, const Message&> OnNewMessageReceived;
  Event<BackgroundMessageInTypes, const Message&> OnCallbackReceived;  // the answer to a request
  Event<> OnConnected;                                                 // and logged in
  Event<> OnDisconnected;
  Event<> OnRoomExpired;

  void Connect();  // afresh only when the player has another name now
  bool IsConnected() const { return socketioInterface->IsConnected(); }
  void Disconnect(bool clearRooms);

  void EmitMessage(BackgroundMessageOutTypes type, const Message& message) {
    EmitMessage(type, message.GetPayload());
  }
  void EmitMessage(BackgroundMessageOutTypes type, const Json& payload) {
    socketioInterface->EmitMessage(type, payload);
  }
  // Quick, but it may get lost.
  void EmitUnrelievableMessage(BackgroundMessageOutTypes type, const Message& message);

  // Requests. The rooms change when the answer arrives.
  bool CreateRoom(const RoomOptions& options);
  void JoinRoom(const std::string& roomId, const std::string& password);
  void JoinRandomRoom(const RoomOptions& options);
  void LeaveRoom(const std::string& roomId, bool kicked);
  void KickPlayer(const std::string& roomId, const std::string& friendCode);

  const RoomOptions* GetRoomOptions(const std::string& roomId) const;  // may be none
  // None when nobody counts them.
  const std::vector<std::string>* GetRoomPlayerList(const std::string& roomId) const;
  bool IsInRoom(const std::string& roomId) const { return rooms.contains(roomId); }
  int GetPlayerRoomCount(const std::string& roomId) const;  // -1 when nobody counts them

  // Messages can be held back for a while; they come in order when that ends.
  void SetShouldCacheMessages(bool shouldCache) { cacheMessages = shouldCache; }
  void DispatchNewMessage(BackgroundMessageInTypes type, const Message& message) {
    OnNewMessageReceived(type, message);
  }

  void OnCreate() override;
  void OnFirstFrame() override;
  void OnFrame() override;
  void OnAppPaused(bool paused) override;
  void OnAppQuit() override { Disconnect(false); }

 private:
  using UserList = std::optional<std::vector<std::string>>;  // none: nobody counts them
  struct CachedMessage {
    BackgroundMessageInTypes type;
    Message payload;
  };

  Message Request(const char* type, const std::string& roomId, Json data) const;
  // Of the room it tells of, if others are counted there.
  std::vector<std::string>* Companions(const Message& message);

  void Connected();
  void Disconnected(std::string reason);
  void MessageReceived(BackgroundMessageInTypes type, const Json& payload);
  void CallbackReceived(BackgroundMessageInTypes type, const Json& payload);
  void RoomJoined(const Message& message);
  void RoomCreated(const Message& message);
  void LoggedIn();
  Routine ConnectSoon();
  Routine ExpireRoomsSoon();
  void ExpireRooms();

  Ref<SocketIOMessagingInterface> socketioInterface;
  Ref<UDPMessagingInterface> udpInterface;
  bool cacheMessages = false;
  std::deque<CachedMessage> cachedMessages;  // all that wait, the oldest first
  std::map<std::string, UserList> rooms;
  std::map<std::string, RoomOptions> roomOptions;
  std::string connectedAs;
  bool hasConnection = false;
  double disconnectedTime = 0;
};
