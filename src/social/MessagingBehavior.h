// Base of the controllers that react to other players. Each names the messages and answers that it takes:
//
//   void ChatController::ListHandlers() {
//     AcceptMessage({In::message}, {"direct_message"}, &ChatController::ReceivedChatMessage);
//   }
#pragma once
#include "social/BackgroundMessageController.h"

template <class T>
class MessagingBehavior : public Singleton<T> {
 public:
  void OnFirstFrame() override {
    ListHandlers();
    const auto hub = BackgroundMessageController::instance();
    hub->OnNewMessageReceived.Subscribe(this, &MessagingBehavior::OnMessageReceivedProxy);
    hub->OnCallbackReceived.Subscribe(this, &MessagingBehavior::OnCallbackReceivedProxy);
  }

 protected:
  using In = BackgroundMessageInTypes;
  using Handler = void (T::*)(In type, const Message& message);

  virtual void ListHandlers() = 0;
  void AcceptMessage(const std::vector<In>& inTypes, const std::vector<std::string>& types, Handler handler) {
    Add(messageMethods, inTypes, types, handler);
  }
  void AcceptCallback(const std::vector<In>& inTypes, const std::vector<std::string>& types,
                      Handler handler) {
    Add(callbackMethods, inTypes, types, handler);
  }

 private:
  using Handlers = std::map<In, std::map<std::string, std::vector<Handler>>>;

  static void Add(Handlers& handlers, const std::vector<In>& inTypes, const std::vector<std::string>& types,
                  Handler handler) {
    for (const In inType : inTypes) {
      for (const std::string& type : types) handlers[inType][type].push_back(handler);
    }
  }
  void OnMessageReceivedProxy(In type, const Message& message) { Dispatch(messageMethods, type, message); }
  void OnCallbackReceivedProxy(In type, const Message& message) {
    Log::Write(LogKind::Debug, message.ToString());
    Dispatch(callbackMethods, type, message);
  }
  // A fault of one handler is logged by the event, and keeps the message from those after it. What another
  // player sent malformed is no fault of the game.
  void Dispatch(const Handlers& handlers, In type, const Message& message) {
    const auto ofKind = handlers.find(type);
    if (ofKind == handlers.end()) return;
    const auto found = ofKind->second.find(message.Type);
    if (found == ofKind->second.end()) return;
    try {
      for (const Handler handler : found->second) (static_cast<T*>(this)->*handler)(type, message);
    } catch (const ConversionError& fault) {
      Log::Warning("Dropped a message {}: {}", message.Type, fault.what());
    }
  }

  Handlers messageMethods, callbackMethods;
};
