// Digest and scrambling of the data tables that the server has replaced.
#pragma once
#include <string>

class VNEncryption {
 public:
  static std::string Md5Sum(const std::string& strToEncrypt);
  // Keeps the stored tables from being read at a glance; it is no protection.
  static std::string SimpleEncrypt(const std::string& iInput);
  static std::string SimpleDecrypt(const std::string& iInput);  // throws for what SimpleEncrypt did not write
};
