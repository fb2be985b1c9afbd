/*
 * Sends JSON messages as datagrams and hands received moves to the message handler. Received runs
 * on the socket's thread and fills a queue, which OnFrame empties on the main thread; _msgLock
 * guards the queue between them. Login starts a repeated KeepAlive that lasts until Disconnect.
 */
#include "social/UDPMessagingInterface.h"

#include "platform/network/Answers.h"

REGISTER_COMPONENT(UDPMessagingInterface);

namespace {
constexpr size_t MOST_WAITING = 200;  // fingers that moved longer ago are of no interest
}

void UDPMessagingInterface::Connect(const std::string& hostname, int port) {
  Disconnect();
  udpClient = std::make_unique<UdpSocket>(hostname, port,
                                          [this](const std::string& datagram) { Received(datagram); });
  connected = true;
}

void UDPMessagingInterface::Disconnect() {
  connected = loggedIn = false;
  CancelCalls("KeepAlive");
  udpClient = nullptr;  // from here on nothing more is received
  // Cleared without the lock, which needs the socket to be gone first.
  messages.clear();
}

void UDPMessagingInterface::Login(const std::string& loginName) {
  loginCredentials = loginName;
  // A second Login would otherwise leave two repeating calls running. The new one starts without
  // delay.
  CancelCalls("KeepAlive");
  CallRepeatedly(CALL(KeepAlive), 0, LOGIN_INTERVAL);
}

void UDPMessagingInterface::KeepAlive() {
  Message message;
  message.Type = ToName(BackgroundMessageOutTypes::login);
  message.From = loginCredentials;
  EmitMessage(BackgroundMessageOutTypes::login, message.GetPayload());
}

void UDPMessagingInterface::EmitMessage(BackgroundMessageOutTypes, const Json& payload) {
  // The check of connected comes first because udpClient is null after Disconnect.
  if (connected && !udpClient->Send(CompactText(payload))) Log::Warning("A datagram could not be sent");
}

void UDPMessagingInterface::Received(const std::string& datagram) {
  auto payload = ParseJson(datagram);
  if (!payload || !payload->is_object()) {
    return Answers::Post([] { Log::Warning("Dropped a datagram that is no message"); });
  }
  // Nobody vouches for the sender of a datagram, so only fingers may come this way.
  if (Member(*payload, "type") != MessageTypes::TouchMoved) return;
  std::lock_guard guard(_msgLock);
  // At 200 the oldest gives way to the newest, so the queue does not grow past that.
  if (messages.size() >= MOST_WAITING) messages.pop_front();
  messages.push_back(std::move(*payload));
}

void UDPMessagingInterface::OnFrame() {
  Json payload;
  {
    // If the socket's thread holds the lock, the frame goes on without waiting and the message is
    // taken in a later one. The lock is released before the handler runs, so a slow handler does
    // not hold up receiving.
    const std::unique_lock guard(_msgLock, std::try_to_lock);
    if (!guard || messages.empty()) return;
    payload = std::move(messages.front());
    messages.pop_front();
  }
  OnMessageReceivedHandler(BackgroundMessageInTypes::message, payload);
}
