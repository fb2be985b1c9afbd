// A way to the other players. The messaging hub has two: a sure one, and a quick one that may lose messages.
#pragma once
#include "platform/Platform.h"
#include "platform/objects/Callback.h"
#include "social/Message.h"

class IMessagingInterface : public Component {
 public:
  using MessageHandler = Callback<BackgroundMessageInTypes, const Json&>;
  MessageHandler OnMessageReceivedHandler;
  MessageHandler OnCallbackHandler;  // the answer to a request
  Callback<> OnConnectedHandler;
  Callback<std::string> OnDisconnectedHandler;  // gets the reason

  bool IsLoggedIn() const { return loggedIn; }
  bool IsConnected() const { return connected; }

  virtual void Connect(const std::string& hostname, int port) = 0;
  virtual void Disconnect() = 0;
  virtual void Login(const std::string& loginName) = 0;
  virtual void EmitMessage(BackgroundMessageOutTypes type, const Json& payload) = 0;

 protected:
  bool loggedIn = false, connected = false;
};

template <class T>
struct MessagingInterfaceFactory {
  static Ref<T> Create(const Ref<SceneObject>& parent) {
    return World::Create(ComponentClass::Of(typeid(T)).name, parent)->template Add<T>();
  }
};
