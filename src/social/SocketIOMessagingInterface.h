// The sure way: everything arrives, in order, and requests are answered.
#pragma once
#include "platform/network/SocketIOClient.h"
#include "social/IMessagingInterface.h"

class SocketIOMessagingInterface : public IMessagingInterface {
 public:
  static constexpr float CONNECTION_TIMEOUT = 5;

  // A whole address, which names the port itself.
  void Connect(const std::string& hostname, int port) override;
  void Disconnect() override;
  void Login(const std::string& loginName) override;
  void EmitMessage(BackgroundMessageOutTypes type, const Json& payload) override;

 private:
  void Connected(const Json&);
  void Disconnected(const std::string& reason);
  void ReceivedMessage(const Json& arguments);
  void ReceivedCallback(const Json& arguments);

  Ref<SocketIOClient> socketManager;
};
