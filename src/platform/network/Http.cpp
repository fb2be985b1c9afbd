/*
 * Runs web requests side by side on one curl multi handle, moved on by calls from the game. Send
 * and Ping put a Running into the map under its curl handle, and the curl callbacks fill that
 * entry's response. Http::Update first drops abandoned transfers, then lets curl work, hands the
 * results to the HttpTransfers and calls back last. Entries leave the map through End. An
 * HttpTransfer is shared with the caller and may outlive its Running.
 */
#include "platform/network/Http.h"

#include <curl/curl.h>

#include <algorithm>
#include <chrono>
#include <map>
#include <stdexcept>

#include "platform/time/Clock.h"

namespace {
constexpr size_t LARGEST_BODY = 256 << 20;
constexpr double LONGEST_FRAME = 0.25;  // in seconds: a game that stood still for longer was away

// What one curl handle needs for as long as it lives. curl holds pointers to this and to the
// header list, so it must not move; entries of a std::map stay put.
struct Running {
  std::shared_ptr<HttpTransfer> transfer;
  curl_slist* headers = nullptr;
  HttpResponse response;
  double secondsLeft = 0;

  ~Running() { curl_slist_free_all(headers); }
};

size_t TakeBody(char* bytes, size_t size, size_t count, void* running) {
  std::string& body = static_cast<Running*>(running)->response.body;
  // Taking fewer bytes than offered makes curl end the transfer with an error, so a body over 256
  // MiB gives no response.
  if (body.size() + size * count > LARGEST_BODY) return 0;
  body.append(bytes, size * count);
  return size * count;
}

// The status line is the one header without a colon; a redirect brings a new one.
size_t TakeHeader(char* bytes, size_t size, size_t count, void* running) {
  std::string line(bytes, size * count);
  if (line.starts_with("HTTP/")) {
    // "HTTP/1.1 404 Not Found" gives "Not Found"; "HTTP/2 200" has no second space and gives an
    // empty text.
    line.erase(line.find_last_not_of("\r\n ") + 1);
    const size_t code = line.find(' ');
    const size_t words = code == std::string::npos ? code : line.find(' ', code + 1);
    static_cast<Running*>(running)->response.statusText =
        words == std::string::npos ? "" : line.substr(words + 1);
  }
  return size * count;
}

class Transfers {
 public:
  Transfers() {
    curl_global_init(CURL_GLOBAL_DEFAULT);
    multi_ = curl_multi_init();
  }
  ~Transfers() {
    Clear();
    curl_multi_cleanup(multi_);
    curl_global_cleanup();
  }

  size_t Count() const { return running_.size(); }
  void Clear() {
    while (!running_.empty()) End(running_.begin()->first);
  }

  // curl copies the address, the headers and the body, so the request may go away once this
  // returns.
  void Start(std::shared_ptr<HttpTransfer> transfer, const HttpRequest& request, bool onlyHeaders) {
    CURL* handle = curl_easy_init();
    if (!handle) throw std::runtime_error("can't start a web request");
    Running& running = running_[handle];
    running.transfer = std::move(transfer);
    running.secondsLeft = request.mostSeconds;
    for (const std::string& header : request.headers)
      running.headers = curl_slist_append(running.headers, header.c_str());
    // The library adds these by itself unless it is told not to.
    for (const std::string name : {"Accept:", "Content-Type:", "Expect:"}) {
      const bool given = std::any_of(request.headers.begin(), request.headers.end(),
                                     [&](const std::string& header) { return header.starts_with(name); });
      // A name with nothing after its colon tells curl to leave that header out.
      if (!given) running.headers = curl_slist_append(running.headers, name.c_str());
    }
    // curl_easy_setopt is variadic and converts nothing, so numbers must be passed as long: 1L,
    // not 1.
    const auto set = [handle](CURLoption option, auto value) { curl_easy_setopt(handle, option, value); };
    set(CURLOPT_URL, request.address.c_str());
    set(CURLOPT_PROTOCOLS_STR, "http,https");
    set(CURLOPT_REDIR_PROTOCOLS_STR, "http,https");
    set(CURLOPT_FOLLOWLOCATION, 1L);
    set(CURLOPT_MAXREDIRS, 5L);
    set(CURLOPT_NOSIGNAL, 1L);
    set(CURLOPT_QUICK_EXIT, 1L);  // a game that ends does not wait for names that nobody finds
    set(CURLOPT_CONNECTTIMEOUT_MS, static_cast<long>(std::min(request.mostSeconds, 10.0f) * 1000));
    if (onlyHeaders) set(CURLOPT_NOBODY, 1L);
    // What got no answer on a connection that was open already would go out again.
    if (request.isSentOnce) set(CURLOPT_FRESH_CONNECT, 1L);
    // The size goes first: the copy takes that many bytes, and without it would stop at a zero
    // byte.
    if (request.method == "POST") {
      set(CURLOPT_POSTFIELDSIZE, static_cast<long>(request.body.size()));
      set(CURLOPT_COPYPOSTFIELDS, request.body.c_str());
    }
    set(CURLOPT_HTTPHEADER, running.headers);
    set(CURLOPT_WRITEFUNCTION, TakeBody);
    set(CURLOPT_WRITEDATA, &running);
    set(CURLOPT_HEADERFUNCTION, TakeHeader);
    set(CURLOPT_HEADERDATA, &running);
    curl_multi_add_handle(multi_, handle);
  }

  void Update(const std::function<void(Running&, CURLcode)>& ended) {
    int count = 0;
    curl_multi_perform(multi_, &count);
    while (CURLMsg* message = curl_multi_info_read(multi_, &count)) {
      if (message->msg != CURLMSG_DONE) continue;
      // Copied out now, since the message is no longer valid once End removes its handle.
      CURL* handle = message->easy_handle;
      const CURLcode result = message->data.result;
      long status = 0;
      curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &status);
      running_[handle].response.status = static_cast<int>(status);
      ended(running_[handle], result);
      End(handle);
    }
    const double now = Clock::RealTime();
    // After a standstill of a minute 0.25 seconds are charged, so requests don't run out while the
    // game was away.
    const double passed = std::min(now - std::exchange(lastUpdate_, now), LONGEST_FRAME);
    // Gathered first, because End erases from the map that the loop walks.
    std::vector<CURL*> late;
    for (auto& [handle, running] : running_) {
      if ((running.secondsLeft -= passed) < 0) late.push_back(handle);
    }
    for (CURL* handle : late) {
      ended(running_[handle], CURLE_OPERATION_TIMEDOUT);
      End(handle);
    }
  }

  // Moves bytes without reading curl's messages, so the ends stay queued for the next Update. It
  // charges nothing to secondsLeft.
  void GoOn(float mostSeconds) {
    const auto end = std::chrono::steady_clock::now() + std::chrono::duration<float>(mostSeconds);
    int count = 1;
    while (count > 0 && std::chrono::steady_clock::now() < end) {
      curl_multi_perform(multi_, &count);
      if (count > 0) curl_multi_poll(multi_, nullptr, 0, 20, nullptr);
    }
  }

  void Progress(const std::function<bool(Running&, float)>& told) {
    std::vector<CURL*> unwanted;
    for (auto& [handle, running] : running_) {
      curl_off_t size = 0, got = 0;
      curl_easy_getinfo(handle, CURLINFO_CONTENT_LENGTH_DOWNLOAD_T, &size);
      curl_easy_getinfo(handle, CURLINFO_SIZE_DOWNLOAD_T, &got);
      // curl reports an unknown size as -1, which counts as no progress.
      if (!told(running, size > 0 ? static_cast<float>(got) / static_cast<float>(size) : 0))
        unwanted.push_back(handle);
    }
    for (CURL* handle : unwanted) End(handle);
  }

 private:
  // The order matters: the handle leaves the multi handle, then is freed, and last goes the
  // Running with the headers it pointed to.
  void End(CURL* handle) {
    curl_multi_remove_handle(multi_, handle);
    curl_easy_cleanup(handle);
    running_.erase(handle);
  }

  CURLM* multi_ = nullptr;
  double lastUpdate_ = 0;
  std::map<CURL*, Running> running_;
};

Transfers& All() {
  static Transfers transfers;
  return transfers;
}
}  // namespace

// Sets a mark; the next Update or GoOn drops the transfer, which counts in UnderWay until then.
void HttpTransfer::Abandon() {
  abandoned_ = true;
}

std::shared_ptr<HttpTransfer> Http::Send(HttpRequest request, Callback<const HttpResponse*> callback) {
  auto transfer = std::make_shared<HttpTransfer>();
  transfer->callback_ = std::move(callback);
  All().Start(transfer, request, false);
  return transfer;
}

// Asks for the headers alone. Even a 404 is a response, so the status is no sign of failure here.
std::shared_ptr<HttpTransfer> Http::Ping(const std::string& address) {
  auto transfer = std::make_shared<HttpTransfer>();
  All().Start(transfer, {.address = address, .mostSeconds = 3}, true);
  return transfer;
}

void Http::Update() {
  // Keeps the transfers alive after End has erased their entries, until the callbacks have run.
  std::vector<std::shared_ptr<HttpTransfer>> ended;
  All().Progress([](Running& running, float progress) {
    running.transfer->progress_ = progress;
    return !running.transfer->abandoned_;
  });
  All().Update([&](Running& running, CURLcode result) {
    HttpTransfer& transfer = *running.transfer;
    if (result == CURLE_OK) {
      transfer.response_ = std::make_unique<HttpResponse>(std::move(running.response));
      transfer.progress_ = 1;
    } else {
      transfer.fault_ = curl_easy_strerror(result);
    }
    transfer.done_ = true;
    ended.push_back(running.transfer);
  });
  // Called back last, since a callback may send the next request or abandon another.
  for (const auto& transfer : ended) {
    if (!transfer->abandoned_)
      Guarded("Http", "Update", [&] { transfer->callback_(transfer->response_.get()); });
  }
}

size_t Http::UnderWay() {
  return All().Count();
}
void Http::GoOn(float mostSeconds) {
  All().Progress([](Running& running, float) { return !running.transfer->abandoned_; });
  All().GoOn(mostSeconds);
}
void Http::Finish(float mostSeconds) {
  GoOn(mostSeconds);
  Clear();
}
// What is dropped here is neither marked done nor called back.
void Http::Clear() {
  All().Clear();
}
