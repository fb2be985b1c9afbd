/*
 * Runs an httplib server on its own thread and lets tests decide what each path answers. A request
 * is recorded first and then answered by the code registered for its path, while the test's thread
 * registers answers and reads the records; one lock guards both. RunUntil is the other half: it
 * moves the game on the test's thread until a condition holds, and lets game time stand still
 * while an answer is due.
 */
#include "platform/network/LocalServer.h"

#include <httplib.h>

#include <mutex>
#include <thread>

#include "platform/Platform.h"
#include "platform/files/Files.h"
#include "platform/files/Json.h"
#include "platform/network/Answers.h"
#include "platform/network/Http.h"

struct LocalServer::Inside {
  httplib::Server server;
  std::thread thread;
  int port = 0;
  mutable std::mutex lock;
  std::map<std::string, std::function<ServerReply(const SeenRequest&)>> answers;
  std::vector<SeenRequest> seen;
  std::atomic<bool> isEnding = false;

  void Handle(const httplib::Request& request, httplib::Response& response) {
    // Taken from the raw target, so the query keeps its question mark and its escapes as they were
    // sent.
    const size_t question = request.target.find('?');
    SeenRequest seenNow{request.method,
                        request.path,
                        question == std::string::npos ? "" : request.target.substr(question),
                        {},
                        request.body};
    for (const auto& [name, value] : request.headers) seenNow.headers[name] = value;
    // The code is copied under the lock but called after it is released. A slow or waiting answer
    // would otherwise block Seen and Answer, and other requests too.
    std::function<ServerReply(const SeenRequest&)> answer;
    {
      std::lock_guard guard(lock);
      seen.push_back(seenNow);
      if (auto found = answers.find(request.path); found != answers.end()) answer = found->second;
    }
    const ServerReply reply = answer ? answer(seenNow) : ServerReply{404, "nothing here"};
    response.status = reply.status;
    response.set_content(reply.body, "application/json");
  }
};

LocalServer::LocalServer() : inside_(std::make_unique<Inside>()) {
  auto handle = [this](const httplib::Request& request, httplib::Response& response) {
    inside_->Handle(request, response);
  };
  inside_->server.set_keep_alive_max_count(1);  // or closing it takes seconds
  inside_->server.Get(".*", handle);
  inside_->server.Post(".*", handle);
  // Binding happens before the thread starts, so the port is known as soon as the constructor
  // returns.
  inside_->port = inside_->server.bind_to_any_port("127.0.0.1");
  inside_->thread = std::thread([this] { inside_->server.listen_after_bind(); });
}

LocalServer::~LocalServer() {
  // Must come first: it frees the answers that LeaveWaiting holds, for which the join would wait
  // forever. The server is stopped only once it runs, since its thread may not have got that far.
  inside_->isEnding = true;
  while (!inside_->server.is_running()) std::this_thread::yield();
  inside_->server.stop();
  inside_->thread.join();
}

void LocalServer::BecomeGameServer() const {
  Files::Write(Files::DataFolder() + "Configuration.json", CompactText({{"gameServer", Address()}}));
}

std::string LocalServer::Address() const {
  return "http://127.0.0.1:" + std::to_string(inside_->port);
}

// A later answer for the same path replaces the earlier one.
void LocalServer::Answer(const std::string& path, std::function<ServerReply(const SeenRequest&)> code) {
  std::lock_guard guard(inside_->lock);
  inside_->answers[path] = std::move(code);
}

void LocalServer::Answer(const std::string& path, std::string body, int status) {
  Answer(path, [status, body](const SeenRequest&) { return ServerReply{status, body}; });
}

void LocalServer::LeaveWaiting(const std::string& path) {
  Answer(path, [this](const SeenRequest&) {
    while (!inside_->isEnding) std::this_thread::sleep_for(std::chrono::milliseconds(1));
    return ServerReply{};
  });
}

std::vector<SeenRequest> LocalServer::Seen() const {
  std::lock_guard guard(inside_->lock);
  return inside_->seen;
}

int LocalServer::Count(const std::string& path) const {
  // Seen takes the lock and returns a copy; locking here as well would hang, as the mutex can't be
  // taken twice.
  const auto seen = Seen();
  return static_cast<int>(
      std::count_if(seen.begin(), seen.end(), [&](const auto& s) { return s.path == path; }));
}

bool RunUntil(const std::function<bool()>& condition) {
  const double end = Clock::RealTime() + 30;  // a busy machine takes its time
  while (!condition()) {
    if (Clock::RealTime() > end) return false;
    // Requests on hold may stay open for long and don't stop the game. With one poll on hold and
    // one post under way, 2 > 1 only delivers answers; when the post is done, 1 > 1 fails and a
    // frame runs.
    if (Http::UnderWay() > requestsOnHold) {
      Answers::Deliver();
    } else {
      World::RunFrame();
    }
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
  }
  return true;
}
