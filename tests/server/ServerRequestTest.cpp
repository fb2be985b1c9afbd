/*
 * Checks the calls to the game's server from both ends: what a request looks like when it reaches
 * a local server, and what the caller gets back. ReplyTo turns the asynchronous calls into plain
 * ones by running the game until the callback has fired, after which the tests read the recorded
 * request or the ServerResponse. The later tests cover how a player gets his ID by registering and
 * where the advertising ID in the requests comes from.
 */
#include "core/PlayScene.h"
#include "platform/device/AdvertisingIdService.h"
#include "platform/device/OnPhone.h"
#include "platform/files/Crypto.h"
#include "platform/files/Files.h"
#include "platform/network/LocalServer.h"
#include "platform/time/DateTime.h"
#include "server/AccountModel.h"
#include "server/ServerAPI.h"
#include "server/ServerRequest.h"

namespace {
class ServerCalls : public testing::Test {
 protected:
  void SetUp() override {
    server.BecomeGameServer();
    AccountModel::advertisingID = "ABCDE-12345";
    // An AccountModel added with Add registers by itself, as AFirstRunRegistersThePlayerOnce
    // shows. This one sleeps, so that Seen().at(0) is the request of the test.
    account = scene.AddAsleep<AccountModel>();
  }

  // Sends a call and waits for its reply.
  template <class Call>
  ServerResponse ReplyTo(Call call) {
    // Stays empty until the callback runs, which tells a missing reply from a failed one. The
    // response is copied because the callback gets it by reference.
    std::optional<ServerResponse> reply;
    call(RequestFinishedDelegate::Always([&](ServerResponse& response) { reply = response; }));
    EXPECT_TRUE(RunUntil([&] { return reply.has_value(); }));
    // After a timeout the expectation above has already failed, and the test goes on with a blank
    // response instead of reading an empty optional.
    return reply.value_or(ServerResponse());
  }

  PlayScene scene;
  LocalServer server;
  Ref<AccountModel> account;
};
}  // namespace

TEST_F(ServerCalls, AreSignedAndNameTheirPlayer) {
  server.Answer("/account/login", R"({"login_name": "bob"})");
  account->SetPlayerID("p-1");
  account->authToken = "secret";
  const ServerResponse reply =
      ReplyTo([](auto callback) { ServerAPI::Login("bob", "pass\"word", callback); });
  EXPECT_TRUE(reply.IsSuccess);
  EXPECT_EQ(reply.GetString("login_name"), "bob");

  const SeenRequest seen = server.Seen().at(0);
  EXPECT_EQ(reply.Url, server.Address() + "/account/login" + seen.query);
  // Parsed JSON is compared, so the order of the keys doesn't matter. The quote in the password
  // shows that values are escaped.
  EXPECT_EQ(*ParseJson(seen.body), *ParseJson(R"({"ad_id": "ABCDE-12345", "login_name": "bob",
                                                  "password": "pass\"word", "player_id": "p-1"})"));
  EXPECT_EQ(seen.headers.at("Authorization"), "token secret");
  EXPECT_EQ(seen.headers.at("X-HTTP-Method-Override"), "POST");
  EXPECT_EQ(seen.headers.at("Accept"), "application/vnd.vantrel.qvz-v1.0+json");
  EXPECT_EQ(seen.headers.at("Content-Type"), "application/json; charset=UTF-8");
  EXPECT_TRUE(seen.query.starts_with("?d=android&v=1.4.3&time=6")) << seen.query;
  // The signature comes last in the query and covers the body exactly as it was sent. Changing
  // even the spacing of the body after signing would break it.
  EXPECT_TRUE(seen.query.ends_with("&s=" + Crypto::HmacMd5("dae", seen.body))) << seen.query;
}

TEST_F(ServerCalls, WithoutABodySignAnEmptyObject) {
  server.Answer("/server_time", "{}");
  ReplyTo([](auto callback) { ServerAPI::ServerTime(callback); });
  const SeenRequest seen = server.Seen().at(0);
  EXPECT_EQ(seen.method, "GET");
  EXPECT_EQ(seen.body, "");
  EXPECT_FALSE(seen.headers.contains("Content-Type"));
  EXPECT_FALSE(seen.headers.contains("Authorization"));
  // The body is empty, but the signature is made over "{}".
  EXPECT_TRUE(seen.query.ends_with("&s=" + Crypto::HmacMd5("dae", "{}")));
}

TEST_F(ServerCalls, SendWhatEachEndpointExpects) {
  account->SetPlayerID("p-1");
  // Returns the path and the keys of the body. The keys come out in alphabetical order, so the
  // expected strings must list them that way.
  const auto bodyOf = [this](auto call) {
    ReplyTo(call);
    Json body = *ParseJson(server.Seen().back().body);
    std::string keys;
    for (const auto& [key, value] : body.items()) keys += key + " ";
    return server.Seen().back().path + " " + keys;
  };
  EXPECT_EQ(bodyOf([](auto c) { ServerAPI::Register(c); }), "/player/register ad_id ");
  // The empty login name is left out of the body. The player's ID is sent here, but not by the
  // registration above or the recovery below, although the account has one.
  EXPECT_EQ(bodyOf([](auto c) { ServerAPI::EditAccount("", "a@b", c); }),
            "/account/edit ad_id email player_id ");
  EXPECT_EQ(bodyOf([](auto c) { ServerAPI::RecoverAccount("bob", "x", c); }),
            "/account/recover ad_id login_name password ");
  EXPECT_EQ(bodyOf([](auto c) { ServerAPI::ReportCrash("x", c); }), "/support/report_crash ad_id traceback ");
  ReplyTo([](auto c) { ServerAPI::SyncData(1, 2, 3, 4, 5, 6, 0.1f, 8, c); });
  // Searches the raw text. Widened to a double, 0.1f would print as 0.10000000149, and the comma
  // makes sure that no more digits follow.
  EXPECT_NE(server.Seen().back().body.find(R"("bonus_earn_rate":0.1,)"), std::string::npos);

  const ServerResponse checked = ReplyTo([](auto c) {
    // The last argument comes back untouched as the reply's Sender. It must be a std::string and
    // not a literal, because any_cast asks for the exact type.
    ServerAPI::VerifyReceiptAndroid("r", "hearts", "u", "{}", c, std::string("the product"));
  });
  EXPECT_EQ(std::any_cast<std::string>(checked.Sender), "the product");
}

TEST_F(ServerCalls, EndInOneOfFourWays) {
  struct Case {
    ServerReply reply;
    bool isSuccess;
    const char *code, *message;
  };
  // A status of 200 is not enough: the body must be empty or a JSON object without "_error". An
  // "_error" object supplies its own code and message, and one that isn't an object gives the
  // fixed text. With any other status, as in the last case, code and message come from HTTP.
  for (const Case& c : std::vector<Case>{
           {{200, R"({"a": 1})"}, true, "", ""},
           {{200, ""}, true, "", ""},
           {{200, "<html>Log in</html>"}, false, "Unknown", "Couldn't connect to server"},
           {{200, "[1]"}, false, "Unknown", "Couldn't connect to server"},
           {{200, R"({"_error": {"http_code": 409, "message": "taken"}, "a": 1})"}, false, "409", "taken"},
           {{200, R"({"_error": 1})"}, false, "Unknown", "UPLOAD_FAILED"},
           {{500, R"({"a": 1})"}, false, "500", "Internal Server Error"},
       }) {
    SCOPED_TRACE(c.reply.body);
    server.Answer("/friends/list", c.reply.body, c.reply.status);
    const ServerResponse reply = ReplyTo([](auto callback) { ServerAPI::FriendList(callback); });
    EXPECT_EQ(reply.IsSuccess, c.isSuccess);
    EXPECT_EQ(reply.ErrorCode, c.code);
    EXPECT_EQ(reply.ErrorMessage, c.message);
    // The values stay readable beside an "_error", but the body of a reply with status 500 is
    // dropped, so "a" reads as 0 there.
    EXPECT_EQ(reply.GetInt("a"),
              c.reply.status == 200 && c.reply.body.find("\"a\"") != std::string::npos ? 1 : 0);
  }
  // Points the game at a port where no server is expected. The next call already uses it, and the
  // failure reads just like an unreadable reply.
  Files::Write(Files::DataFolder() + "Configuration.json", R"({"gameServer": "http://127.0.0.1:1"})");
  const ServerResponse none = ReplyTo([](auto callback) { ServerAPI::FriendList(callback); });
  EXPECT_EQ(none.ErrorCode, "Unknown");
  EXPECT_EQ(none.ErrorMessage, "Couldn't connect to server");
}

TEST(ServerResponse, ReadsValuesByTheirText) {
  const ServerResponse reply(
      *ParseJson(R"({"half": 2.5, "maybe": "maybe", "yes": "True", "none": null, "one": 1,
      "when": "2026-03-01 12:00:00", "list": [{"a": 1}, 5, {"a": 2}], "object": {"a": 3}})"));
  // The text "2.5" is no whole number, so the result is 0 and not a rounded 2.
  EXPECT_EQ(reply.GetInt("half"), 0);
  EXPECT_EQ(reply.GetFloat("half"), 2.5f);
  EXPECT_EQ(reply.GetString("half"), "2.5");
  EXPECT_EQ(reply.GetString("none"), "");
  // The default is for missing keys. A value that is there but can't be read as true gives false.
  EXPECT_FALSE(reply.GetBool("maybe", true));
  EXPECT_TRUE(reply.GetBool("yes", false));
  EXPECT_TRUE(reply.GetBool("missing", true));
  EXPECT_EQ(reply.GetDateTime("when"), DateTime::Of(2026, 3, 1, 12));
  EXPECT_EQ(reply.GetDateTime("half"), DateTime::Smallest());
  // Two objects with a 5 between them yield one response, so a stray value costs more than itself.
  EXPECT_EQ(reply.GetServerResponseList("list")->size(), 1u);
  // A value that is no list gives an empty list, while a missing key gives null. Callers can tell
  // the two apart.
  EXPECT_EQ(reply.GetServerResponseList("one")->size(), 0u);
  EXPECT_FALSE(reply.GetServerResponseList("missing"));
  EXPECT_EQ(reply.GetServerResponse("object")->GetInt("a"), 3);
  EXPECT_FALSE(reply.GetServerResponse("one"));
  EXPECT_EQ(reply.GetValueOrDefault("missing", 7), 7);
}

TEST_F(ServerCalls, AFirstRunRegistersThePlayerOnce) {
  server.Answer("/player/register", R"({"player_id": "p-77"})");
  std::vector<std::string> told;
  auto fresh = World::Find("Models")->Add<AccountModel>();
  fresh->PlayerIdSetDelegate.Subscribe(fresh, [&](std::string id) { told.push_back(id); });
  ASSERT_TRUE(RunUntil([&] { return !told.empty(); }));
  EXPECT_EQ(told, std::vector<std::string>{"p-77"});
  EXPECT_EQ(server.Count("/player/register"), 1);
  auto second = World::Find("Models")->Add<AccountModel>();
  // The save is loaded before the next frame runs, so the second model already has its ID and has
  // no reason to register.
  second->LoadSaveDict(fresh->GetSaveDict());
  World::RunFor(1);
  EXPECT_EQ(second->playerID(), "p-77");
  EXPECT_EQ(server.Count("/player/register"), 1);
}

TEST_F(ServerCalls, OfTwoRegistrationsTheFirstAnswerCounts) {
  // Atomic because the handler may run for both requests at once. Each registration makes a new
  // player, p-1 and then p-2.
  std::atomic<int> players = 0;
  server.Answer("/player/register", [&](const SeenRequest&) {
    return ServerReply{200, fmt::format(R"({{"player_id": "p-{}"}})", ++players)};
  });
  int answers = 0;
  std::string first;
  for (int i = 0; i < 2; ++i) {
    account->Register(RequestFinishedDelegate::Always([&](ServerResponse& response) {
      // Either reply may arrive first, so the test notes which one did. The second must not
      // replace the ID that is already in use.
      if (++answers == 1) first = response.GetString("player_id");
    }));
  }
  ASSERT_TRUE(RunUntil([&] { return answers == 2; }));
  EXPECT_EQ(account->playerID(), first);
}

TEST_F(ServerCalls, AnAdvertisingIdMayComeLateOrNeverOrTooShort) {
  auto& service = OnPhone<StandInAdvertisingId>();
  // Emptying the stored ID makes the next call ask the phone again.
  AccountModel::advertisingID.clear();
  EXPECT_EQ(AccountModel::GetAdvertisingID(), "no_ad_id");
  // Four characters are refused and five are accepted. The refusal isn't final: "no_ad_id" is
  // handed out meanwhile, and a later answer still counts.
  service.id = "1234";
  AccountModel::GetAdvertisingID();
  World::RunFrame();
  EXPECT_EQ(AccountModel::GetAdvertisingID(), "no_ad_id");
  service.id = "12345";
  World::RunFrame();
  EXPECT_EQ(AccountModel::GetAdvertisingID(), "12345");

  struct QuickPhone : AdvertisingIdService {
    // Answers before Request returns, so GetAdvertisingID must read the stored ID after asking and
    // not before.
    void Request(Done done) override { done("67890", true, ""); }
  };
  AdvertisingIdService::Use(std::make_unique<QuickPhone>());
  AccountModel::advertisingID.clear();
  EXPECT_EQ(AccountModel::GetAdvertisingID(), "67890") << "or the first request is signed with another id";
}
