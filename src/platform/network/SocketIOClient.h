// A connection to a Socket.IO server: named events with JSON arguments, in both directions. It speaks by long
// polling, so it needs nothing but web requests, and it comes back by itself when the connection is lost.
//
//   client->On("news", {this, &NewsPanel::NewsArrived});
//   client->Open("https://talk.example/socket.io/");
//   client->Emit("read", {{"page", 3}});
//
// Its own events are "connect", "connect_error", "connect_timeout", "disconnect", "reconnect_failed" and
// "error".
#pragma once
#include "platform/files/Json.h"
#include "platform/network/Http.h"
#include "platform/objects/Component.h"

class SocketIOClient : public Component {
 public:
  using Handler = Callback<const Json&>;  // gets the list of the event's arguments

  float mostSecondsToConnect = 20;
  int mostAttempts = 20;  // to come back, about a minute and a half
  TEMPLATE_FIELDS(Component, mostSecondsToConnect, mostAttempts)

  void On(const std::string& event, Handler handler) { handlers[event] = std::move(handler); }
  void Open(const std::string& newAddress);
  void Close();
  bool IsOpen() const { return isOpen; }

  // Dropped while it is not open. The handler gets what the server answers.
  void Emit(const std::string& event, const Json& argument, Handler acknowledged = nullptr);

  void OnDestroy() override { Close(); }

 private:
  enum class Engine : char { Open = '0', Close = '1', Ping = '2', Pong = '3', Message = '4' };
  enum class Packet : char {
    Connect = '0',
    Disconnect = '1',
    Event = '2',
    Acknowledgement = '3',
    Refusal = '4'
  };

  void Connect();
  void Greeted(const HttpResponse* response);
  void Poll();
  void PollAnswered(const HttpResponse* response);
  void Post(std::string packet);
  void SendOutbox();
  void PostAnswered(const HttpResponse* response);

  void Take(const std::string& packet);
  void TakeMessage(const std::string& message);
  void Raise(const std::string& event, const Json& arguments = Json::array());
  void Lose(const std::string& reason);
  void EndSession();

  std::string address, session;  // no session: not greeted yet
  std::map<std::string, Handler> handlers;
  std::map<int, Handler> acknowledgements;  // by number: those still to come
  int lastNumber = 0;
  bool isOpen = false;
  int attempts = 0;  // to come back since the connection was lost
  double connectingSince = 0;
  float mostSecondsOfSilence = 0;  // the server pings more often than that
  std::shared_ptr<HttpTransfer> greeting, poll, post;
  std::vector<std::string> outbox;  // waits for the post that is under way
};
