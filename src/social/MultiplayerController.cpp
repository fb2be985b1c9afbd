// Rooms: how the player comes into one and out of it again.
#include "social/MultiplayerController.h"

#include "boss/BossController.h"
#include "core/GameController.h"
#include "core/GameModel.h"
#include "core/VNTool.h"
#include "platform/controls/TypedText.h"
#include "server/AccountModel.h"
#include "social/NetworkPlayer.h"
#include "social/Party.h"
#include "stages/framework/BossBattleController.h"
#include "stages/framework/StageController.h"
#include "stages/framework/StageScript.h"
#include "stages/map/MapController.h"
#include "ui/framework/Labels.h"
#include "ui/framework/NotificationModel.h"
#include "ui/framework/PanelModel.h"
#include "weapons/framework/WeaponModel.h"

REGISTER_COMPONENT(MultiplayerController);

namespace {
constexpr int STAGES_PER_WORLD = 30;  // a mirrored stage shares its rooms with the stage itself
constexpr float LONGEST_ANSWER = 15;

GameController& Game() {
  return *GameController::instance();
}

void LogInTestMode(const std::string& text, const Message& message) {
  if (GameModel::isTestMode) Log::Debug("{}: {}", text, message.ToString());
}
}  // namespace

// Both are defined here and not in the header, where NetworkPlayer is only declared: the
// unique_ptrs in networkPlayers need the complete type to destroy it.
MultiplayerController::MultiplayerController() = default;
MultiplayerController::~MultiplayerController() = default;

void MultiplayerController::OnCreate() {
  Singleton::OnCreate();
  const auto hub = BackgroundMessageController::instance();
  hub->OnConnected.Subscribe(this, &MultiplayerController::OnConnected);
  hub->OnDisconnected.Subscribe(this, &MultiplayerController::OnDisconnected);
  hub->OnRoomExpired.Subscribe(this, &MultiplayerController::OnRoomExpired);
  const auto game = GameController::instance();
  game->GameStateUpdatedDelegate.Subscribe(this, &MultiplayerController::GameStateUpdated);
  game->WeaponChangedDelegate.Subscribe(this, &MultiplayerController::SelectWeapon);
  game->WeaponLevelChangedDelegate.Subscribe(this, &MultiplayerController::WeaponLevelChanged);
  game->ChangeCustomizationDelegate.Subscribe(this, &MultiplayerController::BossCustomizationChanged);
  game->BossSpawnedDelegate.Subscribe(this, &MultiplayerController::BossSpawned);
  StageController::instance()->stageTouchedDelegate.Subscribe(this, &MultiplayerController::TouchAction);
  // The opening of a boss battle takes the player out of a random room, or stops the search for
  // one. A room of friends stays, as SetRandomMatching shows.
  BossBattleController::instance()->BossBattleOpeningDelegate.Subscribe(this,
                                                                        [this] { SetRandomMatching(false); });
  BossController::instance()->bossDeathDelegate.Subscribe(this, &MultiplayerController::BossDied);
  WeaponModel::instance()->weaponCustomizationChangedDelegate.Subscribe(
      this, &MultiplayerController::WeaponCustomizationChanged);
}

// Handlers of the same type run in the order in which they are accepted here. OnSignOfLife comes
// first, so the wait for a lost player is over before his message is handled, and a conversion
// error in a later handler can't prevent that.
void MultiplayerController::ListHandlers() {
  AcceptCallback({In::createRoom, In::joinRoom}, {MessageTypes::CreateRoom, MessageTypes::JoinRoom},
                 &MultiplayerController::ReceivedRoomCallback);
  AcceptCallback({In::leaveRoom}, {MessageTypes::LeaveRoom},
                 &MultiplayerController::ReceivedLeaveRoomCallback);

  const auto accept = [this](const std::vector<std::string>& types, Handler handler) {
    AcceptMessage({In::message}, types, handler);
  };
  // All that he sends himself, but for moves, which may arrive after he has gone.
  accept({MessageTypes::JoinRoom, MessageTypes::InitPlayer, MessageTypes::EquipWeapon,
          MessageTypes::UpgradeWeapon, MessageTypes::CustomizeWeapon, MessageTypes::TouchBegan,
          MessageTypes::TouchEnded, MessageTypes::BossDeath, MessageTypes::BossRevive,
          MessageTypes::CustomizeBoss, MessageTypes::RoomMessage},
         &MultiplayerController::OnSignOfLife);
  accept({MessageTypes::JoinRoom}, &MultiplayerController::OnUserJoined);
  accept({MessageTypes::LeaveRoom}, &MultiplayerController::OnUserLeaveRoom);
  accept({MessageTypes::DisconnectedFromRoom}, &MultiplayerController::OnDisconnectedFromRoom);
  accept({MessageTypes::InitPlayer}, &MultiplayerController::OnInitPlayer);
  accept({MessageTypes::EquipWeapon}, &MultiplayerController::OnWeaponSelect);
  accept({MessageTypes::UpgradeWeapon}, &MultiplayerController::OnWeaponUpgrade);
  accept({MessageTypes::CustomizeWeapon}, &MultiplayerController::OnWeaponCustomizationChanged);
  accept({MessageTypes::TouchBegan, MessageTypes::TouchMoved, MessageTypes::TouchEnded},
         &MultiplayerController::TouchCallback);
  accept({MessageTypes::BossDeath}, &MultiplayerController::OnBossDeath);
  accept({MessageTypes::BossRevive}, &MultiplayerController::OnBossRespawn);
  accept({MessageTypes::CustomizeBoss}, &MultiplayerController::OnBossCustomizationChanged);
}

// The count includes the player himself, so with MAX_PLAYERS at 3 the room is full as soon as two
// others are known.
bool MultiplayerController::isRoomFull() const {
  return Game().playerCount >= MAX_PLAYERS;
}

// The new state is stored before the delegate is called, so listeners already read it from the
// game. Setting the same state again tells nobody.
void MultiplayerController::UpdateRoomState(RoomState newRoomState) {
  if (std::exchange(Game().roomState, newRoomState) != newRoomState)
    GameController::instance()->RoomStateUpdatedDelegate(newRoomState);
}

// LeaveRoom ends in SinglePlayer, so None has to be set after it. None marks that no game is
// running: only from there does the return to InGame start a search, and a repeated InGame leaves
// a present room alone.
void MultiplayerController::GameStateUpdated(GameState newGameState) {
  if (newGameState != GameState::InGame) {
    LeaveRoom(nullptr);
    UpdateRoomState(RoomState::None);
  } else if (Game().roomState == RoomState::None) {
    LookForStrangers();
  }
}

// Joining.

void MultiplayerController::JoinRandomRoom(JoinAction callback) {
  // When there is a room to leave, this call ends here and the whole method runs again after
  // leaving. The callback is copied into the repeated call and also handed over by itself, for the
  // case that the player stays.
  if (LeavesFirst([this, callback] { JoinRandomRoom(callback); }, callback)) return;
  const auto stage = StageController::instance()->currentStage;
  RoomOptions options;
  options.MaxUsers = MAX_PLAYERS;
  options.TrackUsers = true;
  options.UseHost = false;
  options.NotifyFriends = false;
  // The remainder makes the room type: a stage numbered 34 gives "4", the same as stage 4. Without
  // a stage the number of StageID::None is used.
  options.Type = std::to_string(ToInt(stage ? stage->stageID : StageID::None) % STAGES_PER_WORLD);
  // The state is set before the request goes out, because ReceivedRoomCallback gives a room back
  // at once if it finds the player in None or SinglePlayer.
  ExpectRoom(RoomState::JoiningRandom, std::move(callback));
  BackgroundMessageController::instance()->JoinRandomRoom(options);
}

void MultiplayerController::JoinFriendlyRoom(const std::string& roomID, JoinAction callback) {
  if (LeavesFirst([this, roomID, callback] { JoinFriendlyRoom(roomID, callback); }, callback)) return;
  ExpectRoom(RoomState::JoiningFriendly, std::move(callback));
  const auto hub = BackgroundMessageController::instance();
  // This comes after ExpectRoom on purpose: GiveUpJoining acts only in JoiningFriendly, and it
  // takes the callback that ExpectRoom has stored to answer it with false.
  if (!hub->IsConnected()) return GiveUpJoining();
  if (!roomID.empty()) {
    hub->JoinRoom(roomID, "");
    return;
  }
  RoomOptions options;
  options.MaxUsers = MAX_PLAYERS;
  options.TrackUsers = true;
  options.Expiration = std::numeric_limits<int>::max();
  hub->CreateRoom(options);
}

// A player in a room leaves it before he joins the next; if there are others, only if he means it.
bool MultiplayerController::LeavesFirst(std::function<void()> join, JoinAction callback) {
  if (!isInRoom()) return false;
  // Alone, nobody is left behind, so there is no question. The join is kept as the leave callback
  // and runs when the server has answered the leaving.
  if (Game().playerCount <= 1) {
    LeaveRoom(std::move(join));
    return true;
  }
  const auto stay = [callback] {
    if (callback) callback(false);
  };
  // If the player stays, his room is untouched and the caller just hears false. True is returned
  // either way, since the caller must not go on joining now.
  PanelModel::instance()->CreateConfirmationPanel({this, [this, join] { LeaveRoom(join); }}, {this, stay},
                                                  "LEAVE_ROOM_QUESTION");
  return true;
}

// An empty callback does not replace one that still waits, so a search that is repeated after a
// reconnection still answers whoever asked first. The old deadline is cancelled, or it would cut
// the new request short; each request gets its full 15 seconds.
void MultiplayerController::ExpectRoom(RoomState joining, JoinAction callback) {
  if (callback) onJoinRoom = std::move(callback);
  UpdateRoomState(joining);
  CancelCalls("GiveUpJoining");
  CallLater(CALL(GiveUpJoining), LONGEST_ANSWER);
}

// The answer is lost, and the player must be able to ask again. A random room is asked for again by itself.
void MultiplayerController::GiveUpJoining() {
  if (Game().roomState != RoomState::JoiningFriendly) return;
  // The callback is taken out first because LeaveRoom clears it. It is told last, when the state
  // is SinglePlayer again and it may start another attempt.
  const JoinAction tell = std::exchange(onJoinRoom, nullptr);
  LeaveRoom(nullptr);
  if (tell) tell(false);
}

void MultiplayerController::ReceivedRoomCallback(In type, const Message& message) {
  CancelCalls("GiveUpJoining");
  const JoinAction tell = std::exchange(onJoinRoom, nullptr);
  // An answer to createRoom counts as success by itself. One to joinRoom needs "joined" in its
  // data, and without it counts as a refusal.
  const bool hasEntered =
      type == In::createRoom || VNTool::GetValueOrDefault("joined", message.GetData(), false);
  // The room to leave is the one named in the answer, for currentRoomId was never set to it.
  if (hasEntered && (Game().roomState == RoomState::None || Game().roomState == RoomState::SinglePlayer)) {
    // The player has changed his mind since he asked.
    BackgroundMessageController::instance()->LeaveRoom(message.Room, false);
    return;
  }
  if (hasEntered) {
    LogInTestMode(type == In::createRoom ? "Room created" : "Room joined", message);
    EnterRoom(message);
  } else {
    LogInTestMode("Error join room", message);
    LeaveRoom(nullptr);
  }
  // The order matters: EnterRoom has made isInRoom true, without which SendToRoom would drop the
  // record. The caller hears of the room before the others hear of the player; if he leaves it
  // again in his callback, nothing is sent.
  if (tell) tell(hasEntered);
  if (hasEntered) SendInitInfo("");
}

void MultiplayerController::EnterRoom(const Message& message) {
  // Missing options are replaced by default ones, because isInRoom only asks whether there are
  // options at all. Leaving them empty would make the player count as outside.
  const RoomOptions* options = BackgroundMessageController::instance()->GetRoomOptions(message.Room);
  currentRoomId = message.Room;
  currentRoomOptions = options ? *options : RoomOptions();
  // After a lost connection some may have gone.
  const Json& users = Member(message.GetData(), "users");
  if (users.is_array()) {
    // The names are gathered first, since PlayerHasLeft erases from the map that is being walked.
    // If A and B are known and the answer lists only A, both waits are stopped and B is removed at
    // once. Without a list nobody is removed and the waits go on.
    std::set<std::string> present, gone;
    for (const Json& user : users) present.insert(TextOf(Member(user, "login_name")));
    for (const auto& [loginName, player] : networkPlayers) {
      StopRoutine("Wait for " + loginName);
      if (!present.contains(loginName)) gone.insert(loginName);
    }
    for (const std::string& loginName : gone) PlayerHasLeft(loginName);
  }
  LineUpBosses();
  // Only a joining state moves on. An answer that comes while the state is already InRandom or
  // InFriendly renews the room's data and leaves the state as it is.
  if (Game().roomState == RoomState::JoiningRandom) UpdateRoomState(RoomState::InRandom);
  if (Game().roomState == RoomState::JoiningFriendly) UpdateRoomState(RoomState::InFriendly);
}

// Leaving.

void MultiplayerController::LeaveRoom(std::function<void()> callback) {
  // The hub is told while currentRoomId still holds the room. The loop below passes a copy of each
  // name, because RemoveNetworkPlayer erases the entry and uses the name once more afterwards.
  BackgroundMessageController::instance()->LeaveRoom(currentRoomId, false);
  while (!networkPlayers.empty()) RemoveNetworkPlayer(std::string(networkPlayers.begin()->first));
  lastSendTime.clear();
  allTouchIDs.clear();
  // This has to come before the options are reset, as isInRoom depends on them.
  if (isInRoom()) BossController::instance()->LineUp({});
  currentRoomId.clear();
  currentRoomOptions.reset();
  // A join that still waits is forgotten without an answer; whoever needs one takes the callback
  // out beforehand, as GiveUpJoining does. The new leave callback replaces an older one, so
  // LeaveRoom(nullptr) also cancels a join that was to follow.
  onJoinRoom = nullptr;
  onLeaveRoom = std::move(callback);
  UpdateRoomState(RoomState::SinglePlayer);
}

void MultiplayerController::ReceivedLeaveRoomCallback(In, const Message&) {
  // The callback is taken out before it runs, because it may join and so come to set a new one,
  // which must not be lost.
  if (const auto tell = std::exchange(onLeaveRoom, nullptr)) tell();
}

// In None, JoiningFriendly and InFriendly only the wish is stored. From None it takes effect when
// the game starts; a room of friends is never left for it.
void MultiplayerController::SetRandomMatching(bool isEnabled) {
  if (std::exchange(randomMatchingEnabled, isEnabled) == isEnabled) return;
  if (Game().roomState != RoomState::SinglePlayer && Game().roomState != RoomState::JoiningRandom &&
      Game().roomState != RoomState::InRandom)
    return;
  isEnabled ? LookForStrangers() : LeaveRoom(nullptr);
}

// Without a connection no request is sent. The state JoiningRandom stands for the wish, and
// OnConnected asks when it finds it.
void MultiplayerController::LookForStrangers() {
  if (!randomMatchingEnabled) {
    UpdateRoomState(RoomState::SinglePlayer);
  } else if (BackgroundMessageController::instance()->IsConnected()) {
    JoinRandomRoom(nullptr);
  } else {
    UpdateRoomState(RoomState::JoiningRandom);  // as soon as there is a connection
  }
}

// The connection.

void MultiplayerController::OnConnected() {
  if (Game().roomState == RoomState::JoiningRandom) JoinRandomRoom(nullptr);
}

// The end of a touch may never arrive now, so the fingers of the others are lifted here, but the
// players themselves stay until the room is entered again or expires. A friendly join fails at
// once; a random one waits for OnConnected.
void MultiplayerController::OnDisconnected() {
  for (const auto& [loginName, player] : networkPlayers) player->ClearTouches();
  GiveUpJoining();
}

void MultiplayerController::OnRoomExpired() {
  constexpr const char* MESSAGE = "ROOM_LOST";
  // The state is read first, since LeaveRoom sets it to SinglePlayer and the two cases could no
  // longer be told apart.
  const RoomState before = Game().roomState;
  LeaveRoom(nullptr);
  if (before == RoomState::InRandom) {
    // The same action is given for both ways of closing the panel, so either leads to a new
    // search.
    const Callback<> rejoin{this, [this] { JoinRandomRoom(nullptr); }};
    PanelModel::instance()->CreateAlertPanel(rejoin, rejoin, MESSAGE);
  } else if (before == RoomState::InFriendly) {
    MapController::instance()->LoadLastMap(false);
    PanelModel::instance()->CreateAlertPanel(MESSAGE, AlertPanelSize::Normal);
  }
}

// The others.

bool MultiplayerController::IsMessageFromSelf(const Message& message) const {
  return message.From == AccountModel::instance()->loginName;
}

// This doesn't ask whether the sender is on the list of players, so a farewell also counts from
// one whom the hub has already struck off.
bool MultiplayerController::ConcernsThisRoom(const Message& message) const {
  return isInRoom() && message.Room == currentRoomId && !message.From.empty() && !IsMessageFromSelf(message);
}

// What a stranger sends from outside changes nothing on this stage.
bool MultiplayerController::IsFromRoom(const Message& message) const {
  return ConcernsThisRoom(message) && IsHere(message.From);
}

// Who has lost his connection keeps his place while he is awaited.
bool MultiplayerController::IsHere(const std::string& loginName) const {
  // As long as the hub has no list for the room, everybody counts as present. With a list, a name
  // must be on it or belong to a player already known here.
  const auto* players = BackgroundMessageController::instance()->GetRoomPlayerList(currentRoomId);
  return !players || std::ranges::find(*players, loginName) != players->end() ||
         NetworkPlayerExist(loginName);
}

// The newcomer gets a place and this player's record, sent to him alone. His NetworkPlayer is made
// only when his own record arrives in OnInitPlayer.
void MultiplayerController::OnUserJoined(In, const Message& message) {
  if (!IsFromRoom(message)) return;
  LineUpBosses();
  SendInitInfo(message.From);
}

void MultiplayerController::OnUserLeaveRoom(In, const Message& message) {
  if (ConcernsThisRoom(message)) PlayerHasLeft(message.From);
}

void MultiplayerController::OnDisconnectedFromRoom(In, const Message& message) {
  const auto player = networkPlayers.find(message.From);
  if (player == networkPlayers.end()) return;
  player->second->ClearTouches();
  // The routine is named after the player, so a second notice restarts the wait and adds no other.
  // OnSignOfLife and EnterRoom stop it by the same name, which must match in all these places.
  RestartRoutine("Wait for " + message.From, WaitForReturn(message.From));
}

// As long as his own game keeps the room, if he hasn't closed it.
Routine MultiplayerController::WaitForReturn(std::string loginName) {
  // The name is taken by value because the routine outlives the message it came from.
  co_await Seconds(BackgroundMessageController::ROOM_EXPIRATION_TIME);
  PlayerHasLeft(loginName);
}

// The server may tell of his lost connection when he has long come back by another one.
void MultiplayerController::OnSignOfLife(In, const Message& message) {
  if (IsFromRoom(message)) StopRoutine("Wait for " + message.From);
}

// Leaving may be reported more than once, by a message, by the end of the wait or by the list in
// EnterRoom; the check lets only the first cause a notification. The player is removed before the
// line-up, which would otherwise keep a place for him.
void MultiplayerController::PlayerHasLeft(const std::string& loginName) {
  if (!NetworkPlayerExist(loginName)) return;
  RemoveNetworkPlayer(loginName);
  LineUpBosses();
  NotificationModel::instance()->CreateNotification(
      VNTool::Format(Localized("ROOM_LEFT"), AsTyped(loginName)));
}

void MultiplayerController::LineUpBosses() {
  // The hub's order comes first and the awaited are put at the end: a list of A and C with B and C
  // known here gives A, C, B. Without a list the bosses stay where they are.
  const auto* players = BackgroundMessageController::instance()->GetRoomPlayerList(currentRoomId);
  if (!players) return;
  std::vector<std::string> order = *players;
  for (const auto& [loginName, player] : networkPlayers) {
    // Who has lost his connection is awaited, and so is his boss's place.
    if (std::ranges::find(order, loginName) == order.end()) order.push_back(loginName);
  }
  BossController::instance()->LineUp(order);
}

// Asking for an unknown name makes a player and raises the count, so use NetworkPlayerExist to
// find out whether he is there. With two others the count becomes 3.
NetworkPlayer& MultiplayerController::GetNetworkPlayer(const std::string& loginName) {
  auto& player = networkPlayers[loginName];
  if (!player) player = std::make_unique<NetworkPlayer>(loginName, object);
  Game().playerCount = static_cast<int>(networkPlayers.size()) + 1;
  return *player;
}

// The name is needed again after the erase, so it must not be a reference to the key in the map.
// The boss is removed even when no NetworkPlayer goes by this name.
void MultiplayerController::RemoveNetworkPlayer(const std::string& loginName) {
  BossController::instance()->RemoveBoss(loginName);
  const auto player = networkPlayers.find(loginName);
  if (player == networkPlayers.end()) return;
  player->second->Destroy();
  networkPlayers.erase(player);
  Game().playerCount = static_cast<int>(networkPlayers.size()) + 1;
  Party::instance()->RemoveFriendFromParty(loginName);
}
