#include "platform/network/UdpSocket.h"

#include <netdb.h>
#include <sys/socket.h>
#include <sys/time.h>
#include <unistd.h>

#include <array>
#include <cerrno>
#include <mutex>
#include <thread>

#include "platform/log/Log.h"
#include "platform/network/Answers.h"

namespace {
constexpr int NONE = -1;
constexpr size_t LARGEST_DATAGRAM = 65536;

// The log belongs to the main thread.
void WarnLater(std::string text) {
  Answers::Post([text = std::move(text)] { Log::Write(LogKind::Warning, text); });
}

int Connected(const std::string& host, int port) {
  addrinfo wanted{};
  wanted.ai_socktype = SOCK_DGRAM;
  addrinfo* found = nullptr;
  if (getaddrinfo(host.c_str(), std::to_string(port).c_str(), &wanted, &found) != 0) return NONE;
  int socketNumber = NONE;
  for (const addrinfo* at = found; at && socketNumber == NONE; at = at->ai_next) {
    socketNumber = socket(at->ai_family, at->ai_socktype, at->ai_protocol);
    if (socketNumber != NONE && connect(socketNumber, at->ai_addr, at->ai_addrlen) != 0) {
      close(socketNumber);
      socketNumber = NONE;
    }
  }
  freeaddrinfo(found);
  return socketNumber;
}
}  // namespace

// What the thread needs. Nobody waits for the thread, since a name can take long to be looked up.
struct UdpSocket::Shared {
  std::mutex lock;
  Receiver receiver;  // none: the socket has gone
  int socketNumber = NONE;
};

UdpSocket::UdpSocket(const std::string& host, int port, Receiver receiver)
    : shared(std::make_shared<Shared>()) {
  shared->receiver = std::move(receiver);
  std::thread(Run, shared, host, port).detach();
}

UdpSocket::~UdpSocket() {
  std::lock_guard guard(shared->lock);
  shared->receiver = nullptr;
}

bool UdpSocket::Send(const std::string& datagram) {
  std::lock_guard guard(shared->lock);
  if (shared->socketNumber == NONE) return true;
  const ssize_t sent =
      send(shared->socketNumber, datagram.data(), datagram.size(), MSG_DONTWAIT | MSG_NOSIGNAL);
  // A relay that is not there yet refuses the datagram before; that is no fault of this one.
  return sent >= 0 || errno == EAGAIN || errno == ECONNREFUSED;
}

void UdpSocket::Run(std::shared_ptr<Shared> shared, std::string host, int port) {
  const int socketNumber = Connected(host, port);
  if (socketNumber == NONE) return WarnLater("No way to " + host + " for datagrams");
  const timeval patience{0, 200'000};  // then it looks whether the socket is still wanted
  setsockopt(socketNumber, SOL_SOCKET, SO_RCVTIMEO, &patience, sizeof patience);
  {
    std::lock_guard guard(shared->lock);
    shared->socketNumber = socketNumber;
  }
  std::array<char, LARGEST_DATAGRAM> bytes;
  while (true) {
    const ssize_t size = recv(socketNumber, bytes.data(), bytes.size(), 0);
    const int fault = size < 0 ? errno : 0;
    std::lock_guard guard(shared->lock);
    const bool canGoOn = !fault || fault == EAGAIN || fault == EINTR || fault == ECONNREFUSED;
    if (!shared->receiver || !canGoOn) {
      shared->socketNumber = NONE;
      close(socketNumber);
      if (!canGoOn) WarnLater("Datagrams from " + host + " have ended");
      return;
    }
    if (!fault) shared->receiver(std::string(bytes.data(), static_cast<size_t>(size)));
  }
}
