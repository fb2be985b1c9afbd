/*
 * Plays the long-polling side of Socket.IO on top of a LocalServer. A request without a session id
 * opens a session, a POST brings packets from the client, and any other request waits until there
 * are packets for him. Requests run on the server's threads and pushes on the test's, all under
 * one lock. Whoever alters what a waiting poll depends on calls Changed, which wakes it and keeps
 * requestsOnHold true for RunUntil.
 */
#include "platform/network/LocalSocketIOServer.h"

#include <condition_variable>
#include <deque>
#include <mutex>

#include "platform/Platform.h"

namespace {
constexpr char BETWEEN_PACKETS = '\x1e';
const ServerReply UNKNOWN_CLIENT{400, R"({"code":1,"message":"Session ID unknown"})"};
}  // namespace

struct LocalSocketIOServer::Inside {
  mutable std::mutex lock;
  std::condition_variable changed;
  std::deque<std::string> packets;  // for the client
  std::vector<SeenEvent> seen;
  std::function<Json(const std::string&, const Json&)> acknowledge;
  int connections = 0;
  int session = 0;     // 0: there is no client
  int poller = 0;      // the client whose poll waits here, or 0
  bool holds = false;  // and there is no news for him
  bool refuses = false;
  std::unique_ptr<LocalServer> http = std::make_unique<LocalServer>();

  ServerReply Handle(const SeenRequest& request) {
    // A unique_lock, because the wait below has to release it; otherwise no push could get in.
    std::unique_lock guard(lock);
    if (refuses) return {503, "not now"};
    const size_t id = request.query.find("&sid=");
    if (id == std::string::npos) {
      // A new client doesn't get news meant for the former one. His number comes from the count of
      // connections, so an id is not given out twice.
      packets.clear();
      session = ++connections;
      return {200,
              fmt::format(R"(0{{"sid":"client{}","upgrades":[],"pingInterval":25000,"pingTimeout":20000}})",
                          session)};
    }
    // Kept aside, because session can change while the poll waits, and the comparison afterwards
    // finds that out.
    const int caller = session;
    // Takes all that follows "&sid=", so the id has to be the last part of the query.
    if (request.query.substr(id + 5) != fmt::format("client{}", caller)) return UNKNOWN_CLIENT;
    if (request.method == "POST") {
      for (const std::string& packet : Split(request.body)) Take(packet);
      Changed();
      return {200, "ok"};
    }
    poller = caller;
    Changed();
    // Ends with news or with the loss of the session; after 20 seconds without either, the answer
    // is an empty body.
    changed.wait_for(guard, std::chrono::seconds(20), [&] { return !packets.empty() || session != caller; });
    poller = 0;
    Changed();
    if (session != caller) return UNKNOWN_CLIENT;
    std::string body;
    // Empties the queue while reading it, so no packet is sent twice.
    for (const std::string& packet : std::exchange(packets, {}))
      body += (body.empty() ? "" : std::string(1, BETWEEN_PACKETS)) + packet;
    return {200, body};
  }

  // Tells at once whether the client's poll still waits for news, or has an answer under way.
  void Changed() {
    const bool holdsNow = poller != 0 && packets.empty() && session == poller;
    // Counts only when the state flips, so repeated calls don't add up. The counter is unsigned,
    // and adding -1 wraps round to one less.
    if (std::exchange(holds, holdsNow) != holdsNow) requestsOnHold += holdsNow ? 1 : -1;
    changed.notify_all();
  }

  // Needs the lock to be held. The test's acknowledge code runs under it too, so it must not call
  // this server's methods, which would wait for the same lock.
  void Take(const std::string& packet) {
    if (packet == "40") {
      packets.push_back(R"(40{"sid":"inner"})");
    } else if (packet == "1") {
      session = 0;
    } else if (packet.starts_with("42")) {
      // The digits before the list are the number of the question: 4217["ask",3] gives "17", and
      // the answer goes out as 4317 and its list. Without digits no answer is wanted.
      const size_t list = packet.find('[');
      const Json event = Json::parse(packet.substr(list));
      const std::string number = packet.substr(2, list - 2);
      seen.push_back({event[0], event[1], !number.empty()});
      const Json answer = acknowledge && !number.empty() ? acknowledge(event[0], event[1]) : Json();
      if (!answer.is_null()) packets.push_back("43" + number + answer.dump());
    }
  }

  static std::vector<std::string> Split(const std::string& body) {
    // Starts with one empty part, so an empty body gives one empty packet, which Take ignores.
    std::vector<std::string> parts(1);
    for (const char c : body) c == BETWEEN_PACKETS ? parts.emplace_back() : parts.back() += c;
    return parts;
  }
};

LocalSocketIOServer::LocalSocketIOServer() : inside_(std::make_unique<Inside>()) {
  inside_->http->Answer("/socket.io/",
                        [this](const SeenRequest& request) { return inside_->Handle(request); });
}

// Break releases a waiting poll and takes it off requestsOnHold. The web server goes next, while
// the lock and the queue that its threads use still exist.
LocalSocketIOServer::~LocalSocketIOServer() {
  Break();
  inside_->http = nullptr;
}

std::string LocalSocketIOServer::Address() const {
  return inside_->http->Address() + "/socket.io/";
}

void LocalSocketIOServer::Acknowledge(std::function<Json(const std::string&, const Json&)> code) {
  std::lock_guard guard(inside_->lock);
  inside_->acknowledge = std::move(code);
}

void LocalSocketIOServer::Push(const std::string& event, const Json& argument) {
  PushRaw("42" + Json::array({event, argument}).dump());
}

// Works without a client as well, but the next one to connect clears the queue and won't see the
// packet.
void LocalSocketIOServer::PushRaw(const std::string& packet) {
  std::lock_guard guard(inside_->lock);
  inside_->packets.push_back(packet);
  inside_->Changed();
}

void LocalSocketIOServer::Break() {
  std::lock_guard guard(inside_->lock);
  inside_->session = 0;
  inside_->Changed();
}

// Ends the session in both directions, so after RefuseAll(false) the client still has to connect
// anew.
void LocalSocketIOServer::RefuseAll(bool refuse) {
  std::lock_guard guard(inside_->lock);
  inside_->refuses = refuse;
  inside_->session = 0;
  inside_->Changed();
}

std::vector<LocalSocketIOServer::SeenEvent> LocalSocketIOServer::Seen() const {
  std::lock_guard guard(inside_->lock);
  return inside_->seen;
}

int LocalSocketIOServer::Connections() const {
  std::lock_guard guard(inside_->lock);
  return inside_->connections;
}
