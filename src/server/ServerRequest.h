// One signed request to the game server. It is sent at once and once only; whoever waits for the reply gives
// a callback.
#pragma once
#include "server/ServerResponse.h"

// Gets the reply, whether it succeeded or not, as long as its owner is there.
using RequestFinishedDelegate = Callback<ServerResponse&>;

enum class RequestMethod { GET, POST };

class ServerRequest {
 public:
  std::string url;
  RequestMethod requestMethod = RequestMethod::POST;
  static inline int sentCount = 0;  // each reply tells the number of its request

  explicit ServerRequest(const std::string& endpointPath);
  void AddData(const std::string& key, Json value) { data[key] = std::move(value); }
  // The sender comes back with the reply.
  void Send(RequestFinishedDelegate requestCallback, std::any sender = {});

 private:
  std::string GetUrlParams() const;
  std::string GetSignature() const;
  static std::string GetSignatureKey();

  Json data = Json::object();
  std::string rawData;  // what is signed: the JSON text of the body, also when none is sent
};
