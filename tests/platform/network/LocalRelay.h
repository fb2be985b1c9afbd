// The far end of datagrams, on an address of this machine that no other test uses.
#pragma once
#include <string>
#include <vector>

class LocalRelay {
 public:
  explicit LocalRelay(int port);
  ~LocalRelay();

  const std::string& Host() const { return host; }
  std::vector<std::string> Receive();      // what has come since the last call; never waits
  void Send(const std::string& datagram);  // to whoever sent last

 private:
  std::string host;
  int socketNumber;
  std::string caller;  // its address, as the system writes it
};
