// A web server on this machine, for tests of everything that talks to one.
#pragma once
#include <atomic>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <vector>

struct SeenRequest {
  std::string method;
  std::string path;   // without the query
  std::string query;  // as it came
  std::map<std::string, std::string> headers;
  std::string body;
};

struct ServerReply {
  int status = 200;
  std::string body;
};

class LocalServer {
 public:
  LocalServer();
  ~LocalServer();

  void BecomeGameServer() const;  // for this test
  std::string Address() const;    // "http://127.0.0.1:12345"
  // What a path answers, called on the server's own thread. Other paths answer 404.
  void Answer(const std::string& path, std::function<ServerReply(const SeenRequest&)> code);
  void Answer(const std::string& path, std::string body, int status = 200);
  void LeaveWaiting(const std::string& path);  // for an answer that never comes
  std::vector<SeenRequest> Seen() const;
  int Count(const std::string& path) const;

 private:
  struct Inside;
  std::unique_ptr<Inside> inside_;
};

// Requests that servers keep waiting on purpose, until they have news.
inline std::atomic<size_t> requestsOnHold = 0;

// Lets the game run until something has come about; false after some seconds of waiting in vain. Game time
// stands still while an answer is under way, so a busy machine makes no difference to the game.
bool RunUntil(const std::function<bool()>& condition);
