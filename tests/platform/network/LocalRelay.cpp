/*
 * Binds a UDP socket to a random loopback address, so that tests running side by side can use the
 * same port. Receive empties the queue and remembers the last sender, and Send replies to him, so
 * a datagram must have been received before the first Send.
 */
#include "platform/network/LocalRelay.h"

#include <arpa/inet.h>
#include <fmt/format.h>
#include <sys/socket.h>
#include <unistd.h>

#include <array>
#include <stdexcept>

#include "platform/files/Crypto.h"

LocalRelay::LocalRelay(int port) : socketNumber(socket(AF_INET, SOCK_DGRAM, 0)) {
  // The whole of 127.x.x.x is this machine.
  const std::string random = Crypto::RandomBytes(3);
  // Gives 1 to 250, which avoids 0 and 255: a byte of 255 leaves 5 and becomes 6.
  const auto part = [&](size_t i) { return 1 + static_cast<unsigned char>(random[i]) % 250; };
  host = fmt::format("127.{}.{}.{}", part(0), part(1), part(2));
  sockaddr_in address{};
  address.sin_family = AF_INET;
  address.sin_port = htons(static_cast<uint16_t>(port));
  inet_pton(AF_INET, host.c_str(), &address.sin_addr);
  if (bind(socketNumber, reinterpret_cast<sockaddr*>(&address), sizeof address) != 0)
    throw std::runtime_error("can't listen at " + host);
}

LocalRelay::~LocalRelay() {
  close(socketNumber);
}

std::vector<std::string> LocalRelay::Receive() {
  std::vector<std::string> datagrams;
  // Larger than a UDP datagram can be, so none is cut short.
  std::array<char, 65536> bytes;
  while (true) {
    sockaddr_in from{};
    socklen_t size = sizeof from;
    const ssize_t count = recvfrom(socketNumber, bytes.data(), bytes.size(), MSG_DONTWAIT,
                                   reinterpret_cast<sockaddr*>(&from), &size);
    // An empty queue ends the loop this way, as does an error; an empty datagram has count 0 and
    // is kept.
    if (count < 0) return datagrams;
    caller.assign(reinterpret_cast<const char*>(&from), sizeof from);
    datagrams.emplace_back(bytes.data(), static_cast<size_t>(count));
  }
}

void LocalRelay::Send(const std::string& datagram) {
  sendto(socketNumber, datagram.data(), datagram.size(), 0, reinterpret_cast<const sockaddr*>(caller.data()),
         static_cast<socklen_t>(caller.size()));
}
