/*
 * Carries messages over a Socket.IO connection and hands what arrives to the handlers of
 * IMessagingInterface. Connect makes the client and its listeners, Connected then allows sending,
 * and Login is complete once its answer has come back through ReceivedCallback. The flags
 * connected and loggedIn follow these events, and a loss clears both.
 */
#include "social/SocketIOMessagingInterface.h"

#include "core/GameModel.h"

REGISTER_COMPONENT(SocketIOMessagingInterface);

namespace {
void LogInTestMode(const std::string& text) {
  if (GameModel::isTestMode) Log::Debug("[SocketIO] {}", text);
}

// Other clients' events, and those that the game has no use for, have no name here.
std::optional<BackgroundMessageInTypes> InType(const Json& name) {
  const auto type = TryFromName<BackgroundMessageInTypes>(TextOf(name));
  // An unknown name and a literal "none" both end as no value, so callers have one case to test.
  return type == BackgroundMessageInTypes::none ? std::nullopt : type;
}
}  // namespace

void SocketIOMessagingInterface::Connect(const std::string& hostname, int) {
  // Drops an earlier client, so that two never report to the same handlers.
  Disconnect();
  socketManager = object->Add<SocketIOClient>();
  socketManager->mostSecondsToConnect = CONNECTION_TIMEOUT;
  socketManager->On("connect", {this, &SocketIOMessagingInterface::Connected});
  for (const char* loss : {"connect_timeout", "connect_error", "disconnect"})
    socketManager->On(loss, {this, [this](const Json&) { Disconnected("The socket disconnected"); }});
  socketManager->On("reconnect_failed",
                    {this, [this](const Json&) { Disconnected("Reconnection attempts failed"); }});
  socketManager->On("message", {this, &SocketIOMessagingInterface::ReceivedMessage});
  socketManager->On("error", {this, [](const Json& arguments) {
                                LogInTestMode("Socket error: " + TextOf(arguments.at(0)));
                              }});
  // Opens after the listeners are set, so that no early event is missed.
  socketManager->Open(hostname);
  LogInTestMode("Connecting to " + hostname);
}

void SocketIOMessagingInterface::Disconnect() {
  if (!socketManager) return;
  socketManager->Close();
  World::Remove(socketManager);
  socketManager = nullptr;
}

void SocketIOMessagingInterface::Login(const std::string& loginName) {
  Message message;
  message.From = loginName;
  EmitMessage(BackgroundMessageOutTypes::login, message.GetPayload());
}

void SocketIOMessagingInterface::EmitMessage(BackgroundMessageOutTypes type, const Json& payload) {
  // What is sent without a connection is dropped, not kept for later.
  if (!connected || !socketManager || !socketManager->IsOpen()) return;
  // Chat messages go out without a callback; other types are requests whose answers come to
  // ReceivedCallback.
  if (type == BackgroundMessageOutTypes::sendMessage) {
    socketManager->Emit(ToName(type), payload);
  } else {
    socketManager->Emit(ToName(type), payload, {this, &SocketIOMessagingInterface::ReceivedCallback});
  }
}

void SocketIOMessagingInterface::Connected(const Json&) {
  LogInTestMode("Connected");
  // Set before the handler runs, because EmitMessage would refuse a login sent from there.
  connected = true;
  OnConnectedHandler();
}

void SocketIOMessagingInterface::Disconnected(const std::string& reason) {
  LogInTestMode("Disconnected");
  loggedIn = connected = false;
  OnDisconnectedHandler(reason);
}

void SocketIOMessagingInterface::ReceivedMessage(const Json& arguments) {
  if (!arguments.empty() && arguments[0].is_object())
    OnMessageReceivedHandler(BackgroundMessageInTypes::message, arguments[0]);
}

void SocketIOMessagingInterface::ReceivedCallback(const Json& arguments) {
  const auto type = arguments.empty() ? std::nullopt : InType(arguments[0]);
  if (!type) return;
  if (type == BackgroundMessageInTypes::login) {
    LogInTestMode("Successfully logged in");
    loggedIn = true;
  }
  // An answer is its type's name, then its data; without data the handler gets a null Json.
  OnCallbackHandler(*type, arguments.size() > 1 ? arguments[1] : Json());
}
