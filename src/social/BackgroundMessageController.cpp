/*
 * Keeps the connection for live messages between players: a socket for login, requests and their
 * answers, and UDP for messages that may get lost, connected once the socket's login is confirmed.
 * What the server reports updates the known rooms and their players at once, while the messages
 * themselves wait in a queue that OnFrame hands on in small portions. The rooms outlive a lost
 * connection for a while, so that LoggedIn can join them again; after that ExpireRooms forgets
 * them.
 */
#include "social/BackgroundMessageController.h"

#include "core/GameModel.h"
#include "core/ServerVarsModel.h"
#include "core/VNConst.h"
#include "core/VNTool.h"
#include "platform/files/Settings.h"

REGISTER_COMPONENT(BackgroundMessageController);

namespace {
using In = BackgroundMessageInTypes;
using Out = BackgroundMessageOutTypes;

// Honest players send far less; a flood must leave the game time to go on.
constexpr int HANDLED_IN_A_FRAME = 5;
// This is counted for each sender, so one who floods pushes out only his own messages.
constexpr int MOST_WAITING_OF_ONE = 100;
// The length is that of the payload written as compact JSON.
constexpr size_t LONGEST_MESSAGE = 10'000;

void LogInTestMode(const std::string& text) {
  if (GameModel::isTestMode) Log::Write(LogKind::Debug, text);
}
}  // namespace

void BackgroundMessageController::OnCreate() {
  Singleton::OnCreate();
  socketioInterface = MessagingInterfaceFactory<SocketIOMessagingInterface>::Create(object);
  socketioInterface->OnConnectedHandler = {this, &BackgroundMessageController::Connected};
  socketioInterface->OnDisconnectedHandler = {this, &BackgroundMessageController::Disconnected};
  socketioInterface->OnMessageReceivedHandler = {this, &BackgroundMessageController::MessageReceived};
  socketioInterface->OnCallbackHandler = {this, &BackgroundMessageController::CallbackReceived};
  // UDP reports only messages here. Whether the game counts as connected, and when its rooms
  // expire, depends on the socket alone.
  udpInterface = MessagingInterfaceFactory<UDPMessagingInterface>::Create(object);
  udpInterface->OnMessageReceivedHandler = {this, &BackgroundMessageController::MessageReceived};
}

void BackgroundMessageController::OnFirstFrame() {
  if (enableBackgroundUpdates) StartRoutine("ConnectSoon", ConnectSoon());
}

void BackgroundMessageController::OnAppPaused(bool paused) {
  // A start still waiting from before is stopped first; otherwise it could connect while the game
  // is in the background.
  StopRoutine("ConnectSoon");
  if (paused) {
    // The rooms are kept, so that they can be joined again on return.
    Disconnect(false);
  } else if (enableBackgroundUpdates) {
    StartRoutine("ConnectSoon", ConnectSoon());
  }
}

Routine BackgroundMessageController::ConnectSoon() {
  co_await Seconds(1);
  Connect();
}

void BackgroundMessageController::Connect() {
  if (!ServerVarsModel::multiplayerEnabled) {
    Log::Debug("Skipping connection initialization for background messages because multiplayer is disabled");
  } else if (!loginCredentials.empty() && !(IsConnected() && connectedAs == loginCredentials)) {
    connectedAs = loginCredentials;
    socketioInterface->Connect(Configuration::Text("realTimeServer"), 0);
  }
}

void BackgroundMessageController::Disconnect(bool clearRooms) {
  socketioInterface->Disconnect();
  udpInterface->Disconnect();
  if (!clearRooms) return;
  rooms.clear();
  roomOptions.clear();
}

void BackgroundMessageController::EmitUnrelievableMessage(Out type, const Message& message) {
  // UDP doesn't repeat what gets lost, so a request such as joining a room has to go through the
  // socket. Other types are refused here, not sent another way.
  if (type != Out::sendMessage && type != Out::sendRoomMessage) {
    Log::Error("Message type {} not supported for UDP", ToName(type));
    return;
  }
  udpInterface->EmitMessage(type, message.GetPayload());
}

// Requests.

Message BackgroundMessageController::Request(const char* type, const std::string& roomId, Json data) const {
  Message message;
  message.From = loginCredentials;
  message.Type = type;
  message.Room = roomId;
  message.Data = std::move(data);
  return message;
}

bool BackgroundMessageController::CreateRoom(const RoomOptions& options) {
  EmitMessage(Out::createRoom, Request(MessageTypes::CreateRoom, "", options.GetOptionsDictionary()));
  // This doesn't tell whether the server agreed. The room is known here only when RoomCreated
  // handles the answer.
  return true;
}

void BackgroundMessageController::JoinRoom(const std::string& roomId, const std::string& password) {
  if (IsInRoom(roomId)) return;
  Json data = Json::object();
  if (!password.empty()) data["password"] = password;
  EmitMessage(Out::joinRoom, Request(MessageTypes::JoinRoom, roomId, std::move(data)));
}

void BackgroundMessageController::JoinRandomRoom(const RoomOptions& options) {
  // It shares its message type with JoinRoom, but the room is left empty and the options take its
  // place.
  EmitMessage(Out::joinRandomRoom, Request(MessageTypes::JoinRoom, "", options.GetOptionsDictionary()));
}

void BackgroundMessageController::LeaveRoom(const std::string& roomId, bool kicked) {
  if (!IsInRoom(roomId)) return;
  // The room stays in the lists until the server confirms, when CallbackReceived removes it. The
  // flag is sent as 0 or 1.
  EmitMessage(Out::leaveRoom,
              Request(MessageTypes::LeaveRoom, roomId, {{"room", roomId}, {"kicked", int{kicked}}}));
}

void BackgroundMessageController::KickPlayer(const std::string& roomId, const std::string& friendCode) {
  const auto* players = GetRoomPlayerList(roomId);
  // A room that doesn't track its users has no list, so nobody can be kicked from it here.
  if (!players || std::ranges::find(*players, friendCode) == players->end()) return;
  Message message = Request(MessageTypes::Kicked, roomId, {{"user", friendCode}});
  message.To = friendCode;
  EmitMessage(Out::kickUser, message);
}

// What is known of the rooms.

const RoomOptions* BackgroundMessageController::GetRoomOptions(const std::string& roomId) const {
  const auto found = roomOptions.find(roomId);
  return found == roomOptions.end() ? nullptr : &found->second;
}

const std::vector<std::string>* BackgroundMessageController::GetRoomPlayerList(
    const std::string& roomId) const {
  const auto found = rooms.find(roomId);
  // Null means either that the room is unknown or that its users are not tracked. The pointer
  // leads into the map and must not be kept beyond a change of the rooms.
  return found == rooms.end() || !found->second ? nullptr : &*found->second;
}

int BackgroundMessageController::GetPlayerRoomCount(const std::string& roomId) const {
  const auto* players = GetRoomPlayerList(roomId);
  // The -1 stands for "not known", while 0 is a tracked room with nobody in the list.
  return players ? static_cast<int>(players->size()) : -1;
}

// The connection.

void BackgroundMessageController::Connected() {
  LogInTestMode("Connected to chat");
  LogInTestMode("Calling login");
  hasConnection = true;
  socketioInterface->Login(loginCredentials);
  // The connection came back in time, so the rooms must not expire; LoggedIn joins them again.
  StopRoutine("ExpireRoomsSoon");
}

void BackgroundMessageController::Disconnected(std::string) {
  LogInTestMode("Disconnected from chat");
  // Attempts to come back that fail don't give the rooms more time.
  if (std::exchange(hasConnection, false)) {
    disconnectedTime = Clock::RealTime();
    RestartRoutine("ExpireRoomsSoon", ExpireRoomsSoon());
  }
  OnDisconnected();
}

Routine BackgroundMessageController::ExpireRoomsSoon() {
  co_await Until([this] { return Clock::RealTime() >= disconnectedTime + ROOM_EXPIRATION_TIME; });
  ExpireRooms();
}

void BackgroundMessageController::ExpireRooms() {
  LogInTestMode("Room expired");
  rooms.clear();
  // Without the options a later login has no rooms left to join again.
  roomOptions.clear();
  OnRoomExpired();
}

// What arrives.

void BackgroundMessageController::CallbackReceived(In type, const Json& payload) {
  const Message message(payload);
  switch (type) {
    case In::joinRoom:
      RoomJoined(message);
      break;
    case In::createRoom:
      RoomCreated(message);
      break;
    case In::login:
      LoggedIn();
      break;
    case In::leaveRoom:
      rooms.erase(message.Room);
      roomOptions.erase(message.Room);
      break;
    default:
      break;
  }
  OnCallbackReceived(type, message);
}

void BackgroundMessageController::RoomJoined(const Message& message) {
  const Json& data = message.GetData();
  // A refused join leaves the rooms as they were.
  if (!VNTool::GetBoolFromDict("joined", data)) return;
  const RoomOptions options(Member(data, "options"));
  UserList players;
  if (options.TrackUsers) {
    // An empty list has to exist before names are added, for without one the room would count as
    // untracked. Users without a login name are left out.
    players.emplace();
    for (const Json& user : Member(data, "users")) {
      const std::string loginName = TextOf(Member(user, "login_name"));
      if (!loginName.empty()) players->push_back(loginName);
    }
  }
  rooms[message.Room] = std::move(players);
  roomOptions.insert_or_assign(message.Room, options);
}

void BackgroundMessageController::RoomCreated(const Message& message) {
  const RoomOptions options(message.GetData());
  LogInTestMode(
      fmt::format("Room {} created successfully! Tracking users? {}", message.Room, options.TrackUsers));
  // The list of a tracked room begins with the sender named in the answer; an untracked room is
  // stored without a list, yet still counts as known.
  rooms[message.Room] = options.TrackUsers ? UserList({message.From}) : std::nullopt;
  roomOptions.insert_or_assign(message.Room, options);
}

void BackgroundMessageController::LoggedIn() {
  // The rooms are emptied first, because JoinRoom passes over those the player is already in.
  // Taking the options out as well means that a room returns only when RoomJoined gets the
  // server's consent.
  rooms.clear();
  for (const auto& [roomId, options] : std::exchange(roomOptions, {})) JoinRoom(roomId, options.Password);
  udpInterface->Connect(Configuration::Text("relayHost"), VNConst::UDP_SERVER_PORT);
  udpInterface->Login(loginCredentials);
  OnConnected();
}

// Gives the list to change when somebody else comes or goes. It is null for the player's own
// messages, since his joining and leaving are handled by the callbacks.
std::vector<std::string>* BackgroundMessageController::Companions(const Message& message) {
  const auto found = rooms.find(message.Room);
  return found == rooms.end() || !found->second || message.From == loginCredentials ? nullptr
                                                                                    : &*found->second;
}

void BackgroundMessageController::MessageReceived(In type, const Json& payload) {
  if (CompactText(payload).size() > LONGEST_MESSAGE)
    return Log::Warning("Dropped a message that is too long");
  const Message message(payload);
  if (message.Type == MessageTypes::JoinRoom) {
    if (auto* players = Companions(message)) {
      // A join that is reported twice adds the name once.
      if (std::ranges::find(*players, message.From) == players->end()) players->push_back(message.From);
    }
  } else if (message.Type == MessageTypes::LeaveRoom || message.Type == MessageTypes::Kicked ||
             message.Type == MessageTypes::DisconnectedFromRoom) {
    if (auto* players = Companions(message)) std::erase(*players, message.From);
  } else if (message.Type == MessageTypes::ChangeHost) {
    const auto options = roomOptions.find(message.Room);
    // The message makes this player the host in the local options, whoever sent it.
    if (options != roomOptions.end()) options->second.Host = loginCredentials;
  }
  // Of too many the oldest go: what he did last is how things stand.
  const auto isHis = [&](const CachedMessage& waiting) { return waiting.payload.From == message.From; };
  // With 100 of his waiting, his first goes and the new one joins the end, so 100 remain. The
  // dropped one has already changed the lists above; only its dispatch is lost.
  if (std::ranges::count_if(cachedMessages, isHis) >= MOST_WAITING_OF_ONE)
    cachedMessages.erase(std::ranges::find_if(cachedMessages, isHis));
  cachedMessages.push_back({type, message});
}

void BackgroundMessageController::OnFrame() {
  // Twelve waiting messages take three frames: 5, 5 and 2. The switch is read before each one, so
  // a handler that turns caching on holds back the rest at once.
  for (int i = 0; i < HANDLED_IN_A_FRAME && !cacheMessages && !cachedMessages.empty(); ++i) {
    // The message leaves the queue before it is dispatched, so a handler may change the queue
    // without touching the one in hand.
    const CachedMessage next = std::move(cachedMessages.front());
    cachedMessages.pop_front();
    DispatchNewMessage(next.type, next.payload);
  }
}
