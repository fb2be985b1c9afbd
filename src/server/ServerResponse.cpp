/*
 * Turns an HTTP answer into a reply that callers can read without checking its form. Parse settles
 * whether a JSON object arrived, the constructor looks into it for an error reported by the
 * server, and Fail records either kind of failure in the same fields.
 */
#include "server/ServerResponse.h"

#include "platform/time/DateTime.h"

ServerResponse::ServerResponse(Json reply, std::any sender)
    : data(std::move(reply)), Sender(std::move(sender)) {
  // The server can report an error inside an answer that HTTP calls a success. An http_code of 409
  // there ends up as ErrorCode "409", just as an HTTP status of 409 does in Parse.
  if (!data.contains("_error")) return;
  const Json& error = data["_error"];
  const std::string code = TextOf(Member(error, "http_code"));
  Fail(code.empty() ? "Unknown" : code, TextOf(Member(error, "message")));
}

ServerResponse ServerResponse::Parse(const std::string& url, const HttpResponse* response, std::any sender) {
  const bool arrived = response && response->IsSuccess();
  Json body;
  // An empty body counts as an empty object and so as a success. A text that can't be parsed
  // leaves body null, which fails below.
  if (arrived) body = response->body.empty() ? Json::object() : ParseJson(response->body).value_or(Json());
  ServerResponse reply(body.is_object() ? body : Json::object(), std::move(sender));
  reply.Url = url;
  if (response && !arrived) {
    reply.Fail(std::to_string(response->status), response->statusText);
  } else if (!body.is_object()) {  // nobody, or somebody in between: the page of a hotel's network
    reply.Fail("Unknown", "Couldn't connect to server");
  }
  return reply;
}

void ServerResponse::Fail(std::string code, std::string message) {
  IsSuccess = false;
  ErrorCode = std::move(code);
  ErrorMessage = message.empty() ? "UPLOAD_FAILED" : std::move(message);
}

std::string ServerResponse::GetString(const std::string& key) const {
  return TextOf(Member(data, key));
}
int ServerResponse::GetInt(const std::string& key) const {
  return TextAs<int>(Member(data, key));
}
float ServerResponse::GetFloat(const std::string& key) const {
  return TextAs<float>(Member(data, key));
}
DateTime ServerResponse::GetDateTime(const std::string& key) const {
  return TextAs<DateTime>(Member(data, key));
}

bool ServerResponse::GetBool(const std::string& key, bool defaultVal) const {
  // The default stands in only for an absent key. The check must come first, since a const Json
  // can't be indexed by a key it lacks.
  return ContainsKey(key) ? TextAs<bool>(data[key]) : defaultVal;
}

const Json& ServerResponse::GetList(const std::string& key) const {
  // Static, because a reference to it is returned. A list that is found lies within data and lives
  // no longer than this reply.
  static const Json none;
  const Json& value = Member(data, key);
  return value.is_array() ? value : none;
}

std::optional<ServerResponse> ServerResponse::GetServerResponse(const std::string& key) const {
  const Json& value = Member(data, key);
  // The part goes through the constructor too, so an "_error" within it makes that part a failure.
  // It has no Url or Sender.
  return value.is_object() ? std::optional<ServerResponse>(ServerResponse(value)) : std::nullopt;
}

std::optional<std::vector<ServerResponse>> ServerResponse::GetServerResponseList(
    const std::string& key) const {
  // No key gives nullopt, while a value that is no list gives an empty vector.
  if (!ContainsKey(key)) return std::nullopt;
  std::vector<ServerResponse> replies;
  for (const Json& item : GetList(key)) {
    if (!item.is_object()) break;
    replies.emplace_back(item);
  }
  return replies;
}

std::string ServerResponse::ToString() const {
  return fmt::format("[ServerResponse: url={}, data={}, success={}, error_code={}, error_msg={}]", Url,
                     CompactText(data), TextOf(IsSuccess), ErrorCode, ErrorMessage);
}
