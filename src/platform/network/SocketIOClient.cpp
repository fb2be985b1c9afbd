/*
 * Speaks Socket.IO over plain web requests: a greeting gives the session, a standing poll brings
 * the server's packets, and posts carry the client's. Open leads to Connect, Greeted and then a
 * round of Poll and PollAnswered, whose packets go through Take and TakeMessage to the handlers.
 * isOpen turns true when the server confirms the connect packet, not at the greeting. A broken
 * line ends in Lose, which clears the session and plans the next Connect; after Close, a
 * disconnect packet or a refusal no return is planned.
 */
#include "platform/network/SocketIOClient.h"

#include "platform/Platform.h"

REGISTER_COMPONENT(SocketIOClient);

namespace {
constexpr char BETWEEN_PACKETS = '\x1e';
constexpr float FIRST_DELAY = 1, LONGEST_DELAY = 5;  // before it tries to come back

const std::vector<std::string> PLAIN_TEXT{"Content-Type: text/plain;charset=UTF-8"};

void Abandon(std::shared_ptr<HttpTransfer>& transfer) {
  if (transfer) transfer->Abandon();
  transfer = nullptr;
}

std::vector<std::string> PacketsOf(const std::string& body) {
  std::vector<std::string> packets;
  for (size_t start = 0; start < body.size();) {
    const size_t end = std::min(body.find(BETWEEN_PACKETS, start), body.size());
    packets.push_back(body.substr(start, end - start));
    start = end + 1;
  }
  return packets;
}
}  // namespace

void SocketIOClient::Open(const std::string& newAddress) {
  Close();
  address = newAddress;
  attempts = 0;
  Connect();
}

void SocketIOClient::Close() {
  // A planned return would otherwise open the line again after it was closed.
  CancelCalls("Connect");
  const bool wasOpen = isOpen;
  // Sent before EndSession, which forgets the session. The transfer is not kept in a field, so it
  // is not abandoned with the others.
  if (!session.empty()) {
    // A farewell that nobody waits for: the server need not find out by our silence.
    Http::Send({.address = address + session,
                .method = "POST",
                .headers = PLAIN_TEXT,
                .body = "1",
                .mostSeconds = 5});
  }
  EndSession();
  if (wasOpen) Raise("disconnect", {"io client disconnect"});
}

// The handlers stay for the next session, but waiting acknowledgements are dropped without a call,
// as are packets not sent yet.
void SocketIOClient::EndSession() {
  for (auto* transfer : {&greeting, &poll, &post}) Abandon(*transfer);
  session.clear();
  outbox.clear();
  acknowledgements.clear();
  isOpen = false;
}

void SocketIOClient::Connect() {
  connectingSince = Clock::RealTime();
  greeting =
      Http::Send({.address = address + "?EIO=4&transport=polling", .mostSeconds = mostSecondsToConnect},
                 {this, &SocketIOClient::Greeted});
}

void SocketIOClient::Greeted(const HttpResponse* response) {
  const std::string body = response && response->IsSuccess() ? response->body : "";
  const Json terms = ParseJson(std::string_view(body).substr(body.empty() ? 0 : 1)).value_or(Json());
  const Json& id = Member(terms, "sid");
  // The id becomes a part of addresses.
  const auto isPlain = [](char c) {
    return std::isalnum(static_cast<unsigned char>(c)) || c == '-' || c == '_';
  };
  if (body.empty() || static_cast<Engine>(body[0]) != Engine::Open || !id.is_string() ||
      !std::ranges::all_of(id.get_ref<const std::string&>(), isPlain)) {
    return Lose("no greeting");
  }
  const auto seconds = [&](const char* key, float usual) {
    const Json& milliseconds = Member(terms, key);
    return milliseconds.is_number() ? std::clamp(milliseconds.get<float>() / 1000, 0.0f, 300.0f) : usual;
  };
  // With a pingInterval of 25000 and a pingTimeout of 20000 a poll may stay silent for 45 seconds.
  mostSecondsOfSilence = seconds("pingInterval", 25) + seconds("pingTimeout", 20);
  session = "?EIO=4&transport=polling&sid=" + id.get<std::string>();
  Post({static_cast<char>(Engine::Message), static_cast<char>(Packet::Connect)});
  Poll();
}

void SocketIOClient::Poll() {
  // The server holds the poll back until it has something to say, so the time limit also notices a
  // dead line.
  poll = Http::Send(
      {.address = address + session, .mostSeconds = isOpen ? mostSecondsOfSilence : mostSecondsToConnect},
      {this, &SocketIOClient::PollAnswered});
}

void SocketIOClient::PollAnswered(const HttpResponse* response) {
  if (!response || !response->IsSuccess()) return Lose("transport error");
  // Held so that a new poll can't get the same pointer. A packet's handler may call Close or Open,
  // and then poll differs.
  const auto answered = poll;
  for (const std::string& packet : PacketsOf(response->body)) {
    Take(packet);
    if (poll != answered) return;  // the packet ended this session
  }
  Poll();
}

void SocketIOClient::Take(const std::string& packet) {
  switch (static_cast<Engine>(packet.empty() ? '\0' : packet[0])) {
    case Engine::Ping:
      return Post({static_cast<char>(Engine::Pong)});
    case Engine::Close:
      return Lose("transport close");
    case Engine::Message:
      return TakeMessage(packet.substr(1));
    default:
      return;  // binary packets and those of other versions
  }
}

// A kind, a number when an answer is wanted or given, and JSON.
void SocketIOClient::TakeMessage(const std::string& message) {
  if (message.empty()) return;
  // 312["ok"] splits into kind 3, number 12 and the JSON from position 3 on.
  const size_t json = std::min(message.find_first_not_of("0123456789", 1), message.size());
  const auto content = ParseJson(std::string_view(message).substr(json));
  switch (static_cast<Packet>(message[0])) {
    case Packet::Connect:
      isOpen = true;
      attempts = 0;
      return Raise("connect");
    case Packet::Disconnect: {
      EndSession();  // the server does not want this client, so it stays away
      return Raise("disconnect", {"io server disconnect"});
    }
    case Packet::Refusal:
      EndSession();
      Raise("error", {TextOf(Member(content.value_or(Json()), "message"))});
      return Raise("connect_error");
    case Packet::Event: {
      if (!content || !content->is_array() || content->empty() || !(*content)[0].is_string()) break;
      // ["chat", "hi", 3] calls the handler of "chat" with ["hi", 3].
      Json arguments = *content;
      arguments.erase(0);
      return Raise((*content)[0].get<std::string>(), arguments);
    }
    case Packet::Acknowledgement: {
      const auto number = WholeNumber(std::string_view(message).substr(1, json - 1));
      const auto waiting = acknowledgements.find(number.value_or(0));
      if (!content || !content->is_array() || waiting == acknowledgements.end()) break;
      // Copied and taken out of the map before the call, because the handler may emit or close,
      // and a second answer with this number must find nothing.
      const Handler handler = waiting->second;
      acknowledgements.erase(waiting);
      Guarded("SocketIOClient", "Acknowledgement", [&] { handler(*content); });
      return;
    }
  }
  Log::Warning("[SocketIO] Dropped a message that makes no sense: {}", CutText(message, 100));
}

void SocketIOClient::Raise(const std::string& event, const Json& arguments) {
  const auto found = handlers.find(event);
  if (found == handlers.end()) return;
  // A copy, so that a handler may be replaced or removed while it runs.
  const Handler handler = found->second;
  Guarded("SocketIOClient", event.c_str(), [&] { handler(arguments); });
}

void SocketIOClient::Emit(const std::string& event, const Json& argument, Handler acknowledged) {
  // Dropped, not kept for later, and its acknowledgement will not come either.
  if (!isOpen) return;
  std::string packet{static_cast<char>(Engine::Message), static_cast<char>(Packet::Event)};
  if (acknowledged) {
    acknowledgements[++lastNumber] = std::move(acknowledged);
    packet += std::to_string(lastNumber);
  }
  Post(packet + CompactText(Json::array({event, argument})));
}

void SocketIOClient::Post(std::string packet) {
  outbox.push_back(std::move(packet));
  // While a post is under way the packet waits, and PostAnswered sends all that has gathered as
  // one body.
  if (!post) SendOutbox();
}

// One post at a time, or the packets could overtake each other.
void SocketIOClient::SendOutbox() {
  std::string body;
  for (const std::string& packet : std::exchange(outbox, {})) {
    if (!body.empty()) body += BETWEEN_PACKETS;
    body += packet;
  }
  post = Http::Send(
      {.address = address + session, .method = "POST", .headers = PLAIN_TEXT, .body = std::move(body)},
      {this, &SocketIOClient::PostAnswered});
}

void SocketIOClient::PostAnswered(const HttpResponse* response) {
  // Cleared first, or Post would go on waiting for a transfer that has ended.
  post = nullptr;
  if (!response || !response->IsSuccess()) return Lose("transport error");
  if (!outbox.empty()) SendOutbox();
}

void SocketIOClient::Lose(const std::string& reason) {
  const bool wasOpen = isOpen;
  EndSession();
  // Counts the losses since Open or the last confirmed connection.
  const bool canComeBack = attempts++ < mostAttempts;
  if (canComeBack) {
    // Gives 1, 2, 4, 5 and again 5 seconds. The random factor makes 2.5 to 7.5 of the last, so
    // that many clients don't return at once.
    const float delay =
        std::min(FIRST_DELAY * std::exp2(static_cast<float>(std::min(attempts, 5) - 1)), LONGEST_DELAY);
    // Planned before the events below, so that a handler that calls Close cancels it.
    CallLater(CALL(Connect), delay * Random::Range(0.5f, 1.5f));
  }
  if (wasOpen) {
    Raise("disconnect", {reason});
  } else if (!canComeBack) {
    Raise("reconnect_failed");
  } else {
    Raise(Clock::RealTime() - connectingSince >= mostSecondsToConnect ? "connect_timeout" : "connect_error");
  }
}
