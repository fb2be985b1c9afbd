// A Socket.IO server on this machine, with room for one client.
#pragma once
#include "platform/files/Json.h"
#include "platform/network/LocalServer.h"

class LocalSocketIOServer {
 public:
  struct SeenEvent {
    std::string name;
    Json argument;
    bool wantsAnswer;
  };

  LocalSocketIOServer();
  ~LocalSocketIOServer();

  std::string Address() const;
  // What an event is acknowledged with: a list, or null for no answer. Called on the server's own thread.
  void Acknowledge(std::function<Json(const std::string& event, const Json& argument)> code);
  void Push(const std::string& event, const Json& argument);
  void PushRaw(const std::string& packet);
  void Break();  // forgets the client, as a server does that starts anew
  void RefuseAll(bool refuse);

  std::vector<SeenEvent> Seen() const;
  int Connections() const;

 private:
  struct Inside;
  std::unique_ptr<Inside> inside_;
};
