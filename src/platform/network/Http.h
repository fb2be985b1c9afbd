// Web requests. Many can be under way at once; none of them keeps the game waiting.
#pragma once
#include <memory>
#include <string>
#include <vector>

#include "platform/objects/Callback.h"

struct HttpRequest {
  std::string address;  // goes out as it is, without further escaping
  std::string method = "GET";
  std::vector<std::string> headers;  // "Name: value"; no others are added
  std::string body;                  // sent with POST only
  float mostSeconds = 30;            // of play: without an end by then there is no response
  bool isSentOnce = false;           // also when it can't be told whether it has arrived
};

struct HttpResponse {
  int status = 0;
  std::string statusText;
  std::string body;
  bool IsSuccess() const { return (status >= 200 && status < 300) || status == 304; }
};

// A request under way, for those who wait for it in a routine or show its progress.
class HttpTransfer {
 public:
  bool IsDone() const { return done_; }
  float Progress() const { return progress_; }                      // 0 to 1
  const HttpResponse* Response() const { return response_.get(); }  // none yet, or none came
  const std::string& Fault() const { return fault_; }               // why none came
  void Abandon();                                                   // its callback will not be called

 private:
  friend class Http;
  Callback<const HttpResponse*> callback_;
  std::unique_ptr<HttpResponse> response_;
  std::string fault_;
  float progress_ = 0;
  bool done_ = false;
  bool abandoned_ = false;
};

class Http {
 public:
  // The callback always comes, with none when there was no response. The transfer need not be kept.
  static std::shared_ptr<HttpTransfer> Send(HttpRequest request,
                                            Callback<const HttpResponse*> callback = nullptr);
  // Whether the address answers at all, whatever it says. Response() is none after 3 seconds without an
  // answer.
  static std::shared_ptr<HttpTransfer> Ping(const std::string& address);

  static void Update();      // moves all transfers on and calls back for those that have ended
  static size_t UnderWay();  // how many have not ended yet
  static bool IsIdle() { return UnderWay() == 0; }
  static void Clear();                    // abandons all of them
  static void GoOn(float mostSeconds);    // moves them on without a frame; Update tells of their ends
  static void Finish(float mostSeconds);  // the same before the end: nobody is called back
};
