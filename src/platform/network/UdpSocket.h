// Datagrams to and from one address. Its name is looked up, and datagrams are waited for, on a thread of its
// own.
#pragma once
#include <functional>
#include <memory>
#include <string>

class UdpSocket {
 public:
  // Called on that thread, and never again once the socket has gone.
  using Receiver = std::function<void(const std::string& datagram)>;

  UdpSocket(const std::string& host, int port, Receiver receiver);
  ~UdpSocket();
  UdpSocket(const UdpSocket&) = delete;

  // Datagrams may get lost; those sent before the address is known are. False tells that it could not be
  // sent.
  bool Send(const std::string& datagram);

 private:
  struct Shared;
  static void Run(std::shared_ptr<Shared> shared, std::string host, int port);
  std::shared_ptr<Shared> shared;
};
