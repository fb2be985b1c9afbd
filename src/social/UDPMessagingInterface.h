// The quick way, for fingers on the move: a relay that passes on datagrams, or loses them.
#pragma once
#include <deque>
#include <mutex>

#include "platform/network/UdpSocket.h"
#include "social/IMessagingInterface.h"

class UDPMessagingInterface : public IMessagingInterface {
 public:
  static constexpr float LOGIN_INTERVAL = 2;  // so often the relay is told where this player is

  void Connect(const std::string& hostname, int port) override;
  void Disconnect() override;
  void Login(const std::string& loginName) override;
  void EmitMessage(BackgroundMessageOutTypes type, const Json& payload) override;

  void OnFrame() override;
  void OnDestroy() override { Disconnect(); }

 private:
  void KeepAlive();
  void Received(const std::string& datagram);  // on the socket's thread

  std::unique_ptr<UdpSocket> udpClient;
  std::string loginCredentials;
  std::mutex _msgLock;
  std::deque<Json> messages;  // that wait for the main thread, which takes one a frame
};
