// The game server's answer to one request. Getters never fail: what is missing or of another kind reads as a
// default.
#pragma once
#include <any>

#include "core/VNTool.h"
#include "platform/network/Http.h"

class ServerResponse {
 public:
  Json data = Json::object();  // the reply's JSON object
  std::string Url;
  bool IsSuccess = true;
  std::string ErrorCode;  // the server's own, or the HTTP status; "Unknown" when nothing came back
  std::string ErrorMessage;
  int RequestNumber = 0;  // requests count up: answers may overtake each other
  std::any Sender;        // whatever the caller gave along with the request

  ServerResponse() = default;
  explicit ServerResponse(Json data, std::any sender = {});
  // The message is for the player: a text or its key. Without one he hears that it didn't work.
  void Fail(std::string code, std::string message);
  static ServerResponse Parse(const std::string& url, const HttpResponse* response, std::any sender = {});

  const Json& GetData() const { return data; }
  bool ContainsKey(const std::string& key) const { return data.contains(key); }
  std::string GetString(const std::string& key) const;
  int GetInt(const std::string& key) const;
  float GetFloat(const std::string& key) const;
  // A text that is neither true nor false is false.
  bool GetBool(const std::string& key, bool defaultVal) const;
  DateTime GetDateTime(const std::string& key) const;

  // Null when the value is no list.
  const Json& GetList(const std::string& key) const;
  std::optional<ServerResponse> GetServerResponse(const std::string& key) const;
  // One for each object of a list, up to the first item that is none.
  std::optional<std::vector<ServerResponse>> GetServerResponseList(const std::string& key) const;

  template <class T>
  T GetValueOrDefault(const std::string& key, T valueIfNotFound) const {
    return VNTool::GetValueOrDefault(key, data, std::move(valueIfNotFound));
  }
  template <class T>
  T GetValueOrEmpty(const std::string& key) const {
    return VNTool::GetValueOrEmpty<T>(key, data);
  }
  std::string ToString() const;
};
