/*
 * Sends real requests to servers on this machine and checks what arrives on both sides. Answers
 * come back while the game runs, so a test sends, lets RunUntil turn the frames, and then looks at
 * its Asker or at the transfer. LocalServer answers from its own thread, but RudeServer has none
 * and moves only when a test calls Serve. Port 1 stands for an address where nobody listens.
 */
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <chrono>
#include <thread>

#include "platform/Platform.h"
#include "platform/network/Http.h"
#include "platform/network/LocalServer.h"

namespace {
class Asker : public Component {
 public:
  int answers = 0;
  std::optional<HttpResponse> response;

  // A null answer means that the request failed. It is counted, but leaves response alone, so an
  // empty response after two answers tells that both failed.
  void Answered(const HttpResponse* answer) {
    ++answers;
    if (answer) response = *answer;
  }
};
REGISTER_COMPONENT(Asker);

// Answers one request, and hangs up after each later one.
class RudeServer {
 public:
  int requests = 0;

  // The port stays 0, so the system picks a free one, and Address asks for it afterwards.
  RudeServer() {
    sockaddr_in any{};
    any.sin_family = AF_INET;
    any.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    bind(door, reinterpret_cast<sockaddr*>(&any), sizeof any);
    listen(door, 5);
  }
  ~RudeServer() {
    for (int line : lines) close(line);
    close(door);
  }
  std::string Address() const {
    sockaddr_in own{};
    socklen_t size = sizeof own;
    getsockname(door, reinterpret_cast<sockaddr*>(&own), &size);
    return "http://127.0.0.1:" + std::to_string(ntohs(own.sin_port));
  }
  // Never blocks: the door and the reads return at once when nothing has come, so a test can call
  // this in its waiting loop. A read of 0 bytes, from a line that has ended, is passed over like
  // one with no data yet.
  void Serve() {
    if (const int line = accept(door, nullptr, nullptr); line >= 0) lines.push_back(line);
    for (int line : lines) {
      std::array<char, 4096> bytes;
      if (recv(line, bytes.data(), bytes.size(), MSG_DONTWAIT) <= 0) continue;
      const std::string answer = "HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n";
      if (++requests == 1) send(line, answer.data(), answer.size(), 0);
      // Shutting down ends the talk but keeps the number taken, so a later accept can't get the
      // same one while it still stands in lines, and the destructor closes it once.
      if (requests > 1) shutdown(line, SHUT_RDWR);
    }
  }

 private:
  int door = socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK, 0);
  std::vector<int> lines;
};
}  // namespace

TEST(Http, SendsExactlyWhatItWasGiven) {
  LocalServer server;
  server.Answer("/echo", [](const SeenRequest& request) { return ServerReply{201, request.body}; });
  auto asker = World::Create("Asker")->Add<Asker>();
  // The length is given because the text has a zero byte in the middle, at which a plain literal
  // would end after 5 of its 8 bytes.
  const std::string bytes("{\"a\":\0\x01}", 8);
  Http::Send({.address = server.Address() + "/echo?v=1.4&s=a%2Fb,c",
              .method = "POST",
              .headers = {"X-Own: yes"},
              .body = bytes},
             {asker.Get(), &Asker::Answered});
  EXPECT_EQ(asker->answers, 0) << "never inside the call";
  ASSERT_TRUE(RunUntil([&] { return asker->answers > 0; }));
  ASSERT_TRUE(asker->response);
  EXPECT_EQ(asker->response->status, 201);
  EXPECT_EQ(asker->response->statusText, "Created");
  EXPECT_EQ(asker->response->body, bytes);
  const SeenRequest seen = server.Seen().at(0);
  // The query must arrive letter for letter: %2F not decoded and the comma not encoded.
  EXPECT_EQ(seen.query, "?v=1.4&s=a%2Fb,c");
  EXPECT_EQ(seen.headers.at("X-Own"), "yes");
  for (const char* unwanted : {"Accept", "Content-Type", "Expect", "User-Agent"}) {
    EXPECT_FALSE(seen.headers.contains(unwanted)) << unwanted;
  }
}

// A paused game goes on later, and hears the answer then.
TEST(Http, AFarewellGoesOutBeforeTheEndOrAPause) {
  // Both functions return only when the request has reached the server, as the count right after
  // shows. They differ in the frame that follows: after Finish nobody hears the answer, after GoOn
  // the asker does.
  for (const auto& [wait, answers] : {std::pair(&Http::Finish, 0), {&Http::GoOn, 1}}) {
    LocalServer server;
    auto asker = World::Create("Asker")->Add<Asker>();
    Http::Send({.address = server.Address() + "/farewell"}, {asker.Get(), &Asker::Answered});
    wait(30);
    EXPECT_EQ(server.Count("/farewell"), 1);
    World::RunFrame();
    EXPECT_EQ(asker->answers, answers);
  }
}

TEST(Http, TellsWhenNobodyAnswers) {
  auto asker = World::Create("Asker")->Add<Asker>();
  auto refused = Http::Send({.address = "http://127.0.0.1:1/"}, {asker.Get(), &Asker::Answered});
  ASSERT_TRUE(RunUntil([&] { return asker->answers > 0; }));
  EXPECT_FALSE(asker->response);
  EXPECT_FALSE(refused->Response());
  EXPECT_NE(refused->Fault(), "");

  LocalServer server;
  server.LeaveWaiting("/slow");
  // The path never answers while the server lives, so the limit of 0.1 seconds has to end the
  // request. The asker has one answer from before, hence the wait for more than one.
  Http::Send({.address = server.Address() + "/slow", .mostSeconds = 0.1f}, {asker.Get(), &Asker::Answered});
  ASSERT_TRUE(RunUntil([&] { return asker->answers > 1; }));
  EXPECT_FALSE(asker->response);
}

// The server takes 1.5 seconds and the limit is 1.2. For 1.4 seconds the test runs no frames, and
// that time must not count; by the wall clock the request would have run out.
TEST(Http, OnlyTimeInWhichTheGameRunsCounts) {
  LocalServer server;
  server.Answer("/slow", [](const SeenRequest&) {
    std::this_thread::sleep_for(std::chrono::milliseconds(1500));
    return ServerReply{200, "done"};
  });
  const auto transfer = Http::Send({.address = server.Address() + "/slow", .mostSeconds = 1.2f});
  // The pause may start only once the request has arrived, or the server's 1.5 seconds would begin
  // late and leave too much for the running game.
  ASSERT_TRUE(RunUntil([&] { return server.Count("/slow") > 0; }));
  std::this_thread::sleep_for(std::chrono::milliseconds(1400));  // the player takes a call
  ASSERT_TRUE(RunUntil([&] { return transfer->IsDone(); }));
  EXPECT_TRUE(transfer->Response()) << transfer->Fault();
}

// The second request is read and then cut off without an answer. Sending it again would raise the
// count to 3, and a shop would sell twice.
TEST(Http, WhatIsSentOnceIsNotSentAgainWhenItsAnswerIsLost) {
  RudeServer server;
  for (int request = 1; request <= 2; ++request) {
    const auto transfer = Http::Send(
        {.address = server.Address() + "/buy", .method = "POST", .body = "one", .isSentOnce = true});
    // The server is served inside the condition, because it has no thread of its own.
    ASSERT_TRUE(RunUntil([&] {
      server.Serve();
      return transfer->IsDone();
    }));
    EXPECT_EQ(transfer->Response() != nullptr, request == 1);
    EXPECT_EQ(server.requests, request);
  }
}

TEST(Http, AnswersNeverReachAnOwnerThatHasGone) {
  LocalServer server;
  server.Answer("/", "{}");
  int answers = 0;
  auto gone = World::Create("Gone")->Add<Asker>();
  // The owner is destroyed before a frame has run, so the transfer finishes but its code must not
  // be called.
  auto transfer =
      Http::Send({.address = server.Address() + "/"}, {gone, [&](const HttpResponse*) { ++answers; }});
  World::Destroy(gone->object);
  ASSERT_TRUE(RunUntil([&] { return transfer->IsDone(); }));
  EXPECT_EQ(answers, 0);
}

TEST(Http, APingTellsOnlyWhetherThereIsAnybody) {
  auto server = std::make_unique<LocalServer>();
  auto ping = Http::Ping(server->Address() + "/missing");
  ASSERT_TRUE(RunUntil([&] { return ping->IsDone(); }));
  // The path is unknown and gives a 404, yet that is an answer and proves that somebody is there.
  EXPECT_TRUE(ping->Response());
  auto nobody = Http::Ping("http://127.0.0.1:1/");
  ASSERT_TRUE(RunUntil([&] { return nobody->IsDone(); }));
  EXPECT_FALSE(nobody->Response());
}
