/*
 * Builds a signed HTTP request from the collected data and hands the answer on as a
 * ServerResponse. Send first fixes the JSON text, then derives the signature and the query from
 * it, and sends that same text as the body of a POST. The login token is read from AccountModel at
 * that moment, so a request sent after a new login carries the new token.
 */
#include "server/ServerRequest.h"

#include "core/GameModel.h"
#include "platform/Platform.h"
#include "platform/files/Crypto.h"
#include "platform/files/Settings.h"
#include "platform/time/DateTime.h"
#include "server/AccountModel.h"

ServerRequest::ServerRequest(const std::string& endpointPath)
    : url(Configuration::Text("gameServer") + endpointPath) {}

void ServerRequest::Send(RequestFinishedDelegate requestCallback, std::any sender) {
  // Must come before GetUrlParams, which signs rawData; otherwise the signature would belong to an
  // empty text.
  rawData = CompactText(data);
  // The query is appended to url itself, so an object is good for one Send: a second would add a
  // second query.
  url += GetUrlParams();

  const bool posts = requestMethod == RequestMethod::POST;
  HttpRequest request{.address = url, .method = posts ? "POST" : "GET", .isSentOnce = posts};
  request.headers = {"X-HTTP-Method-Override: " + request.method,
                     "Accept: application/vnd.vantrel.qvz-v1.0+json"};
  const Ref<AccountModel> account = AccountModel::instance();
  if (account && !account->authToken.empty())
    request.headers.push_back("Authorization: token " + account->authToken);
  if (posts) {
    request.headers.push_back("Content-Type: application/json; charset=UTF-8");
    request.body = rawData;
  }
  Http::Send(std::move(request),
             Callback<const HttpResponse*>::Always(
                 [url = url, requestCallback, sender, number = ++sentCount](const HttpResponse* response) {
                   ServerResponse reply = ServerResponse::Parse(url, response, sender);
                   reply.RequestNumber = number;
                   requestCallback(reply);
                 }));
}

std::string ServerRequest::GetUrlParams() const {
  return fmt::format("?d={}&v={}&time={}&dummy={}&s={}", LowerCase(ToName(GameModel::deviceType)),
                     GameModel::appVersion, DateTime::LocalNow().Ticks(), NumberText(Clock::Time()),
                     GetSignature());
}

std::string ServerRequest::GetSignature() const {
  return Crypto::HmacMd5(GetSignatureKey(), rawData);
}

// The server picks the same three characters of the advertising id.
std::string ServerRequest::GetSignatureKey() {
  const std::string id = LowerCase(AccountModel::GetAdvertisingID());
  // An id that begins "ab12cd" gives the key "2ac". With fewer than five characters, at() throws.
  return {id.at(3), id.at(0), id.at(4)};
}
